import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { StoreMain } from '../../src/store/StoreMain';
import { PopUpGoodChoose } from '../../src/store/PopUpGoodChoose';
import { StoreUtil } from '../../src/store/StoreUtil';
import { connectPhone } from '../helpers/connectPhone';
import { play, type Game } from '../play';

const store = () => StoreMain.Instance;
const box = () => PopUpGoodChoose.Instance;
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' });
});

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

async function enter(tab: number): Promise<void> {
  game.open(FormID.STORE_MAIN, tab);
  await game.run(1000);
}

test('two tickets cost 120 diamonds', async () => {
  const { diamond } = game.player;
  await enter(0);
  await game.press('心意券x1');
  await game.press(GiftBuy.Instance.img_right);
  await game.press(GiftBuy.Instance.give_btn);
  expect({ ticket: game.sees('心意券'), rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({
    ticket: true,
    rewards: true,
    diamond: diamond - 120,
  });
});

test('diamonds for money: the rewards, the raised balance, and no first-time bonus any more', async () => {
  const askPayment = vi.fn<() => Promise<'paid'>>(async () => 'paid');
  connectPhone(game, { askPayment });
  const { diamond } = game.player;
  await enter(2);
  const deposit = store().list_recharge.getCell(1)!;
  expect(deposit.box_first_charge.visible).toBe(true);
  const { x, y } = deposit.localToGlobal({ x: 150, y: 150 });
  game.tapAt(x, y);
  game.tapAt(x, y);
  await game.run(3000);
  expect({ price: game.sees('600'), diamond: game.player.diamond, payments: askPayment.mock.calls.length }).toEqual({
    price: true,
    diamond: diamond + 600,
    payments: 1,
  });
  expect(deposit.box_first_charge.visible).toBe(false);
});

test('as many cards can be bought as the shards allow', async () => {
  await enter(1);
  await game.press('雪落在肩上X1'); // costs 300 of the player's 1650 shards
  box().gift_num.write('9');
  await game.run(100);
  expect({ quantity: box().gift_num.text, price: box().lbl_diamond_num.text }).toEqual({ quantity: '5', price: '1500' });
  await game.press(box().btn_sure);
  expect({ cardName: game.sees('雪落在肩上'), tatter: game.player.tatter }).toEqual({ cardName: true, tatter: 150 });
  expect(game.server.player('late').cards.filter(({ cardId }) => cardId === 16)).toHaveLength(6);
});

test('when the server offers nothing for shards, the cards are still sold, each by its own id', async () => {
  const { tatter } = game.player;
  game.server.network = (next, { text }) =>
    text.includes(`goodType=${GoodsType.TATTER}`) ? JSON.stringify({ success: 1, data: [] }) : next();
  await enter(0);
  await game.press('碎灵兑换');
  await game.press('旧书与茶X1');
  await game.press(box().btn_sure);
  expect({ rewards: ShowReward.Instance.displayed, tatter: game.player.tatter }).toEqual({ rewards: true, tatter: tatter - 60 });
});

test.each([
  [0, '心意券x1', { diamond: 59 }, '当前星钻不足'],
  [1, '旧书与茶X1', { tatter: 59 }, '分解多余誓约'],
])('without enough money for tab %i a message says how to get more', async (tab, offer, purse, hint) => {
  await enter(tab);
  Object.assign(game.player, purse);
  await game.press(offer);
  expect({ hint: game.sees(hint), purchase: GiftBuy.Instance.displayed, box: box().displayed }).toEqual({
    hint: true,
    purchase: false,
    box: false,
  });
});

test('the plus sign on a screen above the open store leads back to it, and loaded tabs are not requested again', async () => {
  await enter(2);
  const above = Object.assign(stage.addChild(new Box()), { width: 1560, height: 720, mouseEnabled: true });
  const asked: string[] = [];
  game.server.network = (next, { path }) => (asked.push(path), next());
  game.open(FormID.STORE_MAIN, 0);
  await game.run(500);
  expect({ tab: store().sift_box.selectedIndex, exchange: store().list_exchange.displayed, ticket: game.sees('心意券x1') }).toEqual({
    tab: 0,
    exchange: true,
    ticket: true,
  });
  expect([asked, stage.children.indexOf(above)]).toEqual([[], 0]);
});

test('a purchase on another screen does not change the store', async () => {
  connectPhone(game, { askPayment: async () => 'paid' });
  await enter(2);
  StoreUtil.limitBuy(600, 9, 'com.quenra.1', 2, '');
  await game.run(3000);
  expect({ firstCharge: store().list_recharge.getCell(0)!.box_first_charge.visible, rewards: ShowReward.Instance.displayed }).toEqual({
    firstCharge: true,
    rewards: false,
  });
});
