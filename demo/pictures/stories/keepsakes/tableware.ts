/** Cups and dishes, and what is eaten from them. */
import { shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, smooth, spark } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { flat, pillow, put, together, tube, turned, type Painter, type Skin, type Solid, type Spot } from '../../../space/forms';
import { cupOf } from '../../../things/coffee';
import { dumpling, plate } from '../../../things/cooking';
import { teaCup } from '../../../things/tea';
import { write } from '../../recipes/letters';
import { plume } from '../../scenes/air';
import { stillLife, tableTop } from '../stillLife';
import type { Keepsakes } from './index';

const grains: Skin = {
  paint: (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#ffffff', '#f6f1ff']);
    pen.fillRect(0, 0, w, h);
    const random = seededRandom(8);
    for (let i = 0; i < 50; i++) {
      pen.fillStyle = faded(i % 2 ? '#ffffff' : '#b9aee6', 0.6);
      pen.fill(circle(random() * w, random() * h, 1.1));
    }
  },
  gloss: 0.25,
};

const lump = (x: number, z: number, turn: number, y = 0): Solid =>
  put(pillow([0, 0, 0], [0.36, 0.3, 0.36], 0.04, grains), [x, y, z], { turn });

const white: Skin = { paint: '#fbf8ff', gloss: 1 };

/** A sugar pot with its lid. */
const sugarPot = (): Solid =>
  together(
    turned(
      [0, 0, 0],
      '0.4,0 0.44,0.04 0.62,0.24 0.66,0.56 0.56,0.86 0.52,0.92',
      {
        gloss: 1,
        paint: (pen, w, h) => {
          pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#ffffff', '#f4f0ff', '#d8d0f4']);
          pen.fillRect(0, 0, w, h);
          pen.fillStyle = '#8fa8e8';
          pen.fillRect(0, h * 0.16, w, 3);
          write(pen, '糖', w / 2, h * 0.46, { size: 40, font: fonts.serifBold, color: '#5c73c0' });
        },
      },
      { around: 60, steps: 5, shades: false },
    ),
    turned([0, 0.9, 0], '0.56,0 0.57,0.05 0.4,0.16 0.1,0.22 0.07,0.26 0.12,0.33 0.1,0.4 0.001,0.42', white, {
      around: 50,
      steps: 4,
      shades: false,
    }),
  );

const cup = (x: number, z: number, turn = 0): Solid => put(cupOf('black'), [x, 0, z], { size: 0.72, turn });

interface Fish {
  long: number;
  /** Half the height of the body, and half its thickness. */
  high: number;
  thick: number;
  paint: Painter;
}

/** A fish that lies on its side, its head on the left. The painting runs round the body, beginning at the belly, and from head to tail. */
export const fishOf = ({ long, high, thick, paint }: Fish): Solid => ({
  surfaces: [
    {
      at: (u, v): Spot => {
        const body = v < 0.8 ? Math.sin(Math.min(1, (v / 0.86) ** 0.72) * Math.PI) : 0;
        const tail = Math.max(0, (v - 0.78) / 0.22);
        const reach =
          Math.max(0.02 + 0.2 * Math.min(1, v * 5), body) * high * (1 - tail) + (0.2 + tail * 0.75) * high * Math.min(1, tail * 4);
        const full = thick * Math.max(0.1, body);
        const angle = u * Math.PI * 2;
        const fork = tail > 0 ? Math.abs(Math.cos(angle)) * tail * 0.14 * long : 0;
        return [(v - 0.5) * long + fork, thick * 0.6 + Math.sin(angle) * full, -Math.cos(angle) * reach];
      },
      cells: [40, 70],
      size: [high * 4, long],
      skin: { paint, gloss: 0.5 },
    },
  ],
  blocks: [],
});

