/** The objects on the cards of the later cases, each centred at 0,0. */
import { blurred, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, type Stop } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { body, brightPaper, steel, wood, woodLine } from './goodsDrawing';

/**
 * Three stops from light to dark. `body` spreads them from the upper left to the lower right
 * corner of a form's bounds, so the first is the lit side.
 */
const stone: readonly Stop[] = ['#eceaf8', '#a9a5cc', '#6a6698'];
const stoneLine = '#3a3766';
const brass: readonly Stop[] = ['#fff0c8', '#e0ac58', '#9a6630'];
const brassLine = '#5f3c1c';

/** Draws a key with its bow at 0,0. */
function key(pen: Pen, x: number, y: number, turn: number, stops: readonly Stop[] = brass): void {
  // The key is built hanging straight down from its bow and then turned, in radians, about the
  // bow's centre. A positive turn swings the tip to the left: 1.5 puts it about 44 points beside
  // the bow. Saving the pen keeps one key's shift and turn from adding to the next.
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.rotate(turn);
    body(pen, shape('M -3,8 L 3,8 L 3,38 L 12,38 L 12,32 L 8,32 L 8,28 L 3,28 L 3,44 L -3,44 Z'), stops, brassLine);
    // The bow follows the shank because its radius of 10 hides the shank's straight top edge at y
    // 8.
    body(pen, circle(0, 0, 10), stops, brassLine);
    pen.fillStyle = faded('#3a2418', 0.75);
    pen.fill(circle(0, -1, 4));
  });
}

/** An earthenware jar with a lid. */
function jar(pen: Pen, x: number, y: number, size: number): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    // The scale also applies to the outline of 2 points that `body` strokes, so a jar of size 0.8
    // gets a line of 1.6.
    pen.scale(size, size);
    const belly = shape('M -20,-24 C -40,-10 -38,26 -24,40 L 24,40 C 38,26 40,-10 20,-24 Z');
    body(pen, belly, ['#e0a078', '#9a5a48', '#54303c'], '#33202c', () => {
      inkLine(pen, '-34,4 0,12 34,4', 4, faded('#33202c', 0.35));
      inkLine(pen, '-26,-8 -30,8 -24,28', 6, faded('#ffffff', 0.35));
    });
    // The lid must follow the belly, since it hides the straight upper edge at y -24; the knob
    // then overlaps the lid.
    body(pen, ellipse(0, -25, 26, 8), ['#f0c09a', '#a86850'], '#33202c');
    body(pen, ellipse(0, -31, 7, 5), ['#f0c09a', '#a86850'], '#33202c');
  });
}

/**
 * `satisfies` gives every arrow function its `pen` type yet keeps the exact keys, so a lookup by a
 * wrong name fails to compile.
 */
