import { expect, test } from 'vitest';
import { features } from '../../server/machinery/features';
import { grant } from '../../server/rules/goods';
import { CardHandleMain } from '../../src/cards/CardHandleMain';
import { CardOperation } from '../../src/cards/CardOperation';
import { CardOperationLevelNew } from '../../src/cards/CardOperationLevelNew';
import { CardSuccessLevel } from '../../src/cards/CardSuccessLevel';
import { DelegateInfo } from '../../src/delegate/DelegateInfo';
import { GoodTips } from '../../src/common/goods/GoodTips';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { playCards } from './cardGame';

const panel = () => CardOperationLevelNew.Instance;
const hub = () => CardHandleMain.Instance;
const material = (index: number) => panel().list_material.getCell(index)!;
const attributes = () => panel().list_prop.cells.map(({ lbl_num }) => lbl_num.text);
const left = () => panel().list_material.cells.map(({ lbl_num }) => lbl_num.text);

test('the preview of a level-up is exactly what the player gets, on the screen and on the server', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  const coins = game.player.catCoin;
  const card = await openCard(24);
  expect({ level: card.level, isLock: card.isLock }).toEqual({ level: 1, isLock: 0 });
  await tap(material(0).img_icon_bg);
  await tap(material(1).img_icon_bg);
  await tap(material(1).img_icon_bg);
  await tap(material(1).img_min);
  const promised = [hub().level_text.text, hub().lbl_lvl_sch.text, ...attributes()];
  expect(promised).toEqual(['Lv.5', '80/180', '72', '120']);
  expect([panel().lbl_custom_num.text, ...left()]).toEqual(['300', '8', '8', '9']);

  await tap(panel().btn_level, 800);
  expect({ oldLevel: game.sees('Lv.1'), newLevel: game.sees('Lv.5'), reward: game.sees('升级奖励') }).toEqual({
    oldLevel: true,
    newLevel: true,
    reward: true,
  });
  await tap(CardSuccessLevel.Instance.lbl_mask, 600);
  expect([hub().level_text.text, hub().lbl_lvl_sch.text, ...attributes()]).toEqual(promised);
  expect([...left(), panel().lbl_custom_num.text]).toEqual(['8', '8', '9', '0']);
  expect(game.player.catCoin).toBe(coins - 300);
  expect({ catCoin: record.user.catCoin, small: record.goods[540001], middle: record.goods[540002] }).toEqual({
    catCoin: coins - 300,
    small: 8,
    middle: 8,
  });
  expect(record.cards.find(({ cardId }) => cardId === 24)).toMatchObject({
    level: 5,
    needExp: 100,
    isLock: 1,
    cardAttribute: '72,120,0,0',
  });
  await tap(hub().btn_back, 600);
  expect(CardOperation.Instance.list_card.cells.some(({ card_level }) => card_level.text === 'Lv.5')).toBe(true);
});

test('automatic selection stops at the level that needs the next star', async () => {
  const { game, tap, openCard } = await playCards('late');
  await openCard(24);
  await tap(panel().btn_level);
  expect(game.sees('请先选择升级材料')).toBe(true);
  await tap(panel().btn_auto_choose);
  // All 9 small feathers, all 9 of the middle size and 7 large ones; the 7th exceeds the needed experience.
  expect([hub().level_text.text, ...left()]).toEqual(['Lv.40', '0', '0', '2']);
  await tap(material(2).img_icon_bg);
  expect({ message: game.sees('已达最大等级!'), left: left()[2] }).toEqual({ message: true, left: '2' });
  await tap(panel().btn_level, 800);
  await tap(CardSuccessLevel.Instance.lbl_mask, 600);
  await tap(material(2).img_icon_bg);
  expect({ message: game.sees('先提升星级，才能继续升级哦~'), left: left()[2] }).toEqual({ message: true, left: '2' });
  await tap(panel().btn_level);
  expect(game.sees('誓约卡星级不足')).toBe(true);
});

test('a tap on the tab of the open panel takes the chosen materials back, and their preview', async () => {
  const { tap, openCard } = await playCards('late');
  await openCard(24);
  await tap(panel().btn_auto_choose);
  expect([hub().level_text.text, left()[0]]).toEqual(['Lv.40', '0']);
  await tap(hub().btn_level);
  expect([hub().level_text.text, left()[0]]).toEqual(['Lv.1', '9']);
});

test('no more materials can be selected than the player can pay for, and a message says so', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(24);
  game.player.catCoin = record.user.catCoin = 120;
  const short: unknown[] = [];
  EventManager.on(EventName.REFRESH_LIMIT_BAG, short, type => short.push(type));
  for (let i = 0; i < 3; i++) await tap(material(0).img_icon_bg);
  expect({ message: game.sees('货币不足'), price: panel().lbl_custom_num.text, chosen: material(0).lbl_choose_num.text }).toEqual({
    message: true,
    price: '100',
    chosen: '2',
  });
  game.player.catCoin = 90; // spent on another device
  await tap(panel().btn_level);
  expect({ message: game.sees('升级货币不足！'), short }).toEqual({ message: true, short: [GoodsType.CATCOIN] });
  EventManager.offAll(EventName.REFRESH_LIMIT_BAG);
});

test('a lost answer is paid for once, and the next try shows the result', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(24);
  await tap(material(1).img_icon_bg);
  const { network } = game.server;
  game.server.network = next => {
    next();
    throw new Error('cut');
  };
  await tap(panel().btn_level);
  expect([record.goods[540002], left()[1]]).toEqual([8, '8']); // the client has no answer yet, so the material stays chosen
  game.server.network = network;
  await tap(panel().btn_level, 800);
  expect([record.goods[540002], left()[1]]).toEqual([8, '8']);
  expect(CardSuccessLevel.Instance.displayed).toBe(true);
});

