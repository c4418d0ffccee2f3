/** What every screen uses: sheets, frames, buttons, marks. Sizes and stretched corners are those that the views give. */
import { shadowed, type Pen } from '../draw/canvas';
import { colours, faded, mix, qualityTones } from '../draw/colours';
import { circle, heart, polygon, roundRect, shape, spark, star, type Path2D } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, roundGradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { arrow, ballButton, button, paintBall, paintLock, paintMark, paintRedDot } from './recipes/buttons';
import { drawGlyph, icon } from './recipes/icons';
import { digits, sparkle, write } from './recipes/letters';
import { dim, divider, field, frame, mask, nightPlate, paintPlate, sheet } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';

const paperTones = ['#ffffff', '#efecff', '#c3b8ef'] as const;
const nightTones = ['#6f6aa8', '#4a4778', '#2f2d52'] as const;

function paintStar(pen: Pen, x: number, y: number, radius: number): void {
  pen.fillStyle = gradient(pen, [0, y - radius], [0, y + radius], ['#fff7d8', '#f0b95f']);
  pen.fill(star(x, y, radius, { waist: 0.5 }));
  pen.lineWidth = 1;
  pen.strokeStyle = '#8a5a2a';
  pen.stroke(star(x, y, radius, { waist: 0.5 }));
}

const HELP_DIM = 0.68;

/** The tutorial leaves a rectangle bright. Its frames darken the corners of that, so that the light has their shape. */
function dimAround(pen: Pen, side: number, bright: Path2D): void {
  const rest = roundRect(0, 0, side, side, 0);
  rest.addPath(bright);
  pen.fillStyle = faded('#1a1936', HELP_DIM);
  pen.fill(rest, 'evenodd');
}

/** The letters of a card's quality: N, R, SR, SSR. */
const quality = (letters: string, [light, middle, dark]: readonly [string, string, string]): Recipe =>
  sketch(60, 60, pen =>
    write(pen, letters, 30, 30, {
      size: [46, 46, 38, 29][letters.length]!,
      font: fonts.serifBold,
      color: ['#ffffff', light, middle],
      edge: mix(dark, '#1b1a3a', 0.4),
    }),
  );

