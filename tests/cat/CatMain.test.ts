import { afterEach, expect, test, vi } from 'vitest';
import { CatBackHome } from '../../src/cat/CatBackHome';
import { CatBag } from '../../src/cat/CatBag';
import { CatChuyou } from '../../src/cat/CatChuyou';
import { CatEntrust } from '../../src/cat/CatEntrust';
import { CatExchangeShop } from '../../src/cat/CatExchangeShop';
import { FormID } from '../../src/core/ids/FormID';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import type { Goods } from '../../src/net/answers/base';
import { weekOf } from '../../server/rules/calendar';
import { MONTH_CARD } from '../../server/rules/passes';
import { Tween } from '../../src/engine/Tween';
import { clock } from '../../src/engine/Clock';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { delayAnswer } from '../helpers/delayAnswer';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { openCat, type CatGame } from './openCat';

const CAKE = 320001;
const CAN = 320002;
const GRASS = 310001;
const BEST = 800;

let on: CatGame;
afterEach(() => on.game.end());

const mood = () => Number(on.cat.lbl_mood_num.text);
const closeRewards = () => on.tap(ShowReward.Instance.lbl_mask, 800);
/** Number of visible figures of the cat. There must always be one, also while it is exchanged. */
const visibleCats = () =>
  [on.cat.box_sk_cat, on.cat.box_sk_cat_eat, on.cat.box_sk_cat_touch].filter(({ visible, alpha }) => visible && alpha > 0).length;

test('stroked until it purrs, the cat is in a better mood and needs a rest, also while the page is hidden', async () => {
  on = await openCat();
  const { cat, tap, hold, away } = on;
  await tap(cat.lbl_cat_scale);
  await hold(cat.lbl_cat_touch, 3000); // too short to have an effect
  expect({ mood: mood(), restsUntil: on.record.cat.restsUntil, visibleCats: visibleCats() }).toEqual({
    mood: 460,
    restsUntil: 0,
    visibleCats: 1,
  });
  const sounds = vi.spyOn(sound, 'playEffect');
  await hold(cat.lbl_cat_touch, 3500);
  expect(sounds.mock.calls.map(([path]) => path)).toContain('res/sound/effects/purr.mp3');
  expect({ mood: mood(), change: on.game.sees('+20'), countdown: cat.img_touch_cut_down.visible }).toEqual({
    mood: 480,
    change: true,
    countdown: true,
  });
  expect(cat.font_touch_cut_down.text).toMatch(/^04:5\d$/);

  await on.game.run(2000);
  await hold(cat.lbl_cat_touch, 100); // the cat is resting
  expect({ message: on.game.sees('暂时不可以撸猫哦'), visibleCats: visibleCats(), mood: mood() }).toEqual({
    message: true,
    visibleCats: 1,
    mood: 480,
  });

  await away(60);
  expect({ countdown: cat.img_touch_cut_down.visible, mood: mood() }).toEqual({ countdown: false, mood: 468 });
  await hold(cat.lbl_cat_touch, 3500);
  expect(mood()).toBe(488);
});

test('the player feeds two cakes at once, also when the answer is lost, then buys and feeds a can', async () => {
  on = await openCat(record => Object.assign(record.goods, { [CAKE]: 3, [CAN]: 0 }));
  const { cat, tap, record } = on;
  const food = () => [CAKE, CAN].map(id => record.goods[id]);
  await tap(cat.img_cat_food);
  const { list_goods } = CatBag.Instance;
  await tap(list_goods.getCell(0)!);
  await tap(GiftBuy.Instance.img_right);
  loseNextAnswer(on.game, 'cat/doFeedCat', { fails: true });
  await tap('喂  食', 1000);
  await tap(list_goods.getCell(0)!);
  await tap('喂  食', 1000);
  expect({ mood: mood(), food: food(), left: list_goods.getCell(0)!.cost_num.text, visibleCats: visibleCats() }).toEqual({
    mood: 460 + 190,
    food: [1, 0],
    left: '1',
    visibleCats: 1,
  });
  expect(cat.box_sk_cat_eat.alpha).toBe(1);
  await on.game.run(3000);
  expect({ standing: cat.box_sk_cat.alpha, eating: cat.box_sk_cat_eat.visible }).toEqual({ standing: 1, eating: false });

  const { grassNum } = on.game.player;
  await tap(list_goods.getCell(1)!);
  await tap(GiftBuy.Instance.give_btn, 800);
  await closeRewards();
  expect({ grass: on.game.player.grassNum, cans: list_goods.getCell(1)!.cost_num.text, shownGrass: cat.lbl_grass_num.text }).toEqual({
    grass: grassNum - 80,
    cans: '1',
    shownGrass: `${grassNum - 80}`,
  });
  await tap(list_goods.getCell(1)!, 1000); // the last can is fed without a question
  expect([mood(), food()]).toEqual([BEST, [1, 0]]);

  await on.game.run(3000);
  on.game.tapAt(200, 300); // beside the cat
  await on.game.run(700);
  expect({ foodBag: CatBag.Instance.displayed, backButton: cat.btn_back.visible, zoom: cat.box_cat_main.scaleX }).toEqual({
    foodBag: false,
    backButton: true,
    zoom: 1,
  });
});

