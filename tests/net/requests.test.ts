import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { refuse } from '../../server/index';
import { AskBox } from '../../src/core/tips/AskBox';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { UIUtil } from '../../src/core/screens/UIUtil';
import { clock } from '../../src/engine/Clock';
import { http } from '../../src/engine/Http';
import { stage } from '../../src/engine/Stage';
import { BaseNetDao } from '../../src/net/BaseNetDao';
import { NetDao } from '../../src/net/NetDao';
import { Mail } from '../../src/tasks/Mail';
import { play, type Game } from '../play';

const SLOW = '您的网速太慢，请检查重试！';
const never = () => new Promise<string>(() => {});

let game: Game;
let heard: unknown[];
/** Sends two calls and notes their answers. */
const calls = () => {
  const ears = (name: string) => ({ success: () => heard.push(`${name} worked`), fail: (why: unknown) => heard.push([name, why]) });
  NetDao.queryNoticeRecord(ears('notices'));
  NetDao.queryUserInfo(ears('player'));
};
const isBlocked = () => stage.child('LOADING') !== undefined;

beforeEach(async () => {
  game = await play({ account: 'late' });
  heard = [];
});
afterEach(() => {
  game.end();
  vi.restoreAllMocks();
});

test('when the server has been silent for 20 seconds, "sure" repeats every waiting call', async () => {
  game.server.network = never;
  clock.scale = 0; // the game's clock stands still during a paused voice
  calls();
  await game.run(19_900);
  expect({ isBlocked: isBlocked(), isSlow: game.sees(SLOW) }).toEqual({ isBlocked: true, isSlow: false });
  await game.run(200);
  expect(game.sees(SLOW)).toBe(true);
  game.server.network = next => next();
  game.tap(AskBox.Instance.btn_sure);
  await game.run(100);
  expect(heard.map(String).toSorted()).toEqual(['notices worked', 'player worked']);
  expect({ isBlocked: isBlocked(), isSlow: game.sees(SLOW) }).toEqual({ isBlocked: false, isSlow: false });
});

test('no call blocks the game forever: after 20 seconds the player can go on', async () => {
  game.server.network = never;
  NetDao.queryCardLevelExpAll();
  await game.run(20_500);
  expect(game.sees(SLOW)).toBe(true);
  game.tapAt(60, 60);
  expect(isBlocked()).toBe(false);
});

test('a tap beside the question fails each waiting call once', async () => {
  game.server.network = never;
  calls();
  await game.run(20_500);
  game.server.network = next => next();
  game.tapAt(60, 60);
  await game.run(30_000);
  expect(heard).toEqual([
    ['notices', null],
    ['player', null],
  ]);
  expect(isBlocked()).toBe(false);
});

test.each<[string, () => void]>([
  ['the mailbox', () => game.open(FormID.MAIL)],
  ['the gift shop', () => game.open(FormID.CHUYOUSHOPNEW, 0)],
  ['the cards for shards', () => game.open(FormID.CHUYOUSHOPNEW, 1)],
  ['the gift box', () => game.open(FormID.GIFTBOXNEW)],
  ['the wardrobe', () => game.open(FormID.GOOD_LIST)],
  ['the gallery', () => game.open(FormID.TUJIAN)],
  ['the choice tree', () => game.open(FormID.POLT_TREE_MAP_MAIN)],
  ["the cat's balcony", () => game.open(FormID.CAT_MAIN)],
])('a player who stops waiting for %s is back in the main room and not on an empty screen', async (_, open) => {
  const { network } = game.server;
  game.open(FormID.MAINR_ROOM);
  await game.run(1500);
  game.server.network = never;
  open();
  await game.run(21_500);
  game.tapAt(60, 60);
  await game.run(1000);
  game.server.network = network;
  expect(stage.children.filter(({ visible }) => visible).map(({ name }) => name)).toEqual(['MainRoom']);
});

