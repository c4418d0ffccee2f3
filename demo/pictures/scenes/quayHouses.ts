/** Buildings at the foggy quay: the watchman's hut, a ticket booth and the waiting hall. */
import { blurred, type Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { ellipse, inkLine, roundRect, shape } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { door, lampPost, sconce } from '../../space/fittings';
import { box, cutout, flat, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bench, chair, hangingLamp, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { plaster, solidPaint, tiles, wood } from '../../space/paints';
import { onWall, room, window } from '../../space/room';
import { write } from '../recipes/letters';
import type { Look, Setting } from './photograph';
import { clockFace } from './station';

const iron = { paint: '#4a4668', gloss: 0.35 } as const;

/** The view through the windows: fog, with only the nearest posts and lamps of the harbour. */
const foggyQuay: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#5a62a0', '#8a8fc4', '#a9a8d4', '#8a8cc0']);
  pen.fillRect(0, 0, width, height);
  blurred(pen, 1.5, () => {
    pen.fillStyle = faded('#4a4c88', 0.7);
    pen.fillRect(0, height * 0.84, width, height * 0.16);
    for (const x of [0.16, 0.46, 0.8]) pen.fillRect(width * x, height * 0.7, width * 0.035, height * 0.16);
    pen.fillRect(width * 0.62, height * 0.2, width * 0.012, height * 0.66);
  });
  glow(pen, [width * 0.626, height * 0.2], height * 0.42, '#ffe0a8', 0.95);
  blurred(pen, 4, () => {
    pen.fillStyle = faded('#dfe0f6', 0.4);
    for (const y of [0.4, 0.62, 0.76]) pen.fill(ellipse(width * (0.3 + y / 3), height * y, width * 0.5, height * 0.05));
  });
};

const sign =
  (text: string, size: number): Painter =>
  (pen, width, height) => {
    solidPaint('#3d5a7c')(pen, width, height);
    pen.lineWidth = 1.6;
    pen.strokeStyle = '#e8c98a';
    pen.stroke(roundRect(4, 4, width - 8, height - 8, 2));
    write(pen, text, width / 2, height / 2, { size, font: fonts.serifBold, color: '#fff0d0' });
  };

/** A round stove with its pipe, and fire behind a small door. */
const stove = (high: number): Solid =>
  together(
    turned([0, 0.16, 0], '0.26,0 0.29,0.05 0.29,0.6 0.24,0.68 0.001,0.7', iron, { shades: false, around: 28 }),
    ...[0, 1, 2].map(i =>
      tube(
        `${0.2 * Math.cos(i * 2.1)},0.2,${0.2 * Math.sin(i * 2.1)} ${0.25 * Math.cos(i * 2.1)},0,${0.25 * Math.sin(i * 2.1)}`,
        0.025,
        iron,
      ),
    ),
    tube(`0,0.84,0.06 0,${high / 2},0.06 0,${high},0.06`, 0.07, iron),
    box([0, 0.34, -0.29], [0.26, 0.2, 0.03], iron),
    flat([-0.1, 0.51, -0.31], [0.2, 0, 0], [0, -0.14, 0], { paint: embers, shines: 2.4 }),
    // A steaming kettle on the stove.
    put(
      together(
        turned(
          [0, 0, 0],
          '0.11,0 0.13,0.05 0.1,0.14 0.04,0.17 0.001,0.18',
          { paint: '#c9d0ea', metal: true, gloss: 0.9 },
          { shades: false },
        ),
        tube('0.1,0.06,0 0.17,0.1,0 0.2,0.16,0', 0.016, { paint: '#c9d0ea', metal: true, gloss: 0.9 }),
        tube('-0.09,0.14,0 -0.06,0.25,0 0.06,0.25,0 0.09,0.14,0', 0.01, '#3a3460'),
      ),
      [0.02, 0.86, -0.04],
    ),
  );

function embers(pen: Pen, width: number, height: number): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#8a2a20', '#ff7a30', '#ffd070']);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#3a1c30';
  for (let x = width * 0.16; x < width; x += width * 0.2) pen.fillRect(x, 0, 1.6, height);
}

