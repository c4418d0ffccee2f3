/**
 * Writes a puppet and its motions as the pair of files that the game loads: `NAME.sk` holds the skeleton and the list
 * of its pictures as JSON, `NAME.png` all pictures on one sheet.
 */
import { toWebp, type Picture } from '../draw/canvas';
import type { Motion, Track } from './motion';
import { pack, trimmed, type Trimmed } from './sheet';
import { pictureOf, type Look, type Puppet, type Slot } from './puppet';

const framesPerSecond = 30;

export interface SkeletonFiles {
  sk: string;
  png: Buffer;
}

interface SkeletonOptions {
  name: string;
  /** At which scale the game shows the armature. It is written so much larger that stage points come out again. */
  shownAt?: number;
  /** Pixels a stage point. */
  sharpness?: number;
}

export async function writeSkeleton(
  puppet: Puppet,
  motions: Readonly<Record<string, Motion>>,
  { name, shownAt = 1, sharpness = 1.5 }: SkeletonOptions,
): Promise<SkeletonFiles> {
  const looks = Object.entries(puppet.slots).flatMap(([slot, { looks }]) =>
    Object.entries(looks).map(([look, drawn]) => ({ name: `${slot}/${look}`, ...trimmedLook(drawn, sharpness) })),
  );
  const sheet = pack(looks);
  const unit = 1 / shownAt;
  const ske = {
    name,
    version: '5.5',
    compatibleVersion: '5.5',
    frameRate: framesPerSecond,
    armature: [
      {
        name,
        type: 'Armature',
        frameRate: framesPerSecond,
        bone: Object.entries(puppet.bones).map(
          ([
            bone,
            {
              on,
              at: [x, y],
              turn = 0,
            },
          ]) => ({
            name: bone,
            ...(on && { parent: on }),
            // A breath stretches the body, not the face.
            inheritScale: false,
            transform: { x: round(x * unit), y: round(y * unit), skX: turn, skY: turn },
          }),
        ),
        slot: Object.entries(puppet.slots).map(([slot, { bone, hidden }]) => ({ name: slot, parent: bone, displayIndex: hidden ? -1 : 0 })),
        skin: [
          {
            name: '',
            slot: Object.entries(puppet.slots).map(([slot, { looks: ofSlot }]) => ({
              name: slot,
              display: Object.keys(ofSlot).map(look =>
                display(
                  looks.find(({ name }) => name === `${slot}/${look}`)!,
                  unit,
                ),
              ),
            })),
          },
        ],
        animation: Object.entries(motions).map(([motion, played]) => animation(motion, played, puppet, unit)),
        defaultActions: [{ gotoAndPlay: Object.keys(motions)[0] }],
      },
    ],
  };
  const tex = {
    name,
    imagePath: `${name}.png`,
    width: sheet.picture.width,
    height: sheet.picture.height,
    scale: sharpness * shownAt,
    SubTexture: sheet.places.map(({ item, x, y }) => ({ name: item.name, x, y, width: item.picture.width, height: item.picture.height })),
  };
  return { sk: JSON.stringify({ ske, tex }), png: await toWebp(sheet.picture) };
}

interface DrawnLook extends Trimmed {
  /** The middle of the picture in its bone's frame, in stage points. */
  middle: readonly [x: number, y: number];
}

/** Outfits share their wearer's head, which is then drawn only once. */
const drawnLooks = new WeakMap<Look, Map<number, DrawnLook>>();

function trimmedLook(look: Look, sharpness: number): DrawnLook {
  const drawn = drawnLooks.get(look) ?? new Map<number, DrawnLook>();
  drawnLooks.set(look, drawn);
  const known = drawn.get(sharpness);
  if (known) return known;
  const { picture, left, top } = trimmed(pictureOf(look, sharpness));
  const middle = [look.box[0] + (left + picture.width / 2) / sharpness, look.box[1] + (top + picture.height / 2) / sharpness] as const;
  const made = { picture, left, top, middle };
  drawn.set(sharpness, made);
  return made;
}

const display = ({ name, middle: [x, y] }: DrawnLook & { name: string }, unit: number): object => ({
  name,
  path: name,
  type: 'image',
  transform: { x: round(x * unit), y: round(y * unit) },
});

function animation(name: string, { seconds, joints, shows }: Motion, puppet: Puppet, unit: number): object {
  const still: Track = () => 0;
  const same: Track = () => 1;
  return {
    name,
    duration: Math.round(seconds * framesPerSecond),
    playTimes: 0,
    bone: Object.entries(joints).map(([bone, { turn, x = still, y = still, height }]) => {
      if (!puppet.bones[bone]) throw new Error(`the motion "${name}" moves the bone "${bone}", which the puppet doesn't have`);
      return {
        name: bone,
        ...(turn && {
          rotateFrame: keyFrames(seconds, [turn], 0.04).map(({ duration, values: [rotate] }) => ({ duration, tweenEasing: 0, rotate })),
        }),
        ...((x !== still || y !== still) && {
          translateFrame: keyFrames(seconds, [x, y], 0.06).map(({ duration, values: [dx, dy] }) => ({
            duration,
            tweenEasing: 0,
            x: round(dx! * unit),
            y: round(dy! * unit),
          })),
        }),
        ...(height && {
          scaleFrame: keyFrames(seconds, [same, height], 0.0002).map(({ duration, values: [x, y] }) => ({
            duration,
            tweenEasing: 0,
            x,
            y,
          })),
        }),
      };
    }),
    slot: Object.entries(shows).map(([slot, changes]) => ({
      name: slot,
      displayFrame: displayFrames(changes, seconds, puppet.slots[slot]!, `${name}: ${slot}`),
    })),
  };
}

function displayFrames(changes: Motion['shows'][string], seconds: number, { looks }: Slot, where: string): object[] {
  const names = Object.keys(looks);
  return changes.map(([from, look], i) => {
    const value = look === '' ? -1 : names.indexOf(look);
    if (value < 0 && look !== '') throw new Error(`${where} has no look "${look}"`);
    const until = changes[i + 1]?.[0] ?? seconds;
    return { duration: Math.round(until * framesPerSecond) - Math.round(from * framesPerSecond), value };
  });
}

interface KeyFrame {
  duration: number;
  values: number[];
}

/** The fewest frames between which straight lines stay as close to the tracks as asked. */
function keyFrames(seconds: number, tracks: readonly Track[], tolerance: number): KeyFrame[] {
  const last = Math.round(seconds * framesPerSecond);
  const samples = Array.from({ length: last + 1 }, (_, frame) => tracks.map(track => track(frame / framesPerSecond)));
  const kept = [0];
  const split = (from: number, to: number): void => {
    let worst = 0;
    let at = 0;
    for (let frame = from + 1; frame < to; frame++) {
      const t = (frame - from) / (to - from);
      const off = Math.max(...tracks.map((_, i) => Math.abs(samples[frame]![i]! - samples[from]![i]! * (1 - t) - samples[to]![i]! * t)));
      if (off > worst) [worst, at] = [off, frame];
    }
    if (worst > tolerance) {
      split(from, at);
      split(at, to);
    } else kept.push(to);
  };
  split(0, last);
  return kept.map((frame, i) => ({ duration: (kept[i + 1] ?? frame) - frame, values: samples[frame]!.map(value => round(value, 4)) }));
}

const round = (value: number, digits = 2): number => Number(value.toFixed(digits));

export type { Picture };
