/**
 * How people move. The game starts one motion where the other one is, so all loops breathe in the same time and only
 * the face and the bearing tell them apart. One-shot actions begin and end in the usual bearing.
 *
 * To add one: give it a name in `motions`, say which mood it shows, and add what moves on top of breathing.
 */
import type { HandName } from './arms';
import type { MoodName } from './face';
import { moods, type Mood, type MouthName } from './face';
import { faceOf } from './figure';
import { sum, through, wave, type Joint, type Motion, type Track } from './motion';

const breath = 4;
const blinks = [1.3, 3.1];
const blinkTime = 0.12;

/** Everything follows the chest, and what hangs follows a little later. */
const breathing: Record<string, Joint> = {
  hip: { height: seconds => 1 + wave(0.004)(seconds), turn: wave(0.25, { late: 0.6 }) },
  chest: { y: wave(-1), turn: wave(0.3, { late: 0.3 }) },
  head: { turn: wave(0.8, { late: 0.7 }), y: wave(0.8, { late: 0.4 }) },
  features: { x: wave(-0.9, { late: 0.7 }) },
  frontHair: { x: wave(-0.5, { late: 0.8 }), turn: wave(0.35, { late: 1.1 }) },
  backHair: { x: wave(0.6, { late: 0.8 }), turn: wave(0.8, { late: 1.2 }) },
  farArm: { turn: wave(0.9, { late: 0.4 }) },
  farForearm: { turn: wave(0.8, { late: 0.9 }) },
  nearArm: { turn: wave(-0.9, { late: 0.4 }) },
  nearForearm: { turn: wave(-0.8, { late: 0.9 }) },
};

interface Acting {
  mood: MoodName;
  seconds?: number;
  /** On top of breathing. */
  joints?: Record<string, Joint>;
  /** What the mouth does, if it doesn't keep the mood's shape. */
  mouth?: readonly (readonly [from: number, mouth: MouthName])[];
  /** Moods that follow in the same motion. */
  later?: readonly (readonly [from: number, mood: MoodName])[];
  nearHand?: readonly (readonly [from: number, hand: HandName])[];
  masked?: boolean;
}

function act({ mood, seconds = breath, joints = {}, mouth, later = [], nearHand, masked }: Acting): Motion {
  const faces = [[0, mood] as const, ...later];
  return {
    seconds,
    joints: Object.fromEntries(Object.entries(breathing).map(([bone, joint]) => [bone, added(joint, joints[bone])])),
    shows: {
      eyes: faces.flatMap(([from, name], i) => blinking(name, from, faces[i + 1]?.[0] ?? seconds)),
      brows: faces,
      mouth: mouth ?? faces.map(([from, name]) => [from, moods[name].mouth]),
      blush: faces.map(([from, name]) => [from, faceOf(name)['blush']!]),
      nearHand: nearHand ?? [[0, 'relaxed']],
      mask: [[0, masked ? 'ball' : '']],
    },
  };
}

function added(first: Joint, second: Joint = {}): Joint {
  const tracks = (['turn', 'x', 'y'] as const).flatMap(name =>
    first[name] || second[name] ? [[name, sum(first[name], second[name])] as const] : [],
  );
  return { ...first, ...Object.fromEntries(tracks) };
}

function blinking(name: MoodName, from: number, until: number): [number, string][] {
  const mood: Mood = moods[name];
  const within = mood.closed ? [] : blinks.filter(at => at > from && at + blinkTime < until);
  return [
    [from, name],
    ...within.flatMap((at): [number, string][] => [
      [at, 'shut'],
      [at + blinkTime, name],
    ]),
  ];
}

const always =
  (value: number): Track =>
  () =>
    value;

/** Lips in speech: never twice the same, and shut now and then to breathe. */
const speaking: readonly (readonly [number, MouthName])[] = [
  [0, 'murmur'],
  [0.13, 'speak'],
  [0.3, 'murmur'],
  [0.43, 'calm'],
  [0.53, 'speak'],
  [0.7, 'murmur'],
  [0.83, 'speak'],
  [1, 'calm'],
  [1.2, 'murmur'],
  [1.33, 'speak'],
  [1.53, 'murmur'],
  [1.67, 'speak'],
  [1.83, 'calm'],
  [2.2, 'speak'],
  [2.37, 'murmur'],
  [2.5, 'speak'],
  [2.67, 'calm'],
  [2.77, 'murmur'],
  [2.93, 'speak'],
  [3.13, 'murmur'],
  [3.27, 'calm'],
  [3.4, 'murmur'],
  [3.53, 'speak'],
  [3.73, 'calm'],
];

/** Small nods that go with the words. */
const nodding: Record<string, Joint> = {
  head: { turn: sum(wave(0.9, { every: 2, late: 0.2 }), wave(0.5, { every: 4 / 3 })), y: wave(0.9, { every: 1, late: 0.1 }) },
  features: { y: wave(0.5, { every: 1, late: 0.1 }), x: wave(0.5, { every: 2 }) },
};

