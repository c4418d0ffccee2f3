/** Homes in the old houses of the town: their staircase, rooms with next to nothing in them, an attic, and a bedroom with blue curtains. */
import { faded } from '../../draw/colours';
import { circle, ellipse, roundRect, shape } from '../../draw/curves';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { lyingCat } from '../../figures/cat';
import { props } from '../../figures/props';
import { drawPuppet } from '../../figures/puppet';
import { ceilingLight, cupboard, door, rail } from '../../space/fittings';
import { box, cutout, flat, pillow, put, together, turned, type Painter, type Solid } from '../../space/forms';
import { chair } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { clouded, nightWindow, plaster, solidPaint, tiles, wood } from '../../space/paints';
import { drape, onWall, room, window } from '../../space/room';
import { waiting } from './agency';
import { sky } from './outdoors';
import { pot } from './kitchen';
import type { Look, Setting } from './photograph';

/** Steps between two walls: the first one, and how far they go up. */
const steps = (count: number, wide: number, paint: Painter, rise = 0.17, tread = 0.28): Solid =>
  together(...Array.from({ length: count }, (_, i) => box([0, 0, i * tread], [wide, rise * (i + 1), tread], paint)));

/** A wall whose lower part is painted in another colour. */
export const halfPainted =
  (above: string, below: string): Painter =>
  (pen, width, height) => {
    clouded(pen, width, height, above, 0.1);
    pen.fillStyle = below;
    pen.fillRect(0, height * 0.62, width, height * 0.38);
    pen.fillStyle = faded('#ffffff', 0.5);
    pen.fillRect(0, height * 0.615, width, 3);
  };

/** The lock beside a door: a display above twelve keys. */
const keypad: Painter = (pen, width, height) => {
  pen.fillStyle = '#34325f';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#7cd8e0';
  pen.fillRect(width * 0.14, height * 0.08, width * 0.72, height * 0.16);
  pen.fillStyle = '#d8cff0';
  for (let key = 0; key < 12; key++)
    pen.fillRect(width * (0.14 + (key % 3) * 0.26), height * (0.32 + Math.floor(key / 3) * 0.16), width * 0.2, height * 0.11);
};

interface Stairwell extends Look {
  /** Whether the door at the back has a lock with a keypad. Then a receipt sticks out below it, and the cat waits on the mat. */
  isLocked?: boolean;
  /** Whether one sees the stairs from their lower steps, as somebody does who sits there with others. */
  fromSteps?: boolean;
  /** Whether the sky in the window is still red. */
  isDusk?: boolean;
}

/** The landing of a floor: two flats, and the stairs to the next floor. */
export const stairwell = ({
  dark = false,
  rain = false,
  isLocked = false,
  fromSteps = false,
  isDusk = false,
}: Stairwell = {}): Setting => ({
  solids: [
    room({
      size: [-2.9, 2.9, 0.3, 6.6, 3.4],
      floor: { paint: tiles('#8d80a0', 44, { joint: '#5a5078', vary: 0.16 }), mirror: 0.16 },
      walls: halfPainted('#b9a9bc', '#7a8f96'),
      ceiling: plaster('#8f86ac'),
    }),
    put(steps(11, 2.06, wood('#a07a68', { board: 18 })), [1.88, 0, 3.5]),
    rail([0.82, 1, 3.3], [0.82, 2.7, 6.4], 0.035, '#8a4f4a'),
    ...Array.from({ length: 9 }, (_, i) => box([0.82, 0.1 + i * 0.2, 3.5 + i * 0.34], [0.03, 0.9, 0.03], solidPaint('#3b3766'))),
    put(door(0.98, { color: '#8f5a5a', high: 2.15 }), [-1.2, 0, 6.55]),
    onWall(door(0.98, { color: '#5f7f86', high: 2.15 }), 'left', [-2.88, 0, 4]),
    put(pillow([0, 0, 0], [0.8, 0.03, 0.46], 0.012, plaster('#a8604c')), [-1.2, 0, 6.1]),
    ...(isLocked
      ? [
          flat([-0.5, 1.5, 6.5], [0.26, 0, 0], [0, -0.38, 0], keypad),
          flat([-1.06, 0.05, 6.42], [0.2, 0, 0.03], [0.02, 0, -0.2], solidPaint('#fff6e4')),
          cutout([-1.3, 0.03, 6], 0.42, 0.5, waiting),
        ]
      : []),
    put(
      window(0.95, 1.1, { view: nightWindow({ withMoon: !rain && !isDusk, rain, dusk: isDusk, seed: 9 }), bars: [2, 2], frame: '#e0daf0' }),
      [1.7, 2.05, 6.55],
    ),
    put(ceilingLight(0.5, 0.3, !dark, '#ffe2b0'), [-0.6, 3.38, 3.6]),
  ],
  lamps: [...(dark ? [] : [bulb([-0.6, 3, 3.6], '#ffc888', 5, { size: 0.3 })]), pane('back', [1.7, 2.6, 6.3], [0.9, 1], '#a9b2ff', 3)],
  air: { above: '#3c3870', below: '#33285c' },
  eye: fromSteps
    ? { at: [1.8, 1.75, 2.9], lens: 900, middle: [960, 250] }
    : { at: [-0.2, 1.55, 0], turn: 2, lens: 800, middle: [780, 350] },
});

