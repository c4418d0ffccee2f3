/** The front door of the home for old people on the hill, with light behind its glass. */
import { clipped } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { polygon, roundRect } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient } from '../../draw/light';
import { sconce } from '../../space/fittings';
import { box, flat, put, tube, type Painter, type Solid } from '../../space/forms';
import { bench, potPlant } from '../../space/furniture';
import { bulb } from '../../space/lamps';
import { clouded, solidPaint, tiles } from '../../space/paints';
import { write } from '../recipes/letters';
import type { Look, Setting } from './photograph';

/**
 * Builds the entrance as a setting of solids, lamps, air and eye. The painters here only draw flat
 * pictures, for the wall, a door wing, a window and the sign, and get their size as `w` and `h`.
 * They therefore work mostly in fractions of it, and `homeEntrance` hangs them on surfaces in
 * space.
 */
const facade: Painter = (pen, w, h) => {
  clouded(pen, w, h, '#a9a6d2', 0.12);
  pen.save();
  // The tiles cover the lowest 22 percent. The shift is undone before the white line is drawn, as
  // that is measured from the top of the whole wall.
  pen.translate(0, h * 0.78);
  tiles('#8481b8', 46, { tall: 22, joint: '#5f5c92', shift: true, vary: 0.1 })(pen, w, h * 0.22);
  pen.restore();
  pen.fillStyle = faded('#ffffff', 0.4);
  pen.fillRect(0, h * 0.775, w, 3);
};

/** One wing of the door. */
const wing: Painter = (pen, w, h) => {
  pen.fillStyle = '#5a6aa8';
  pen.fillRect(0, 0, w, h);
  const glass = roundRect(w * 0.14, h * 0.07, w * 0.72, h * 0.66, 3);
  pen.fillStyle = gradient(pen, [0, h * 0.07], [0, h * 0.73], ['#fff0c4', '#ffd592', '#f0b070']);
  pen.fill(glass);
  // The clip keeps the view inside within the rounded pane. The bars come after it, so that they
  // lie over both the glass and the view.
  clipped(pen, glass, () => {
    pen.fillStyle = faded('#b07a68', 0.5);
    pen.fill(
      polygon([
        [w * 0.3, h * 0.73],
        [w * 0.44, h * 0.42],
        [w * 0.6, h * 0.42],
        [w * 0.74, h * 0.73],
      ]),
    );
    pen.fillStyle = faded('#fff8e0', 0.8);
    pen.fillRect(w * 0.4, h * 0.16, w * 0.24, h * 0.03);
  });
  pen.fillStyle = '#4a5890';
  for (const y of [0.28, 0.5]) pen.fillRect(w * 0.14, h * y, w * 0.72, 4);
  pen.fillRect(w * 0.5 - 2, h * 0.07, 4, h * 0.66);
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#20285c', 0.5);
  pen.stroke(roundRect(w * 0.14, h * 0.79, w * 0.72, h * 0.15, 3));
};

/** A window with a drawn curtain, and light behind it where somebody is still awake. */
const curtained = (lit: boolean): Painter => {
  const [light, shade] = lit ? ['#ffe2a4', '#e8a868'] : ['#4a4c88', '#30326a'];
  return (pen, w, h) => {
    pen.fillStyle = '#d8d4f0';
    pen.fillRect(0, 0, w, h);
    // Each fold has its own gradient over its 14 units. The repeated jump from shade back to light
    // is what makes the curtain look pleated.
    for (let x = 8; x < w - 8; x += 14) {
      pen.fillStyle = gradient(pen, [x, 0], [x + 14, 0], [light, shade]);
      pen.fillRect(x, 8, 14, h - 16);
    }
    pen.fillStyle = '#d8d4f0';
    pen.fillRect(w / 2 - 3, 0, 6, h);
    pen.fillRect(0, h * 0.36, w, 5);
  };
};

