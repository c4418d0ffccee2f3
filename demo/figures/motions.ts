/**
 * The motions of people. The game may change from one loop to another at any time, so all loops breathe alike and differ only in face and
 * bearing. Actions play once, and begin and end in the usual bearing.
 *
 * A new motion is a name in `motions`, with its mood and what moves besides breathing.
 */
import type { HandName } from './arms';
import { moods, type Mood, type MoodName, type MouthName } from './face';
import { faceOf } from './figure';
import { always, held, sortedKeyframes, sum, through, wave, type Joint, type Keyframes, type Motion } from './motion';

type Joints = Readonly<Record<string, Joint>>;

const breath = 4;

/** The movement of the body while breathing. All parts move with the chest; hair and arms follow a little later. */
const breathing: Joints = {
  hip: { height: sum(always(1), wave(0.004)), turn: wave(0.25, { late: 0.6 }) },
  chest: { y: wave(-1), turn: wave(0.3, { late: 0.3 }) },
  head: { turn: wave(0.8, { late: 0.7 }), y: wave(0.8, { late: 0.4 }) },
  features: { x: wave(-0.9, { late: 0.7 }) },
  frontHair: { x: wave(-0.5, { late: 0.8 }), turn: wave(0.35, { late: 1.1 }) },
  backHair: { x: wave(0.6, { late: 0.8 }), turn: wave(0.8, { late: 1.2 }) },
  tail: { turn: wave(1.6, { late: 1.4 }) },
  farArm: { turn: wave(0.4, { late: 0.4 }) },
  nearArm: { turn: wave(-0.9, { late: 0.4 }) },
  nearForearm: { turn: wave(-0.8, { late: 0.9 }) },
};

interface MotionOptions {
  seconds?: number;
  joints?: Joints;
  /** The shapes of the mouth; by default the mouth of the mood. */
  mouth?: Keyframes<MouthName>;
  nearHand?: Keyframes<HandName>;
  masked?: boolean;
}

function act(
  mood: MoodName | Keyframes<MoodName>,
  { seconds = breath, joints = {}, mouth, nearHand = { 0: 'relaxed' }, masked }: MotionOptions = {},
): Motion {
  const faces = sortedKeyframes(typeof mood === 'string' ? { 0: mood } : mood);
  const ofFace = (look: (name: MoodName) => string): Keyframes<string> =>
    Object.fromEntries(faces.map(([from, name]) => [from, look(name)]));
  return {
    seconds,
    joints: Object.fromEntries(Object.entries(breathing).map(([bone, joint]) => [bone, together(joint, joints[bone])])),
    shows: {
      eyes: Object.assign({}, ...faces.map(([from, name], i) => blinking(name, from, faces[i + 1]?.[0] ?? seconds))) as Keyframes<string>,
      brows: ofFace(name => name),
      mouth: mouth ?? ofFace(name => moods[name].mouth),
      blush: ofFace(name => faceOf(name)['blush']!),
      nearHand,
      mask: { 0: masked ? 'ball' : '' },
    },
  };
}

function together(first: Joint, second: Joint = {}): Joint {
  const joint: Joint = { ...first, ...second };
  for (const way of ['turn', 'x', 'y'] as const) if (first[way] && second[way]) joint[way] = sum(first[way], second[way]);
  return joint;
}

const blinks = [1.3, 3.1];
const blinkTime = 0.12;

function blinking(name: MoodName, from: number, until: number): Keyframes<string> {
  const { closed }: Mood = moods[name];
  const within = closed ? [] : blinks.filter(at => at > from && at + blinkTime < until);
  const looks: Record<number, string> = { [from]: name };
  for (const at of within) Object.assign(looks, { [at]: 'shut', [at + blinkTime]: name });
  return looks;
}

/** The mouth while speaking: w is wide, n narrow, - closed. */
const speaking: Keyframes<MouthName> = Object.fromEntries(
  Array.from(
    'nwn-wnw--nwnw---wnw-nwn-nw--',
    (letter, i) => [i / 7, letter === 'w' ? 'speak' : letter === 'n' ? 'murmur' : 'calm'] as const,
  ),
);

/** Small nods while speaking. */
const nodding: Joints = {
  head: { turn: sum(wave(0.9, { every: 2, late: 0.2 }), wave(0.5, { every: 4 / 3 })), y: wave(0.9, { every: 1, late: 0.1 }) },
  features: { y: wave(0.5, { every: 1, late: 0.1 }), x: wave(0.5, { every: 2 }) },
};
const laughing: Joints = { chest: { y: wave(1.3, { every: 0.4 }) }, head: { turn: always(-2), y: wave(1, { every: 0.4, late: 0.05 }) } };
const hanging: Joints = { head: { turn: always(-3), y: always(2.5) }, features: { y: always(2) } };

/**
 * The joints of a person who raises the right arm of the picture until `until`. The upper arm is drawn shorter meanwhile, as it points to
 * the viewer.
 */
