/** Two books that she finds in a rented room: a diary, and a notebook full of conversations. */
import { clipped, newPen, shadowed } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { inkLine, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { desk } from './recipes/desk';
import { arrow } from './recipes/buttons';
import { write } from './recipes/letters';
import { openBook } from './recipes/openBook';
import { sketch, type Box } from './recipes/sketch';

/**
 * Draws the two books and the small parts that go with them, as a table from file path to recipe.
 * The diary comes whole from a shared recipe, while the notebook is painted here on one canvas:
 * desk, sheets, ruled lines, spiral, light. Each step lies on top of the one before, so their
 * order matters.
 */
const notebook = 'active_new/chapter6_to_10/look_notebook';

/** A ribbon that closes the book. */
const close: Recipe = sketch(136, 62, pen => {
  const ribbon = shape('M 6,8 L 118,8 L 130,30 L 118,52 L 6,52 L 18,30 Z');
  shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 8, down: 3 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 60], ['#ffd3de', '#b8385c', '#8a2a58']);
    pen.fill(ribbon);
  });
  write(pen, '合上', 70, 30, { size: 26, font: fonts.serifBold, color: '#ffffff' });
});

export default {
  'active_new/chapter6_to_10/verification_daily/book.png': openBook(1150, 708, {
    cover: ['#8a5f86', '#5c3c68', '#38244c'],
    mark: '#e8759c',
  }),
  /** Cheap paper with lines, held by a spiral. */
  [`${notebook}/img_bg.jpg`]: () => {
    const pen = newPen(1560, 720);
    pen.drawImage(desk(), 0, 0);
    // The sheets cover x from 262 to 780 and from 786 to 1304. The gap of 6 points between them is
    // centred on x 783, where the rings sit later. Inside the loop, x < 500 tells the left sheet
    // from the right, so that the darker paper meets at the spine and the red margin stands near
    // the outer edge.
    for (const x of [262, 786]) {
      const sheet: Box = [x, 40, 518, 634];
      shadowed(pen, { color: faded('#0a0920', 0.7), blur: 22, down: 9 }, () => {
        pen.fillStyle = gradient(
          pen,
          [x, 0],
          [x + 518, 660],
          x < 500 ? ['#fffaf0', '#fbf0e2', '#e4d2c8'] : ['#e4d2c8', '#fdf4e6', '#fffaf0'],
        );
        pen.fill(roundRect(...sheet, 12));
      });
      clipped(pen, roundRect(...sheet, 12), () => {
        pen.fillStyle = faded('#8f9cf0', 0.34);
        // Eight lines show, at y 172 to 620; the ninth, at 684, lies below the sheet's end at 674
        // and is clipped away.
        for (let row = 0; row < 9; row++) pen.fillRect(x, 172 + row * 64, 518, 2);
        pen.fillStyle = faded('#e06a8a', 0.4);
        pen.fillRect(x < 500 ? x + 22 : x + 494, 40, 2, 634);
      });
    }
    for (let i = 0; i < 15; i++) {
      const y = 70 + i * 41;
      inkLine(pen, `764,${y} 772,${y - 13} 794,${y - 13} 802,${y}`, 6, i % 2 ? '#c9bfe8' : '#a99fd0', { start: 1, end: 1 });
    }
    glow(pen, [1330, 60], 620, '#ffb870', 0.3);
    return pen.canvas;
  },
  [`${notebook}/end_read.png`]: close,

  'commonUI/arrow_w.png': arrow(64, 76, ['#ffffff', '#ffffff', '#e9e0ff']),
} satisfies Recipes;
