import { plot } from './plot';
import type { Routes } from './routes';
import { hasUnread } from './tip';

export const redDot = {
  /** A feature that has news for her puts its own answer in the place of the `false`. */
  'redDot/queryMainRedDot': ({ userId }, player) => ({
    showAchievementRedDot: player.achievements.some(({ isReceived }) => !isReceived),
    showEmailRedDot: false,
    showMissionRedDot: false,
    showFirstBuy: player.account.stage !== 'late',
    showDelegateRedDot: false,
    showNoticeRedDot: hasUnread(player),
    showPlotRedDot: plot['plot/queryPlot']({ userId, chapterId: -1 }, player).userStarPeriodRewardDTOS.some(
      ({ isReward }) => isReward === 2,
    ),
    hasDeadLineBag: player.bags.length > 0,
    showPhoneMessage: false,
    showRewardRedDot: false,
    showSevenDayLoginRedDot: false,
    showInteractRedDot: false,
    showServiceRedDot: player.service.news,
  }),
} satisfies Routes<`redDot/${string}`>;
