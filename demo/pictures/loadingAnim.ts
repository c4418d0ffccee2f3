/** The loading sign: a star that circles the moon. `animationUI/loading.ani` lists its frames. */
import { withSavedPen } from '../draw/canvas';
import { faded, tones } from '../draw/colours';
import { circle, crescent, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { sketch } from './recipes/sketch';

/**
 * Draws the frames of a loop in which a spark with a fading tail goes round a crescent moon. Each
 * frame moves the spark by 360 / 12 = 30 degrees, so the frame after the last would equal the
 * first.
 */
const FRAMES = 12;
const TAIL = 7;

const frame = (index: number): Recipe =>
  sketch(140, 140, pen => {
    pen.translate(70, 70);
    glow(pen, [0, 0], 66, '#8f7df5', 0.7);
    pen.strokeStyle = faded('#cbc0fb', 0.35);
    pen.lineWidth = 1.5;
    pen.stroke(circle(0, 0, 50));
    withSavedPen(pen, () => {
      pen.rotate(-0.35);
      pen.fillStyle = gradient(pen, [-24, -24], [24, 24], ['#fffdf2', '#fbe7b8', tones.gold[2]]);
      pen.fill(crescent(0, 0, 27));
    });
    // Counts down so that the spark, at 0, is drawn last and lies over its tail. The farthest dot
    // has a radius of 1.2 and an opacity of 1 - 7/8.
    for (let behind = TAIL; behind >= 0; behind--) {
      const angle = ((index - behind * 0.55) / FRAMES) * Math.PI * 2;
      const [x, y] = [Math.cos(angle) * 50, Math.sin(angle) * 50];
      pen.fillStyle = faded('#fff3d2', 1 - behind / (TAIL + 1));
      pen.fill(behind ? circle(x, y, 4 - behind * 0.4) : spark(x, y, 13));
    }
  });

export default Object.fromEntries(
  Array.from({ length: FRAMES }, (_, index) => [`loadingAnim/loading_${index + 1}.png`, frame(index)]),
) satisfies Recipes;
