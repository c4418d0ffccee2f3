import type { GoodsDTO } from '../../core/BaseDTO';

/** Types that the answers of several features share. */

export type Flag = 0 | 1;

/** An amount of a good or a currency, in a price, a reward or an offer. */
export type Goods = Pick<GoodsDTO, 'type' | 'id' | 'num'>;

/**
 * The answer of a call that the server can decline. If declined, nothing has changed, and `state` is an error code that is shown to the
 * player.
 */
export type Done<Gains = unknown> = ({ result: true } & Gains) | Declined;

export interface Declined {
  result: false;
  state?: number;
  /** Some calls send the error code here instead of in `state`. */
  errorCode?: string;
  /** Some calls send the key of a text instead of an error code. The caller has to show this text. */
  msg?: string;
}

export interface Rewarded {
  reward: Goods[];
}

export interface MaterialsDTO {
  materialDTOS: Goods[];
}

/** A new mental level. Only part of an answer if the reward has raised the level. */
export interface MentalUpgrade {
  mentalLevel: number;
  getPower: number;
  powerLimitOri: number;
  powerLimitCurrent: number;
  openPlot?: string;
}

/** New levels after a reward. `goodFeelUpgrade` is the hero's new affection level, or 0 when it did not rise. */
export interface LevelGains {
  personId: number;
  goodFeelUpgrade: number;
  mentalUpgrade?: MentalUpgrade;
}

/** A chest for stars. `isReward`: 0 not reached, 2 can be claimed, 1 claimed. */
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
