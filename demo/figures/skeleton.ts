/**
 * Writes a puppet and its motions as the two files of a skeleton animation: "NAME.sk" has the bones, the motions and the places of the
 * pictures as JSON, "NAME.png" has the pictures.
 */
import type { Picture } from '../draw/canvas';
import { sortedKeyframes, type Motion, type Track } from './motion';
import { memoized } from '../draw/memoized';
import { packAtlas } from '../pack/atlas';
import { pictureOf, type Bone, type Look, type Puppet } from './puppet';
import { trimmed } from './trimmed';

const framesPerSecond = 30;

interface SkeletonOptions {
  /** The scale at which the game shows the skeleton. At 0.5 the skeleton is written twice as large, so that it fits the stage. */
  shownAt?: number;
  /** Pixels per stage point. */
  sharpness?: number;
}

/** Returns both files by their paths. `path` has no file ending. */
export function skeletonFiles(
  path: string,
  puppet: Puppet,
  motions: Readonly<Record<string, Motion>>,
  { shownAt = 1, sharpness = 1.5 }: SkeletonOptions = {},
): Map<string, string | Picture> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const looks = drawnLooks(puppet, motions, sharpness);
  const { sheet, places } = packAtlas(new Map([...looks].map(([id, { picture }]) => [id, picture])));
  const armature = {
    name,
    type: 'Armature',
    frameRate: framesPerSecond,
    bone: Object.entries(puppet.bones).map(([id, bone]) => boneData(id, bone, shownAt)),
    slot: Object.entries(puppet.slots).map(([id, { bone, hidden }]) => ({ name: id, parent: bone, displayIndex: hidden ? -1 : 0 })),
    skin: [{ name: '', slot: Object.keys(puppet.slots).map(slot => ({ name: slot, display: displaysOf(slot, looks, shownAt) })) }],
    animation: Object.entries(motions).map(([id, motion]) => motionData(id, motion, puppet, looks, shownAt)),
  };
  const tex = {
    name,
    imagePath: `${name}.png`,
    width: sheet.width,
    height: sheet.height,
    scale: sharpness * shownAt,
    SubTexture: [...places].map(([id, place]) => ({ name: id, ...place })),
  };
  const ske = { name, version: '5.5', compatibleVersion: '5.5', frameRate: framesPerSecond, armature: [armature] };
  return new Map<string, string | Picture>([
    [`${path}.sk`, JSON.stringify({ ske, tex })],
    [`${path}.png`, sheet],
  ]);
}

interface DrawnLook {
  picture: Picture;
  /** The middle of the picture in the coordinates of its bone, in stage points. */
  middle: readonly [x: number, y: number];
  detail: number;
}

/** All pictures that a slot shows by default or in a motion, by "slot/picture". */
function drawnLooks(puppet: Puppet, motions: Readonly<Record<string, Motion>>, sharpness: number): Map<string, DrawnLook> {
  const asked = new Set(
    Object.values(motions).flatMap(({ shows }) =>
      Object.entries(shows).flatMap(([slot, changes]) => Object.values(changes).map(look => `${slot}/${look}`)),
    ),
  );
  const looks = new Map<string, DrawnLook>();
  for (const [slot, { looks: known, hidden }] of Object.entries(puppet.slots)) {
    Object.entries(known).forEach(([look, drawing], i) => {
      const id = `${slot}/${look}`;
      if ((i === 0 && !hidden) || asked.has(id)) looks.set(id, drawnLook(drawing, sharpness));
    });
  }
  return looks;
}

/** Memoized, as all outfits of a person share the same head. */
const drawnLook = memoized((look: Look, sharpness: number): DrawnLook => {
  const {
    box: [x, y],
    detail = 1,
  } = look;
  const pixels = sharpness * detail;
  const { picture, left, top } = trimmed(pictureOf(look, pixels));
  return { picture, middle: [x + (left + picture.width / 2) / pixels, y + (top + picture.height / 2) / pixels], detail };
});

function boneData(name: string, { on, at: [x, y], turn = 0 }: Bone, shownAt: number): object {
  const transform = { x: round(x / shownAt), y: round(y / shownAt), skX: turn, skY: turn };
  // Breathing stretches the body, but not the head.
  return { name, ...(on && { parent: on }), inheritScale: false, transform };
}

