import { MissionType } from '../../src/core/ids/MissionType';
import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { count } from '../rules/counts';

declare module '../machinery/Player' {
  interface Player {
    /** The parts of dates that she has read, as hero, story and part. */
    dates: string[];
  }
}

export const feature: Feature = {
  drawers: { dates: { new: [], mid: [], late: [] } },
  routes: {
    /** Comes also when she leaves in the middle. */
    'dating/updateUserDatingReadState': ({ storyId, poltId, personId }, player, world) => {
      if (![1, 2, 3, 4].includes(personId)) refuse('1000008', `there is no hero ${personId}`);
      const part = `${personId}_${storyId}_${poltId}`;
      count(player, MissionType.READ_FUYUE, world, { personId });
      if (!player.dates.includes(part)) player.dates.push(part);
    },
  },
};
