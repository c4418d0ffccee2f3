/** The notice board: a list on the left, the chosen notice on the right. */
import { shadowed } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { crescent, roundRect, spark } from '../draw/curves';
import type { Recipes } from '../pack/recipe';
import { paintBall } from './recipes/buttons';
import { drawEmoji, type Emoji } from './recipes/icons';
import { divider, paintPaper } from './recipes/panels';
import { downwards, gold, inside, sketch, type Box } from './recipes/sketch';

/**
 * Draws the parts of the notice board as flat sketches, and exports them as a table from file path
 * to recipe. The icons for the two types of notice come from one helper, called with two sizes for
 * each type. Title, paper and moon are painted with a margin around them, so that soft shadows and
 * points are not cut off at the border.
 */
const typeIcon = (emoji: Emoji, size: number) =>
  sketch(size, size, pen => {
    paintBall(pen, size / 2, size / 2 - 1, size / 2 - 7, 'paper'); // smaller than the picture, to leave room for the shadow
    // The emoji takes half the picture, 27 points of 54, and fits on the ball, whose radius there
    // is 20.
    drawEmoji(pen, emoji, size / 2, size / 2 - 1, size * 0.5);
  });

export default {
  'gameNotice/img_title_bg.png': sketch(440, 72, pen => {
    const box: Box = [5, 4, 430, 60];
    shadowed(pen, { color: faded(colours.shadow, 0.45), blur: 8, down: 3 }, () => {
      pen.fillStyle = downwards(pen, box, tones.night);
      pen.fill(roundRect(...box, 14));
    });
    pen.lineWidth = 1.8;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(roundRect(...inside(box, 5), 10));
    pen.fillStyle = '#e6c88f';
    // The sparks mirror each other about the middle at 220: 36 pairs with 404, and 58 with 382.
    // Their y of 34 is the middle of the box, 4 + 60 / 2.
    for (const [x, size] of [
      [36, 10],
      [58, 5],
      [404, 10],
      [382, 5],
    ] as const)
      pen.fill(spark(x, 34, size));
  }),
  'gameNotice/img_content_bg.png': sketch(570, 500, pen => paintPaper(pen, [5, 4, 560, 488], 20)),
  'gameNotice/img_moon.png': sketch(150, 110, pen => {
    pen.fillStyle = faded('#cbc0fb', 0.26);
    pen.fill(crescent(100, 54, 44));
    for (const [x, y, size] of [
      [30, 80, 9],
      [10, 44, 5],
    ] as const)
      pen.fill(spark(x, y, size));
  }),
  'gameNotice/img_line.png': divider(400, { color: '#c3b8ef', size: 5 }),
  'gameNotice/img_icon_game.png': typeIcon('crescent-moon', 54),
  'gameNotice/img_icon_active.png': typeIcon('party-popper', 54),
  'gameNotice/img_icon_game_big.png': typeIcon('crescent-moon', 68),
  'gameNotice/img_icon_active_big.png': typeIcon('party-popper', 68),
} satisfies Recipes;
