import type { GuideStep } from './GuideConfig';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** A rectangle of the stage. */
export interface Place extends Size {
  readonly x: number;
  readonly y: number;
}

/** A node's rectangle: its own size, about the point at which it stands. */
export interface Marker extends Place {
  readonly pivotX: number;
  readonly pivotY: number;
  /** Degrees. */
  readonly rotation: number;
}

/** How far the frame stands out around the control. */
const MARGIN = 4;
/** A tap so near to the frame may have been meant for something else. */
const RIM = 20;

/** The frame around a control. On the phone, which is held upright, controls and frames are turned. */
export function frameOf({ x, y, width, height, pivotX, pivotY, rotation }: Marker): Marker {
  if (rotation) return { x, y, width, height, pivotX, pivotY, rotation };
  return {
    x: Math.floor(x - MARGIN),
    y: Math.floor(y - MARGIN),
    width: Math.floor(width + 2 * MARGIN),
    height: Math.floor(height + 2 * MARGIN),
    pivotX: Math.floor(pivotX),
    pivotY: Math.floor(pivotY),
    rotation: 0,
  };
}

/** What a frame covers, also when it is turned. */
export function holeOf({ x, y, width, height, pivotX, pivotY, rotation }: Marker): Place {
  const angle = (rotation * Math.PI) / 180;
  const [cos, sin] = [Math.round(Math.cos(angle)), Math.round(Math.sin(angle))]; // only quarter turns occur
  const across = [-pivotX, width - pivotX].flatMap(dx => [-pivotY, height - pivotY].map(dy => x + cos * dx - sin * dy));
  const down = [-pivotX, width - pivotX].flatMap(dx => [-pivotY, height - pivotY].map(dy => y + sin * dx + cos * dy));
  const [left, top] = [Math.min(...across), Math.min(...down)];
  return { x: left, y: top, width: Math.max(...across) - left, height: Math.max(...down) - top };
}

/** Covers the stage but for the hole: left, above, right and below. One without a size is not needed. */
export const around = ({ x, y, width, height }: Place, stage: Size): readonly Place[] => [
  { x: 0, y: 0, width: x, height: stage.height },
  { x, y: 0, width, height: y },
  { x: x + width, y: 0, width: stage.width - x - width, height: stage.height },
  { x, y: y + height, width, height: stage.height - y - height },
];

/** Where a tap goes through. Half of a small control is left, or nobody could tap it. */
export function touchable({ x, y, width, height }: Place): Place {
  const [across, down] = [Math.min(RIM, width / 4), Math.min(RIM, height / 4)];
  return { x: x + across, y: y + down, width: width - 2 * across, height: height - 2 * down };
}

/** Where the title lies: as the step says, and beside the hole when it would cover that. */
export function titlePlace(step: GuideStep, { width, height }: Size, hole: Place, stage: Size): Place {
  const given = { ...placeGiven(step, { width, height }, stage), width, height };
  if (!meet(given, hole)) return given;
  const ways = [
    { ...given, y: hole.y - height },
    { ...given, y: hole.y + hole.height },
    { ...given, x: hole.x - width },
    { ...given, x: hole.x + hole.width },
  ];
  const way = ({ x, y }: Place) => Math.abs(x - given.x) + Math.abs(y - given.y);
  const fits = ({ x, y, width, height }: Place) => x >= 0 && y >= 0 && x + width <= stage.width && y + height <= stage.height;
  return ways.filter(fits).toSorted((a, b) => way(a) - way(b))[0] ?? given;
}

function placeGiven(step: GuideStep, { width, height }: Size, stage: Size): { x: number; y: number } {
  const { tipX, tipY, tipLeft = 0, tipRight, tipTop = 0, tipCenterX, tipCenterY } = step;
  let x = tipLeft;
  if (tipRight !== undefined) x = stage.width - width - tipRight;
  if (tipCenterX !== undefined) x = (stage.width - width) / 2 + tipCenterX;
  const y = tipCenterY === undefined ? tipTop : (stage.height - height) / 2 + tipCenterY;
  return { x: tipX ?? x, y: tipY ?? y };
}

const meet = (a: Place, b: Place): boolean => a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
