import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { dayOf } from './calendar';

/** What she pays for by the month. Its days may be asked for by any feature: more gifts, double rewards, packs of its own. */
export const MONTH_CARD = 'month card';
/** A hero's month card, which the phone calls his bill. */
export const companionOf = (personId: number): string => `companion ${personId}`;

/** So many days one payment lasts. */
export const MONTH = 30;

/** How many days it still runs, today included; 0 when it doesn't. */
export const daysLeft = ({ passes }: Player, pass: string, { now }: World): number => Math.max(0, (passes[pass] ?? 0) - dayOf(now));

/** Who buys it again before it ends loses no day. */
export function extend(player: Player, pass: string, world: World): void {
  player.passes[pass] = dayOf(world.now) + daysLeft(player, pass, world) + MONTH;
}
