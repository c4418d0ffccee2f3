/** Ringing phones and the messages on them, for the calls and chats of the stories. */
import { clipped, picture, shadowed, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient, roundGradient } from '../draw/light';
import { heroes } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { drawEmoji } from './recipes/icons';
import { write } from './recipes/letters';
import { addressee, chatPhone, dusk, message, offer, paintPhone, sendBar, tray, typing } from './recipes/phoneScreen';
import { sketch } from './recipes/sketch';

/** Draws a handset, turned upwards for answering. */
function handset(pen: Pen, x: number, y: number, size: number): void {
  // The outline is drawn around its own origin, so moving the pen first makes x and y the centre
  // for both the turn and the size. The pen is restored so that later drawing is not tilted.
  pen.save();
  pen.translate(x, y);
  // Nearly 45 degrees. A negative angle turns counterclockwise, as y points down on a canvas.
  pen.rotate(-0.78);
  pen.scale(size, size);
  pen.fillStyle = '#ffffff';
  pen.fill(shape('M -16,4 C -16,-10 16,-10 16,4 L 8,7 C 6,5 6,2 6,0 C 2,-1.5 -2,-1.5 -6,0 C -6,2 -6,5 -8,7 Z'));
  pen.restore();
}

/** A phone with the caller's name and picture, and room for the button at the lower edge. */
const ringing = (name: string, face: (pen: Pen, x: number, y: number, radius: number) => void): Recipe =>
  sketch(390, 700, pen =>
    paintPhone(pen, [8, 4, 374, 686], (width, height) => {
      // The background goes first because everything after it is laid on top. Positions across the
      // screen are derived from the width handed in, so the name, the picture and the strip stay
      // centred if the phone's frame changes.
      dusk(pen, width, height);
      write(pen, name, width / 2, 98, { size: 42, font: fonts.serifBold, color: '#ffffff' });
      write(pen, '来电 · · ·', width / 2, 146, { size: 20, color: '#dcd6ff' });
      const [x, y, radius] = [width / 2, 310, 92];
      // Two pale rings around the portrait. The wider one comes first with an opacity of 0.42 -
      // 0.3 = 0.12, then the narrower one with 0.168 on top of it, so the light grows towards the
      // face.
      for (const reach of [1.5, 1.26]) {
        pen.fillStyle = faded('#ffffff', 0.42 - reach * 0.2);
        pen.fill(circle(x, y, radius * reach));
      }
      // A ground for faces that do not fill the circle, such as the emoji used for the call from
      // home.
      pen.fillStyle = '#3d3a78';
      pen.fill(circle(x, y, radius));
      // Whatever the face draws is cut to the circle. The golden rim is stroked afterwards and
      // hides the cut edge.
      clipped(pen, circle(x, y, radius), () => face(pen, x, y, radius));
      pen.lineWidth = 4;
      pen.strokeStyle = gradient(pen, [x - radius, y - radius], [x + radius, y + radius], ['#fff3d2', '#d8b273', '#fbe7b8']);
      pen.stroke(circle(x, y, radius));
      // The empty strip along which the button belongs. Its corner radius of 41 is half its height
      // of 82, which makes the ends half circles; fill and outline must keep the same numbers.
      pen.fillStyle = faded('#1a1838', 0.46);
      pen.fill(roundRect(18, 502, width - 36, 82, 41));
      pen.lineWidth = 1.6;
      pen.strokeStyle = faded('#ffffff', 0.5);
      pen.stroke(roundRect(18, 502, width - 36, 82, 41));
    }),
  );

/**
 * Takes the hero's number counted from 1, while the list counts from 0. The number must have an
 * entry in heroes, as the assertion hides a missing one from the type check. The portrait is made
 * at 200 points and fitted into the square around the circle, 184 points for a radius of 92.
 */
const hero =
  (number: number) =>
  (pen: Pen, x: number, y: number, radius: number): void =>
    pen.drawImage(roundPortrait(heroes[number - 1]!, { size: 200, mood: 'smile' }), x - radius, y - radius, 2 * radius, 2 * radius);

/**
 * Folders of the pictures for calls and chats. They are part of each key below, so a change here
 * moves a whole group of files.
 */
const ring = 'activeUI/slidePhone';
const missed = 'activeUI/missedCall';
const chat = 'activeUI/sendMessage';

/** Pictures of messages by their names: the heroine's, the hero's, and the answers to choose from. */
const written = (folder: string, words: Readonly<Record<string, string>>): Recipes =>
  Object.fromEntries(
    Object.entries(words).map(([name, text]): [string, Recipe] => [
      `${folder}/${name}.png`,
      name.startsWith('choose') ? offer(text) : message(text, /^(mess|wo)/.test(name)),
    ]),
  );

