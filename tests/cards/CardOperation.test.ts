import { beforeEach, expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { newCard } from '../../server/rules/cards';
import { CardOperation } from '../../src/cards/CardOperation';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { AskBox } from '../../src/core/tips/AskBox';
import type { UserCardDTO } from '../../src/net/answers/card';
import { play, type Game } from '../play';

const list = () => CardOperation.Instance;
const rows = () => list().list_card.array as UserCardDTO[];
const designs = () => rows().map(({ cardId }) => cardId);
let game: Game;

/** Opens the card list of 顾清晏 with these cards, each given by its design and level. */
async function openWith(...cards: readonly (readonly [cardId: number, level?: number])[]): Promise<void> {
  game = await play({ account: 'new' });
  const owned = cards.map(([cardId, level = 1], i) => newCard(cardId, i + 1, { level }));
  game.server.network = (next, { path }) => (path === 'card/queryUserCardNew' ? JSON.stringify({ success: 1, data: owned }) : next());
  CommonParams.nMainPersonId = 3;
  game.open(FormID.CARDOPERATION);
  await game.run(600);
}

beforeEach(() => openWith([16, 5], [14, 30], [28, 9], [17, 5], [19, 2], [18]));

test('the rarest card comes first, and each sort button turns its order round, also at the first tap', async () => {
  expect(list().sift.selectedIndex).toBe(2);
  expect(designs()).toEqual([19, 28, 16, 18, 17, 14]);
  await game.press(list().btn_lev);
  expect(designs()).toEqual([18, 19, 16, 17, 28, 14]);
  await game.press(list().btn_lev);
  expect(designs()).toEqual([14, 28, 16, 17, 19, 18]);
});

test('when the cards could not be loaded, a tap loads them again', async () => {
  const { network } = game.server;
  game.server.network = () => Promise.reject(new Error('cut'));
  await game.press('林知远');
  await game.run(600);
  expect(game.sees('网络不太稳定')).toBe(true);
  game.server.network = network;
  list().list_card.array = [];
  await game.press(AskBox.Instance.btn_sure);
  expect(designs()).toHaveLength(6);
});

test.each([
  ['the cards are loaded again when the login was renewed', false, 6],
  ['nothing is loaded any more when the player has left meanwhile', true, 0],
] as const)('%s', async (_, leaves, count) => {
  const { network } = game.server;
  game.server.network = () => refuse('S1003', 'a test');
  await game.press('林知远', 100);
  game.server.network = network;
  list().list_card.array = [];
  if (leaves) list().exitForm();
  await game.run(4000);
  expect(designs()).toHaveLength(count);
});

test('stories are grouped by kind and sorted in each group', async () => {
  await game.press('语音');
  expect(designs()).toEqual([17]);
  await game.press('剧情');
  expect(designs()).toEqual([16, 18, 14, 19, 28]);
});

test('a levelled-up card is updated in its row, and no card shows twice', async () => {
  await game.press('语音');
  const [card] = rows();
  await game.press(list().list_card.getCell(0)!.img_card);
  card!.level = 33;
  EventManager.SendEvent(EventName.REFRESH_CARD_OPERATION_LIST, card!);
  expect(list().list_card.cells.map(({ card_level }) => card_level.text)).toEqual(['Lv.33']);
});

test('a broken card is gone from every tab', async () => {
  await game.press('剧情');
  const [first] = rows();
  list().updateCardData(first!.cardOrder);
  expect(designs()).not.toContain(first!.cardId);
  await game.press('全部');
  expect({ count: designs().length, hasFirst: designs().includes(first!.cardId) }).toEqual({ count: 5, hasFirst: false });
});

test('closing the list asks the server for nothing, whatever tab is open', async () => {
  await game.press('剧情');
  const asked: string[] = [];
  game.server.network = (next, { path }) => {
    asked.push(path);
    return next();
  };
  await game.press(list().btn_back);
  expect({ asked, isOpen: list().displayed }).toEqual({ asked: [], isOpen: false });
});

test('a hero without cards shows a message, and a tap repeats a failed request', async () => {
  let asked = 0;
  game.server.network = (_next, { path }) => {
    asked++;
    return JSON.stringify(path === 'card/queryUserCardNew' && asked > 1 ? { success: 1, data: [] } : { success: 0, errorCode: '1000010' });
  };
  await game.press('陆小川');
  expect(rows()).toHaveLength(6);
  await game.press('秦朔');
  expect(game.sees('快去“祈愿”或“兑换”誓约吧!')).toBe(true);
  await game.press('陆小川');
  expect(asked).toBe(3);
});

test('the cards come from the server, and a new player has none', async () => {
  const counts: number[] = [];
  for (const account of ['new', 'late'] as const) {
    game = await play({ account });
    CommonParams.nMainPersonId = 1;
    game.open(FormID.CARDOPERATION);
    await game.run(400);
    counts.push(rows().length);
  }
  expect(counts).toEqual([0, 8]);
});

test('while a guide waits for the map of the story, a hero without cards stays chosen', async () => {
  game = await play({ account: 'new' });
  CommonParams.helpId = HelpID.new_weituo;
  CommonParams.nMainPersonId = 1;
  game.open(FormID.CARDOPERATION);
  await game.run(3000);
  expect({ hero: list().sift.selectedIndex, helpId: CommonParams.helpId, finished: CommonParams.Help_finish_list }).toEqual({
    hero: 0,
    helpId: HelpID.new_weituo,
    finished: [],
  });
});
