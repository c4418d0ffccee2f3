/**
 * A motion says where the joints are at any moment, and which looks the slots show. It is written as functions of the time
 * in seconds, so movements add up: `sum(breath, nod)`.
 */
import { mapValues } from './puppet';

export type Track = (seconds: number) => number;

export interface Joint {
  /** Degrees on top of the bone's usual turn, clockwise. */
  turn?: Track;
  x?: Track;
  y?: Track;
  /** 1 is the usual height. */
  height?: Track;
}

/** What holds from each moment on: `{ 0: 'calm', 1.2: 'smile' }`. */
export type Moments<Value> = Readonly<Record<number, Value>>;

export interface Motion {
  seconds: number;
  joints: Readonly<Record<string, Joint>>;
  /** The look of each slot; an empty text hides it. */
  shows: Readonly<Record<string, Moments<string>>>;
  /** How much of a slot is seen, 0 to 1. */
  fades?: Readonly<Record<string, Track>>;
}

export const inOrder = <Value>(moments: Moments<Value>): [at: number, value: Value][] =>
  Object.entries(moments)
    .map(([at, value]): [number, Value] => [Number(at), value])
    .toSorted(([a], [b]) => a - b);

export const always =
  (value: number): Track =>
  () =>
    value;

/** A full wave takes `every` seconds; what follows something else comes `late`. */
export const wave =
  (amount: number, { every = 4, late = 0 } = {}): Track =>
  seconds =>
    amount * Math.sin(((seconds - late) / every) * Math.PI * 2);

/** Runs through the given values, gently into and out of each. */
export function through(values: Moments<number>): Track {
  const moments = inOrder(values);
  return seconds => {
    const next = moments.findIndex(([at]) => at > seconds);
    if (next <= 0) return moments.at(next)![1];
    const [[from, start], [to, end]] = [moments[next - 1]!, moments[next]!];
    const t = (seconds - from) / (to - from);
    return start + (end - start) * t * t * (3 - 2 * t);
  };
}

/** Goes there in half a second, stays, and is back in the end. */
export const held = (value: number, until: number, usual = 0): Track =>
  through({ 0: usual, 0.5: value, [until - 0.6]: value, [until]: usual });

export const sum =
  (...tracks: readonly Track[]): Track =>
  seconds =>
    tracks.reduce((total, track) => total + track(seconds), 0);

export function mirroredMotion({ joints, ...motion }: Motion): Motion {
  const opposite =
    (track: Track): Track =>
    seconds =>
      -track(seconds);
  return {
    ...motion,
    joints: mapValues(joints, ({ turn, x, ...joint }) => ({
      ...joint,
      ...(turn && { turn: opposite(turn) }),
      ...(x && { x: opposite(x) }),
    })),
  };
}
