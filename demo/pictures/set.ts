/** Pictures of the settings and the naming dialog. */
import { clipped, shadowed, type Pen } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { circle, roundRect, spark } from '../draw/curves';
import { gradient } from '../draw/light';
import { heroines } from '../figures/people';
import { roundPortrait, standing } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { button, paintBall } from './recipes/buttons';
import { drawEmoji, drawGlyph } from './recipes/icons';
import { wordArt } from './recipes/letters';
import { field } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';
import { behind, place } from './scenes';
import { cat, cats } from './scenes/things';

/** The fourth portrait, for players who don't want a face: a moon with a question mark. */
const nobody = (size: number): Recipe =>
  sketch(size, size, pen => {
    clipped(pen, circle(size / 2, size / 2, size * 0.47), () => paintBall(pen, size / 2, size / 2, size * 0.45, 'violet'));
    drawEmoji(pen, 'crescent-moon', size / 2, size / 2, size * 0.56);
  });

const heads = (folder: string, size: number): Record<string, Recipe> => ({
  ...Object.fromEntries(
    heroines.map((heroine, i): [string, Recipe] => [`${folder}${i + 1}.png`, () => roundPortrait(heroine, { size, mood: 'smile' })]),
  ),
  [`${folder}4.png`]: nobody(size),
});

const track = (width: number, filled: boolean): Recipe =>
  sketch(width, 16, pen => {
    const groove = roundRect(1, 1, width - 2, 14, 7);
    pen.fillStyle = filled
      ? gradient(pen, [0, 0], [width, 0], ['#8d7cf0', '#cbc0fb'])
      : gradient(pen, [0, 0], [0, 16], ['#c5bfec', '#e4e0f8']);
    pen.fill(groove);
    pen.lineWidth = 1.2;
    pen.strokeStyle = filled ? faded('#ffffff', 0.7) : '#a99fe0';
    pen.stroke(groove);
  });

const changeIcon = (pen: Pen): void => {
  paintBall(pen, 20, 19, 17, 'violet');
  drawGlyph(pen, 'pencil', 20, 19, 20, ['#ffffff', '#e4dcff']);
};

export default {
  'set/bg.jpg': () => behind('room'),
  'set/img_stage.png': sketch(676, 400, pen => {
    const box: Box = [3, 3, 670, 392];
    const window = roundRect(...box, 20);
    clipped(pen, window, () => {
      pen.drawImage(place('moonHill', { blur: 2 }), -140, -50, 980, 452);
      pen.fillStyle = gradient(pen, [0, 0], [0, 400], [faded('#222042', 0.55), faded('#222042', 0.1), faded('#222042', 0.5)]);
      pen.fillRect(0, 0, 676, 400);
    });
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(window);
  }),
  'set/img_item_bg.png': field(420, 56, 14),
  ...heads('set/role_head_big_', 180),
  ...Object.fromEntries(
    heroines.map((heroine, i): [string, Recipe] => [
      `set/img_role_${i + 1}.png`,
      () => standing(heroine, { width: 320, height: 434, across: 500, mood: 'smile' }),
    ]),
  ),
  'set/img_head_choose.png': sketch(190, 190, pen => {
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 10;
    pen.lineWidth = 6;
    pen.strokeStyle = gold(pen, [0, 0, 190, 190]);
    pen.stroke(circle(95, 95, 84));
  }),
  'set/img_cat_head.png': sketch(180, 180, pen => {
    paintBall(pen, 90, 88, 76, 'violet');
    pen.save();
    pen.clip(circle(90, 88, 69));
    cat(pen, 90, 230, 1.15, cats.white);
    pen.restore();
  }),
  'set/btn_change.png': sketch(40, 40, changeIcon),
  'set/btn_service.png': button(216, 62, 'paper'),
  'set/img_bar_bg.png': track(402, false),
  'set/img_bar_bg$bar.png': track(402, true),
  'set/hslider$bar.png': sketch(36, 36, pen => {
    paintBall(pen, 18, 17, 15, 'paper');
    pen.fillStyle = '#8f7df5';
    pen.fill(spark(18, 17, 9));
  }),
  'set/btn_switch.png': sketch(72, 72, pen => {
    for (const [on, y] of [
      [true, 0],
      [false, 36],
    ] as const) {
      const box: Box = [2, y + 3, 68, 30];
      pen.fillStyle = downwards(pen, box, on ? tones.violet : tones.off);
      pen.fill(roundRect(...box, 15));
      shadowed(pen, { color: faded(colours.shadow, 0.4), blur: 3, down: 1 }, () => {
        pen.fillStyle = '#ffffff';
        pen.fill(circle(on ? 54 : 18, y + 18, 12));
      });
    }
  }),
  ...heads('mainRoom/', 96),

  'set_name/img_title.png': wordArt(420, 110, '你的名字是', 62),
  'set_name/img_title_cat.png': wordArt(420, 110, '它的名字是', 62, { look: 'rose' }),
  'set_name/img_input.png': field(320, 64),
  'set_name/btn_random.png': sketch(60, 60, pen => {
    paintBall(pen, 30, 29, 26, 'violet');
    drawEmoji(pen, 'game-die', 30, 29, 36);
  }),
} satisfies Recipes;