const asleep: Painter = (pen, width, height) => {
  pen.translate(width * 0.47, height * 0.97);
  pen.scale(width / 290, width / 290);
  drawPuppet(pen, lyingCat, { shown: { shadow: '', eyes: 'shut' } });
};

const floorLamp = (lit: boolean): Solid =>
  together(
    turned([0, 0, 0], '0.14,0 0.13,0.02 0.016,0.04 0.012,1.2', { paint: '#c9a468', gloss: 0.5 }, { shades: false }),
    turned([0, 1.14, 0], '0.2,0 0.12,0.24 0.001,0.25', { paint: '#ffe6bc', ...(lit && { shines: 2 }) }, { shades: false }),
  );

const carton = (wide: number, high: number): Solid =>
  box([0, 0, 0], [wide, high, wide * 0.8], (pen, width, height) => {
    clouded(pen, width, height, '#b98f68', 0.12);
    pen.fillStyle = faded('#f0dcb8', 0.75);
    pen.fillRect(0, height * 0.42, width, height * 0.12);
  });

const keys: Painter = (pen, width, height) => {
  pen.fillStyle = '#fff8ee';
  pen.fillRect(0, 0, width, height);
  const key = width / 36;
  for (let i = 0; i < 36; i++) {
    pen.fillStyle = faded('#4a3a5c', 0.5);
    pen.fillRect(i * key, 0, 1, height);
    if (![2, 6].includes(i % 7)) {
      pen.fillStyle = '#241c38';
      pen.fillRect((i + 0.7) * key, 0, key * 0.6, height * 0.62);
    }
  }
};

const oven: Painter = (pen, width, height) => {
  clouded(pen, width, height, '#dcd8ee', 0.08);
  pen.fillStyle = '#3a3560';
  pen.fill(roundRect(width * 0.14, height * 0.34, width * 0.72, height * 0.44, 4));
  for (const x of [0.22, 0.41, 0.6, 0.79]) pen.fill(circle(width * x, height * 0.12, 3));
  pen.fillStyle = '#b9b4d8';
  pen.fillRect(width * 0.14, height * 0.26, width * 0.72, 3);
};

/** A stove that has hardly been used, and a cupboard with a pot for thirty people on it. */
const stove = (): Solid =>
  together(
    box(
      [0, 0, 0],
      [0.62, 0.86, 0.56],
      { paint: solidPaint('#dcd8ee'), gloss: 0.5 },
      { front: { paint: oven, gloss: 0.4 }, top: { paint: '#2c2a50', gloss: 0.9 } },
    ),
    put(pot(0.1, '#d8607a'), [0, 0.87, 0]),
    put(cupboard(0.95, 1.5, 0.5, '#8f6858', 2), [-0.95, 0, 0]),
    put(pot(0.27, '#b9b4d8'), [-0.95, 1.5, 0]),
  );

