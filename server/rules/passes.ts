import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { dayOf } from './calendar';

/** The general month card. Features ask `daysLeft` for its benefits: more gifts, double rewards, special packs. */
export const MONTH_CARD = 'month card';
/** The name of a hero's month card, which the phone calls his phone bill. */
export const companionPass = (personId: number): string => `companion ${personId}`;

/** Days that a payment adds. */
export const MONTH = 30;

/** Remaining days of a pass, today included; 0 without it. */
export const daysLeft = ({ passes }: Player, pass: string, { now }: World): number => Math.max(0, (passes[pass] ?? 0) - dayOf(now));

/** Adds a month to a pass. Remaining days are kept. */
export function extend(player: Player, pass: string, world: World): void {
  player.passes[pass] = dayOf(world.now) + daysLeft(player, pass, world) + MONTH;
}
