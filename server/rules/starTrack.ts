import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods, StarTrack } from '../../src/net/answers/base';
import type { Player } from '../machinery/Player';
import { hasClaimed } from './claims';

/** The stars of one chapter, and the rewards that wait for them. */
export interface Track {
  /** Of this player, for this chapter. */
  name: string;
  stars: number;
  most: number;
  chests: readonly { starCount: number; rewardList: Goods[] }[];
}

/** Which chapter is meant: its number, and the hero's when it is his. */
export type TrackOf = (player: Player, periodId: number, personId: number) => Track;

export const chestName = ({ name }: Track, starCount: number): string => `${name}, ${starCount} stars`;

export const diamondChests = (...chests: (readonly [starCount: number, diamonds: number])[]): Track['chests'] =>
  chests.map(([starCount, num]) => ({ starCount, rewardList: [{ type: GoodsType.DIAMOND, id: 90001, num }] }));

/** As the client gets it. */
export function answerOf(player: Player, track: Track): StarTrack {
  const { stars, most, chests } = track;
  return {
    hasStarCount: stars,
    allStarCount: most,
    userStarPeriodRewardDTOS: chests.map(({ starCount, rewardList }) => {
      const isReward = stars < starCount ? 0 : hasClaimed(player, chestName(track, starCount)) ? 1 : 2;
      return { starCount, isReward, rewardList };
    }),
  };
}

export const hasChest = (player: Player, track: Track): boolean =>
  answerOf(player, track).userStarPeriodRewardDTOS.some(({ isReward }) => isReward === 2);
