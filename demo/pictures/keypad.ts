/** A locked door, and the close-up of its keypad. */
import { newPen, shadowed, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix } from '../draw/colours';
import { circle, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import type { Recipe, Recipes } from '../pack/recipe';
import { pillow } from '../space/forms';
import { keypadPlate } from '../things/devices';
import { staged } from '../things/stageSet';
import { uprightThing } from '../things/studio';
import { write } from './recipes/letters';
import { gold, sketch, type Box } from './recipes/sketch';
import { landing } from './scenes/landing';

/**
 * Draws a landing with its door, and the parts of a keypad view that lies over a blurred crop of
 * that landing: plate, beams of light, keys, strips of digits, signs and a receipt. The default
 * export maps output paths to recipes. The door function is both a recipe of its own and the
 * source that near() crops. Keys, digit strips and beams come from functions that take a colour or
 * a size and return a recipe, so one drawing serves two paths.
 */
const folder = 'active_new/pass_word_calc';
const door = memoized((): Picture => staged(landing()));

/** Draws the door nearer and blurred, as the background of the keypad. */
function near(): Picture {
  const pen = newPen(1560, 720);
  // The crop of 1170 by 540 is enlarged to 1600 by 760 and starts at -20, so the soft rim that a
  // blur leaves falls outside the 1560 by 720 canvas. The filter is set back to none before the
  // tint, or the tint would be blurred too and grow thin at the edges.
  pen.filter = 'blur(9px)';
  pen.drawImage(door(), 330, 60, 1170, 540, -20, -20, 1600, 760);
  pen.filter = 'none';
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], [faded('#1d1b3d', 0.5), faded('#1d1b3d', 0.28), faded('#1d1b3d', 0.55)]);
  pen.fillRect(0, 0, 1560, 720);
  return pen.canvas;
}

/**
 * Renders the body as a solid and then paints the display flat on top of it. The foot at x 185 is
 * half of the width of 370. The display covers y 38 to 126 (38 + 88), and its gradient uses the
 * same two values, so they must change together. The gold frame is stroked last, so the glow does
 * not lie over it.
 */
function plate(): Picture {
  const [width, height] = [370, 566];
  const pen = newPen(width, height);
  pen.drawImage(
    uprightThing([pillow([0, 0, 0], [3.5, 5.46, 0.36], 0.16, { paint: keypadPlate, gloss: 0.35 })], { width, height, foot: [185, 556] }),
    0,
    0,
  );
  const screen: Box = [34, 38, 302, 88];
  pen.fillStyle = gradient(pen, [0, 38], [0, 126], ['#12213c', '#1c3a58']);
  pen.fill(roundRect(...screen, 12));
  glow(pen, [160, 82], 150, '#5fe8ff', 0.16);
  pen.lineWidth = 4;
  pen.strokeStyle = gold(pen, screen);
  pen.stroke(roundRect(...screen, 12));
  return pen.canvas;
}

/** A key: normal above, pressed below. */
const key = (color: string): Recipe =>
  sketch(96, 172, pen => {
    // Both states share one image of 96 by 172, with 86 for each. The normal face starts at 3 and
    // the pressed one at 86 + 7 = 93, which is 4 lower within its own half.
    for (const [top, isPressed] of [
      [0, false],
      [86, true],
    ] as const) {
      const [y, high] = isPressed ? [top + 7, 72] : [top + 3, 72];
      shadowed(pen, { color: faded(colours.shadow, isPressed ? 0.3 : 0.7), blur: 5, down: isPressed ? 1 : 4 }, () => {
        pen.fillStyle = mix(color, '#2b2750', 0.45);
        // The dark side is 5 higher than the face in the normal state, so a rim from y 75 to 80
        // stays visible below it. When pressed, both are 72 high and the face covers the side.
        pen.fill(roundRect(5, y, 86, high + (isPressed ? 0 : 5), 13));
      });
      pen.fillStyle = gradient(
        pen,
        [0, y],
        [0, y + high],
        [mix(color, '#ffffff', isPressed ? 0.1 : 0.55), color, mix(color, '#4a4478', 0.24)],
      );
      pen.fill(roundRect(5, y, 86, high, 13));
      pen.lineWidth = 1.6;
      pen.strokeStyle = faded('#ffffff', 0.65);
      pen.stroke(roundRect(8, y + 3, 80, high - 6, 10));
    }
  });

/**
 * Puts the ten digits into cells of equal width, with 0 in the last one, and hands draw the middle
 * of each cell. With a width of 36 the strip is 360 wide, the 1 is centred at 18 and the 0 at 342.
 */
const letters = (width: number, height: number, draw: (pen: Pen, letter: string, x: number, y: number) => void): Recipe =>
  sketch(width * 10, height, pen => Array.from('1234567890').forEach((letter, i) => draw(pen, letter, (i + 0.5) * width, height / 2)));

