/** The picture of the date 今晚不管闲事: the heroine directs the street with 秦朔's whistle, and he carries her coat. */
import { newPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, inkLine, roundRect } from '../draw/curves';
import { bloom, grade, outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import { cloth } from '../figures/cloth';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import { drawPosed } from '../figures/posed';
import type { Posture } from '../figures/postures';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { place } from '../pictures/scenes';
import { lightAt } from '../pictures/scenes/light';
import { corners } from './near';

const [width, height] = [1560, 720];

/**
 * The right wrist lies 200 above its elbow, so that hand is raised, while the left arm stretches
 * out sideways at nearly one height.
 */
const directing: Posture = {
  yaw: -20,
  pitch: 2,
  turn: -8,
  tilt: -3,
  right: { elbow: [-236, 396], wrist: [-226, 196], hand: 'open', turn: [0, 0, -6], layer: 'over' },
  left: { elbow: [262, 420], wrist: [402, 402], hand: 'flat' },
};

/**
 * The wrists meet in front of the body, where `coat` draws the bundle. `coat` uses this posture
 * again for the arms, so a change here has to be checked against the shape of the bundle.
 */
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
  // From here on the picture is built from back to front: street, neighbours at 0.32, him at 0.82
  // and her at 1.1, each covering what came before.
  pen.drawImage(outOfFocus(place('street', { blur: 2 }), 4), 0, 0);
  // two neighbours who have quarrelled
  for (const [person, x, yaw] of [
    [townspeople.laokuang, 1180, -34],
    [townspeople.weishifu, 1330, 34],
  ] as const)
    stand(pen, person, { at: [x, 210], scale: 0.32, light: lightAt('street', x), mood: 'surprised', posture: 'standing', yaw, halo: 10 });
  stand(pen, heroes[3], {
    ...{ at: [300, 34], scale: 0.82, light: lightAt('street', 500), outfit: 'blackLeather', mood: 'awkward', posture: carrying, halo: 20 },
    more: coat,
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

/** The heroine's coat in a bundle, with the arms that hold it. */
function coat(pen: Pen): void {
  // The back half of the bundle comes first, since the front half overlaps it.
  cloth(
    pen,
    blob([
      '-96,470 -60,420 0,404 70,410 118,452 128,520',
      '128,520 122,640 140,790',
      '140,790 90,806 30,792',
      '30,792 -20,700 -96,640',
      '-96,640 -110,540 -96,470',
    ]),
    cloths.sand,
    {
      from: 400,
      to: 800,
      folds: [
        ['40,420 70,480 120,500', 13, 0.55],
        ['60,560 74,660 70,790', 14, 0.55],
        ['104,560 110,680 116,780', 10, 0.5],
      ],
    },
  );
  cloth(
    pen,
    blob([
      '-124,520 -116,462 -70,436 -10,446 40,478 66,530',
      '66,530 50,650 60,770',
      '60,770 0,790 -70,776 -120,786',
      '-120,786 -110,660 -128,580 -124,520',
    ]),
    cloths.sand,
    {
      from: 420,
      to: 800,
      folds: [
        ['-100,470 -50,500 20,490', 13, 0.6],
        ['-70,580 -64,680 -74,770', 14, 0.6],
        ['0,580 4,690 -6,780', 14, 0.6],
      ],
    },
  );
  // an empty sleeve
  cloth(pen, blob(['-132,560 -96,548', '-96,548 -96,680 -112,800', '-112,800 -160,790', '-160,790 -150,660 -132,560']), cloths.sand, {
    ...{ from: 540, to: 820, folds: [['-112,580 -118,660 -130,770', 9, 0.55]] },
  });
  // The arms are drawn again over the coat, so it seems to be held and not stuck on. Outfit and
  // posture must equal those passed to `stand` in whistle, or these arms wouldn't match the rest
  // of the figure.
  for (const only of ['right', 'left'] as const) drawPosed(pen, heroes[3], { outfit: 'blackLeather', posture: carrying, only });
}

function whistleInMouth(pen: Pen): void {
  const [x, y] = [25, 236];
  // The cord comes first, so the round end of the whistle covers its upper end.
  inkLine(pen, `${x + 26},${y + 10} ${x + 10},320 ${x - 20},390`, 3, '#c0506a', { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [x - 8, y - 10], [x + 34, y + 20], ['#ffffff', '#f0cf8a', '#a87a40']);
  pen.strokeStyle = '#6e4b2c';
  pen.lineWidth = 2;
  // Each form is filled and outlined before the next, so the circle hides the end of the
  // mouthpiece inside it and the two look like one piece.
  for (const form of [roundRect(x - 9, y - 6, 32, 11, 3), circle(x + 24, y + 5, 12)]) {
    pen.fill(form);
    pen.stroke(form);
  }
  pen.fillStyle = '#6e4b2c';
  pen.fill(roundRect(x + 4, y - 6, 8, 5, 1));
  // the sound of the whistle
  for (const radius of [26, 42, 58]) {
    pen.lineWidth = 4;
    pen.strokeStyle = faded('#fff6dc', 1.1 - radius / 70);
    // Without a new path, each stroke would also repaint the smaller arcs before it.
    pen.beginPath();
    pen.arc(x + 24, y + 5, radius, -0.6, 0.6);
    pen.stroke();
  }
}
