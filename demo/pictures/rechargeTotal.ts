/** Pictures of the rewards for all payments together: a strip of cards, and one card in large. */
import { clipped, shadowed } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { roundRect, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { smallBack } from '../moments/cardBack';
import type { Recipe, Recipes } from '../pack/recipe';
import { wordArt } from './recipes/letters';
import { mask } from './recipes/panels';
import { downwards, gold, inside, sketch, type Box } from './recipes/sketch';
import { fill } from './scenes/things';

/**
 * Paints the panel, progress bar, card frame and card pictures of a reward display, each as a
 * recipe under its resource path. Painters that cast a shadow or glow around a shape leave a
 * margin for it inside the picture's size, since whatever passes the edge is lost.
 */
const folder = 'mainRoom/accumulationReward';

/**
 * Track and filling come from the same size and shape, so one lies exactly over the other.
 */
const bar = (stops: readonly string[]): Recipe =>
  sketch(575, 22, pen => {
    fill(pen, roundRect(0, 0, 575, 22, 11), gradient(pen, [0, 0], [0, 22], stops));
    fill(pen, roundRect(6, 3, 563, 5, 2.5), faded('#ffffff', 0.35));
  });

export default {
  [`${folder}/img_title.png`]: wordArt(560, 150, '星愿累积', 92, { look: 'reward' }),
  [`${folder}/img_border.png`]: sketch(1204, 255, pen => {
    // Leaves 8 at the sides and 13 below, where the shadow falls.
    const box: Box = [8, 6, 1188, 236];
    const form = roundRect(...box, 30);
    shadowed(pen, { color: faded('#0b0a22', 0.6), blur: 12, down: 6 }, () =>
      fill(pen, form, gradient(pen, [8, 6], [1196, 242], [faded('#5d549c', 0.9), faded('#453e80', 0.92), faded('#312d64', 0.94)])),
    );
    clipped(pen, form, () => glow(pen, [980, 120], 260, '#ffcf8a', 0.3));
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(form);
    pen.lineWidth = 1;
    // Keeps the gold stroke set above; the radius is smaller because this line runs further in.
    pen.stroke(roundRect(...inside(box, 9), 23));
  }),
  [`${folder}/progress.png`]: bar(['#17153a', '#2f2b62', '#25224f']),
  [`${folder}/progress$bar.png`]: bar(['#fff6da', '#ffcf80', '#e89a52']),
  [`${folder}/mask.png`]: mask(98, 122, 14),
  [`${folder}/img_grow.png`]: sketch(116, 140, pen => {
    // The frame has the size and corner radius of the mask, 98 by 122 with 14, plus 9 on each side
    // for the glow.
    shadowed(pen, { color: '#ffc46a', blur: 9 }, () => {
      pen.lineWidth = 4;
      pen.strokeStyle = gold(pen, [7, 7, 102, 126]);
      pen.stroke(roundRect(9, 9, 98, 122, 14));
    });
  }),
  // a random card, shown by its back
  [`${folder}/img_card_sj.png`]: sketch(80, 108, pen => {
    shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 6, down: 3 }, () => pen.drawImage(smallBack('SSR'), 8, 3, 64, 98));
    fill(pen, spark(62, 16, 10), '#fff3d2');
  }),
  [`${folder}/card_ground.png`]: sketch(600, 600, pen => {
    glow(pen, [300, 300], 300, '#b9a6ff', 0.8);
    pen.lineWidth = 5;
    // The colours run from y 65 to 535, slightly past the frame, which spans 79 to 521.
    pen.strokeStyle = downwards(pen, [0, 65, 600, 470], ['#fff3d2', '#d8b273', '#b98f52']);
    pen.stroke(roundRect(174, 79, 252, 442, 20));
  }),
} satisfies Recipes;
