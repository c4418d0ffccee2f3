/** The login screen: a hill under the moon, with the game's name in the sky. */
import { shadowed, type Pen } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, lightRim } from '../draw/light';
import { heroes } from '../figures/people';
import { standing } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintBall } from './recipes/buttons';
import { drawEmoji, type Emoji } from './recipes/icons';
import { sparkle, write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { place } from './scenes';
import { bokeh } from './scenes/outdoors';

const sideButton = (emoji: Emoji, label: string): Recipe =>
  sketch(62, 84, pen => {
    paintBall(pen, 31, 31, 28);
    drawEmoji(pen, emoji, 31, 30, 36);
    write(pen, label, 31, 70, { size: 18, color: '#ffffff', edge: faded('#2a2850', 0.85) });
  });

/** The people under the moon, the rear ones first. */
const company = [
  { who: heroes[2], x: 856, top: 196, height: 760, mood: 'calm' },
  { who: heroes[3], x: 1240, top: 190, height: 770, mood: 'smile' },
  { who: heroes[0], x: 970, top: 160, height: 860, mood: 'smile' },
  { who: heroes[1], x: 1118, top: 214, height: 820, mood: 'happy' },
] as const;

/** Draws a person with moonlight from behind. The feet fade into the dark. */
function paintPerson(pen: Pen, { who, x, top, height, mood }: (typeof company)[number]): void {
  const width = Math.round(height * 0.676);
  const person = standing(who, { width, height, mood });
  lightRim(person, { alpha: 0.7, side: 1, width: 1.4 });
  const shade = person.getContext('2d');
  shade.resetTransform();
  shade.globalCompositeOperation = 'source-atop';
  shade.fillStyle = gradient(shade, [0, height * 0.25], [0, 720 - top], [faded('#32315a', 0), faded('#2a2959', 0.72)]);
  shade.fillRect(0, 0, width, height);
  shadowed(pen, { color: faded('#181636', 0.6), blur: 24, down: 6 }, () => pen.drawImage(person, x - width / 2, top));
}

function title(pen: Pen, x: number, y: number): void {
  shadowed(pen, { color: faded('#8f7df5', 0.9), blur: 34 }, () =>
    write(pen, 'Orvenna', x, y, {
      size: 138,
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
    const background = place('moonHill', { blur: 1.6 });
    const pen = background.getContext('2d');
    for (const each of company) paintPerson(pen, each);
    bokeh(pen, 30, [700, 420, 800, 300], { colors: ['#ffe2b8', '#cbc0fb', '#ffc4d4'], sizes: [4, 22], seed: 31, strength: 0.4 });
    title(pen, 486, 200); // far enough from the edge: a narrow screen cuts off 140 points on each side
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
