/** Two outdoor places of the old town: the lane behind the bar, and the square before the clock tower. */
import { mix } from '../../draw/colours';
import { circle, crescent, roundRect } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { bottle, bottleColors, door, lampPost, sconce } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bulb } from '../../space/lamps';
import { plaster, solidPaint, tiles, wood } from '../../space/paints';
import { onWall } from '../../space/room';
import { write } from '../recipes/letters';
import { city, moon, sky } from './outdoors';
import type { Look, Setting } from './photograph';
import { clockFace } from './station';

/** The front of a brick house. `awake` is the share of lit windows. */
export const house =
  (wall: string, { first = 1.2, awake = 0.6, seed = 3 } = {}): Painter =>
  (pen, width, height) => {
    tiles(wall, 24, { tall: 9, joint: mix(wall, '#1d1838', 0.4), shift: true, vary: 0.12 })(pen, width, height);
    const random = seededRandom(seed);
    for (let y = height - first * 100 - 170; y > 30; y -= 190)
      for (let x = 70; x < width - 90; x += 190) {
        const lit = random() < awake;
        pen.fillStyle = mix(wall, '#ffffff', 0.35);
        pen.fill(roundRect(x - 9, y - 9, 88, 138, 4));
        pen.fillStyle = gradient(pen, [0, y], [0, y + 120], lit ? ['#fff0c4', '#ffb868'] : ['#33356c', '#5a568e']);
        pen.fillRect(x, y, 70, 120);
        pen.fillStyle = mix(wall, '#1d1838', 0.5);
        pen.fillRect(x + 33, y, 4, 120);
        pen.fillRect(x, y + 56, 70, 4);
      }
  };

const beerCrate = (color: string): Solid =>
  together(
    box([0, 0, 0], [0.46, 0.3, 0.34], wood(color, { board: 10 })),
    ...Array.from({ length: 6 }, (_, i) =>
      put(bottle(0.26, { glass: bottleColors[i % 4]! }), [((i % 3) - 1) * 0.13, 0.13, i < 3 ? -0.07 : 0.08]),
    ),
  );

/** A public telephone: a hood, the dial, and the receiver on its cord. */
const payPhone = (): Solid =>
  together(
    box([0, 0, 0], [0.5, 0.78, 0.16], solidPaint('#4f6fa8')),
    pillow([0, 0.78, -0.06], [0.58, 0.08, 0.34], 0.03, '#8fb0e6'),
    pillow([0.08, 0.16, -0.1], [0.28, 0.5, 0.06], 0.02, { paint: '#d8d4f0', gloss: 0.5 }),
    turned([0.08, 0.44, -0.15], '0.07,0 0.07,0.02 0.001,0.02', { paint: '#34325f' }, { shades: false }),
    tube('-0.15,0.24,-0.12 -0.18,0.4,-0.16 -0.15,0.58,-0.12', 0.035, '#2a2450'),
    tube('-0.15,0.24,-0.12 -0.1,0.02,-0.14 0.04,0.02,-0.14 0.08,0.18,-0.12', 0.01, '#2a2450'),
  );

const barSign: Painter = (pen, width, height) => {
  pen.shadowColor = '#ff6fb4';
  pen.shadowBlur = 12;
  pen.strokeStyle = '#ffc4e0';
  pen.lineWidth = 3;
  pen.stroke(crescent(width * 0.5, height * 0.24, width * 0.26));
  pen.shadowColor = '#a98aff';
  write(pen, '潮', width / 2, height * 0.58, { size: width * 0.62, font: fonts.brush, color: '#e9dcff' });
  write(pen, '汐', width / 2, height * 0.86, { size: width * 0.62, font: fonts.brush, color: '#e9dcff' });
};

export const sliverOfTown: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#141843', '#2f3577', '#6a62b3', '#c99ac0'], { stars: 80, seed: 6 });
  moon(pen, width * 0.5, height * 0.3, width * 0.026);
  city(pen, 0, width, height * 0.94, {
    seed: 17,
    tones: ['#4a4689', '#8d72ab'],
    windows: ['#ffd48a'],
    heights: [40, height * 0.32],
    awake: 0.3,
  });
};

