/** Shoes, feet and the prints that they leave. */
import { clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, ellipse, inkLine, paw, polygon, roundRect, shape, type Point } from '../../../draw/curves';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { skins } from '../../../figures/tones';
import { box, flat, put, together, tube, type Painter, type Skin, type Solid, type Spot } from '../../../space/forms';
import { tiles, wood } from '../../../space/paints';
import { objectShadow } from '../sheets';
import { groundWith, stillLife, tableTop, throughLens } from '../stillLife';
import type { Keepsakes } from './index';

interface Shoe {
  upper: string;
  sole?: string;
  laces?: string;
  /** How much of the heel is worn off on its outer side. */
  worn?: number;
}

/** The outline of a left sole: the toes point to the viewer. 0 and 1 are the tip. */
function soleAt(u: number, size = 1): readonly [x: number, z: number] {
  const angle = u * Math.PI * 2;
  const along = Math.cos(angle);
  const waist = 0.09 * Math.exp(-((along + 0.2) ** 2) * 9);
  const wide = (0.48 + 0.07 * along - waist) * Math.abs(Math.sin(angle)) ** (along < 0 ? 0.5 : 0.62);
  return [Math.sign(Math.sin(angle)) * wide * size + 0.06 * along * size, -along * 1.32 * size];
}

/** A shoe whose toes point to the viewer. */
function shoe({ upper, sole = '#f6efe4', laces, worn = 0 }: Shoe): Solid {
  const cloth: Painter = (pen, w, h) => {
    pen.fillStyle = gradient(pen, [0, 0], [0, h], [mix(upper, '#ffffff', 0.18), upper, mix(upper, '#1d1638', 0.25)]);
    pen.fillRect(0, 0, w, h);
    pen.setLineDash([5, 4]);
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#ffffff', 0.5);
    for (const y of [0.1, 0.86]) {
      pen.beginPath();
      pen.moveTo(0, h * y);
      pen.lineTo(w, h * y);
      pen.stroke();
    }
    pen.setLineDash([]);
  };
  const lift = 0.2;
  // The upper rises from the sole to the opening, which lies towards the heel and slopes down to the instep.
  const upperAt = (u: number, v: number): Spot => {
    const t = 1 - v;
    const [x0, z0] = soleAt(u, 0.97);
    const angle = u * Math.PI * 2;
    const [x1, z1] = [Math.sin(angle) * 0.3, 0.56 - Math.cos(angle) * 0.52];
    const inwards = t ** 1.9;
    const top = 0.78 - 0.1 * Math.cos(angle);
    const swell = 1 + 0.1 * Math.sin(t * Math.PI) * (1 - inwards);
    return [(x0 + (x1 - x0) * inwards) * swell, lift + top * (1 - (1 - t) ** 2.1), z0 + (z1 - z0) * inwards];
  };
  const rubber = (u: number, v: number): Spot => {
    const [x, z] = soleAt(u, 1.04 - 0.05 * Math.abs(v - 0.5));
    const lost = worn * Math.max(0, z - 0.4) * Math.max(0, x + 0.2);
    return [x, v < 0.5 ? lift + 0.02 : lost, z];
  };
  const dark: Painter = (pen, w, h) => {
    pen.fillStyle = roundGradient(pen, [w / 2, h * 0.62], h * 0.6, ['#1a1430', '#2c2444']);
    pen.fill(ellipse(w / 2, h / 2, w * 0.49, h * 0.49));
  };
  const thread: Skin = { paint: laces ?? '#ffffff', gloss: 0.2 };
  const over = (z: number): number => 0.98 - Math.max(0, -z + 0.06) * 0.62;
  const bow = (y: number, size: number): Solid[] =>
    [-1, 1].flatMap(side => [
      tube(
        [
          [0, y, -0.1],
          [side * 0.26 * size, y + 0.17 * size, -0.24],
          [side * 0.5 * size, y + 0.02, -0.3],
          [side * 0.3 * size, y - 0.05, -0.28],
          [0, y, -0.14],
        ],
        0.036,
        thread,
        8,
      ),
      tube(
        [
          [0, y, -0.14],
          [side * 0.2, y - 0.1, -0.4],
          [side * 0.42, y - 0.32, -0.52],
        ],
        0.034,
        thread,
        8,
      ),
    ]);
  return together(
    { surfaces: [{ at: rubber, cells: [72, 6], size: [5, 0.3], skin: { paint: sole, gloss: 0.3 } }], blocks: [] },
    { surfaces: [{ at: upperAt, cells: [72, 26], size: [5, 1.2], skin: { paint: cloth, gloss: 0.25 } }], blocks: [] },
    flat([-0.31, 0.94, 1.08], [0.62, 0, 0], [0, -0.05, -1.04], { paint: dark, clear: true, plain: true }, 0.2),
    ...(laces
      ? [
          ...[-0.16, -0.38, -0.6].map(z =>
            tube(
              [
                [-0.26, over(z) - 0.12, z],
                [0, over(z) + 0.03, z - 0.03],
                [0.26, over(z) - 0.12, z],
              ],
              0.034,
              thread,
              8,
            ),
          ),
          ...bow(1.02, 1),
          ...bow(1.1, 0.72),
        ]
      : []),
  );
}

