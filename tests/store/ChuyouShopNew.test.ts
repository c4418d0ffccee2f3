import { afterEach, beforeEach, expect, test } from 'vitest';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { GiftBoxNew } from '../../src/heroFoster/GiftBoxNew';
import { ChuyouShopNew } from '../../src/store/ChuyouShopNew';
import { PopUpGoodChoose } from '../../src/store/PopUpGoodChoose';
import { play, type Game } from '../play';

const shop = () => ChuyouShopNew.Instance;
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' });
});
afterEach(() => game.end());

test('the gift box leads to the shop, and bought gifts are added to the box', async () => {
  game.open(FormID.GIFTBOXNEW);
  await game.run(600);
  const { goods } = game.server.player('late');
  const { catCoin } = game.player;
  const had = goods[150001]!;
  await game.press(GiftBoxNew.Instance.shop_btn);
  await game.press('晨露玫瑰');
  await game.press(GiftBuy.Instance.img_right);
  await game.press(GiftBuy.Instance.give_btn);
  await game.press(shop().btn_back);
  const rose = GiftBoxNew.Instance.list_gift.getCell(0)!;
  expect([rose.lbl_name.text, rose.lbl_num.text]).toEqual(['晨露玫瑰', `${had + 2}`]);
  expect([goods[150001], game.player.catCoin]).toEqual([had + 2, catCoin - 600]);
});

test.each([
  [299, false],
  [300, true],
])('with %i coins a rose for 300 can be bought: %s', async (catCoin, can) => {
  game.open(FormID.CHUYOUSHOPNEW, 0);
  await game.run(600);
  game.player.catCoin = catCoin;
  await game.press('晨露玫瑰');
  expect({ purchase: GiftBuy.Instance.displayed, message: game.sees(can ? '晨露玫瑰' : '当前喵币不足') }).toEqual({
    purchase: can,
    message: true,
  });
});

test('a card costs shards, and no more can be bought than the shards allow', async () => {
  game.open(FormID.CHUYOUSHOPNEW, 1);
  await game.run(600);
  const first = () => shop().list_item1.getCell(0)!;
  game.player.tatter = 299;
  await game.press(first());
  expect({ message: game.sees('当前碎灵不足！'), choice: PopUpGoodChoose.Instance.displayed }).toEqual({ message: true, choice: false });
  game.player.tatter = 300;
  await game.press(first());
  await game.press(PopUpGoodChoose.Instance.btn_sure);
  expect({ rewards: ShowReward.Instance.displayed, cardName: game.sees('雪落在肩上'), tatter: game.player.tatter }).toEqual({
    rewards: true,
    cardName: true,
    tatter: 1350,
  });
});
