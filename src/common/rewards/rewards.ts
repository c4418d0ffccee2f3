import type { GoodsDTO } from '../../core/BaseDTO';
import { GoodsType } from '../../core/ids/GoodsType';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { isCurrency } from '../../core/UserInfo';
import type { Image } from '../../engine/Image';
import type { Label } from '../../engine/Label';
import type { Cell } from '../../engine/view';
import type { rewardCell } from '../ui/parts/rewardParts';

export type Reward = Pick<GoodsDTO, 'type' | 'id' | 'num'>;

/** Goods that represent points such as experience and activity. */
const shownAs: Partial<Record<number, number>> = {
  [GoodsType.GOODFEELVALUE]: 180001,
  [GoodsType.JINGSHEN]: 2100001,
  [GoodsType.HUOYUE]: 2200001,
};

/** The good that represents a currency. Some answers give currencies the id 0. */
const goodOfCurrency = (type: number): number | undefined => (isCurrency(type) ? type * 10_000 + 1 : undefined);

/**
 * The id of the good whose name and picture stand for a reward; 0 for a reward that is missing. In rewards bought with grass, `type` is the
 * currency grass and only `id` names the good.
 */
export const goodIdOf = ({ type, id }: Pick<Reward, 'type' | 'id'>): number =>
  (type === GoodsType.GRASSNUM && id) || (shownAs[type] ?? goodOfCurrency(type) ?? id);

export const nameOf = (reward: Reward): string =>
  reward.type === GoodsType.CARD ? StringUtil.QuyeryCardName(reward.id) : StringUtil.QuyeryGoodName(goodIdOf(reward));

export const iconOf = (reward: Reward): string =>
  reward.type === GoodsType.ACCOMPANYCLOTHES ? `res/image/goods/${reward.id}.png` : ImageQuery.QueryGoodImg(goodIdOf(reward));

const gifts: readonly number[] = [GoodsType.PRESENT, GoodsType.SYNTHETICGIFT, GoodsType.GOODSTHREE, GoodsType.GOODSFOUR];
/** Whether the type is one of the four grades of gifts. */
export const isGift = (type: number): boolean => gifts.includes(type);
/** What a hero's month card gives: calls, messages, outfits. */
const monthCard: readonly number[] = [GoodsType.ACCOMPANYPHONE, GoodsType.ACCOMPANYMESSAGE, GoodsType.ACCOMPANYCLOTHES];

/**
 * A hint that tells the player where to find a reward. `star` is the distance between the hint and the star before it; undefined if the
 * text contains a star.
 */
export interface Tip {
  text: string;
  star?: number;
}

function tipOf({ type, id }: Reward): Tip | undefined {
  if (isGift(type)) return { text: StringUtil.UtilText('showReward_lbl_gift_tip'), star: 10 };
  if (monthCard.includes(type)) return { text: StringUtil.UtilText('showReward_lbl_month_card_gift_tip') };
  if (type === GoodsType.GRASSNUM && id === 310001) return { text: StringUtil.UtilText('catMain_grass_tip'), star: 20 };
  return undefined;
}

/** The text below a row of rewards, from the last reward that has one. */
export const tipFor = (rewards: readonly Reward[]): Tip | undefined => rewards.map(tipOf).findLast(Boolean);

/** Draws a reward's picture: the upper part of a card, or an icon. */
export function showPicture({ img_card, img_icon }: { img_card: Image; img_icon: Image }, reward: Reward): void {
  const isCard = reward.type === GoodsType.CARD;
  img_card.visible = isCard;
  img_card.skin = isCard ? ImageQuery.QueryCardItemImg(reward.id) : '';
  img_icon.skin = goodIdOf(reward) && !isCard ? iconOf(reward) : '';
}

/** Sets the colours of a label with an outline, which keeps it readable on an icon. */
function setTextColors(label: Label, white: boolean): void {
  label.color = white ? '#ffffff' : '#34334c';
  label.strokeColor = white ? '#32314a' : '#ffffff';
}

/** Draws a reward. Dark cells are for coloured pop-ups, light ones for white pop-ups. */
export function drawReward(cell: Cell<typeof rewardCell>, reward: Reward, { dark = true } = {}): void {
  const { type, num } = reward;
  const isThere = goodIdOf(reward) > 0;
  const isPresent = isGift(type);
  const isFramed = isPresent || monthCard.includes(type);
  const frame = dark ? 'commonUI/kuang1.png' : 'commonUI/kuang.png';

  cell.img_kuang.skin = frame;
  cell.img_kuang.visible = cell.text_num.visible = !isFramed;
  cell.img_gift_kuang.skin = isPresent ? ImageQuery.giftBorderSkin(type) : frame;
  cell.img_gift_kuang.visible = isFramed;
  for (const label of [cell.text_num, cell.text_name]) setTextColors(label, dark);
  setTextColors(cell.text_gift_num, !isPresent);

  cell.img_new.visible = type === GoodsType.CLUE;
  showPicture(cell, reward);
  cell.text_name.text = isThere ? nameOf(reward) : '';
  cell.text_num.text = cell.text_gift_num.text = isThere ? `${type === GoodsType.GOODFEELVALUE ? '+' : ''}${num}` : '';
}
