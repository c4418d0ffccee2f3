/** Drawing cards: the pools, their rates and the guaranteed cards. */
import { deck } from '../../demo/deck';
import { CardQuality } from '../../src/core/ids/CardQuality';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { DrawDTO, DrawTaskDTO, QuickDrawElementDTO } from '../../src/net/answers/card';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { pick, roll } from '../rules/chance';
import { count } from '../rules/counts';
import { grant, pay } from '../rules/goods';

/** The result of a draw, kept so that the client can ask for it again. */
interface DrawResult extends Pick<
  DrawDTO,
  'quickDrawElementDTOList' | 'addGoodFeelNum' | 'personId' | 'goodFeelUpgrade' | 'mentalUpgrade'
> {
  taskId: string;
}

interface Pool {
  /** The number of draws, of one or ten cards each. It is part of the next draw's id. */
  draws: number;
  cards: number;
  sinceSR: number;
  sinceSSR: number;
  /** Whether the next ten cards cost less. */
  hasDiscount: boolean;
  last?: DrawResult;
}

declare module '../machinery/Player' {
  interface Player {
    /** The pool of all heroes, then one pool for each hero. */
    pools: Pool[];
  }
}

const ALL = 0;
const TICKET = 530001;
/** The value of `num` for a draw of ten cards. */
const TEN = 2;
/** The tenth card since the last SR card is SR or better. */
const GUARANTEED_SR = 10;
/** A new player gets an SSR card by the 30th card. */
const GUARANTEED_SSR = 30;
/** Rates in percent, as the texts "card_rate_info" tell the player. */
export const rates = { all: { SR: 15, SSR: [2, 8, 30] }, hero: { SR: 15, SSR: [1, 5, 20] } } as const;
/** The numbers of cards since the last SSR card from which the SSR rate is higher. */
export const rateSteps = [31, 51] as const;

const emptyPool: Pool = { draws: 0, cards: 0, sinceSR: 0, sinceSSR: 0, hasDiscount: false };
const pools = (all: Partial<Pool>): Pool[] => [{ ...emptyPool, ...all }, emptyPool, emptyPool, emptyPool, emptyPool];

const isNewcomer = ({ cards, sinceSSR }: Pool): boolean => cards < GUARANTEED_SSR && sinceSSR === cards;

const ids = Object.keys(deck).map(Number);
const cardIdsIn = (pool: number, quality: CardQuality): number[] =>
  ids.filter(id => deck[id]!.cardQuality === quality && (pool === ALL || deck[id]!.personId === pool));

const poolOf = (player: Player, index: number): Pool => player.pools[index] ?? refuse('1000008', `there is no pool ${index}`);

const taskOf = (index: number, { draws }: Pool): string => `${index}_${draws + 1}`;

const guaranteesOf = (index: number, pool: Pool): Pick<DrawTaskDTO, 'getSRCount' | 'showThirtyDrawSSR'> => ({
  getSRCount: GUARANTEED_SR - pool.sinceSR,
  showThirtyDrawSSR: index === ALL && isNewcomer(pool),
});

function nextQuality(player: Player, index: number): CardQuality {
  const pool = poolOf(player, index);
  const { SR, SSR } = index === ALL ? rates.all : rates.hero;
  const rate = SSR[rateSteps.filter(card => pool.sinceSSR + 1 >= card).length]!;
  const luck = roll(player) * 100;
  const isSure = index === ALL && isNewcomer(pool) && pool.cards === GUARANTEED_SSR - 1;
  if (luck < rate || isSure) return CardQuality.SSR;
  return luck < rate + SR || pool.sinceSR === GUARANTEED_SR - 1 ? CardQuality.SR : CardQuality.R;
}

function drawCard(player: Player, index: number, world: World): QuickDrawElementDTO {
  const pool = poolOf(player, index);
  const cardQuality = nextQuality(player, index);
  pool.cards++;
  pool.sinceSR = cardQuality >= CardQuality.SR ? 0 : pool.sinceSR + 1;
  pool.sinceSSR = cardQuality >= CardQuality.SSR ? 0 : pool.sinceSSR + 1;
  const id = pick(player, cardIdsIn(index, cardQuality));
  const isNewCard = player.cards.some(({ cardId }) => cardId === id) ? 0 : 1;
  grant(player, [{ type: GoodsType.CARD, id, num: 1 }], world);
  return { id, cardQuality, isNewCard, type: deck[id]!.cardType };
}

function draw(player: Player, index: number, { isTen, taskId, world }: { isTen: boolean; taskId: string; world: World }): DrawResult {
  const pool = poolOf(player, index);
  const price = isTen ? (pool.hasDiscount ? 8 : 10) : 1;
  pay(player, [{ type: GoodsType.DRAW_MATERIAL, id: TICKET, num: price }], world);
  if (isTen) pool.hasDiscount = false;
  const quickDrawElementDTOList = Array.from({ length: isTen ? 10 : 1 }, () => drawCard(player, index, world));
  pool.draws++;
  count(player, MissionType.DRAW_CARD, world, { num: quickDrawElementDTOList.length });
  const addGoodFeelNum = index === ALL ? 0 : quickDrawElementDTOList.length; // only a hero's own pool raises his affection
  const gains = grant(player, [{ type: GoodsType.GOODFEELVALUE, id: 0, num: addGoodFeelNum }], world, index || undefined);
  return { taskId, quickDrawElementDTOList, addGoodFeelNum, ...gains };
}

export const feature: Feature = {
  startData: {
    pools: {
      new: pools({ hasDiscount: true }),
      mid: pools({ draws: 7, cards: 16, sinceSR: 4, sinceSSR: 16, hasDiscount: true }),
      late: pools({ draws: 31, cards: 166, sinceSR: 3, sinceSSR: 12 }),
    },
  },
  routes: {
    'draw/queryLotteryDrawTaskId': ({ personId }, player) => {
      const pool = poolOf(player, personId);
      return { taskId: taskOf(personId, pool), isGetTenDrawDiscount: pool.hasDiscount, ...guaranteesOf(personId, pool) };
    },

    /** Draws cards. A repeated request for the last draw returns the same cards and costs nothing. */
    'draw/lotteryDrawNew': ({ personId, taskId, num }, player, world) => {
      const pool = poolOf(player, personId);
      if (num !== 1 && num !== TEN) refuse('1000008', `nobody draws in the way ${num}`);
      if (pool.last?.taskId !== taskId) {
        if (taskId !== taskOf(personId, pool)) refuse('1000008', `"${taskId}" is no draw of pool ${personId}`);
        pool.last = draw(player, personId, { isTen: num === TEN, taskId, world });
      }
      const { taskId: _task, ...drawn } = pool.last;
      return { result: true, ...drawn, nextTaskId: taskOf(personId, pool), drawNum: player.user.drawNum, ...guaranteesOf(personId, pool) };
    },

    'card/queryAllCard': (_, { cards }) => {
      const owned = new Set(cards.map(({ cardId }) => cardId));
      return ids.map(cardId => ({ cardId, cardQuality: deck[cardId]!.cardQuality, isLock: owned.has(cardId) ? 0 : 1 }));
    },
  },
};
