/** What stands on the shelves of the police station's lost-property office, and what came from there. */
import { clipped, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { blob, ellipse, inkLine, polygon, roundRect, star as starOf } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { flat, pillow, put, together, tube, turned, type Painter, type Skin, type Solid, type Spot } from '../../../space/forms';
import { wood } from '../../../space/paints';
import { write } from '../../recipes/letters';
import { handwrite, objectShadow } from '../sheets';
import { groundWith, stillLife, throughLens } from '../stillLife';
import type { Keepsakes } from './index';
import { partOf } from './sights';
import { lorry } from './waterCart';

/** Red ink that nobody has pressed a stamp into for years: it is smooth, and has dried and cracked. */
const driedInk: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#f0566a', '#cc3048', '#96203c']);
  pen.fill(roundRect(0, 0, w, h, 14));
  // The first crack crosses the whole pad. The others branch off at its points, or link two
  // branches, so a point that is moved has to be moved in each string that names it.
  for (const crack of [
    '0,52 46,60 78,44 120,66 168,58 214,78 250,70',
    '78,44 88,20 80,0',
    '120,66 112,98 132,124 126,160',
    '168,58 186,30 180,0',
    '46,60 40,96 14,118',
    '214,78 206,112 226,160',
    '132,124 170,116 206,112',
  ]) {
    inkLine(pen, crack, 4.4, '#5c1028', { start: 0.7, end: 0.4 });
    // A light edge under each crack gives it depth. The replace adds 3 to each y, the number after
    // a comma: '0,52 46,60' becomes '0,55 46,63'. A negative y wouldn't match and would stay where
    // it is.
    inkLine(
      pen,
      crack.replace(/,(\d+)/g, (_, y: string) => `,${Number(y) + 3}`),
      1.6,
      faded('#ffc0c8', 0.6),
      { start: 0.7, end: 0.4 },
    );
  }
};

const inkPad = (): Solid => {
  const tin = { paint: '#7f8cc4', metal: true, gloss: 0.9 };
  // The ink lies at 0.43, just over the tin's height of 0.42, or the metal would hide it. It ends
  // at 1.27 on either side, short of the tin's edge at 1.45, so a metal rim shows.
  return together(
    pillow([0, 0, 0], [2.9, 0.42, 1.95], 0.1, tin),
    flat([-1.27, 0.43, 0.8], [2.54, 0, 0], [0, 0, -1.6], { paint: driedInk, clear: true, gloss: 0.35 }, 0.2),
    put(pillow([0, 0, 0], [2.9, 1.9, 0.2], 0.09, tin), [0, 0.36, 1.04], { nod: -30 }),
  );
};

