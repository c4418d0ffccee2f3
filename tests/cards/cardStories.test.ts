import { beforeEach, expect, test } from 'vitest';
import { deck } from '../../demo/deck';
import { dramas, monologues } from '../../demo/drama';
import { countStories } from '../../server/features/cardStories';
import { CardOperation } from '../../src/cards/CardOperation';
import { CardOperationPoltNew } from '../../src/cards/CardOperationPoltNew';
import { CardOperationVoice } from '../../src/cards/CardOperationVoice';
import { leaveForCase } from '../../src/cards/leaveForCase';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { loader } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { Chapter } from '../../src/drama/Chapter';
import type { UserCardDTO } from '../../src/net/answers/card';
import { delayDownloads } from '../helpers/delayDownloads';
import { play, type Game } from '../play';

const panel = () => CardOperationPoltNew.Instance;
const player = () => CardOperationVoice.Instance;
const rows = () => panel().list_polt.cells;
let game: Game;
let hub: Box;

beforeEach(async () => {
  game = await play({ account: 'late' });
  hub = stage.addChild(new Box());
});

async function open(cardId: number): Promise<UserCardDTO> {
  const card = { ...game.server.player('late').cards.find(one => one.cardId === cardId)! };
  game.open(FormID.CARDOPERATIONPOLT, card, hub);
  await game.run(600);
  return card;
}

test('each card has the stories that are written for it', () => {
  const written = [...dramas.map(({ id }) => id), ...monologues.map(({ id }) => id)];
  for (const [id, card] of Object.entries(deck)) {
    const numbers = written.filter(name => name.startsWith(`card_${id}_`)).length;
    expect([id, countStories(card)]).toEqual([id, numbers]);
  }
});

test('a story is marked as read; a story without its star stays locked', async () => {
  game.server.player('late').cards.find(({ cardId }) => cardId === 20)!.star = 2;
  await open(20);
  expect(
    rows().map(row => [row.btn_polt.visible, row.img_red_dot.visible, row.img_star.children.filter(star => star.visible).length]),
  ).toEqual([
    [true, true, 1],
    [true, true, 2],
    [false, false, 3],
  ]);
  await game.press(rows()[2]!, 300);
  expect(game.sees('这一节还没有开放')).toBe(true);
  await game.press(rows()[1]!, 3000);
  expect({ chapter: Chapter.Instance.displayed, readCardDrama: CommonParams.readCardDrama }).toEqual({
    chapter: true,
    readCardDrama: true,
  });
  Chapter.Instance.ending.closeLayer();
  await game.run(300);
  expect({ panel: panel().displayed, readCardDrama: CommonParams.readCardDrama, redDot: rows()[1]!.img_red_dot.visible }).toEqual({
    panel: true,
    readCardDrama: false,
    redDot: false,
  });
  expect(game.server.player('late').cardStories).toContain('20_2');
});

test('in the list a red dot marks cards with unread stories', async () => {
  game.server.player('late').cardStories = ['1_1', '1_2', '1_3', '7_1'];
  game.open(FormID.CARDOPERATION);
  await game.run(600);
  const { list_card } = CardOperation.Instance;
  const silent = (list_card.array as UserCardDTO[]).filter((_, i) => !list_card.getCell(i)!.img_dot.visible);
  expect(silent.map(({ cardId }) => cardId)).toEqual([1, 7]);
});

test('the red dot of a card goes with its last unread story', async () => {
  game.server.player('late').cardStories = ['20_1'];
  game.server.player('late').cards.find(({ cardId }) => cardId === 20)!.star = 2;
  const card = await open(20);
  expect(card.showRedDot).toBe(true);
  await game.press(rows()[1]!, 100);
  expect(card.showRedDot).toBe(false);
});

test('a voice card plays with captions and a light that sinks, until the player leaves', async () => {
  await open(5);
  await game.press(rows()[0]!, 1500);
  expect(player().displayed).toBe(true);
  expect({ inDrama: CommonParams.inDrama, message: game.sees('晚安，侦探先生。') }).toEqual({ inDrama: true, message: true });
  await game.run(29_000);
  expect([player().lbl_time.text, player().img_pro.height]).toEqual(['00:00', 244]);
  await game.press(player().btn_back, 400);
  expect({ player: player().displayed, inDrama: CommonParams.inDrama, hasMusic: CommonParams.haoganSound !== undefined }).toEqual({
    player: false,
    inDrama: false,
    hasMusic: true,
  });
  expect(loader.heldPaths.filter(path => /card_polt|yuyinka|card_big/.test(path))).toEqual([]);
});

test('the recording of a voice card is loaded before its captions start', async () => {
  await open(5);
  const release = delayDownloads('card_polt');
  await game.press(rows()[0]!, 3000);
  expect(player().displayed).toBe(false);
  release();
  await game.run(1000);
  expect(player().displayed).toBe(true);
});

test.each([
  ['the back button', () => game.tap(CardOperation.Instance.btn_back)],
  ['a link to a case', leaveForCase],
])('after a voice card, %s brings the theme of the main room again', async (_, leave) => {
  game.open(FormID.MAINR_ROOM);
  await game.run(2500);
  game.open(FormID.CARDOPERATION);
  await game.run(600);
  stage.addChild(hub); // above the list
  await open(5);
  await game.press(rows()[0]!, 1500);
  await game.press(player().btn_back, 400);
  panel().removeSelf();
  leave();
  await game.run(600);
  expect([SoundManager.getMusicID(), sound.count]).toEqual(['main', 1]);
});
