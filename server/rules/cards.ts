import { deck } from '../../demo/deck';
import { attributeAt, CardLevelConfig } from '../../src/common/cards/CardLevelConfig';
import type { CardLevelDTO, UserCardDTO } from '../../src/net/answers/card';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';

declare module '../machinery/Player' {
  interface Player {
    /** Every card that she owns, in the order in which they came. */
    cards: UserCardDTO[];
    /** How many have ever come: each has a number of its own, also when others are gone. */
    cardsEver: number;
  }
}

/** Each level takes 20 more experience than the one before, and raises a card's attributes by a twentieth of its first ones. */
export const cardLevels = Array.from({ length: 80 }, (_, before): CardLevelDTO => {
  const exp = 100 * before + 10 * before * (before - 1);
  return { levelId: before + 1, exp, addAttr: (20 + before) / 20 };
});

/** What is still missing to the next level; nothing at the last one. */
export const expToNext = (level: number): number => (cardLevels[level]?.exp ?? 0) - (cardLevels[level] ? cardLevels[level - 1]!.exp : 0);

/** The four values at another level, whole numbers as the screens show them. */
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

/** Her card with this number, or the end of the call. */
export const cardOf = ({ cards }: Player, cardOrder: number): UserCardDTO =>
  cards.find(card => card.cardOrder === cardOrder) ?? refuse('1000008', `she has no card ${cardOrder}`);

/** Those of one hero; of everybody with 0. */
export const cardsOf = ({ cards }: Player, personId: number): UserCardDTO[] =>
  cards.filter(card => !personId || card.personId === personId);

/** What the ready-made players own: the design with its level and its stars. */
export const ownedFromStart = (cards: readonly [cardId: number, level?: number, star?: number][]): UserCardDTO[] =>
  cards.map(([cardId, level = 1, star = 1], i) =>
    newCard(cardId, i + 1, { level: Math.min(level, CardLevelConfig.getCardStarMaxLevel(star)), star }),
  );
