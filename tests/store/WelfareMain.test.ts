import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MONTH_CARD } from '../../server/rules/passes';
import { AskShowGoodInfo } from '../../src/common/spending/AskShowGoodInfo';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { loader } from '../../src/engine/Loader';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { WelfareMain } from '../../src/store/WelfareMain';
import { connectPhone } from '../helpers/connectPhone';
import { delayAnswer } from '../helpers/delayAnswer';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

const HOUR = 60 * 60 * 1000;

const welfare = () => WelfareMain.Instance;
const redDots = () => welfare().sift_box.list_sift.array!.map(tab => (tab as { isRed?: boolean }).isRed ?? false);
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' });
});

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

async function enter(tab: number, autoAlert = false): Promise<void> {
  game.open(FormID.WELFAREMAIN, tab, autoAlert);
  await game.run(1000);
}
async function closeReward(): Promise<void> {
  await game.run(500);
  game.tapAt(20, 700);
  await game.run(500);
}
/** Connects a phone that accepts every payment. */
const connectPayingPhone = () => connectPhone(game, { askPayment: async () => 'paid' });
const wait = (ms: number) => vi.setSystemTime(Date.now() + ms);

test('the daily reward is claimed once, the day is stamped, and the red dot disappears', async () => {
  const { diamond } = game.player;
  await enter(0);
  expect({ redDot: redDots()[0], inDrama: CommonParams.inDrama }).toEqual({ redDot: true, inDrama: true });
  await game.press('Day8');
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond, redDot: redDots()[0] }).toEqual({
    rewards: true,
    diamond: diamond + 50,
    redDot: false,
  });
  await closeReward();
  await game.press('Day8');
  expect({ isClaimed: welfare().list_sign.getCell(7)!.img_mask.visible, diamond: game.player.diamond }).toEqual({
    isClaimed: true,
    diamond: diamond + 50,
  });
});

test('a daily reward whose answer was lost is shown when the player comes back, once', async () => {
  const { diamond } = game.player;
  await enter(0);
  loseNextAnswer(game, 'checkIn/getReward', { fails: true });
  await game.press('Day8');
  await game.press(welfare().btn_back);
  const shown: boolean[] = [];
  for (let visits = 0; visits < 2; visits++) {
    await enter(0);
    shown.push(ShowReward.Instance.displayed);
    await closeReward();
    await game.press(welfare().btn_back);
  }
  expect({ shown, diamond: game.player.diamond }).toEqual({ shown: [true, false], diamond: diamond + 50 });
});

test('the reward is doubled only with the month card', async () => {
  const doubled = () =>
    welfare()
      .list_sign.cells.filter(({ img_double }) => img_double.visible)
      .map(({ lbl_time }) => lbl_time.text);
  await enter(0);
  const without = doubled();
  welfare().removeSelf();
  game.server.player('late').passes[MONTH_CARD] = 1e6;
  await enter(0);
  expect({ without, doubled: doubled() }).toEqual({ without: [], doubled: ['Day3', 'Day8', 'Day12'] });
  const { diamond } = game.player;
  await game.press('Day8');
  expect(game.player.diamond).toBe(diamond + 100);
});

test.each([
  ['Day9', '喵币'],
  ['Day10', '沉海梦羽'],
  ['Day15', '满月的晚上打开它'],
])('a tap on %s shows the reward of that day, and claims nothing', async (day, text) => {
  await enter(0);
  await game.press(day);
  expect({ text: game.sees(text), redDot: redDots()[0] }).toEqual({ text: true, redDot: true });
});

test('welfare opens by itself only for a due reward, and again the next evening', async () => {
  await enter(0, true);
  expect(welfare().displayed).toBe(true);
  await game.press('Day8');
  await closeReward();
  await game.press(welfare().btn_back);
  await enter(0, true);
  expect({ welfare: welfare().displayed, inDrama: CommonParams.inDrama }).toEqual({ welfare: false, inDrama: false });
  expect(loader.heldPaths.filter(path => path.includes('welfare'))).toEqual([]);
  wait(24 * HOUR);
  await enter(0, true);
  await game.press('Day9');
  expect({ welfare: welfare().displayed, checkIns: game.server.player('late').checkIns }).toEqual({ welfare: true, checkIns: 9 });
});

