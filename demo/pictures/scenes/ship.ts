/** Two places on the ship: the deck, and the dining room with a long table for eight. */
import { clipped } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, roundRect } from '../../draw/curves';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { door, rail, sconce } from '../../space/fittings';
import { box, cutout, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bench, chair, potPlant, stool } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { clouded, plaster, solidPaint, wood } from '../../space/paints';
import { onWall, room } from '../../space/room';
import { moon, sky } from './outdoors';
import type { Look, Setting } from './photograph';

/**
 * Two functions each return a complete setting: solids, lamps, air and the eye that looks at them.
 * The helpers build small solids around their own origin, which put and onWall then move into
 * place, and the painters colour surfaces in the pixels they are given. The dark option has to
 * change solids and lamps together, since a lamp is both a visible shape that shines and a
 * separate bulb that gives light. In the dark, one cold light from outside remains in each place
 * and gets a higher number.
 */
const brass = { paint: '#e0b870', metal: true, gloss: 0.8 } as const;

/** A wall with white boards above a brass rail, and varnished wood below. */
export const panels: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#cfc4d8', 0.05);
  // Here rail is a height in pixels and hides the imported function of that name. The white boards
  // end at it and the varnished wood starts there.
  const rail = height * 0.62;
  for (let x = 0; x < width; x += 30) {
    pen.fillStyle = faded('#4a3a6c', 0.22);
    pen.fillRect(x, 0, 1.4, rail);
  }
  // The wood painter is given the full height, so without the clip it would cover the white boards
  // too. The brass band comes last because it hides the seam, from 8 pixels above it to 4 below.
  clipped(pen, roundRect(0, rail, width, height - rail, 0), () =>
    wood('#96604a', { board: 56, upright: true, lines: 0.4 })(pen, width, height),
  );
  pen.fillStyle = gradient(pen, [0, rail - 8], [0, rail + 4], ['#fff0c8', '#c99a5c', '#7a5030']);
  pen.fillRect(0, rail - 8, width, 12);
};

const seaAtNight: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#1b1f52', '#3c4190', '#7a70b8', '#a992c8'], { stars: 12, seed: 4 });
  pen.fillStyle = gradient(pen, [0, height * 0.62], [0, height], ['#5a5aa0', '#23265e']);
  // The water starts at 62% of the height and is a full height tall, so it reaches past the bottom
  // edge. In a porthole the circular clip cuts off the surplus.
  pen.fillRect(0, height * 0.62, width, height);
};

const seaWithMoon: Painter = (pen, width, height) => {
  seaAtNight(pen, width, height);
  moon(pen, width * 0.62, height * 0.32, width * 0.12);
};

const seaAtDawn: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#7f86c4', '#b9b4dc', '#f0d8d8', '#fff2e0'], { stars: 0 });
  pen.fillStyle = gradient(pen, [0, height * 0.62], [0, height], ['#c0bcdc', '#7c80b4']);
  pen.fillRect(0, height * 0.62, width, height);
};

/** The views through a porthole. In a room with several portholes, only one can show the moon. */
const views = { night: seaAtNight, moon: seaWithMoon, dawn: seaAtDawn } as const;

/** A porthole with a brass ring. */
export const porthole = (size: number, view: keyof typeof views): Solid =>
  together(
    put(
      turned([0, 0, 0], `${size * 0.58},0 ${size * 0.58},0.05 ${size * 0.48},0.07 ${size * 0.47},0.02`, brass, {
        around: 40,
        shades: false,
      }),
      [0, 0, 0],
      { nod: 90 },
    ),
    flat(
      [-size / 2, size / 2, -0.012],
      [size, 0, 0],
      [0, -size, 0],
      {
        // The clip must come before the view, which fills its whole rectangle; this way the
        // corners of the square stay unpainted. The pane's radius is half the size and the ring's
        // inner edge lies at 0.47 of it, so they overlap: for size 0.8, a pane of 0.4 reaches
        // under a ring that starts at 0.376.
        paint: (pen, width, height) => {
          pen.clip(circle(width / 2, height / 2, width / 2));
          views[view](pen, width, height);
        },
        clear: true,
        shines: 1.1,
      },
      1,
    ),
  );

