/** An old woman's hand holds the folding door of the last tram open. */
import { clipped, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { inkLine, polygon, roundRect } from '../draw/curves';
import { layer } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { closeHand, placeBehind } from './closeUps';
import type { HandPose } from './hands';

/** A hand that presses against an edge: the fingers lie on the door, and the thumb holds its rubber lip. */
const holdingOpen: HandPose = {
  thumb: { line: '-10,-10 -46,-30 -78,-44 -104,-40', width: 17.5, nail: true },
  fingers: [
    { line: '36,-58 50,-98 56,-126 54,-148', width: 10.8, nail: true },
    { line: '17,-64 24,-124 28,-158 27,-184', width: 12.2, nail: true },
    { line: '-6,-66 -6,-132 -5,-172 -6,-198', width: 12.8, nail: true },
    { line: '-28,-62 -36,-122 -40,-156 -42,-180', width: 12.6, nail: true },
  ],
};

/** Draws one leaf of the door, with its window. */
function leaf(pen: Pen, x: number, wide: number): void {
  pen.fillStyle = gradient(pen, [x, 0], [x + wide, 0], ['#7c5ea8', '#5c4690', '#463672']);
  pen.fillRect(x, -10, wide, 740);
  const pane = roundRect(x + 44, 46, wide - 88, 380, 26);
  pen.fillStyle = gradient(pen, [x, 40], [x + wide, 430], ['#ffe6ba', '#e6b98c', '#a97a8c']);
  pen.fill(pane);
  // The streak of light runs from y 40 to 430, a little past the pane, which spans 46 to 426. The
  // clip cuts its slanted ends off along the rounded edge.
  clipped(pen, pane, () => {
    pen.fillStyle = faded('#ffffff', 0.28);
    pen.fill(
      polygon([
        [x + 60, 430],
        [x + 190, 40],
        [x + 250, 40],
        [x + 120, 430],
      ]),
    );
  });
  pen.lineWidth = 8;
  pen.strokeStyle = '#2b2250';
  pen.stroke(pane);
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#ffffff', 0.4);
  // This line lies 6 outside the pane on each side, so it clears the dark frame, whose stroke of 8
  // reaches 4 beyond the edge.
  pen.stroke(roundRect(x + 38, 40, wide - 76, 392, 30));
  pen.fillStyle = '#e9c888';
  pen.fillRect(x, 500, wide, 16);
}

/**
 * Paints from back to front: the platform, the lit inside, the door, a glow over them, and the
 * hand last. The gap between the leaves runs from 100 + 450 = 550 to 1010. The lit area, 520 to
 * 1060, reaches behind both leaves, so no strip of platform shows at their edges.
 */
export function heldDoor(pen: Pen): void {
  placeBehind(pen, 'platform_night_clear', { blur: 9, dark: 0.2 });
  // The lit inside of the tram, between both halves of the door.
  pen.fillStyle = gradient(pen, [560, 0], [1000, 0], ['#ffdfa6', '#fff3d4', '#ffd79a']);
  pen.fillRect(520, -10, 540, 740);
  pen.fillStyle = gradient(pen, [0, 480], [0, 720], ['#c98f6a', '#7a4f52']);
  pen.fillRect(520, 560, 540, 170);
  for (const x of [668, 866]) {
    // A pole is two strokes: a broad brown one, then a narrow pale one 2 further left as its
    // shine.
    inkLine(pen, `${x},-10 ${x},730`, 17, '#a87a40', { start: 1, end: 1 });
    inkLine(pen, `${x - 2},-10 ${x - 2},730`, 8, '#fff0c0', { start: 1, end: 1 });
  }
  layer(pen, { halo: { color: faded('#0f0d2c', 0.5), blur: 26 } }, own => {
    leaf(own, 100, 450);
    leaf(own, 1010, 450);
    // The dark strips come after the leaves and lap over their inner edges: 544 to 576 over the
    // left one at 550, 984 to 1016 over the right one at 1010.
    for (const x of [544, 984]) {
      own.fillStyle = gradient(own, [x, 0], [x + 30, 0], ['#2a2546', '#5a5280', '#1a1734']);
      own.fill(roundRect(x, -20, 32, 760, 12));
    }
  });
  glow(pen, [780, 260], 520, '#ffe2a8', 0.5);
  closeHand(pen, {
    ...{ at: [760, 420], turn: 70, size: 2.3, pose: holdingOpen, skin: townspeople.tongshifu.face.skin, slender: 0.94 },
    wears: { cuff: cloths.moss, coat: cloths.moss, wide: 0.86 },
    isOld: true,
  });
}
