import { propsOf, type CardPropItem } from '../common/cards/CardPropItem';
import type { UserCardDTO } from '../net/answers/card';
import type { DelegateTaskDetailDTO } from '../net/answers/delegate';

type Asked = Pick<DelegateTaskDetailDTO, 'recommendAble' | 'personId' | 'personAddRate'>;

const needed = ({ recommendAble }: Pick<Asked, 'recommendAble'>): number[] => recommendAble.split(',').map(Number);

/** What a card has of the attributes that count. A card with a broken text counts as one without any. */
export function getNeedPropTotalValue({ cardAttribute }: Pick<UserCardDTO, 'cardAttribute'>, recommendAble: string): number {
  const values = cardAttribute.split(',').map(Number);
  if (values.length !== 4) return 0;
  return needed({ recommendAble }).reduce((sum, id) => sum + (values[id - 1] ?? 0), 0);
}

/** The most useful cards come first; equally useful ones stay as the server has them. */
export const sortProp = <Card extends UserCardDTO>(cards: readonly Card[], recommendAble: string): Card[] =>
  [...cards].sort((a, b) => getNeedPropTotalValue(b, recommendAble) - getNeedPropTotalValue(a, recommendAble));

/** What the team brings of each attribute that counts. The bonus of the hero who is asked for is cut card by card, as the server does it. */
export function sumsOf(
  team: readonly UserCardDTO[],
  { recommendAble, personId, personAddRate }: Asked,
): Required<Pick<CardPropItem, 'id' | 'num' | 'addPropNum'>>[] {
  const cards = team.map(card => ({ isHis: card.personId === personId, props: propsOf(card.cardAttribute) }));
  return needed({ recommendAble }).map(id => {
    const values = cards.map(({ isHis, props }) => ({ isHis, num: props.find(prop => prop.id === id)?.num ?? 0 }));
    return {
      id,
      num: values.reduce((sum, { num }) => sum + num, 0),
      addPropNum: values.reduce((sum, { isHis, num }) => sum + (isHis ? Math.floor((personAddRate / 100) * num) : 0), 0),
    };
  });
}
