/**
 * A puppet is a set of pictures that hang on joints. The same puppet is drawn as a still picture and written
 * as a moving skeleton (skeleton.ts), so both always look alike.
 *
 * Measures are stage points. Every bone has its own frame: 0,0 is its joint, and it is turned with the bone.
 */
import { apart, newPen, scaleOf, type Pen, type Picture } from '../draw/canvas';
import type { Point } from '../draw/curves';
import { once } from '../draw/once';

export interface Bone {
  /** The bone it hangs on; none for the first. A parent stands before its children. */
  on?: string;
  /** The joint in the parent's frame. */
  at: Point;
  /** Degrees, clockwise. */
  turn?: number;
}

export interface Look {
  /** Left, top, width and height of what is drawn, in the bone's frame. */
  box: readonly [x: number, y: number, width: number, height: number];
  draw: (pen: Pen) => void;
  /** 1 is as sharp as the rest. A glow or a plain colour needs hardly any pixels. */
  detail?: number;
}

export interface Slot {
  bone: string;
  /** Whatever the slot can show; the first look is the usual one. */
  looks: Readonly<Record<string, Look>>;
  /** Shows nothing until a motion asks for it. */
  hidden?: boolean;
}

export interface Puppet {
  bones: Readonly<Record<string, Bone>>;
  /** From the back to the front. */
  slots: Readonly<Record<string, Slot>>;
}

/** Which look a slot shows; an empty text hides it. */
export type Shown = Readonly<Record<string, string>>;
/** Bones that are turned otherwise than usual, in degrees. */
export type Pose = Readonly<Record<string, number>>;

function lookOf(puppet: Puppet, slotName: string, shown: Shown = {}): Look | undefined {
  const slot = puppet.slots[slotName]!;
  const name = shown[slotName] ?? (slot.hidden ? '' : Object.keys(slot.looks)[0]!);
  if (name === '') return undefined;
  const look = slot.looks[name];
  if (!look) throw new Error(`the slot "${slotName}" has no look "${name}"`);
  return look;
}

/** Draws the puppet where the pen stands. */
export function drawPuppet(pen: Pen, puppet: Puppet, { shown, pose }: { shown?: Shown; pose?: Pose } = {}): void {
  for (const [name, { bone }] of Object.entries(puppet.slots)) {
    const look = lookOf(puppet, name, shown);
    if (!look) continue;
    apart(pen, () => {
      enterBone(pen, puppet, bone, pose);
      const box = seenOf(pen, look.box);
      if (box) pen.drawImage(stillOf(look, [...box, scaleOf(pen)].join(' ')), ...box);
    });
  }
}

/** How much of a box lies on the canvas: a portrait needs no legs. */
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

/** The same head is needed for every mood. */
const stillOf = once((look: Look, cut: string) => {
  const [x, y, width, height, scale] = cut.split(' ').map(Number) as [number, number, number, number, number];
  return pictureOf({ ...look, box: [x, y, width, height] }, scale);
});

/**
 * On a canvas of its own, as on the sheet of a skeleton: a look may wipe out what it drew, but nothing that lies behind it.
 */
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

/** The same puppet, looking the other way. */
export function mirrored({ bones, slots }: Puppet): Puppet {
  return {
    bones: mapValues(bones, ({ at: [x, y], turn = 0, ...bone }) => ({ ...bone, at: [-x, y], turn: -turn })),
    slots: mapValues(slots, slot => ({ ...slot, looks: mapValues(slot.looks, mirroredLook) })),
  };
}

const mirroredLook = once(({ box: [x, y, width, height], draw, ...look }: Look): Look => ({
  ...look,
  box: [-x - width, y, width, height],
  draw: pen =>
    apart(pen, () => {
      pen.scale(-1, 1);
      draw(pen);
    }),
}));

export function mapValues<From, To>(record: Readonly<Record<string, From>>, change: (value: From) => To): Record<string, To> {
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value)]));
}
