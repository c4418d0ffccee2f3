import { beforeEach, expect, test } from 'vitest';
import { FeelUpGrade } from '../../src/common/levels/FeelUpGrade';
import { GoodTips } from '../../src/common/goods/GoodTips';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { GameUtil } from '../../src/core/GameUtil';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { AskBox } from '../../src/core/tips/AskBox';
import { GoodListShowDetail } from '../../src/heroFoster/GoodListShowDetail';
import { Good_list } from '../../src/heroFoster/Good_list';
import { UserDataReload } from '../../src/net/UserDataReload';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

const SUIT = '夜色西装'; // given at the beginning
const COAT = '雨天风衣'; // owned by the account "late"
const SWEATER = '周末的毛衣'; // made of ten buttons, of which the player has nine
const LAMP = '最后一盏灯'; // costs 680 diamonds

const box = () => Good_list.Instance;
let game: Game;
/** The calls by which clothes are put on or bought. */
let sent: string[];

beforeEach(async () => {
  game = await play({ account: 'late' });
  CommonParams.nMainPersonId = 1;
  sent = [];
  game.server.network = (next, { path, text }) => {
    if (path === 'decorate/buyAndUseDecorate') sent.push(new URLSearchParams(text).get('decorateId')!);
    return next();
  };
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
});

const record = () => game.server.player('late');
const worn = () => [CommonParams.userInfo, record().user].map(({ decorateInfo }) => decorateInfo[0]!.decorateId);
const tap = (target: Parameters<Game['press']>[0]): Promise<void> => game.press(target, 1500);
async function open(decorateType?: number): Promise<void> {
  game.open(FormID.GOOD_LIST, decorateType);
  await game.run(1200);
}
const next = () => tap(box().arrow_right);
async function close(): Promise<void> {
  game.tapAt(300, 300);
  await game.run(1000);
}
async function buy(): Promise<void> {
  await tap(box().box_buy.visible ? box().btn_buy : box().btn_compound);
  if (AskBox.Instance.displayed) await tap(AskBox.Instance.btn_sure);
}

test('owned clothes are put on at once, and saved on the server when the screen closes', async () => {
  await open();
  await tap(COAT);
  expect({ worn: worn(), sent, menu: box().img_bottom.visible }).toEqual({ worn: [1, 0], sent: [], menu: false });
  await close();
  expect({ worn: worn(), sent, box: box().displayed }).toEqual({ worn: [1, 1], sent: ['1'], box: false });
});

test.each([
  ['nothing', [], [0, 0]],
  ['his own again', [COAT, SUIT], [0, 0]],
  ['what is only tried on', [COAT, SWEATER], [0, 0]],
])('leaving with %s sends nothing', async (_what, chosen, after) => {
  await open();
  for (const outfit of chosen) {
    if (outfit === SWEATER) await next();
    await tap(outfit);
  }
  GameUtil.raiseMentalLevel(game.player.mentalLevel + 1); // by a touch just before
  await close();
  expect([worn(), sent]).toEqual([after, []]);
});

test('a bought outfit costs diamonds, raises affection, and is worn until another is chosen', async () => {
  const { diamond, feelLin } = record().user;
  await open();
  await next();
  await next();
  await tap(LAMP);
  expect(box().goods_price.text).toBe(`${diamond}/680`);
  const cell = box().list_goods.getCell(3)!;
  const faintness = () => [cell.kuang, cell.goods_pic, cell.goods_name].map(({ alpha }) => alpha);
  expect(faintness()).toEqual([0.3, 0.3, 0.3]);
  await buy();
  expect(faintness()).toEqual([1, 1, 1]);
  expect({
    worn: worn(),
    diamond: record().user.diamond,
    affection: record().user.feelLin,
    change: FeelUpGrade.Instance.displayed,
  }).toEqual({ worn: [3, 3], diamond: diamond - 680, affection: feelLin + 60, change: true });
  await game.run(6000);
  await tap(box().arrow_left);
  await tap(COAT);
  await tap(box().arrow_left);
  await tap(SUIT);
  await close();
  expect([worn(), sent]).toEqual([
    [0, 0],
    ['3', '0'],
  ]);
});

test.each([
  ['leaves', async () => {}, 3],
  ['chooses the suit again', async () => (await tap(box().arrow_left), await tap(box().arrow_left), await tap(SUIT)), 0],
])('after an outfit whose answer was lost the player %s, and the server knows what the hero wears', async (_does, act, id) => {
  await open();
  await next();
  await next();
  await tap(LAMP);
  loseNextAnswer(game, 'decorate/buyAndUseDecorate', { fails: true });
  await buy();
  await act();
  await close();
  expect(worn()).toEqual([id, id]);
});

