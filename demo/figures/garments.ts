/**
 * A garment is drawn over whatever the person already wears. An outfit is a list of them (outfits.ts), so a new look is
 * mostly a new list; a new garment is a function here that takes its colours first.
 */
import type { Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { crescent, ellipse, heart, inkLine, pointsOf, spark, star, type Line, type Path2D } from '../draw/curves';
import { gradient } from '../draw/light';
import { cloth, drawButton, drawSeam, sides, type Cut, type Fold, type Side } from './cloth';
import { cloths, type Tones } from './tones';

/**
 * The colours are bound when the garment is made, while the pen and the body arrive with the cut,
 * so one garment in an outfit serves both bodies.
 */
export type Garment = (cut: Cut) => void;

/** The outline of the torso, from the neck over the shoulder and down the side. The sleeve lies over the shoulder's end. */
const shoulder = '38,264 56,279 84,290 116,299 136,316 143,346 138,382 120,412';
/**
 * It begins at 120,412, exactly where the shoulder ends, so the two can follow each other in one
 * outline.
 */
const flank = '120,412 112,470 101,536 100,600 106,680 113,760 118,840 124,960';
/**
 * Points less than 10 above the hem, or below it, are dropped so that the line does not bend
 * sharply just before its end. For a hem at 700 the last point kept is 106,680, and 107.8,700 is
 * added.
 */
const flankDownTo = (hem: number): Line => [...pointsOf(flank).filter(([, y]) => y < hem - 10), [hemWidth(hem), hem]];
/**
 * A straight line that roughly follows the flank: 100 wide at 600 and 112.48 at 760. Outlines that
 * go on from a hem use nearly the same numbers, such as 108,700 in the shirt.
 */
const hemWidth = (hem: number): number => 100 + (hem - 600) * 0.078;

/** From where to where the body turns away from the light. */
const girth = ({ at }: Cut): readonly [number, number] => [at(-120, 480)[0], at(122, 480)[0]];

/**
 * Each fold starts near the flank and runs inwards, on both sides. Garments that end at different
 * heights share them, so a change here shows on shirts, jumpers, tees and jackets alike.
 */
const waistFolds = ({ on }: Cut): Fold[] =>
  sides.flatMap((side): Fold[] => [
    [on(side, '114,424 88,462 54,468'), 8, 0.5],
    [on(side, '104,500 78,520 44,512'), 8, 0.5],
    [on(side, '100,560 80,562 56,542'), 7, 0.45],
    [on(side, '108,690 90,644 80,592'), 7, 0.35],
  ]);

/**
 * The top at 690 reaches 10 above the shirt's hem, which leaves no gap at the waist. The inner
 * edge meets the middle at 830, where the legs part.
 */
export const trousers =
  (tones: Tones): Garment =>
  ({ pen, pair, on }) => {
    const creases = sides.flatMap((side): Fold[] => [[on(side, '104,930 70,950 40,944'), 7, 0.4]]);
    cloth(pen, pair('0,690 105,690', '105,690 108,800 108,900 106,1010', '8,1010 4,900 0,830'), tones, {
      from: 700,
      to: 1000,
      folds: creases,
    });
  };

/** Down to the given height, in pleats. */
export const skirt =
  (tones: Tones, hem = 800): Garment =>
  ({ pen, pair, at }) => {
    // The pleats fan out with the cloth. The outermost goes from 79.2 at 560 over 96.8 at 660 to
    // 132 at the hem, inside the skirt's edge at 156.
    const pleats = [-88, -54, -18, 18, 54, 88].map((x): Fold => [[at(x * 0.9, 560), at(x * 1.1, 660), at(x * 1.5, hem)], 12, 0.6]);
    // The sides pass fixed points down to 136,720, so a hem has to lie below that or the outline
    // would turn back on itself.
    cloth(pen, pair('0,540 102,536', `102,536 118,620 136,720 156,${hem}`, `156,${hem} 80,${hem + 10} 0,${hem + 12}`), tones, {
      from: 540,
      to: hem,
      folds: pleats,
    });
    // The waistband comes last because it covers the upper edge of the skirt.
    cloth(pen, pair('0,530 104,526', '104,526 104,554', '104,554 50,562 0,564'), tones, { from: 500, to: 620 });
  };

/** Bare legs, or stockings. */
export const legs =
  (tones: Tones): Garment =>
  ({ pen, pair }) =>
    cloth(pen, pair('0,700 96,700', '96,700 96,800 84,900 72,1010', '18,1010 10,900 6,800'), tones, { from: 700, to: 1000 });

export const shirt =
  (tones: Tones, { open = false } = {}): Garment =>
  cut => {
    const { pen, pair, piece, at } = cut;
    // The height at which the front edges meet in the middle. The seam starts here and the buttons
    // 40 below, so both follow when the collar is open.
    const throat = open ? 372 : 316;
    cloth(pen, pair(open ? '0,372 22,320 34,262' : '0,316 20,300 34,262', shoulder, flankDownTo(700), '108,700 0,704'), tones, {
      round: girth(cut),
      folds: waistFolds(cut),
    });
    drawSeam(pen, [at(0, throat), at(0, 540), at(0, 700)], tones);
    // A closed shirt has seven buttons, from 356 to 680, and an open one six, from 412 to 682.
    // They sit 6 beside the seam.
    for (let y = throat + 40; y < 690; y += 54) drawButton(pen, at(6, y), 3.4, cloths.white);
    // Each line starts about where the one before it ends, and the last returns to the first
    // point, which closes the collar's outline.
    const collar = open
      ? ['33,244 45,254 62,284', '62,284 58,332', '60,332 2,374', '2,374 22,320 33,244']
      : ['33,246 45,258 60,286', '60,286 37,346', '37,346 0,316', '0,316 20,300 33,246'];
    // The collar is laid over the neck edge after the body of the shirt. Only the near side, where
    // side is positive, gets a shade.
    for (const side of sides)
      cloth(pen, piece(side, ...collar), tones, {
        from: 250,
        to: 370,
        shades: side > 0 ? [[piece(1, '40,260 74,290 50,350', '40,260'), 0.45, 5]] : [],
      });
  };

export const tie =
  (tones: Tones): Garment =>
  ({ pen, pair, at }) => {
    cloth(pen, pair('0,336 10,338', '10,338 17,482', '17,482 0,504'), tones, {
      from: 330,
      to: 500,
      folds: [[[at(9, 356), at(0, 400), at(5, 460)], 5]],
      line: 1.7,
    });
    pen.fillStyle = faded(tones.light, 0.6);
    // The stars alternate between 4 left and 4 right of the middle, 25 apart from 362 to 462, and
    // so end above the tie's tip at 504.
    for (let i = 0; i < 5; i++) pen.fill(star(...at(i % 2 ? 4 : -4, 362 + i * 25), 3.4));
    // The knot is drawn after the blade, because it reaches down to 345 and hides the blade's
    // upper edge at 336.
    cloth(pen, pair('0,314 13,316', '13,316 9,344', '9,344 0,345'), tones, { from: 300, to: 350, line: 1.7 });
  };

/** A ribbon at the throat, tied to a bow. */
export const bow =
  (tones: Tones): Garment =>
  ({ pen, piece, on, at }) => {
    // On each side the hanging end comes before the loop, so that the loop lies over the place
    // where the end begins.
    for (const side of sides) {
      cloth(pen, piece(side, '0,326 14,366 38,408', '38,408 16,400', '16,400 4,420', '4,420 0,360 0,326'), tones, {
        from: 320,
        to: 420,
        line: 1.7,
      });
      cloth(pen, piece(side, '0,324 18,302 54,296 62,312', '62,312 60,338 44,346 18,338 0,326'), tones, {
        from: 296,
        to: 350,
        line: 1.7,
        folds: [[on(side, '6,325 26,322 42,326'), 6, 0.7]],
      });
    }
    // The knot goes on last and hides the point where the two loops meet.
    drawButton(pen, at(0, 326), 8, cloths.gold);
  };

export const waistcoat =
  (tones: Tones): Garment =>
  cut => {
    const { pen, pair, at } = cut;
    // The neckline comes to its point at 476 in the middle. The armhole starts at 62,296, well
    // inside the shoulder, so that the shirt shows beside it. Below, the front ends in two points
    // at 742, with the middle back up at 716.
    cloth(pen, pair('0,476 38,414 70,300', '62,296 74,340 84,392 112,424', flankDownTo(716), '108,716 22,742', '22,742 0,716'), tones, {
      from: 360,
      to: 740,
      round: girth(cut),
    });
    // Four buttons, from 504 to 654; the first sits below the point of the neckline.
    for (let y = 504; y < 700; y += 50) drawButton(pen, at(0, y), 4.6, cloths.gold);
  };

export const turtleneck =
  (tones: Tones): Garment =>
  cut => {
    const { pen, pair, at } = cut;
    cloth(pen, pair('0,286 38,270', shoulder, flankDownTo(760), '112,760 0,764'), tones, { round: girth(cut), folds: waistFolds(cut) });
    // The ribs draw in with the waist: the outermost goes from 78 to 71.76 at 540 and back. They
    // stop at 752, short of the hem at 760.
    for (const x of [-78, -48, -18, 18, 48, 78]) inkLine(pen, [at(x, 330), at(x * 0.92, 540), at(x, 752)], 2.4, faded(tones.dark, 0.35));
    // The collar is drawn last, since it reaches down to 308 and has to cover the neck edge of the
    // body at 286.
    cloth(pen, pair('0,252 34,240', '34,240 38,262 46,284', '46,284 24,302 0,308'), tones, {
      from: 230,
      to: 310,
      folds: [[[at(-36, 264), at(0, 280), at(36, 266)], 5, 0.6]],
    });
  };

export const tee =
  (tones: Tones, print?: Garment): Garment =>
  cut => {
    const { pen, pair, on, at } = cut;
    // The first point of the shoulder, 38,264, is left out because the neck of a tee is wider and
    // joins the shoulder at 56,279.
    cloth(pen, pair('0,334 30,322 52,278', pointsOf(shoulder).slice(1), flankDownTo(760), '112,760 0,764'), tones, {
      round: girth(cut),
      folds: waistFolds(cut),
    });
    // The far half is written from the shoulder inwards and the near half outwards, so the three
    // parts make one unbroken line. It runs 10 below the neck edge in the middle.
    inkLine(pen, [...on(-1, '59,284 35,330'), at(0, 344), ...on(1, '35,330 59,284')], 2, faded(tones.dark, 0.9), { start: 0.5, end: 0.5 });
    // The print gets the same cut and comes last, so it lies on the finished cloth.
    print?.(cut);
  };

/** The sign of the band that 陆小川 plays in. */
export const moonPrint: Garment = ({ pen, at }) => {
  pen.fillStyle = cloths.violet.base;
  pen.fill(crescent(...at(-6, 424), 28));
  for (const [x, y, size] of [
    [32, 402, 8],
    [26, 440, 5],
    [46, 424, 4],
  ] as const)
    pen.fill(star(...at(x, y), size));
};

interface JacketOptions {
  hem?: number;
  /** How far each front edge is from the middle at the chest, at the waist and at the hem. */
  open?: readonly [chest: number, waist: number, hem: number];
  /**
   * Knitted gives a light border along the front edge in place of lapels, and the neck starts
   * further out.
   */
  front?: 'notched' | 'broad' | 'knitted';
  /**
   * The tones of the jacket unless given; a knitted front does not use them.
   */
  lapels?: Tones;
  /**
   * Without tones no buttons are drawn.
   */
  buttons?: Tones;
}

export const jacket =
  (
    tones: Tones,
    { hem = 800, open: [chest, waist, bottom] = [64, 14, 46], front = 'notched', lapels = tones, buttons }: JacketOptions = {},
  ): Garment =>
  cut => {
    const { pen, piece, at } = cut;
    // The distance at the waist alone decides whether the jacket counts as closed. The usual 14
    // does, which puts the end of the lapels at 570 instead of 500 and leaves one button instead
    // of three.
    const closed = waist < 30;
    const low = closed ? 570 : 500;
    const knitted = front === 'knitted';
    // The front edge from the hem up to the neck. With the usual options it passes 46,810, 30,685,
    // 14,570, 39,420 and 64,330 and ends at 38,264, the first point of the shoulder, which closes
    // the outline. A positive inwards moves it away from the middle, into the cloth.
    const edge = (inwards = 0): Line =>
      `${bottom + inwards},${hem + 10} ${(bottom + waist) / 2 + inwards},${(hem + low) / 2} ${waist + inwards},${low} ${(chest + waist) / 2 + inwards},420 ${chest + inwards},330 ${knitted ? `${56 + inwards},${279 + inwards / 3}` : '38,264'}`;
    for (const side of sides) {
      // A knitted edge lies open round the neck, a collar stands up at it.
      const half = piece(
        side,
        pointsOf(shoulder).slice(knitted ? 1 : 0),
        flankDownTo(hem),
        `${hemWidth(hem)},${hem} ${bottom},${hem + 10}`,
        edge(),
      );
      cloth(pen, half, tones, { folds: waistFolds(cut), round: girth(cut) });
      // The border lies between the edge and the same edge moved by 14. The second is reversed so
      // that the outline goes up one and down the other; otherwise it would cross itself.
      if (front === 'knitted') cloth(pen, piece(side, edge(), pointsOf(edge(14)).toReversed()), { ...tones, base: tones.light });
      else cloth(pen, lapel(cut, side, front, `${waist},${low}`), lapels, { from: 240, to: 620 });
    }
    if (!buttons) return;
    // A closed jacket has its button at 594, an open one at 510, 576 and 642. They are on the near
    // half only, 8 in from the front edge.
    for (const y of closed ? [low + 24] : [low + 10, low + 76, low + 142]) drawButton(pen, at(waist + 8, y), 6, buttons);
  };

/**
 * The end is the point of the front edge at the waist, so the lapel tapers to where the jacket
 * closes. The short step back towards the middle, from 101,368 to 82,373 in the notched kind,
 * makes the notch.
 */
function lapel({ piece }: Cut, side: Side, kind: 'notched' | 'broad', end: string): Path2D {
  return kind === 'broad'
    ? piece(
        side,
        '39,250 66,264 94,288',
        '94,288 116,340',
        '116,340 84,366',
        '84,366 96,386',
        `96,386 72,450 ${end}`,
        `${end} 46,390 39,250`,
      )
    : piece(
        side,
        '39,256 62,278 90,291',
        '90,291 101,368',
        '101,368 82,373',
        '82,373 92,391',
        `92,391 66,484 ${end}`,
        `${end} 48,400 39,256`,
      );
}

/** Wound round the neck once, one end in front. */
export const scarf =
  (tones: Tones): Garment =>
  ({ pen, pair, piece, on }) => {
    // The hanging end is drawn before the loop, which then covers its upper edge at about 326.
    const end = piece(1, '22,330 56,322', '56,322 66,400 62,500', '62,500 26,506', '26,506 30,420 22,330');
    cloth(pen, end, tones, { from: 300, to: 520, folds: [[on(1, '40,334 46,400 42,470'), 8, 0.5]] });
    // Six threads, from 29 to 59, start at the scarf's lower edge and hang down to about 522.
    for (let x = 29; x < 62; x += 6) inkLine(pen, on(1, `${x},504 ${x + 1},522`), 2.6, tones.dark, { start: 1, end: 0.6 });
    const loop = pair('0,262 40,246 66,262', '66,262 78,292 62,326 30,346', '30,346 0,350');
    cloth(pen, loop, tones, {
      from: 240,
      to: 360,
      folds: [
        [on(1, '72,284 34,312 -10,316'), 10, 0.6],
        [on(-1, '74,276 40,296 6,300'), 9, 0.5],
        [on(-1, '66,318 34,330 4,332'), 8, 0.5],
      ],
    });
  };

export const apron =
  (tones: Tones): Garment =>
  ({ pen, pair, on, at }) => {
    // The wide dark line goes under the narrower one in the cloth's colour, which leaves a rim of
    // 1.75 on either side. The bib comes afterwards and covers the lower ends of the straps.
    for (const side of sides) inkLine(pen, on(side, '40,268 46,320 52,384'), 12, tones.line, { start: 1, end: 1 });
    for (const side of sides) inkLine(pen, on(side, '40,268 46,320 52,384'), 8.5, tones.base, { start: 1, end: 1 });
    cloth(pen, pair('0,384 60,378', '60,378 70,470 100,560', '100,560 112,700 114,850', '114,850 50,864 0,866'), tones, {
      from: 370,
      to: 860,
      folds: [
        [on(1, '98,566 60,586 20,580'), 8, 0.5],
        [on(-1, '98,566 60,590 24,586'), 8, 0.5],
      ],
    });
    cloth(pen, pair('0,640 56,640', '56,640 58,728', '58,728 0,732'), tones, { from: 600, to: 760 });
    pen.fillStyle = tones.light;
    pen.fill(heart(...at(0, 440), 34));
  };

export const headphones =
  (tones: Tones): Garment =>
  ({ pen, on, at }) => {
    // One line from the far side through the middle to the near side, so that the band has no
    // joint at 350.
    const band = [...on(-1, '52,270 46,326'), at(0, 350), ...on(1, '46,326 52,270')];
    for (const [width, color] of [
      [17, tones.line],
      [13, tones.base],
      [4, tones.light],
    ] as const)
      inkLine(pen, band, width, color, { start: 1, end: 1 });
    // The cups come after the band to hide its ends. Each is a white cushion with a smaller
    // coloured cap on it, and the tilt changes sign with the side.
    for (const side of sides) {
      const [x, y] = at(54 * side, 286);
      cloth(pen, ellipse(x, y, 16, 27, 0.16 * side), cloths.white, { from: 240, to: 320, line: 1.8 });
      cloth(pen, ellipse(x, y, 9, 18, 0.16 * side), tones, { from: 240, to: 320, line: 1.4 });
    }
  };

/**
 * The length is the height of the chain's lowest point in figure points, with the pendant 12 below
 * it: 400 puts it at 412. It has to be well above 324, since the chain passes length - 40 on its
 * way down from 284.
 */
export const pendant =
  (kind: 'moon' | 'spark', length = 400): Garment =>
  ({ pen, on, at }) => {
    const [x, y] = at(0, length + 12);
    const metal = kind === 'moon' ? cloths.gold : cloths.white;
    const chain = [...on(-1, `44,284 26,${length - 40}`), at(0, length), ...on(1, `26,${length - 40} 44,284`)];
    inkLine(pen, chain, 2.6, metal.dark, { start: 1, end: 1 });
    inkLine(pen, chain, 1.3, metal.light, { start: 1, end: 1 });
    drawMetal(pen, kind === 'moon' ? crescent(x, y, 12) : spark(x, y, 13), metal, [x, y]);
  };

/**
 * The gradient needs the same centre as the star, so the two positions have to change together.
 */
export const starPin: Garment = ({ pen, at }) => drawMetal(pen, star(...at(-80, 344), 8.5), cloths.gold, at(-80, 344));

function drawMetal(pen: Pen, shape: Path2D, metal: Tones, [x, y]: readonly [number, number]): void {
  // The light runs across 20 points around the centre, which suits the small shapes used here; a
  // much larger one would be flat beyond that.
  pen.fillStyle = gradient(pen, [x - 10, y - 10], [x + 10, y + 10], [metal.light, metal.base, metal.dark]);
  pen.fill(shape);
  pen.strokeStyle = metal.line;
  pen.lineWidth = 1.2;
  pen.stroke(shape);
}
