import type { Node } from '../../engine/Node';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** A rectangle of the stage. */
export interface Place extends Size {
  readonly x: number;
  readonly y: number;
}

/** The rectangle of a node, with its pivot. */
export interface Marker extends Place {
  readonly pivotX: number;
  readonly pivotY: number;
  /** Rotation on the stage, in degrees. */
  readonly rotation: number;
}

/** Distance between the control and the frame around it. */
export const MARGIN = 4;
/** Width of a border inside the frame that takes no taps, since a tap there may have been meant for another control. */
const BORDER = 20;

/** The rotation of a control on the stage, including that of its parents: the phone's pages are turned by 270 degrees. */
export function turnOf(control: Node): number {
  return control.parent ? (control.rotation + turnOf(control.parent)) % 360 : 0;
}

/** The frame around a control. A turned control, on the phone's pages, has a frame of its own size. */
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

/** The area that a frame covers on the stage. Frames are only turned by quarter turns. */
export function holeOf(frame: Node): Place {
  const { x, y } = frame.localToGlobal({ x: 0, y: 0 });
  const end = frame.localToGlobal({ x: frame.width, y: frame.height });
  return { x: Math.min(x, end.x), y: Math.min(y, end.y), width: Math.abs(end.x - x), height: Math.abs(end.y - y) };
}

export const overlap = (a: Place, b: Place): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** The four areas around the hole: left, above, right and below. At the edge of the stage an area may be empty. */
export const around = ({ x, y, width, height }: Place, stage: Size): readonly Place[] => [
  { x: 0, y: 0, width: x, height: stage.height },
  { x, y: 0, width, height: y },
  { x: x + width, y: 0, width: stage.width - x - width, height: stage.height },
  { x, y: y + height, width, height: stage.height - y - height },
];

/** Small controls have a narrower border, so that their middle can always be tapped. */
const borderOf = (size: number): number => Math.min(BORDER, Math.max(0, (size - BORDER) / 2));

/** The part of the hole that lets taps through. */
export function touchable({ x, y, width, height }: Place): Place {
  const [across, down] = [borderOf(width), borderOf(height)];
  return { x: x + across, y: y + down, width: width - 2 * across, height: height - 2 * down };
}
