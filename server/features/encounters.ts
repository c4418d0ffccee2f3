/*
 * Runs a board game on a ring of cells, where each throw of a die moves the player, counts an
 * encounter with the hero of the new cell and grants that cell's reward. Reading new story
 * sections gives the dice. The `pond` of the player holds all progress, and the rewards for total
 * encounters, for one hero and for the whole board are derived from it on each request. A throw
 * must change the pond before it asks for these rewards, since they look at its current numbers.
 */
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { RewardState } from '../../src/core/ids/RewardState';
import type { Goods } from '../../src/net/answers/base';
import type { ConfigMeetPeriodRewardDTO } from '../../src/net/answers/dates';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { sectionsRead } from '../rules/branches';
import { roll } from '../rules/chance';
import { claimRewards, hasClaimed, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { count } from '../rules/counts';
import { good, grant, owned, pay } from '../rules/goods';
import { heroes, ofHero } from '../rules/heroes';
import { ownsEncounterOutfit, ENCOUNTER_OUTFIT, piecesOfOutfit } from '../rules/outfits';
import { priceOf } from '../rules/prices';
import { sectionsIn } from '../rules/story';

const { CATCOIN, CHESS, CLOTHESCOIN, DELEGATE_POWER, DIAMOND, DRAW_MATERIAL, PRESENT, SANDOFTIME, SYNTHETICTICKET } = GoodsType;
const { FAR, CLAIMED, DUE } = RewardState;

declare module '../machinery/Player' {
  interface Player {
    pond: {
      /** The number of the player's cell on the board, from 1. */
      cell: number;
      /** The cells that the player has visited. */
      lit: number[];
      /** The number of encounters with each hero. */
      met: number[];
      /** The number of read sections for which dice were given; -1 before the first count. */
      sections: number;
    };
  }
}

/**
 * The entry for cell n has index n - 1. The length, 23, is also the size of the ring and the
 * number of cells to visit for the final reward, so adding an entry changes all three.
 */
const cellRewards: readonly Goods[] = [
  good(CATCOIN, 200),
  good(DIAMOND, 20),
  good(SANDOFTIME, 2),
  good(DIAMOND, 30),
  good(CLOTHESCOIN, 30),
  good(CATCOIN, 300),
  good(DIAMOND, 30),
  good(DELEGATE_POWER, 10),
  good(PRESENT, 1),
  good(DIAMOND, 30),
  good(CLOTHESCOIN, 50),
  good(SYNTHETICTICKET, 1),
  good(DIAMOND, 20),
  good(CATCOIN, 500),
  good(DIAMOND, 30),
  good(DELEGATE_POWER, 10),
  good(CATCOIN, 300),
  good(DIAMOND, 50),
  good(CLOTHESCOIN, 30),
  good(SANDOFTIME, 5),
  good(CATCOIN, 800),
  good(DIAMOND, 30),
  good(DIAMOND, 60),
];
/** Cells with a piece of a hero's outfit, by the hero's id. The piece replaces the cell's reward until the player has all pieces. */
const pieceCells: Readonly<Record<number, number>> = { 4: 1, 10: 2, 15: 3, 22: 4 };
/** The hero whom the player meets on a cell. */
const heroAt = (cell: number): number => Math.ceil(cell / 6);

/**
 * Owning the outfit settles the question, however few pieces the player still holds. Otherwise the
 * pieces are compared with the full number in `piecesOfOutfit`.
 */
const lacksPieces = (player: Player, hero: number, world: World): boolean => {
  const whole = piecesOfOutfit(hero);
  return !ownsEncounterOutfit(player, hero) && owned(player, whole, world) < whole.num;
};

/**
 * `piecesOfOutfit` carries the number for the whole outfit, so `num` is set to 1 for a single
 * find. The answer can change once a piece is granted.
 */
function rewardOn(player: Player, cell: number, world: World): Goods {
  const hero = pieceCells[cell];
  return hero && lacksPieces(player, hero, world) ? { ...piecesOfOutfit(hero), num: 1 } : cellRewards[cell - 1]!;
}

const sum = (numbers: readonly number[]): number => numbers.reduce((total, num) => total + num, 0);

/** Rewards for the total number of encounters. */
const meetings: readonly (readonly [times: number, reward: Goods])[] = [
  [5, good(DIAMOND, 50)],
  [10, good(CLOTHESCOIN, 100)],
  [15, good(SANDOFTIME, 5)],
  [20, good(CATCOIN, 800)],
  [30, good(DIAMOND, 80)],
  [40, good(DELEGATE_POWER, 30)],
  [50, good(CLOTHESCOIN, 200)],
  [60, good(DIAMOND, 200)],
  [80, good(SYNTHETICTICKET, 3)],
  [100, good(DIAMOND, 300)],
];
/**
 * With encounters of 10, 4, 3 and 1 the total is 18, so the rewards for 5, 10 and 15 are reached
 * and the one for 20 is not.
 */
const rewardsOf = (player: Player): Reward[] =>
  meetings.map(([needed, reward]) => ({ name: `${needed} encounters`, isReached: sum(player.pond.met) >= needed, goods: [reward] }));

/** Rewards for encounters with the same hero. */
const milestones: readonly (readonly [times: number, reward: Goods])[] = [
  [10, good(DIAMOND, 60)],
  [30, good(DRAW_MATERIAL, 5)],
  [50, good(DRAW_MATERIAL, 10)],
];
/**
 * The hero's id is part of the name, which keeps the claims of the four heroes apart.
 */
const milestonesOf = (player: Player, hero: number): Reward[] =>
  milestones.map(([needed, reward]) => ({
    name: `${needed} encounters with hero ${hero}`,
    isReached: ofHero(player.pond.met, hero) >= needed,
    goods: [reward],
  }));

/**
 * Compares only lengths, so `lit` must hold each cell once.
 */
const allCellsReward = ({ pond }: Player): Reward => ({
  name: 'every stone of the pond',
  isReached: pond.lit.length === cellRewards.length,
  goods: [good(DIAMOND, 300), good(DRAW_MATERIAL, 10)],
});

/** The state of the duck that opens the milestones: shining while a reward can be claimed, coloured after the first claimed one. */
function duckStateOf(player: Player): 0 | 1 | 2 {
  const states = heroes.flatMap(hero => milestonesOf(player, hero)).map(reward => rewardStateOf(player, reward));
  // The order of the search decides: one due reward outweighs any number of claimed ones, and
  // `FAR` remains when there is neither.
  return [DUE, CLAIMED].find(state => states.includes(state)) ?? FAR;
}

/**
 * Takes its numbers at the moment of the call, so a route that changes the pond or the goods must
 * call it afterwards.
 */
const boardOf = (player: Player, world: World) => ({
  meetCount: sum(player.pond.met),
  chessCount: owned(player, good(CHESS, 1), world),
  currentChessId: player.pond.cell,
  configMeetPeriodRewardDTOS: rewardsOf(player).map((reward, i): ConfigMeetPeriodRewardDTO => ({
    meetId: i + 1,
    meetCount: meetings[i]![0],
    receiveState: rewardStateOf(player, reward),
    rewardList: [...reward.goods],
  })),
  clothesCanget: duckStateOf(player),
  sweetBagCanGet: hasClaimed(player, allCellsReward(player).name),
});

export const feature: Feature = {
  startData: {
    pond: {
      new: { cell: 1, lit: [1], met: [0, 0, 0, 0], sections: -1 },
      mid: { cell: 1, lit: [1], met: [0, 0, 0, 0], sections: -1 },
      late: { cell: 18, lit: [1, 2, 3, 4, 6, 7, 9, 11, 12, 13, 14, 16, 18], met: [10, 4, 3, 1], sections: -1 },
    },
  },
  goods: { new: {}, mid: { 400001: 10 }, late: { 400001: 5, 390001: 3, 390002: 1, 390004: 2 } },

  /** Gives a die for each section of the stories that was read for the first time. */
  beforeCall: (player, world) => {
    const { plot, branches, pond } = player;
    const read = sectionsIn(plot.stars.length) + sectionsRead(branches);
    // With 10 sections stored and 12 read, this grants 2 dice. At -1 nothing is granted, and the
    // number read so far becomes the starting point. The grant needs the old number, so it comes
    // before the update.
    if (pond.sections >= 0 && read > pond.sections) grant(player, [good(CHESS, read - pond.sections)], world);
    pond.sections = read;
  },

  routes: {
    'activity/querySweetMeetList': (_, player, world) => ({
      ...boardOf(player, world),
      configMeetChessRewardDTOS: cellRewards.map((__, i) => ({
        hasPassed: player.pond.lit.includes(i + 1),
        rewardList: [rewardOn(player, i + 1, world)],
      })),
      chessCost: priceOf(400001)[0]!,
      sweetRewardList: [...allCellsReward(player).goods],
    }),

    /** Throws a die. `meetCount` is the number of the throw, so that a repeated request is refused. */
    'activity/playChess': ({ meetCount }, player, world) => {
      const { pond } = player;
      // After 18 encounters only throw 19 is accepted; sent again, it meets a total of 19 and is
      // refused. The check stands before the payment, so a refused throw costs no die.
      if (meetCount !== sum(pond.met) + 1) refuse('3100004', `her board shows ${meetCount - 1} encounters, and there are ${sum(pond.met)}`);
      pay(player, [good(CHESS, 1)], world);
      // A roll from 0 up to, but not including, 1 gives 1 to 6.
      const randomNum = 1 + Math.floor(6 * roll(player));
      // Shifts to a count from 0 for the remainder and back again, so cell 23 can be reached and 0
      // cannot. From cell 21 a 5 leads to 25 % 23 + 1 = 3.
      pond.cell = ((pond.cell + randomNum - 1) % cellRewards.length) + 1;
      const hero = heroAt(pond.cell);
      pond.met[hero - 1]!++;
      count(player, MissionType.MEET, world, { personId: hero });
      if (!pond.lit.includes(pond.cell)) pond.lit.push(pond.cell);
      // Must be fixed before the grant: after the last piece, `rewardOn` would name the cell's
      // ordinary reward instead.
      const found = rewardOn(player, pond.cell, world);
      grant(player, [found], world);
      // Asked after the grant, so it is true just when this find completed the pieces.
      const isLastPiece = found.type === GoodsType.CLOSE_DEBRIS && !lacksPieces(player, hero, world);
      // The new cell is already in `lit`, so the throw that reaches the last unvisited cell also
      // brings the final reward. On other throws the list is empty.
      const { goods } = claimRewards(
        player,
        [allCellsReward(player)].filter(reward => isClaimable(player, reward)),
        world,
      );
      return { result: true, ...boardOf(player, world), randomNum, getReward: [found, ...goods], pieceHide: isLastPiece };
    },

    'activity/getMeetCountReward': ({ meetId }, player, world) => {
      const reward = rewardsOf(player)[meetId - 1] ?? refuse('1000008', `there is no reward ${meetId} for encounters`);
      return { result: true, rewardList: claimRewards(player, [reward], world).goods };
    },

    'activity/queryPersonTimesGetInfo': (_, player) =>
      heroes.map(personId => {
        // The times, states and rewards all follow the order of `milestones`, so the client can
        // match them by position.
        const rewards = milestonesOf(player, personId);
        return {
          personId,
          times: milestones.map(([needed]) => needed).join(','),
          isRewardList: rewards.map(reward => rewardStateOf(player, reward)).join(','),
          hasTimes: ofHero(player.pond.met, personId),
          rewardList: rewards.flatMap(({ goods }) => goods),
        };
      }),

    'activity/getMeetAchievementReward': ({ personId, times: needed }, player, world) => {
      // An unlisted number such as 20 gives index -1, which finds no reward and is refused.
      const index = milestones.findIndex(([one]) => one === needed);
      claimRewards(player, [milestonesOf(player, personId)[index] ?? refuse('1000008', `${needed} encounters bring nothing`)], world);
      return { result: true };
    },

    'activity/queryClothesPieceInfo': (_, player, world) =>
      heroes.map(personId => {
        const whole = piecesOfOutfit(personId);
        const hasCount = owned(player, whole, world);
        // Ownership is checked first, so an owned outfit counts as claimed whatever number of
        // pieces is left. Without it, a full set is due and a smaller one is not.
        const clothesState = ownsEncounterOutfit(player, personId) ? CLAIMED : hasCount >= whole.num ? DUE : FAR;
        return { personId, decorateId: ENCOUNTER_OUTFIT, clothesState, hasCount, needCount: whole.num };
      }),
  },
};
