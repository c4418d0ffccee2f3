/** What is typed into and pressed in the stories: the keypad of a locked door, the cash machine. */
import { clipped, shadowed } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { outOfFocus } from '../draw/layers';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { tornNote } from '../things/clues';
import type { Painter } from '../space/forms';
import { bankCard, bankScreen, cashMachine, display, keypadPlate, pinFields } from '../things/devices';
import { thing, uprightThing } from '../things/studio';
import { button } from './recipes/buttons';
import { digits, write } from './recipes/letters';
import { nightPlate } from './recipes/panels';
import { sketch } from './recipes/sketch';
import { place } from './scenes';

const keypad = 'active_new/pass_word_calc';
const machine = 'active_new/ATM';

const states = ['normal', 'pressed'] as const;
const painted = (width: number, height: number, paint: Painter): Recipe => sketch(width, height, pen => paint(pen, width, height));

/** A stroke of light that leads from one thing to another. */
const leadLine = (width: number, height: number, path: string): Recipe =>
  sketch(width, height, pen => {
    pen.lineWidth = 2.4;
    pen.strokeStyle = gradient(pen, [0, 0], [width, 0], ['#fff3d2', '#d8b273', '#fbe7b8']);
    pen.stroke(shape(path));
  });

/** Somebody has written down when the code was changed. */
const doorLog: Recipe = sketch(320, 220, pen => {
  pen.translate(160, 110);
  pen.rotate(-0.05);
  shadowed(pen, { color: faded('#14132c', 0.6), blur: 14, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [-140, -90], [140, 90], ['#fffaf0', '#f3e8dc', '#dccbc6']);
    pen.fill(roundRect(-140, -90, 280, 180, 6));
  });
  write(pen, '门锁记录', 0, -58, { size: 24, font: fonts.serifBold, color: '#5d52a4' });
  pen.fillStyle = faded('#8481ad', 0.5);
  for (const y of [-34, 6, 46]) pen.fillRect(-112, y, 224, 1.4);
  write(pen, '上次开门　23:07', 0, -14, { size: 22, color: '#45406f' });
  write(pen, '修改密码　07:26', 0, 26, { size: 22, color: '#b8486c' });
});

export default {
  [`${keypad}/door_mohu.jpg`]: () => outOfFocus(place('hotel'), 9),
  [`${keypad}/bg.png`]: sketch(380, 600, pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 18, down: 8 }, () => {
      pen.fillStyle = '#33305e';
      pen.fill(roundRect(14, 10, 352, 572, 26));
    });
    clipped(pen, roundRect(14, 10, 352, 572, 26), () => {
      pen.translate(14, 10);
      keypadPlate(pen, 352, 572);
    });
    clipped(pen, roundRect(40, 38, 300, 92, 12), () => {
      pen.translate(40, 38);
      display('')(pen, 300, 92);
    });
  }),
  [`${keypad}/btn_1.png`]: button(96, 88, 'paper', { states, radius: 18 }),
  [`${keypad}/btn_2.png`]: button(96, 88, 'violet', { states, radius: 18 }),
  [`${keypad}/btn_del.png`]: sketch(56, 44, pen => {
    pen.fillStyle = faded('#5fe8ff', 0.85);
    pen.fill(shape('M 18,6 L 50,6 L 50,38 L 18,38 L 4,22 Z'));
    pen.lineWidth = 4;
    pen.strokeStyle = '#1c3a58';
    pen.stroke(shape('M 25,15 L 39,29 M 39,15 L 25,29'));
  }),
  [`${keypad}/num_1.png`]: digits('1234567890', { width: 34, height: 48, look: 'moon' }),
  [`${keypad}/num_2.png`]: digits('1234567890', { width: 48, height: 64, look: 'pale' }),
  [`${keypad}/sure.png`]: sketch(48, 44, pen => {
    pen.lineWidth = 6;
    pen.strokeStyle = '#ffffff';
    pen.stroke(shape('M 10,23 L 20,33 L 39,11'));
  }),
  [`${keypad}/tishi.png`]: sketch(48, 44, pen => write(pen, '?', 24, 23, { size: 40, font: fonts.serifBold, color: '#ffffff' })),
  [`${keypad}/tips_bg.png`]: nightPlate(360, 132),
  [`${keypad}/xian.png`]: leadLine(120, 40, 'M 2,36 L 40,8 L 118,8'),
  [`${keypad}/xian_1.png`]: leadLine(700, 120, 'M 2,8 L 420,8 L 480,110 L 698,110'),
  [`${keypad}/bg1.png`]: painted(700, 120, (pen, width, height) => pen.fillRect(0, 0, width, height)),
  [`${keypad}/xiansuo.png`]: doorLog,

  [`${machine}/img_bg.jpg`]: () =>
    uprightThing([cashMachine(0, bankScreen('请插入银行卡'))], { width: 1560, height: 720, foot: [780, 360], edge: 0 }),
  [`${machine}/password_bg.png`]: painted(690, 306, bankScreen('请输入密码', pinFields(''))),
  [`${machine}/find_bg.png`]: painted(690, 306, bankScreen('请选择服务')),
  [`${machine}/msg_bg.png`]: painted(690, 306, bankScreen('')),
  [`${machine}/sure.png`]: button(132, 50, 'gold', { label: '确定', size: 22, radius: 10 }),
  [`${machine}/exit1.png`]: button(132, 50, 'paper', { label: '退出', size: 22, radius: 10 }),
  [`${machine}/find.png`]: button(190, 60, 'gold', { label: '余额查询', size: 26, radius: 10 }),
  [`${machine}/exit.png`]: button(190, 60, 'gold', { label: '取回卡片', size: 26, radius: 10 }),
  [`${machine}/big_card.png`]: painted(164, 103, bankCard),
  // In the slot, so its upper half is gone.
  [`${machine}/card_mask.png`]: sketch(196, 125, pen =>
    clipped(pen, roundRect(0, 62, 196, 63, 0), () => {
      pen.translate(16, 12);
      bankCard(pen, 164, 103);
    }),
  ),
  [`${machine}/zhitiao.png`]: () =>
    thing([tornNote(['别告诉任何人。', '592847', '月亮圆的那天取'])], {
      width: 400,
      height: 420,
      foot: [200, 215],
      down: 62,
      shadow: [150, 150],
    }),
} satisfies Recipes;
