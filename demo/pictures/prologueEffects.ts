/** Effects of the prologue: moons that fill with light, a cloth, a hand that shows a gesture, a burning flower. */
import { blurred, newPen, picture, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipes } from '../pack/recipe';
import { frameAtlas } from './recipes/frames';
import { moonDisc, skyLantern, wideMoon } from './recipes/nightSky';
import { drawPointer } from './recipes/pointer';
import { sketch } from './recipes/sketch';

/** Draws the mask of a moon, in which only the opacity counts. The moon's dark areas are more transparent. */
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

/** A frame of the hand that swipes from right to left and fades out. */
const swipe = (at: number): Picture =>
  picture(240, 150, pen => {
    const way = Math.min(1, at / 0.7);
    const x = 160 - 100 * (way * way * (3 - 2 * way));
    pen.globalAlpha = at < 0.7 ? 1 : 1 - (at - 0.7) / 0.3;
    pen.fillStyle = gradient(pen, [x, 0], [188, 0], [faded('#fff3d2', 0.75), faded('#fff3d2', 0)]);
    pen.fillRect(x, 34, 188 - x, 8);
    glow(pen, [x, 38], 34, '#ffd98a', 0.7);
    drawPointer(pen, [x, 38], 84);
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

/** Draws the help for looking round the room, with the meaning of the light. */
function help(pen: Pen): void {
  pen.fillStyle = faded('#0d0c20', 0.62);
  pen.fillRect(0, 0, 1560, 720);
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [470, 0], [470 + side * 170, 0], [faded('#fff3d2', 0.85), faded('#fff3d2', 0)]);
    pen.fillRect(side < 0 ? 300 : 470, 317, 170, 6);
  }
  glow(pen, [470, 320], 70, '#ffd98a', 0.5);
  drawPointer(pen, [474, 320], 130);
  glow(pen, [1090, 320], 120, '#ffd98a', 0.8);
  pen.lineWidth = 3;
  pen.strokeStyle = '#fff3d2';
  pen.stroke(circle(1090, 320, 46));
  drawPointer(pen, [1092, 322], 130);
  pen.font = `34px ${fonts.serifBold}`;
  pen.textAlign = 'center';
  pen.fillStyle = '#fff8e6';
  pen.fillText('拖动，看看四周', 470, 520);
  pen.fillText('亮起来的，都在等你', 1090, 520);
}

/** Lanterns on a river, with their reflections. */
const lanternRiver = (): Picture =>
  picture(1560, 720, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 720], ['#171638', '#3b3670', '#6a5a9a', '#2a2856', '#15142f']);
    pen.fillRect(0, 0, 1560, 720);
    wideMoon(pen, 1180, 150, 74);
    const random = seededRandom(5);
    for (let i = 0; i < 46; i++) {
      const depth = (i / 46) ** 1.6;
      const [x, y, size] = [random() * 1560, 372 + depth * 300, 8 + depth * 40];
      blurred(pen, 3 + depth * 5, () => {
        pen.fillStyle = gradient(pen, [0, y], [0, y + size * 3], [faded('#ffb870', 0.55), faded('#ffb870', 0)]);
        pen.fillRect(x - size * 0.4, y, size * 0.8, size * 3);
      });
      skyLantern(pen, x, y, size);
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
  'res/chapter/preface/fanghedeng.jpg': lanternRiver,
  'res/chapter/preface/black_change.png': () =>
    picture(2000, 720, pen => {
      pen.fillStyle = gradient(pen, [0, 0], [2000, 0], ['#05040c', '#05040c', '#05040c', '#05040c', '#05040c', faded('#05040c', 0)]);
      pen.fillRect(0, 0, 2000, 720);
    }),
  'res/chapter/preface/click_circle.png': sketch(120, 120, pen => {
    glow(pen, [60, 60], 58, '#ffd98a', 0.5);
    pen.lineWidth = 4;
    pen.strokeStyle = '#fff3d2';
    pen.stroke(circle(60, 60, 40));
  }),
  'res/chapter/preface/click_hand.png': sketch(120, 130, pen => drawPointer(pen, [10, 8], 100)),
  'res/image/ch_CN/help/13/tips.png': sketch(1560, 720, help),
  ...frameAtlas('res/anim/hand_move/hand1001', turns(40, swipe)),
  ...frameAtlas('res/anim/fire_on_flower/fire_on_flower', turns(12, flame)),
} satisfies Recipes;
