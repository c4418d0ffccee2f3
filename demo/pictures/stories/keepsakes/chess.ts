/** Chinese chess: boards and pieces. */
import { shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, inkLine, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { heroines } from '../../../figures/people';
import { drawHandAbove, handPoses, palmLines } from '../../../moments/hands';
import { sleeve } from '../../../moments/sleeve';
import { cloths } from '../../../figures/tones';
import { write } from '../../recipes/letters';
import { ink, objectShadow } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/** The pieces by the letters of a position. Capital letters are red, and below. */
const pieces: Readonly<Record<string, string>> = {
  ...{ R: '车', N: '马', B: '相', A: '仕', K: '帅', C: '炮', P: '兵' },
  ...{ r: '车', n: '马', b: '象', a: '士', k: '将', c: '炮', p: '卒' },
};

/** The distances between the lines of the board. */
const [across, down] = [42, 38.5];
/**
 * Turns a column from 0 to 8 and a row from 0 to 9 into a point measured from the middle of the
 * board, so the pen's origin must lie there. Row 0 is at the top. Column 6 and row 7 give (6 - 4)
 * * 42 = 84 and (7 - 4.5) * 38.5 = 96.25. Nothing checks the range.
 */
const at = (column: number, row: number): Point => [(column - 4) * across, (row - 4.5) * down];

/**
 * The letter must be a key of the table above, as its sign is looked up without a check. Its case
 * decides the colour.
 */
function piece(pen: Pen, [x, y]: Point, letter: string, radius = 18.4): void {
  turnedAt(pen, [x, y], 0, () => {
    // The measures below are written for a radius of 18.4, and this scale fits them to the wanted
    // one: a radius of 46 makes the disc, the ring and the sign 2.5 times as large.
    pen.scale(radius / 18.4, radius / 18.4);
    shadowed(pen, { color: faded('#2a1420', 0.65), blur: 5, down: 4 }, () => {
      pen.fillStyle = '#8a5834';
      pen.fill(circle(0, 1.8, 18.4));
    });
    // The face lies a little higher than the dark disc, which therefore shows as the side of the
    // piece: the disc ends 20.2 below the centre, the face 17.4.
    pen.fillStyle = roundGradient(pen, [-6, -8], 30, ['#fff2d4', '#f0d2a0', '#c99a64']);
    pen.fill(circle(0, -0.6, 18));
    const color = letter === letter.toUpperCase() ? '#b52a3c' : '#2c2a48';
    pen.lineWidth = 1.3;
    pen.strokeStyle = color;
    pen.stroke(circle(0, -0.6, 15));
    write(pen, pieces[letter]!, 0, 0, { size: 23, font: fonts.serifBold, color });
  });
}

/**
 * Serves both the wooden board and the palm, hence the free colour and width. Both stay set on the
 * pen afterwards.
 */
function grid(pen: Pen, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  const line = (from: Point, to: Point): void => {
    pen.beginPath();
    pen.moveTo(...from);
    pen.lineTo(...to);
    pen.stroke();
  };
  for (let row = 0; row < 10; row++) line(at(0, row), at(8, row));
  for (let column = 0; column < 9; column++) {
    // Columns 0 and 8 leave no remainder and run from top to bottom. The others stop at row 4 and
    // start again at row 5, which keeps the river open.
    const isEdge = column % 8 === 0;
    line(at(column, 0), at(column, isEdge ? 9 : 4));
    if (!isEdge) line(at(column, 5), at(column, 9));
  }
  // The crossed lines of the two palaces, between columns 3 and 5: rows 0 to 2 for black and rows
  // 7 to 9 for red.
  for (const row of [0, 7]) {
    line(at(3, row), at(5, row + 2));
    line(at(5, row), at(3, row + 2));
  }
}

/** Draws a board with a position: ten rows from black's side down, each with its pieces and, as digits, its empty points. */
function board(pen: Pen, position: string): void {
  const wood = roundRect(-200, -203, 400, 406, 12);
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [-200, -200], [200, 200], ['#d8a06a', '#b07a4c', '#7c4c34']);
    pen.fill(wood);
  });
  pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#f4d09a', '#e0b077', '#bd8552']);
  pen.fill(roundRect(-192, -195, 384, 390, 7));
  // A fixed seed gives the same grain at every drawing. Each line of the grain takes four numbers
  // in turn, so one more call in the loop would change all that follow.
  const random = seededRandom(3);
  for (let x = -186; x < 190; x += 8)
    inkLine(
      pen,
      `${x},-190 ${x + random() * 9},-60 ${x + random() * 9},70 ${x},190`,
      1 + random() * 2,
      faded('#6d4028', 0.06 + random() * 0.12),
      { start: 1, end: 1 },
    );
  grid(pen, '#6a3c2c', 1.7);
  // Height 0 is the middle of the river, between row 4 at -19.25 and row 5 at 19.25.
  for (const [name, x] of [
    ['楚河', -84],
    ['汉界', 84],
  ] as const)
    write(pen, name, x, 0, { size: 27, font: fonts.brush, color: faded('#6a3c2c', 0.85) });
  // A letter puts a piece on the current column and moves on by one, a digit skips that many
  // columns. In '2n1b2c1' the pieces land on columns 2, 4 and 7. Each row should add up to 9,
  // which nothing checks. Any other character makes the column NaN, and the later pieces of that
  // row lose their place. The pieces come last, as they must cover the lines.
  position.split('/').forEach((line, row) => {
    let column = 0;
    for (const letter of line)
      if (letter in pieces) piece(pen, at(column++, row), letter);
      else column += Number(letter);
  });
}

