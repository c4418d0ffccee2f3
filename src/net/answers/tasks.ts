import type { Flag, Goods, MentalUpgrade, Rewarded } from './base';

/** Answers about achievements, daily missions, the grid and mail. */

export interface UserAchievementDTO {
  achievementId: number;
  /** The kind of achievement: 1 for a mini-game, 2 for an ending of the story. */
  achievementType: 1 | 2;
  needTimes: number;
  isFinished: Flag;
  isReceived: boolean;
  finishTimes: number;
}

export interface AchievementsDTO {
  userAchievementDTOS: UserAchievementDTO[];
  /** A red-dot flag for each of the three tabs, joined by ",". */
  achievementTypeRedDot: string;
}

/** A long-term achievement. `isReward`: 0 in progress, 2 can be claimed, 1 claimed. */
export interface AchievementDetailDTO {
  title: string;
  desc: string;
  hasNum: number;
  needNum: number;
  isReward: 0 | 1 | 2;
  achiCategory: number;
  achiOrder: number;
  personId: number;
  rewardList: Goods[];
}

export interface AchievementClaimDTO extends Rewarded {
  achievementDetailDTO?: AchievementDetailDTO;
}

/** A daily mission. `canReward`: 0 in progress, 1 can be claimed, 2 all missions of the series are claimed. */
export interface MissionDTO {
  missionId: number;
  missionType: number;
  count: number;
  needCount: number;
  canReward: 0 | 1 | 2;
  missionRewardList: Goods[];
}

export interface ActiveDataDTO {
  active: number;
  weeklyActive: number;
  configActiveRewardDTOS: { needActive: number; rewardState: 0 | 1 | 2; weekMission: Flag; activeRewardList: Goods[] }[];
}

export interface MissionListDTO {
  userMissionRecordDTO: { userActiveMissionRecordDTOS: MissionDTO[] };
  configActiveDataDTO?: ActiveDataDTO;
  showActiveRedDot: boolean;
  showGridRedDot: boolean;
}

export interface ActiveBoxDTO {
  hasCard: boolean;
  cardId: number;
}

export interface MissionClaimDTO {
  canReward: 0 | 1 | 2;
  needCount: number;
  nextAwardList: Goods[];
  mentalUpgrade?: MentalUpgrade;
}

export interface AllMissionsDTO {
  allAwardList: Goods[];
  mentalUpgrade?: MentalUpgrade;
}

/**
 * The task grid: a column for each kind of task and a row for each hero, with a reward for each of them. `isReward`: 0 not reached, 1 can
 * be claimed, 2 claimed.
 */
export interface GridDTO {
  categoryList: { categoryId: number; conditionList: number[]; isReward: 0 | 1 | 2; categoryRewardList: Goods[] }[];
  personList: {
    personId: number;
    isReward: 0 | 1 | 2;
    personRewardList: Goods[];
    userTouchCount: number;
    userGiveGiftCount: number;
    userGoodFeelLevel: number;
    userDatingPactCount: number;
    userCardCount: number;
    userStarCardCount: number;
  }[];
}

export interface MailItem {
  emailId: number;
  emailTitle: string;
  hasRead: boolean;
  hasReceived: boolean;
  /** The time of the mail, in milliseconds since 1970, as a text. */
  time: string;
}

export interface MailInfo {
  emailContent: string;
  rewardGoods: Goods[];
  hasReceived: boolean;
}
