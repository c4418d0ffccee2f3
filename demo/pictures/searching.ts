/** Web pages on a screen: a search for somebody who understands cats, and the browser history of an old computer. */
import { newPen, picture, shadowed, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { sittingCat } from '../figures/cat';
import { drawPuppet } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { drawEmoji, type Emoji } from './recipes/icons';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';

const cat = 'active_new/cat_speak';
const computer = 'active_new/chapter6_to_10/computer_content';

// The search for an interpreter of cats

const page = (): ReturnType<typeof newPen> => {
  const pen = newPen(1560, 720);
  pen.fillStyle = gradient(pen, [0, 0], [700, 720], ['#fbf9ff', '#efeaff', '#e0d6f8']);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [1360, 90], 520, '#ffe2ee', 0.7);
  glow(pen, [120, 690], 420, '#d3dcff', 0.8);
  return pen;
};

const logo = (pen: Pen, x: number, y: number, size: number): void => {
  drawEmoji(pen, 'crescent-moon', x, y, size);
  write(pen, '月丘搜索', x + size * 0.8, y, { size: size * 0.62, font: fonts.serifBold, align: 'left', color: '#5d52a4' });
};

/** The upper edge of a browser, with or without text in its address field. */
const browser = (typed: string): Recipe =>
  sketch(1560, 121, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 121], ['#d9cffc', '#c3b5ee']);
    pen.fillRect(0, 0, 1560, 119);
    ['#f58fa8', '#ffd98a', '#9fd8b8'].forEach((color, i) => {
      pen.fillStyle = color;
      pen.fill(circle(188 + i * 30, 60, 9));
    });
    pen.fillStyle = faded('#ffffff', 0.92);
    pen.fill(roundRect(310, 32, 920, 56, 28));
    drawEmoji(pen, 'magnifying-glass-tilted-left', 346, 60, 28);
    write(pen, typed || '想找什么？', 378, 60, { size: 24, font: fonts.sans, align: 'left', color: typed ? colours.text : '#a1a0c8' });
  });

function field(pen: Pen, width: number, height: number): void {
  shadowed(pen, { color: faded('#4a3a98', 0.3), blur: 12, down: 4 }, () => {
    pen.fillStyle = '#ffffff';
    pen.fill(roundRect(8, 4, width - 16, height - 16, (height - 16) / 2));
  });
  pen.lineWidth = 2;
  pen.strokeStyle = '#b4a6ee';
  pen.stroke(roundRect(8, 4, width - 16, height - 16, (height - 16) / 2));
}

const results: readonly (readonly [glyph: Emoji, title: string, about: string])[] = [
  ['smiling-cat-with-heart-eyes', '猫语翻译（在线）', '把手机凑到猫嘴边。它说，我翻。准不准，看猫的心情。'],
  ['open-book', '《猫语入门》第一课：喵', '全书共一课。'],
  ['fish', '猫叫不停怎么办', '最佳答案：给它鱼。'],
];

// The history of the old computer

export const visits: readonly (readonly [day: string, time: string, what: string])[] = [
  ['七年前', '第二天 06:12', '怎样让一段录像一直重播'],
  ['七年前', '第二天 06:40', '录像 播完 自动 从头 不要黑屏'],
  ['七年前', '第二天 09:05', '猫粮 一次买七年'],
  ['七年前', '第二天 22:17', '没有人等的人会怎样'],
  ['七年前', '第二天 22:41', '码头 末班船 名单'],
  ['今天', '07:26', '门锁 改密码'],
];

