/** Parcels, what they are carried in, and what has been in them. */
import { turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, crescent, inkLine, polygon, roundRect } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Skin, type Solid } from '../../../space/forms';
import { write } from '../../recipes/letters';
import { stillLife } from '../stillLife';
import type { Keepsakes } from './index';

/**
 * Paints packing things as small pictures in two ways. The boxes, the sack and the recorder are
 * put together as solids whose faces are filled by painters, and stillLife then draws them with a
 * shadow. The packed bag and the loose twine are drawn flat with the pen, around its origin. The
 * face painters build on one another: taped starts with cardboard, and the label of a parcel
 * starts with taped. A later fill covers an earlier one, so the order of the steps decides what is
 * seen.
 */
const cardboard: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#f0cfa0', '#dcae7a', '#c08f62']);
  pen.fillRect(0, 0, w, h);
  // The ribs start 6 below the top edge and follow every 9, so a face 30 high gets them at 6, 15
  // and 24. They sag by 1 in the middle, which keeps them from looking ruled.
  for (let y = 6; y < h; y += 9) inkLine(pen, `0,${y} ${w / 2},${y + 1} ${w},${y}`, 1.4, faded('#8a5f48', 0.12), { start: 1, end: 1 });
};

/**
 * The cardboard must come first, because it fills the whole face. The tape then covers 0.42 to
 * 0.58 of the width, which is centred, and runs from edge to edge, so that the strips on top and
 * front of a parcel meet.
 */
const taped: Painter = (pen, w, h) => {
  cardboard(pen, w, h);
  pen.fillStyle = faded('#fff4dc', 0.6);
  pen.fillRect(w * 0.42, 0, w * 0.16, h);
};

/** A cardboard box with a white label on its front. */
const parcel = ([w, h, d]: readonly [number, number, number], lines: readonly string[], color = '#3f64b0'): Solid =>
  box([0, 0, 0], [w, h, d], cardboard, {
    top: taped,
    front: (pen, wide, high) => {
      taped(pen, wide, high);
      pen.fillStyle = '#fffaf0';
      // The label leaves 0.16 of the width free on both sides and 0.24 of the height above and
      // below, so it stays centred on a face of any size.
      pen.fill(roundRect(wide * 0.16, high * 0.24, wide * 0.68, high * 0.52, 4));
      // The letters are as large as both limits allow: a fifth of the height, or 0.6 of the width
      // shared among the characters of the longest line. Three characters get at most 0.2 of the
      // width each. This counts a character as wide as it is high, which fits Chinese script.
      // There must be at least one line, since the maximum of nothing is minus infinity.
      const size = Math.min(high * 0.2, (wide * 0.6) / Math.max(...lines.map(line => line.length)));
      // The lines are spread evenly about the middle. One line sits at 0.5 of the height, two sit
      // at 0.38 and 0.62.
      lines.forEach((line, i) =>
        write(pen, line, wide / 2, high * (0.5 + (i - (lines.length - 1) / 2) * 0.24), { size, font: fonts.serifBold, color }),
      );
    },
  });

const sackcloth: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#b89a78', '#d8bd98', '#a88a6c']);
  pen.fillRect(0, 0, w, h);
  // Dark threads run down and pale ones across them, both 5 apart, and the two faint grids
  // together read as a weave.
  for (let x = 0; x < w; x += 5) inkLine(pen, `${x},0 ${x},${h}`, 1.2, faded('#6a4a3c', 0.2), { start: 1, end: 1 });
  for (let y = 0; y < h; y += 5) inkLine(pen, `0,${y} ${w},${y}`, 1.2, faded('#fff0d4', 0.16), { start: 1, end: 1 });
};

/** The postman's sack, out of which parcels look. */
const mailSack = (): Solid =>
  together(
    turned([0, 0, 0], '1,0 1.28,0.12 1.42,0.6 1.34,1.3 1.12,1.78 1.2,2 1.24,2.08 1.14,2.1 1.02,1.9', sackcloth, {
      around: 60,
      steps: 5,
      shades: false,
    }),
    put(parcel([1.1, 0.8, 0.8], ['到付']), [-0.42, 1.62, -0.1], { lean: -14, turn: 10 }),
    put(parcel([0.9, 1, 0.7], ['到付']), [0.5, 1.6, 0.2], { lean: 16, turn: -18 }),
    put(parcel([0.8, 0.7, 0.7], ['到付']), [0.1, 2.06, 0.5], { lean: 4, turn: 30 }),
  );

