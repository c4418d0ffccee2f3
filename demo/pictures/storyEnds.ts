/** The background of a dead end: the quay at night, with sand that runs back. */
import { newPen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { spark } from '../draw/curves';
import { gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipes } from '../pack/recipe';
import { place } from './scenes';

export default {
  'res/image/drama/death_tips_bg.jpg': () => {
    const pen = newPen(1560, 720);
    pen.drawImage(place('harbour', { blur: 9 }), 0, 0);
    pen.fillStyle = gradient(pen, [0, 0], [0, 720], [faded('#0c0b1f', 0.86), faded('#17163a', 0.62), faded('#0c0b1f', 0.92)]);
    pen.fillRect(0, 0, 1560, 720);
    pen.globalCompositeOperation = 'screen';
    pen.fillStyle = roundGradient(pen, [780, 120], 420, [
      [0, faded('#cbc0fb', 0.34)],
      [0.35, faded('#cbc0fb', 0.13)],
      [1, faded('#cbc0fb', 0)],
    ]);
    pen.fillRect(360, 0, 840, 560);
    // golden sand that rises
    const random = seededRandom(7);
    for (let i = 0; i < 260; i++) {
      const height = random();
      const x = 780 + (random() - 0.5) * (60 + 900 * height ** 2.2);
      pen.fillStyle = faded('#fbe7b8', 0.25 + 0.6 * random() * (1 - height * 0.6));
      pen.fill(spark(x, 700 - 660 * height, 1 + 4 * random()));
    }
    return pen.canvas;
  },
} satisfies Recipes;