/** Half a set of false teeth, from above. */
function dentures(pen: Pen): void {
  // Each piece begins where the one before it ended: over the outer arch, round the right end,
  // back along the inner arch, and round the left end to the start.
  const gum = blob([
    '-150,116 -164,-20 -96,-128 0,-138',
    '0,-138 96,-128 164,-20 150,116',
    '150,116 132,140 92,132 80,104',
    '80,104 84,20 52,-34 0,-38',
    '0,-38 -52,-34 -84,20 -80,104',
    '-80,104 -92,132 -132,140 -150,116',
  ]);
  shadowed(pen, objectShadow, () => {
    pen.fillStyle = gradient(pen, [-150, -130], [150, 140], ['#ffc4cc', '#ec8c9c', '#b85a78']);
    pen.fill(gum);
  });
  // The shine and the outline come after the shadowed fill, so only the gum itself casts a shadow.
  // The clip keeps the thick light line inside the gum.
  clipped(pen, gum, () =>
    inkLine(pen, '-92,110 -96,10 -58,-48 0,-54 58,-48 96,10 92,110', 12, faded('#ffffff', 0.3), { start: 1, end: 1 }),
  );
  pen.lineWidth = 2;
  pen.strokeStyle = '#8a3f5c';
  pen.stroke(gum);
  for (let i = 0; i < 12; i++) {
    // The angle falls from 1.13π to -0.13π, so the teeth run from the lower left over the top to
    // the lower right. Since y grows downwards, the sine is subtracted: tooth 0 lands near
    // -114,72.
    const angle = Math.PI * (1.13 - (i / 11) * 1.26);
    const [x, y] = [Math.cos(angle) * 124, 22 - Math.sin(angle) * 126];
    // 0 would be the middle of the row and 1 is either end. Twelve teeth have no middle one, so
    // teeth 5 and 6 both get about 0.09.
    const molar = Math.abs(i - 5.5) / 5.5;
    // Turns each tooth so that its top points out of the arch: about -113 degrees for the first,
    // 113 for the last, and nearly upright in the middle.
    turnedAt(pen, [x, y], 90 - (angle * 180) / Math.PI, () => {
      // The tooth stays centred on 0,0 while it grows, from about 39 by 41 in the middle to 44 by
      // 50 at the ends.
      const tooth = roundRect(-19 - molar * 3, -20 - molar * 5, 38 + molar * 6, 40 + molar * 10, 12);
      shadowed(pen, { color: faded('#5c1f3c', 0.5), blur: 5, down: 3 }, () => {
        pen.fillStyle = roundGradient(pen, [-5, -7], 34, ['#ffffff', '#fffaf0', '#dccfc8']);
        pen.fill(tooth);
      });
      pen.lineWidth = 1.6;
      pen.strokeStyle = '#a08a98';
      pen.stroke(tooth);
      // Only the three teeth at each end pass 0.5 and get a groove: the third has 3.5 / 5.5, or
      // 0.64, and the fourth 0.45.
      if (molar > 0.5) inkLine(pen, '-8,2 0,-3 8,3', 3, faded('#a08a98', 0.7));
    });
  }
}

/** A jar of shrimp paste. Later four neighbours seal it with all their tape. */
export const jar = ({ isTaped = false } = {}): Solid => {
  const glaze: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#b8705a', '#8a4a44', '#5c2c38']);
    pen.fillRect(0, 0, w, h);
    // Writes the word in the middle of each quarter of the width, at 1/8, 3/8, 5/8 and 7/8, so
    // that it comes back all the way round the jar.
    for (let x = 0; x < w; x += w / 4) handwrite(pen, '虾酱', x + w / 8, h * 0.58, { size: 74, color: '#ffe6b8', align: 'center' });
  };
  const clay: Skin = { paint: '#a05c4c', gloss: 0.7 };
  /** A turn of tape, which lies a little askew on the turns below it. */
  const turn = (i: number): Solid => {
    // The colours here and the leans below have one entry for each of the eight turns. A ninth
    // turn needs a new entry in both lists.
    const color = ['#f0c060', '#fff6dc', '#e8b050', '#8fd0b0', '#f6cc78', '#fff6dc', '#e8b050', '#f6cc78'][i]!;
    // Odd turns are 0.05 wider than even ones, which keeps their edges apart. Each is 0.14 high
    // but starts only 0.1 above the last, so no gap opens, and even 0.92 is wider than the lid's
    // 0.88.
    const wide = 0.92 + (i % 2) * 0.05;
    return put(
      turned([0, 0, 0], `${wide},0 ${wide + 0.03},0.07 ${wide},0.14`, { paint: color, gloss: 1 }, { around: 72, steps: 2, shades: false }),
      [0, 1.84 + i * 0.1, 0],
      { lean: [4, -3, 3, -5, 2, -3, 4, -2][i]!, turn: i * 70 },
    );
  };
  const end: Skin = { paint: '#f0c878', gloss: 0.9 };
  // Profiles are pairs of radius and height. The lid starts at 1.86, below the body's rim at 1.98,
  // and at 0.86 is a little wider than the rim's 0.84, so the two close without a gap.
  return together(
    turned(
      [0, 0, 0],
      '0.8,0 0.86,0.04 1.24,0.6 1.34,1.16 1.16,1.72 0.84,1.98',
      { paint: glaze, gloss: 0.9 },
      { around: 72, steps: 5, shades: false },
    ),
    turned([0, 1.86, 0], '0.86,0 0.88,0.06 0.88,0.7 0.8,0.8 0.5,0.86 0.001,0.88', clay, { around: 72, steps: 3, shades: false }),
    // The last end of the tape sticks out.
    ...(isTaped ? [...[0, 1, 2, 3, 4, 5, 6, 7].map(turn), flat([0.6, 2.5, -0.8], [0.62, 0.16, -0.1], [0.03, -0.2, 0], end, 0.1)] : []),
  );
};

