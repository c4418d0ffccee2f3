/** Places behind the clinic: the steps between two houses, the lane beyond them, and the cellar with seven beds. */
import { faded, mix } from '../../draw/colours';
import { roundRect } from '../../draw/curves';
import { roundGradient, sun } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { door, lampPost, sconce } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bulb } from '../../space/lamps';
import { framed, nightWindow, plaster, solidPaint, tiles, wood } from '../../space/paints';
import { drape, onWall, room, window } from '../../space/room';
import { bed } from './hospital';
import { alley, house, sliverOfTown } from './lanes';
import type { Look, Setting } from './photograph';

/** A wall by somebody who has never built one: each brick sits a little crooked, but all in line. */
const sewnWall: Painter = (pen, width, height) => {
  pen.fillStyle = '#e9e2f2';
  pen.fillRect(0, 0, width, height);
  const random = seededRandom(13);
  for (let y = 0, row = 0; y < height; y += 15, row++)
    for (let x = row % 2 ? -18 : 0; x < width; x += 36) {
      pen.save();
      pen.translate(x + 18, y + 7);
      pen.rotate((random() - 0.5) * 0.12);
      pen.fillStyle = mix('#b9a3b4', '#d8c6cc', random());
      pen.fill(roundRect(-16, -5.6, 32, 11.2, 2));
      pen.restore();
    }
};

const stone = tiles('#a49cc0', 60, { tall: 40, vary: 0.14 });
const [tread, rise, first] = [0.4, 0.16, 3.4];

/** One of the steps, counted from below. */
const step = (number: number, paint: Painter = stone): Solid =>
  box([0, 0, first + (number - 0.5) * tread], [3, number * rise, tread], paint);

interface Steps extends Look {
  /** Whether the thirteenth step lies in its place, so that the way goes on. */
  whole?: boolean;
  /** Whether the window of the clinic is open. */
  open?: boolean;
}

/** The window of the clinic. Somebody who opens it has switched on the white lamp behind it. */
const clinicWindow = (open: boolean): Solid => {
  const [width, height, frame] = [0.95, 0.8, '#e6e2fa'];
  if (!open) return window(width, height, { view: nightWindow({ seed: 8 }), frame });
  const sash = (side: -1 | 1): Solid =>
    flat([(side * width) / 2, height, -0.06], [side * 0.24, 0, -0.4], [0, -height, 0], framed(frame, 6, solidPaint('#aab4dc')));
  return together(window(width, height, { view: solidPaint('#eef4ff'), frame, bars: [1, 1], shines: 1.6 }), sash(-1), sash(1));
};

/** The steps between two houses, as somebody sees them who is almost at the top. After the twelfth there is a wall, with a window of the clinic above it. */
export function backSteps({ dark = false, whole = false, open = false }: Steps = {}): Setting {
  const [end, top] = [first + 12 * tread, 12 * rise];
  const lit = !dark && !sun.up;
  return {
    solids: [
      flat([-30, 26, 40], [60, 0, 0], [0, -27, 0], { paint: sliverOfTown, plain: true }),
      flat([-1.5, 9, 0.3], [0, 0, 13], [0, -9, 0], { paint: house('#8a6a80', { seed: 5, awake: 0.2, first: 3.4 }) }, 0.5),
      flat([1.5, 9, 13.3], [0, 0, -13], [0, -9, 0], { paint: house('#7c6488', { seed: 9, awake: 0.2, first: 3.4 }) }, 0.5),
      ...Array.from({ length: 12 }, (_, i) => step(i + 1)),
      ...(whole
        ? [
            step(13, plaster('#d8d2e6')),
            flat([-1.5, top + rise, 13.3], [3, 0, 0], [0, 0, 13 * tread + first - 13.3], tiles('#8d86aa', 40, { shift: true })),
            ...[-1, 1].map(side => box([side * 1.3, top, end + 0.1], [0.4, 1.1 - side * 0.3, 0.3], sewnWall)),
            put(lampPost(2.8, lit), [0.9, top + rise, 10.6]),
          ]
        : [
            flat([-1.5, 6.4, end], [3, 0, 0], [0, top - 6.4, 0], sewnWall),
            put(clinicWindow(open), [0.35, top + 1.25, end - 0.02]),
            // Moonlight at the foot of the wall, as wide as a step.
            ...(lit ? [flat([-1.4, top + 0.17, end - 0.02], [2.8, 0, 0], [0, -0.16, 0], { paint: '#f4f2ff', shines: 1.4 })] : []),
          ]),
      onWall(sconce(lit), 'left', [-1.48, 2.95, 6.9]),
    ],
    lamps: [
      ...(lit ? [bulb([-1.2, 2.95, 6.9], '#ffb868', 1.6, { halo: 0.7 })] : []),
      ...(lit && whole ? [bulb([0.9, top + 2.7, 10.4], '#ffb868', 6, { halo: 0.9 })] : []),
      bulb([0.3, top + 3.6, end - 1.6], '#dfe6ff', 5, { size: 0.8 }),
      bulb([0, 15, 2], '#b9c0ff', 90, { size: 2 }),
    ],
    air: { above: '#4a4688', below: '#3a3260', mist: ['#5a5296', 0.1] },
    eye: { at: [0, 2.3, 4.8], lens: 800, middle: [780, 415] },
  };
}

const quilt: Painter = (pen, width, height) => {
  for (let y = 0; y < height; y += 26)
    for (let x = 0; x < width; x += 26) {
      pen.fillStyle = (x + y) % 52 ? '#e58fa4' : '#fbeedd';
      pen.fillRect(x, y, 26, 26);
    }
};

