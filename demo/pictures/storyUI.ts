/** What surrounds a drama: the frame of the lines, the speakers' plates, the buttons above. Style 1 is night, style 2 paper. */
import type { Pen } from '../draw/canvas';
import { faded, mix, tones } from '../draw/colours';
import { heart, shape, spark } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { button, paintBall, paintMark } from './recipes/buttons';
import { drawGlyph, type Glyph } from './recipes/icons';
import { wordArt, write } from './recipes/letters';
import { paintPaper, paintPlate } from './recipes/panels';
import { sketch } from './recipes/sketch';

/** Over the whole width of the stage; lines stand in its middle. Corners: 15. */
const nightFrame = (strength: number): Recipe =>
  sketch(1560, 195, pen => {
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [0, 195],
      [
        [0, faded('#2a2950', strength * 0.86)],
        [0.5, faded('#232246', strength)],
        [1, faded('#1b1a38', strength)],
      ],
    );
    pen.fillRect(0, 8, 1560, 187);
    pen.fillStyle = gradient(pen, [0, 0], [1560, 0], [faded('#e6c88f', 0), '#fbe7b8', '#d8b273', '#fbe7b8', faded('#e6c88f', 0)]);
    pen.fillRect(0, 7, 1560, 2);
    pen.fillStyle = gradient(pen, [0, 0], [1560, 0], [faded('#cbc0fb', 0), faded('#cbc0fb', 0.5), faded('#cbc0fb', 0)]);
    pen.fillRect(0, 14, 1560, 1);
    pen.fillStyle = '#fbe7b8';
    pen.fill(spark(780, 8, 8));
  });

const paperFrame: Recipe = sketch(1560, 195, pen => {
  paintPaper(pen, [200, 8, 1160, 178], 28);
  pen.fillStyle = gradient(pen, [0, 140], [0, 172], ['#b9a9ff', '#7d6cd6']);
  pen.fill(heart(1306, 156, 24));
});

/** Each has a colour: the heroine, the four heroes, everybody else. */
const speakers = ['#d97f9f', '#5c6fc4', '#d59a55', '#8d86c4', '#b04a5e', '#5d598f'];

/** Left end 44, right end 107. */
const plate = (color: string): Recipe =>
  sketch(200, 46, pen => {
    const body = shape('M 4,23 L 20,4 L 168,4 Q 186,10 197,23 Q 186,36 168,42 L 20,42 Z');
    const stops = [mix(color, '#ffffff', 0.12), mix(color, '#32314a', 0.25), mix(color, '#32314a', 0.6)];
    paintPlate(pen, body, [0, 0, 200, 46], gradient(pen, [0, 0], [200, 0], stops));
    pen.fillStyle = '#fff3d2';
    pen.fill(spark(22, 23, 7));
    pen.fill(spark(180, 23, 5));
  });

const plates = (style: number): Record<string, Recipe> =>
  Object.fromEntries(speakers.map((color, who) => [`storyUI/person_${style}_${who}.png`, plate(color)]));

const ball = (side: number, draw: (pen: Pen, middle: number) => void, lit = false): Recipe =>
  sketch(side, side, pen => {
    paintBall(pen, side / 2, side / 2 - 1, side / 2 - 3, lit ? 'violet' : 'night');
    draw(pen, side / 2);
  });
const glyphOn = (glyph: Glyph) => (pen: Pen, middle: number) => drawGlyph(pen, glyph, middle, middle - 1, 25, ['#ffffff', '#dcd4ff']);
const word = (text: string, size: number) => (pen: Pen, middle: number) => write(pen, text, middle, middle, { size, color: '#ffffff' });

export default {
  'storyUI/dialogbg_1_0.png': nightFrame(0.8),
  'storyUI/dialogbg_1_1.png': nightFrame(0.92),
  'chuyouNew/heroFoster/dialogbg.png': nightFrame(0.88),
  'storyUI/dialogbg_2_0.png': paperFrame,
  'storyUI/dialogbg_2_1.png': paperFrame,
  ...plates(1),
  ...plates(2),
  'storyUI/top_bg.png': sketch(60, 150, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 150], [faded('#1b1a38', 0.7), faded('#1b1a38', 0)]);
    pen.fillRect(0, 0, 60, 150);
  }),
  'storyUI/auto.png': ball(46, glyphOn('play-button')),
  'storyUI/auto_0.png': ball(46, word('×1', 18), true),
  'storyUI/auto_1.png': ball(46, word('×2', 18), true),
  'storyUI/jump.png': ball(46, (pen, middle) => {
    for (const x of [-5, 6]) paintMark(pen, 'forward', middle + x, middle - 1, 8);
  }),
  'storyUI/record.png': ball(46, glyphOn('scroll-quill')),
  'storyUI/btn_return.png': ball(60, (pen, middle) => paintMark(pen, 'back', middle - 2, middle - 1, 10)),
  'storyUI/btn_border.png': button(224, 66, 'violet'),
  'storyUI/choose_dialog_item_bg.png': sketch(650, 92, pen => {
    const body = shape('M 12,46 L 44,8 L 606,8 L 638,46 L 606,84 L 44,84 Z');
    paintPlate(pen, body, [0, 0, 650, 92], gradient(pen, [0, 8], [0, 84], tones.night));
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#cbc0fb', 0.4);
    pen.stroke(shape('M 22,46 L 48,15 L 602,15 L 628,46 L 602,77 L 48,77 Z'));
    pen.fillStyle = '#fbe7b8';
    for (const x of [42, 608]) pen.fill(spark(x, 46, 9));
  }),
  'storyUI/end.png': wordArt(520, 170, '未完待续', 96),
} satisfies Recipes;