test('a card at the highest level says so; bought materials can be used at once', async () => {
  const { game, tap, openCard } = await playCards('late');
  await openCard(30);
  expect({ levelBox: panel().level_box.visible, success: panel().img_level_success.visible, progress: hub().lbl_lvl_sch.text }).toEqual({
    levelBox: false,
    success: true,
    progress: '-/-',
  });
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [540001, 5]);
  expect(left()[0]).toBe('14');
  await tap(panel().list_material.getCell(0)!.img_icon_bg);
  expect(game.sees('已达最大等级!')).toBe(true);
  await tap(hub().btn_back);
});

test('a new player gets her first card and learns where its materials are to be had', async () => {
  const { game, record, tap, openCard } = await playCards('new');
  grant(record, [{ type: GoodsType.CARD, id: 13, num: 1 }], { now: 0, log: () => {}, ...features });
  await openCard(13);
  expect({ level: hub().level_text.text, left: left(), isDisabled: panel().btn_level.disabled }).toEqual({
    level: 'Lv.1',
    left: ['0', '0', '0'],
    isDisabled: true,
  });
  await tap(material(0).img_icon_bg);
  expect({ goodTips: GoodTips.Instance.displayed, feather: game.sees('流光梦羽') }).toEqual({ goodTips: true, feather: true });
});

test('after the last material is used, nothing can be selected', async () => {
  const { record, tap, openCard } = await playCards('late');
  Object.assign(record.goods, { 540001: 1, 540002: 0, 540003: 0 });
  await openCard(24);
  await tap(panel().btn_auto_choose);
  await tap(panel().btn_level, 800);
  await tap(CardSuccessLevel.Instance.lbl_mask, 600);
  expect({ level: hub().level_text.text, left: left(), isDisabled: panel().btn_level.disabled }).toEqual({
    level: 'Lv.2',
    left: ['0', '0', '0'],
    isDisabled: true,
  });
});

test('the source of a missing material opens the case that drops it, and the card screens close', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  record.goods[540001] = 0;
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
  await openCard(24);
  SoundManager.playHaoganMusic(); // as after a voice card
  await tap(material(0).img_icon_bg);
  await tap(GoodTips.Instance.list_go.getCell(0)!, 1500);
  expect({
    fightDetails: DelegateInfo.Instance.displayed,
    cardScreen: hub().displayed,
    cardList: CardOperation.Instance.displayed,
  }).toEqual({ fightDetails: true, cardScreen: false, cardList: false });
  expect({ mainRoom: MainRoom.Instance.displayed, music: SoundManager.getMusicID() }).toEqual({ mainRoom: true, music: 'main' });
});

test('a level whose answer was lost is shown when too few materials are left for another one', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(24);
  for (let i = 0; i < 5; i++) await tap(material(0).img_icon_bg);
  loseNextAnswer(game, 'card/doUserCardUpGradeLevel', { fails: true });
  await tap(panel().btn_level);
  await tap(material(0).img_icon_bg);
  await tap(panel().btn_level, 800);
  const { level } = record.cards.find(({ cardId }) => cardId === 24)!;
  expect([hub().level_text.text, left()[0], record.goods[540001]]).toEqual([`Lv.${level}`, '4', 4]);
  expect(CardSuccessLevel.Instance.displayed).toBe(true);
});

test('a card never falls back to a level whose answer was lost, and the same materials raise it again', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(24);
  const addFeatherAndRaise = async () => {
    await tap(material(0).img_icon_bg);
    await tap(panel().btn_level, 800);
    if (CardSuccessLevel.Instance.displayed) await tap(CardSuccessLevel.Instance.lbl_mask, 600);
  };
  loseNextAnswer(game, 'card/doUserCardUpGradeLevel', { fails: true });
  await addFeatherAndRaise();
  await addFeatherAndRaise(); // with two feathers, as the first is still chosen
  await addFeatherAndRaise();
  const { level } = record.cards.find(({ cardId }) => cardId === 24)!;
  expect([hub().level_text.text, left()[0], record.goods[540001]]).toEqual([`Lv.${level}`, '5', 5]);
});

test('a declined level-up uses nothing, also when the answer to an earlier one was lost', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(24);
  const raise = async () => {
    await tap(panel().btn_level, 800);
    if (CardSuccessLevel.Instance.displayed) await tap(CardSuccessLevel.Instance.lbl_mask, 600);
  };
  await tap(material(0).img_icon_bg);
  loseNextAnswer(game, 'card/doUserCardUpGradeLevel', { fails: true });
  await raise();
  await tap(material(0).img_icon_bg);
  await raise(); // two feathers
  record.goods[540001] = 1; // the others were used on another device
  for (let i = 0; i < 3; i++) await tap(material(0).img_icon_bg);
  await raise(); // three feathers, which she no longer has
  expect(record.goods[540001]).toBe(1);
});

test('materials that were taken back after the connection broke are not used', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(24);
  await tap(material(0).img_icon_bg);
  const { network } = game.server;
  game.server.network = () => {
    throw new Error('cut');
  };
  await tap(panel().btn_level, 800);
  game.server.network = network;
  await tap(material(0).img_min);
  await tap(panel().btn_level, 800);
  expect([game.sees('请先选择升级材料'), record.goods[540001]]).toEqual([true, 9]);
});
