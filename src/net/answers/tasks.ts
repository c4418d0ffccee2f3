import type { Flag, Goods, MentalUpgrade, Rewarded } from './base';

/** Achievements, daily missions, the grid, mail. */

export interface UserAchievementDTO {
  achievementId: number;
  /** 1 an interaction, 2 a story ending. */
  achievementType: 1 | 2;
  needTimes: number;
  isFinished: Flag;
  isReceived: boolean;
  finishTimes: number;
}

export interface AchievementsDTO {
  userAchievementDTOS: UserAchievementDTO[];
  /** One flag for each of the three category tabs, joined by ",". */
  achievementTypeRedDot: string;
}

/** `isReward`: 0 in progress, 2 claimable, 1 claimed. */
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

/** `canReward`: 0 open, 1 claimable, 2 the chain is finished. */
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

/** `isReward`: 0 not yet earned, 1 claimable, 2 claimed. */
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
  /** Milliseconds since 1970, as text. */
  time: string;
}

export interface MailInfo {
  emailContent: string;
  rewardGoods: Goods[];
  hasReceived: boolean;
}
