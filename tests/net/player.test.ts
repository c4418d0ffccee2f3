import { afterEach, expect, test, vi } from 'vitest';
import { refuse, type Start } from '../../server/index';
import type { Network } from '../../server/machinery/GameServer';
import { Help } from '../../src/common/guide/Help';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { FunOpen } from '../../src/core/FunOpen';
import { GameUtil } from '../../src/core/GameUtil';
import { EventName } from '../../src/core/ids/EventName';
import { ActiveId } from '../../src/core/ids/ActiveId';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { AskBox } from '../../src/core/tips/AskBox';
import { isNameless } from '../../src/drama/names';
import { wallClock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';
import { ActiveRecord } from '../../src/net/ActiveRecord';
import { NetDao } from '../../src/net/NetDao';
import { queryAchievement } from '../../src/net/queryAchievement';
import { unanswered } from '../../src/net/unanswered';
import { UserDataReload } from '../../src/net/UserDataReload';
import { delayAnswer } from '../helpers/delayAnswer';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

let game: Game;
const listener = {};
afterEach(() => {
  EventManager.eventDispatcher.offAllOf(listener);
  game.end();
});

test('goods from an answer show at once', async () => {
  game = await play({ account: 'late' });
  const heard: string[] = [];
  for (const name of [EventName.CAPITAL_CHANGE, EventName.CHANGE_USER_INFO]) EventManager.on(name, listener, () => heard.push(name));
  Object.assign(game.server.player('late').user, { diamond: 5, currentPower: 3, ticketLimit: 12 });
  UserDataReload.reloadPowerNum();
  await game.run(100);
  expect(game.player).toMatchObject({ currentPower: 3, ticketLimit: 12, diamond: 18_880 });
  UserDataReload.reloadWealthNum();
  await game.run(100);
  expect(game.player.diamond).toBe(5);
  expect(heard).toEqual([EventName.CAPITAL_CHANGE, EventName.CAPITAL_CHANGE, EventName.CHANGE_USER_INFO]);
});

test('a balance changed by any call shows at once', async () => {
  game = await play({ account: 'late' });
  const { user } = game.server.player('late');
  const { diamond: before } = user;
  NetDao.doMoneyExchangeById({ moneyExchangeId: 1, num: 1 });
  await game.run(100);
  expect(user.diamond).toBeLessThan(before);
  expect(game.player).toMatchObject({ diamond: user.diamond, catCoin: user.catCoin });
});

test('affection for a gift counts although the answer was lost', async () => {
  game = await play({ account: 'late' });
  const { user } = game.server.player('late');
  const { feelLin: before } = user;
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path === 'present/givePresent') throw new Error('the answer is lost');
    return answer;
  };
  NetDao.chuyou_giveGift({ goodId: 150001, presentCount: 1, personId: 1 });
  await game.run(100);
  expect(user.feelLin).toBeGreaterThan(before);
  expect(game.player.feelLin).toBe(user.feelLin);
});

test('a balance is right although the answer to a purchase was lost, and its repetition refused', async () => {
  game = await play({ account: 'late' });
  const { user } = game.server.player('late');
  loseNextAnswer(game, 'activity/buyChess');
  NetDao.buyChess({ count: 1 });
  await game.run(100);
  game.server.network = (next, { path }) => (path === 'activity/buyChess' ? refuse('1000010', 'a test') : next());
  await game.run(6000);
  expect([user.diamond, game.player.diamond]).toEqual([18_850, 18_850]);
});

test('a purchase whose answer was lost is still known when its repetition finds that the login has expired', async () => {
  game = await play({ account: 'late' });
  const buy = async () => {
    const heard: string[] = [];
    NetDao.plot_buyPlot({ plotId: '20012' }, { done: () => heard.push('done'), fail: () => heard.push('fail') });
    await game.run(600);
    return heard;
  };
  loseNextAnswer(game, 'plot/buyPlot', { fails: true });
  expect(await buy()).toEqual(['fail']);
  const { network } = game.server;
  game.server.network = (next, request) => (request.path === 'plot/buyPlot' ? refuse('2500003', 'expired') : network(next, request));
  expect(await buy()).toEqual(['fail']);
  expect(unanswered('plot_buyPlot')).toBeDefined();
});

test('a login goes on when a call reloads the record at the same time', async () => {
  game = await play({ account: 'late' });
  game.server.network = async (next, { path }) => {
    if (path === 'info/queryUserInfo') await new Promise<void>(done => wallClock.once(200, done, done));
    return next();
  };
  const success = vi.fn<() => void>();
  UserDataReload.loadPlayer({ success, fail: () => {} });
  await game.run(100);
  NetDao.recordDeviceId({ deviceId: 'a phone' });
  await game.run(1000);
  expect(success).toHaveBeenCalledOnce();
});

test('a player without finished tutorials has an empty list of them', async () => {
  game = await play({ account: 'new' });
  CommonParams.Help_finish_list = ['1', '33'];
  const success = vi.fn<() => void>();
  UserDataReload.loadPlayer({ success, fail: () => {} });
  await game.run(100);
  expect(success).toHaveBeenCalledOnce();
  expect(CommonParams.Help_finish_list).toEqual([]);
});