/** An old upright piano and its bench, seen from the side of the player. */
const piano = (): Solid => {
  const walnut = wood('#8a5548', { lines: 0.4 });
  return together(
    box([0, 0, 0.2], [1.6, 1.24, 0.4], { paint: walnut, gloss: 0.5 }),
    box([0, 1.24, 0.18], [1.68, 0.05, 0.5], { paint: wood('#9c6656'), gloss: 0.5 }),
    box([0, 0.64, -0.14], [1.6, 0.09, 0.34], { paint: walnut, gloss: 0.5 }, { top: { paint: keys, gloss: 0.6 } }),
    ...[-0.74, 0.74].map(x => box([x, 0, -0.24], [0.09, 0.64, 0.09], walnut)),
    box([0, 0.4, -0.85], [0.8, 0.09, 0.36], solidPaint('#a8506c')),
    ...[-0.34, 0.34].flatMap(x => [-0.98, -0.72].map(z => box([x, 0, z], [0.06, 0.4, 0.06], walnut))),
  );
};

/** A ladder of nine rungs, with a bean plant that has climbed beyond its top. */
const ladderWithBeans: Painter = (pen, width, height) => {
  const random = seededRandom(9);
  const top = height * 0.14;
  pen.fillStyle = '#a87c58';
  for (const x of [0.2, 0.72]) pen.fillRect(width * x, top, width * 0.08, height - top);
  for (let i = 0; i < 9; i++) pen.fillRect(width * 0.2, top + (height - top) * (0.06 + i * 0.105), width * 0.6, height * 0.018);
  for (let i = 0; i < 70; i++) {
    const up = i / 70;
    pen.fillStyle = ['#4f8a5c', '#6fa868', '#8fc07a'][i % 3]!;
    const x = width * (0.5 + Math.sin(up * 16) * 0.3 + (random() - 0.5) * 0.2);
    pen.fill(ellipse(x, height * (0.97 - up * 0.94), width * 0.085, width * 0.055, random() * Math.PI));
  }
};

interface BareRoom extends Look {
  has?: 'cat' | 'chairs' | 'cartons' | 'piano' | 'stove';
}

