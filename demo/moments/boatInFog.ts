/** The picture of the date 听鲸鱼: 陆小川 and the heroine sit back to back in a small boat and listen. The boat is still tied to the quay. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, ellipse, inkLine, shape, type Point } from '../draw/curves';
import { bloom, grade, lay, layer, rim, sheet, tint } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { heroes, heroines } from '../figures/people';
import { cloths } from '../figures/tones';
import { post } from '../pictures/scenes/things';
import { sideCoat } from './clothes';
import { corners } from './near';
import { drawProfile, sideHairs } from './profile';

const [width, height] = [1560, 720];
/**
 * The height from which the ripples in `fog` are measured. The boat and its reflection have
 * numbers of their own and do not move with it.
 */
const water = 560;

/**
 * Builds the picture from the far fog to the near one. The people and the hull are drawn on
 * separate sheets, lit alike, and only then laid down, because the reflection has to come between
 * them.
 */
export function boatInFog(): Picture {
  const pen = newPen(width, height);
  fog(pen);
  pier(pen);
  const people = sheet(pen, own => {
    // Nothing of the people is kept below 600. The hull, laid over them later, hides this straight
    // cut.
    own.beginPath();
    own.rect(0, 0, width, 600);
    own.clip();
    withSavedPen(own, () => {
      own.translate(452, 150);
      own.rotate(0.05);
      own.scale(0.86, 0.86);
      drawProfile(own, { person: heroes[1], hair: sideHairs.rough, eyes: 'lowered', mouth: 'parted', blush: 0.3 }, p =>
        sideCoat(p, { tones: cloths.sky, inside: cloths.white, width: 1.02 }),
      );
    });
    withSavedPen(own, () => {
      own.translate(688, 196);
      own.rotate(-0.06);
      // The negative x scale turns her to the right, while he keeps the profile's own direction to
      // the left, so they sit back to back.
      own.scale(-0.78, 0.78);
      drawProfile(own, { person: heroines[0], hair: sideHairs.waves, eyes: 'open', mouth: 'smile', blush: 0.5 }, p =>
        sideCoat(p, { tones: cloths.sand, inside: cloths.white, width: 0.8 }),
      );
    });
  });
  // The hull is kept as a picture because it is used twice, once upside down in the water and once
  // as itself.
  const hull = sheet(pen, boat);
  for (const figure of [people, hull]) {
    tint(figure, 'multiply', own => {
      own.fillStyle = gradient(own, [0, 100], [0, 640], ['#e6eefa', '#bccbe2', '#7f94b8']);
      own.fillRect(0, 0, width, height);
    });
    // A white edge on one side stands for the fog, a warm one on the other for the lamp on the
    // quay.
    rim(figure, { color: '#ffffff', alpha: 0.6, side: -1, width: 1.3, scale: 1.3 });
    rim(figure, { color: '#ffe2b0', alpha: 0.55, side: 1, width: 1.5, scale: 1.3 });
  }
  lay(pen, people, { halo: { color: faded('#2c4258', 0.45), blur: 24 } });
  // The reflection goes below the hull, which then covers the place where the two meet.
  reflection(pen, hull);
  lay(pen, hull, { halo: { color: faded('#2c4258', 0.4), blur: 16 } });
  // A second, thinner set of banks drifts in front of the boat. Its other seed keeps it from
  // repeating the shapes behind.
  banks(pen, 0.34, 21);
  bloom(pen, 16, 0.16);
  corners(pen, 0.42, '#1c3044');
  grade(pen, 1.03, 1.04);
  return pen.canvas;
}

function fog(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#2e4562', '#557490', '#8ba4b6', '#67849c', '#2f4a66']);
  pen.fillRect(0, 0, width, height);
  const random = seededRandom(4);
  layer(pen, { blur: 2 }, own => {
    for (let i = 0; i < 120; i++) {
      // The ripples lie between 520 and 730. The power of 0.7 pushes them down towards the viewer:
      // a random 0.5 becomes about 0.62 and gives 649 instead of 625.
      const y = water - 40 + random() ** 0.7 * 210;
      own.fillStyle = faded(i % 3 ? '#e8f2f4' : '#3c586e', 0.06 + random() * 0.16);
      own.fill(ellipse(random() * width, y, 30 + random() * 110, 1.5 + random() * 2.5));
    }
  });
  banks(pen, 0.5, 5);
}

/** Draws long soft banks of fog. */
function banks(pen: Pen, strength: number, seed: number): void {
  // A seed gives the same banks each time. Every bank takes five numbers in turn, so an extra call
  // to `random` would shift all that follow.
  const random = seededRandom(seed);
  layer(pen, { blur: 26 }, own => {
    for (let i = 0; i < 9; i++) {
      own.fillStyle = faded('#e6eef2', strength * (0.4 + random() * 0.5));
      own.fill(ellipse(random() * width, 330 + random() * 390, 260 + random() * 320, 14 + random() * 26));
    }
  });
}

