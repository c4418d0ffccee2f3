import { afterEach, beforeEach, expect, test } from 'vitest';
import { dramas, texts } from '../../demo/drama';
import type { Player } from '../../server/machinery/Player';
import { refuse } from '../../server/machinery/refuse';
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
import { delayAnswer } from '../helpers/delayAnswer';
import { delayDownloads } from '../helpers/delayDownloads';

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

test('every offered date has its name and all its sections', async () => {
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

test('the evening opens from the hero and leads back to him, and its picture is released', async () => {
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1500);
  const before = loader.heldPaths;
  await game.press(ChuyouHeroFoster.Instance.btn_yuehui, 3000);
  expect({ evening: evening().displayed, hero: ChuyouHeroFoster.Instance.displayed, figures: evening().box_spine.children.length }).toEqual(
    { evening: true, hero: false, figures: 1 },
  );
  await game.press(evening().btn_back, 1500);
  expect({ evening: evening().displayed, hero: ChuyouHeroFoster.Instance.displayed }).toEqual({ evening: false, hero: true });
  expect(loader.heldPaths.filter(path => !before.includes(path) && /yuehuijiemian|selectCG/.test(path))).toEqual([]);
});

test('the music goes on from the evening back to the hero, also while his screen is loading', async () => {
  game.open(FormID.APPOINTMENT);
  await game.run(1500);
  const { haoganSound } = CommonParams;
  const arrive = delayDownloads('');
  await game.press(evening().btn_back, 1000);
  arrive();
  await game.run(1500);
  expect(ChuyouHeroFoster.Instance.displayed).toBe(true);
  expect([haoganSound?.isStopped, CommonParams.haoganSound === haoganSound]).toEqual([false, true]);
});

test("when the evening can't be loaded, the hero's screen stays open", async () => {
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1500);
  failDownloads('yuehuijiemian');
  await game.press(ChuyouHeroFoster.Instance.btn_yuehui, 17_000);
  expect({ evening: evening().displayed, hero: ChuyouHeroFoster.Instance.displayed }).toEqual({ evening: false, hero: true });
  await game.press(ChuyouHeroFoster.Instance.btn_back);
  expect(ChuyouHeroFoster.Instance.displayed).toBe(false);
});

test('the list stays until the picture of a date is loaded; without the picture the sections keep a background', async () => {
  game.open(FormID.GOTOAPPOINTMNET);
  await game.run(900);
  failDownloads('chapter/cg_');
  await game.press('半场电影', 1000);
  expect({ sections: sections().displayed, list: list().displayed }).toEqual({ sections: false, list: true });
  await game.run(5000);
  expect({
    sections: sections().displayed,
    list: list().displayed,
    isMasked: sections().main.children.some(({ isSolid }) => isSolid),
  }).toEqual({ sections: true, list: false, isMasked: true });
});

test("two entries are unlocked by the player's level, and only when the screen opens again", async () => {
  game.player.mentalLevel = 10;
  game.open(FormID.APPOINTMENT);
  await game.run(800);
  const { img_dream, img_mld } = evening();
  expect(() => game.tap(img_dream)).toThrow(/disabled/);
  game.player.mentalLevel = 11;
  game.open(FormID.APPOINTMENT);
  expect({ dreamDisabled: img_dream.disabled, diaryDisabled: img_mld.disabled }).toEqual({ dreamDisabled: true, diaryDisabled: true });
  evening().removeSelf();
  game.open(FormID.APPOINTMENT);
  await game.run(800);
  expect({ dreamDisabled: img_dream.disabled, diaryDisabled: img_mld.disabled }).toEqual({ dreamDisabled: false, diaryDisabled: false });
});

test('a section played to its end brings its reward once; the whole date brings its picture', async () => {
  const { diamond } = record.user;
  await openDate('十二公里');
  expect({ list: list().displayed, dateName: game.sees('十二公里'), sections: sections().list_item.cells.length }).toEqual({
    list: false,
    dateName: true,
    sections: 2,
  });
  await game.press('第一节', 4000);
  expect({ chapter: Chapter.Instance.displayed, readFuyueDrama: CommonParams.readFuyueDrama }).toEqual({
    chapter: true,
    readFuyueDrama: true,
  });
  const bot = new PlayerBot(game, stage);
  while (Chapter.Instance.displayed) await bot.act();
  await game.run(1500);
  expect({
    sections: sections().displayed,
    rewards: ShowReward.Instance.displayed,
    readFuyueDrama: CommonParams.readFuyueDrama,
    dates: record.dates,
  }).toEqual({ sections: true, rewards: true, readFuyueDrama: false, dates: ['1_3_0'] });
  expect(record.user.diamond).toBe(diamond + 40);
  ShowReward.Instance.close();
  await game.run(500);
  expect(record.cgs).not.toContain(11);

  await game.press('第二节', 4000);
  await game.press(Chapter.Instance.returnBtn, 2500); // closes the date in the middle
  expect({ dates: record.dates, hasPicture: record.cgs.includes(11), rewards: ShowReward.Instance.displayed }).toEqual({
    dates: ['1_3_0', '1_3_1'],
    hasPicture: true,
    rewards: true,
  });
  ShowReward.Instance.close();
  await game.run(500);
  await game.press('第一节', 4000);
  await game.press(Chapter.Instance.returnBtn, 2500); // reading a section again brings nothing
  expect({ rewards: ShowReward.Instance.displayed, diamond: record.user.diamond }).toEqual({ rewards: false, diamond: diamond + 80 });
});

