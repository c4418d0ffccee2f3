/** What the cat does all day, by the files and names that the balcony asks for. */
import { lyingCat, sittingCat, standingCat } from './cat';
import { always, sum, through, wave, type Joint, type Moments, type Motion } from './motion';
import type { Puppet } from './puppet';

type Joints = Readonly<Record<string, Joint>>;

const breathing: Joints = {
  body: { height: sum(always(1), wave(0.012, { every: 3 })) },
  tail: { turn: wave(7, { every: 3 }) },
  head: { turn: wave(1.2, { every: 3, late: 0.4 }) },
  leftEar: { turn: through({ 0: 0, 1.9: 0, 2: -12, 2.12: 2, 2.24: 0 }) },
  rightEar: { turn: through({ 0: 0, 0.6: 0, 0.7: 10, 0.82: 0 }) },
};

interface Acting {
  seconds?: number;
  joints?: Joints;
  eyes?: Moments<string>;
  mouth?: Moments<string>;
  shows?: Motion['shows'];
}

const act = ({
  seconds = 3,
  joints = {},
  eyes = { 0: 'open', 2.4: 'shut', 2.52: 'open' },
  mouth = { 0: 'calm' },
  shows,
}: Acting = {}): Motion => ({ seconds, joints: { ...breathing, ...joints }, shows: { eyes, mouth, ...shows } });

const hanging: Joints = {
  head: { turn: always(5), y: always(5) },
  leftEar: { turn: always(-30) },
  rightEar: { turn: always(30) },
  tail: { turn: wave(3, { every: 3 }) },
};

/** One paw comes up to the mouth, the head bends down to it. */
const washing = act({
  joints: {
    rightPaw: { turn: through({ 0: 158, 0.5: 166, 1: 156, 1.5: 166, 2: 156, 2.5: 166, 3: 158 }), x: always(4), y: always(14) },
    head: {
      turn: through({ 0: 7, 0.5: 10, 1: 5, 1.5: 10, 2: 5, 2.5: 10, 3: 7 }),
      y: through({ 0: 3, 0.5: 6, 1: 1, 1.5: 6, 2: 1, 2.5: 6, 3: 3 }),
    },
  },
  eyes: { 0: 'shut' },
  mouth: { 0: 'licking', 0.7: 'calm', 1: 'licking', 1.7: 'calm', 2: 'licking', 2.7: 'calm' },
  shows: { rightPaw: { 0: '' }, raisedPaw: { 0: 'usual' } },
});

const step = (late: number): Joint => ({ turn: wave(22, { every: 1, late }) });
const walking = act({
  seconds: 1,
  joints: {
    body: { y: wave(2.4, { every: 0.5 }) },
    head: { turn: wave(2, { every: 1 }) },
    tail: { turn: wave(9, { every: 1, late: 0.2 }) },
    leftEar: {},
    rightEar: {},
    nearFront: step(0),
    farBack: step(0.1),
    farFront: step(0.5),
    nearBack: step(0.6),
  },
  eyes: { 0: 'open' },
});

const eating = act({
  seconds: 1.2,
  joints: {
    head: { turn: always(-8), x: always(-14), y: sum(always(30), wave(3, { every: 0.4 })) },
    body: { turn: always(-3) },
    tail: { turn: wave(12, { every: 1.2 }) },
    leftEar: {},
    rightEar: {},
  },
  eyes: { 0: 'happy' },
  mouth: { 0: 'open', 0.2: 'calm', 0.4: 'open', 0.6: 'calm', 0.8: 'open', 1: 'calm' },
});

const purring = act({
  joints: { head: { turn: wave(4, { every: 1.5 }), x: wave(2, { every: 1.5 }) }, tail: { turn: wave(10, { every: 1.5 }) } },
  eyes: { 0: 'happy' },
});

interface CatFile {
  cat: Puppet;
  motions: Record<string, Motion>;
  /** The scale at which the balcony shows it. */
  shownAt: number;
}

export const catFiles: Record<string, CatFile> = {
  maomi: {
    cat: sittingCat,
    motions: { maomi: act({ joints: hanging, eyes: { 0: 'sad', 2.4: 'shut', 2.6: 'sad' }, mouth: { 0: 'sad' } }) },
    shownAt: 0.196,
  },
  mao_huxi: { cat: sittingCat, motions: { huxi: act() }, shownAt: 0.28 },
  mao: { cat: sittingCat, motions: { tianzhuazi: washing }, shownAt: 0.28 },
  cat_zhanzhe: {
    cat: standingCat,
    motions: { zhanzhe: act({ joints: { tail: { turn: wave(12, { every: 1.5 }) } } }), zoulu: walking },
    shownAt: 0.28,
  },
  mao_chidongxi: { cat: standingCat, motions: { chidongxi: eating }, shownAt: 0.28 },
  cat_tangzhe: { cat: lyingCat, motions: { tangzhe: purring }, shownAt: 0.2 },
};
