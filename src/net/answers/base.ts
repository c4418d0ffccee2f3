import type { GoodsDTO } from '../../core/BaseDTO';

/** What the answers of several folders share. */

export type Flag = 0 | 1;

/** One good or currency: of a price, a reward, an offer. */
export type Goods = Pick<GoodsDTO, 'type' | 'id' | 'num'>;

/** The answer of a call that can be declined: nothing has changed then, and `state` is a server code that the player reads. */
export type Done<Gains = unknown> = ({ result: true } & Gains) | Declined;

export interface Declined {
  result: false;
  state?: number;
  /** Some calls name their reason here, and nobody has shown it yet. */
  errorCode?: string;
  /** Or here, as the key of a text. Who hears the answer shows it. */
  msg?: string;
}

export interface Rewarded {
  reward: Goods[];
}

export interface MaterialsDTO {
  materialDTOS: Goods[];
}

/** Comes with a reward only when it raised the heroine's mental level. */
export interface MentalUpgrade {
  mentalLevel: number;
  getPower: number;
  powerLimitOri: number;
  powerLimitCurrent: number;
  openPlot?: string;
}

/** The levels that a reward brought; `goodFeelUpgrade` is the hero's new affection level, 0 when it did not rise. */
export interface LevelGains {
  personId: number;
  goodFeelUpgrade: number;
  mentalUpgrade?: MentalUpgrade;
}

/** One chest of a star track. `isReward`: 0 out of reach, 2 reached, 1 claimed. */
export interface UserStarPeriodRewardDTO {
  starCount: number;
  isReward: 0 | 1 | 2;
  rewardList: Goods[];
}

export interface StarTrack {
  userStarPeriodRewardDTOS: UserStarPeriodRewardDTO[];
  hasStarCount: number;
  allStarCount: number;
}
