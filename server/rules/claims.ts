import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';

/** A reward that comes again has a number for each time: `{ on: dayOf(now) }` for every day, `{ on: weekOf(now) }` for every week. */
interface Turn {
  on?: number;
}

export const hasClaimed = (player: Player, reward: string, { on = 0 }: Turn = {}): boolean => player.claims[reward] === on;

/** Notes that she takes a reward, or refuses when she has had it. */
export function claim(player: Player, reward: string, { on = 0, code = '1000005' }: Turn & { code?: string } = {}): void {
  if (hasClaimed(player, reward, { on })) refuse(code, `${reward} was claimed before`);
  player.claims[reward] = on;
}
