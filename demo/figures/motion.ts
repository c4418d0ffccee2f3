/**
 * Motions: the angles of the joints and the visible pictures at any time. Movements are functions of the time in seconds, so that they can
 * be added: `sum(breath, nod)`.
 */
import { mapValues } from './puppet';

export type Track = (seconds: number) => number;

export interface Joint {
  /** Degrees added to the bone's own angle, clockwise. */
  turn?: Track;
  x?: Track;
  y?: Track;
  /** Vertical scale of the bone; 1 is usual. */
  height?: Track;
}

/** Values by the second at which each begins: `{ 0: 'calm', 1.2: 'smile' }`. */
export type Keyframes<Value> = Readonly<Record<number, Value>>;

export interface Motion {
  seconds: number;
  joints: Readonly<Record<string, Joint>>;
  /** The picture of each slot. An empty text hides the slot. */
  shows: Readonly<Record<string, Keyframes<string>>>;
  /** Opacity of a slot, 0 to 1. */
  fades?: Readonly<Record<string, Track>>;
}

export const sortedKeyframes = <Value>(moments: Keyframes<Value>): [at: number, value: Value][] =>
  Object.entries(moments)
    .map(([at, value]): [number, Value] => [Number(at), value])
    .toSorted(([a], [b]) => a - b);

export const always =
  (value: number): Track =>
  () =>
    value;

/** A sine wave that repeats after `every` seconds and starts `late` seconds later. */
export const wave =
  (amount: number, { every = 4, late = 0 } = {}): Track =>
  seconds =>
    amount * Math.sin(((seconds - late) / every) * Math.PI * 2);

/** Returns a movement that passes smoothly through the given values. */
export function through(values: Keyframes<number>): Track {
  const moments = sortedKeyframes(values);
  return seconds => {
    const next = moments.findIndex(([at]) => at > seconds);
    if (next <= 0) return moments.at(next)![1];
    const [[from, start], [to, end]] = [moments[next - 1]!, moments[next]!];
    const t = (seconds - from) / (to - from);
    return start + (end - start) * t * t * (3 - 2 * t);
  };
}

/** Returns a movement that reaches a value within half a second, holds it, and returns to `usual` before `until`. */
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
