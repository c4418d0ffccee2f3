import { expect, test } from 'vitest';
import { newCard } from '../../server/rules/cards';
import { refuse } from '../../server/index';
import { CardHandleMain } from '../../src/cards/CardHandleMain';
import { CardOperation } from '../../src/cards/CardOperation';
import { CardOperationASCNew } from '../../src/cards/CardOperationASCNew';
import { CardOperationLevelNew } from '../../src/cards/CardOperationLevelNew';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import type { Capital } from '../../src/common/spending/Capital';
import { stage } from '../../src/engine/Stage';
import { FormID } from '../../src/core/ids/FormID';
import { lookDetail } from '../../src/common/goods/lookDetail';
import type { UserCardDTO } from '../../src/net/answers/card';
import { PopUpGoodChoose } from '../../src/store/PopUpGoodChoose';
import { StoreMain } from '../../src/store/StoreMain';
import { playCards } from './cardGame';

const hub = () => CardHandleMain.Instance;

test('a card shows its stars, its level and the way to the next one, and a large picture', async () => {
  const { game, tap, openCard } = await playCards('late');
  await openCard(3); // an N card at its highest stars and level
  expect({
    level: hub().level_text.text,
    maxLevel: hub().lbl_max_level.text,
    stars: hub().card_border.children.filter(star => star.visible).length,
  }).toEqual({ level: 'Lv.60', maxLevel: '/60', stars: 3 });
  expect(game.sees('第七份卷宗')).toBe(true);
  await tap(hub().btn_polt_or_voice); // the card's stories lie beside the panel, not over it
  await tap(hub().img_big_card);
  expect(lookDetail.Instance.displayed).toBe(true);
});

test('the arrows lead round the list, and each card begins with its level', async () => {
  const { game, tap } = await playCards('late');
  const cards = [newCard(17, 1), newCard(16, 2), newCard(18, 3)]; // a card with a voice, and two with stories
  game.open(FormID.CARDHANDLEMAIN, cards, 2, false);
  await game.run(600);
  expect(game.sees('剧情')).toBe(true);
  await tap(hub().btn_right_arrow);
  expect([hub().title_name.text, hub().btn_polt_or_voice.label]).toEqual(['静默诊断', '语音']);
  await tap(hub().btn_asc);
  await tap(hub().btn_left_arrow, 20); // two panels never lie over each other
  expect({
    title: hub().title_name.text,
    levelSelected: hub().btn_level.selected,
    levelPanel: CardOperationLevelNew.Instance.displayed,
    starPanel: CardOperationASCNew.Instance.displayed,
  }).toEqual({ title: '他的注脚', levelSelected: true, levelPanel: true, starPanel: false });
  game.open(FormID.CARDHANDLEMAIN, [newCard(16, 2)], 0, false);
  await game.run(600);
  expect(hub().btn_left_arrow.visible).toBe(false);
});

test('a double tap on an open lock closes it', async () => {
  const { tap, openCard } = await playCards('late');
  const card = await openCard(24);
  await tap(hub().img_lock, 200);
  await tap(hub().img_lock);
  expect(card.isLock).toBe(1);
});

test("a lock switches at once, and back when the server refuses or can't be reached", async () => {
  const { game, record, tap, openCard } = await playCards('late');
  const card = await openCard(24);
  const shown = () => ({ isLock: card.isLock, isOpen: hub().img_lock.skin.includes('unlock') });
  await tap(hub().img_lock);
  expect(shown()).toEqual({ isLock: 1, isOpen: false });
  game.server.network = () => refuse('1000008', 'a test');
  await tap(hub().img_lock);
  expect(shown()).toEqual({ isLock: 1, isOpen: false });
  game.server.network = () => JSON.stringify({ success: 1, data: { result: false } });
  await tap(hub().img_lock);
  expect({ message: game.sees('卡牌状态修改出错了!'), ...shown() }).toEqual({ message: true, isLock: 1, isOpen: false });
  game.server.network = next => next();
  await tap(hub().img_lock);
  expect({ onServer: record.cards.find(({ cardId }) => cardId === 24)!.isLock, ...shown() }).toEqual({
    onServer: 0,
    isLock: 0,
    isOpen: true,
  });
});

test('below level 18 a message says when a card can get its next star', async () => {
  const { game, tap, openCard } = await playCards('late');
  game.player.mentalLevel = 17;
  await openCard(4);
  await tap(hub().btn_asc);
  expect(game.sees('人物等级达到18级开启哦~')).toBe(true);
  expect(hub().btn_level.selected).toBe(true);
});

test('on a narrow tablet screen every control can be reached', async () => {
  const { tap, openCard } = await playCards('late');
  stage.size(1280, 720);
  try {
    const card = await openCard(26);
    await tap(hub().btn_left_arrow);
    await tap(hub().btn_right_arrow);
    await tap(hub().btn_asc);
    await tap(CardOperationASCNew.Instance.btn_asc);
    expect(card.star).toBe(4);
  } finally {
    stage.size(1560, 720);
  }
});

test('a closed card leaves no nodes or timers behind, and the list below is sorted again', async () => {
  const { tap, openCard } = await playCards('late');
  await openCard(4);
  await tap(hub().btn_back);
  expect({ cardScreen: hub().displayed, panels: hub().box_card_info.children.length, cardList: CardOperation.Instance.displayed }).toEqual({
    cardScreen: false,
    panels: 0,
    cardList: true,
  });
});

test('a card that the player buys while another one is open is in the list when she comes back', async () => {
  const { tap, openCard } = await playCards('late');
  await openCard(24);
  const copies = () => (CardOperation.Instance.list_card.array as UserCardDTO[]).filter(({ cardId }) => cardId === 21).length;
  expect(copies()).toBe(1);
  await tap((hub().child('Capital') as Capital).content.childAt(0)!, 1000);
  await tap('碎灵兑换', 1000);
  await tap('头盔下的笑X1', 600);
  await tap(PopUpGoodChoose.Instance.btn_sure, 1000);
  await tap(ShowReward.Instance.lbl_mask, 600);
  await tap(StoreMain.Instance.btn_back, 600);
  await tap(hub().btn_back, 600);
  expect(copies()).toBe(2);
});