const looksIn = (slot: string, looks: ReadonlyMap<string, DrawnLook>): string[] =>
  [...looks.keys()].filter(id => id.startsWith(`${slot}/`));

function displaysOf(slot: string, looks: ReadonlyMap<string, DrawnLook>, shownAt: number): object[] {
  return looksIn(slot, looks).map(id => {
    const {
      middle: [x, y],
      detail,
    } = looks.get(id)!;
    const size = detail === 1 ? {} : { scX: 1 / detail, scY: 1 / detail };
    return { name: id, type: 'image', transform: { x: round(x / shownAt), y: round(y / shownAt), ...size } };
  });
}

function motionData(
  name: string,
  { seconds, joints, shows, fades = {} }: Motion,
  puppet: Puppet,
  looks: ReadonlyMap<string, DrawnLook>,
  shownAt: number,
): object {
  const bone = Object.entries(joints).map(([id, { turn, x, y, height }]) => {
    if (!puppet.bones[id]) throw new Error(`the motion "${name}" moves "${id}", a bone that the puppet doesn't have`);
    const data: Record<string, unknown> = { name: id };
    if (turn) data['rotateFrame'] = keyFrames(seconds, [turn], 0.05, ([rotate]) => ({ rotate }), shortWay);
    if (x ?? y)
      data['translateFrame'] = keyFrames(seconds, [x ?? still, y ?? still], 0.07, ([dx, dy]) => ({
        x: round(dx! / shownAt),
        y: round(dy! / shownAt),
      }));
    if (height) data['scaleFrame'] = keyFrames(seconds, [height], 0.0002, ([tall]) => ({ y: tall }));
    return data;
  });
  const slot: object[] = Object.entries(shows).map(([id, moments]) => {
    const changes = sortedKeyframes(moments);
    const known = looksIn(id, looks);
    const displayFrame = changes.map(([from, look], i) => {
      const value = known.indexOf(`${id}/${look}`);
      if (value < 0 && look !== '') throw new Error(`the motion "${name}" shows "${id}/${look}", which the puppet doesn't have`);
      return { duration: frameAt(changes[i + 1]?.[0] ?? seconds) - frameAt(from), value };
    });
    return { name: id, displayFrame };
  });
  for (const [id, fade] of Object.entries(fades)) {
    slot.push({ name: id, colorFrame: keyFrames(seconds, [fade], 0.015, ([alpha]) => ({ value: { aM: Math.round(alpha! * 100) } })) });
  }
  return { name, duration: frameAt(seconds), playTimes: 0, bone, slot };
}

const still: Track = () => 0;
const frameAt = (seconds: number): number => Math.round(seconds * framesPerSecond);
/** The game turns a joint the shorter way from keyframe to keyframe, so none may turn further than this, in degrees. */
const shortWay = 150;
const round = (value: number, digits = 2): number => Number(value.toFixed(digits));

/** Returns as few keyframes as possible. Straight lines between them differ from the tracks by `tolerance` at most. */
function keyFrames(
  seconds: number,
  tracks: readonly Track[],
  tolerance: number,
  data: (values: number[]) => object,
  longest = Infinity,
): object[] {
  const last = frameAt(seconds);
  const samples = Array.from({ length: last + 1 }, (_, frame) => tracks.map(track => track(frame / framesPerSecond)));
  const offLine = (from: number, frame: number, to: number): number => {
    const t = (frame - from) / (to - from);
    return Math.max(...samples[frame]!.map((value, i) => Math.abs(value - samples[from]![i]! * (1 - t) - samples[to]![i]! * t)));
  };
  const between = (from: number, to: number): number[] => {
    const frames = Array.from({ length: to - from - 1 }, (_, i) => from + 1 + i);
    if (!frames.length) return [];
    const worst = frames.reduce(
      (worst, frame) => (offLine(from, frame, to) > offLine(from, worst, to) ? frame : worst),
      Math.floor((from + to) / 2),
    );
    const far = samples[to]!.some((value, i) => Math.abs(value - samples[from]![i]!) > longest);
    return offLine(from, worst, to) > tolerance || far ? [...between(from, worst), worst, ...between(worst, to)] : [];
  };
  const kept = [0, ...between(0, last), last];
  return kept.map((frame, i) => ({
    duration: (kept[i + 1] ?? frame) - frame,
    tweenEasing: 0,
    ...data(samples[frame]!.map(value => round(value, 4))),
  }));
}
