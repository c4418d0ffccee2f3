/** What stands, lies and hangs in a house, as solid objects. */
import { blurred, clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { circle, ellipse, inkLine, paw, polygon, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { outOfFocus } from '../../../draw/layers';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Skin, type Solid, type Spot } from '../../../space/forms';
import { tiles, wood } from '../../../space/paints';
import { brass } from '../../../things/drinks';
import { penPot } from '../../../moments/holdingHands';
import { plume } from '../../scenes/air';
import { plant } from '../../scenes/things';
import { write } from '../../recipes/letters';
import { scene } from '../scenes';
import { blueInk, handwrite, paper } from '../sheets';
import { groundWith, rising, stillLife, tableTop, throughLens } from '../stillLife';
import { onClinicFloor } from './footwear';
import type { Keepsakes } from './index';

/** A bag of cat food whose top is still folded and sewn up. */
const catFood = (): Solid => {
  // Paints the whole surface, so it serves the sides as it is and the front as a ground. The seed
  // is fixed, so every call lays the creases in the same places.
  const side: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#4f57ae', '#8f9cf0', '#6c74d0', '#4a50a4']);
    pen.fillRect(0, 0, w, h);
    const random = seededRandom(4);
    for (let i = 0; i < 14; i++) {
      // The creases start a tenth of the way down, so the uppermost strip, next to the fold, stays
      // smooth. Odd ones come out white and even ones dark, which reads as light and shade on
      // crumpled film.
      const [x, y] = [random() * w, h * (0.1 + random() * 0.9)];
      inkLine(pen, `${x - 26},${y} ${x},${y + 7} ${x + 24},${y - 4}`, 4, faded(i % 2 ? '#ffffff' : '#24244e', 0.2));
    }
  };
  // Has to call side first: that call fills the full rectangle and would cover the round badge,
  // the paw and the words if it came later.
  const front: Painter = (pen, w, h) => {
    side(pen, w, h);
    pen.fillStyle = '#fff6e4';
    pen.fill(circle(w / 2, h * 0.52, w * 0.28));
    pen.fillStyle = '#d8905c';
    pen.fill(paw(w / 2, h * 0.52, w * 0.4));
    write(pen, '猫粮', w / 2, h * 0.2, { size: 50, font: fonts.serifBold, color: '#fff6e4' });
    write(pen, '五斤', w / 2, h * 0.84, { size: 36, font: fonts.serifBold, color: '#f4d89a' });
  };
  const fold: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#f8e4b4', '#e6bd74']);
    pen.fillRect(0, 0, w, h);
    // The stitches are 9 wide and start every 15, which leaves gaps of 6. The first begins at 8,
    // and the row runs on to the right edge at whatever width the painter gets.
    for (let x = 8; x < w; x += 15) {
      pen.fillStyle = '#b0506c';
      pen.fill(roundRect(x, h * 0.42, 9, 4, 2));
    }
  };
  // The sizes in these solids run as width, height and depth. A spot gives the middle in x and z
  // but the underside in y, and the front looks towards negative z. Here the bag is 2.6 high while
  // the fold begins at 2.5, so the two overlap by 0.1 and no gap opens when the fold is nodded
  // forward or back.
  return together(
    pillow([0, 0, 0], [2, 2.6, 0.9], 0.26, { paint: side, gloss: 0.5 }, { front: { paint: front, gloss: 0.5 } }),
    put(pillow([0, 0, 0], [1.86, 0.42, 0.2], 0.08, { paint: fold, gloss: 0.3 }), [0, 2.5, 0], { nod: 6 }),
  );
};

/**
 * Goes from broad to fine: the ground colour, then 90 faint blotches, then the seam. The blotches
 * are only 0.08 opaque, so they add up where they overlap and no single one stands out.
 */
const leather: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#c98a5c', '#a8683f', '#7c452f']);
  pen.fillRect(0, 0, w, h);
  const random = seededRandom(23);
  for (let i = 0; i < 90; i++) {
    pen.fillStyle = faded(i % 2 ? '#ffd9ac' : '#3a1a18', 0.08);
    pen.fill(ellipse(random() * w, random() * h, 6 + random() * 20, 2 + random() * 5, random() * 3));
  }
  pen.lineWidth = 2;
  pen.strokeStyle = '#ffdfae';
  pen.setLineDash([7, 6]);
  // The seam keeps 12 from each edge, which is why 24 is taken off the width and the height.
  pen.stroke(roundRect(12, 12, w - 24, h - 24, 10));
  // A dash pattern stays in the pen until it is changed. Without this reset, later outlines drawn
  // with the same pen state would be dashed as well.
  pen.setLineDash([]);
};

/** An old leather suitcase with two straps, standing on its long side. */
const suitcase = (): Solid => {
  const strap: Skin = { paint: '#5c3026', gloss: 0.5 };
  // The straps, corners, buckles and handle are all worked out from these three numbers, so the
  // case can be resized here. The distance of the straps from the middle, 0.8, and the feet of the
  // handle at 0.42 are fixed and need a look after a change of width.
  const [w, h, d] = [2.9, 1.9, 0.86];
  // Each part must stand a little proud of the one below it, or the surfaces would coincide. The
  // straps are 0.07 deeper than the case and so lie 0.035 in front of it. The corners sit at 1.45
  // - 0.13 = 1.32 and are 0.32 wide, so they reach 1.48, just past the side at 1.45. The upper
  // ones start at 1.9 - 0.34 = 1.56 and end level with the top.
  return together(
    pillow([0, 0, 0], [w, h, d], 0.12, { paint: leather, gloss: 0.45 }),
    ...[-0.8, 0.8].flatMap(x => [
      pillow([x, -0.02, 0], [0.26, h + 0.06, d + 0.07], 0.08, strap),
      pillow([x, h * 0.6, -d / 2 - 0.03], [0.36, 0.3, 0.08], 0.03, brass),
    ]),
    ...[-1, 1].flatMap(side =>
      [0, h - 0.34].map(y => pillow([side * (w / 2 - 0.13), y, 0], [0.32, 0.34, d + 0.05], 0.1, { paint: '#6e3a2a', gloss: 0.6 })),
    ),
    tube(`-0.42,${h},0 -0.4,${h + 0.26},0 0,${h + 0.34},0 0.4,${h + 0.26},0 0.42,${h},0`, 0.075, strap, 10),
    ...[-0.42, 0.42].map(x => turned([x, h - 0.02, 0], '0.14,0 0.14,0.05 0.001,0.07', brass, { around: 20, shades: false })),
  );
};

/** The doctor's white chest with its green cross. */
const medicineChest = (): Solid => {
  const white: Skin = { paint: '#f6f3ff', gloss: 0.5 };
  const green: Skin = { paint: '#3f9a78', gloss: 0.4 };
  // The two green bars cross at one height: the upright runs from 0.2 to 0.64 and the level one
  // from 0.35 to 0.49, so both have their middle at 0.42. They are centred at z -0.32 and 0.04
  // deep, so their backs touch the front of the chest at -0.3. Whoever moves one bar must move the
  // other.
  return together(
    pillow([0, 0, 0], [1.15, 0.85, 0.6], 0.07, white),
    pillow([0, 0.2, -0.32], [0.14, 0.44, 0.04], 0.015, green),
    pillow([0, 0.35, -0.32], [0.44, 0.14, 0.04], 0.015, green),
    tube('-0.24,0.84,0 -0.22,1,0 0,1.04,0 0.22,1,0 0.24,0.84,0', 0.045, green, 10),
  );
};

/** A folded quilt that is tied up, a medicine chest and a pot, as three people put them down side by side. */
const luggage = (): Solid => {
  const quilted: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#b9c4ff', '#8592e4', '#6670c4']);
    pen.fillRect(0, 0, w, h);
    // Each x gives two slanting seams, one from x at the top to x - h at the bottom and one the
    // other way round. Since a seam shifts sideways by the full height, x has to run to w + h;
    // stopping at w would leave the lower right corner without its share of the diamonds.
    for (let x = 0; x < w + h; x += 34)
      for (const lean of [-1, 1])
        inkLine(pen, `${x - (lean < 0 ? 0 : h)},0 ${x - (lean < 0 ? h : 0)},${h}`, 3, faded('#f4f2ff', 0.5), { start: 1, end: 1 });
  };
  const quilt: Skin = { paint: quilted, gloss: 0.1 };
  const cord: Skin = { paint: '#f4d89a', gloss: 0.3 };
  const red: Skin = { paint: '#d8455a', gloss: 0.8 };
  // The quilt is three layers, each 0.4 high but only 0.36 apart, so they sink into each other by
  // 0.04 and look soft. The top ends at 1.12. The cords run from -0.01 to 1.14 and are slightly
  // deeper than the quilt, so they show all round it. The chest stands further forward, with its
  // back at z -0.05 and the front of the quilt at 0.
  return together(
    ...[0, 0.36, 0.72].map(y => pillow([-1.05, y, 0.5], [1.7, 0.4, 1], 0.18, quilt)),
    ...[-1.45, -0.65].map(x => pillow([x, -0.01, 0.5], [0.08, 1.15, 1.05], 0.03, cord)),
    put(medicineChest(), [0.12, 0, -0.35]),
    turned([1.32, 0, 0.1], '0.52,0 0.6,0.05 0.62,0.3 0.62,0.62 0.66,0.64 0.66,0.68 0.5,0.8 0.2,0.87 0.001,0.88', red, {
      around: 64,
      shades: false,
    }),
    turned([1.32, 0.87, 0.1], '0.05,0 0.05,0.05 0.12,0.09 0.1,0.16 0.001,0.18', brass, { around: 24, shades: false }),
    ...[-1, 1].map(side => pillow([1.32 + side * 0.68, 0.42, 0.1], [0.2, 0.1, 0.32], 0.04, red)),
  );
};

