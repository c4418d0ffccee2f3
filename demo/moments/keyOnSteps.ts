/** The picture of the date 三天不许说话: the heroine in two scarves, with the key of the clinic in her hand, and 顾清晏 on the steps of a house. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, inkLine, polygon } from '../draw/curves';
import { bloom, grade, layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { cloth, cut } from '../figures/cloth';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import type { Posture } from '../figures/postures';
import { cloths } from '../figures/tones';
import { place } from '../pictures/scenes';
import { lightAt } from '../pictures/scenes/light';
import { block, lamplight } from '../pictures/scenes/things';
import { corners } from './near';

/**
 * Builds a whole picture on a canvas of its own and returns it, with the street far behind, the
 * doorstep nearer and two people in front. The blur shrinks from layer to layer, which gives the
 * depth. What the heroine wears and holds in addition is drawn in her own coordinates through
 * `more`, and so depends on the numbers of her posture. Changes to the light and colour of the
 * whole picture come last.
 */
const [width, height] = [1560, 720];

/** 顾清晏 looks at his pocket watch. */
const atHisWatch: Posture = {
  yaw: -20,
  pitch: 16,
  turn: -12,
  tilt: -4,
  right: { elbow: [-156, 520], wrist: [-86, 448], hand: 'cradling', holds: 'watch', near: 1.06 },
  left: { elbow: [168, 520], wrist: [70, 590], hand: 'resting' },
};

/**
 * The left wrist at 92,396 decides where the palm is. The key is drawn at the fixed point 36,384,
 * so a change of this arm needs a change there.
 */
const withKey: Posture = {
  yaw: -36,
  pitch: 2,
  turn: -16,
  tilt: -5,
  right: { elbow: [-160, 528], wrist: [-110, 690], hand: 'resting' },
  left: { elbow: [182, 500], wrist: [92, 396], hand: 'offering', turn: [0, 6, 14], near: 1.55 },
};

export function keyOnSteps(): Picture {
  const pen = newPen(width, height);
  // The street is drawn 780 high from y -60, so it still ends at the lower edge: -60 + 780 = 720.
  pen.drawImage(outOfFocus(place('street', { blur: 2 }), 7), 0, -60, 1560, 780);
  layer(pen, { blur: 2.2 }, doorstep);
  lamplight(pen, 1010, 60, 300);
  stand(pen, heroes[2], {
    ...{ at: [800, -26], scale: 1.18, light: lightAt('street', 700), outfit: 'firstSnow', mood: 'shy', posture: atHisWatch },
  });
  stand(pen, heroines[0], {
    ...{ at: [420, -72], scale: 1.2, light: { ...lightAt('street', 300), side: 1 }, outfit: 'greenScarf', mood: 'shy', posture: withKey },
    // The scarf goes first, so that it can't cover the key.
    more: own => {
      secondScarf(own);
      keyInHand(own);
    },
  });
  // These three steps work on what is already painted, so a figure added after them would miss
  // them.
  bloom(pen, 14, 0.22);
  corners(pen, 0.55);
  grade(pen, 1.04, 1.06);
  return pen.canvas;
}

/** The steps of a house, its wall and its door. */
function doorstep(pen: Pen): void {
  block(pen, [-20, -20, 1120, 760], ['#5a5690', '#4a467e', '#343264']);
  for (let y = 0, row = 0; y < 720; y += 30, row++)
    for (let x = row % 2 ? -40 : 0; x < 1050; x += 80) {
      // Bricks are 80 by 30, and odd rows start at -40, half a brick to the left, so that the
      // joints don't line up.
      pen.strokeStyle = faded('#1b1a3a', 0.25);
      pen.lineWidth = 2;
      pen.strokeRect(x, y, 80, 30);
    }
  block(pen, [370, -20, 420, 360], ['#8a80b8', '#5d5594']);
  block(pen, [396, -20, 368, 360], ['#7a4a5c', '#4c2c48']);
  block(pen, [440, -20, 280, 170], ['#ffe2a8', '#ffbe74'], 6);
  for (const x of [576, 584]) block(pen, [x, -20, 4, 170], '#5a3448');
  pen.fillStyle = '#e6c384';
  pen.fill(circle(722, 230, 11));
  for (let i = 0; i < 5; i++) {
    // A step starts 84 below the one before it and is 70 wider on both sides. Its tread of 30 and
    // its front of 54 add up to those 84, so no wall shows between two steps.
    const [top, more] = [330 + i * 84, i * 70];
    block(pen, [230 - more, top, 700 + more * 2, 30], ['#b8aed6', '#8a82b4']);
    block(pen, [230 - more, top + 30, 700 + more * 2, 54], ['#6a6398', '#4c4880']);
  }
  for (const [x, foot] of [
    [960, 480],
    [1110, 700],
  ] as const)
    block(pen, [x, foot - 260, 14, 270], ['#3a3868', '#1d1c40']);
  // The rail falls from y 214 to 446 and covers the tops of the posts, which lie at 480 - 260 =
  // 220 and 700 - 260 = 440.
  inkLine(pen, '950,214 1040,330 1130,446', 18, '#2c2a58', { start: 1, end: 1 });
}

/** The second scarf covers the first one and the heroine's mouth. */
function secondScarf(pen: Pen): void {
  // This turn repeats the -16 of the heroine's posture, and both must change together, or the
  // scarf no longer fits her.
  const { pair, on } = cut(pen, 'woman', { turn: -16 });
  pen.save();
  pen.translate(0, -26);
  cloth(pen, pair('0,262 40,260 68,256', '68,256 84,292 66,332 32,352', '32,352 0,356'), cloths.violet, {
    from: 240,
    to: 366,
    folds: [
      [on(1, '76,284 34,312 -20,314'), 10, 0.6],
      [on(-1, '76,274 40,294 0,298'), 9, 0.5],
      [on(-1, '68,320 34,334 0,336'), 8, 0.5],
    ],
  });
  pen.restore();
}

/** A small golden key on the heroine's palm. */
function keyInHand(pen: Pen): void {
  withSavedPen(pen, () => {
    pen.translate(36, 384);
    pen.rotate(-0.5);
    pen.strokeStyle = '#6e4b2c';
    pen.lineWidth = 11;
    pen.stroke(ellipse(-22, 0, 13, 13));
    inkLine(pen, '-8,0 44,0', 11, '#6e4b2c', { start: 1, end: 1 });
    // The golden strokes of 6.5 lie on brown ones of 11, which leaves a dark edge of about 2 on
    // each side.
    pen.strokeStyle = gradient(pen, [-40, -12], [40, 12], ['#fff6d8', '#f0cf8a', '#c99a50']);
    pen.lineWidth = 6.5;
    pen.stroke(ellipse(-22, 0, 13, 13));
    inkLine(pen, '-8,0 44,0', 6.5, '#f0cf8a', { start: 1, end: 1 });
    for (const x of [30, 41]) {
      pen.fillStyle = '#f0cf8a';
      pen.fill(polygon(`${x - 3},0 ${x + 3},0 ${x + 3},14 ${x - 3},14`));
    }
  });
  glow(pen, [36, 384], 90, '#ffe2a0', 0.5);
}
