import { afterEach, beforeEach, expect, test } from 'vitest';
import { dramas, texts } from '../../demo/drama';
import type { Player } from '../../server/machinery/Player';
import { AskCardReviewBox } from '../../src/common/goods/AskCardReviewBox';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { AskBox } from '../../src/core/tips/AskBox';
import { FormID } from '../../src/core/ids/FormID';
import { AlertReward } from '../../src/dates/AlertReward';
import { AppointmentView } from '../../src/dates/AppointmentView';
import { ArmrestMeet } from '../../src/dates/ArmrestMeet';
import { GoToAppointment } from '../../src/dates/GoToAppointment';
import { Chapter } from '../../src/drama/Chapter';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import type { ConfigDatingDTO } from '../../src/net/answers/dates';
import { PlayerBot } from '../helpers/PlayerBot';
import { failDownloads } from '../helpers/failDownloads';
import { play, type Game } from '../play';

let game: Game;
let record: Player;
const evening = () => AppointmentView.Instance;
const list = () => GoToAppointment.Instance;
const sections = () => ArmrestMeet.Instance;

beforeEach(async () => {
  game = await play({ account: 'late' }); // this player can open three of the first hero's four dates
  record = game.server.player('late');
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
});
afterEach(() => game.end());

async function openDate(name: string): Promise<void> {
  game.open(FormID.APPOINTMENT);
  await game.run(800);
  await game.press('甜蜜约期');
  await game.press(name);
}

test('every date that he offers is written, with its name and all its sections', async () => {
  const offered: string[] = [];
  for (const personId of [1, 2, 3, 4]) {
    CommonParams.nMainPersonId = personId;
    game.open(FormID.GOTOAPPOINTMNET);
    await game.run(600);
    for (const { storyId } of list().list_polt.array as ConfigDatingDTO[]) {
      expect(texts).toHaveProperty(`goto_${personId}_${storyId}`);
      CommonParams.fy_storyID = storyId;
      game.open(FormID.ARMRESTMEET);
      await game.run(600);
      offered.push(...sections().list_item.array!.map((_, poltId) => `fuyue_${personId}_${storyId}_${poltId}`));
    }
  }
  expect(offered).toEqual(dramas.map(({ id }) => id).filter(id => id.startsWith('fuyue_')));
});

test('the way to his evenings leads from him and back to him, and leaves no picture behind', async () => {
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1500);
  const before = loader.heldPaths;
  await game.press(ChuyouHeroFoster.Instance.btn_yuehui, 3000);
  expect([evening().displayed, ChuyouHeroFoster.Instance.displayed, evening().box_spine.children.length]).toEqual([true, false, 1]);
  await game.press(evening().btn_back, 1500);
  expect([evening().displayed, ChuyouHeroFoster.Instance.displayed]).toEqual([false, true]);
  expect(loader.heldPaths.filter(path => !before.includes(path) && /yuehuijiemian|selectCG/.test(path))).toEqual([]);
});

test('when the evening can not come she is still with him', async () => {
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1500);
  failDownloads('yuehuijiemian');
  await game.press(ChuyouHeroFoster.Instance.btn_yuehui, 17_000);
  expect([evening().displayed, ChuyouHeroFoster.Instance.displayed]).toEqual([false, true]);
  await game.press(ChuyouHeroFoster.Instance.btn_back);
  expect(ChuyouHeroFoster.Instance.displayed).toBe(false);
});

test('the list stays until the picture of a date is there; when that is lost, nothing looks through the sections', async () => {
  game.open(FormID.GOTOAPPOINTMNET);
  await game.run(900);
  failDownloads('chapter/cg_');
  game.tap('半场电影');
  await game.run(1000);
  expect([sections().displayed, list().displayed]).toEqual([false, true]);
  await game.run(5000);
  expect([sections().displayed, list().displayed, sections().main.children.some(({ isSolid }) => isSolid)]).toEqual([true, false, true]);
});

test('two of the doors open when she has grown enough, and only when she comes again', async () => {
  game.player.mentalLevel = 10;
  game.open(FormID.APPOINTMENT);
  await game.run(800);
  const { img_dream, img_mld } = evening();
  expect(() => game.tap(img_dream)).toThrow(/disabled/);
  game.player.mentalLevel = 11;
  game.open(FormID.APPOINTMENT);
  expect([img_dream.disabled, img_mld.disabled]).toEqual([true, true]);
  evening().removeSelf();
  game.open(FormID.APPOINTMENT);
  await game.run(800);
  expect([img_dream.disabled, img_mld.disabled]).toEqual([false, false]);
});

