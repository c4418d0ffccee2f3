/** The old theatre, which is closed: one lamp is still lit on the stage. */
import { box, flat, pillow, put, together, turned, type Painter, type Solid, type Spot } from '../../space/forms';
import { bulb, pane } from '../../space/lamps';
import { plaster, wood } from '../../space/paints';
import { drape, room } from '../../space/room';
import { gradient } from '../../draw/light';
import { beam } from './outdoors';
import { guest } from './guests';
import { dust, type Look, type Setting } from './photograph';

const red = '#a8405c';

interface Theatre extends Look {
  /** Whether every seat is taken. */
  full?: boolean;
  /** The colour of the lamp on the stage, which shows that a broadcast is on the air. Otherwise it is an ordinary one. */
  signal?: string;
}

const seats = [2.9, 4.1, 5.3, 6.5].flatMap(z => [-4, -3.3, -2.6, -1.9, 1.9, 2.6, 3.3, 4].map((x): Spot => [x, 0, z]));

export const theatre = ({ dark = false, full = false, signal }: Theatre = {}): Setting => ({
  solids: [
    room({
      size: [-5.4, 5.4, 0.3, 12.5, 5.6],
      floor: { paint: wood('#6a4a62', { board: 20, upright: true }), mirror: 0.12 },
      walls: plaster('#7a4a70'),
      ceiling: plaster('#54386a'),
    }),
    // The stage with its golden edge, and a painted evening sky as backdrop.
    box([0, 0, 10.2], [7.4, 0.95, 4.4], wood('#b07a5c', { board: 22 }), { front: wood('#7c4f54', { board: 18, upright: true }) }),
    box([0, 0.93, 7.98], [7.5, 0.09, 0.1], { paint: '#e0b870', metal: true, gloss: 0.6 }),
    flat([-3.4, 4.9, 12.2], [6.8, 0, 0], [0, -4, 0], backdrop),
    ...[-1, 1].flatMap(side => [
      put(drape(1.5, 3.9, red, 7, 0.1), [side * 3.05, 0.97, 8.3]),
      box([side * 4.05, 0, 8.05], [0.5, 5, 0.4], { paint: plaster('#c99a6c'), gloss: 0.15 }),
    ]),
    put(drape(7.8, 0.95, red, 22, 0.09), [0, 4.1, 8.12]),
    box([0, 4.98, 8], [8.8, 0.34, 0.4], { paint: plaster('#c99a6c'), gloss: 0.15 }),
    put(ghostLight(!dark, signal), [0.5, 0.95, 9.6]),
    ...seats.map(at => put(seat(), at)),
    ...(full ? seats.map((at, i) => put(guest(i), at)) : []),
  ],
  lamps: [
    ...(dark ? [] : [bulb([0.5, 2.62, 9.6], signal ?? '#ffd9a0', 7, { halo: 1.1 })]),
    bulb([-2.6, 4.4, 9.4], '#ff8a70', dark ? 0.6 : 2.4),
    pane('right', [5.2, 4.4, 4.4], [1.4, 1.4], '#a9b0ff', dark ? 7 : 8),
  ],
  air: dark ? { above: '#241c48', below: '#1c173c' } : { above: '#3c2860', below: '#33204c' },
  eye: { at: [0, 1.9, 0], lens: 900, middle: [780, 360] },
  after: pen => {
    beam(pen, '1330,0 1470,0 900,720 560,720', '#b9b4ff', 0.2, 28);
    dust(pen, 90, [380, 120, 800, 420]);
  },
});

/** The same stage as somebody sees it who stands on it. */
export const theatreStage = (look: Look = {}): Setting => ({ ...theatre(look), eye: { at: [0, 2.6, 5.5], lens: 600, middle: [780, 360] } });

const backdrop: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#3d3a86', '#8a62a8', '#e59ba4', '#ffd0a0']);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#fff0c8';
  pen.beginPath();
  pen.arc(width * 0.3, height * 0.42, height * 0.14, 0, 7);
  pen.fill();
  pen.fillStyle = '#54407c';
  pen.beginPath();
  pen.moveTo(0, height);
  for (let x = 0; x <= width; x += 8) pen.lineTo(x, height * (0.78 + 0.06 * Math.sin(x / 70) + 0.03 * Math.sin(x / 23)));
  pen.lineTo(width, height);
  pen.fill();
};

const ghostLight = (lit: boolean, paint = '#fff0c8'): Solid =>
  together(
    turned([0, 0, 0], '0.2,0 0.19,0.03 0.02,0.05 0.018,1.5', { paint: '#3a3460', gloss: 0.3 }, { shades: false }),
    turned([0, 1.52, 0], '0.03,0 0.085,0.09 0.07,0.18 0.001,0.22', { paint, ...(lit && { shines: 3.2 }) }, { shades: false }),
  );

const seat = (): Solid =>
  together(
    pillow([0, 0.36, 0], [0.56, 0.12, 0.46], 0.04, { paint: plaster(red) }),
    pillow([0, 0.44, -0.2], [0.56, 0.56, 0.1], 0.045, { paint: plaster(red) }),
    ...[-0.31, 0.31].map(x => box([x, 0, 0], [0.05, 0.62, 0.44], wood('#6a4450'))),
  );
