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

test('she buys it beside him: diamonds, his coat, and from today on something every day', async () => {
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
  expect([game.sees('陪伴服装'), game.player.diamond, record().wardrobe.includes('outfit 3 1')]).toEqual([true, diamond + 250, true]);
  await closeReward();
  expect([card().btn_pay.visible, card().day_font.value]).toEqual([false, '30']);

  await game.press(card().btn_getReward);
  expect([ShowReward.Instance.displayed, game.player.diamond]).toEqual([true, diamond + 310]);
  await closeReward();
  expect([card().btn_getReward.visible, card().btn_getReward.disabled]).toEqual([true, true]);
  await game.press(card().img_close);
  expect([card().displayed, tip_text.visible, UIUtil.GetRedPoint(img_card)]).toEqual([false, true, false]);
  vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await game.press(img_card);
  expect([UIUtil.GetRedPoint(img_card), card().day_font.value, card().btn_getReward.disabled]).toEqual([true, '29', false]);
});

test('a refused claim says why, a lost one that it failed, and she can try again', async () => {
  record().passes['companion 3'] = 1e6;
  await open();
  record().claims['companion 3'] = dayOf(Date.now()); // claimed on another device
  await game.press(card().btn_getReward);
  expect([game.sees('奖励已领取'), card().btn_getReward.disabled]).toEqual([true, false]);
  await game.run(2000);
  game.server.network = () => {
    throw new Error('cut');
  };
  await game.press(card().btn_getReward);
  expect([game.sees('陪伴卡奖励领取失败'), card().btn_getReward.disabled]).toEqual([true, false]);
});

test('what she has claimed is shown to her, although she has closed the card meanwhile', async () => {
  record().passes['companion 3'] = 1e6;
  await open();
  const { diamond } = game.player;
  const arrive = delayAnswer(game, 'accompany/getAccompanyDailyReward');
  game.tap(card().btn_getReward);
  await game.press(card().img_close);
  arrive();
  await game.run(200);
  expect([card().displayed, ShowReward.Instance.displayed, game.player.diamond]).toEqual([false, true, diamond + 60]);
});

test("what this month brings and the next, by turns, and the next one's is locked", async () => {
  await open();
  await game.press(card().ape_detail);
  const shown = () => detail().list_detail.cells.map(({ item_title, ape_lock }) => item_title.text + (ape_lock.visible ? '*' : ''));
  expect(shown()).toEqual(['三床', '老地方', '白天', '冰箱', '二床', '书房的灯']);
  await game.press('下期奖励');
  expect(shown()).toEqual(['半盘棋*', '笑话*', '初雪围巾*']);
  game.tapAt(20, 700);
  await game.run(500);
  await game.press(card().ape_detail);
  expect([detail().title_group.selectedIndex, shown().length]).toEqual([0, 6]);
});

test('of a long term five of each are told, a gap is left out, and an outfit that nobody knows is a secret', async () => {
  const currentTermMessage = ['一', '', '三', '四', '五', '六'];
  const currentTermVideo = ['甲', '乙'];
  const next = { nextDecorateId: 0, nextTermMessage: [], nextTermVideo: [] };
  detail().show({ currentDecorateId: 1, currentTermMessage, currentTermVideo, ...next }, GU);
  await game.run(700);
  expect(detail().list_detail.array).toHaveLength(7);
  expect(game.sees('六')).toBe(false);
  await game.press('下期奖励');
  expect([detail().list_detail.array!.length, game.sees('神秘服装')]).toEqual([1, true]);
});

test('what comes late for him is not shown on the card of another one', async () => {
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

test('after a cancelled payment the button rests until the card is opened again', async () => {
  connectPhone(game);
  await open();
  await game.press(card().btn_pay);
  expect([card().btn_pay.disabled, card().btn_pay.visible]).toEqual([true, true]);
  await game.press(card().img_close);
  await open();
  expect(card().btn_pay.disabled).toBe(false);
});
