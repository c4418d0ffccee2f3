/** Waiting: the bar of a loading drama, and the small moon that turns while the server thinks. */
import type { Pen } from '../draw/canvas';
import { faded, tones } from '../draw/colours';
import { circle, crescent, roundRect, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { gold, sketch } from './recipes/sketch';
import { cat, cats } from './scenes/things';

/** How many pictures one turn takes. */
const frames = 12;

/** Stars circle a moon; the one in front is the brightest. */
const turning = (frame: number): Recipe =>
  sketch(120, 120, pen => {
    pen.fillStyle = faded('#1e1d3c', 0.55);
    pen.fill(circle(60, 60, 56));
    glow(pen, [60, 60], 50, '#a797f0', 0.7);
    pen.fillStyle = gradient(pen, [40, 30], [80, 90], tones.gold);
    pen.fill(crescent(60, 60, 22));
    for (let i = 0; i < frames; i++) {
      const angle = (i / frames) * Math.PI * 2 - Math.PI / 2;
      const fresh = 1 - ((frame - i + frames) % frames) / frames;
      pen.fillStyle = faded('#fff3d2', 0.15 + 0.85 * fresh ** 2);
      pen.fill(spark(60 + 44 * Math.cos(angle), 60 + 44 * Math.sin(angle), 4 + 7 * fresh ** 2));
    }
  });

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

/** The cat that runs along the bar bobs up and down. */
const runningCat = (frame: number): Recipe => sketch(50, 50, pen => cat(pen, 24, 48 - (frame % 2) * 4, 0.27, cats.white));

export default {
  'loadDrama/progress_loading.png': sketch(320, 12, pen => bar(pen, [320, 12], false)),
  'loadDrama/progress_loading$bar.png': sketch(320, 12, pen => bar(pen, [320, 12], true)),
  'loadDrama/bg_.png': sketch(1560, 95, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 95], [faded('#1b1a38', 0), faded('#1b1a38', 0.85)]);
    pen.fillRect(0, 0, 1560, 95);
  }),
  ...Object.fromEntries(Array.from({ length: 4 }, (_, i) => [`loadDrama/cat_${i + 1}.png`, runningCat(i)])),
  ...Object.fromEntries(Array.from({ length: frames }, (_, i) => [`loadingAnim/loading_${i + 1}.png`, turning(i)])),
} satisfies Recipes;
