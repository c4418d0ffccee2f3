/** Pictures for taking care of the cat: petting, feeding, the shop and the outings. */
import { clipped, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, heart, inkLine, paw, roundRect, spark } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintPaper } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';
import { fill } from './scenes/things';

const moodUp: Recipe = sketch(236, 68, pen => {
  const box: Box = [20, 8, 208, 50];
  shadowed(pen, { color: faded('#5a1f48', 0.6), blur: 8, down: 3 }, () =>
    fill(pen, roundRect(...box, 25), downwards(pen, box, ['#ffc2d4', '#f4789f', '#c9487a'])),
  );
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#fff0f4', 0.9);
  pen.stroke(roundRect(...box, 25));
  const sign = heart(32, 33, 46);
  shadowed(pen, { color: faded('#5a1f48', 0.6), blur: 6, down: 2 }, () =>
    fill(pen, sign, gradient(pen, [0, 10], [0, 56], ['#fff0f4', '#ff8fb0', '#d8456f'])),
  );
  pen.lineWidth = 2.2;
  pen.strokeStyle = '#ffffff';
  pen.stroke(sign);
  fill(pen, ellipse(21, 24, 5.5, 3.6, -0.6), faded('#ffffff', 0.95));
});

/** A cracked heart, for a loss of the cat's mood. */
const moodDown: Recipe = sketch(140, 128, pen => {
  const sign = heart(70, 62, 116);
  shadowed(pen, { color: faded('#1d1648', 0.6), blur: 10, down: 4 }, () =>
    fill(pen, sign, gradient(pen, [0, 6], [0, 120], ['#cfc4f6', '#8f80d0', '#584a98'])),
  );
  clipped(pen, sign, () => inkLine(pen, '72,14 60,34 80,46 62,66 78,84 68,116', 5, faded('#43366e', 0.6), { start: 0.6 }));
  pen.lineWidth = 2.6;
  pen.strokeStyle = '#f1ebff';
  pen.stroke(sign);
  fill(pen, ellipse(40, 36, 13, 8, -0.6), faded('#ffffff', 0.55));
});

/** The progress bar for stroking the cat. It is drawn large, as the game zooms in on the cat. */
const strokes = (filled: boolean): Recipe =>
  sketch(405, 66, pen => {
    const groove: Box = filled ? [9, 12, 387, 42] : [4, 7, 397, 52];
    if (!filled) {
      shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 4, down: 2 }, () =>
        fill(pen, roundRect(...groove, 26), downwards(pen, groove, ['#2b2658', '#3d3470', '#4d4388'])),
      );
      pen.lineWidth = 2.6;
      pen.strokeStyle = gold(pen, groove);
      return pen.stroke(roundRect(...groove, 26));
    }
    fill(pen, roundRect(...groove, 21), downwards(pen, groove, ['#ffd9e4', '#ff8fb0', '#e2557f']));
    fill(pen, roundRect(22, 17, 361, 9, 4.5), faded('#ffffff', 0.5));
  });

const bag: Recipe = sketch(214, 452, pen => {
  const box: Box = [8, 8, 198, 432];
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 12, down: 4 }, () => fill(pen, roundRect(...box, 26), '#eae5fb'));
  paintPaper(pen, box, 26);
  pen.lineWidth = 1.5;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(roundRect(17, 17, 180, 414, 18));
  for (const x of [74, 140]) fill(pen, roundRect(x - 30, 45, 40, 1.6, 1), faded('#a99fe0', 0.7));
  fill(pen, paw(107, 44, 25), '#9787ec');
});

/** A good on the shelf of the cat's shop, with room for the price below. */
const shelfCard: Recipe = sketch(191, 199, pen => {
  const box: Box = [8, 6, 175, 180];
  shadowed(pen, { color: faded('#3a2f78', 0.4), blur: 8, down: 3 }, () =>
    fill(pen, roundRect(...box, 20), downwards(pen, box, ['#ffffff', '#f1ecff', '#dcd2f8'])),
  );
  pen.lineWidth = 1.8;
  pen.strokeStyle = '#b8a8ea';
  pen.stroke(roundRect(...box, 20));
  clipped(pen, roundRect(...box, 20), () => {
    glow(pen, [95, 72], 80, '#d8caff', 0.6);
    fill(pen, roundRect(8, 141, 175, 45, 0), downwards(pen, [8, 141, 175, 45], ['#8f80d6', '#5d4fae']));
  });
  pen.lineWidth = 1.4;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(roundRect(13, 11, 165, 170, 16));
});

const tick: Recipe = sketch(56, 112, pen => {
  for (const on of [false, true]) {
    const box: Box = [5, on ? 61 : 5, 46, 46];
    shadowed(pen, { color: faded('#3a2f78', 0.4), blur: 4, down: 2 }, () =>
      fill(pen, roundRect(...box, 13), downwards(pen, box, on ? ['#c9bcff', '#9787ec', '#7563cf'] : ['#ffffff', '#f1efff', '#dcd8f6'])),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = on ? gold(pen, box) : '#a99fe0';
    pen.stroke(roundRect(...box, 13));
    if (on) inkLine(pen, '16,84 25,94 41,73', 7, '#ffffff', { start: 0.7, end: 0.8 });
  }
});

/** A sheet for a task that can be left to others. */
const errand: Recipe = sketch(600, 124, pen => {
  const box: Box = [5, 4, 590, 112];
  shadowed(pen, { color: faded('#3a2f78', 0.35), blur: 6, down: 2 }, () =>
    fill(pen, roundRect(...box, 18), gradient(pen, [0, 0], [600, 110], ['#ffffff', '#f5f1ff', '#e4dcf9'])),
  );
  pen.lineWidth = 1.6;
  pen.strokeStyle = '#c3b4ee';
  pen.stroke(roundRect(...box, 18));
  fill(pen, spark(584, 16, 5), '#d8b273');
});

const errandSign = (draw: (pen: Pen) => void): Recipe =>
  sketch(84, 84, pen => {
    fill(pen, circle(42, 40, 36), roundGradient(pen, [32, 28], 54, ['#efe9ff', '#b7a6f0', '#7a66c8']));
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [6, 4, 72, 72]);
    pen.stroke(circle(42, 40, 36));
    withSavedPen(pen, () => draw(pen));
  });

export default {
  'cat/mood_up.png': moodUp,
  'cat/mood_down.png': moodDown,
  'cat/pro_cat.png': strokes(false),
  'cat/pro_cat$bar.png': strokes(true),
  'cat/bag.png': bag,
  'cat/shelf_card.png': shelfCard,
  'cat/tick.png': tick,
  'cat/errand.png': errand,
  'cat/errand_out.png': errandSign(pen => fill(pen, paw(42, 42, 44), '#ffffff')),
} satisfies Recipes;
