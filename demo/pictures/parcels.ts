/** Pictures of two choices in the stories: which parcel is odd, and whom to ask about the cat. */
import { newPen, shadowed, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { drawEmoji } from './recipes/icons';
import { write } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';
import { place } from './scenes';

const parcels = 'active_new/chapter6_to_10/express_problem';
const hospital = 'active_new/pet_hospital_choice';

/** The postman's list on a wooden board. */
const board = sketch(520, 490, pen => {
  const wooden: Box = [10, 8, 500, 472];
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 18, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [500, 480], ['#b98a68', '#8a5f58', '#6a4458']);
    pen.fill(roundRect(...wooden, 20));
  });
  pen.lineWidth = 2;
  pen.strokeStyle = gold(pen, wooden);
  pen.stroke(roundRect(...wooden, 20));
  pen.fillStyle = gradient(
    pen,
    [0, 26],
    [0, 470],
    ['#fffdf8', '#f6ecE4', '#e6d6d8'].map(color => color.toLowerCase()),
  );
  pen.fill(roundRect(26, 26, 468, 440, 8));
  pen.fillStyle = gradient(pen, [190, 0], [330, 0], ['#8f8ab8', '#f4f2ff', '#8f8ab8']);
  pen.fill(shape('M 190,34 L 196,12 Q 200,2 212,2 L 308,2 Q 320,2 324,12 L 330,34 Z'));
  write(pen, '到付 · 今日九件', 260, 58, { size: 25, font: fonts.serifBold, color: '#8a4a68' });
});

/** A line of the list, with a paper edge. */
const line = sketch(406, 92, pen => {
  const box: Box = [3, 2, 400, 86];
  pen.fillStyle = downwards(pen, box, ['#ffffff', '#fbf4f2', '#efe2e4']);
  pen.fill(roundRect(...box, 14));
  pen.lineWidth = 1.6;
  pen.strokeStyle = '#c9a8b0';
  pen.stroke(roundRect(...box, 14));
  pen.fillStyle = faded('#c0406a', 0.14);
  pen.fill(circle(360, 45, 27));
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#c0406a', 0.4);
  pen.stroke(circle(360, 45, 27));
  write(pen, '到付', 360, 46, { size: 19, font: fonts.serifBold, color: faded('#c0406a', 0.5) });
});

const sign = (glyph: Parameters<typeof drawEmoji>[1], title: string, says: string): Recipe =>
  sketch(390, 150, pen => {
    const box: Box = [6, 5, 378, 136];
    paintPlate(pen, roundRect(...box, 24), box, downwards(pen, box, ['#6a66a8', '#4a4782', '#34335c']));
    drawEmoji(pen, glyph, 76, 72, 84);
    write(pen, title, 140, 56, { size: 32, font: fonts.serifBold, color: '#ffffff', align: 'left' });
    write(pen, says, 140, 98, { size: 20, color: '#cbc0fb', align: 'left' });
  });

function waitingRoom(): Picture {
  const pen = newPen(1560, 720);
  pen.drawImage(place('clinic'), 0, 0);
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], [faded('#1d1b3d', 0.25), faded('#1d1b3d', 0.1), faded('#1d1b3d', 0.5)]);
  pen.fillRect(0, 0, 1560, 720);
  return pen.canvas;
}

export default {
  [`${parcels}/bg.png`]: board,
  [`${parcels}/img_item.png`]: line,
  [`${parcels}/img_icon.png`]: sketch(80, 76, pen => drawEmoji(pen, 'package', 40, 38, 72)),
  [`${hospital}/bg_1.jpg`]: waitingRoom,
  [`${hospital}/1.png`]: sketch(440, 96, pen => {
    shadowed(pen, { color: faded(colours.shadow, 0.8), blur: 12, down: 3 }, () =>
      write(pen, '先问谁？', 220, 48, { size: 58, font: fonts.brush, color: ['#ffffff', '#f1eaff', '#cbc0fb'] }),
    );
  }),
  [`${hospital}/choice_1.png`]: sign('identification-card', '问值班医生', '他记得每一只来过的猫'),
  [`${hospital}/choice_2.png`]: sign('smiling-cat-with-heart-eyes', '问候诊的猫', '它们什么都看见了'),
} satisfies Recipes;
