/** Touch effects: sparks along the path of a finger, and a ripple where the player taps. */
import { picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, spark } from '../draw/curves';
import { roundGradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';

export default {
  'res/mouse.png': () =>
    picture(36, 36, pen => {
      pen.fillStyle = roundGradient(pen, [18, 18], 18, [faded('#ffe2a8', 0.9), faded('#cbb9ff', 0.35), faded('#cbb9ff', 0)]);
      pen.fill(circle(18, 18, 18));
      pen.fillStyle = '#ffffff';
      pen.fill(spark(18, 18, 13));
    }),
  'res/mouse_click.png': () =>
    picture(120, 120, pen => {
      pen.shadowColor = '#cbb9ff';
      pen.shadowBlur = 8;
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#ffffff', 0.95);
      pen.stroke(circle(60, 60, 44));
      pen.fillStyle = '#fff3d2';
      for (let i = 0; i < 6; i++)
        pen.fill(spark(60 + 44 * Math.cos((i * Math.PI) / 3), 60 + 44 * Math.sin((i * Math.PI) / 3), i % 2 ? 5 : 9));
    }),
  'res/mouse_click_light.png': () =>
    picture(120, 120, pen => {
      pen.fillStyle = roundGradient(pen, [60, 60], 58, [faded('#ffffff', 0.9), faded('#d8cbff', 0.5), faded('#b9a6ff', 0)]);
      pen.fill(circle(60, 60, 58));
    }),
} satisfies Recipes;