const mirrored = ({ surfaces, blocks }: Solid): Solid => ({
  surfaces: surfaces.map(surface => ({
    ...surface,
    at: (u, v): Spot => {
      const [x, y, z] = surface.at(u, v);
      return [-x, y, z];
    },
  })),
  blocks,
});

/** A pair of shoes. With `turn` 0 their toes point to the viewer. */
export function pair(look: Shoe, { turn = 0, apart = 0.62, wornLeft = 0 } = {}): Solid {
  return put(
    together(
      put(shoe({ ...look, worn: wornLeft }), [apart, 0, 0.05], { turn: 5, lean: wornLeft * 7 }),
      put(mirrored(shoe(look)), [-apart, 0, -0.05], { turn: -4 }),
    ),
    [0, 0, 0],
    { turn },
  );
}

const showPair = (pen: Pen, look: Shoe, more: Parameters<typeof pair>[1] = {}): void =>
  stillLife(
    pen,
    [
      tableTop(
        [
          [-0.62, 0, 0.8],
          [0.62, 0, 0.8],
        ],
        { color: '#9a6a6c' },
      ),
      put(pair(look, more), [0, 0, 0], { size: 1.12 }),
    ],
    { at: [0, 60], down: 40, shadow: [170, 100] },
  );

/** Draws black shoes with the light of the ceiling on their toes. */
function polished(pen: Pen): void {
  showPair(pen, { upper: '#37304e', sole: '#1c1730', laces: '#15102a' }, { turn: 14 });
  for (const [x, y] of [
    [-82, 56],
    [58, 72],
  ] as const) {
    pen.fillStyle = roundGradient(pen, [x, y], 30, [faded('#ffffff', 0.95), [0.4, faded('#e8e4ff', 0.6)], [1, faded('#e8e4ff', 0)]]);
    pen.fill(ellipse(x, y, 30, 15, -0.2));
  }
}

/** Draws a spot of water: darker than the floor, with a light edge. */
function wet(pen: Pen, form: ReturnType<typeof shape>): void {
  pen.fillStyle = faded('#1a1638', 0.5);
  pen.fill(form);
  pen.lineWidth = 1.8;
  pen.strokeStyle = faded('#e4f0ff', 0.75);
  pen.stroke(form);
}

type Print = (pen: Pen) => void;

/** The print of a left shoe. Its toes point up. */
const shoePrint: Print = pen => {
  wet(pen, blob(['-14,-34 0,-46 15,-34 17,-12 12,4 -11,4 -16,-14 -14,-34']));
  wet(pen, blob(['-10,14 0,10 11,14 11,30 0,38 -10,30 -10,14']));
  for (const y of [-30, -20, -10]) inkLine(pen, `-10,${y} 0,${y - 3} 11,${y}`, 2.2, faded('#d8e6ff', 0.35));
};

const barePrint: Print = pen => {
  wet(pen, blob(['-13,-16 -4,-26 12,-22 14,-6 6,8 7,22 4,34 -8,34 -11,20 -7,4 -13,-16']));
  for (const [x, y, size] of [
    [10, -34, 5.6],
    [1, -37, 4.2],
    [-6, -35, 3.8],
    [-12, -31, 3.4],
    [-17, -25, 3],
  ] as const)
    wet(pen, ellipse(x, y, size, size * 1.2));
};