/** A plate, and beside it an empty cup, a cup of tea or nothing. */
const plate = (cup?: 'empty' | 'tea'): Solid =>
  together(
    turned([0, 0, 0], '0.14,0.012 0.1,0.004 0.001,0.004', { paint: '#f6f2ff', gloss: 0.7 }, { shades: false, around: 28 }),
    ...(cup
      ? [turned([0.2, 0, 0.08], '0.035,0 0.056,0.05 0.06,0.1 0.054,0.1 0.03,0.02', { paint: '#dfe6ff', gloss: 1 }, { shades: false })]
      : []),
    ...(cup === 'tea' ? [turned([0.2, 0, 0.08], '0.05,0.055 0.001,0.056', { paint: '#b5733c', gloss: 0.8 }, { shades: false })] : []),
  );

/** The blossoms of a plant that somebody has watered with tea. */
const blossoms: Painter = (pen, width, height) => {
  const random = seededRandom(11);
  for (let i = 0; i < 46; i++) {
    // Each blossom takes three random numbers, in the order x, y, size. The fixed seed gives the
    // same plant at every drawing, but one more or one fewer call here would move all the later
    // blossoms.
    const [x, y, size] = [width * (0.08 + random() * 0.84), height * (0.06 + random() * 0.72), 7 + random() * 8];
    for (let petal = 0; petal < 5; petal++) {
      pen.fillStyle = ['#ff8fb8', '#ffc0d8', '#ffe08a', '#e08aff'][i % 4]!;
      // A step of 1.257 radians is a fifth of a turn. The petals lie 0.6 of the size from the
      // middle and have a radius of 0.5, so neighbours overlap, and the pale centre painted
      // afterwards covers the small gap where they meet.
      pen.fill(circle(x + Math.cos(petal * 1.257) * size * 0.6, y + Math.sin(petal * 1.257) * size * 0.6, size * 0.5));
    }
    pen.fillStyle = '#fff6d0';
    pen.fill(circle(x, y, size * 0.3));
  }
};

/**
 * Eight arms stand 45 degrees apart, each dipping from the stem to -0.06 and rising to 0.06, just
 * under its candle at 0.07. When lit is false, the spread adds nothing and the candles simply have
 * no shine; the light itself comes from a bulb that shipDining adds.
 */
const chandelier = (lit: boolean): Solid =>
  together(
    tube('0,1.1,0 0,0.6,0 0,0.1,0', 0.016, brass),
    ...Array.from({ length: 8 }, (_, i) => {
      const angle = (i / 8) * 2 * Math.PI;
      const [x, z] = [Math.cos(angle) * 0.56, Math.sin(angle) * 0.56];
      return together(
        tube(
          [
            [0, 0.12, 0],
            [x * 0.6, -0.06, z * 0.6],
            [x, 0.06, z],
          ],
          0.013,
          brass,
        ),
        turned([x, 0.07, z], '0.05,0 0.06,0.05 0.03,0.13 0.001,0.16', { paint: '#fff0c8', ...(lit && { shines: 3 }) }, { shades: false }),
      );
    }),
  );

/**
 * The dark option comes from Look. Other options of Look, such as rain, have no effect in the
 * dining room.
 */
interface Dining extends Look {
  /** Whether the cups are still there. Somebody has pushed them all off the table otherwise. */
  cups?: boolean;
}