test('the month card: paid, 300 diamonds at once, then something every day for thirty days', async () => {
  connectPayingPhone();
  const { diamond, powerLimit } = game.player;
  await enter(1);
  await game.press(welfare().btn_pay);
  await game.run(3000);
  expect({ price: game.sees('300'), diamond: game.player.diamond, powerLimit: game.player.powerLimit }).toEqual({
    price: true,
    diamond: diamond + 300,
    powerLimit: powerLimit + 60,
  });
  await closeReward();
  expect({ payButton: welfare().btn_pay.visible, days: welfare().day_font.value, monthCard: CommonParams.GetCompanyCard }).toEqual({
    payButton: false,
    days: '30',
    monthCard: true,
  });
  expect(redDots()[1]).toBe(true);
  game.tap(welfare().btn_getReward);
  game.tapAt(1172, 622); // the second tap of a double tap
  await game.run(500);
  expect({ message: game.sees('今日奖励领取成功~'), diamond: game.player.diamond, redDot: redDots()[1] }).toEqual({
    message: true,
    diamond: diamond + 400,
    redDot: false,
  });
  wait(30 * 24 * HOUR);
  await game.press('每日签到');
  await game.press('充值月卡');
  expect({ payButton: welfare().btn_pay.visible, rewardButton: welfare().btn_getReward.visible }).toEqual({
    payButton: true,
    rewardButton: false,
  });
  await game.run(500);
  expect(game.server.player('late').user.powerLimit).toBe(powerLimit);
});

test('the diamonds of the month card are counted, although the player has left before the answer', async () => {
  game.server.player('late').passes['month card'] = 1e6;
  await enter(1);
  const { diamond } = game.player;
  const arrive = delayAnswer(game, 'presentShop/getMonthCardReward');
  game.tap(welfare().btn_getReward);
  await game.press(welfare().btn_back);
  arrive();
  await game.run(200);
  expect({ welfare: welfare().displayed, diamond: game.player.diamond }).toEqual({ welfare: false, diamond: diamond + 100 });
});

test('after a failed payment the button stays; a refused claim says why and shows the state of the card', async () => {
  connectPhone(game, { askPayment: async () => 'cancelled' });
  await enter(1);
  await game.press(welfare().btn_pay);
  await game.run(1000);
  expect({ payButton: welfare().btn_pay.visible, rewards: ShowReward.Instance.displayed }).toEqual({ payButton: true, rewards: false });
  game.server.player('late').passes['month card'] = 1e6;
  await game.press('每日签到');
  await game.press('充值月卡');
  delete game.server.player('late').passes['month card'];
  await game.press(welfare().btn_getReward);
  expect({ message: game.sees('还没有购买月卡'), payButton: welfare().btn_pay.visible }).toEqual({ message: true, payButton: true });
});

test('the packs of the month card are for its owners, and each unlocks the next', async () => {
  const { diamond } = game.player;
  await enter(2);
  await game.press('上弦月');
  expect({ message: game.sees('只有月卡用户才可以购买该礼包哦~'), purchase: AskShowGoodInfo.Instance.displayed }).toEqual({
    message: true,
    purchase: false,
  });
  game.server.player('late').passes['month card'] = 1e6;
  await game.press('充值月卡');
  await game.press('月卡专享');
  await game.press('上弦月');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({ rewards: true, diamond: diamond - 100 });
  await closeReward();
  expect(game.sees('满月')).toBe(true);
  await game.press('上弦月');
  expect(game.sees('今天购买已达上限')).toBe(true);
});

test('a pack of the month card for 0 diamonds is bought after a question, and not paid with money', async () => {
  const calls = connectPayingPhone();
  const asked: string[] = [];
  const bag = { bagId: 'com.quenra.1027', bagType: 35, bagInfoType: 0, showInfo: '猫的夜宵', rmb: 0, discountRmb: 0, leftTime: 0 };
  const packs = [
    { ...bag, isMember: 1, costInfoList: [{ type: GoodsType.DIAMOND, num: 0 }], bagInfoList: [{ type: 24, id: 240001, num: 1 }] },
  ];
  game.server.network = (next, { path }) => {
    asked.push(path);
    return path === 'presentShop/queryShopBagList' ? JSON.stringify({ success: 1, data: packs }) : next();
  };
  await enter(2);
  const { img_capital, lbl_rmb_sign, lbl_num } = welfare().list_moon_gift.getCell(0)!;
  expect({ currency: img_capital.visible, yuan: lbl_rmb_sign.visible, price: lbl_num.text }).toEqual({
    currency: true,
    yuan: false,
    price: '0',
  });
  await game.press('猫的夜宵');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  expect({ last: asked.at(-1), calls }).toEqual({ last: 'presentShop/buyDiamondBag', calls: [] });
});

test('the free pack: its content, the power, the counter 1/1, and no red dot any more', async () => {
  const { currentPower } = game.player;
  await enter(3);
  const free = welfare().list_super_gift.getCell(0)!;
  expect({ tabDot: redDots()[3], packDot: free.img_free_red_dot.visible }).toEqual({ tabDot: true, packDot: true });
  await game.press('今日茶点');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  expect({ rewards: ShowReward.Instance.displayed, power: game.player.currentPower }).toEqual({ rewards: true, power: currentPower + 20 });
  expect({ tabDot: redDots()[3], packDot: free.img_free_red_dot.visible, limit: free.lbl_limit.text }).toEqual({
    tabDot: false,
    packDot: false,
    limit: '每日限购：1/1',
  });
});