test('cakes eaten without an answer are gone from the bag after the next meal, also when it is refused', async () => {
  on = await openCat(record => (record.goods[CAKE] = 5));
  const { game, cat, tap, record } = on;
  const { list_goods } = CatBag.Instance;
  const feed = async (num: number) => {
    await tap(list_goods.getCell(0)!);
    GiftBuy.Instance.gift_num.write(`${num}`);
    await tap('喂  食', 1000);
  };
  const cakes = () => [record.goods[CAKE], Number(list_goods.getCell(0)!.cost_num.text)];
  await tap(cat.img_cat_food, 1500);
  loseNextAnswer(game, 'cat/doFeedCat', { fails: true });
  await feed(2);
  await feed(1);
  expect(cakes()).toEqual([2, 2]);
  record.goods[CAKE] = 1; // the other one was fed on another device
  await feed(2);
  expect([cakes(), mood()]).toEqual([[1, 1], BEST - record.cat.missingMood.num]);
});

test('a meal without an answer shows after the next meal, also when that was other food', async () => {
  on = await openCat(record => Object.assign(record.goods, { [CAKE]: 1, [CAN]: 1 }));
  const { game, cat, tap, record } = on;
  const { list_goods } = CatBag.Instance;
  await tap(cat.img_cat_food, 1500);
  loseNextAnswer(game, 'cat/doFeedCat', { fails: true });
  await tap(list_goods.getCell(0)!, 1000);
  await tap(list_goods.getCell(1)!, 1000);
  expect(list_goods.cells.map(({ cost_num }) => cost_num.text)).toEqual(['0', '0']);
  expect(mood()).toBe(BEST - record.cat.missingMood.num);
});

test('food whose purchase was not answered is in the bag, also after the next purchase', async () => {
  on = await openCat(record => Object.assign(record.goods, { [CAKE]: 1, [CAN]: 1 }));
  const { game, cat, tap, record } = on;
  const buy = async (id: number) => {
    GiftBuy.Instance.initCat(id);
    await game.run(600);
    await tap(GiftBuy.Instance.give_btn, 1500);
  };
  const food = () => [CAKE, CAN].map((id, i) => [record.goods[id], Number(CatBag.Instance.list_goods.getCell(i)!.cost_num.text)]);
  loseNextAnswer(game, 'cat/doCatShopBuy', { fails: true });
  await buy(CAN);
  await tap(cat.img_cat_food, 1500);
  expect(food()).toEqual([
    [1, 1],
    [2, 2],
  ]);
  await buy(CAKE);
  await closeRewards();
  expect(food()).toEqual([
    [2, 2],
    [2, 2],
  ]);
  await buy(CAN);
  await closeRewards();
  expect(food()).toEqual([
    [2, 2],
    [2, 2],
  ]);
});

test('on a narrow phone the bag leaves the change of the mood uncovered', async () => {
  on = await openCat();
  stage.size(1280, 720);
  try {
    await on.tap(on.cat.img_cat_food);
    await on.tap(CatBag.Instance.list_goods.getCell(0)!);
    await on.tap('喂  食');
    const { img_mood } = on.cat;
    expect(img_mood.visible).toBe(true);
    expect(img_mood.x + img_mood.width).toBeLessThan(CatBag.Instance.box_bag.x);
  } finally {
    stage.size(1560, 720);
  }
});