/** A table that is laid for eight. */
export function shipDining({ dark = false, cups = true }: Dining = {}): Setting {
  // Each depth makes one place on either side of the table, so four give eight. The comparisons
  // with z below depend on these values: 2.9 and 3.9 get ordinary chairs on the right, 4.9 the
  // chair pushed back, and 5.9 the stool and the only cup of tea. Plates stand at 0.785, just
  // above the tablecloth, whose top is at 0.75 + 0.03 = 0.78, and they stay when the cups are
  // gone.
  const guests = [2.9, 3.9, 4.9, 5.9];
  return {
    solids: [
      room({
        size: [-3.3, 3.3, 0.3, 9.4, 3],
        floor: { paint: wood('#8a5660', { board: 20, upright: true }), mirror: 0.25 },
        walls: panels,
        ceiling: wood('#d6cbe2', { board: 26, lines: 0.2 }),
      }),
      ...[3.2, 5.2, 7.2].flatMap(z => [
        onWall(porthole(0.8, 'night'), 'left', [-3.27, 1.75, z]),
        onWall(porthole(0.8, 'night'), 'right', [3.27, 1.75, z]),
      ]),
      ...[4.2, 6.2].flatMap(z => [onWall(sconce(!dark), 'left', [-3.25, 1.75, z]), onWall(sconce(!dark), 'right', [3.25, 1.75, z])]),
      put(door(1.1, { color: '#a8736c', frame: '#d8b273', pane: 'dark' }), [0, 0, 9.36]),
      put(porthole(0.9, 'moon'), [-1.75, 1.75, 9.36]),
      put(porthole(0.9, 'night'), [1.75, 1.75, 9.36]),
      // The table with a white tablecloth.
      box([0, 0.3, 4.4], [1.5, 0.47, 4.3], plaster('#e9e2f6')),
      pillow([0, 0.75, 4.4], [1.6, 0.03, 4.4], 0.012, plaster('#f6f1ff')),
      ...guests.flatMap(z => [
        put(chair('#7c4656', '#a8506c'), [-1.12, 0, z - 0.35], { turn: -90 }),
        // The seventh guest has got up in a hurry, and before the eighth plate stands a piano stool.
        z < 4
          ? put(chair('#7c4656', '#a8506c'), [1.12, 0, z - 0.35], { turn: 90 })
          : z < 5
            ? put(chair('#7c4656', '#a8506c'), [1.75, 0, z - 0.3], { turn: 40 })
            : put(stool(0.55, '#7f5ab0'), [1.2, 0, z - 0.35]),
        put(plate(cups ? 'empty' : undefined), [-0.52, 0.785, z - 0.35]),
        put(plate(cups ? (z > 5 ? 'tea' : 'empty') : undefined), [0.48, 0.785, z - 0.35]),
      ]),
      put(potPlant(1.1, ['#2f7a50', '#a8e8a0'], '#e6b48a', 6), [2.1, 0, 6.1]),
      put(cutout([0, 0, 0], 1.3, 1.3, blossoms), [2.1, 0.45, 6]),
      put(chandelier(!dark), [0, 1.92, 4.7]),
    ],
    lamps: [
      ...(dark ? [] : [bulb([0, 1.98, 4.7], '#ffb868', 5, { halo: 1, size: 0.4 })]),
      ...(dark ? [] : [-3, 3].flatMap(x => [4.2, 6.2].map(z => bulb([x, 1.9, z], '#ffa050', 0.7, { halo: 0.4 })))),
      pane('left', [-3.2, 1.75, 5.2], [4, 0.8], '#97a4ff', dark ? 4 : 2),
    ],
    air: dark ? { above: '#20204e', below: '#1a1840' } : { above: '#3a2c60', below: '#34244e' },
    eye: { at: [0, 1.6, 0], lens: 860, middle: [780, 330] },
  };
}

