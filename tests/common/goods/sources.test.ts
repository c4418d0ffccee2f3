import { beforeEach, expect, test } from 'vitest';
import { AskCardReviewBox } from '../../../src/common/goods/AskCardReviewBox';
import { GoodTips } from '../../../src/common/goods/GoodTips';
import { PopUpGoodTip } from '../../../src/common/goods/PopUpGoodTip';
import { CommonParams } from '../../../src/core/CommonParams';
import { EventManager } from '../../../src/core/EventManager';
import { EventName } from '../../../src/core/ids/EventName';
import { FormEntityMap } from '../../../src/core/screens/FormEntityMap';
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { Box, type Node } from '../../../src/engine/Node';
import { stage } from '../../../src/engine/Stage';
import { play, type Game } from '../../play';

type Account = NonNullable<Parameters<typeof play>[0]>['account'];

let game: Game;
let heard: unknown[];
const note = (what: string) => () => void heard.push(what);

/** Starts the game and notes which screens are opened, with their arguments. */
async function begin(account: Account = 'late'): Promise<void> {
  game = await play({ account });
  heard = [];
  CommonParams.nMainPersonId = 1;
  const screen = (operation: string): Node =>
    Object.assign(new Box(), { [operation]: (...args: unknown[]) => heard.push([operation, ...args]) });
  EventManager.on(EventName.INIT_FORM, heard, (id, tab) => {
    if (id === FormID.DELEGATEMAINNEW) FormEntityMap.setFormEntity(id, screen('delegateTypeClickHandle'));
    if (id === FormID.STORE_MAIN) heard.push(['store', tab]);
  });
  FormEntityMap.setFormEntity(FormID.CLUECOLLECT, stage.addChild(new Box()));
  FormEntityMap.setFormEntity(FormID.CAT_MAIN, screen('outClickHandle'));
  FormEntityMap.setFormEntity(FormID.MAINR_ROOM, screen('showChuyouHandler'));
}
beforeEach(() => begin());

const star = { type: GoodsType.CARDSTAR_UPGRADE_METERIAL, id: 430001 };
const rose = { type: GoodsType.PRESENT, id: 150001 };

test('a tip disappears by itself, and a new tip restarts the time', async () => {
  const tip = PopUpGoodTip.Instance;
  tip.showGoodTip(rose);
  await game.run(1000);
  tip.showGoodTip(star);
  await game.run(1600);
  expect({ rose: game.sees('晨露玫瑰'), starlight: game.sees('星辉') }).toEqual({ rose: false, starlight: true });
  await game.run(150);
  expect(tip.displayed).toBe(false);
});

test('a material lists its sources, and its case opens from there', async () => {
  const tips = GoodTips.Instance;
  tips.showGoodTips(star, null, note('jumped'));
  await game.run(400);
  expect({ rows: tips.list_go.cells.length, listHeight: tips.list_go.height, height: tips.img_border_bg.height }).toEqual({
    rows: 3,
    listHeight: 153,
    height: 352,
  });
  game.tap('委托');
  expect(heard).toEqual([['delegateTypeClickHandle', 2, 1, 1, 1], 'jumped']);
  await game.run(200);
  expect(tips.displayed).toBe(false);
});

test('a double tap does not close the screen that the first tap has opened', async () => {
  GoodTips.Instance.showGoodTips(star);
  await game.run(100);
  game.tap(GoodTips.Instance.back_btn);
  await game.run(400);
  expect(GoodTips.Instance.displayed).toBe(true);
});

test('the store opens on the tab that sells the item, and the screen below stays', async () => {
  GoodTips.Instance.showGoodTips(star, null, note('jumped'));
  await game.run(400);
  game.tap('碎灵兑换');
  await game.run(100);
  expect(heard).toEqual([['store', 1]]);
});

test('a locked case says what has to be done before', async () => {
  await begin('new');
  GoodTips.Instance.showGoodTips(star, null, note('jumped'));
  await game.run(400);
  game.tap('委托');
  await game.run(400);
  expect({ message: game.sees('需要解锁【钟楼的影子·初级】第1关'), heard, goodTips: GoodTips.Instance.displayed }).toEqual({
    message: true,
    heard: [],
    goodTips: false,
  });
});

test('an answer about an item that is no longer shown changes nothing', async () => {
  const tips = GoodTips.Instance;
  let answerAtLast = () => {};
  game.server.network = next => new Promise(done => (answerAtLast = () => done(next())));
  tips.showGoodTips(star);
  game.server.network = next => next();
  tips.showGoodTips({ type: GoodsType.SYNTHETICGIFT, id: 200001 }); // an item without a source
  await game.run(400);
  answerAtLast();
  await game.run(100);
  expect({ bouquet: game.sees('春夜花束'), sources: game.sees('获取途径'), height: tips.img_border_bg.height }).toEqual({
    bouquet: true,
    sources: false,
    height: 199,
  });
});

test.each([-1, 0, 5])('with hero %i neither materials nor clues list sources', hero => {
  CommonParams.nMainPersonId = hero;
  GoodTips.Instance.showGoodTips(star);
  AskCardReviewBox.Instance.showClueBox({ culeId: 330002 });
  expect({ goodTips: GoodTips.Instance.displayed, askCardReviewBox: AskCardReviewBox.Instance.displayed }).toEqual({
    goodTips: false,
    askCardReviewBox: false,
  });
});

test('a clue leads to the cat once the cat is unlocked', async () => {
  const box = AskCardReviewBox.Instance;
  game.player.mentalLevel = 23;
  box.showClueBox({ culeId: 330002 });
  await game.run(400);
  expect(game.sees('【生锈的钥匙】')).toBe(true);
  game.tap('猫咪阳台');
  await game.run(400);
  expect({ message: game.sees('你升到 24 级'), box: box.displayed, heard }).toEqual({ message: true, box: true, heard: [] });

  game.player.mentalLevel = 24;
  game.tap('猫咪阳台');
  await game.run(200);
  expect({ box: box.displayed, heard }).toEqual({ box: false, heard: [['outClickHandle']] });
  expect(FormEntityMap.getFormEntity(FormID.CLUECOLLECT)!.displayed).toBe(false);
});

test.each([
  ['new', [], true],
  ['late', [['showChuyouHandler'], 'went'], false],
] as const)('the affection hint leads a "%s" player to the hero only when he is unlocked', async (account, calls, stays) => {
  await begin(account);
  AskCardReviewBox.Instance.showPersonFeelBox(12, note('went'));
  await game.run(400);
  expect(game.sees('好感度达到 12 级解锁')).toBe(true);
  game.tap('见他');
  await game.run(200);
  expect([heard, AskCardReviewBox.Instance.displayed]).toEqual([calls, stays]);
});

test.each([
  [2311, '主线 1-14'], // numbered as on the map, where fights count, too
  [99, ''], // an ending whose place is unknown
])('ending %i names its place and leads nowhere', async (achievementId, place) => {
  const box = AskCardReviewBox.Instance;
  box.showAchievementBox({ achievementId });
  await game.run(400);
  const row = box.list_go.getCell(0)!;
  expect({ before: row.lbl_one.text, place: row.lbl_choice.text, after: row.lbl_two.text }).toEqual({
    before: '通关',
    place,
    after: '获得',
  });
  game.tap('通关');
  await game.run(200);
  expect({ heard, box: box.displayed }).toEqual({ heard: [], box: true });
});