/** A room with a lamp, a window and bare boards, and with one kind of thing. */
export const bareRoom = ({ dark = false, rain = false, has = 'cartons' }: BareRoom = {}): Setting => ({
  solids: [
    room({
      size: [-3, 3, 0.3, 5.8, 2.8],
      floor: { paint: wood('#a5806c', { board: 22, upright: true }), mirror: 0.2 },
      walls: (pen, width, height) => {
        clouded(pen, width, height, '#a79bc4', 0.1);
        // Pale marks of furniture that stood here.
        pen.fillStyle = faded('#ffffff', 0.12);
        pen.fillRect(width * 0.08, height * 0.28, width * 0.2, height * 0.72);
        pen.fillRect(width * 0.74, height * 0.42, width * 0.16, height * 0.3);
      },
      ceiling: plaster('#8a80b0'),
    }),
    put(window(2, 1.7, { view: nightWindow({ withMoon: !rain, rain, seed: 15 }), bars: [3, 2], frame: '#e6e0f6' }), [0, 0.8, 5.75]),
    put(floorLamp(!dark), [1.9, 0, 5]),
    onWall(door(0.94, { color: '#8f7a94' }), 'left', [-2.98, 0, 4]),
    ...(has === 'cartons'
      ? [
          put(carton(0.7, 0.5), [-1.9, 0, 5], { turn: 8 }),
          put(carton(0.56, 0.4), [-1.86, 0.5, 5], { turn: -10 }),
          put(carton(0.66, 0.46), [-1.1, 0, 5.2], { turn: -6 }),
          put(carton(0.6, 0.44), [2.4, 0, 3.9], { turn: 14 }),
        ]
      : has === 'piano'
        ? [put(piano(), [-0.35, 0, 5.1], { turn: -14 })]
        : has === 'stove'
          ? [put(stove(), [-1.42, 0, 5.45]), put(carton(0.56, 0.4), [2.4, 0, 3.9], { turn: 14 })]
          : [put(cutout([0, 0, 0], 0.84, 0.41, asleep), [0.7, 0, 5.3], { turn: -8 })]),
    ...(has === 'chairs' ? [put(cutout([0, 0, 0], 0.72, 2.3, ladderWithBeans), [-2, 0, 5.6], { lean: 5 })] : []),
    ...(has === 'chairs' ? Array.from({ length: 12 }, (_, i) => i) : []).map(i =>
      put(
        chair(['#7c5260', '#8f6a4a', '#5f6a8f'][i % 3]!, ['#a8506c', '#c99a5c', '#6f9c96'][(i * 2) % 3]!),
        [-2.2 + (i % 6) * 0.86, 0, i < 6 ? 5.2 : 3.7 + (i % 2) * 0.3],
        { turn: ((i * 47) % 70) - 35 },
      ),
    ),
  ],
  lamps: [
    ...(dark ? [] : [bulb([1.9, 1.3, 4.9], '#ffbe78', 4.5, { halo: 0.8, size: 0.2 })]),
    pane('back', [0, 1.7, 5.6], [1.9, 1.6], '#a9b2ff', 7),
  ],
  air: { above: '#37336e', below: '#2c2658' },
  eye: { at: [0, 1.5, 0], lens: 840, middle: [780, 340] },
});

/** A bed for one or two people, with its head to the wall. */
const bed = (wide: number, cover: string): Solid =>
  together(
    box([0, 0, 0], [wide, 0.34, 2], wood('#8f6858')),
    pillow([0, 0.32, 0], [wide - 0.04, 0.2, 1.96], 0.07, plaster('#f2ecf8')),
    pillow([0, 0.36, -0.3], [wide + 0.04, 0.22, 1.42], 0.09, plaster(cover)),
    box([0, 0, 1], [wide + 0.08, 1, 0.08], wood('#8f6858', { board: 34, upright: true })),
    ...(wide > 1.2 ? [-wide / 4, wide / 4] : [0]).map(x => pillow([x, 0.5, 0.7], [0.62, 0.16, 0.4], 0.07, plaster('#ffffff'))),
  );

/** The wooden ring at the end of a curtain cord. */
const ring: Painter = (pen, width, height) => {
  pen.strokeStyle = '#ffe2b0';
  pen.lineWidth = width * 0.2;
  pen.stroke(circle(width / 2, height / 2, width * 0.38));
};

/** The bedroom of an old couple: a double bed below a wide window. The blue curtains are open, and their cord hangs in the right corner. */
export const blueBedroom = ({ dark = false, rain = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-2.7, 2.7, 0.3, 5.4, 2.7],
      floor: { paint: wood('#8f6f68', { board: 22, upright: true }), mirror: 0.14 },
      walls: plaster('#a89cc0'),
      ceiling: plaster('#877cac'),
    }),
    put(
      window(2.5, 1.4, { view: nightWindow({ withMoon: !rain, rain, seed: 4 }), bars: [3, 1], frame: '#efe8fa', shines: 1.2 }),
      [0, 1.05, 5.35],
    ),
    ...[-1.62, 1.62].map(x => put(drape(0.5, 2.1, '#6f8fc4', 5), [x, 0.5, 5.22])),
    rail([-1.9, 2.62, 5.24], [2.4, 2.62, 5.24], 0.02, '#c9a07a'),
    rail([2.4, 2.62, 5.2], [2.4, 1.5, 5.2], 0.012, '#f4ecf8'),
    cutout([2.4, 1.31, 5.18], 0.2, 0.2, ring),
    put(bed(1.9, '#8f9cc8'), [0, 0, 3.9]),
    put(cupboard(0.5, 0.55, 0.4, '#8f6858', 1), [-1.4, 0, 4.8]),
    put(cupboard(0.5, 0.55, 0.4, '#8f6858', 1), [1.4, 0, 4.8]),
  ],
  lamps: [...(dark ? [] : [bulb([-1.4, 1.2, 4.4], '#ffb878', 1.2, { size: 0.2 })]), pane('back', [0, 1.9, 5.1], [2.4, 1.3], '#b9c4ff', 13)],
  air: { above: '#302e68', below: '#262250' },
  eye: { at: [0, 1.65, 0], lens: 840, middle: [780, 330] },
});

