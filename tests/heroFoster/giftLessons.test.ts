import { beforeEach, expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { Help } from '../../src/common/guide/Help';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { MissionType } from '../../src/core/ids/MissionType';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { GiftBoxNew } from '../../src/heroFoster/GiftBoxNew';
import { play, type Game } from '../play';

let game: Game;
beforeEach(async () => {
  game = await play({ account: 'mid' });
  // The hero has no return gift today.
  game.server.network = (next, { path }) => (path === 'present/rewardPresent' ? JSON.stringify({ success: 1, data: null }) : next());
});

const record = () => game.server.player('mid');
const help = () => Help.Instance;
/** Taps where the finger of the guide points. */
async function follow(ms = 1500): Promise<void> {
  const { x, y } = help().img_mouse;
  game.tapAt(x, y);
  await game.run(ms);
}
async function meetHim(): Promise<void> {
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(2000);
}

test('a player without gifts gets the materials from the guide, and the first golden gift always succeeds', async () => {
  record().goods = {};
  await meetHim();
  expect(CommonParams.helpId).toBe(HelpID.compound_gift);
  for (let i = 0; i < 3; i++) await follow(); // the gift box, the compounding tab, a bouquet
  await follow(5000); // compounds the bouquet
  await game.press(ShowReward.Instance.lbl_mask, 1500);
  for (let i = 0; i < 3; i++) await follow(); // the tab for golden gifts, a ring, the place for tickets
  expect(GiftBoxNew.Instance.level_gailv.text).toBe('100%');
  await follow(5000);
  expect(game.sees('月光戒指')).toBe(true);
  await game.press(ShowReward.Instance.lbl_mask, 1500);
  await follow(); // returns to the player's gifts
  await follow(); // closes the gift box
  expect({
    ring: record().goods[260001],
    giftBox: GiftBoxNew.Instance.displayed,
    heroScreen: FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER)?.displayed,
  }).toEqual({ ring: 1, giftBox: false, heroScreen: true });
});

test('the success rate is the true one as soon as the guide is skipped', async () => {
  await meetHim();
  for (let i = 0; i < 3; i++) await follow(); // the gift box, the compounding tab, a bouquet
  await follow(5000); // compounds the bouquet
  await game.press(ShowReward.Instance.lbl_mask, 1500);
  for (let i = 0; i < 2; i++) await follow(); // the tab for golden gifts, a ring
  const { level_gailv } = GiftBoxNew.Instance;
  const during = level_gailv.text;
  await game.run(3000);
  game.tap(help().img_skip);
  expect({ during, after: level_gailv.text }).toEqual({ during: '100%', after: '10%' });
  GiftBoxNew.Instance.removeSelf();
  level_gailv.text = '';
  help().event('undisplay');
  expect(level_gailv.text).toBe(''); // a closed gift box no longer listens to the guide
});

test('the guide ends when the server refuses to make its gift', async () => {
  await meetHim();
  for (let i = 0; i < 3; i++) await follow(); // the gift box, the compounding tab, a bouquet
  game.server.network = (next, { path }) => (path === 'goods/doSyntheticRareGifts' ? refuse('1500002', 'a test') : next());
  await follow(5000); // compounds the bouquet
  await game.press(GiftBoxNew.Instance.btn_back, 1000);
  game.tapAt(100, 500); // beside the gift box
  await game.run(1500);
  expect({ giftBox: GiftBoxNew.Instance.displayed, help: help().displayed, helpId: CommonParams.helpId }).toEqual({
    giftBox: false,
    help: false,
    helpId: -1,
  });
});

test('the hero takes the gift of the guide, also beyond the daily limit', async () => {
  CommonParams.Help_finish_list = [`${HelpID.compound_gift}`];
  record().goods = { 150006: 1 };
  record().counts[`${MissionType.SEND_GIFT} with 1`] = { ever: 10, day: 0, today: 0, week: 0, thisWeek: 0 };
  await meetHim();
  Help.queryHelpFinish(HelpID.new_branch_polt);
  help().guideStep = 6;
  help().nextStep(HelpID.new_branch_polt);
  await game.run(1500);
  for (let i = 0; i < 3; i++) await follow(); // the gift box, the cake, "for him"
  expect(record().goods[150006]).toBe(0);
  await follow(); // closes the hint about the daily limit
  expect({ giftCount: game.sees('今日送礼个数：1/10'), help: help().visible }).toEqual({ giftCount: true, help: false });
});

test('a player without gifts gets one from the first affection reward, just before the guide needs it', async () => {
  CommonParams.Help_finish_list = [`${HelpID.compound_gift}`];
  record().goods = {};
  await meetHim();
  Help.queryHelpFinish(HelpID.new_branch_polt);
  help().guideStep = 4;
  help().nextStep(HelpID.new_branch_polt);
  await game.run(1500);
  await follow(); // opens the rewards for affection
  await follow(); // claims the first reward
  await game.press(ShowReward.Instance.lbl_mask);
  game.tapAt(100, 600); // beside the list
  await game.run(1500);
  for (let i = 0; i < 3; i++) await follow(); // the gift box, the present, "for him"
  expect(record().counts[`${MissionType.SEND_GIFT} with 1`]?.ever).toBe(1);
});
