/** The objects on the cards of the cases, each about 110 points wide and centred at 0,0. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, type Stop } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { drawFriedFish } from './givenBack';
import { body, brightPaper, wood, woodLine } from './goodsDrawing';

const red: readonly Stop[] = ['#ff9a8c', '#d84a58', '#8a2348'];
const redLine = '#561434';

/**
 * Turns all that draw puts down about 0,0. The turn is in radians and a negative one leans the
 * picture to the left, so -0.1 is almost 6 degrees anticlockwise. The saved pen also ends the
 * moves made inside draw, which fishOnAPage relies on.
 */
const tilted = (pen: Pen, turn: number, draw: () => void): void =>
  withSavedPen(pen, () => {
    pen.rotate(turn);
    draw();
  });

export const caseThings = {
  /** A poster of the missing cat, clumsily drawn. */
  wantedCat: pen => {
    tilted(pen, -0.1, () => {
      body(pen, polygon('-46,-44 40,-46 42,52 -44,54'), brightPaper, '#8a6a4c');
      write(pen, '寻猫', -2, -28, { size: 20, font: fonts.serifBold, color: '#a8483f' });
      body(pen, shape('M -30,22 C -34,-4 -14,-14 2,-12 C 24,-12 32,4 28,22 C 24,42 -26,42 -30,22 Z'), ['#ffce96', '#e39a58'], '#8a5230');
      for (const line of ['-22,-4 -22,-16 -12,-10', '12,-11 22,-17 23,-3']) inkLine(pen, line, 3, '#8a5230', { start: 1, end: 1 });
      pen.fillStyle = '#5a3420';
      for (const x of [-10, 9]) pen.fill(circle(x, 10, 3));
      inkLine(pen, '-6,20 0,24 6,19', 2.4, '#5a3420', { start: 1, end: 1 });
      inkLine(pen, '-22,46 0,45 24,46', 2, faded('#8a6a4c', 0.7));
    });
  },
  /** A telephone with a dial, without its receiver. */
  telephone: pen => {
    body(pen, shape('M -34,4 L 34,4 C 40,16 50,36 52,50 Q 52,58 44,58 L -44,58 Q -52,58 -52,50 C -50,36 -40,16 -34,4 Z'), red, redLine);
    // Each pair of prongs stands 7 points to either side of its x, so the left pair covers -35 to
    // -27 and -21 to -13. They reach down to 7, past the top of the housing at 4, and so leave no
    // gap.
    for (const x of [-24, 24]) for (const side of [-1, 1]) body(pen, roundRect(x + side * 7 - 4, -8, 8, 15, 3), red, redLine);
    body(pen, circle(0, 32, 21), ['#ffffff', '#f3e4dc', '#cbb0ac'], redLine);
    pen.fillStyle = '#7a3350';
    // Nine finger holes on a ring of 14.5 points, 0.62 radians apart. They run clockwise from -0.6
    // to 4.36, which leaves a gap at the upper right, as on a real dial. More holes or a wider
    // step would close that gap.
    for (let i = 0; i < 9; i++) pen.fill(circle(14.5 * Math.cos(i * 0.62 - 0.6), 32 + 14.5 * Math.sin(i * 0.62 - 0.6), 2.6));
    body(pen, circle(0, 32, 7), ['#ffc0b4', '#d84a58'], redLine);
  },
  /** A fish wrapped in a page of a book. */
  fishOnAPage: pen =>
    tilted(pen, -0.14, () => {
      body(pen, shape('M -44,-52 L 42,-52 L 46,50 L -42,52 Z'), brightPaper, '#8a6a4c', () => {
        // Lines of print, 11 points apart from -40 to 37. Where i is 3 or 7 the line stops at x 8
        // instead of 34, like the short end of a paragraph.
        for (let i = 0; i < 8; i++)
          inkLine(pen, `-34,${-40 + i * 11} 0,${-41 + i * 11} ${i % 4 === 3 ? 8 : 34},${-39 + i * 11}`, 2, faded('#7a5a48', 0.5));
        pen.fillStyle = faded('#d89a50', 0.35);
        pen.fill(ellipse(2, 4, 42, 24));
      });
      write(pen, '106', 30, 43, { size: 12, color: '#7a5a48' });
      // The fish has its own coordinates, so the origin moves to the corner of the page first: its
      // point 60,60 lands on 2,-4. Whatever should follow the page's coordinates, like the page
      // number, has to be drawn before this move.
      pen.translate(-46, -52);
      pen.scale(0.8, 0.8);
      drawFriedFish(pen);
    }),
  /** A bench, seen from behind. */
  bench: pen => {
    const iron: readonly Stop[] = ['#8a80c4', '#463d78', '#2a2450'];
    for (const x of [-78, 68]) body(pen, roundRect(x, -30, 10, 96, 4), iron, '#1e1a40');
    for (const y of [-28, -6, 16]) body(pen, roundRect(-92, y, 184, 17, 6), wood, woodLine);
    body(pen, roundRect(-94, 38, 188, 9, 4), wood, woodLine);
  },
  /** A torn half of a ticket. */
  halfTicket: pen =>
    tilted(pen, -0.16, () => {
      const torn = shape('M -54,-28 L 40,-30 L 34,-20 L 42,-10 L 34,0 L 42,10 L 35,20 L 41,30 L -54,30 Z');
      body(pen, torn, brightPaper, '#8a6a4c', () => {
        pen.fillStyle = '#4f6fae';
        // The strip starts at -60, beyond the stub's left edge at -54, and ends at 50, beyond the
        // tear, so the blue reaches the outline on both sides.
        pen.fillRect(-60, -34, 110, 16);
        for (const y of [10, 19]) inkLine(pen, `-44,${y} -10,${y} 24,${y}`, 2.2, faded('#7a5a48', 0.6));
      });
      write(pen, '对岸', -12, -5, { size: 17, font: fonts.serifBold, color: '#39508e' });
    }),
  /** Two speech bubbles of a quarrel about salt. */
  quarrel: pen => {
    // Draws one bubble about its own origin, with the tail leaning left for side -1 and right for
    // 1. The outline runs along the bottom from right to left, so the first root of the tail must
    // be the right one: 4 then -18 for the left tail, 24 then 2 for the right.
    const says = (x: number, y: number, side: 1 | -1, word: string, stops: readonly Stop[], line: string): void =>
      withSavedPen(pen, () => {
        pen.translate(x, y);
        const bubble = shape(
          `M -28,-20 L 28,-20 Q 36,-20 36,-12 L 36,10 Q 36,18 28,18 L ${side < 0 ? 4 : 24},18 L ${side * 20},34 L ${side < 0 ? -18 : 2},18 L -28,18 Q -36,18 -36,10 L -36,-12 Q -36,-20 -28,-20 Z`,
        );
        body(pen, bubble, stops, line);
        write(pen, word, 0, 0, { size: 25, color: '#ffffff' });
      });
    says(-48, -4, -1, '盐！', ['#ff9ab4', '#e0557e'], '#7a2048');
    says(38, 10, 1, '醋！', ['#9db0ff', '#5a68d4'], '#2a2f7a');
  },
  /** Parcels tied with red silk, without a name. */
  gifts: pen => {
    const parcel = (x: number, y: number, wide: number, high: number, stops: readonly Stop[]): void => {
      // The ribbons cross in the middle of the parcel. For the first one, at -70,-6 and 52 by 38,
      // the upright ribbon covers x -49 to -39 and the level one y 9 to 17. They are drawn inside
      // the callback, before the bow, which sits on the top edge.
      body(pen, roundRect(x, y, wide, high, 4), stops, '#4a3468', () => {
        pen.fillStyle = '#e0405e';
        pen.fillRect(x + wide / 2 - 5, y, 10, high);
        pen.fillRect(x, y + high / 2 - 4, wide, 8);
      });
      for (const side of [-1, 1]) body(pen, ellipse(x + wide / 2 + side * 9, y - 5, 10, 6, side * -0.4), ['#ff9aa8', '#d8304e'], '#7a1438');
    };
    // The order is the stacking: the last three parcels stand in front and overlap the first two.
    // All three end at y 60, so they share one floor; change y and height together to keep that.
    parcel(-70, -6, 52, 38, ['#ffe9b8', '#e8b464', '#b07a3c']);
    parcel(22, -10, 50, 42, ['#c9e4ff', '#84aee8', '#4f72b8']);
    parcel(-24, 14, 56, 46, ['#f4dcff', '#b692e8', '#7a5cb8']);
    parcel(-88, 26, 48, 34, ['#d6f5d8', '#86c49a', '#4a8a6c']);
    parcel(48, 28, 44, 32, ['#ffd6dc', '#ee92a8', '#b45a80']);
  },
  /** A banknote of fifty with a missing corner and a stain. */
  fifty: pen =>
    tilted(pen, -0.12, () => {
      // The cut from 50,-34 to 66,-20 is the missing corner. The printed frame ends at 57,-25,
      // just inside that cut.
      body(pen, polygon('-66,-34 50,-34 66,-20 66,34 -66,34'), ['#e6f8e4', '#a2d4ac', '#639d7a'], '#2f5a42', () => {
        pen.lineWidth = 2;
        pen.strokeStyle = '#477a5c';
        pen.stroke(roundRect(-57, -25, 114, 50, 5));
        pen.stroke(circle(0, 0, 19));
        pen.fillStyle = faded('#8a5a2a', 0.6);
        pen.fill(ellipse(-40, 14, 9, 6, 0.3));
      });
      write(pen, '50', 0, 1, { size: 21, color: '#2f5a42' });
    }),
  /** An anonymous letter in its envelope. */
  letter: pen => {
    tilted(pen, 0.1, () => {
      body(pen, polygon('-38,-46 38,-48 40,10 -38,12'), brightPaper, '#8a6a4c');
      write(pen, '我知道', 0, -26, { size: 21, font: fonts.serifBold, color: '#3a3566' });
      // The envelope comes after the sheet and hides it from y -10 down, so the words at -26 stay
      // readable above its edge.
      body(pen, roundRect(-52, -10, 104, 60, 5), ['#ffffff', '#e9e0fa', '#b9a8e0'], '#5c4c94');
      pen.lineWidth = 2;
      pen.strokeStyle = faded('#5c4c94', 0.7);
      // The first stroke is the flap, from both upper corners down to 0,26. The two lower seams
      // stop at y 18, just below the flap, which is at about 16.7 there.
      pen.stroke(shape('M -51,-8 L 0,26 L 51,-8 M -51,48 L -14,18 M 51,48 L 14,18'));
    });
  },
  /** Flying pigeons. */
  pigeons: pen => {
    for (const [x, y, size, turn, side] of [
      [-60, 36, 0.62, -0.1, 1],
      [58, 18, 0.56, 0.2, -1],
      [-66, -64, 0.44, -0.25, 1],
      [46, -78, 0.4, 0.1, 1],
      [12, 62, 0.7, -0.05, -1],
    ] as const)
      withSavedPen(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        // A side of -1 mirrors the bird so that it flies to the left. Scaling is the last call and
        // therefore acts first on the shape, so the turn is not mirrored with it. For the second
        // bird the beak at 56,2 ends up near 27,13 on the card: left of its centre and, through
        // the turn of 0.2, a little higher.
        pen.scale(size * side, size);
        const bird = shape(
          'M -58,6 Q -30,-8 -8,-2 Q -22,-44 -2,-62 Q 20,-34 18,-4 Q 34,-14 46,-4 L 56,2 L 45,6 Q 34,26 2,26 Q -26,26 -58,6 Z',
        );
        body(pen, bird, ['#ffffff', '#e0d8fa', '#9b8fd0'], '#4a3f86');
        pen.fillStyle = gradient(pen, [0, -50], [10, 8], [faded('#7a6ac0', 0.35), faded('#5a4aa0', 0.8)]);
        pen.fill(shape('M -4,2 Q 8,-34 34,-50 Q 34,-16 14,8 Z'));
        pen.fillStyle = '#2a2450';
        pen.fill(circle(40, -2, 3.4));
      });
  },
} satisfies Record<string, (pen: Pen) => void>;
