import { AskShowGoodInfo } from '../common/spending/AskShowGoodInfo';
import { STONE_BAG } from '../common/spending/moonStones';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { storeType } from '../core/ids/storeType';
import { WaitingSign } from '../core/screens/WaitingSign';
import { TipDialog } from '../core/tips/TipDialog';
import { visits } from '../core/visits';
import { clock } from '../engine/Clock';
import { nativeBridge, type NativeClass } from '../engine/NativeBridge';
import { nativeClass } from '../net/AppConfig';
import type { DeliveredDTO, OrderDTO, ShopBagDTO } from '../net/answers/shop';
import { isLost, type Failure } from '../net/BaseNetDao';
import { LoginUserUtil } from '../net/LoginUserUtil';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';

/*
 * The one road for everything that costs real money. A screen starts a purchase, and hears when one is paid, its own or another's:
 *
 *   StoreUtil.buyBag(bag, storeType.GIFT);                           // or limitBuy, for what isn't a bag
 *
 *   this.listen(EventName.RECHARGE_REFRESH, this.paid);              // in its constructor
 *   private paid(): void {
 *     if (StoreUtil.mRefreshType !== storeType.GIFT) return;         // LIMIT_BAG has two sellers: compare StoreUtil.productId too
 *     StoreUtil.requestReward();                                     // shows what she has got
 *   }
 *
 * The server must offer it too: its feature lists the product under `sells` (server/rules/products.ts), with the price that counts.
 *
 * The phone leads the way and calls the hooks below: it checks the price (`limitPay`), has an order made (`queryPayInfo`), takes the
 * money (`doPay`), and says how that ended (`paySucceed`, `payFailed`). The server delivers as soon as it knows of the money, whatever
 * becomes of this page: here she only waits for it.
 */

/** How often the server is asked whether the money has come, and how many frames lie between two questions. */
const QUESTIONS = 21;
const PAUSE = 60;
/** Milliseconds after which it is asked again when the line was cut. */
const LATER = 5000;

/** A sign of its own: that of the server calls goes with each answer, and then a second tap would buy again. */
let sign: WaitingSign | undefined;
const wait = (): void => (sign ??= new WaitingSign()).open();
const goOn = (): void => void sign?.removeSelf();

/** The order that is being paid. The phone may say twice how it ended. */
let unpaid = '';

const yuan = (fen: string): string => `${Number(fen) / 100}`;

export const StoreUtil = {
  /** The purchase that was started last: who sells it, and what. */
  mRefreshType: storeType.NULL as storeType,
  productType: '',
  productId: '',
  showInfo: '',
  /** In fen: first what the screen says, then what the order does. */
  payNum: '',
  /** The order that was made last. */
  tradeNo: '',
  /** How often the server was asked whether it is paid. */
  queryPayCount: 0,

  /** Starts a purchase. Without a phone nothing happens. */
  limitBuy(money: number, productType: number | string, productId: number | string, refreshType: storeType, showInfo: string): void {
    const phone = nativeClass('app');
    if (!phone) return;
    wait();
    unpaid = '';
    const payNum = `${money}`;
    Object.assign(StoreUtil, { mRefreshType: refreshType, productType: `${productType}`, productId: `${productId}`, showInfo, payNum });
    phone.call('limitPay', payNum, `${CommonParams.userInfo.userId}`);
  },

  buyBag({ discountRmb, bagType, bagId, showInfo }: ShopBagDTO, refreshType: storeType): void {
    StoreUtil.limitBuy(discountRmb, bagType, bagId, refreshType, showInfo);
  },

  /** For the screen that has sold it: shows what was delivered. */
  requestReward(): void {
    const { tradeNo } = StoreUtil;
    if (tradeNo) NetDao.queryShopAdvanceGiftList({ tradeNo }, { done: showDelivered });
  },

  // What the phone calls

  /** She may buy it, and pays in this way. */
  queryPayInfo(channel: string): void {
    wait();
    const { productType, productId } = StoreUtil;
    NetDao.pay_queryInfo({ productType, productId, channel }, { success: ordered, fail: goOn });
  },

  limitPaySuccess: goOn,

  paySucceed(): void {
    if (!unpaid) return;
    checkPayResult();
    record('paySucceedRecord');
  },

  payFailed(): void {
    goOn();
    const tradeNo = unpaid;
    const look = (): void => lookAgain(tradeNo);
    if (tradeNo) NetDao.pay_payFailure({ tradeNo }, { success: look, fail: look });
    record('payFaildRecord');
  },
};

