/*
 * Sells a month card for each of four heroes and answers the requests about it: days left, the
 * reward of the day, and the outfit, messages and videos by term. One pass name for each hero ties
 * this together: the sale carries it, the days left are read from it, and the daily reward is
 * reached while days remain. Hero ids start at 1, so each walk over the names adds 1 to the index.
 * Payments are compared with a number kept in the player's claims, which switches on the discount
 * of the hero's card pool.
 */
import { GoodsType } from '../../src/core/ids/GoodsType';
import { RewardState } from '../../src/core/ids/RewardState';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { dayOf } from '../rules/calendar';
import { callsOf, isOfStory } from '../rules/calls';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { companionCard } from '../rules/companionCard';
import { counted } from '../rules/counts';
import { good } from '../rules/goods';
import { ofHero } from '../rules/heroes';
import { cardTerms } from '../rules/messages';
import { companionPass, daysLeft } from '../rules/passes';

const names = ['林知远', '陆小川', '顾清晏', '秦朔'];

const { money, listPrice, atOnce, daily, goodFeelAdd, giftCount, firstTenDrawDiscount } = companionCard;

const productOf = (personId: number) => ({
  productType: `${GoodsType.MONTH_CARD}`,
  productId: `com.quenra.${2000 + personId}`,
  showInfo: `${ofHero(names, personId)}的陪伴话费`,
});

/**
 * Built anew for each request with the day of `world.now`, so it follows the pass as it runs out:
 * with 1 day left the reward is reached, with 0 it is not.
 */
const rewardOf = (player: Player, personId: number, world: World): Reward => ({
  name: companionPass(personId),
  on: dayOf(world.now),
  isReached: daysLeft(player, companionPass(personId), world) > 0,
  goods: daily,
});

/** The outfit that comes with each term of a hero's month card. There are two terms so far. */
const outfits = [1, 2];

export const feature: Feature = {
  /** Gives a discount on the next ten cards of the hero's pool after each payment. */
  beforeCall: (player, world) => {
    names.forEach((_, i) => {
      // Compares totals: with 2 payments counted and 1 stored, the discount goes on and 2 is
      // stored, so the next call returns early. The discount is a boolean, so two payments noticed
      // together still cheapen only one draw of ten.
      const paid = counted(player, productOf(i + 1).productId, world).ever;
      const claim = `discount of hero ${i + 1}`;
      if (paid === (player.claims[claim] ?? 0)) return;
      player.claims[claim] = paid;
      // Index 0 is the pool of all heroes, so hero 1 has pool 1.
      player.pools[i + 1]!.hasDiscount = true;
    });
  },

  routes: {
    'accompany/queryPersonShopPhoneBill': (_, player, world) =>
      names.map((_name, i) => {
        const personId = i + 1;
        const leftDay = daysLeft(player, companionPass(personId), world);
        return { personId, leftDay, discount: money, rmb: listPrice, ...productOf(personId) };
      }),

    'accompany/queryPersonShopPhoneBillByPerson': ({ personId }, player, world) => {
      const reward = rewardOf(player, personId, world);
      return {
        personId,
        termId: cardTerms(player, personId).termId,
        leftDay: daysLeft(player, companionPass(personId), world),
        todayHasGet: rewardStateOf(player, reward) === RewardState.CLAIMED,
        rmb: money,
        ...productOf(personId),
        showMonthCardRedDot: isClaimable(player, reward),
        rewardList: atOnce.map(({ type, num }) => ({ type, num })),
        dailyRewardList: daily.map(({ id, num }) => ({ id, num })),
        goodFeelAdd,
        giftCount,
        firstTenDrawDiscount,
      };
    },

    'accompany/queryShopTermInfo': ({ personId }, player) => {
      // Terms count from 1 and the arrays from 0, so `termId - 1` is the current entry and
      // `termId` the next. In term 1 the outfits are 1 and 2; in term 2 there is no next one, and
      // the answer says 0.
      const { termId, messages } = cardTerms(player, personId);
      const calls = callsOf(personId).filter(call => !isOfStory(call));
      const videos = [calls.map(({ videoName }) => videoName)]; // the hero calls once a day, so all calls come in the first term
      return {
        currentDecorateId: outfits[termId - 1]!,
        currentTermMessage: messages[termId - 1]!,
        currentTermVideo: videos[termId - 1] ?? [],
        nextDecorateId: outfits[termId] ?? 0,
        nextTermMessage: messages[termId] ?? [],
        nextTermVideo: videos[termId] ?? [],
      };
    },

    'accompany/getAccompanyDailyReward': ({ personId }, player, world) => {
      const { goods } = claimRewards(player, [rewardOf(player, personId, world)], world, { personId, codes: ['2600001', '2800002'] });
      return { result: true, reward: goods };
    },
  },

  sells: player =>
    names.map((_, i) => {
      const personId = i + 1;
      const { productType, ...product } = productOf(personId);
      // The offer depends on the player: its outfit is that of the hero's current term.
      const outfit = good(GoodsType.ACCOMPANYCLOTHES, 1, outfits[cardTerms(player, personId).termId - 1]);
      return { ...product, productType: Number(productType), money, goods: [...atOnce, outfit], pass: companionPass(personId), personId };
    }),
  redDots: { showAccompanyRewardRedDot: (player, world, personId) => isClaimable(player, rewardOf(player, personId, world)) },
};
