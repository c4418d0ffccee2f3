import type { Flag, Goods, LevelGains } from './base';

/** Answers about a hero: touches, mood, small talk, gifts, clothes, affection. */

export interface TouchDTO extends LevelGains {
  rewards: { type: number; num: number }[];
  /** Milliseconds until the next touch. */
  lastTime: number;
  showVideoEntrance: boolean;
}

export interface TouchTimeDTO {
  lastTime: number;
  lastTouchTimes: number;
}

export interface MoodDTO {
  moodNums: number;
  /** Seconds until a very good mood ends; 0 otherwise. */
  coolTime: number;
}

export interface GossipGains extends Omit<LevelGains, 'personId'> {
  addGoodFeelNum: number;
}

export interface OwnedGoodsDTO {
  goodId: number;
  goodNum: number;
  goodType: number;
  /** 1 if the gift can be compounded. The player is then asked before giving it away. */
  canCompound: Flag;
}

export interface GiftLimitDTO {
  hasTimes: number;
  todayMaxTimes: number;
  leftDay: number;
}

export interface GivenGiftDTO extends LevelGains {
  showFailText: boolean;
  goodFeelNums: number;
  moodNums: number;
}

export interface CompoundTargetDTO {
  goodId: number;
  syntheticCostList: { id: number; type: number; num: number; hasOwned: number }[];
}

export interface GiftTickets {
  id: number;
  userId: number;
  ticketId: number;
  count: number;
  /** The only gift that the ticket works for; 0 or missing for all gifts. */
  onlyGoodId?: number;
  rate: number;
}

export interface DecorateDTO {
  decorateId: number;
  decorateType: number;
  personId: number;
  hasOwned: Flag;
  costDecorateList: { type: number; id: number; hasNum: number; needNum: number }[];
}

export interface DecorateBoughtDTO extends LevelGains {
  /** The affection that the hero has gained. */
  materialNum: number;
}

/** A reward for an affection level. `hasRewarded`: 0 level not reached, 2 can be claimed, 1 claimed. */
export interface FeelLevelRewardDTO {
  levelId: number;
  hasRewarded: 0 | 1 | 2;
  rewardList: Goods[];
}
