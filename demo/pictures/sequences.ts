/** Frame animations of light over cards and buttons. */
import { buttonFrames, cardFrames, choiceButtonFrames, drawnCardFrames, pathsOf } from '../../src/core/figures/FrameAnimTable';
import { clipped, type Pen } from '../draw/canvas';
import { faded, qualityTones } from '../draw/colours';
import { circle, polygon, roundRect, spark, type Point } from '../draw/curves';
import { gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipes } from '../pack/recipe';
import { sparkle } from './recipes/letters';
import { sequence } from './recipes/motion';
import { inside, type Box } from './recipes/sketch';

/** A point on the edge of a rounded box, by its share of the whole length. */
function onEdge([x, y, width, height]: Box, radius: number, share: number): Point {
  const corner = (Math.PI / 2) * radius;
  const sides = [width - 2 * radius, height - 2 * radius, width - 2 * radius, height - 2 * radius];
  let way = (((share % 1) + 1) % 1) * (sides.reduce((sum, side) => sum + side) + 4 * corner);
  const corners: readonly Point[] = [
    [x + width - radius, y + radius],
    [x + width - radius, y + height - radius],
    [x + radius, y + height - radius],
    [x + radius, y + radius],
  ];
  for (const [i, side] of sides.entries()) {
    const [toX, toY] = corners[i]!;
    const turn = (i - 1) * (Math.PI / 2);
    const out: Point = [Math.cos(turn) * radius, Math.sin(turn) * radius];
    const ahead: Point = [-Math.sin(turn), Math.cos(turn)];
    if (way <= side) return [toX + out[0] - ahead[0] * (side - way), toY + out[1] - ahead[1] * (side - way)];
    way -= side;
    if (way <= corner) return [toX + Math.cos(turn + way / radius) * radius, toY + Math.sin(turn + way / radius) * radius];
    way -= corner;
  }
  return [x + radius, y];
}

/** Draws a light that runs along the edge, with a fading tail. */
function runner(pen: Pen, box: Box, { radius, at, size, color }: { radius: number; at: number; size: number; color: string }): void {
  for (let behind = 90; behind > 0; behind--) {
    const [x, y] = onEdge(box, radius, at - behind * 0.002);
    const near = 1 - behind / 91;
    pen.fillStyle = faded(color, 0.2 * near ** 2);
    pen.fill(circle(x, y, size * (0.25 + near * 0.35)));
  }
  sparkle(pen, ...onEdge(box, radius, at), size, '#fffaf0');
}

const wave = (moment: number): number => Math.sin(moment * Math.PI);

/** Draws highlights that appear and fade at fixed places. */
function glints(pen: Pen, box: Box, { radius, moment, count }: { radius: number; moment: number; count: number }): void {
  const random = seededRandom(count);
  for (let i = 0; i < count; i++) {
    const [x, y] = onEdge(box, radius, random());
    const strength = wave((moment + random()) % 1) ** 3;
    if (strength > 0.1) sparkle(pen, x + random() * 8 - 4, y + random() * 8 - 4, (3 + random() * 4) * strength, '#fff3d2');
  }
}

const cardEdge: Box = [26, 46, 188, 283];
const buttonEdge: Box = [9, 17, 182, 66];
const wishedEdge: Box = [30, 30, 154, 232];

/** The animations of a drawn card: a glowing back that shows the quality, then a light that runs round the face. */
function wishedCard(quality: number): Recipes {
  const [light, color] = qualityTones[quality - 1]!;
  const frames = (key: string): string[] => pathsOf({ key: `${key}${quality}`, begin: 0, end: 24, step: 1, interval: 100 });
  const outline = (pen: Pen, strength: number): void => {
    pen.shadowColor = color;
    pen.shadowBlur = 8 + 14 * strength;
    pen.lineWidth = 3;
    pen.strokeStyle = faded(light, 0.45 + 0.5 * strength);
    pen.stroke(roundRect(...wishedEdge, 12));
    pen.shadowBlur = 0;
  };
  return {
    ...sequence(frames('draw_card_card_bg_'), [214, 292], (pen, moment) => {
      outline(pen, wave(moment));
      glints(pen, inside(wishedEdge, -8), { radius: 18, moment, count: 10 });
    }),
    ...sequence(frames('draw_card_card_'), [214, 292], (pen, moment) => {
      outline(pen, 0.4);
      for (const start of [0, 0.5]) runner(pen, wishedEdge, { radius: 12, at: start + moment / 2, size: 11, color });
      glints(pen, inside(wishedEdge, -6), { radius: 16, moment, count: 12 });
    }),
  };
}

