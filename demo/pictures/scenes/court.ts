/** The court room: three high chairs, a moon on the wall, and a pair of scales. */
import { clipped } from '../../draw/canvas';
import { gradient } from '../../draw/light';
import { circle, crescent, inkLine, roundRect } from '../../draw/curves';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { chair, hangingLamp, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, solidPaint, wood } from '../../space/paints';
import { onWall, room, window } from '../../space/room';
import { beam } from './outdoors';
import type { Look, Setting } from './photograph';

/**
 * The things on the bench stand at 1.42, which is the sum of the platform 0.3, the front 1.05 and
 * the top 0.07; change one and they float or sink. The middle chair is taller because its x of 0
 * counts as false. The beam of moonlight is added when the lamps are out and it does not rain; in
 * other cases the setting has no after step.
 */
export function court({ dark = false, rain = false }: Look = {}): Setting {
  // One painter serves all three windows, so they share the same weather and the same seed.
  const view = nightWindow({ rain, withMoon: !rain, seed: 5 });
  return {
    solids: [
      room({
        size: [-4.6, 4.6, 0.3, 9.6, 4.4],
        floor: { paint: wood('#7f5a68', { board: 22, upright: true }), mirror: 0.3 },
        walls: panelled,
        ceiling: plaster('#6f68a4'),
      }),
      ...[3, 5.2, 7.4].map(z => onWall(window(1.2, 2.1, { view, bars: [2, 3] }), 'left', [-4.57, 1.5, z])),
      // The judges' bench on its platform.
      box([0, 0, 8], [6.4, 0.3, 2.8], wood('#6d4a5c', { board: 30 })),
      box([0, 0.3, 7.2], [4.8, 1.05, 0.5], wood('#8a5a5e', { board: 40, upright: true })),
      pillow([0, 1.35, 7.15], [5, 0.07, 0.7], 0.02, { paint: wood('#a8736c'), gloss: 0.3 }),
      ...[-1.5, 0, 1.5].map(x => box([x, 0.5, 8.6], [0.74, x ? 1.7 : 2, 0.12], { paint: plaster('#7a3a58') })),
      flat([-0.62, 3.95, 9.55], [1.24, 0, 0], [0, -1.24, 0], { paint: emblem, clear: true, shines: 1 }, 1),
      put(scale(), [-1.7, 1.42, 7.1]),
      put(gavel(), [0.45, 1.42, 7]),
      put(box([0, 0, 0], [0.42, 0.08, 0.3], solidPaint('#6d66b0')), [1.5, 1.42, 7.1], { turn: 12 }),
      ...[-1.9, 1.9].flatMap((x, i) => [
        put(table(1.9, 0.75, 0.76, wood('#95666a')), [x, 0, 4.4]),
        put(chair('#6d4a5c', '#7a3a58'), [x - 0.4, 0, 3.6], { turn: 180 }),
        put(chair('#6d4a5c', '#7a3a58'), [x + 0.45, 0, 3.55], { turn: 174 }),
        put(box([0, 0, 0], [0.3, 0.12, 0.4], solidPaint(i ? '#c99a5c' : '#b0607a')), [x + 0.2, 0.76, 4.4], { turn: i * 20 - 10 }),
      ]),
      ...[-2.2, 2.2].map(x => put(hangingLamp(1, '#8a6a4c', !dark, 1.4), [x, 4.4, 6])),
    ],
    lamps: [
      ...(dark ? [] : [-2.2, 2.2].map(x => bulb([x, 3.1, 6], '#ffb468', 4.4, { halo: 0.8 }))),
      pane('left', [-4.4, 2.6, 5.2], [5, 2], '#a3aeff', dark ? 9 : 6),
    ],
    air: dark ? { above: '#20224f', below: '#1b1a42' } : { above: '#332f6c', below: '#2e2558' },
    eye: { at: [0.2, 1.6, 0], turn: 0, lens: 880, middle: [780, 370] },
    // The moonlight crosses the whole room.
    ...(dark && !rain && { after: pen => beam(pen, '172,116 256,150 1330,600 1180,760', '#9fabff', 0.55, 14) }),
  };
}

