/** An old computer with its lock screen, and the photograph beside it. */
import { clipped, newPen, picture, shadowed, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix } from '../draw/colours';
import { circle, crescent, ellipse, polygon, roundRect, shape, spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { seededRandom } from '../draw/random';
import type { Recipe, Recipes } from '../pack/recipe';
import { box, flat, pillow, put, tube, turned, type Painter } from '../space/forms';
import { nightWindow, plaster, solidPaint, wood } from '../space/paints';
import { at, staged, type StageSet } from '../things/stageSet';
import { button } from './recipes/buttons';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';

/**
 * Draws a room with an old computer, the flat view of its login screen, and a picture of a
 * photograph with its back. The function wallpaper() is shared: lockScreen paints it small on the
 * monitor in the room, and login() uses it blurred at full size, so both show the same hills. In
 * the same way photograph() hangs on the wall of the room and is the left half of the note. These
 * painters take their width and height, so they fit whatever area they are given.
 */
const folder = 'active_new/chapter6_to_10/computer_input';

/** Draws misty hills below the moon. */
export function wallpaper(pen: Pen, w: number, h: number): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, h], ['#23245c', '#4a4696', '#8f78b8', '#e0a8b0']);
  pen.fillRect(0, 0, w, h);
  // The fixed seed keeps the stars the same from one drawing to the next. Each star takes three
  // numbers in turn, for x, y and size, so one more call in the loop would rearrange the whole
  // sky.
  const random = seededRandom(3);
  pen.fillStyle = '#fff3d2';
  // The factor w / 1560 shrinks the stars along with the picture; at a width of 1560 it is 1.
  for (let i = 0; i < 60; i++) pen.fill(circle(random() * w, random() * h * 0.5, (0.4 + random() * 1.3) * (w / 1560)));
  glow(pen, [w * 0.82, h * 0.2], w * 0.14, '#fff0c8', 0.7);
  pen.fill(crescent(w * 0.82, h * 0.2, w * 0.03));
  // The hills go from far to near, as each one covers the foot of the one before. The mist is
  // painted right after its hill, so the next hill stands in front of it. For the first, the mist
  // ends at 0.6 + 0.12 = 0.72 of the height, just where the next hill begins.
  for (const [y, tone] of [
    [0.6, '#6a60a8'],
    [0.72, '#4f4a90'],
    [0.86, '#37356f'],
  ] as const) {
    pen.fillStyle = tone;
    pen.fill(
      shape(
        `M 0,${h * y} Q ${w * 0.2},${h * (y - 0.13)} ${w * 0.42},${h * y} T ${w * 0.8},${h * (y - 0.03)} T ${w},${h * (y - 0.06)} L ${w},${h} L 0,${h} Z`,
      ),
    );
    pen.fillStyle = gradient(
      pen,
      [0, h * (y - 0.05)],
      [0, h * (y + 0.12)],
      [faded('#e8e4ff', 0), faded('#e8e4ff', 0.3), faded('#e8e4ff', 0)],
    );
    pen.fillRect(0, h * (y - 0.05), w, h * 0.17);
  }
}

/**
 * The time grows with the height of the screen, but the pill below it keeps its 260 by 50 pixels
 * and its text size, whatever w and h are.
 */
const lockScreen: Painter = (pen, w, h) => {
  wallpaper(pen, w, h);
  write(pen, '16:40', w / 2, h * 0.3, { size: h * 0.2, font: fonts.serifBold, color: '#ffffff' });
  pen.fillStyle = faded('#1d1b3d', 0.5);
  pen.fill(roundRect(w / 2 - 130, h * 0.55, 260, 50, 25));
  write(pen, '已锁定　点一下', w / 2, h * 0.55 + 26, { size: 21, color: '#ffffff' });
};

/**
 * The window and the photograph have a depth of 1.9 and the wall has 2, which puts them just in
 * front of it. This object is built as the module loads and refers to painters by name: fan and
 * photograph may stand further down because function declarations are hoisted, but lockScreen is a
 * constant and must stay above.
 */