export default {
  // dimmed screens and sheets
  'commonUI/9_title.png': dim(0.92),
  'commonUI/9_title_ex.png': dim(0.86),
  'commonUI/help_mask.png': dim(HELP_DIM),
  'commonUI/small_bg.png': sheet(480, 240),
  'commonUI/card_alert.png': nightPlate(120, 120),
  'commonUI/img_alert_line.png': divider(336, { from: 108 }),
  'commonUI/img_title_line_2.png': divider(420, { color: '#a99fe0' }),

  // frames of goods
  'commonUI/kuang.png': frame(124, { tones: paperTones }),
  'commonUI/kuang1.png': frame(124, { tones: nightTones }),
  'commonUI/lv.png': frame(124, { tones: ['#e6fbe9', '#8fd4a4', '#3f8a63'] }),
  'commonUI/lan.png': frame(124, { tones: qualityTones[0] }),
  'commonUI/zi.png': frame(124, { tones: qualityTones[1] }),
  'commonUI/cheng.png': frame(124, { tones: qualityTones[2] }),
  'commonUI/img_border.png': field(122, 122),
  'commonUI/img_border_kuang.png': frame(110, { tones: qualityTones[1] }),
  'commonUI/item_bg_ex1.png': frame(100, { tones: nightTones }),
  'commonUI/img_reward_kuang.png': sketch(108, 108, pen => {
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 9;
    pen.lineWidth = 5;
    pen.strokeStyle = gold(pen, [0, 0, 108, 108]);
    pen.stroke(roundRect(7, 7, 94, 94, 17));
  }),
  'commonUI/img_unLock_kuang.png': sketch(124, 124, pen => {
    pen.fillStyle = faded('#1e1d38', 0.62);
    pen.fill(roundRect(4, 4, 116, 114, 18));
  }),
  'commonUI/card_border.png': mask(125, 125, 16),
  'commonUI/card_item_mask.png': mask(122, 122, 16),

  // buttons
  'commonUI/btn_small.png': button(224, 66, 'violet'),
  'commonUI/btn_advert.png': button(224, 66, 'gold', { label: '看短片', glyph: 'film-strip', states: ['normal', 'pressed'] }),
  'commonUI/btn_calcle_1.png': ballButton(60, 'close'),
  'commonUI/btn_add.png': ballButton(54, 'plus', 'violet'),
  'commonUI/btn_reduce.png': ballButton(54, 'minus', 'violet'),
  'commonUI/btn_jump.png': ballButton(26, 'forward', 'violet'),
  'commonUI/btn_back.png': sketch(240, 100, pen => {
    pen.fillStyle = gradient(
      pen,
      [50, 0],
      [240, 0],
      [
        [0, faded('#2a294a', 0.9)],
        [0.45, faded('#2a294a', 0.8)],
        [1, faded('#2a294a', 0)],
      ],
    );
    pen.fillRect(50, 27, 190, 46);
    pen.fillStyle = gradient(pen, [50, 0], [240, 0], ['#e6c88f', faded('#e6c88f', 0)]);
    pen.fillRect(50, 27, 190, 1.5);
    pen.fillRect(50, 71.5, 190, 1.5);
    paintBall(pen, 52, 50, 33);
    paintMark(pen, 'back', 50, 50, 11);
    pen.fillStyle = '#e6c88f';
    pen.fill(spark(70, 50, 6));
  }),
  'commonUI/img_rule.png': sketch(52, 60, pen => {
    paintBall(pen, 26, 28, 22, 'paper');
    write(pen, '?', 26, 29, { size: 28, color: ['#8f7df5', '#5d52a4'] });
  }),
  'commonUI/arrow_polt.png': arrow(52, 64, ['#ffffff', '#e9e0ff', '#a797f0']),
  'commonUI/sift_btn_choose.png': sketch(180, 52, pen => {
    const box: Box = [0, 0, 180, 52];
    const plate = shape('M 4,4 L 158,4 L 176,26 L 158,48 L 4,48 Q 14,26 4,4 Z');
    paintPlate(pen, plate, box, downwards(pen, box, ['#8478c8', '#5c5596', '#45436f']));
    sparkle(pen, 31, 26, 9, '#fff3d2');
  }),
  'commonUI/sift_btn_un_choose.png': sketch(20, 14, pen => {
    pen.fillStyle = '#a1a0c8';
    pen.fill(spark(11, 7, 7));
  }),

  // marks
  'commonUI/red_tip.png': sketch(24, 24, pen => paintRedDot(pen, 12, 11.5, 10)),
  'commonUI/lock.png': sketch(44, 44, pen => paintLock(pen, 22, 22, 20)),
  'commonUI/good_lock.png': sketch(44, 44, pen => paintLock(pen, 22, 22, 17)),
  'commonUI/star.png': sketch(26, 26, pen => paintStar(pen, 13, 13, 12)),
  'commonUI/heart_max.png': icon('sparkling-heart', 72),
  'commonUI/love_1.png': sketch(44, 42, pen => {
    pen.shadowColor = '#ff8fb0';
    pen.shadowBlur = 7;
    pen.fillStyle = gradient(pen, [8, 6], [34, 38], ['#ffd3de', '#f5749a', '#d8477a']);
    pen.fill(heart(22, 21, 30));
    pen.shadowColor = 'transparent';
    pen.fillStyle = faded('#ffffff', 0.75);
    pen.fill(circle(15, 15, 3.4));
  }),
  'commonUI/img_arrow.png': sketch(36, 44, pen => {
    pen.shadowColor = '#8f7df5';
    pen.shadowBlur = 6;
    pen.fillStyle = gradient(pen, [0, 4], [0, 40], ['#ffffff', '#cbb9ff', '#8371e0']);
    pen.fill(polygon('18,4 32,20 24,20 24,39 12,39 12,20 4,20'));
  }),
  'commonUI/grow_quan.png': sketch(170, 170, pen => {
    pen.lineWidth = 7;
    pen.strokeStyle = roundGradient(pen, [85, 85], 85, [
      [0.8, faded('#ffe2a8', 0)],
      [0.9, faded('#ffe2a8', 0.9)],
      [1, faded('#ffb56b', 0)],
    ]);
    pen.stroke(circle(85, 85, 76));
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4;
      sparkle(pen, 85 + 74 * Math.cos(angle), 85 + 74 * Math.sin(angle), i % 2 ? 5 : 9, '#fff3d2');
    }
  }),
  ...Object.fromEntries(
    ['N', 'R', 'SR', 'SSR'].map((letters, i) => [`commonUI/card_quality_${i + 1}.png`, quality(letters, qualityTones[i]!)]),
  ),
  'commonUI/haogan_font.png': digits('1234567890+', { width: 30, height: 46, look: 'rose' }),

  // the tutorial
  'commonUI/mouse.png': sketch(140, 140, pen => {
    pen.lineWidth = 4;
    for (const [radius, alpha] of [
      [16, 0.95],
      [30, 0.5],
      [44, 0.22],
    ] as const) {
      pen.strokeStyle = faded('#fff3d2', alpha);
      pen.stroke(circle(70, 70, radius));
    }
    // The hand points down to the right, so it is turned until its finger lies in the middle of the rings.
    pen.translate(101, 95);
    pen.rotate(Math.PI);
    shadowed(pen, { color: faded(colours.shadow, 0.8), blur: 7, down: 3 }, () =>
      drawGlyph(pen, 'pointing', 0, 0, 68, ['#d9d0ff', '#ffffff']),
    );
  }),
  'commonUI/help_skip.png': button(124, 52, 'paper', { label: '跳过', size: 22 }),
  'commonUI/help_type_0.png': sketch(124, 124, pen => {
    dimAround(pen, 124, roundRect(8, 8, 108, 108, 16));
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 8;
    pen.lineWidth = 3;
    pen.strokeStyle = '#ffe9b8';
    pen.stroke(roundRect(8, 8, 108, 108, 16));
    pen.lineWidth = 6;
    for (const [x, y, turn] of [
      [8, 8, 0],
      [116, 8, 1],
      [116, 116, 2],
      [8, 116, 3],
    ] as const) {
      pen.save();
      pen.translate(x, y);
      pen.rotate((turn * Math.PI) / 2);
      pen.stroke(shape('M 0,34 L 0,16 Q 0,0 16,0 L 34,0'));
      pen.restore();
    }
  }),
  'commonUI/help_type_1.png': sketch(180, 180, pen => {
    dimAround(pen, 180, circle(90, 90, 80));
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 12;
    pen.strokeStyle = '#ffe9b8';
    pen.lineWidth = 5;
    pen.stroke(circle(90, 90, 80));
    for (const angle of [0.785, 2.356, 3.927, 5.498]) sparkle(pen, 90 + 80 * Math.cos(angle), 90 + 80 * Math.sin(angle), 11, '#fff3d2');
  }),
  'commonUI/frame.png': sketch(124, 124, pen => {
    pen.lineWidth = 2.5;
    pen.strokeStyle = gold(pen, [0, 0, 124, 124]);
    pen.stroke(roundRect(3, 3, 118, 118, 14));
  }),
} satisfies Recipes;
