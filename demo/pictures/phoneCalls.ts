/** More pictures for the calls of the phone. */
import { faded } from '../draw/colours';
import { gradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';
import { sketch } from './recipes/sketch';

export default {
  /** the gradient below the words and the button */
  'phone/call_dusk.png': sketch(16, 860, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 860], [faded('#14123a', 0), [0.3, faded('#14123a', 0.3)], [1, faded('#0f0e2e', 0.92)]]);
    pen.fillRect(0, 0, 16, 860);
  }),
} satisfies Recipes;
