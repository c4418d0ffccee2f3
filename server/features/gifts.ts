import { goods } from '../../demo/goods';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { HelpID } from '../../src/core/ids/HelpID';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Goods } from '../../src/net/answers/base';
import type { GivenGiftDTO, GiftTickets } from '../../src/net/answers/hero';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { pick, roll } from '../rules/chance';
import { claim, hasClaimed } from '../rules/claims';
import { companionCard } from '../rules/companionCard';
import { compounds } from '../rules/compounds';
import { count, counted } from '../rules/counts';
import { grant, multiplied, pay, summedUp, typeOf } from '../rules/goods';
import { companionPass, daysLeft } from '../rules/passes';

/** Gifts that a hero accepts in a day without his month card. */
const DAILY_LIMIT = 10;

/** Affection and mood for a gift of each quality. */
const gains: Readonly<Record<number, { feeling: number; mood: number }>> = {
  [GoodsType.PRESENT]: { feeling: 2, mood: 1 },
  [GoodsType.SYNTHETICGIFT]: { feeling: 8, mood: 3 },
  [GoodsType.GOODSTHREE]: { feeling: 12, mood: 5 },
  [GoodsType.GOODSFOUR]: { feeling: 36, mood: 12 },
};

/** The gifts that each hero likes and dislikes. All others have the normal effect. */
const tastes: Readonly<Record<number, { likes: readonly number[]; dislikes: readonly number[] }>> = {
  1: { likes: [150005, 250001], dislikes: [250004] },
  2: { likes: [150004, 250002], dislikes: [200004] },
  3: { likes: [150003, 250003], dislikes: [150006] },
  4: { likes: [200004, 250004], dislikes: [150001] },
};

interface Giving {
  goodId: number;
  presentCount: number;
  personId: number;
}

const good = (id: number, num: number): Goods => ({ type: typeOf(id), id, num });
const givenToday = (player: Player, personId: number, world: World): number =>
  counted(player, MissionType.SEND_GIFT, world, personId).today;
const cardDays = (player: Player, personId: number, world: World): number => daysLeft(player, companionPass(personId), world);
const limitOf = (player: Player, personId: number, world: World): number =>
  cardDays(player, personId, world) ? companionCard.giftCount : DAILY_LIMIT;

function give(player: Player, { goodId, presentCount: num, personId }: Giving, world: World): { result: true } & GivenGiftDTO {
  const gain = gains[typeOf(goodId)] ?? refuse('1300001', `${goodId} is no gift`);
  const taste = tastes[personId] ?? refuse('1000008', `there is no hero ${personId}`);
  pay(player, multiplied([good(goodId, 1)], num), world);
  count(player, MissionType.SEND_GIFT, world, { num, personId });
  const showFailText = taste.dislikes.includes(goodId);
  const factor = showFailText ? 0.5 : taste.likes.includes(goodId) ? 2 : 1;
  const bonus = cardDays(player, personId, world) ? companionCard.goodFeelAdd / 100 : 0;
  const goodFeelNums = Math.round(gain.feeling * factor * num * (1 + bonus));
  const moodNums = showFailText ? 0 : gain.mood * factor * num;
  const levels = grant(
    player,
    [
      { type: GoodsType.GOODFEELVALUE, id: 0, num: goodFeelNums },
      { type: GoodsType.MOODVALUE, id: 0, num: moodNums },
    ],
    world,
    personId,
  );
  return { result: true, ...levels, showFailText, goodFeelNums, moodNums };
}

function giveToday(player: Player, giving: Giving, world: World): ReturnType<typeof give> {
  const { personId, presentCount } = giving;
  if (givenToday(player, personId, world) + presentCount > limitOf(player, personId, world))
    refuse('1300005', `hero ${personId} has had his gifts`);
  return give(player, giving, world);
}

const idsOf = (type: number): number[] =>
  Object.keys(goods)
    .map(Number)
    .filter(id => typeOf(id) === type);

/** The contents of a hero's keepsake. */
const openKeepsake = (player: Player): Goods[] => [good(90001, 30), good(280001, 1), good(pick(player, idsOf(GoodsType.PRESENT)), 1)];

// Compounding

const QUICK = 2;
/** Percent chance that a golden gift succeeds. */
const BASE_RATE = 10;
/** Percent that each ticket adds to the chance, and the only gift for which the ticket works. */
const tickets: Readonly<Record<number, Pick<GiftTickets, 'rate' | 'onlyGoodId'>>> = {
  280001: { rate: 20 },
  280002: { rate: 40 },
  280003: { rate: 30, onlyGoodId: 260001 },
  280004: { rate: 30, onlyGoodId: 260002 },
  280005: { rate: 15 },
  280006: { rate: 60, onlyGoodId: 260001 },
};