export const laterCaseThings = {
  /** Jars of pickles. */
  pickleJars: pen => {
    // Later jars cover earlier ones, so the order runs from back to front: the feet stand at y 20,
    // 40 and about 57.
    jar(pen, 46, -12, 0.8);
    jar(pen, -40, 0, 1);
    jar(pen, 18, 14, 1.08);
  },
  /** A wide cupboard with one door open, and a coat hanger on each side. */
  cupboard: pen => {
    body(pen, roundRect(-104, -150, 208, 300, 6), wood, woodLine);
    body(pen, roundRect(-112, -162, 224, 18, 5), wood, woodLine);
    body(pen, roundRect(-92, -132, 184, 212, 3), ['#6a4038', '#4a2c30', '#331f28'], woodLine);
    inkLine(pen, '-92,-112 0,-112 92,-112', 4, '#e0ac58', { start: 1, end: 1 });
    // `half` is how far each arm reaches from the hook, which starts on the rail at y -112. With x
    // -54 and `half` 24 the arms run from -78 to -30, exactly the shoulders of the dress drawn
    // below, so change the two together.
    const hanger = (x: number, half: number): void => {
      inkLine(pen, `${x},-112 ${x + 4},-104 ${x},-98`, 2.6, '#e6ebfa', { start: 1, end: 1 });
      body(
        pen,
        shape(`M ${x},-99 L ${x + half},-82 L ${x + half - 3},-77 L ${x},-91 L ${x - half + 3},-77 L ${x - half},-82 Z`),
        brass,
        brassLine,
      );
    };
    hanger(-54, 24);
    hanger(46, 34);
    body(
      pen,
      shape('M -78,-80 L -30,-80 C -26,-50 -20,-10 -16,30 L -92,30 C -86,-10 -82,-50 -78,-80 Z'),
      ['#ffc9d6', '#e0789a', '#94406a'],
      '#5a2044',
    );
    body(pen, roundRect(-92, 92, 184, 44, 3), wood, woodLine);
    body(pen, circle(0, 112, 5), brass, brassLine);
  },
  /** A wash basin full of keys. */
  basinOfKeys: pen => {
    // The far inside of the basin comes first, then the keys, then the front wall, which hides
    // whatever part of a key hangs below the lip. In another order the keys would not seem to lie
    // inside.
    body(pen, ellipse(0, -8, 66, 22), ['#8fa0c8', '#4a5688'], '#2a3260');
    // Only the turns 1.5 and 1.9 exceed 1, so two keys are steel and four brass. Negative turns
    // give brass however large they are.
    for (const [x, y, turn] of [
      [-34, -16, -1.2],
      [30, -20, 1.5],
      [-8, -26, 0.5],
      [10, -12, -2],
      [-20, -8, 1.9],
      [38, -10, 0.9],
    ] as const)
      key(pen, x, y, turn, turn > 1 ? steel : brass);
    const rim = 'M -66,-8 C -62,14 62,14 66,-8 L 50,36 Q 46,42 38,42 L -38,42 Q -46,42 -50,36 Z';
    body(pen, shape(rim), ['#ffffff', '#e3e6f6', '#9aa4cc'], '#4c5688', () => {
      inkLine(pen, '-64,4 0,21 64,4', 3, '#6f8fe0');
      inkLine(pen, '-44,12 -40,24 -34,34', 5, faded('#ffffff', 0.9));
    });
  },
  /** A poster that looks for a person, without a portrait: a tune and a puddle. */
  missingPerson: pen =>
    withSavedPen(pen, () => {
      pen.rotate(-0.08);
      body(pen, polygon('-44,-52 42,-53 44,54 -43,55'), brightPaper, '#8a6a4c');
      write(pen, '寻人', 0, -35, { size: 22, font: fonts.serifBold, color: '#a8483f' });
      pen.fillStyle = '#4a3f86';
      for (const [x, y] of [
        [-24, 9],
        [-2, 1],
      ] as const) {
        pen.fill(ellipse(x, y, 6, 4.6, -0.4));
        inkLine(pen, `${x + 5},${y - 1} ${x + 5},${y - 12} ${x + 5},${y - 22}`, 2.2, '#4a3f86', { start: 1, end: 1 });
      }
      // The beam joins the tops of the two stems, which stand 5 right of each note head and end 22
      // above it: -24,9 gives -19,-13 and -2,1 gives 3,-21. Moving a head means moving these
      // points too.
      inkLine(pen, '-19,-13 -8,-17 3,-21', 5, '#4a3f86', { start: 1, end: 1 });
      body(pen, ellipse(0, 36, 27, 8), ['#d6ecff', '#84aee8'], '#4f72b8');
      for (const line of ['-12,28 -15,22 -20,20', '0,26 0,19 0,15', '12,28 15,22 20,20']) inkLine(pen, line, 2.4, '#4f72b8', { start: 1 });
    }),
  /** A gravestone on which the dead man asks for five more minutes, with a pot of flowers that rings. */
  sleepersGrave: pen => {
    const front = 'M -54,70 L -54,-34 C -54,-74 54,-74 54,-34 L 54,70 Z';
    body(pen, shape(front), stone, stoneLine, () => inkLine(pen, '-44,56 -46,-20 -30,-50', 5, faded('#ffffff', 0.6)));
    ['再睡', '五分钟'].forEach((line, i) => write(pen, line, 0, -38 + i * 25, { size: 21, font: fonts.serifBold, color: '#3a3766' }));
    body(pen, roundRect(-66, 66, 132, 16, 4), stone, stoneLine);
    for (const [x, y, turn] of [
      [-13, 27, -0.4],
      [2, 19, 0.1],
      [16, 28, 0.5],
    ] as const) {
      // Each stem starts at y 48, below the pot's upper edge at 44, so the pot has to be drawn
      // after the flowers to hide where the stems meet.
      inkLine(pen, `0,48 ${x / 2},36 ${x},${y}`, 3, '#4a7a5c', { start: 1, end: 1 });
      withSavedPen(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        for (let i = 0; i < 9; i++) {
          // The turns add up, 40 degrees for each petal, and the ninth brings the pen back to
          // where it began. The disc drawn afterwards covers the inner ends of the petals.
          pen.rotate((Math.PI * 2) / 9);
          body(pen, ellipse(0, -5.5, 2.6, 5), ['#fff6d0', '#f0b95f'], '#a86a30');
        }
        pen.fillStyle = '#a86a30';
        pen.fill(circle(0, 0, 2.6));
      });
    }
    body(pen, polygon('-19,44 19,44 14,72 -14,72'), ['#f0a888', '#b4604c', '#74343c'], '#4a2030');
    // `side` mirrors the marks to the left and right of the pot. The distance of y from 58 makes
    // them fan out: the mark at 46 ends at 42, the one at 58 stays level, and the one at 70 ends
    // at 74.
    for (const side of [-1, 1])
      for (const [x, y] of [
        [27, 46],
        [29, 58],
        [26, 70],
      ] as const)
        inkLine(pen, `${side * x},${y} ${side * (x + 6)},${y - 1 + (y - 58) / 6} ${side * (x + 12)},${y + (y - 58) / 3}`, 3, '#ffd48a', {
          start: 1,
          end: 1,
        });
  },
  /** An old well that steams and gives advice. */
  answeringWell: pen => {
    body(pen, ellipse(0, 0, 74, 22), ['#c9c4e6', '#8a84b8'], stoneLine);
    body(pen, ellipse(0, 1, 56, 14), ['#141232', '#3a3470'], stoneLine);
    glow(pen, [0, 0], 50, '#ffb870', 0.7);
    // The upper edge sags to about y 22 in the middle, which matches the lowest point of the outer
    // ellipse, so wall and rim join without a gap. The wall also covers the lower part of the
    // glow.
    const wall = 'M -74,0 C -70,29 70,29 74,0 L 70,56 C 60,80 -60,80 -70,56 Z';
    body(pen, shape(wall), stone, stoneLine, () => {
      // The second number shifts the upright joints by half of their spacing of 28: the first row
      // has them at -56, -28, 0, 28 and 56, the second at -42, -14, 14 and 42. Clipping to the
      // wall trims the ends.
      for (const [y, from] of [
        [34, 0],
        [54, 14],
      ] as const) {
        inkLine(pen, `-76,${y - 16} 0,${y + 6} 76,${y - 16}`, 2.4, faded(stoneLine, 0.55), { start: 1, end: 1 });
        for (let x = from - 56; x < 70; x += 28)
          inkLine(pen, `${x},${y - 22} ${x},${y - 10} ${x},${y + 2}`, 2, faded(stoneLine, 0.4), { start: 1, end: 1 });
      }
    });
    blurred(pen, 4, () => {
      for (const [line, width] of [
        ['-20,-2 -34,-40 -12,-76 -30,-120', 15],
        ['14,-2 30,-34 10,-70 26,-108', 18],
        ['-2,0 6,-30 -8,-56 2,-84', 12],
      ] as const)
        inkLine(pen, line, width, faded('#ffffff', 0.42));
    });
  },
} satisfies Record<string, (pen: Pen) => void>;
