import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';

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
    'dating/updateUserDatingReadState': ({ storyId, poltId, personId }, { dates }) => {
      if (![1, 2, 3, 4].includes(personId)) refuse('1000008', `there is no hero ${personId}`);
      const part = `${personId}_${storyId}_${poltId}`;
      if (!dates.includes(part)) dates.push(part);
    },
  },
};