test('a section whose end could not be sent can be sent again, and counts', async () => {
  await openDate('十二公里');
  await game.press('第一节', 4000);
  let isLost = true;
  game.server.network = (next, { path }) => {
    if (isLost && path.includes('ReadState')) throw new Error('the net is gone');
    return next();
  };
  await game.press(Chapter.Instance.returnBtn, 1500);
  expect({ sections: sections().displayed, question: AskBox.Instance.displayed, dates: record.dates }).toEqual({
    sections: true,
    question: true,
    dates: [],
  });
  isLost = false;
  await game.press(AskBox.Instance.btn_sure, 1500);
  expect({ dates: record.dates, rewards: ShowReward.Instance.displayed }).toEqual({ dates: ['1_3_0'], rewards: true });
});

test('a section that ends while the login expires counts and is rewarded when the login is renewed', async () => {
  await openDate('十二公里');
  await game.press('第一节', 4000);
  const { network } = game.server;
  game.server.network = (next, { path }) => (path.includes('ReadState') ? refuse('S1003', 'a test') : next());
  await game.press(Chapter.Instance.returnBtn, 1500);
  game.server.network = network;
  await game.run(3500);
  expect({ dates: record.dates, rewards: ShowReward.Instance.displayed }).toEqual({ dates: ['1_3_0'], rewards: true });
});

test('a date that needs more affection says so, and leads to the hero', async () => {
  await openDate('缺一个音的琴');
  expect({ sections: sections().displayed, askCardReviewBox: AskCardReviewBox.Instance.displayed }).toEqual({
    sections: false,
    askCardReviewBox: true,
  });
  expect(game.sees('52')).toBe(true);
  await game.press(AskCardReviewBox.Instance.list_go.getCell(0)!, 1500);
  expect({ list: list().displayed, evening: evening().displayed, hero: ChuyouHeroFoster.Instance.displayed }).toEqual({
    list: false,
    evening: false,
    hero: true,
  });
  record.user.feelLinLevel = 12; // opens the first section of the second date only
  await openDate('一点四十，送你回家');
  await game.press('第二节');
  expect({ askCardReviewBox: AskCardReviewBox.Instance.displayed, chapter: Chapter.Instance.displayed }).toEqual({
    askCardReviewBox: true,
    chapter: false,
  });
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
  expect({ left: list_left.visible, right: list_right.visible }).toEqual({ left: false, right: true });
  await game.press(list_right);
  expect({ left: list_left.visible, right: list_right.visible, sections: list_polt.cells.length }).toEqual({
    left: true,
    right: false,
    sections: 1,
  });
  await game.press(list_polt.getCell(4)!);
  expect({ sections: sections().displayed, askCardReviewBox: AskCardReviewBox.Instance.displayed }).toEqual({
    sections: false,
    askCardReviewBox: false,
  });
  await game.press(list_left);
  expect(list_polt.cells.length).toBe(4);
});

test('sections that are loaded after the player has gone back do not open, and earned rewards still show', async () => {
  record.dates = ['1_1_0'];
  const arrive = delayAnswer(game, 'dating/queryUserDatingDetail');
  await openDate('半场电影');
  await game.press(sections().btn_back);
  arrive();
  await game.run(900);
  expect({ list: list().displayed, sections: sections().displayed, rewards: ShowReward.Instance.displayed }).toEqual({
    list: true,
    sections: false,
    rewards: true,
  });
});

test('the list of dates stays open when the sections come while the player goes back to it', async () => {
  const arrive = delayAnswer(game, 'dating/queryUserDatingDetail');
  await openDate('半场电影');
  await game.press(sections().btn_back, 50);
  arrive();
  await game.run(900);
  expect({ list: list().displayed, sections: sections().displayed }).toEqual({ list: true, sections: false });
  await game.press('半场电影', 900);
  expect({ list: list().displayed, rows: sections().list_item.cells.length }).toEqual({ list: false, rows: 3 });
});

test('the rewards of a date are listed with their names, and the list fits its rows', async () => {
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
  expect({ chestAlpha: gift_left_tip.alpha, diamonds: game.sees('星钻') }).toEqual({ chestAlpha: 1, diamonds: true });
  await game.run(1200);
  expect(gift_left_tip.alpha).toBe(0);
  game.tapAt(200, 680);
  await game.run(300);
  expect(lbl_close.displayed).toBe(false);
});
