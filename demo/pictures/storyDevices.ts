/** Pictures of the cash machine. */
import { clipped } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect } from '../draw/curves';
import type { Recipe, Recipes } from '../pack/recipe';
import { tornNote } from '../things/clues';
import type { Painter } from '../space/forms';
import { bankCard, bankScreen, cashMachine } from '../things/devices';
import { thing, uprightThing } from '../things/studio';
import { button } from './recipes/buttons';
import { sketch } from './recipes/sketch';

const machine = 'active_new/ATM';

const painted = (width: number, height: number, paint: Painter): Recipe => sketch(width, height, pen => paint(pen, width, height));

/** Paints an input field, into which the game writes. */
const field: Painter = (pen, width, height) => {
  pen.fillStyle = faded('#ffffff', 0.16);
  pen.fill(roundRect(width / 2 - 200, height * 0.52, 400, 60, 10));
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded('#cbd6ff', 0.8);
  pen.stroke(roundRect(width / 2 - 200, height * 0.52, 400, 60, 10));
};

export default {
  [`${machine}/img_bg.jpg`]: () =>
    uprightThing([cashMachine(0, bankScreen('请插入银行卡'), ['', ''])], { width: 1560, height: 720, foot: [780, 360], edge: 0 }),
  [`${machine}/password_bg.png`]: painted(704, 312, bankScreen('请输入密码', field)),
  [`${machine}/find_bg.png`]: painted(704, 312, bankScreen('请选择服务')),
  [`${machine}/msg_bg.png`]: painted(704, 312, bankScreen('余额　1,100,001.00 元')),
  [`${machine}/sure.png`]: button(132, 50, 'gold', { label: '确定', size: 22, radius: 10 }),
  [`${machine}/find.png`]: button(190, 60, 'gold', { label: '余额查询', size: 26, radius: 10 }),
  [`${machine}/exit.png`]: button(190, 60, 'gold', { label: '取回卡片', size: 26, radius: 10 }),
  [`${machine}/big_card.png`]: painted(164, 103, bankCard),
  // the upper half of the card is hidden in the slot
  [`${machine}/card_mask.png`]: sketch(196, 125, pen =>
    clipped(pen, roundRect(0, 62, 196, 63, 0), () => {
      pen.translate(16, 12);
      bankCard(pen, 164, 103);
    }),
  ),
  [`${machine}/zhitiao.png`]: () =>
    thing([tornNote(['我就爱。', '别生气。'])], { width: 400, height: 420, foot: [200, 215], down: 62, shadow: [150, 150] }),
} satisfies Recipes;
