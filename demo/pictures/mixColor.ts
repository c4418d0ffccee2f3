/** Four pots of paint, a palette, and a wall of six small pictures, each in the colour that two of them make. */
import { apart, clipped, newPen, shadowed, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix } from '../draw/colours';
import { circle, crescent, ellipse, roundRect, shape, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { brush, paintJar, paintSpot } from '../things/play';
import { glowOf, thing } from '../things/studio';
import { desk } from '../things/tables';
import { paintPaper } from './recipes/panels';
import { sketch } from './recipes/sketch';

const folder = 'activeUI/mixColor';

/** Yellow, red, blue, violet. */
const paints = ['#f2c23e', '#e0567a', '#3f86e0', '#8a5fd0'] as const;
/** What two of them make: 1-2, 1-3, 1-4, 2-3, 2-4, 3-4. */
const mixtures = ['#ee8a3c', '#4fae5c', '#a8774a', '#8f4f9c', '#b8489c', '#5a62d0'] as const;

const pot = { width: 150, height: 160, foot: [75, 120], down: 36 } as const;
export const paintPots = (number: number): Picture => thing([paintJar(paints[number]!)], pot);

const spot =
  (colors: readonly string[], size = 1): Recipe =>
  () =>
    thing([paintSpot(colors, size)], { width: 150, height: 110, foot: [75, 60], down: 44, shadow: false, edge: 0.8 });

/** A small picture of the night in one colour. */
const nightIn = (color: string): Recipe =>
  sketch(170, 130, pen => {
    const frame = roundRect(5, 4, 160, 120, 10);
    clipped(pen, frame, () => {
      pen.fillStyle = gradient(pen, [0, 0], [60, 130], [mix(color, '#191230', 0.5), color, mix(color, '#ffffff', 0.45)]);
      pen.fillRect(0, 0, 170, 130);
      pen.fillStyle = faded('#ffffff', 0.9);
      pen.fill(crescent(122, 36, 15));
      for (const [x, y, size] of [
        [40, 28, 5],
        [76, 46, 3.5],
        [146, 66, 4],
      ] as const)
        pen.fill(spark(x, y, size));
      pen.fillStyle = faded(mix(color, '#191230', 0.62), 0.9);
      pen.fill(shape('M 0,96 C 40,70 70,104 104,86 C 130,74 150,88 170,80 L 170,130 L 0,130 Z'));
    });
    pen.lineWidth = 3;
    pen.strokeStyle = gradient(pen, [0, 0], [170, 130], ['#fff3d2', '#d8b273', '#fbe7b8']);
    pen.stroke(frame);
  });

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

/** The desk at night, with a sheet of paper for six small pictures. */
function table(): Picture {
  const pen = newPen(1560, 720);
  pen.drawImage(desk(), 0, 0);
  apart(pen, () => {
    pen.translate(140, 0);
    paintPaper(pen, [176, 66, 620, 342], 22);
    pen.lineWidth = 2;
    pen.setLineDash([7, 8]);
    pen.strokeStyle = '#b4a6ee';
    for (const [x, y] of places) pen.stroke(roundRect(x - 80, y - 60, 160, 120, 10));
    pen.setLineDash([]);
    glow(pen, [480, 100], 300, '#ffffff', 0.25);
    palette(pen);
  });
  return pen.canvas;
}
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
  ...each(mixtures, 'mix', color => spot([color], 1.1)),
  ...each(mixtures, 'newhead', tip),
  ...each(mixtures, 'result', nightIn),
  /** Upright, with its tip below. */
  [`${folder}/pen.png`]: () => {
    const pen = newPen(60, 360);
    pen.translate(0, 360);
    pen.rotate(-Math.PI / 2);
    pen.drawImage(thing([brush('#4c3a5e')], { width: 360, height: 60, foot: [180, 36], down: 44, shadow: false }), 0, 0);
    return pen.canvas;
  },
} satisfies Recipes;
