import { afterEach, beforeEach, expect, test } from 'vitest';
import { monologues } from '../../demo/drama';
import type { Player } from '../../server/machinery/Player';
import { AskCardReviewBox } from '../../src/common/goods/AskCardReviewBox';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { Dreamland } from '../../src/dates/Dreamland';
import { Dreamland_Polt } from '../../src/dates/Dreamland_Polt';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import type { ConfigDatingDreamDTO } from '../../src/net/answers/dates';
import { AndroidHandles } from '../../src/start/AndroidHandles';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

let game: Game;
let record: Player;
const list = () => Dreamland.Instance;
const player = () => Dreamland_Polt.Instance;
const seen = () => ({ time: player().lbl_time.text, bar: Math.round(player().img_pro_main.height) });
/** The fully visible caption. */
const caption = () => [player().subtitle, player().subtitle_ex].find(({ alpha }) => alpha === 1)?.text;

beforeEach(async () => {
  game = await play({ account: 'late' }); // the fifth dream of the first hero is locked
  record = game.server.player('late');
  game.open(FormID.DREAMLAND);
  await game.run(800);
});
afterEach(() => game.end());

/** Opens a dream with captions of the test's own, which last the given milliseconds. */
async function begin(times = [4000, 10_000, 10_000]): Promise<void> {
  const { read } = files.machine;
  const info = times.map((time, i) => ({ txt: '一二三'[i], time }));
  files.machine.read = (path, options) =>
    path.includes('captions_') ? Promise.resolve(new TextEncoder().encode(JSON.stringify({ info })).buffer) : read(path, options);
  game.tap('关灯以后');
  while (!player().displayed) await game.run(20);
  files.machine.read = read;
}

test('every dream has its captions and texts', async () => {
  const offered: string[] = [];
  for (const personId of [1, 2, 3, 4]) {
    CommonParams.nMainPersonId = personId;
    game.open(FormID.DREAMLAND);
    await game.run(600);
    offered.push(...(list().list_dream.array as ConfigDatingDreamDTO[]).map(({ dreamId }) => `dream_${personId}_${dreamId}`));
  }
  expect(offered).toEqual(monologues.map(({ id }) => id).filter(id => id.startsWith('dream_')));
});

test('the list ends at the lower edge of the stage, even where the layout is scaled down, and has no gap at its end', () => {
  const { list_dream } = list();
  const { scrollBar } = list_dream;
  scrollBar.value = scrollBar.max;
  const edges = [1280, 1560].map(width => {
    stage.size(width, 720);
    return [Math.round(list_dream.localToGlobal({ x: 0, y: list_dream.height }).y), Math.max(0, scrollBar.value - scrollBar.max)];
  });
  expect(edges).toEqual([
    [720, 0],
    [720, 0],
  ]);
});

test('captions, progress bar and clock follow the voice; the reward comes at the end', async () => {
  await begin();
  expect({ inDrama: CommonParams.inDrama, canLeave: list().displayed || player().btn_jump.visible, time: seen().time }).toEqual({
    inDrama: true,
    canLeave: true,
    time: '00:00',
  });
  await game.run(3900);
  expect([caption(), seen()]).toEqual(['一', { time: '00:22', bar: 89 }]);
  await game.run(500);
  expect(caption()).toBe('二');
  await game.run(19_400); // 23.8 seconds after the start
  expect({ caption: caption(), time: seen().time, claim: record.claims['dream 1_1'] }).toEqual({
    caption: '三',
    time: '00:02',
    claim: undefined,
  });
  await game.run(900);
  expect({ seen: seen(), claims: record.claims['dream 1_1'], rewards: ShowReward.Instance.displayed }).toEqual({
    seen: { time: '00:01', bar: 541 },
    claims: 0,
    rewards: true,
  });
  await game.run(1000);
  expect({ time: seen().time, caption: caption(), player: player().displayed }).toEqual({ time: '00:00', caption: '三', player: true });
});

test.each([
  ['words that end within a second bring her reward with the next one', [1500], true],
  ['without words there is no end to wait for', [], false],
])('%s', async (_what, times, isRewarded) => {
  await begin(times);
  await game.run(1800);
  expect(ShowReward.Instance.displayed).toBe(false);
  await game.run(700);
  expect(ShowReward.Instance.displayed).toBe(isRewarded);
});

test('a pause stops everything, also when the app was in the background, and a tap continues', async () => {
  await begin();
  await game.run(3000);
  const before = seen();
  for (const [stop, go] of [
    [() => game.tap(player().lbl_pause), () => game.tap(player().lbl_pause)],
    [AndroidHandles.onPause, AndroidHandles.onResume],
    [() => game.tap(player().lbl_pause), AndroidHandles.onResume],
  ] as const) {
    stop();
    await game.run(10_000);
    expect({ seen: seen(), caption: caption(), playButton: player().img_play.visible, isGrey: player().img_grey.visible }).toEqual({
      seen: before,
      caption: '一',
      playButton: true,
      isGrey: true,
    });
    go();
    expect({ clockScale: clock.scale, pauseButton: player().img_pause.visible }).toEqual({ clockScale: 1, pauseButton: true });
  }
  await game.run(1500);
  expect([caption(), seen().time]).toEqual(['二', '00:21']);
});

