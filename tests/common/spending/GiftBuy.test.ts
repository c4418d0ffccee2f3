import { afterEach, beforeEach, expect, test } from 'vitest';
import { GiftBuy, mostToBuy } from '../../../src/common/spending/GiftBuy';
import { ShowReward } from '../../../src/common/rewards/ShowReward';
import { EventManager } from '../../../src/core/EventManager';
import { EventName } from '../../../src/core/ids/EventName';
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { play, type Game } from '../../play';

const CAKE = 150006; // costs 500 cat coins
const GRASS_CAKE = 320001; // costs 20 grass
const catCoins = { id: 1, goodType: GoodsType.CATCOIN, goodId: 240001, goodNum: 1000, payType: GoodsType.DIAMOND, payNum: 10 };
const dice = { ...catCoins, id: 0, goodType: GoodsType.CHESS, goodId: 400001, goodNum: 1, payNum: 30 };
const tickets = {
  ...catCoins,
  id: 11,
  goodType: GoodsType.SYNTHETICTICKET,
  goodId: 280001,
  goodNum: 1,
  payType: GoodsType.TATTER,
  payNum: 20,
};

const box = () => GiftBuy.Instance;
let game: Game;
let heard: unknown[];

beforeEach(async () => {
  game = await play({ account: 'mid' });
  heard = [];
  for (const name of [EventName.GIFT_BUY_SUCCESS, EventName.GIFT_CHOOSE_NUM])
    EventManager.on(name, heard, (id, num) => heard.push(`${name} ${id} ${num}`));
});

afterEach(() => [EventName.GIFT_BUY_SUCCESS, EventName.GIFT_CHOOSE_NUM].forEach(EventManager.offAll));

const owned = (id: number) => game.server.player('mid').goods[id] ?? 0;
async function open(way: () => void): Promise<void> {
  way();
  await game.run(600);
}
/** The visible quantity and its price. */
const sums = () => [box().gift_num.text, box().lbl_diamond_num.text];

test.each([
  [60, 20, 3],
  [59, 20, 2],
  [5000, 1, 999],
  [19, 20, 0],
  [0, 0, 999 /* free, also for who has nothing */],
])('with %i coins at %i each, %i can be bought', (held, price, most) => expect(mostToBuy(held, price)).toBe(most));

test('three cakes cost 1500 cat coins and are added to the gifts', async () => {
  const [{ catCoin }, cakes] = [game.player, owned(CAKE)];
  await open(() => box().init(CAKE));
  await game.press(box().img_right);
  await game.press(box().img_right);
  expect(sums()).toEqual(['3', '1500']);
  await game.press(box().give_btn);
  expect({ catCoin: game.player.catCoin, owned: owned(CAKE) }).toEqual({ catCoin: catCoin - 1500, owned: cakes + 3 });
  expect({ heard, box: box().displayed, message: game.sees('购买成功') }).toEqual({
    heard: [`GIFT_BUY_SUCCESS ${CAKE} 3`],
    box: false,
    message: true,
  });
});

test.each([
  ['', '1', '不能再小啦~'],
  ['0', '1', '不能再小啦~'],
  ['000', '1', '不能再小啦~'],
  ['007', '7', ''],
  ['999', '53', ''], // all of the player's coins: 26,500
])('the typed quantity "%s" becomes %s', async (written, num, tip) => {
  await open(() => box().init(CAKE));
  await game.press(box().img_right);
  box().gift_num.write(written);
  await game.run(100);
  expect({ sums: sums(), tip: game.sees(tip) }).toEqual({ sums: [num, `${500 * Number(num)}`], tip: true });
});

test('the buttons stop at 1 and at the affordable quantity', async () => {
  game.player.catCoin = 1000;
  await open(() => box().init(CAKE));
  await game.press(box().img_left);
  expect({ sums: sums(), message: game.sees('已经最小了哦~') }).toEqual({ sums: ['1', '500'], message: true });
  for (let i = 0; i < 3; i++) await game.press(box().img_right);
  expect({ sums: sums(), message: game.sees('已经最大了哦~') }).toEqual({ sums: ['2', '1000'], message: true });
});

