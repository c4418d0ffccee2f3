import { progressOf } from '../../src/core/dramas/PlotId';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Player } from '../machinery/Player';
import { allAnswers, sectionOf, signOf } from './choices';

// Achievements of the stories

/** A won or lost mini-game or a bad ending, and how often the player has had it. */
export interface AchievementRecord {
  achievementId: number;
  finishTimes: number;
  isReceived: boolean;
}

declare module '../machinery/Player' {
  interface Player {
    achievements: AchievementRecord[];
  }
}

/** Ids of the mini-games: 1 to 5 for winning them, 101 to 105 for losing them. */
export const interactions = [1, 2, 3, 4, 5, 101, 102, 103, 104, 105];

/** The achievement id of an answer that leads to a bad ending: chapter, section, question and answer. */
function endingOf(answer: string): number {
  const { chapter, plots } = progressOf(sectionOf(answer)!);
  return Number(`${chapter}${plots}${answer.slice(-2)}`);
}

const badEnds = new Map(
  allAnswers()
    .filter(answer => signOf(answer) === 'x')
    .map(answer => [answer, endingOf(answer)]),
);
/** Achievement ids of the bad endings, in the order of the story. */
export const endings = [...badEnds.values()].toSorted((a, b) => a - b);
/** The section of the main story of each bad ending, by achievement id. */
export const sectionsOfEndings: ReadonlyMap<number, string> = new Map([...badEnds].map(([answer, id]) => [id, sectionOf(answer)!]));

/** Counts an achievement once more. Returns false if it doesn't exist. */
export function addAchievement({ achievements }: Player, achievementId: number | undefined): boolean {
  if (!achievementId || ![...interactions, ...endings].includes(achievementId)) return false;
  const record = achievements.find(one => one.achievementId === achievementId);
  if (record) record.finishTimes++;
  else achievements.push({ achievementId, finishTimes: 1, isReceived: false });
  return true;
}

/** Counts the bad ending that an answer leads to, if any. */
export const recordEnding = (player: Player, answer: string): boolean => addAchievement(player, badEnds.get(answer));

// Achievements with rising goals

/** An achievement with rising goals, each with a reward. */
export interface AchievementSeries {
  kind: MissionType;
  title: string;
  /** The goal as text, with # for the number. */
  text: string;
  goals: readonly number[];
  /** Only actions with this hero count; 0 for all heroes. */
  personId?: number;
}

const series = (kind: MissionType, title: string, text: string, goals: readonly number[], personId = 0): AchievementSeries => ({
  kind,
  title,
  text,
  goals,
  personId,
});

const exploration = [
  series(MissionType.READ_POLT, '翻页的人', '读完 # 段主线剧情', [10, 30, 60]),
  series(MissionType.READ_BRANCH_POLT, '四个人的从前', '读完 # 段支线剧情', [5, 15, 25]),
  series(MissionType.ALLPLOTSELECTION, '岔路口', '做出 # 个选择', [10, 30, 60]),
  series(MissionType.CG, '墙上还有地方', '收集 # 张图鉴', [5, 10, 20]),
  series(MissionType.FINISH_WEITUO, '街坊信得过', '完成 # 次委托', [10, 50, 100]),
  series(MissionType.GET_CLUE, '猫叼回来的', '收集 # 条线索', [3, 9, 27, 57]),
  series(MissionType.FEED_CAT, '饭票', '喂猫 # 次', [10, 50, 100]),
  series(MissionType.CATOUT, '它有它的事', '送猫出门 # 次', [5, 20, 50]),
  series(MissionType.GETGRASS, '阳台上的收成', '收 # 次月丘草', [10, 50, 100]),
  series(MissionType.CHECKIN, '风雨无阻', '签到 # 天', [7, 30, 100]),
  series(MissionType.MENTALLEVEL, '越来越像侦探', '升到 # 级', [10, 20, 40]),
  series(MissionType.COSTDIAMOND, '星星不找零', '花掉 # 星钻', [500, 2000, 10_000]),
  series(MissionType.COSTCATCOIN, '猫也心疼', '花掉 # 喵币', [5000, 50_000, 500_000]),
];

const oath = [
  series(MissionType.DRAW_CARD, '许个愿', '祈愿 # 次', [10, 50, 200]),
  series(MissionType.CARDNUM, '一叠心意', '拥有 # 张誓约卡', [5, 15, 30]),
  series(MissionType.SSRNum, '月亮落进手里', '拥有 # 张 SSR 誓约卡', [1, 3, 5]),
  series(MissionType.SPNUM, '只此一张', '拥有 # 张 SP 誓约卡', [1]),
  series(MissionType.CARD_UP_GRADE, '一点一点来', '给誓约卡升级 # 次', [10, 50, 200]),
  series(MissionType.CARDUPTOLEVEL, '还能再往上', '把一张誓约卡升到 # 级', [10, 30, 50]),
  series(MissionType.CARD_UP_STAR, '又亮一颗', '给誓约卡升星 # 次', [1, 5, 20]),
  series(MissionType.CARDPIECE, '舍得', '分解 # 张誓约卡', [5, 20, 50]),
];

const love = [
  series(MissionType.GOODFEELLEVEL, '一把伞两个人', '与林知远的好感度达到 # 级', [5, 20, 50], 1),
  series(MissionType.GOODFEELLEVEL, '最后一排的座位', '与陆小川的好感度达到 # 级', [5, 20, 50], 2),
  series(MissionType.GOODFEELLEVEL, '夹在书里的话', '与顾清晏的好感度达到 # 级', [5, 20, 50], 3),
  series(MissionType.GOODFEELLEVEL, '头盔多一顶', '与秦朔的好感度达到 # 级', [5, 20, 50], 4),
  series(MissionType.TOUCH_PERSON, '近一点', '敲响风铃 # 次', [10, 50, 200]),
  series(MissionType.SEND_GIFT, '没有什么理由', '送出 # 份礼物', [10, 50, 200]),
  series(MissionType.GIFTBACK, '有来有往', '收到 # 份回礼', [1, 5, 20]),
  series(MissionType.GIFT_COMPOUND, '两份变一份', '合成 # 份礼物', [1, 10, 30]),
  series(MissionType.READ_FUYUE, '不见不散', '赴约 # 次', [1, 10, 30]),
  series(MissionType.LISTEN_DREAM, '灯关了以后', '听他 # 段低语', [1, 5, 15]),
  series(MissionType.BUJIEZHIMI, '没上锁的日记', '翻开 # 页日记', [1, 10, 30]),
  series(MissionType.MESSAGE, '已读，秒回', '和他聊 # 次消息', [5, 20, 60]),
  series(MissionType.PHONE, '睡前电话', '接他 # 次电话', [1, 5, 20]),
  series(MissionType.MEET, '又是你', '在街角遇见他 # 次', [10, 50, 200]),
  series(MissionType.DECORATE, '换一件吧', '给他换 # 套衣服', [1, 3, 8]),
];

/**
 * The achievements of each list, by the number of its tab. `reward` is for the first goal; the second gives twice as much, and so on.
 */
export const achievementLists: Readonly<Record<number, { rows: readonly AchievementSeries[]; reward: readonly [GoodsType, number] }>> = {
  1: { rows: exploration, reward: [GoodsType.DIAMOND, 20] },
  2: { rows: oath, reward: [GoodsType.DRAW_MATERIAL, 1] },
  3: { rows: love, reward: [GoodsType.CLOTHESCOIN, 10] },
};
