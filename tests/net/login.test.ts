import { afterEach, expect, test, vi } from 'vitest';
import { GameServer, refuse } from '../../server/index';
import type { System } from '../../shell/Phone';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { session } from '../../src/core/session';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { clock, wallClock } from '../../src/engine/Clock';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { NetDao } from '../../src/net/NetDao';
import { LoginWin } from '../../src/windows/LoginWin';
import { connectPhone } from '../helpers/connectPhone';
import { delayDownloads } from '../helpers/delayDownloads';
import { thrownLater } from '../helpers/thrownLater';
import { play, type Game } from '../play';

let game: Game;
/** All calls of the game to the phone. */
let calls: string[];

/** Opens the login screen. The phone answers each question for an account with the next of `accounts`. */
async function openLogin(platform: System['platform'] | 'off', ...accounts: (string | undefined)[]): Promise<void> {
  game = await play();
  calls = [];
  CommonParams.userID = 0;
  if (platform !== 'off') calls = connectPhone(game, { platform, askAccount: async () => accounts.shift() });
  LoginWin.Instance.init();
  await game.run(100);
}

const tapToStart = async () => {
  game.tap(LoginWin.Instance.vStart);
  await game.run(1000);
};

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
  vi.restoreAllMocks();
});

test.each([
  ['android', 'new', '序章'],
  ['android', 'late', '阮棠'],
  ['ios', 'new', '序章'],
  ['ios', 'mid', '阮棠'],
] as const)('on %s the player "%s" sees "%s" after one tap', async (platform, account, place) => {
  await openLogin(platform, account);
  expect({ message: game.sees(place), loginSoundIsStopped: CommonParams.loginSound?.isStopped }).toEqual({
    message: false,
    loginSoundIsStopped: false,
  });
  await tapToStart();
  expect(game.sees(place)).toBe(true);
  expect(game.player.userId).toBe(game.server.player(account).user.userId);
  expect([stage.child('LoginWin'), CommonParams.loginSound]).toEqual([undefined, undefined]);
});

test('without a phone no login is needed', async () => {
  await openLogin('off');
  await game.run(1000);
  expect(game.sees('序章')).toBe(true);
  expect(game.player.userId).toBe(0);
});

test('an Android phone is told who plays and how long she may', async () => {
  await openLogin('android', 'mei');
  await tapToStart();
  const { userId, createdAt } = game.player;
  expect(calls).toContain('setRegister');
  expect(calls).toContain(`antiAddiction ${userId} 1`);
  expect(calls).toContain(`doCollectInfo enterServer ${userId} ${userId} 1 ${Date.parse(createdAt)}`); // the player has no name yet
  expect(game.server.player('mei').device.id).toBe('device-1');
});

test('after a log-out no data of the first player are left, even if a feature fails to forget its own', async () => {
  await openLogin('android', 'late', 'new');
  await tapToStart();
  const purring = SoundManager.playSound('commonClick', { loops: 0 });
  const late = vi.fn<() => void>();
  game.server.network = async next => {
    await new Promise(resolve => void setTimeout(resolve, 1));
    return next();
  };
  NetDao.queryUserInfo({ success: late, fail: late });
  CommonParams.Help_finish_list.push('1');
  Object.assign(CommonParams, { fy_storyID: 3, delegatePower: { currentPower: 5 }, setMaxSoundVolume: 0.5 });
  clock.scale = 0; // a paused voice has stopped the game's clock

  const thrown = thrownLater();
  let isBroken = true;
  session.onLogout(() => {
    if (isBroken) throw new Error('a feature');
  });
  LoginWin.doLogout();
  isBroken = false;
  expect(CommonParams).toMatchObject({ userID: 0, Help_finish_list: [], fy_storyID: 0, setMaxSoundVolume: 0.5 });
  expect([game.player.firstName, CommonParams.delegatePower]).toEqual(['', {}]);
  expect({ screens: stage.children.map(({ name }) => name), isStopped: purring?.isStopped }).toEqual({
    screens: ['LoginWin', 'MouseEffectLayer'],
    isStopped: true,
  });
  game.server.network = next => next();
  await game.run(100);
  await tapToStart();
  expect({ prologue: game.sees('序章'), playerName: game.sees('阮棠') }).toEqual({ prologue: true, playerName: false });
  expect(late).not.toHaveBeenCalled();
  expect(thrown).toEqual(['a feature']);
});

