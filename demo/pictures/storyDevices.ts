/** The cash machine of the street. */
import { clipped } from '../draw/canvas';
import { roundRect } from '../draw/curves';
import type { Recipe, Recipes } from '../pack/recipe';
import { tornNote } from '../things/clues';
import type { Painter } from '../space/forms';
import { bankCard, bankScreen, cashMachine, pinFields } from '../things/devices';
import { thing, uprightThing } from '../things/studio';
import { button } from './recipes/buttons';
import { sketch } from './recipes/sketch';

const machine = 'active_new/ATM';

const painted = (width: number, height: number, paint: Painter): Recipe => sketch(width, height, pen => paint(pen, width, height));

export default {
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
    thing([tornNote(['我就爱。', '别生气。'])], { width: 400, height: 420, foot: [200, 215], down: 62, shadow: [150, 150] }),
} satisfies Recipes;
