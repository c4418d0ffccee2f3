import { AskShowGoodInfo } from '../common/spending/AskShowGoodInfo';
import { STONE_BAG } from '../common/spending/moonStones';
import { afterPopUps } from '../common/popUpQueue';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { storeType } from '../core/ids/storeType';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { WaitingSign } from '../core/screens/WaitingSign';
import { TipDialog } from '../core/tips/TipDialog';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import { nativeBridge, type NativeClass } from '../engine/NativeBridge';
import { nativeClass } from '../net/AppConfig';
import type { DeliveredDTO, OrderDTO, ShopBagDTO } from '../net/answers/shop';
import { hasGivenUp, isRefusal, type Failure } from '../net/Failure';
import { LoginUserUtil } from '../net/LoginUserUtil';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';

/*
 * Purchases for real money. A screen starts a purchase, and is told of each payment, also of those for other screens:
 *
 *   StoreUtil.buyBag(bag, storeType.GIFT);                           // or limitBuy, for what isn't a bag
 *
 *   this.listen(EventName.RECHARGE_REFRESH, this.paid);              // in the constructor of the screen
 *   private paid(): void {
 *     if (StoreUtil.mRefreshType !== storeType.GIFT) return;         // LIMIT_BAG has two sellers: compare StoreUtil.productId too
 *     StoreUtil.requestReward();                                     // shows the goods
 *   }
 *
 * The server must offer the product too: a feature lists it under `sells` (server/rules/products.ts), with the price that counts.
 *
 * The phone controls the payment and calls the functions below: it checks the price (`limitPay`), requests an order (`queryPayInfo`), takes
 * the money (`doPay`) and reports the result (`paySucceed`, `payFailed`). The server delivers as soon as it knows of the money, even if the
 * game is closed by then. The game only waits for that.
 */

/** The server's state of a paid order. 0 stands for not yet, -1 for failed. */
const PAID = 2;
/** How often the server is asked whether the money has come, and the frames between two questions. */
const QUESTIONS = 21;
const PAUSE = 60;
/**
 * Milliseconds until the next question about a doubtful order. The pause grows by the same time after every second question, so 21
 * questions take ten minutes.
 */
const LATER = 5000;

/** The waiting sign of a purchase. That of the server calls closes with each answer, and a second tap would then buy again. */
let sign: WaitingSign | undefined;
const showWaiting = (): void => (sign ??= new WaitingSign()).open();
const hideWaiting = (): void => void sign?.removeSelf();

/** A purchase with its order. */
interface Purchase {
  /** The screen that sells the product. */
  mRefreshType: storeType;
  productType: string;
  productId: string;
  showInfo: string;
  /** The amount to pay, in fen: at first the price on the screen, later the amount of the order. */
  payNum: string;
  tradeNo: string;
  /** Whether the phone has called the payment failed. */
  hasFailed?: boolean;
}

/** The order that is being paid. Cleared when it is paid, because the phone may report the end of a payment twice. */
let unpaid: Purchase | undefined;
/** Orders whose payment seems to have failed. The money may still come, so the server is asked about them while the player goes on. */
const doubtful = new Set<Purchase>();
/** The last order whose goods a screen has asked for. */
let requested = '';

const yuan = (fen: string): string => `${Number(fen) / 100}`;

