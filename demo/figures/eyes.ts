/** Eyes and brows, in head units. */
import { blurred, clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, ellipse, inkLine, moved, pointsOf, polygon, ribbon, smooth, type Line, type Point, type Warp } from '../draw/curves';
import { gradient } from '../draw/light';
import { turned, type FaceLook } from './head';

/**
 * Draws eyes and brows from a look, which belongs to the person, and a mood, which passes. For
 * each side drawEyes makes a warp that carries the measure of one eye into the turned head, then
 * hands it to the open or the closed eye and to the tear. Shapes are therefore written once and
 * mirrored by the warp. An open eye is built in layers: the white, then iris and shadow clipped to
 * it, then lashes over its edge. Brows have a warp of their own and share just the distance
 * between the eyes.
 */
export interface EyeMood {
  /** 1 is usual, above is wide open. */
  lids?: number;
  /** One curve instead of an eye: curved up in a smile or down in sleep, and pressed together. */
  closed?: 'smiling' | 'asleep' | 'pressed';
  /** Only the far eye is closed. */
  wink?: boolean;
  /** Where they look, in units from straight ahead. */
  gaze?: Point;
  /** Size of the iris: small in fright. */
  iris?: number;
  /**
   * Drawn at both eyes, whether they are open or closed.
   */
  tears?: boolean;
}

/** -1 is the far eye, 1 the near one. */
type Side = -1 | 1;
const sides: readonly Side[] = [-1, 1];
/**
 * From the middle line of the face to the middle of an eye. The brows use it too and so stay above
 * the eyes.
 */
const apartness = 32.5;
const lashes = '#2b2440';

export function drawEyes(pen: Pen, look: FaceLook, mood: EyeMood): void {
  for (const side of sides) {
    const warp = eyeFrame(side, look);
    // A wink needs closed as well, as that names the curve. The near eye then goes on to the open
    // branch with the same mood.
    if (mood.closed && (!mood.wink || side < 0)) drawClosedEye(pen, look, warp, mood.closed);
    else drawOpenEye(pen, look, warp, mood, side);
    if (mood.tears) drawTear(pen, warp);
  }
}

/** An eye has its own measure: 0,0 is its middle, outwards and down are plus. */
function eyeFrame(side: Side, { woman, eyeTilt = woman ? 0.05 : 0.1 }: FaceLook): Warp {
  const size = woman ? 1.14 : 1;
  // The side mirrors x alone. Since out is plus on both sides, the tilt lifts both outer corners:
  // for a man's near eye 20,0 becomes 52.5,115 before the head is turned.
  return (out, down) => turned(side * (apartness + out * size), (woman ? 120 : 117) + down * size - out * eyeTilt);
}

const closedLines = {
  smiling: '-17,4 -10,-3 0,-6 11,-3.5 20,4',
  asleep: '-17,2 -9,7 1,8.5 12,6 21,0',
  pressed: '-16,-3 -4,0 12,3 20,5',
} satisfies Record<NonNullable<EyeMood['closed']>, Line>;

/**
 * The curve itself comes from the table. Sleep adds a short lash at the outer corner and pressing
 * a second line below, while the crease above is the same for all three.
 */
function drawClosedEye(pen: Pen, { skin }: FaceLook, warp: Warp, closed: NonNullable<EyeMood['closed']>): void {
  inkLine(pen, closedLines[closed], 5, lashes, { start: 0.2, end: 0.25, warp });
  if (closed === 'asleep') inkLine(pen, '14,5 20,7', 2, lashes, { warp });
  if (closed === 'pressed') inkLine(pen, '-15,9 -2,6 12,3', 3.4, lashes, { start: 0.2, end: 0.4, warp });
  inkLine(pen, '-10,-11 2,-14 14,-10', 1.4, faded(skin.line, 0.6), { warp });
}

function drawOpenEye(
  pen: Pen,
  look: FaceLook,
  warp: Warp,
  { lids = 1, gaze: [aside, down] = [0, 0], iris = 1 }: EyeMood,
  side: Side,
): void {
  const { woman, skin, eyeHeight = 1 } = look;
  // Lids move the upper edge and leave the lower one alone: for a man 0.5 brings the top from 10.5
  // down to 5.25.
  const top = (woman ? 14 : 10.5) * eyeHeight * lids;
  const bottom = woman ? 9.5 : 7.5;
  // Six points, and drawLashes counts on that: it keeps the middle four and replaces both ends.
  // The first and last point are also where the lower edge below has to meet this one.
  const upper = pointsOf(`-17,5 -13,${-top * 0.45} -4,${-top} 6,${-top * 0.98} 15,${-top * 0.5} 20,1`);
  const white = blob([upper, `20,1 14,${bottom * 0.75} 4,${bottom} -7,${bottom * 0.94} -14,${bottom * 0.8} -17,5`], warp);

  pen.fillStyle = gradient(pen, [0, 104], [0, 128], ['#e9e4f4', '#fffdfd']);
  pen.fill(white);
  // The clip lets a lowered lid cut off the iris instead of squeezing it.
  clipped(pen, white, () => {
    const far = side < 0 ? 0.94 : 1;
    // Gaze is multiplied by the side to undo the mirroring, so both eyes look the same way. With
    // aside = 4 a man's far iris goes from -33 to -37 and the near one from 33 to 29.
    drawIris(pen, warp(0.5 - aside * side, down - 0.5), look, { across: iris * far, size: iris });
    blurred(pen, 1, () => {
      pen.fillStyle = faded('#221a3c', 0.34);
      // The shadow that the upper lid throws on the eyeball, 5.5 deep.
      pen.fill(band(upper, 0, 5.5, warp));
    });
  });

  drawLashes(pen, upper, look, warp, side);
  inkLine(pen, `20,2 14,${bottom * 0.8} 5,${bottom + 0.6} -3,${bottom + 0.4}`, 1.7, faded(mix(lashes, skin.line, 0.5), 0.85), {
    start: 0.9,
    warp,
  });
  inkLine(pen, `-15,${-top * 0.75 - 4} -4,${-top - 6} 8,${-top - 5.6} 19,${-top * 0.42 - 6}`, 1.5, faded(skin.line, 0.65), { warp });
}

