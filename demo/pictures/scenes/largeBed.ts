/** The neighbours' bedroom, half of which is a large bed for two children. */
import { faded } from '../../draw/colours';
import { gradient } from '../../draw/light';
import { box, flat, pillow, put, together, type Painter, type Solid } from '../../space/forms';
import { cupboard } from '../../space/fittings';
import { pane, bulb } from '../../space/lamps';
import { clouded, nightWindow, plaster, solidPaint, wood } from '../../space/paints';
import { drape, room, window } from '../../space/room';
import type { Look, Setting } from './photograph';

const quilt: Painter = (pen, width, height) => {
  const colours = ['#d87a8a', '#e8b878', '#7fa8c8', '#f0e2d8', '#8fb08a', '#b08ac0'];
  const patch = 30;
  for (let y = 0, row = 0; y < height; y += patch, row++)
    for (let x = 0, column = 0; x < width; x += patch, column++) {
      pen.fillStyle = colours[(column * 2 + row * 3 + ((column * row) % 2)) % colours.length]!;
      pen.fillRect(x, y, patch, patch);
      pen.strokeStyle = faded('#ffffff', 0.5);
      pen.setLineDash([4, 3]);
      pen.strokeRect(x + 2, y + 2, patch - 4, patch - 4);
    }
  pen.setLineDash([]);
};

/** A bedpost with pencil marks for the heights of the children. */
const heights: Painter = (pen, width, height) => {
  wood('#d8b088', { upright: true, lines: 0.4 })(pen, width, height);
  pen.fillStyle = '#5a4a6c';
  for (let year = 0; year < 5; year++) {
    const y = height * (0.62 - year * 0.1);
    pen.fillRect(0, y, width * 0.7, 1.4);
    pen.fillRect(width * 0.2, y + 4, width * 0.6, 0.8);
  }
};

const bed = (): Solid =>
  together(
    box([0, 0.2, 0], [2.5, 0.2, 2.1], wood('#a8745c')),
    pillow([0, 0.36, 0], [2.44, 0.24, 2.04], 0.08, plaster('#f2ecf8')),
    pillow([0, 0.42, -0.26], [2.56, 0.24, 1.62], 0.1, { paint: quilt }),
    box([0, 0, 1.08], [2.6, 1.3, 0.09], wood('#a8745c', { board: 40, upright: true })),
    ...[-1.3, 1.3].map(x => box([x, 0, 1.08], [0.12, 1.5, 0.12], x < 0 ? { paint: heights } : wood('#a8745c'))),
    ...[-0.66, 0.62].map((x, i) =>
      put(pillow([0, 0, 0], [0.86, 0.2, 0.46], 0.09, plaster(i ? '#fff6ee' : '#e6ecff')), [x, 0.56, 0.74], { nod: -16, turn: i * 8 - 4 }),
    ),
  );

const pencilDrawings: Painter = (pen, width, height) => {
  pen.fillStyle = '#fffaf0';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#a8d0f0', '#e8f2fa']);
  pen.fillRect(3, 3, width - 6, height * 0.6);
  pen.fillStyle = '#e0704a';
  pen.fillRect(width * 0.3, height * 0.4, width * 0.4, height * 0.3);
  pen.fillStyle = '#7fb06a';
  pen.fillRect(3, height * 0.7, width - 6, height * 0.24);
};

export const largeBed = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-2.4, 2.4, 0.3, 5.2, 2.7],
      floor: { paint: wood('#a07a68', { board: 20, upright: true }), mirror: 0.12 },
      walls: (pen, width, height) => {
        clouded(pen, width, height, '#b4a8cc', 0.06);
        pen.fillStyle = faded('#ffffff', 0.14);
        for (let x = 0; x < width; x += 48) pen.fillRect(x, 0, 24, height);
      },
      ceiling: plaster('#9d92bc'),
    }),
    put(window(1.2, 1.1, { view: nightWindow({ withMoon: true, seed: 8 }), bars: [2, 1], frame: '#efe8fa' }), [-1.45, 1.15, 5.15]),
    ...[-2.14, -0.76].map(x => put(drape(0.36, 1.5, '#d8a060', 4), [x, 0.95, 5.04])),
    put(bed(), [0.42, 0, 3.7]),
    put(cupboard(0.7, 0.8, 0.42, '#b98a70', 1), [-1.72, 0, 4.8]),
    ...[0.2, 0.85, 1.45].map((x, i) =>
      put(flat([-0.2, 0.3, 0], [0.4, 0, 0], [0, -0.3, 0], pencilDrawings), [x, 1.72 + (i % 2) * 0.1, 5.17], { lean: i * 5 - 5 }),
    ),
    // A pair of socks.
    ...[0, 1].map(i =>
      put(pillow([0, 0, 0], [0.1, 0.04, 0.26], 0.02, solidPaint('#d8506c')), [-1.3 + i * 0.5, 0, 2.7], { turn: 30 + i * 80 }),
    ),
  ],
  lamps: [
    ...(dark ? [] : [bulb([0.2, 2.3, 2], '#ffe8d0', 2.4, { size: 0.8 })]),
    pane('back', [-1.45, 1.7, 5], [1.2, 1], dark ? '#a9b2ff' : '#ffeeda', 3),
  ],
  air: dark ? { above: '#20214e', below: '#1a1940' } : { above: '#4c4484', below: '#403468' },
  eye: { at: [0, 1.6, -0.2], lens: 860, middle: [780, 330] },
});
