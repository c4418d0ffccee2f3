import { beforeEach, expect, test } from 'vitest';
import { AskShowGoodInfo } from '../../../src/common/spending/AskShowGoodInfo';
import { AskSpendBox } from '../../../src/common/spending/AskSpendBox';
import { AskSpendGoodBox } from '../../../src/common/spending/AskSpendGoodBox';
import { discountOf } from '../../../src/common/spending/BagRules';
import { FormID } from '../../../src/core/ids/FormID';
import { CommonParams } from '../../../src/core/CommonParams';
import { EventManager } from '../../../src/core/EventManager';
import { EventName } from '../../../src/core/ids/EventName';
import { GameUtil } from '../../../src/core/GameUtil';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import type { ShopBagDTO } from '../../../src/net/answers/shop';
import { play, type Game } from '../../play';

let game: Game;
let heard: unknown[];
const note = (what: string) => () => void heard.push(what);

beforeEach(async () => {
  game = await play({ account: 'mid' });
  heard = [];
});

const tapBeside = () => game.tapAt(60, 400);

test('a player without enough diamonds is led to the tab that sells them', async () => {
  expect(GameUtil.checkMoneyEnough(GoodsType.DIAMOND, 1_000_000)).toBe(false);
  EventManager.on(EventName.INIT_FORM, heard, (id, tab) => heard.push(id, tab));
  await game.run(400);
  expect(game.sees('当前星钻不足')).toBe(true);
  game.tap('去 充 值');
  await game.run(200);
  expect({ heard, askSpendGoodBox: AskSpendGoodBox.Instance.displayed }).toEqual({ heard: [FormID.STORE_MAIN, 2], askSpendGoodBox: false });
});

test.each([
  [{ type: GoodsType.DRAW_MATERIAL, id: 530001, num: 10 }, ['当前', '不足，请前往购买'], '当前月丘石不足，请前往购买', '10'],
  [{ type: GoodsType.PRESENT, id: 150001, num: 1 }, ['', ''], '要消耗晨露玫瑰打开礼物吗？', ''],
  [{ type: GoodsType.CARD, id: 2, num: 1 }, ['', ''], '要消耗誓约卡【雨伞倾斜的角度】打开礼物吗？', ''],
] as const)('the name of %o fits into the sentence on one line', (good, [before, after], sentence, count) => {
  const box = AskSpendGoodBox.Instance;
  box.showSpendBox(before, after, good);
  const { lbl_content, lbl_name, lbl_content_2 } = box;
  expect(lbl_content.text + lbl_name.text + lbl_content_2.text).toBe(sentence);
  expect([lbl_name.x, lbl_content_2.x]).toEqual([lbl_content.textWidth, lbl_content.textWidth + lbl_name.textWidth]);
  expect(box.lbl_num.text).toBe(count);
  expect(box.box_sentence.width * box.box_sentence.scale).toBeLessThan(540); // the dialog is 607 wide
});

test('the callback for "yes" runs after the dialog is closed, so that it can open the next one', async () => {
  const box = AskSpendGoodBox.Instance;
  const rose = { type: GoodsType.PRESENT, id: 150001, num: 1 };
  const askAgain = () => box.showSpendBoxEx('再来一次？', rose, note('yes'), note('closed again'));
  box.showSpendBoxEx('打开吗？', rose, askAgain, note('closed'));
  await game.run(400);
  game.tap(box.btn_sure);
  await game.run(600);
  expect({ message: game.sees('再来一次？'), heard }).toEqual({ message: true, heard: ['closed'] });
  tapBeside();
  await game.run(200);
  expect({ box: box.displayed, heard }).toEqual({ box: false, heard: ['closed', 'closed again'] });
});

test('quick taps after "yes" do not answer the next question', async () => {
  const box = AskSpendGoodBox.Instance;
  const ask = () => box.showSpendBoxEx('打开吗？', { type: GoodsType.PRESENT, id: 150001, num: 1 }, note('yes'));
  ask();
  await game.run(600);
  const { x, y } = box.btn_sure.middleOnStage;
  await game.press(box.btn_sure);
  ask();
  await game.tapQuickly(x, y);
  expect(heard).toEqual(['yes']);
});

