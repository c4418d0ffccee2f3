import type { World } from '../machinery/Feature';
import type { Count, Player } from '../machinery/Player';
import { dayOf, weekOf } from './calendar';

interface Times {
  num?: number;
  /** Whom she did it with: it counts for him too. */
  personId?: number;
}

const nameOf = (what: number | string, personId: number): string => (personId ? `${what} with ${personId}` : `${what}`);

/**
 * She has done something: `count(player, MissionType.FEED_CAT, world)`. A feature says only this. Missions, achievements and limits
 * look here (`counted`, or `progressOf` in deeds.ts). What only one feature counts has a text of its own as name.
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

/** How often she has done it: today, this week and ever; with one hero, or with all. */
export const counted = (player: Player, what: number | string, world: World, personId = 0): Counted =>
  timesOf(player, nameOf(what, personId), world);

export type Counted = Pick<Count, 'ever' | 'today' | 'thisWeek'>;

function timesOf({ counts }: Player, name: string, { now }: World): Counted {
  const { ever = 0, day, today = 0, week, thisWeek = 0 } = counts[name] ?? {};
  return { ever, today: day === dayOf(now) ? today : 0, thisWeek: week === weekOf(now) ? thisWeek : 0 };
}