test('a tap on the cat while it eats, or just after it has purred, does not end the visit', async () => {
  on = await openCat();
  const { cat, tap, hold, game } = on;
  const tapCat = async () => {
    game.tapAt(780, 400);
    await game.run(700);
    return cat.box_cat_main.scaleX;
  };
  await tap(cat.img_cat_food, 1000);
  expect({ zoom: await tapCat(), foodBag: CatBag.Instance.displayed }).toEqual({ zoom: 1.5, foodBag: true });
  await tap(cat.lbl_mask_click, 1000);
  await tap(cat.lbl_cat_scale);
  await hold(cat.lbl_cat_touch, 3400);
  expect(await tapCat()).toBe(1.5);
});

test('a double tap on the bowl opens the food bag and does not close it again', async () => {
  on = await openCat();
  const { game, cat } = on;
  const { x, y } = cat.img_cat_food.localToGlobal({ x: 40, y: 40 });
  game.tapAt(x, y);
  await game.run(150);
  game.tapAt(x, y);
  await game.run(1200);
  expect({ foodBag: CatBag.Instance.displayed, zoom: cat.box_cat_main.scaleX }).toEqual({ foodBag: true, zoom: 1.5 });
});

test('the grass that has grown in an hour is picked with one tap', async () => {
  on = await openCat(({ cat }) => Object.assign(cat, { grass: { num: 0, since: 0 }, goldGrass: { num: 0, since: 0 } }));
  const { cat, tap, away } = on;
  const blades = () => cat.box_grass.children.length;
  await tap(cat.box_grass);
  expect({ grass: blades(), message: on.game.sees('月丘草正在生长中') }).toEqual({ grass: 0, message: true });
  await away(1);
  expect(blades()).toBe(1);
  await away(60);
  expect(blades()).toBe(22);

  const { grassNum } = on.game.player;
  await tap(cat.box_grass, 1500);
  expect({ blades: blades(), grass: on.game.player.grassNum, shownGrass: cat.lbl_grass_num.text }).toEqual({
    blades: 0,
    grass: grassNum + 80,
    shownGrass: `${grassNum + 80}`,
  });
  await closeRewards();
});

test('after a lost answer the player reads what she has picked, and the grass that has grown since stays', async () => {
  on = await openCat();
  const { game, cat, tap, away } = on;
  loseNextAnswer(game, 'cat/doReceiveCatGrass', { fails: true });
  await tap(cat.box_grass, 1000);
  await away(29);
  await tap(cat.box_grass, 1500);
  expect(grassInRewards()).toBe(14 + 2 * 30);
  await closeRewards();
  expect(cat.box_grass.children.length).toBe(20);
  await tap(cat.box_grass, 1500);
  expect(grassInRewards()).toBe(20);
  await closeRewards();
});

/** The amount of grass in the pop-up with the rewards. */
const grassInRewards = () => (ShowReward.Instance.list_reward.array as Goods[]).find(({ id }) => id === GRASS)?.num;

test('after an automatic harvest, the player reads what she has picked, once', async () => {
  const collectsGrass = ({ passes, cat }: CatGame['record']) => {
    passes[MONTH_CARD] = 1e6;
    Object.assign(cat, { isAutoHarvested: true, grass: { num: 14, since: 0 }, goldGrass: { num: 0, since: 0 } });
  };
  on = await openCat(collectsGrass);
  const { cat, tap, away } = on;
  await away(8); // the server harvests the full bed after six minutes
  await tap(cat.box_grass, 1500);
  expect(grassInRewards()).toBe(22);
  await closeRewards();

  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await away(61);
  await on.game.run(1000);
  expect(grassInRewards()).toBe(60);
  await closeRewards();
  expect(cat.box_grass.children.length).toBeLessThan(5);
});

