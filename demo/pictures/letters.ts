/** What she reads on other people's screens: mails, a chat at night, a photo on a phone. */
import { clipped, newPen, picture, shadowed, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { once } from '../draw/once';
import type { Recipe, Recipes } from '../pack/recipe';
import { desk } from './recipes/desk';
import { drawEmoji } from './recipes/icons';
import { write } from './recipes/letters';
import { dusk, paintPhone, paper } from './recipes/phoneScreen';
import { gold, sketch, type Box } from './recipes/sketch';
import { bubble } from './recipes/thread';
import { place } from './scenes';

const mail = 'active_new/email_reply';
const chat = 'active_new/chapter6_to_10/chat_content';
const photo = 'active_new/chapter6_to_10/take_photo';

const table = once(() => {
  const pen = newPen(1560, 720);
  pen.filter = 'blur(3px)';
  pen.drawImage(desk(), 0, 0);
  pen.filter = 'none';
  pen.fillStyle = faded('#14132c', 0.24);
  pen.fillRect(0, 0, 1560, 720);
  return pen.canvas;
});

// Mails

function paw(pen: Pen, x: number, y: number, size: number): void {
  pen.fillStyle = faded('#6a4a58', 0.55);
  pen.fill(ellipse(x, y, size, size * 0.8));
  for (const [dx, dy] of [
    [-1.1, -0.8],
    [-0.4, -1.35],
    [0.45, -1.35],
    [1.1, -0.8],
  ] as const)
    pen.fill(circle(x + dx * size, y + dy * size, size * 0.36));
}

/** What she has sent: a lawyer's letter, and the client has signed it. */
const letter = sketch(557, 669, pen => {
  const sheet: Box = [44, 136, 470, 452];
  shadowed(pen, { color: faded('#2a2450', 0.35), blur: 10, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [0, 130], [0, 590], ['#ffffff', '#fbf6ee', '#efe6e4']);
    pen.fill(roundRect(...sheet, 10));
  });
  write(pen, '收件人：荔枝丸子', 74, 172, { size: 22, font: fonts.sans, align: 'left', color: '#8a86b4' });
  write(pen, '律　师　函', 279, 232, { size: 38, font: fonts.serifBold });
  ['兹有猫一只，受雇于贵直播间，', '出镜七年，全年无休。', '工钱未付。餐费另议。', '请于三日内来函说明。'].forEach((line, i) =>
    write(pen, line, 82, 296 + i * 44, { size: 25, font: fonts.sans, align: 'left' }),
  );
  write(pen, '代理人：林知远', 82, 498, { size: 21, font: fonts.sans, align: 'left', color: '#8a86b4' });
  write(pen, '当事人：', 82, 540, { size: 21, font: fonts.sans, align: 'left', color: '#8a86b4' });
  paw(pen, 204, 546, 17);
  write(pen, '已发送', 462, 612, { size: 19, font: fonts.sans, color: '#7a6fc0' });
});

const news = sketch(470, 128, pen => {
  const plate: Box = [8, 5, 454, 110];
  shadowed(pen, { color: faded('#14132c', 0.7), blur: 16, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [470, 120], ['#ffffff', '#f1ecff', '#d9cff6']);
    pen.fill(roundRect(...plate, 24));
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = gold(pen, plate);
  pen.stroke(roundRect(...plate, 24));
  drawEmoji(pen, 'love-letter', 66, 60, 66);
  write(pen, '新邮件', 116, 42, { size: 21, font: fonts.sans, align: 'left', color: '#8a86b4' });
  write(pen, '荔枝丸子', 116, 78, { size: 29, align: 'left' });
  pen.fillStyle = '#f0527a';
  pen.fill(circle(430, 36, 9));
});

const auto = '自动回复：\n我去坐船，明天回来！';

// The chat. Hers end at the same edge.

const EDGE = 1110;
const said: readonly (readonly [says: string, x?: number])[] = [
  ['别关。'],
  ['你是谁？', 933],
  ['房管。'],
  ['荔枝丸子呢？她的直播播了七年。', 566],
  ['出门了。明天回来。'],
  ['七年了。', 855],
  ['明天回来。'],
  ['我们知道那条船。', 734],
  ['你也有人在上面？'],
  ['有。', 894],
  ['那你懂。'],
  ['打赏的钱呢？', 894],
  ['一分没动。卡在碗底下。'],
  ['你在哪儿？', 840],
];

/** She is out, and so is the owner of the account: this is what stays. */
const away = sketch(448, 74, pen => {
  pen.fillStyle = faded('#4a4782', 0.16);
  pen.fill(roundRect(0, 4, 448, 62, 31));
  write(pen, '上夜班。碗放着，我来洗。', 224, 35, { size: 26, font: fonts.sans, color: '#6a6496' });
});

const windowFrame = sketch(1220, 634, pen => {
  const frame: Box = [8, 4, 1204, 618];
  shadowed(pen, { color: faded(colours.shadow, 0.85), blur: 22, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 634], ['#f6f2ff', '#e9e2fb', '#d3c9f2']);
    pen.fill(roundRect(...frame, 24));
  });
  clipped(pen, roundRect(...frame, 24), () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 100], ['#dcd2f8', '#c6b9ef']);
    pen.fillRect(0, 0, 1220, 100);
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = gold(pen, frame);
  pen.stroke(roundRect(...frame, 24));
});