test('a screen that shows something already stays open when its next page does not come', async () => {
  game.open(FormID.WELFAREMAIN, 0);
  await game.run(1500);
  game.server.network = never;
  await game.press('超级礼包', 21_000);
  game.tapAt(60, 60);
  await game.run(1000);
  expect(game.sees('每日签到')).toBe(true);
});

test('leaving the game at the question cancels the other calls', async () => {
  game.server.network = never;
  NetDao.queryAchievement({ fail: () => BaseNetDao.clear() });
  calls();
  await game.run(20_500);
  game.tapAt(60, 60);
  expect(heard).toEqual([]);
});

test.each([
  ['the stage was cleared', () => UIUtil.StageRemoveChildren()],
  [
    'another question took its place',
    () => {
      AskBox.Instance.showBox('去看看吗？');
      game.tap(AskBox.Instance.btn_sure);
    },
  ],
])('the question comes back when %s', async (_, disturb) => {
  game.server.network = never;
  calls();
  await game.run(20_500);
  disturb();
  expect(game.sees(SLOW)).toBe(false);
  await game.run(100);
  expect(game.sees(SLOW)).toBe(true);
});

test('while the server is down a message says so, and the game continues afterwards', async () => {
  const network = http.transport;
  http.transport = () => Promise.reject(new Error('nobody is there'));
  calls();
  await game.run(400);
  expect(heard).toEqual([
    ['notices', 'Error: nobody is there'],
    ['player', 'Error: nobody is there'],
  ]);
  expect(game.sees('请检查网络')).toBe(true);
  http.transport = network;
  calls();
  await game.run(100);
  expect(heard.slice(2).map(String).toSorted()).toEqual(['notices worked', 'player worked']);
});

test('a mailbox that was opened without a connection fills when it is back', async () => {
  const { network } = game.server;
  game.server.network = () => Promise.reject(new Error('cut'));
  game.open(FormID.MAIL);
  await game.run(600);
  expect(game.sees(SLOW)).toBe(true);
  await game.press(AskBox.Instance.btn_sure); // the network is still down
  game.server.network = network;
  await game.press(AskBox.Instance.btn_sure);
  expect({ main: Mail.Instance.main.visible, isBlocked: isBlocked() }).toEqual({ main: true, isBlocked: false });
});

test('during a guide a lost call is repeated, whatever the player answers, as the finger points at its result', async () => {
  CommonParams.helpId = HelpID.preface_ex;
  game.server.network = () => Promise.reject(new Error('cut'));
  calls();
  await game.run(600);
  expect(heard).toEqual([['player', 'Error: cut']]); // no handler waits for the other call
  game.tap(AskBox.Instance.btn_sure);
  await game.run(600);
  game.server.network = next => next();
  game.tapAt(20, 360); // beside the question
  await game.run(100);
  expect(heard.at(-1)).toBe('notices worked');
  CommonParams.helpId = -1;
});

test('of two equal calls only the later answer is used', async () => {
  const success = vi.fn<(user: unknown) => void>();
  NetDao.queryUserInfo({ success: () => heard.push('the earlier one') });
  NetDao.queryUserInfo({ success });
  await game.run(100);
  expect(heard).toEqual([]);
  expect(success).toHaveBeenCalledOnce();
});

test.each<[string, (success: () => void) => void]>([
  ['a call', success => NetDao.queryUserInfo({ success })],
  ['a call that may take its time', success => NetDao.mark_error({ msg: '', url: '', line: 1, platform: '' }, { success })],
])('an unreadable answer to %s is requested again', async (_, call) => {
  const answers = ['<html>busy</html>', 'null'];
  game.server.network = next => answers.shift() ?? next();
  call(() => heard.push('worked'));
  await game.run(100);
  expect(heard).toEqual(['worked']);
});

test('a double tap claims a gift once, and the second call gets the same answer', async () => {
  let sent = 0;
  game.server.network = (next, { path }) => {
    if (path === 'accompany/receiveMessageAward') sent++;
    return next();
  };
  for (const tap of ['first', 'second']) {
    const ears = { success: () => heard.push(`${tap} worked`), fail: (why: unknown) => heard.push([tap, why]) };
    NetDao.receiveMessageAward({ personId: 3, messageId: 30113 }, ears);
  }
  await game.run(100);
  expect([sent, heard]).toEqual([1, ['second worked']]);
});