/** Red is to move. With the front rook three points ahead, 林知行 wins. */
const unfinished = 'r1bak4/4a4/2n1b2c1/p1p2Rp1p/9/4CR3/P1P3P1P/2N3r2/9/2BAKABN1';

/** The professor's game. His rook is drawn apart, as it never stands on its point. */
const withoutRook = '2bakab2/9/9/p3p3p/2n6/4P4/P7P/2N1C4/4A4/2BAK1B2';

export default {
  chess: pen => board(pen, unfinished),
  /** The box of a chess player. */
  chess_box: pen => {
    const box = roundRect(-170, -84, 340, 176, 14);
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-170, -84], [170, 92], ['#c98a5c', '#95583a', '#5c3026']);
      pen.fill(box);
    });
    pen.fillStyle = gradient(pen, [-160, -76], [160, 40], ['#e8b07c', '#bd7c50', '#8a5038']);
    pen.fill(roundRect(-160, -76, 320, 108, 9));
    inkLine(pen, '-170,44 0,45 170,44', 4, '#4a2420', { start: 1, end: 1 });
    write(pen, '象　棋', 0, -22, { size: 66, font: fonts.brush, color: '#4a2420' });
    // The clasp reaches from 30 to 64 and so bridges the dark seam at about 44. It has to be drawn
    // after the seam.
    pen.fillStyle = gradient(pen, [-16, 30], [16, 64], ['#fff3d2', '#e0b870', '#a87a40']);
    pen.fill(roundRect(-16, 30, 32, 34, 6));
  },
  /** A game that nobody may touch, below the glass cover of a cake. */
  chess_covered: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 30], ['#6a2f48', '#c8744c']);
      pen.fillRect(-200, -200, 400, 240);
      // The table starts at 20 while the wall ends at 40, so the two overlap and leave no gap.
      pen.fillStyle = gradient(pen, [0, 20], [0, 190], ['#b04a5c', '#5c2038']);
      pen.fillRect(-200, 20, 400, 180);
      pen.translate(0, -2);
      // Set after the background, so that the board and its cover shrink while the wall and the
      // table still fill the picture.
      pen.scale(0.8, 0.8);
      turnedAt(pen, [0, 78], 0, () => {
        // Squeezing the height far more than the width makes the board seem to lie flat on the
        // table: 400 by 406 becomes 296 by about 110.
        pen.scale(0.74, 0.27);
        board(pen, unfinished);
      });
      const glass = shape('M -186,112 C -190,-40 -130,-122 0,-124 C 130,-122 190,-40 186,112 C 130,172 -130,172 -186,112 Z');
      // The glass is almost clear and goes over the finished board, so the pieces shine through
      // it.
      pen.fillStyle = gradient(pen, [-186, -120], [186, 120], [faded('#ffffff', 0.34), faded('#cfdcff', 0.1), faded('#ffffff', 0.24)]);
      pen.fill(glass);
      pen.lineWidth = 4;
      pen.strokeStyle = faded('#f4f2ff', 0.85);
      pen.stroke(glass);
      inkLine(pen, '-150,70 -146,-20 -92,-82', 13, faded('#ffffff', 0.7));
      pen.fillStyle = roundGradient(pen, [-6, -150], 26, ['#ffffff', '#e8d8ff', '#a99cc8']);
      pen.fill(circle(0, -142, 20));
    }),
  /** A child with an ice lolly has beaten a grown man. */
  chess_lost: pen => {
    // Red has nothing left but its general, and a black rook stands on the point right before it.
    board(pen, '3k5/9/9/9/9/9/4r4/3n5/4r4/4K4');
    // The stick is drawn first, since its upper end, from 60 to 74, has to vanish behind the ice.
    turnedAt(pen, [118, 44], 28, () => {
      pen.fillStyle = gradient(pen, [-9, 0], [9, 0], ['#fff0d0', '#d8a870']);
      pen.fill(roundRect(-9, 60, 18, 82, 9));
      const ice = shape(
        'M -44,66 L -44,-46 Q -44,-92 0,-92 Q 20,-92 30,-80 Q 22,-62 44,-50 L 44,66 Q 44,74 36,74 L -36,74 Q -44,74 -44,66 Z',
      );
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-44, -90], [44, 74], ['#ffd8e4', '#f58fa8', '#c9506c']);
        pen.fill(ice);
      });
      pen.lineWidth = 2.4;
      pen.strokeStyle = '#8a2f4c';
      pen.stroke(ice);
      for (const x of [-16, 14]) inkLine(pen, `${x},-52 ${x},0 ${x},52`, 8, faded('#ffffff', 0.5));
    });
  },
  // The lower five rows mirror the upper five in capital letters.
  chess_start: pen => board(pen, 'rnbakabnr/9/1c5c1/p1p1p1p1p/9/9/P1P1P1P1P/1C5C1/9/RNBAKABNR'),
  /** Red's horses and elephants have changed their places. */
  chess_wrong: pen => board(pen, 'rnbakabnr/9/1c5c1/p1p1p1p1p/9/9/P1P1P1P1P/1C5C1/9/RBNAKANBR'),
  /** The same rook one move before: it stands beside its point. */
  chess_beside: pen => {
    board(pen, withoutRook);
    // The point at column 6 and row 7 is empty in this position. Adding 21, half the distance
    // between two columns, leaves the rook midway to the next line. The tilt is set here because a
    // piece is drawn upright by itself, and the piece then sits at the new origin.
    turnedAt(pen, [at(6, 7)[0] + 21, at(6, 7)[1] - 9], -14, () => piece(pen, [0, 0], 'R', 22));
  },
  /** A rook from a hand that shakes has landed on the general. */
  chess_shaken: pen => {
    board(pen, withoutRook);
    // The general stands at column 4 of row 0. The rook's centre is only about 19 away from his,
    // so it covers much of him, and it must be drawn after the board.
    turnedAt(pen, [at(4, 0)[0] + 13, at(4, 0)[1] + 14], 17, () => piece(pen, [0, 0], 'R', 22));
  },
  /** The game, drawn on the heroine's palm. Her scar is the river. */
  chess_palm: pen => {
    throughLens(pen, () =>
      turnedAt(pen, [-8, 134], 0, () => {
        // The negative factor swaps left and right, which mirrors the hand. The widths of the palm
        // lines grow by 2.8 as well.
        pen.scale(-2.8, 2.8);
        const [{ face }] = heroines;
        drawHandAbove(pen, handPoses.palm, face.skin, 1);
        for (const line of palmLines) inkLine(pen, line, 1.2, faded(face.skin.deep, 0.5));
        sleeve(pen, cloths.white, cloths.white, 0.9);
      }),
    );
    // The saved pen keeps the shift and the scale of the small board away from the scar, which is
    // drawn in the measures of the picture.
    withSavedPen(pen, () => {
      pen.translate(2, 12);
      pen.scale(0.56, 0.52);
      grid(pen, faded(ink, 0.75), 2.6);
      // Columns and rows count as on the wooden board. With a radius of 25 these pieces are wider
      // than the distance between two lines, so pieces on neighbouring points would overlap.
      for (const [column, row, letter] of [
        [4, 0, 'k'],
        [1, 2, 'r'],
        [6, 3, 'n'],
        [4, 7, 'K'],
        [7, 6, 'R'],
        [2, 8, 'N'],
      ] as const) {
        const [x, y] = at(column, row);
        pen.fillStyle = '#fff0e4';
        pen.fill(circle(x, y, 25));
        const color = letter === letter.toUpperCase() ? '#b52a3c' : '#2c2a78';
        pen.lineWidth = 3;
        pen.strokeStyle = color;
        pen.stroke(circle(x, y, 25));
        write(pen, pieces[letter]!, x, y + 1, { size: 38, font: fonts.brush, color });
      }
    });
    // The scar is a wide reddish line with a thin pale one on top, in this order. After the shift
    // and the scale above, the river lies between heights of about 2 and 22, and the scar stays
    // within it.
    for (const [wide, color] of [
      [11, faded('#c9707c', 0.75)],
      [4.6, '#fff4f0'],
    ] as const)
      inkLine(pen, '-100,20 -40,8 30,14 96,6', wide, color);
  },
  /** A washed sleeve, out of which two rooks fall. */
  chess_rooks: pen => {
    throughLens(pen, () =>
      turnedAt(pen, [-42, -34], -142, () => {
        pen.scale(1.6, 1.6);
        // This shift counts in scaled units along the turned sleeve, so 60 moves it by 96.
        pen.translate(0, -60);
        sleeve(pen, cloths.white, cloths.white, 1.1, 300);
      }),
    );
    // The rooks follow after the sleeve and therefore lie over it.
    for (const [x, y, tilt] of [
      [44, 36, -16],
      [92, 116, 13],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => piece(pen, [0, 0], 'R', 46));
  },
} satisfies Keepsakes;