/** Gives the player the materials for the tutorial on compounding: enough for a blue and a golden gift. */
function prepareTutorial(player: Player): void {
  if (hasClaimed(player, 'lesson in compounding')) return;
  claim(player, 'lesson in compounding');
  for (const id of [...compounds[200001]!, ...compounds[260001]!, 280001]) player.goods[id] = Math.max(1, player.goods[id] ?? 0);
}

/** Whether this is the first golden gift of the tutorial, which always succeeds. */
function isTutorial(player: Player, helpID: number): boolean {
  if (helpID !== HelpID.compound_gift || hasClaimed(player, 'lesson with gold')) return false;
  claim(player, 'lesson with gold');
  return true;
}

/**
 * Compounds two gifts into a better one. A golden gift that fails becomes a violet one. Refuses a ticket that doesn't work for the gift.
 */
function compound(player: Player, goodId: number, ticketId: number | undefined, isSure: boolean, world: World): Goods {
  pay(
    player,
    compounds[goodId]!.map(id => good(id, 1)),
    world,
  );
  if (typeOf(goodId) !== GoodsType.GOODSFOUR) return good(goodId, 1);
  const { rate, onlyGoodId = goodId } = ticketId ? (tickets[ticketId] ?? refuse('1500003', `${ticketId} is no ticket`)) : { rate: 0 };
  if (onlyGoodId !== goodId) refuse('1500003', `${ticketId} does not serve ${goodId}`);
  if (ticketId) pay(player, [good(ticketId, 1)], world);
  const succeeds = isSure || roll(player) * 100 < BASE_RATE + rate;
  return good(succeeds ? goodId : pick(player, idsOf(GoodsType.GOODSTHREE)), 1);
}

export const feature: Feature = {
  routes: {
    'present/queryGiveGiftLimit': ({ personId }, player, world) => ({
      hasTimes: givenToday(player, personId, world),
      todayMaxTimes: limitOf(player, personId, world),
      leftDay: cardDays(player, personId, world),
    }),

    'present/givePresent': (giving, player, world) => giveToday(player, giving, world),

    /** Gives a hero a gift in a tutorial. The first one ignores the daily limit, since the tutorial could not go on without it. */
    'present/newerGiveGift': (giving, player, world) => {
      if (hasClaimed(player, 'first gift')) return giveToday(player, giving, world);
      claim(player, 'first gift');
      return give(player, giving, world);
    },

    'goods/useGoods': ({ goodId, nums }, player, world) => {
      if (typeOf(goodId) !== GoodsType.USEGOODS) refuse('1500003', `${goodId} can't be used`);
      pay(player, multiplied([good(goodId, 1)], nums), world);
      const found = summedUp(Array.from({ length: nums }, () => openKeepsake(player)).flat());
      grant(player, found, world);
      return { result: true, materialDTOS: found };
    },

    'present/queryUserGoodsSyntheticList': ({ helpID }, player) => {
      if (helpID === HelpID.compound_gift) prepareTutorial(player);
      return Object.entries(compounds).map(([goodId, materials]) => ({
        goodId: Number(goodId),
        syntheticCostList: materials.map(id => ({ ...good(id, 1), hasOwned: player.goods[id] ?? 0 })),
      }));
    },

    'goods/querySyntheticTickets': (_, { goods: owned, user }) =>
      Object.entries(tickets).flatMap(([id, ticket], index) => {
        const num = owned[Number(id)] ?? 0;
        return num ? [{ id: index + 1, userId: user.userId, ticketId: Number(id), count: num, ...ticket }] : [];
      }),

    'goods/doSyntheticRareGifts': ({ goodId, presentTickets, num, helpID }, player, world) => {
      const materials = compounds[goodId] ?? refuse('1500004', `nobody can make ${goodId}`);
      const most = Math.min(...materials.map(id => player.goods[id] ?? 0));
      if (!most) refuse('1500006', `there are too few gifts for ${goodId}`);
      const ids = presentTickets.split(',').filter(Boolean).map(Number);
      const isSure = isTutorial(player, typeOf(goodId) === GoodsType.GOODSFOUR ? helpID : 0);
      const made = Array.from({ length: num === QUICK ? most : 1 }, (_, i) => compound(player, goodId, ids[i], isSure && i === 0, world));
      grant(player, made, world);
      count(player, MissionType.GIFT_COMPOUND, world, { num: made.length });
      return { reward: summedUp(made) };
    },
  },
  redDots: {
    showGiveGiftRedDot: (player, world, personId) =>
      !givenToday(player, personId, world) && Object.entries(player.goods).some(([id, num]) => num > 0 && typeOf(Number(id)) in gains),
  },
};
