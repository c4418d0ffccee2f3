/** The night clinic: a bed, a window and a white lamp. */
import { bottle, bottleColors, cupboard, door } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bookRow, chair, potPlant, shelf, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, solidPaint, tiles, wood } from '../../space/paints';
import { drape, onWall, room, window } from '../../space/room';
import { bed, drip, notices } from './hospital';
import { moon } from './outdoors';
import type { Look, Setting } from './photograph';
import { clockFace } from './station';

/**
 * The options can be combined, but they meet at the window, where viewOf() settles which one wins.
 * Drying sheets also bring a bulb of their own near the viewer, at depth 1.
 */
interface Clinic extends Look {
  /** Whether seven sheets hang in the room to dry. */
  sheets?: boolean;
  /** Whether the moon fills the window. */
  largeMoon?: boolean;
  /** Whether a lantern at the door lights the room, while the whole town has no power. */
  lantern?: boolean;
}

/**
 * Heights depend on each other here: the bottles stand at 0.95, the height of the cupboard, and
 * the white lamp at 0.76, the height of the table. Its bulb at 1.18 sits close to the shade, which
 * hangs at 0.76 + 0.36 = 1.12, so lamp and bulb must move together. A lantern replaces the light
 * from the window but does not put out the other bulbs; that takes dark as well.
 */
export const clinic = ({
  dark = false,
  rain = false,
  clock,
  sheets = false,
  largeMoon = false,
  lantern = false,
}: Clinic = {}): Setting => ({
  solids: [
    ...(sheets ? washing() : []),
    room({
      size: [-3.1, 3.1, 0.3, 6.2, 2.9],
      floor: { paint: tiles('#8088bc', 60, { joint: '#646ca4', vary: 0.06 }), mirror: 0.5 },
      walls: plaster('#9fa6da'),
      ceiling: plaster('#7c80b8'),
    }),
    put(window(1.9, 1.5, { view: viewOf({ rain, largeMoon, lantern }), bars: [2, 1], frame: '#e6e2fa' }), [-0.9, 1, 6.15]),
    put(drape(0.55, 2.3, '#cfd0f6', 4), [-2.15, 0.5, 6.02]),
    put(drape(0.55, 2.3, '#cfd0f6', 4), [0.35, 0.5, 6.02]),
    put(bed(), [-1.25, 0, 4.5], { turn: 74 }),
    put(drip(), [-2.4, 0, 5.2]),
    onWall(door(0.95, { color: '#c3c0e4', frame: '#6f76ad', pane: dark ? 'dark' : 'lit' }), 'left', [-3.08, 0, 2.9]),
    put(cupboard(1.3, 0.95, 0.45, '#d9d8f4', 2), [2.2, 0, 5.9]),
    put(shelf(1.3, 0.95, 0.28, '#d9d8f4', 2, bookRow(9)), [2.2, 1.35, 6]),
    ...bottleColors.slice(0, 6).map((glass, i) => put(bottle(0.24, { glass, label: '#f6f2ff' }), [1.72 + i * 0.19, 0.95, 5.85])),
    ...(clock ? [put(flat([-0.2, 0.4, 0], [0.4, 0, 0], [0, -0.4, 0], clockFace(...clock)), [1.08, 2.15, 6.16])] : []),
    put(table(1.5, 0.75, 0.76, wood('#a88f9c')), [2.1, 0, 3.7], { turn: -82 }),
    put(chair('#6f76ad', '#8fb0d8'), [1.2, 0, 3.9], { turn: 84 }),
    put(whiteLamp(!dark), [2.3, 0.76, 4.2], { turn: 160 }),
    put(box([0, 0, 0], [0.24, 0.03, 0.32], solidPaint('#8fb0d8')), [2, 0.76, 3.6], { turn: -12 }),
    onWall(flat([-0.55, 0.85, -0.01], [1.1, 0, 0], [0, -0.85, 0], notices), 'right', [3.08, 1.3, 4.6]),
    put(potPlant(0.8, ['#2a7050', '#9ae0a0'], '#e4dcf6', 7), [-2.7, 0, 5.7]),
  ],
  lamps: [
    ...(dark ? [] : [bulb([2.05, 1.18, 4.15], '#f2ecff', 2.6, { halo: 0.7 }), bulb([-2.7, 1.6, 2.9], '#ffb468', 0.8)]),
    ...(sheets ? [bulb([0.3, 2.2, 1], '#e8f0ff', 7, { size: 0.8 })] : []),
    lantern ? bulb([-2.4, 0.5, 2.2], '#ffb060', 9) : pane('back', [-0.9, 1.8, 6], [1.8, 1.4], '#9fabff', dark ? 7 : 5),
  ],
  air: dark ? { above: '#20224f', below: '#1a1b44' } : { above: '#3c4088', below: '#312f6c' },
  eye: { at: [0.2, 1.55, 0], turn: -1, lens: 880, middle: [780, 345] },
});

const underMoon: Painter = (pen, width, height) => {
  // The night view comes first because it fills the pane, and the moon must lie on top of it.
  nightWindow({ seed: 5, near: 0.34 })(pen, width, height);
  moon(pen, width * 0.5, height * 0.34, height * 0.28);
};

function viewOf({ rain = false, largeMoon, lantern }: Clinic): Painter {
  // The lantern is tested first, so the window is then a plain dark surface, whatever the moon or
  // the rain is set to.
  if (lantern) return solidPaint('#171838');
  // A large moon wins over rain, which is ignored in that case. Otherwise rain takes the moon out
  // of the sky. Both views use seed 5.
  return largeMoon ? underMoon : nightWindow({ withMoon: !rain, rain, seed: 5 });
}

/** Two lines across the room, with seven sheets. */
const washing = (): Solid[] =>
  [
    { z: 3.5, xs: [-2.1, -0.95, 1.45, 2.5] },
    { z: 4.9, xs: [-1.4, 0.5, 1.75] },
  ].flatMap(({ z, xs }) => [
    tube(`-3.1,2.5,${z} 0,2.4,${z} 3.1,2.5,${z}`, 0.01, '#6f76ad'),
    ...xs.map((x, i) => put(drape(0.95, 1.55, '#f6f5ff', 2, 0.04), [x, 0.88, z], { turn: i * 4 - 6 })),
  ]);

/**
 * The parts are fitted by their numbers: the stem ends at 0.34, where the bent arm begins, and the
 * arm ends at 0.16, 0.46, inside the shade that spans heights 0.36 to 0.485. When lit is false,
 * the spread adds nothing and the shade gets no shine at all. The small blue form beside the foot
 * belongs to the group, so it moves and turns with the lamp.
 */
const whiteLamp = (lit: boolean): Solid =>
  together(
    turned([0, 0, 0], '0.1,0 0.095,0.018 0.03,0.03 0.012,0.06 0.012,0.34', { paint: '#e9e8fb', gloss: 0.6 }, { shades: false }),
    tube('0,0.34,0 0.04,0.46,0 0.16,0.46,0', 0.011, { paint: '#e9e8fb', gloss: 0.6 }),
    put(
      turned([0, 0, 0], '0.13,0 0.11,0.07 0.03,0.12 0.001,0.125', { paint: '#ffffff', ...(lit && { shines: 2.4 }) }, { shades: false }),
      [0.2, 0.36, 0],
    ),
    pillow([0.4, 0, 0.1], [0.08, 0.1, 0.08], 0.02, { paint: '#cfe4ff', gloss: 0.6 }),
  );
