import type { Flag, Goods } from './base';

/** Answers about the cat room and the clues. Times are in seconds. */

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

/** A good of the cat's shop. `num` is its price in grass. */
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
  /** Explored part of the area, in percent. */
  mapProcess: number;
}

export interface ClueGoodDTO {
  culeId: number;
  /** Whether the player has the clue. */
  receive: boolean;
}

/** `isLock` matters once `culeProcess` is 100: 1 can be solved, 2 is solved. */
export interface ClueCaseDTO {
  caseId: number;
  backgroundId: number;
  culeProcess: number;
  isLock: 0 | 1 | 2;
  culeList: ClueGoodDTO[];
}
