/** Full-screen frame animations over the scenes of a story: weather, light effects and opening eyes. Their background is transparent. */
import { blurred, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, shape, spark, type Point } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { framesOf, pathsOf } from '../../src/core/figures/FrameAnimTable';
import type { Recipes } from '../pack/recipe';
import { drift, sequence } from './recipes/motion';

const stage: Point = [1560, 720];
const soft = { scale: 0.5 };

/** Draws a small light with a bright middle. */
function mote(pen: Pen, [x, y]: Point, radius: number, color: string, strength: number): void {
  pen.fillStyle = roundGradient(pen, [x, y], radius, [
    [0, faded(mix(color, '#ffffff', 0.7), strength)],
    [0.3, faded(color, strength * 0.55)],
    [1, faded(color, 0)],
  ]);
  pen.fill(circle(x, y, radius));
}

const leafForm = shape('M 0,-1 C 0.62,-0.62 0.62,0.34 0,1 C -0.62,0.34 -0.62,-0.62 0,-1 Z');
const petalForm = shape('M 0,1 C 0.9,0.4 0.7,-0.8 0.14,-1 L 0,-0.78 L -0.14,-1 C -0.7,-0.8 -0.9,0.4 0,1 Z');

interface Falling {
  form: typeof leafForm;
  size: number;
  turn: number;
  colors: readonly [light: string, dark: string];
  alpha: number;
}

/** Draws a leaf or petal that turns over as it falls, so that it gets narrow in between. */
function falling(pen: Pen, [x, y]: Point, { form, size, turn, colors: [light, dark], alpha }: Falling): void {
  withSavedPen(pen, () => {
    pen.globalAlpha = alpha;
    pen.translate(x, y);
    pen.rotate(turn);
    pen.scale(size * (0.28 + 0.72 * Math.abs(Math.cos(turn * 1.6))), size);
    pen.fillStyle = gradient(pen, [-0.6, -1], [0.6, 1], [light, dark]);
    pen.fill(form);
    pen.lineWidth = 0.05;
    pen.strokeStyle = faded('#ffffff', 0.4);
    pen.stroke(shape('M 0,-0.85 L 0,0.85'));
  });
}

/** Draws falling leaves or petals, from near, blurred and fast to far, small and slow. */
const fall = (form: typeof leafForm, colors: readonly (readonly [string, string])[], count: number) => (pen: Pen, moment: number) =>
  drift(moment, { count, over: [-260, 860], sway: 34, seed: count, laps: 1 }, ({ x, y, way, kind }) => {
    const size = 9 + 20 * kind ** 2;
    const turn = (way * 2 + kind) * Math.PI * 2;
    const leaf = { form, size, turn, colors: colors[Math.floor(kind * 97) % colors.length]!, alpha: 0.95 };
    if (kind > 0.86) blurred(pen, 3, () => falling(pen, [x, y], { ...leaf, size: size * 1.5, alpha: 0.6 }));
    else falling(pen, [x, y], leaf);
  });

const leaves = [
  ['#ffd98f', '#c9703f'],
  ['#ffb57a', '#a8485e'],
  ['#f4cd85', '#8a6a3c'],
] as const;
const petals = [
  ['#fff0f5', '#ff9dbb'],
  ['#ffe0ec', '#f283ae'],
  ['#ffffff', '#ffc4d4'],
] as const;

/** Draws a storm of petals, with light that covers the whole scene in the middle of the animation. */
function petalStorm(pen: Pen, moment: number): void {
  const light = Math.min(1, moment * 2.8, (1 - moment) * 3.2) ** 1.5;
  pen.fillStyle = gradient(pen, [0, 0], [1560, 720], [faded('#cbc0fb', light), faded('#ffe9f2', light), faded('#f5b8d0', light)]);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [780, 330], 620, '#ffffff', light * 0.9);
  for (const count of [130, 131, 132]) fall(petalForm, petals, count)(pen, moment);
}

/** Draws red and golden embers that rise from below the stage. */
function embers(pen: Pen, moment: number): void {
  glow(pen, [780, 800], 620, '#ff7a3a', 0.32 + 0.05 * Math.sin(moment * Math.PI * 6));
  drift(moment, { count: 130, over: [150, -760], sway: 26, seed: 5, laps: 2 }, ({ x, y, seen, kind }) => {
    const flicker = 0.7 + 0.3 * Math.sin((moment * 12 + kind * 9) * Math.PI * 2);
    mote(pen, [x, y], 7 + 20 * kind ** 3, kind > 0.5 ? '#ffb65c' : '#ff7a3a', seen * flicker);
  });
}

const dust = (color: string, count: number, seed: number) => (pen: Pen, moment: number) =>
  drift(moment, { count, over: [120, -110], sway: 22, seed }, ({ x, y, seen, kind }) => {
    mote(pen, [x, y], 5 + 26 * kind ** 4, color, seen * (kind > 0.8 ? 0.3 : 0.75));
  });

