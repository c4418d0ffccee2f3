import type { CardPropItem } from '../common/cards/CardPropItem';
import type { UserCardDTO } from '../net/answers/card';
import type { DelegateTaskDetailDTO } from '../net/answers/delegate';

type Sum = Pick<CardPropItem, 'id' | 'num' | 'addPropNum'>;
type Asked = Pick<DelegateTaskDetailDTO, 'recommendAble' | 'personId' | 'personAddRate'>;

const numbersIn = (text: string): number[] => text.split(',').map(Number);

/** What a card has of the attributes that count. A card with a broken text counts as one without any. */
export function getNeedPropTotalValue({ cardAttribute }: Pick<UserCardDTO, 'cardAttribute'>, recommendAble: string): number {
  const values = numbersIn(cardAttribute);
  if (values.length !== 4) return 0;
  return numbersIn(recommendAble).reduce((sum, id) => sum + (values[id - 1] ?? 0), 0);
}

/** The most useful cards come first; equally useful ones stay as the server has them. */
export const sortProp = <Card extends UserCardDTO>(cards: readonly Card[], recommendAble: string): Card[] =>
  [...cards].sort((a, b) => getNeedPropTotalValue(b, recommendAble) - getNeedPropTotalValue(a, recommendAble));

/** What the team brings of each attribute that counts. The bonus of the hero who is asked for is cut card by card. */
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
