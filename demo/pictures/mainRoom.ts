/** Pictures of the main room, except its large buttons (wordart.ts) and its backgrounds (places.ts). */
import { blurred, clipped, picture, shadowed, type Pen } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { circle, heart, roundRect, shape, spark, star } from '../draw/curves';
import { gradient, roundGradient } from '../draw/light';
import { together, type Recipe, type Recipes } from '../pack/recipe';
import { paintBall } from './recipes/buttons';
import { drawEmoji, drawGlyph, type Emoji } from './recipes/icons';
import { digits, sparkle } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { gold, sketch, type Box } from './recipes/sketch';

/** A small round button, with room for its label below. */
const small = (emoji: Emoji): Recipe =>
  sketch(62, 62, pen => {
    paintBall(pen, 31, 30, 27);
    drawEmoji(pen, emoji, 31, 29, 38);
  });

/** The icon of an offer, with a light round it. */
const offer = (emoji: Emoji): Recipe =>
  sketch(74, 74, pen => {
    pen.fillStyle = roundGradient(pen, [37, 37], 37, [faded('#ffe2a8', 0.75), faded('#ffd48a', 0.3), faded('#ffd48a', 0)]);
    pen.fillRect(0, 0, 74, 74);
    shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 6, down: 3 }, () => drawEmoji(pen, emoji, 37, 35, 54));
  });

const bar = (filled: boolean): Recipe =>
  sketch(212, 18, pen => {
    const box: Box = [1, 1, 210, 16];
    const groove = roundRect(...box, 8);
    pen.fillStyle = filled ? gradient(pen, [0, 0], [212, 0], ['#5f50bd', '#8573e6', '#c9a8ff']) : faded('#14132c', 0.7);
    pen.fill(groove);
    if (filled) {
      pen.fillStyle = faded('#ffffff', 0.25);
      pen.fill(roundRect(6, 3, 200, 4, 2));
    } else {
      pen.lineWidth = 1.4;
      pen.strokeStyle = gold(pen, box);
      pen.stroke(groove);
    }
  });

/** Draws the crescent behind the buttons, which lie 205 points from its middle. The button of the story is a star in its arms. */
function crescentMoon(pen: Pen): void {
  pen.translate(284, 284);
  const moon = shape('M 67.8,-249 A 258,258 0 1 0 67.8,249 A 250,250 0 0 1 67.8,-249 Z');
  blurred(pen, 12, () => {
    pen.fillStyle = faded('#14132c', 0.5);
    pen.fill(moon);
  });
  pen.fillStyle = gradient(pen, [-258, 0], [70, 0], [faded('#e4dbff', 0.42), faded('#a99be6', 0.34), faded('#cbc0fb', 0.2)]);
  pen.fill(moon);
  clipped(pen, moon, () => {
    blurred(pen, 14, () => {
      pen.lineWidth = 22;
      pen.strokeStyle = faded('#ffffff', 0.3);
      pen.stroke(circle(0, 0, 256));
    });
    pen.fillStyle = faded('#ffffff', 0.7);
    for (const [angle, size] of [
      [1.86, 4],
      [2.78, 6],
      [3.5, 6],
      [4.2, 5],
    ] as const)
      for (const [radius, share] of [
        [232, 1],
        [182, 0.6],
      ] as const)
        pen.fill(spark(Math.cos(angle) * radius, Math.sin(angle) * radius, size * share));
  });
  pen.lineWidth = 1.8;
  pen.strokeStyle = gradient(pen, [-258, -250], [70, 250], tones.goldLine);
  pen.stroke(moon);
}

/** The light behind the button of the main story, in the middle of the crescent. */
const starlight: Recipe = sketch(256, 256, pen => {
  pen.fillStyle = roundGradient(pen, [128, 128], 128, [
    [0, faded('#fff3d2', 0.9)],
    [0.55, faded('#ffe2a8', 0.6)],
    [0.72, faded('#cbb0ff', 0.24)],
    [1, faded('#b7a6ff', 0)],
  ]);
  pen.fillRect(0, 0, 256, 256);
  pen.filter = 'blur(2px)';
  pen.fillStyle = roundGradient(pen, [128, 128], 124, [faded('#fff8e6', 0.9), faded('#fff3d2', 0.8), faded('#fff3d2', 0)]);
  pen.fill(star(128, 128, 124, { tips: 4, waist: 0.2 }));
});

