import type { Flag, Goods } from './base';

/** Answers about dates, the gallery and sweet encounters. */

export interface CgDTO {
  /** The picture's number, or a key of the table of pictures. */
  cgId: number | string;
}

export interface ConfigDatingDTO {
  storyId: number;
  personId: number;
  needCgId: number;
  needFeel: number;
  isLock: Flag;
  showRedDot: boolean;
  /** 1 if the entry is no date but fills up the page. */
  null_item?: Flag;
}

export interface UserDatingPactDTO {
  storyId: number;
  poltId: number;
  needFeel: number;
  isLock: Flag;
  isRead: Flag;
  isReward: Flag;
  rewardPlotType: number;
  rewardPlotNum: number;
}

export interface DatingDetailDTO {
  getRewards?: Goods[];
  userDatingPactDTOList: UserDatingPactDTO[];
}

/** A recording of a hero. `isReward`: 0 locked, 2 new, 1 claimed. */
export interface ConfigDatingDreamDTO {
  dreamId: number;
  personId: number;
  needFeel: number;
  isReward: 0 | 1 | 2;
  rewardPlotList: Goods[];
}

/** An entry of a hero's diary. `rewardState`: 0 locked, 2 can be claimed, 1 claimed. */
export interface ConfigDatingSecretDTO {
  secretId: number;
  personId: number;
  needFeel: number;
  rewardState: 0 | 1 | 2;
  rewardPlotList: Goods[];
}

export interface DiaryDTO {
  configDatingSecretDTOS: ConfigDatingSecretDTO[];
  getRewards?: Goods[];
}

/** A reward for a number of encounters. `receiveState`: 0 not reached, 2 can be claimed, 1 claimed. */
export interface ConfigMeetPeriodRewardDTO {
  meetId: number;
  meetCount: number;
  receiveState: 0 | 1 | 2;
  rewardList: Goods[];
}

interface Board {
  configMeetPeriodRewardDTOS: ConfigMeetPeriodRewardDTO[];
  meetCount: number;
  chessCount: number;
  currentChessId: number;
  clothesCanget: 0 | 1 | 2;
  sweetBagCanGet: boolean;
}

export interface SweetMeetInfoDTO extends Board {
  configMeetChessRewardDTOS: { hasPassed: boolean; rewardList: Goods[] }[];
  chessCost: { type: number; num: number };
  sweetRewardList: Goods[];
}

export interface PlayChessResultDTO extends Board {
  randomNum: number;
  getReward?: Goods[];
  pieceHide: boolean;
}

export interface PersonTimesInfoDTO {
  personId: number;
  /** The three milestones and their states (0 not reached, 2 can be claimed, 1 claimed), each joined by ",". */
  times: string;
  isRewardList: string;
  hasTimes: number;
  rewardList: Goods[];
}

/** The pieces of an outfit. `clothesState`: 0 collecting, 2 complete, 1 exchanged. */
export interface ClothesPieceDTO {
  personId: number;
  decorateId: number;
  clothesState: 0 | 1 | 2;
  hasCount: number;
  needCount: number;
}