const room: StageSet = {
  solids: [
    flat([-9, 4.6, 2], [18, 0, 0], [0, -8, 0], { paint: plaster('#8f86b8'), gloss: 0.05 }, 0.4),
    flat(at(28, 40, 1.9), [2.4, 0, 0], [0, -3.1, 0], { paint: nightWindow({ dusk: true, seed: 8 }), shines: 1.2 }, 0.4),
    box(at(780, 800, 0), [18, 1.7, 4.4], { paint: wood('#8f6078'), gloss: 0.35 }),
    // the screen, at the place that the game expects
    pillow(at(765, 506, 0), [8.6, 4.9, 0.4], 0.12, solidPaint('#2d2b52')),
    flat([-4.18, 3.09, -0.22], [8.07, 0, 0], [0, -4.22, 0], { paint: lockScreen, shines: 1.05 }, 1),
    box(at(765, 610, 0.2), [0.9, 1.3, 0.3], solidPaint('#3a3768')),
    pillow(at(765, 626, -0.2), [3, 0.16, 1.4], 0.06, solidPaint('#3a3768')),
    pillow(at(765, 668, -1.4), [5.6, 0.2, 1.5], 0.08, solidPaint('#d9d3ee')),
    put(turned([0, 0, 0], '0.9,0 0.96,0.1 0.9,0.24', { paint: fan, gloss: 0.3 }), at(1340, 420, -0.3), { nod: 90 }),
    tube([at(1340, 500, 0), at(1340, 560, 0), at(1340, 628, 0)], 0.09, { paint: '#b8b4d8', metal: true, gloss: 0.7 }),
    pillow(at(1340, 640, 0), [1.3, 0.16, 1], 0.07, solidPaint('#8f8ac0')),
    flat(at(1220, 96, 1.9), [2, 0, 0], [0, -1.5, 0], { paint: photograph }, 0.4),
    turned(at(232, 640, -0.8), '0.3,0 0.5,0.1 0.62,0.36', { paint: '#f4f6ff', gloss: 0.8 }),
  ],
  lamps: [
    { at: [-6, 3, -5], color: '#ffd0a0', power: 40, size: 1.4 },
    { at: [0, 1, -3], color: '#a8b0ff', power: 12, size: 1.2 },
  ],
  air: { above: '#5c5698', below: '#4a3c74' },
};

function fan(pen: Pen, w: number, h: number): void {
  pen.fillStyle = '#cfcbe8';
  pen.fillRect(0, 0, w, h);
  pen.fillStyle = '#6f6aa4';
  // Each stripe is 6 wide and is followed by a gap of 8 in the lighter ground colour.
  for (let x = 0; x < w; x += 14) pen.fillRect(x, 0, 6, h);
}

/** Draws a photograph of a small bird in the mist. */
function photograph(pen: Pen, w: number, h: number): void {
  pen.fillStyle = '#fffdf8';
  pen.fillRect(0, 0, w, h);
  // The image takes 90% of the width and ends at 86% of the height, so a white strip is left for
  // the words at 92.5%.
  const [x, y, wide, high] = [w * 0.05, h * 0.06, w * 0.9, h * 0.8];
  clipped(pen, roundRect(x, y, wide, high, 2), () => {
    pen.fillStyle = gradient(pen, [0, y], [0, y + high], ['#c8d4e4', '#e4e6ea', '#c0b8a8', '#a89a88']);
    pen.fillRect(x, y, wide, high);
    pen.save();
    pen.translate(w * 0.42, h * 0.56);
    // The bird is drawn in units of a sheet 360 wide. At 330, one unit is about 0.92 pixels. The
    // restore after the bird brings back plain pixels, which the mist counts on.
    pen.scale(w / 360, w / 360);
    pen.lineWidth = 3.4;
    pen.strokeStyle = '#c87a4a';
    pen.stroke(shape('M -6,22 L -14,46 L -24,47 M 8,22 L 22,40 L 14,47'));
    pen.fillStyle = gradient(pen, [0, -30], [0, 28], ['#8a6f5c', '#b89a80', '#fff8ec']);
    pen.fill(shape('M -58,-2 Q -30,-26 10,-22 Q 40,-18 38,4 Q 34,26 0,26 Q -34,24 -58,-2 Z'));
    pen.fillStyle = '#9a7c66';
    pen.fill(circle(36, -22, 17));
    pen.fillStyle = '#fff8ec';
    pen.fill(ellipse(40, -16, 11, 8));
    pen.fillStyle = '#2b2030';
    pen.fill(circle(42, -25, 3.2));
    pen.fill(polygon('51,-22 66,-18 51,-16'));
    pen.fill(shape('M 18,-8 Q 30,0 44,-4 L 42,2 Q 28,6 16,-2 Z'));
    pen.restore();
    // Three bands of mist go over the bird. The first starts at 0.38 of the width and is at full
    // strength from 0.72 on, so the tail stays clear while the head, further right, sinks into the
    // haze. In this loop at is a number and hides the imported function of that name.
    for (const [at, strength] of [
      [0.62, 0.95],
      [0.8, 0.9],
      [0.9, 0.8],
    ] as const) {
      pen.fillStyle = gradient(pen, [w * (at - 0.24), 0], [w * (at + 0.1), 0], [faded('#f4f4f8', 0), faded('#f4f4f8', strength)]);
      pen.fillRect(w * (at - 0.24), y, w, high);
    }
  });
  write(pen, '别跑！', w * 0.5, h * 0.925, { size: h * 0.09, font: fonts.brush, color: '#6a6480' });
}

