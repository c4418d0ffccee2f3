/** The picture of the date 有没有医生: 顾清晏 has broken open the heroine's sweet potato and looks into it. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { bloom, grade, layer, outOfFocus } from '../draw/layers';
import { glow, gradient, roundGradient } from '../draw/light';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import type { Posture } from '../figures/postures';
import { write } from '../pictures/recipes/letters';
import { place } from '../pictures/scenes';
import { plume } from '../pictures/scenes/air';
import { lightAt } from '../pictures/scenes/light';
import { block, post } from '../pictures/scenes/things';
import { corners } from './near';

const [width, height] = [1560, 720];

/**
 * The arms mirror each other, with opposite signs for x and turn, to match the two halves drawn at
 * x -66 and 66. Only the head looks aside.
 */
const lookingInside: Posture = {
  yaw: -16,
  pitch: 17,
  turn: -8,
  tilt: -3,
  right: { elbow: [-184, 520], wrist: [-112, 470], hand: 'cradling', turn: [0, 0, 14], near: 1.1 },
  left: { elbow: [184, 520], wrist: [112, 470], hand: 'cradling', turn: [0, 0, -14], near: 1.1 },
};

const waiting: Posture = {
  yaw: 34,
  pitch: 8,
  turn: 16,
  tilt: 4,
  right: { elbow: [-160, 520], wrist: [-40, 468], hand: 'cradling', turn: [0, 0, 20] },
  left: { elbow: [156, 524], wrist: [44, 486], hand: 'cradling', turn: [0, 0, -20] },
};

/**
 * The oven with its glow and steam is painted before the people, their own steam after them, and
 * the treatment of the whole picture at the end.
 */
export function sweetPotatoes(): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(place('street', { blur: 2 }), 5), 0, 0);
  layer(pen, { blur: 2 }, oven);
  glow(pen, [1210, 470], 330, '#ff8a40', 0.5);
  plume(pen, 1210, 330, 260, 0.5);
  // side stands after the spread so that it replaces the value from lightAt, and as const keeps it
  // the literal 1 instead of a plain number.
  const light = { ...lightAt('street', 300), side: 1 } as const;
  stand(pen, heroes[2], {
    ...{ at: [410, -16], scale: 1.14, light, outfit: 'firstSnow', mood: 'thinking', posture: lookingInside },
    // Both halves use one drawing. The side -1 mirrors it, so the two cut faces look at each other
    // across the middle.
    more: own => {
      half(own, -66, 452, -1);
      half(own, 66, 452, 1);
    },
  });
  stand(pen, heroines[0], {
    ...{ at: [840, -56], scale: 1.16, light, outfit: 'caseCoat', mood: 'puzzled', posture: waiting },
    more: own => whole(own, 0, 440),
  });
  plume(pen, 420, 450, 250, 0.55);
  plume(pen, 836, 436, 200, 0.45);
  bloom(pen, 14, 0.22);
  corners(pen, 0.55);
  grade(pen, 1.04, 1.06);
  return pen.canvas;
}

const skin = ['#c07a78', '#945060', '#5c3048'];

/** One half of a sweet potato. */
function half(pen: Pen, x: number, y: number, side: -1 | 1): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    // Mirroring before turning also mirrors the turn. The centre of the cut face, -42,0, comes to
    // about -37,-20: the halves at 66 and -66 show their faces near x 29 and -29, tilted upwards.
    pen.scale(side, 1);
    pen.rotate(0.5);
    const form = blob(['-42,-28 -6,-38 36,-32 66,-12 74,8 62,26 24,36 -10,36 -40,28', '-40,28 -50,0 -42,-28']);
    pen.fillStyle = gradient(pen, [0, -36], [0, 38], skin);
    pen.fill(form);
    pen.lineWidth = 2.4;
    pen.strokeStyle = '#3c1834';
    pen.stroke(form);
    // The gradient shares its centre with the cut face, and its radius of 34 slightly exceeds the
    // ellipse's 32, so the colours reach the edge.
    pen.fillStyle = roundGradient(pen, [-42, 0], 34, ['#fff0b0', '#ffb84a', '#f08a30']);
    pen.fill(ellipse(-42, 0, 21, 32));
    pen.lineWidth = 2;
    pen.strokeStyle = '#a8502c';
    pen.stroke(ellipse(-42, 0, 21, 32));
    for (const v of [-12, 2, 14]) inkLine(pen, `-52,${v} -42,${v - 3} -33,${v + 2}`, 2, faded('#d8702c', 0.7));
  });
}