/** A wardrobe without its doors' fronts: a coat on the rail, rubber boots, and an accordion on a board. */
const insideWardrobe: Painter = (pen, width, height) => {
  solidPaint('#33223c')(pen, width, height);
  pen.fillStyle = '#c9a468';
  pen.fillRect(0, height * 0.07, width, height * 0.014);
  pen.fillStyle = '#5f6a8f';
  pen.fill(
    shape(
      `M ${width * 0.22},${height * 0.08} l ${width * 0.16},${height * 0.07} l ${width * 0.03},${height * 0.5} h ${-width * 0.38} l ${width * 0.03},${-height * 0.5} z`,
    ),
  );
  for (const x of [0.1, 0.24]) {
    pen.fillStyle = '#c99a3c';
    pen.fillRect(width * x, height * 0.78, width * 0.09, height * 0.19);
    pen.fillRect(width * x, height * 0.91, width * 0.13, height * 0.06);
  }
  // The accordion stands on a board, high enough to be seen above the dialogue box.
  pen.fillStyle = '#7a5468';
  pen.fillRect(width * 0.46, height * 0.55, width * 0.54, height * 0.02);
  pen.translate(width * 0.73, height * 0.46);
  pen.scale(width / 420, width / 420);
  props.accordion(pen);
};

const openWardrobe = (color: string): Solid =>
  together(
    box([0, 0, 0], [1.3, 1.95, 0.6], wood(color), { front: insideWardrobe }),
    ...([-1, 1] as const).map(side =>
      put(box([side * 0.32, 0, 0], [0.64, 1.95, 0.03], wood(color)), [side * 0.65, 0, -0.3], { turn: side * 62 }),
    ),
  );

interface Attic extends Look {
  /** Whether the wardrobe is open. */
  open?: boolean;
}

/** The musician's attic: a bed, a chair and a large wardrobe below the slope of the roof. */
export const attic = ({ dark = false, rain = false, open = false }: Attic = {}): Setting => ({
  solids: [
    room({
      size: [-2.9, 2.9, 0.3, 5.4, 3.3],
      floor: { paint: wood('#a07858', { board: 26, upright: true }), mirror: 0.14 },
      walls: plaster('#a492b4'),
    }),
    // Both slopes of the roof, and a beam below the ridge.
    flat([-3, 1.35, 0.3], [0, 0, 5.1], [3, 2, 0], wood('#8a6a70', { board: 30 }), 0.3),
    flat([0, 3.35, 0.3], [0, 0, 5.1], [3, -2, 0], wood('#8a6a70', { board: 30 }), 0.3),
    ...[1.8, 3.6].map(z => box([0, 2.62, z], [2.2, 0.14, 0.14], wood('#6a4c58'))),
    put(window(0.9, 0.95, { view: nightWindow({ withMoon: !rain, rain, seed: 17 }), bars: [2, 2], frame: '#efe0d8' }), [-0.3, 1.35, 5.35]),
    put(bed(1, '#c98a5c'), [-1.75, 0, 3.9]),
    put(open ? openWardrobe('#7a5468') : cupboard(1.3, 1.95, 0.6, '#7a5468', 2), [1.15, 0, 4.95]),
    put(chair('#8f6a4a', '#c99a5c'), [0.1, 0, 3.9], { turn: 30 }),
    // A washbasin on the floor.
    put(turned([0, 0, 0], '0.16,0 0.24,0.12 0.25,0.13 0.22,0.12 0.15,0.02 0.001,0.02', { paint: '#dfe4f6', gloss: 0.6 }), [2.1, 0, 3.7]),
  ],
  lamps: [
    ...(dark ? [] : [bulb([0.2, 2.3, 2.8], '#ffc080', 4.2, { size: 0.3 })]),
    pane('back', [-0.3, 1.8, 5.1], [0.9, 0.9], '#a9b2ff', 4),
  ],
  air: { above: '#3f3564', below: '#33264c' },
  eye: { at: [0, 1.5, 0], lens: 840, middle: [780, 350] },
});