/** Prints left and right of a line. The nearest one is the last and the wettest. */
function trail(
  pen: Pen,
  print: Print,
  { from, to, steps, wide = 26, size = 1 }: { from: Point; to: Point; steps: number; wide?: number; size?: number },
): void {
  const angle = Math.atan2(to[1] - from[1], to[0] - from[0]);
  for (let i = 0; i < steps; i++) {
    const [t, side] = [i / (steps - 1), i % 2 ? 1 : -1];
    const [x, y] = [
      from[0] + (to[0] - from[0]) * t - Math.sin(angle) * wide * side,
      from[1] + (to[1] - from[1]) * t + Math.cos(angle) * wide * side,
    ];
    turnedAt(pen, [x, y], (angle * 180) / Math.PI + 90 + side * 5, () => {
      pen.globalAlpha = 0.55 + 0.45 * (1 - t);
      pen.scale(side * size, size);
      print(pen);
    });
  }
}

const doorFoot = (color: string): Solid[] => [
  box([0, 0, 1.62], [3, 3, 0.2], wood(color, { board: 44, upright: true })),
  ...[-1, 1].map(side => box([side * 1.64, 0, 1.58], [0.3, 3, 0.34], wood(mix(color, '#191230', 0.35)))),
  box([0, 0, 1.4], [3.5, 0.1, 0.34], wood(mix(color, '#191230', 0.2))),
];

/** The underside of a bed. The blanket hangs down in front. */
function belowBed(pen: Pen, draw: () => void): void {
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -80], [0, 190], ['#191534', '#332a58', '#8a6478']);
    pen.fillRect(-200, -200, 400, 400);
    draw();
    const blanket = shape(
      'M -200,-200 L 200,-200 L 200,-62 Q 170,-44 140,-60 Q 100,-42 60,-58 Q 20,-40 -20,-58 Q -66,-40 -106,-58 Q -150,-40 -200,-60 Z',
    );
    shadowed(pen, { color: faded('#0b0a20', 0.8), blur: 22, down: 14 }, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, -50], ['#c4d2f6', '#8fa4dc', '#6478b8']);
      pen.fill(blanket);
    });
    for (const x of [-150, -84, -20, 44, 112, 168]) inkLine(pen, `${x + 8},-190 ${x - 4},-130 ${x},-58`, 8, faded('#43508c', 0.35));
    inkLine(pen, '-200,-84 -100,-78 0,-82 100,-78 200,-84', 6, faded('#fff6e4', 0.7), { start: 1, end: 1 });
  });
}

/** A child's foot, its sole to the viewer. */
function foot(pen: Pen, side: 1 | -1, inSock: boolean): void {
  pen.scale(side, 1);
  const sole = blob(['-25,-30 -18,-50 10,-54 26,-36 25,-8 17,18 18,44 2,58 -16,48 -20,22 -17,0 -25,-30']);
  const { light, base, dark, line } = inSock ? { light: '#ffffff', base: '#f4cd85', dark: '#d08a5c', line: '#7a4a38' } : skins.fair;
  const fill = (form: ReturnType<typeof shape>): void => {
    pen.fillStyle = gradient(pen, [-20, -60], [22, 50], [light, base, dark]);
    pen.fill(form);
    pen.lineWidth = 2;
    pen.strokeStyle = line;
    pen.stroke(form);
  };
  shadowed(pen, { color: faded('#0b0a20', 0.6), blur: 10, down: 5 }, () => fill(sole));
  if (inSock) {
    clipped(pen, sole, () => {
      for (let y = -40; y < 60; y += 18) inkLine(pen, `-34,${y} 0,${y + 5} 34,${y}`, 7, '#d4506e', { start: 1, end: 1 });
    });
    return;
  }
  for (const [x, y, size] of [
    [-18, -62, 11],
    [-3, -68, 8],
    [9, -65, 7.4],
    [19, -58, 6.8],
    [27, -48, 6],
  ] as const)
    fill(ellipse(x, y, size, size * 1.15));
  pen.fillStyle = faded('#ff9a96', 0.45);
  for (const [x, y] of [
    [2, -32],
    [-1, 40],
  ] as const)
    pen.fill(ellipse(x, y, 14, 10));
}

type Dark = readonly (readonly [left: number, right: number])[];

/** What somebody behind a door hides of the light in the gap below it. */
const behindDoor = {
  standing: [
    [-66, -16],
    [18, 68],
  ],
  nearer: [
    [-80, -8],
    [12, 84],
  ],
  seated: [[-104, 106]],
} as const satisfies Record<string, Dark>;