const raised = (forearm: number, until: number): Joints => ({
  nearArm: { height: held(0.78, until, 1) },
  nearForearm: { turn: held(forearm, until) },
});
const handUp = (hand: HandName, until: number): Keyframes<HandName> => ({ 0: 'relaxed', 0.25: hand, [until - 0.3]: 'relaxed' });

/** Returns the motion of a person who speaks meanwhile. */
function talking({ joints, shows, ...motion }: Motion): Motion {
  const [own] = Object.values(shows['mouth']!);
  const mouth = Object.fromEntries(Object.entries(speaking).map(([at, look]) => [at, look === 'calm' ? own! : look]));
  const bones = Object.entries(joints).map(([bone, joint]) => [bone, together(joint, nodding[bone])]);
  return { ...motion, joints: Object.fromEntries(bones) as Joints, shows: { ...shows, mouth } };
}

/** Motions for moods. Each has a second one "…_talk" for speaking. */
const bearings = {
  idle: act('calm'),
  weixiao: act('smile'),
  kaixin: act('happy', { joints: { head: { turn: always(-1.5) } } }),
  daxiao: act('happy', { joints: laughing }),
  nanguo: act('sad', { joints: hanging }),
  shengqi: act('angry', { joints: { head: { turn: always(1) }, features: { y: always(1) } } }),
  haixiu: act('shy', { joints: { head: { turn: always(3), y: always(1.5) } } }),
  ditou: act('downcast', { joints: hanging }),
  pibei: act('tired', { joints: hanging }),
  jingya: act('surprised', { joints: { head: { y: always(-2) } } }),
  jingxi: act('delighted', { joints: { head: { y: always(-2) } } }),
  haipa: act('scared', { joints: { head: { y: always(-1) } } }),
  yihuo: act('puzzled', { joints: { head: { turn: always(3) } } }),
  sikao: act('thinking'),
  jianding: act('determined'),
  xianqi: act('annoyed', { joints: { head: { turn: always(2) } } }),
};

export const motions = {
  /** The person listens. This motion is the first one, as unknown motions fall back to it. */
  talk_2: act('calm', { mouth: { 0: 'faint' } }),
  talk_1: act('calm', { mouth: speaking, joints: nodding }),
  /** The person keeps the lips still whoever speaks. */
  silent: act('calm'),
  ...bearings,
  ...Object.fromEntries(Object.entries(bearings).map(([name, motion]) => [`${name}_talk`, talking(motion)])),
  mianju_2: act('calm', { masked: true }),
  mianju_1: act('calm', { mouth: speaking, joints: nodding, masked: true }),

  /** The person stands as usual again, with a smile. */
  action_0: act('smile'),
  /** The person waves. */
  action_1: act(
    { 0: 'smile', 0.6: 'happy', 2.5: 'smile' },
    {
      seconds: 3,
      nearHand: handUp('open', 3),
      joints: {
        nearArm: { turn: held(-12, 3), height: held(0.9, 3, 1) },
        nearForearm: { turn: through({ 0: 0, 0.55: -150, 0.85: -136, 1.15: -158, 1.45: -136, 1.75: -158, 2.05: -136, 2.35: -150, 3: 0 }) },
        head: { turn: held(4, 3) },
      },
    },
  ),
  /** The person thinks, with a finger at the chin. */
  action_2: act(
    { 0: 'calm', 1.9: 'smile' },
    { seconds: 3.4, nearHand: handUp('pensive', 3.4), joints: { ...raised(145, 3.4), head: { turn: held(-3, 3.4) } } },
  ),
  /** The person is startled and looks away. */
  action_3: act(
    { 0: 'surprised', 0.9: 'shy' },
    {
      seconds: 3,
      joints: {
        head: {
          turn: through({ 0: 0, 0.12: 3, 0.8: 2, 1.3: -5, 2.4: -5, 3: 0 }),
          y: through({ 0: 0, 0.12: -5, 0.8: -3, 1.3: 2, 2.5: 2, 3: 0 }),
        },
        chest: { y: through({ 0: 0, 0.12: -4, 0.8: 0 }) },
      },
    },
  ),
  /** The person lays a hand on the heart. */
  action_4: act('smile', {
    seconds: 3,
    nearHand: handUp('relaxed', 3),
    joints: { ...raised(129, 3), head: { turn: held(-4, 3), y: held(3, 3) } },
  }),
  /** The person laughs out loud. */
  action_5: act('happy', {
    seconds: 2.8,
    joints: { chest: { y: wave(1.6, { every: 0.4 }) }, head: { turn: held(5, 2.8), y: wave(1.2, { every: 0.4 }) } },
  }),
  /** The person leans closer. */
  action_6: act(
    { 0: 'smile', 1.2: 'shy', 2.4: 'smile' },
    {
      seconds: 3.2,
      nearHand: handUp('open', 3.2),
      joints: { ...raised(135, 3.2), hip: { turn: held(-1.5, 3.2) }, head: { turn: held(-5, 3.2) } },
    },
  ),
} satisfies Record<string, Motion>;