/** Places a message within a chat from the tables: the heroine's at the right edge, the hero's at the left one. */
function placed(text: string, isHers: boolean): Picture {
  // The recipe is called at once because the size of the finished bubble decides where it goes.
  const bubble = message(text, isHers)() as Picture;
  // The strip is 332 wide whatever the bubble measures. A bubble of 200 points from her starts at
  // 132 and ends flush with the right edge, while his starts at 16. A bubble wider than 332 would
  // be cut at one side.
  return picture(332, bubble.height, pen => pen.drawImage(bubble, isHers ? 332 - bubble.width : 16, 0));
}

/**
 * The order of the two entries matches the parameters of placed, which lets conversation spread a
 * message straight into the call.
 */
type Said = readonly [text: string, isHers: boolean];

/** Draws messages below each other, as far apart as the game places new ones. */
function conversation(messages: readonly Said[]): Picture {
  // Needs at least one message: the height is taken from the last bubble, and an empty list has
  // none.
  const bubbles = messages.map(each => placed(...each));
  // Each top is 8 plus the heights of all bubbles before it, with 20 points of space after each.
  // Heights of 40, 60 and 50 give the tops 8, 68 and 148. The picture then ends directly at the
  // lower edge of the last bubble, here at 198.
  const tops = bubbles.map((_, i) => 8 + bubbles.slice(0, i).reduce((sum, { height }) => sum + height + 20, 0));
  return picture(332, tops.at(-1)! + bubbles.at(-1)!.height, pen => bubbles.forEach((bubble, i) => pen.drawImage(bubble, 0, tops[i]!)));
}

/** The head of a chat from the tables: the name of the hero, and below it what has been written before the chat opens. */
const chatWith =
  (name: string, earlier: readonly Said[]): Recipe =>
  () => {
    // Drawn first, because its height decides how tall the whole picture becomes below the 41
    // points of the head.
    const written = conversation(earlier);
    return picture(322, 41 + written.height, pen => {
      pen.drawImage(addressee(name)() as Picture, 0, 0);
      // The shift to the left takes away the margin of 16 that placed leaves before his messages,
      // so they begin at the very edge. Hers, which end at 332, now end at 316 and leave 6 points
      // free within the width of 322.
      pen.drawImage(written, -16, 41);
    });
  };

/** The first new message of a chat. The empty space above it keeps the earlier ones free. */
const below =
  (earlier: readonly Said[], text: string): Recipe =>
  () => {
    // The earlier messages are laid out again only to learn their height. Adding 20 to it puts the
    // new message exactly where conversation would have placed the next one, so the spacing here
    // and there must stay equal. The text is always hers, hence the fixed true.
    const [{ height }, next] = [conversation(earlier), placed(text, true)];
    return picture(332, height + 20 + next.height, pen => pen.drawImage(next, 0, height + 20));
  };

/** What stands in the two chats with 秦朔 when they open, and for each reply what he answers. */
const chatsWithQin: readonly { earlier: readonly Said[]; replies: Readonly<Record<string, readonly [string, ...string[]]>> }[] = [
  {
    earlier: [
      ['那张空白的笔录，是谁的？', true],
      ['你吃东西没有', false],
    ],
    replies: { who: ['先回答我', '一个小姑娘'], ate: ['吃了。是谁的', '骗人', '一个小姑娘'] },
  },
  {
    earlier: [['一个小姑娘', false]],
    replies: { age: ['她多大', '十七'], said: ['她说了什么', '什么也说不出来。十七岁，名字都想不起来'] },
  },
];

/**
 * The position gives the number: the first name goes with phone_1, title1 and the first entry of
 * heroes. Another order would put a name below the wrong portrait and into the wrong file.
 */
const names = ['林知远', '陆小川', '顾清晏', '秦朔'];

/**
 * Groups of recipes are spread into one record by path. Two equal paths would not raise an error
 * when spread; the later one would silently win.
 */