function ordered(order: OrderDTO): void {
  const phone = nativeClass('app');
  if (!phone) return goOn();
  unpaid = StoreUtil.tradeNo = order.tradeNo;
  StoreUtil.payNum = `${order.money}`;
  if (StoreUtil.productType !== `${STONE_BAG}`) return pay(phone, order);
  const { ChooseIndex: meterialId } = AskShowGoodInfo;
  if (meterialId < 0) return stop('first_to_choose_yqs');
  const { tradeNo } = order;
  const fail = (why: Failure): void => stop(why === 'declined' ? 'buy_error' : undefined);
  NetDao.selectBagStarMeterial({ tradeNo, meterialId }, { done: () => pay(phone, order), fail });
}

function pay(phone: NativeClass, { productTypeAndId, showInfo = '', money, tradeNo }: OrderDTO): void {
  const { userId, firstName, lastName } = CommonParams.userInfo;
  phone.call('doPay', `${userId}`, firstName + lastName || '暂未取名', productTypeAndId, showInfo, `${money}`, tradeNo);
  if (nativeBridge.platform === 'android') phone.call('trackingSetOrder', tradeNo, 'CNY', yuan(`${money}`));
}

/** For the phone's statistics. On an iPhone these names have no colons. */
function record(method: 'paySucceedRecord' | 'payFaildRecord'): void {
  const { productType, showInfo, productId, payNum } = StoreUtil;
  nativeClass('app')?.callAs(method, [productType, showInfo, productId, '1', yuan(payNum)]);
}

function checkPayResult(): void {
  if (StoreUtil.queryPayCount >= QUESTIONS) return stop('StoreMain_pay_time_out');
  wait();
  StoreUtil.queryPayCount++;
  clock.frameOnce(PAUSE, StoreUtil, ask);
}

function ask(): void {
  const success = (state: number): void => {
    if (state === 0) checkPayResult();
    else if (state === 2) paid();
    else stop(state === -1 ? 'StoreMain_pay_faied' : undefined);
  };
  const fail = (why: Failure): void => {
    stop('StoreMain_pay_faied');
    lookLater(unpaid, why);
  };
  NetDao.pay_checkInfo({ tradeNo: unpaid }, { success, fail });
}

/** It seems to have failed, and she may have paid after all. She doesn't wait for this, and may buy something else meanwhile. */
function lookAgain(tradeNo: string): void {
  const success = (state: number): void => {
    if (state === 2 && tradeNo === unpaid) paid();
  };
  if (tradeNo === unpaid) NetDao.pay_checkInfo({ tradeNo }, { success, fail: why => lookLater(tradeNo, why) });
}

/** Once the line is there again. */
function lookLater(tradeNo: string, why: Failure): void {
  if (isLost(why)) clock.once(LATER, StoreUtil, lookAgain, tradeNo);
}

function paid(): void {
  const { tradeNo, payNum, productId } = StoreUtil;
  unpaid = '';
  stop();
  UserDataReload.reloadRecharge();
  nativeClass('app')?.call('paySuccess', tradeNo, payNum, productId, `${LoginUserUtil.queryLoginUserId()}`);
}

/** She waits no longer. Her record comes anew, since the money may be there after all. */
function stop(tip?: string): void {
  clock.clear(StoreUtil, ask);
  StoreUtil.queryPayCount = 0;
  goOn();
  if (tip) TipDialog.showTipDialogEx(tip);
  UserDataReload.reloadWealthNum();
}

function showDelivered({ goodList }: DeliveredDTO): void {
  if (!goodList.length) return;
  ShowReward.Instance.init(goodList); // which loads her record anew
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS_EX, [goodList]);
}

/** The next player has bought nothing. */
visits.onLeave(() => {
  clock.clearAll(StoreUtil);
  unpaid = '';
  Object.assign(StoreUtil, { mRefreshType: storeType.NULL, tradeNo: '', queryPayCount: 0 });
});