test('the cat comes home after an hour, tired and with something it has found', async () => {
  on = await openCat();
  const { cat, tap, away, record } = on;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  expect({ sitting: cat.box_cat.visible, walking: cat.box_sk_cat_walk.visible }).toEqual({ sitting: false, walking: true });
  expect(cat.font_cut_down.text).toMatch(/^59:5\d$/);
  await away(30);
  expect(cat.font_cut_down.text).toMatch(/^29:5\d$/);
  const owned = { ...record.goods };
  await away(30);
  await on.game.run(1000);
  expect({ rewards: ShowReward.Instance.displayed, cat: cat.box_cat.visible, outingUntil: record.cat.outing.until }).toEqual({
    rewards: true,
    cat: true,
    outingUntil: 0,
  });
  expect(record.goods).not.toEqual(owned);
  await closeRewards();
  expect({ mood: mood(), change: on.game.sees('-200') }).toEqual({ mood: 460 - 12 - 200, change: true });
});

test('the cat can be called home for diamonds; the price falls with the time', async () => {
  on = await openCat();
  const { cat, tap, away, record } = on;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await away(20);
  const { diamondCost } = record.user;
  await tap(cat.img_earth, 800);
  expect({ remaining: on.game.sees('剩余时间: 39:5'), cost: CatBackHome.Instance.lbl_cost_num.text }).toEqual({
    remaining: true,
    cost: '40',
  });
  await tap(CatBackHome.Instance.btn_once_ex, 1000);
  await closeRewards();
  expect({ cat: cat.box_cat.visible, countdown: cat.img_out_cut_down.visible, diamondCost: record.user.diamondCost }).toEqual({
    cat: true,
    countdown: false,
    diamondCost: diamondCost + 40,
  });
  expect(mood()).toBe(460 - 4 - 200);
});

test('a cat whose paid trip home went unnoticed on a bad line is there at the next tap', async () => {
  on = await openCat();
  const { game, cat, tap } = on;
  const { network } = game.server;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await tap(cat.img_earth, 800);
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path === 'cat/doCatOutSpeed') throw new Error('the answer is lost');
    return answer;
  };
  await tap(CatBackHome.Instance.btn_once_ex, 1000);
  game.server.network = network;
  game.tapAt(20, 20); // beside the pop-up
  await game.run(600);
  await tap(cat.img_earth, 1000);
  await closeRewards();
  expect({ cat: cat.box_cat.visible, countdown: cat.img_out_cut_down.visible }).toEqual({ cat: true, countdown: false });
});

test.each([
  ['leaves the balcony and comes back', 1],
  ['waits for the end of the outing', 41],
])('the player sees what a cat has brought whose paid trip home went unnoticed when she %s', async (_, minutes) => {
  on = await openCat();
  const { game, cat, tap, away, record } = on;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await away(20);
  await tap(cat.img_earth, 800);
  loseNextAnswer(game, 'cat/doCatOutSpeed', { fails: true });
  await tap(CatBackHome.Instance.btn_once_ex, 1000);
  game.tapAt(20, 20); // beside the pop-up
  await game.run(600);
  if (minutes === 1) {
    await tap(cat.btn_back, 1000);
    game.open(FormID.CAT_MAIN);
  }
  await away(minutes);
  await game.run(1500);
  expect(ShowReward.Instance.displayed).toBe(true);
  await closeRewards();
  expect({ cat: cat.box_cat.visible, mood: mood(), rewards: ShowReward.Instance.displayed }).toEqual({
    cat: true,
    mood: BEST - record.cat.missingMood.num,
    rewards: false,
  });
});

test('a cat that comes home by itself, as the order to call it back never arrived, is not called back again', async () => {
  on = await openCat();
  const { game, cat, tap, away } = on;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await away(20);
  await tap(cat.img_earth, 800);
  const { network } = game.server;
  game.server.network = () => Promise.reject(new Error('cut'));
  await tap(CatBackHome.Instance.btn_once_ex, 1000);
  game.server.network = network;
  game.tapAt(20, 20); // beside the pop-up
  await away(41);
  expect(game.sees('猫提前召回失败')).toBe(false);
  await closeRewards();
});