const straw: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#fbe6ac', '#eccb80']);
  pen.fillRect(0, 0, w, h);
  // A fixed seed gives the same straw each time the hat is drawn.
  const random = seededRandom(6);
  // Rows are 8 apart. Every second one starts 4 further right and tilts its stems the other way,
  // since y % 16 is 0 or 8 by turns. That makes the weave.
  for (let y = 0; y < h; y += 8)
    for (let x = (y % 16) / 2; x < w; x += 16) {
      pen.fillStyle = faded(random() > 0.5 ? '#a8783c' : '#fff6d8', 0.5);
      pen.fill(ellipse(x, y, 7, 2.4, y % 16 ? 0.3 : -0.3));
    }
};

/** A straw hat with two cherries on its ribbon. */
export const cherryHat = (): Solid => {
  // A cherry reaches from 0.3 up to 0.68. The stalks start at 0.64, inside it, and both end at the
  // same point, so a cherry that is moved needs its stalk moved too.
  const cherry = (x: number, z: number): Solid =>
    turned(
      [x, 0.3, z],
      '0.001,0 0.15,0.04 0.21,0.2 0.15,0.36 0.001,0.38',
      { paint: '#d8283f', gloss: 1 },
      { around: 32, steps: 5, shades: false },
    );
  const stalk = { paint: '#5c8a4c', gloss: 0.3 };
  // The ribbon's radii, 1.02 and 1.01, are just over those of the crown behind it, 1 and 0.98.
  // With smaller ones the straw would cover it.
  return together(
    turned(
      [0, 0, 0],
      '1.94,0.02 1.96,0.05 1.9,0.09 1.4,0.13 1,0.16 0.98,0.5 0.92,0.8 0.7,0.96 0.001,1',
      { paint: straw, gloss: 0.2 },
      { around: 80, steps: 4, shades: false },
    ),
    turned([0, 0.16, 0], '1.02,0 1.01,0.26', { paint: '#d4506e', gloss: 0.5 }, { around: 72, shades: false }),
    cherry(0.28, -1.16),
    cherry(0.66, -1.04),
    tube('0.28,0.64,-1.16 0.36,0.86,-1.1 0.52,0.98,-0.98', 0.025, stalk, 8),
    tube('0.66,0.64,-1.04 0.62,0.84,-1.02 0.52,0.98,-0.98', 0.025, stalk, 8),
  );
};

const carton: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#ecc99a', '#d0a070', '#a8784f']);
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = faded('#fff4dc', 0.7);
  pen.fillRect(w * 0.42, 0, w * 0.16, h);
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#6a443a', 0.7);
  // The line is 2 wide and centred on its path, so an inset of 1 keeps all of it on the face.
  pen.strokeRect(1, 1, w - 2, h - 2);
};

/**
 * Twelve boxes in three layers of four. The steps of 0.64 and 0.46 are slightly more than a box's
 * 0.62 and 0.45, which leaves narrow gaps, so change size and step together.
 */
const boxes = [0, 1, 2].flatMap(row =>
  [0, 1, 2, 3].map(i => pillow([-0.4 + i * 0.64, 0.84 + row * 0.46, 0], [0.62, 0.45, 1.1], 0.02, { paint: carton, gloss: 0.1 })),
);

