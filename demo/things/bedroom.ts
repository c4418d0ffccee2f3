/** Two identical bedrooms with a wardrobe, a bed and a shelf, and the close-ups that the player can open there. */
import { clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { bust } from '../figures/portraits';
import { townspeople } from '../figures/townspeople';
import { write } from '../pictures/recipes/letters';
import { bookRow, shelf } from '../space/furniture';
import { box, cutout, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../space/forms';
import { clouded, nightWindow, plaster, solidPaint, wood } from '../space/paints';
import { drape, window } from '../space/room';
import { at, shell, type StageSet } from './stageSet';

/**
 * Builds stage sets for a bedroom and its close-ups from painted solids. The large furniture is
 * made once on loading and goes into each room that twinRoomWith returns; the options for the
 * night decide weather, lamp, chair and bowl. The close-up sets are finished constants, so the
 * arrow functions they call must stand above them. The soft pillow, the alarm clock, the wardrobe
 * doors and the key come from separate functions, and no set here contains them.
 */
const brass = { paint: '#d8b273', metal: true, gloss: 0.8 } as const;
const walnut = '#8a5c74';
/** The night colour of both rooms. */
const night = '#446270';

/**
 * The room's wardrobe and the doors of its close-up share this painter. The panels take 0.04 to
 * 0.47 and 0.53 to 0.96 of the width, so the two leaves mirror each other about the dark seam.
 */
const doors: Painter = (pen, w, h) => {
  wood(walnut, { upright: true, lines: 0.4 })(pen, w, h);
  for (const x of [0.04, 0.53])
    for (const [y, tall] of [
      [0.05, 0.5],
      [0.6, 0.35],
    ] as const) {
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#24163a', 0.6);
      pen.stroke(roundRect(w * x, h * y, w * 0.43, h * tall, 4));
      pen.lineWidth = 1.4;
      pen.strokeStyle = faded('#ffe4d8', 0.4);
      pen.stroke(roundRect(w * x + 3, h * y + 3, w * 0.43 - 6, h * tall - 6, 3));
    }
  pen.fillStyle = faded('#24163a', 0.8);
  pen.fillRect(w / 2 - 1.5, 0, 3, h);
  pen.fillStyle = '#e0bf82';
  for (const x of [0.46, 0.54]) pen.fill(circle(w * x, h * 0.56, Math.max(5, w * 0.014)));
};

const wardrobe = (): Solid[] => [
  box(at(315, 500, 0.3), [3.2, 4.5, 1.3], { paint: wood(walnut), gloss: 0.25 }, { front: { paint: doors, gloss: 0.25 } }),
];

const bed = (): Solid[] => [
  box(at(1108, 600, 0.1), [0.16, 2.7, 1.9], wood('#a8748a')),
  box(at(566, 600, 0.1), [0.16, 1.5, 1.9], wood('#a8748a')),
  box(at(838, 586, 0.1), [5.3, 0.5, 1.8], wood('#8f5f78')),
  pillow(at(836, 540, 0.1), [5.2, 0.62, 1.9], 0.16, plaster('#eee8f8')),
  pillow(at(775, 528, 0), [3.9, 0.66, 2.1], 0.2, { paint: quilt }),
  pillow(at(1018, 480, 0.1), [1.3, 0.5, 1.5], 0.2, plaster('#fbf7ff')),
];
/**
 * The bed uses this constant above its declaration. That works because bed first runs at
 * roomThings below; a call any earlier would throw.
 */
const quilt: Painter = (pen, w, h) => {
  clouded(pen, w, h, '#6f78b8', 0.1);
  for (let x = 0; x < w; x += 46) {
    pen.fillStyle = faded('#ffffff', 0.16);
    pen.fillRect(x, 0, 20, h);
  }
};

const scripts = (): Solid[] => [
  put(shelf(1.95, 5.5, 0.8, walnut, 6, bookRow(17, ['#6a5a8c', '#8a6a7c', '#50608c', '#a08a98', '#7a8ab0'])), at(1350, 622, 0.5)),
];

/**
 * The same solids go into the list of each room from twinRoomWith, so changing one of these
 * objects would change it in all of those rooms.
 */
export const roomThings = { wardrobe: wardrobe(), bed: bed(), shelf: scripts() };

export interface Tonight {
  /**
   * Rain also takes the moon out of the window, because the two are passed as opposites.
   */
  rain?: boolean;
  /** Whether the lamp beside the bed burns. The one in the right room has never had a bulb. */
  lit?: boolean;
  /** Whether somebody has eaten here: the chair stands at the neighbour's wall, and the bowl has been washed. */
  visited?: boolean;
}

/**
 * Options left out mean a dry night, a burning lamp and no visit. An unlit lamp keeps its shade,
 * but two things must go together: the shade loses its glow, since spreading false adds nothing,
 * and its small orange light leaves the lamps. A visit moves the chair from x 516 to 1340 and adds
 * the bowl, whose outline narrows from 0.17 to 0.001, so it lies upside down. The rear chair legs
 * are 1.9 high because they also carry the back board at 1.5.
 */
export const twinRoomWith = ({ rain = false, lit = true, visited = false }: Tonight): StageSet => ({
  night,
  away: 9,
  solids: [
    shell({
      walls: { paint: paper, gloss: 0.04 },
      floor: { paint: wood('#6d5584', { board: 40, upright: true }), gloss: 0.3, mirror: 0.16 },
      ceiling: { paint: plaster('#8c82b4') },
      far: 2.4,
    }),
    ...Object.values(roomThings).flat(),
    box(at(315, 640, 0.3), [3.3, 1.38, 1.4], { paint: wood(mix(walnut, '#2a1c48', 0.16)), gloss: 0.25 }),
    put(window(2.6, 2.3, { view: nightWindow({ rain, withMoon: !rain, seed: 5 }), bars: [2, 1], shines: 1 }), at(780, 300, 1.1)),
    ...[622, 938].map(x => put(drape(0.7, 2.9, '#7a5a98', 5, 0.08), at(x, 330, 0.9))),
    box(at(1146, 634, -0.6), [0.56, 1.2, 0.8], wood('#9a6a80')),
    turned(at(1146, 514, -0.6), '0.16,0 0.16,0.04 0.03,0.06 0.03,0.34', brass, { hard: true }),
    turned(at(1146, 482, -0.6), '0.26,0 0.15,0.32', { paint: '#f0dcc0', ...(lit && { shines: 1.2 }) }, { hard: true }),
    put(
      together(
        ...[-0.3, 0.3].flatMap(x => [-0.25, 0.25].map(z => box([x, 0, z], [0.08, z > 0 ? 1.9 : 0.9, 0.08], wood('#a8748a')))),
        box([0, 0.86, 0], [0.76, 0.09, 0.7], wood('#b0809a')),
        box([0, 1.5, 0.25], [0.6, 0.34, 0.06], wood('#b0809a')),
      ),
      visited ? at(1340, 672, -0.9) : at(516, 668, -0.8),
      { turn: visited ? 80 : 34 },
    ),
    ...(visited ? [turned(at(1168, 514, -0.85), '0.17,0 0.165,0.05 0.1,0.15 0.065,0.155 0.065,0.19 0.001,0.19', plaster('#a9c4ff'))] : []),
  ],
  lamps: [
    { at: [0.5, 4.6, -3], color: '#ffd9a8', power: 44, size: 1.2 },
    ...(lit ? [{ at: [3.7, -0.9, -1.2], color: '#ffb46a', power: 5, size: 0.3, halo: 1.5 } as const] : []),
    { at: [-7, 2, -6], color: '#9aa4ff', power: 22, size: 1.4 },
  ],
  air: { above: '#5c5698', below: '#4a3c74' },
});
export const twinRoom = twinRoomWith({ rain: true });

/**
 * This must stay a function declaration: twinRoom above uses it while the module loads, when a
 * const declared here would not be ready. Stripes 30 wide start every 64 points.
 */
function paper(pen: Pen, w: number, h: number): void {
  clouded(pen, w, h, '#a59bc8', 0.08);
  for (let x = 0; x < w; x += 64) {
    pen.fillStyle = faded('#ffffff', 0.09);
    pen.fillRect(x, 0, 30, h);
  }
  pen.fillStyle = '#75659c';
  pen.fillRect(0, h * 0.86, w, 7);
}

// Close-up of the bed: the bedside table from the front, and the pillow beside it

export const softPillow = (): Solid[] => [
  put(pillow([0, 0, 0], [3.5, 1.7, 1.3], 0.6, plaster('#fbf7ff')), at(1162, 358, -0.7), { lean: -3 }),
];
export const alarm = (): Solid[] => [
  pillow(at(350, 428, -1.2), [0.95, 0.9, 0.4], 0.2, solidPaint('#c8607c'), {
    front: (pen, w, h) => {
      pen.fillStyle = '#c8607c';
      pen.fillRect(0, 0, w, h);
      pen.fillStyle = '#fffaf0';
      pen.fill(circle(w / 2, h / 2, 33));
      pen.lineWidth = 3;
      pen.strokeStyle = '#45406f';
      // The hands reach about 20 and 25 points from the centre, inside the dial of radius 33. Only
      // the centre moves with the size of the surface.
      pen.stroke(shape(`M ${w / 2},${h / 2} L ${w / 2 - 14},${h / 2 - 14} M ${w / 2},${h / 2} L ${w / 2 + 4},${h / 2 - 25}`));
    },
  }),
];

export const nightStand: StageSet = {
  night,
  solids: [
    flat([-9, 4.6, 2], [18, 0, 0], [0, -9, 0], { paint: paper, gloss: 0.04 }, 0.4),
    // the table goes on below the picture
    box(at(681, 800, 0), [8.3, 3.66, 2.4], { paint: wood('#a06e88'), gloss: 0.3 }, { front: { paint: drawer, gloss: 0.25 } }),
    box(at(681, 446, -0.1), [8.7, 0.16, 2.8], { paint: wood('#b8849c'), gloss: 0.4 }),
    // the lamp
    turned(at(594, 430, 0), '0.72,0 0.7,0.08 0.16,0.16 0.1,0.3 0.16,0.7 0.08,1.1 0.07,1.5', brass),
    turned(at(594, 300, 0), '1.26,0 0.74,2.3', { paint: '#f0dcc8', shines: 0.95 }, { hard: true }),
    // the photograph
    put(box([0, 0, 0], [2, 1.7, 0.14], wood('#d8b273'), { front: { paint: family, gloss: 0.4 } }), at(843, 430, -0.5), { nod: -7 }),
    // the bed
    box(at(1460, 800, 1), [8, 3.2, 3.4], plaster('#cfc6e6')),
    pillow(at(1470, 640, 0.8), [8.4, 2.9, 4], 0.5, plaster('#e6def4')),
  ],
  lamps: [
    { at: [-1.9, 2.4, -3], color: '#ffcb8a', power: 26, size: 0.8, halo: 1.4 },
    { at: [4, 5, -7], color: '#cfd0ff', power: 56, size: 1.6 },
  ],
  air: { above: '#6a62a4', below: '#54457c' },
};

/**
 * The height is fixed, with the frame running from 34 to 234; only the frame's width follows the
 * surface. Lock and handles are placed from the middle.
 */
function drawer(pen: Pen, w: number, h: number): void {
  wood('#a06e88', { lines: 0.4 })(pen, w, h);
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#24163a', 0.62);
  pen.stroke(roundRect(30, 34, w - 60, 200, 8));
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#ffe4d8', 0.45);
  pen.stroke(roundRect(36, 40, w - 72, 188, 6));
  // the lock
  const [x, y] = [w / 2 + 166, 110];
  pen.fillStyle = gradient(pen, [x, y - 40], [x, y + 40], ['#fff0c8', '#d8a858', '#8a5f30']);
  pen.fill(ellipse(x, y, 26, 38));
  pen.fillStyle = '#24163a';
  pen.fill(circle(x, y - 8, 7));
  pen.fill(shape(`M ${x - 3},${y - 6} L ${x + 3},${y - 6} L ${x + 6},${y + 16} L ${x - 6},${y + 16} Z`));
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [0, 96], [0, 130], ['#fff0c8', '#c99a4a']);
    // The left handle spans 296 to 204 left of the middle. The right one is pushed 40 further out,
    // to 244 to 336, which leaves 52 free beside the lock, whose edge is at 192.
    pen.fill(roundRect(w / 2 + side * 250 - 46 - (side > 0 ? -40 : 0), 104, 92, 15, 7));
  }
}

