import { afterEach, beforeEach, expect, test } from 'vitest';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { FormID } from '../../src/core/ids/FormID';
import { StoreMain } from '../../src/store/StoreMain';
import { Bag } from '../../src/tasks/Bag';
import { play, type Game } from '../play';

const RING = 260001;
const bag = () => Bag.Instance;
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' }); // this player has nine of each ticket
});
afterEach(() => game.end());

test.each([
  [0, undefined],
  [5, '5'],
  [20, '9'],
])('for %i gifts %s tickets at most can be used', async (gifts, most) => {
  game.open(FormID.BAG, RING, gifts);
  await game.run(500);
  await game.press(bag().list_ticket.getCell(0)!);
  expect(GiftBuy.Instance.displayed).toBe(most !== undefined);
  if (!most) return;
  GiftBuy.Instance.gift_num.write('99');
  await game.run(100);
  expect(GiftBuy.Instance.gift_num.text).toBe(most);
});

test('without a network the empty list says why', async () => {
  game.server.network = () => {
    throw new Error('cut');
  };
  game.open(FormID.BAG, RING, 5);
  await game.run(500);
  expect(game.sees('网络好像迷路了')).toBe(true);
});

test('without tickets the list leads to the shop', async () => {
  game.server.player('late').goods = {};
  game.open(FormID.BAG, RING, 5);
  await game.run(500);
  expect(game.sees('没有可以使用的礼物券')).toBe(true);
  await game.press(bag().btn_shop);
  expect({ bag: bag().displayed, shop: StoreMain.Instance.displayed }).toEqual({ bag: false, shop: true });
});

test('a gift can be picked, and an empty bag says so', async () => {
  const picked: number[] = [];
  const gift = (goodId: number) => ({ goodId, goodNum: 2, goodType: 20, canCompound: 1 as const });
  bag().showBlueGift([gift(200001), gift(200002)], ({ goodId }) => picked.push(goodId));
  await game.run(500);
  await game.press(bag().list_gift.getCell(1)!);
  expect({ picked, bag: bag().displayed }).toEqual({ picked: [200002], bag: false });
  bag().showBlueGift([], () => {});
  await game.run(500);
  expect({ message: game.sees('还没有蓝色的礼物'), shopButton: bag().btn_shop.visible }).toEqual({ message: true, shopButton: false });
});
