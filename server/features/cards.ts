/*
 * Keeps the player's cards: shows them, locks them, raises their levels and stars, and breaks them
 * for tatter. A request names a card by its order, which cardOf turns into the card itself, so
 * changes made to that object are changes to the player. Levels and stars depend on each other:
 * the stars limit the level, and the next star asks for a certain level. Routes that change a card
 * run their checks first, then take the price, and only then touch the card. The storage entry
 * lets the shared rules for goods count and add cards like other goods.
 */
import { CardLevelConfig } from '../../src/common/cards/CardLevelConfig';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { countStories, hasNews } from './cardStories';
import { cardLevels, cardOf, cardsOf, newCard, ownedFromStart } from '../rules/cards';
import { count } from '../rules/counts';
import { grant, owned, pay } from '../rules/goods';
import {
  canGetStar,
  canLevelUp,
  expOf,
  feathers,
  feathersFor,
  gainExp,
  hasAllStars,
  starLevel,
  starPrice,
  tatterOf,
} from '../rules/growth';

const hasOf = (player: Player, id: number, world: World): number => owned(player, { type: GoodsType.DEBRISNEW, id }, world);

/**
 * The same card may stand here more than once: 13 is listed twice, as two separate cards.
 */
const mid = ownedFromStart([[1, 22, 2], [8, 18], [16, 12], [23, 15], [3, 5], [6, 9], [10, 8], [15], [21], [13], [13]]);
const late = ownedFromStart([
  [30, 80, 5],
  [1, 72, 5],
  [26, 60, 3],
  [11, 64, 4],
  [27, 40],
  [19, 66, 4],
  [28, 50, 2],
  [20, 70, 4],
  [29, 40],
  [4, 45, 3],
  [7, 32, 2],
  [8, 50, 3],
  [9, 20],
  [16, 48, 2],
  [18, 12],
  [23, 50, 2],
  [25, 8],
  [2, 20],
  [5, 15, 2],
  [10, 30],
  [12, 14],
  [15, 26],
  [17, 18],
  [21, 22],
  [24],
  [3, 60, 3],
  [13],
  [13],
  [14],
  [22],
  [22],
]);

/**
 * The counter starts at the number of cards owned, so the numbers of new cards go on from there:
 * mid has 11 cards and the next gets 12.
 */
