/** A scrap of each hero's coat, torn off with a button on it. Goods name them: `icon: { drawn: 'suitScrap' }`. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, shape, type Line } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, type Stop } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { body, turned } from './goodsDrawing';

/**
 * The cloth runs from light to dark, and scrap derives the other tones from it: outline, threads
 * and folds from the darker two, the seam from the light one. A mark is drawn in the scrap's own
 * coordinates, about 20 to 104 each way.
 */
interface Coat {
  cloth: readonly [light: string, middle: string, dark: string];
  button: readonly Stop[];
  /** Draws a special mark onto the cloth. */
  mark?: (pen: Pen) => void;
}

/** Draws a scrap of cloth: three torn sides with loose threads, and a hem with its seam on the left. */
function scrap(pen: Pen, { cloth, button, mark }: Coat): void {
  const [, middle, dark] = cloth;
  const line = mix(dark, '#14132c', 0.4);
  const threads: readonly Line[] = [
    '60,16 64,8 60,3',
    '84,20 92,13 90,6',
    '101,46 110,44 115,49',
    '98,74 108,78 109,86',
    '76,100 80,109 76,115',
    '50,103 48,112 53,117',
  ];
  // Each thread starts on the torn edge, so the coordinates here and in the outline below belong
  // together. The cloth follows and covers the roots.
  for (const thread of threads) inkLine(pen, thread, 2.6, mix(middle, dark, 0.3), { start: 1 });
  // The left side stays straight at x 20 because it is the hem; the other three zigzag.
  const torn = polygon(
    '20,14 34,17 44,13 56,18 66,14 78,21 90,18 97,30 94,40 103,48 98,58 104,68 95,78 99,90 86,94 78,102 68,97 56,105 44,99 34,104 20,100',
  );
  body(pen, torn, cloth, line, () => {
    for (const [fold, wide] of [
      ['98,20 76,50 70,104', 10],
      ['66,12 52,40 50,66', 6],
    ] as const)
      inkLine(pen, fold, wide, faded(dark, 0.45));
    inkLine(pen, '88,22 68,52 62,100', 5, faded('#ffffff', 0.28));
    // A shine that fades out from x 20 to 32, so the hem looks rolled. The stitches at x 28 lie
    // within it.
    pen.fillStyle = gradient(pen, [20, 0], [32, 0], [faded('#ffffff', 0.35), faded('#ffffff', 0)]);
    pen.fillRect(20, 10, 12, 94);
    // The mark comes after the folds but before the seam and the button, which therefore lie over
    // it. The button reaches from 35,32 to 63,60, so a mark that must stay whole keeps clear of
    // that, as the suit's label does by starting at y 74.
    mark?.(pen);
  });
  // The dashes are set on a saved pen, because the ring on the button is stroked right afterwards
  // and would be dashed as well.
  withSavedPen(pen, () => {
    pen.setLineDash([5, 4]);
    pen.lineWidth = 1.8;
    pen.strokeStyle = mix(cloth[0], '#ffffff', 0.4);
    pen.stroke(shape('M 28,18 L 28,100'));
  });
  body(pen, circle(49, 46, 14), button, line);
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded(line, 0.5);
  pen.stroke(circle(49, 46, 9.5));
  pen.fillStyle = line;
  for (const [x, y] of [
    [46, 43],
    [52, 43],
    [46, 49],
    [52, 49],
  ] as const)
    pen.fill(circle(x, y, 1.8));
}

const gold: readonly Stop[] = ['#fff3d2', '#e8b863', '#a06c34'];
const silver: readonly Stop[] = ['#ffffff', '#cfd6ec', '#858eb8'];

export const coatScraps = {
  /** A scrap of 林知远's suit, numbered at the edge. */
  suitScrap: pen =>
    turned(pen, -7, () =>
      scrap(pen, {
        cloth: ['#7f7bb8', '#45426f', '#282650'],
        button: gold,
        mark: () => {
          body(pen, polygon('40,76 74,74 75,90 41,92'), ['#ffffff', '#e6dffa'], '#6a5c9c');
          write(pen, '07', 57.5, 84, { size: 14, font: fonts.serifBold, color: '#4a3f86' });
        },
      }),
    ),
  /** A scrap of 陆小川's cardigan, still wet. */
  cardiganScrap: pen => {
    // Only the scrap is turned. The drops below are drawn after the turn has ended, so they hang
    // straight down.
    turned(pen, 6, () =>
      scrap(pen, {
        cloth: ['#d6ecff', '#8fbdee', '#4f7fc4'],
        button: ['#ffffff', '#f2e9dc', '#bda68c'],
        mark: () => {
          // Ribs of the knitting, 8 points apart from 36 to 100; the hem on the left stays plain.
          for (let x = 36; x < 104; x += 8) inkLine(pen, `${x},10 ${x + 1},58 ${x},106`, 1.6, faded('#3a68ac', 0.35), { start: 1, end: 1 });
          // The wet part grows darker from y 66 to 104. The rectangle starts at 60, where the
          // gradient is still clear, so no edge shows at the top.
          pen.fillStyle = gradient(pen, [0, 66], [0, 104], [faded('#2f5a9c', 0), faded('#2f5a9c', 0.55)]);
          pen.fillRect(16, 60, 92, 50);
        },
      }),
    );
    for (const [x, y, size] of [
      [38, 104, 1],
      [64, 107, 0.8],
      [92, 98, 0.9],
    ] as const)
      withSavedPen(pen, () => {
        pen.translate(x, y);
        pen.scale(size, size);
        body(pen, shape('M 0,-9 C 6,-1 7,6 0,7 C -7,6 -6,-1 0,-9 Z'), ['#e6f7ff', '#6fb0f0'], '#2f6ab8');
      });
  },
  /** A scrap of 顾清晏's white coat, neatly folded. */
  whiteCoatScrap: pen =>
    turned(pen, -4, () =>
      scrap(pen, {
        cloth: ['#ffffff', '#e9e6f8', '#b3abd8'],
        button: silver,
        mark: () => {
          // Every crease is a pair: a dark line and a white one 2.4 points below or to the right
          // of it, which makes the cloth look pressed in. The white lines come last so that they
          // stay bright where the creases cross.
          for (const [fold, light] of [
            ['16,72 60,73 106,70', false],
            ['72,10 73,60 72,106', false],
            ['16,74.4 60,75.4 106,72.4', true],
            ['74.4,10 75.4,60 74.4,106', true],
          ] as const)
            inkLine(pen, fold, 2.2, light ? '#ffffff' : faded('#7a70b0', 0.7), { start: 1, end: 1 });
        },
      }),
    ),
  /** A scrap of 秦朔's leather jacket, with a piece of spring onion. */
  leatherScrap: pen =>
    turned(pen, 9, () =>
      scrap(pen, {
        cloth: ['#6f6a8e', '#35324e', '#1c1a30'],
        button: silver,
        mark: () => {
          inkLine(pen, '36,24 62,20 88,26', 5, faded('#ffffff', 0.3));
          // Each slice is a green ellipse with a pale one of about half its size on top. Both need
          // the same turn, or the ring would become uneven.
          for (const [x, y, turn] of [
            [72, 78, 0.5],
            [84, 64, -0.4],
            [62, 88, -0.2],
          ] as const) {
            body(pen, ellipse(x, y, 6.5, 4.4, turn), ['#d6f5a8', '#5cb060'], '#1f5a3c');
            pen.fillStyle = '#f4ffe0';
            pen.fill(ellipse(x, y, 3, 1.8, turn));
          }
        },
      }),
    ),
} satisfies Record<string, (pen: Pen) => void>;
