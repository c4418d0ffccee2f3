import { MissionType } from '../core/ids/MissionType';
import type { Goods } from '../net/answers/base';
import type { UserAchievementDTO } from '../net/answers/tasks';

/** An achievement in the game's table. */
export interface achievementInfo {
  /** Number of the interactive scene that is won or lost; missing for an ending. */
  achievement_hd?: number;
  /** Whether the achievement is for winning the scene; false if it is for losing. */
  succeed?: boolean;
  rewards: readonly { needTimes: number; reward: readonly Goods[] }[];
}

export type AchievementTable = Readonly<Record<string, achievementInfo | undefined>>;

export type State = 'due' | 'open' | 'taken';
export const achievementStateOf = ({ isFinished, isReceived }: UserAchievementDTO): State =>
  isReceived ? 'taken' : isFinished ? 'due' : 'open';

export interface Pair {
  achievement_hd: number;
  won: UserAchievementDTO;
  lost: UserAchievementDTO;
}

/** Pairs of the achievements for winning and for losing an interactive scene. Incomplete pairs are left out. */
export function pairsOf(records: readonly UserAchievementDTO[], infoOf: (id: number) => achievementInfo | undefined): Pair[] {
  const halves = new Map<number, Partial<Pair>>();
  for (const record of records) {
    const { achievement_hd, succeed } = infoOf(record.achievementId) ?? {};
    if (achievement_hd) halves.set(achievement_hd, { achievement_hd, ...halves.get(achievement_hd), [succeed ? 'won' : 'lost']: record });
  }
  return [...halves.values()].filter((pair): pair is Pair => pair.won !== undefined && pair.lost !== undefined);
}

const progressAlone: readonly number[] = [
  MissionType.MENTALLEVEL,
  MissionType.COSTDIAMOND,
  MissionType.COSTCATCOIN,
  MissionType.SPNUM,
  MissionType.GIFTBACK,
];
/** Whether the player can go to a screen that brings her closer to achievements of this kind. */
export const checkShowGoto = (kind: number): boolean => !progressAlone.includes(kind);

/** Breaks an ending's title, which is written vertically, into columns of eight characters. */
export const inColumns = (title: string): string => title.replaceAll(/.{8}(?=.)/gu, '$&\n');