/** A tin of paint with its address. */
const paintTin = (): Solid => {
  const metal: Skin = { paint: '#c9c6e4', metal: true, gloss: 0.9 };
  // The label goes once round the whole tin, so w is its full circumference and the words at w / 2
  // have one place on it. Turning the tin would turn the address away.
  const label: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#f8f5ff', '#e4def4']);
    pen.fillRect(0, 0, w, h);
    pen.fillStyle = '#6f86d8';
    pen.fillRect(0, h * 0.84, w, h * 0.08);
    write(pen, '七号码头', w / 2, h * 0.3, { size: 46, font: fonts.brush, color: '#2d2a5c' });
    write(pen, '守夜人收', w / 2, h * 0.58, { size: 46, font: fonts.brush, color: '#2d2a5c' });
  };
  // A turned solid takes pairs of distance from the axis and height. The tin is split into foot,
  // wall and lid so that the wall alone carries the label. The heights have to join up: the foot
  // ends at 0.12, the wall adds 1.76, and the lid therefore starts at 1.88.
  return together(
    turned([0, 0, 0], '1,0 1.04,0.03 1.04,0.1 1,0.12', metal, { around: 72, shades: false }),
    turned([0, 0.12, 0], '1,0 1,1.76', { paint: label, gloss: 0.3 }, { around: 72, shades: false }),
    turned([0, 1.88, 0], '1,0 1.05,0.03 1.05,0.12 0.94,0.12 0.92,0.05 0.001,0.05', metal, { around: 72, shades: false }),
    tube('-1.04,1.5,0 -1.16,2.1,0 -0.7,2.72,0 0,2.9,0 0.7,2.72,0 1.16,2.1,0 1.04,1.5,0', 0.035, metal, 10),
  );
};

/** Old tins of paint, in which spring onions grow. The smallest is the oldest. */
const onionTins = (): Solid =>
  together(
    ...(
      [
        [-1.3, 0.42, '#b0785c'],
        [-0.2, 0.54, '#9a90b0'],
        [1.12, 0.68, '#c8c4e0'],
      ] as const
    ).flatMap(([x, size, color], i) => [
      turned(
        [x, 0, 0],
        `${size},0 ${size * 1.03},0.03 ${size},0.07 ${size},${size * 1.6} ${size * 1.05},${size * 1.62}`,
        { paint: color, metal: i > 0, gloss: 0.5 },
        { around: 48, shades: false },
      ),
      flat([x - size, size * 1.5, size], [size * 2, 0, 0], [0, 0, -size * 2], {
        // The earth is a disc on a square sheet, and the corners outside the disc stay unpainted.
        // The sheet is twice the tin's radius wide, so a circle of 0.48 times that width reaches
        // 0.96 of the radius and stays inside the wall.
        paint: (pen, w) => {
          pen.fillStyle = '#4a3448';
          pen.fill(circle(w / 2, w / 2, w * 0.48));
        },
        clear: true,
      }),
      ...Array.from({ length: 7 }, (_, leaf): Solid => {
        // Steps of 2.2 radians, about 126 degrees, scatter the seven leaves round a ring of half
        // the tin's radius without a visible row. The same leaf number gives the same place each
        // time, so no random numbers are needed.
        const [u, z] = [x + Math.cos(leaf * 2.2) * size * 0.5, Math.sin(leaf * 2.2) * size * 0.5];
        // The tip moves outwards by another 0.9 of the root's sideways distance, so leaves on the
        // left bend left and those on the right bend right. Heights repeat in threes: for the
        // smallest tin, of size 0.42, they are about 1.09, 1.24 and 1.39.
        const [out, up] = [(u - x) * 0.9, size * (2.6 + (leaf % 3) * 0.35)];
        // The root starts at 1.45 times the size, just below the earth at 1.5, so no leaf seems to
        // float. The thickness falls from about 0.063 at the root to about 0.008 at the tip.
        return tube(
          `${u},${size * 1.45},${z} ${u + out * 0.4},${size * 2.1},${z} ${u + out},${up},${z}`,
          t => 0.055 * (1.15 - t),
          { paint: leaf % 2 ? '#5fa868' : '#7fc47c', gloss: 0.3 },
          6,
        );
      }),
    ]),
  );

/** An old flat iron with a wooden handle, its tip on the left. */
const iron = (): Solid => {
  // Gives the outline of the sole as a closed loop: u from 0 to 1 goes once round and returns x
  // and z. For u = 0.25 the cosine is 0 and the width 0.72 * sqrt(1.02 * 0.72), so the point is
  // about [0, 0.62]. Both rising bodies use this loop, so the plate and the body above it keep the
  // same shape.
  const sole = (u: number): readonly [number, number] => {
    const t = u * 2 * Math.PI;
    const along = Math.cos(t);
    // The width grows from the tip to the heel. At along = -1 it is only about 0.09, which makes
    // the point on the left; from about 0.37 on, the cap of 1 holds it at the full 0.72, which
    // gives the straight flanks.
    const wide = 0.72 * Math.sqrt(Math.max(0, Math.min(1, (1.02 + along) * 0.72)));
    // The sine supplies the side, plus or minus. Its size also draws the width down to 0 at both
    // ends of the loop, so that the two sides meet there; once it passes about 0.45 the factor
    // stays at 1 and the full width counts.
    return [along * 1.55, Math.sign(Math.sin(t)) * wide * Math.min(1, Math.abs(Math.sin(t)) * 2.2)];
  };
  const metal: Skin = { paint: '#6f6c94', metal: true, gloss: 0.9 };
  // Each pair in a rising body is a height and the scale of the outline at that height. The plate
  // ends at 0.18, where the body takes over slightly narrower, 0.96 against 0.98, which leaves a
  // fine ledge. The last pair shrinks the outline to 0 and so closes the top. The posts start at
  // 0.6, inside the body, and end inside the thick grip.
  return together(
    rising(
      sole,
      [
        [0, 0.97],
        [0.04, 1],
        [0.16, 1],
        [0.18, 0.98],
      ],
      { paint: '#e8e6fa', metal: true, gloss: 1 },
    ),
    rising(
      sole,
      [
        [0.18, 0.96],
        [0.5, 0.9],
        [0.62, 0.82],
        [0.66, 0.7],
        [0.68, 0],
      ],
      metal,
    ),
    ...[-0.55, 0.85].map(x => tube(`${x},0.6,0 ${x},0.95,0 ${x + (x < 0 ? 0.04 : -0.04)},1.26,0`, 0.075, metal, 6)),
    tube(
      '-0.82,1.3,0 -0.3,1.4,0 0.3,1.42,0 1.12,1.34,0',
      t => 0.15 + 0.05 * Math.sin(t * Math.PI),
      { paint: wood('#a8603c'), gloss: 0.5 },
      10,
    ),
    turned([0.15, 0.66, 0], '0.16,0 0.15,0.06 0.001,0.1', brass, { around: 24, shades: false }),
  );
};

/** The worn lamp that the old people light. Where thumbs have pressed its switch, the brass shines. */
const oldLamp = (): Solid => {
  const old: Skin = { paint: '#b98f52', metal: true, gloss: 0.8 };
  // The bright switch sits on the foot: 0.42 to the side and 0.42 to the front is about 0.59 from
  // the axis, where the foot is about 0.16 high. The bulb starts at 1.5, just above the lower edge
  // of the shade at 1.42. The shade ends at 2.4, so the cap, which starts at 2.38, covers its
  // upper opening.
  return together(
    turned([0, 0, 0], '0.78,0 0.8,0.06 0.6,0.16 0.2,0.24 0.1,0.34 0.075,0.8 0.11,0.92 0.07,1.04 0.065,1.5', old, {
      around: 56,
      steps: 5,
      shades: false,
    }),
    turned([0.42, 0.16, -0.42], '0.12,0 0.12,0.07 0.001,0.1', { paint: '#fff0bc', metal: true, gloss: 1 }, { around: 24, shades: false }),
    turned([0, 1.5, 0], '0.001,0 0.12,0.04 0.2,0.2 0.12,0.4 0.001,0.44', { paint: '#fff2c8', shines: 2.2 }, { around: 30, shades: false }),
    turned(
      [0, 1.42, 0],
      '1.02,0 0.9,0.22 0.52,0.76 0.3,0.96 0.26,0.98',
      { paint: lampShade, shines: 1.15 },
      { around: 60, steps: 4, shades: false },
    ),
    turned([0, 1.4, 0], '1.03,0 1.05,0.03 1.02,0.06', old, { around: 60, shades: false }),
    turned([0, 2.38, 0], '0.26,0 0.2,0.06 0.06,0.08 0.05,0.14 0.09,0.2 0.001,0.26', old, { around: 30, shades: false }),
  );
};

/**
 * Stands below the lamp that uses it. That works because the lamp reads it only when it is called,
 * after the whole module has been set up. Building the lamp at the top level further up would
 * fail, as a const can't be read before its line has run.
 */
const lampShade: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#c8743c', '#f0a858', '#ffdc98']);
  pen.fillRect(0, 0, w, h);
  // The ribs are a twenty-fourth of the width apart and follow the size of the paint. The patch
  // below is placed by shares of the width and height but keeps a fixed size of 34 by 26.
  for (let x = 0; x < w; x += w / 24) inkLine(pen, `${x},0 ${x},${h}`, 3, faded('#9a5030', 0.35), { start: 1, end: 1 });
  // a patch that somebody has sewn on
  pen.fillStyle = '#e8b878';
  pen.fill(roundRect(w * 0.56, h * 0.5, 34, 26, 3));
  pen.lineWidth = 2;
  pen.strokeStyle = '#9a5030';
  pen.setLineDash([4, 4]);
  // The stitching repeats the rectangle of the fill exactly; if the patch moves, both have to
  // change together.
  pen.stroke(roundRect(w * 0.56, h * 0.5, 34, 26, 3));
  pen.setLineDash([]);
};

