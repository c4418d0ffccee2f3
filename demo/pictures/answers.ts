/** Pictures for the player's answers: the light that fades out a chosen option, and the result of an interactive scene. */
import { faded } from '../draw/colours';
import { circle, crescent, roundRect, spark, star, type Path2D } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintPlate } from './recipes/panels';
import { sketch, type Box } from './recipes/sketch';

/** A banner that slides in from the left edge, with a medal at its end. */
const banner = (stops: readonly string[], medal: readonly string[], sign: Path2D): Recipe =>
  sketch(344, 140, pen => {
    const band: Box = [-40, 30, 360, 80];
    paintPlate(pen, roundRect(...band, 40), band, gradient(pen, [0, 0], [320, 0], stops));
    pen.fillStyle = gradient(pen, [20, 42], [76, 98], medal);
    pen.fill(circle(48, 70, 30));
    pen.fillStyle = '#ffffff';
    pen.fill(sign);
    pen.fillStyle = faded('#ffffff', 0.2);
    for (const [x, y, size] of [
      [292, 52, 9],
      [272, 88, 6],
    ] as const)
      pen.fill(spark(x, y, size));
  });

export default {
  // a mask with a soft left edge
  'storyUI/choose_mask.png': sketch(80, 92, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [60, 0], [faded('#ffffff', 0), '#ffffff']);
    pen.fillRect(0, 0, 80, 92);
  }),
  'activeUI/activeTip/bg_success.png': banner(['#5a50b0', '#6f6ac0', '#8f7df5'], ['#fff3d2', '#ffc66b'], star(48, 70, 20)),
  'activeUI/activeTip/bg_fail.png': banner(['#d9d7f0', '#e6e4f8', '#f2f1ff'], ['#b9b7d8', '#8d8ab4'], crescent(48, 70, 17)),
} satisfies Recipes;