test('without enough money the dialog stays open, says why, and sends nothing', async () => {
  game.player.grassNum = 19;
  await open(() => box().initCat(GRASS_CAKE));
  await game.press(box().img_right);
  expect(sums()).toEqual(['1', '20']);
  const cakes = owned(GRASS_CAKE);
  await game.press(box().give_btn);
  expect({ message: game.sees('月丘草不够了'), box: box().displayed, food: owned(GRASS_CAKE) }).toEqual({
    message: true,
    box: true,
    food: cakes,
  });
});

test('the cat shop adds the item and takes the grass at once', async () => {
  await open(() => box().initCat(GRASS_CAKE)); // the player has 40 grass
  await game.press(box().img_right);
  await game.press(box().give_btn);
  await game.run(1000);
  expect({ grass: game.player.grassNum, food: game.sees('草饼'), heard }).toEqual({
    grass: 0,
    food: true,
    heard: [`GIFT_BUY_SUCCESS ${GRASS_CAKE} 2`],
  });
});

test('an exchange brings its amount times the quantity', async () => {
  const { diamond, catCoin } = game.player;
  await open(() => box().exChangeInit(catCoins));
  expect(game.sees(`持有数量：${catCoin}`)).toBe(true);
  box().gift_num.write('3');
  await game.press(box().give_btn);
  await game.run(1000);
  expect({ diamond: game.player.diamond, catCoin: game.player.catCoin }).toEqual({ diamond: diamond - 30, catCoin: catCoin + 3000 });
  expect({ heard, total: game.sees('3000') }).toEqual({ heard: ['GIFT_BUY_SUCCESS 240001 3000'], total: true });
});

test('for an item that is no currency, the balance is requested from the server', async () => {
  await open(() => box().exChangeInit(tickets));
  expect(game.sees('持有数量：2')).toBe(true);
});

test('dice are added on the encounters screen', async () => {
  game.open(FormID.SWEET_ENCOUNTER);
  await game.run(600);
  const had = owned(400001);
  await open(() => box().exChangeInit(dice));
  await game.press(box().img_right);
  await game.press(box().give_btn);
  expect({ dice: game.sees(`剩余骰子：${had + 2}`), bought: owned(400001) - had, heard, rewards: ShowReward.Instance.displayed }).toEqual({
    dice: true,
    bought: 2,
    heard: [],
    rewards: false,
  });
});

test('quick taps on a good buy nothing before the player pauses', async () => {
  const cakes = owned(CAKE);
  await open(() => box().init(CAKE));
  const { x, y } = box().give_btn.middleOnStage;
  box().close();
  await game.run(600);
  game.tapAt(x, y);
  box().init(CAKE);
  await game.tapQuickly(x, y);
  expect(owned(CAKE)).toBe(cakes);
  await game.run(400);
  await game.press(box().give_btn);
  expect(owned(CAKE)).toBe(cakes + 1);
});

test('picking a quantity of owned items only calls the callback', async () => {
  await open(() => box().choiceTicketNum({ ticketId: 280001, count: 9 }, 0));
  expect(box().displayed).toBe(false);
  await open(() => box().choiceTicketNum({ ticketId: 280001, count: 9 }, 3));
  box().gift_num.write('8');
  await game.press('使 用');
  await open(() => box().showGoodChooseNum({ id: GRASS_CAKE, num: 2 }, 'cat_feed'));
  await game.press('喂  食');
  expect(heard).toEqual(['GIFT_CHOOSE_NUM 280001 3', `GIFT_CHOOSE_NUM ${GRASS_CAKE} 1`]);
});