export const StoreUtil = {
  // the purchase that was started last, and the order that was made last
  mRefreshType: storeType.NULL as storeType,
  productType: '',
  productId: '',
  showInfo: '',
  payNum: '',
  tradeNo: '',
  /** How often the server was asked whether the order is paid. */
  queryPayCount: 0,

  /** Starts a purchase. Without a phone nothing happens. */
  limitBuy(money: number, productType: number | string, productId: number | string, refreshType: storeType, showInfo: string): void {
    const phone = nativeClass('app');
    if (!phone) return;
    showWaiting();
    unpaid = undefined;
    const payNum = `${money}`;
    Object.assign(StoreUtil, { mRefreshType: refreshType, productType: `${productType}`, productId: `${productId}`, showInfo, payNum });
    phone.call('limitPay', payNum, `${CommonParams.userInfo.userId}`);
  },

  buyBag({ discountRmb, bagType, bagId, showInfo }: ShopBagDTO, refreshType: storeType): void {
    StoreUtil.limitBuy(discountRmb, bagType, bagId, refreshType, showInfo);
  },

  /** Shows the goods of the last payment. Called by the screen that sells them. */
  requestReward(): void {
    requested = StoreUtil.tradeNo;
    if (requested) requestGoods(requested);
  },

  // Called by the phone

  /**
   * Requests an order from the server, to be paid through `channel`. If an earlier order for the same product turns out to be paid, nothing
   * is sold again.
   */
  queryPayInfo(channel: string): void {
    showWaiting();
    const { productType, productId } = StoreUtil;
    const order = (): void => NetDao.pay_queryInfo({ productType, productId, channel }, { success: ordered, fail: hideWaiting });
    const earlier = [...doubtful].find(one => one.productId === productId);
    if (!earlier) return order();
    askLater(earlier);
    const success = (state: number): void => {
      if (state === 0) {
        forget(earlier); // the money is still on its way: the player waits for it again instead of paying twice
        return checkPayResult((unpaid = earlier));
      }
      if (state !== PAID) return order();
      hideWaiting();
      paid(earlier);
    };
    const { tradeNo, hasFailed } = earlier;
    const check = (): void => NetDao.pay_checkInfo({ tradeNo }, { success, fail: hideWaiting, alertWhenLost: true });
    if (hasFailed) NetDao.pay_payFailure({ tradeNo }, { success: check, fail: hideWaiting }); // the first report may have been lost
    else check();
  },

  limitPaySuccess: hideWaiting,

  paySucceed(): void {
    if (!unpaid) return;
    forget(unpaid);
    checkPayResult(unpaid);
    record('paySucceedRecord');
  },

  /** Handles a failed payment. If the server is being asked about the money already, its answer decides. */
  payFailed(): void {
    const order = unpaid;
    if (!StoreUtil.queryPayCount) hideWaiting();
    const look = (): void => {
      if (order && order === unpaid && !StoreUtil.queryPayCount) askAgain(order);
    };
    if (order) order.hasFailed = true;
    if (order) NetDao.pay_payFailure({ tradeNo: order.tradeNo }, { success: look, fail: look });
    record('payFaildRecord');
  },
};

function lastPurchase(): Purchase {
  const { mRefreshType, productType, productId, showInfo, payNum, tradeNo } = StoreUtil;
  return { mRefreshType, productType, productId, showInfo, payNum, tradeNo };
}

function ordered(order: OrderDTO): void {
  const phone = nativeClass('app');
  if (!phone) return hideWaiting();
  const { tradeNo, money } = order;
  Object.assign(StoreUtil, { tradeNo, payNum: `${money}` });
  unpaid = lastPurchase();
  if (StoreUtil.productType !== `${STONE_BAG}`) return pay(phone, order);
  const { ChooseIndex: meterialId } = AskShowGoodInfo;
  if (meterialId < 0) return stop('first_to_choose_yqs');
  const fail = (why: Failure): void => stop(why === 'declined' ? 'buy_error' : undefined);
  NetDao.selectBagStarMeterial({ tradeNo, meterialId }, { done: () => pay(phone, order), fail });
}

function pay(phone: NativeClass, { productTypeAndId, showInfo = '', money, tradeNo }: OrderDTO): void {
  const { userId, firstName, lastName } = CommonParams.userInfo;
  phone.call('doPay', `${userId}`, firstName + lastName || '暂未取名', productTypeAndId, showInfo, `${money}`, tradeNo);
  if (nativeBridge.platform === 'android') phone.call('trackingSetOrder', tradeNo, 'CNY', yuan(`${money}`));
}

/** Reports a payment to the phone's statistics. On an iPhone the names of these methods have no colons. */
function record(method: 'paySucceedRecord' | 'payFaildRecord'): void {
  const { productType, showInfo, productId, payNum } = StoreUtil;
  nativeClass('app')?.callAs(method, [productType, showInfo, productId, '1', yuan(payNum)]);
}

function checkPayResult(order: Purchase): void {
  if (StoreUtil.queryPayCount >= QUESTIONS) {
    stop('StoreMain_pay_time_out');
    return askLater(order);
  }
  showWaiting();
  StoreUtil.queryPayCount++;
  clock.frameOnce(PAUSE, StoreUtil, ask, order);
}

