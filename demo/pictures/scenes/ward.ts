/** The ward of the home on the hill: two rows of beds, and the old lamp in the window that the whole town knows. */
import { ceilingLight } from '../../space/fittings';
import { pillow, put, together, turned, type Solid } from '../../space/forms';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, tiles } from '../../space/paints';
import { drape, room, window } from '../../space/room';
import { halfPainted } from './homes';
import { bed } from './hospital';
import type { Look, Setting } from './photograph';

const beds = [-1, 1].flatMap(side => [3, 4.5, 6, 7.5].map(z => ({ at: [side * 2.2, 0, z] as const, turn: side * 90 })));

const oldLamp = (): Solid =>
  together(
    turned([0, 0, 0], '0.09,0 0.09,0.03 0.03,0.06 0.03,0.16', { paint: '#c99a5c', metal: true, gloss: 0.8 }, { shades: false }),
    turned([0, 0.16, 0], '0.07,0 0.1,0.1 0.06,0.24 0.001,0.25', { paint: '#ffe6a8', shines: 3 }, { shades: false }),
  );

/** Somebody who lies in a bed, on one side. The blanket is tucked in up to the chin, or lies at the feet. */
const sleeper = (hair: string, isTucked: boolean): Solid =>
  together(
    pillow([0, 0.82, 0.66], [0.25, 0.22, 0.27], 0.1, '#f2c9b4'),
    pillow([0, 0.86, 0.72], [0.28, 0.22, 0.24], 0.1, hair),
    ...(isTucked
      ? [pillow([0, 0.74, -0.22], [0.62, 0.26, 1.36], 0.12, '#a3c1e4')]
      : [
          pillow([0, 0.76, 0.12], [0.42, 0.22, 0.8], 0.1, '#e8e2f8'),
          pillow([0.05, 0.74, -0.44], [0.34, 0.16, 0.7], 0.07, '#8f8cc0'),
          pillow([0.3, 0.7, -0.72], [0.56, 0.3, 0.42], 0.13, '#a3c1e4'),
        ]),
  );

const hairColours = ['#e4e2f0', '#c9c4dc', '#8d86a8', '#e4e2f0', '#d6d0e4', '#4a4670', '#c9c4dc'];

interface Ward extends Look {
  /** How the people sleep who lie in all beds but the fourth: below their blankets, or without them. Nobody is there by default. */
  asleep?: 'tucked' | 'uncovered';
}

/** In the dark only the lamp in the window burns. */
export const ward = ({ dark = false, asleep }: Ward = {}): Setting => ({
  solids: [
    room({
      size: [-3.3, 3.3, 0.3, 8.6, 2.9],
      floor: { paint: tiles('#6d76aa', 60, { joint: '#59629a', vary: 0.06 }), mirror: 0.3 },
      walls: halfPainted('#aeb4dc', '#7f93bd'),
      ceiling: plaster('#8f90c0'),
    }),
    ...beds.map(({ at, turn }) => put(bed(), at, { turn })),
    ...(asleep ? beds.filter((_, i) => i !== 3) : []).map(({ at, turn }, i) =>
      put(sleeper(hairColours[i]!, asleep === 'tucked'), at, { turn }),
    ),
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