/** The front of the photograph, and the text on its back. */
const note = (): Picture =>
  picture(744, 397, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [744, 397], ['#5a4a78', '#3f3866']);
    pen.fillRect(0, 0, 744, 397);
    // The two sheets are centred at a quarter and three quarters of the width: 744 / 4 = 186 and
    // 558.
    for (const [x, turn, draw] of [
      [186, -0.035, (pen: Pen) => photograph(pen, 330, 350)],
      [
        558,
        0.03,
        (pen: Pen) => {
          pen.fillStyle = gradient(pen, [0, 0], [330, 350], ['#fffaf0', '#ece0d6']);
          pen.fillRect(0, 0, 330, 350);
          write(pen, 'PLOVER', 165, 92, { size: 52, font: fonts.sansBold, color: '#4a58a4' });
          write(pen, '又钻进', 165, 168, { size: 40, font: fonts.brush, color: '#45406f' });
          write(pen, 'MIST', 165, 236, { size: 52, font: fonts.sansBold, color: '#4a58a4' });
          write(pen, '里了！', 165, 300, { size: 40, font: fonts.brush, color: '#45406f' });
        },
      ],
    ] as const) {
      pen.save();
      pen.translate(x, 198);
      pen.rotate(turn);
      // The sheet is first drawn as a picture of its own, so the shadow falls once around its
      // outline and not around each shape on it. The offsets are half its size, so it turns about
      // its centre.
      shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 12, down: 6 }, () => pen.drawImage(picture(330, 350, draw), -165, -175));
      pen.restore();
    }
  });

function login(): Picture {
  const pen = newPen(1560, 720);
  pen.filter = 'blur(7px)';
  // The wallpaper goes to a second canvas first, because a filter on the pen would blur each hill
  // and star separately. The finished image is then blurred in one step, and drawn 20 larger on
  // each side to keep its soft edges out of view.
  const whole = newPen(1560, 720);
  wallpaper(whole, 1560, 720);
  pen.drawImage(whole.canvas, -20, -20, 1600, 760);
  pen.filter = 'none';
  pen.fillStyle = faded('#1d1b3d', 0.28);
  pen.fillRect(0, 0, 1560, 720);
  pen.fillStyle = gradient(pen, [736, 62], [824, 150], ['#cbc0fb', '#7563cf']);
  pen.fill(circle(780, 106, 46));
  pen.fillStyle = '#ffffff';
  pen.fill(crescent(780, 106, 26));
  pen.fill(spark(800, 90, 8));
  pen.fillStyle = '#ffffff';
  // The field for the password and the panel for the keys are both centred at x 780, the middle of
  // the picture: 566 + 214 and 300 + 480.
  shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 9, down: 3 }, () => pen.fill(roundRect(566, 252, 428, 60, 30)));
  pen.fillStyle = faded('#2a2858', 0.5);
  pen.fill(roundRect(300, 340, 960, 352, 26));
  pen.lineWidth = 1.5;
  pen.strokeStyle = faded('#cbc0fb', 0.5);
  pen.stroke(roundRect(300, 340, 960, 352, 26));
  return pen.canvas;
}

/**
 * The upper 98 pixels show the normal key and the lower 98 the pressed one. The dark base reaches
 * to top + 93. The normal face ends at top + 84 and leaves a rim of 9; the pressed one ends at top
 * + 88 and leaves 5, so the key seems to sink.
 */
const key: Recipe = sketch(82, 196, pen => {
  for (const [top, isPressed] of [
    [0, false],
    [98, true],
  ] as const) {
    const tone = isPressed ? '#8d7de0' : '#e8e4fa';
    pen.fillStyle = mix(tone, '#2b2750', 0.4);
    pen.fill(roundRect(4, top + 9, 74, 84, 14));
    pen.fillStyle = gradient(pen, [0, top + 4], [0, top + 84], [mix(tone, '#ffffff', 0.6), tone]);
    pen.fill(roundRect(4, top + (isPressed ? 8 : 4), 74, 80, 14));
  }
});

export default {
  'res/scene/old_computer.jpg': memoized(() => staged(room)),
  [`${folder}/img_bg.jpg`]: login,
  [`${folder}/btn_zm.png`]: key,
  [`${folder}/btn_delete.png`]: button(126, 88, 'paper', { label: '删除', size: 26, radius: 18 }),
  [`${folder}/btn_enter.png`]: button(126, 88, 'violet', { label: '进入', size: 26, radius: 18 }),
  [`${folder}/zhitiao.jpg`]: note,
} satisfies Recipes;
