/** The picture of the date 十二公里: 林知远 on a bicycle, upright in his suit, nods to an old lady on a bench. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, inkLine, polygon, roundRect, shape, type Line } from '../draw/curves';
import { bloom, contact, grade, lay, layer, outOfFocus, rim, sheet, tint } from '../draw/layers';
import { gradient, roundGradient } from '../draw/light';
import { cloth } from '../figures/cloth';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import { cloths, skins } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { scene } from '../pictures/stories/scenes';
import { limbs } from './clothes';
import { corners } from './near';
import { drawProfile, sideHairs } from './profile';

/**
 * The size of the whole picture in pixels. The positions in `bicycle` and `oldLady` are meant in
 * this space, those in `ride` are not.
 */
const [width, height] = [1560, 720];
const day: Light = { side: -1, near: '#ffffff', far: '#c8c8e0', edge: '#fff6e4', back: '#4a3c5c' };

/**
 * Paints from back to front: the blurred park, the waving heroine, the rider and then the old lady
 * on her bench. The effects on the whole picture come last, so that they cover all the figures
 * alike.
 */
export function bicycle(): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(scene('park_day_clear')!(), 4), 0, 0);
  stand(pen, heroines[0], { at: [186, 226], scale: 0.25, light: day, outfit: 'caseCoat', mood: 'happy', posture: 'waving', halo: 8 });
  contact(pen, 470, 648, 260, 15, 0.45);
  // The rider gets a sheet of his own, so that the tint and the rim of light below touch him and
  // not the park behind.
  const rider = sheet(pen, own => {
    // This point and the scale tie the rider to the picture: his ground at 1100 lands at 82 + 1100
    // × 0.515, about 648, which is where the contact shadow above was laid. Change one and the
    // others must follow.
    own.translate(452, 82);
    // the rider is drawn facing left, and mirrored to ride to the right
    own.scale(-0.515, 0.515);
    ride(own);
  });
  // Multiplying by white changes nothing, so the upper left keeps its colours while the lower
  // right turns darker and more violet.
  tint(rider, 'multiply', own => {
    own.fillStyle = gradient(own, [200, 80], [700, 640], ['#ffffff', '#fff2e8', '#cfc6e0']);
    own.fillRect(0, 0, width, height);
  });
  rim(rider, { color: '#fff6e0', alpha: 0.7, side: -1, width: 1.2, scale: 1.2 });
  lay(pen, rider, { halo: { color: faded('#3a2a4c', 0.4), blur: 18 } });
  oldLady(pen);
  bloom(pen, 12, 0.12);
  corners(pen, 0.34, '#2c2850');
  grade(pen, 1.03, 1.05);
  return pen.canvas;
}

/**
 * All limbs of the rider share one shading range and line width, so that arms and legs match.
 */
const limb = limbs({ from: 300, to: 960, line: 3 });

/**
 * The shoe is placed by a point near its ankle, with the toe towards smaller x, as the rider faces
 * before he is mirrored. The sole lies about 12 below `y`.
 */
const shoe = (pen: Pen, x: number, y: number): void =>
  cloth(
    pen,
    blob([
      `${x + 34},${y - 30} ${x + 36},${y + 10}`,
      `${x + 36},${y + 10} ${x - 62},${y + 12}`,
      `${x - 62},${y + 12} ${x - 50},${y - 12} ${x - 8},${y - 32}`,
      `${x - 8},${y - 32} ${x + 34},${y - 30}`,
    ]),
    cloths.ink,
    { from: y - 40, to: y + 20, line: 3 },
  );

