/** What the heroine steps up to in the room of the prologue: the door with its cat, the paintings, and the shards on the floor. */
import { clipped, newPen, picture, withSavedPen, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { ellipse, inkLine, moved, polygon, roundRect, type Point } from '../../draw/curves';
import { contact, layer, outOfFocus } from '../../draw/layers';
import { glow, gradient, roundGradient } from '../../draw/light';
import { memoized } from '../../draw/memoized';
import { seededRandom } from '../../draw/random';
import { sittingCat } from '../../figures/cat';
import { drawPuppet } from '../../figures/puppet';
import { beam, bokeh } from '../scenes/outdoors';
import { hub, nearer, paintings } from './hub';
import { shard, shardShapes } from './hubFloor';
import { doorSheet, paintMemory } from './hubWalls';
import { boards, panelled, type Material } from './roomMaterials';
import { paintShell } from './roomSpace';

const [width, height] = [1560, 720];

const enlarged =
  (material: Material, size: number): Material =>
  (u, v) =>
    material(u / size, v / size);

/** Draws a wall of the room from the front. `foot` is the y position of the floor, `size` the scale compared to the whole room. */
function paintWall(pen: Pen, { foot, size, lamp }: { foot: number; size: number; lamp: Point }): void {
  const eye: Point = [780, 260];
  const floor = foot - eye[1];
  paintShell(pen, {
    ...{ width, height, eye, depth: 1500, left: -3000, right: 3000, ceiling: -3000, floor, dark: 0.36 },
    window: { middle: [900, -700], open: () => 0 },
    lamps: [{ at: [lamp[0] - eye[0], lamp[1] - eye[1], 1280], reach: 260, strength: 0.38 }],
    materials: {
      back: enlarged(panelled(-3000, floor / size, (floor - 190 * size) / size), size),
      side: panelled(-3000, 3000),
      ceiling: boards(),
      floor: boards({ wide: 84 }),
    },
  });
}

function dim(pen: Pen, strength: number): void {
  pen.fillStyle = roundGradient(pen, [780, 300], 980, [
    [0.35, faded('#0b0a20', 0)],
    [1, faded('#0b0a20', strength)],
  ]);
  pen.fillRect(0, 0, width, height);
}

// The door

const doorAt = { x: 620, y: -20, foot: 540 };

/** The door, closed or with its right wing a little open. */
const door = memoized((gap: number): Picture => {
  const closed = doorSheet();
  return picture(300, 560, pen => {
    pen.drawImage(closed, 0, 0);
    if (!gap) return;
    const wing = newPen(300, 560);
    wing.drawImage(closed, 150, 30, 118, 530, 150 + gap, 30, 118 - gap, 530);
    clipped(pen, polygon('150,34 200,42 268,120 268,560 150,560'), () => {
      pen.fillStyle = gradient(pen, [0, 30], [0, 560], ['#fff6dc', '#ffffff', '#ffe9b8']);
      pen.fillRect(150, 30, gap + 2, 530);
      pen.drawImage(wing.canvas, 0, 0);
    });
  });
});

/** Draws light that shines out of the gap, with bits of glass in it. */
function lightFromGap(pen: Pen, gap: number): void {
  const [x, foot] = [doorAt.x + 150 + gap / 2, doorAt.foot];
  const wide = 70 + gap * 5;
  for (const [more, strength] of [
    [1, 0.5],
    [0.45, 0.75],
  ] as const)
    beam(
      pen,
      `${x - 4 - gap / 2},${foot} ${x + 4 + gap / 2},${foot} ${x + wide * 2.4 * more},${height} ${x - wide * 2.4 * more},${height}`,
      '#ffe2a8',
      strength,
      12,
    );
  for (const y of [90, 230, 370]) glow(pen, [x, y], 150 + gap * 3, '#ffc878', 0.34);
  inkLine(pen, `${x},${doorAt.y + 34} ${x},${foot}`, 7 + gap * 0.6, '#fffbe6', { start: 0.6, end: 1 });
  const random = seededRandom(23);
  for (let i = 0; i < 44; i++) {
    const way = random();
    const [u, v, size] = [x + (random() - 0.5) * (40 + 420 * way), 10 + random() * 490, 2 + 11 * way * random()];
    const turn = random() * Math.PI * 2;
    const corners = [0, 2.2, 3.6].map((angle, k): Point => [
      u + Math.cos(turn + angle) * size * (k ? 1 : 1.5),
      v + Math.sin(turn + angle) * size * (k ? 1 : 1.5),
    ]);
    glow(pen, [u, v], size * 2.6, i % 2 ? '#cfe0ff' : '#ffe2b0', 0.4);
    pen.fillStyle = gradient(pen, corners[0]!, corners[2]!, [faded('#ffffff', 0.95), faded(i % 2 ? '#bfd4ff' : '#ffe2b0', 0.45)]);
    pen.fill(polygon(corners));
  }
}

/** The door of the room, with the cat on its threshold. With a gap the cat has moved aside. */
export function guardedDoor(pen: Pen, gap: number): void {
  paintWall(pen, { foot: doorAt.foot, size: 1.3, lamp: [250, 470] });
  layer(pen, { blur: 16, alpha: 0.7 }, own => {
    own.fillStyle = '#0b0a24';
    own.fill(roundRect(doorAt.x + 4, 10, 312, 536, 60));
  });
  pen.drawImage(door(gap), doorAt.x, doorAt.y, 300, 560);
  lightFromGap(pen, gap);
  const [x, ground] = [doorAt.x + 150 + (gap ? 118 : 0), doorAt.foot + 6];
  contact(pen, x, ground, 84, 15, 0.7);
  withSavedPen(pen, () => {
    pen.translate(x, ground);
    drawPuppet(pen, sittingCat);
  });
  beam(pen, '1180,-20 1460,-20 1160,720 640,720', '#b9b9ff', 0.13, 30);
  bokeh(pen, 46, [180, 60, 1200, 560], { colors: ['#f1ebff', '#ffe2b8'], sizes: [1.4, 5], seed: 12, strength: 0.6 });
  dim(pen, 0.62);
}

// The paintings

/** Where the game shows the three glowing paintings, and at which scale. */
const glowing: { scale: number; at: readonly Point[] } = {
  scale: 1.1,
  at: [
    [421, 320],
    [734, 358],
    [1077, 323],
  ],
};

/** The wall with the three paintings. */
export const gallery = (): Picture =>
  picture(width, height, pen => {
    const size = glowing.scale * nearer;
    paintWall(pen, { foot: 900, size, lamp: [1320, 560] });
    for (const [i, { box, paint }] of paintings.entries())
      withSavedPen(pen, () => {
        pen.translate(...glowing.at[i]!);
        pen.scale(size, size);
        pen.translate(-box[0] - box[2] / 2, -box[1] - box[3] / 2);
        paint(pen);
      });
    beam(pen, '-60,-20 330,-20 900,720 260,720', '#b9b9ff', 0.2, 30);
    beam(pen, '420,-20 560,-20 1200,720 960,720', '#e6e0ff', 0.1, 24);
    bokeh(pen, 40, [180, 60, 1200, 560], { colors: ['#f1ebff', '#ffe2b8'], sizes: [1.4, 5], seed: 8, strength: 0.5 });
    dim(pen, 0.6);
  });

/** The painting of the harbour, so near that only the sides of its frame are in the picture. It rains in the painting. */
export const harbourPainting = (): Picture =>
  picture(width, height, pen => {
    paintWall(pen, { foot: 2000, size: 4.2, lamp: [1500, 700] });
    withSavedPen(pen, () => {
      pen.translate(780, 330);
      pen.scale(4.6, 4.6);
      paintMemory(pen, [-134, -92, 268, 200], 'harbour', [936, 360, 1000]);
    });
    clipped(pen, roundRect(242, 0, 1076, height, 0), () => rain(pen));
    dim(pen, 0.5);
  });

function rain(pen: Pen): void {
  const random = seededRandom(31);
  pen.lineCap = 'round';
  for (let i = 0; i < 320; i++) {
    const [x, y, near] = [random() * (width + 100), random() * height, random()];
    const fall: Point = [x - (3 + 10 * near), y + 16 + 46 * near];
    pen.lineWidth = 0.8 + 1.8 * near;
    pen.strokeStyle = gradient(pen, [x, y], fall, [faded('#dfe8ff', 0), faded('#eef4ff', 0.2 + 0.4 * near)]);
    pen.stroke(polygon([[x, y], fall]));
  }
}

// The shards

const shardsAt = [
  [420, 190, 0.1, 34],
  [1190, 210, -0.2, -30],
  [800, 330, 0.35, 40],
  [1330, 450, 0.15, -26],
] as const;

/** The four shards on the carpet. Each reflects a moon. */
export const shardsNearby = (): Picture =>
  picture(width, height, pen => {
    pen.drawImage(outOfFocus(hub(), 3), 1000, 770, 780, 360, 0, 0, width, height);
    pen.fillStyle = faded('#14122e', 0.3);
    pen.fillRect(0, 0, width, height);
    for (const [i, [x, y, turn, moonX]] of shardsAt.entries()) {
      const [cos, sin] = [Math.cos(turn) * 2.6, Math.sin(turn) * 2.6];
      const corners = moved(shardShapes[i]!, (u, v) => [x + u * cos - v * sin, y + u * sin + v * cos]);
      contact(pen, x + 8, y + 34, 210, 90, 0.6);
      clipped(pen, shard(pen, corners), () => {
        glow(pen, [x + moonX, y - 8], 190, '#ffe9b8', 0.7);
        layer(pen, { alpha: 0.86 }, own => {
          own.fillStyle = roundGradient(own, [x + moonX - 20, y - 24], 100, ['#fffdf4', '#fff0cc', '#efd3b0']);
          own.fill(ellipse(x + moonX, y - 6, 78, 50, turn));
          own.fillStyle = faded('#d9b99c', 0.5);
          own.fill(ellipse(x + moonX + 22, y - 16, 17, 9, turn));
          own.fill(ellipse(x + moonX - 16, y + 12, 22, 11, turn));
        });
      });
    }
    dim(pen, 0.55);
  });