/** A bedside lamp without its shade. The paper seal of its socket was never torn, so it has never had a bulb. */
const sealedLamp = (): Solid => {
  // The paper is lightest in its middle and darker towards both ends of the width, with the same
  // colour at each end, so the place where it closes round the socket shows no step.
  const seal: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#e6d4c4', '#fffaf0', '#fffaf0', '#e6d4c4']);
    pen.fillRect(0, 0, w, h);
    pen.fillStyle = '#c8384c';
    for (const y of [0.14, 0.82]) pen.fillRect(0, h * y, w, 3);
    write(pen, '封', w / 2, h * 0.5, { size: h * 0.5, font: fonts.serifBold, color: '#c8384c' });
  };
  // The brass socket reaches from 1.5 to 2 and has a radius of 0.32 at its top. The paper starts
  // at 1.74 with a radius of 0.36 and closes at 2.41, so it encloses the open end of the socket
  // completely. Shortening it would show brass where the seal should be whole.
  return together(
    turned([0, 0, 0], '0.72,0 0.7,0.08 0.2,0.16 0.12,0.3 0.2,0.74 0.1,1.14 0.09,1.54', brass, { around: 60, steps: 5, shades: false }),
    turned([0, 1.5, 0], '0.2,0 0.36,0.04 0.38,0.12 0.32,0.16 0.32,0.5', brass, { around: 48, steps: 4, shades: false }),
    turned(
      [0, 1.74, 0],
      '0.36,0 0.37,0.04 0.37,0.62 0.34,0.66 0.001,0.67',
      { paint: seal, gloss: 0.1 },
      { around: 60, hard: true, shades: false },
    ),
  );
};

/** A lamp shade that stands on the table. */
const shadeAlone = (): Solid => {
  const cloth: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#fbeedd', '#f0dcc8', '#d8bca8']);
    pen.fillRect(0, 0, w, h);
  };
  // The cloth has only two points, 0.86 wide at the bottom and 0.5 at the top, and neither touches
  // the axis, so the shade is open at both ends. The two brass rings lie over its raw edges; the
  // upper one runs from 1.47 to 1.51 round the edge at 1.5.
  return together(
    turned([0, 0, 0], '0.86,0 0.5,1.5', { paint: cloth, gloss: 0.1 }, { around: 60, steps: 4, shades: false }),
    turned([0, 1.47, 0], '0.5,0 0.52,0.02 0.5,0.04', brass, { around: 50, shades: false }),
    turned([0, 0, 0], '0.86,0 0.89,0.03 0.85,0.07', brass, { around: 50, shades: false }),
  );
};

/** A zinc bucket of water, with the moon in it. */
const bucket = (): Solid => {
  const zinc: Skin = { paint: '#b4b6d4', metal: true, gloss: 0.7 };
  // The profile climbs the outside, rolls over the rim at 1.92 and comes down again inside to 1.3,
  // so that one sees an inner wall. The water lies at 1.62, where the inner wall is about 1.27
  // from the axis and the outer one about 1.32. Its painted disc reaches 1.29, so its edge hides
  // within the zinc. The handle hangs down in front, and the wooden grip follows its lowest part.
  return together(
    turned([0, 0, 0], '0.98,0 1,0.04 1.16,0.8 1.18,0.84 1.16,0.88 1.36,1.78 1.42,1.82 1.42,1.9 1.36,1.92 1.32,1.86 1.2,1.3', zinc, {
      around: 72,
      steps: 3,
      shades: false,
    }),
    flat([-1.31, 1.62, 1.31], [2.62, 0, 0], [0, 0, -2.62], { paint: moonWater, clear: true, plain: true }, 0.2),
    tube(
      '-1.42,1.78,0 -1.7,1.5,-0.5 -1.3,1.1,-1.3 0,0.9,-1.72 1.3,1.1,-1.3 1.7,1.5,-0.5 1.42,1.78,0',
      0.045,
      { paint: '#8b8db4', metal: true, gloss: 0.9 },
      10,
    ),
    tube('-0.3,0.91,-1.7 0,0.9,-1.73 0.3,0.91,-1.7', 0.1, { paint: '#a8603c', gloss: 0.4 }, 8),
  );
};

/** The stones of the quay at night. */
export const quayStones = tiles('#5c6ca0', 96, { tall: 62, joint: '#414c80', shift: true });

/** Draws a bucket of water with the moon in it. */
export function moonInBucket(pen: Pen): void {
  // Draws no ground of its own, so a caller who wants the quay has to lay the stones first. The
  // shine comes after the bucket because it should lie over the water and the rim.
  stillLife(pen, [bucket()], { at: [0, 110], down: 40, size: 0.84, shadow: [110, 50] });
  glow(pen, [0, 0], 100, '#fff0c8', 0.35);
}

/**
 * Everything is measured in shares of r, half the width, so the picture grows with the sheet,
 * which has to be square. It builds up from the back: dark water, a soft ring of light, the moon,
 * its spots and then the ripples.
 */
const moonWater: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r, r * 0.9], r * 1.05, ['#4a52a8', '#2a2f74', '#171a48']);
  pen.fill(circle(r, r, r * 0.985));
  pen.fillStyle = roundGradient(pen, [r, r * 0.98], r * 0.86, [faded('#fff0c8', 0.65), faded('#fff0c8', 0.2), faded('#fff0c8', 0)]);
  pen.fill(circle(r, r, r * 0.98));
  pen.fillStyle = roundGradient(pen, [r * 0.92, r * 0.9], r * 0.6, ['#fffef4', '#fff0c4', '#f2d49a']);
  pen.fill(circle(r, r, r * 0.5));
  // Each spot is an offset from the middle and a radius, in shares of r. The moon has a radius of
  // 0.5, and the outermost spot reaches about 0.33, so none runs over its edge.
  for (const [x, y, size] of [
    [-0.16, -0.12, 0.1],
    [0.14, 0.1, 0.13],
    [0.12, -0.24, 0.06],
    [-0.14, 0.22, 0.07],
  ] as const) {
    pen.fillStyle = faded('#d8b27c', 0.45);
    pen.fill(circle(r + x * r, r + y * r, size * r));
  }
  // The moon covers heights from 0.5 to 1.5 of r, so all three ripples cross it. That is what
  // makes it a reflection, and it is why they are drawn last.
  for (const y of [0.66, 1.34, 1.46])
    inkLine(pen, `${r * 0.55},${r * y} ${r},${r * (y + 0.03)} ${r * 1.45},${r * y}`, 3, faded('#ffffff', 0.5));
};

/** A bath tub on four feet. Two goldfish live in it. */
const bathtub = (): Solid => {
  // An ellipse that reaches 1.72 to each side and 0.98 to the front and back; u from 0 to 1 goes
  // round it once. The tub scales this one loop at each height, so its proportions are set here.
  const loop = (u: number): readonly [number, number] => [Math.cos(u * 2 * Math.PI) * 1.72, Math.sin(u * 2 * Math.PI) * 0.98];
  const white: Skin = { paint: '#fbf8ff', gloss: 1 };
  // The pairs of height and scale rise to the rim at 1.5 and then go down again to 1, which gives
  // the tub an inner wall. At the water's height, 1.24, that wall has a scale of about 0.92 and is
  // about 1.59 from the middle. The painted water reaches about 1.57 and so just fits. The brass
  // feet end at 0.42, inside the body, which starts at 0.24.
  return together(
    ...[-1, 1].flatMap(x =>
      [-1, 1].map(z => turned([x * 0.9, 0, z * 0.42], '0.16,0 0.2,0.08 0.1,0.2 0.2,0.42', brass, { around: 24, shades: false })),
    ),
    rising(
      loop,
      [
        [0.24, 0.5],
        [0.3, 0.7],
        [0.6, 0.86],
        [1.3, 0.96],
        [1.4, 1.04],
        [1.48, 1.05],
        [1.5, 1],
        [1.44, 0.94],
        [1, 0.9],
      ],
      white,
    ),
    flat([-1.62, 1.24, 0.92], [3.24, 0, 0], [0, 0, -1.84], { paint: goldfish, clear: true, gloss: 0.5 }, 0.2),
  );
};

/**
 * The water is an ellipse that leaves the corners of its sheet bare. The fish are placed by shares
 * of the sheet and face almost opposite ways, at 14 and 200.
 */
const goldfish: Painter = (pen, w, h) => {
  pen.fillStyle = roundGradient(pen, [w * 0.4, h * 0.4], w * 0.6, ['#c8ecfa', '#84bce0', '#5a84c0']);
  pen.fill(ellipse(w / 2, h / 2, w * 0.485, h * 0.485));
  for (const [x, y, turn] of [
    [0.26, 0.4, 14],
    [0.74, 0.6, 200],
  ] as const)
    turnedAt(pen, [w * x, h * y], turn, () => {
      // The fish is drawn in units that suit a sheet 330 wide. On one of 660 the factor is 2 and
      // the body 144 long instead of 72. The scale is set inside the turned drawing and must end
      // with it, or the second fish would be misplaced.
      const size = w / 330;
      pen.scale(size, size);
      pen.fillStyle = '#ffb070';
      // The tail comes first: it starts at 26, while the body reaches 36, so the body covers the
      // joint. The head is at the negative end, where the eyes are.
      pen.fill(shape('M 26,0 Q 58,-34 66,-22 Q 54,0 66,22 Q 58,34 26,0 Z'));
      pen.fillStyle = gradient(pen, [0, -20], [0, 20], ['#ff9a5c', '#f0603c', '#c83c34']);
      pen.fill(ellipse(0, 0, 36, 18));
      pen.fillStyle = '#2f1a2c';
      for (const side of [-1, 1]) pen.fill(circle(-24, side * 9, 3.4));
    });
  for (const [x, y] of [
    [0.3, 0.74],
    [0.6, 0.26],
  ] as const)
    inkLine(pen, `${w * (x - 0.1)},${h * y} ${w * x},${h * (y + 0.03)} ${w * (x + 0.12)},${h * y}`, 4, faded('#ffffff', 0.7));
};

