/** The skeletons and motions of the cat on the balcony, by the file names that the game asks for. */
import { scaleOf } from '../draw/canvas';
import { lightRim } from '../draw/light';
import { standingCat } from './cat';
import { moonCatEating, moonCatLying, moonCatSitting, moonCatStanding, moonCatWashing } from './moonCatPoses';
import { always, mirroredMotion, sum, through, wave, type Joint, type Keyframes, type Motion, type Track } from './motion';
import { mapValues, mirrored, type Look, type Puppet } from './puppet';

type Joints = Readonly<Record<string, Joint>>;

const breathing: Joints = {
  body: { height: sum(always(1), wave(0.012, { every: 3 })) },
  tail: { turn: wave(7, { every: 3 }) },
  head: { turn: wave(1.2, { every: 3, late: 0.4 }) },
  leftEar: { turn: through({ 0: 0, 1.9: 0, 2: -12, 2.12: 2, 2.24: 0 }) },
  rightEar: { turn: through({ 0: 0, 0.6: 0, 0.7: 10, 0.82: 0 }) },
};

interface MotionOptions {
  seconds?: number;
  joints?: Joints;
  eyes?: Keyframes<string>;
  mouth?: Keyframes<string>;
  shows?: Motion['shows'];
}

const act = ({
  seconds = 3,
  joints = {},
  eyes = { 0: 'open', 2.4: 'shut', 2.52: 'open' },
  mouth = { 0: 'calm' },
  shows,
}: MotionOptions = {}): Motion => ({ seconds, joints: { ...breathing, ...joints }, shows: { eyes, mouth, ...shows } });

const hanging: Joints = {
  head: { turn: always(4), y: always(8) },
  leftEar: { turn: always(-34) },
  rightEar: { turn: always(34) },
  tail: { turn: wave(2, { every: 3 }) },
};

/** The cat sits and looks about; now and then it tilts its head. */
const lookingAbout = act({
  seconds: 9,
  joints: {
    head: { turn: sum(wave(1.2, { every: 3, late: 0.4 }), through({ 0: 0, 3.4: 0, 3.8: 9, 5.6: 9, 6: -3, 6.5: 0 })) },
    leftEar: { turn: through({ 0: 0, 1.9: 0, 2: -12, 2.12: 2, 2.24: 0, 7: 0, 7.1: -14, 7.2: 0, 7.3: -10, 7.42: 0 }) },
    rightEar: { turn: through({ 0: 0, 0.6: 0, 0.7: 10, 0.82: 0, 3.5: 0, 3.8: 12, 5.6: 12, 5.9: 0 }) },
  },
  eyes: { 0: 'open', 2.4: 'shut', 2.52: 'open', 4.7: 'shut', 4.82: 'open', 5: 'shut', 5.12: 'open', 8: 'shut', 8.12: 'open' },
  mouth: { 0: 'calm', 4: 'open', 4.5: 'calm' },
});

/** How often the cat strokes its nose before it holds the paw still. */
const STROKES = 4;
/** The angle of the paw: up and down for each stroke, then `rest`. */
const strokes = (up: number, down: number, rest: number): Track =>
  through({
    ...Object.fromEntries(Array.from({ length: STROKES }, (_, i) => [`${i + 0.5}`, up])),
    ...Object.fromEntries(Array.from({ length: STROKES }, (_, i) => [`${i + 1}`, down])),
    0: (up + down) / 2,
    [STROKES + 0.6]: rest,
    8.3: rest,
    9: (up + down) / 2,
  });
const licks: Keyframes<string> = Object.fromEntries(
  Array.from({ length: STROKES }, (_, i) => [
    [`${i}`, 'licking'],
    [`${i + 0.7}`, 'calm'],
  ]).flat(),
);

const washing = act({
  seconds: 9,
  joints: {
    rightPaw: {},
    washedPaw: { turn: strokes(9, -3, 16), y: strokes(-7, 3, 34) },
    head: { turn: strokes(9, 4, -4), y: strokes(10, 2, 0) },
    leftEar: { turn: through({ 0: 0, 1.9: 0, 2: -12, 2.12: 2, 2.24: 0, 5.6: 0, 5.7: -14, 5.8: 0, 5.9: -12, 6.02: 0 }) },
  },
  eyes: { 0: 'shut', [STROKES + 0.5]: 'open', 6.4: 'shut', 6.52: 'open', 8.4: 'shut' },
  mouth: licks,
  shows: { rightPaw: { 0: '' } },
});

