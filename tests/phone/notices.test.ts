import { afterEach, expect, test } from 'vitest';
import { CardOperationPoltNew } from '../../src/cards/CardOperationPoltNew';
import { CardOperationVoice } from '../../src/cards/CardOperationVoice';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { AskBox } from '../../src/core/tips/AskBox';
import { companionPass } from '../../server/rules/passes';
import { path } from '../../server/rules/story';
import { Help } from '../../src/common/guide/Help';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { LoadResource } from '../../src/common/LoadResource';
import { Dreamland_Polt } from '../../src/dates/Dreamland_Polt';
import { DelegateFightFinish } from '../../src/delegate/DelegateFightFinish';
import { markReadDrama } from '../../src/drama/ending/markRead';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { Chapter } from '../../src/drama/Chapter';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { CallingUI } from '../../src/phone/CallingUI';
import { LauncherUI } from '../../src/phone/LauncherUI';
import { PhoneDialogUI } from '../../src/phone/PhoneDialogUI';
import { PhoneNotifyManager } from '../../src/phone/PhoneNotifyManager';
import { PhonePersonUI } from '../../src/phone/PhonePersonUI';
import { WaitingUI } from '../../src/phone/WaitingUI';
import { WallpaperPreview } from '../../src/phone/WallpaperPreview';
import { connectPhone } from '../helpers/connectPhone';
import { delayDownloads } from '../helpers/delayDownloads';
import { play, type Game } from '../play';

let game: Game;
afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

const notice = () => PhoneDialogUI.Instance;
const contact = () => game.server.player('late').contacts[1]!;
const shows = () => notice().displayed && notice().phone_container.right === 0;

/** Starts the game with an incoming call of 陆小川. Returns the list of calls to the phone. */
async function startWithCall(): Promise<string[]> {
  game = await play({ account: 'late' });
  game.server.tell('ring', { uuid: 'late', videoId: '202' });
  const calls = connectPhone(game);
  PhoneNotifyManager.Instance.startNotificationDialog();
  return calls;
}

test('a hero calls three minutes after the start; after the answered call the phone is open', async () => {
  const calls = await startWithCall();
  await game.run(180_500);
  expect(notice().displayed).toBe(false);
  await game.run(2000);
  expect({ shows: shows(), callerLine: game.sees('后面收费'), vibrates: calls.includes('vibrate') }).toEqual({
    shows: true,
    callerLine: true,
    vibrates: true,
  });
  await game.press(notice().btn_accept);
  expect({ notice: notice().displayed, waiting: WaitingUI.Instance.displayed, callerLine: game.sees('后面收费') }).toEqual({
    notice: false,
    waiting: true,
    callerLine: true,
  });
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  expect({ waiting: WaitingUI.Instance.displayed, line: game.sees('嘘。') }).toEqual({ waiting: false, line: true });
  await game.press(CallingUI.Instance.btn_cancel, 1000);
  expect({ calling: CallingUI.Instance.displayed, home: LauncherUI.Instance.displayed, videoId: contact().videoId }).toEqual({
    calling: false,
    home: true,
    videoId: 0,
  });
});

test('rewards that come during a call show when the player has put the phone away', async () => {
  await startWithCall();
  await game.run(182_500);
  await game.press(notice().btn_accept);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  ShowReward.Instance.init([{ type: GoodsType.CATCOIN, id: 240001, num: 200 }]);
  await game.run(1000);
  await game.press(CallingUI.Instance.btn_cancel, 1000);
  await game.press(LauncherUI.Instance.btn_exit);
  await game.press(ShowReward.Instance.lbl_mask);
  expect(ShowReward.Instance.displayed).toBe(false);
});

test('a call that the player accepts over the result of a fight shows above it', async () => {
  await startWithCall();
  await game.run(182_500);
  DelegateFightFinish.Instance.init({ starCount: 3, exploreLevelNum: '', cardStateList: [], rewards: [], plotId: '' });
  await game.run(1000);
  await game.press(notice().btn_accept);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  expect(game.sees('嘘。')).toBe(true);
});

test('the result of a fight that ends during a call does not cover the call', async () => {
  await startWithCall();
  await game.run(182_500);
  await game.press(notice().btn_accept);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  DelegateFightFinish.Instance.init({ starCount: 3, exploreLevelNum: '', cardStateList: [], rewards: [], plotId: '' });
  await game.run(1000);
  await game.press(CallingUI.Instance.btn_cancel, 1000);
  expect({ calling: CallingUI.Instance.displayed, result: DelegateFightFinish.Instance.displayed }).toEqual({
    calling: false,
    result: true,
  });
});