test('diamonds bought meanwhile count for all outfits', async () => {
  await open();
  await next();
  const buttons = () => box().list_material.getCell(1)!.lbl_have_num.text;
  record().goods[450002] = 10;
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [450002, 1]);
  await tap(SWEATER);
  expect(buttons()).toBe('10');
  record().goods[450002] = 11;
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [450002, 1]);
  expect(buttons()).toBe('11');
  await buy();
  expect([worn(), record().goods[450002]]).toEqual([[2, 2], 1]);
});

test('an outfit is sewn when there are enough materials; a missing material says where to find it', async () => {
  await open();
  await next();
  await tap(SWEATER);
  await buy();
  expect({ message: game.sees('合成材料不足！'), sent }).toEqual({ message: true, sent: [] });
  await tap(box().list_material.getCell(1)!);
  expect({ goodTips: GoodTips.Instance.displayed, buttonName: game.sees('银纽扣') }).toEqual({ goodTips: true, buttonName: true });
  game.tapAt(60, 650);
  await game.run(400);
  await close();

  record().goods[450002] = 12;
  await open();
  await next();
  await tap(SWEATER);
  await buy();
  expect({ worn: worn(), material: record().goods[450002], coins: record().user.clothesCoinNum }).toEqual({
    worn: [2, 2],
    material: 2,
    coins: 140,
  });
  await close();
  expect([worn(), sent]).toEqual([[2, 2], ['2']]);
});

test('without enough yarn or diamonds nothing is spent', async () => {
  game.player.clothesCoinNum = record().user.clothesCoinNum = 100;
  record().goods[450002] = 12;
  await open();
  await next();
  await tap(SWEATER);
  await buy();
  expect({ message: game.sees('合成面料不足！'), sent }).toEqual({ message: true, sent: [] });
  await next();
  await tap(LAMP);
  record().user.diamond = 5;
  await buy();
  expect({ message: game.sees('星钻不足'), diamond: record().user.diamond, worn: worn() }).toEqual({
    message: true,
    diamond: 5,
    worn: [3, 0],
  });
  await close();
  expect(worn()).toEqual([0, 0]);
});

test('diamonds received during a try-on count at once', async () => {
  game.player.diamond = record().user.diamond = 5;
  await open();
  await next();
  await next();
  await tap(LAMP);
  await buy();
  expect({ price: game.sees('5/680'), message: game.sees('合成材料不足！'), sent }).toEqual({ price: true, message: true, sent: [] });
  record().user.diamond = 700;
  UserDataReload.reloadWealthNum();
  await game.run(100);
  expect(game.sees('700/680')).toBe(true);
  await buy();
  expect([record().user.diamond, worn()]).toEqual([20, [3, 3]]);
});

test('the room has scenes of its own', async () => {
  await open(2);
  await tap('黄昏事务所');
  const room = FormEntityMap.getFormEntity(FormID.MAINR_ROOM)!;
  expect(room.img_bg.skin).toBe('res/image/main_room/1.jpg');
  await close();
  expect([record().user.sceneId, sent]).toEqual([1, ['1']]);
  await open(2);
  await next();
  await tap('星月街');
  await close();
  expect({ serverScene: record().user.sceneId, shownScene: game.player.sceneId, background: room.img_bg.skin }).toEqual({
    serverScene: 1,
    shownScene: 1,
    background: 'res/image/main_room/1.jpg',
  });
});

test('the arrows stop at the last outfits', async () => {
  const arrows = () => ({ left: box().arrow_left.visible, right: box().arrow_right.visible });
  await open();
  expect(arrows()).toEqual({ left: false, right: true });
  await next();
  expect(arrows()).toEqual({ left: true, right: true });
  await next();
  const { x, y } = box().arrow_right.middleOnStage;
  await next(); // shows the fourth and the fifth suit
  expect(arrows()).toEqual({ left: true, right: false });
  game.tapAt(x, y); // one tap too many
  await game.run(600);
  expect(box().displayed).toBe(true);
});

test('an outfit can be looked at without putting it on', async () => {
  await open();
  await tap(box().list_goods.getCell(1)!.img_show_good);
  expect({ largeView: GoodListShowDetail.Instance.displayed, worn: worn() }).toEqual({ largeView: true, worn: [0, 0] });
  game.tapAt(60, 360); // beside the hero
  await game.run(500);
  expect(GoodListShowDetail.Instance.displayed).toBe(false);
});