/** Fried in batter: golden, with three cuts in its side. */
const crust: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#c87830', '#f0a848', '#ffd080', '#f0a848', '#c87830', '#8a4a20', '#c87830']);
  pen.fillRect(0, 0, w, h);
  const random = seededRandom(31);
  for (let i = 0; i < 420; i++) {
    pen.fillStyle = faded(i % 3 ? '#8a4218' : '#ffe9b0', 0.16 + random() * 0.2);
    pen.fill(ellipse(random() * w, random() * h, 1 + random() * 4, 1 + random() * 2.6, random() * 3));
  }
  for (const y of [0.34, 0.46, 0.58])
    inkLine(pen, `${w * 0.12},${h * (y + 0.03)} ${w * 0.25},${h * y} ${w * 0.38},${h * (y + 0.02)}`, 7, faded('#6a2e14', 0.75));
  inkLine(pen, `${w * 0.08},${h * 0.2} ${w * 0.25},${h * 0.235} ${w * 0.42},${h * 0.2}`, 4, faded('#6a2e14', 0.6));
  pen.fillStyle = '#4a2214';
  pen.fill(circle(w * 0.3, h * 0.12, 6));
  pen.fillStyle = '#fff4dc';
  pen.fill(circle(w * 0.29, h * 0.115, 2));
  for (let x = 0.04; x < 0.5; x += 0.06)
    inkLine(pen, `${w * x},${h * 0.84} ${w * x},${h * 0.99}`, 2.4, faded('#7a3a18', 0.6), { start: 1 });
};

function friedFish(pen: Pen): void {
  const fish = fishOf({ long: 2.5, high: 0.5, thick: 0.2, paint: crust });
  stillLife(pen, [plate(1.85), put(fish, [0.1, 0.1, 0.34], { turn: 10 }), put(fish, [-0.06, 0.16, -0.42], { turn: 3 })], {
    down: 42,
    at: [0, 30],
    shadow: [180, 120],
  });
}

/** A bowl of white porcelain with a blue line, and what is in it: a flat surface at a height of 0 to 1. */
const bowl = (radius: number, inside?: Painter, level = 0.8): Solid =>
  put(
    together(
      turned(
        [0, 0, 0],
        '0.4,0 0.42,0.08 0.46,0.12 0.78,0.34 0.95,0.7 1,0.92 0.98,0.95 0.95,0.92 0.86,0.6 0.62,0.3 0.001,0.2',
        {
          gloss: 1,
          paint: (pen, w, h) => {
            pen.fillStyle = '#fbf9ff';
            pen.fillRect(0, 0, w, h);
            pen.fillStyle = '#5f7fd0';
            pen.fillRect(0, h * 0.535, w, h * 0.02);
            pen.fillRect(0, h * 0.6, w, h * 0.008);
          },
        },
        { around: 64, steps: 4, shades: false },
      ),
      ...(inside ? [flat([-0.93, level, 0.93], [1.86, 0, 0], [0, 0, -1.86], { paint: inside, clear: true, gloss: 0.5 }, 0.2)] : []),
    ),
    [0, 0, 0],
    { size: radius, turn: 7 },
  );

/** Cold water with fish balls on the ground of the bowl. */
const coldWater: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.7], r * 1.25, ['#e6f6ff', '#bcdcf2', '#86a8d4']);
  pen.fill(circle(r, r, r * 0.95));
  for (const [x, y] of [
    [-0.5, 0.1],
    [-0.32, -0.4],
    [0.1, -0.56],
    [0.5, -0.3],
    [0.56, 0.14],
    [0.3, 0.5],
    [-0.16, 0.6],
    [-0.48, 0.44],
  ] as const) {
    pen.fillStyle = roundGradient(pen, [r + x * r - 4, r + y * r - 4], r * 0.17, [
      faded('#ffffff', 0.75),
      faded('#d8e6f6', 0.6),
      faded('#7f9cc8', 0.35),
    ]);
    pen.fill(circle(r + x * r, r + y * r, r * 0.15));
  }
  pen.lineWidth = 1.6;
  for (const [size, strength] of [
    [0.3, 0.9],
    [0.42, 0.5],
  ] as const) {
    pen.strokeStyle = faded('#ffffff', strength);
    pen.stroke(ellipse(r * 1.02, r * 0.98, r * size, r * size));
  }
};

const fishBall = (size: number): Solid =>
  turned(
    [0, 0, 0],
    [
      [0.001, size * 2],
      [size * 0.7, size * 1.72],
      [size, size],
      [size * 0.7, size * 0.28],
      [0.001, 0],
    ],
    { paint: '#fffaf2', gloss: 0.6 },
    { around: 36, steps: 6, shades: false },
  );