/** Scraps of paper, each cut as a small moon. */
const scraps: Painter = (pen, w, h) => {
  // This dark ground shows through wherever the scraps leave a gap.
  pen.fillStyle = '#7a5a60';
  pen.fillRect(0, 0, w, h);
  // The generator is made anew with a fixed seed on each call, so the scraps lie in the same
  // places whenever the face is painted. Another call to random() inside the loop would move all
  // the scraps after it.
  const random = seededRandom(31);
  for (let i = 0; i < 190; i++) {
    const tone = ['#ffffff', '#f1eaff', '#dcd2f4'][i % 3]!;
    turnedAt(pen, [random() * w, random() * h], random() * 360, () => {
      // The shadow is the same crescent, moved by 1.5 and 2.5 and drawn before the paper. The
      // shift is made on the turned pen, so it turns with the scrap.
      pen.fillStyle = faded('#3a2a48', 0.35);
      pen.fill(crescent(1.5, 2.5, 15));
      pen.fillStyle = tone;
      pen.fill(crescent(0, 0, 15));
    });
  }
};

/** An open box. `level` is the height of what is in it. */
const openBox = (inside: Painter, level: number): Solid => {
  // The front is the side with negative z. The level has to stay below h, or the contents would
  // rise over the walls; a level of 1 leaves 0.3 of wall above them.
  const [w, h, d] = [2.7, 1.3, 2];
  const wall = 0.06;
  // A side of 1 gives the right flap and -1 the left one. The board is moved out by 0.42, half its
  // width of 0.84, so its inner edge lies on its own origin. That origin is put on top of the
  // wall, and the flap leans about this edge like a hinge.
  const flap = (lean: number, side: number): Solid =>
    put(box([side * 0.42, 0, 0], [0.84, 0.04, d], cardboard, {}, false), [(side * w) / 2, h, 0], { lean });
  return together(
    box([0, 0, d / 2], [w, h, wall], cardboard, {}, false),
    ...[-1, 1].map(side => box([(side * w) / 2, 0, 0], [wall, h, d], cardboard, {}, false)),
    flat([-w / 2, level, d / 2], [w, 0, 0], [0, 0, -d], { paint: inside }, 0.2),
    box([0, 0, -d / 2], [w, h, wall], cardboard, { front: taped }, false),
    flap(26, 1),
    flap(-26, -1),
  );
};

const twine: Skin = { paint: '#9a6a44', gloss: 0.1 };

/** The parcel for the ship. Its string is tied crosswise, and crooked. Nobody has sent it. */
const tiedParcel = (): Solid => {
  const [w, h, d] = [2.9, 2, 1.7];
  // The string runs 0.07 before the cardboard, here at z -0.92, so that tubes of 0.045 don't sink
  // into the face. The bow and the knot are placed from the same value and move with it.
  const front = -d / 2 - 0.07;
  return together(
    box(
      [0, 0, 0],
      [w, h, d],
      cardboard,
      {
        front: (pen, wide, high) => {
          cardboard(pen, wide, high);
          // The label sits low on the right, clear of the knot, which is left of the middle. What
          // follows is measured from the centre of the label in fixed pen units, not in shares of
          // the face.
          turnedAt(pen, [wide * 0.7, high * 0.68], -2, () => {
            pen.fillStyle = '#fffaf0';
            pen.fill(roundRect(-72, -46, 144, 92, 4));
            write(pen, '归月号　七号舱', 0, -22, { size: 19, font: fonts.serifBold, color: '#4a4385' });
            write(pen, '寄件人：', -62, 18, { size: 19, font: fonts.serifBold, color: '#b23a56', align: 'left' });
            // The red line marks the place for the sender's name, which is left empty. Four wide
            // characters of size 19 take 76, so the words that start at -62 end at 14, where the
            // line begins.
            inkLine(pen, '14,28 40,28 62,28', 2, '#b23a56', { start: 1, end: 1 });
          });
        },
      },
      false,
    ),
    tube(`-0.5,0,${front} -0.42,1,${front} -0.26,${h + 0.03},${front}`, 0.045, twine, 4),
    tube(`-0.26,${h + 0.03},${front} -0.2,${h + 0.04},0 -0.1,${h + 0.03},${d / 2}`, 0.045, twine, 4),
    tube(`${-w / 2 - 0.03},1.08,${front} 0,1.26,${front} ${w / 2 + 0.03},1.5,${front}`, 0.045, twine, 4),
    tube(`-0.38,1.2,${front - 0.05} -0.9,1.62,${front - 0.1} -1.02,1.3,${front - 0.1} -0.38,1.2,${front - 0.06}`, 0.045, twine, 10),
    tube(`-0.38,1.2,${front - 0.05} 0,1.7,${front - 0.1} 0.22,1.52,${front - 0.1} -0.38,1.2,${front - 0.06}`, 0.045, twine, 10),
    tube(`-0.38,1.2,${front - 0.06} -0.62,0.86,${front - 0.08} -0.56,0.6,${front - 0.05}`, 0.045, twine, 8),
    pillow([-0.38, 1.12, front - 0.04], [0.2, 0.18, 0.14], 0.06, twine),
  );
};

