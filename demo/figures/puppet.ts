/**
 * A puppet is a figure made of pictures that hang on bones. It is drawn as a still picture, or written as a skeleton animation
 * (skeleton.ts), so both always look alike.
 *
 * Measures are stage points. Every bone has its own coordinates: 0,0 is its joint, and they turn with the bone.
 */
import { newPen, scaleOf, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import type { Point } from '../draw/curves';
import { memoized } from '../draw/memoized';

export interface Bone {
  /** The parent bone; the first bone has none. Parents are listed before their children. */
  on?: string;
  /** The joint, in the coordinates of the parent. */
  at: Point;
  /** Rotation of the bone in degrees, clockwise. */
  turn?: number;
}

export interface Look {
  /** The area of the drawing, in the coordinates of the bone. */
  box: readonly [x: number, y: number, width: number, height: number];
  draw: (pen: Pen) => void;
  /** Sharpness of the picture; 1 is as sharp as the rest of the figure. Glows and plain colours need less. */
  detail?: number;
}

export interface Slot {
  bone: string;
  /** The pictures that the slot can show. By default it shows the first one. */
  looks: Readonly<Record<string, Look>>;
  /** Whether the slot is invisible until a motion shows it. */
  hidden?: boolean;
}

export interface Puppet {
  bones: Readonly<Record<string, Bone>>;
  /** The slots for pictures, from back to front. */
  slots: Readonly<Record<string, Slot>>;
}

/** The name of the picture that each slot shows. An empty text hides the slot. */
export type Shown = Readonly<Record<string, string>>;
/** Angles in degrees that replace the own angles of single bones. */
export type Pose = Readonly<Record<string, number>>;

function lookOf(puppet: Puppet, slotName: string, shown: Shown = {}): Look | undefined {
  const slot = puppet.slots[slotName]!;
  const name = shown[slotName] ?? (slot.hidden ? '' : Object.keys(slot.looks)[0]!);
  if (name === '') return undefined;
  const look = slot.looks[name];
  if (!look) throw new Error(`the slot "${slotName}" has no look "${name}"`);
  return look;
}

/** Draws the puppet with its 0,0 at the pen's position. */
export function drawPuppet(pen: Pen, puppet: Puppet, { shown, pose }: { shown?: Shown; pose?: Pose } = {}): void {
  for (const [name, { bone }] of Object.entries(puppet.slots)) {
    const look = lookOf(puppet, name, shown);
    if (!look) continue;
    withSavedPen(pen, () => {
      enterBone(pen, puppet, bone, pose);
      const box = seenOf(pen, look.box);
      if (box) pen.drawImage(stillOf(look, [...box, scaleOf(pen)].join(' ')), ...box);
    });
  }
}

/** The part of a box that lies on the canvas, so that a portrait doesn't draw legs. */
function seenOf(pen: Pen, [x, y, width, height]: Look['box']): Look['box'] | undefined {
  const toBone = pen.getTransform().inverse();
  const { width: right, height: bottom } = pen.canvas;
  const corners = [
    [0, 0],
    [right, 0],
    [0, bottom],
    [right, bottom],
  ].map(([x, y]) => toBone.transformPoint({ x: x!, y: y! }));
  const within = (value: number, from: number, to: number): number => Math.min(to, Math.max(from, value));
  const xs = corners.map(corner => within(corner.x, x, x + width));
  const ys = corners.map(corner => within(corner.y, y, y + height));
  const seen = [Math.min(...xs), Math.min(...ys), Math.max(...xs) - Math.min(...xs), Math.max(...ys) - Math.min(...ys)] as const;
  return seen[2] > 0 && seen[3] > 0 ? seen : undefined;
}

/** Memoized, as the same head is drawn for every mood. */
const stillOf = memoized((look: Look, cut: string) => {
  const [x, y, width, height, scale] = cut.split(' ').map(Number) as [number, number, number, number, number];
  return pictureOf({ ...look, box: [x, y, width, height] }, scale);
});

/** Draws a picture on a canvas of its own, as in a skeleton animation: it may erase parts of itself, but nothing behind it. */
export function pictureOf({ box: [x, y, width, height], draw }: Look, scale: number): Picture {
  const pen = newPen(width, height, scale);
  pen.translate(-x, -y);
  draw(pen);
  return pen.canvas;
}

function enterBone(pen: Pen, puppet: Puppet, name: string, pose: Pose = {}): void {
  const { on, at, turn = 0 } = puppet.bones[name]!;
  if (on) enterBone(pen, puppet, on, pose);
  pen.translate(...at);
  pen.rotate(((pose[name] ?? turn) * Math.PI) / 180);
}

/** Returns the mirrored puppet, which looks the other way. */
export function mirrored({ bones, slots }: Puppet): Puppet {
  return {
    bones: mapValues(bones, ({ at: [x, y], turn = 0, ...bone }) => ({ ...bone, at: [-x, y], turn: -turn })),
    slots: mapValues(slots, slot => ({ ...slot, looks: mapValues(slot.looks, mirroredLook) })),
  };
}

const mirroredLook = memoized(({ box: [x, y, width, height], draw, ...look }: Look): Look => ({
  ...look,
  box: [-x - width, y, width, height],
  draw: pen =>
    withSavedPen(pen, () => {
      pen.scale(-1, 1);
      draw(pen);
    }),
}));

export function mapValues<From, To>(record: Readonly<Record<string, From>>, change: (value: From) => To): Record<string, To> {
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value)]));
}