/** Between a line and the same line further down. */
const band = (line: Line, from: number, to: number, warp: Warp): ReturnType<typeof polygon> =>
  polygon([...smooth(moved(line, (x, y) => [x, y + from])), ...smooth(moved(line, (x, y) => [x, y + to])).toReversed()], warp);

/** One shape: thin at the nose, thick towards the temple, with a flick. */
function drawLashes(pen: Pen, upper: readonly Point[], { woman, skin }: FaceLook, warp: Warp, side: Side): void {
  const lid = smooth([[-18, 6], ...upper.slice(1, 5), [21, 0], woman ? [27, -6] : [24, -3]]);
  const thickness = woman ? 5.4 : 4.6;
  const edge = lid.map(([x, y], i): Point => {
    const t = i / (lid.length - 1);
    // Thickness is 0 at the nose, grows with the sine and with t, and runs out over the last 0.16.
    // For a man it is about 2.7 at t = 0.5 and 4.2 at t = 0.84.
    return [x + t, y - thickness * Math.sin(Math.min(1, t * 1.2) * Math.PI * 0.5) * (0.45 + 0.55 * t) * Math.min(1, (1 - t) / 0.16)];
  });
  const towardsNose = mix(lashes, skin.line, 0.25);
  pen.fillStyle = gradient(pen, warp(-17, 0), warp(20, 0), side < 0 ? [lashes, towardsNose] : [towardsNose, lashes]);
  // The underside runs backwards so that the outline closes without crossing itself.
  pen.fill(polygon([...edge, ...moved(lid, (x, y) => [x, y + 0.8]).toReversed()], warp));
  if (!woman) return;
  for (const flick of ['15,-8 22,-14', '19,-4 27,-9']) inkLine(pen, flick, 2.2, lashes, { start: 1, warp });
}

function drawIris(
  pen: Pen,
  [x, y]: Point,
  { woman, iris: [rim, middle, glow] }: FaceLook,
  { across, size }: { across: number; size: number },
): void {
  const width = (woman ? 12 : 10) * across;
  const height = (woman ? 15 : 12.6) * size;
  // Measures are shares of the iris, so glints and pupil shrink with it in fright. The middle
  // arrives already warped, and the offsets are not mirrored, which keeps the light on the same
  // side in both eyes.
  const oval = (dx: number, dy: number, rx: number, ry: number, tilt = 0): void =>
    pen.fill(ellipse(x + dx * width, y + dy * height, rx * width, ry * height, tilt));
  pen.fillStyle = mix(rim, '#1c1633', 0.55);
  oval(0, 0, 1, 1);
  pen.fillStyle = gradient(pen, [0, y - height], [0, y + height], [rim, [0.42, middle], [1, glow]]);
  oval(0, 0.06, 0.84, 0.86);
  // The glow would reach 1.1 heights down, past the coloured oval that ends at 0.92, so it is
  // clipped to keep the dark rim whole.
  clipped(pen, ellipse(x, y + height * 0.06, width * 0.84, height * 0.86), () =>
    blurred(pen, 1.2, () => {
      pen.fillStyle = faded(glow, 0.85);
      oval(0, 0.74, 0.7, 0.36);
    }),
  );
  pen.fillStyle = mix(rim, '#120c26', 0.75);
  oval(0, -0.04, 0.42, 0.42);
  pen.fillStyle = '#ffffff';
  oval(-0.36, -0.38, 0.3, 0.24, -0.3);
  pen.fillStyle = faded('#ffffff', 0.8);
  oval(0.42, 0.36, 0.15, 0.12);
}

function drawTear(pen: Pen, warp: Warp): void {
  const drop = blob(['9,9 13,16 13,22 9,24 5.5,21 6.5,15 9,9'], warp);
  pen.fillStyle = 'rgba(214,232,255,.95)';
  pen.strokeStyle = 'rgba(120,140,200,.75)';
  pen.lineWidth = 1;
  pen.fill(drop);
  pen.stroke(drop);
  pen.fillStyle = '#ffffff';
  pen.fill(circle(...warp(8, 19), 1.5));
}

/** How far the inner and the outer end leave their usual place: minus is up. */
export type BrowMood = readonly [inner: number, outer: number];

export function drawBrows(pen: Pen, { woman, brow, browWeight = 1, browLift = 0 }: FaceLook, [inside, outer]: BrowMood): void {
  const inner = inside - browLift;
  const height = woman ? 89 : 92;
  const weight = (woman ? 2.1 : 3.4) * browWeight;
  // The points between follow the ends in part, so the brow bends rather than breaks. Angry, 6 and
  // -3 without a lift, gives heights of 10, 3.3, -3.4 and -1.
  const line = `-20,${4 + inner} -6,${inner * 0.55} 9,${(inner + outer) * 0.2 - 4} 24,${2 + outer}`;
  pen.fillStyle = brow;
  for (const side of sides) {
    // Quickly from 0.35 to full weight in the first 0.12, then slowly down to a tenth. Both
    // formulas give about 1 at 0.12, so no step shows.
    const tapered = (t: number): number => weight * (t < 0.12 ? 0.35 + t * 5.4 : 1 - ((t - 0.12) / 0.88) ** 1.8 * 0.9);
    pen.fill(ribbon(line, tapered, (out, down) => turned(side * (apartness + out), height + down)));
  }
}
