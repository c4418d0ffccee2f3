import type { CardPropItem } from '../common/cards/CardPropItem';
import type { UserCardDTO } from '../net/answers/card';
import type { DelegateTaskDetailDTO } from '../net/answers/delegate';

type Sum = Pick<CardPropItem, 'id' | 'num' | 'addPropNum'>;
type Asked = Pick<DelegateTaskDetailDTO, 'recommendAble' | 'personId' | 'personAddRate'>;

const numbersIn = (text: string): number[] => text.split(',').map(Number);

/** Sum of a card's attributes that count for a step. A card with a broken attribute text counts 0. */
export function getNeedPropTotalValue({ cardAttribute }: Pick<UserCardDTO, 'cardAttribute'>, recommendAble: string): number {
  const values = numbersIn(cardAttribute);
  if (values.length !== 4) return 0;
  return numbersIn(recommendAble).reduce((sum, id) => sum + (values[id - 1] ?? 0), 0);
}

/** Sorts cards by the attributes that count. Equal cards keep the server's order. */
export const sortProp = <Card extends UserCardDTO>(cards: readonly Card[], recommendAble: string): Card[] =>
  [...cards].sort((a, b) => getNeedPropTotalValue(b, recommendAble) - getNeedPropTotalValue(a, recommendAble));

/** The team's sum for each attribute that counts. The bonus for cards of the requested hero is rounded down per card. */
export function sumsOf(team: readonly UserCardDTO[], { recommendAble, personId, personAddRate }: Asked): Required<Sum>[] {
  const cards = team.map(card => ({ values: numbersIn(card.cardAttribute), rate: card.personId === personId ? personAddRate / 100 : 0 }));
  return numbersIn(recommendAble).map(id => {
    const sum = { id, num: 0, addPropNum: 0 };
    for (const { values, rate } of cards) {
      const value = values[id - 1] ?? 0;
      sum.num += value;
      sum.addPropNum += Math.floor(rate * value);
    }
    return sum;
  });
}