export default {
  [`${cat}/blank_background.png`]: () => {
    const soft = newPen(780, 360);
    soft.drawImage(page().canvas, 0, 0, 780, 360);
    return soft.canvas;
  },
  [`${cat}/logo.png`]: sketch(420, 120, pen => logo(pen, 64, 60, 92)),
  [`${cat}/tool_nav_original.png`]: browser(''),
  [`${cat}/tool_nav_result.png`]: browser('猫语翻译'),
  [`${cat}/search_bar.png`]: sketch(714, 78, pen => {
    field(pen, 714, 78);
    drawEmoji(pen, 'magnifying-glass-tilted-left', 48, 35, 32);
    write(pen, '它到底想说什么？', 84, 35, { size: 25, font: fonts.sans, align: 'left', color: '#a1a0c8' });
  }),
  [`${cat}/search_history.png`]: sketch(712, 94, pen => {
    shadowed(pen, { color: faded('#4a3a98', 0.3), blur: 12, down: 4 }, () => {
      pen.fillStyle = '#ffffff';
      pen.fill(roundRect(8, 4, 696, 76, 18));
    });
    drawEmoji(pen, 'hourglass-not-done', 50, 42, 32);
    write(pen, '猫语翻译', 86, 42, { size: 27, align: 'left' });
    write(pen, '昨天也搜过', 676, 42, { size: 20, font: fonts.sans, align: 'right', color: '#a1a0c8' });
  }),
  [`${cat}/cat_speak_result.jpg`]: () => {
    const pen = newPen(1500, 600);
    pen.drawImage(page().canvas, 60, 120, 1500, 600, 0, 0, 1500, 600);
    results.forEach(([glyph, title, about], i) => {
      const [y, high] = [24 + i * 184, 164];
      shadowed(pen, { color: faded('#4a3a98', 0.24), blur: 10, down: 3 }, () => {
        pen.fillStyle = i ? faded('#ffffff', 0.8) : '#ffffff';
        pen.fill(roundRect(110, y, 1240, high, 20));
      });
      drawEmoji(pen, glyph, 196, y + high / 2, 84);
      write(pen, title, 274, y + 58, { size: 32, align: 'left', color: '#5d52a4' });
      write(pen, about, 274, y + 108, { size: 23, font: fonts.sans, align: 'left' });
    });
    return pen.canvas;
  },
  [`${cat}/cat_science.png`]: sketch(1440, 598, pen => {
    shadowed(pen, { color: faded('#4a3a98', 0.3), blur: 16, down: 5 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [1440, 590], ['#ffffff', '#f4efff', '#ffeaf2']);
      pen.fill(roundRect(90, 22, 1250, 546, 28));
    });
    glow(pen, [420, 350], 260, '#ffe2a0', 0.6);
    pen.save();
    pen.translate(420, 510);
    pen.scale(1.5, 1.5);
    drawPuppet(pen, sittingCat);
    pen.restore();
    write(pen, '猫语翻译', 900, 130, { size: 58, font: fonts.brush, color: '#5d52a4' });
    pen.fillStyle = gradient(pen, [700, 0], [1110, 0], ['#b5a2fa', '#8b76e4', '#6f5bd0']);
    pen.fill(roundRect(690, 196, 420, 88, 44));
    write(pen, '喵。', 900, 240, { size: 36, color: '#ffffff' });
    pen.fillStyle = '#a1a0c8';
    pen.fill(shape('M 880,312 L 920,312 L 900,338 Z'));
    write(pen, '正在听……', 900, 392, { size: 36 });
    write(pen, '请把手机凑到猫嘴边，别催它。', 900, 462, { size: 23, font: fonts.sans, color: '#8a86b4' });
  }),

  [`${computer}/img_brower.png`]: sketch(124, 146, pen => {
    shadowed(pen, { color: faded('#14132c', 0.7), blur: 12, down: 5 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [120, 110], ['#ffffff', '#d9cffc', '#9a86e8']);
      pen.fill(roundRect(10, 6, 104, 100, 26));
    });
    drawEmoji(pen, 'crescent-moon', 62, 55, 66);
    write(pen, '浏览器', 62, 126, { size: 21, color: '#ffffff', edge: '#2a2450' });
  }),
  [`${computer}/img_white.png`]: sketch(30, 30, pen => {
    pen.fillStyle = gradient(pen, [0, 8], [0, 22], ['#ffffff', '#f0ebff']);
    pen.fill(roundRect(0, 0, 30, 30, 6));
  }),
  [`${computer}/img_gaty.png`]: sketch(20, 60, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 60], ['#e6def8', '#d3c8f0']);
    pen.fillRect(0, 0, 20, 60);
  }),
  [`${computer}/img_beauty.png`]: sketch(36, 36, pen => drawEmoji(pen, 'crescent-moon', 18, 18, 34)),
  [`${computer}/img_history.png`]: sketch(40, 40, pen => {
    pen.lineCap = 'round';
    pen.lineWidth = 3.4;
    pen.strokeStyle = '#5d52a4';
    pen.stroke(circle(20, 20, 14));
    pen.stroke(shape('M 20,11 L 20,20 L 27,24'));
  }),
  [`${computer}/img_search.png`]: sketch(813, 78, pen => {
    field(pen, 813, 78);
    drawEmoji(pen, 'magnifying-glass-tilted-left', 48, 35, 32);
  }),
  [`${computer}/img_ring.png`]: () =>
    picture(90, 90, pen => {
      pen.fillStyle = '#5396fc';
      for (let i = 0; i < 8; i++) {
        const angle = (i / 8) * Math.PI * 2;
        pen.fill(circle(45 + Math.cos(angle) * 32, 45 + Math.sin(angle) * 32, 3 + (i / 7) * 4));
      }
    }),
  [`${computer}/img_net.png`]: sketch(1278, 588, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 588], ['#faf8ff', '#f1edfb']);
    pen.fill(roundRect(0, 0, 1278, 588, 16));
    visits.forEach(([day, time, what], i) => {
      const y = 50 + i * 95;
      pen.fillStyle = i % 2 ? faded('#cbc0fb', 0.16) : faded('#ffffff', 0.9);
      pen.fill(roundRect(18, y - 40, 1242, 82, 12));
      write(pen, day, 52, y, { size: 23, align: 'left', color: i === visits.length - 1 ? '#c0406a' : '#7a6fc0' });
      write(pen, time, 150, y, { size: 23, font: fonts.sans, align: 'left', color: '#8a86b4' });
      write(pen, what, 380, y, { size: 29, font: fonts.sans, align: 'left' });
    });
  }),
} satisfies Recipes;
