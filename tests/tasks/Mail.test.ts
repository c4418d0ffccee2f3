import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { AskBox } from '../../src/core/tips/AskBox';
import type { MailInfo, MailItem } from '../../src/net/answers/tasks';
import { Mail } from '../../src/tasks/Mail';
import { play, type Game } from '../play';
import { loseNextAnswer } from '../helpers/loseNextAnswer';

const box = () => Mail.Instance;
const titles = () => box().list_mail.cells.map(({ lbl_title }) => lbl_title.text);
/** Whether each visible letter is marked as read. */
const opened = () => box().list_mail.cells.map(({ img_read }) => img_read.visible);
let game: Game;
let record: Player;

async function open(): Promise<void> {
  game.open(FormID.MAIL);
  await game.run(600);
}

/** The mailbox holds five letters, each with goods. */
beforeEach(async () => {
  game = await play({ account: 'mid' });
  record = game.server.player('mid');
});
afterEach(() => game.end());

test('the goods of a letter are received once, although the answer was lost', async () => {
  await open();
  expect(game.sees('晚了七年。对不住。信没拆过。')).toBe(true);
  loseNextAnswer(game, 'email/getReward');
  await game.press(box().btn_get_reward, 6000);
  expect({ serverCoins: record.user.catCoin, shownCoins: game.player.catCoin, rewards: ShowReward.Instance.displayed }).toEqual({
    serverCoins: 26_520,
    shownCoins: 26_520,
    rewards: true,
  });
  await game.press(ShowReward.Instance.lbl_mask);
  expect({ isDisabled: box().btn_get_reward.disabled, reward: box().list_mail_reward.getCell(0)!.reward.visible }).toEqual({
    isDisabled: true,
    reward: true,
  });
});

test('all goods can be claimed at once and only once; then the letters can be deleted', async () => {
  await open();
  await game.press('还你一瓶醋');
  await game.press(box().btn_delete_all);
  await game.press(box().btn_delete_one);
  expect({ message: game.sees('信封里还有东西没有领取'), question: AskBox.Instance.displayed }).toEqual({ message: true, question: false });

  box().list_mail.scrollTo(1);
  loseNextAnswer(game, 'email/getAllReward');
  await game.press(box().btn_get_all_reward, 6000);
  const has = () => [record.user.catCoin, record.goods[150005], record.goods[150002], record.goods[320001]];
  const once = has();
  expect(once[0]).toBe(26_550);
  await game.press(ShowReward.Instance.lbl_mask);
  expect({ opened: opened(), letter: game.sees('晚了七年'), isDisabled: box().btn_get_reward.disabled }).toEqual({
    opened: [true, true, true, true],
    letter: true,
    isDisabled: true,
  });
  expect(titles()[0]).toBe('明天送'); // the open letter is scrolled into view
  await game.press(box().btn_get_all_reward);
  expect({ message: game.sees('信封都是空的'), has: has() }).toEqual({ message: true, has: once });

  await game.press(box().btn_delete_one);
  await game.press(AskBox.Instance.btn_sure);
  expect({ title: titles()[0], letter: game.sees('盖子没开过'), more: box().email_list_more.visible }).toEqual({
    title: '还你一瓶醋',
    letter: true,
    more: false,
  });
  await game.press(box().btn_delete_all);
  game.tapAt(20, 400); // beside the question
  await game.run(600);
  expect(titles()).toHaveLength(4);
  await game.press(box().btn_delete_all);
  await game.press(AskBox.Instance.btn_sure);
  expect({ main: box().main.visible, empty: box().mail_empty.visible, deleted: record.mail.deleted.length }).toEqual({
    main: false,
    empty: true,
    deleted: 5,
  });
});

test.each([
  ['the last letter', 'all', 'email/getReward', 'btn_get_reward', 'btn_get_all_reward'],
  ['all letters', 'one', 'email/getAllReward', 'btn_get_all_reward', 'btn_get_reward'],
] as const)('goods of %s whose answer was lost are shown when the player then claims %s', async (_lost, _next, path, lost, next) => {
  for (const id of [1, 2, 3, 4]) record.claims[`letter ${id}`] = 0;
  await open();
  loseNextAnswer(game, path, { fails: true });
  await game.press(box()[lost]);
  await game.press(box()[next], 1000);
  expect({ goods: ShowReward.Instance.displayed, coins: record.user.catCoin }).toEqual({ goods: true, coins: 26_520 });
  await game.press(ShowReward.Instance.lbl_mask);
  await game.press(box().btn_delete_one);
  expect(AskBox.Instance.displayed).toBe(true);
});

test('a letter that could not be loaded is requested again by another tap', async () => {
  await open();
  const { network } = game.server;
  game.server.network = () => {
    throw new Error('cut');
  };
  await game.press('还你一瓶醋');
  expect(box().box_right.visible).toBe(false);
  game.server.network = network;
  await game.press('还你一瓶醋');
  expect({ letter: box().box_right.visible, title: box().right_lbl_title.text }).toEqual({ letter: true, title: '还你一瓶醋' });
});

test('a new letter comes every morning until all are sent, with its own date', async () => {
  const dates: unknown[] = [];
  for (const days of [0, 2, 30]) {
    vi.setSystemTime(Date.now() + days * 24 * 60 * 60 * 1000);
    await open();
    dates.push([titles()[0], box().list_mail.array!.length, box().list_mail.getCell(0)!.lbl_time.text]);
    await game.press(box().btn_back);
  }
  expect(dates).toEqual([
    ['明天送', 5, '2023.05.15'], // in the story this letter is seven years old
    ['灯正常', 7, '2030.05.17'],
    ['第七张单子', 15, '2030.05.25'],
  ]);
});

test('letters with goods come first; the number of goods decides the picture of the envelope', async () => {
  const mail = (emailId: number, hasReceived: boolean): MailItem => ({
    emailId,
    emailTitle: `letter ${emailId}`,
    hasRead: hasReceived,
    hasReceived,
    time: `${new Date(2030, 2, 7).getTime()}`,
  });
  const goods = (count: number) => Array.from({ length: count }, () => ({ type: GoodsType.DIAMOND, id: 90001, num: 5 }));
  const enclosed: Record<number, MailInfo['rewardGoods']> = { 1: [], 2: goods(7), 3: goods(3) };
  game.server.network = (next, { path, text }) => {
    if (!path.startsWith('email/')) return next();
    const id = Number(new URLSearchParams(text).get('emailId'));
    const letter: MailInfo = { emailContent: 'B', rewardGoods: enclosed[id] ?? [], hasReceived: false };
    const mails = [mail(1, true), mail(2, false), { ...mail(3, true), time: undefined }];
    return JSON.stringify({ success: 1, data: path === 'email/queryAllEmail' ? mails : letter });
  };
  await open();
  expect({ titles: titles(), opened: opened(), dates: box().list_mail.cells.map(({ lbl_time }) => lbl_time.text) }).toEqual({
    titles: ['letter 2', 'letter 1', 'letter 3'],
    opened: [true, true, true],
    dates: ['2030.03.07', '2030.03.07', ''],
  });
  const looks = () => [box().list_mail_reward.width, box().btn_get_reward.disabled];
  const two = looks();
  await game.press('letter 3');
  const three = looks();
  await game.press('letter 1');
  expect([two, three, looks()]).toEqual([
    [650, false],
    [300, false],
    [0, true],
  ]);
});