test.each<[Start, number, boolean]>([
  ['mid', 1, true],
  ['mid', 2, true /* lost, which has an id of its own */],
  ['mid', 4, false],
  ['new', 1, false],
])('the player "%s" has done mini-game %i: %s', async (account, id, isDone) => {
  game = await play({ account });
  const handler = vi.fn<(isDone: boolean) => void>();
  queryAchievement(id, handler);
  await game.run(100);
  expect(handler.mock.calls).toEqual([[isDone]]);
});

test('after the list of finished tutorials was lost at the login, no tutorial begins again and no feature is locked', async () => {
  game = await play({ account: 'late' });
  CommonParams.Help_finish_list = [];
  loseNextAnswer(game, 'help/queryUserHelpRecordAll', { fails: true });
  const success = vi.fn<() => void>();
  UserDataReload.loadPlayer({ success, fail: () => {} });
  await game.run(100);
  expect(success).toHaveBeenCalledOnce();
  expect({ isFinished: GameUtil.checkHelpFinish(HelpID.card_star), hasPhone: FunOpen.getPhone() }).toEqual({
    isFinished: true,
    hasPhone: true,
  });
});

test('an unreadable list of finished tutorials does not stop the login', async () => {
  game = await play({ account: 'late' });
  const { network } = game.server;
  game.server.network = (next, request) => (request.path.startsWith('help') ? '{"success":1,"data":[1,2]}' : network(next, request));
  const success = vi.fn<() => void>();
  UserDataReload.loadPlayer({ success, fail: () => {} });
  await game.run(100);
  expect(success).toHaveBeenCalledOnce();
});

test('a tutorial that ends while the list of finished tutorials is on its way does not begin again', async () => {
  game = await play({ account: 'mid' });
  const finished = [...CommonParams.Help_finish_list];
  const deliver = delayAnswer(game, 'help/queryUserHelpRecordAll');
  UserDataReload.loadFinishedGuides();
  await game.run(100);
  Help.finishHelp(HelpID.cat_main);
  deliver();
  await game.run(100);
  expect(CommonParams.Help_finish_list).toEqual([...finished, `${HelpID.cat_main}`]);
});

test('the server is told which scenes the player enters and leaves, without waiting for the answer', async () => {
  game = await play({ account: 'late' });
  const told: unknown[] = [];
  game.server.network = (next, { path, text }) => {
    const fields = new URLSearchParams(text);
    told.push([path, fields.get('interactId'), fields.get('interactType')]);
    return next();
  };
  ActiveRecord.enterActive(ActiveId.COOK);
  ActiveRecord.exitActive(ActiveId.COOK);
  expect(stage.child('LOADING')).toBe(undefined);
  await game.run(400);
  expect(told).toEqual([
    ['plot/addInteractRecord', '10', '1'],
    ['plot/addInteractRecord', '10', '2'],
  ]);
  expect(stage.children.length).toBe(0); // no toast reports an error
});

test('a record that arrives during the prologue leaves the default names there', async () => {
  game = await play({ account: 'new' });
  game.open(FormID.LOAD_PREFACE_DRAMA, '000', true);
  await game.run(3000);
  const { firstName, petName } = game.player;
  game.server.player('new').user.diamond = 5;
  UserDataReload.reloadUserInfoByNet();
  await game.run(100);
  expect(game.player).toMatchObject({ firstName, petName, diamond: 5 });
  expect(isNameless()).toBe(true); // so that the story asks for the name
});

test.each<[string, Network, outage: number, wait: number]>([
  ['is cut for a moment', () => Promise.reject(new Error('the line is cut')), 1000, 5000],
  ['is cut for ten minutes', () => Promise.reject(new Error('the line is cut')), 600_000, 20_000],
  ['swallows everything for a minute', () => new Promise(() => {}), 60_000, 5000],
  ['leads to a server that refuses everything for a moment', () => refuse('1000010', 'a test'), 1000, 5000],
])('when the connection %s, the balances are right soon afterwards, and the player is asked nothing', async (_, line, outage, wait) => {
  game = await play({ account: 'late' });
  const { network } = game.server;
  game.server.network = line;
  game.server.player('late').user.diamond = 5;
  UserDataReload.reloadUserInfoByNet();
  await game.run(outage);
  expect(AskBox.Instance.displayed).toBe(false);
  game.server.network = network;
  await game.run(wait);
  expect(game.player.diamond).toBe(5);
});

test('a Wi-Fi login page in place of the answers is not requested without a pause', async () => {
  game = await play({ account: 'late' });
  let sent = 0;
  game.server.network = () => {
    if (++sent > 99) return new Promise(() => {}); // ends an endless loop
    return '<html>Please log in to the Wi-Fi</html>';
  };
  UserDataReload.reloadUserInfoByNet();
  await game.run(20_000);
  expect(sent).toBeLessThan(5);
});
