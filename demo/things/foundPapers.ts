/** Papers that the cat brings home, each drawn in a square of 120 points. Goods name them: `icon: { drawn: 'receipt' }`. */
import { turnedAt, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, inkLine, polygon, roundRect, shape, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { body, crease, paper, scribble, turned } from './goodsDrawing';

/**
 * Draws sheets of paper with print, handwriting and things stuck to them or lying on them. A
 * painter first lays the sheet with body, whose callback adds bands, rules and scribbled lines,
 * and then puts lettering and loose parts on top. All but the folded letter work inside one turn,
 * so that the writing tilts with its sheet; the folded letter stays level and turns each character
 * by itself. The painters share no state but the pen, and the closing type check keeps the exact
 * key names while it makes sure that each entry takes a pen.
 */
export const foundPapers = {
  /** The four words of thanks are written with more care than the rest. */
  receipt: pen =>
    turned(pen, -7, () => {
      // The torn lower edge goes in eight steps of 8 points, between y 104 and 110.
      const form = shape('M 28,10 L 92,10 L 92,104 L 84,110 L 76,104 L 68,110 L 60,104 L 52,110 L 44,104 L 36,110 L 28,104 Z');
      body(pen, form, ['#ffffff', '#f6f0ff', '#d4c8ea'], '#7a6ca8', () => {
        pen.fillStyle = '#e0506a';
        pen.fillRect(28, 10, 64, 9);
        scribble(pen, 32, 3, [36, 84], faded('#4a3f6a', 0.75), 9);
        pen.fillStyle = faded('#7a6ca8', 0.4);
        pen.fillRect(36, 59, 48, 1.6);
      });
      write(pen, '谢谢', 60, 73, { size: 21, font: fonts.serifBold, color: '#39508e' });
      write(pen, '惠顾', 60, 93, { size: 15, font: fonts.serifBold, color: '#39508e' });
    }),
  forecast: pen =>
    turned(pen, 6, () => {
      body(pen, shape('M 16,20 L 104,16 L 106,100 L 18,104 Z'), paper, '#8a6a4c', () => {
        pen.fillStyle = faded('#8f86d8', 0.3);
        // Rules fall at y 34, 49, 64, 79 and 94. They are 92 wide, a little more than the sheet,
        // so that they reach its slanting right side.
        for (let y = 34; y < 100; y += 15) pen.fillRect(16, y, 92, 1.4);
      });
      write(pen, '明日', 40, 42, { size: 19, font: fonts.serifBold, color: '#4a4570' });
      write(pen, '有雨', 42, 68, { size: 25, font: fonts.serifBold, color: '#39508e' });
      write(pen, '大概', 46, 89, { size: 10, color: faded('#4a4570', 0.8) });
      // The stick of the umbrella comes first and begins inside the canopy, which then covers its
      // upper part.
      inkLine(pen, '84,44 84,70 84,82 79,86 75,82', 3.4, '#4a4570', { start: 1, end: 1 });
      body(pen, shape('M 64,58 C 66,38 102,38 104,58 Q 97,53 91,58 Q 84,53 77,58 Q 71,53 64,58 Z'), ['#8fb4ff', '#4f7fd8'], '#2f4a8c');
    }),
  /** A price tag that stood in ice. */
  priceTag: pen =>
    turned(pen, -6, () => {
      // The plate ends at y 74 and covers the top of this spike, which starts at 66.
      body(pen, polygon('52,66 68,66 61,114'), ['#f4f6ff', '#a9b4d8'], '#5b6494');
      body(pen, roundRect(8, 18, 104, 56, 8), ['#ffffff', '#f3f6ff', '#c8d4f0'], '#5b6494', () => {
        pen.lineWidth = 4;
        pen.strokeStyle = '#e0506a';
        // The frame lies 6 points inside the plate on all sides. Half of its 4 points of width
        // falls outwards, so a white margin of 4 remains.
        pen.stroke(roundRect(14, 24, 92, 44, 5));
      });
      write(pen, '不是鱼', 60, 47, { size: 27, font: fonts.serifBold, color: '#39406e' });
      pen.fillStyle = faded('#ffffff', 0.95);
      // Snow covers the lower left corner of the finished tag, frame included, so it must follow
      // them. The crumbs after it lie below the plate.
      pen.fill(shape('M 8,62 C 16,58 24,66 34,64 C 42,62 46,70 56,70 L 56,76 L 14,76 C 8,74 8,70 8,62 Z'));
      for (const [x, y, r] of [
        [20, 82, 3.4],
        [34, 86, 2.6],
        [46, 82, 2],
      ] as const)
        pen.fill(circle(x, y, r));
    }),
  powerBill: pen =>
    turned(pen, 8, () => {
      body(pen, roundRect(24, 9, 74, 102, 4), ['#ffffff', '#eefaf4', '#bcdccf'], '#4f8a78', () => {
        pen.fillStyle = '#4fae84';
        pen.fillRect(24, 9, 74, 20);
        // Nine rows of 9 points fill the sheet from y 29 to 110, one point above its lower edge.
        // Odd rows are the darker ones. The scribble below is given the same two nines, so change
        // them together.
        for (let row = 0; row < 9; row++) {
          pen.fillStyle = row % 2 ? faded('#4fae84', 0.22) : faded('#4fae84', 0.08);
          pen.fillRect(24, 29 + row * 9, 74, 9);
        }
        scribble(pen, 35, 9, [30, 48], faded('#2c5a5c', 0.7), 9);
      });
      write(pen, '电费', 61, 19, { size: 13, color: '#ffffff' });
      body(pen, polygon('78,38 56,70 70,70 62,98 90,62 75,62 86,38'), ['#fff0b0', '#f4b840', '#d8843a'], '#8a5222');
    }),
  /** A parking ticket. The number of the vehicle is a spiral. */
  snailFine: pen =>
    turned(pen, -8, () => {
      body(
        pen,
        shape('M 14,24 L 106,24 L 106,96 L 100,92 L 94,97 L 88,92 L 82,97 L 14,97 Z'),
        ['#fffbe0', '#ffe9a0', '#e4bf62'],
        '#8a6a2c',
        () => {
          pen.fillStyle = '#5c6fc4';
          pen.fillRect(14, 24, 92, 17);
          scribble(pen, 54, 4, [21, 56], faded('#4a3f6a', 0.7), 11);
        },
      );
      write(pen, '违章停车', 60, 33, { size: 13, color: '#ffffff' });
      // Angle and radius grow together, which makes a spiral of about 2.6 turns. The radius goes
      // from 1 to about 18.9, so round 82,66 it stays below the blue band and right of the
      // scribble. Turns lie about 6.9 points apart, twice the width of the line, and do not run
      // together.
      const spiral = Array.from({ length: 40 }, (_, i): Point => {
        const [angle, radius] = [i * 0.42, 1 + i * 0.46];
        return [82 + Math.cos(angle) * radius, 66 + Math.sin(angle) * radius];
      });
      inkLine(pen, spiral, 3.4, '#4a3f8a', { start: 1, end: 1, steps: 2 });
    }),
  noticeCorner: pen =>
    turned(pen, 5, () => {
      const torn = 'M 16,12 L 106,12 L 106,84 L 97,80 L 92,88 L 82,84 L 77,94 L 64,90 L 58,100 L 46,97 L 38,107 L 27,102 L 16,110 Z';
      body(pen, shape(torn), ['#ffffff', '#f8f2ea', '#d6c8bc'], '#8d7d78', () => {
        pen.lineWidth = 2;
        pen.strokeStyle = faded('#5d5092', 0.7);
        pen.stroke(roundRect(66, 39, 32, 36, 2));
        scribble(pen, 48, 5, [23, 60], faded('#4a3f6a', 0.75), 10);
      });
      write(pen, '招领', 44, 27, { size: 23, font: fonts.serifBold, color: '#c0405a' });
      // where the photograph should be
      pen.fillStyle = '#5d5092';
      // The eyes lie 6 points to each side of x 82, the middle of the empty frame.
      for (const x of [76, 88]) pen.fill(circle(x, 52, 2.4));
      inkLine(pen, '75,63 82,62 89,63', 2.8, '#5d5092', { start: 1, end: 1 });
      // The tape's rectangle is centred on 0,0, so it turns about its own middle at the corner of
      // the notice.
      turnedAt(pen, [98, 14], 38, () => {
        pen.fillStyle = faded('#e8cf9a', 0.85);
        pen.fillRect(-17, -6, 34, 12);
      });
    }),
  /** A letter, folded to a strip that fits into a cap. */
  foldedLetter: pen => {
    body(pen, shape('M 12,58 C 12,30 108,30 108,58 L 104,74 C 98,52 22,52 16,74 Z'), ['#dccfae', '#b8a27c'], '#7a6040');
    const front = shape('M 12,58 C 16,86 104,86 108,58 L 110,78 C 106,112 14,112 10,78 Z');
    body(pen, front, paper, '#8a6a4c', () => {
      // Above y 90 the shade is fully clear, because a canvas gradient continues its first colour
      // before its start. The rectangle can therefore begin at 60 without a visible edge.
      pen.fillStyle = gradient(pen, [0, 90], [0, 108], [faded('#b98f5c', 0), faded('#a87a48', 0.5)]);
      pen.fillRect(0, 60, 120, 60);
    });
    crease(pen, '11,69 34,86 60,90 86,86 109,69');
    // The characters follow the sagging fold: the outer two stand 4 points higher and lean by 14
    // degrees, in opposite directions, towards the low middle.
    for (const [letter, x, y, turn] of [
      ['天', 36, 86, 14],
      ['凉', 60, 90, 0],
      ['了', 84, 86, -14],
    ] as const)
      turnedAt(pen, [x, y], turn, () => write(pen, letter, 0, 0, { size: 18, font: fonts.serifBold, color: '#39508e' }));
  },
} satisfies Record<string, (pen: Pen) => void>;
