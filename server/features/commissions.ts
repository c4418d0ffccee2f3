import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import type { Flag, Goods } from '../../src/net/answers/base';
import type { DelegateTaskDetailDTO, MaterialLocationDTO } from '../../src/net/answers/delegate';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { expToNext } from '../rules/cards';
import { caseTrack, fileOf, hasSolvableCase, isCaseOpen, isTypeOpen, numbersTo, openFile, type CaseFile } from '../rules/caseFiles';
import * as rules from '../rules/commissions';
import { casesOf, STEPS, type Task } from '../rules/commissions';
import { count } from '../rules/counts';
import { grant, multiplied, pay, summedUp, typeOf } from '../rules/goods';
import { refill } from '../rules/refill';
import { answerOf, hasChest } from '../rules/starTrack';
import { finish, openNode } from '../rules/story';

/** Where materials are sold, by type: the tab of the exchange shop and the offer. */
const shops = new Map<number, Omit<MaterialLocationDTO, 'userDelegateLocationDTO'>>([
  [GoodsType.DEBRISNEW, { canJumpToExchangeStore: 1, presentBagTag: 0 }],
  [GoodsType.CARDSTAR_UPGRADE_METERIAL, { canJumpToExchangeStore: 2, presentBagTag: 3 }],
]);

/** The first commission step that rewards the player with a good. `canJump` tells the client whether the player has unlocked that step. */
function stepWith(goodId: number, player: Player): MaterialLocationDTO['userDelegateLocationDTO'] {
  const source = rules.sourceOf(goodId);
  if (!source) return null;
  const { type: delegateType, level: delegateLevel } = source;
  const canJump = isTypeOpen(delegateType, player) && (delegateLevel === 1 || fileOf(player, delegateType, 1).truths[0] > 0);
  return { delegateType, delegateId: 1, delegateLevel, delegateOrder: 1, canJump };
}

declare module '../machinery/Player' {
  interface Player {
    /** When the refill of the next point of action power began; 0 while it is full. */
    powerSince: number;
    /** When the refill of the next pass ticket began; 0 while they are full. */
    ticketSince: number;
  }
}

const powerEvery = 5 * 60 * 1000;
const ticketEvery = 4 * 60 * 60 * 1000;

const goodStars = [3, 3, 2, 3, 2, 3];
const solved: CaseFile = { stars: [goodStars, [3, 2, 2, 3, 1, 2]], truths: [1, 2] };
const begun: CaseFile = { stars: [[3, 2, 1], []], truths: [0, 0] };
/** A case whose steps are all passed, but whose solution is not chosen yet. */
const solvable: CaseFile = { stars: [[3, 3, 2, 1, 3, 2], []], truths: [0, 0] };

const flag = (is: unknown): Flag => (is ? 1 : 0);

/** A step or a fight with the player's progress. */
interface PlayerTask {
  task: Task;
  /** The most stars that the player has won in this step or fight. */
  best: number;
  /** Whether the player has never passed this step or fight, so that its first rewards are still to come. */
  isNew: boolean;
  /** Records a victory with its stars. */
  won: (stars: number) => void;
}

interface StepId {
  delegateType: number;
  delegateId: number;
  delegateLevel: number;
  delegateOrder: number;
}

function stepAt(player: Player, { delegateType: type, delegateId: id, delegateLevel: level, delegateOrder: order }: StepId): PlayerTask {
  const task = rules.stepOf(type, id, level, order);
  const file = openFile(player, type, id, level);
  const steps = file.stars[level - 1]!;
  if (order > steps.length + 1) refuse('2200002', `after ${steps.length} steps she can't begin step ${order}`);
  const best = steps[order - 1] ?? 0;
  const won = (stars: number): void => {
    steps[order - 1] = Math.max(best, stars);
    player.cases[`${type}_${id}`] = file;
  };
  return { task, best, isNew: order > steps.length, won };
}

function fightAt(player: Player, plotId: string, world: World): PlayerTask {
  const task = rules.fightOf(plotId);
  const index = openNode(player, plotId);
  const { stars } = player.plot;
  return { task, best: stars[index] ?? 0, isNew: index === stars.length, won: won => finish(player, plotId, won, world) };
}