/** A family photograph: three people with the same smile. */
export function family(pen: Pen, w: number, h: number): void {
  wood('#c99a5c')(pen, w, h);
  // The border is a share of the width on all four sides, so it is equally thick everywhere. A
  // surface of 200 by 170 gets a border of 16 and a picture of 168 by 138.
  const [edge, inner] = [w * 0.08, roundRect(w * 0.08, w * 0.08, w * 0.84, h - w * 0.16, 3)];
  // The hill is wider than the picture and would otherwise run over the wooden frame.
  clipped(pen, inner, () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#a8d4ff', '#e8f4ff', '#cfe8b8']);
    pen.fillRect(0, 0, w, h);
    pen.fillStyle = gradient(pen, [0, h * 0.6], [0, h], ['#a8d690', '#7fb46c']);
    pen.fill(ellipse(w / 2, h * 1.02, w * 0.7, h * 0.36));
    // The rest pattern makes a copy without the hat and leaves the shared entry in townspeople as
    // it is.
    const { hat: _hat, ...father } = townspeople.xiaogeng;
    for (const [who, x, y, part, outfit] of [
      [father, 0.31, 0.13, 0.5, 'weekendSweater'],
      [townspeople.xiaosu, 0.69, 0.17, 0.47, 'flowerBlouse'],
      [townspeople.girl, 0.5, 0.42, 0.36, 'autumnKnit'],
    ] as const) {
      const width = Math.round(w * part);
      // The x share marks the middle of a bust: at a width of 200 the father is 100 wide and
      // starts at 62 - 50 = 12. The busts are as tall as the photograph, so the clip cuts them off
      // below.
      pen.drawImage(bust(who, { width, height: Math.round(h), mood: 'happy', outfit }), w * x - width / 2, h * y);
    }
  });
  // This comes after the clip has ended, so both halves of the line show.
  pen.lineWidth = edge * 0.2;
  pen.strokeStyle = faded('#5a3a20', 0.7);
  pen.stroke(inner);
}

