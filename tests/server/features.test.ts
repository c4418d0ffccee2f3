import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import type { Feature } from '../../server/machinery/Feature';
import { features, gather } from '../../server/machinery/features';
import { GameServer } from '../../server/machinery/GameServer';
import { HelpID } from '../../src/core/ids/HelpID';
import { MissionType } from '../../src/core/ids/MissionType';
import { calls } from '../../src/net/catalogue';
import { ask, logIn, read, request } from './ask';

const files = import.meta.glob<{ feature: Feature }>(['../../server/features/*.ts', '!../../server/features/cat.ts']);
const file = (feature: Feature) => async () => ({ feature });
const feedsCat = file({ routes: { 'cat/doFeedCat': () => ({ result: true, addMoodNum: 3 }) } });
const feeding = { userId: 0, goodsCategory: 1, num: 1 };

test('every feature can be loaded', () => expect(features.broken).toEqual([]));

test('the server answers every call of the game', () => {
  const neverMade = [
    'presentShop/buyNewerGood',
    'dating/updateUserDatingSecretReadState',
    'accompany/queryUserPersonMessageInfo',
    'accompany/readPersonMessage',
  ];
  const unanswered = Object.values(calls).flatMap(({ path }) => (features.routes.has(path) ? [] : [path]));
  expect(unanswered).toEqual(neverMade);
});

test('a broken feature fails only its own calls, and both log and refusal name it', async () => {
  const log = vi.fn<(line: string) => void>();
  const halfWritten = () => Promise.reject(new SyntaxError('Unexpected end of file'));
  const server = new GameServer({ log, features: await gather({ ...files, 'cat.ts': halfWritten, 'shop.ts': async () => ({}) as never }) });
  expect(log).toHaveBeenCalledWith("cat.ts can't be read: SyntaxError: Unexpected end of file");
  expect(log).toHaveBeenCalledWith("shop.ts can't be read: Error: it exports no feature");
  expect(ask(server, 'tip/queryNoticeRecord', { userId: 0 })).not.toEqual([]);
  expect(read(server.call(request('cat/doFeedCat', feeding)))).toMatchObject({
    errorCode: 'S0501',
    errorMSG: expect.stringContaining('cat.ts'),
  });
});

test('a call that two features answer is an error with both names', async () => {
  await expect(gather({ 'cat.ts': feedsCat, 'missions.ts': feedsCat })).rejects.toThrow('cat.ts and missions.ts both have "cat/doFeedCat"');
});

test('an older player gets the start data of a new feature, and keeps everything else', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'players-'));
  const file = join(folder, 'players.json');
  const before = new GameServer({ file });
  const { userId } = logIn(before, 'late');
  ask(before, 'info/editHeadId', { userId, headId: 3 });
  const gifts = async () => ({ feature: { goods: { new: {}, mid: {}, late: { 159999: 5 } } } });
  const after = new GameServer({ file, features: await gather({ ...files, 'gifts.ts': gifts }) });
  expect({ goods: after.player('late').goods[159999], headId: after.player('late').user.headId }).toEqual({ goods: 5, headId: 3 });
  rmSync(folder, { recursive: true });
});

test('the bag contains the gifts of all grades, without used-up ones', () => {
  const server = new GameServer();
  const { userId } = logIn(server, 'late');
  server.player('late').goods[150001] = 0;
  const gifts = ask(server, 'goods/queryUserGoodsByType', { userId, goodType: 15 });
  expect(new Set(gifts.map(row => row.goodType))).toEqual(new Set([15, 20, 25, 26]));
  expect(gifts.some(row => row.goodId === 150001)).toBe(false);
});

test('a red dot shows as its feature says, and so does the dot of the button that leads there', () => {
  const server = new GameServer();
  server.guest.goods[150001] = 2;
  ask(server, 'present/givePresent', { userId: 0, goodId: 150001, presentCount: 1, personId: 3 });
  const { redDotInteractDTOList } = ask(server, 'redDot/queryInteractRedDot', { userId: 0 });
  expect(redDotInteractDTOList.map(dots => dots.showGiveGiftRedDot)).toEqual([true, true, false, true]);
  const dots = ask(server, 'redDot/queryMainRedDot', { userId: 0, personId: 1 });
  expect(dots).toMatchObject({ showInteractRedDot: true, showDelegateRedDot: false });
});