test('a call waits while a story plays, and rings afterwards, also when the player has looked at another hero', async () => {
  await startWithCall();
  game.open(FormID.LOAD_DRAMA, '100100', 0);
  await game.run(190_000);
  expect({ chapter: Chapter.Instance.displayed, notice: notice().displayed }).toEqual({ chapter: true, notice: false });
  CommonParams.noticeInfo = { personId: 4, videoId: 401 };
  await game.press(Chapter.Instance.returnBtn, 13_000);
  expect({ shows: shows(), callerLine: game.sees('后面收费') }).toEqual({ shows: true, callerLine: true });
  CommonParams.noticeInfo = { personId: 4, videoId: 401 };
  await game.press(notice().btn_accept);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  expect(game.sees('嘘。')).toBe(true);
});

test('an unanswered call makes way for a tutorial, whose control may lie below it, and shows again afterwards', async () => {
  await startWithCall();
  game.open(FormID.MAINR_ROOM);
  await game.run(183_000);
  expect(shows()).toBe(true);
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => id !== `${HelpID.compound_gift}`);
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(4000);
  expect(Help.Instance.isAt(HelpID.compound_gift, 'ChuyouHeroFoster.img_help_gift')).toBe(true);
  game.tapAt(Help.Instance.img_mouse.x, Help.Instance.img_mouse.y);
  await game.run(2500);
  expect(Help.Instance.isAt(HelpID.compound_gift, 'GiftBoxNew.img_help_compound')).toBe(true);
  await game.run(1000);
  await game.press(Help.Instance.img_skip, 3000);
  expect(shows()).toBe(true);
});

test('a notice hides for a story and shows again; declined, it becomes a missed call, and the next check comes three minutes later', async () => {
  await startWithCall();
  await game.run(183_000);
  game.open(FormID.LOAD_DRAMA, '100100', 0);
  await game.run(5000);
  expect({ notice: notice().displayed, right: notice().phone_container.right }).toEqual({ notice: true, right: -400 });
  await game.press(Chapter.Instance.returnBtn, 3000);
  expect(shows()).toBe(true);
  const accept = notice().btn_accept.localToGlobal({ x: 10, y: 40 });
  game.tap(notice().btn_cancel);
  game.tapAt(accept.x, accept.y); // without effect, as the call is declined
  await game.run(1000);
  expect({ notice: notice().displayed, waiting: WaitingUI.Instance.displayed, videoId: contact().videoId }).toEqual({
    notice: false,
    waiting: false,
    videoId: 0,
  });
  expect(game.server.player('late').phoneNotices[0]).toMatchObject({ personId: 2, phoneNum: 2 });

  contact().videoId = 203;
  await game.run(178_000);
  expect(notice().displayed).toBe(false);
  await game.run(3000);
  expect(notice().displayed).toBe(true);
});

test('a call that the player declines while a story begins does not come back after it', async () => {
  await startWithCall();
  await game.run(183_000);
  game.open(FormID.LOAD_DRAMA, '100100', 0);
  await game.run(700);
  await game.press(notice().btn_cancel, 5000);
  await game.press(Chapter.Instance.returnBtn, 3000);
  expect(notice().displayed).toBe(false);
});

test('on a slow line, a call that comes while the notice of a declined call slides out is shown', async () => {
  await startWithCall();
  const arrive = delayDownloads('avatar');
  await game.run(187_000); // the notice comes without its pictures
  await game.press(notice().btn_cancel, 100);
  const look = { backgroundId: 0, wallPaperId: 0, showUserPhone: 1, headId: 2 } as const;
  PhoneNotifyManager.Instance.showDramaPhoneDialog({ ...look, isPush: 0, personId: 3, videoId: 301, nickName: '海盐' });
  await game.run(500);
  arrive();
  await game.run(1000);
  expect(shows()).toBe(true);
});

test('a notice hides for a dream, whose pause would stop the call, and shows again', async () => {
  await startWithCall();
  await game.run(183_000);
  game.open(FormID.DREAMLAND);
  await game.run(800);
  await game.press('关灯以后', 6000);
  expect({ dream: Dreamland_Polt.Instance.displayed, shows: shows() }).toEqual({ dream: true, shows: false });
  await game.press(Dreamland_Polt.Instance.btn_back, 2000);
  expect(shows()).toBe(true);
});

