import { AskShowGoodInfo } from '../common/spending/AskShowGoodInfo';
import { STONE_BAG } from '../common/spending/moonStones';
import { afterNews } from '../common/news';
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
import { isLost, isRefusal, type Failure } from '../net/BaseNetDao';
import { LoginUserUtil } from '../net/LoginUserUtil';
import { NetDao } from '../net/NetDao';
import { tellCut } from '../net/tellCut';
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

/** The server's answer for a paid order. 0 stands for not yet, -1 for failed. */
const PAID = 2;
/** How often the server is asked whether the money has come, and how many frames lie between two questions. */
const QUESTIONS = 21;
const PAUSE = 60;
/** Milliseconds until the next question about a doubtful order. After every second question the pause grows by as much: 21 take ten minutes. */
const LATER = 5000;

/** A sign of its own: that of the server calls goes with each answer, and then a second tap would buy again. */
let sign: WaitingSign | undefined;
const wait = (): void => (sign ??= new WaitingSign()).open();
const goOn = (): void => void sign?.removeSelf();

/** A purchase as its screen has started it, with its order. */
interface Purchase {
  /** Who sells it. */
  mRefreshType: storeType;
  productType: string;
  productId: string;
  showInfo: string;
  /** In fen: first what the screen says, then what the order does. */
  payNum: string;
  tradeNo: string;
}

