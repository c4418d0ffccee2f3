/**
 * Rooms of the ship that are closed to passengers: a ballroom with mirrors, a studio with six portraits, and the room for lost property.
 */
import { blurred, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape } from '../../draw/curves';
import { glow, gradient, roundGradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { ground, posed, sizeOf } from '../../figures/posed';
import { townspeople } from '../../figures/townspeople';
import { door } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { shelf, stool, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { framed, plaster, solidPaint, wood } from '../../space/paints';
import { onWall, room } from '../../space/room';
import { deskLamp } from './archive';
import { dust, type Look, type Setting } from './photograph';
import { porthole } from './ship';
import { lost } from './station';

const gold = '#d8b273';

/** Draws a dancing couple as a silhouette, lit from behind. */
function couple(pen: Pen, x: number, foot: number, high: number, tones: readonly [string, string], side: number): void {
  withSavedPen(pen, () => {
    pen.translate(x, foot);
    pen.scale((high / 100) * side, high / 100);
    pen.fillStyle = tones[0];
    pen.fill(shape('M -13,-84 C -24,-82 -26,-66 -23,-48 L -21,0 L -6,0 L -4,-46 L 0,-62 L 2,-78 Z'));
    pen.fill(circle(-9, -92, 7));
    pen.fill(circle(7, -85, 6.4));
    pen.fillStyle = tones[1];
    pen.fill(shape('M 8,-78 C 16,-76 18,-66 15,-54 C 24,-34 30,-14 31,-2 L -2,-2 C 0,-20 3,-38 5,-54 C 2,-64 3,-74 8,-78 Z'));
    pen.lineWidth = 4.4;
    pen.lineCap = 'round';
    pen.strokeStyle = tones[0];
    pen.stroke(shape('M -14,-76 L 20,-66 M 2,-74 L -30,-88'));
  });
}

/**
 * What a mirror of the ballroom shows: the same hall with all lamps lit and full of dancers. With `gap` a piece of the mirror is missing,
 * and `glare` from 0 to 1 lets the lamps outshine the dancers.
 */
const crowded =
  (seed: number, gap: boolean, glare: number): Painter =>
  (pen, width, height) => {
    const random = seededRandom(seed * 7 + 3);
    pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#8a4a68', '#e09a70', '#ffd59a', '#b86a58', '#5a3450']);
    pen.fillRect(0, 0, width, height);
    for (const [x, y, size] of [
      [0.3, 0.2, 0.9],
      [0.78, 0.28, 0.6],
    ] as const) {
      glow(pen, [width * x, height * y], width * size, '#ffe2a0', 0.9);
      for (let i = 0; i < 9; i++) {
        pen.fillStyle = '#fffbe6';
        pen.fill(circle(width * (x + (i - 4) * 0.045 * size), height * (y + 0.012 * (4 - Math.abs(i - 4)) * size), 2.6 * size));
      }
    }
    blurred(pen, 1.6, () => {
      for (let row = 0; row < 3; row++)
        for (let i = 0; i < 4; i++) {
          const near = 0.34 + row * 0.14;
          const dress = ['#c8506c', '#7a70c8', '#4f9a8c', '#e0b070', '#b070a8'][Math.floor(random() * 5)]!;
          couple(
            pen,
            width * ((i + 0.2 + random() * 0.6) / 4),
            height * (0.7 + row * 0.12),
            height * near,
            [mix('#33204c', '#a8606c', 0.55 - row * 0.2), mix(mix(dress, '#4a2450', 0.6), '#c07a70', 0.4 - row * 0.18)],
            random() < 0.5 ? 1 : -1,
          );
        }
    });
    // A cold shine over the glass.
    pen.fillStyle = gradient(pen, [0, 0], [width, height], [faded('#b9c4ff', 0.42), faded('#b9c4ff', 0.04), faded('#b9c4ff', 0.2)]);
    pen.fillRect(0, 0, width, height);
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [0, height],
      [faded('#fffdf0', glare), faded('#ffe6b0', glare * 0.8), faded('#ffc98a', glare * 0.4)],
    );
    pen.fillRect(0, 0, width, height);
    if (!gap) return;
    const piece = polygon([
      [width * 0.56, height * 0.5],
      [width * 0.76, height * 0.46],
      [width * 0.84, height * 0.55],
      [width * 0.7, height * 0.62],
      [width * 0.58, height * 0.59],
    ]);
    pen.fillStyle = '#1c1838';
    pen.fill(piece);
    pen.lineWidth = 1.6;
    pen.strokeStyle = '#eef0ff';
    pen.stroke(piece);
    for (const crack of [
      '0.56,0.5 0.4,0.43 0.2,0.4',
      '0.84,0.55 0.92,0.62 1,0.64',
      '0.7,0.62 0.66,0.74 0.7,0.86',
      '0.76,0.46 0.82,0.32 0.8,0.2',
    ])
      inkLine(
        pen,
        crack.split(' ').map(spot => spot.split(',').map((part, axis) => Number(part) * (axis ? height : width)) as [number, number]),
        1.3,
        faded('#f4f6ff', 0.8),
      );
  };

/** A standing mirror that faces the camera. Its origin is the middle of the lower edge. */
const mirror = (width: number, high: number, seed: number, { isBroken = false, glare = 0 } = {}): Solid =>
  together(
    box([0, 0, -0.02], [width + 0.16, high + 0.16, 0.05], { paint: gold, metal: true, gloss: 0.6 }),
    flat(
      [-width / 2, high + 0.08, -0.055],
      [width, 0, 0],
      [0, -high, 0],
      { paint: crowded(seed, isBroken, glare), shines: 1.15 + glare },
      1,
    ),
  );

/** The ballroom. Its floor is empty, and the light comes from the mirrors. With `glaring` it dazzles. */
export const shipBallroom = ({ dark = false, glaring = false }: Look & { glaring?: boolean } = {}): Setting => {
  const glare = glaring ? 0.7 : 0;
  const strength = glaring ? 3.4 : dark ? 0.8 : 1.5;
  return {
    solids: [
      room({
        size: [-3.9, 3.9, 0.3, 11.4, 3.7],
        floor: { paint: wood('#7c5468', { board: 18, upright: true }), mirror: 0.62 },
        walls: wood('#5c4674', { board: 70, upright: true, lines: 0.2 }),
        ceiling: plaster('#443a74'),
      }),
      ...[2.4, 4.5, 6.6, 8.7, 10.5].flatMap((z, i) => [
        onWall(mirror(1.5, 2.5, i * 2 + 1, { glare }), 'left', [-3.86, 0.28, z]),
        onWall(mirror(1.5, 2.5, i * 2 + 2, { isBroken: i === 2, glare }), 'right', [3.86, 0.28, z]),
      ]),
      put(door(1.2, { color: '#9a6870', frame: gold, high: 2.3 }), [0, 0, 11.36]),
      ...[-2.35, 2.35].map((x, i) => put(mirror(1.7, 2.5, 21 + i, { glare }), [x, 0.28, 11.36])),
      // An unlit chandelier.
      put(
        together(
          tube('0,1,0 0,0.5,0 0,0,0', 0.014, { paint: '#8a7aa0', metal: true, gloss: 0.7 }),
          ...Array.from({ length: 10 }, (_, i) => {
            const angle = (i / 10) * 2 * Math.PI;
            return turned(
              [Math.cos(angle) * 0.6, 0, Math.sin(angle) * 0.6],
              '0.03,0 0.05,0.05 0.02,0.13 0.001,0.15',
              { paint: '#8d8ab8', gloss: 1 },
              { shades: false },
            );
          }),
          turned([0, -0.05, 0], '0.63,0 0.64,0.03 0.6,0.045 0.58,0.02', { paint: '#8a7aa0', metal: true, gloss: 0.7 }, { shades: false }),
        ),
        [0, 2.7, 5.6],
      ),
    ],
    lamps: [
      ...[2.4, 4.5, 6.6, 8.7].flatMap(z => [
        pane('left', [-3.7, 1.6, z], [1.5, 2.4], '#ffb878', strength),
        pane('right', [3.7, 1.6, z], [1.5, 2.4], '#ffb878', strength),
      ]),
      ...[-2.35, 2.35].map(x => pane('back', [x, 1.6, 11.1], [1.7, 2.4], '#ffb878', strength)),
    ],
    air: dark ? { above: '#1c1a46', below: '#1a1740' } : { above: '#2c2862', below: '#2a2254' },
    eye: { at: [0, 1.6, 0], lens: 840, middle: [780, 340] },
    after: pen => {
      dust(pen, 50, [300, 160, 960, 440], '#ffe8c4', 8);
      if (!glaring) return;
      for (const [x, y, size] of [
        [70, 250, 420],
        [1490, 250, 420],
        [600, 230, 300],
        [960, 230, 300],
      ] as const)
        glow(pen, [x, y], size, '#ffc070', 0.75);
    },
  };
};

/** A finished portrait in a frame with a brass plate. */
const portrait =
  (name: keyof typeof townspeople, tone: string): Painter =>
  (pen, width, height) => {
    pen.fillStyle = roundGradient(pen, [width * 0.4, height * 0.35], height * 0.8, [
      mix(tone, '#ffe9c0', 0.4),
      tone,
      mix(tone, '#1c1438', 0.6),
    ]);
    pen.fillRect(0, 0, width, height);
    pen.drawImage(
      posed(townspeople[name], {
        width: 300,
        height: 375,
        tall: 400,
        // All faces have the same height in their portraits.
        top: 30 + ground * (1 - sizeOf(townspeople[name])),
        mood: 'smile',
        ...(name === 'jiangwan' && { outfit: 'eveningDress' }),
      }),
      0,
      0,
      width,
      height,
    );
    for (let i = 0; i < 26; i++)
      inkLine(
        pen,
        [
          [(i * 37) % width, (i * 53) % height],
          [((i * 37) % width) + width * 0.16, ((i * 53) % height) - height * 0.05],
        ],
        width * 0.02,
        faded(i % 2 ? '#fff0d0' : '#3a2a48', 0.1),
      );
  };

/** An unfinished portrait: a grey figure without a face. */
const unfinished: Painter = (pen, width, height) => {
  pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#b8b6c4', '#8f8da2', '#77758e']);
  pen.fillRect(0, 0, width, height);
  blurred(pen, 1.4, () => {
    pen.fillStyle = '#5e5c76';
    pen.fill(
      shape(
        `M ${width * 0.12},${height} C ${width * 0.14},${height * 0.7} ${width * 0.36},${height * 0.66} ${width * 0.5},${height * 0.66} C ${width * 0.64},${height * 0.66} ${width * 0.86},${height * 0.7} ${width * 0.88},${height} Z`,
      ),
    );
    pen.fill(ellipse(width / 2, height * 0.4, width * 0.21, height * 0.2));
    pen.fillStyle = '#9c9ab0';
    pen.fill(ellipse(width / 2, height * 0.44, width * 0.15, height * 0.16));
  });
};

const easel = (canvas: Painter): Solid => {
  const leg = (route: string): Solid => tube(route, 0.022, wood('#a8785c'));
  return together(
    leg('-0.46,0,0 -0.24,0.95,0.1 -0.05,1.9,0.2'),
    leg('0.46,0,0 0.24,0.95,0.1 0.05,1.9,0.2'),
    leg('0,0,0.85 0,0.95,0.5 0,1.85,0.2'),
    box([0, 0.66, -0.02], [0.86, 0.04, 0.12], wood('#a8785c')),
    put(flat([-0.4, 1.06, -0.03], [0.8, 0, 0], [0, -1.06, 0], framed('#c99a5c', 6, canvas), 0.4), [0, 0.7, 0], { nod: -7 }),
    put(flat([-0.1, 0.04, -0.045], [0.2, 0, 0], [0, -0.04, 0], { paint: '#e8c98a', gloss: 0.8 }), [0, 0.7, 0], { nod: -7 }),
  );
};

/** A palette with wet paint. */
const palette: Painter = (pen, width, height) => {
  pen.fillStyle = '#b98a64';
  pen.fill(ellipse(width / 2, height / 2, width * 0.48, height * 0.46));
  ['#f0c040', '#3f6fd0', '#d8506c', '#f6f2ff', '#5a9a6c', '#4a3a68'].forEach((color, i) => {
    pen.fillStyle = color;
    pen.fill(circle(width * (0.2 + i * 0.12), height * (i % 2 ? 0.3 : 0.56), width * 0.055));
  });
};

const jars = (): Solid =>
  together(
    ...['#8a7ab8', '#b9c4e8', '#c98a6c'].map((paint, i) =>
      together(
        turned([i * 0.17, 0, 0], '0.05,0 0.055,0.02 0.05,0.13 0.045,0.13', { paint, gloss: 0.7 }, { shades: false }),
        ...[-0.02, 0.012, 0.03].map((x, k) =>
          tube(`${i * 0.17 + x},0.05,0 ${i * 0.17 + x * 2},0.2,0 ${i * 0.17 + x * 3},${0.28 + k * 0.03},0`, 0.006, '#d8b08a'),
        ),
      ),
    ),
  );

interface Studio extends Look {
  /** Whether the portrait on the easel has its face. */
  finished?: boolean;
}

export function shipStudio({ dark = false, finished = false }: Studio = {}): Setting {
  const sitters = ['zhixing', 'xiali', 'mingshan', 'jiangwan', 'hanzhao', 'pangbai'] as const;
  const tones = ['#5a6a9c', '#9c6478', '#6c8078', '#8a6c9c', '#a07c5c', '#5c7c90'];
  return {
    solids: [
      room({
        size: [-3, 3, 0.3, 6.4, 3],
        floor: { paint: wood('#8a6470', { board: 20, upright: true }), mirror: 0.14 },
        walls: plaster('#8a78a8'),
        ceiling: wood('#5c4c78', { board: 30 }),
      }),
      box([0, 0, 6.36], [6, 0.9, 0.04], wood('#7a5468', { board: 40, upright: true })),
      ...sitters.map((name, i) =>
        put(flat([-0.36, 0.9, 0], [0.72, 0, 0], [0, -0.9, 0], framed('#d0a060', 7, portrait(name, tones[i]!)), 0.4), [
          (i - 2.5) * 0.93,
          1.85,
          6.33,
        ]),
      ),
      onWall(porthole(0.8, 'moon'), 'left', [-2.97, 1.75, 3.4]),
      put(easel(finished ? portrait('ruanyue', '#7c7058') : unfinished), [0.55, 0, 4.1], { turn: -14 }),
      put(table(1.1, 0.6, 0.74, wood('#a8785c')), [-1.25, 0, 4.5], { turn: 8 }),
      put(flat([-0.24, 0, 0.17], [0.48, 0, 0], [0, 0, -0.34], { paint: palette, clear: true, gloss: 0.4 }), [-1.15, 0.752, 4.36], {
        turn: 20,
      }),
      put(jars(), [-1.62, 0.74, 4.6]),
      put(stool(0.62, '#a8506c'), [-0.35, 0, 3.7]),
      // Canvases that lean against the wall with their backs to the viewer, and a case of paints.
      ...[0, 1, 2].map(i =>
        put(box([0, 0, 0], [0.9 - i * 0.12, 1.1 - i * 0.16, 0.035], plaster('#d8cbb8')), [2.5 - i * 0.08, 0, 5.2 - i * 0.16], {
          turn: 74,
          nod: 8,
        }),
      ),
      pillow([1.9, 0, 3.3], [0.62, 0.4, 0.42], 0.015, solidPaint('#8f5f58')),
    ],
    lamps: [
      ...(dark
        ? []
        : [
            bulb([0.1, 2.7, 4.4], '#ffc890', 4.4, { size: 0.2 }),
            bulb([-1.2, 2.5, 5.6], '#ffb070', 1.2),
            bulb([0.5, 2.2, 2.4], '#ffe0c0', 2.2, { size: 0.3 }),
          ]),
      pane('left', [-2.8, 1.75, 3.4], [0.8, 0.8], '#97a4ff', dark ? 6 : 4),
    ],
    air: dark ? { above: '#201e4c', below: '#1a1840' } : { above: '#38306c', below: '#30265a' },
    eye: { at: [0, 1.55, 0.2], lens: 900, middle: [780, 340] },
    after: pen => dust(pen, 40, [420, 160, 640, 380]),
  };
}

/** The room for lost property: objects with labels, and a wall of boards on the right with light behind it. */
export const shipLost = ({ dark = false }: Look = {}): Setting => ({
  solids: [
    room({
      size: [-2.3, 2.3, 0.3, 6, 2.6],
      floor: { paint: wood('#7d6078', { board: 18, upright: true }), mirror: 0.1 },
      walls: plaster('#74689c'),
      ceiling: wood('#53456c', { board: 26 }),
    }),
    flat([2.28, 2.6, 6], [0, 0, -5.7], [0, -2.6, 0], wood('#a87a68', { board: 22, upright: true })),
    ...(dark ? [] : [flat([2.27, 2.6, 6], [0, 0, -5.7], [0, -2.6, 0], { paint: gaps, clear: true, shines: 1.8 })]),
    ...[2.2, 4.1].map((z, i) => onWall(shelf(1.8, 2.3, 0.45, '#7a5a78', 4, lost(i * 9 + 40)), 'left', [-2.05, 0, z])),
    ...[-1.15, 0.75].map((x, i) => put(shelf(1.8, 2.3, 0.45, '#7a5a78', 4, lost(i * 5 + 60)), [x, 0, 5.72])),
    // The boxes. The cat sits on the lowest one.
    ...(
      [
        [0.9, 0, 4.4, 10],
        [0.92, 0.3, 4.42, -6],
        [1.5, 0, 4.9, -12],
      ] as const
    ).map(([x, y, z, turn]) =>
      put(pillow([0, 0, 0], [0.5, 0.3, 0.38], 0.012, solidPaint('#a37c62'), { front: label }), [x, y, z], { turn }),
    ),
    put(table(0.9, 0.5, 0.7, wood('#a8755f')), [-0.75, 0, 4.3], { turn: -5 }),
    put(deskLamp(!dark), [-0.95, 0.7, 4.35], { turn: -10 }),
    ...[0, 1, 2, 3].map(i =>
      put(umbrella(['#c9768a', '#7f8fd0', '#d8a868', '#6fa08c'][i]!), [-1.5 + i * 0.09, 0, 3.1 + i * 0.05], { lean: i * 5 - 8, nod: -6 }),
    ),
  ],
  lamps: [
    ...(dark ? [] : [bulb([-0.82, 1.02, 4.28], '#ffb35c', 2.6, { halo: 0.6, size: 0.07 })]),
    pane('right', [2.2, 1.3, 3.6], [3.6, 2], '#ff9a58', dark ? 0.2 : 0.7),
    bulb([0.2, 2.4, 2], '#8f9cff', 0.9, { size: 0.4 }),
  ],
  air: dark ? { above: '#1d1d48', below: '#161639' } : { above: '#2c2a62', below: '#282250' },
  eye: { at: [-0.1, 1.45, 0.1], turn: 4, lens: 880, middle: [780, 340] },
  after: pen => dust(pen, 40, [420, 200, 560, 330]),
});

/** The light that shines through the gaps between the boards. */
const gaps: Painter = (pen, width, height) => {
  const random = seededRandom(12);
  for (let x = 22; x < width; x += 22) {
    const [top, long] = [random() * height * 0.6, height * (0.15 + random() * 0.5)];
    pen.fillStyle = gradient(pen, [0, top], [0, top + long], [faded('#ffb868', 0), '#ffd08a', faded('#ffb868', 0)]);
    pen.fillRect(x - 1.6, top, 1.8, long);
  }
};

const label: Painter = (pen, width, height) => {
  solidPaint('#a37c62')(pen, width, height);
  pen.fillStyle = '#fff6e4';
  pen.fill(roundRect(width * 0.26, height * 0.36, width * 0.48, height * 0.34, 1));
  pen.fillStyle = '#6a5a84';
  for (const y of [0.45, 0.56]) pen.fillRect(width * 0.32, height * y, width * 0.34, 1.2);
};

const umbrella = (color: string): Solid =>
  together(
    turned([0, 0.05, 0], '0.006,0 0.05,0.5 0.03,0.62 0.012,0.64', color, { shades: false }),
    tube('0,0.66,0 0,0.82,0 0.03,0.88,0 0.07,0.84,0', 0.012, '#c99a5c'),
  );
