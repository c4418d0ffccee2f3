/** The detective agency: a lamp, shelves of old files, a row of coat hooks, and a cat in the best armchair. */
import type { Pen } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { crescent, ellipse, inkLine, roundRect, shape } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { glow, gradient } from '../../draw/light';
import { lyingCat, sittingCat } from '../../figures/cat';
import { drawPuppet } from '../../figures/puppet';
import { door } from '../../space/fittings';
import { box, cutout, flat, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { bookRow, chair, potPlant, shelf, sofa, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, solidPaint, wood } from '../../space/paints';
import { drape, onWall, room, window } from '../../space/room';
import { write } from '../recipes/letters';
import { deskLamp, folders } from './archive';
import { dust, type Look, type Setting } from './photograph';

const catInChair =
  (eyes: 'open' | 'shut'): Painter =>
  (pen, width, height) => {
    pen.translate(width * 0.47, height * 0.97);
    pen.scale(width / 290, width / 290);
    drawPuppet(pen, lyingCat, { shown: { shadow: '', eyes } });
  };
const sleeper = catInChair('shut');
const awake = catInChair('open');

/** A cat that sits and looks at the viewer. */
export const waiting: Painter = (pen, width, height) => {
  pen.translate(width * 0.46, height * 0.97);
  pen.scale(width / 190, width / 190);
  drawPuppet(pen, sittingCat, { shown: { shadow: '' } });
};

/** The cat in a box that fits it on all sides. */
const inBox: Painter = (pen, width, height) => {
  pen.scale(width / 64, height / 60);
  pen.fillStyle = '#7a5448';
  pen.fill(shape('M 6,34 L 58,34 L 60,42 L 4,42 Z'));
  pen.save();
  pen.translate(30, 52);
  pen.scale(0.245, 0.245);
  drawPuppet(pen, sittingCat, { shown: { shadow: '', tail: '' } });
  pen.restore();
  pen.fillStyle = gradient(pen, [4, 38], [60, 60], ['#f0cfa0', '#d8a874', '#a87a58']);
  pen.fill(shape('M 3,39 L 61,39 L 58,60 L 6,60 Z M 3,39 L -2,32 L 4,34 L 9,39 Z M 61,39 L 66,32 L 60,34 L 55,39 Z'));
  pen.fillStyle = faded('#fff4dc', 0.6);
  pen.fillRect(28, 39, 8, 21);
};

/** A paper boat, folded from a shop's bill. */
const paperBoat: Painter = (pen, width, height) => {
  pen.scale(width / 40, height / 26);
  pen.fillStyle = gradient(pen, [0, 0], [40, 26], ['#ffffff', '#f0e6f4', '#c9bcdc']);
  pen.fill(shape('M 0,12 L 13,13 L 20,0 L 27,13 L 40,12 L 31,26 L 9,26 Z'));
  inkLine(pen, '0,12 20,18 40,12', 0.9, faded('#6a5a90', 0.7));
};

const coat: Painter = (pen, width, height) => {
  pen.scale(width / 50, height / 100);
  pen.fillStyle = gradient(pen, [0, 0], [50, 0], ['#a8815c', '#d0a678', '#b98c62', '#8a6448']);
  pen.fill(
    shape(
      'M 25,1 C 33,2 38,10 43,16 C 49,40 48,62 46,72 L 39,72 L 37,44 L 39,99 L 11,99 L 13,44 L 11,72 L 4,72 C 2,62 1,40 7,16 C 12,10 17,2 25,1 Z',
    ),
  );
  inkLine(pen, '25,12 26,56 25,98', 1.2, faded('#4a2f30', 0.7), { start: 1, end: 1 });
};

/** The framed licence of the agency. The heroine's name was added later, in fresher ink. */
const licence: Painter = (pen, width, height) => {
  pen.fillStyle = '#c99a5c';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#fff6e4';
  pen.fill(roundRect(4, 4, width - 8, height - 8, 1));
  pen.fillStyle = '#d8a860';
  pen.fill(crescent(width / 2, height * 0.36, height * 0.16));
  write(pen, '月丘侦探', width / 2, height * 0.72, { size: width * 0.18, font: fonts.serifBold, color: '#4a4385' });
};

/** Four hooks on the wall: a coat, an umbrella, an empty one, a hat. */
const hooks = (): Solid =>
  together(
    box([0, 1.72, -0.02], [1.3, 0.1, 0.04], wood('#7c5260')),
    ...[-0.48, -0.16, 0.16, 0.48].map(x =>
      tube(`${x},1.76,-0.04 ${x},1.71,-0.1 ${x},1.77,-0.12`, 0.012, { paint: '#e0b870', metal: true, gloss: 0.8 }),
    ),
    cutout([-0.48, 0.72, -0.1], 0.5, 1.04, coat),
    turned([-0.16, 0.86, -0.1], '0.006,0 0.05,0.5 0.03,0.72 0.01,0.76', '#6d66b0', { shades: false }),
    tube('-0.16,1.6,-0.1 -0.16,1.72,-0.1 -0.13,1.76,-0.1', 0.011, '#c99a5c'),
    put(
      turned([0, 0, 0], '0.15,0 0.14,0.012 0.085,0.02 0.08,0.09 0.001,0.1', { paint: '#7a5468' }, { shades: false }),
      [0.48, 1.66, -0.14],
      { nod: 68 },
    ),
  );

const evening = [
  bulb([1.05, 1.1, 4.14], '#ffb35c', 2.8, { halo: 0.6, size: 0.07 }),
  bulb([-0.4, 2.6, 3.6], '#ffc890', 2.6, { size: 0.3 }),
  bulb([2.9, 1.9, 3], '#ffb070', 0.5),
  bulb([-0.9, 1.7, 2.7], '#ffd0a0', 0.9, { size: 0.3 }),
];

interface Agency extends Look {
  /** The hour decides on the light: by day no lamp burns, and at dusk the sky is still red. */
  hour?: 'day' | 'dusk' | 'night';
  /** Whether somebody has just left the best armchair: a lamp, a report and a calendar are on the table, the cat beside the chair. */
  visited?: boolean;
  /** Whether the cat lies in the best armchair. It is asleep unless this is 'awake'. It can also sit there in a box. */
  cat?: boolean | 'awake' | 'in box';
  /** Whether paper boats stand on the window sill. */
  boats?: boolean;
  /** Whether 84 postcards lie in rows on the floor, with the cat beside them. */
  postcards?: boolean;
}

/** A sheet of paper, covered with blue writing. */
const report: Painter = (pen, width, height) => {
  pen.fillStyle = '#fff6e4';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#5a6fc0';
  for (let line = 0; line < 8; line++)
    pen.fillRect(width * 0.1, height * (0.08 + line * 0.11), width * (line % 3 === 2 ? 0.55 : 0.8), height * 0.04);
};

/** A page of a desk calendar. Its date is crossed out, and something is written below. */
const calendar: Painter = (pen, width, height) => {
  pen.fillStyle = '#fff6e4';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#c8506a';
  pen.fillRect(0, 0, width, height * 0.24);
  write(pen, '17', width / 2, height * 0.48, { size: height * 0.36, font: fonts.serifBold, color: '#4a4385' });
  pen.fillStyle = '#5a6fc0';
  pen.fillRect(width * 0.2, height * 0.46, width * 0.6, height * 0.06);
  write(pen, '今天', width / 2, height * 0.8, { size: height * 0.26, font: fonts.serifBold, color: '#5a6fc0' });
};

const postcard: Painter = (pen, width, height) => {
  pen.fillStyle = '#fff6e4';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#b0607a';
  pen.fillRect(width * 0.74, height * 0.1, width * 0.18, height * 0.3);
};

export const agency = ({
  dark = false,
  rain = false,
  hour = 'night',
  visited = false,
  cat = true,
  boats = true,
  postcards = false,
}: Agency = {}): Setting => ({
  solids: [
    room({
      size: [-3.3, 3.3, 0.3, 6, 2.85],
      floor: { paint: wood('#96685e', { board: 20, upright: true }), mirror: 0.14 },
      walls: plaster('#9384b8'),
      ceiling: wood('#65547e', { board: 30 }),
    }),
    box([0, 0, 5.96], [6.6, 0.8, 0.04], wood('#805868', { board: 36, upright: true })),
    // The window with the street below, and paper boats on its sill.
    put(
      window(2.1, 1.35, {
        view: nightWindow({ rain, withMoon: hour === 'night' && !rain, dusk: hour !== 'night', seed: 12, near: 0.46 }),
        bars: [3, 1],
        frame: '#e9e2f6',
        shines: 1.15,
      }),
      [-0.35, 0.98, 5.94],
    ),
    ...[-1.55, 0.85].map(x => put(drape(0.5, 1.75, '#8f4f6c', 4), [x, 0.82, 5.82])),
    ...(boats ? [-1, -0.44, 0.12] : []).map((x, i) => cutout([x, 0.99, 5.76 - (i % 2) * 0.05], 0.24, 0.16, paperBoat)),
    put(hooks(), [2.2, 0, 5.95]),
    put(flat([-0.26, 0.36, 0], [0.52, 0, 0], [0, -0.36, 0], licence, 0.2), [2.2, 2.06, 5.93]),
    // Shelves with old files.
    ...[3.3, 5].map((z, i) => onWall(shelf(1.65, 2.5, 0.42, '#7a5468', 5, i ? bookRow(24) : folders(9)), 'left', [-3.06, 0, z])),
    put(shelf(1.1, 2.5, 0.4, '#7a5468', 5, folders(15)), [-2.45, 0, 5.72]),
    // The best armchair. It stands far enough back to be visible above the dialogue box.
    put(sofa(1.16, '#5f7f86', []), [-1.62, 0, 5.1], { turn: 20 }),
    ...(visited || postcards ? [put(cutout([0, 0, 0], 0.42, 0.5, waiting), [-0.72, 0, 4.5])] : []),
    ...(cat === 'in box' ? [put(cutout([0, 0, 0], 0.64, 0.6, inBox), [-1.52, 0.5, 4.8], { turn: 6 })] : []),
    ...(cat && cat !== 'in box' && !visited && !postcards
      ? [put(cutout([0, 0, 0], 0.84, 0.41, cat === 'awake' ? awake : sleeper), [-1.58, 0.52, 4.82], { turn: 8 })]
      : []),
    ...Array.from({ length: postcards ? 84 : 0 }, (_, i) =>
      put(flat([-0.1, 0, 0.07], [0.2, 0, 0], [0, 0, -0.14], postcard), [-1.9 + (i % 14) * 0.31, 0.004, 3.5 + Math.floor(i / 14) * 0.36], {
        turn: ((i * 37) % 21) - 10,
      }),
    ),
    put(table(1.75, 0.8, 0.76, wood('#b58064')), [1.45, 0, 4.1], { turn: -8 }),
    put(chair('#7c5260', '#a8506c'), [1.5, 0, 4.95], { turn: 6 }),
    put(deskLamp(!dark && (visited || hour !== 'day')), [0.92, 0.76, 4.2], { turn: 12 }),
    ...[0, 1, 2].map(i =>
      put(box([0, 0, 0], [0.24, 0.05, 0.33], solidPaint(['#b0607a', '#6d66b0', '#c99a5c'][i]!)), [2, 0.76 + i * 0.05, 4.05], {
        turn: i * 11 - 6,
      }),
    ),
    ...(visited
      ? [
          put(flat([-0.16, 0, 0.22], [0.32, 0, 0], [0, 0, -0.44], report), [1.2, 0.765, 3.95], { turn: -14 }),
          put(flat([-0.11, 0.21, 0.05], [0.22, 0, 0], [0, -0.21, -0.06], calendar), [1.69, 0.765, 3.86], { turn: -8 }),
        ]
      : []),
    // A tin of tea, and the cups.
    put(
      turned([0, 0, 0], '0.065,0 0.065,0.15 0.05,0.17 0.001,0.175', { paint: '#4f7a74', gloss: 0.5 }, { shades: false }),
      [1.62, 0.76, 4.25],
    ),
    put(
      turned([0, 0, 0], '0.03,0 0.045,0.07 0.041,0.07 0.03,0.015', { paint: '#f4f0ff', gloss: 0.8 }, { shades: false }),
      [1.4, 0.76, 3.95],
    ),
    onWall(door(0.92, { color: '#8f6070', frame: '#5f4468', pane: dark ? 'dark' : 'lit' }), 'right', [3.28, 0, 3.1]),
    put(potPlant(0.72, ['#3f6a5c', '#9cc0a0'], '#e9e2f6', 8), [-2.5, 0, 2.9]),
  ],
  lamps: [
    ...(dark ? [] : hour === 'day' ? [bulb([0.2, 2.3, 2], '#e8e4ff', 7, { size: 0.8 })] : evening),
    ...(visited ? evening.slice(0, 1) : []),
    pane('back', [-0.35, 1.7, 5.7], [2.1, 1.3], hour === 'night' ? '#a9b2ff' : '#ffdcc8', dark ? 9 : 4.5),
  ],
  air: dark ? { above: '#1f2050', below: '#1a1a42' } : { above: '#3a3472', below: '#33285c' },
  eye: { at: [0, 1.5, 0.1], lens: 860, middle: [780, 345] },
  after: pen => (dark ? shiningEyes(pen) : dust(pen, 40, [620, 180, 560, 340])),
});

/** The cat's eyes shine green in the dark. */
function shiningEyes(pen: Pen): void {
  for (const [x, y] of [
    [449, 484],
    [486, 482],
  ] as const) {
    glow(pen, [x, y], 46, '#7cff9a', 0.5);
    pen.fillStyle = gradient(pen, [0, y - 9], [0, y + 9], ['#d8ffb0', '#6fe07c']);
    pen.fill(ellipse(x, y, 8.5, 8));
    pen.fillStyle = '#10182c';
    pen.fill(ellipse(x, y, 2, 7));
  }
}