test('an amount is spent only after "yes", and a video is offered only where available', async () => {
  const { Instance: box } = AskSpendBox;
  const diamonds = { type: GoodsType.DIAMOND, id: 0, num: 40 };
  const offers = () => ({ video: box.btn_advert.visible && box.box_advert.visible, sureX: box.btn_sure.x });
  AskSpendBox.showSpendBox('加速吗？', diamonds, note('yes'), note('closed'), true);
  await game.run(400);
  for (const text of ['加速吗？', '消耗', '40']) expect(game.sees(text)).toBe(true);
  expect({ icon: box.img_icon.skin, ...offers() }).toEqual({ icon: 'commonUI/capital/capital_diamond_30.png', video: false, sureX: 780 });
  tapBeside();
  await game.run(200);
  expect(heard).toEqual(['closed']);

  CommonParams.advertSwitch = true;
  AskSpendBox.showSpendBox('加速吗？', diamonds, note('yes'), undefined, true);
  await game.run(400);
  expect(offers()).toEqual({ video: true, sureX: 620 });
  game.tap(box.btn_sure);
  await game.run(200);
  expect({ box: box.displayed, heard }).toEqual({ box: false, heard: ['closed', 'yes'] });
});

const bag: ShopBagDTO = {
  bagId: 'com.quenra.350001',
  bagType: 350001,
  bagInfoType: 0,
  showInfo: '月光礼包',
  rmb: 1000,
  discountRmb: 350,
  leftTime: 0,
  bagInfoList: [
    { type: GoodsType.DIAMOND, id: 90001, num: 300 },
    { type: GoodsType.DRAW_MATERIAL, id: 530001, num: 5 },
  ],
};

test('a pack shows its content and its price', async () => {
  const box = AskShowGoodInfo.Instance;
  box.showSpendBox({ ...bag, limitNum: 3, hasNum: 1, isLimitDaily: 1 });
  await game.run(400);
  for (const text of ['月光礼包', '内含星钻x300,月丘石x5', '¥ 3.5', '3.5折', '¥ 10', '每日限购：1/3']) expect(game.sees(text)).toBe(true);

  box.showSpendBox({ ...bag, rmb: 0, discountRmb: 0, costInfoList: [{ type: GoodsType.DIAMOND, num: 680 }] });
  await game.run(400);
  expect({ price: game.sees('680'), yuan: game.sees('¥'), discount: game.sees('折'), limit: game.sees('不限次数') }).toEqual({
    price: true,
    yuan: false,
    discount: false,
    limit: true,
  });
  expect(box.img_capital.skin).toBe('commonUI/capital/capital_diamond_30.png');
});

test.each([
  [1000, 350, 3.5],
  [100, 29, 2.9], // 0.29 * 100 is less than 29 in floating point
  [1000, 1000, undefined],
  [0, 600, undefined], // no list price
  [1000, 0, undefined], // free, or paid with diamonds
])('%i fen sold for %i are %s tenths', (rmb, discountRmb, tenths) => expect(discountOf({ rmb, discountRmb })).toBe(tenths));

test('the pack with a stone is bought only after a stone is selected', async () => {
  const box = AskShowGoodInfo.Instance;
  const stoneBag = { ...bag, bagType: 350022, bagInfoList: [{ type: 49, id: 0, num: 10 }] };
  box.showSpendBox(stoneBag, note('bought'));
  await game.run(400);
  game.tap(box.btn_sure);
  await game.run(400);
  expect({ message: game.sees('请先选择月丘石'), box: box.displayed, heard }).toEqual({ message: true, box: true, heard: [] });

  game.tap(box.list_good.getCell(2)!);
  await game.run(100);
  expect(game.sees('月丘石·顾')).toBe(true);
  expect(box.list_good.cells.map(cell => cell.img_kuang_checked.visible)).toEqual([false, false, true, false]);
  game.tap(box.btn_sure);
  await game.run(200);
  expect({ box: box.displayed, heard, chosen: AskShowGoodInfo.ChooseIndex }).toEqual({ box: false, heard: ['bought'], chosen: 51 });
  box.showSpendBox(stoneBag);
  expect(AskShowGoodInfo.ChooseIndex).toBe(-1);
});