test('a section that is played to its end comes back to its list with its reward, once; the whole date leaves its picture', async () => {
  const { diamond } = record.user;
  await openDate('十二公里');
  expect([list().displayed, game.sees('十二公里'), sections().list_item.cells.length]).toEqual([false, true, 2]);
  await game.press('第一节', 4000);
  expect([Chapter.Instance.displayed, CommonParams.readFuyueDrama]).toEqual([true, true]);
  const bot = new PlayerBot(game, stage);
  while (Chapter.Instance.displayed) await bot.act();
  await game.run(1500);
  expect([sections().displayed, ShowReward.Instance.displayed, CommonParams.readFuyueDrama, record.dates]).toEqual([
    true,
    true,
    false,
    ['1_3_0'],
  ]);
  expect(record.user.diamond).toBe(diamond + 40);
  ShowReward.Instance.close();
  await game.run(500);
  expect(record.cgs).not.toContain(11);

  await game.press('第二节', 4000);
  await game.press(Chapter.Instance.returnBtn, 2500); // closes the date in the middle
  expect([record.dates, record.cgs.includes(11), ShowReward.Instance.displayed]).toEqual([['1_3_0', '1_3_1'], true, true]);
  ShowReward.Instance.close();
  await game.run(500);
  await game.press('第一节', 4000);
  await game.press(Chapter.Instance.returnBtn, 2500); // reading a section again brings nothing
  expect([ShowReward.Instance.displayed, record.user.diamond]).toEqual([false, diamond + 80]);
});

test('who has lost the net at the end of a section may try again, and it counts', async () => {
  await openDate('十二公里');
  await game.press('第一节', 4000);
  let isLost = true;
  game.server.network = (next, { path }) => {
    if (isLost && path.includes('ReadState')) throw new Error('the net is gone');
    return next();
  };
  await game.press(Chapter.Instance.returnBtn, 1500);
  expect([sections().displayed, AskBox.Instance.displayed, record.dates]).toEqual([true, true, []]);
  isLost = false;
  await game.press(AskBox.Instance.btn_sure, 1500);
  expect([record.dates, ShowReward.Instance.displayed]).toEqual([['1_3_0'], true]);
});

test('what he does not know her well enough for says so, and leads to him', async () => {
  await openDate('缺一个音的琴');
  expect([sections().displayed, AskCardReviewBox.Instance.displayed]).toEqual([false, true]);
  expect(game.sees('52')).toBe(true);
  await game.press(AskCardReviewBox.Instance.list_go.getCell(0)!, 1500);
  expect([list().displayed, evening().displayed, ChuyouHeroFoster.Instance.displayed]).toEqual([false, false, true]);
  record.user.feelLinLevel = 12; // opens the first section of the second date only
  await openDate('一点四十，送你回家');
  await game.press('第二节');
  expect([AskCardReviewBox.Instance.displayed, Chapter.Instance.displayed]).toEqual([true, false]);
});

test('more dates than a page holds are turned by the arrows; a place without a picture takes no taps', async () => {
  const row = (storyId: number): ConfigDatingDTO => ({
    storyId,
    personId: 1,
    needCgId: storyId,
    needFeel: 1,
    isLock: 0,
    showRedDot: false,
  });
  const data = [...[1, 2, 3, 4].map(row), { ...row(5), needCgId: -1, null_item: 1 }];
  game.server.network = (next, { path }) => (path === 'dating/queryConfigDatingList' ? JSON.stringify({ success: 1, data }) : next());
  game.open(FormID.GOTOAPPOINTMNET);
  await game.run(900);
  const { list_left, list_right, list_polt } = list();
  expect([list_left.visible, list_right.visible]).toEqual([false, true]);
  await game.press(list_right);
  expect([list_left.visible, list_right.visible, list_polt.cells.length]).toEqual([true, false, 1]);
  await game.press(list_polt.getCell(4)!);
  expect([sections().displayed, AskCardReviewBox.Instance.displayed]).toEqual([false, false]);
  await game.press(list_left);
  expect(list_polt.cells.length).toBe(4);
});

test('who has gone back before the sections come is not pulled out of the list, and still sees what she has earned', async () => {
  record.dates = ['1_1_0'];
  let answer = () => {};
  game.server.network = async (next, { path }) => {
    if (path === 'dating/queryUserDatingDetail') await new Promise<void>(come => (answer = come));
    return next();
  };
  await openDate('半场电影');
  await game.press(sections().btn_back);
  answer();
  await game.run(900);
  expect([list().displayed, sections().displayed, ShowReward.Instance.displayed]).toEqual([true, false, true]);
});

test('the list of what a date brings fits its rows, and says what each thing is', async () => {
  const rows = (count: number) => Array.from({ length: count }, (_, poltId) => ({ poltId, rewardPlotType: 9, rewardPlotNum: 10 }));
  const { img_alert, gift_left_tip, lbl_close } = AlertReward.Instance;
  for (const [count, y, height] of [
    [3, 148, 425],
    [4, 48, 626],
    [0, 48, 626], // back to the beginning
  ] as const) {
    AlertReward.Instance.showBox(rows(count));
    await game.run(500);
    expect([img_alert.y, img_alert.height]).toEqual([y, height]);
  }
  AlertReward.Instance.showBox(rows(2));
  await game.run(500);
  await game.press('第二节', 800);
  expect([gift_left_tip.alpha, game.sees('星钻')]).toEqual([1, true]);
  await game.run(1200);
  expect(gift_left_tip.alpha).toBe(0);
  game.tapAt(200, 680);
  await game.run(300);
  expect(lbl_close.displayed).toBe(false);
});