const laughing: Record<string, Joint> = {
  chest: { y: wave(1.3, { every: 0.4 }) },
  head: { turn: always(-2), y: wave(1, { every: 0.4, late: 0.05 }) },
};
const hanging: Record<string, Joint> = { head: { turn: always(-3), y: always(2.5) }, features: { y: always(2) } };

/** The near hand comes up, stays and goes down again; the elbow moves a little with it. */
const raised = (forearm: number, { arm = -5, from = 0, until = 3 } = {}): Record<string, Joint> => ({
  nearArm: { turn: through([from, 0], [from + 0.5, arm], [until - 0.6, arm], [until, 0]) },
  nearForearm: { turn: through([from, 0], [from + 0.55, forearm], [until - 0.65, forearm], [until, 0]) },
});
const handUp = (hand: HandName, { from = 0, until = 3 } = {}): readonly (readonly [number, HandName])[] => [
  [0, 'relaxed'],
  [from + 0.25, hand],
  [until - 0.3, 'relaxed'],
];

export const motions = {
  /** Listening. It stands first: whatever a figure doesn't know shows as this. */
  talk_2: act({ mood: 'calm' }),
  talk_1: act({ mood: 'calm', mouth: speaking, joints: nodding }),
  idle: act({ mood: 'calm' }),
  weixiao: act({ mood: 'smile' }),
  kaixin: act({ mood: 'happy', joints: { head: { turn: always(-1.5) } } }),
  daxiao: act({ mood: 'happy', joints: laughing }),
  nanguo: act({ mood: 'sad', joints: hanging }),
  shengqi: act({ mood: 'angry', joints: { head: { turn: always(1) }, features: { y: always(1) } } }),
  haixiu: act({ mood: 'shy', joints: { head: { turn: always(3), y: always(1.5) } } }),
  jingya: act({ mood: 'surprised', joints: { head: { y: always(-2) } } }),
  xianqi: act({ mood: 'annoyed', joints: { head: { turn: always(2) } } }),
  mianju_2: act({ mood: 'calm', masked: true }),
  mianju_1: act({ mood: 'calm', mouth: speaking, joints: nodding, masked: true }),

  /** Straightens up again. */
  action_0: act({ mood: 'smile', seconds: breath }),
  /** Waves. */
  action_1: act({
    mood: 'smile',
    seconds: 3,
    nearHand: handUp('open'),
    later: [
      [0.6, 'happy'],
      [2.5, 'smile'],
    ],
    joints: {
      nearArm: { turn: through([0, 0], [0.5, -16], [2.4, -16], [3, 0]) },
      nearForearm: {
        turn: through([0, 0], [0.55, -142], [0.85, -128], [1.15, -150], [1.45, -128], [1.75, -150], [2.05, -128], [2.35, -142], [3, 0]),
      },
      head: { turn: through([0, 0], [0.6, 4], [2.4, 4], [3, 0]) },
    },
  }),
  /** Thinks about it, hand at the chin. */
  action_2: act({
    mood: 'calm',
    seconds: 3.4,
    nearHand: handUp('pensive', { until: 3.4 }),
    later: [[1.9, 'smile']],
    joints: { ...raised(146, { until: 3.4 }), head: { turn: through([0, 0], [0.7, -3], [2.6, -3], [3.4, 0]) } },
  }),
  /** Starts, then looks away. */
  action_3: act({
    mood: 'surprised',
    seconds: 3,
    later: [[0.9, 'shy']],
    joints: {
      head: {
        turn: through([0, 0], [0.12, 3], [0.8, 2], [1.3, -5], [2.4, -5], [3, 0]),
        y: through([0, 0], [0.12, -5], [0.8, -3], [1.3, 2], [2.5, 2], [3, 0]),
      },
      chest: { y: through([0, 0], [0.12, -4], [0.8, 0], [3, 0]) },
    },
  }),
  /** A hand on the heart. */
  action_4: act({
    mood: 'smile',
    seconds: 3,
    nearHand: handUp('open'),
    joints: {
      ...raised(122, { arm: 2 }),
      head: { turn: through([0, 0], [0.8, -4], [2.3, -4], [3, 0]), y: through([0, 0], [0.8, 3], [2.3, 3], [3, 0]) },
    },
  }),
  /** Laughs out loud. */
  action_5: act({
    mood: 'happy',
    seconds: 2.8,
    joints: {
      chest: { y: wave(1.6, { every: 0.4 }) },
      head: { turn: through([0, 0], [0.4, 5], [2.2, 4], [2.8, 0]), y: wave(1.2, { every: 0.4 }) },
    },
  }),
  /** Comes a little closer. */
  action_6: act({
    mood: 'smile',
    seconds: 3.2,
    nearHand: handUp('open', { until: 3.2 }),
    later: [
      [1.2, 'shy'],
      [2.4, 'smile'],
    ],
    joints: {
      ...raised(132, { until: 3.2 }),
      hip: { turn: through([0, 0], [0.8, -1.5], [2.4, -1.5], [3.2, 0]) },
      head: { turn: through([0, 0], [0.9, -5], [2.4, -5], [3.2, 0]) },
    },
  }),
} satisfies Record<string, Motion>;

export type MotionName = keyof typeof motions;
