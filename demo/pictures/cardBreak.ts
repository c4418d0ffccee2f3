/** Pictures for dismantling cards: the marks of chosen cards, and the card that turns into stars. */
import { newPen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect, shape, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { qualities, qualityNames } from '../moments/qualities';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintBall } from './recipes/buttons';
import { frame } from './recipes/panels';
import { gold, sketch } from './recipes/sketch';

const operation = 'chuyouNew/heroFoster/cardOperation';
const FRAMES = 24;

/** The light round a chosen card. */
const chosen: Recipe = sketch(204, 204, pen => {
  pen.shadowColor = '#ffcf8a';
  pen.shadowBlur = 14;
  pen.lineWidth = 6;
  pen.strokeStyle = gold(pen, [14, 14, 176, 176]);
  for (let i = 0; i < 2; i++) pen.stroke(roundRect(17, 17, 170, 170, 26));
});

const tick: Recipe = sketch(72, 72, pen => {
  paintBall(pen, 36, 35, 31, 'violet');
  pen.lineWidth = 7;
  pen.lineCap = pen.lineJoin = 'round';
  pen.strokeStyle = '#ffffff';
  pen.stroke(shape('M 21,36 L 32,47 L 52,25'));
});

/** A gradient that darkens cards behind the buttons. */
const foot: Recipe = sketch(16, 150, pen => {
  const dark = (alpha: number) => faded('#1b1a3c', alpha);
  pen.fillStyle = gradient(
    pen,
    [0, 0],
    [0, 150],
    [
      [0, dark(0)],
      [0.25, dark(0.96)],
      [1, dark(0.9)],
    ],
  );
  pen.fillRect(0, 0, 16, 150);
});

const sparks = Array.from({ length: 34 }, (_, i) => ({
  angle: i * 2.39996,
  reach: 34 + ((i * 47) % 78),
  size: 4 + ((i * 29) % 9),
  colour: ['#ffffff', '#ffe2a8', '#cbb6ff', '#ffb9cf'][i % 4]!,
}));

/** Draws a frame of a card that dissolves: a flash, then falling stars. */
function rain(index: number): Picture {
  const pen = newPen(240, 240);
  const time = index / (FRAMES - 1);
  const flash = Math.max(0, 1 - time * 2.6);
  glow(pen, [120, 120], 118, '#fff3d2', flash);
  const out = 1 - (1 - time) ** 3;
  const left = Math.min(1, (1 - time) * 2.2) * Math.min(1, time * 8);
  for (const { angle, reach, size, colour } of sparks) {
    const x = 120 + Math.cos(angle) * reach * out;
    const y = 112 + Math.sin(angle) * reach * out * 0.8 + 46 * time * time;
    glow(pen, [x, y], size * 1.6, colour, 0.5 * left);
    pen.fillStyle = faded(colour, left);
    pen.fill(spark(x, y, size * (1 - time * 0.5)));
  }
  return pen.canvas;
}

export default {
  [`${operation}/break_grow.png`]: chosen,
  [`${operation}/img_tick.png`]: tick,
  [`${operation}/break_foot.png`]: foot,
  ...Object.fromEntries(
    qualityNames.map((name, i) => {
      const { light, base, dark } = qualities[name].metal;
      return [`${operation}/break_frame_${i + 1}.png`, frame(176, { tones: [light, base, dark], open: true })];
    }),
  ),
  ...Object.fromEntries(Array.from({ length: FRAMES }, (_, i) => [`res/anim/rainStar/star_${i}.png`, () => rain(i)])),
} satisfies Recipes;