test('events of the platform change the named player', async () => {
  const videos = file({ platform: { videoSeen: ({ adId }, { user }) => (user.diamond += Number(adId)) } });
  const server = new GameServer({ features: await gather({ ...files, 'videos.ts': videos }) });
  for (const account of ['mei', 'lan']) server.signIn(account);
  server.tell('videoSeen', { uuid: 'mei', adId: '7' });
  expect({ mei: server.player('mei').user.diamond, lan: server.player('lan').user.diamond }).toEqual({ mei: 7, lan: 0 });
  expect(() => server.tell('unheard of', {})).toThrow('no feature hears of unheard of');
});

test('missions need no more reading than there are stories, and the last section still brings a reward', () => {
  const server = new GameServer();
  const { userId } = logIn(server, 'late');
  const record = server.player('late');
  const kinds: readonly number[] = [MissionType.READ_POLT, MissionType.READ_BRANCH_POLT];
  const missions = () =>
    ask(server, 'active/queryUserActiveMissionList', { userId }).userMissionRecordDTO.userActiveMissionRecordDTOS.flatMap(
      ({ missionType, missionId, canReward }) => (kinds.includes(missionType) ? [{ missionId, canReward }] : []),
    );
  expect(missions()).toEqual([{ missionId: 201, canReward: 0 }]); // the player has read the main story, but not the stories of the heroes
  record.branches = [70, 70, 70, 70];
  expect(missions()).toEqual([]);
  expect(read(server.call(request('active/updateUserActiveMission', { userId, missionId: 101 }))).data).toMatchObject({ result: false });

  record.plot.stars.splice(-1);
  const lastSection = record.user.plotId;
  expect(missions()).toEqual([{ missionId: 101, canReward: 0 }]);
  ask(server, 'plot/markRead', { userId, chapterId: 5, plotId: lastSection, chooseId: '' });
  expect(missions()).toEqual([{ missionId: 101, canReward: 1 }]);
  expect(ask(server, 'active/updateUserActiveMission', { userId, missionId: 101 })).toMatchObject({ result: true, canReward: 2 });
});

test('a prepared player has the achievements of the stories read so far', () => {
  const server = new GameServer();
  const { userId } = logIn(server, 'late');
  const rows = ask(server, 'achievement/queryUserAchievementByType', { userId, achievementType: 1 });
  const readSections = rows.find(({ achiCategory }) => achiCategory === MissionType.READ_BRANCH_POLT)!.hasNum;
  expect(readSections).toBe(server.player('late').branches.reduce((sum, sections) => sum + sections));
});

test('three chats a day raise affection, and the next ones tomorrow', () => {
  let now = new Date(2030, 4, 15, 12).getTime();
  const server = new GameServer({ clock: () => now });
  const talk = () => {
    ask(server, 'topic/queryGossipId', { userId: 0, personId: 2 });
    return ask(server, 'topic/addGossipGoodFeel', { userId: 0, personId: 2 }).addGoodFeelNum;
  };
  expect([talk(), talk(), talk(), talk()]).toEqual([3, 3, 3, 0]);
  now += 24 * 60 * 60 * 1000;
  expect(talk()).toBe(3);
});

test('an unknown hero returns no gift', () => {
  const server = new GameServer();
  const { userId } = logIn(server, 'late');
  expect(() => ask(server, 'present/rewardPresent', { userId, personId: 0 })).toThrow('1000008');
});

test('in the tutorial the first of several golden gifts always succeeds', () => {
  const server = new GameServer();
  const record = server.guest;
  Object.assign(record.goods, { 200001: 9, 200003: 9 });
  const golden = { userId: 0, goodId: 260001, presentTickets: '', num: 2, helpID: HelpID.compound_gift };
  const { reward } = ask(server, 'goods/doSyntheticRareGifts', golden);
  expect(reward.reduce((sum, { num }) => sum + num, 0)).toBe(9);
  expect(reward[0]!.id).toBe(260001);
  expect(record.goods[260001]).toBeLessThan(5);
});

test('limited offers cost whole tenths of their old prices, as the client rounds the discount down', () => {
  const server = new GameServer();
  const { userId } = logIn(server, 'late');
  Object.assign(server.player('late').offered, { 1004: 0, 1005: 0 }); // the other three are there from the start
  const offers = ask(server, 'presentBag/queryDeadLineBag', { userId, goodType: 0 });
  expect(offers.map(({ rmb, discountRmb }) => (10 * discountRmb) / rmb)).toEqual([4, 3, 3, 5, 8]);
});
