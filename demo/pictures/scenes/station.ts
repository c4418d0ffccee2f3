/** The police station: a counter with a bell, and shelves with lost property behind it. */
import { faded, mix } from '../../draw/colours';
import { circle, roundRect } from '../../draw/curves';
import { seededRandom } from '../../draw/random';
import { door } from '../../space/fittings';
import { box, flat, pillow, put, together, turned, type Painter, type Solid } from '../../space/forms';
import { bench, hangingLamp, shelf } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, solidPaint, tiles, wood } from '../../space/paints';
import { onWall, room, window } from '../../space/room';
import { notices } from './hospital';
import type { Look, Setting } from './photograph';

/**
 * One call turns the options into the whole room: solids, lamps, air and eye. Darkness puts out
 * the hanging lamps together with their bulbs and the pane of the door, while the light from the
 * window gets a higher number. Rain takes the moon out of the window's view. The clock hangs only
 * if a time is given, and midnight as 0, 0 counts as given. The shelves and the clock receive
 * painters that already hold their seed or time and draw when a surface is painted. These helpers
 * are constants declared further down, so the room can be built only after the module has loaded.
 */
export const station = ({ dark = false, rain = false, clock }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-3.6, 3.6, 0.3, 6.8, 3],
      floor: { paint: tiles('#716a9c', 60), mirror: 0.35 },
      walls: plaster('#7f80ba'),
      ceiling: wood('#5b5284', { board: 30 }),
    }),
    // The counter, with a flap at its right end.
    box([-0.5, 0, 4.3], [4.6, 1.02, 0.5], wood('#8f6878', { board: 24, upright: true })),
    pillow([-0.5, 1.02, 4.28], [4.8, 0.06, 0.66], 0.02, { paint: wood('#b98874'), gloss: 0.25 }),
    put(bell(), [0.5, 1.08, 4.15]),
    ...[0, 1, 2].map(i =>
      put(box([0, 0, 0], [0.3, 0.05, 0.4], solidPaint(['#b0607a', '#6d66b0', '#c99a5c'][i]!)), [-1.6, 1.08 + i * 0.05, 4.3], {
        turn: i * 9,
      }),
    ),
    ...[-2.3, -0.55, 1.2].map((x, i) => put(shelf(1.65, 2.3, 0.42, '#6b5a86', 4, lost(i * 7 + 2)), [x, 0, 6.5])),
    onWall(door(0.95, { color: '#8a86b8', pane: dark ? 'dark' : 'lit' }), 'right', [3.58, 0, 5.6]),
    onWall(window(1.7, 1.2, { view: nightWindow({ rain, withMoon: !rain }), bars: [3, 1] }), 'left', [-3.58, 1.2, 3.7]),
    onWall(flat([-0.6, 0.95, -0.01], [1.2, 0, 0], [0, -0.95, 0], notices), 'right', [3.58, 1.2, 3.4]),
    ...(clock ? [put(flat([-0.26, 0.52, 0], [0.52, 0, 0], [0, -0.52, 0], clockFace(...clock)), [2.55, 2.05, 6.76])] : []),
    onWall(bench(1.7, '#8f6878'), 'left', [-3.1, 0, 3]),
    ...[-1.7, 0.9].map(x => put(hangingLamp(0.7, '#4f7a74', !dark, 1.1), [x, 3, 4.4])),
  ],
  lamps: [
    ...(dark ? [] : [-1.7, 0.9].map(x => bulb([x, 2, 4.4], '#ffb468', 2.2, { halo: 0.7 }))),
    pane('left', [-3.4, 1.8, 3.7], [1.7, 1.1], '#97a4ff', dark ? 5 : 3),
  ],
  air: dark ? { above: '#1f2150', below: '#1a1b42' } : { above: '#313070', below: '#2b2760' },
  eye: { at: [0.1, 1.55, 0], turn: 1, lens: 860, middle: [780, 340] },
});