// The photo

const inPhone: Recipe = sketch(380, 690, pen =>
  paintPhone(pen, [8, 4, 364, 676], (width, height) => {
    dusk(pen, width, height);
    clipped(pen, roundRect(14, 66, width - 28, 436, 16), () => pen.drawImage(place('harbour'), 560, 0, 520, 720, 14, 66, width - 28, 436));
    write(pen, '二十二点四十一分', width / 2, 40, { size: 20, font: fonts.sans, color: '#ffffff' });
    write(pen, '她跑过去了。', width / 2, 540, { size: 24, font: fonts.sans, color: '#ffffff' });
  }),
);

export default {
  [`${mail}/bg.png`]: () => {
    const pen = newPen(1560, 720);
    pen.drawImage(table(), 0, 0);
    paintPhone(pen, [488, 8, 586, 702], (width, height) => {
      paper(pen, width, height);
      pen.fillStyle = gradient(pen, [0, 0], [width, 0], ['#d9cffc', '#f6d9ea']);
      pen.fillRect(0, 0, width, 118);
      glow(pen, [width * 0.9, 20], 130, '#ffffff', 0.6);
    });
    return pen.canvas;
  },
  [`${mail}/gs.png`]: letter,
  [`${mail}/alert.png`]: news,
  [`${mail}/a1.png`]: bubble(auto, { width: 400, height: 156, size: 26 }),
  [`${mail}/u1.png`]: bubble('请问猫的工钱怎么算？', { width: 410, height: 116, size: 26, isHers: true }),
  [`${mail}/a2.png`]: bubble(auto, { width: 400, height: 156, size: 26 }),
  [`${mail}/u2.png`]: bubble('你是自动回复吗？', { width: 410, height: 112, size: 26, isHers: true }),
  [`${mail}/a3.png`]: bubble('自动回复：是呀！', { width: 400, height: 116, size: 26 }),
  [`${mail}/a4.png`]: bubble('自动回复：\n急事找小满。\n她凶，别怕。\n\n猫粮在第二格，\n她老放错。', { width: 400, height: 326, size: 26 }),
  [`${mail}/u3.png`]: bubble('谢谢。也祝你明天回来。', { width: 410, height: 116, size: 26, isHers: true }),

  [`${chat}/chat_kuang.png`]: windowFrame,
  ...Object.fromEntries(
    said.map(([says, x], i): [string, Recipe] => [`${chat}/${i + 1}.png`, bubble(says, x ? { isHers: true, width: EDGE - x } : {})]),
  ),
  [`${chat}/15.png`]: away,

  [`${photo}/img_bg.png`]: () => table(),
  [`${photo}/img_phone.png`]: inPhone,
  [`${photo}/btn_home.png`]: () =>
    picture(76, 76, pen => {
      pen.fillStyle = faded('#ffffff', 0.9);
      pen.fill(circle(38, 38, 30));
      pen.lineWidth = 3;
      pen.strokeStyle = '#8f7df5';
      pen.stroke(circle(38, 38, 33));
      pen.fillStyle = '#5d52a4';
      pen.fill(shape('M 38,22 L 56,38 L 50,38 L 50,53 L 26,53 L 26,38 L 20,38 Z'));
    }),
} satisfies Recipes;