/** The lorry that fetches everything has a bed full of cardboard boxes. */
export const greenLorry = (): Solid => put(lorry('#5c9a78', boxes), [0, 0, 0], { turn: 24 });

/** A tin in which moon cakes were sold, full of letters. */
const lettersInTin = (): Solid => {
  const front: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#f06a78', '#c8304c', '#8a1c3c']);
    pen.fillRect(0, 0, w, h);
    pen.lineWidth = 4;
    pen.strokeStyle = '#f4cd85';
    pen.strokeRect(7, 7, w - 14, h - 14);
    write(pen, '中秋月饼', w / 2, h / 2, { size: h * 0.5, font: fonts.brush, color: '#ffe2a0' });
  };
  const tin: Skin = { paint: '#c8304c', metal: true, gloss: 0.7 };
  const letter: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#fffaf0', '#f0e2cc']);
    pen.fillRect(0, 0, w, h);
    pen.lineWidth = 2;
    pen.strokeStyle = '#a88a74';
    pen.strokeRect(1, 1, w - 2, h - 2);
    pen.fillStyle = '#c9607c';
    // The stamp keeps its distance of 9 from the right edge at any width, and the lines of writing
    // end at 0.6 of the width, clear of it.
    pen.fillRect(w - 26, 8, 17, 20);
    for (const y of [20, 34]) inkLine(pen, `14,${y} ${w * 0.3},${y + 2} ${w * 0.6},${y}`, 3, '#5c73c0', { start: 1, end: 1 });
  };
  // The dark face at 1.005 stands for the inside of the tin. The letters' lower edges are at 0.98,
  // just under it, so they seem to rise out of it. They stand from z 0.66 to about -0.64. The
  // remainders give each letter a shift of up to 0.06 and a lean of up to 3 that look random but
  // stay the same.
  return together(
    pillow([0, 0, 0], [2.7, 1, 1.7], 0.06, tin, { front: { paint: front, gloss: 0.6 } }),
    flat([-1.28, 1.005, 0.78], [2.56, 0, 0], [0, 0, -1.56], '#4a1028', 0.2),
    ...Array.from({ length: 13 }, (_, i) =>
      put(
        flat([-1.12, 0.86, 0], [2.24, 0, 0], [0, -0.86, 0], { paint: letter, gloss: 0.1 }, 0.2),
        [((i * 7) % 5) * 0.03 - 0.06, 0.98, 0.66 - i * 0.108],
        { lean: ((i * 5) % 7) - 3, nod: -8 },
      ),
    ),
  );
};

/** The cap of a policeman who has worn it for forty years. */
const policeCap = (): Solid => {
  const navy: Skin = { paint: '#3f4f94', gloss: 0.2 };
  const star: Painter = (pen, w, h) => {
    pen.fillStyle = '#f4cd85';
    pen.fill(starOf(w / 2, h / 2, w * 0.48));
  };
  // The band ends at 0.1 + 0.4 = 0.5, which is where the crown begins.
  return together(
    turned([0, 0.1, 0], '1.2,0 1.22,0.04 1.24,0.4', { paint: '#1f2450', gloss: 0.5 }, { around: 72, shades: false }),
    turned([0, 0.5, 0], '1.22,0 1.34,0.3 1.66,0.66 1.64,0.8 1.2,0.94 0.001,0.98', navy, { around: 72, steps: 5, shades: false }),
    // The peak
    {
      surfaces: [
        {
          // u runs along the peak and v outwards. The sine is 0 at both ends, so there the peak
          // melts into the band at 1.2. In the middle, at u 0.5 and v 1, it reaches out to 1.92
          // and droops to -0.16.
          at: (u, v): Spot => {
            const [angle, out] = [Math.PI * (1.14 + u * 0.72), 1.2 + v * 0.72 * Math.sin(u * Math.PI)];
            return [Math.cos(angle) * out, 0.14 - v * 0.3 * Math.sin(u * Math.PI), Math.sin(angle) * out];
          },
          cells: [40, 8],
          size: [2.6, 0.7],
          skin: { paint: '#20244c', gloss: 1 },
        },
      ],
      blocks: [],
    },
    flat([-0.28, 1.2, -1.68], [0.56, 0, 0], [0, -0.52, 0.3], { paint: star, clear: true, metal: true, gloss: 0.8 }, 0.1),
  );
};

