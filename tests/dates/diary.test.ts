import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { AskCardReviewBox } from '../../src/common/goods/AskCardReviewBox';
import { FeelUpGrade } from '../../src/common/levels/FeelUpGrade';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FeelLevelConfig } from '../../src/core/FeelLevelConfig';
import { FormID } from '../../src/core/ids/FormID';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { MaleDiartContent } from '../../src/dates/MaleDiartContent';
import { MaleDiary } from '../../src/dates/MaleDiary';
import type { ConfigDatingSecretDTO } from '../../src/net/answers/dates';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { play, type Game } from '../play';

let game: Game;
let record: Player;
const diary = () => MaleDiary.Instance;
const reader = () => MaleDiartContent.Instance;

beforeEach(async () => {
  game = await play({ account: 'late' });
  record = game.server.player('late');
  game.open(FormID.MALEDIARY);
  await game.run(1200);
});
afterEach(() => game.end());

test('the first tap on an entry brings its reward and affection; the next tap opens the entry', async () => {
  const { feelLin, diamond } = record.user;
  await game.press('芝麻');
  expect({ rewards: ShowReward.Instance.displayed, reader: reader().displayed }).toEqual({ rewards: true, reader: false });
  ShowReward.Instance.close();
  await game.run(600);
  expect({ affection: record.user.feelLin - feelLin, diamond: record.user.diamond - diamond }).toEqual({ affection: 4, diamond: 15 });
  expect({ affection: FeelUpGrade.Instance.displayed, change: game.sees('+4'), diamond: game.player.diamond }).toEqual({
    affection: true,
    change: true,
    diamond: record.user.diamond,
  });
  await game.run(3000);
  await game.press('芝麻');
  expect({ reader: reader().displayed, message: game.sees('今天的官司输了') }).toEqual({ reader: true, message: true });
  await game.press(reader().btn_back);
  expect({ reader: reader().displayed, diary: diary().displayed }).toEqual({ reader: false, diary: true });
});

test('an entry that brings a new affection level unlocks the next entry', async () => {
  Object.assign(record.user, { feelLin: FeelLevelConfig.getFeelNumBuyLevel(5)! - 1, feelLinLevel: 4 });
  game.open(FormID.MALEDIARY);
  await game.run(600);
  const isDue = () => diary().list_diary.cells.map(({ img_red_dot }) => img_red_dot.visible);
  expect(isDue()).toEqual([true, false, false]);
  await game.press('格式');
  ShowReward.Instance.close();
  await game.run(600);
  expect([record.user.feelLinLevel, isDue()]).toEqual([5, [false, true, false]]);
});

test('a locked entry only says what it needs', async () => {
  diary().list_diary.scrollTo(7);
  await game.run(300);
  await game.press(diary().list_diary.getCell(7)!);
  expect({
    askCardReviewBox: AskCardReviewBox.Instance.displayed,
    rewards: ShowReward.Instance.displayed,
    reader: reader().displayed,
  }).toEqual({ askCardReviewBox: true, rewards: false, reader: false });
});

test('a refused claim leaves the entry unchanged', async () => {
  game.server.network = (next, { path }) =>
    path === 'dating/updateUserDatingSecretRewardState' ? JSON.stringify({ success: 1, data: { result: false } }) : next();
  await game.press('格式');
  expect({ rewards: ShowReward.Instance.displayed, redDot: diary().list_diary.getCell(0)!.img_red_dot.visible }).toEqual({
    rewards: false,
    redDot: true,
  });
});

test('a reward whose answer was lost is shown when the player opens the diary again, once', async () => {
  const { diamond } = record.user;
  loseNextAnswer(game, 'dating/updateUserDatingSecretRewardState', { fails: true });
  await game.press('芝麻');
  const reopen = async () => {
    await game.press(diary().btn_back);
    game.open(FormID.MALEDIARY);
    await game.run(1200);
    return ShowReward.Instance.displayed;
  };
  expect(await reopen()).toBe(true);
  ShowReward.Instance.close();
  await game.run(4000);
  expect([await reopen(), record.user.diamond - diamond]).toEqual([false, 15]);
});

test('an entry shows two paragraphs a page, the first below its title, and the last page may be half empty', async () => {
  const secret: ConfigDatingSecretDTO = { personId: 1, secretId: 5, needFeel: 1, rewardState: 1, rewardPlotList: [] };
  const text = (n: number) => StringUtil.UtilText(`dairy_content_1_5_${n}`);
  const arrows = () => ({ left: reader().left_arrow.visible, right: reader().right_arrow.visible });
  game.open(FormID.MALEDIARYCONTENT, secret);
  await game.run(800);
  const firstPage = { text: text(0), arrows: { left: false, right: true } };
  expect(reader().title_text.text).toBe('十一点四厘米');
  expect({ text: reader().content_1.text, arrows: arrows() }).toEqual(firstPage);
  await game.press(reader().right_arrow);
  await game.press(reader().right_arrow);
  expect({
    title: reader().title_text.visible,
    left: reader().content_1_ex.text,
    right: reader().content_2.text,
    arrows: arrows(),
  }).toEqual({ title: false, left: text(4), right: '', arrows: { left: true, right: false } });
  game.open(FormID.MALEDIARYCONTENT, secret); // another diary begins at its first page
  expect({ text: reader().content_1.text, arrows: arrows() }).toEqual(firstPage);
});