/** The front of the tape recorder. One of its corners was knocked off. */
const recorderFront: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#d8d2e8', '#b4abcf', '#8f86b0']);
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = '#2a2548';
  pen.fill(roundRect(w * 0.1, h * 0.12, w * 0.8, h * 0.56, 8));
  pen.fillStyle = '#5a5488';
  pen.fill(roundRect(w * 0.18, h * 0.17, w * 0.64, h * 0.46, 6));
  pen.fillStyle = '#1d1938';
  // The corner radius is half the height of the window, so its ends are full half circles. Its
  // middle is at 0.4 of the height, where the reels are centred.
  pen.fill(roundRect(w * 0.26, h * 0.27, w * 0.48, h * 0.26, h * 0.13));
  for (const x of [0.37, 0.63]) {
    pen.fillStyle = '#f4efff';
    pen.fill(circle(w * x, h * 0.4, h * 0.08));
    pen.fillStyle = '#1d1938';
    // Steps of 1.047 radians are about 60 degrees, so six dots close the ring. They reach 0.069 of
    // the height from the centre and stay inside the reel, whose radius is 0.08.
    for (let i = 0; i < 6; i++)
      pen.fill(circle(w * x + Math.cos(i * 1.047) * h * 0.055, h * 0.4 + Math.sin(i * 1.047) * h * 0.055, h * 0.014));
  }
  for (let i = 0; i < 5; i++) {
    // The first key has index 0, which counts as false, and so it alone gets the warm colour.
    pen.fillStyle = i ? '#f6f2ff' : '#ffe2a8';
    pen.fill(roundRect(w * (0.11 + i * 0.16), h * 0.77, w * 0.14, h * 0.14, 4));
  }
  // The missing corner is not cut out but painted over in a dark colour, so it has to come last.
  pen.fillStyle = '#2a2040';
  pen.fill(
    polygon([
      [w, 0],
      [w * 0.87, 0],
      [w * 0.92, h * 0.08],
      [w * 0.95, h * 0.1],
      [w, h * 0.2],
    ]),
  );
};

/**
 * The handle begins and ends at 1.86, a little below the top of the body at 1.9, so its ends are
 * sunk in and no gap shows.
 */
const recorder = (): Solid =>
  together(
    pillow([0, 0, 0], [3, 1.9, 0.8], 0.08, { paint: '#a79ec4', gloss: 0.4 }, { front: { paint: recorderFront, gloss: 0.4 } }),
    tube('-1.1,1.86,0 -1.08,2.26,0 0,2.4,0 1.08,2.26,0 1.1,1.86,0', 0.08, { paint: '#5a5488', gloss: 0.6 }, 10),
  );

/** Draws a paper bag that was packed in a hurry: a toothbrush, a sock, cat food. */
function packedBag(pen: Pen): void {
  // The toothbrush and the sock come before the bag, whose front then hides their lower ends.
  turnedAt(pen, [-52, -86], -12, () => {
    pen.fillStyle = gradient(pen, [-8, 0], [8, 0], ['#a8c4ff', '#6f8ae0', '#4a5cb0']);
    pen.fill(roundRect(-8, -78, 16, 190, 8));
    for (let y = -74; y < -28; y += 7) {
      pen.fillStyle = '#ffffff';
      pen.fill(roundRect(-27, y, 20, 5, 2));
    }
  });
  // The saved pen keeps the line width and the colours of the sock from reaching the bag.
  withSavedPen(pen, () => {
    pen.lineWidth = 3;
    pen.strokeStyle = '#6a4a78';
    const sock = polygon('20,-150 66,-146 62,-60 70,0 10,0 16,-70');
    pen.fillStyle = gradient(pen, [10, 0], [70, 0], ['#ffd0dc', '#f08aa4', '#b8506c']);
    pen.fill(sock);
    pen.stroke(sock);
    for (const y of [-136, -122]) inkLine(pen, `18,${y} 40,${y + 3} 64,${y + 2}`, 6, '#fffaf4', { start: 1, end: 1 });
  });
  const paperBag = polygon('-124,-70 -92,-60 -60,-72 -26,-60 10,-72 46,-60 82,-72 124,-66 112,180 -112,180');
  pen.shadowColor = faded('#0f0d2c', 0.6);
  pen.shadowBlur = 18;
  pen.shadowOffsetY = 9;
  pen.fillStyle = gradient(pen, [-120, -70], [120, 180], ['#f0d2a8', '#d8ae7c', '#a87c58']);
  pen.fill(paperBag);
  // The shadow is switched off before the outline and the folds, or each of these strokes would
  // cast one too.
  pen.shadowColor = 'transparent';
  pen.lineWidth = 2;
  pen.strokeStyle = '#7a5040';
  pen.stroke(paperBag);
  for (const fold of ['-84,-58 -70,60 -78,180', '90,-66 76,40 84,180', '-30,-60 -10,20 -40,90', '20,-60 44,-6 30,60'])
    inkLine(pen, fold, 5, faded('#7a5040', 0.3));
  inkLine(pen, '-96,-40 -92,60 -88,160', 8, faded('#fff4dc', 0.5));
}