/**
 * The dome starts at 0.012, the height of the base's rim, so it rests on the base without a gap.
 */
const bell = (): Solid =>
  together(
    turned([0, 0, 0], '0.075,0 0.075,0.012 0.001,0.013', { paint: '#4a3a60', gloss: 0.4 }, { shades: false }),
    turned([0, 0.012, 0], '0.062,0 0.055,0.03 0.03,0.048 0.001,0.052', { paint: '#e0b870', metal: true, gloss: 0.8 }, { shades: false }),
  );

/** Lost property on a shelf: umbrellas, boxes, balls and hats. */
export const lost =
  (seed: number): ((...parts: [...Parameters<Painter>, number]) => void) =>
  (pen, width, height, row) => {
    // Multiplying by 13 keeps the rows of different shelves apart as long as a shelf has at most
    // 13 rows: seed 2 gives 26 to 29 for four rows, seed 9 starts at 117.
    const random = seededRandom(seed * 13 + row);
    const colors = ['#c9768a', '#7f8fd0', '#d8a868', '#6fa08c', '#b7a8e8', '#e6dcd0'];
    // The step is at the end of the body, because each thing has its own width. It is at least 19
    // pixels, so the loop ends.
    for (let x = 4; x < width - 20;) {
      const color = mix(colors[Math.floor(random() * colors.length)]!, '#2a2048', 0.18);
      const [kind, wide] = [random(), 16 + random() * 20];
      const high = height * (0.35 + random() * 0.35);
      pen.fillStyle = color;
      // One number picks the shape: a ball below 0.25, a thin upright stick below 0.4, a rounded
      // shape below 0.6, and otherwise a box, which also gets a pale label.
      if (kind < 0.25) pen.fill(circle(x + wide / 2, height - wide / 2, wide / 2));
      else if (kind < 0.4) pen.fill(roundRect(x + wide / 2 - 2, height * 0.12, 4, height * 0.88, 2));
      else pen.fill(roundRect(x, height - high, wide, high, kind < 0.6 ? 8 : 2));
      if (kind > 0.6) {
        pen.fillStyle = faded('#fff6e4', 0.85);
        pen.fillRect(x + wide * 0.3, height - high * 0.6, wide * 0.4, high * 0.22);
      }
      x += wide + 3 + random() * 8;
    }
  };

/** A clock face that shows the given time. */
export const clockFace =
  (hour: number, minute: number): Painter =>
  (pen, width, height) => {
    const [x, y, radius] = [width / 2, height / 2, width / 2 - 1];
    // A turn of 0 points to twelve and 0.25 to three; the cosine is negated because y grows
    // downwards. The ends are shares of the radius, and a negative start lets a hand stick out
    // behind the centre.
    const line = (turn: number, from: number, to: number, thick: number): void => {
      const [across, up] = [Math.sin(turn * 2 * Math.PI) * radius, -Math.cos(turn * 2 * Math.PI) * radius];
      pen.lineWidth = thick;
      pen.beginPath();
      pen.moveTo(x + across * from, y + up * from);
      pen.lineTo(x + across * to, y + up * to);
      pen.stroke();
    };
    pen.fillStyle = '#4a3a60';
    pen.fill(circle(x, y, radius));
    pen.fillStyle = '#fff8ec';
    pen.fill(circle(x, y, radius * 0.88));
    pen.strokeStyle = '#3a3060';
    for (let i = 0; i < 12; i++) line(i / 12, 0.7, 0.8, radius * (i % 3 ? 0.03 : 0.07));
    // The minutes move the hour hand too: at 4:30 it stands at 4.5 / 12 = 0.375 of a turn, halfway
    // between four and five. Hours above 12 work as well, since 16 points the same way as 4.
    line((hour + minute / 60) / 12, -0.08, 0.45, radius * 0.09);
    line(minute / 60, -0.12, 0.68, radius * 0.055);
  };