// Close-up of the open wardrobe

/** Hangs a thing on the rail. Without `draw` the hanger is empty. */
const hung = (x: number, draw?: Painter): Solid =>
  cutout(at(x, 560, 0.2), 2.5, 5, (pen, w, h) => {
    pen.lineWidth = 8;
    pen.strokeStyle = '#c99a5c';
    // An empty hanger closes its path with Z, which draws the lower bar; under a garment that bar
    // is left out.
    pen.stroke(shape(`M ${w * 0.2},${h * 0.13} L ${w / 2},${h * 0.045} L ${w * 0.8},${h * 0.13}${draw ? '' : ' Z'}`));
    pen.lineWidth = 5;
    pen.strokeStyle = '#b8b4d0';
    pen.stroke(shape(`M ${w / 2},${h * 0.045} Q ${w / 2 + 2},${h * 0.01} ${w / 2 + 14},${h * 0.012}`));
    // The garment goes on last and covers the arms. The coat begins at 0.075 of the height, so the
    // peak at 0.045 and the hook stay visible.
    draw?.(pen, w, h);
  });

const coat = (x: number, tone: string): Solid =>
  hung(x, (pen, w, h) => {
    // One line runs down the left sleeve, along the hem, up the right sleeve and into the
    // neckline. Matching x shares add up to 1, such as 0.03 and 0.97, so a change on one side
    // needs its partner.
    const body = shape(
      `M ${w * 0.4},${h * 0.075} L ${w * 0.18},${h * 0.13} Q ${w * 0.1},${h * 0.16} ${w * 0.08},${h * 0.3} L ${w * 0.03},${h * 0.72} L ${w * 0.17},${h * 0.74}` +
        ` L ${w * 0.22},${h * 0.42} L ${w * 0.2},${h * 0.98} L ${w * 0.8},${h * 0.98} L ${w * 0.78},${h * 0.42} L ${w * 0.83},${h * 0.74} L ${w * 0.97},${h * 0.72}` +
        ` L ${w * 0.92},${h * 0.3} Q ${w * 0.9},${h * 0.16} ${w * 0.82},${h * 0.13} L ${w * 0.6},${h * 0.075} L ${w / 2},${h * 0.24} Z`,
    );
    pen.fillStyle = gradient(pen, [0, 0], [w, 0], [mix(tone, '#8f8ad0', 0.4), tone, mix(tone, '#0c0a20', 0.4), mix(tone, '#8f8ad0', 0.2)]);
    pen.fill(body);
    pen.lineWidth = 2.4;
    pen.strokeStyle = faded('#b8b0ec', 0.5);
    pen.stroke(body);
    pen.stroke(shape(`M ${w / 2},${h * 0.24} L ${w / 2},${h * 0.98}`));
    for (const side of [-1, 1]) pen.stroke(roundRect(w / 2 + side * w * 0.17 - w * 0.1, h * 0.56, w * 0.2, 14, 4));
    pen.fillStyle = '#d8b273';
    for (let i = 0; i < 4; i++) pen.fill(circle(w / 2 + 13, h * (0.32 + i * 0.13), 5.5));
  });