/** An open drawer, full of slips that stand in a row. */
const slipDrawer = (): Solid => {
  const board: Skin = { paint: wood('#a8683f'), gloss: 0.4 };
  // Takes a number and gives back the painter for that one slip. The writing sits at a fifth of
  // the height because the slips stand one behind the other and little more than the upper part of
  // each shows.
  const slip =
    (number: number): Painter =>
    (pen, w, h) => {
      pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#fff6da', '#ecd6a8']);
      pen.fillRect(0, 0, w, h);
      write(pen, '借条', w * 0.3, h * 0.2, { size: h * 0.24, font: fonts.brush, color: '#35509c' });
      write(pen, `${number}`, w * 0.84, h * 0.2, { size: h * 0.2, font: fonts.serifBold, color: '#b23a56' });
    };
  // Slip i stands at z 1 - 0.19 * i, so the last of the eleven is in front. Its number is 43 - (10
  // - i) * 4: the front slip, i = 10, reads 43, the one behind it 39, and the rearmost 3. The
  // sideways shift repeats as -0.08, 0 and 0.08, which keeps the row from looking machine-made.
  // The front board comes after the slips and is a little wider than the drawer.
  return together(
    box([0, 0, 0], [2.9, 0.08, 2.5], board),
    ...[-1.41, 1.41].map(x => box([x, 0, 0], [0.09, 0.95, 2.5], board)),
    box([0, 0, 1.22], [2.9, 0.95, 0.08], board),
    ...Array.from({ length: 11 }, (_, i) =>
      put(
        box([0, 0, 0], [2.3, 1.16, 0.03], { paint: '#e6d0a4' }, { front: slip(43 - (10 - i) * 4) }, false),
        [(i % 3) * 0.08 - 0.08, 0.1, 1 - i * 0.19],
        { nod: 14 },
      ),
    ),
    box([0, -0.04, -1.27], [3.1, 1, 0.1], board),
    turned([0, 0.46, -1.33], '0.001,0 0.12,0.03 0.12,0.1 0.001,0.14', brass, { around: 24, shades: false }),
  );
};

/**
 * A pole with three feet and four hooks. Feet and hooks are modelled once, pointing along x from
 * the axis, and then turned round the pole, 120 and 90 degrees apart. The extra 20 and 32 degrees
 * keep them from lining up with the view. The brass tip is joined to its hook before the turn, so
 * the two stay together.
 */
const coatRack = (): Solid => {
  const dark: Skin = { paint: wood('#8a5648', { upright: true }), gloss: 0.5 };
  return together(
    tube('0,0.3,0 0,1.6,0 0,3.86,0', 0.045, dark, 12),
    turned([0, 3.84, 0], '0.06,0 0.1,0.06 0.06,0.14 0.001,0.18', dark, { around: 24, shades: false }),
    ...[0, 120, 240].map(turn => put(tube('0,0.42,0 0.2,0.3,0 0.5,0.06,0 0.62,0.03,0', 0.04, dark, 8), [0, 0, 0], { turn: turn + 20 })),
    ...[0, 90, 180, 270].map(turn =>
      put(
        together(
          tube('0,3.4,0 0.2,3.42,0 0.36,3.56,0 0.4,3.72,0', 0.032, dark, 8),
          turned([0.4, 3.7, 0], '0.03,0 0.06,0.05 0.001,0.1', brass, { around: 16, shades: false }),
        ),
        [0, 0, 0],
        { turn: turn + 32 },
      ),
    ),
  );
};

/**
 * The row of nineteen picks from here with a remainder of 5 and tells the compiler that a colour
 * is there. With fewer than five entries some umbrellas would get undefined as their colour. The
 * evidence picture takes the second entry.
 */
const umbrellaColors = ['#c9768a', '#5f76c8', '#d8a868', '#5f9c88', '#8a70c0'];

/** A closed umbrella that hangs by its handle. The place of the bar on which it hangs is 0,0,0. */
const closedUmbrella = (color: string): Solid => {
  const folded: Painter = (pen, w, h) => {
    pen.fillStyle = color;
    pen.fillRect(0, 0, w, h);
    for (let i = 0; i < 9; i++) {
      const x = (i / 8) * w;
      inkLine(pen, `${x},0 ${x + w * 0.05},${h * 0.5} ${x},${h}`, w * 0.028, faded('#1a1638', 0.45), { start: 1, end: 1 });
      inkLine(pen, `${x + w * 0.04},0 ${x + w * 0.09},${h * 0.5} ${x + w * 0.04},${h}`, w * 0.02, faded('#ffffff', 0.35), {
        start: 1,
        end: 1,
      });
    }
  };
  const handle: Skin = { paint: '#b07848', gloss: 0.7 };
  // The top of the hook runs at 0.1 and is 0.05 thick, so its underside touches the upper side of
  // a bar that has a radius of 0.05 and its middle at 0. Changing either thickness would lift the
  // umbrella off the bar or sink it in. The stick hangs at x -0.2, so the cloth and its band are
  // centred there. The cloth ends at -0.74 and hides the end of the handle at -0.8.
  return together(
    tube('0.2,-0.24,0 0.18,0.02,0 0,0.1,0 -0.16,0.02,0 -0.2,-0.3,0 -0.2,-0.8,0', 0.05, handle, 12),
    turned([-0.2, -3.1, 0], '0.02,0 0.03,0.22 0.1,0.4 0.24,1.7 0.2,2.1 0.06,2.36', { paint: folded, gloss: 0.3 }, { around: 40 }),
    turned([-0.2, -1.66, 0], '0.25,0 0.262,0.05 0.25,0.1', { paint: '#f4d89a', gloss: 0.3 }, { around: 40, shades: false }),
  );
};

/** Umbrellas side by side on a bar. */
const umbrellas = (colors: readonly string[], apart: number): Solid =>
  together(
    tube('-1.85,0,0 0,0,0 1.85,0,0', 0.05, brass, 4),
    ...colors.map((color, i) =>
      put(closedUmbrella(color), [(i - (colors.length - 1) / 2) * apart, 0, 0], { turn: colors.length > 5 ? 62 : 16, lean: (i % 3) - 1 }),
    ),
  );

/** Draws the handle of a door, a long bar, with the umbrellas that somebody has hung on it. */
const onDoorHandle = (pen: Pen, colors: readonly string[], color = '#5f8f9c'): void =>
  throughLens(pen, () => {
    // One door colour gives the whole shading: a quarter white at the upper left, the plain
    // colour, and a third dark at the lower right.
    pen.fillStyle = gradient(pen, [-190, -190], [190, 190], [mix(color, '#ffffff', 0.25), color, mix(color, '#1d1638', 0.35)]);
    pen.fillRect(-200, -200, 400, 400);
    pen.lineWidth = 6;
    // The outlines of the door's panels. The upper one starts at -240, above the painted door, so
    // only its lower part is in the picture.
    for (const [x, y, wide, high] of [
      [-150, -240, 300, 90],
      [-150, -72, 136, 300],
      [14, -72, 136, 300],
    ] as const) {
      pen.strokeStyle = faded('#1a1638', 0.45);
      pen.stroke(roundRect(x, y, wide, high, 6));
    }
    // The mounts of the handle are drawn before the still life, so the bar passes in front of
    // them. Both use the height -112 and have to move together.
    for (const x of [-130, 130]) {
      pen.fillStyle = roundGradient(pen, [x - 5, -118], 22, ['#fff3d2', '#e0b870', '#8a6038']);
      pen.fill(circle(x, -112, 17));
    }
    // An empty list of colours is fine: the bar is drawn and nothing hangs on it. Umbrellas are
    // spread evenly about the middle, so two of them, 1.02 apart, hang at -0.51 and 0.51.
    stillLife(pen, [put(umbrellas(colors, 1.02), [0, 0, 0], { size: 0.92 })], { at: [10, -112], down: 4, shadow: false });
  });

/** An umbrella whose handle has lost its paint in somebody's hand. */
const oldestUmbrella = '#b4b0d8';

/**
 * A round tin with a loose lid. The wall ends at 1.9 and the lid starts at 1.86 with a radius of
 * 0.9 against 0.86, so it overlaps the wall and stands out from it.
 */
const teaTin = (): Solid => {
  const printed: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#7fae92', '#4f8a70', '#2f5f54']);
    pen.fillRect(0, 0, w, h);
    for (let i = 0; i < 4; i++) {
      // The middles of the four labels fall at 12.5, 37.5, 62.5 and 87.5 percent of the way round.
      // Each is 15 percent wide, so 10 percent stays free between them and none is cut where the
      // paint meets itself.
      const x = (i / 4) * w + w / 8;
      pen.fillStyle = '#fff6e0';
      pen.fill(roundRect(x - w * 0.075, h * 0.2, w * 0.15, h * 0.6, 8));
      write(pen, '茶', x, h * 0.5, { size: h * 0.3, font: fonts.brush, color: '#2f5f54' });
    }
  };
  return together(
    turned([0, 0, 0], '0.86,0 0.86,1.9', { paint: printed, gloss: 0.6 }, { around: 72, shades: false }),
    turned(
      [0, 1.86, 0],
      '0.9,0 0.9,0.34 0.84,0.42 0.001,0.44',
      { paint: '#e0b870', metal: true, gloss: 0.8 },
      { around: 72, shades: false },
    ),
  );
};

/** A storm lantern. */
const lantern = (): Solid => {
  const tin: Skin = { paint: '#5f6fa0', metal: true, gloss: 0.7 };
  // The stack is foot, glass and roof, and each overlaps the next: the glass goes from 0.5 to 1.66
  // and the roof starts at 1.64. The side bars pass through 0.66 at a height of 1.5, exactly where
  // the carrying handle begins, so the handle seems hinged on them.
  return together(
    turned([0, 0, 0], '0.001,0 0.72,0 0.76,0.08 0.66,0.34 0.44,0.46 0.4,0.5', tin, { around: 48, shades: false }),
    turned([0, 0.5, 0], '0.38,0 0.52,0.3 0.54,0.62 0.42,1.04 0.34,1.16', { paint: '#ffe2a0', shines: 2.2 }, { around: 48, shades: false }),
    turned([0, 1.64, 0], '0.42,0 0.48,0.06 0.4,0.22 0.22,0.36 0.2,0.5 0.26,0.56 0.001,0.62', tin, { around: 48, shades: false }),
    ...[-1, 1].map(side => tube(`${side * 0.66},0.2,0 ${side * 0.7},0.9,0 ${side * 0.66},1.5,0 ${side * 0.42},1.74,0`, 0.05, tin, 12)),
    tube('-0.66,1.5,0 -0.6,2.4,0 0,2.72,0 0.6,2.4,0 0.66,1.5,0', 0.035, tin, 12),
  );
};