/** A dumpling that has burst in the pot: its skin lies flat, with the filling beside it. */
const burst = (turn: number): Solid => {
  const skin: Painter = (pen, w, h) => {
    const random = seededRandom(turn);
    const edge = Array.from({ length: 22 }, (_, i): readonly [number, number] => {
      const reach = 0.36 + random() * 0.12;
      return [w / 2 + Math.cos(i * 0.2856) * w * reach, h / 2 + Math.sin(i * 0.2856) * h * reach];
    });
    pen.fillStyle = gradient(pen, [0, 0], [w, h], ['#fffaf0', '#f6e6d0', '#d8b898']);
    pen.fill(polygon(edge));
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#b0805c', 0.7);
    pen.stroke(polygon(edge));
    for (let i = 0; i < 26; i++) {
      pen.fillStyle = ['#7a9a4c', '#b0705a', '#94543f', '#a8c070'][i % 4]!;
      pen.fill(
        ellipse(
          w * (0.5 + (random() - 0.5) * 0.44),
          h * (0.54 + (random() - 0.5) * 0.3),
          3 + random() * 4,
          2.4 + random() * 3,
          random() * 3,
        ),
      );
    }
  };
  return put(
    {
      surfaces: [
        {
          at: (u, v): Spot => [
            (u - 0.5) * 1.1,
            0.12 * Math.cos((u - 0.5) * 5) * Math.cos((v - 0.5) * 4) + 0.03 * Math.sin(u * 17 + v * 9),
            (0.5 - v) * 0.9,
          ],
          cells: [20, 18],
          size: [1.1, 0.9],
          skin: { paint: skin, clear: true, gloss: 0.4 },
        },
      ],
      blocks: [],
    },
    [0, 0, 0],
    { turn },
  );
};

/** An enamel basin, worn at its edge. */
const basin = (name: string): Solid =>
  together(
    turned(
      [0, 0, 0],
      '1.1,0 1.16,0.03 1.46,0.72 1.66,1.02 1.8,1.06 1.82,1.1 1.78,1.12 1.62,1.08 1.42,0.76 1.1,0.1 0.001,0.08',
      {
        gloss: 0.9,
        paint: (pen, w, h) => {
          pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#f0ecfa', '#fffdf8', '#fffdf8', '#ece6f4']);
          pen.fillRect(0, 0, w, h);
          pen.fillStyle = '#3f64b0';
          pen.fillRect(0, h * 0.5, w, h * 0.075);
          write(pen, name, w / 2, h * 0.845, { size: 66, font: fonts.brush, color: '#c8384c' });
          const random = seededRandom(17);
          for (let i = 0; i < 44; i++) {
            const [x, y, size] = [
              random() * w,
              h * (i % 3 ? 0.53 + random() * 0.03 : 0.6 + random() * 0.36),
              2 + random() * (i % 3 ? 8 : 5),
            ];
            pen.fillStyle = '#8a5a48';
            pen.fill(ellipse(x, y, size * 1.2, size * 0.8, random() * 3));
            pen.fillStyle = '#2f2a48';
            pen.fill(ellipse(x, y, size * 0.8, size * 0.5, random() * 3));
          }
        },
      },
      { around: 90, steps: 3, shades: false },
    ),
  );

const halfTea: Painter = (pen, w) => {
  const r = w / 2;
  pen.fillStyle = roundGradient(pen, [r * 0.8, r * 0.8], r * 1.1, ['#f5cf72', '#d8983c', '#9a5c28']);
  pen.fill(circle(r, r, r * 0.98));
  const random = seededRandom(3);
  pen.fillStyle = '#ffe25a';
  for (let i = 0; i < 8; i++) {
    const [x, y] = [r + (random() - 0.5) * r * 1.2, r + (random() - 0.5) * r * 1.2];
    for (const [u, v] of [
      [3, 0],
      [-3, 0],
      [0, 3],
      [0, -3],
    ] as const)
      pen.fill(circle(x + u, y + v, 2.8));
  }
};