test.each(['new', 'late'])('the first screen of "%s" is loaded during the login, and released at the log-out', async account => {
  await openLogin('android', undefined, account);
  await game.run(500);
  const before = loader.heldPaths;
  game.tap(LoginWin.Instance.btn_login);
  await game.run(2000);
  expect(loader.heldPaths.length).toBeGreaterThan(before.length + 2);
  LoginWin.doLogout();
  await game.run(2000);
  expect(loader.heldPaths).toEqual(before);
});

test('after a log-out the main room stays visible until the pictures of the login screen are loaded', async () => {
  await openLogin('android', 'late', 'new');
  await tapToStart();
  const { img_bg, img_room } = LoginWin.Instance;
  await game.run(500); // until the pictures of the login screen are released
  const deliver = delayDownloads('loginUI');
  LoginWin.doLogout();
  await game.run(200);
  expect({ room: Boolean(img_room.texture), background: Boolean(img_bg.texture) }).toEqual({ room: true, background: false });
  deliver();
  await game.run(500);
  expect({ room: Boolean(img_room.texture), background: Boolean(img_bg.texture), backgroundAlpha: img_bg.alpha }).toEqual({
    room: false,
    background: true,
    backgroundAlpha: 1,
  });
});

test('the phone can show its download and its privacy button on the login screen, also after a log-out', async () => {
  await openLogin('ios', 'late', 'late');
  await tapToStart();
  LoginWin.doLogout();
  await game.run(100);
  const { btn_login, btn_privacy, download_progress } = LoginWin.Instance;
  const seen = () => ({ login: btn_login.visible, progress: download_progress.visible, privacy: btn_privacy.visible });
  LoginWin.showLoginOrProgress('0', '1');
  LoginWin.setProgressValue('0.4');
  LoginWin.showPrivacyBtn('1');
  expect({ ...seen(), value: download_progress.value }).toEqual({ login: false, progress: true, privacy: false, value: 0.4 });
  LoginWin.showLoginOrProgress(1, 0);
  LoginWin.showPrivacyBtn(0);
  expect(seen()).toEqual({ login: true, progress: false, privacy: true });
});

test('who closes the list of accounts can open it again', async () => {
  await openLogin('ios', undefined, 'late');
  game.tap(LoginWin.Instance.btn_login);
  await game.run(100);
  await tapToStart();
  expect(game.sees('阮棠')).toBe(true);
});

test('when the platform never answers the login, the login button comes back after ten seconds', async () => {
  await openLogin('android');
  LoginWin.Instance.btn_login.visible = false;
  const messages: string[] = [];
  const show = (title: string): void => void messages.push(title);
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  connectPhone(game, { askAccount: async () => 'late', signIn: () => new Promise(() => {}), show });
  LoginWin.Instance.init();
  await game.run(100);
  expect({ button: LoginWin.Instance.btn_login.visible, messages }).toEqual({ button: false, messages: [] });
  await vi.advanceTimersByTimeAsync(10_000);
  expect({ button: LoginWin.Instance.btn_login.visible, messages }).toEqual({ button: true, messages: ['登录失败'] });
});

test.each(['android', 'ios'] as const)(
  'on %s an expired login leads to the login screen, where a tap asks the phone again',
  async system => {
    await openLogin(system, 'late', 'late');
    await tapToStart();
    await game.run(3000);
    const { send } = game.server;
    game.server.send = new GameServer().send.bind(new GameServer()); // a new server that knows no player
    NetDao.queryNoticeRecord();
    await game.run(400);
    expect({ login: stage.children.some(({ name }) => name === 'LoginWin'), playerName: game.sees('阮棠') }).toEqual({
      login: true,
      playerName: false,
    });
    game.server.send = send;
    game.tap(LoginWin.Instance.btn_login);
    await game.run(100);
    await tapToStart();
    expect(game.sees('阮棠')).toBe(true);
  },
);

test('a login after the expired login of another player takes over none of her data', async () => {
  await openLogin('android', 'late', 'new');
  await tapToStart();
  await game.run(3000);
  UserPlotData.userTreeMapData[1] = [];
  game.server.network = () => refuse('2500003', 'a test');
  NetDao.queryNoticeRecord();
  await game.run(400);
  game.server.network = next => next();
  game.tap(LoginWin.Instance.btn_login);
  await game.run(100);
  await tapToStart();
  expect({ prologue: game.sees('序章'), choices: UserPlotData.userTreeMapData }).toEqual({ prologue: true, choices: {} });
});

