/** The bridge of the ship: the helm before a row of windows, tied with a shoelace, the log, and the best chair on board. */
import { faded } from '../../draw/colours';
import { gradient } from '../../draw/light';
import { sconce } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bulb, pane } from '../../space/lamps';
import { plaster, solidPaint, wood } from '../../space/paints';
import { onWall, room } from '../../space/room';
import { moon, sky } from './outdoors';
import { dust, type Look, type Setting } from './photograph';
import { panels } from './ship';

const brass = { paint: '#e0b870', metal: true, gloss: 0.9 } as const;

/** The sea ahead, through the whole row of windows. */
const seaAhead: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#171a4c', '#343a88', '#6f66b2', '#a58fc6'], { stars: 60, seed: 7 });
  moon(pen, width * 0.34, height * 0.3, height * 0.13);
  pen.fillStyle = gradient(pen, [0, height * 0.66], [0, height], ['#5c5ca4', '#23265e']);
  pen.fillRect(0, height * 0.66, width, height);
  pen.fillStyle = faded('#fff0cf', 0.5);
  for (let i = 0; i < 9; i++) pen.fillRect(width * 0.34 - 26 + ((i * 17) % 24), height * (0.69 + i * 0.034), 26 + ((i * 13) % 22), 1.6);
};

/** The helm, seen from behind: a ring with eight spokes, which stands on its post. */
function helm(): Solid {
  const around = (count: number, size: number): [number, number, number][] =>
    Array.from({ length: count + 1 }, (_, i) => {
      const angle = (i / count) * Math.PI * 2;
      return [Math.cos(angle) * size, 1.12 + Math.sin(angle) * size, 0];
    });
  const oak = { paint: '#a8683f', gloss: 0.5 } as const;
  return together(
    box([0, 0, 0.16], [0.3, 1.2, 0.24], wood('#96604a', { upright: true })),
    tube(around(28, 0.4), 0.034, oak),
    ...around(8, 0.56)
      .slice(1)
      .map(([x, y]) =>
        tube(
          [
            [0, 1.12, 0],
            [x / 2, (y + 1.12) / 2, 0],
            [x, y, 0],
          ],
          0.019,
          oak,
        ),
      ),
    put(turned([0, 0, 0], '0.001,0.05 0.08,0.04 0.09,0', brass), [0, 1.12, -0.02], { nod: -90 }),
  );
}

/** A white shoelace, which ties the helm to its post with a bow. */
function shoelace(): Solid {
  const lace = (...points: [number, number][]): Solid =>
    tube(
      points.map(([x, y]) => [x, y, -0.05]),
      0.011,
      { paint: '#fffaf0' },
    );
  const halves = [-1, 1].flatMap(side => [
    lace([side * 0.17, 1.04], [side * -0.17, 0.84]),
    lace([0, 0.94], [side * 0.1, 1.01], [side * 0.17, 0.96], [side * 0.1, 0.9], [0, 0.94]),
    lace([0, 0.94], [side * 0.06, 0.84], [side * 0.08, 0.74]),
  ]);
  return together(...halves);
}

/** The captain's chair with its high back to the viewer, so that nobody sees who sits in it. */
const bestChair = (): Solid =>
  together(
    turned([0, 0, 0], '0.3,0 0.28,0.04 0.05,0.07 0.05,0.42', brass, { shades: false }),
    pillow([0, 0.4, 0], [0.74, 0.18, 0.7], 0.07, { paint: '#8f3f56', gloss: 0.3 }),
    pillow([0, 0.5, -0.3], [0.76, 0.86, 0.16], 0.075, { paint: '#a04a62', gloss: 0.3 }),
    ...[-0.38, 0.38].map(x => pillow([x, 0.54, 0.02], [0.12, 0.2, 0.62], 0.05, { paint: '#8f3f56', gloss: 0.3 })),
  );

export const shipBridge = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-3, 3, 0.3, 5.2, 2.5],
      floor: { paint: wood('#8a5c58', { board: 16, upright: true }), mirror: 0.2 },
      walls: panels,
      ceiling: wood('#d6cbe2', { board: 26, lines: 0.2 }),
    }),
    flat([-2.8, 2.15, 5.14], [5.6, 0, 0], [0, -1.1, 0], { paint: seaAhead, clear: true, shines: 1.1 }, 1),
    ...[-2.84, -1.7, -0.57, 0.57, 1.7, 2.84].map(x => box([x, 1, 5.1], [0.1, 1.2, 0.08], solidPaint('#efe8f6'))),
    ...[1, 2.14].map(y => box([0, y, 5.08], [5.8, 0.07, 0.12], solidPaint('#efe8f6'))),
    // The shelf below the windows, with the log and a telegraph of brass.
    box([0, 0.84, 4.86], [5.8, 0.07, 0.5], wood('#a8704f')),
    put(box([0, 0, 0], [0.5, 0.03, 0.32], plaster('#fff8ea')), [1.1, 0.91, 4.84], { turn: 8 }),
    put(turned([0, 0, 0], '0.14,0 0.12,0.03 0.04,0.06 0.04,0.5', brass, { shades: false }), [-1.5, 0, 4.2]),
    put(turned([0, 0, 0], '0.2,-0.06 0.21,0 0.2,0.06 0.001,0.07', brass), [-1.5, 0.68, 4.2], { nod: -90 }),
    put(together(helm(), shoelace()), [-0.35, 0, 4]),
    put(bestChair(), [1.75, 0, 3.9], { turn: -12 }),
    onWall(sconce(!dark), 'left', [-2.98, 1.8, 3.6]),
    onWall(sconce(!dark), 'right', [2.98, 1.8, 3.6]),
  ],
  lamps: [
    ...(dark ? [] : [-2.7, 2.7].map(x => bulb([x, 1.9, 3.6], '#ffb868', 2.4, { halo: 0.5 }))),
    ...(dark ? [] : [bulb([0.3, 2.2, 2], '#ffc890', 2, { size: 0.3 })]),
    pane('back', [0, 1.6, 4.9], [5, 1], '#a6b2ff', 6),
  ],
  air: { above: '#3c3872', below: '#32285a' },
  eye: { at: [0, 1.5, -0.3], lens: 860, middle: [780, 350] },
  after: pen => dust(pen, 30, [420, 180, 720, 300]),
});