/** Draws the end of the quay, close to the boat. */
function pier(pen: Pen): void {
  layer(pen, { blur: 4, alpha: 0.62 }, own => {
    post(own, [1120, 330, 46, 260], ['#8a8fae', '#54607c', '#3c4860']);
    own.fillStyle = '#9aa2bc';
    own.fill(ellipse(1143, 330, 23, 7));
    post(own, [1290, 470, 300, 34], ['#6c7690', '#54607c']);
    post(own, [1380, 60, 14, 420], ['#5c6882', '#3c4860']);
    own.fillStyle = '#fff0cc';
    own.fill(shape('M 1364,40 L 1410,40 L 1402,86 L 1372,86 Z'));
    // the watchman, who fishes below a lamp
    own.fillStyle = '#4a566e';
    own.fill(blob(['1296,470 1290,410 1306,372 1330,364', '1330,364 1356,372 1368,420 1366,470', '1366,470 1296,470']));
    own.fill(ellipse(1328, 342, 23, 25));
    inkLine(own, '1300,410 1240,350 1196,330', 4, '#4a566e', { start: 1, end: 0.4 });
    inkLine(own, '1196,330 1194,450 1194,560', 1.4, '#4a566e', { start: 1, end: 1 });
  });
  // The glow is added outside the layer, so the layer's blur and opacity do not weaken it. Its
  // centre is the middle of the lamp drawn above.
  glow(pen, [1387, 64], 330, '#ffe2a8', 0.75);
}

/**
 * The upper edge of the boat, shared by the hull, its stripes and the wooden rim. Its two ends are
 * written again in the outline of the hull and must stay equal to these.
 */
const gunwale: readonly Point[] = [
  [120, 470],
  [300, 520],
  [560, 534],
  [820, 520],
  [985, 462],
];

function boat(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 460], [0, 640], ['#d87a6a', '#b0505c', '#6c2f48']);
  pen.fill(blob([gunwale, '985,462 960,560 900,628', '900,628 560,650 220,630', '220,630 150,560 120,470']));
  // Each stripe is the edge moved down and drawn in towards 560, since the hull narrows below: at
  // 34 down, the end at 985 comes to about 969.
  for (const [down, color] of [
    [34, '#f4ece4'],
    [70, faded('#4a2038', 0.5)],
  ] as const)
    inkLine(
      pen,
      gunwale.map(([x, y]): Point => [560 + (x - 560) * (1 - down / 900), y + down]),
      down === 34 ? 12 : 3,
      color,
      { start: 0.6, end: 0.6 },
    );
  // The lighter stroke is 6 narrower than the dark one, which leaves an outline of 3 on either
  // side. The rope below is made the same way.
  inkLine(pen, gunwale, 20, '#5a3440', { start: 0.7, end: 0.7 });
  inkLine(pen, gunwale, 14, '#e6c09a', { start: 0.7, end: 0.7 });
  // the oar, and the rope to the post
  inkLine(pen, '300,500 180,560 40,640', 11, '#c99a70', { start: 1, end: 1 });
  pen.fillStyle = '#b07a58';
  pen.fill(ellipse(26, 648, 46, 13, -0.5));
  inkLine(pen, '972,474 1040,540 1100,470 1124,392', 7, '#6a5a50', { start: 1, end: 1 });
  inkLine(pen, '972,474 1040,540 1100,470 1124,392', 4, '#e8d8bc', { start: 1, end: 1 });
  for (const y of [384, 396]) inkLine(pen, `1116,${y} 1143,${y + 8} 1170,${y}`, 6, '#e8d8bc', { start: 1, end: 1 });
}

function reflection(pen: Pen, hull: Picture): void {
  layer(pen, { blur: 6, alpha: 0.4 }, own => {
    own.beginPath();
    own.rect(0, 628, width, 92);
    own.clip();
    // Moving by 1262 and then flipping turns each y into 1262 - y, a mirror at 631: a point of the
    // hull at 600 appears at 662. The clip was set before this, so it still counts in upright
    // picture units.
    own.translate(0, 1262);
    own.scale(1, -1);
    own.drawImage(hull, 0, 0);
  });
  pen.fillStyle = faded(mix('#4c6a80', '#ffffff', 0.5), 0.4);
  for (const [x, wide] of [
    [560, 430],
    [600, 330],
  ] as const)
    pen.fill(ellipse(x, 644, wide, 3));
}
