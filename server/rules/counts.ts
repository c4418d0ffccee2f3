import type { World } from '../machinery/Feature';
import type { Count, Player } from '../machinery/Player';
import { dayOf, weekOf } from './calendar';

interface Times {
  num?: number;
  /** The hero of the action, who has a count of his own as well. */
  personId?: number;
}

const nameOf = (what: number | string, personId: number): string => (personId ? `${what} with ${personId}` : `${what}`);

/**
 * Counts an action of the player: `count(player, MissionType.FEED_CAT, world)`. Missions, achievements and limits read it with `counted`,
 * or with `progressOf` in progress.ts. Actions that only one feature counts have a text as name.
 */
export function count(player: Player, what: number | string, world: World, { num = 1, personId = 0 }: Times = {}): void {
  for (const name of new Set([nameOf(what, 0), nameOf(what, personId)])) {
    const { ever, today, thisWeek } = timesOf(player, name, world);
    player.counts[name] = {
      ever: ever + num,
      day: dayOf(world.now),
      today: today + num,
      week: weekOf(world.now),
      thisWeek: thisWeek + num,
    };
  }
}

/** How often the player has done something today, this week and ever, with one hero or with all. */
export const counted = (player: Player, what: number | string, world: World, personId = 0): Counted =>
  timesOf(player, nameOf(what, personId), world);

export type Counted = Pick<Count, 'ever' | 'today' | 'thisWeek'>;

function timesOf({ counts }: Player, name: string, { now }: World): Counted {
  const { ever = 0, day, today = 0, week, thisWeek = 0 } = counts[name] ?? {};
  return { ever, today: day === dayOf(now) ? today : 0, thisWeek: week === weekOf(now) ? thisWeek : 0 };
}