/** The deck at night, with all lamps lit and nobody there. */
export function shipDeck({ dark = false }: Look = {}): Setting {
  // These depths serve the posts of the rail, the lamp shades and their bulbs, so a change moves
  // all three together. The lifebuoy at 3.9 hangs midway between the first two posts and has to be
  // moved by hand.
  const posts = [2.6, 5.2, 7.8, 10.4, 13];
  return {
    solids: [
      flat([-90, 34, 60], [150, 0, 0], [0, -36, 0], { paint: openSea, plain: true }),
      flat([-90, -2.4, 59], [150, 0, 0], [0, 0, -58], { paint: '#2f3474', mirror: 0.7 }, 3),
      flat([-2.2, 0, 16], [5.6, 0, 0], [0, 0, -15.6], { paint: wood('#a87a68', { board: 16, upright: true }), mirror: 0.18 }, 0.5),
      // The white outer wall of the cabins, with a lamp beside every door.
      box([4.4, 0, 8], [2, 2.7, 16], plaster('#d3cdee')),
      box([3.9, 2.7, 8], [3.2, 0.12, 16.4], wood('#8a5f66', { board: 30 })),
      ...[3.4, 7, 10.6].map(z =>
        onWall(door(0.9, { color: '#a8736c', frame: '#d8b273', pane: dark ? 'dark' : 'lit' }), 'right', [3.38, 0, z]),
      ),
      ...[5.2, 8.8, 12.4].map(z => onWall(porthole(0.62, 'night'), 'right', [3.37, 1.55, z])),
      ...posts.map(z => box([-2.1, 0, z], [0.07, 1.1, 0.07], solidPaint('#e9e4fa'))),
      ...[0.35, 0.72, 1.1].map(y => rail([-2.1, y, 0.6], [-2.1, y, 15.6], y > 1 ? 0.045 : 0.018, y > 1 ? '#a8736c' : '#e9e4fa')),
      put(lifebuoy(), [-2.02, 0.62, 3.9], { turn: 90 }),
      onWall(bench(1.6, '#a8735f'), 'right', [2.95, 0, 5.2]),
      ...posts.map(z =>
        put(
          turned([0, 0, 0], '0.07,0 0.1,0.06 0.05,0.14 0.001,0.17', { paint: '#ffe9b8', ...(!dark && { shines: 3 }) }, { shades: false }),
          [2.6, 2.46, z],
        ),
      ),
    ],
    lamps: [
      ...(dark ? [] : posts.map(z => bulb([2.6, 2.4, z], '#ffb060', 1.5, { halo: 0.5 }))),
      bulb([-14, 18, 14], '#b3b8ff', dark ? 150 : 90, { size: 2 }),
    ],
    air: { above: dark ? '#2a2e68' : '#3a3c84', below: '#2c2a62', mist: ['#5a5aa8', 0.1] },
    eye: { at: [0.4, 1.6, 0], turn: -5, lens: 820, middle: [780, 350] },
  };
}

/**
 * Only sky and moon are painted here, as the water is a separate mirroring surface in shipDeck.
 * Both this painter and lifebuoy are constants declared below shipDeck, so it can be called only
 * once the module has finished loading.
 */
const openSea: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#14173f', '#2b2f78', '#5f57ac', '#9a7fc0'], { stars: 240, seed: 14 });
  moon(pen, width * 0.55, height * 0.52, 150);
};

const lifebuoy = (): Solid => {
  // Thirteen points for twelve steps: the last falls on the first again and closes the ring. With
  // twelve, the path would end at 330 degrees.
  const ring = Array.from({ length: 13 }, (_, i): [number, number, number] => {
    const angle = (i / 12) * 2 * Math.PI;
    return [Math.cos(angle) * 0.3, Math.sin(angle) * 0.3, 0];
  });
  const stripes: Painter = (pen, width, height) => {
    // Each stripe is one pixel wider than its share, so that no thin gap shows between neighbours.
    // The number must stay even, so that the pale last stripe meets the red first one where the
    // ring closes.
    for (let i = 0; i < 8; i++) {
      pen.fillStyle = i % 2 ? '#fff8f0' : '#d8506c';
      pen.fillRect((i * width) / 8, 0, width / 8 + 1, height);
    }
    pen.fillStyle = faded('#ffffff', 0.15);
    pen.fillRect(0, 0, width, height * 0.3);
  };
  return tube(ring, 0.075, { paint: stripes, gloss: 0.3 }, 10);
};
