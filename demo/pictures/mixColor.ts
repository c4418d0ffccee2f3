/** Pictures for mixing paint: four pots, a palette, and a grey portrait whose scarf is painted with the mixture of two paints. */
import { clipped, newPen, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix } from '../draw/colours';
import { circle, ellipse, inkLine, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { posed } from '../figures/posed';
import { townspeople } from '../figures/townspeople';
import type { Recipe, Recipes } from '../pack/recipe';
import { brush, paintJar, paintSpot } from '../things/play';
import { glowOf, thing } from '../things/studio';
import { tableOnBoard } from '../things/tables';
import { write } from './recipes/letters';
import { sketch, type Box } from './recipes/sketch';

const folder = 'activeUI/mixColor';

/** The paints: yellow, red, blue, violet. */
const paints = ['#f2c23e', '#e0567a', '#3f86e0', '#8a5fd0'] as const;
/** The mixtures of two paints: 1-2, 1-3, 1-4, 2-3, 2-4, 3-4. */
const mixtures = ['#ee8a3c', '#4fae5c', '#a8774a', '#8f4f9c', '#b8489c', '#5a62d0'] as const;

const pot = { width: 150, height: 160, foot: [75, 120], down: 36 } as const;
export const paintPots = (number: number): Picture => thing([paintJar(paints[number]!)], pot);

const spot =
  (colors: readonly string[], size = 1): Recipe =>
  () =>
    thing([paintSpot(colors, size)], { width: 150, height: 110, foot: [75, 60], down: 44, shadow: false, edge: 0.8 });

/** The place of the canvas, from the left edge of the smallest stage. */
const canvas: Box = [176, 60, 620, 352];
/** The right mixture, of yellow and blue. */
const green = mixtures[1];

function scarf(pen: Pen, color: string): void {
  const tone = (light: number): string => (light > 0 ? mix(color, '#ffffff', light) : mix(color, '#191230', -light));
  const end = shape('M 502,296 C 522,292 536,296 544,300 L 556,404 L 510,408 C 510,372 500,330 502,296 Z');
  const loop = shape('M 412,250 C 430,232 546,230 566,250 C 586,276 566,312 534,322 C 506,330 470,330 440,320 C 410,310 396,274 412,250 Z');
  pen.save();
  pen.translate(486, 278);
  pen.scale(0.78, 0.82);
  pen.translate(-489, -278);
  for (const form of [end, loop]) {
    pen.fillStyle = gradient(pen, [410, 236], [570, 400], [tone(0.32), color, tone(-0.28)]);
    pen.fill(form);
    pen.lineWidth = 2;
    pen.strokeStyle = tone(-0.5);
    pen.stroke(form);
  }
  for (const fold of [
    '418,262 470,290 556,268',
    '412,284 466,312 560,290',
    '440,316 490,322 540,312',
    '516,326 526,360 524,398',
    '536,322 544,360 546,396',
  ])
    inkLine(pen, fold, 3, faded(tone(-0.5), 0.5));
  pen.restore();
}

/** Draws the portrait of the heroine's aunt, in grey or in colour. */
function portrait(pen: Pen, isGrey: boolean): void {
  const [x, y, wide, high] = canvas;
  clipped(pen, roundRect(...canvas, 3), () => {
    pen.fillStyle = gradient(
      pen,
      [x, y],
      [x + wide, y + high],
      isGrey ? ['#b9b6c6', '#908ea4', '#737189'] : ['#c9a878', '#9c7468', '#54406c'],
    );
    pen.fillRect(...canvas);
    const figure = posed(townspeople.ruanyue, { width: wide, height: high, tall: 372, top: 138, mood: isGrey ? 'calm' : 'smile' });
    if (isGrey) {
      const pale = newPen(wide, high);
      pale.filter = 'grayscale(1) blur(11px)';
      pale.drawImage(figure, 0, 0);
      pen.globalAlpha = 0.62;
      pen.drawImage(pale.canvas, x, y);
      pen.globalAlpha = 1;
    } else pen.drawImage(figure, x, y);
    for (let i = 0; i < 60; i++) {
      const [u, v] = [x + ((i * 97) % wide), y + ((i * 61) % high)];
      inkLine(pen, `${u},${v} ${u + 26},${v - 7} ${u + 52},${v - 10}`, 7, faded(i % 2 ? '#ffffff' : '#3a3458', 0.06));
    }
  });
}

/** A mixture on the canvas. The game places it at `at`, so its picture is large enough to reach the scarf from there. */
const painted = (color: string, at: readonly [number, number]): Recipe => {
  const isRight = color === green;
  const [left, top, right, foot] = isRight ? [176, 60, 796, 412] : [394, 228, 590, 412];
  const [wide, high] = [2 * Math.max(at[0] - left, right - at[0]), 2 * Math.max(at[1] - top, foot - at[1])];
  return sketch(wide, high, pen => {
    pen.translate(wide / 2 - at[0], high / 2 - at[1]);
    if (isRight) portrait(pen, false);
    scarf(pen, color);
  });
};

function palette(pen: Pen): void {
  const wood = shape('M 700,700 C 690,600 800,586 960,588 C 1140,590 1210,640 1190,720 L 1190,760 L 700,760 Z');
  shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 18, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [700, 580], [1100, 740], ['#f2d9b8', '#dcb283', '#b98556']);
    pen.fill(wood);
  });
  pen.lineWidth = 3;
  pen.strokeStyle = '#7a4f3c';
  pen.stroke(wood);
  pen.fillStyle = '#4c3a5e';
  pen.fill(ellipse(1140, 676, 26, 16, -0.2));
}