/** Draws a jumper, or a plain coat, that hangs on the coat rack. */
function hangingJumper(pen: Pen, wool = '#d8a0a8', isKnitted = true): void {
  const line = mix(wool, '#2a1c48', 0.6);
  // Draws one piece of the garment in three steps. Only the fill casts a shadow. The ribs run well
  // past the piece and are cut off by the clip. The outline comes after the clip has ended, as
  // otherwise the outer half of its stroke would be lost.
  const knit = (form: ReturnType<typeof shape>): void => {
    shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 9, down: 5 }, () => {
      pen.fillStyle = gradient(pen, [-60, -120], [70, 90], [mix(wool, '#ffffff', 0.4), wool, mix(wool, '#2a1c48', 0.35)]);
      pen.fill(form);
    });
    clipped(pen, form, () => {
      // Knitted ribs are 11 apart. For the plain coat the step is 44, so the same lines read as a
      // few long folds.
      for (let x = -110; x < 120; x += isKnitted ? 11 : 44)
        inkLine(pen, `${x},-140 ${x + 3},-20 ${x},110`, 2.4, faded(line, 0.35), { start: 1, end: 1 });
    });
    pen.lineWidth = 2.4;
    pen.strokeStyle = line;
    pen.stroke(form);
  };
  knit(shape('M -44,-108 Q -84,-60 -82,70 L -52,74 Q -52,-10 -30,-60 Z'));
  knit(shape('M 44,-108 Q 84,-60 82,70 L 52,74 Q 52,-10 30,-60 Z'));
  // The body comes last and covers the inner edges of both sleeves, so they appear to grow out
  // from behind it.
  knit(shape('M -20,-128 Q 0,-114 20,-128 L 50,-104 Q 60,-10 54,84 Q 0,96 -54,84 Q -60,-10 -50,-104 Z'));
}

const wicker: Painter = (pen, w, h) => {
  pen.fillStyle = '#5c3a2c';
  pen.fillRect(0, 0, w, h);
  // Each strand is 27 by 11 in a cell of 30 by 13, and the dark ground shows in the gaps. Odd rows
  // are shifted 15 to the left, so the row runs on to w + 30; ending at w would leave holes at the
  // right edge of those rows.
  for (let y = 0; y * 13 < h; y++)
    for (let x = 0; x * 30 < w + 30; x++) {
      const [left, top] = [x * 30 - (y % 2) * 15, y * 13];
      // The gradient is made anew for each strand because its points are fixed on the sheet, not
      // on the shape. One gradient for all would shade the basket from top to bottom and leave the
      // strands flat.
      pen.fillStyle = gradient(pen, [0, top], [0, top + 12], ['#f0c890', '#c48c58', '#8a5638']);
      pen.fill(roundRect(left, top, 27, 11, 5));
    }
};

/**
 * Gives a list without the handle, so that the callers can spread it into their own, add what lies
 * inside and decide about the handle. The wall goes up, over the rim and down inside to a height
 * of 0.1, where the floor lies.
 */
const basket = (): readonly Solid[] => [
  turned([0, 0, 0], '1.3,0 1.36,0.04 1.66,0.78 1.74,0.84 1.74,0.92 1.64,0.94 1.56,0.84 1.28,0.1', wicker, {
    around: 72,
    steps: 4,
    shades: false,
  }),
  flat(
    [-1.3, 0.1, 1.3],
    [2.6, 0, 0],
    [0, 0, -2.6],
    {
      paint: (pen, w, h) =>
        clipped(pen, circle(w / 2, h / 2, w / 2), () => {
          // The floor uses the same weave as the wall, cut to a circle, and half covers it with a
          // dark colour so that the inside lies in shade.
          wicker(pen, w, h);
          pen.fillStyle = faded('#2a1638', 0.5);
          pen.fillRect(0, 0, w, h);
        }),
      clear: true,
    },
    0.2,
  ),
];

/**
 * Both ends sit at 1.68 and a height of 0.86, within the thick rim. The top is at 3.02; the red
 * bow is tied at 2.95 by its own numbers, so it doesn't follow if this curve changes.
 */
const basketHandle = (): Solid =>
  tube('-1.68,0.86,0 -1.6,1.9,0 -0.9,2.75,0 0,3.02,0 0.9,2.75,0 1.6,1.9,0 1.68,0.86,0', 0.11, { paint: '#c48c58', gloss: 0.3 }, 10);

/**
 * The height of the spot is the lowest point of the fruit, not its middle. With a radius of 0.5 it
 * is widest at 0.45, has its shoulders at 0.87 and dips to 0.83 at the axis, where a stalk would
 * be. The hollow below is a fixed 0.06.
 */
const fruit = ([x, y, z]: Spot, radius: number, color: string): Solid =>
  turned(
    [x, y, z],
    [
      [0.001, 0.06],
      [radius * 0.5, 0],
      [radius, radius * 0.9],
      [radius * 0.62, radius * 1.74],
      [0.001, radius * 1.66],
    ],
    { paint: color, gloss: 0.8 },
    { around: 36, steps: 6, shades: false },
  );

/** A present of fruit, with a red bow on its handle. */
const fruitBasket = (): readonly Solid[] => {
  const silk: Skin = { paint: '#e0384e', gloss: 0.8 };
  // The side, -1 or 1, mirrors the loop. It starts and ends at the same spot on the handle, which
  // the two hanging ends share but for 0.05 in depth, and so they all look like one knot.
  const loop = (side: number): Solid =>
    tube(`0,2.95,-0.2 ${side * 0.5},3.3,-0.3 ${side * 0.95},3.1,-0.3 ${side * 0.6},2.82,-0.3 0,2.95,-0.2`, 0.12, silk, 10, 0.5);
  // Three fruits lie in front at 0.5, two behind at 0.6, and one at 1.05 rests in the hollow
  // between them.
  return [
    ...basket(),
    fruit([-0.85, 0.5, -0.5], 0.56, '#e8485c'),
    fruit([0.1, 0.5, -0.86], 0.52, '#f4a03c'),
    fruit([0.95, 0.5, -0.4], 0.56, '#9cc45c'),
    fruit([-0.5, 0.6, 0.6], 0.56, '#f4a03c'),
    fruit([0.6, 0.6, 0.6], 0.56, '#e8485c'),
    fruit([0, 1.05, -0.1], 0.52, '#f6d060'),
    basketHandle(),
    loop(-1),
    loop(1),
    tube('0,2.95,-0.25 -0.3,2.5,-0.4 -0.42,2.1,-0.45', 0.1, silk, 8, 0.4),
    tube('0,2.95,-0.25 0.3,2.45,-0.4 0.36,2,-0.45', 0.1, silk, 8, 0.4),
  ];
};

/** What somebody has bought at the market. */
const vegetables = (): readonly Solid[] => {
  // The two leaves start at 1.2, inside the white stem that ends at 1.3, and taper from 0.13 to
  // 0.04. The parts are joined before they lean, so the leek tilts in one piece about its root.
  const leek = (x: number, lean: number): Solid =>
    put(
      together(
        tube('0,0,0 0,0.7,0 0,1.3,0', 0.13, { paint: '#fbfff0', gloss: 0.6 }, 6),
        tube('0,1.2,0 -0.04,1.9,0 -0.3,2.6,0', t => 0.13 - t * 0.09, { paint: '#6fb060', gloss: 0.4 }, 8),
        tube('0,1.2,0 0.06,1.9,0 0.34,2.5,0', t => 0.13 - t * 0.09, { paint: '#4f9450', gloss: 0.4 }, 8),
      ),
      [x, 0.4, 0.5],
      { lean },
    );
  // The leeks stand at z 0.5 and lean -14, -4 and 8, which fans them out behind the fruit in
  // front.
  return [
    ...basket(),
    leek(-0.7, -14),
    leek(-0.3, -4),
    leek(0.15, 8),
    fruit([-0.75, 0.5, -0.5], 0.54, '#e8584c'),
    fruit([0.1, 0.5, -0.85], 0.5, '#e8584c'),
    fruit([0.9, 0.45, -0.3], 0.62, '#8a5ab0'),
    fruit([0.75, 0.7, 0.5], 0.6, '#a8cc78'),
    basketHandle(),
  ];
};

/** A basket in which only one potato is left. It has been peeled until it was as small as a chestnut. */
const lastPotato = (): readonly Solid[] => {
  const potato: Skin = {
    paint: (pen, w, h) => {
      pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#fff6c8', '#f8dc8c', '#dca858']);
      pen.fillRect(0, 0, w, h);
      // The fixed seed keeps the marks of the knife where they are at each drawing. Each runs from
      // a random place at the top to another at the bottom, so they cross at odd angles.
      const random = seededRandom(6);
      for (let i = 0; i < 9; i++)
        inkLine(
          pen,
          [
            [random() * w, 0],
            [random() * w, h],
          ],
          3,
          faded('#b07c3c', 0.25),
        );
    },
    gloss: 0.5,
  };
  // There is no handle here. The potato has a radius of 0.27, about half that of the fruit in the
  // other baskets, and lies at 0.12, just above the floor at 0.1.
  return [
    ...basket(),
    put(
      turned([0, 0, 0], '0.001,0 0.14,0.02 0.25,0.12 0.27,0.24 0.2,0.38 0.001,0.43', potato, { around: 24, steps: 4 }),
      [0.1, 0.12, 0.1],
      { turn: 30 },
    ),
  ];
};

/** A low stool on which one sits down before a door. */
export const stool = (): Solid => {
  const plank: Skin = { paint: wood('#b8805c', { lines: 0.9 }), gloss: 0.3 };
  // The legs are 1 high and the seat starts at 0.96, so they end inside it. The upper side of the
  // seat is at 1.16; the cushion in the picture of the clinic's stool is placed by that number and
  // has to follow any change.
  return together(
    ...[-0.72, 0.72].flatMap(x => [-0.36, 0.36].map(z => pillow([x, 0, z], [0.2, 1, 0.2], 0.05, plank))),
    ...[-0.36, 0.36].map(z => pillow([0, 0.66, z], [1.4, 0.2, 0.1], 0.03, plank)),
    pillow([0, 0.96, 0], [2.1, 0.2, 1.16], 0.07, plank),
  );
};

