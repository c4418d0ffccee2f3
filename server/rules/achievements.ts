import { progressOf } from '../../src/core/dramas/PlotId';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Player } from '../machinery/Player';
import { allAnswers, sectionOf, signOf } from './choices';

// Achievements of the stories

/** A won or lost mini-game or a bad ending, and how often the player has had it. */
export interface Reached {
  achievementId: number;
  finishTimes: number;
  isReceived: boolean;
}

declare module '../machinery/Player' {
  interface Player {
    achievements: Reached[];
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
export function reach({ achievements }: Player, achievementId: number | undefined): boolean {
  if (!achievementId || ![...interactions, ...endings].includes(achievementId)) return false;
  const record = achievements.find(one => one.achievementId === achievementId);
  if (record) record.finishTimes++;
  else achievements.push({ achievementId, finishTimes: 1, isReceived: false });
  return true;
}

/** Counts the bad ending that an answer leads to, if any. */
export const meetEnding = (player: Player, answer: string): boolean => reach(player, badEnds.get(answer));

// Achievements with rising goals

/** An achievement with rising goals, each with a reward. */
export interface Climb {
  kind: MissionType;
  title: string;
  /** The goal as text, with # for the number. */
  says: string;
  needs: readonly number[];
  /** Only actions with this hero count; 0 for all heroes. */
  personId?: number;
}

const climb = (kind: MissionType, title: string, says: string, needs: readonly number[], personId = 0): Climb => ({
  kind,
  title,
  says,
  needs,
  personId,
});

const exploration = [
  climb(MissionType.READ_POLT, '翻页的人', '读完 # 段主线剧情', [10, 30, 60]),
  climb(MissionType.READ_BRANCH_POLT, '四个人的从前', '读完 # 段支线剧情', [5, 15, 25]),
  climb(MissionType.ALLPLOTSELECTION, '岔路口', '做出 # 个选择', [10, 30, 60]),
  climb(MissionType.CG, '墙上还有地方', '收集 # 张图鉴', [5, 10, 20]),
  climb(MissionType.FINISH_WEITUO, '街坊信得过', '完成 # 次委托', [10, 50, 100]),
  climb(MissionType.GET_CLUE, '猫叼回来的', '收集 # 条线索', [3, 9, 27]),
  climb(MissionType.FEED_CAT, '饭票', '喂猫 # 次', [10, 50, 100]),
  climb(MissionType.CATOUT, '它有它的事', '送猫出门 # 次', [5, 20, 50]),
  climb(MissionType.GETGRASS, '阳台上的收成', '收 # 次月丘草', [10, 50, 100]),
  climb(MissionType.CHECKIN, '风雨无阻', '签到 # 天', [7, 30, 100]),
  climb(MissionType.MENTALLEVEL, '越来越像侦探', '升到 # 级', [10, 20, 40]),
  climb(MissionType.COSTDIAMOND, '星星不找零', '花掉 # 星钻', [500, 2000, 10_000]),
  climb(MissionType.COSTCATCOIN, '猫也心疼', '花掉 # 喵币', [5000, 50_000, 500_000]),
];

const oath = [
  climb(MissionType.DRAW_CARD, '许个愿', '祈愿 # 次', [10, 50, 200]),
  climb(MissionType.CARDNUM, '一叠心意', '拥有 # 张誓约卡', [5, 15, 30]),
  climb(MissionType.SSRNum, '月亮落进手里', '拥有 # 张 SSR 誓约卡', [1, 3, 5]),
  climb(MissionType.SPNUM, '只此一张', '拥有 # 张 SP 誓约卡', [1]),
  climb(MissionType.CARD_UP_GRADE, '一点一点来', '给誓约卡升级 # 次', [10, 50, 200]),
  climb(MissionType.CARDUPTOLEVEL, '还能再往上', '把一张誓约卡升到 # 级', [10, 30, 50]),
  climb(MissionType.CARD_UP_STAR, '又亮一颗', '给誓约卡升星 # 次', [1, 5, 20]),
  climb(MissionType.CARDPIECE, '舍得', '分解 # 张誓约卡', [5, 20, 50]),
];

const love = [
  climb(MissionType.GOODFEELLEVEL, '一把伞两个人', '与林知远的好感度达到 # 级', [5, 20, 50], 1),
  climb(MissionType.GOODFEELLEVEL, '最后一排的座位', '与陆小川的好感度达到 # 级', [5, 20, 50], 2),
  climb(MissionType.GOODFEELLEVEL, '夹在书里的话', '与顾清晏的好感度达到 # 级', [5, 20, 50], 3),
  climb(MissionType.GOODFEELLEVEL, '头盔多一顶', '与秦朔的好感度达到 # 级', [5, 20, 50], 4),
  climb(MissionType.TOUCH_PERSON, '近一点', '敲响风铃 # 次', [10, 50, 200]),
  climb(MissionType.SEND_GIFT, '没有什么理由', '送出 # 份礼物', [10, 50, 200]),
  climb(MissionType.GIFTBACK, '有来有往', '收到 # 份回礼', [1, 5, 20]),
  climb(MissionType.GIFT_COMPOUND, '两份变一份', '合成 # 份礼物', [1, 10, 30]),
  climb(MissionType.READ_FUYUE, '不见不散', '赴约 # 次', [1, 10, 30]),
  climb(MissionType.LISTEN_DREAM, '灯关了以后', '听他 # 段低语', [1, 5, 15]),
  climb(MissionType.BUJIEZHIMI, '没上锁的日记', '翻开 # 页日记', [1, 10, 30]),
  climb(MissionType.MESSAGE, '已读，秒回', '和他聊 # 次消息', [5, 20, 60]),
  climb(MissionType.PHONE, '睡前电话', '接他 # 次电话', [1, 5, 20]),
  climb(MissionType.MEET, '又是你', '在街角遇见他 # 次', [10, 50, 200]),
  climb(MissionType.DECORATE, '换一件吧', '给他换 # 套衣服', [1, 3, 8]),
];

/**
 * The achievements of each list, by the number of its tab. `reward` is that of the first goal; the second brings twice as much, and so on.
 */
export const climbs: Readonly<Record<number, { rows: readonly Climb[]; treat: readonly [GoodsType, number] }>> = {
  1: { rows: exploration, treat: [GoodsType.DIAMOND, 20] },
  2: { rows: oath, treat: [GoodsType.DRAW_MATERIAL, 1] },
  3: { rows: love, treat: [GoodsType.CLOTHESCOIN, 10] },
};
