import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { claim } from '../rules/claims';
import { grant } from '../rules/goods';
import { chestName } from '../rules/starTrack';

/** The chests for the stars of main chapters, branch chapters and commissions. */
export const feature: Feature = {
  routes: {
    'plot/getStarPeriodReward': ({ periodType, periodId, personId, starCount }, player, world) => {
      const trackOf = world.starTracks.get(`${periodType}`) ?? refuse('1000008', `there are no stars of kind ${periodType}`);
      const track = trackOf(player, periodId, personId);
      const chest = track.chests.find(one => one.starCount === starCount) ?? refuse('2800001', `no chest has ${starCount} stars`);
      if (track.stars < starCount) refuse('1100010', `she has ${track.stars} of ${starCount} stars`);
      claim(player, chestName(track, starCount));
      grant(player, chest.rewardList, world);
      return { result: true, reward: chest.rewardList };
    },
  },
};