test("a name can't add parameters to a call", async () => {
  NetDao.editName({ firstName: 'a&', lastName: '=b%😀'.slice(0, 4) });
  NetDao.editPetName({ name: '+ &#=' });
  await game.run(100);
  expect(game.server.player('late').user).toMatchObject({ firstName: 'a&', lastName: '=b%\uFFFD' /* half an emoji */, petName: '+ &#=' });
});

test('a refused call reports the reason', async () => {
  game.server.network = () => refuse('1000010', 'a test');
  NetDao.queryNoticeRecord({ fail: why => heard.push(why) });
  await game.run(400);
  expect(heard).toEqual([{ success: 0, errorCode: '1000010', errorMSG: 'a test' }]);
  expect(game.sees('星钻')).toBe(true);
});

test('a call declined by the server is no error, and reports the reason', async () => {
  game.server.player('late').user.sand = 0;
  NetDao.plot_buyPlot({ plotId: '20012' }, { success: answer => heard.push(answer) });
  await game.run(400);
  expect(heard).toEqual([{ result: false, state: 1000003 }]);
  expect(game.sees('溯源之砂不足')).toBe(true);
});

test('login tokens never show in the log or on the screen', async () => {
  const log = vi.spyOn(console, 'log');
  const errors = vi.spyOn(console, 'error');
  CommonParams.isDebug = true;
  NetDao.doServerLogin({ app_id: '1', open_id: 'late', token: 'tok-123' });
  await game.run(100);
  game.server.network = () => Promise.reject(new Error('cut'));
  NetDao.doServerLogin({ app_id: '1', open_id: 'late', token: 'tok-123' });
  await game.run(100);
  expect(JSON.stringify([log.mock.calls, errors.mock.calls])).toContain('open_id=late');
  expect(JSON.stringify([log.mock.calls, errors.mock.calls])).not.toContain('tok-123');
  expect({ account: game.sees('open_id=late'), token: game.sees('tok-123') }).toEqual({ account: true, token: false });
});

test('defaults are sent for parameters without a value', async () => {
  const requests: string[] = [];
  http.transport = ({ url, body }) => {
    requests.push(url.replace(/^api\//, '') + (body && ` ${body}`));
    return never();
  };
  CommonParams.userID = 7;
  NetDao.deleteUserPhoneMessage({ messageId: 3 });
  NetDao.getLoginSevenDaysReward({ day: 2 });
  NetDao.queryCardLevelExpAll();
  NetDao.active({ achievementId: 1212 }); // the server records this achievement itself
  expect(requests).toEqual([
    'accompany/deleteUserPhoneMessage messageId=3&userId=7&videoId=',
    'activity/getLoginSevenDaysReward cardId=0&day=2&userId=7',
    'card/queryCardLevelExpAll?',
  ]);
});

test.each<[string, object, string]>([
  ['a list that is none', { success: 1, data: { busy: true } }, '请检查网络'],
  ['a code that is a number', { success: 0, errorCode: 1000010 }, '星钻'],
  ['an alert that is no text', { success: 0, errorCode: '1000010', alertMsg: { text: 'busy' } }, '星钻'],
])('%s fails the call, and the game goes on', async (_, answer, words) => {
  game.server.network = () => JSON.stringify(answer);
  NetDao.queryNoticeRecord({ success: () => heard.push('worked'), fail: () => heard.push('failed') });
  await game.run(400);
  expect({ heard, isBlocked: isBlocked() }).toEqual({ heard: ['failed'], isBlocked: false });
  expect(game.sees(words)).toBe(true);
});

test('a list that is missing in an answer is an empty list', async () => {
  game.server.network = () => '{"success":1,"data":null}';
  NetDao.queryNoticeRecord({ success: notices => heard.push(notices) });
  await game.run(100);
  expect(heard).toEqual([[]]);
});
