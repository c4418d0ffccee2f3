/** The old wall behind the quay: a lamp, a fish stall that is closed for the night, and in the bricks a gap as wide as one person. */
import { lampPost } from '../../space/fittings';
import { box, flat, put, together, type Painter, type Solid } from '../../space/forms';
import { bulb } from '../../space/lamps';
import { plaster, tiles, wood } from '../../space/paints';
import { alley, house } from './lanes';
import type { Look, Setting } from './photograph';

interface Wall extends Look {
  /** Whether one stands before the gap. Everywhere else there is nothing but bricks. */
  gap?: boolean;
}

const awning: Painter = (pen, width, height) => {
  for (let i = 0; i < 12; i++) {
    pen.fillStyle = i % 2 ? '#e8e2f4' : '#5f86b8';
    pen.fillRect((i * width) / 12, 0, width / 12 + 1, height);
  }
};

/** A counter below its awning, with nothing but empty crates on it. */
const fishStall = (): Solid =>
  together(
    box([0, 0, 0], [2.3, 0.84, 0.8], wood('#7f95ac', { board: 22, upright: true })),
    ...[-0.72, 0, 0.7].map((x, i) => box([x, 0.84, 0], [0.6, 0.2 + (i % 2) * 0.16, 0.5], wood('#b49a86', { board: 8 }))),
    ...[-1.1, 1.1].map(x => box([x, 0, -0.42], [0.07, 2.04, 0.07], '#5c5a7c')),
    flat([-1.25, 2.5, 0.4], [2.5, 0, 0], [0, -0.45, -0.9], awning),
  );

const bricks = tiles('#8d7896', 26, { tall: 10, joint: '#4c4470', shift: true, vary: 0.14 });
const [front, high, left, right] = [6.4, 3.5, 1.95, 2.8];

/** The wall between two points, with a row of flat stones on top. */
const wall = (from: number, to: number): Solid =>
  together(
    box([(from + to) / 2, 0, front + 0.25], [to - from, high, 0.5], bricks),
    box([(from + to) / 2, high, front + 0.25], [to - from, 0.12, 0.62], plaster('#a8a0c4')),
  );

export const quayWall = ({ dark = false, gap = false }: Wall = {}): Setting => ({
  solids: [
    alley('#7a7298', 0.3)[0]!,
    flat(
      [-12, 0, 14],
      [24, 0, 0],
      [0, 0, -13.6],
      { paint: tiles('#7a7298', 44, { tall: 30, joint: '#3c3868', shift: true }), mirror: 0.3 },
      0.5,
    ),
    flat([-12, 8.5, 12], [24, 0, 0], [0, -8.5, 0], { paint: house('#7c6488', { seed: 9, awake: 0.2 }) }, 0.5),
    ...(gap
      ? [
          wall(-9, left),
          wall(right, 9),
          // The steps behind the gap, between two more walls.
          ...[left, right].map(x => flat([x, high, front + 0.5], [0, 0, 5], [0, -high, 0], bricks, 0.5)),
          ...Array.from({ length: 8 }, (_, i) =>
            box([(left + right) / 2, 0, front + 1 + i * 0.4], [right - left, (i + 1) * 0.17, 0.4], plaster('#a49cc0')),
          ),
        ]
      : [wall(-9, 9)]),
    put(fishStall(), [-2.6, 0, 5.5], { turn: 6 }),
    put(lampPost(3.2, !dark), [-4.3, 0, 5.6]),
  ],
  lamps: [
    ...(dark ? [] : [bulb([-4.2, 2.9, 5.3], '#ffb868', 9, { halo: 0.9 })]),
    ...(gap ? [bulb([(left + right) / 2, 3.4, front + 2.6], '#c3c8ff', 3, { size: 0.4 })] : []),
    bulb([2, 12, 1], '#b9c0ff', 90, { size: 2 }),
  ],
  air: { above: '#4a4688', below: '#3a3260', mist: ['#6a64a6', 0.2] },
  eye: { at: [0, 1.55, 0.2], lens: 820, middle: [780, 400] },
});
