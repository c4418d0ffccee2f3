import type { Flag, Goods, MentalUpgrade, StarTrack } from './base';

/** Answers about commissions. */

export interface DelegatePowerDTO {
  currentPower: number;
  powerLimit: number;
  currentTicket: number;
  ticketLimit: number;
}

export interface UserDelegateLocationDTO {
  delegateType: number;
  delegateId: number;
  delegateLevel: number;
  delegateOrder: number;
  canJump: boolean;
}

/**
 * Where the player gets a material. `canJumpToExchangeStore` is a tab of the store, counted from 1, and `presentBagTag` one of the welfare
 * screen, counted from 0. Either is 0 if the material is not sold there.
 */
export interface MaterialLocationDTO {
  userDelegateLocationDTO: UserDelegateLocationDTO | null;
  canJumpToExchangeStore: 0 | 1 | 2;
  presentBagTag: 0 | 2 | 3;
}

export interface ConfigDelegateTaskVer2DTO {
  delegateId: number;
  isOpen: Flag;
  primaryCount: number;
  primaryPassedCount: number;
  primaryIsFinished: Flag;
  seniorCount: number;
  seniorPassedCount: number;
  seniorIsFinished: Flag;
  /** The mental levels that open the five card slots, joined by ",". */
  cardNumIdList: string;
}

export interface DelegateTasksDTO extends StarTrack {
  configDelegateTaskVer2DTOS: ConfigDelegateTaskVer2DTO[];
}

/** A step of a case. `isOpen`: 0 locked, 2 open, 1 passed. */
export interface DelegateTaskDetailDTO {
  delegateLevel: number;
  delegateOrder: number;
  isOpen: 0 | 1 | 2;
  starCount?: number;
  costList: Goods[];
  firstRewardList: Goods[];
  commonRewardList: Goods[];
  rateRewardList: Goods[];
  isFirstRewardReceive: Flag;
  recommendAble: string;
  personId: number;
  plotId?: string;
  leastCardLevel: number;
  cardMaxCount: number;
  personAddRate: number;
  cardNumIdList?: string;
}

/** `primarySelect` and `seniorSelect` are the grades of the chosen solutions: 1 perfect, 2 excellent, 3 ordinary. */
export interface DelegateNewDetailDTO {
  delegateTaskDetailDTOs: DelegateTaskDetailDTO[];
  primarySelect?: number;
  seniorSelect?: number;
}

export interface DelegateExploreResult {
  starCount: number;
  /** The scores for one, two and three stars, joined by ",". */
  exploreLevelNum: string;
  cardStateList: {
    cardId: number;
    cardQuality: number;
    ratiocinationCount: number;
    level: number;
    isUpgradeLevel: Flag;
    hasExp: number;
    maxExp: number;
    getExpNum?: number;
  }[];
  rewards: Goods[];
  mentalUpgrade?: MentalUpgrade;
  /** The id of a fight of the main story, added by the client; empty for a commission. */
  plotId?: string;
}

export interface DelegateFinishDTO {
  rewards: Goods[];
}
