import { MissionType } from '../core/ids/MissionType';
import type { Goods } from '../net/answers/base';
import type { UserAchievementDTO } from '../net/answers/tasks';

/** What the game's table says of an achievement. */
export interface achievementInfo {
  /** The number of a little scene that can be won and lost. An ending has none. */
  achievement_hd?: number;
  /** Whether this is the half for having won it. */
  succeed?: boolean;
  rewards: readonly { needTimes: number; reward: readonly Goods[] }[];
}

export type AchievementTable = Readonly<Record<string, achievementInfo | undefined>>;

export type State = 'due' | 'open' | 'taken';
export const stateOf = ({ isFinished, isReceived }: UserAchievementDTO): State => (isReceived ? 'taken' : isFinished ? 'due' : 'open');

export interface Pair {
  achievement_hd: number;
  won: UserAchievementDTO;
  lost: UserAchievementDTO;
}

/** Both halves of each little scene. A half without the other one is not shown. */
export function pairsOf(records: readonly UserAchievementDTO[], infoOf: (id: number) => achievementInfo | undefined): Pair[] {
  const halves = new Map<number, Partial<Pair>>();
  for (const record of records) {
    const { achievement_hd, succeed } = infoOf(record.achievementId) ?? {};
    if (achievement_hd) halves.set(achievement_hd, { achievement_hd, ...halves.get(achievement_hd), [succeed ? 'won' : 'lost']: record });
  }
  return [...halves.values()].filter((pair): pair is Pair => pair.won !== undefined && pair.lost !== undefined);
}

const comeByThemselves: readonly number[] = [
  MissionType.MENTALLEVEL,
  MissionType.COSTDIAMOND,
  MissionType.COSTCATCOIN,
  MissionType.SPNUM,
  MissionType.GIFTBACK,
];
/** Whether there is a place where she can do something for it. */
export const checkShowGoto = (kind: number): boolean => !comeByThemselves.includes(kind);

/** An ending's title hangs down in columns of eight characters. */
export const inColumns = (title: string): string => title.replaceAll(/.{8}(?=.)/gu, '$&\n');