const scales = (): Solid => {
  // The y is the bottom of the dish, and the cords meet 1.3 above it. They must end on the beam:
  // 1.12 + 1.3 = 2.42 on the left and 1.24 + 1.3 = 2.54 on the right are exactly the heights of
  // its two ends. To tip the scales further, change the dish, its load and the beam together.
  const dish = (x: number, y: number): Solid =>
    together(
      turned([x, y, 0], '0.001,0 0.4,0.04 0.62,0.16 0.66,0.2 0.6,0.18 0.38,0.08 0.001,0.06', brass, { around: 40, shades: false }),
      ...[-0.6, 0.6].map(side => tube(`${x + side},${y + 0.2},0 ${x + side / 2},${y + 0.75},0 ${x},${y + 1.3},0`, 0.016, brass, 3)),
    );
  return together(
    turned([0, 0, 0], '0.9,0 0.94,0.05 0.9,0.16 0.3,0.24 0.12,0.4 0.09,0.6 0.08,2.6 0.14,2.7 0.001,2.84', brass, {
      around: 48,
      steps: 3,
      shades: false,
    }),
    tube('-1.24,2.42,0 0,2.6,0 1.24,2.54,0', 0.06, brass, 8),
    dish(-1.24, 1.12),
    dish(1.24, 1.24),
    turned([-1.24, 1.2, 0], '0.42,0 0.3,0.12 0.001,0.3', { paint: '#ffffff', gloss: 0.2 }, { around: 30, shades: false }),
    turned([1.16, 1.3, 0], '0.14,0 0.15,0.2 0.08,0.24 0.09,0.32 0.001,0.34', brass, { around: 24, shades: false }),
  );
};

/**
 * A bowl of sand, a bottle and a brush. The picture gives its table the places of the bowl and the
 * bottle again, as -0.8, 0.2 and 0.7, 0.5, so they have to be moved in both spots.
 */
const againstOil = (): readonly Solid[] => {
  const label: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#8a4a3c', '#5c2c30']);
    pen.fillRect(0, 0, w, h);
    pen.fillStyle = '#fff6e0';
    pen.fill(roundRect(w * 0.36, h * 0.44, w * 0.28, h * 0.4, 6));
    write(pen, '醋', w / 2, h * 0.65, { size: h * 0.3, font: fonts.brush, color: '#a8304c' });
  };
  const sand: Skin = { paint: '#f0cf94', gloss: 0.1 };
  const bristles: Skin = { paint: '#fffdf4', gloss: 0.2 };
  // The bottle's paint covers the whole glass, and the paper label takes only the middle 28
  // percent of the way round. The nine bristles are 0.055 apart, and their tips are bent by a
  // remainder of 5: the first five shift by -0.04, 0.02, -0.02, 0.04 and 0, which makes the brush
  // look used.
  return [
    turned(
      [-0.8, 0, 0.2],
      '0.5,0 0.6,0.05 0.76,0.6 0.8,0.64 0.74,0.62 0.62,0.4',
      { paint: '#7f9cd8', gloss: 0.7 },
      { around: 48, shades: false },
    ),
    turned([-0.8, 0.36, 0.2], '0.7,0 0.6,0.2 0.3,0.42 0.001,0.5', sand, { around: 40, shades: false }),
    turned(
      [0.7, 0, 0.5],
      '0.4,0 0.44,0.04 0.44,1.1 0.34,1.34 0.15,1.5 0.14,1.9 0.18,1.92 0.18,2.06 0.001,2.08',
      { paint: label, gloss: 1 },
      { around: 48, steps: 3, shades: false },
    ),
    put(
      together(
        tube('-1.3,0.08,0 0,0.1,0 0.9,0.12,0', 0.075, { paint: '#f08aa4', gloss: 0.8 }, 8),
        ...Array.from({ length: 9 }, (_, i) =>
          tube(`${0.46 + i * 0.055},0.16,0 ${0.46 + i * 0.055 + ((i * 3) % 5) * 0.02 - 0.04},0.42,0`, 0.035, bristles, 2),
        ),
      ),
      [0.1, 0, -1],
      { turn: 10, size: 1.1 },
    ),
  ];
};

/** A frying pan whose handle a doctor has bandaged, so that nobody lifts it. */
const bandagedPan = (): Solid => {
  // Inside this function the name means a skin and hides the function for the flat iron.
  const iron: Skin = { paint: '#565478', metal: true, gloss: 0.6 };
  const bandage: Painter = (pen, w, h) => {
    pen.fillStyle = '#fffaf4';
    pen.fillRect(0, 0, w, h);
    // Each edge of the bandage slants by half the height on its way down. Starting left of the
    // sheet, at -h, makes sure that the slanting lines also cover its lower left corner.
    for (let x = -h; x < w + h; x += 17) inkLine(pen, `${x},0 ${x + h / 4},${h / 2} ${x + h / 2},${h}`, 3, '#b8a8c4', { start: 1, end: 1 });
  };
  const linen: Skin = { paint: '#fffaf4', gloss: 0.1 };
  // The bandage is 0.19 thick round a handle of 0.1 and runs from 0.66 to 1.9, while the handle
  // goes from 0.4 to 2.1, so bare iron shows at both ends. The two loops of the bow start from one
  // spot in front of it.
  return together(
    turned([-0.75, 0, 0], '0.95,0 1.02,0.04 1.22,0.42 1.26,0.46 1.2,0.46 0.98,0.1 0.001,0.08', iron, {
      around: 72,
      steps: 4,
      shades: false,
    }),
    tube('0.4,0.34,0 0.9,0.44,0 2.1,0.56,0', 0.1, iron, 12),
    tube('0.66,0.39,0 1.2,0.47,0 1.9,0.54,0', 0.19, { paint: bandage, gloss: 0.1 }, 20),
    tube('1.3,0.66,-0.08 1.12,0.86,-0.16 0.94,0.78,-0.24 1.22,0.68,-0.14', 0.055, linen, 14),
    tube('1.3,0.66,-0.08 1.5,0.88,-0.16 1.68,0.8,-0.24 1.38,0.68,-0.14', 0.055, linen, 14),
  );
};

/** The top of a stove below the film in which it came out of the factory. */
function filmedStove(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-150, -190], [150, 190], ['#f4f2ff', '#cfcbe8', '#9a96c4']);
  pen.fillRect(-200, -200, 400, 400);
  // Each fold is drawn twice along the same path, first broad and dark, then narrow and white. The
  // dark edge that is left on both sides makes the film look raised.
  for (const fold of [
    '-200,-110 -110,-96 -50,-200',
    '200,-60 140,-60 100,-200',
    '-200,120 -130,124 -70,200',
    '200,130 120,140 60,200',
    '-200,10 -170,20 -140,0',
  ])
    for (const [wide, color] of [
      [20, faded('#5c5890', 0.4)],
      [8, '#ffffff'],
    ] as const)
      inkLine(pen, fold, wide, color, { start: 0.2, end: 0.2 });
}

/** The first flame has melted a hole into the film. */
function holeInFilm(pen: Pen): void {
  // The edge is a ring of 90 points whose distance wavers between 121 and 151. The waves go round
  // 3, 5 and 11 times; only whole numbers let the end meet the start without a jump. For i = 0 the
  // distance is 136 + 7 * sin(1), about 142, which gives the point [142, 24]. The height is
  // squeezed to 0.7, as the stove is seen at a slant.
  const hole = polygon(
    Array.from({ length: 90 }, (_, i): Point => {
      const angle = (i / 45) * Math.PI;
      const away = 136 + 7 * Math.sin(angle * 3 + 1) + 5 * Math.sin(angle * 5) + 3 * Math.sin(angle * 11);
      return [Math.cos(angle) * away, 24 + Math.sin(angle) * away * 0.7];
    }),
  );
  // The strokes lie half inside the hole, and the dark fill that follows covers that half. What
  // remains is a scorched rim 10 wide with a light, melted edge of 4.5 on its inner side.
  for (const [wide, color] of [
    [20, '#7c4a3c'],
    [9, '#e8b890'],
  ] as const) {
    pen.lineWidth = wide;
    pen.strokeStyle = color;
    pen.stroke(hole);
  }
  pen.fillStyle = roundGradient(pen, [0, 24], 140, ['#4a4878', '#2f2d58', '#1c1a3a']);
  pen.fill(hole);
  // The iron bars on which a pot would stand.
  for (const bar of ['-112,24 0,24 112,24', '-66,-38 0,24 66,86', '66,-38 0,24 -66,86'])
    inkLine(pen, bar, 11, '#0f0e26', { start: 1, end: 1 });
  glow(pen, [0, 0], 150, '#4f7cff', 0.9);
  // Eighteen flames stand on an ellipse round the burner, and i / 9 is the angle in half turns.
  // The lean grows with the distance from the middle: at x = 62 it is about 20, while the flames
  // near x = 0 stand almost upright.
  const flame = (i: number): void => {
    const [x, y] = [Math.cos((i / 9) * Math.PI) * 62, 24 + Math.sin((i / 9) * Math.PI) * 38];
    turnedAt(pen, [x, y], x * 0.32, () => {
      pen.fillStyle = gradient(pen, [0, 0], [0, -66], ['#ffffff', '#8fc0ff', faded('#4a6cf0', 0.25)]);
      pen.fill(shape('M -9,0 C -13,-26 -3,-44 0,-68 C 3,-44 13,-26 9,0 Z'));
    });
  };
  // From 9 to 17 the sine is not above 0, so these flames stand at the back. They are drawn before
  // the cap of the burner, and 0 to 8 after it; in one loop the rear flames would burn in front of
  // the cap.
  for (let i = 9; i < 18; i++) flame(i);
  pen.fillStyle = gradient(pen, [-50, 0], [50, 50], ['#a5a2cc', '#625f90', '#34325c']);
  pen.fill(ellipse(0, 20, 52, 31));
  for (let i = 0; i < 9; i++) flame(i);
}

/** Draws the coat rack of the clinic, and what hangs on it. */
const inClinic = (pen: Pen, drawClothes = (): void => {}): void =>
  onClinicFloor(pen, () => {
    // The shift and the scale still hold when the clothes are drawn, so they keep their place on
    // the rack if the rack is moved or resized here. Without clothes, the empty default leaves the
    // rack bare.
    pen.translate(0, -10);
    pen.scale(0.84, 0.84);
    stillLife(pen, [coatRack()], { at: [0, 186], down: 8, size: 0.94, shadow: [64, 12] });
    drawClothes();
  });

