import { expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { CardOperation } from '../../src/cards/CardOperation';
import { CardOperationBreakNew } from '../../src/cards/CardOperationBreakNew';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { AskBox } from '../../src/core/tips/AskBox';
import type { UserCardDTO } from '../../src/net/answers/card';
import { playCards, type CardGame } from './cardGame';

const screen = () => CardOperationBreakNew.Instance;
const designs = () => (screen().list_break.array as UserCardDTO[]).map(({ cardId }) => cardId);
const sums = () => [screen().lbl_chocked_num.text, screen().num_sl.text];

/** Opens the screen for breaking down cards, with those of 陆小川. Two of them are alike and not locked. */
async function open(): Promise<CardGame> {
  const play = await playCards('late');
  play.game.open(FormID.CARDOPERATION);
  await play.game.run(600);
  await play.tap('陆小川');
  await play.tap('分解', 600); // the caption below the button
  return play;
}

test('duplicate cards are broken into shards and disappear from every screen', async () => {
  const { game, record, tap } = await open();
  const { tatter } = game.player;
  const owned = record.cards.length;
  expect(designs().slice(0, 2)).toEqual([13, 13]);
  await tap('全部');
  await tap('陆小川');
  await tap(screen().btn_auto_choose);
  expect(sums()).toEqual(['2', '10']);
  await tap(screen().btn_break);
  expect(game.sees('确定分解所选的誓约卡吗？')).toBe(true);
  await tap(AskBox.Instance.btn_sure, 1000);
  expect(() => game.tap(screen().btn_break)).toThrow(/takes no taps/);
  await game.run(1200);
  expect({ rewards: ShowReward.Instance.displayed, shards: game.sees('碎灵') }).toEqual({ rewards: true, shards: true });
  expect({ cards: record.cards.length, serverShards: record.user.tatter, shownShards: game.player.tatter, sums: sums() }).toEqual({
    cards: owned - 2,
    serverShards: tatter + 10,
    shownShards: tatter + 10,
    sums: ['0', '0'],
  });
  expect(designs()).not.toContain(13);
  expect((CardOperation.Instance.list_card.array as UserCardDTO[]).some(({ cardId }) => cardId === 13)).toBe(false);
  await tap(ShowReward.Instance.lbl_mask);
  await tap('全部');
  expect(designs()).not.toContain(13);
});

test('no card can be tapped until the cards of the selected hero are loaded', async () => {
  const { game, tap } = await open();
  game.server.network = () => refuse('1000008', 'a test');
  await tap('林知远');
  expect(designs()).toEqual([]);
  game.server.network = next => next();
  await tap('陆小川');
  await tap('林知远');
  expect(designs().length).toBeGreaterThan(0);
});

test('a double tap on a card chooses it, and a later tap takes it back', async () => {
  const { tap } = await open();
  const card = () => screen().list_break.getCell(0)!.img_card;
  await tap(card(), 200);
  await tap(card());
  expect(sums()).toEqual(['1', '5']);
  await tap(card());
  expect(sums()).toEqual(['0', '0']);
});

test("a locked card can't be broken, and a rare card only after two questions", async () => {
  const { game, record, tap } = await open();
  const rare = record.cards.find(({ cardId }) => cardId === 27)!;
  await tap(screen().list_break.getCell(2)!.img_card);
  expect({ message: game.sees('这张誓约卡已上锁'), sums: sums() }).toEqual({ message: true, sums: ['0', '0'] });
  await tap(AskBox.Instance.btn_sure);
  await tap(screen().btn_break);
  expect(game.sees('请选择需要分解的誓约卡')).toBe(true);
  rare.isLock = 0;
  await tap(screen().btn_back);
  await tap(CardOperation.Instance.btn_break, 600);
  const cell = () => screen().list_break.getCell(designs().indexOf(27))!;
  await tap(cell().img_card);
  expect(sums()).toEqual(['0', '0']);
  await tap(AskBox.Instance.btn_sure);
  expect(sums()).toEqual(['1', '200']);
  await tap(screen().btn_break);
  expect(game.sees('所选的誓约卡中有高品质的卡')).toBe(true);
  await tap(AskBox.Instance.btn_sure, 100);
});

test('after a refusal the cards remain and stay selected', async () => {
  const { game, record, tap } = await open();
  const owned = record.cards.length;
  await tap(screen().btn_auto_choose);
  for (const no of [() => refuse('1000008', 'a test'), () => JSON.stringify({ success: 1, data: false })]) {
    game.server.network = no;
    await tap(screen().btn_break);
    await tap(AskBox.Instance.btn_sure);
    expect([...sums(), record.cards.length]).toEqual(['2', '10', owned]);
  }
  expect(game.sees('分解失败')).toBe(true);
});

test('when only the answer was lost, the cards are still broken; a card locked on another device is no longer selected', async () => {
  const { game, record, tap } = await open();
  const { tatter } = game.player;
  const [first, second] = record.cards.filter(({ cardId }) => cardId === 13);
  const owned = () => record.cards.filter(({ cardId }) => cardId === 13).map(({ cardOrder }) => cardOrder);
  await tap(screen().list_break.getCell(0)!.img_card);
  const { network } = game.server;
  const cutOff = async (lost: readonly string[]) => {
    game.server.network = (next, { path }) => {
      const answer = next();
      if (lost.includes(path)) throw new Error('cut');
      return answer;
    };
    await tap(screen().btn_break);
    await tap(AskBox.Instance.btn_sure, 600);
    game.server.network = network;
  };
  await cutOff(['card/doPieceUserCard', 'card/queryUserPieceCard']);
  expect([...sums(), owned()]).toEqual(['1', '5', [second!.cardOrder]]); // the client shows the state before the lost answer
  record.cards.find(({ cardId }) => cardId === 13)!.isLock = 1;
  await tap(screen().list_break.getCell(1)!.img_card);
  await tap(screen().btn_break);
  await tap(AskBox.Instance.btn_sure, 2200);
  expect({ rewards: ShowReward.Instance.displayed, tatter: game.player.tatter, sums: sums() }).toEqual({
    rewards: true,
    tatter: tatter + 5,
    sums: ['0', '0'],
  });
  expect(owned()).toEqual([second!.cardOrder]);
  expect((screen().list_break.array as UserCardDTO[]).some(({ cardOrder }) => cardOrder === first!.cardOrder)).toBe(false);
});

test('unlocked cards come first in every order; the first tap on a sort button starts with the lowest', async () => {
  const { tap } = await open();
  await tap(screen().btn_lev);
  expect(designs()).toEqual([13, 13, 12, 9, 10, 27, 8, 11]);
  await tap(screen().btn_lev);
  expect(designs()).toEqual([13, 13, 11, 8, 27, 10, 9, 12]);
});