const twinkle = (pen: Pen, moment: number): void =>
  drift(moment, { count: 70, over: [0, -40], seed: 8, laps: 2 }, ({ x, y, seen, kind }) => {
    mote(pen, [x, y], 16 + 22 * kind, kind > 0.5 ? '#cbc0fb' : '#ffe2b8', seen * 0.6);
    pen.fillStyle = faded('#ffffff', seen ** 3);
    pen.fill(spark(x, y, (5 + 13 * kind) * seen));
  });

/** Draws white edges and moving bands of light, for a memory. */
function recall(pen: Pen, moment: number): void {
  const breath = 0.5 + 0.5 * Math.sin(moment * Math.PI * 2);
  pen.save();
  pen.translate(780, 360);
  pen.scale(1, 0.5);
  pen.fillStyle = roundGradient(pen, [0, 0], 900, [
    [0, faded('#fff3e2', 0)],
    [0.52, faded('#fff3e2', 0.06)],
    [0.8 + 0.04 * breath, faded('#ffe9d0', 0.6)],
    [1, faded('#ffffff', 0.95)],
  ]);
  pen.fillRect(-780, -720, 1560, 1440);
  pen.restore();
  blurred(pen, 26, () => {
    for (const [start, color] of [
      [0, '#ffe2b8'],
      [0.4, '#ffffff'],
      [0.7, '#ffd3de'],
    ] as const) {
      const way = (moment + start) % 1;
      const x = -500 + way * 2300;
      pen.fillStyle = faded(color, 0.3 * Math.sin(way * Math.PI));
      pen.fill(shape(`M ${x},-40 L ${x + 150},-40 L ${x - 110},760 L ${x - 330},760 Z`));
    }
  });
  dust('#fff3d2', 30, 3)(pen, moment);
}

/** Draws violet clouds round the edges, for a dream. */
function dream(pen: Pen, moment: number): void {
  blurred(pen, 40, () =>
    drift(moment, { count: 34, over: [0, 0], seed: 12 }, ({ way, kind }) => {
      const angle = kind * Math.PI * 2 + Math.sin(way * Math.PI * 2) * 0.16;
      const [x, y] = [780 + Math.cos(angle) * 800, 360 + Math.sin(angle) * 380];
      pen.fillStyle = faded(['#9787ec', '#cbc0fb', '#f5b8d0'][Math.floor(kind * 50) % 3]!, 0.5);
      pen.fill(ellipse(x, y, 230, 92 + 26 * Math.sin((way + kind) * Math.PI * 2), angle + Math.PI / 2));
    }),
  );
  twinkle(pen, moment);
}

/** Draws the disturbances of a bad video signal: torn lines, noise, and a bar that runs down. */
function badSignal(pen: Pen, moment: number): void {
  const random = seededRandom(Math.floor(moment * 25) + 1);
  const strength = 0.4 + 0.6 * random();
  for (let y = 0; y < 720; y += 4) {
    pen.fillStyle = faded('#14132c', 0.16);
    pen.fillRect(0, y, 1560, 1.6);
  }
  for (let i = 0; i < 26 * strength; i++) {
    const [y, height, x] = [random() * 720, 2 + random() * 20 * strength, random() * 1560 - 300];
    pen.fillStyle = faded(['#8fe8ff', '#ff8fb0', '#ffffff', '#32314a'][Math.floor(random() * 4)]!, 0.1 + 0.35 * random());
    pen.fillRect(x, y, 260 + random() * 900, height);
  }
  const bar = ((moment * 2) % 1) * 900 - 120;
  pen.fillStyle = gradient(pen, [0, bar], [0, bar + 120], [faded('#ffffff', 0), faded('#eff0ff', 0.28), faded('#ffffff', 0)]);
  pen.fillRect(0, bar, 1560, 120);
}

/** How far the eyelids are open at each moment: they open twice a little, then fully. */
const opening: readonly Point[] = [
  [0, 0],
  [0.14, 0],
  [0.27, 0.2],
  [0.4, 0.02],
  [0.46, 0.02],
  [0.63, 0.42],
  [0.71, 0.24],
  [0.95, 1.25],
  [1, 1.25],
];

function along(curve: readonly Point[], at: number): number {
  const next = Math.max(
    1,
    curve.findIndex(([moment]) => moment >= at),
  );
  const [[from, low], [to, high]] = [curve[next - 1]!, curve[next]!];
  const share = (at - from) / (to - from);
  return low + (high - low) * share * share * (3 - 2 * share);
}

function lids(pen: Pen, moment: number): void {
  const open = along(opening, moment);
  if (open > 1.2) return;
  pen.fillStyle = '#0a0918';
  pen.fillRect(0, 0, 1560, 720);
  pen.globalCompositeOperation = 'destination-out';
  const slit = (wider: number, alpha: number): void =>
    blurred(pen, 12 + 40 * open, () => {
      pen.fillStyle = faded('#000000', alpha);
      const [wide, high] = [760 + 900 * open + wider, 1100 * open + wider];
      pen.fill(shape(`M ${780 - wide},372 Q 780,${372 - high} ${780 + wide},372 Q 780,${372 + high * 0.8} ${780 - wide},372 Z`));
    });
  if (open < 0.01) return;
  slit(60 * open, 0.45);
  slit(0, 1);
}