function whole(pen: Pen, x: number, y: number): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.rotate(-0.18);
    const form = blob(['-84,2 -50,-32 20,-36 86,-6', '86,-6 60,30 -30,36 -84,2']);
    pen.fillStyle = gradient(pen, [0, -36], [0, 36], skin);
    pen.fill(form);
    pen.lineWidth = 2.4;
    pen.strokeStyle = '#3c1834';
    pen.stroke(form);
    inkLine(pen, '-50,-14 -10,-24 40,-18', 6, faded('#ffc0b8', 0.6));
    // newspaper round the hot potato
    pen.fillStyle = '#f4ecdc';
    // The paper follows the potato because it wraps the lower part: it hangs to about y 58, while
    // the potato ends near 36.
    pen.fill(blob(['-70,14 -20,30 40,28 74,8', '74,8 60,46 -10,58 -62,40', '-62,40 -70,14']));
    for (const v of [34, 42]) inkLine(pen, `-44,${v} 0,${v + 6} 46,${v - 2}`, 1.8, faded('#5a5478', 0.6));
  });
}

/** The oven of the street seller. */
function oven(pen: Pen): void {
  // The oven reaches from x 1090 to 1330. Its middle, 1210, is repeated as a plain number in the
  // opening, the potatoes, the fire and the sign, so moving the oven means changing them too.
  post(pen, [1090, 340, 240, 330], ['#6a5a70', '#a8909c', '#7c6478', '#43304c'], 18);
  for (const y of [400, 520, 620]) inkLine(pen, `1092,${y} 1210,${y + 10} 1328,${y}`, 6, faded('#2c1c38', 0.6), { start: 1, end: 1 });
  pen.fillStyle = '#3a2840';
  pen.fill(ellipse(1210, 342, 120, 25));
  for (const [x, y] of [
    [1140, 330],
    [1190, 320],
    [1246, 322],
    [1290, 334],
  ] as const) {
    pen.fillStyle = gradient(pen, [0, y - 22], [0, y + 20], skin);
    // The angle grows with the distance from the middle: about -0.23 at x 1140 and 0.27 at 1290,
    // so the outer potatoes slope down to the sides.
    pen.fill(ellipse(x, y, 36, 18, (x - 1210) / 300));
  }
  block(pen, [1160, 548, 100, 60], ['#ffe08a', '#ff8a3c', '#c0402c'], 8);
  for (const x of [1120, 1300]) {
    pen.fillStyle = '#2c2240';
    pen.fill(circle(x, 684, 30));
  }
  block(pen, [1120, 436, 180, 62], ['#fff6e0', '#f0d8b4'], 6);
  write(pen, '烤红薯', 1210, 468, { size: 42, font: fonts.brush, color: '#b0384c' });
  post(pen, [1340, 190, 12, 480], ['#6a5a70', '#43304c']);
  for (let i = 0; i < 6; i++) {
    pen.fillStyle = i % 2 ? '#f4efff' : '#c9506c';
    // A panel is 40 wide below and 30 above, and neighbours share their corners. The lower edge
    // runs from 1226 to 1466, with its middle at 1346, the middle of the pole, whose top the
    // awning hides.
    pen.fill(polygon(`${1226 + i * 40},206 ${1266 + i * 40},206 ${1256 + i * 30},150 ${1226 + 30 + i * 30 - 30},150`));
  }
}
