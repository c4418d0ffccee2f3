/** The ward of the home on the hill: two rows of beds, and the old lamp in the window that the whole town knows. */
import { ceilingLight } from '../../space/fittings';
import { put, together, turned, type Solid } from '../../space/forms';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, tiles } from '../../space/paints';
import { drape, room, window } from '../../space/room';
import { halfPainted } from './homes';
import { bed } from './hospital';
import type { Look, Setting } from './photograph';

const oldLamp = (): Solid =>
  together(
    turned([0, 0, 0], '0.09,0 0.09,0.03 0.03,0.06 0.03,0.16', { paint: '#c99a5c', metal: true, gloss: 0.8 }, { shades: false }),
    turned([0, 0.16, 0], '0.07,0 0.1,0.1 0.06,0.24 0.001,0.25', { paint: '#ffe6a8', shines: 3 }, { shades: false }),
  );

/** In the dark only the lamp in the window burns. */
export const ward = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-3.3, 3.3, 0.3, 8.6, 2.9],
      floor: { paint: tiles('#6d76aa', 60, { joint: '#59629a', vary: 0.06 }), mirror: 0.3 },
      walls: halfPainted('#aeb4dc', '#7f93bd'),
      ceiling: plaster('#8f90c0'),
    }),
    ...[-1, 1].flatMap(side => [3, 4.5, 6, 7.5].map(z => put(bed(), [side * 2.2, 0, z], { turn: side * 90 }))),
    put(window(1.7, 1.4, { view: nightWindow({ seed: 6 }), bars: [2, 1], frame: '#e6e4fa', shines: 1.1 }), [0, 0.95, 8.55]),
    ...[-1.15, 1.15].map(x => put(drape(0.5, 1.8, '#8fa4d0', 4), [x, 0.8, 8.45])),
    put(oldLamp(), [0.3, 0.98, 8.35]),
    ...[3.4, 6.4].map(z => put(ceilingLight(0.6, 1.2, !dark), [0, 2.88, z])),
  ],
  lamps: [
    bulb([0.3, 1.26, 8.2], '#ffb45c', dark ? 7 : 2.4, { halo: 0.9, size: 0.1 }),
    ...(dark ? [] : [3.4, 6.4].map(z => pane('ceiling', [0, 2.8, z], [0.6, 1.2], '#e4e8ff', 4))),
    pane('back', [0, 1.6, 8.3], [1.6, 1.3], '#a3adff', dark ? 5 : 3),
  ],
  air: dark ? { above: '#20224f', below: '#191a40' } : { above: '#444884', below: '#3a3b76' },
  eye: { at: [0, 1.65, 0], lens: 820, middle: [780, 330] },
});