/** Draws meteors from the upper right, with a fading tail. */
function meteors(pen: Pen, moment: number): void {
  const random = seededRandom(21);
  for (let i = 0; i < 17; i++) {
    const [start, x, y, size] = [random() * 0.82, 90 + random() * 400, random() * 130 - 30, 0.5 + random()];
    const way = (moment - start) / 0.17;
    if (way <= 0 || way >= 1) continue;
    const [dx, dy] = [-170 * size, 92 * size];
    const head: Point = [x + dx * way, y + dy * way];
    const tail: Point = [head[0] - dx * 0.55 * way, head[1] - dy * 0.55 * way];
    const light = Math.sin(way * Math.PI);
    pen.lineCap = 'round';
    for (const [width, alpha] of [
      [3.4, 0.18],
      [1.3, 0.95],
    ] as const) {
      pen.lineWidth = width * size;
      pen.strokeStyle = gradient(pen, head, tail, [
        faded('#ffffff', alpha * light),
        faded('#cbc0fb', alpha * 0.5 * light),
        faded('#8f7df5', 0),
      ]);
      pen.stroke(shape(`M ${head.join()} L ${tail.join()}`));
    }
    mote(pen, head, 5 * size, '#fff3d2', light);
  }
}

/** Draws turning pieces of memories on a violet background. */
function shards(pen: Pen, moment: number): void {
  pen.fillStyle = roundGradient(pen, [640, 340], 760, ['#8a7be0', '#4a438f', '#1c1a42']);
  pen.fillRect(0, 0, 1280, 720);
  const turn = moment * Math.PI * 2;
  blurred(pen, 30, () => {
    for (let i = 0; i < 5; i++) {
      pen.fillStyle = faded(i % 2 ? '#cbc0fb' : '#f5b8d0', 0.2);
      pen.fill(ellipse(640 + Math.cos(turn + i * 1.3) * 360, 360 + Math.sin(turn + i * 2.1) * 190, 260, 70, i));
    }
  });
  const random = seededRandom(6);
  for (let i = 0; i < 26; i++) {
    const [x, y, size, spin] = [random() * 1280, random() * 720, 14 + 64 * random() ** 2, random() * 6];
    const [dx, dy] = [Math.sin(turn + spin) * 22, Math.cos(turn + spin * 2) * 16];
    withSavedPen(pen, () => {
      pen.translate(x + dx, y + dy);
      pen.rotate(spin + Math.sin(turn + spin) * 0.35);
      const piece = shape(`M ${-size},${-size * 0.3} L ${size * 0.2},${-size} L ${size},${size * 0.1} L ${-size * 0.1},${size} Z`);
      pen.fillStyle = gradient(pen, [-size, -size], [size, size], [faded('#ffffff', 0.85), faded('#cbc0fb', 0.28), faded('#ffd3de', 0.6)]);
      pen.fill(piece);
      pen.lineWidth = 1.4;
      pen.strokeStyle = faded('#fff3d2', 0.8);
      pen.stroke(piece);
    });
  }
}

const clip = 'res/swf/xuzhang_suipian_swf/xuzhang_suipian_swf';
const clipFrames = Array.from({ length: 40 }, (_, i) => `${clip}_${i}.jpg`);

/** The frames of opening eyes. The effect plays every fourth one from 1; played slowly, every second one up to 285. */
const lidFrames = pathsOf({ key: 'wakeup', begin: 1, end: 285, step: 2, interval: 70 });

export default {
  ...sequence(framesOf('fall_leaf'), stage, fall(leafForm, leaves, 46), soft),
  ...sequence(framesOf('fallFlower'), stage, fall(petalForm, petals, 60), soft),
  /** shown while another hero comes into the main room */
  ...sequence(framesOf('playguy'), stage, petalStorm, soft),
  ...sequence(framesOf('spark'), stage, embers, soft),
  ...sequence(framesOf('spark_ex'), stage, embers, soft),
  ...sequence(framesOf('recall'), stage, recall, { scale: 0.35 }),
  ...sequence(framesOf('dusty'), stage, dust('#ffe2b8', 80, 2), soft),
  ...sequence(framesOf('dream_star'), stage, twinkle, soft),
  ...sequence(framesOf('dream'), stage, dream, { scale: 0.35 }),
  ...sequence(framesOf('badsignal'), stage, badSignal, soft),
  ...sequence(lidFrames, stage, lids, { scale: 0.35, drawn: 72 }),
  ...sequence(pathsOf({ key: 'meteor', begin: 349, end: 904, step: 6, interval: 50 }), [512, 288], meteors, { scale: 2 }),
  ...sequence(clipFrames, [1280, 720], shards, soft),
  [`${clip}.swf`]: () => JSON.stringify({ interval: 100, frames: clipFrames }),
} satisfies Recipes;
