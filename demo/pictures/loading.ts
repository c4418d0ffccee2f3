/** Pictures for loading a drama: a progress bar, and a cat that runs along it. */
import type { Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect } from '../draw/curves';
import { gradient } from '../draw/light';
import { standingCat } from '../figures/cat';
import { drawPuppet, mirrored } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { gold, sketch } from './recipes/sketch';

/**
 * Draws a progress bar in an empty and a filled state, a dark fade to lie behind them, and the
 * frames of a running cat. Both states of the bar come from bar() with the same outline, so they
 * match in shape; the empty one gets a gold border and the filled one a streak of light. The
 * frames are one full cycle of sine waves, cut into as many parts as steps says.
 */
function bar(pen: Pen, [width, height]: readonly [number, number], filled: boolean): void {
  const groove = roundRect(1, 1, width - 2, height - 2, height / 2);
  pen.fillStyle = filled
    ? gradient(pen, [0, 0], [width, 0], ['#8d7cf0', '#cbc0fb', '#ffd3e4'])
    : gradient(pen, [0, 0], [0, height], ['#2c2b4e', '#55527f']);
  pen.fill(groove);
  pen.lineWidth = 1.4;
  pen.strokeStyle = gold(pen, [0, 0, width, height]);
  if (!filled) pen.stroke(groove);
  else {
    pen.fillStyle = faded('#ffffff', 0.5);
    pen.fill(roundRect(4, 2.5, width - 8, height * 0.3, height * 0.15));
  }
}

const steps = 6;

/** A step of the running cat. The front and back legs stretch and meet in turns. */
function runningCat(step: number): Recipe {
  // Gives a value from -1 to 1, where late is a delay as a part of the cycle. For step 1 wave() is
  // sin 60° = 0.87, so the near front leg is at about 40 and the near back leg at -40. Step 6
  // would equal step 0, so the frames loop without a jump.
  const wave = (late = 0): number => Math.sin((step / steps - late) * Math.PI * 2);
  const pose = {
    nearFront: 46 * wave(),
    farFront: 46 * wave(0.12),
    nearBack: -46 * wave(),
    farBack: -46 * wave(0.12),
    body: 5 * wave(0.25),
    tail: 58 + 12 * wave(0.3),
    leftEar: 26,
    rightEar: 14,
  };
  return sketch(100, 100, pen => {
    // The shift comes before the scale and therefore counts in picture pixels: the cat moves
    // between y 88 and 96, in time with the tilt of its body.
    pen.translate(46, 92 + 4 * wave(0.25));
    pen.scale(0.355, 0.355);
    drawPuppet(pen, mirrored(standingCat), { pose, shown: { shadow: '', eyes: 'happy', mouth: 'open' } });
  });
}

export default {
  'loadDrama/progress_loading.png': sketch(320, 12, pen => bar(pen, [320, 12], false)),
  'loadDrama/progress_loading$bar.png': sketch(320, 12, pen => bar(pen, [320, 12], true)),
  'loadDrama/bg_.png': sketch(1560, 95, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 95], [faded('#1b1a38', 0), faded('#1b1a38', 0.85)]);
    pen.fillRect(0, 0, 1560, 95);
  }),
  ...Object.fromEntries(Array.from({ length: steps }, (_, i) => [`res/anim/loading_cat/loading_cat_${i + 1}.png`, runningCat(i)])),
} satisfies Recipes;