const panelled: Painter = (pen, width, height) => {
  // Plaster covers the whole wall first, and the wood is then laid over the lower 48 percent.
  plaster('#7d78b4')(pen, width, height);
  const top = height * 0.52;
  // The clip is set before the shift, so it is measured from the top of the wall. It reaches past
  // the lower edge, which does no harm, as its task is to keep the wood below the line.
  clipped(pen, roundRect(0, top, width, height, 0), () => {
    // A painter starts at the origin, so the origin moves down to the start of the wood, and the
    // height passed on is what remains below it.
    pen.translate(0, top);
    wood('#7c5464', { board: 60, upright: true, lines: 0.35 })(pen, width, height - top);
  });
  pen.fillStyle = '#b98a70';
  // The strip runs from 5 above the line to 2 below and hides the seam. It uses unshifted
  // coordinates, so it has to stay outside the clipped step.
  pen.fillRect(0, top - 5, width, 7);
};

const emblem: Painter = (pen, width, height) => {
  // The disc stays 3 pixels inside the edge. The corners around it are left unpainted, and court()
  // passes the emblem with clear set.
  const [x, y, radius] = [width / 2, height / 2, width / 2 - 3];
  pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#fff3d2', '#d8b273', '#a87a40']);
  pen.fill(circle(x, y, radius));
  pen.fillStyle = '#3a3470';
  // The smaller dark disc leaves the outer 14 percent of the gold one visible as a rim.
  pen.fill(circle(x, y, radius * 0.86));
  pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#fffbe8', '#f3cf96']);
  pen.fill(crescent(x - 2, y, radius * 0.55));
  // The factor -1 or 1 mirrors one branch to both sides of the crescent. Its offsets are fixed
  // pixels and do not grow with the radius.
  for (const side of [-1, 1]) inkLine(pen, `${x + side * 8},${y + 6} ${x + side * 26},${y + 10} ${x + side * 34},${y - 8}`, 3, '#e0b870');
};

const brass = { paint: '#e0b870', metal: true, gloss: 0.8 } as const;
/**
 * The scales hang slightly tilted: the beam ends at 0.42 on the left and 0.46 on the right. The
 * pans and the lower ends of their cords repeat that difference through i * 0.04, so a change of
 * the tilt has to be made in all three places.
 */
const scale = (): Solid =>
  together(
    turned([0, 0, 0], '0.14,0 0.13,0.03 0.02,0.05 0.016,0.5 0.03,0.52 0.001,0.55', brass, { shades: false }),
    tube('-0.28,0.42,0 0,0.48,0 0.28,0.46,0', 0.012, brass),
    ...[-0.28, 0.28].map((x, i) => turned([x, 0.14 + i * 0.04, 0], '0.001,0 0.08,0.015 0.11,0.045', brass, { shades: false })),
    ...[-0.28, 0.28].map((x, i) =>
      tube(
        [
          [x - 0.09, 0.18 + i * 0.04, 0],
          [x, 0.34, 0],
          [x, 0.44, 0],
        ],
        0.004,
        brass,
      ),
    ),
  );

/**
 * The head rests at 0.04, just above the round base of 0.035, and is 0.1 high. The handle
 * therefore starts at 0.09, the middle of the head.
 */
const gavel = (): Solid =>
  together(
    turned([0, 0, 0], '0.1,0 0.1,0.03 0.001,0.035', wood('#6d4a3c'), { shades: false }),
    put(pillow([0, 0, 0], [0.2, 0.1, 0.1], 0.03, { paint: wood('#95604a'), gloss: 0.4 }), [0, 0.04, 0], { turn: 30 }),
    tube('0.02,0.09,0.02 0.2,0.09,0.1 0.36,0.08,0.2', 0.014, wood('#95604a')),
  );