const hillSky: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#171a44', '#2f3577', '#6a62b3', '#c9a0cf'], { stars: 90, seed: 12 });
};

const curtained: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#f6e6cc', '#e0b890']);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = faded('#a8785c', 0.3);
  for (let x = 6; x < width; x += 14) pen.fillRect(x, 0, 4, height);
};

interface HillSteps extends Look {
  /** Whether a pot stands on a small stool, left of the door. */
  hasPot?: boolean;
  /** Whether one has climbed the steps, and stands before the door. */
  atDoor?: boolean;
}

/** The stone steps up a hill, with a red door at their top. */
export const hillSteps = ({ dark = false, hasPot = false, atDoor = false }: HillSteps = {}): Setting => ({
  solids: [
    flat([-60, 46, 40], [120, 0, 0], [0, -60, 0], { paint: hillSky, plain: true }),
    flat([-40, 3.2, 13], [80, 0, 0], [0, -3.6, -10.4], plaster('#6f8f80'), 0.8),
    flat([-12, 0, 3.4], [24, 0, 0], [0, 0, -3.4], tiles('#8d86aa', 40, { shift: true })),
    put(steps(18, 3, tiles('#a49cc0', 60, { tall: 40, vary: 0.14 }), 0.15, 0.42), [0, 0, 3]),
    box([0, 2.6, 10.72], [3, 0.1, 0.34], tiles('#a49cc0', 60)),
    // Garden walls along the steps.
    ...[-1, 1].flatMap(side =>
      [0, 1, 2, 3, 4].map(i =>
        box([side * 2.05, 0, 3.6 + i * 1.6], [1, 0.95 + i * 0.58, 1.6], tiles('#8f7c94', 40, { tall: 16, joint: '#4c4270', shift: true })),
      ),
    ),
    box([0, 2.7, 11.6], [9, 3.6, 1.4], plaster('#c4b4c8')),
    box([0, 6.2, 11.5], [9.6, 0.3, 2.2], solidPaint('#5c4a78')),
    put(door(1.2, { color: '#c0403c', frame: '#e8dcd0', high: 2.3 }), [0, 2.7, 10.86]),
    ...[-2.6, 2.6].map(x => put(window(1, 1.1, { view: curtained, frame: '#efe8fa' }), [x, 3.6, 10.86])),
    box([0.95, 4.75, 10.7], [0.16, 0.26, 0.2], { paint: '#ffe2a8', ...(!dark && { shines: 3 }) }),
    ...(hasPot ? [box([-1.1, 2.7, 10.35], [0.62, 0.3, 0.34], wood('#8f6a4a')), put(pot(0.26, '#d8607a'), [-1.1, 3, 10.35])] : []),
  ],
  lamps: [
    ...(dark ? [] : [bulb([0.95, 4.7, 10.3], '#ffb868', atDoor ? 4 : 9, { halo: 0.9 })]),
    bulb([-6, 16, 2], '#b9c0ff', 110, { size: 2 }),
  ],
  air: { above: '#5c5a9c', below: '#4a4480', mist: ['#6f6aa8', 0.1] },
  eye: atDoor ? { at: [0, 4.2, 6], lens: 760, middle: [780, 330] } : { at: [0, 1.6, 0], lens: 760, middle: [780, 430] },
});