/** A creased square of paper from a lump of sugar. */
const wrapper = (color: string, x: number, z: number, turn: number): Solid =>
  put(
    {
      surfaces: [
        {
          at: (u, v): Spot => [
            (u - 0.5) * 0.62,
            0.03 + 0.1 * Math.abs(u - 0.5) + 0.08 * Math.abs(v - 0.5) + 0.02 * Math.sin(u * 9 + v * 7),
            (0.5 - v) * 0.62,
          ],
          cells: [14, 14],
          size: [0.62, 0.62],
          skin: {
            gloss: 0.6,
            paint: (pen, w, h) => {
              pen.fillStyle = gradient(pen, [0, 0], [w, h], [mix(color, '#ffffff', 0.6), color, mix(color, '#4a2a5c', 0.2)]);
              pen.fillRect(0, 0, w, h);
              for (const line of [`0,${h / 2} ${w},${h / 2}`, `${w / 2},0 ${w / 2},${h}`, `0,0 ${w},${h}`, `0,${h} ${w},0`])
                inkLine(pen, line, 2, faded('#ffffff', 0.7), { start: 1, end: 1 });
            },
          },
        },
      ],
      blocks: [],
    },
    [x, 0, z],
    { turn },
  );

/** Draws a clear bag for evidence round what is drawn already, with a yellowed label. */
function evidenceBag(pen: Pen, lines: readonly string[]): void {
  const bag = blob(['-182,-150 0,-156 182,-150', '182,-150 178,0 186,176', '186,176 0,184 -186,176', '-186,176 -178,0 -182,-150']);
  pen.fillStyle = gradient(pen, [-180, -150], [180, 180], [faded('#ffffff', 0.34), faded('#cfd8ff', 0.1), faded('#ffffff', 0.22)]);
  pen.fill(bag);
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#f4f6ff', 0.8);
  pen.stroke(bag);
  for (const [line, wide] of [
    ['-160,-96 -120,-30 -150,60 -138,150', 12],
    ['-136,-110 -100,-70 -112,-10', 7],
    ['150,-60 128,10 156,96', 9],
    ['60,150 120,140 168,160', 7],
    ['96,-116 130,-92 156,-104', 7],
  ] as const)
    inkLine(pen, line, wide, faded('#ffffff', 0.5));
  pen.fillStyle = gradient(pen, [0, -178], [0, -140], ['#f08494', '#cf4660']);
  pen.fill(roundRect(-190, -172, 380, 26, 8));
  inkLine(pen, '-184,-159 0,-159 184,-159', 3, faded('#ffffff', 0.7), { start: 1, end: 1 });
  turnedAt(pen, [58, -84], 5, () => {
    shadowed(pen, { color: faded('#0f0d2c', 0.4), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [-110, -50], [110, 60], ['#f8e8bc', '#eacb88', '#c99a5c']);
      pen.fill(roundRect(-104, -50, 208, 104, 5));
    });
    lines.forEach((line, i) => write(pen, line, 0, -24 + i * 30, { size: i ? 21 : 27, font: fonts.serifBold, color: '#5a3a24' }));
  });
}

const rosePetals: readonly (readonly [outline: readonly string[], light: string, dark: string])[] = [
  [['-62,-16 -82,-58 -50,-92 -14,-84', '-14,-84 0,-40 -62,-16'], '#f07a9c', '#a8284c'],
  [['62,-16 82,-58 50,-92 14,-84', '14,-84 0,-40 62,-16'], '#e8688c', '#98204a'],
  [['-40,-70 -20,-104 22,-104 42,-70', '42,-70 0,-30 -40,-70'], '#f58fae', '#b8305a'],
  [['-34,-56 -24,-88 20,-92 32,-58', '32,-58 4,-30 -34,-56'], '#f9a4bc', '#c03c62'],
  [['-20,-56 -12,-78 14,-78 20,-54', '20,-54 0,-40 -20,-56'], '#d0486e', '#84183e'],
  [['-74,-40 -46,-54 -12,-34 2,14', '2,14 -46,20 -78,-8 -74,-40'], '#fba8c0', '#c23a62'],
  [['74,-40 46,-54 12,-34 -2,14', '-2,14 46,20 78,-8 74,-40'], '#f58fae', '#a82a54'],
  [['-44,-24 -20,-40 20,-40 44,-24', '44,-24 34,16 0,28 -34,16 -44,-24'], '#ffbccd', '#cc4a70'],
];