test('a notice hides for the recording of a card, and shows again', async () => {
  await startWithCall();
  await game.run(183_000);
  const card = game.server.player('late').cards.find(({ cardId }) => cardId === 5)!;
  game.open(FormID.CARDOPERATIONPOLT, card, stage.addChild(new Box()));
  await game.run(600);
  await game.press(CardOperationPoltNew.Instance.list_polt.getCell(0)!, 6000);
  expect({ recording: CardOperationVoice.Instance.displayed, shows: shows() }).toEqual({ recording: true, shows: false });
  await game.press(CardOperationVoice.Instance.btn_back, 2000);
  expect(shows()).toBe(true);
});

test.each([
  ['that rings already', 183_000],
  ['that comes while it loads', 178_000],
])('a call %s waits until the player has left the recording of a dream', async (_, ms) => {
  await startWithCall();
  await game.run(ms);
  game.open(FormID.DREAMLAND);
  await game.run(800);
  const arrive = delayDownloads('dream_land');
  await game.press('关灯以后', 6000);
  expect({ loading: LoadResource.Instance.displayed, shows: shows() }).toEqual({ loading: true, shows: false });
  arrive();
  await game.run(3000);
  expect({ dream: Dreamland_Polt.Instance.displayed, shows: shows() }).toEqual({ dream: true, shows: false });
  await game.press(Dreamland_Polt.Instance.btn_back, 12_000);
  expect(shows()).toBe(true);
});

test('a call rings while the balcony loads, also after the recording of a dream', async () => {
  await startWithCall();
  game.open(FormID.MAINR_ROOM);
  game.open(FormID.DREAMLAND);
  await game.run(800);
  await game.press('关灯以后', 6000);
  await game.press(Dreamland_Polt.Instance.btn_back, 170_000);
  delayDownloads('cat_main');
  MainRoom.Instance.openCatMain();
  await game.run(10_000);
  expect({ loading: LoadResource.Instance.displayed, shows: shows() }).toEqual({ loading: true, shows: true });
});

test('a wallpaper chosen while the phone rings is kept after the call', async () => {
  await startWithCall();
  game.server.player('late').wallPaperId = 1;
  await game.run(183_000);
  game.open(FormID.PHONE_PERSON_DETAIL, 4);
  await game.run(600);
  await game.press(PhonePersonUI.Instance.list_card.getCell(1)!, 1000);
  const chosen = WallpaperPreview.Instance.preview.skin;
  await game.press(WallpaperPreview.Instance.img_wallpaper, 300);
  expect(notice().box_hand.rotation).toBe(270); // rotated like the in-game phone
  await game.press(notice().btn_accept);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  await game.press(CallingUI.Instance.btn_cancel, 1000);
  expect(LauncherUI.Instance.img_bg.skin).toBe(chosen);
});

test('with the phone open, a call rings at once', async () => {
  await startWithCall();
  game.open(FormID.PHONE_PARTNER);
  await game.run(182_000);
  expect({ waiting: WaitingUI.Instance.displayed, notice: notice().displayed }).toEqual({ waiting: true, notice: false });
  await game.press(WaitingUI.Instance.btn_refused);
  expect({ waiting: WaitingUI.Instance.displayed, home: LauncherUI.Instance.displayed, videoId: contact().videoId }).toEqual({
    waiting: false,
    home: true,
    videoId: 0,
  });
});

test('a call that rings while the phone is loading is not covered by the guide to the phone, which begins afterwards', async () => {
  await startWithCall();
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => id !== `${HelpID.phone_launcher}`);
  game.open(FormID.MAINR_ROOM);
  await game.run(180_500);
  await game.press(MainRoom.Instance.img_phone, 4000);
  expect({ home: LauncherUI.Instance.displayed, waiting: WaitingUI.Instance.displayed, help: Help.Instance.displayed }).toEqual({
    home: true,
    waiting: true,
    help: false,
  });
  await game.press(WaitingUI.Instance.btn_refused, 1000);
  expect(Help.Instance.isAt(HelpID.phone_launcher, 'LauncherUI.img_tel_help')).toBe(true);
});

