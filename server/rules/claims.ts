import { MissionState, RewardState } from '../../src/core/ids/RewardState';
import type { Goods } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { grant, summedUp } from './goods';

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

/** What lies ready for her as soon as she has come so far, until she takes it. */
export interface Reward extends Turn {
  /** As in `player.claims`. */
  name: string;
  isReached: boolean;
  goods: readonly Goods[];
}

/** As most answers tell it. */
export const stateOf = (player: Player, { name, isReached, ...turn }: Reward): 0 | 1 | 2 =>
  hasClaimed(player, name, turn) ? RewardState.CLAIMED : isReached ? RewardState.DUE : RewardState.FAR;

const inMissions = {
  [RewardState.FAR]: MissionState.OPEN,
  [RewardState.DUE]: MissionState.DUE,
  [RewardState.CLAIMED]: MissionState.DONE,
} as const;

/** As missions and the grid tell it. */
export const missionStateOf = (player: Player, reward: Reward): 0 | 1 | 2 => inMissions[stateOf(player, reward)];

export const waits = (player: Player, reward: Reward): boolean => stateOf(player, reward) === RewardState.DUE;

/** Of rewards that follow one another the first that she has not had; the last one when she has had them all. */
export const nextOf = <Kind extends Reward>(player: Player, rewards: readonly Kind[]): Kind =>
  rewards.find(reward => stateOf(player, reward) !== RewardState.CLAIMED) ?? rewards.at(-1)!;

interface Taking {
  /** Whose affection and mood a reward raises; without him it is the hero whom she is with. */
  personId?: number;
  /** What she reads when it is too early, and when she has had it. */
  codes?: readonly [early: string, again: string];
}

/**
 * She takes these rewards, all of them or none: one that she has not come to, or has had, ends the call. "Claim all" is
 * `take(player, rewards.filter(one => waits(player, one)), world)`.
 */
export function take(player: Player, rewards: readonly Reward[], world: World, { personId, codes = ['1000008', '1000005'] }: Taking = {}) {
  const [early, code] = codes;
  for (const { name, isReached, on = 0 } of rewards) {
    if (!isReached) refuse(early, `she has not come to ${name} yet`);
    claim(player, name, { on, code });
  }
  const goods = summedUp(rewards.flatMap(reward => reward.goods));
  return { goods, gains: grant(player, goods, world, personId) };
}
