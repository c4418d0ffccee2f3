import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { claimRewards } from '../rules/claims';
import { rewardsOf } from '../rules/starTrack';

/** Claims the chests for the stars of main chapters, branch chapters and commissions. */
export const feature: Feature = {
  routes: {
    'plot/getStarPeriodReward': ({ periodType, periodId, personId, starCount }, player, world) => {
      const trackOf = world.starTracks.get(`${periodType}`) ?? refuse('1000008', `there are no stars of kind ${periodType}`);
      const track = trackOf(player, periodId, personId);
      const chest = rewardsOf(track)[track.chests.findIndex(one => one.starCount === starCount)];
      if (!chest) return refuse('2800001', `no chest has ${starCount} stars`);
      return { result: true, reward: claimRewards(player, [chest], world, { codes: ['1100010', '1000005'] }).goods };
    },
  },
};