test('a late price is used only for its own item, and nothing is sold before', async () => {
  let arrive = (): void => {};
  const late = new Promise<void>(resolve => (arrive = resolve));
  game.server.network = async (next, { path }) => {
    if (path === 'cat/queryCatShopInfo') await late;
    return next();
  };
  await open(() => box().initCat(GRASS_CAKE));
  expect({ isDisabled: box().give_btn.disabled, sums: sums() }).toEqual({ isDisabled: true, sums: ['1', ''] });
  await open(() => box().exChangeInit(catCoins));
  arrive();
  await game.run(100);
  expect(sums()).toEqual(['1', '10']);
  await open(() => box().init(450001));
  expect({ isDisabled: box().give_btn.disabled, message: game.sees('小店里暂时没有它') }).toEqual({ isDisabled: true, message: true });
});

test('a second tap or a lost answer buys nothing twice, and a refusal costs nothing', async () => {
  const [{ catCoin }, cakes] = [game.player, owned(CAKE)];
  let lost = 1;
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path === 'presentShop/buyGood' && lost-- > 0) throw new Error('cut');
    return answer;
  };
  const tapTwice = async (): Promise<void> => {
    await open(() => box().init(CAKE));
    const { x, y } = box().give_btn.localToGlobal({ x: 100, y: 30 });
    game.tapAt(x, y);
    game.tapAt(x, y);
    await game.run(1000);
  };
  await tapTwice();
  expect({ message: game.sees('网络好像迷路了'), heard }).toEqual({ message: true, heard: [] });
  await tapTwice(); // the server repeats its kept answer
  expect({ catCoin: game.player.catCoin, owned: owned(CAKE), heard }).toEqual({
    catCoin: catCoin - 500,
    owned: cakes + 1,
    heard: [`GIFT_BUY_SUCCESS ${CAKE} 1`],
  });

  await open(() => box().init(CAKE));
  game.server.player('mid').user.catCoin = 499; // spent on another device
  await game.press(box().give_btn);
  expect({ message: game.sees('喵币不足'), owned: owned(CAKE), heard: heard.length }).toEqual({
    message: true,
    owned: cakes + 1,
    heard: 1,
  });
});

test('a player who gives up waiting for the answer sees what was paid, and pays it once', async () => {
  const { network } = game.server;
  game.server.network = (next, request) => {
    const answer = next();
    return request.path === 'presentShop/buyGood' ? new Promise(() => {}) : answer;
  };
  const { catCoin } = game.player;
  await open(() => box().init(CAKE));
  await game.press(box().give_btn, 21_000);
  game.server.network = network;
  game.tapAt(60, 60); // beside the question
  await game.run(1000);
  expect(game.player.catCoin).toBe(catCoin - 500);
  await open(() => box().init(CAKE));
  await game.press(box().give_btn, 1000);
  expect({ shown: game.player.catCoin, paid: game.server.player('mid').user.catCoin }).toEqual({
    shown: catCoin - 500,
    paid: catCoin - 500,
  });
});

test('after a lost answer the same purchase costs nothing, but another number of pieces has its price', async () => {
  const { network } = game.server;
  Object.assign(game.server.player('mid').user, { catCoin: 1000 });
  game.player.catCoin = 1000;
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path === 'presentShop/buyGood') throw new Error('cut');
    return answer;
  };
  await open(() => box().init(CAKE));
  await game.press(box().img_right);
  await game.press(box().give_btn, 1000);
  game.server.network = network;

  await open(() => box().init(CAKE));
  expect({ sums: sums(), coins: game.player.catCoin }).toEqual({ sums: ['2', '1000'], coins: 0 });
  await game.press(box().img_left);
  await game.press(box().give_btn);
  expect({ message: game.sees('喵币不够了'), heard }).toEqual({ message: true, heard: [] });
  await game.press(box().img_right);
  await game.press(box().give_btn);
  expect({ heard, coins: game.player.catCoin }).toEqual({ heard: [`GIFT_BUY_SUCCESS ${CAKE} 2`], coins: 0 });
});
