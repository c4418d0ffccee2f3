import { GoodsType } from '../../core/ids/GoodsType';
import { StringUtil } from '../../core/tables/StringUtil';
import type { Goods } from '../../net/answers/base';
import type { ShopBagDTO } from '../../net/answers/shop';
import { nameOf } from '../rewards/rewards';

/** Gifts that are chosen at random when they are bought. */
const surprises: readonly number[] = [GoodsType.GOODSTHREE, GoodsType.SYNTHETICGIFT];
export const isSurprise = ({ type }: Goods): boolean => surprises.includes(type);

/** The last part of a product id, which is the number of the pack's picture. */
export const bagNumber = (bagId: string): string => bagId.replace('com.quenra.', '');

export const yuan = (fen: number): string => `¥ ${fen / 100}`;

/** The discounted price in tenths of the list price: 3.5 for 350 of 1000 fen. Undefined without a discount. */
export function discountOf({ rmb, discountRmb }: Pick<ShopBagDTO, 'rmb' | 'discountRmb'>): number | undefined {
  return discountRmb > 0 && discountRmb < rmb ? Math.floor((discountRmb * 100) / rmb) / 10 : undefined;
}

/** Whether the player has bought as many as allowed. */
export const isSoldOut = ({ limitNum = 0, hasNum = 0 }: ShopBagDTO): boolean => limitNum > 0 && hasNum >= limitNum;

/** The text with the number of bought packs and the limit. */
export function limitText({ limitNum, hasNum = 0, isLimitDaily, isLimitWeekly }: ShopBagDTO): string {
  if (!limitNum) return StringUtil.UtilText('gift_no_limit_tip');
  const key = isLimitDaily ? 'gift_limit_tip' : isLimitWeekly ? 'gift_limit_tip_week' : 'gift_limit_tip_year';
  return `${StringUtil.UtilText(key)}${hasNum}/${limitNum}`;
}

/** The contents of a pack in one line. */
export function contentText(goods: readonly Goods[], name = nameOf): string {
  const [first] = goods;
  if (!first) return '';
  if (goods.length === 1 && isSurprise(first)) return StringUtil.UtilText('AskShowGoodIndo_lbl_content_ex');
  if (goods.length === 1 && !first.id) return `${StringUtil.UtilText('AskShowGoodIndo_lbl_content_ex1')}${first.num}`;
  return `${StringUtil.UtilText('AskShowGoodIndo_lbl_content')}${goods.map(good => `${name(good)}x${good.num}`).join(',')}`;
}
