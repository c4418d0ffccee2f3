import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dayOf } from '../../server/rules/calendar';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { UIUtil } from '../../src/core/screens/UIUtil';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { GoodListShowDetail } from '../../src/heroFoster/GoodListShowDetail';
import type { PersonMonthCardDTO } from '../../src/net/answers/accompany';
import { NetDao } from '../../src/net/NetDao';
import { CardRewardDetail } from '../../src/store/CardRewardDetail';
import { CompanyMonthCard } from '../../src/store/CompanyMonthCard';
import { connectPhone } from '../helpers/connectPhone';
import { delayAnswer } from '../helpers/delayAnswer';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

const GU = 3;

const card = () => CompanyMonthCard.Instance;
const detail = () => CardRewardDetail.Instance;
const record = () => game.server.player('late');
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' });
  CommonParams.nMainPersonId = GU;
});

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

async function open(personId = GU): Promise<void> {
  const success = (info: PersonMonthCardDTO) => card().show(info);
  NetDao.queryPersonShopPhoneBillByPerson({ personId }, { success });
  await game.run(1000);
}
async function closeReward(): Promise<void> {
  await game.run(500);
  game.tapAt(20, 700);
  await game.run(500);
}

test('a player who taps the companion card without a connection is told so', async () => {
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1500);
  const { network } = game.server;
  game.server.network = (next, request) => {
    if (request.path === 'accompany/queryPersonShopPhoneBillByPerson') throw new Error('the line is cut');
    return network(next, request);
  };
  await game.press(ChuyouHeroFoster.Instance.img_card);
  expect({ message: game.sees('网络好像迷路了'), card: card().displayed }).toEqual({ message: true, card: false });
});

test('a companion card brings diamonds and clothes at once, and a reward every day', async () => {
  connectPhone(game, { askPayment: async () => 'paid' });
  const { diamond } = game.player;
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1500);
  const { img_card, tip_text } = ChuyouHeroFoster.Instance;
  await game.press(img_card);
  await game.press(card().btn_pay);
  await game.run(3000);
  expect({ clothes: game.sees('陪伴服装'), diamond: game.player.diamond, isOwned: record().wardrobe.includes('outfit 3 1') }).toEqual({
    clothes: true,
    diamond: diamond + 250,
    isOwned: true,
  });
  await closeReward();
  expect({ payButton: card().btn_pay.visible, days: card().day_font.value }).toEqual({ payButton: false, days: '30' });

  await game.press(card().btn_getReward);
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({ rewards: true, diamond: diamond + 310 });
  await closeReward();
  expect({ rewardButton: card().btn_getReward.visible, isDisabled: card().btn_getReward.disabled }).toEqual({
    rewardButton: true,
    isDisabled: true,
  });
  await game.press(card().img_close);
  expect({ card: card().displayed, tip: tip_text.visible, redDot: UIUtil.GetRedPoint(img_card) }).toEqual({
    card: false,
    tip: true,
    redDot: false,
  });
  vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await game.press(img_card);
  expect({ redDot: UIUtil.GetRedPoint(img_card), days: card().day_font.value, isDisabled: card().btn_getReward.disabled }).toEqual({
    redDot: true,
    days: '29',
    isDisabled: false,
  });
});

test('a refused claim says why, a lost claim says that it failed, and both can be repeated', async () => {
  record().passes['companion 3'] = 1e6;
  await open();
  record().claims['companion 3'] = dayOf(Date.now()); // claimed on another device
  await game.press(card().btn_getReward);
  expect({ message: game.sees('奖励已领取'), isDisabled: card().btn_getReward.disabled }).toEqual({ message: true, isDisabled: false });
  await game.run(2000);
  game.server.network = () => {
    throw new Error('cut');
  };
  await game.press(card().btn_getReward);
  expect({ message: game.sees('陪伴卡奖励领取失败'), isDisabled: card().btn_getReward.disabled }).toEqual({
    message: true,
    isDisabled: false,
  });
});

