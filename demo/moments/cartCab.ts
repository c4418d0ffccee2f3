/** The cab of the water cart, around the street that one sees through its windscreen. */
import { shadowed, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { layer } from '../draw/layers';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { drawHandAbove, handPoses } from './hands';
import { sleeve } from './sleeve';

/**
 * Builds a driver's view from back to front: spots on the windscreen first, then the steel
 * surround, the dashboard, visors and mirror, and last the wheel with both hands. Nothing here
 * paints the street, so whatever the pen already holds shows through the hole in the surround. The
 * coordinates are absolute on the 1560 by 720 stage, and the pieces overlap by paint order alone.
 */
const [width, height] = [1560, 720];
const steel = ['#7d93cc', '#4c5f9c', '#2c3768'];
const leather = ['#5f5a92', '#3a3668', '#221f46'];

function visor(pen: Pen, x: number): void {
  shadowed(pen, { color: faded('#12102c', 0.5), blur: 16, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [x, 20], [x + 420, 112], ['#d8d4ec', '#aaa4cc', '#7d77a8']);
    pen.fill(roundRect(x, 26, 420, 84, 18));
  });
  inkLine(pen, `${x + 20},98 ${x + 210},100 ${x + 400},98`, 3, faded('#4a4580', 0.5), { start: 1, end: 1 });
}

/** Draws the steering wheel, with the driver's hands on it. */
function steeringWheel(pen: Pen): void {
  shadowed(pen, { color: faded('#12102c', 0.6), blur: 18, down: 10 }, () => {
    pen.lineWidth = 34;
    pen.strokeStyle = gradient(pen, [160, 400], [600, 700], leather);
    pen.stroke(circle(390, 668, 226));
  });
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#c8c4f0', 0.5);
  pen.beginPath();
  pen.arc(390, 668, 234, 3.7, 5.2);
  pen.stroke();
  // The turn is applied before the mirroring scale, so the flip doesn't reverse it and the two
  // hands need opposite signs. Both stand 164 from the wheel's middle: 390 - 164 = 226 and 390 +
  // 164 = 554.
  for (const [x, turn, isMirrored] of [
    [226, 22, true],
    [554, -22, false],
  ] as const)
    layer(pen, { halo: { color: faded('#0f0d2c', 0.55), blur: 16 } }, own => {
      own.translate(x, 560);
      own.rotate((turn * Math.PI) / 180);
      own.scale(isMirrored ? -0.6 : 0.6, 0.6);
      drawHandAbove(own, handPoses.holding, townspeople.siji.face.skin);
      sleeve(own, cloths.denim, cloths.denim, 0.9);
    });
}

export function cartCab(pen: Pen): void {
  const random = seededRandom(33);
  // The spots come before the steel, which hides those that fall outside the window's rounded
  // corners.
  for (let i = 0; i < 70; i++) {
    const [x, y, size] = [110 + random() * 1340, 110 + random() * 420, 2 + random() * 5];
    pen.fillStyle = faded('#f4f8ff', 0.5);
    pen.fill(circle(x, y, size));
    pen.fillStyle = faded('#3f5490', 0.25);
    pen.fill(circle(x + size * 0.3, y + size * 0.4, size * 0.6));
  }
  const frame = shape(
    `M 0,0 L ${width},0 L ${width},${height} L 0,${height} Z M 150,84 Q 780,52 1410,84 Q 1440,86 1446,112 L 1502,520 Q 1506,560 1470,562 Q 780,536 90,562 Q 54,560 58,520 L 114,112 Q 120,86 150,84 Z`,
  );
  shadowed(pen, { color: faded('#12102c', 0.6), blur: 24, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [width, height], steel);
    // Both outlines in the path run clockwise, so the default rule would fill the window too. With
    // 'evenodd' the inner outline stays a hole.
    pen.fill(frame, 'evenodd');
  });
  pen.fillStyle = gradient(pen, [0, 556], [0, height], leather);
  pen.fill(polygon(`0,560 ${width},560 ${width},${height} 0,${height}`));
  visor(pen, 180);
  visor(pen, 960);
  pen.fillStyle = gradient(pen, [680, 66], [880, 136], leather);
  pen.fill(roundRect(668, 64, 224, 66, 26));
  pen.fillStyle = gradient(pen, [680, 72], [880, 126], ['#f0d8e4', '#a8b4e4', '#6a78b8']);
  pen.fill(roundRect(678, 73, 204, 48, 20));
  steeringWheel(pen);
}