/** The paving of an old lane, and the town at its end. `wet` is how much the paving mirrors, up to 1. */
export const alley = (paving: string, wet: number): Solid[] => [
  flat([-30, 24, 40], [60, 0, 0], [0, -25, 0], { paint: sliverOfTown, plain: true }),
  flat(
    [-2.3, 0, 24],
    [4.6, 0, 0],
    [0, 0, -23.6],
    { paint: tiles(paving, 34, { tall: 24, joint: '#3c3868', shift: true }), mirror: wet },
    0.5,
  ),
];

export const barAlley = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    ...alley('#6f6a94', 0.55),
    flat([-2.2, 8.4, 0.4], [0, 0, 22], [0, -8.4, 0], { paint: house('#8a6a80', { seed: 5, awake: 0.4 }) }, 0.5),
    flat([2.2, 7.2, 20], [0, 0, -19.6], [0, -7.2, 0], { paint: house('#7c6488', { seed: 9, awake: 0.5 }) }, 0.5),
    onWall(door(1, { color: '#8a3f58', pane: dark ? 'dark' : 'lit', high: 2.1 }), 'right', [2.18, 0, 5.1]),
    box([1.85, 0, 5.1], [0.7, 0.14, 1.5], tiles('#8a84b0', 40)),
    onWall(sconce(!dark), 'right', [2.18, 2.55, 5.1]),
    onWall(payPhone(), 'left', [-2.18, 1.15, 5.4]),
    ...(dark ? [] : [flat([1.5, 4.1, 6.6], [0.62, 0, 0], [0, -1.7, 0], { paint: barSign, clear: true, shines: 2.2 })]),
    box([1.84, 4.14, 6.62], [0.72, 0.05, 0.05], solidPaint('#3b3766')),
    // Beer crates, which people use as seats.
    put(beerCrate('#c08a52'), [1.45, 0, 3.7], { turn: 12 }),
    put(beerCrate('#b0607a'), [1.75, 0, 4.1], { turn: -8 }),
    put(beerCrate('#c08a52'), [1.7, 0.3, 4.08], { turn: 4 }),
    put(beerCrate('#5f8a84'), [-1.75, 0, 4.6], { turn: -14 }),
    put(beerCrate('#c08a52'), [-1.72, 0.3, 4.62], { turn: -6 }),
    put(box([0, 0, 0], [0.46, 0.32, 0.34], wood('#c08a52', { board: 10 })), [-1.2, 0, 4.05], { turn: 20 }),
    put(turned([0, 0, 0], '0.24,0 0.27,0.7 0.28,0.72 0.2,0.8 0.001,0.84', { paint: '#6a7090', metal: true, gloss: 0.5 }), [-1.78, 0, 6.4]),
    tube('-2.1,0,7.6 -2.1,4,7.6 -2.1,8,7.6', 0.06, '#5a5478'),
    put(lampPost(3.2, !dark), [-1.75, 0, 9.4]),
  ],
  lamps: [
    ...(dark
      ? []
      : [
          bulb([1.9, 2.5, 5.1], '#ffb060', 4, { halo: 0.8 }),
          bulb([-1.7, 2.85, 9.3], '#ffab58', 7, { halo: 0.9 }),
          bulb([1.3, 3.3, 6.2], '#ff7ab8', 1.6, { size: 0.3 }),
          bulb([0, 2.4, 2.2], '#c9b8ff', 2.4, { size: 0.5 }),
        ]),
    bulb([0, 16, 14], '#b3b8ff', dark ? 120 : 70, { size: 2 }),
  ],
  air: { above: '#4a4688', below: '#3a3260', mist: ['#5a5296', 0.12] },
  eye: { at: [0, 1.55, 0.2], lens: 820, middle: [780, 400] },
});

const snowySky: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#1c2150', '#3c4284', '#7470ac', '#b8a8cc'], { stars: 0, seed: 8 });
};

const clearSky: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#141843', '#2f3577', '#6a62b3', '#c99ac0'], { stars: 160, seed: 6 });
};

const cobbles = tiles('#8a82ae', 40, { tall: 28, joint: '#4a4478', shift: true });

const snow = { paint: plaster('#e6e9fa') } as const;