/** A thin beam of light that points to the left. */
const beam = (width: number, height: number): Recipe =>
  sketch(width, height, pen => {
    const y = height / 2;
    glow(pen, [20, y], y, '#ffe9b8', 0.9);
    pen.fillStyle = gradient(pen, [0, 0], [width, 0], ['#fff3d2', faded('#ffe0a0', 0.85), faded('#ffe0a0', 0.4)]);
    // With a height of 40 the middle is 20, and this line covers y 18.5 to 21.5. It starts at x
    // 20, below the dot that is filled after it and hides its blunt end.
    pen.fillRect(20, y - 1.5, width - 20, 3);
    pen.fill(circle(20, y, 6));
  });

/** The receipt that lay below the door. */
const receipt = sketch(290, 360, pen => {
  // The turn applies to all that follows, so paper and text tilt together. It also moves low
  // points to the right: the torn corner at 276, 346 lands near x 286, still inside the width of
  // 290.
  pen.rotate(-0.03);
  // The 27 points run from right to left, from x 276 to about 21, with y switching between 346 and
  // 337. They must go in this direction because the polygon comes from the top right corner; the
  // other way round, its outline would cross itself.
  const torn = Array.from({ length: 27 }, (_, i): [number, number] => [276 - i * 9.8, 344 + (i % 2 ? -7 : 2)]);
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 16, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [20, 20], [270, 340], ['#fffdf6', '#f8eede', '#e8d8cc']);
    pen.fill(polygon([[20, 24], [276, 24], ...torn]));
  });
  write(pen, '锁 匠 老 金', 148, 66, { size: 28, font: fonts.serifBold, color: '#3f3a66' });
  pen.fillStyle = faded('#3f3a66', 0.5);
  for (const y of [96, 282]) for (let x = 42; x < 256; x += 12) pen.fillRect(x, y, 7, 2);
  // The rows stand at y 126, 162 and 198, between the dashed lines at 96 and 282. Labels start at
  // x 42 and values end at x 256, the same limits as the dashes.
  for (const [i, [what, value]] of [
    ['地址', '42 号 四楼'],
    ['项目', '门锁改密码'],
    ['次数', '1'],
  ].entries()) {
    write(pen, what!, 42, 126 + i * 36, { size: 20, color: '#7a7496', align: 'left' });
    write(pen, value!, 256, 126 + i * 36, { size: 20, color: '#3f3a66', align: 'right' });
  }
  write(pen, '今早 七点二十六分', 148, 250, { size: 25, font: fonts.brush, color: '#c0406a' });
  pen.lineWidth = 2.6;
  pen.strokeStyle = faded('#c0406a', 0.75);
  pen.stroke(shape('M 48,270 Q 148,278 250,267'));
  write(pen, '谢谢惠顾', 148, 308, { size: 18, color: '#7a7496' });
});

export default {
  'res/scene/landing_door.jpg': door,
  [`${folder}/door_mohu.jpg`]: near,
  [`${folder}/xian_1.png`]: beam(700, 40),
  [`${folder}/bg1.png`]: sketch(20, 40, pen => {
    pen.fillStyle = '#ffffff';
    pen.fillRect(0, 0, 20, 40);
  }),
  [`${folder}/bg.png`]: plate,
  [`${folder}/btn_1.png`]: key('#dcd7f5'),
  [`${folder}/btn_2.png`]: key('#8d7de0'),
  [`${folder}/btn_del.png`]: sketch(58, 54, pen => {
    pen.fillStyle = faded('#5fe8ff', 0.3);
    pen.fill(polygon('4,27 20,8 54,8 54,46 20,46'));
    pen.lineWidth = 3.4;
    pen.strokeStyle = '#b8f6ff';
    pen.stroke(polygon('4,27 20,8 54,8 54,46 20,46'));
    pen.stroke(shape('M 28,19 L 44,35 M 44,19 L 28,35'));
  }),
  [`${folder}/num_1.png`]: letters(36, 58, (pen, letter, x, y) =>
    write(pen, letter, x, y + 2, { size: 46, font: fonts.sansBold, color: '#45406f' }),
  ),
  [`${folder}/num_2.png`]: letters(44, 76, (pen, letter, x, y) => {
    glow(pen, [x, y], 26, '#5fe8ff', 0.4);
    write(pen, letter, x, y + 2, { size: 56, font: fonts.sansBold, color: '#b8f6ff' });
  }),
  [`${folder}/tishi.png`]: sketch(46, 52, pen => write(pen, '?', 23, 28, { size: 46, font: fonts.sansBold, color: '#ffffff' })),
  [`${folder}/sure.png`]: sketch(50, 46, pen => {
    pen.lineWidth = 7;
    pen.strokeStyle = '#ffffff';
    pen.stroke(shape('M 9,24 L 21,36 L 42,10'));
  }),
  [`${folder}/tips_bg.png`]: sketch(350, 116, pen => {
    // The box ends at y 108 of 116, so more room is left below it than above it for the shadow
    // that falls down by 3.
    const box: Box = [5, 4, 340, 104];
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 7, down: 3 }, () => {
      pen.fillStyle = gradient(pen, [0, 4], [0, 108], ['#4d4a7a', '#3b3963', '#2c2b48']);
      pen.fill(roundRect(...box, 18));
    });
    pen.lineWidth = 1.6;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(roundRect(...box, 18));
  }),
  [`${folder}/xian.png`]: beam(92, 30),
  [`${folder}/xiansuo.png`]: receipt,
} satisfies Recipes;