test('a cat whose leaving went unnoticed on a bad line is gone when the player feeds it', async () => {
  on = await openCat();
  const { game, cat, tap } = on;
  await tap(cat.img_earth, 1000);
  loseNextAnswer(game, 'cat/catOut', { fails: true });
  await tap(CatChuyou.Instance.btn_explore, 1000);
  game.tapAt(20, 20); // beside the pop-up
  await game.run(600);
  await tap(cat.img_cat_food, 1500);
  await tap(CatBag.Instance.list_goods.getCell(0)!);
  await tap('喂  食', 1000);
  expect({ cat: cat.box_cat.visible, countdown: cat.img_out_cut_down.visible }).toEqual({ cat: false, countdown: true });
});

test('a cat called back from an outing whose answer was lost does not seem to be out when the player sends it again', async () => {
  on = await openCat(({ cat }) => (cat.missingMood.num = 0));
  const { game, cat, tap, record } = on;
  const sendOut = async () => {
    await tap(cat.img_earth, 1000);
    await tap(CatChuyou.Instance.btn_explore, 1000);
  };
  loseNextAnswer(game, 'cat/catOut', { fails: true });
  await sendOut();
  game.tapAt(20, 20); // beside the pop-up
  await game.run(600);
  await tap(cat.btn_back, 1000);
  game.open(FormID.CAT_MAIN);
  await game.run(1500);
  await tap(cat.img_earth, 1000);
  await tap(CatBackHome.Instance.btn_once_ex, 1000);
  await closeRewards();
  const isOut = () => [cat.img_out_cut_down.visible, record.cat.outing.until > 0];
  await sendOut();
  expect(isOut()).toEqual([false, false]);
  await sendOut();
  expect(isOut()).toEqual([true, true]);
});

test('called back from the last outing of an area, the cat can go to the next one', async () => {
  on = await openCat(({ cat }) => (cat.explored = { week: weekOf(Date.now()), percent: [80, 0, 0, 0] }));
  const { cat, tap, record } = on;
  const sendOut = async () => {
    await tap(cat.img_earth, 1000);
    await tap(CatChuyou.Instance.btn_explore, 1000);
    return record.cat.outing.mapId;
  };
  const first = await sendOut();
  await tap(cat.img_earth, 800);
  await tap(CatBackHome.Instance.btn_once_ex, 1000);
  await closeRewards();
  expect([first, await sendOut()]).toEqual([101, 102]);
});

test('when a new week has begun since the balcony was opened, the cat can go out at the second try', async () => {
  on = await openCat(({ cat }) => (cat.explored = { week: weekOf(Date.now()), percent: [100, 40, 0, 0] }));
  const { cat, tap, record } = on;
  record.cat.explored.week--;
  for (let i = 0; i < 2; i++) {
    await tap(cat.img_earth, 1000);
    await tap(CatChuyou.Instance.btn_explore, 1000);
  }
  expect(record.cat.outing.mapId).toBe(101);
});

test("without its record the cat can't be stroked, and a mood above the maximum shows as the maximum", async () => {
  on = await openCat(({ cat }) => (cat.missingMood.num = -100));
  const { game, cat, tap } = on;
  cat.removeSelf();
  const arrive = delayAnswer(game, 'cat/queryCatMainInfo');
  game.open(FormID.CAT_MAIN);
  await game.run(500);
  cat.lbl_cat_scale.event('click');
  await game.run(600);
  expect(cat.box_cat_main.scaleX).toBe(1);
  arrive();
  await game.run(600);
  expect(mood()).toBe(BEST);
  await tap(cat.lbl_cat_scale, 600);
  expect(cat.box_cat_main.scaleX).toBe(1.5);
});

test('a paid trip home counts, also when the cat would have been home before the answer', async () => {
  on = await openCat();
  const { cat, tap, away, game } = on;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await away(59.9);
  await tap(cat.img_earth, 800);
  const arrive = delayAnswer(game, 'cat/doCatOutSpeed');
  await tap(CatBackHome.Instance.btn_once_ex, 7000);
  expect({ catBackHome: CatBackHome.Instance.displayed, rewards: ShowReward.Instance.displayed }).toEqual({
    catBackHome: false,
    rewards: false,
  });
  arrive();
  await game.run(1000);
  expect(ShowReward.Instance.displayed).toBe(true);
  await closeRewards();
  expect({ cat: cat.box_cat.visible, mood: mood() }).toEqual({ cat: true, mood: 460 - 12 - 200 });
});

