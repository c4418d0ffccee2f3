import type { Flag, Goods } from './base';

/** The cat room and its clues. Times are seconds. */

export interface CatMainInfoDTO {
  moodNum: number;
  touchTime: number;
  touchTimeTotal: number;
  outTime: number;
  outTimeTotal: number;
  mapId: number;
  grassNum: number;
  grassLocation: number;
  goldGrassNum: number;
  getGrassNum: number;
  outRewardList: Goods[];
  automaticGetGrassOn?: Flag;
  packageList: Goods[];
}

/** `num` is the price in grass. */
export interface CatShopGoodDTO {
  id: number;
  num: number;
}

export interface CatRecallDTO {
  canSpeed: boolean;
  costList: Goods[];
}

export interface CatRecalledDTO {
  outRewardList: Goods[];
}

export interface CatFedDTO {
  addMoodNum: number;
}

export interface CatTouchedDTO extends CatFedDTO {
  touchTimeTotal: number;
}

export interface CatOutDTO {
  outTime: number;
  outTimeTotal: number;
}

export interface CatMapDTO {
  mapId: number;
  /** Percent. */
  mapProcess: number;
}

export interface ClueGoodDTO {
  culeId: number;
  /** Whether she has it. */
  receive: boolean;
}

/** `isLock` counts once `culeProcess` is 100: 1 can be broken, 2 is broken. */
export interface ClueCaseDTO {
  caseId: number;
  backgroundId: number;
  culeProcess: number;
  isLock: 0 | 1 | 2;
  culeList: ClueGoodDTO[];
}
