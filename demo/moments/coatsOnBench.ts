/** The picture of the date 坐半个钟头: two coats that stuck to a freshly painted bench, below a newspaper. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, inkLine, roundRect } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { bloom, contact, grade, lay, outOfFocus, rim, sheet, tint } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { cloth, drawButton, drawSeam } from '../figures/cloth';
import { cloths, type Tones } from '../figures/tones';
import { write } from '../pictures/recipes/letters';
import { scene } from '../pictures/stories/scenes';
import { corners } from './near';

/**
 * Composes the finished picture on a new canvas and returns that canvas. The bench, coats,
 * newspaper and sign are painted in stage coordinates on one sheet, which is tinted and rimmed
 * with light before it is laid over the blurred park. Bloom, dark corners and grading follow on
 * the joined picture, so they bind both together. Within the sheet the order of calls decides what
 * covers what.
 */
const [width, height] = [1560, 720];

export function coatsOnBench(): Picture {
  const pen = newPen(width, height);
  pen.drawImage(outOfFocus(scene('park_dawn_clear')!(), 5), 0, 0);
  glow(pen, [1200, 160], 620, '#ffe2b8', 0.5);
  // Painted before the sheet is laid, so this shadow ends up beneath the bench.
  contact(pen, 560, 706, 520, 20, 0.5);
  const all = sheet(pen, own => {
    benchBack(own);
    coat(own, { x: 410, y: 176, size: 1.06, tilt: 0.05, tones: cloths.night });
    coat(own, { x: 690, y: 236, size: 0.86, tilt: -0.09, tones: cloths.sand });
    // Comes after the coats to hide their hems. The smaller coat ends near 236 + 440 * 0.86 = 614,
    // behind the upper slat, which spans 592 to 618.
    seat(own);
    newspaper(own);
    sign(own);
  });
  // Works on the sheet alone, so the park behind keeps its own colours.
  tint(all, 'multiply', own => {
    own.fillStyle = gradient(own, [1100, 60], [100, 700], ['#fffaf0', '#f6e2dc', '#b4a4d0']);
    own.fillRect(0, 0, width, height);
  });
  rim(all, { color: '#ffe6c0', alpha: 0.8, side: 1, width: 1.5, scale: 1.4 });
  lay(pen, all, { halo: { color: faded('#2c2450', 0.5), blur: 24 } });
  bloom(pen, 14, 0.2);
  corners(pen, 0.42);
  grade(pen, 1.03, 1.06);
  return pen.canvas;
}

const green = ['#6fc48a', '#3f9468', '#24604c'] as const;

function slat(pen: Pen, y: number, tall: number): void {
  pen.fillStyle = gradient(pen, [0, y], [0, y + tall], green);
  pen.fill(roundRect(120, y, 900, tall, 10));
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#173c38';
  pen.stroke(roundRect(120, y, 900, tall, 10));
  // the shine of wet paint
  inkLine(pen, `136,${y + 9} 560,${y + 11} 1004,${y + 8}`, 5, faded('#f0fff0', 0.65));
}

function benchBack(pen: Pen): void {
  for (const x of [164, 950]) {
    pen.fillStyle = gradient(pen, [x, 0], [x + 30, 0], ['#5a5478', '#2c2848']);
    pen.fill(roundRect(x, 250, 30, 470, 8));
  }
  // Slats 54 tall at steps of 76 leave gaps of 22, through which the posts show.
  for (const y of [270, 346, 422]) slat(pen, y, 54);
}

function seat(pen: Pen): void {
  for (const [y, tall] of [
    [592, 26],
    [626, 34],
  ] as const)
    slat(pen, y, tall);
}

interface Coat {
  x: number;
  y: number;
  size: number;
  tilt: number;
  tones: Tones;
}