/** A crossword with an empty row. */
const crossword: Painter = (pen, width, height) => {
  pen.fillStyle = '#f4ecdc';
  pen.fillRect(0, 0, width, height);
  const random = seededRandom(7);
  const cell = width * 0.085;
  for (let row = 0; row < 7; row++)
    for (let column = 0; column < 7; column++) {
      pen.fillStyle = random() < 0.3 ? '#3a3460' : '#ffffff';
      pen.fillRect(width * 0.08 + column * cell, height * 0.1 + row * cell, cell - 0.8, cell - 0.8);
    }
  pen.fillStyle = faded('#3a3460', 0.6);
  for (let y = height * 0.1; y < height * 0.9; y += 3) pen.fillRect(width * 0.74, y, width * 0.2, 1);
};

/** Onions that grow in an old paint bucket. */
const onions = (): Solid =>
  together(
    turned([0, 0, 0], '0.1,0 0.12,0.2 0.125,0.2 0.11,0.16', { paint: '#eeeefb', gloss: 0.4 }, { shades: false }),
    ...Array.from({ length: 9 }, (_, i) => {
      const [x, z] = [Math.cos(i * 2.4) * 0.06, Math.sin(i * 2.4) * 0.05];
      return tube(`${x},0.14,${z} ${x * 1.4},0.32,${z} ${x * 2.6},${0.44 + (i % 3) * 0.04},${z}`, 0.011, i % 2 ? '#6fae78' : '#8fc48a');
    }),
  );

/** A yellow raincoat. */
const raincoat: Painter = (pen, width, height) => {
  pen.scale(width / 62, height / 106);
  pen.fillStyle = gradient(pen, [0, 0], [62, 0], ['#c99030', '#f0c458', '#d8a040', '#b07a28']);
  pen.fill(
    shape(
      'M 31,2 C 40,2 44,10 50,16 C 57,30 59,54 58,74 L 50,75 L 48,48 L 50,104 L 12,104 L 14,48 L 12,75 L 4,74 C 3,54 5,30 12,16 C 18,10 22,2 31,2 Z',
    ),
  );
  inkLine(pen, '31,14 32,60 31,103', 1.6, faded('#5a3418', 0.7), { start: 1, end: 1 });
  inkLine(pen, '14,30 13,50 14,70', 1.4, faded('#5a3418', 0.5));
  inkLine(pen, '48,30 49,50 48,70', 1.4, faded('#5a3418', 0.5));
  for (const y of [30, 48, 66]) {
    pen.fillStyle = '#5a3418';
    pen.fill(ellipse(35, y, 1.6, 1.6));
  }
};

export const watchHut = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-2.1, 2.1, 0.3, 4.7, 2.5],
      floor: { paint: wood('#8a6670', { board: 20, upright: true }), mirror: 0.08 },
      walls: wood('#a07c80', { board: 24, upright: true, lines: 0.3 }),
      ceiling: wood('#6a5074', { board: 24 }),
    }),
    put(window(1.9, 1.05, { view: foggyQuay, bars: [3, 1], frame: '#e9e2f6', shines: 1.15 }), [0.25, 1.1, 4.66]),
    ...[-0.4, 0.35, 0.95].map(x => put(onions(), [x, 1.1, 4.5], { size: 0.85 })),
    put(stove(2.5), [-1.5, 0, 3.9], { turn: -24 }),
    put(table(1.25, 0.62, 0.74, wood('#b58468')), [0.75, 0, 3.55], { turn: 4 }),
    put(flat([-0.2, 0, 0.14], [0.4, 0, 0], [0, 0, -0.28], crossword, 0.1), [0.55, 0.748, 3.46], { turn: -12 }),
    put(box([0, 0, 0], [0.28, 0.05, 0.38], solidPaint('#7c3f54')), [1.12, 0.74, 3.62], { turn: 14 }),
    put(turned([0, 0, 0], '0.04,0 0.045,0.1 0.04,0.1 0.036,0.02', { paint: '#eef4ff', gloss: 0.8 }, { shades: false }), [0.84, 0.74, 3.36]),
    put(chair('#7c5260', '#4f7a74'), [0.1, 0, 2.95], { turn: 150 }),
    onWall(door(0.86, { color: '#7a5068', pane: 'dark' }), 'right', [2.08, 0, 2.6]),
    // The watchman's raincoat, his lamp and seven keys.
    onWall(box([0, 1.62, -0.02], [0.9, 0.09, 0.04], wood('#6a4a60')), 'right', [2.08, 0, 3.9]),
    onWall(cutout([-0.2, 0.62, -0.09], 0.62, 1.06, raincoat), 'right', [2.08, 0, 3.9]),
    ...[0, 1, 2].map(i =>
      onWall(
        tube(`${0.08 + i * 0.12},1.6,-0.05 ${0.08 + i * 0.12},1.46,-0.05`, 0.012, { paint: '#e0b870', metal: true, gloss: 0.8 }),
        'right',
        [2.08, 0, 3.9],
      ),
    ),
    put(hangingLamp(0.35, '#4f7a74', !dark, 0.9), [0.6, 2.5, 3.5]),
  ],
  lamps: [
    ...(dark ? [] : [bulb([0.6, 1.86, 3.5], '#ffb868', 1.8, { halo: 0.5 }), bulb([-1.35, 0.45, 3.3], '#ff7a30', 0.9, { halo: 0.4 })]),
    pane('back', [0.25, 1.6, 4.5], [1.9, 1], '#c4c8ff', dark ? 6 : 4.5),
  ],
  air: dark ? { above: '#24244e', below: '#1c1a40' } : { above: '#3c3670', below: '#34285a' },
  eye: { at: [0, 1.5, 0], lens: 880, middle: [780, 340] },
});

