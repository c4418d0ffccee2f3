/** Hands so close that they fill the stage, each with its sleeve and a shadow of its own. */
import { blurred, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, inkLine, type Point } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import { radians } from '../figures/skull';
import type { SkinTones, Tones } from '../figures/tones';
import { scene } from '../pictures/stories/scenes';
import { drawHandAbove, palmLines, type HandPose } from './hands';
import { sleeve } from './sleeve';

const [width, height] = [1560, 720];

/** Draws a place out of focus and a little darker, so that the hands stand out. */
export function placeBehind(pen: Pen, where: string, { blur = 12, dark = 0.3 } = {}): void {
  pen.drawImage(outOfFocus(scene(where)!(), blur), 0, 0);
  pen.fillStyle = gradient(pen, [0, 0], [0, height], [faded('#2a2658', dark * 0.6), faded('#14122e', dark * 1.6)]);
  pen.fillRect(0, 0, width, height);
}

interface CloseHand {
  /** The wrist. */
  at: Point;
  /** Degrees by which the hand is turned; with 0 the fingers point up. */
  turn: number;
  size: number;
  pose: HandPose;
  skin: SkinTones;
  /** A hand drawn from above is the right one, a palm the left one. Mirrored, each is the other. */
  isMirrored?: boolean;
  slender?: number;
  /** The shirt's cuff, the cloth over it, the width of the sleeve, and how far it is pushed up the arm. */
  wears?: { cuff: Tones; coat: Tones; wide?: number; up?: number };
  isOld?: boolean;
  /** Draws on the hand in its own units: 0,0 is the wrist, and the fingers reach up to -200. */
  more?: (pen: Pen) => void;
}

/** Enters the units of a close hand. */
export function inHand(
  pen: Pen,
  { at, turn, size, isMirrored }: Pick<CloseHand, 'at' | 'turn' | 'size' | 'isMirrored'>,
  draw: () => void,
): void {
  withSavedPen(pen, () => {
    pen.translate(...at);
    pen.rotate(turn * radians);
    pen.scale(isMirrored ? -size : size, size);
    draw();
  });
}

export function closeHand(pen: Pen, hand: CloseHand): void {
  const { pose, skin, slender = 1, wears, isOld, more } = hand;
  layer(pen, { halo: { color: faded('#0f0d2c', 0.55), blur: 26 } }, own =>
    inHand(own, hand, () => {
      drawHandAbove(own, pose, skin, slender);
      if (isOld) age(own, skin);
      if (wears)
        withSavedPen(own, () => {
          own.translate(0, wears.up ?? 0);
          sleeve(own, wears.cuff, wears.coat, wears.wide ?? 0.9);
        });
      more?.(own);
    }),
  );
}

export function drawPalmLines(pen: Pen, skin: SkinTones): void {
  for (const line of palmLines) inkLine(pen, line, 1.5, faded(skin.deep, 0.7));
}

/** Draws the veins and spots on the back of an old hand. */
function age(pen: Pen, skin: SkinTones): void {
  blurred(pen, 1.3, () => {
    for (const vein of ['-20,-84 -12,-50 -16,-22 -6,6 -8,40', '8,-86 4,-58 10,-34 -2,-8', '28,-72 20,-46 10,-34'])
      inkLine(pen, vein, 4.4, faded(skin.deep, 0.42), { start: 0.3, end: 0.3 });
  });
  blurred(pen, 1, () => {
    pen.fillStyle = faded(skin.deep, 0.38);
    for (const [x, y, radius] of [
      [-26, -52, 3.4],
      [22, -58, 2.6],
      [16, -18, 3.8],
      [-12, -30, 2.2],
      [30, -44, 2],
      [2, 20, 3],
    ] as const)
      pen.fill(ellipse(x, y, radius * 1.2, radius));
  });
}