/** Draws the rider and the bicycle in head units: 0,0 is the rider's crown, the ground lies at 1100. */
function ride(pen: Pen): void {
  // The order of drawing is the only depth here: far leg, bicycle, far arm, head, body, near leg,
  // near arm. Moving a call changes what covers what.
  const suit = cloths.night;
  // The far leg and the far arm get another base colour, which sets them apart from the near ones
  // in the plain suit.
  limb(pen, '66,640 -40,800 30,950', [50, 24], { ...suit, base: '#33335c' });
  shoe(pen, 26, 968);
  wheelsAndFrame(pen);
  limb(pen, '30,350 -90,440 -212,486', [34, 22], { ...suit, base: '#33335c' });
  withSavedPen(pen, () => {
    // Read from the last step to the first: the point 40,280 of the head moves to the origin, the
    // head turns about it, and the point lands on the collar at 26,306. The turn of 0.3 radians,
    // about 17 degrees, carries the crown forward into the nod.
    pen.translate(26, 306);
    pen.rotate(-0.3);
    pen.translate(-40, -280);
    drawProfile(pen, { person: heroes[0], hair: sideHairs.comma, eyes: 'lowered', mouth: 'smile', blush: 0.3 });
  });
  // the upright upper body
  const shirt = blob(['-14,276 20,262 84,246', '84,246 92,300', '92,300 -30,360', '-30,360 -14,276']);
  // Shirt, tie and coat are laid in this order; the slanting front edge of the coat leaves the
  // first two visible.
  cloth(pen, shirt, cloths.white, { from: 240, to: 360, line: 3 });
  cloth(pen, blob(['-18,296 -4,300 -12,372', '-12,372 -34,430 -38,360', '-38,360 -18,296']), cloths.violet, {
    from: 290,
    to: 430,
    line: 2.4,
  });
  const coat = blob([
    '-22,296 -46,360 -50,450 -40,560 -44,676',
    '-44,676 60,700 168,690',
    '168,690 146,560 150,440 140,340 96,246',
    '96,246 60,290 10,330 -16,400',
    '-16,400 -22,296',
  ]);
  cloth(pen, coat, suit, {
    from: 250,
    to: 700,
    line: 3,
    folds: [
      ['150,560 90,580 30,572', 12, 0.6],
      ['140,470 110,520 100,600', 12, 0.5],
    ],
  });
  pen.fillStyle = cloths.gold.base;
  pen.fill(circle(-36, 520, 6));
  limb(pen, '70,664 -120,700 -54,880', [54, 25], suit);
  // The sole comes to 900 + 12 = 912, the height of the near pedal arm's end in `wheelsAndFrame`.
  // The far shoe matches the other arm in the same way, with 980 against 984.
  shoe(pen, -62, 900);
  // the near arm with a white cuff, and the hand on the handlebar
  limb(pen, '62,330 -40,448 -196,482', [42, 25], suit);
  limb(pen, '-186,481 -206,484', [25, 24], cloths.white);
  const hand = blob(['-204,462 -236,460 -250,478 -246,502', '-246,502 -228,512 -204,506', '-204,506 -204,462']);
  pen.fillStyle = gradient(pen, [-250, 460], [-200, 510], [skins.fair.light, skins.fair.base, skins.fair.dark]);
  pen.fill(hand);
  pen.lineWidth = 2.6;
  pen.strokeStyle = skins.fair.line;
  pen.stroke(hand);
}

