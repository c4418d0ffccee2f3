import { MissionState, RewardState } from '../../src/core/ids/RewardState';
import type { Goods } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { grant, summedUp } from './goods';

/** The day or week of a repeated reward: `{ on: dayOf(now) }` for a daily one, `{ on: weekOf(now) }` for a weekly one. */
interface Period {
  on?: number;
}

export const hasClaimed = (player: Player, reward: string, { on = 0 }: Period = {}): boolean => player.claims[reward] === on;

/** Records that a reward was claimed. Refuses if it was claimed before. */
export function claim(player: Player, reward: string, { on = 0, code = '1000005' }: Period & { code?: string } = {}): void {
  if (hasClaimed(player, reward, { on })) refuse(code, `${reward} was claimed before`);
  player.claims[reward] = on;
}

/** A reward that the player can claim once a goal is reached. */
export interface Reward extends Period {
  /** The key in `player.claims`. */
  name: string;
  isReached: boolean;
  goods: readonly Goods[];
}

/** The state of a reward, by the numbers that most answers use. */
export const rewardStateOf = (player: Player, { name, isReached, ...period }: Reward): 0 | 1 | 2 =>
  hasClaimed(player, name, period) ? RewardState.CLAIMED : isReached ? RewardState.DUE : RewardState.FAR;

const missionStates = {
  [RewardState.FAR]: MissionState.OPEN,
  [RewardState.DUE]: MissionState.DUE,
  [RewardState.CLAIMED]: MissionState.DONE,
} as const;

/** The state of a reward, by the numbers in the answers about missions and the grid. */
export const missionStateOf = (player: Player, reward: Reward): 0 | 1 | 2 => missionStates[rewardStateOf(player, reward)];

export const isClaimable = (player: Player, reward: Reward): boolean => rewardStateOf(player, reward) === RewardState.DUE;

/** The first unclaimed reward of a series; the last reward when all are claimed. */
export const nextOf = <Kind extends Reward>(player: Player, rewards: readonly Kind[]): Kind =>
  rewards.find(reward => rewardStateOf(player, reward) !== RewardState.CLAIMED) ?? rewards.at(-1)!;

interface ClaimOptions {
  /** The hero whose affection and mood a reward raises; without it the current hero. */
  personId?: number;
  /** Error codes: goal not reached yet, already claimed. */
  codes?: readonly [early: string, again: string];
}

/**
 * Claims several rewards, all or none: refuses if a goal is not reached or a reward was claimed before. "Claim all" is
 * `claimRewards(player, rewards.filter(one => isClaimable(player, one)), world)`.
 */
export function claimRewards(
  player: Player,
  rewards: readonly Reward[],
  world: World,
  { personId, codes = ['1000008', '1000005'] }: ClaimOptions = {},
) {
  const [early, code] = codes;
  for (const { name, isReached, on = 0 } of rewards) {
    if (!isReached) refuse(early, `she has not come to ${name} yet`);
    claim(player, name, { on, code });
  }
  const goods = summedUp(rewards.flatMap(reward => reward.goods));
  return { goods, gains: grant(player, goods, world, personId) };
}