const inside = (): Solid[] => [
  flat([-5.6, 4.2, 1.6], [11.2, 0, 0], [0, -8, 0], { paint: wood('#6a4a68', { upright: true, board: 120 }) }, 0.4),
  box([0, 2.86, 0.3], [11.2, 0.09, 0.09], brass),
  ...[360, 570].map(x => hung(x)),
  // The coats fill the area that the player can tap, x from 768 to 1184.
  coat(884, '#2f2c58'),
  coat(976, '#262448'),
  coat(1068, '#34315e'),
  box(at(780, 650, 0.6), [11.2, 0.2, 2.4], wood('#9a6a84')),
];
/**
 * Each side board reaches from 5.55 to 5.95. It overlaps the interior, which ends at 5.6, so that
 * no gap shows, and it ends flush with the top board of 11.9.
 */
const sides = (): Solid[] => [
  ...[-1, 1].map(side => box([side * 5.75, -4.2, 0], [0.4, 8.6, 3], wood(walnut))),
  box([0, 3.45, 0], [11.9, 0.5, 3], wood(walnut)),
];

/**
 * Both close-ups that spread this share one lamps array. With as const the positions stay triples
 * and do not widen to number arrays.
 */
const light = {
  lamps: [
    { at: [-3, 5, -8], color: '#fff0dc', power: 84, size: 1.6 },
    { at: [6, 1, -7], color: '#ffb880', power: 30, size: 1 },
  ],
  air: { above: '#6a62a4', below: '#4a3c74' },
} as const;
const roomBehind = flat([-9, 4.6, 2.4], [18, 0, 0], [0, -9, 0], { paint: paper, gloss: 0.04 }, 0.4);

