import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { refuse } from '../../server/index';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { FirstPayNew } from '../../src/store/FirstPayNew';
import { FirstPayRewardCard } from '../../src/store/FirstPayRewardCard';
import { connectPhone } from '../helpers/connectPhone';
import { play, type Game } from '../play';

const offer = () => FirstPayNew.Instance;
const choice = () => FirstPayRewardCard.Instance;
const askPayment = vi.fn<() => Promise<'paid'>>(async () => 'paid');
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'mid' });
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
  connectPhone(game, { account: 'mid', askPayment });
  askPayment.mockClear();
  await game.press(MainRoom.Instance.icon_first_pay);
});

afterEach(() => {
  MainRoom.Instance.removeSelf();
  game.end();
  globalThis.nativeSide = undefined;
});

test('one of four cards can be chosen and comes with the other rewards; the offer shows only once', async () => {
  const record = game.server.player('mid');
  const { diamond, drawNum } = game.player;
  await game.press(offer().btn_buy);
  await game.press(choice().btn_card_reward);
  expect({ message: game.sees('请选择一个你想要的奖励'), payments: askPayment.mock.calls.length }).toEqual({ message: true, payments: 0 });

  await game.press(choice().list_card.getCell(0)!);
  await game.press(choice().list_card.getCell(2)!);
  expect(choice().list_card.cells.map(({ img_kuang }) => img_kuang.visible)).toEqual([false, false, true, false]);
  await game.press(choice().btn_card_reward);
  await game.run(2000);
  expect({
    offer: offer().displayed,
    choice: choice().displayed,
    rewards: ShowReward.Instance.displayed,
    cardName: game.sees('月亮背面'),
  }).toEqual({ offer: false, choice: false, rewards: true, cardName: true });
  expect({ cardId: record.cards.at(-1)!.cardId, diamond: game.player.diamond - diamond, drawNum: game.player.drawNum - drawNum }).toEqual({
    cardId: 19,
    diamond: 300,
    drawNum: 5,
  });
  expect(MainRoom.Instance.icon_first_pay.visible).toBe(false);

  await game.press(ShowReward.Instance.lbl_mask);
  game.open(FormID.FIRST_PAY);
  await game.run(600);
  expect(offer().btn_buy.disabled).toBe(true);
});

test('a payment that arrives in the main room still brings the card, and the offer disappears', async () => {
  connectPhone(game, {
    askPayment: async () => 'lost',
    tell: async (name, fields) => void game.server.tell(name, { uuid: 'mid', ...fields, ms: '4000' }),
  });
  await game.press(offer().btn_buy);
  await game.press(choice().list_card.getCell(2)!);
  await game.press(choice().btn_card_reward);
  choice().removeSelf();
  await game.press(offer().btn_back);
  expect(MainRoom.Instance.icon_first_pay.visible).toBe(true);
  await game.run(6000);
  expect({ reward: game.sees('月亮背面'), isOffered: MainRoom.Instance.icon_first_pay.visible }).toEqual({
    reward: true,
    isOffered: false,
  });
});

test('while a payment is on its way, choosing another card does not cost a second time', async () => {
  const askPayment = vi.fn<() => Promise<'lost'>>(async () => 'lost');
  connectPhone(game, { askPayment, tell: async (name, fields) => void game.server.tell(name, { uuid: 'mid', ...fields, ms: '40000' }) });
  await game.press(offer().btn_buy);
  for (const card of [2, 1]) {
    await game.press(choice().list_card.getCell(card)!);
    await game.press(choice().btn_card_reward, 25_000); // the game waits for the money for 21 seconds
  }
  expect({ payments: askPayment.mock.calls.length, reward: game.sees('月亮背面') }).toEqual({ payments: 1, reward: true });
});

test("when the content of the packs can't be loaded, nothing is sold", async () => {
  const { x, y } = offer().btn_buy.localToGlobal({ x: 160, y: 40 });
  await game.press(offer().btn_back);
  game.server.network = () => refuse('1000010', 'a test');
  game.open(FormID.FIRST_PAY);
  await game.run(600);
  game.tapAt(x, y);
  await game.run(600);
  expect({ offer: offer().displayed, choice: choice().displayed }).toEqual({ offer: true, choice: false });
  await game.press(offer().btn_back);
  expect(offer().displayed).toBe(false);
});

test('the heroes are shown in turn, and a chosen hero stays as long as the others', async () => {
  const shown = () => Number(/person_(\d)/.exec(offer().img_bg_ex.skin)![1]);
  await game.press(offer().img_last);
  const seen = [shown()];
  await game.run(9000);
  seen.push(shown());
  await game.run(1000);
  seen.push(shown());
  await game.run(10_000);
  expect([...seen, shown()]).toEqual([4, 4, 1, 2]);
});

test('the rewards beside the card show their names', async () => {
  await game.press(offer().list_reward.getCell(0)!);
  expect(game.sees('自选誓约卡')).toBe(true);
  await game.press(offer().list_reward.getCell(2)!);
  expect(game.sees('星钻')).toBe(true);
});
