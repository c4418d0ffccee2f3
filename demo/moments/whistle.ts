/** The picture of the date 今晚不管闲事: the heroine directs the street with 秦朔's whistle, and he carries both coats. */
import { apart, newPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, inkLine, roundRect } from '../draw/curves';
import { bloom, grade, outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import { cloth } from '../figures/cloth';
import { heroes, heroines } from '../figures/people';
import type { Posture } from '../figures/postures';
import { cloths, type Tones } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { place } from '../pictures/scenes';
import { lightAt } from '../pictures/scenes/light';
import { corners } from './near';
import { stand } from './standing';

const [width, height] = [1560, 720];

const directing: Posture = {
  yaw: -20,
  pitch: 2,
  turn: -8,
  tilt: -3,
  right: { elbow: [-236, 396], wrist: [-226, 196], hand: 'open', turn: [0, 0, -6], layer: 'over' },
  left: { elbow: [262, 420], wrist: [402, 402], hand: 'flat' },
};

const carrying: Posture = {
  yaw: -30,
  pitch: 4,
  turn: -14,
  tilt: -4,
  right: { elbow: [-172, 512], wrist: [-20, 540], hand: 'resting' },
  left: { elbow: [172, 512], wrist: [30, 556], hand: 'resting' },
};

export function whistle(): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(place('street', { blur: 2 }), 4), 0, 0);
  // Two neighbours who have quarrelled.
  for (const [person, x, yaw] of [
    [townspeople.laokuang, 1180, -34],
    [townspeople.weishifu, 1330, 34],
  ] as const)
    stand(pen, person, { at: [x, 210], scale: 0.32, light: lightAt('street', x), mood: 'surprised', posture: 'standing', yaw, halo: 10 });
  stand(pen, heroes[3], {
    ...{ at: [300, 34], scale: 0.82, light: lightAt('street', 500), outfit: 'offDuty', mood: 'awkward', posture: carrying, halo: 20 },
    more: coats,
  });
  stand(pen, heroines[0], {
    ...{ at: [700, -8], scale: 1.1, light: lightAt('street', 900), outfit: 'blouse', mood: 'determined', posture: directing },
    more: whistleInMouth,
  });
  bloom(pen, 14, 0.22);
  corners(pen, 0.52);
  grade(pen, 1.04, 1.06);
  return pen.canvas;
}

/** A coat that hangs over both forearms. */
function coat(pen: Pen, x: number, tones: Tones): void {
  apart(pen, () => {
    pen.translate(x, 0);
    cloth(
      pen,
      blob([
        '-70,488 -20,470 40,472 76,492',
        '76,492 86,620 78,760 92,880',
        '92,880 30,904 -40,892 -92,900',
        '-92,900 -80,740 -84,600 -70,488',
      ]),
      tones,
      {
        from: 460,
        to: 900,
        folds: [
          ['-40,484 -48,640 -44,880', 15, 0.6],
          ['4,478 8,640 -6,890', 15, 0.6],
          ['46,486 50,640 52,880', 13, 0.55],
        ],
      },
    );
    cloth(pen, blob(['-66,492 -30,472 40,476 74,494', '74,494 60,530 0,540 -50,528', '-50,528 -66,492']), tones, { from: 460, to: 560 });
  });
}

function coats(pen: Pen): void {
  coat(pen, 52, cloths.sand);
  coat(pen, -44, { ...cloths.ink, base: '#3d3c5c' });
}

function whistleInMouth(pen: Pen): void {
  const [x, y] = [25, 236];
  inkLine(pen, `${x + 26},${y + 10} ${x + 10},320 ${x - 20},390`, 3, '#c0506a', { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [x - 8, y - 10], [x + 34, y + 20], ['#ffffff', '#f0cf8a', '#a87a40']);
  pen.strokeStyle = '#6e4b2c';
  pen.lineWidth = 2;
  for (const form of [roundRect(x - 9, y - 6, 32, 11, 3), circle(x + 24, y + 5, 12)]) {
    pen.fill(form);
    pen.stroke(form);
  }
  pen.fillStyle = '#6e4b2c';
  pen.fill(roundRect(x + 4, y - 6, 8, 5, 1));
  for (const [dx, dy] of [
    [52, -26],
    [64, 2],
    [54, 28],
  ] as const)
    inkLine(pen, `${x + dx},${y + dy} ${x + dx * 1.3},${y + dy * 1.35} ${x + dx * 1.6},${y + dy * 1.7}`, 6, faded('#fff0c8', 0.95), {
      start: 0.6,
      end: 0.8,
    });
}
