import type { World } from '../machinery/Feature';
import type { Count, Player } from '../machinery/Player';
import { dayOf, weekOf } from './calendar';

/**
 * How often she has done something: today, this week and ever. A feature counts with `count(player, MissionType.FEED_CAT, world)`;
 * missions, achievements and limits ask with `counted`. What only one feature counts has a text of its own as name.
 */
export function count(player: Player, what: number | string, world: World, num = 1): Count {
  const { ever, today, thisWeek } = counted(player, what, world);
  return (player.counts[what] = {
    ever: ever + num,
    day: dayOf(world.now),
    today: today + num,
    week: weekOf(world.now),
    thisWeek: thisWeek + num,
  });
}

export function counted(player: Player, what: number | string, { now }: World): Pick<Count, 'ever' | 'today' | 'thisWeek'> {
  const { ever = 0, day, today = 0, week, thisWeek = 0 } = player.counts[what] ?? {};
  return { ever, today: day === dayOf(now) ? today : 0, thisWeek: week === weekOf(now) ? thisWeek : 0 };
}