/** A rose that stands in a pot. With salt, its petals have an edge of small square crystals. */
function rose(pen: Pen, salted: boolean): void {
  inkLine(pen, '6,96 -6,40 2,-30', 11, '#2f5c3c', { start: 1, end: 0.8 });
  inkLine(pen, '4,96 -8,40 0,-30', 5, '#7fb46c', { start: 1, end: 0.8 });
  for (const [side, y] of [
    [-1, 44],
    [1, 16],
  ] as const) {
    const leaf = blob([`0,${y} ${side * 26},${y - 34} ${side * 70},${y - 34}`, `${side * 70},${y - 34} ${side * 48},${y + 2} 0,${y}`]);
    pen.fillStyle = gradient(pen, [0, y - 30], [side * 60, y], ['#a8d488', '#4f8a54', '#2f5c3c']);
    pen.fill(leaf);
    pen.lineWidth = 2;
    pen.strokeStyle = '#234a34';
    pen.stroke(leaf);
    inkLine(pen, `0,${y} ${side * 34},${y - 18} ${side * 66},${y - 33}`, 2, faded('#e2ffd0', 0.7));
  }
  pen.translate(0, -54);
  pen.scale(1.24, 1.24);
  const random = seededRandom(3);
  for (const [outline, light, dark] of rosePetals) {
    const petal = blob(outline);
    pen.fillStyle = gradient(pen, [-20, -100], [20, 20], [light, mix(light, dark, 0.5), dark]);
    pen.fill(petal);
    pen.lineWidth = 1.6;
    pen.strokeStyle = '#6a1434';
    pen.stroke(petal);
    const edge = smooth(outline[0]!, 9);
    inkLine(
      pen,
      edge.map(([x, y]) => [x * 0.95, y * 0.95 + 1] as const),
      3,
      faded('#ffe6ee', 0.65),
      { steps: 1 },
    );
    if (!salted) continue;
    edge.forEach(([x, y], i) => {
      if (i % 2) return;
      turnedAt(pen, [x, y], random() * 90, () => {
        const size = 1.5 + random() * 0.9;
        pen.fillStyle = '#ffffff';
        pen.fill(roundRect(-size, -size, size * 2, size * 2, 0.6));
        pen.lineWidth = 0.7;
        pen.strokeStyle = '#a99cd8';
        pen.stroke(roundRect(-size, -size, size * 2, size * 2, 0.6));
      });
    });
  }
  if (!salted) return;
  for (const [x, y, size] of [
    [-58, -88, 15],
    [36, -102, 18],
    [76, -30, 13],
    [-30, -38, 10],
  ] as const) {
    glow(pen, [x, y], size * 2, '#fff0c8', 0.8);
    pen.fillStyle = '#ffffff';
    pen.fill(spark(x, y, size));
  }
}

/** The borrowed pot, with sea water in it or with what is left of it. */
function seaPot(isDry: boolean): Solid {
  const iron: Skin = { paint: '#6a6690', metal: true, gloss: 0.6 };
  const inside: Painter = (pen, w) => {
    const r = w / 2;
    pen.fillStyle = isDry
      ? roundGradient(pen, [r, r], r, ['#d8cfe8', '#f4f0fc', '#ffffff'])
      : roundGradient(pen, [r, r], r, ['#3f4a9c', '#2a2f74', '#171a48']);
    pen.fill(circle(r, r, r * 0.98));
    const random = seededRandom(44);
    for (let i = 0; i < (isDry ? 240 : 26); i++) {
      const [angle, away] = [random() * 6.28, r * 0.92 * Math.sqrt(random())];
      const [x, y] = [r + Math.cos(angle) * away, r + Math.sin(angle) * away];
      pen.fillStyle = isDry ? faded(i % 2 ? '#ffffff' : '#9a8fc4', 0.8) : '#fff6d8';
      pen.fill(isDry ? roundRect(x, y, 3 + random() * 4, 3 + random() * 4, 1) : spark(x, y, 4 + random() * 9));
    }
  };
  return together(
    turned([0, 0, 0], '1.1,0 1.2,0.05 1.32,0.5 1.34,0.94 1.42,1 1.4,1.05 1.3,1.02 1.26,0.6', iron, { around: 72, steps: 4, shades: false }),
    flat([-1.28, 0.74, 1.28], [2.56, 0, 0], [0, 0, -2.56], { paint: inside, clear: true, gloss: 0.4 }, 0.2),
    ...[-1, 1].map(side =>
      tube(
        `${side * 1.32},0.8,-0.34 ${side * 1.66},0.84,-0.26 ${side * 1.74},0.86,0 ${side * 1.66},0.84,0.26 ${side * 1.32},0.8,0.34`,
        0.08,
        iron,
        8,
      ),
    ),
  );
}