type Place = Pick<DelegateTaskDetailDTO, 'delegateLevel' | 'delegateOrder' | 'isOpen'>;

const recordOf = (player: Player, { record }: Task, place: Place, starCount: number): DelegateTaskDetailDTO => ({
  ...record,
  ...place,
  starCount,
  isFirstRewardReceive: flag(place.isOpen === 1),
  cardMaxCount: rules.teamSize(player),
});

function stepsOf(player: Player, type: number, id: number, level: number): DelegateTaskDetailDTO[] {
  const stars = fileOf(player, type, id).stars[level - 1]!;
  return numbersTo(STEPS).map(order => {
    const isOpen = order <= stars.length ? 1 : order === stars.length + 1 ? 2 : 0;
    const place = { delegateLevel: level, delegateOrder: order, isOpen } as const;
    return recordOf(player, rules.stepOf(type, id, level, order), place, stars[order - 1] ?? 0);
  });
}

/** Gives found goods to the player and returns them as fields of the answer. */
function reward(player: Player, found: readonly Goods[], world: World) {
  const rewards = summedUp(found);
  const { mentalUpgrade } = grant(player, rewards, world);
  return { rewards, ...(mentalUpgrade && { mentalUpgrade }) };
}

/** Repeats a step without a team, once or five times. The player must have won two stars there. */
function surveyQuickly(player: Player, { task, best }: PlayerTask, often: number, world: World) {
  if (![1, 5].includes(often) || best < 2) refuse('2200005', `with ${best} stars she can't survey ${often} times at once`);
  pay(player, multiplied(task.record.costList, often), world);
  const found = numbersTo(often).flatMap(() => [...task.record.commonRewardList, ...rules.randomRewards(player, task)]);
  return { starCount: best, cardStateList: [], ...reward(player, found, world) };
}

/** Scores a team. A survey without a star costs nothing. */
function survey(player: Player, { task, isNew, won }: PlayerTask, cardOrders: string, world: World) {
  const team = rules.teamOf(player, cardOrders).map(card => ({ ...card, score: rules.scoreOf(task, card) }));
  const score = team.reduce((sum, card) => sum + card.score, 0);
  const starCount = rules.starsFor(task, score);
  const cardStateList = team.map(({ cardId, cardQuality, level, needExp, score: ratiocinationCount }) => {
    const maxExp = expToNext(level);
    return { cardId, cardQuality, ratiocinationCount, level, isUpgradeLevel: 0 as const, hasExp: maxExp - needExp, maxExp };
  });
  if (!starCount) return { starCount, cardStateList, rewards: [] };
  pay(player, task.record.costList, world);
  won(starCount);
  const found = [...(isNew ? task.record.firstRewardList : []), ...task.record.commonRewardList, ...rules.randomRewards(player, task)];
  return { starCount, cardStateList, ...reward(player, found, world) };
}

const showsDot = (type: number) => (player: Player) =>
  isTypeOpen(type, player) && (hasSolvableCase(player, type) || hasChest(player, caseTrack(player, type)));

