import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Goods } from '../../src/net/answers/base';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { dayOf } from '../rules/calendar';
import { claimRewards, hasClaimed, isClaimable, type Reward } from '../rules/claims';
import { count } from '../rules/counts';
import { good, multiplied } from '../rules/goods';
import { daysLeft, MONTH_CARD } from '../rules/passes';

const { CATCOIN, CARDSTAR_UPGRADE_METERIAL, DEBRISNEW, DIAMOND, DRAW_MATERIAL, SYNTHETICTICKET } = GoodsType;

/**
 * Rewards of the 15 check-ins, after which they begin anew. The calendar shows a growing moon, with chests at the half and the full moon.
 */
const rewards: readonly Goods[][] = [
  [good(CATCOIN, 2000)],
  [good(DIAMOND, 20)],
  [good(DEBRISNEW, 5)],
  [good(CATCOIN, 3000)],
  [good(DIAMOND, 30)],
  [good(CARDSTAR_UPGRADE_METERIAL, 2)],
  [good(DIAMOND, 100), good(DRAW_MATERIAL, 1)],
  [good(DIAMOND, 50)],
  [good(CATCOIN, 5000)],
  [good(DEBRISNEW, 3, 2)],
  [good(DIAMOND, 40)],
  [good(CATCOIN, 6000)],
  [good(CARDSTAR_UPGRADE_METERIAL, 4)],
  [good(DIAMOND, 60)],
  [good(DIAMOND, 200), good(DRAW_MATERIAL, 3), good(SYNTHETICTICKET, 1)],
];
/** The check-ins whose rewards the month card doubles. */
const doubled: readonly number[] = [3, 8, 12];

declare module '../machinery/Player' {
  interface Player {
    /** The number of all check-ins. A day without one is not counted, so the player misses no reward. */
    checkIns: number;
  }
}

const NAME = 'check-in';

/** The number of claimed days in the calendar, and the number of today's check-in. */
function standing(player: Player, { now }: World): { got: number; today: number } {
  const isDone = hasClaimed(player, NAME, { on: dayOf(now) });
  const got = player.checkIns % rewards.length || (isDone ? rewards.length : 0);
  return { got, today: isDone ? got : got + 1 };
}

const isDoubled = (day: number, player: Player, world: World): boolean => doubled.includes(day) && daysLeft(player, MONTH_CARD, world) > 0;

function rewardOf(player: Player, world: World): Reward {
  const { today } = standing(player, world);
  const goods = rewards[today - 1]!;
  return { name: NAME, on: dayOf(world.now), isReached: true, goods: isDoubled(today, player, world) ? multiplied(goods, 2) : goods };
}

export const feature: Feature = {
  startData: { checkIns: { new: 0, mid: 2, late: 7 } },
  routes: {
    'checkIn/queryCheckInInfo': (_, player, world) => {
      const { got, today } = standing(player, world);
      const userCheckInDTOS = rewards.map((rewardList, i) => {
        const day = i + 1;
        return { day, hasGet: day <= got, isTwice: isDoubled(day, player, world) ? (1 as const) : (0 as const), rewardList };
      });
      return { userCheckInDTO: { checkInDay: today, userCheckInDTOS } };
    },

    'checkIn/getReward': ({ day }, player, world) => {
      const { today } = standing(player, world);
      if (day !== today) refuse(day < today ? '1900003' : '1900002', `today is day ${today}, and not ${day}`);
      const { goods } = claimRewards(player, [rewardOf(player, world)], world, { codes: ['1900002', '1900001'] });
      player.checkIns++;
      count(player, MissionType.CHECKIN, world);
      return { result: true, reward: goods };
    },
  },
  redDots: { showCheckInRedDot: (player, world) => isClaimable(player, rewardOf(player, world)) },
};