export const openWardrobe: StageSet = { night, ...light, solids: [roomBehind, ...inside(), ...sides()] };
/**
 * From -4.2 the doors rise 7.7 to 3.5, just past the lower edge of the top board at 3.45, so the
 * opening is covered.
 */
export const wardrobeDoors = (): Solid[] => [
  box([0, -4.2, -1.3], [11.2, 7.7, 0.2], wood(walnut), { front: { paint: doors, gloss: 0.25 } }),
];

// Close-up of the shelf

export const dictionary = (pen: Pen, w: number, h: number): void => {
  pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#6a2238', '#b8486a', '#8f3050', '#5a1c30']);
  pen.fill(roundRect(0, 0, w, h, 7));
  pen.lineWidth = 3;
  pen.strokeStyle = '#e6c384';
  pen.stroke(roundRect(w * 0.1, h * 0.05, w * 0.8, h * 0.9, 5));
  // The letters stand at 0.24, 0.44 and 0.64 of the height. Their size is at most 0.15 of it, less
  // than the step of 0.2, so they stay apart.
  Array.from('大词典').forEach((letter, i) =>
    write(pen, letter, w / 2, h * (0.24 + i * 0.2), { size: Math.min(w * 0.5, h * 0.15), font: fonts.serifBold, color: '#f8dca0' }),
  );
};

/** A bookshelf. The dictionary stands where the player then sees it from near. */
export const shelfWithDictionary: StageSet = {
  night,
  ...light,
  solids: [
    roomBehind,
    put(
      shelf(15.4, 8.6, 1.6, walnut, 2, (pen, w, h, row) => bookRow(41)(pen, w, h, row)),
      [0, -4.7, 0.8],
    ),
    box(at(930, 402, -0.5), [1.8, 2.6, 1.4], solidPaint('#8f3050'), { front: { paint: dictionary, gloss: 0.4 } }),
  ],
};

/** A small key that hangs on its ring. */
export const pocketKey = (): Solid[] => [
  together(
    ...Array.from({ length: 16 }, (_, i) => {
      // Each piece covers 1.4 sixteenths of the circle, 31.5 degrees, while the next one starts
      // after 22.5. The overlap of 9 degrees closes the ring.
      const [a, b] = [i, i + 1.4].map(n => (n / 16) * Math.PI * 2) as [number, number];
      const spot = (angle: number): readonly [number, number, number] => [Math.sin(angle) * 0.62, 2.9 + Math.cos(angle) * 0.62, 0];
      return tube([spot(a), spot((a + b) / 2), spot(b)], 0.15, { paint: '#e8b860', metal: true, gloss: 1 }, 3);
    }),
    turned([0, 0.1, 0], '0.14,0 0.14,2.2 0.22,2.2 0.22,2.4', { paint: '#e8b860', metal: true, gloss: 1 }, { hard: true }),
    box([0.4, 0.2, 0], [0.66, 0.22, 0.16], { paint: '#e8b860', metal: true, gloss: 1 }),
    box([0.32, 0.62, 0], [0.5, 0.2, 0.16], { paint: '#e8b860', metal: true, gloss: 1 }),
  ),
];
