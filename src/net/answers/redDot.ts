export interface MainRedDotDTO {
  showAchievementRedDot: boolean;
  showEmailRedDot: boolean;
  showMissionRedDot: boolean;
  showFirstBuy: boolean;
  showDelegateRedDot: boolean;
  showNoticeRedDot: boolean;
  showPlotRedDot: boolean;
  hasDeadLineBag: boolean;
  showPhoneMessage: boolean;
  showRewardRedDot: boolean;
  showSevenDayLoginRedDot: boolean;
  showInteractRedDot: boolean;
  showServiceRedDot: boolean;
}

export interface DelegateRedDotDTO {
  showFirstRedDot: boolean;
  showSecondRedDot: boolean;
  showThirdRedDot: boolean;
  showFourthRedDot: boolean;
}

export interface InteractRedDotDTO {
  redDotInteractDTOList: {
    personId: number;
    showGiveGiftRedDot: boolean;
    showDecorateRedDot: boolean;
    showLevelRewardRedDot: boolean;
    showAccompanyRewardRedDot: boolean;
  }[];
  hasMsg: boolean;
}

export interface RewardRedDotDTO {
  showCheckInRedDot: boolean;
  showMonthCardRedDot: boolean;
  showDailyShopRedDot: boolean;
  showPowerGetRedDot: boolean;
}
