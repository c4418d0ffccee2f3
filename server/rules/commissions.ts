import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { DelegateTaskDetailDTO } from '../../src/net/answers/delegate';
import type { UserCardDTO } from '../../src/net/answers/card';
import { sumsOf } from '../../src/delegate/TeamRules';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { cardLevels, cardOf } from './cards';
import { roll } from './chance';
import { good } from './goods';
import { path } from './story';

type RewardFields = 'costList' | 'firstRewardList' | 'commonRewardList' | 'rateRewardList';
type RequirementFields = 'recommendAble' | 'personId' | 'personAddRate' | 'leastCardLevel';

/** What a step of a case or a fight of the story requires, costs and gives. It is the same for every player. */
export interface Task {
  /** The fields that are sent to the client. */
  record: Pick<DelegateTaskDetailDTO, RewardFields | RequirementFields>;
  /** The scores for one, two and three stars. */
  scores: readonly [number, number, number];
}

/** Steps of each of a case's two levels. */
export const STEPS = 6;
/** The mental levels that open the five places of a team. */
export const teamOpensAt = [1, 1, 1, 5, 10] as const;
const RANDOM_REWARD_CHANCE = 0.35;

const { DIAMOND, CATCOIN, JINGSHEN, DEBRISNEW, CARDSTAR_UPGRADE_METERIAL, CLOTHESMETERIAL, SANDOFTIME, DRAW_MATERIAL } = GoodsType;
const { DELEGATE_POWER, DELEGATETICKET, PRESENT, SYNTHETICTICKET, CLOTHESCOIN } = GoodsType;

/** The hero and the two attributes that raise a team's score, one entry for each step in turn. Hero 0: all heroes count alike. */
const preferences = [
  { personId: 1, recommendAble: '1,2' },
  { personId: 3, recommendAble: '1,4' },
  { personId: 4, recommendAble: '2,3' },
  { personId: 2, recommendAble: '3,4' },
  { personId: 0, recommendAble: '1,3' },
  { personId: 0, recommendAble: '2,4' },
] as const;

/** Makes a step or a fight. `team` is the score of a good team with cards of level 1; it is scaled to `leastCardLevel`. */
function task(turn: number, leastCardLevel: number, team: number, goods: Pick<DelegateTaskDetailDTO, RewardFields>): Task {
  const preference = preferences[turn % preferences.length]!;
  const perfect = Math.round((team * cardLevels[leastCardLevel - 1]!.addAttr) / 10) * 10;
  return {
    record: { ...preference, personAddRate: preference.personId ? 20 : 0, leastCardLevel, ...goods },
    scores: [Math.round(perfect * 0.4), Math.round(perfect * 0.7), perfect],
  };
}

interface Kind {
  /** The number of cases. Each of them needs its texts and its card: `demo/namePatterns/commissions.json` lists them. */
  cases: number;
  /** The recommended card level of the first step, and the score of a good team with cards of level 1. */
  level: number;
  team: number;
  cost: Goods;
  /** Rewards that only this type gives, for sure and by chance, for each level. */
  finds: readonly [primary: Find, senior: Find];
}
type Find = readonly [sure: Goods, rare: Goods];

/** The types of commissions. They give feathers for cards, stars for cards, materials for gifts, and materials for clothes. */
const kinds: readonly Kind[] = [
  {
    cases: 10,
    level: 1,
    team: 500,
    cost: good(DELEGATE_POWER, 10),
    finds: [
      [good(DEBRISNEW, 4), good(DEBRISNEW, 1, 2)],
      [good(DEBRISNEW, 2, 2), good(DEBRISNEW, 1, 3)],
    ],
  },
  {
    cases: 5,
    level: 20,
    team: 700,
    cost: good(DELEGATE_POWER, 12),
    finds: [
      [good(CARDSTAR_UPGRADE_METERIAL, 2), good(DEBRISNEW, 1, 2)],
      [good(CARDSTAR_UPGRADE_METERIAL, 3), good(CARDSTAR_UPGRADE_METERIAL, 1, 2)],
    ],
  },
  {
    cases: 5,
    level: 14,
    team: 650,
    cost: good(DELEGATETICKET, 1),
    finds: [
      [good(PRESENT, 2, 3), good(SYNTHETICTICKET, 1)],
      [good(PRESENT, 2, 4), good(SANDOFTIME, 20)],
    ],
  },
  {
    cases: 5,
    level: 26,
    team: 850,
    cost: good(DELEGATETICKET, 1),
    finds: [
      [good(CLOTHESMETERIAL, 2), good(CLOTHESCOIN, 10)],
      [good(CLOTHESMETERIAL, 2, 2), good(CLOTHESMETERIAL, 1, 3)],
    ],
  },
];