/** Draws the lower end of a door at night. Moonlight comes through the gap below it, except where it is dark. */
function doorGap(pen: Pen, dark: Dark): void {
  pen.fillStyle = gradient(pen, [0, -190], [0, 40], ['#3a2f5c', '#2c2350', '#1f1a40']);
  pen.fillRect(-200, -200, 400, 250);
  pen.lineWidth = 5;
  pen.strokeStyle = faded('#120e2c', 0.8);
  for (const x of [-150, 14]) {
    pen.stroke(roundRect(x, -230, 136, 220, 5));
    inkLine(pen, `${x + 4},-8 ${x + 68},-6 ${x + 132},-8`, 3, faded('#8d82c8', 0.5), { start: 1, end: 1 });
  }
  pen.fillStyle = gradient(pen, [0, 50], [0, 190], ['#4a4078', '#2a2450', '#1a1638']);
  pen.fillRect(-200, 50, 400, 150);
  const ends = [-190, ...dark.flat(), 190];
  const gaps = dark.concat([[0, 0]]).map((_, i) => [ends[i * 2]!, ends[i * 2 + 1]!] as const);
  for (const [left, right] of gaps) {
    pen.fillStyle = gradient(pen, [0, 62], [0, 180], [faded('#cfdcff', 0.75), faded('#9fb0f0', 0.3), faded('#9fb0f0', 0)]);
    pen.fill(polygon(`${left},62 ${right},62 ${right * 1.24},190 ${left * 1.24},190`));
    pen.fillStyle = '#f8fbff';
    pen.fillRect(left, 48, right - left, 14);
    glow(pen, [(left + right) / 2, 56], (right - left) * 0.7, '#dfe8ff', 0.5);
  }
  for (const [left, right] of dark) {
    pen.fillStyle = '#0f0c26';
    pen.fill(shape(`M ${left},63 L ${left},52 Q ${(left + right) / 2},42 ${right},52 L ${right},63 Z`));
  }
}

const boards = wood('#8a6470', { board: 62 });
const quay = wood('#6f7a96', { board: 74 });
const parquet = wood('#b07858', { board: 50, lines: 0.8 });
const nightStones = tiles('#4c4d80', 96, { tall: 62, shift: true });
const roofTiles = tiles('#8f6f98', 58, { tall: 44, shift: true });
const stones = tiles('#8d88b4', 96, { tall: 62, shift: true });

/** The prints of somebody whose laces trail behind him. */
const printsWithLaces = (pen: Pen, ground: Painter): void =>
  groundWith(pen, ground, own => {
    trail(own, shoePrint, { from: [-30, 170], to: [30, -230], steps: 7 });
    for (const [x, bend] of [
      [58, 8],
      [76, -7],
    ] as const) {
      const line = Array.from({ length: 12 }, (_, i): Point => [x - 30 + i * 5.4 + Math.sin(i * 1.3) * bend, 190 - i * 38]);
      inkLine(own, line, 6, faded('#1a1638', 0.5), { start: 0.7, end: 0.7 });
      inkLine(own, line, 2, faded('#e4f0ff', 0.55), { start: 0.7, end: 0.7 });
    }
  });

/** Draws what stands on the floor of the clinic at night as if through a round lens. */
export const onClinicFloor = (pen: Pen, draw: () => void): void =>
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -190], [0, 20], ['#35595c', '#44706c']);
    pen.fillRect(-200, -200, 400, 400);
    pen.fillStyle = gradient(pen, [0, 16], [0, 190], ['#5c8a88', '#3a5f66']);
    pen.fillRect(-200, 16, 400, 190);
    draw();
  });