test("a cat that is home before the price is known can't be called back", async () => {
  on = await openCat();
  const { cat, tap, away, game } = on;
  await tap(cat.img_earth, 1000);
  await tap(CatChuyou.Instance.btn_explore, 1000);
  await away(59.95);
  const arrive = delayAnswer(game, 'cat/queryCatOutBackInfo');
  await tap(cat.img_earth, 3000);
  arrive();
  await game.run(1000);
  expect(CatBackHome.Instance.displayed).toBe(false);
});

test('a cat with a mood below 200 stays at home', async () => {
  on = await openCat(({ cat }) => (cat.missingMood.num = BEST - 199));
  await on.tap(on.cat.img_earth, 1000);
  await on.tap(CatChuyou.Instance.btn_explore, 300);
  expect({ message: on.game.sees('心情值达到200才能外出哦'), outingUntil: on.record.cat.outing.until }).toEqual({
    message: true,
    outingUntil: 0,
  });
});

test('grass is collected automatically only with a month card', async () => {
  on = await openCat();
  const { cat, tap, record } = on;
  const { check_trust } = CatEntrust.Instance;
  await tap(cat.img_out);
  await tap(check_trust, 300);
  expect({ isSelected: check_trust.selected, monthCard: on.game.sees('月卡') }).toEqual({ isSelected: false, monthCard: true });
  await on.game.run(2000);
  record.passes[MONTH_CARD] = 1e6;
  await tap(check_trust, 300);
  expect({ isSelected: check_trust.selected, isAutoHarvested: record.cat.isAutoHarvested }).toEqual({
    isSelected: true,
    isAutoHarvested: true,
  });

  on.game.tapAt(100, 650);
  await on.game.run(500);
  cat.removeSelf();
  const { grassNum } = record.user;
  await on.away(60);
  on.game.open(FormID.CAT_MAIN);
  await on.game.run(1500);
  expect({ rewards: ShowReward.Instance.displayed, hasGrass: record.user.grassNum > grassNum + 40 }).toEqual({
    rewards: true,
    hasGrass: true,
  });
  await closeRewards();
  await tap(cat.img_out);
  expect(check_trust.selected).toBe(true);
});

test('the shop opens from 50 grass on', async () => {
  on = await openCat(({ user }) => (user.grassNum = 49));
  await on.tap(on.cat.img_cat_shop);
  expect(CatExchangeShop.Instance.displayed).toBe(false);
  on.record.user.grassNum = 50;
  on.game.player.grassNum = 50;
  await on.tap(on.cat.img_cat_shop);
  expect(CatExchangeShop.Instance.displayed).toBe(true);
});

test('a can from the shop costs 80 grass and is in the food bag', async () => {
  on = await openCat(({ user, goods }) => {
    user.grassNum = 80; // just enough
    goods[CAN] = 0;
  });
  const { game, cat, tap, record } = on;
  game.player.grassNum = 80;
  await tap(cat.img_cat_shop, 800);
  await tap(CatExchangeShop.Instance.list_shop.getCell(1)!, 800);
  await tap(GiftBuy.Instance.give_btn, 800);
  expect({ grass: game.player.grassNum, cans: record.goods[CAN] }).toEqual({ grass: 0, cans: 1 });
});

test('leaving the screen at any moment leaves no nodes or timers behind', async () => {
  on = await openCat();
  const { cat, tap, game } = on;
  const running = () => [Tween.count, clock.count];
  cat.removeSelf();
  await game.run(2000);
  const before = running();

  game.open(FormID.CAT_MAIN);
  await game.run(1500);
  await tap(cat.box_grass, 200);
  await tap(cat.lbl_cat_scale, 700);
  const { x, y } = cat.lbl_cat_touch.localToGlobal({ x: 100, y: 100 });
  game.tapAt(x, y);
  cat.feedSuccess(CAKE, 95);
  cat.removeSelf();
  await game.run(100);
  expect(running()).toEqual(before);
  game.open(FormID.CAT_MAIN);
  await game.run(1500);
  expect({ zoom: cat.box_cat_main.scaleX, backButton: cat.btn_back.visible, visibleCats: visibleCats() }).toEqual({
    zoom: 1,
    backButton: true,
    visibleCats: 1,
  });
});