const scales: Painter = (pen, w, h) => {
  pen.fillStyle = gradient(pen, [0, 0], [w, 0], ['#c4d0ec', '#ffffff', '#a9b8e4', '#5f74b8', '#a9b8e4', '#c4d0ec']);
  pen.fillRect(0, 0, w, h);
  for (let y = h * 0.26, row = 0; y < h * 0.76; y += 11, row++)
    for (let x = (row % 2) * 8; x < w; x += 16) {
      pen.lineWidth = 1.6;
      pen.strokeStyle = faded(row % 3 ? '#3f5490' : '#ffffff', 0.36);
      pen.beginPath();
      pen.arc(x, y, 8.5, Math.PI, 0, true);
      pen.stroke();
    }
  inkLine(pen, `${w * 0.06},${h * 0.21} ${w * 0.25},${h * 0.25} ${w * 0.44},${h * 0.21}`, 6, faded('#3f5490', 0.8));
  pen.fillStyle = '#ffffff';
  pen.fill(circle(w * 0.31, h * 0.115, 15));
  pen.fillStyle = '#241f4a';
  pen.fill(circle(w * 0.31, h * 0.112, 10));
  pen.fillStyle = '#ffffff';
  pen.fill(circle(w * 0.325, h * 0.107, 3.6));
  for (let x = 0.02; x < 0.5; x += 0.05) inkLine(pen, `${w * x},${h * 0.83} ${w * x},${h * 0.99}`, 3, faded('#3f5490', 0.6), { start: 1 });
};