/** Draws a coat that sits upright without anybody in it. 0,0 is the middle of the collar. */
function coat(pen: Pen, { x, y, size, tilt, tones }: Coat): void {
  withSavedPen(pen, () => {
    // The tilt turns about a point 430 below the collar, near the seat, so a coat leans from its
    // lower end. The collar moves sideways by about 430 * sin(tilt): some 21 to the right for 0.05
    // and 39 to the left for -0.09, which brings the two coats closer together. Scaling comes
    // after this, so `size` doesn't move the pivot.
    pen.translate(x, y + 430);
    pen.rotate(tilt);
    pen.translate(0, -430);
    pen.scale(size, size);
    // Runs a drawing twice, first with -1 and then with 1, so where the halves meet, the half with
    // positive x lies on top.
    const side = (draw: (flip: 1 | -1) => void): void => ([-1, 1] as const).forEach(draw);
    // the lining in the collar
    cloth(
      pen,
      blob(['-58,0 0,34 58,0', '58,0 52,130 8,270', '8,270 -8,270', '-8,270 -52,130 -58,0']),
      { ...tones, base: mix(tones.base, '#241c3c', 0.72) },
      { from: -40, to: 300, folds: [['-20,60 -12,130 -6,220', 10, 0.5]] },
    );
    cloth(
      pen,
      blob(['-58,-4 -30,16 0,22 30,16 58,-4', '58,-4 44,34 0,52 -44,34 -58,-4']),
      { ...tones, base: mix(tones.base, tones.dark, 0.5) },
      { from: -20, to: 60 },
    );
    // the maker's label
    pen.fillStyle = '#efe6da';
    pen.fill(roundRect(-17, 26, 34, 15, 2));
    // Each front is written once for positive u and mirrored by `at`. The lower front edge reaches
    // u = -4, past the middle, so the halves overlap and no gap opens between them.
    side(flip => {
      // The outline gets this mapping as an argument, but the fold points must go through it by
      // hand, or the folds would stay on one side.
      const at = (u: number, v: number): readonly [number, number] => [u * flip, v];
      cloth(
        pen,
        blob(
          [
            '58,0 100,24 136,58 142,130',
            '142,130 128,240 134,340 146,420',
            '146,420 60,440 -4,432',
            '-4,432 -2,260 4,150',
            '4,150 30,80 58,0',
          ],
          at,
        ),
        tones,
        {
          from: 0,
          to: 440,
          folds: [
            [[at(120, 230), at(90, 262), at(40, 264)], 13, 0.55],
            [[at(112, 300), at(84, 350), at(80, 420)], 13, 0.5],
          ],
        },
      );
    });
    // A second pass, so that sleeves and lapels lie over both finished fronts.
    side(flip => {
      const at = (u: number, v: number): readonly [number, number] => [u * flip, v];
      // the sleeves, which lie in the lap
      cloth(
        pen,
        blob(
          [
            '104,26 146,56 168,130 176,250',
            '176,250 166,330 120,392 66,418',
            '66,418 40,376',
            '40,376 94,336 116,260',
            '116,260 108,150 104,26',
          ],
          at,
        ),
        tones,
        {
          from: 20,
          to: 420,
          folds: [
            [[at(174, 240), at(146, 262), at(118, 258)], 13, 0.6],
            [[at(150, 330), at(120, 322), at(104, 300)], 11, 0.55],
          ],
        },
      );
      drawSeam(pen, [at(54, 400), at(66, 396), at(82, 408)], tones);
      cloth(
        pen,
        blob(['44,-4 74,8 104,32', '104,32 112,86', '112,86 78,104', '78,104 86,124', '86,124 40,200 6,240', '6,240 20,110 44,-4'], at),
        tones,
        { from: -10, to: 240 },
      );
    });
    // Not mirrored: the buttons sit at x = 12, on the front that was painted last.
    for (const v of [272, 330]) drawButton(pen, [12, v], 8, cloths.gold);
  });
}

/** Draws a newspaper that covers both coats like a blanket. */
function newspaper(pen: Pen): void {
  const page = blob([
    '226,470 420,446 600,462 838,452',
    '838,452 866,560 858,668',
    '858,668 640,690 420,676 214,694',
    '214,694 204,580 226,470',
  ]);
  // The shadow settings are wanted for the page's fill alone. Restoring before the outline and the
  // print keeps those from casting shadows too.
  pen.save();
  pen.shadowColor = faded('#1d1838', 0.5);
  pen.shadowBlur = 16;
  pen.shadowOffsetY = 8;
  pen.fillStyle = gradient(pen, [200, 450], [860, 690], ['#fffdf6', '#f2ecdf', '#d6ccc8']);
  pen.fill(page);
  pen.restore();
  pen.lineWidth = 2;
  pen.strokeStyle = '#8a7c88';
  pen.stroke(page);
  write(pen, '月丘日报', 536, 500, { size: 46, font: fonts.serifBold, color: '#3c3654' });
  inkLine(pen, '246,530 540,524 838,528', 3, '#3c3654', { start: 1, end: 1 });
  for (let column = 0; column < 5; column++)
    for (let line = 0; line < 9; line++) {
      // Leaves the top of the middle column free for the picture drawn below. That ends at 622,
      // and the first line kept here starts near 546 + 6 * 14 + 2.7 = 633.
      if (column === 2 && line < 6) continue;
      // The sine shifts each column by less than 3, so the rows don't line up too neatly across
      // the page.
      const [x, y] = [250 + column * 118, 546 + line * 14 + Math.sin(column) * 3];
      pen.fillStyle = faded('#4a4462', 0.55);
      pen.fillRect(x, y, line % 4 === 3 ? 66 : 98, 4);
    }
  pen.fillStyle = gradient(pen, [480, 540], [590, 620], ['#c9c4dc', '#7c7698']);
  pen.fillRect(484, 544, 102, 78);
  pen.fillStyle = '#efeaf6';
  pen.fill(circle(560, 566, 11));
  for (const x of [430, 640]) inkLine(pen, `${x},452 ${x + 6},570 ${x - 2},684`, 4, faded('#8a7c88', 0.4), { start: 0.6, end: 0.6 });
}

function sign(pen: Pen): void {
  withSavedPen(pen, () => {
    pen.translate(930, 372);
    pen.rotate(0.06);
    // The string's ends lie at -52, just below the board's top edge at -54, so the board painted
    // next covers them.
    inkLine(pen, '-40,-52 0,-96 40,-52', 4, '#e8d8bc', { start: 1, end: 1 });
    pen.fillStyle = gradient(pen, [0, -54], [0, 50], ['#fff6e0', '#e8cfa4']);
    pen.fill(roundRect(-72, -54, 144, 104, 6));
    pen.lineWidth = 2.4;
    pen.strokeStyle = '#7a5438';
    pen.stroke(roundRect(-72, -54, 144, 104, 6));
    write(pen, '未干', 0, -18, { size: 46, font: fonts.brush, color: '#c0384c' });
    write(pen, '请等四个钟头', 0, 26, { size: 19, font: fonts.brush, color: '#4a3a5c' });
  });
}
