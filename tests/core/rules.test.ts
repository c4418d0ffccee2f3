import { beforeEach, expect, test } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { FunOpen } from '../../src/core/FunOpen';
import { GameUtil } from '../../src/core/GameUtil';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { HelpID } from '../../src/core/ids/HelpID';
import { MissionType } from '../../src/core/ids/MissionType';
import { undisturbed } from '../../src/core/undisturbed';
import { UserInfo } from '../../src/core/UserInfo';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { play, type Game } from '../play';

let game: Game;
beforeEach(async () => {
  game = await play();
});

test.each([
  ['', 0, 0, 0],
  ['000', 0, 1, 1],
  ['100', 1, 1, 1],
  ['1001001001001001002', 1, 7, 6 /* a fight counts as one more, but not for the shown count */],
  ['2001001002', 2, 4, 3],
  ['3001002', 3, 3, 2],
  ['1000100', 10, 2, 2 /* the only chapter with two digits */],
])('plot %s is in chapter %i, with %i plots, %i without fights', (plotId, chapter, plots, shown) => {
  game.player.plotId = plotId;
  expect({
    oldChapters: GameUtil.getOldOpenChapterCount(),
    oldSections: GameUtil.getOldOpenPoltCount(),
    sections: GameUtil.getOpenPoltCount(),
  }).toEqual({ oldChapters: chapter, oldSections: plots, sections: shown });
  expect(GameUtil.getOpenChapterCount()).toBe(Math.ceil(chapter / 2));
});

test.each(['branch_1_2_3', 'branch_1_12_31', 'card_5_12', 'fuyue_1_1_1'])('%s is in no chapter', id =>
  expect(GameUtil.getOldOpenChapterID(id)).toBeNaN(),
);

test.each([
  ['the first card', '1001001001001001002', 1, { getCardOpen: true, getDelegate: false, getBranchPolt: false }],
  ['just before the branches', '300100', 30, { getDelegate: true, getBranchPolt: false, getXindongTime: false, getCardStar: true }],
  ['the branches', '3001002', 11, { getBranchPolt: true, getXindongTime: true, getOuyu: false, getCompoundGift: false }],
  ['nothing played', '', 24, { getCardOpen: false, getCatOpen: true }],
])('%s: what is open', (_case, plotId, mentalLevel, open) => {
  Object.assign(game.player, { plotId, mentalLevel });
  for (const [rule, isOpen] of Object.entries(open)) expect({ rule, isOpen: FunOpen[rule as 'getCardOpen']() }).toEqual({ rule, isOpen });
});

test('a feature does not open in the middle of the tutorial that leads to it', () => {
  Object.assign(game.player, { plotId: '3001002', mentalLevel: 15 });
  expect(FunOpen.getFunOpenBuyType(MissionType.GIFT_COMPOUND)).toBe(true);
  Object.assign(CommonParams, { helpId: HelpID.new_branch_polt, guideStep: 1 });
  expect(FunOpen.getFunOpenBuyType(MissionType.GIFT_COMPOUND)).toBe(false);
  expect(FunOpen.getFunOpenBuyType(MissionType.CHECKIN)).toBe(true);
});

test('affection rises with its level', () => {
  GameUtil.updataFeelNum(5, 4);
  expect({ affection: game.player.feelQin, next: GameUtil.getFeelLevBuyPerson(4) }).toEqual({ affection: 5, next: 2 });
  expect(GameUtil.getFeelLevBuyPerson(9)).toBeUndefined();
});

test('a player without enough diamonds is asked to buy some, and one without shards learns how to get them', async () => {
  GameUtil.updataCapital(GoodsType.DIAMOND, 10 - game.player.diamond);
  expect(GameUtil.checkMoneyEnough(GoodsType.DIAMOND, 10)).toBe(true);
  expect(GameUtil.checkMoneyEnough(GoodsType.DIAMOND, 11)).toBe(false);
  await game.run(400);
  expect({ message: game.sees('当前星钻不足'), shop: stage.child('StoreMain') }).toEqual({ message: true, shop: undefined });
  game.tap('去 充 值');
  await game.run(400);
  expect(stage.child('StoreMain')).toBeDefined();
  expect(GameUtil.checkMoneyEnough(GoodsType.TATTER, 99_999)).toBe(false);
  await game.run(400);
  expect(game.sees('分解多余誓约')).toBe(true);
});

test.each([
  [350_001, 35],
  [90_001, 90],
  [9, undefined],
  [undefined, undefined],
])('the type in good id %s is %s', (id, type) => expect(GameUtil.giftTypeHandler(id)).toBe(type));

test('names are inserted at every place of a text, without changes', () => {
  Object.assign(game.player, { firstName: '阮', lastName: '[%CAT%]', petName: '$&' });
  expect(GameUtil.nameReplaceHandler('[%NICK%]、[%LAST%]、[%LAST%]、[%CAT%]')).toBe('阮[%CAT%]、[%CAT%]、[%CAT%]、$&');
});

test('finished tutorials are found by their ids, and 0 is no tutorial', () => {
  CommonParams.Help_finish_list = ['3', '0'];
  GameUtil.updateHelpFinish(9);
  expect([9, 0, 4].map(GameUtil.checkHelpFinish)).toEqual([true, false, false]);
});

test('the current hero is shown in his clothes, and an unknown hero is replaced by the first', () => {
  game.player.decorateInfo = [{ personId: 2, decorateId: 1 }];
  CommonParams.nMainPersonId = 2;
  expect(GameUtil.getPersonSpineUrl()).toBe('res/spine/nanzhu_skin/nanzhu_skin_2_1.sk');
  CommonParams.nMainPersonId = -1;
  expect(GameUtil.getPersonSpineUrl()).toBe('res/spine/tesvaro_maoer/tesvaro_maoer.sk');
  expect(CommonParams.nMainPersonId).toBe(1);
});

test('an answer replaces the whole record, and one without a record changes nothing', () => {
  CommonParams.setUserInfo({ diamond: 7, catCoin: null as never });
  expect({ diamond: game.player.diamond, catCoin: game.player.catCoin, mentalLevel: game.player.mentalLevel }).toEqual({
    diamond: 7,
    catCoin: 0,
    mentalLevel: 1,
  });
  CommonParams.setUserInfo(undefined);
  expect(game.player.diamond).toBe(7);
  expect(game.player).toBeInstanceOf(UserInfo);
});

test("heroes don't call until the last screen is closed on which the player must not be disturbed", () => {
  const [story, guide, shop] = [new Box(), new Box(), new Box()];
  undisturbed(story, { story: () => 'fuyue_1_1_0' });
  undisturbed(guide);
  const state = () => {
    const { inDrama, isDramaLayer, readFuyueDrama, readCardDrama } = CommonParams;
    return { inDrama, isDramaLayer, readFuyueDrama, readCardDrama };
  };
  stage.addChild(shop);
  expect(state()).toEqual({ inDrama: false, isDramaLayer: false, readFuyueDrama: false, readCardDrama: false });
  stage.addChild(story);
  stage.addChild(guide);
  expect(state()).toEqual({ inDrama: true, isDramaLayer: true, readFuyueDrama: true, readCardDrama: false });
  story.removeSelf();
  expect(state()).toEqual({ inDrama: true, isDramaLayer: false, readFuyueDrama: false, readCardDrama: false });
  guide.removeSelf();
  expect(state()).toEqual({ inDrama: false, isDramaLayer: false, readFuyueDrama: false, readCardDrama: false });
});
