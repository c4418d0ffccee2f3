import { deck } from '../../demo/deck';
import { attributeAt, CardLevelConfig } from '../../src/common/cards/CardLevelConfig';
import type { CardLevelDTO, UserCardDTO } from '../../src/net/answers/card';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';

declare module '../machinery/Player' {
  interface Player {
    /** All cards of the player, in the order in which they came. */
    cards: UserCardDTO[];
    /** How many cards the player has ever received; the last one's `cardOrder`. */
    cardsEver: number;
  }
}

/**
 * Experience and attribute factor of each card level. Each level needs 20 more experience than the one before, and adds 5 % of the first
 * attributes.
 */
export const cardLevels = Array.from({ length: 80 }, (_, before): CardLevelDTO => {
  const exp = 100 * before + 10 * before * (before - 1);
  return { levelId: before + 1, exp, addAttr: (20 + before) / 20 };
});

/** Experience from a level to the next; 0 at the last level. */
export const expToNext = (level: number): number => (cardLevels[level]?.exp ?? 0) - (cardLevels[level] ? cardLevels[level - 1]!.exp : 0);

/** Converts the four attributes of a card from one level to another. Whole numbers, as on the screens. */
export function attributesAt(cardAttribute: string, from: number, to: number): string {
  const rates = { from: cardLevels[from - 1]!.addAttr, to: cardLevels[to - 1]!.addAttr };
  return cardAttribute
    .split(',')
    .map(value => attributeAt(Number(value), rates))
    .join(',');
}

export function newCard(cardId: number, cardOrder: number, { level = 1, star = 1 } = {}): UserCardDTO {
  const { attributes, personId, cardQuality, cardType } = deck[cardId] ?? refuse('1000008', `there is no card ${cardId}`);
  return {
    cardOrder,
    cardId,
    personId,
    cardQuality,
    cardType,
    level,
    star,
    needExp: expToNext(level),
    isLock: level > 1 || star > 1 ? 1 : 0,
    cardAttribute: attributesAt(attributes.join(','), 1, level),
  };
}

/** The player's card with this `cardOrder`. Refuses an unknown one. */
export const cardOf = ({ cards }: Player, cardOrder: number): UserCardDTO =>
  cards.find(card => card.cardOrder === cardOrder) ?? refuse('1000008', `she has no card ${cardOrder}`);

/** The player's cards of one hero; with 0 those of all heroes. */
export const cardsOf = ({ cards }: Player, personId: number): UserCardDTO[] =>
  cards.filter(card => !personId || card.personId === personId);

/** The cards that the test players begin with. */
export const ownedFromStart = (cards: readonly [cardId: number, level?: number, star?: number][]): UserCardDTO[] =>
  cards.map(([cardId, level = 1, star = 1], i) =>
    newCard(cardId, i + 1, { level: Math.min(level, CardLevelConfig.getCardStarMaxLevel(star)), star }),
  );