function nineteenUmbrellas(pen: Pen): void {
  // The first is the oldest umbrella, and the others step through the five colours by three: 3, 1,
  // 4, 2, 0 and round again. As 3 and 5 share no factor, each colour comes up before one repeats,
  // and neighbours never match.
  const colors = Array.from({ length: 19 }, (_, i) => (i ? umbrellaColors[(i * 3) % 5]! : oldestUmbrella));
  // At 0.18 apart, nineteen umbrellas reach from -1.62 to 1.62 and stay on the bar, which ends at
  // 1.85. More than five are also turned by 62 instead of 16, so that their hooks stand more
  // edge-on and fit side by side.
  stillLife(pen, [umbrellas(colors, 0.18)], { at: [0, -150], down: 4, size: 1.06, shadow: false });
}

/**
 * The keys are the names of the pictures. The satisfies at the end checks them against the type
 * and still keeps the exact shape of the object. Backgrounds that are filled here directly cover
 * -200 to 200 both ways.
 */
export default {
  /** Nobody has ever cooked on this stove. */
  film_on_stove: pen =>
    throughLens(pen, () => {
      filmedStove(pen);
      // The burner shines through.
      blurred(pen, 3, () => {
        // The same burner as in the picture with the hole: bars, cap and centre repeat the numbers
        // of that drawing, so that the two pictures show one stove. A change to one needs the same
        // change in the other.
        pen.fillStyle = faded('#4a4878', 0.4);
        pen.fill(ellipse(0, 24, 126, 86));
        for (const bar of ['-112,24 0,24 112,24', '-66,-38 0,24 66,86', '66,-38 0,24 -66,86'])
          inkLine(pen, bar, 11, faded('#1c1a3a', 0.5), { start: 1, end: 1 });
        pen.fillStyle = faded('#34325c', 0.7);
        pen.fill(ellipse(0, 20, 52, 31));
      });
      // The streaks of light come after the blur and stay sharp, which puts the film in front of
      // the burner.
      pen.fillStyle = gradient(pen, [-190, -190], [60, 60], [faded('#ffffff', 0.6), faded('#ffffff', 0.1)]);
      pen.fill(polygon('-200,-20 0,-200 70,-200 -200,70'));
      pen.fill(polygon('-200,96 100,-200 122,-200 -200,120'));
    }),
  hole_in_film: pen =>
    throughLens(pen, () => {
      filmedStove(pen);
      holeInFilm(pen);
    }),
  /** The only umbrella of 林知远, as the police give it back. */
  his_umbrella: pen => {
    turnedAt(pen, [14, 0], 24, () => stillLife(pen, [closedUmbrella('#8f9be0')], { at: [10, -158], down: 4, size: 1.14, shadow: false }));
    // The paper is laid over the umbrella, so it has to come second; the writing is placed about
    // the middle of the turned sheet.
    turnedAt(pen, [84, 44], -6, () => {
      paper(pen, roundRect(-62, -34, 124, 68, 4));
      handwrite(pen, '证物', 0, 0, { size: 46, color: blueInk, align: 'center' });
    });
  },
  /** A folded umbrella that is evidence. */
  umbrella_evidence: pen => {
    turnedAt(pen, [0, 0], 24, () =>
      stillLife(pen, [closedUmbrella(umbrellaColors[1]!)], { at: [10, -160], down: 4, size: 1.16, shadow: false }),
    );
    turnedAt(pen, [64, 24], -7, () => {
      // The thread goes first. Its end at -40 lies under the pointed end of the label, which
      // starts at -56, so it seems to be tied on from behind.
      inkLine(pen, '-64,-34 -50,-12 -40,0', 4, '#b0506c', { start: 1, end: 1 });
      paper(pen, shape('M -56,0 L -34,-30 L 84,-30 L 84,30 L -34,30 Z'));
      write(pen, '证物', 26, 0, { size: 40, font: fonts.serifBold, color: '#b23a56' });
    });
  },
  door_handle: pen => onDoorHandle(pen, [], '#a07a8c'),
  two_umbrellas: pen => onDoorHandle(pen, ['#5f9c88', '#d8a868'], '#a07a8c'),
  three_umbrellas: pen => onDoorHandle(pen, ['#c9768a', oldestUmbrella, '#5f76c8']),
  oldest_umbrella: pen =>
    turnedAt(pen, [0, 0], 34, () =>
      stillLife(pen, [closedUmbrella(oldestUmbrella)], { at: [20, -150], down: 4, size: 1.06, shadow: false }),
    ),
  nineteen_umbrellas: nineteenUmbrellas,
  /** The same in the wardrobe, on its rail. */
  nineteen_umbrellas_wardrobe: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#4a3050', '#7a5468', '#5a3c54']);
      pen.fillRect(-200, -200, 400, 400);
      for (const x of [-120, -40, 40, 120]) inkLine(pen, `${x},-200 ${x},0 ${x},200`, 3, faded('#2a1830', 0.5), { start: 1, end: 1 });
      // The rail is painted before the scale and runs from -124 to -110. The umbrellas hang at
      // -150 in their own measure, which the scale of 0.8 turns into -120, so their bar falls on
      // the rail. Changing the scale alone would pull them apart.
      pen.fillStyle = gradient(pen, [0, -124], [0, -108], ['#fff3d2', '#d8b273', '#8a6238']);
      pen.fillRect(-200, -124, 400, 14);
      pen.scale(0.8, 0.8);
      nineteenUmbrellas(pen);
    }),
  fruit_basket: pen => stillLife(pen, fruitBasket(), { at: [0, 150], down: 18, size: 0.96, shadow: [150, 36] }),
  vegetable_basket: pen => stillLife(pen, vegetables(), { at: [0, 142], down: 20, size: 0.98, shadow: [150, 40] }),
  // Looked at far more steeply than the full baskets, 46 against 18 and 20, so that one sees past
  // the rim to the floor.
  last_potato: pen => stillLife(pen, lastPotato(), { at: [0, 76], down: 46, shadow: [150, 70] }),
  cat_food: pen => stillLife(pen, [put(catFood(), [0, 0, 0], { turn: -12 })], { at: [0, 150], down: 10, size: 1.08, shadow: [130, 22] }),
  /** A double bed in moonlight. Somebody sleeps on its left side; the right one is smooth, and its pillow has been shaken. */
  bed_two_sides: pen =>
    throughLens(pen, () => {
      // Paints a soft dent. The gradient is made for a circle of radius 1 and then stretched to
      // the wanted width and height, which turns it into an ellipse. It fades to nothing at the
      // edge, so no outline shows. The saved pen keeps the stretch from reaching what is drawn
      // next.
      const hollow = (x: number, y: number, wide: number, high: number, color: string): void =>
        withSavedPen(pen, () => {
          pen.translate(x, y);
          pen.scale(wide, high);
          pen.fillStyle = roundGradient(pen, [0, 0], 1, [faded(color, 0.8), [0.55, faded(color, 0.5)], [1, faded(color, 0)]]);
          pen.fill(circle(0, 0, 1));
        });
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#7c86d4', '#98a4ec', '#6a74c4']);
      pen.fillRect(-200, -200, 400, 400);
      hollow(-92, 104, 96, 150, '#343a80');
      for (const fold of ['-184,10 -130,28 -70,16', '-30,50 -52,72 -84,80', '-180,90 -146,108 -112,104', '-24,120 -54,140 -90,142'])
        inkLine(pen, fold, 5, faded('#23285c', 0.35));
      // Each pillow brings the height at which its shading starts, near the top of its outline.
      // The right one stands higher and fuller than the left.
      for (const [pillowcase, top] of [
        [shape('M -176,-112 Q -94,-128 -18,-114 Q -4,-68 -16,-26 Q -94,-38 -176,-24 Q -192,-66 -176,-112 Z'), -120],
        [shape('M 28,-132 Q 94,-152 164,-132 Q 184,-82 166,-28 Q 94,-12 26,-28 Q 8,-82 28,-132 Z'), -146],
      ] as const)
        shadowed(pen, { color: faded('#1a1d4c', 0.55), blur: 14, down: 9 }, () => {
          pen.fillStyle = gradient(pen, [0, top], [0, -16], ['#ffffff', '#eceefe', '#b4bae8']);
          pen.fill(pillowcase);
        });
      // The dent of the head has to follow the pillows, or they would cover it. Like the creases
      // after it, it touches only the left one.
      hollow(-96, -70, 66, 36, '#6a72bc');
      for (const fold of ['-166,-100 -150,-88 -140,-76', '-28,-102 -42,-90 -50,-78', '-164,-36 -150,-46 -140,-54'])
        inkLine(pen, fold, 4, faded('#5a62b0', 0.5));
    }),
  /** Somebody has put the suitcase down on the stones. */
  suitcase: pen => {
    groundWith(pen, tiles('#9a94bc', 96, { tall: 62, joint: '#6f6a96', shift: true }), () => {});
    stillLife(pen, [put(suitcase(), [0, 0, 0], { turn: -22 })], { at: [0, 112], down: 30, size: 0.88, shadow: [150, 50] });
  },
  medicine_chest: pen =>
    stillLife(pen, [put(medicineChest(), [0, 0, 0], { turn: 4 })], { at: [0, 120], down: 18, size: 2.1, shadow: [150, 34] }),
  /** He has carried it through the rain. */
  medicine_chest_wet: pen => {
    stillLife(pen, [put(medicineChest(), [0, 0, 0], { turn: 4 })], { at: [0, 84], down: 18, size: 2.1, shadow: [170, 40] });
    // The fixed seed puts the drops in the same places each time. Every drop takes three numbers
    // in the order x, y and size, so an extra call in between would move all those that follow.
    const random = seededRandom(14);
    for (let i = 0; i < 34; i++) {
      const [x, y, size] = [(random() - 0.5) * 250, -60 + random() * 260, 3 + random() * 5];
      pen.fillStyle = faded('#7fa8e0', 0.75);
      pen.fill(ellipse(x, y, size * 0.7, size * 1.3));
      // The small highlight sits up and to the left by shares of the drop's size, so it stays
      // inside large and small drops alike.
      pen.fillStyle = faded('#ffffff', 0.85);
      pen.fill(ellipse(x - size * 0.2, y - size * 0.3, size * 0.24, size * 0.4));
    }
  },
  luggage: pen => stillLife(pen, [luggage()], { at: [-14, 80], down: 16, size: 0.98, shadow: [190, 40] }),
  paint_tin: pen => stillLife(pen, [paintTin()], { at: [0, 130], down: 16, size: 1.02, shadow: [130, 34] }),
  iron: pen => {
    stillLife(pen, [put(iron(), [0, 0, 0], { turn: -20 })], { at: [0, 90], down: 26, size: 1.12, shadow: [170, 60] });
    plume(pen, -110, 60, 180, 0.5);
    plume(pen, 120, 70, 150, 0.45);
  },
  old_lamp: pen => {
    // One glow lies behind the lamp and lights the room, and a second, smaller one comes after it
    // and spills over the shade. The table's 0.8 is the radius of the lamp's foot.
    glow(pen, [0, -40], 200, '#ffb45c', 0.6);
    stillLife(pen, [tableTop([[0, 0, 0.8]], { radius: 1.5 }), oldLamp()], { at: [0, 128], down: 14, size: 1.12, shadow: false });
    glow(pen, [0, -10], 150, '#ffe2a0', 0.35);
  },
  // The table gets the places of both objects, and they must match those given to the lamp and the
  // shade below: -0.6, -0.1 and 0.95, 0.3.
  lamp_socket: pen =>
    stillLife(
      pen,
      [
        tableTop([
          [-0.6, -0.1, 0.8],
          [0.95, 0.3, 0.8],
        ]),
        put(sealedLamp(), [-0.6, 0, -0.1], { size: 1.14 }),
        put(shadeAlone(), [0.95, 0, 0.3]),
      ],
      { at: [0, 100], down: 20 },
    ),
  moon_in_bucket: pen => {
    groundWith(pen, quayStones, () => {});
    moonInBucket(pen);
  },
  /** The stool of the clinic has got a cushion. */
  stool_cushion: pen => {
    // The cushion starts at 1.14, a little below the top of the seat at 1.16, so it sinks in. It
    // is joined to the stool before the turn, and so both turn about one middle.
    const cushion = pillow([0, 1.14, 0], [1.86, 0.34, 1.08], 0.17, { paint: '#8f9cf0', gloss: 0.15 });
    stillLife(pen, [put(together(stool(), cushion), [0, 0, 0], { turn: -24 })], { at: [0, 96], down: 24, size: 1.25, shadow: [150, 50] });
  },
  bandaged_pan: pen => {
    stillLife(pen, [put(bandagedPan(), [0, 0, 0], { turn: -14 })], { at: [-4, 10], down: 36, size: 0.88, shadow: false });
    turnedAt(pen, [84, 112], 5, () => {
      paper(pen, roundRect(-74, -42, 148, 84, 4));
      handwrite(pen, '医嘱', 0, 0, { size: 56, color: blueInk, align: 'center' });
    });
  },
  /** The doctor's scales: on the left one weighs 3.2 grams of salt. */
  scales: pen => stillLife(pen, [put(scales(), [0, 0, 0], { turn: 10 })], { at: [0, 150], down: 16, size: 1.02, shadow: [130, 30] }),
  onion_tins: pen => stillLife(pen, [onionTins()], { at: [0, 120], down: 22, size: 1.02, shadow: [180, 34] }),
  /** What takes the oil off a hinge: sand, vinegar and an old toothbrush. */
  sand_vinegar_brush: pen =>
    stillLife(
      pen,
      [
        tableTop([
          [-0.8, 0.2, 0.7],
          [0.7, 0.5, 0.4],
        ]),
        ...againstOil(),
      ],
      { at: [0, 84], down: 26, shadow: false },
    ),
  bathtub: pen => {
    groundWith(pen, tiles('#8d7a98', 78, { joint: '#6a5878' }), () => {});
    stillLife(pen, [put(bathtub(), [0, 0, 0], { turn: -12 })], { at: [0, 84], down: 34, size: 0.92, shadow: [150, 50] });
  },
  iou_drawer: pen =>
    stillLife(pen, [put(slipDrawer(), [0, 0, 0], { turn: -16 })], { at: [-6, 44], down: 46, size: 0.98, shadow: [160, 100] }),
  /** The pens in their pot shake, as somebody's hand lies on the counter. */
  pens_shaking: pen => {
    pen.translate(0, 154);
    pen.scale(0.98, 0.98);
    // The shaking is two faint copies behind a sharp one. The shifts add up: -15, then 30 more,
    // puts the copies at -15 and 15. The saved pen brings back both the place and the full opacity
    // for the pot in the middle.
    withSavedPen(pen, () => {
      pen.globalAlpha = 0.3;
      pen.translate(-15, -4);
      penPot(pen);
      pen.translate(30, 0);
      penPot(pen);
    });
    penPot(pen);
    for (const side of [-1, 1])
      for (const [x, high] of [
        [104, 60],
        [126, 92],
      ] as const)
        inkLine(pen, `${side * x},${-150 - high / 2} ${side * (x + 12)},-150 ${side * x},${-150 + high / 2}`, 6, faded('#ffffff', 0.8));
  },
  tea_tin: pen => stillLife(pen, [put(teaTin(), [0, 0, 0], { turn: 42 })], { at: [0, 130], down: 16, size: 1.16, shadow: [120, 32] }),
  lantern: pen => {
    glow(pen, [0, 20], 210, '#ff9a50', 0.8);
    stillLife(pen, [lantern()], { at: [0, 150], down: 12, size: 1.06, shadow: [110, 24] });
    glow(pen, [0, 30], 130, '#ffe2a0', 0.5);
  },
  /** Somebody has put his lantern down on the floor of a dark room. */
  lantern_on_floor: pen =>
    throughLens(pen, () => {
      // The wall fills the whole square, and the floor then covers it from 50 down. The lantern
      // stands at 124, well inside the floor, and its light falls on both.
      pen.fillStyle = gradient(pen, [0, -190], [0, 60], ['#2a2036', '#4a3440']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [0, 50], [0, 190], ['#7a5444', '#3c2a38']);
      pen.fillRect(-200, 50, 400, 150);
      glow(pen, [0, 20], 200, '#ff9a50', 0.7);
      stillLife(pen, [lantern()], { at: [0, 124], down: 12, size: 0.84, shadow: [110, 24] });
      glow(pen, [0, 30], 110, '#ffe2a0', 0.5);
    }),
  coat_rack_jumper: pen =>
    inClinic(pen, () => {
      pen.translate(0, -24);
      hangingJumper(pen);
    }),
  /** The doctor has gone out without his coat. */
  coat_rack_coat: pen =>
    inClinic(pen, () => {
      pen.translate(0, 34);
      // Stretches the jumper to a coat: its hem at about 84 moves down to about 123. Everything
      // after it is stretched too, which is why the buttons are drawn as 5 by 3.6; 3.6 * 1.46 is
      // about 5.3, so they come out nearly round.
      pen.scale(1, 1.46);
      hangingJumper(pen, '#5f6498', false);
      inkLine(pen, '0,-112 4,-20 0,90', 3, '#2a2850', { start: 0.6, end: 0.6 });
      pen.fillStyle = '#e0b870';
      for (const y of [-70, -34, 2]) pen.fill(ellipse(14, y, 5, 3.6));
    }),
  coat_rack: pen => inClinic(pen),
  /** Somebody waters the flowers at the feet of a neighbour. */
  watering_can: pen =>
    throughLens(pen, () => {
      // Takes a square of 420 out of the blurred scene and fits it into the picture of 400. The
      // exclamation mark only quiets the compiler: if no scene came back for this name, the call
      // would throw while drawing.
      pen.drawImage(outOfFocus(scene('rooftop_dawn_clear')!(), 4), 500, 300, 420, 420, -200, -200, 400, 400);
      pen.translate(-10, 14);
      pen.scale(0.8, 0.8);
      plant(pen, 96, 186, 66, { leaves: ['#3f7460', '#a8d49a'], pot: ['#f0a890', '#a85c5c'], seed: 3 });
      for (const [x, y, color] of [
        [62, 70, '#ff9fb8'],
        [108, 52, '#ffd48a'],
        [146, 84, '#c9b0ff'],
      ] as const) {
        // Five petals at steps of 1.257 radians, a fifth of a turn. They are 9 in radius and about
        // 13 apart, so they overlap into one flower; the pale heart comes last and covers the
        // middle.
        for (let i = 0; i < 5; i++) {
          pen.fillStyle = color;
          pen.fill(circle(x + Math.cos(i * 1.257) * 11, y + Math.sin(i * 1.257) * 11, 9));
        }
        pen.fillStyle = '#fff6d0';
        pen.fill(circle(x, y, 6));
      }
      turnedAt(pen, [-70, -56], 24, () => {
        const tin = ['#c4dcf4', '#7f9cd0', '#4a5f9c'];
        // The handle goes first, so that the body covers its two ends.
        inkLine(pen, '-64,-30 -112,-44 -116,30 -62,40', 13, '#4a5f9c', { start: 1, end: 1 });
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 12, down: 8 }, () => {
          // Spout, rose and body share one gradient that is fixed to the can, so the light runs
          // across all three without a break at the joints.
          pen.fillStyle = gradient(pen, [-70, -60], [70, 60], tin);
          pen.fill(polygon('58,16 142,-58 156,-44 64,52'));
          pen.fill(polygon('136,-76 176,-36 160,-26 126,-62'));
          pen.fill(roundRect(-70, -56, 138, 118, 16));
        });
        pen.fillStyle = faded('#ffffff', 0.5);
        pen.fill(roundRect(-54, -42, 16, 88, 8));
      });
      // The water is placed outside the turned drawing, so it falls straight while the can is
      // tilted. It doesn't follow if the can is moved. The jets are 7 apart, and their starts step
      // down by 6 in groups of three.
      for (let i = 0; i < 9; i++) {
        const [x, y] = [84 + i * 7, -44 + (i % 3) * 6];
        inkLine(pen, `${x},${y} ${x + 10},${y + 34} ${x + 14},${y + 76}`, 3.4, faded('#dff0ff', 0.9), { start: 0.4, end: 1 });
      }
    }),
} satisfies Keepsakes;