export default {
  cup_one: pen =>
    stillLife(pen, [
      tableTop([
        [-0.85, 0.3, 0.5],
        [0.62, -0.4, 0.42],
      ]),
      put(sugarPot(), [-0.85, 0, 0.3]),
      cup(0.62, -0.4, 20),
    ]),
  cup_two: pen =>
    stillLife(pen, [
      tableTop([
        [0, 0.95, 0.5],
        [-0.86, -0.4, 0.42],
        [0.86, -0.4, 0.42],
      ]),
      put(sugarPot(), [0, 0, 0.95], { size: 0.9 }),
      cup(-0.86, -0.4, 160),
      cup(0.86, -0.4, 20),
    ]),
  /** A cup, and beside it three lumps of sugar. */
  cup_sugars: pen =>
    stillLife(pen, [
      tableTop([
        [-0.5, 0.2, 0.5],
        [0.72, -0.5, 0.2],
        [1.16, -0.3, 0.2],
        [0.95, 0.14, 0.2],
      ]),
      put(cupOf('black'), [-0.5, 0, 0.2], { size: 0.92, turn: 150 }),
      lump(0.72, -0.5, 14),
      lump(1.16, -0.3, -20),
      lump(0.95, 0.14, 40),
    ]),
  three_sugars: pen =>
    stillLife(pen, [
      tableTop([
        [-0.66, -0.1, 0.44],
        [0.1, -0.4, 0.44],
        [0.66, 0.24, 0.44],
      ]),
      put(lump(0, 0, 14), [-0.66, 0, -0.1], { size: 2 }),
      put(lump(0, 0, -24), [0.1, 0, -0.4], { size: 2 }),
      put(lump(0, 0, 38), [0.66, 0, 0.24], { size: 2 }),
    ]),
  /** Half a cup of tea, and the wrappers of three lumps of sugar. */
  cup_half: pen =>
    stillLife(
      pen,
      [
        tableTop([[-0.4, 0.4, 0.5]], { color: '#8a4f5c' }),
        put(teaCup(), [-0.4, 0, 0.4], { size: 0.95 }),
        flat([-1.17, 0.53, 1.17], [1.54, 0, 0], [0, 0, -1.54], { paint: halfTea, clear: true, gloss: 0.6 }, 0.2),
        wrapper('#f58fa8', 0.5, -0.86, 18),
        wrapper('#f4cd85', 1.12, -0.4, -24),
        wrapper('#8fd0b4', 1.2, 0.36, 50),
      ],
      { down: 38, at: [0, 40] },
    ),
  fried_fish: pen => {
    friedFish(pen);
    plume(pen, -50, -10, 170, 0.7);
    plume(pen, 60, 0, 150, 0.6);
  },
  fried_fish_cold: friedFish,
  /** Fish balls sink, except for one. */
  fish_ball: pen =>
    stillLife(pen, [bowl(1.75, coldWater, 0.74), put(fishBall(0.3), [0.04, 1.12, 0.02])], { down: 46, at: [0, 74], shadow: [140, 70] }),
  whole_dumpling: pen =>
    stillLife(
      pen,
      [
        bowl(1.8, undefined),
        ...Array.from({ length: 15 }, (_, i) => {
          const [angle, away] = [i * 2.4, i < 9 ? 1.05 : i < 14 ? 0.55 : 0];
          return put(burst(i * 67 + 10), [Math.cos(angle) * away, 1.2 + i * 0.035, Math.sin(angle) * away], {
            lean: (i % 3) * 8 - 8,
            nod: 8,
            size: 1.15,
          });
        }),
        put(dumpling(1.6), [0.05, 1.7, -0.1], { turn: 164, nod: -26 }),
      ],
      { down: 38, at: [0, 96], shadow: [140, 60] },
    ),
  old_basin: pen => stillLife(pen, [basin('老赖')], { at: [0, 80], down: 20, size: 1.06, shadow: [140, 30] }),
  bowl_417: pen => {
    stillLife(pen, [bowl(1.36)], { at: [-8, 138], down: 30, shadow: [80, 24] });
    evidenceBag(pen, ['四一七号', '面一碗，剩半碗。', '原因待查。']);
  },
  rose_in_pot: pen => {
    stillLife(pen, [seaPot(false)], { at: [0, 154], down: 24, size: 0.94, shadow: [118, 30] });
    rose(pen, false);
  },
  salt_rose: pen => {
    stillLife(pen, [seaPot(true)], { at: [0, 154], down: 24, size: 0.94, shadow: [118, 30] });
    rose(pen, true);
  },
  /** A live fish with a label at its tail. What stands on the label is read later. */
  fish_afu: pen => {
    turnedAt(pen, [0, 0], -8, () => {
      for (const fin of ['-74,-60 -40,-128 26,-122 40,-104 86,-50', '-20,70 16,112 44,108 50,60']) {
        const form = blob([fin]);
        pen.fillStyle = gradient(pen, [0, -126], [0, 110], ['#dfe6fb', '#8fa0dc', '#dfe6fb']);
        pen.fill(form);
        pen.lineWidth = 2.4;
        pen.strokeStyle = '#2c2048';
        pen.stroke(form);
      }
      for (let x = -40; x < 60; x += 18) inkLine(pen, `${x},-112 ${x + 6},-60`, 3, faded('#3f5490', 0.6), { start: 1, end: 1 });
      stillLife(pen, [fishOf({ long: 3.5, high: 0.84, thick: 0.4, paint: scales })], { at: [-20, 0], down: 80, shadow: false });
      inkLine(pen, '86,-22 92,2 86,28', 8, '#e8304a', { start: 1, end: 1 });
      inkLine(pen, '90,24 106,54 102,84', 5, '#e8304a', { start: 1, end: 1 });
      turnedAt(pen, [104, 106], 10, () => {
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 8, down: 4 }, () => {
          pen.fillStyle = gradient(pen, [-40, -24], [40, 30], ['#ffe9c4', '#e0b07c', '#b07c54']);
          pen.fill(roundRect(-40, -22, 80, 52, 6));
        });
        pen.fillStyle = '#5c3826';
        pen.fill(circle(-2, -13, 4));
        for (const y of [2, 13]) inkLine(pen, `-28,${y} 0,${y - 1} ${y > 5 ? 14 : 28},${y}`, 4, '#6a443a', { start: 0.8, end: 0.8 });
      });
    });
    for (const [x, y, size] of [
      [-186, 60, 7],
      [-166, 84, 5],
      [-120, 104, 8],
      [-20, 122, 6],
    ] as const) {
      pen.fillStyle = roundGradient(pen, [x - 2, y - 2], size * 1.4, ['#ffffff', '#a9d0f4', '#6f94d8']);
      pen.fill(circle(x, y, size));
    }
  },
} satisfies Keepsakes;