test('skipping brings the reward at once, also during a pause; the voice stops and the screen stays', async () => {
  await begin();
  await game.run(2000);
  game.tap(player().lbl_pause);
  await game.press(player().btn_jump, 1000);
  expect({
    clockScale: clock.scale,
    seen: seen(),
    subtitle: player().subtitle.text,
    pauseLabel: player().lbl_pause.visible,
    isGrey: player().img_grey.visible,
  }).toEqual({ clockScale: 1, seen: { time: '00:00', bar: 541 }, subtitle: '', pauseLabel: false, isGrey: false });
  expect({ rewards: ShowReward.Instance.displayed, claims: record.claims['dream 1_1'] }).toEqual({ rewards: true, claims: 0 });
  await game.run(30_000);
  expect(seen()).toEqual({ time: '00:00', bar: 541 });
});

test('a failed claim can be repeated by skipping; without a reward there is nothing to skip', async () => {
  let isAway = true;
  game.server.network = (next, { path }) =>
    isAway && path.includes('DreamRewardState') ? JSON.stringify({ success: 1, data: { result: false } }) : next();
  await begin();
  await game.run(300);
  await game.press(player().btn_jump, 1000);
  expect(ShowReward.Instance.displayed).toBe(false);
  isAway = false;
  await game.press(player().btn_jump, 1000);
  expect(ShowReward.Instance.displayed).toBe(true);
  ShowReward.Instance.close();
  await game.run(500);
  await game.press(player().btn_back, 1000);
  await begin();
  expect(player().btn_jump.visible).toBe(false);
});

test('a reward whose answer was lost is shown when the player comes back to the list, once', async () => {
  const { network } = game.server;
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path.includes('DreamRewardState')) throw new Error('cut');
    return answer;
  };
  await begin();
  await game.run(300);
  await game.press(player().btn_jump, 1000);
  expect({ claims: record.claims['dream 1_1'], rewards: ShowReward.Instance.displayed, message: game.sees('网络好像迷路了') }).toEqual({
    claims: 0,
    rewards: false,
    message: true,
  });
  game.server.network = network;
  await game.press(player().btn_back, 1000);
  expect(ShowReward.Instance.displayed).toBe(true);
  await game.press(ShowReward.Instance.lbl_mask);
  game.open(FormID.DREAMLAND);
  await game.run(1000);
  expect(ShowReward.Instance.displayed).toBe(false);
});

test('a reward whose answer was lost is shown although the claim of another dream has failed since', async () => {
  const { network } = game.server;
  loseNextAnswer(game, 'dating/updateUserDatingDreamRewardState', { fails: true });
  for (const dream of ['关灯以后', '厚的那条毯子']) {
    await game.press(dream, 3000);
    await game.press(player().btn_jump);
    game.server.network = (next, request) =>
      request.path.includes('DreamRewardState') ? Promise.reject(new Error('cut')) : network(next, request);
    await game.press(player().btn_back, 3000);
  }
  game.server.network = network;
  game.open(FormID.DREAMLAND);
  await game.run(1000);
  expect(ShowReward.Instance.displayed).toBe(true);
});

test('the back button leads to the list, also during a pause, and removes everything', async () => {
  const before = loader.heldPaths;
  await begin();
  await game.run(1000);
  game.tap(player().lbl_pause);
  await game.press(player().btn_back, 1500);
  expect({ player: player().displayed, list: list().displayed, clockScale: clock.scale, inDrama: CommonParams.inDrama }).toEqual({
    player: false,
    list: true,
    clockScale: 1,
    inDrama: false,
  });
  expect(loader.heldPaths.filter(path => !before.includes(path) && /dream_land|dream_voice|captions|dreamLand_polt/.test(path))).toEqual(
    [],
  );
});

test('a locked dream says what it needs', async () => {
  list().list_dream.scrollTo(4);
  await game.run(200);
  await game.press(list().list_dream.getCell(4)!, 600);
  expect({ hint: AskCardReviewBox.Instance.displayed, price: game.sees('55') }).toEqual({ hint: true, price: true });
});

test('without captions the voice still plays, and can be skipped', async () => {
  const dream = (list().list_dream.array as ConfigDatingDreamDTO[])[0]!;
  game.open(FormID.DREAMLAND_POLT, 'there/is/none.json', dream);
  await game.run(2500);
  expect({ seen: seen(), skipButton: player().btn_jump.visible }).toEqual({ seen: { time: '00:00', bar: 1 }, skipButton: true });
  await game.press(player().btn_jump, 1000);
  expect(ShowReward.Instance.displayed).toBe(true);
});