test.each([
  ['the player sees the reward when she opens the card again', 0, true],
  ["a reward of yesterday does not take the place of today's", 20, false],
])('after a lost answer, %s', async (_, minutes, isClaimed) => {
  record().passes['companion 3'] = 1e6;
  if (minutes) vi.setSystemTime(new Date(2030, 4, 16, 4, 50));
  await open();
  loseNextAnswer(game, 'accompany/getAccompanyDailyReward', { fails: true });
  await game.press(card().btn_getReward);
  await game.press(card().img_close);
  vi.setSystemTime(Date.now() + minutes * 60_000);
  await open();
  if (minutes) await game.press(card().btn_getReward);
  expect(ShowReward.Instance.displayed).toBe(true);
  await closeReward();
  expect(card().btn_getReward.disabled).toBe(isClaimed);
});

test('a claimed reward shows, although the card was closed meanwhile', async () => {
  record().passes['companion 3'] = 1e6;
  await open();
  const { diamond } = game.player;
  const arrive = delayAnswer(game, 'accompany/getAccompanyDailyReward');
  game.tap(card().btn_getReward);
  await game.press(card().img_close);
  arrive();
  await game.run(200);
  expect({ card: card().displayed, rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({
    card: false,
    rewards: true,
    diamond: diamond + 60,
  });
});

test('the rewards of this month and the next can be switched, and those of the next month are locked', async () => {
  await open();
  await game.press(card().ape_detail);
  const shown = () => detail().list_detail.cells.map(({ item_title, ape_lock }) => item_title.text + (ape_lock.visible ? '*' : ''));
  expect(shown()).toEqual(['三床', '老地方', '白天', '冰箱', '二床', '书房的灯']);
  await game.press('下期奖励');
  expect(shown()).toEqual(['半盘棋*', '笑话*', '初雪围巾*']);
  game.tapAt(20, 700);
  await game.run(500);
  await game.press(card().ape_detail);
  expect({ tab: detail().title_group.selectedIndex, shown: shown().length }).toEqual({ tab: 0, shown: 6 });
});

test('of a long term five rewards of each kind are listed, a gap is left out, and an unknown outfit shows as a secret', async () => {
  const currentTermMessage = ['一', '', '三', '四', '五', '六'];
  const currentTermVideo = ['甲', '乙'];
  const next = { nextDecorateId: 0, nextTermMessage: [], nextTermVideo: [] };
  detail().show({ currentDecorateId: 1, currentTermMessage, currentTermVideo, ...next }, GU);
  await game.run(700);
  expect(detail().list_detail.array).toHaveLength(7);
  expect(game.sees('六')).toBe(false);
  await game.press('下期奖励');
  expect({ rewards: detail().list_detail.array!.length, clothes: game.sees('神秘服装') }).toEqual({ rewards: 1, clothes: true });
});

test('a late answer for one hero does not show on the card of another', async () => {
  const arrive = delayAnswer(game, 'accompany/queryShopTermInfo');
  await open();
  await game.press(card().ape_preview);
  expect(GoodListShowDetail.Instance.displayed).toBe(false);
  CommonParams.nMainPersonId = 1;
  arrive();
  await game.run(200);
  await game.press(card().ape_detail);
  expect(detail().displayed).toBe(false);
});

test('when the line breaks after the payment, another tap on the button shows the paid card and costs nothing', async () => {
  const calls = connectPhone(game, { askPayment: async () => 'paid' });
  await open();
  loseNextAnswer(game, 'accompany/queryPersonShopPhoneBillByPerson', { fails: true });
  await game.press(card().btn_pay, 3000);
  await closeReward();
  await game.press(card().btn_pay, 3000);
  expect({ payments: calls.filter(call => call.startsWith('doPay')).length, canClaim: card().btn_getReward.visible }).toEqual({
    payments: 1,
    canClaim: true,
  });
});

test('after a cancelled payment the button stays disabled until the card is opened again', async () => {
  connectPhone(game);
  await open();
  await game.press(card().btn_pay);
  expect({ isDisabled: card().btn_pay.disabled, payButton: card().btn_pay.visible }).toEqual({ isDisabled: true, payButton: true });
  await game.press(card().img_close);
  await open();
  expect(card().btn_pay.disabled).toBe(false);
});
