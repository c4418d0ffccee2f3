import { afterEach, beforeEach, expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { playVideo } from '../../src/common/playVideo';
import { CommonParams } from '../../src/core/CommonParams';
import { AdVideoType } from '../../src/core/ids/AdVideoType';
import { FormID } from '../../src/core/ids/FormID';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { LoginWin } from '../../src/windows/LoginWin';
import { connectPhone } from '../helpers/connectPhone';
import { flushPromises } from '../helpers/memoryFolder';
import { play, type Game } from '../play';

let game: Game;
const cut = () => Promise.reject(new Error('cut'));

beforeEach(async () => {
  game = await play({ account: 'late' });
  connectPhone(game, { playVideo: async () => true });
});

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

test('a watched video brings diamonds', async () => {
  const { diamond } = game.player;
  playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
  await game.run(500);
  expect({ reward: game.sees('20'), diamond: game.player.diamond }).toEqual({ reward: true, diamond: diamond + 20 });
});

test.each([
  ['a lost call', cut],
  ['an expired login', () => refuse('2500003', 'expired')],
])('%s does not lose the reward of a video', async (_, failure) => {
  const { diamond } = game.player;
  const { network } = game.server;
  game.server.network = (next, { path }) => {
    if (path !== 'ad/queryUserAdFinished') return next();
    game.server.network = network;
    return failure();
  };
  playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
  await game.run(4000);
  expect({ reward: game.sees('20'), diamond: game.player.diamond }).toEqual({ reward: true, diamond: diamond + 20 });
});

test('videos of two kinds that end on a cut line bring their own rewards when it is back', async () => {
  game.server.player('late').chimes[0] = { left: 0, restsUntil: Date.now() + 60_000 };
  const { diamond } = game.player;
  const { network } = game.server;
  game.server.network = cut;
  playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
  await game.run(100);
  playVideo(AdVideoType.TOUCH_SPEED, 'showADByFreeTouch', 1);
  await game.run(100);
  game.server.network = network;
  await game.run(2000);
  const chimeRests = game.server.player('late').chimes[0]!.restsUntil > Date.now();
  expect({ reward: game.sees('20'), diamond: game.player.diamond, chimeRests }).toEqual({
    reward: true,
    diamond: diamond + 20,
    chimeRests: false,
  });
});

test('after a video whose reward got lost on the way, the purse is right, and the next video brings its own reward', async () => {
  const { diamond } = game.player;
  const { network } = game.server;
  game.server.network = (next, request) => {
    const answer = next();
    return request.path === 'ad/queryUserAdFinished' ? cut() : answer;
  };
  playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
  await game.run(10_200);
  expect({ message: game.sees('网络请求超时！'), diamond: game.player.diamond }).toEqual({ message: true, diamond: diamond + 20 });
  game.server.network = network;
  playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
  await game.run(500);
  expect({ reward: game.sees('20'), diamond: game.player.diamond }).toEqual({ reward: true, diamond: diamond + 40 });
});

test('a reward that arrives after the message still reaches the purse', async () => {
  const { diamond } = game.player;
  const { network } = game.server;
  game.server.network = (next, request) => (request.path === 'ad/queryUserAdFinished' ? new Promise(() => {}) : network(next, request));
  playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
  await game.run(11_000);
  expect({ message: game.sees('网络请求超时！'), diamond: game.player.diamond }).toEqual({ message: true, diamond });
  game.server.network = network;
  await game.run(5000);
  expect(game.player.diamond).toBe(diamond + 20);
});

test('a video wakes the chime of the current hero', async () => {
  game.server.player('late').chimes[0] = { left: 0, restsUntil: Date.now() + 60_000 };
  CommonParams.nMainPersonId = 1;
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1000);
  playVideo(AdVideoType.TOUCH_SPEED, 'showADByFreeTouch', 1);
  await game.run(500);
  expect({ message: game.sees('风铃醒了'), chimesLeft: game.server.player('late').chimes[0]!.left }).toEqual({
    message: true,
    chimesLeft: 3,
  });
});

test('a video that is confirmed when the player has chosen another hero does not wake his chime', async () => {
  const { chimes } = game.server.player('late');
  for (const hero of [0, 1]) chimes[hero] = { left: 0, restsUntil: Date.now() + 600_000 };
  CommonParams.nMainPersonId = 1;
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1000);
  const { network } = game.server;
  game.server.network = (next, { path }) => (path === 'ad/queryUserAdFinished' ? Promise.reject(new Error('cut')) : next());
  playVideo(AdVideoType.TOUCH_SPEED, 'showADByFreeTouch', 1);
  await game.run(500);
  const { btn_change_role, persion_1, persion_2, text_touch_num } = ChuyouHeroFoster.Instance;
  await game.press(btn_change_role);
  await game.press(persion_2, 2500);
  game.server.network = network;
  await game.run(1500);
  expect({ message: game.sees('风铃醒了'), isAwake: text_touch_num.visible }).toEqual({ message: false, isAwake: false });
  await game.press(btn_change_role);
  await game.press(persion_1, 2500);
  expect(text_touch_num.visible).toBe(true);
});

test('a video that the server does not confirm ends with a message after ten seconds, and the next one counts', async () => {
  CommonParams.Ad_video_type = AdVideoType.FREE_DIAMOND;
  const { diamond } = game.player;
  let asked = 0;
  game.server.network = async next => {
    asked++;
    await flushPromises(); // the game sends the next call as soon as an answer arrives
    return next();
  };
  LoginWin.advice();
  await game.run(9900);
  expect(game.sees('网络请求超时！')).toBe(false);
  await game.run(200);
  expect(game.sees('网络请求超时！')).toBe(true);
  const before = asked;
  await game.run(1000);
  expect(asked).toBe(before);
  game.server.tell('videoWatched', { uuid: 'late', adId: '1' });
  LoginWin.advice();
  await game.run(500);
  expect(game.player.diamond).toBe(diamond + 20);
});