export const feature: Feature = {
  startData: {
    cases: {
      new: {},
      mid: { '1_1': { stars: [goodStars, [2, 1]], truths: [1, 0] }, '1_2': begun },
      late: {
        '1_1': solved,
        '1_2': { stars: [goodStars, []], truths: [2, 0] },
        '1_3': solvable,
        '2_1': solvable,
        '3_1': solved,
        '3_2': begun,
      },
    },
    powerSince: { new: 0, mid: 0, late: 0 },
    ticketSince: { new: 0, mid: 0, late: 0 },
  },

  beforeCall: (player, { now }) => {
    const { user, powerSince, ticketSince } = player;
    const power = refill({ num: user.currentPower, since: powerSince }, { limit: user.powerLimit, every: powerEvery }, now);
    const tickets = refill({ num: user.currentTicket, since: ticketSince }, { limit: user.ticketLimit, every: ticketEvery }, now);
    Object.assign(user, { currentPower: power.num, currentTicket: tickets.num });
    Object.assign(player, { powerSince: power.since, ticketSince: tickets.since });
  },

  routes: {
    'delegate/queryDelegatePower': (_, { user: { currentPower, powerLimit, currentTicket, ticketLimit } }) => ({
      currentPower,
      powerLimit,
      currentTicket,
      ticketLimit,
    }),

    'delegate/queryDelegateTaskNewAll': ({ delegateType }, player) => ({
      ...answerOf(player, caseTrack(player, delegateType)),
      configDelegateTaskVer2DTOS: numbersTo(casesOf(delegateType)).map(delegateId => {
        const { stars, truths } = fileOf(player, delegateType, delegateId);
        return {
          delegateId,
          isOpen: flag(isCaseOpen(player, delegateType, delegateId)),
          primaryCount: STEPS,
          primaryPassedCount: stars[0].length,
          primaryIsFinished: flag(truths[0]),
          seniorCount: STEPS, // also while that level is closed, since 0 of 0 would count as finished
          seniorPassedCount: stars[1].length,
          seniorIsFinished: flag(truths[1]),
          cardNumIdList: rules.teamOpensAt.join(),
        };
      }),
    }),

    'delegate/queryDelegateStarPeriodReward': ({ delegateType }, player) => answerOf(player, caseTrack(player, delegateType)),

    'delegate/queryDelegateNewDetail': ({ delegateType, delegateId }, player) => {
      const { truths } = openFile(player, delegateType, delegateId);
      const levels = truths[0] ? [1, 2] : [1];
      return {
        delegateTaskDetailDTOs: levels.flatMap(level => stepsOf(player, delegateType, delegateId, level)),
        primarySelect: truths[0],
        seniorSelect: truths[1],
      };
    },

    'delegate/queryDelegateFightDetail': ({ plotId }, player, world) => {
      const { task, best, isNew } = fightAt(player, plotId, world);
      const place = { delegateLevel: 1, delegateOrder: 1, isOpen: isNew ? 2 : 1 } as const;
      return { ...recordOf(player, task, place, best), plotId, cardNumIdList: rules.teamOpensAt.join() };
    },

    /** Scores a survey or a fight. For a fight of the main story only `plotId` counts, not the fields of the commission. */
    'delegate/doDelegateExplore': ({ cardOrders, quickTimes, plotId, ...step }, player, world) => {
      const playerTask = plotId ? fightAt(player, plotId, world) : stepAt(player, step);
      const outcome = quickTimes ? surveyQuickly(player, playerTask, quickTimes, world) : survey(player, playerTask, cardOrders, world);
      if (!plotId && outcome.starCount) count(player, MissionType.FINISH_WEITUO, world, { num: quickTimes || 1 });
      return { result: true, exploreLevelNum: playerTask.task.scores.join(), ...outcome };
    },

    'delegate/doFinishDelegateNew': ({ delegateType, delegateId, delegateLevel, finishAnswer }, player, world) => {
      const { stars, truths } = openFile(player, delegateType, delegateId, delegateLevel);
      if (![1, 2, 3].includes(finishAnswer)) refuse('1000008', `a truth is of grade 1 to 3, not ${finishAnswer}`);
      if (stars[delegateLevel - 1]!.length < STEPS) refuse('2200002', 'clues are still missing');
      if (truths[delegateLevel - 1]) refuse('2200004', 'she has told the truth before');
      truths[delegateLevel - 1] = finishAnswer;
      const rewards = rules.truthRewards(delegateLevel, finishAnswer);
      grant(player, rewards, world);
      return { result: true, rewards };
    },

    'delegate/queryMeterialGetLocation': ({ goodId }, player) => ({
      userDelegateLocationDTO: stepWith(goodId, player),
      ...(shops.get(typeOf(goodId)) ?? { canJumpToExchangeStore: 0, presentBagTag: 0 }),
    }),
  },

  starTracks: { [StarPeriodType.WEITUO]: caseTrack },
  redDots: { showFirstRedDot: showsDot(1), showSecondRedDot: showsDot(2), showThirdRedDot: showsDot(3), showFourthRedDot: showsDot(4) },
};
