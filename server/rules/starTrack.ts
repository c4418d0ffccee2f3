import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods, StarTrack } from '../../src/net/answers/base';
import type { Player } from '../machinery/Player';
import { isClaimable, rewardStateOf, type Reward } from './claims';
import { good } from './goods';

/** The stars of a chapter, and the chests with rewards for them. */
export interface Track {
  /** The name of the track, which is part of its rewards' keys in `player.claims`. */
  name: string;
  stars: number;
  most: number;
  chests: readonly { starCount: number; rewardList: Goods[] }[];
}

/** Finds the stars of a chapter. `personId` is the hero of a branch chapter. */
export type TrackOf = (player: Player, periodId: number, personId: number) => Track;

/** The chests as rewards, in their order. */
export const rewardsOf = ({ name, stars, chests }: Track): Reward[] =>
  chests.map(({ starCount, rewardList }) => ({ name: `${name}, ${starCount} stars`, isReached: stars >= starCount, goods: rewardList }));

export const diamondChests = (...chests: (readonly [starCount: number, diamonds: number])[]): Track['chests'] =>
  chests.map(([starCount, num]) => ({ starCount, rewardList: [good(GoodsType.DIAMOND, num)] }));

/** The track as it is sent to the client. */
export function answerOf(player: Player, track: Track): StarTrack {
  const { stars, most, chests } = track;
  return {
    hasStarCount: stars,
    allStarCount: most,
    userStarPeriodRewardDTOS: rewardsOf(track).map((reward, i) => ({ ...chests[i]!, isReward: rewardStateOf(player, reward) })),
  };
}

export const hasChest = (player: Player, track: Track): boolean => rewardsOf(track).some(reward => isClaimable(player, reward));