test('a single call that is refused as expired opens no main room over the story that is read', async () => {
  await openLogin('android', 'late');
  await tapToStart();
  for (const name of ['MainRoom', 'WelfareMain']) stage.child(name)!.removeSelf(); // neither is open during the first chapter
  game.open(FormID.LOAD_FIRST_DRAMA, '100100', true, 1);
  await game.run(9000);
  game.server.network = (next, { path }) => (path === 'tip/queryNoticeRecord' ? refuse('S1001', 'a test') : next());
  NetDao.queryNoticeRecord();
  await game.run(3000);
  expect(['Chapter', 'MainRoom', 'WelfareMain'].filter(name => stage.child(name))).toEqual(['Chapter']);
});

test('a call that the server always refuses as expired is repeated less and less often, as the game starts anew each time', async () => {
  await openLogin('off');
  const refused = vi.fn<() => never>(() => refuse('S1001', 'a test'));
  game.server.network = (next, { path }) => (path === 'plot/addGoodFeel' ? refused() : next());
  UserPlotData.addGoodFeel('10012');
  await game.run(60_000);
  expect(refused).toHaveBeenCalledTimes(5);
});

test('a refused login does not open the game, and a tap asks the phone again', async () => {
  await openLogin('android', 'late', 'late', 'mid');
  game.server.network = () => refuse('2500004', 'a test');
  LoginWin.doLogout();
  await game.run(400);
  expect({ notices: game.sees('公告'), loginButton: LoginWin.Instance.btn_login.visible }).toEqual({ notices: true, loginButton: true });
  game.server.network = next => next();
  LoginWin.Instance.fastStart();
  await game.run(100);
  expect(game.sees('序章')).toBe(false);
  stage.child('GameNotice')!.removeSelf();
  game.tap(LoginWin.Instance.btn_login);
  await game.run(100);
  await tapToStart();
  expect(game.player.userId).toBe(game.server.player('mid').user.userId);
});

test('several taps start one game, however slow the server is', async () => {
  await openLogin('ios', 'late');
  game.server.network = async next => {
    await new Promise<void>(resolve => wallClock.once(4000, {}, resolve));
    return next();
  };
  const entered = vi.spyOn(MainRoom.Instance, 'init');
  await tapToStart();
  for (let second = 0; second < 25; second++) {
    game.tapAt(780, 640);
    await game.run(1000);
  }
  expect({ enteredCalls: entered.mock.calls.length, playerName: game.sees('阮棠') }).toEqual({ enteredCalls: 1, playerName: true });
});

test('when the login has expired on the login screen, three quick taps lead to the main room', async () => {
  await openLogin('ios', 'late', 'late');
  const { send } = game.server;
  game.server.send = new GameServer().send.bind(new GameServer());
  await tapToStart();
  game.server.send = send;
  game.tap(LoginWin.Instance.btn_login);
  await game.run(100);
  await tapToStart();
  expect(game.sees('阮棠')).toBe(true);
});

test('a second login during the start needs one tap, and its player is used', async () => {
  await openLogin('android', 'late');
  const { network } = game.server;
  game.server.network = () => new Promise(() => {});
  await tapToStart();
  game.server.network = network;
  const { uuid, token, appId } = game.server.signIn('mid');
  LoginWin.loginSucceed(uuid, token, appId);
  await game.run(100);
  await tapToStart();
  expect(game.player.userId).toBe(game.server.player('mid').user.userId);
  expect(stage.child('LoginWin')).toBe(undefined);
});

test.each([{}, null, 'busy', { userId: null }])('a login answered with %j does not open the game, and a tap asks again', async data => {
  await openLogin('ios', 'late', 'late');
  game.server.network = () => JSON.stringify({ success: 1, data });
  LoginWin.doLogout();
  await game.run(400);
  expect({ loginButton: LoginWin.Instance.btn_login.visible, fastLogin: LoginWin.Instance.lbl_fast_login.visible }).toEqual({
    loginButton: true,
    fastLogin: false,
  });
});