const snowman = (): Solid =>
  together(
    turned([0, 0, 0], '0.2,0 0.36,0.2 0.3,0.5 0.1,0.6', snow),
    turned([0, 0.52, 0], '0.1,0 0.24,0.16 0.2,0.36 0.001,0.44', snow),
    ...[-0.08, 0.08].map(x => pillow([x, 0.76, -0.2], [0.05, 0.05, 0.04], 0.02, '#2a2450')),
    tube('0,0.72,-0.22 0,0.71,-0.32 0,0.7,-0.42', 0.026, '#f09a4a'),
    turned([0, 0.92, 0], '0.22,0 0.22,0.02 0.14,0.03 0.13,0.2 0.001,0.21', { paint: '#b0425c' }),
  );

export function towerSquare({ dark = false, snow: hasSnow = true }: Look = {}): Setting {
  const onTop = hasSnow ? snow : { paint: plaster('#6f6a9c') };
  const face: Painter = (pen, width, height) => {
    clockFace(11, 7)(pen, width, height);
    pen.lineWidth = width * 0.03;
    pen.strokeStyle = '#d8b273';
    pen.stroke(circle(width / 2, height / 2, width * 0.47));
  };
  return {
    solids: [
      flat([-80, 44, 60], [160, 0, 0], [0, -46, 0], { paint: hasSnow ? snowySky : clearSky, plain: true }),
      flat([-30, 0, 50], [60, 0, 0], [0, 0, -49.5], hasSnow ? snow : { paint: cobbles, mirror: 0.3 }, 0.6),
      // The clock tower: its walls, a cornice, the clock and a pointed roof.
      box([0, 0, 17], [4.2, 9.4, 4.2], tiles('#9a90b8', 70, { tall: 34, joint: '#6a628c', shift: true })),
      box([0, 9.4, 17], [4.9, 0.4, 4.9], plaster('#c4bcdc')),
      box([0, 9.8, 17], [4.6, 0.16, 4.6], onTop),
      turned(
        [0, 9.9, 17],
        [
          [3.1, 0],
          [0.04, 4],
        ],
        { paint: '#5c5a94' },
        { around: 4, hard: true },
      ),
      flat([-1.5, 8.7, 14.86], [3, 0, 0], [0, -3, 0], { paint: face, clear: true, ...(!dark && { shines: 1.3 }) }),
      put(door(1.5, { color: '#7a4656', high: 2.6 }), [0, 0, 14.86]),
      // Houses on both sides of the square.
      ...[-1, 1].flatMap(side =>
        [0, 1].map(i => {
          const [x, z, high] = [side * (8.4 + i * 1.2), 13 + i * 7, 5.6 + i * 1.4];
          return together(
            box([x, 0, z], [7, high, 6.4], solidPaint('#5a5488'), {
              front: { paint: house(i ? '#746a9c' : '#8a6c8c', { seed: 4 + i + side, awake: 0.7 }) },
              left: { paint: house('#7c6890', { seed: 8 + i, awake: 0.6 }) },
              right: { paint: house('#7c6890', { seed: 11 + i, awake: 0.6 }) },
            }),
            pillow([x, high, z], [7.4, 0.5, 6.8], 0.2, onTop),
          );
        }),
      ),
      ...[-3.4, 3.4].map(x => put(lampPost(3.4, !dark), [x, 0, 8.6])),
      ...(hasSnow ? [put(snowman(), [-2.3, 0, 6.2], { turn: 14 })] : []),
      ...(hasSnow ? [0, 1, 2, 3] : []).map(i =>
        put(turned([0, 0, 0], '0.1,0 0.12,0.08 0.001,0.2', snow), [1.9 + (i % 2) * 0.2, i > 2 ? 0.16 : 0, 5.6 + (i % 3) * 0.16]),
      ),
    ],
    lamps: [
      ...(dark ? [] : [-3.4, 3.4].map(x => bulb([x, 3, 8.5], '#ffb868', 12, { halo: 1 }))),
      bulb([0, 7.2, 12.4], '#fff0cc', dark ? 1 : 6, { size: 1 }),
      bulb([-10, 22, 2], '#c3c8ff', 190, { size: 2 }),
    ],
    air: { above: '#6a6cac', below: '#7078b0', mist: ['#8f94c8', 0.14] },
    eye: { at: [0, 1.6, 0], lens: 700, middle: [780, 470] },
  };
}