/** The wet ground of a car park, with lines for the cars. */
const carPark: Painter = (pen, width, height) => {
  plaster('#6a6a9c')(pen, width, height);
  pen.fillStyle = faded('#f0ecff', 0.75);
  const metre = height / 38.6;
  for (let x = 1.5; x < 80; x += 2.6) pen.fillRect(x * metre, height - 13 * metre, 10, 5 * metre);
  pen.fillRect(0, height - 13 * metre, width, 10);
};

const fogBank: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#3f4684', '#6a6cae', '#9496cc', '#a8a6d4']);
  pen.fillRect(0, 0, width, height);
};

interface Booth extends Look {
  /** Whether the shutter is up. */
  open?: boolean;
}

export const ticketBooth = ({ dark = false, open = false }: Booth = {}): Setting => {
  const boards = wood('#6f8a94', { board: 18, upright: true, lines: 0.3 });
  return {
    solids: [
      flat([-60, 30, 40], [120, 0, 0], [0, -31, 0], { paint: fogBank, plain: true }),
      flat([-40, 0, 39], [80, 0, 0], [0, 0, -38.6], { paint: carPark, mirror: 0.3 }, 1),
      box([-0.35, 0, 6.3], [2.9, 2.5, 2], boards),
      box([-0.35, 2.5, 6.25], [3.5, 0.1, 2.7], wood('#7a4a60', { board: 20 })),
      box([-0.35, 2.6, 6.3], [2.9, 0.1, 2], wood('#8f5a6c', { board: 20 })),
      put(flat([-0.85, 0.46, 0], [1.7, 0, 0], [0, -0.46, 0], sign('售票处', 30), 0.3), [-0.95, 1.96, 5.27]),
      // The shutter of the booth, and a shelf before it on which a cat can lie.
      box([-0.95, 0.98, 5.3], [1.3, 0.9, 0.06], wood('#5a4a6c')),
      ...(open ? [flat([-1.52, 1.82, 5.262], [1.14, 0, 0], [0, -0.78, 0], { paint: litWindow, shines: 1.2 }, 0.3)] : []),
      flat([-1.52, 1.82, 5.26], [1.14, 0, 0], [0, open ? -0.14 : -0.78, 0], { paint: shutter, gloss: 0.2 }, 0.3),
      box([-0.95, 0.92, 5.12], [1.5, 0.06, 0.34], wood('#b58468')),
      put(door(0.84, { color: '#4f6a7c', frame: '#43506c', high: 2 }), [0.58, 0.02, 5.26]),
      // The light below and beside the door.
      ...(dark
        ? []
        : [
            flat([0.17, 0.06, 5.16], [0.82, 0, 0], [0, -0.05, 0], { paint: '#ffe0a0', shines: 3 }),
            flat([0.17, 0.004, 5.14], [0.82, 0, 0], [0, 0, -0.9], { paint: spill, clear: true, shines: 1.5 }),
          ]),
      put(sconce(!dark), [1.22, 1.85, 5.27]),
      put(lampPost(3.6, !dark), [-4.4, 0, 8.5]),
      put(lampPost(3.6, !dark), [4.6, 0, 12]),
      ...[-3, 2.6, 3.7].map(x => together(turned([x, 0, 6.4], '0.09,0 0.08,0.7 0.001,0.74', solidPaint('#d8d2ee'), { shades: false }))),
    ],
    lamps: [
      ...(dark
        ? []
        : [
            bulb([1.22, 1.95, 5], '#ffb868', 1.3, { halo: 0.6 }),
            bulb([0.58, 0.12, 4.9], '#ffc878', 0.5, { halo: 0.5 }),
            bulb([-4.4, 3.4, 8.5], '#ffc890', 5, { halo: 1.6 }),
            bulb([4.6, 3.4, 12], '#ffc890', 5, { halo: 1.8 }),
          ]),
      bulb([-6, 12, -4], '#b3b8ff', 80, { size: 3 }),
    ],
    air: { above: dark ? '#2a2e68' : '#484a90', below: '#34326c', mist: ['#8486c0', 0.3] },
    eye: { at: [0, 1.55, 0], lens: 880, middle: [780, 360] },
  };
};

