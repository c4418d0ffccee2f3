import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { feelings } from '../../src/core/UserInfo';
import type { Goods } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { cardsOf } from './cards';
import { isClaimable, type Reward } from './claims';
import { counted } from './counts';
import { good } from './goods';
import { heroes } from './heroes';

const { CATCOIN, DIAMOND, DRAW_MATERIAL } = GoodsType;

declare module '../machinery/Player' {
  interface Player {
    /** What the test players have done with each hero before their first login. */
    togetherBefore: Record<number, { touched: number; given: number; met: number }>;
  }
}

/** The player's progress with a hero. */
export function numbersWith(player: Player, personId: number, world: World) {
  const { touched = 0, given = 0, met = 0 } = player.togetherBefore[personId] ?? {};
  const ever = (kind: MissionType): number => counted(player, kind, world, personId).ever;
  const cards = cardsOf(player, personId);
  return {
    userTouchCount: touched + ever(MissionType.TOUCH_PERSON),
    userGiveGiftCount: given + ever(MissionType.SEND_GIFT),
    userGoodFeelLevel: player.user[feelings[personId]![1]],
    userDatingPactCount: met + ever(MissionType.READ_FUYUE),
    userCardCount: cards.length,
    userStarCardCount: cards.filter(({ star }) => star > 1).length,
  };
}

/** What each column of the grid counts, and its goal. The goals are the same for all heroes. */
export const columns = [
  ['userTouchCount', 30],
  ['userGiveGiftCount', 20],
  ['userGoodFeelLevel', 10],
  ['userDatingPactCount', 3],
  ['userCardCount', 2],
  ['userCardCount', 4],
  ['userStarCardCount', 1],
  ['userStarCardCount', 2],
  ['userStarCardCount', 3],
] as const satisfies readonly (readonly [keyof ReturnType<typeof numbersWith>, number])[];

const forRow: Goods[] = [good(DIAMOND, 200), good(DRAW_MATERIAL, 3)];
const forColumn: Goods[] = [good(CATCOIN, 5000)];

/** The reward for reaching all nine goals with one hero. */
export function rowReward(player: Player, personId: number, world: World): Reward {
  const numbers = numbersWith(player, personId, world);
  return { name: `grid, hero ${personId}`, isReached: columns.every(([what, goal]) => numbers[what] >= goal), goods: forRow };
}

/** The reward for reaching one goal with all heroes. */
export function columnReward(player: Player, index: number, world: World): Reward {
  const [what, goal] = columns[index]!;
  const isReached = heroes.every(personId => numbersWith(player, personId, world)[what] >= goal);
  return { name: `grid, column ${index}`, isReached, goods: forColumn };
}

export const isGridDue = (player: Player, world: World): boolean =>
  [...heroes.map(personId => rowReward(player, personId, world)), ...columns.map((_, index) => columnReward(player, index, world))].some(
    reward => isClaimable(player, reward),
  );