const sign: Painter = (pen, w, h) => {
  pen.fillStyle = '#f6f1ff';
  pen.fill(roundRect(0, 0, w, h, 5));
  pen.lineWidth = 3;
  pen.strokeStyle = '#c99a5c';
  pen.stroke(roundRect(5, 5, w - 10, h - 10, 3));
  write(pen, '月丘疗养院', w / 2, h / 2, { size: h * 0.54, font: fonts.serifBold, color: '#3f4a8c' });
};

/**
 * `x` is the middle of the window and its sill. An unlit window gets no `shines` at all, since
 * spreading `false` adds nothing.
 */
const windowAt = (x: number, lit: boolean): Solid[] => [
  flat([x - 0.75, 2.5, 4.97], [1.5, 0, 0], [0, -1.35, 0], { paint: curtained(lit), ...(lit && { shines: 1.1 }) }),
  box([x, 1.08, 4.9], [1.7, 0.08, 0.24], solidPaint('#c8c4e6')),
];

/**
 * Smaller z is nearer to the eye, so the door at 4.93 and the sign at 4.86 stand before the wall
 * at 5. The wings are centred on -0.5 and 0.5 and 0.98 wide, which leaves a gap of 0.02 between
 * them. They end at 2.3 - 2.16 = 0.14, the top of the doorstep, so these numbers must change
 * together. `dark` only dims the door from 1.05 to 0.4, and the lamps stay on. Of the four
 * windows, just the one at 2.9 is lit. The first two bulbs share x and y with the sconces.
 */
export const homeEntrance = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    flat([-8, 0, 5], [16, 0, 0], [0, 0, -5], { paint: tiles('#6f6ca4', 60, { tall: 60 }), gloss: 0.4, mirror: 0.2 }, 0.4),
    flat([-8, 4.4, 5], [16, 0, 0], [0, -4.4, 0], { paint: facade, gloss: 0.05 }, 0.4),
    box([0, 0, 4.6], [3, 0.14, 0.9], { paint: solidPaint('#9a96c8'), gloss: 0.2 }),
    ...[-0.5, 0.5].flatMap(x => [
      flat([x - 0.49, 2.3, 4.93], [0.98, 0, 0], [0, -2.16, 0], { paint: wing, shines: dark ? 0.4 : 1.05 }, 0.3),
      tube(`${x * 0.24},1.5,4.88 ${x * 0.24},1.3,4.84 ${x * 0.24},1.1,4.88`, 0.022, { paint: '#f0d090', metal: true, gloss: 1 }),
    ]),
    ...[-1.06, 1.06].map(x => box([x, 0.14, 4.9], [0.14, 2.3, 0.2], solidPaint('#d8d4f0'))),
    box([0, 2.32, 4.9], [2.26, 0.14, 0.2], solidPaint('#d8d4f0')),
    flat([-0.95, 3.02, 4.86], [1.9, 0, 0], [0, -0.42, 0], { paint: sign, gloss: 0.2 }),
    ...[-1.42, 1.42].map(x => put(sconce(true), [x, 2, 4.94])),
    ...[-2.9, 2.9, 5].flatMap((x, i) => windowAt(x, i === 1)),
    ...windowAt(-5, false),
    put(bench(1.5, '#9a6a5c'), [2.9, 0, 4.3]),
    ...[-1.6, 1.6].map((x, i) => put(potPlant(0.7, ['#2f6a54', '#9ad0a0'], '#d8cdf0', 4 + i), [x, 0, 4.4])),
  ],
  lamps: [
    bulb([-1.42, 2, 4.6], '#ffc27a', 1.6, { halo: 0.5 }),
    bulb([1.42, 2, 4.6], '#ffc27a', 1.6, { halo: 0.5 }),
    bulb([0, 1.4, 4], '#ffcf90', 2.4, { size: 0.5 }),
    bulb([-3, 4.6, 0], '#a8b0ff', 9, { size: 1 }),
  ],
  air: { above: '#3c4088', below: '#302f6a' },
  eye: { at: [0, 1.5, 0], lens: 860, middle: [780, 345] },
});