const shutter: Painter = (pen, width, height) => {
  for (let y = 0; y < height; y += 7) {
    pen.fillStyle = gradient(pen, [0, y], [0, y + 7], ['#c9cce8', '#8f92bc', '#6a6c9c']);
    pen.fillRect(0, y, width, 7);
  }
};

/** The empty room behind the counter, with a shelf. */
const litWindow: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#8a5a4c', '#ffd890']);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#6a4450';
  pen.fillRect(0, height * 0.5, width, height * 0.04);
};

const spill: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], [faded('#ffd890', 0.8), faded('#ffb860', 0)]);
  pen.fillRect(0, 0, width, height);
};

const hung = [4.6, 7.6, 10.6].flatMap(z => [-2.35, 2.35].map(x => [x, z] as const));

/** The waiting hall. With `dark` its lamps are off, as after five in the morning. */
export const waitingHall = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-5.2, 5.2, 0.3, 13, 5],
      floor: { paint: tiles('#7a78a8', 70), mirror: 0.34 },
      walls: plaster('#8082b8'),
      ceiling: wood('#5b5284', { board: 40 }),
    }),
    box([0, 0, 12.96], [10.4, 1.1, 0.04], wood('#7c5a6c', { board: 40, upright: true })),
    ...[-3.5, 3.5].map(x => put(window(2.4, 2.5, { view: foggyQuay, bars: [3, 2], frame: '#e9e2f6', shines: 1.1 }), [x, 1.15, 12.94])),
    put(door(1.7, { color: '#6a5a84', frame: '#e9e2f6', pane: 'dark', high: 2.4 }), [0, 0, 12.94]),
    put(flat([-1.5, 0.5, 0], [3, 0, 0], [0, -0.5, 0], sign('候船厅', 34), 0.4), [0, 2.6, 12.86]),
    put(flat([-0.62, 1.24, 0], [1.24, 0, 0], [0, -1.24, 0], dark ? clockFace(5, 0) : clockFace(10, 40), 0.4), [0, 3.25, 12.86]),
    ...[3.4, 6.2, 9].flatMap(z => [
      onWall(window(1.5, 2.3, { view: foggyQuay, bars: [2, 2], frame: '#e9e2f6', shines: 1 }), 'left', [-5.16, 1.2, z]),
      onWall(window(1.5, 2.3, { view: foggyQuay, bars: [2, 2], frame: '#e9e2f6', shines: 1 }), 'right', [5.16, 1.2, z]),
    ]),
    // Benches that face the door to the ship.
    ...[4.3, 6.3, 8.3, 10.3].flatMap(z => [-2.35, 2.35].map(x => put(bench(3.1, '#a8735f'), [x, 0, z], { turn: 180 }))),
    ...hung.map(([x, z]) => put(hangingLamp(1.1, '#4f7a74', !dark, 1.5), [x, 5, z])),
  ],
  lamps: [
    ...(dark ? [] : hung.map(([x, z]) => bulb([x, 3.5, z], '#ffb868', 3, { halo: 0.8, size: 0.2 }))),
    ...[3.4, 6.2, 9].flatMap(z => [
      pane('left', [-5, 2.3, z], [1.5, 2.3], '#aab0ff', dark ? 3 : 2.4),
      pane('right', [5, 2.3, z], [1.5, 2.3], '#aab0ff', dark ? 3 : 2.4),
    ]),
  ],
  air: dark ? { above: '#24265a', below: '#1e1c48' } : { above: '#383a78', below: '#302c66', mist: ['#6a6cac', 0.12] },
  eye: { at: [0, 1.6, 0], lens: 860, middle: [780, 370] },
});