test("a call that the player refuses over the list of the hero's calls can be returned from there", async () => {
  game = await play({ account: 'late' });
  game.server.player('late').passes[companionPass(2)] = Infinity;
  PhoneNotifyManager.Instance.startNotificationDialog();
  game.open(FormID.PHONE_MORE, 2);
  await game.run(170_000);
  game.server.tell('ring', { uuid: 'late', videoId: '202' });
  await game.run(12_000);
  await game.press(WaitingUI.Instance.btn_refused);
  await game.press('陪伴·嘘', 1500);
  expect(game.sees('嘘。')).toBe(true);
});

test('a call that ended during a story is not looked up any more, but the next call is', async () => {
  await startWithCall();
  game.open(FormID.LOAD_DRAMA, '100100', 0);
  await game.run(190_000);
  contact().videoId = 0;
  game.server.player('late').calls.unshift({ videoId: 202, isHeard: true, at: 0 });
  await game.press(Chapter.Instance.returnBtn, 15_000);
  expect(notice().displayed).toBe(false);
  contact().videoId = 201;
  await game.run(182_000);
  expect(notice().displayed).toBe(true);
  expect(stage.child('PhoneDialogUI')).toBeDefined();
});

test('a screen that is still loading does not open over a call that the player accepts meanwhile, and its guide begins afterwards', async () => {
  await startWithCall();
  game.open(FormID.MAINR_ROOM);
  await game.run(184_000);
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => id !== `${HelpID.cat_main}`);
  MainRoom.Instance.openCatMain();
  await game.run(300);
  await game.press(notice().btn_accept, 4000);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  expect(game.sees('嘘。')).toBe(true);
  await game.press(CallingUI.Instance.btn_cancel, 1000);
  await game.press(LauncherUI.Instance.btn_exit);
  expect(Help.Instance.isAt(HelpID.cat_main, 'CatMain.img_help_grass')).toBe(true);
});

test('at the first call a guide shows how to answer', async () => {
  await startWithCall();
  const guides = [HelpID.phone_notify, HelpID.phone_waiting];
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => !guides.includes(Number(id) as never));
  await game.run(184_000);
  expect({ shows: shows(), isGuided: Help.Instance.isAt(HelpID.phone_notify, 'PhoneDialogUI.img_accept_help') }).toEqual({
    shows: true,
    isGuided: true,
  });
  await game.press(notice().btn_accept, 2000);
  expect(Help.Instance.isAt(HelpID.phone_waiting, 'WaitingUI.img_accept_help')).toBe(true);
  await game.press(WaitingUI.Instance.btn_accept, 1500);
  expect({ help: Help.Instance.displayed, calling: CallingUI.Instance.displayed }).toEqual({ help: false, calling: true });
});

test('the guide to the first call also begins when another guide has hidden the notice before it had arrived', async () => {
  await startWithCall();
  game.open(FormID.MAINR_ROOM);
  const guides = [HelpID.phone_notify, HelpID.cat_main];
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => !guides.includes(Number(id) as never));
  while (!notice().displayed) await game.run(100);
  game.open(FormID.CAT_MAIN);
  await game.run(4000);
  expect({ shows: shows(), helpId: CommonParams.helpId }).toEqual({ shows: false, helpId: HelpID.cat_main });
  await game.press(Help.Instance.img_skip, 2000);
  expect(Help.Instance.isAt(HelpID.phone_notify, 'PhoneDialogUI.img_accept_help')).toBe(true);
});

test('the guide to the first call leaves an open question in peace, and begins when it is answered', async () => {
  await startWithCall();
  CommonParams.Help_finish_list = CommonParams.Help_finish_list.filter(id => id !== `${HelpID.phone_notify}`);
  AskBox.Instance.showBoxSure('网络好像迷路了');
  await game.run(184_000);
  expect({ shows: shows(), help: Help.Instance.displayed }).toEqual({ shows: true, help: false });
  await game.press(AskBox.Instance.btn_sure);
  expect(Help.Instance.isAt(HelpID.phone_notify, 'PhoneDialogUI.img_accept_help')).toBe(true);
});

test('a section of the story can trigger a call at once', async () => {
  game = await play({ account: 'mid' });
  const section = '300100100100';
  game.server.player('mid').plot.stars = path
    .slice(
      0,
      path.findIndex(({ plotId }) => plotId === section),
    )
    .map(() => 1);
  Object.assign(CommonParams, { chapterRead: 2, sectionDiscRead: section });
  markReadDrama({ chapterEnd: 1 }, true);
  await game.run(1500);
  expect({ shows: shows(), message: game.sees('地板还在') }).toEqual({ shows: true, message: true });
});