/** Draws the bicycle alone, in the same units as its rider. */
export function wheelsAndFrame(pen: Pen): void {
  // The wheels stand on the ground of `ride`: 910 + 182 and half the tyre's width of 20 make 1102.
  for (const x of [-310, 270]) {
    pen.lineWidth = 1.8;
    pen.strokeStyle = '#e6e2f0';
    // Each line crosses the whole wheel, so half a turn is enough: 14 lines look like 28 spokes,
    // and a full turn would draw each twice.
    for (let i = 0; i < 14; i++) {
      const angle = (i / 14) * Math.PI;
      pen.stroke(
        shape(
          `M ${x - Math.cos(angle) * 178},${910 - Math.sin(angle) * 178} L ${x + Math.cos(angle) * 178},${910 + Math.sin(angle) * 178}`,
        ),
      );
    }
    // The tyre covers radii 172 to 192 and so hides the ends of the spokes, which reach 178. It
    // has to come after them.
    for (const [thick, color, radius] of [
      [20, '#2c2848', 182],
      [5, '#c9c4dc', 168],
    ] as const) {
      pen.lineWidth = thick;
      pen.strokeStyle = color;
      pen.stroke(circle(x, 910, radius));
    }
    pen.fillStyle = roundGradient(pen, [x - 4, 906], 18, ['#ffffff', '#8f8aac']);
    pen.fill(circle(x, 910, 15));
  }
  // Three strokes on one path make a round tube: at the usual width a dark one of 25, the colour
  // at 19 and a highlight of 5.7.
  const tube = (line: Line, thick = 19): void => {
    inkLine(pen, line, thick + 6, '#4a1c34', { start: 1, end: 1 });
    inkLine(pen, line, thick, '#d8506c', { start: 1, end: 1 });
    inkLine(pen, line, thick * 0.3, '#ff9aac', { start: 1, end: 1 });
  };
  // The tubes join only because their coordinates agree. Four of them end at -10,910, where the
  // cranks turn, so moving that point means changing each of them and the cranks below.
  tube('-310,910 -262,720 -238,560');
  tube('-246,610 20,690 88,720');
  tube('-250,650 -120,790 -10,910');
  tube('88,712 40,810 -10,910');
  tube('270,910 130,910 -10,910', 13);
  tube('270,910 180,816 88,720', 13);
  // a basket with a bottle of water
  inkLine(pen, '-236,564 -232,520 -252,494 -216,486', 12, '#3a3658', { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [-380, 540], [-270, 660], ['#f0d0a0', '#b98a5c']);
  pen.fill(polygon('-392,536 -262,536 -278,656 -376,656'));
  for (let x = -384; x < -264; x += 17) inkLine(pen, `${x},538 ${x * 0.94 - 18},654`, 2.6, faded('#6a4438', 0.6), { start: 1, end: 1 });
  pen.fillStyle = faded('#8fc4f0', 0.95);
  pen.fill(roundRect(-350, 462, 32, 76, 9));
  pen.fillStyle = '#ffffff';
  pen.fill(roundRect(-345, 450, 22, 15, 4));
  pen.fillStyle = '#4a3450';
  pen.fill(blob(['30,692 80,700 160,684', '160,684 166,712 110,716 30,704', '30,704 30,692']));
  pen.lineWidth = 6;
  pen.strokeStyle = '#5a5478';
  pen.stroke(circle(-10, 910, 36));
  inkLine(pen, '-10,910 -54,912', 12, '#8a84a8', { start: 1, end: 1 });
  inkLine(pen, '-10,910 30,984', 12, '#8a84a8', { start: 1, end: 1 });
}

/** The old lady from behind, her wool beside her on the bench. */
function oldLady(pen: Pen): void {
  // She is drawn before the bench, because we look from behind and its boards must cover her lower
  // back.
  stand(pen, townspeople.meipopo, { at: [930, 184], scale: 0.7, light: day, posture: 'fromBehind', halo: 14 });
  layer(pen, { halo: { color: faded('#3a2a4c', 0.45), blur: 16 } }, own => {
    for (const x of [720, 1150]) {
      own.fillStyle = gradient(own, [x, 0], [x + 24, 0], ['#5a5478', '#2c2848']);
      own.fill(roundRect(x, 496, 24, 240, 6));
    }
    for (const [y, tall] of [
      [512, 50],
      [576, 50],
      [650, 60],
    ] as const) {
      own.fillStyle = gradient(own, [0, y], [0, y + tall], ['#e0a878', '#b57a58', '#8a5648']);
      own.fill(roundRect(690, y, 490, tall, 9));
      inkLine(own, `700,${y + 14} 930,${y + 18} 1170,${y + 12}`, 2, faded('#5a3038', 0.4));
      for (const x of [732, 1162]) {
        own.fillStyle = '#5a3a44';
        own.fill(circle(x, y + tall / 2, 5));
      }
    }
    // The wool comes after the boards: its ball reaches down to 524, over the top board that
    // begins at 512.
    own.fillStyle = roundGradient(own, [1092, 480], 44, ['#ffb0c0', '#d8607c', '#9a3858']);
    own.fill(circle(1100, 490, 34));
    for (let i = 0; i < 5; i++) inkLine(own, `1070,${476 + i * 8} 1100,${466 + i * 9} 1130,${480 + i * 7}`, 2, faded('#7a2c48', 0.5));
    inkLine(own, '1076,500 1040,520 1012,498 996,470', 3, '#d8607c', { start: 1, end: 1 });
  });
}
