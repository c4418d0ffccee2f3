/**
 * A motion says where the joints are at any moment, and which looks the slots show. It is written as functions of the
 * time in seconds, so movements add up: `sum(breath(1), nod)`.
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

export interface Motion {
  seconds: number;
  joints: Readonly<Record<string, Joint>>;
  /** From each moment on, the slot shows this look; an empty text hides it. */
  shows: Readonly<Record<string, readonly (readonly [from: number, look: string])[]>>;
}

/** A full wave takes `every` seconds; what follows something else comes `late`. */
export const wave =
  (amount: number, { every = 4, late = 0 } = {}): Track =>
  seconds =>
    amount * Math.sin(((seconds - late) / every) * Math.PI * 2);

/** Runs through the given moments, gently into and out of each. */
export const through =
  (...moments: readonly (readonly [at: number, value: number])[]): Track =>
  seconds => {
    const next = moments.findIndex(([at]) => at > seconds);
    if (next === -1) return moments.at(-1)![1];
    if (next === 0) return moments[0]![1];
    const [from, start] = moments[next - 1]!;
    const [to, end] = moments[next]!;
    const t = (seconds - from) / (to - from);
    return start + (end - start) * t * t * (3 - 2 * t);
  };

export const sum =
  (...tracks: readonly (Track | undefined)[]): Track =>
  seconds =>
    tracks.reduce((total, track) => total + (track?.(seconds) ?? 0), 0);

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