/** A wheelchair that somebody has left behind. */
const wheelchair = (): Solid => {
  const steel: Skin = { paint: '#e4e8f8', metal: true, gloss: 0.8 };
  const tyre: Skin = { paint: '#3a3a5c', gloss: 0.3 };
  const cloth: Skin = { paint: '#c8506c', gloss: 0.2 };
  // Of the 33 points the last falls on the first, which closes the ring.
  const ring = (radius: number, thick: number, skin: Skin): Solid =>
    tube(
      Array.from({ length: 33 }, (_, i): Spot => [0, Math.sin((i / 32) * Math.PI * 2) * radius, Math.cos((i / 32) * Math.PI * 2) * radius]),
      thick,
      skin,
      2,
    );
  const wheel = (x: number): Solid =>
    put(
      together(
        ring(0.98, 0.075, tyre),
        ring(0.86, 0.03, steel),
        ...[0, 1, 2, 3, 4, 5].map(i => {
          // Each tube runs right through the hub, so six of them, 30 degrees apart, look like
          // twelve spokes. Their ends at 0.9 lie between the rim at 0.86 and the tyre at 0.98.
          const [y, z] = [Math.sin((i * Math.PI) / 6) * 0.9, Math.cos((i * Math.PI) / 6) * 0.9];
          return tube(`0,${-y},${-z} 0,0,0 0,${y},${z}`, 0.018, steel, 2);
        }),
      ),
      [x, 1.02, 0.2],
    );
  // Handles, arms, legs, foot plates and small wheels are made once for each side, from x alone.
  // The big wheels stand further out, at 0.82, clear of the frame at 0.72.
  return together(
    wheel(-0.82),
    pillow([0, 1.12, 0], [1.4, 0.16, 1.3], 0.07, cloth),
    put(pillow([0, 0, 0], [1.4, 1.3, 0.14], 0.06, cloth), [0, 1.26, 0.64], { nod: -6 }),
    ...[-0.72, 0.72].flatMap(x => [
      tube(`${x},1.1,0.66 ${x},2,0.74 ${x},2.72,0.84 ${x},2.8,1.14`, 0.05, steel, 8),
      tube(`${x},1.74,0.66 ${x},1.78,0 ${x},1.7,-0.56 ${x},1.1,-0.62`, 0.05, steel, 8),
      tube(`${x},1.1,-0.6 ${x},0.7,-0.84 ${x},0.32,-1`, 0.045, steel, 6),
      pillow([x * 0.62, 0.26, -1.1], [0.44, 0.06, 0.44], 0.02, tyre),
      put(ring(0.22, 0.06, tyre), [x, 0.24, -0.66]),
    ]),
    wheel(0.82),
  );
};

