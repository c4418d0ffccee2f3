/** What moves over the prologue: moons that fill with light, a cloth, a hand that shows what to do, a flower that burns. */
import { apart, blurred, newPen, picture, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, shape } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { drawHandIn, gestures } from '../figures/hands';
import { skins } from '../figures/tones';
import type { Recipes } from '../pack/recipe';
import { frameAtlas } from './recipes/frames';
import { moonDisc } from './recipes/nightSky';
import { sketch } from './recipes/sketch';

/** Only its opacity counts: seas are thinner, so that any light in it looks like the moon. */
function moonMask(pen: Pen, [x, y]: readonly [number, number], radius: number): void {
  const disc = moonDisc(radius);
  const pixels = disc.getContext('2d').getImageData(0, 0, disc.width, disc.height);
  for (let i = 0; i < pixels.data.length; i += 4) {
    const seas = (pixels.data[i + 1]! - 170) / 85;
    pixels.data[i + 3]! *= Math.min(1, Math.max(0.35, seas));
    pixels.data.fill(255, i, i + 3);
  }
  const sheet = newPen(disc.width, disc.height);
  sheet.putImageData(pixels, 0, 0);
  pen.drawImage(sheet.canvas, x - radius, y - radius, 2 * radius, 2 * radius);
}

/** Shows and taps. */
function hand(pen: Pen, [x, y]: readonly [number, number], size: number): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.rotate(-0.5);
    drawHandIn(pen, gestures.pointing, { skin: skins.light, size, turn: [0, 0, 0] });
  });
}

/** From right to left, and gone. */
const swipe = (at: number): Picture =>
  picture(240, 150, pen => {
    const way = Math.min(1, at / 0.7);
    const x = 176 - 112 * (way * way * (3 - 2 * way));
    pen.globalAlpha = at < 0.7 ? 1 : 1 - (at - 0.7) / 0.3;
    pen.fillStyle = gradient(pen, [x, 0], [200, 0], [faded('#fff3d2', 0.75), faded('#fff3d2', 0)]);
    pen.fillRect(x, 34, 200 - x, 8);
    glow(pen, [x, 38], 34, '#ffd98a', 0.7);
    hand(pen, [x + 6, 30], 0.9);
  });

const flame = (at: number): Picture =>
  picture(150, 200, pen => {
    const turn = at * Math.PI * 2;
    glow(pen, [75, 140], 90, '#ff8a4a', 0.5);
    for (const [size, color, late] of [
      [1, '#e0533f', 0],
      [0.72, '#ff9a4a', 1.1],
      [0.42, '#ffe9a8', 2.3],
    ] as const) {
      const lean = Math.sin(turn + late) * 12;
      const high = 130 * size * (1 + 0.08 * Math.sin(2 * turn + late));
      const wide = 40 * size;
      blurred(pen, 3, () => {
        pen.fillStyle = faded(color, 0.85);
        pen.fill(
          shape(
            `M ${75 - wide},170 C ${75 - wide * 1.3},${170 - high * 0.45} ${75 - wide * 0.2 + lean},${170 - high * 0.6} ${75 + lean},${170 - high}` +
              ` C ${75 + wide * 0.5 + lean},${170 - high * 0.5} ${75 + wide * 1.3},${170 - high * 0.4} ${75 + wide},170 Q 75,186 ${75 - wide},170 Z`,
          ),
        );
      });
    }
  });

const turns = (count: number, draw: (at: number) => Picture) => (): Picture[] => Array.from({ length: count }, (_, i) => draw(i / count));

export default {
  'loadDrama/img_moon_mask_polt.png': sketch(185, 184, pen => moonMask(pen, [92.5, 92], 90)),
  'loadDrama/img_moon_mask.png': sketch(161, 148, pen => moonMask(pen, [80, 82], 46)),
  'loadDrama/img_moon_preface.png': sketch(161, 150, pen => {
    glow(pen, [80, 84], 76, '#7f74e0', 0.4);
    pen.globalAlpha = 0.3;
    moonMask(pen, [80, 84], 46);
  }),
  'loadDrama/img_moon_pro.png': sketch(92, 110, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 110], ['#fff8e2', '#ffe0a0']);
    pen.fillRect(0, 0, 92, 110);
  }),
  'loadDrama/img_dot.png': sketch(12, 12, pen => glow(pen, [6, 6], 6, '#fff3d2', 1)),
  'res/chapter/preface/black_change.png': () =>
    picture(2000, 720, pen => {
      pen.fillStyle = gradient(pen, [0, 0], [2000, 0], [faded('#05040c', 0), '#05040c', '#05040c', '#05040c', '#05040c', faded('#05040c', 0)]);
      pen.fillRect(0, 0, 2000, 720);
    }),
  'res/chapter/preface/click_circle.png': sketch(120, 120, pen => {
    glow(pen, [60, 60], 58, '#ffd98a', 0.5);
    pen.lineWidth = 4;
    pen.strokeStyle = '#fff3d2';
    pen.stroke(circle(60, 60, 40));
  }),
  'res/chapter/preface/click_hand.png': sketch(120, 130, pen => hand(pen, [40, 40], 1)),
  ...frameAtlas('res/anim/hand_move/hand1001', turns(40, swipe)),
  ...frameAtlas('res/anim/fire_on_flower/fire_on_flower', turns(12, flame)),
} satisfies Recipes;