/** The old lane beyond the steps: a window where fish is fried, a quilt on its line, a leaking pipe, and a green door with light below it. */
export const backLane = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    ...alley('#7a7298', 0.2),
    flat([-2.2, 7, 0.4], [0, 0, 22], [0, -7, 0], { paint: house('#97748a', { seed: 12, awake: 0.25, first: 2.6 }) }, 0.5),
    flat([2.2, 7.6, 20], [0, 0, -19.6], [0, -7.6, 0], { paint: house('#7c7092', { seed: 17, awake: 0.2, first: 2.6 }) }, 0.5),
    onWall(door(1.05, { color: '#3f8a64', frame: '#d8cfe4', high: 2.15 }), 'right', [2.18, 0.14, 4.7]),
    box([1.85, 0, 4.7], [0.7, 0.14, 1.5], tiles('#8a84b0', 40)),
    onWall(flat([-0.5, 0.05, -0.06], [1, 0, 0], [0, -0.05, 0], { paint: '#ffd890', shines: 3 }), 'right', [2.16, 0.14, 4.7]),
    onWall(window(1.1, 0.9, { view: solidPaint('#ffcf86'), frame: '#e8dcd0', shines: 1.7 }), 'left', [-2.18, 1.1, 6.6]),
    // The line with the quilt goes across the lane.
    tube('-2.2,3.1,9.6 0,2.95,9.6 2.2,3.1,9.6', 0.015, '#e9e4fa'),
    put(drape(1.7, 1.5, '#f0c9cf', 2, 0.04), [0.5, 1.46, 9.6]),
    flat([-0.35, 2.96, 9.54], [1.7, 0, 0], [0, -1.5, 0], quilt),
    tube('-2.08,0.3,4.4 -2.08,3,4.4 -2.08,7,4.4', 0.06, '#8f88b4'),
    put(turned([0, 0, 0], '0.16,0 0.2,0.3 0.21,0.32 0.17,0.3', { paint: '#6a7090', metal: true, gloss: 0.5 }), [-1.9, 0, 4.2]),
    put(lampPost(3.2, !dark), [-1.75, 0, 11.4]),
  ],
  lamps: [
    bulb([1.7, 0.25, 4.7], '#ffc070', 1.2, { size: 0.3 }),
    bulb([-1.7, 1.6, 6.6], '#ffb060', 3, { halo: 0.6, size: 0.3 }),
    ...(dark ? [] : [bulb([-1.7, 2.85, 11.3], '#ffab58', 8, { halo: 0.9 })]),
    bulb([0, 16, 8], '#b3b8ff', 100, { size: 2 }),
  ],
  air: { above: '#4a4688', below: '#3a3260', mist: ['#5a5296', 0.12] },
  eye: { at: [0, 1.55, 0.2], lens: 820, middle: [780, 400] },
});

/** A flat stone in a bed, covered up to its chin. */
const patient = (): Solid => pillow([0, 0.68, -0.06], [0.62, 0.2, 1.3], 0.1, plaster('#8fb0d8'));

const nightstand = (): Solid =>
  together(
    box([0, 0, 0], [0.36, 0.52, 0.34], wood('#a88aa0')),
    turned([0, 0.52, 0], '0.035,0 0.042,0.11 0.038,0.11', { paint: '#e4f2ff', gloss: 1 }, { shades: false }),
  );

/** The cellar in the light of a flashlight: seven beds, made for people who come back, and a glass of water beside each. */
export const cellar = (): Setting => ({
  solids: [
    room({
      size: [-3.3, 3.3, 0.3, 8.4, 2.6],
      floor: { paint: tiles('#6f6a94', 60, { joint: '#4c4878' }), mirror: 0.1 },
      walls: tiles('#9a92b4', 50, { tall: 24, joint: '#6a6490', shift: true, vary: 0.08 }),
      ceiling: plaster('#6f6a98'),
    }),
    ...[-1, 1].flatMap(side =>
      (side < 0 ? [2.9, 4.4, 5.9, 7.4] : [4.4, 5.9, 7.4]).map(z =>
        together(put(bed(), [side * 2.2, 0, z], { turn: side * 90 }), put(nightstand(), [side * 3.05, 0, z - 0.7])),
      ),
    ),
    put(patient(), [2.2, 0, 4.4], { turn: 90 }),
    ...[3.4, 5.4, 7.4].map(z => box([0, 2.42, z], [6.6, 0.18, 0.2], wood('#6a4c5c'))),
    box([0, 0, 8.3], [1.3, 2, 0.16], solidPaint('#4a4270')),
  ],
  lamps: [bulb([0.2, 1.4, 1], '#ffe2a8', 16, { size: 0.3 }), bulb([0, 2.2, 6], '#8f9aff', 1.6, { size: 1 })],
  air: { above: '#262654', below: '#1d1b44' },
  eye: { at: [0, 1.6, 0], lens: 820, middle: [780, 330] },
  after: pen => {
    // The flashlight reaches the middle of the room only.
    pen.save();
    pen.globalCompositeOperation = 'multiply';
    pen.fillStyle = roundGradient(pen, [780, 430], 860, ['#ffffff', [0.3, '#d9d2e6'], [0.62, '#6a6698'], [1, '#262552']]);
    pen.fillRect(0, 0, 1560, 720);
    pen.restore();
    const beam = pen.createRadialGradient(780, 420, 60, 780, 420, 560);
    beam.addColorStop(0, faded('#fff0c8', 0.3));
    beam.addColorStop(1, faded('#fff0c8', 0));
    pen.save();
    pen.globalCompositeOperation = 'screen';
    pen.fillStyle = beam;
    pen.fillRect(0, 0, 1560, 720);
    pen.restore();
  },
});