/** A small pot from above. It has never been used, so the price is still on its ground, or a corner of it. */
const pricedPot = (isTorn = false): Solid => {
  const steel: Skin = { paint: '#c4cae4', metal: true, gloss: 0.8 };
  const price: Painter = (pen, w, h) => {
    pen.fillStyle = '#fffaf0';
    pen.fill(roundRect(0, 0, w, h, 8));
    pen.fillStyle = '#d4506e';
    pen.fill(roundRect(0, 0, w, h * 0.3, 8));
    write(pen, '19.80', w / 2, h * 0.66, { size: h * 0.5, font: fonts.serifBold, color: '#b0304c' });
    if (!isTorn) return;
    // From here on, painting rubs out what is already there, print included, so this has to stay
    // the last step of the label.
    pen.globalCompositeOperation = 'destination-out';
    // This is the part that is gone. What stays is the lower right corner, from 0.52 of the height
    // on the right edge and from 0.58 of the width along the bottom.
    pen.fill(
      polygon([
        [0, 0],
        [w, 0],
        [w, h * 0.52],
        [w * 0.84, h * 0.6],
        [w * 0.78, h * 0.78],
        [w * 0.62, h * 0.84],
        [w * 0.58, h],
        [0, h],
      ]),
    );
  };
  // The profile climbs the outer wall, goes over the rim and comes down inside to the ground at
  // about 0.08 to 0.1. The label lies at 0.1 so that the steel doesn't cover it.
  return together(
    turned([0, 0, 0], '1.3,0 1.4,0.06 1.44,0.8 1.5,0.86 1.5,0.9 1.42,0.9 1.36,0.8 1.32,0.1 0.001,0.08', steel, {
      around: 72,
      steps: 3,
      shades: false,
    }),
    put(flat([-0.62, 0.1, 0.4], [1.24, 0, 0], [0, 0, -0.8], { paint: price, clear: true, gloss: 0.3 }, 0.2), [0, 0, 0.1], { turn: 12 }),
    tube('1.44,0.76,0 1.8,0.82,-0.02 2.3,0.86,-0.04', 0.12, { paint: '#3a3a5c', gloss: 0.6 }, 10),
  );
};

/**
 * Each key is the name by which `keepsake` finds an object. The tables of all files are merged
 * into one, so a key that occurs twice keeps only the later drawing, and a key that ends in
 * '_aside' can't be reached, as that ending is cut off first.
 */
export default {
  green_lorry: pen =>
    throughLens(pen, () => {
      // The street comes first because the lorry is painted over it.
      partOf(pen, 'street_dawn_clear', [780, 500], 420, 3);
      stillLife(pen, [greenLorry()], { at: [0, 112], down: 14, size: 0.84, shadow: [160, 30] });
    }),
  police_cap: pen => stillLife(pen, [put(policeCap(), [0, 0, 0], { turn: -14 })], { at: [0, 70], down: 6, size: 1.04, shadow: [150, 22] }),
  wheelchair: pen =>
    stillLife(pen, [put(wheelchair(), [0, 0, 0], { turn: 32 })], { at: [0, 150], down: 14, size: 0.98, shadow: [140, 34] }),
  /** Nobody has fetched these letters, and nobody has opened them. */
  letters_tin: pen =>
    stillLife(pen, [put(lettersInTin(), [0, 0, 0], { turn: -18 })], { at: [0, 110], down: 30, size: 1.08, shadow: [160, 56] }),
  priced_pot: pen =>
    stillLife(pen, [put(pricedPot(), [-0.3, 0, 0], { turn: 16 })], { at: [-12, 40], down: 58, size: 1, shadow: [150, 120] }),
  // Same place, turn and tilt as the whole pot, so only the label differs between the two
  // pictures. Change both together.
  priced_pot_torn: pen =>
    stillLife(pen, [put(pricedPot(true), [-0.3, 0, 0], { turn: 16 })], { at: [-12, 40], down: 58, size: 1, shadow: [150, 120] }),
  ink_pad: pen => stillLife(pen, [put(inkPad(), [0, 0, 0], { turn: -14 })], { at: [0, 92], down: 40, size: 0.98, shadow: [160, 76] }),
  /** They lie on their shelf. */
  dentures: pen =>
    groundWith(pen, wood('#b07a5c', { board: 150, lines: 0.8 }), own => {
      // Shrinks the gum from 328 wide to 246, which leaves a good deal of shelf round it.
      own.scale(0.75, 0.75);
      dentures(own);
    }),
  shrimp_jar: pen => stillLife(pen, [put(jar(), [0, 0, 0], { turn: 42 })], { at: [0, 136], down: 16, size: 1.1, shadow: [120, 30] }),
  cherry_hat: pen => stillLife(pen, [cherryHat()], { at: [0, 50], down: 30, size: 0.98, shadow: [180, 80] }),
} satisfies Keepsakes;
