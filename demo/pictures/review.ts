/** Pictures of the dialogue log: the scroll bar, and the button that plays a line again. */
import type { Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';
import { gold, sketch } from './recipes/sketch';

/**
 * The speaker and its waves share this height, so their middles line up at 18 when they are placed
 * side by side.
 */
const tall = 36;

const wave = (width: number, radius: number) =>
  sketch(width, tall, (pen: Pen) => {
    pen.lineWidth = 2.4;
    pen.lineCap = 'round';
    pen.strokeStyle = '#e6dfff';
    pen.beginPath();
    // The arc opens about 52 degrees up and down from the right, and its outermost point is 2
    // points inside the edge, which leaves room for the thick line. With width 9 and radius 11 the
    // centre is at -4, outside the picture, while the arc itself stays within it.
    pen.arc(width - 2 - radius, tall / 2, radius, -0.9, 0.9);
    pen.stroke();
  });

export default {
  'commonUI/hualun_pro.png': sketch(8, 60, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 60], [faded('#cbc0fb', 0.75), faded('#8f7df5', 0.75)]);
    pen.fill(roundRect(1, 1, 6, 58, 3));
  }),
  'commonUI/review_play.png': sketch(66, tall, pen => {
    pen.fillStyle = gradient(pen, [0, 4], [0, 32], ['#6f6aa8', '#3f3c6c']);
    pen.fill(roundRect(1.5, 4, 63, 28, 14));
    // The outline is 1.3 wide on an edge at 1.5, so it isn't cut off at the sides.
    pen.lineWidth = 1.3;
    pen.strokeStyle = gold(pen, [0, 0, 66, tall]);
    pen.stroke(roundRect(1.5, 4, 63, 28, 14));
  }),
  'commonUI/img_speaker.png': sketch(36, tall, pen => {
    pen.fillStyle = '#ffffff';
    pen.fill(
      shape(
        'M 16,14.5 L 20.5,14.5 L 28,8.5 Q 29.5,8 29.5,10 L 29.5,26 Q 29.5,28 28,27.5 L 20.5,21.5 L 16,21.5 Q 15,21.5 15,20.5 L 15,15.5 Q 15,14.5 16,14.5 Z',
      ),
    );
  }),
  'commonUI/speaker_small.png': wave(7, 6),
  'commonUI/speaker_big.png': wave(9, 11),
} satisfies Recipes;