/** Draws twine that was cut from a parcel, with its crooked knot and its label. */
function looseTwine(pen: Pen): void {
  // The order is from the lowest strand to the highest. The last one starts at 0,30 and comes back
  // there twice, which makes the two loops of the knot and its loose tail. The two strands before
  // it cross at that same point, so the knot covers their crossing.
  const loops = [
    '-150,40 -110,-80 0,-110 70,-50 20,40 -90,60 -130,-10 -60,-70 50,-70',
    '-120,90 -30,10 90,-20 150,50 90,110 -10,90 -60,20 10,-40',
    '-170,-20 -80,20 0,30 110,10 170,-40',
    '-20,-130 -8,-60 0,30 -14,120',
    '0,30 -54,-16 -66,24 0,30 60,-20 70,22 0,30 -26,72 -40,96',
  ];
  // A strand is finished in three strokes before the next begins: a dark one of 15, a lighter one
  // of 11 that leaves a rim of 2 on both sides, and a thin shine. At a crossing the upper strand
  // therefore keeps its dark rim. Drawing all the dark strokes first would melt the strands
  // together.
  for (const line of loops) {
    inkLine(pen, line, 15, '#5c3a2c', { start: 1, end: 1 });
    inkLine(pen, line, 11, '#b0805a', { start: 1, end: 1 });
    inkLine(pen, line, 3, faded('#ffe6c0', 0.6), { start: 1, end: 1 });
  }
  turnedAt(pen, [62, 108], -7, () => {
    pen.shadowColor = faded('#0f0d2c', 0.6);
    pen.shadowBlur = 12;
    pen.shadowOffsetY = 6;
    pen.fillStyle = '#fffaf0';
    pen.fill(roundRect(-120, -52, 240, 104, 6));
    // The writing and the line must not cast shadows, so the shadow ends with the card.
    pen.shadowColor = 'transparent';
    write(pen, '归月号　七号舱', 0, -20, { size: 29, font: fonts.serifBold, color: '#4a4385' });
    write(pen, '寄件人：', -104, 24, { size: 29, font: fonts.serifBold, color: '#b23a56', align: 'left' });
    inkLine(pen, '14,36 60,36 102,36', 3, '#b23a56', { start: 1, end: 1 });
  });
}

/**
 * The solids are built inside the functions, anew for each drawing, so one drawing can't change
 * the next. The check with satisfies tests the keys and functions against Keepsakes but keeps
 * their exact types.
 */
export default {
  loose_twine: looseTwine,
  mail_sack: pen => stillLife(pen, [mailSack()], { at: [0, 140], down: 20, size: 1.02, shadow: [140, 34] }),
  /** The seventh parcel. It is as light as nothing. */
  parcel_7: pen =>
    stillLife(pen, [put(parcel([2.9, 1.7, 2], ['第七号', '到　付']), [0, 0, 0], { turn: -16 })], {
      at: [0, 100],
      down: 28,
      shadow: [170, 50],
    }),
  moon_scraps: pen =>
    stillLife(pen, [put(openBox(scraps, 1), [0, 0, 0], { turn: -10 })], { at: [0, 90], down: 44, size: 0.88, shadow: [150, 60] }),
  tied_parcel: pen => stillLife(pen, [put(tiedParcel(), [0, 0, 0], { turn: -12 })], { at: [0, 110], down: 20, shadow: [170, 44] }),
  tape_recorder: pen => stillLife(pen, [put(recorder(), [0, 0, 0], { turn: -10 })], { at: [0, 104], down: 16, shadow: [160, 28] }),
  packed_bag: packedBag,
} satisfies Keepsakes;