/** Draws rays that turn behind an offer. */
function rays(pen: Pen): void {
  pen.translate(60, 60);
  pen.filter = 'blur(1.2px)';
  for (let i = 0; i < 12; i++) {
    pen.rotate(Math.PI / 6);
    pen.fillStyle = gradient(pen, [0, 0], [0, -58], [faded('#fff3d2', 0.75), faded('#ffd98f', 0.3), faded('#ffd98f', 0)]);
    pen.fill(shape(i % 2 ? 'M 0,0 L -6,-58 L 6,-58 Z' : 'M 0,0 L -9,-46 L 9,-46 Z'));
  }
}

const ringing = 40;
/** Draws a frame of the phone: still at first, then ringing, with a rising heart. */
function phone(pen: Pen, frame: number): void {
  const call = Math.max(0, (frame - 18) / (ringing - 18));
  const loud = Math.sin(call * Math.PI);
  paintBall(pen, 45, 44, 38, 'paper');
  for (const wave of [0, 0.5]) {
    const way = (call * 2 + wave) % 1;
    pen.lineWidth = 2;
    pen.strokeStyle = faded('#9787ec', loud * (1 - way) * 0.8);
    if (loud) pen.stroke(circle(45, 43, 20 + way * 18));
  }
  pen.save();
  pen.translate(45, 43);
  pen.rotate(Math.sin(frame * 2.4) * 0.2 * loud);
  drawEmoji(pen, 'mobile-phone', 0, 0, 50);
  pen.restore();
  if (loud > 0.15) {
    pen.fillStyle = faded('#f2476a', loud);
    pen.fill(heart(64, 26 - call * 6, 15 * loud));
  }
}
const phoneFrames = Array.from({ length: ringing }, (_, frame) => `res/anim/simple_anim/ani_phone/phone_${frame}.png`);

export default {
  'mainRoom/btn_notice.png': small('megaphone'),
  'mainRoom/btn_task.png': small('scroll'),
  'mainRoom/btn_achievement.png': small('trophy'),
  'mainRoom/btn_handbook.png': small('books'),
  'mainRoom/btn_mail.png': small('envelope'),
  'mainRoom/btn_shop.png': small('shopping-bags'),
  'mainRoom/btn_free_diamond.png': small('gem-stone'),
  'mainRoom/btn_hide.png': sketch(48, 48, pen => {
    paintBall(pen, 24, 23, 20);
    drawGlyph(pen, 'sight-disabled', 24, 23, 26, ['#ffffff', '#cbc0fb']);
  }),

  'mainRoom/img_head_bg.png': sketch(294, 68, pen => {
    const plate = shape('M 0,4 L 268,4 L 290,33 L 268,62 L 0,62 Z');
    paintPlate(pen, plate, [0, 4, 290, 58], gradient(pen, [0, 0], [290, 0], [faded('#32314a', 0.96), faded('#3b3963', 0.8)]));
    sparkle(pen, 278, 33, 6, '#fff3d2');
  }),
  'mainRoom/pro_jinsheng.png': bar(false),
  'mainRoom/pro_jinsheng$bar.png': bar(true),
  'mainRoom/num_jinsheng.png': digits('0123456789/', { width: 11, height: 18, look: 'pale' }),

  'mainRoom/img_moon.png': sketch(376, 568, crescentMoon),
  'mainRoom/img_starlight.png': starlight,
  'mainRoom/icon_first_pay.png': offer('gem-stone'),
  'mainRoom/icon_limit_bag.png': offer('hourglass-not-done'),
  'mainRoom/icon_welfare.png': offer('wrapped-gift'),
  'mainRoom/icon_seven_days.png': offer('calendar'),
  'mainRoom/img_light.png': sketch(120, 120, rays),

  /** a dark gradient round the hero's feet, so that the figure fits into the room */
  'mainRoom/img_dusk.png': sketch(8, 240, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 240], [faded('#2a2754', 0), faded('#25234c', 0.28), faded('#1b1a3c', 0.72)]);
    pen.fillRect(0, 0, 8, 240);
  }),
  'mainRoom/img_mote.png': sketch(32, 32, pen => {
    pen.fillStyle = roundGradient(pen, [16, 16], 16, ['#ffffff', faded('#fff3d2', 0.55), faded('#ffe2b8', 0.12), faded('#ffe2b8', 0)]);
    pen.fillRect(0, 0, 32, 32);
  }),

  [phoneFrames[0]!]: together(phoneFrames, () => new Map(phoneFrames.map((path, i) => [path, picture(90, 90, pen => phone(pen, i))]))),
} satisfies Recipes;
