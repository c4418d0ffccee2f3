/** The login window: the hill under the moon, with the game's name in its sky. */
import { shadowed, type Pen } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintBall } from './recipes/buttons';
import { drawEmoji, type Emoji } from './recipes/icons';
import { sparkle, write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { place } from './scenes';

const sideButton = (emoji: Emoji, label: string): Recipe =>
  sketch(62, 84, pen => {
    paintBall(pen, 31, 31, 28);
    drawEmoji(pen, emoji, 31, 30, 36);
    write(pen, label, 31, 70, { size: 18, color: '#ffffff', edge: faded('#2a2850', 0.85) });
  });

function title(pen: Pen, x: number, y: number): void {
  shadowed(pen, { color: faded('#8f7df5', 0.9), blur: 34 }, () =>
    write(pen, 'Orvenna', x, y, {
      size: 150,
      font: fonts.serifBold,
      color: ['#ffffff', '#f1eaff', '#b3a2f5'],
      edge: faded('#32314a', 0.55),
    }),
  );
  pen.fillStyle = gradient(pen, [x - 290, 0], [x + 290, 0], [faded('#f4cd85', 0), '#fbe7b8', faded('#f4cd85', 0)]);
  pen.fillRect(x - 290, y + 86, 580, 2);
  pen.fill(spark(x, y + 87, 12));
  write(pen, '月光下，有人在等谜底', x, y + 126, {
    size: 32,
    font: fonts.serifBold,
    color: tones.goldLine.slice(0, 2),
    edge: faded(colours.shadow, 0.45),
  });
  sparkle(pen, x - 262, y - 62, 22, '#fff3d2');
  sparkle(pen, x + 286, y + 40, 15);
}

export default {
  'loginUI/bg.jpg': () => {
    const background = place('moonHill', { blur: 0.8 });
    title(background.getContext('2d'), 500, 190); // a narrow screen cuts 140 points from each side
    return background;
  },
  'loginUI/login_tips.png': sketch(560, 64, pen => {
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [560, 0],
      [
        [0, faded('#222042', 0)],
        [0.3, faded('#222042', 0.6)],
        [0.7, faded('#222042', 0.6)],
        [1, faded('#222042', 0)],
      ],
    );
    pen.fillRect(0, 8, 560, 48);
    write(pen, '点 击 屏 幕 ，走 进 故 事', 280, 33, { size: 28, font: fonts.serifBold, color: '#ffffff' });
    for (const x of [92, 468]) sparkle(pen, x, 32, 9, '#fff3d2');
  }),
  'loginUI/account.png': sideButton('identification-card', '账号'),
  'loginUI/announce.png': sideButton('megaphone', '公告'),
  'loginUI/service.png': sideButton('headphone', '客服'),
  'loginUI/protocal.png': sideButton('shield', '隐私'),
} satisfies Recipes;