/** The order that is being paid. The phone may say twice how the payment ended. */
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
  /** How often the server was asked whether it is paid. */
  queryPayCount: 0,

  /** Starts a purchase. Without a phone nothing happens. */
  limitBuy(money: number, productType: number | string, productId: number | string, refreshType: storeType, showInfo: string): void {
    const phone = nativeClass('app');
    if (!phone) return;
    wait();
    unpaid = undefined;
    const payNum = `${money}`;
    Object.assign(StoreUtil, { mRefreshType: refreshType, productType: `${productType}`, productId: `${productId}`, showInfo, payNum });
    phone.call('limitPay', payNum, `${CommonParams.userInfo.userId}`);
  },

  buyBag({ discountRmb, bagType, bagId, showInfo }: ShopBagDTO, refreshType: storeType): void {
    StoreUtil.limitBuy(discountRmb, bagType, bagId, refreshType, showInfo);
  },

  /** For the screen that has sold it: shows what was delivered. */
  requestReward(): void {
    requested = StoreUtil.tradeNo;
    if (requested) requestGoods(requested);
  },

  // What the phone calls

  /** The player may buy it, and pays in this way. An earlier order for the same may be paid by now: then nothing is sold again. */
  queryPayInfo(channel: string): void {
    wait();
    const { productType, productId } = StoreUtil;
    const order = (): void => NetDao.pay_queryInfo({ productType, productId, channel }, { success: ordered, fail: goOn });
    const earlier = [...doubtful].find(one => one.productId === productId);
    if (!earlier) return order();
    lookLater(earlier);
    const success = (state: number): void => {
      if (state !== PAID) return order();
      goOn();
      paid(earlier);
    };
    const fail = (why: Failure): void => {
      goOn();
      tellCut(why);
    };
    NetDao.pay_checkInfo({ tradeNo: earlier.tradeNo }, { success, fail });
  },

  limitPaySuccess: goOn,

  paySucceed(): void {
    if (!unpaid) return;
    forget(unpaid);
    checkPayResult(unpaid);
    record('paySucceedRecord');
  },

  /** While the server is being asked about the money, its answer decides. */
  payFailed(): void {
    const order = unpaid;
    if (!StoreUtil.queryPayCount) goOn();
    const look = (): void => {
      if (order && order === unpaid && !StoreUtil.queryPayCount) lookAgain(order);
    };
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
  if (!phone) return goOn();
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

/** For the phone's statistics. On an iPhone these names have no colons. */
function record(method: 'paySucceedRecord' | 'payFaildRecord'): void {
  const { productType, showInfo, productId, payNum } = StoreUtil;
  nativeClass('app')?.callAs(method, [productType, showInfo, productId, '1', yuan(payNum)]);
}

function checkPayResult(order: Purchase): void {
  if (StoreUtil.queryPayCount >= QUESTIONS) {
    stop('StoreMain_pay_time_out');
    return lookLater(order);
  }
  wait();
  StoreUtil.queryPayCount++;
  clock.frameOnce(PAUSE, StoreUtil, ask, order);
}

function ask(order: Purchase): void {
  const success = (state: number): void => {
    if (state === 0) return checkPayResult(order);
    if (state === PAID) return paid(order);
    stop(state === -1 ? 'StoreMain_pay_faied' : undefined);
    lookLater(order);
  };
  const fail = (why: Failure): void => {
    stop('StoreMain_pay_faied');
    if (!isRefusal(why)) lookLater(order);
  };
  NetDao.pay_checkInfo({ tradeNo: order.tradeNo }, { success, fail });
}

/** Asks about a doubtful order. The player doesn't wait for the answer, and may buy something else meanwhile. */
function lookAgain(order: Purchase, times = 1): void {
  doubtful.add(order);
  const success = (state: number): void => {
    if (state === PAID) paid(order);
    else if (times < QUESTIONS) lookLater(order, times + 1);
    else forget(order);
  };
  const fail = (why: Failure): void => (isRefusal(why) ? forget(order) : lookLater(order, isLost(why) ? times : times + 1));
  NetDao.pay_checkInfo({ tradeNo: order.tradeNo }, { about: () => doubtful.has(order), success, fail });
}

function lookLater(order: Purchase, times = 1): void {
  doubtful.add(order);
  clock.once(LATER * Math.ceil(times / 2), order, lookAgain, order, times);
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
  Object.assign(StoreUtil, order); // the screen that sells it knows its purchase by this, also when another one was started meanwhile
  UserDataReload.reloadRecharge();
  Object.assign(StoreUtil, last);
  const { tradeNo, payNum, productId } = order;
  nativeClass('app')?.call('paySuccess', tradeNo, payNum, productId, `${LoginUserUtil.queryLoginUserId()}`);
  if (wasDoubtful && requested !== tradeNo && !isBill(order)) tellLater(tradeNo);
}

/** Shows the goods of an order whose screen is closed by now. They wait for the end of a story, and not for that of the welfare pages. */
function tellLater(tradeNo: string): void {
  if (FormEntityMap.getFormEntity(FormID.WELFAREMAIN)?.displayed) requestGoods(tradeNo);
  else afterNews(() => requestGoods(tradeNo));
  FormEntityMap.getFormEntity(FormID.MAINR_ROOM)?.redDotHandler(); // the room may still offer what the player has bought
}

/** The phone sells the heroes' bills, and shows no goods for them. */
const isBill = ({ mRefreshType, productType }: Purchase): boolean =>
  mRefreshType === storeType.MONTH_CARD_ACCOMPANY_PHONE ||
  (mRefreshType === storeType.LIMIT_BAG && productType === `${GoodsType.MONTH_CARD}`);

/** The player waits no longer. Her record comes anew, since the money may be there after all. */
function stop(tip?: string): void {
  clock.clear(StoreUtil, ask);
  StoreUtil.queryPayCount = 0;
  goOn();
  if (tip) TipDialog.showTipDialogEx(tip);
  UserDataReload.reloadWealthNum();
}

function requestGoods(tradeNo: string): void {
  NetDao.queryShopAdvanceGiftList({ tradeNo }, { done: showDelivered });
}

function showDelivered({ goodList }: DeliveredDTO): void {
  if (!goodList.length) return;
  ShowReward.Instance.init(goodList); // which loads her record anew
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS_EX, [goodList]);
}

/** The next player has bought nothing. */
session.onLogout(() => {
  clock.clearAll(StoreUtil);
  for (const order of doubtful) forget(order);
  unpaid = undefined;
  requested = '';
  Object.assign(StoreUtil, { mRefreshType: storeType.NULL, tradeNo: '', queryPayCount: 0 });
});
