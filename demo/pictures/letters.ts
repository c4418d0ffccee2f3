/** Pictures of messages that the heroine reads on other people's screens: mails, and a chat. */
import { clipped, newPen, shadowed, type Pen, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, crescent, ellipse, paw, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient, roundGradient } from '../draw/light';
import { heroines } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { drawEmoji } from './recipes/icons';
import { write } from './recipes/letters';
import { paintPhone, paper } from './recipes/phoneScreen';
import { gold, sketch, type Box } from './recipes/sketch';
import { bubble } from './recipes/thread';

/**
 * Draws two sets of pictures: a phone, a letter, a notice and message bubbles for the mails, and a
 * window with numbered bubbles for the chat. Messages of both sets go through by(), which sets a
 * bubble from the thread recipes beside a round portrait of its writer. The portraits are Face
 * functions that draw around the origin, and by() moves and clips the pen for them. The chat
 * bubbles get their file numbers from their order in said.
 */
const mail = 'active_new/email_reply';
const chat = 'active_new/chapter6_to_10/chat_content';

// The mails

/** The heroine's phone, with an empty page below a coloured head. */
const phone = sketch(646, 720, pen =>
  paintPhone(pen, [30, 8, 586, 702], (width, height) => {
    // The paper has to come first, since the coloured head and its glow are painted over its top
    // 118 pixels.
    paper(pen, width, height);
    pen.fillStyle = gradient(pen, [0, 0], [width, 0], ['#d9cffc', '#f6d9ea']);
    pen.fillRect(0, 0, width, 118);
    glow(pen, [width * 0.9, 20], 130, '#ffffff', 0.6);
  }),
);

/** The mail of the heroine: a lawyer's letter. */
const letter = sketch(557, 669, pen => {
  // The sheet covers x 44 to 514 and y 136 to 588. Its middle, 44 + 235 = 279, is the x of the
  // title, and the note that the mail was sent stands below the sheet at y 612.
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
  pen.fillStyle = faded('#6a4a58', 0.55);
  // The paw print takes the place of the client's name, on the line that ends with a colon,
  // because the client in this letter is the cat.
  pen.fill(paw(204, 538, 50));
  write(pen, '已发送', 462, 612, { size: 19, font: fonts.sans, color: '#7a6fc0' });
});

