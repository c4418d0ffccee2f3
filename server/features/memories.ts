import { memories } from '../../demo/story/phone.json';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { dayOf, startOfDay } from '../rules/calendar';
import { whoIs } from '../rules/contacts';

declare module '../machinery/Player' {
  interface Player {
    /** How many days before their first login the test players met the heroes. */
    knownBefore: number;
  }
}

/** The day on which the player met the heroes. */
const firstDay = ({ user, knownBefore }: Player): number => dayOf(Date.parse(user.createdAt)) - knownBefore;

/** The time of day of a memory: 15 hours after the day's beginning, which is the evening. */
const EVENING = 15 * 60 * 60 * 1000;

export const feature: Feature = {
  startData: { knownBefore: { new: 0, mid: 30, late: 127 } },
  routes: {
    'accompany/queryPersonMemoryRecord': ({ personId }, player, { now }: World) => {
      const met = firstDay(player);
      const activeDays = dayOf(now) - met + 1;
      const userAccompanyMemoryRecordDTOS = memories
        .filter(one => one.personId === personId && one.day <= activeDays)
        .toReversed()
        .map(({ day, memoryText, memoryPic }) => ({
          memoryText,
          ...(memoryPic && { memoryPic }),
          createdTime: Math.min(now, startOfDay(met + day - 1) + EVENING),
        }));
      return { activeDays, headId: whoIs(player, personId).headId, userAccompanyMemoryRecordDTOS };
    },
  },
};