function ask(order: Purchase): void {
  const success = (state: number): void => {
    if (state === 0) return checkPayResult(order);
    if (state === PAID) return paid(order);
    stop(state === -1 ? 'StoreMain_pay_faied' : undefined);
    askLater(order);
  };
  const fail = (why: Failure): void => {
    stop('StoreMain_pay_faied');
    if (!isRefusal(why)) askLater(order);
  };
  NetDao.pay_checkInfo({ tradeNo: order.tradeNo }, { success, fail });
}

/** Asks about a doubtful order. The player doesn't wait for the answer, and may buy something else meanwhile. */
function askAgain(order: Purchase, times = 1): void {
  doubtful.add(order);
  const success = (state: number): void => {
    if (state === PAID) paid(order);
    else if (times < QUESTIONS) askLater(order, times + 1);
    else forget(order);
  };
  const fail = (why: Failure): void => (isRefusal(why) ? forget(order) : askLater(order, hasGivenUp(why) ? times + 1 : times));
  NetDao.pay_checkInfo({ tradeNo: order.tradeNo }, { about: () => doubtful.has(order), success, fail });
}

function askLater(order: Purchase, times = 1): void {
  doubtful.add(order);
  clock.once(LATER * Math.ceil(times / 2), order, askAgain, order, times);
}

function forget(order: Purchase): void {
  doubtful.delete(order);
  clock.clearAll(order);
}

function paid(order: Purchase): void {
  const last = lastPurchase();
  const wasDoubtful = doubtful.has(order);
  forget(order);
  if (order === unpaid) {
    unpaid = undefined;
    stop();
  } else UserDataReload.reloadWealthNum();
  // the selling screen recognises its purchase by these values, also when another purchase was started meanwhile
  Object.assign(StoreUtil, order);
  UserDataReload.reloadRecharge();
  Object.assign(StoreUtil, last);
  const { tradeNo, payNum, productId } = order;
  nativeClass('app')?.call('paySuccess', tradeNo, payNum, productId, `${LoginUserUtil.queryLoginUserId()}`);
  if (!wasDoubtful || requested === tradeNo) return;
  if (isBill(order)) TipDialog.showTipDialogEx('buy_success');
  else showGoodsLater(tradeNo);
}

/**
 * Shows the goods of an order whose screen is closed by now. They wait for the end of a story, but show at once over the welfare screen.
 */
function showGoodsLater(tradeNo: string): void {
  if (FormEntityMap.getFormEntity(FormID.WELFAREMAIN)?.displayed) requestGoods(tradeNo);
  else afterPopUps(() => requestGoods(tradeNo));
  FormEntityMap.getFormEntity(FormID.MAINR_ROOM)?.redDotHandler(); // the main room may still offer what the player has bought
}

/** Whether the order is for a hero's phone bill. No goods are shown for those. */
const isBill = ({ mRefreshType, productType }: Purchase): boolean =>
  mRefreshType === storeType.MONTH_CARD_ACCOMPANY_PHONE ||
  (mRefreshType === storeType.LIMIT_BAG && productType === `${GoodsType.MONTH_CARD}`);

/** Ends the waiting for a payment. The player's balance is loaded again, because the money may have come after all. */
function stop(tip?: string): void {
  clock.clear(StoreUtil, ask);
  StoreUtil.queryPayCount = 0;
  hideWaiting();
  if (tip) TipDialog.showTipDialogEx(tip);
  UserDataReload.reloadWealthNum();
}

function requestGoods(tradeNo: string): void {
  NetDao.queryShopAdvanceGiftList({ tradeNo }, { done: showDelivered });
}

function showDelivered({ goodList }: DeliveredDTO): void {
  if (!goodList.length) return;
  ShowReward.Instance.afterwards(() => ShowReward.Instance.init(goodList)); // also reloads the player's record
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS_EX, [goodList]);
}

/** Forgets all purchases when the player logs out. */
session.onLogout(() => {
  clock.clearAll(StoreUtil);
  for (const order of doubtful) forget(order);
  unpaid = undefined;
  requested = '';
  Object.assign(StoreUtil, { mRefreshType: storeType.NULL, tradeNo: '', queryPayCount: 0 });
});