test('a pack for money counts once it is paid, and its content is added to the balances', async () => {
  connectPayingPhone();
  const { diamond } = game.player;
  await enter(3);
  const pack = welfare().list_super_gift.getCell(1)!;
  expect({ price: pack.lbl_num.text, oldPrice: pack.lbl_discount_num.text, discount: pack.lbl_discount.text }).toEqual({
    price: '¥ 6',
    oldPrice: '¥ 12',
    discount: '5折',
  });
  await game.press('月色补给');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  await game.run(3000);
  expect([game.player.diamond, pack.lbl_limit.text]).toEqual([diamond + 80, '每周限购：1/1']);
});

test('in the wishing pack lie ten stones of the hero whom she chooses, and each is good for a wish', async () => {
  connectPayingPhone();
  const { drawNum } = game.player;
  await enter(3);
  await game.press('许愿礼包');
  await game.press(AskShowGoodInfo.Instance.list_good.getCell(1)!);
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  await game.run(3000);
  expect({ reward: game.sees('月丘石·陆'), drawNum: game.player.drawNum }).toEqual({ reward: true, drawNum: drawNum + 10 });
});

test('a pack for diamonds whose answer was lost is paid once, and its goods are shown when the player comes back', async () => {
  const { diamond } = game.player;
  await enter(3);
  loseNextAnswer(game, 'presentShop/buyDiamondBag', { fails: true });
  await game.press('初见礼包');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  await game.press(welfare().btn_back);
  await enter(3);
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({ rewards: true, diamond: diamond - 120 });
  expect(welfare().list_super_gift.getCell(3)!.lbl_limit.text).toBe('永久限购：1/1');
});

test('without enough diamonds for a pack a message says so, and nothing changes', async () => {
  game.server.player('late').user.diamond = 119;
  await enter(3);
  await game.press('初见礼包');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  expect({ message: game.sees('星钻不足'), rewards: ShowReward.Instance.displayed }).toEqual({ message: true, rewards: false });
  expect(welfare().list_super_gift.getCell(3)!.lbl_limit.text).toBe('永久限购：0/1');
});

test('the meals can be claimed at noon and in the evening, and a refused meal can be repeated', async () => {
  const { currentPower } = game.player;
  await enter(4);
  expect({
    lights: welfare().am_lights.children.length,
    isEnabled: welfare().btn_pm.mouseEnabled,
    hours: game.sees('17:00-21:00'),
  }).toEqual({ lights: 10, isEnabled: false, hours: true });
  wait(3 * HOUR); // the screen has been open past the end of lunch
  await game.press(welfare().btn_am);
  expect({ tip: welfare().am_tip.visible, isEnabled: welfare().btn_am.mouseEnabled, message: game.sees('现在不是开饭时间') }).toEqual({
    tip: false,
    isEnabled: true,
    message: true,
  });
  wait(3 * HOUR);
  await game.press('每日签到');
  await game.press('开饭时间');
  await game.press(welfare().btn_pm);
  expect(game.sees('60')).toBe(true);
  expect(game.player.currentPower).toBeGreaterThanOrEqual(currentPower + 60);
  expect({ tip: welfare().pm_tip.visible, isEnabled: welfare().btn_pm.mouseEnabled, lights: welfare().pm_lights.children.length }).toEqual({
    tip: true,
    isEnabled: false,
    lights: 0,
  });
});

test('the red dot in the main room disappears with the last due reward', async () => {
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
  const { showSignInRedDot } = MainRoom.Instance;
  expect(showSignInRedDot.visible).toBe(true);
  await enter(0);
  await game.press('Day8');
  await closeReward();
  await game.press('超级礼包');
  await game.press('今日茶点');
  await game.press(AskShowGoodInfo.Instance.btn_sure);
  await closeReward();
  await game.press('开饭时间');
  await game.press(welfare().btn_am);
  await closeReward();
  await game.press(welfare().btn_back);
  expect(showSignInRedDot.visible).toBe(false);
});

test('opening the screen again selects the requested tab and requests only missing data', async () => {
  await enter(3);
  const asked: string[] = [];
  game.server.network = (next, { path }) => (asked.push(path), next());
  await enter(3);
  expect(asked).toEqual([]);
  await enter(4);
  await enter(3);
  expect([asked, welfare().viewStack.selectedIndex]).toEqual([['delegate/queryPowerRewardList'], 3]);
});
