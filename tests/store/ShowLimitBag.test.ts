import { afterEach, beforeEach, expect, test } from 'vitest';
import { CardOperationLevelNew } from '../../src/cards/CardOperationLevelNew';
import { CardSuccessLevel } from '../../src/cards/CardSuccessLevel';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { storeType } from '../../src/core/ids/storeType';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import type { ShopBagDTO } from '../../src/net/answers/shop';
import { LauncherUI } from '../../src/phone/LauncherUI';
import { ShowLimitBag } from '../../src/store/ShowLimitBag';
import { StoreUtil } from '../../src/store/StoreUtil';
import { playCards } from '../cards/cardGame';
import { connectPhone } from '../helpers/connectPhone';
import { delayAnswer } from '../helpers/delayAnswer';
import type { Game } from '../play';

const sign = () => ShowLimitBag.Instance;
const tabs = () => [sign().item_0, sign().item_1, sign().item_2].filter(({ visible }) => visible);
let cards: Awaited<ReturnType<typeof playCards>>;
let game: Game;

beforeEach(async () => {
  cards = await playCards('late');
  ({ game } = cards);
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
  connectPhone(game, { askPayment: async () => 'paid' });
});

afterEach(() => {
  MainRoom.Instance.removeSelf();
  game.end();
  globalThis.nativeSide = undefined;
});

/** Opens the current offers from the main room. */
async function openAll(): Promise<void> {
  await game.press(MainRoom.Instance.icon_limit_bag);
  await game.run(1500);
}

test('a player without enough coins gets an offer once, and the coins after the payment', async () => {
  await cards.openCard(24);
  const { record } = cards;
  game.player.catCoin = record.user.catCoin = 0;
  await game.press(CardOperationLevelNew.Instance.btn_level);
  await game.run(1500);
  for (const text of ['猫爪零钱袋', '30元', '12元', '4折', '60000']) expect(game.sees(text)).toBe(true);
  const before = sign().txt_time.text;
  await game.run(5000);
  expect({ isStarted: before.startsWith('01:59:5'), isRunning: sign().txt_time.text < before }).toEqual({
    isStarted: true,
    isRunning: true,
  });

  await game.press(sign().btn_buy);
  await game.run(2000);
  expect({
    serverCoins: record.user.catCoin,
    shownCoins: game.player.catCoin,
    rewards: ShowReward.Instance.displayed,
    offer: sign().displayed,
  }).toEqual({ serverCoins: 60_000, shownCoins: 60_000, rewards: true, offer: false });
  expect(MainRoom.Instance.icon_limit_bag.visible).toBe(true); // the other offers are still available
  await game.press(ShowReward.Instance.lbl_mask);
  game.player.catCoin = 0;
  await game.press(CardOperationLevelNew.Instance.btn_level);
  await game.run(1500);
  expect(sign().displayed).toBe(false);
});

test('an offer waits until the result of the level-up is closed', async () => {
  await cards.openCard(24);
  await game.press(CardOperationLevelNew.Instance.list_material.getCell(0)!.img_icon_bg);
  game.tap(CardOperationLevelNew.Instance.btn_level);
  EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.CATCOIN]);
  await game.run(3000);
  expect({ levelUp: CardSuccessLevel.Instance.displayed, offer: sign().displayed }).toEqual({ levelUp: true, offer: false });
  await game.press(CardSuccessLevel.Instance.lbl_mask);
  await game.run(1000);
  expect({ levelUp: CardSuccessLevel.Instance.displayed, offer: sign().displayed }).toEqual({ levelUp: false, offer: true });
});

test('an offer that comes late waits until the phone is closed', async () => {
  const deliver = delayAnswer(game, 'presentBag/queryDeadLineBag');
  await game.press(MainRoom.Instance.icon_limit_bag);
  game.open(FormID.PHONE_PARTNER);
  deliver();
  await game.run(3000);
  expect({ phone: LauncherUI.Instance.displayed, offer: sign().displayed }).toEqual({ phone: true, offer: false });
  LauncherUI.Instance.close();
  await game.run(2000);
  expect(sign().displayed).toBe(true);
});

test('several offers can be bought one after the other, and then the button disappears', async () => {
  await openAll();
  await game.press(sign().item_1);
  expect([tabs().length, sign().txt_bag_name.text]).toEqual([3, '出发前的热可可']);
  const seen = [];
  for (let i = 0; i < 3; i++) {
    await game.press(sign().btn_buy);
    await game.run(2000);
    await game.press(ShowReward.Instance.lbl_mask);
    seen.push([sign().displayed, tabs().length, sign().txt_bag_name.text]);
  }
  expect(seen.slice(0, 2)).toEqual([
    [true, 2, '猫爪零钱袋'],
    [true, 0, '羽毛补给'],
  ]);
  expect({ offer: sign().displayed, icon: MainRoom.Instance.icon_limit_bag.visible }).toEqual({ offer: false, icon: false });
});

test('feathers that a card panel counts already when their late payment is confirmed are not counted twice', async () => {
  await openAll();
  await game.press(sign().item_2);
  const { network } = game.server;
  game.server.network = (next, { path }) => (path === 'pay/checkInfo' ? Promise.reject(new Error('cut')) : next());
  await game.press(sign().btn_buy, 1500);
  game.server.network = network;
  game.tapAt(20, 700);
  await game.run(600);
  await cards.openCard(24);
  const left = () => CardOperationLevelNew.Instance.list_material.cells.map(({ lbl_num }) => lbl_num.text);
  expect({ left: left(), rewards: ShowReward.Instance.displayed }).toEqual({ left: ['9', '29', '14'], rewards: false });
  await game.run(6000);
  expect({ left: left(), rewards: ShowReward.Instance.displayed }).toEqual({ left: ['9', '29', '14'], rewards: true });
});

test('the payment of a phone bill does not change the offer', async () => {
  await openAll();
  StoreUtil.limitBuy(600, 9, 'com.quenra.1', storeType.LIMIT_BAG, '');
  await game.run(3000);
  expect({ offers: tabs().length, rewards: ShowReward.Instance.displayed }).toEqual({ offers: 3, rewards: false });
});

test.each<[string, Partial<ShopBagDTO>, string[]]>([
  ['ends now', { leftTime: 0 }, ['00:00', 'true', '30元', '8元', '2折']],
  ['has cents in its price', { discountRmb: 648, leftTime: 7200 }, ['02:00:00', 'false', '30元', '6.48元', '2折']],
  ['costs next to nothing', { discountRmb: 100, leftTime: 7200 }, ['02:00:00', 'false', '30元', '1元', '0.3折']],
  ['costs what it always does', { discountRmb: 3000, leftTime: 60 }, ['00:01:00', 'false', '30元', '30元', '']],
])('an offer that %s', async (_, change, shown) => {
  const bag = {
    bagId: 'com.quenra.1',
    bagType: 9,
    bagInfoType: 1,
    showInfo: '',
    rmb: 3000,
    discountRmb: 800,
    leftTime: 60,
    bagInfoList: [],
  };
  sign().show([{ ...bag, ...change }], 0);
  await game.run(20);
  const { txt_time, btn_buy, txt_discount, txt_price, discount_percent } = sign();
  expect([txt_time.text, `${btn_buy.disabled}`, txt_discount.text, txt_price.text, discount_percent.text]).toEqual(shown);
});
