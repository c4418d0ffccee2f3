import { GoodsType } from '../../core/ids/GoodsType';
import type { ExchangeShop } from '../../net/answers/shop';
import { unanswered } from '../../net/unanswered';

/**
 * The number of pieces in an earlier purchase of this offer whose answer was lost. Buying the same number again brings the answer and costs
 * nothing.
 */
export function lostPurchase({ id, goodType, goodId }: ExchangeShop): number | undefined {
  if (goodType === GoodsType.CHESS) return unanswered('buyChess')?.count;
  if (id) return unanswered('doMoneyExchangeById', { moneyExchangeId: id })?.num;
  return unanswered('doCardExchange', { cardId: goodId })?.cardNum;
}
