import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { ShowRewardCard } from '../../src/common/rewards/ShowRewardCard';
import { FormID } from '../../src/core/ids/FormID';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { ContinuousLogin } from '../../src/store/ContinuousLogin';
import { LoginRewardCard } from '../../src/store/LoginRewardCard';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

const DAY = 24 * 60 * 60 * 1000;

const login = () => ContinuousLogin.Instance;
const choice = () => LoginRewardCard.Instance;
let game: Game;

afterEach(() => game.end());

async function enter(): Promise<void> {
  game.open(FormID.CONTINUOUSLOGIN);
  await game.run(1000);
}
async function closeReward(): Promise<void> {
  await game.run(500);
  game.tapAt(20, 700);
  await game.run(500);
}

/** The seven days as text: "x" is claimed, "!" can be claimed, "." is still to come. */
const days = () =>
  login()
    .list_login.cells.map(({ img_al_get, grow_kuang }) => (img_al_get.visible ? 'x' : grow_kuang.children.length ? '!' : '.'))
    .join('');

test('each day with a login makes another reward available, and each is claimed once', async () => {
  game = await play({ account: 'new' });
  const { diamond } = game.player;
  await enter();
  expect(days()).toBe('!......');
  await game.press('第一天');
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({ rewards: true, diamond: diamond + 100 });
  await closeReward();
  await game.press('第一天');
  await game.press('第二天');
  expect([days(), game.player.diamond]).toEqual(['x......', diamond + 100]);
  vi.setSystemTime(Date.now() + 3 * DAY); // two days without a login
  await game.press(login().btn_back);
  await enter();
  expect(days()).toBe('x!.....');
});

test('before the seventh day the cards can only be looked at', async () => {
  game = await play({ account: 'mid' });
  await enter();
  await game.press('第七天');
  expect({
    cardTitle: choice().img_card_title.visible,
    cardRewardButton: choice().btn_card_reward.visible,
    mainAlpha: login().main.alpha,
  }).toEqual({ cardTitle: true, cardRewardButton: false, mainAlpha: 0 });
  await game.press(choice().btn_back);
  expect({ choice: choice().displayed, mainAlpha: login().main.alpha }).toEqual({ choice: false, mainAlpha: 1 });
});

describe('on the seventh evening', () => {
  const cardsOf = (id: number) => game.server.player('late').cards.filter(({ cardId }) => cardId === id).length;

  beforeEach(async () => {
    game = await play({ account: 'late' });
    game.open(FormID.MAINR_ROOM);
    await game.run(1000);
    await enter();
  });

  test('one card can be chosen, is revealed, and the day counts as claimed', async () => {
    const [before, other] = [cardsOf(28), cardsOf(27)];
    await game.press(login().img_show_card);
    await game.press(choice().btn_card_reward);
    expect({ message: game.sees('请选择一个你想要的奖励'), choice: choice().displayed }).toEqual({ message: true, choice: true });
    await game.press(choice().list_card.getCell(1)!);
    await game.press(choice().list_card.getCell(2)!);
    expect(choice().list_card.cells.map(({ img_kuang }) => img_kuang.visible)).toEqual([false, false, true, false]);
    await game.press(choice().btn_card_reward);
    await game.run(1000);
    expect({ cardReward: ShowRewardCard.Instance.displayed, choice: choice().displayed, mainAlpha: login().main.alpha }).toEqual({
      cardReward: true,
      choice: false,
      mainAlpha: 0,
    });
    expect([cardsOf(28), cardsOf(27)]).toEqual([before + 1, other]);
    await closeReward();
    expect([days(), login().main.alpha]).toEqual(['!!!!!!x', 1]);
  });

  test('the red dot in the main room stays until everything is claimed', async () => {
    const { showContiuousLoginRedDot } = MainRoom.Instance;
    for (const day of ['第一天', '第二天', '第三天', '第四天', '第五天', '第六天']) {
      await game.press(day);
      await closeReward();
    }
    expect({ days: days(), redDot: showContiuousLoginRedDot.visible }).toEqual({ days: 'xxxxxx!', redDot: true });
    await game.press('第七天');
    await game.press(choice().list_card.getCell(0)!);
    await game.press(choice().btn_card_reward);
    await game.run(1000);
    expect(showContiuousLoginRedDot.visible).toBe(false);
  });

  test('a card whose answer was lost is the one that she gets, although she chooses another one then', async () => {
    const [first, second] = [cardsOf(27), cardsOf(28)];
    await game.press('第七天');
    await game.press(choice().list_card.getCell(1)!);
    loseNextAnswer(game, 'activity/getLoginSevenDaysReward', { fails: true });
    await game.press(choice().btn_card_reward);
    await game.press(choice().list_card.getCell(2)!);
    await game.press(choice().btn_card_reward, 1500);
    expect([cardsOf(27), cardsOf(28), ShowRewardCard.Instance.img_card.skin]).toEqual([first + 1, second, 'res/card/card_27.jpg']);
    await closeReward();
    expect(days()).toBe('!!!!!!x');
  });

  test.each([
    ['第一天', () => ShowReward.Instance.displayed],
    ['第七天', () => ShowRewardCard.Instance.img_card.skin === 'res/card/card_27.jpg'],
  ])('a reward whose answer was lost (%s) is shown when the player comes back, once', async (day, isShown) => {
    loseNextAnswer(game, 'activity/getLoginSevenDaysReward', { fails: true });
    await game.press(day);
    if (choice().displayed) {
      await game.press(choice().list_card.getCell(1)!);
      await game.press(choice().btn_card_reward);
      await game.press(choice().btn_back);
    }
    const seen = [];
    for (let visits = 0; visits < 2; visits++) {
      await game.press(login().btn_back);
      await enter();
      seen.push(isShown());
      await closeReward();
    }
    expect(seen).toEqual([true, false]);
  });

  test('a refused card stays where it is, with the reason', async () => {
    await game.press('第七天');
    await game.press(choice().list_card.getCell(0)!);
    game.server.player('late').visits.days = 6;
    await game.press(choice().btn_card_reward);
    expect({ message: game.sees('登录天数不足'), rewardButton: choice().btn_card_reward.visible }).toEqual({
      message: true,
      rewardButton: true,
    });
  });
});