/** The cat stands and waits, happy. */
const waiting = act({
  joints: { tail: { turn: wave(12, { every: 1.5 }) }, head: { turn: wave(3, { every: 3 }), y: wave(2, { every: 1.5 }) } },
  mouth: { 0: 'calm', 1: 'open', 2.2: 'calm' },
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

/** The cat lowers its head to bite, and raises it to chew. */
const eating = act({
  seconds: 2.4,
  joints: {
    head: {
      turn: through({ 0: 0, 0.3: -4, 0.6: -2, 0.9: -5, 1.3: 3, 1.9: 3, 2.4: 0 }),
      y: through({ 0: 0, 0.3: 20, 0.6: 13, 0.9: 21, 1.3: -17, 1.5: -13, 1.7: -17, 1.9: -13, 2.1: -17, 2.4: 0 }),
    },
    body: { height: sum(always(1), wave(0.012, { every: 1.2 })) },
    tail: { turn: wave(14, { every: 1.2 }) },
    leftEar: { turn: through({ 0: 0, 1.2: 0, 1.3: -10, 1.45: 0 }) },
    rightEar: { turn: through({ 0: 0, 0.5: 0, 0.6: 12, 0.75: 0 }) },
  },
  eyes: { 0: 'happy', 1.35: 'open', 1.7: 'happy' },
  mouth: { 0: 'open', 0.3: 'calm', 0.6: 'open', 0.9: 'calm', 1.3: 'licking', 1.6: 'calm' },
});

const purring = act({
  joints: {
    head: { turn: wave(4, { every: 1.5 }), x: wave(4, { every: 1.5 }) },
    tail: { turn: wave(10, { every: 1.5 }) },
    leftPaw: { y: through({ 0: 0, 0.4: -5, 0.75: 0 }) },
    rightPaw: { y: through({ 0: 0, 1.5: 0, 1.9: -5, 2.25: 0 }) },
  },
  eyes: { 0: 'happy' },
});

interface CatFile {
  cat: Puppet;
  motions: Record<string, Motion>;
  /** The scale at which the balcony shows the cat. */
  shownAt: number;
}

/** Parts with a light along their outline: moonlight from the left, lanterns from the right. Parts inside the outline have none. */
const litParts = new Set(['tail', 'trunk', 'leftEar', 'rightEar', 'skull']);

const onTheBalcony = (cat: Puppet): Puppet => ({
  ...cat,
  slots: Object.fromEntries(
    Object.entries(cat.slots).map(([name, slot]) => [name, litParts.has(name) ? { ...slot, looks: mapValues(slot.looks, lit) } : slot]),
  ),
});

const lit = (look: Look): Look => ({
  ...look,
  draw: pen => {
    look.draw(pen);
    lightRim(pen.canvas, { alpha: 0.8, scale: 1.5 * scaleOf(pen) });
    lightRim(pen.canvas, { color: '#ffd6ae', alpha: 0.5, side: 1, width: 1.4, scale: 1.3 * scaleOf(pen) });
  },
});

/** On its walk the cat is seen from far away. There the simple drawing of cat.ts replaces the furry one; its parts have this prefix. */
const far = 'small ';
const renamed = <Value>(record: Readonly<Record<string, Value>>, change: (value: Value) => Value = value => value): Record<string, Value> =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [far + name, change(value)]));

/** The walking cat is shown at a third of the size, so it needs a third of the pixels. */
const withLessDetail = (look: Look): Look => ({ ...look, detail: 0.3 });

const standingAndWalking: Puppet = {
  bones: { ...moonCatStanding.bones, ...renamed(standingCat.bones, bone => ({ ...bone, ...(bone.on && { on: far + bone.on }) })) },
  slots: {
    ...onTheBalcony(moonCatStanding).slots,
    ...renamed(standingCat.slots, slot => ({ ...slot, bone: far + slot.bone, hidden: true, looks: mapValues(slot.looks, withLessDetail) })),
  },
};
const farWalking: Motion = {
  seconds: walking.seconds,
  joints: renamed(walking.joints),
  shows: {
    ...mapValues(moonCatStanding.slots, () => ({ 0: '' })),
    ...renamed(mapValues(standingCat.slots, ({ looks }) => ({ 0: Object.keys(looks)[0]! }))),
  },
};

/** Turns the cat by 8 degrees, as the balcony turns it back by 8 while it is petted. */
const level = ({ bones, slots }: Puppet): Puppet => ({ bones: { ...bones, ground: { at: [0, 0], turn: 8 } }, slots });

export const catFiles: Record<string, CatFile> = {
  maomi: {
    cat: onTheBalcony(moonCatSitting),
    motions: { maomi: act({ joints: hanging, eyes: { 0: 'sad', 2.4: 'shut', 2.6: 'sad' }, mouth: { 0: 'sad' } }) },
    shownAt: 0.28 * 0.7,
  },
  mao_huxi: { cat: onTheBalcony(moonCatSitting), motions: { huxi: lookingAbout }, shownAt: 0.28 },
  mao: { cat: onTheBalcony(moonCatWashing), motions: { tianzhuazi: washing }, shownAt: 0.28 },
  cat_zhanzhe: { cat: standingAndWalking, motions: { zhanzhe: waiting, zoulu: farWalking }, shownAt: 0.28 },
  // The eating cat is drawn mirrored, as the balcony mirrors it again.
  mao_chidongxi: { cat: mirrored(onTheBalcony(moonCatEating)), motions: { chidongxi: mirroredMotion(eating) }, shownAt: 0.28 },
  cat_tangzhe: { cat: level(onTheBalcony(moonCatLying)), motions: { tangzhe: purring }, shownAt: 0.2 },
};