const news = sketch(470, 128, pen => {
  // The plate ends at y 115 of 128, which leaves room below for the blurred shadow.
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

// The profile pictures of the writers

type Face = (pen: Pen) => void;

/**
 * A Face draws around 0, 0 and must fill the circle of radius 28 to which by() clips it. The
 * square from -30 to 30 does so with a little to spare.
 */
const litchi: Face = pen => {
  pen.fillStyle = gradient(pen, [-26, -26], [26, 26], ['#ffe0e6', '#f4a8bc']);
  pen.fillRect(-30, -30, 60, 60);
  pen.fillStyle = roundGradient(pen, [-6, -6], 28, ['#f58a9a', '#d8485e', '#a82c48']);
  pen.fill(circle(0, 3, 19));
  pen.fillStyle = faded('#ffb8c0', 0.8);
  for (const [x, y] of [
    [-9, -6],
    [2, -9],
    [-12, 5],
    [-2, 2],
  ] as const)
    pen.fill(circle(x, y, 1.8));
  pen.fillStyle = '#fffaf4';
  pen.fill(shape('M 3,21 Q 19,18 19,0 Q 10,-4 2,4 Q -2,12 3,21 Z'));
  pen.fillStyle = '#6a9a58';
  pen.fill(shape('M -2,-15 Q 4,-27 14,-22 Q 10,-13 -2,-15 Z'));
};

/** The profile picture with a bowl. */
const bowl: Face = pen => {
  pen.fillStyle = gradient(pen, [-26, -26], [26, 26], ['#4a4a90', '#23245a']);
  pen.fillRect(-30, -30, 60, 60);
  pen.fillStyle = '#fff3cf';
  pen.fill(crescent(12, -13, 6));
  pen.fillStyle = gradient(pen, [-20, 0], [20, 0], ['#ffffff', '#c9c0e6']);
  pen.fill(shape('M -21,0 L 21,0 Q 17,19 8,20 L -8,20 Q -17,19 -21,0 Z'));
  pen.fillStyle = '#4a78d8';
  pen.fill(ellipse(0, 0, 21, 4.4));
  pen.fillStyle = '#e8e2f6';
  // This smaller ellipse sits 0.6 lower than the blue one, so the blue rim stays 2.4 wide at the
  // back, 1.2 at the front and 4 at the sides.
  pen.fill(ellipse(0, 0.6, 17, 2.6));
};

/**
 * The portrait is made at 120 and drawn at 58, from -29 to 29, so it reaches one pixel past the
 * clipping circle and leaves no gap.
 */
const her: Face = pen => pen.drawImage(roundPortrait(heroines[0], { size: 120 }), -29, -29, 58, 58);

/**
 * The width of the column that by() adds for the portrait. The given width of a message includes
 * it, and so does EDGE.
 */
const FACE = 60;

/** A message beside the profile picture of its writer. */
const by = (who: Face, says: string, { width = 0, ...more }: { width?: number; height?: number; size?: number } = {}): Recipe => {
  // The side is chosen by comparing the function itself, so only the constant her puts the
  // portrait on the right. Another function that draws the same face would be placed on the left.
  const isHers = who === her;
  return () => {
    // The bubble is drawn first because its size sets the size of the canvas. A width of 420
    // leaves 360 for the bubble, while a width of 0 is passed on as 0 and does not become -60.
    const words = (bubble(says, { ...more, isHers, width: width && width - FACE }) as () => Picture)();
    const pen = newPen(words.width + FACE, words.height);
    pen.drawImage(words, isHers ? 0 : FACE, 0);
    // The centre of the portrait is 30 from the outer edge and 36 from the top. With its ring it
    // reaches down to y 65, so a lower bubble would cut it off.
    pen.translate(isHers ? words.width + FACE / 2 : FACE / 2, 36);
    clipped(pen, circle(0, 0, 28), () => who(pen));
    // The ring is stroked after the clipping has ended. Inside it, the outer half of the line
    // would be lost.
    pen.lineWidth = 2;
    pen.strokeStyle = '#ffffff';
    pen.stroke(circle(0, 0, 28));
    return pen.canvas;
  };
};

const auto = '自动回复：\n我去坐船，明天回来！';

// The chat. The heroine's messages end at the same right edge.

const EDGE = 1110 + FACE;
/**
 * A message with an x is hers, and its width is EDGE - x: for 933 that is 1170 - 933 = 237, of
 * which the bubble gets 177. Without an x the writer is the bowl and the width is 0; an x of 0
 * would count as missing too. The position gives the file name, so a message put in between
 * renumbers those after it. The list fills 1 to 14, and a fifteenth entry would be replaced by
 * away, which takes the path of 15 later in the export.
 */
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

/** The note that the account's owner is away. */
const away = sketch(448, 74, pen => {
  pen.fillStyle = faded('#4a4782', 0.16);
  // The radius of 31 is half of the height of 62, which makes both ends fully round.
  pen.fill(roundRect(0, 4, 448, 62, 31));
  write(pen, '上夜班。碗放着，我来洗。', 224, 35, { size: 26, font: fonts.sans, color: '#6a6496' });
});

/** The window of the chat, as large as the old screen. */
const windowFrame = sketch(1220, 634, pen => {
  const frame: Box = [6, 2, 1208, 624];
  shadowed(pen, { color: faded(colours.shadow, 0.9), blur: 22, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [1220, 634], ['#6a64a0', '#37335f', '#1f1c40']);
    pen.fill(roundRect(...frame, 24));
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = gold(pen, frame);
  pen.stroke(roundRect(...frame, 24));
  // The clip keeps a dark border of the frame visible and rounds the corners of the content, so
  // the fills below can simply start at 0, 0.
  clipped(pen, roundRect(20, 16, 1180, 594, 14), () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 634], ['#f6f2ff', '#e9e2fb', '#d3c9f2']);
    pen.fillRect(0, 0, 1220, 634);
    pen.fillStyle = gradient(pen, [0, 16], [0, 104], ['#dcd2f8', '#c6b9ef']);
    pen.fillRect(0, 0, 1220, 104);
    // The dots stand at x 52, 80 and 108. Their y of 60 is the middle of the visible head, which
    // runs from 16 to 104.
    ['#f58fa8', '#ffd98a', '#9fd8b8'].forEach((color, i) => {
      pen.fillStyle = color;
      pen.fill(circle(52 + i * 28, 60, 8));
    });
    // The slanted sheen comes last so that it lies over the head and the dots as well, like a
    // reflection on glass. It is see-through throughout and fades out to the right.
    pen.fillStyle = gradient(pen, [0, 0], [700, 634], [faded('#ffffff', 0.4), faded('#ffffff', 0.06), faded('#ffffff', 0)]);
    pen.fill(shape('M 0,0 L 560,0 L 250,634 L 0,634 Z'));
  });
});

export default {
  [`${mail}/bg.png`]: phone,
  [`${mail}/gs.png`]: letter,
  [`${mail}/alert.png`]: news,
  [`${mail}/a1.png`]: by(litchi, auto, { width: 420, height: 156, size: 26 }),
  [`${mail}/u1.png`]: by(her, '请问猫的工钱怎么算？', { width: 410, height: 116, size: 26 }),
  [`${mail}/a2.png`]: by(litchi, auto, { width: 420, height: 156, size: 26 }),
  [`${mail}/u2.png`]: by(her, '你是自动回复吗？', { width: 410, height: 112, size: 26 }),
  [`${mail}/a3.png`]: by(litchi, '自动回复：是呀！', { width: 420, height: 116, size: 26 }),
  [`${mail}/a4.png`]: by(litchi, '急事找小满。\n她凶，别怕。\n\n猫粮在第二格，\n她老放错。', { width: 420, height: 326, size: 26 }),
  [`${mail}/u3.png`]: by(her, '谢谢。也祝你明天回来。', { width: 410, height: 116, size: 26 }),

  [`${chat}/chat_kuang.png`]: windowFrame,
  ...Object.fromEntries(
    said.map(([says, x], i): [string, Recipe] => [`${chat}/${i + 1}.png`, by(x ? her : bowl, says, { width: x ? EDGE - x : 0 })]),
  ),
  [`${chat}/15.png`]: away,
} satisfies Recipes;