export default {
  [`${ring}/phone_home.png`]: ringing('家里', (pen, x, y) => drawEmoji(pen, 'telephone-receiver', x, y, 108)),
  ...Object.fromEntries(names.map((name, i): [string, Recipe] => [`${ring}/phone_${i + 1}.png`, ringing(name, hero(i + 1))])),
  [`${ring}/phoneButton.png`]: sketch(70, 70, pen => {
    // The light of the gradient is centred at (28, 24), up and left of the button's centre at (35,
    // 34), which makes the disc look rounded. The shadow is bound to the disc alone, so the
    // handset on top stays crisp.
    shadowed(pen, { color: faded('#0f3a28', 0.6), blur: 6, down: 2 }, () => {
      pen.fillStyle = roundGradient(pen, [28, 24], 48, ['#b8ffd8', '#4fd08c', '#1f9a64']);
      pen.fill(circle(35, 34, 30));
    });
    handset(pen, 35, 34, 1);
  }),
  [`${ring}/word.png`]: sketch(180, 34, pen => write(pen, '滑动接听  ›  ›  ›', 90, 16, { size: 20, color: '#f2eeff' })),

  [`${missed}/missBg.png`]: sketch(390, 690, pen =>
    paintPhone(pen, [6, 2, 374, 680], (width, height) => {
      // Only the time and the day stand on this screen; the frame and the note about the call are
      // pictures of their own.
      dusk(pen, width, height);
      write(pen, '16:02', width / 2, 128, { size: 76, font: fonts.serifBold, color: '#ffffff' });
      write(pen, '星期四', width / 2, 186, { size: 21, color: '#dcd6ff' });
    }),
  ),
  [`${missed}/kuang.png`]: sketch(390, 690, pen => {
    // Only an outline on a clear canvas. It has the same size as missBg, so the two can lie on
    // each other without a shift.
    pen.lineWidth = 5;
    pen.strokeStyle = '#191734';
    pen.stroke(roundRect(17, 13, 352, 658, 34));
  }),
  [`${missed}/missDetail.png`]: sketch(324, 104, pen => {
    // The text of the card starts at 88 and leaves its left part empty. The shadow ends with this
    // call and so does not blur the writing.
    shadowed(pen, { color: faded('#1d1848', 0.5), blur: 10, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [300, 100], ['#ffffff', '#f4efff', '#dcd0f8']);
      pen.fill(roundRect(8, 5, 308, 88, 24));
    });
    write(pen, '未接来电', 88, 32, { size: 18, color: '#de6488', align: 'left' });
    write(pen, '家里', 88, 62, { size: 26, font: fonts.serifBold, align: 'left' });
    write(pen, '23:07', 240, 32, { size: 16, color: '#8481ad', align: 'left' });
  }),
  /** The button to call back, at the right end of an empty strip. */
  [`${missed}/callBack.png`]: sketch(196, 104, pen => {
    // As on the green button, the brightest spot lies above and to the left of the centre. Disc
    // and handset share the centre (158, 48) and have to be moved together.
    pen.fillStyle = roundGradient(pen, [150, 40], 44, ['#ffd3de', '#f58fa8', '#de6488']);
    pen.fill(circle(158, 48, 27));
    handset(pen, 158, 48, 0.95);
  }),

  [`${chat}/phone.png`]: chatPhone,
  [`${chat}/huifu.png`]: sendBar,
  [`${chat}/bg.png`]: tray(126),
  [`${chat}/zhengzai.png`]: typing,
  [`${chat}/delmune.png`]: addressee('陆小川'),
  ...Object.fromEntries(names.map((name, i): [string, Recipe] => [`${chat}/title${i + 1}.png`, addressee(name)])),
  ...written(chat, {
    choose0: '到家了吗？',
    mess0: '到家了吗？',
    qin1: '刚到。伞忘在你那儿了！',
    choose1A: '明天还你。',
    mess1A: '明天还你。',
    choose1B: '先借我几天。猫在里面睡着了。',
    mess1B: '先借我几天。猫在里面睡着了。',
    qin2: '那我明天上楼来喝茶。',
    choose2A: '茶要自己泡。',
    mess2A: '茶要自己泡。',
    choose2B: '带上吉他。',
    mess2B: '带上吉他。',
    choose1: '有线索了吗？',
    message1: '有线索了吗？',
    role1: '有。当面说，我带着卷宗过来。',
    role2: '有！可是我跑得没气了，见面说！',
    role3: '有。您先把晚饭吃了。',
    role4: '有。楼下，豆腐脑，快点',
  }),
  'activeUI/4mes_1/title.png': addressee('顾清晏'),
  ...written('activeUI/4mes_2', {
    ta: '灯还亮着。',
    choose1: '您在楼下？',
    wo1: '您在楼下？',
    ta1: '路过。',
    choose2: '………',
    wo2: '………',
    ta2: '路过了三次。',
    ta2s: '现在可以睡了吗？',
    choose3: '您也早点睡。',
    wo3: '您也早点睡。',
    ta3: '晚安。窗户关上。',
  }),
  'activeUI/4mes_3/title.png': addressee('林知远'),
  ...written('activeUI/4mes_3', { choose1: '船票我收好了。', wo1: '船票我收好了。', choose2: '明天，码头见。', wo2: '明天，码头见。' }),

  'activeUI/message/common/phone.png': chatPhone,
  'activeUI/message/common/huifu.png': sendBar,
  'activeUI/message/common/bg.png': tray(122),
  ...Object.fromEntries(
    chatsWithQin.flatMap(({ earlier, replies }, i): [string, Recipe][] => [
      [`activeUI/message/qin/title_${i + 1}.png`, chatWith('秦朔', earlier)],
      ...Object.entries(replies).flatMap(([name, [asked, ...answers]]): [string, Recipe][] => [
        [`activeUI/message/qin/choose_${name}.png`, offer(asked)],
        [`activeUI/message/qin/${name}_1.png`, below(earlier, asked)],
        ...answers.map((answer, n): [string, Recipe] => [`activeUI/message/qin/${name}_${n + 2}.png`, () => placed(answer, false)]),
      ]),
    ]),
  ),
} satisfies Recipes;
