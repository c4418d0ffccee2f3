/** Speech bubbles of the cat for the tutorials, by the numbers of the tutorial and its step. */
import { newPen, shadowed, type Pen, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle } from '../draw/curves';
import { fonts } from '../draw/fonts';
import type { Recipe, Recipes } from '../pack/recipe';
import { write } from './recipes/letters';
import { paintPaper } from './recipes/panels';
import { downwards, gold } from './recipes/sketch';
import { cat, cats } from './scenes/things';

/**
 * Keyed by tutorial number, then by step number; both end up in the file name, so changing a key
 * renames its picture. Steps may be left out: a missing number simply yields no recipe. The line
 * breaks are placed by hand because bubble splits only at them, so a long line widens the picture
 * instead of wrapping.
 */
const words: Record<number, Record<number, string>> = {
  2: {
    1: '攒够星星，就能\n在这里领奖励',
    2: '点开看看，是谁的誓约卡？',
    5: '委托会考验这几种能力',
    6: '推荐角色的誓约卡，\n能力会有加成',
    7: '选一张誓约卡，\n让他陪你一起去',
    8: '准备好了，就出发吧！',
  },
  7: {
    1: '先回去一下，\n有人在等你',
    3: '点这里，就能见到他',
    4: '敲敲风铃，\n他会转过来看你',
    5: '好感提升，有礼物可以领',
    7: '送一份礼物给他吧',
    8: '选这份，他会喜欢的',
    10: '每天能送的礼物有限，\n要想好再送哦',
    12: '他的故事，\n从这里开始读',
  },
  8: { 3: '集齐这些材料，\n就能换上新衣服', 7: '材料可以在\n这类委托里找到' },
  9: { 4: '用这些材料，\n让誓约卡升星', 5: '升星之后，\n能听到他的悄悄话', 9: '升星材料在\n这类委托里' },
  14: {
    2: '两份小心意，\n可以合成一份大心意',
    3: '先挑一件想合成的礼物',
    4: '点这里开始合成',
    5: '稀有的礼物\n在这一页',
    6: '再挑一件看看',
    7: '这一次准能成功，\n以后可以放上心意券',
    12: '心意券可以在\n这类委托里得到',
  },
  15: { 1: '星星够了，\n快来领奖励', 3: '带着月丘石，\n回家许个愿', 6: '对着月亮许愿，\n看看谁会来', 7: '他的誓约卡\n都收在这里' },
  27: {
    1: '花盆里长的是月丘草，\n可以换好吃的',
    2: '点一下，把草收起来',
    3: '肚子饿了，喵。',
    4: '我想吃这个！',
    6: '喂给我，喂给我！',
    7: '吃饱了，\n回阳台玩一会儿',
    8: '可以摸摸我的头哦',
    9: '嗯……再摸一下下',
    11: '心情好的时候，\n我会带更多东西回来',
    12: '想让我出门探险，\n就来这里',
  },
  28: { 1: '是他打来的电话，\n快接起来' },
  29: { 1: '点这里接听' },
  31: { 1: '联系人：换他的头像', 2: '电话：听听他的声音', 3: '信息：和他聊聊天', 4: '纪念簿：一起的日子' },
  33: {
    1: '有人送来了委托，\n先回去看看',
    4: '选一张誓约卡，\n让它变得更强',
    5: '想让他变强的时候，\n点梦羽，再点“升级”',
    8: '点这里，\n看看有哪些委托',
    9: '从第一类委托开始吧',
    10: '就是这件案子！',
  },
  34: { 1: '更多通话在这里' },
  35: { 1: '想听哪一段，\n就点哪一段' },
  36: { 1: '更多短信在这里' },
  37: { 1: '想读哪一段，\n就点哪一段' },
};

/** Tutorials for the phone, which is held upright. Their pictures are turned. */
const onPhone = new Set([29, 31, 34, 35, 36, 37]);

/**
 * A side that is left out counts as 0 through the defaults in bubble.
 */
interface Sides {
  left?: number;
  right?: number;
  top?: number;
}

/** Empty space beside some bubbles, in points. The game would place them over what they explain. */
const beside: Partial<Record<string, Sides>> = {
  '7_10': { top: 26 },
  '7_12': { left: 30 },
  '14_12': { left: 220 },
  '27_8': { right: 230 },
  '27_9': { right: 860 },
  '33_10': { left: 76 },
};

/**
 * Used both for measuring and for writing; if the two differed, the paper would no longer fit its
 * text.
 */
const size = 25;

/**
 * The canvas grows with the text. Two lines need 2 * 36 + 44 = 116 points of height; one line
 * would need 80 and is raised to 96, which keeps room for the cat's disc of 80.
 */
function bubble(text: string, { left = 0, right = 0, top = 0 }: Sides = {}): Picture {
  const lines = text.split('\n');
  // The width of the text has to be known before the real canvas can be made, so a tiny pen serves
  // for measuring alone.
  const measure = newPen(1, 1);
  measure.font = `${size}px ${fonts.sansBold}`;
  // The 150 points are the 102 before the text, where the cat sits, and 48 after its longest line.
  const width = Math.ceil(Math.max(...lines.map(line => measure.measureText(line).width))) + 150;
  const height = Math.max(96, lines.length * 36 + 44);
  const pen = newPen(left + width + right, top + height);
  pen.translate(left, top);
  paintPaper(pen, [40, 8, width - 48, height - 18], 22);
  paintCat(pen, 44, height / 2);
  // Spreads the lines evenly about the middle: a single line gets an offset of 0, two lines get
  // -18 and +18.
  lines.forEach((line, i) => write(pen, line, 102, height / 2 + (i - (lines.length - 1) / 2) * 36, { size, align: 'left' }));
  return pen.canvas;
}

function paintCat(pen: Pen, x: number, y: number): void {
  shadowed(pen, { color: faded(colours.shadow, 0.4), blur: 5, down: 2 }, () => {
    pen.fillStyle = downwards(pen, [x - 40, y - 40, 80, 80], ['#d9cfff', '#9787ec']);
    pen.fill(circle(x, y, 40));
  });
  // The clip lasts until the pen is restored. The gold rim has to come after that, since it
  // reaches to 40.5 and would lose its outer edge at 40.
  pen.save();
  pen.clip(circle(x, y, 40));
  cat(pen, x, y + 64, 0.56, cats.white);
  pen.restore();
  pen.lineWidth = 3;
  pen.strokeStyle = gold(pen, [x - 40, y - 40, 80, 80]);
  pen.stroke(circle(x, y, 39));
}

/** Turns a picture so that it reads from bottom to top. */
function upright(picture: Picture): Picture {
  // Width and height change places. With the shift and the quarter turn a point (x, y) lands at
  // (y, width - x), so the beginning of a line comes to the bottom. Without the shift everything
  // would fall above the canvas.
  const pen = newPen(picture.height, picture.width);
  pen.translate(0, picture.width);
  pen.rotate(-Math.PI / 2);
  pen.drawImage(picture, 0, 0);
  return pen.canvas;
}

/**
 * Each value is a function, so nothing is drawn until a recipe is called. The keys of words arrive
 * as strings, hence the conversion before asking onPhone. Bubbles for the phone are made without
 * the extra space of beside.
 */
export default Object.fromEntries(
  Object.entries(words).flatMap(([guide, steps]) =>
    Object.entries(steps).map(([step, text]): [string, Recipe] => [
      `res/image/ch_CN/help/${guide}/title_${step}.png`,
      () => (onPhone.has(Number(guide)) ? upright(bubble(text)) : bubble(text, beside[`${guide}_${step}`])),
    ]),
  ),
) satisfies Recipes;