export default {
  // a good card: two lights that run round its edge
  ...sequence(cardFrames, [238, 365], (pen, moment) => {
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 12;
    pen.lineWidth = 2.5;
    pen.strokeStyle = faded('#ffe2a8', 0.55 + 0.25 * wave(moment));
    pen.stroke(roundRect(...cardEdge, 14));
    pen.shadowBlur = 0;
    for (const at of [moment / 2, moment / 2 + 0.5]) runner(pen, cardEdge, { radius: 14, at, size: 13, color: '#ffc66b' });
    glints(pen, inside(cardEdge, -7), { radius: 18, moment, count: 14 });
  }),

  // a card that has just been turned: its outline grows and fades
  ...sequence(drawnCardFrames, [238, 365], (pen, moment) => {
    const left = (1 - moment) ** 1.5;
    const edge = inside(cardEdge, -22 * moment);
    pen.shadowColor = '#cbb9ff';
    pen.shadowBlur = 14;
    pen.lineWidth = 1 + 7 * left;
    pen.strokeStyle = faded('#ffffff', left);
    pen.stroke(roundRect(...edge, 14 + 10 * moment));
    pen.shadowBlur = 0;
    for (let i = 0; i < 16; i++) {
      const [x, y] = onEdge(inside(cardEdge, -24 * Math.sqrt(moment)), 16, i / 16 + 0.02);
      if (left > 0.04) sparkle(pen, x, y, (i % 2 ? 5 : 9) * left, i % 3 ? '#fff3d2' : '#e4dbff');
    }
  }),

  ...wishedCard(3),
  ...wishedCard(4),

  // a recommended button: a highlight crosses it, and a light runs round it
  ...sequence(buttonFrames, [200, 100], (pen, moment) => {
    const at = -60 + Math.min(1, moment * 2) * 320;
    clipped(pen, roundRect(...buttonEdge, 33), () => {
      pen.fillStyle = gradient(pen, [at - 30, 0], [at + 30, 18], [faded('#ffffff', 0), faded('#ffffff', 0.5), faded('#ffffff', 0)]);
      pen.fill(
        polygon([
          [at - 10, 0],
          [at + 50, 0],
          [at + 10, 100],
          [at - 50, 100],
        ]),
      );
    });
    pen.lineWidth = 1.5;
    pen.strokeStyle = faded('#fff3d2', 0.35 + 0.3 * wave(moment));
    pen.stroke(roundRect(...buttonEdge, 33));
    for (const start of [0, 0.5]) runner(pen, buttonEdge, { radius: 33, at: start + moment / 2, size: 8, color: '#ffd98f' });
    glints(pen, inside(buttonEdge, -4), { radius: 33, moment, count: 9 });
  }),

  // a chosen option: a star opens and fades
  ...sequence(choiceButtonFrames, [160, 160], (pen, moment) => {
    pen.translate(80, 80);
    const open = Math.min(1, moment * 3);
    const left = Math.min(1, (1 - moment) * 2.2);
    pen.lineWidth = 1 + 7 * (1 - open);
    pen.strokeStyle = faded('#e4dbff', (1 - moment) ** 2);
    pen.stroke(circle(0, 0, 14 + 58 * Math.sqrt(moment)));
    for (let i = 0; i < 10; i++) {
      const angle = (i / 10) * Math.PI * 2 + 0.3;
      const way = 12 + 60 * Math.sqrt(moment) * (i % 2 ? 1 : 0.72);
      const size = (i % 2 ? 8 : 5) * wave(Math.min(1, moment * 1.25));
      if (size > 0.5) sparkle(pen, Math.cos(angle) * way, Math.sin(angle) * way, size, i % 2 ? '#fff3d2' : '#e4dbff');
    }
    pen.rotate(open * Math.PI * 0.5);
    pen.globalAlpha = left;
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 14;
    pen.fillStyle = '#fff8e6';
    pen.fill(spark(0, 0, (open + 0.3 * wave(open)) * 36));
  }),
} satisfies Recipes;