export const feature: Feature = {
  startData: { cards: { new: [], mid, late }, cardsEver: { new: 0, mid: mid.length, late: late.length } },
  routes: {
    'card/queryCardLevelExpAll': () => cardLevels,
    'card/queryUserCardNew': ({ personId }, player) =>
      cardsOf(player, personId).map(card => ({ ...card, showRedDot: hasNews(player, card) })),
    'card/queryUserDelegateCard': ({ personId }, player) => cardsOf(player, personId),

    'card/changeCardLockState': ({ cardOrder, isLock }, player) => {
      // Refuses other values, since isLock is stored as the number it came as.
      if (isLock !== 0 && isLock !== 1) refuse('1000008', `a card can't be locked by ${isLock}`);
      cardOf(player, cardOrder).isLock = isLock;
      return { result: true };
    },

    'card/queryUserCardMeterialInfo': (_, player, world) => ({
      userCardUpgradeMeterialDTOS: feathers.map(feather => ({ ...feather, hasNum: hasOf(player, feather.goodId, world) })),
    }),
    'card/queryUserCardConfigLevel': ({ cardOrder }, player, world) => ({
      showUpgradeRedDot: canLevelUp(cardOf(player, cardOrder), player, world),
    }),
    'card/doUserCardUpGradeLevel': ({ cardOrder, debrisOneNum, debrisTwoNum, debrisThreeNum }, player, world) => {
      const card = cardOf(player, cardOrder);
      const nums = [debrisOneNum, debrisTwoNum, debrisThreeNum];
      // Kept now, because gainExp changes the card in place and the reward needs the difference.
      const { level: before } = card;
      if (before >= CardLevelConfig.getCardStarMaxLevel(card.star)) refuse('1200007', 'the card waits for its next star');
      // The amounts stand in the order of the feathers. A negative one is refused even if the sum
      // would be fine, and so are three zeros, which bring no experience.
      if (nums.some(num => num < 0) || !expOf(nums)) refuse('1200013', `${nums.join()} raises no card`);
      pay(player, feathersFor(nums), world);
      gainExp(card, expOf(nums));
      // Has to be read after gainExp, or the answer would carry the old level.
      const { level, cardAttribute, needExp, personId } = card;
      // One point for each level gained: from 7 to 10 gives 3. Experience that doesn't reach the
      // next level gives no reward.
      const rewardList = level > before ? [{ type: GoodsType.GOODFEELVALUE, id: 180001, num: level - before }] : [];
      count(player, MissionType.CARD_UP_GRADE, world);
      return {
        result: true,
        level,
        cardAttribute,
        needExp,
        newDebris: feathers.map(({ goodId }) => hasOf(player, goodId, world)).join(','),
        showUpgradeRedDot: canLevelUp(card, player, world),
        rewardList,
        ...grant(player, rewardList, world, personId),
      };
    },

    'card/queryUserCardConfigStar': ({ cardOrder }, player, world) => {
      const card = cardOf(player, cardOrder);
      if (hasAllStars(card)) refuse('1200003', 'the card has all its stars');
      return {
        upgradeLevel: starLevel(card),
        costList: starPrice(card).map(good => ({ id: good.id, type: good.type, hasNum: owned(player, good, world), needNum: good.num })),
        showUpgradeRedDot: canGetStar(card, player, world),
      };
    },
    'card/doUserCardUpGradeStar': ({ cardOrder }, player, world) => {
      const card = cardOf(player, cardOrder);
      if (hasAllStars(card)) refuse('1200003', 'the card has all its stars');
      // The card must have reached the level for its next star, while doUserCardUpGradeLevel stops
      // at the limit of its present stars; so the two take turns.
      if (card.level < starLevel(card)) refuse('1200006', 'the card is not ready for another star');
      pay(player, starPrice(card), world);
      card.star++;
      // A card with a new star is locked, which keeps doPieceUserCard from breaking it until the
      // player unlocks it.
      card.isLock = 1;
      // Uses the star just gained: going from 2 to 3 brings 30 diamonds and 15 tatter.
      const rewardList = [
        { type: GoodsType.DIAMOND, id: 90001, num: 10 * card.star },
        { type: GoodsType.TATTER, id: 110001, num: 5 * card.star },
      ];
      grant(player, rewardList, world);
      count(player, MissionType.CARD_UP_STAR, world);
      return {
        result: true,
        starId: card.star,
        rewardList,
        showStoryRedDot: card.star <= countStories(card), // each star opens the next story
        showUpgradeRedDot: canGetStar(card, player, world),
      };
    },

    'card/queryUserPieceCard': ({ personId }, player) =>
      cardsOf(player, personId).map(card => ({ ...card, pieceTatterCount: tatterOf(card) })),
    'card/doPieceUserCard': ({ cardOrders }, player, world) => {
      const orders = cardOrders.split(',').map(Number);
      const broken = orders.map(order => cardOf(player, order));
      // The same order twice finds the same object, so the set comes out smaller than the list:
      // "4,4" makes 2 cards but a set of 1. Otherwise one card would pay its tatter twice.
      if (new Set(broken).size < broken.length) refuse('1000008', 'a card can be broken once');
      // Comes before any change, so a single locked card leaves the whole selection unbroken.
      if (broken.some(({ isLock }) => isLock)) refuse('1200004', 'a locked card is not to be broken');
      player.cards = player.cards.filter(card => !broken.includes(card));
      // The selection is paid as one sum, after the cards have left the player's list.
      player.user.tatter += broken.reduce((sum, card) => sum + tatterOf(card), 0);
      count(player, MissionType.CARDPIECE, world, { num: broken.length });
      return true;
    },
  },
  storage: {
    [GoodsType.CARD]: {
      // Cards are not kept as an amount, so the number owned is the count of cards with this id.
      owned: ({ cards }, id) => cards.filter(({ cardId }) => cardId === id).length,
      add: (player, id, { num }) => {
        // Each copy becomes a card of its own. Its number comes from a counter that breaking cards
        // doesn't lower, so it is not given out again.
        for (let i = 0; i < num; i++) player.cards.push(newCard(id, ++player.cardsEver));
      },
    },
  },
};