/** Draws the table in the ship's studio, with the canvas. */
function table(): Picture {
  const pen = newPen(1560, 720);
  pen.drawImage(tableOnBoard(), 0, 0);
  withSavedPen(pen, () => {
    pen.translate(140, 0);
    const [x, y, wide, high] = canvas;
    shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 24, down: 12 }, () => {
      pen.fillStyle = gradient(pen, [x, y], [x + wide, y + high], ['#fff3d2', '#d8a85c', '#8a5a34', '#e6bf7c']);
      pen.fill(roundRect(x - 20, y - 20, wide + 40, high + 40, 8));
    });
    portrait(pen, true);
    scarf(pen, '#a5a3b4');
    pen.fillStyle = gradient(pen, [430, 0], [560, 0], ['#fff3d2', '#e0b870', '#fbe7b8']);
    pen.fill(roundRect(430, y + high + 1, 120, 18, 3));
    write(pen, '阮月', 490, y + high + 10, { size: 14, font: fonts.serifBold, color: '#5a3a24' });
    palette(pen);
  });
  return pen.canvas;
}
/** The places of the mixtures in the game. */
const places = [
  [305, 155],
  [479, 156],
  [684, 157],
  [282, 318],
  [469, 317],
  [676, 315],
] as const;

/** The wet tip of the brush. */
const tip = (color: string): Recipe =>
  sketch(40, 40, pen => {
    pen.fillStyle = gradient(pen, [8, 6], [32, 36], [mix(color, '#ffffff', 0.4), color, mix(color, '#191230', 0.25)]);
    pen.fill(circle(20, 20, 15));
    pen.fillStyle = faded('#ffffff', 0.7);
    pen.fill(ellipse(15, 14, 5, 3, -0.6));
  });

const each = (colors: readonly string[], name: string, recipe: (color: string, i: number) => Recipe): Recipes =>
  Object.fromEntries(colors.map((color, i) => [`${folder}/${name}${i + 1}.png`, recipe(color, i)]));

export default {
  [`${folder}/bg.jpg`]: table,
  ...each(paints, 'yanliao', (_, i) => () => paintPots(i)),
  ...each(paints, 'yanliaoLight', (_, i) => () => glowOf(thing([paintJar(paints[i]!)], { ...pot, shadow: false }))),
  ...each(paints, 'color', color => spot([color], 0.8)),
  ...each(paints, 'head', tip),
  ...each(mixtures, 'mix', color => spot([color], 0.98)),
  ...each(mixtures, 'newhead', tip),
  ...each(mixtures, 'result', (color, i) => painted(color, places[i]!)),
  /** the upright brush, its tip below */
  [`${folder}/pen.png`]: () => {
    const pen = newPen(60, 360);
    pen.translate(0, 360);
    pen.rotate(-Math.PI / 2);
    pen.drawImage(thing([brush('#4c3a5e')], { width: 360, height: 60, foot: [180, 36], down: 44, shadow: false }), 0, 0);
    return pen.canvas;
  },
} satisfies Recipes;