export const casesOf = (type: number): number => kinds[type - 1]?.cases ?? refuse('2200001', `there are no commissions of type ${type}`);

/** The type and level of the first commission that gives a good, for sure or by chance. */
export const sourceOf = (goodId: number): { type: number; level: number } | undefined =>
  kinds
    .flatMap(({ finds }, i) => finds.map((find, before) => ({ type: i + 1, level: before + 1, find })))
    .find(({ find }) => find.some(({ id }) => id === goodId));

export function stepOf(type: number, id: number, level: number, order: number): Task {
  const kind = kinds[type - 1];
  const finds = kind?.finds[level - 1];
  const exists = finds && id >= 1 && id <= kind.cases && order >= 1 && order <= STEPS;
  if (!exists) return refuse('2200001', `there is no step ${order} of level ${level} in case ${type}-${id}`);
  const cardLevel = kind.level + 5 * (id - 1) + 8 * (level - 1) + Math.floor((order - 1) / 2);
  return task(id + level + order, cardLevel, kind.team, {
    costList: [kind.cost],
    firstRewardList: [good(DIAMOND, 10 * level)],
    commonRewardList: [finds[0], good(CATCOIN, 400 * level), good(JINGSHEN, 30)],
    rateRewardList: [finds[1]],
  });
}

const fights = path.filter(({ isFight }) => isFight).map(({ plotId }) => plotId);

/** The requirements of a fight of the main story. The first fights can be won with the single card from the first chest. */
export function fightOf(plotId: string): Task {
  const before = fights.indexOf(plotId);
  if (before < 0) refuse('1100001', `${plotId} is no fight`);
  return task(before, Math.max(1, Math.round(1.6 * before) - 4), Math.min(700, 300 + 60 * before), {
    costList: [good(DELEGATE_POWER, 10)],
    firstRewardList: [good(DIAMOND, 20), good(DRAW_MATERIAL, 1)],
    commonRewardList: [good(DEBRISNEW, 3), good(CATCOIN, 500), good(JINGSHEN, 30)],
    rateRewardList: [good(DEBRISNEW, 1, 2)],
  });
}

/** The rewards for the chosen solution of a case. Grade 1 is the best. */
export const truthRewards = (level: number, grade: number): Goods[] => [
  good(DIAMOND, 20 * level * (4 - grade)),
  good(DRAW_MATERIAL, 4 - grade),
  good(CATCOIN, 1000 * level * (4 - grade)),
];

export const teamSize = ({ user }: Player): number => teamOpensAt.filter(level => level <= user.mentalLevel).length;

/** The cards of a team, by their `cardOrder` joined with ",". */
export function teamOf(player: Player, cardOrders: string): UserCardDTO[] {
  const orders = cardOrders.split(',').map(Number);
  if (new Set(orders).size < orders.length) refuse('2200003', 'nobody can be in a team twice');
  if (orders.length > teamSize(player)) refuse('2200003', `her team has ${teamSize(player)} places, not ${orders.length}`);
  return orders.map(order => cardOf(player, order));
}

/** What a card adds to the score, by the same formula as on the client's screen. */
export const scoreOf = ({ record }: Task, card: UserCardDTO): number =>
  sumsOf([card], record).reduce((score, { num, addPropNum }) => score + num + addPropNum, 0);

export const starsFor = ({ scores }: Task, score: number): number => scores.filter(needed => score >= needed).length;

/** The random rewards of a survey. */
export const randomRewards = (player: Player, { record: { rateRewardList } }: Task): Goods[] =>
  rateRewardList.filter(() => roll(player) < RANDOM_REWARD_CHANCE);
