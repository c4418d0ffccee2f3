import { CardQuality } from '../../core/ids/CardQuality';
import { ImageQuery } from '../../core/tables/ImageQuery';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import type { Cell } from '../../engine/view';
import type { UserCardDTO } from '../../net/answers/card';
import type { cardProps } from '../ui/parts/cardParts';
import { propsOf, type CardPropItem } from './CardPropItem';

interface Face {
  img_card: Image;
  img_shine: Image;
  img_frame: Image;
}

export const attributeIcon = (id: number): string => `chuyouNew/heroFoster/newDelegate/img_attr_${id}.png`;

/** Fills `cardFace` with a card. Cards from SR on have a shine. */
export function drawCardFace(
  { img_card, img_shine, img_frame }: Face,
  { cardId, cardQuality }: Pick<UserCardDTO, 'cardId' | 'cardQuality'>,
): void {
  img_card.skin = ImageQuery.QueryCardItemImg(cardId);
  img_frame.skin = `cards/frame_${cardQuality}.png`;
  img_shine.visible = cardQuality >= CardQuality.SR;
  img_shine.alpha = cardQuality === CardQuality.SR ? 0.4 : 0.7;
}

/** Shows the stars of a card. A number above 5 is ignored. */
export function drawStars(box: Node, star: number): void {
  if (star > 5) return;
  for (const [i, each] of box.children.entries()) each.visible = i < star;
  const last = box.children[star - 1];
  box.width = last ? last.x + last.width : 0; // so that the row can be aligned
}

/** The y position of the lower edge of a card's attributes. */
const FOOT = 418;

/** Fills `cardProps` with the attributes of a card. */
export function drawProps(list: Cell<typeof cardProps>, { cardId, cardAttribute }: Pick<UserCardDTO, 'cardId' | 'cardAttribute'>): void {
  const props = propsOf(cardAttribute, cardId);
  list.renderHandler ??= (chip, index) => {
    const { id, num } = list.array![index] as CardPropItem;
    chip.img_type.skin = attributeIcon(id);
    chip.lbl_num.text = `${num}`;
  };
  list.height = 36 * props.length;
  list.y = FOOT - list.height;
  list.array = props;
}
