import { afterPopUps } from '../common/popUpQueue';
import { ShowReward } from '../common/rewards/ShowReward';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap, mainRoom } from '../core/screens/FormEntityMap';
import type { DeliveredDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';

/** Shows the goods of a paid order. */
export function showGoods(tradeNo: string): void {
  NetDao.queryShopAdvanceGiftList({ tradeNo }, { done: showDelivered });
}

/**
 * Shows the goods of an order whose screen is closed by now: at once over the welfare screen, otherwise as soon as no story, no guide and
 * no pop-up about rewards is open.
 */
export function showGoodsLater(tradeNo: string): void {
  if (FormEntityMap.getFormEntity(FormID.WELFAREMAIN)?.displayed) showGoods(tradeNo);
  else afterPopUps(() => showGoods(tradeNo));
  mainRoom()?.redDotHandler(); // the main room may still offer what the player has bought
}

/** Shows goods that the player has bought or claimed, and tells the screens that count them, which may lie below the shop. */
export function showDelivered({ goodList }: DeliveredDTO): void {
  if (!goodList.length) return;
  ShowReward.Instance.afterwards(() => ShowReward.Instance.init(goodList)); // also reloads the player's record
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS_EX, [goodList]);
}
