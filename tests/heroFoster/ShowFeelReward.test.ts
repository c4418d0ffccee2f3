import { afterEach, beforeEach, expect, test } from 'vitest';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import type { BoxFeelLvItem } from '../../src/heroFoster/BoxFeelLvItem';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { ShowFeelReward } from '../../src/heroFoster/ShowFeelReward';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

let game: Game;
const list = () => ShowFeelReward.Instance;
const rows = () => list().panel_reward.children as readonly BoxFeelLvItem[];
const stateOf = (row: BoxFeelLvItem) => /type_(\d)/.exec(row.img_reward_type.skin)![1];
const calls = () => ChuyouHeroFoster.Instance.img_fell_lev.child('red_point')!.visible;

/** A player whose affection with the first hero is at 10 points, level 3. */
beforeEach(async () => {
  game = await play({ account: 'late' });
  Object.assign(game.server.player('late').user, { feelLin: 10, feelLinLevel: 3 });
  game.open(FormID.MAINR_ROOM);
  await game.run(800);
  MainRoom.Instance.showChuyouHandler();
  await game.run(1500);
});

afterEach(() => game.end());

test('the reward of a level is paid once, and the red dot disappears with the last reward', async () => {
  const { diamond } = game.player;
  expect(calls()).toBe(true);
  await game.press(ChuyouHeroFoster.Instance.img_fell_lev, 400);
  for (const text of ['当前好感', 'Lv.3', '2/3', '甜蜜约期']) expect(game.sees(text)).toBe(true);
  expect(rows().slice(0, 3).map(stateOf)).toEqual(['2', '2', '0']);
  game.tap(rows()[2]!.img_reward_type);
  await game.press(rows()[0]!.img_reward_type, 900);
  expect(game.sees('14')).toBe(true);
  await game.press(ShowReward.Instance.lbl_mask, 300);
  expect({ stateOf: stateOf(rows()[0]!), calls: calls(), diamond: game.player.diamond }).toEqual({
    stateOf: '1',
    calls: true,
    diamond: diamond + 14,
  });
  game.tap(rows()[0]!.img_reward_type);
  await game.press(rows()[1]!.img_reward_type, 900);
  await game.press(ShowReward.Instance.lbl_mask, 300);
  expect({ calls: calls(), shown: game.player.diamond, owned: game.server.player('late').user.diamond }).toEqual({
    calls: false,
    shown: diamond + 30,
    owned: diamond + 30,
  });
  game.tapAt(700, 400);
  expect(list().displayed).toBe(false);
});

test('rewards whose answers were lost are shown one after another when the list opens again', async () => {
  game.open(FormID.SHOWFEELREWARD);
  await game.run(400);
  for (const { img_reward_type } of rows().slice(0, 2)) {
    loseNextAnswer(game, 'goodfeel/getRewardState', { fails: true });
    await game.press(img_reward_type, 900);
  }
  list().exitForm();
  game.open(FormID.SHOWFEELREWARD);
  await game.run(900);
  expect(rows().slice(0, 3).map(stateOf)).toEqual(['1', '1', '0']);
  for (const diamonds of [14, 16]) {
    expect(ShowReward.Instance.list_reward.array).toContainEqual(expect.objectContaining({ num: diamonds }));
    await game.press(ShowReward.Instance.lbl_mask, 900);
  }
  expect(ShowReward.Instance.displayed).toBe(false);
});

test('the rewards of one hero are never shown for another', async () => {
  game.open(FormID.SHOWFEELREWARD);
  await game.run(400);
  expect(rows()).not.toHaveLength(0);
  list().exitForm();
  CommonParams.nMainPersonId = 2;
  game.server.network = () => {
    throw new Error('cut');
  };
  game.open(FormID.SHOWFEELREWARD);
  await game.run(400);
  expect([list().lbl_alert_level.text, rows().length]).toEqual(['Lv.35', 0]);
});