export default {
  shoes_laced: pen => showPair(pen, { upper: '#d4506e', laces: '#fffaf0' }, { turn: 14 }),
  shoes_laced_his: pen => showPair(pen, { upper: '#5a5f94', sole: '#a9a6cc', laces: '#f0e6d8' }, { turn: 14 }),
  shoes_polished: pen => polished(pen),
  /** Somebody who never polished his shoes in his life has them again as they were. */
  shoes_trodden: pen => {
    polished(pen);
    turnedAt(pen, [70, 62], 10, () => {
      for (const [x, y, wide, high] of [
        [0, 0, 46, 30],
        [-8, -40, 30, 18],
      ] as const) {
        pen.fillStyle = roundGradient(pen, [x, y], wide, [faded('#e0cfb8', 0.95), [0.7, faded('#c9b298', 0.75)], [1, faded('#c9b298', 0)]]);
        pen.fill(ellipse(x, y, wide, high));
      }
      for (const y of [-18, -6, 6, 18]) inkLine(pen, `-32,${y} 0,${y + 4} 32,${y}`, 4, faded('#3a2c3c', 0.7), { start: 1, end: 1 });
    });
  },
  /** Shoes of grey cloth, seen from behind: the left heel is worn off on its outer side. */
  shoes_grey: pen => showPair(pen, { upper: '#a5a6bc', sole: '#fbf6ec' }, { turn: 172, wornLeft: 1 }),
  /** What somebody wears who has dressed for the doctor in the dark: pyjamas and good shoes. */
  shoes_pyjamas: pen =>
    onClinicFloor(pen, () => {
      pen.scale(0.88, 0.88);
      stillLife(pen, [put(pair({ upper: '#4a3444', sole: '#2a1c30', laces: '#1f1428' }), [0, 0, 0], { size: 1.12 })], {
        at: [0, 60],
        down: 40,
        shadow: [170, 60],
      });
      for (const side of [-1, 1]) {
        const leg = shape(`M ${side * 22},-230 L ${side * 116},-230 L ${side * 122},22 Q ${side * 70},40 ${side * 16},22 Z`);
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 10, down: 6 }, () => {
          pen.fillStyle = gradient(pen, [side * 20, 0], [side * 120, 0], ['#ffffff', '#dfe6fa', '#a9b4dc']);
          pen.fill(leg);
        });
        clipped(pen, leg, () => {
          for (let x = 10; x < 130; x += 18)
            inkLine(pen, `${side * x},-240 ${side * (x + 2)},-80 ${side * x},50`, 6, '#6f8fd0', { start: 1, end: 1 });
        });
        pen.lineWidth = 2.4;
        pen.strokeStyle = '#4a5a94';
        pen.stroke(leg);
      }
    }),
  shoes_insole: pen => {
    showPair(pen, { upper: '#7c6a74', sole: '#b4a49c', laces: '#4a3c48' }, { turn: 172 });
    turnedAt(pen, [84, 104], 70, () => {
      const insole = blob(['-26,-84 0,-102 28,-82 28,-40 20,0 24,48 14,84', '14,84 -8,92 -24,74 -20,20 -28,-30 -26,-84']);
      shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 8, down: 5 }, () => {
        pen.fillStyle = gradient(pen, [-30, -100], [30, 90], ['#fffaf0', '#f4dcb8', '#cfa47c']);
        pen.fill(insole);
      });
      pen.lineWidth = 2.4;
      pen.strokeStyle = '#8a5a44';
      pen.stroke(insole);
    });
  },
  shoes_old: pen =>
    belowBed(pen, () =>
      stillLife(pen, [pair({ upper: '#7c6a74', sole: '#b4a49c', laces: '#4a3c48' })], {
        at: [0, 92],
        down: 26,
        size: 0.96,
        shadow: [140, 40],
      }),
    ),
  shoes_child: pen =>
    stillLife(
      pen,
      [
        tableTop([[0, 0, 0.95]], { color: '#9a6a6c' }),
        put(shoe({ upper: '#6f8fd0', laces: '#fffaf0' }), [0, 0, 0], { turn: 34, size: 1.3 }),
      ],
      { at: [0, 60], down: 34, shadow: [170, 90] },
    ),
  /** The sole of the child's shoe, worn on the right. */
  shoes_child_sole: pen =>
    turnedAt(pen, [0, 4], 8, () => {
      const sole = blob(['-64,-110 -34,-172 30,-176 70,-120 68,-48 46,10 54,80 46,146 0,176 -44,150 -56,90 -46,20 -62,-40 -64,-110']);
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-70, -170], [70, 170], ['#f6e2c4', '#dcb890', '#b08a6c']);
        pen.fill(sole);
      });
      clipped(pen, sole, () => {
        for (let y = -170; y < 180; y += 17) {
          if (y > 0 && y < 56) continue;
          inkLine(pen, `-80,${y + 6} -30,${y - 5} 0,${y + 6} 30,${y - 5} 80,${y + 6}`, 5, faded('#7a5240', 0.6), { start: 1, end: 1 });
        }
        // Two worn places, where the pattern of the sole is gone.
        for (const [x, y, wide, high] of [
          [60, -86, 42, 74],
          [50, 118, 34, 56],
        ] as const) {
          pen.fillStyle = roundGradient(pen, [x, y], high, ['#fff2de', [0.62, '#f0d8b8'], [1, faded('#f0d8b8', 0)]]);
          pen.fill(ellipse(x, y, wide, high));
        }
      });
      pen.lineWidth = 9;
      pen.strokeStyle = '#5c73c0';
      pen.stroke(sole);
      pen.lineWidth = 2;
      pen.strokeStyle = '#2c3a74';
      pen.stroke(sole);
    }),
  four_feet: pen =>
    belowBed(pen, () => {
      for (const [x, side, inSock, tilt] of [
        [-122, -1, false, -8],
        [-48, 1, true, 6],
        [46, -1, true, -5],
        [122, 1, false, 9],
      ] as const)
        turnedAt(pen, [x, 62], tilt, () => {
          pen.scale(1.16, 1.16);
          foot(pen, side, inSock);
        });
    }),
  door_gap: pen => throughLens(pen, () => doorGap(pen, behindDoor.standing)),
  /** The shoes have come a little nearer. */
  door_gap_nearer: pen => throughLens(pen, () => doorGap(pen, behindDoor.nearer)),
  /** Whoever stood behind the door has sat down, with the back against it. */
  door_gap_seated: pen => throughLens(pen, () => doorGap(pen, behindDoor.seated)),
  /** Wet prints before a door, their toes towards it. */
  prints_pair: pen =>
    groundWith(
      pen,
      stones,
      own => {
        for (const side of [-1, 1])
          withSavedPen(own, () => {
            own.translate(side * 34, -40);
            own.scale(side * 1.3, 1.3);
            shoePrint(own);
          });
      },
      doorFoot('#4f8a74'),
    ),
  /** A lamp burns behind the green door. */
  door_lit: pen =>
    groundWith(
      pen,
      stones,
      own => {
        own.fillStyle = gradient(own, [0, -130], [0, 90], [faded('#ffd890', 0.95), faded('#ffb860', 0.4), faded('#ffb860', 0)]);
        own.fill(polygon('-92,-150 92,-150 150,110 -150,110'));
      },
      doorFoot('#4f8a74'),
    ),
  prints_laces: pen => printsWithLaces(pen, quay),
  /** The same prints in the street. */
  prints_laces_street: pen => printsWithLaces(pen, stones),
  /** Somebody has walked over the dew on a roof. */
  prints_dew: pen => groundWith(pen, roofTiles, own => trail(own, shoePrint, { from: [-60, 160], to: [70, -240], steps: 7 })),
  /** The bare feet of a girl on steps of stone. */
  prints_bare: pen =>
    groundWith(pen, nightStones, own => trail(own, barePrint, { from: [40, 150], to: [-50, -220], steps: 6, wide: 24, size: 1.1 })),
  prints_small: pen =>
    groundWith(pen, parquet, own => trail(own, barePrint, { from: [40, 150], to: [-50, -220], steps: 6, wide: 24, size: 1.1 })),
  prints_paws: pen =>
    groundWith(pen, boards, own => trail(own, each => wet(each, paw(0, 0, 58)), { from: [-70, 150], to: [80, -260], steps: 7, wide: 24 })),
  /** Somebody has stood in the snow for two hours. */
  shoes_in_snow: pen => {
    groundWith(
      pen,
      (own, w, h) => {
        own.fillStyle = gradient(own, [0, 0], [w, h], ['#ffffff', '#e4ecfc', '#b8c6ec']);
        own.fillRect(0, 0, w, h);
      },
      () => {},
      [put(pair({ upper: '#4a4a6c', sole: '#2c2a48' }), [0, 0, 0], { size: 1.05 })],
    );
    for (const x of [-68, 70]) {
      const heap = blob([
        `${x - 46},88 ${x - 44},50 ${x - 26},28 ${x - 4},34`,
        `${x - 4},34 ${x + 20},22 ${x + 44},48 ${x + 47},88`,
        `${x + 47},88 ${x + 30},120 ${x - 28},122 ${x - 46},88`,
      ]);
      shadowed(pen, { color: faded('#1a2a5c', 0.6), blur: 8, down: 5 }, () => {
        pen.fillStyle = roundGradient(pen, [x - 12, 50], 84, ['#ffffff', '#fbfdff', '#cfdcf8']);
        pen.fill(heap);
      });
    }
  },
} satisfies Keepsakes;
