/** The inside of the tram up the hill, seen from its last row: seats in pairs, wide windows, straps, and the driver's cabin. */
import { ceilingLight, door } from '../../space/fittings';
import { box, pillow, put, together, tube, turned, type Solid } from '../../space/forms';
import { pane } from '../../space/lamps';
import { nightWindow, plaster, solidPaint, wood } from '../../space/paints';
import { onWall, room, window } from '../../space/room';
import type { Look, Setting } from './photograph';

/** A seat for two, which faces the driver. */
const seat = (): Solid =>
  together(
    box([0, 0, 0], [0.1, 0.4, 0.3], solidPaint('#4a4580')),
    pillow([0, 0.38, 0.06], [0.86, 0.12, 0.46], 0.05, plaster('#4f7a6c')),
    pillow([0, 0.44, -0.2], [0.86, 0.58, 0.1], 0.045, plaster('#4f7a6c')),
    tube('-0.4,1,-0.2 -0.3,1.08,-0.2 0.3,1.08,-0.2 0.4,1,-0.2', 0.014, { paint: '#d8b273', metal: true, gloss: 0.8 }),
  );

const strap = (): Solid =>
  together(
    box([0, -0.2, 0], [0.025, 0.2, 0.01], solidPaint('#8a5a52'), {}, false),
    put(turned([0, 0, 0], '0.036,0 0.046,0.01 0.036,0.02 0.03,0.01', { paint: '#fff3d2', gloss: 0.5 }, { shades: false }), [0, -0.24, 0], {
      nod: 90,
    }),
  );

export const tram = ({ dark = false, rain = false }: Look = {}): Setting => {
  const rows = [2.2, 3.3, 4.4, 5.5];
  const glass = (seed: number): Solid =>
    window(1.3, 0.95, { view: nightWindow({ rain, seed, near: 0.3 }), bars: [1, 1], frame: '#8a5a4c' });
  return {
    solids: [
      room({
        size: [-1.5, 1.5, 0.3, 6.9, 2.4],
        floor: { paint: wood('#8f6f68', { board: 16, upright: true }), mirror: 0.2 },
        walls: plaster('#d6cbe0'),
        ceiling: plaster('#c4b8d8'),
      }),
      ...[1.7, 3.2, 4.7, 6.1].flatMap((z, i) => [
        onWall(glass(i + 2), 'left', [-1.48, 0.98, z]),
        onWall(glass(i + 12), 'right', [1.48, 0.98, z]),
      ]),
      put(door(0.7, { color: '#8a5a4c', pane: 'lit', high: 1.95 }), [0, 0, 6.86]),
      ...[-1, 1].flatMap(side => [
        put(window(0.66, 0.9, { view: nightWindow({ rain, seed: 7, near: 0.3 }), bars: [1, 1], frame: '#8a5a4c' }), [side * 0.98, 1, 6.86]),
        ...rows.map(z => put(seat(), [side * 0.98, 0, z])),
        tube(
          [0.5, 2.5, 4.5, 6.8].map(z => [side * 0.5, 2.1, z] as const),
          0.014,
          { paint: '#d8b273', metal: true, gloss: 0.8 },
        ),
        ...[1.6, 2.3, 3, 3.7, 4.4, 5.1, 5.8].map(z => put(strap(), [side * 0.5, 2.1, z])),
      ]),
      ...[2, 4, 6].map(z => put(ceilingLight(0.5, 0.9, !dark, '#ffe6bc'), [0, 2.38, z])),
    ],
    lamps: [
      ...(dark ? [] : [2, 4, 6].map(z => pane('ceiling', [0, 2.3, z], [0.5, 0.9], '#ffd09a', 2.2))),
      pane('left', [-1.4, 1.5, 3.4], [5, 0.9], '#a9b2ff', 5),
      pane('right', [1.4, 1.5, 3.4], [5, 0.9], '#a9b2ff', 5),
    ],
    air: { above: '#4a4584', below: '#3a3268' },
    eye: { at: [0, 1.6, 0.4], lens: 700, middle: [780, 330] },
  };
};
