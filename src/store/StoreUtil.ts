import { AskShowGoodInfo } from '../common/spending/AskShowGoodInfo';
import { STONE_BAG } from '../common/spending/moonStones';
import { whenLoggedIn } from '../common/whenLoggedIn';
import { CommonParams } from '../core/CommonParams';
import { GoodsType } from '../core/ids/GoodsType';
import { storeType } from '../core/ids/storeType';
import { WaitingSign } from '../core/screens/WaitingSign';
import { TipDialog } from '../core/tips/TipDialog';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import { nativeBridge, type NativeClass } from '../engine/NativeBridge';
import { throwLater } from '../engine/throwLater';
import { nativeClass } from '../net/AppConfig';
import type { OrderDTO, ShopBagDTO } from '../net/answers/shop';
import { hasGivenUp, isLoginTrouble, isRefusal, type Failure } from '../net/Failure';
import { LoginUserUtil } from '../net/LoginUserUtil';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { showGoods, showGoodsLater } from './delivery';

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
/** How often the server is asked about the money while the player waits, and the frames between two questions. */
const QUESTIONS = 21;
const PAUSE = 60;
const TEN_MINUTES = 600_000;

/**
 * The waiting sign of a purchase. It is not the sign of the server calls, which closes with each answer: a second tap would then buy again.
 */
let sign: WaitingSign | undefined;
const showWaiting = (): void => (sign ??= new WaitingSign()).open();
const hideWaiting = (): void => void sign?.removeSelf();

interface Purchase {
  /** The screen that sells the product. */
  mRefreshType: storeType;
  productType: string;
  productId: string;
  showInfo: string;
  /** The amount to pay, in fen: at first the price on the screen, later the amount of the order. */
  payNum: string;
  tradeNo: string;
}

/** A purchase whose order the server has created. */
interface Order extends Purchase {
  /**
   * - `open`: the phone takes the money.
   * - `awaited`: the player waits until the money has reached the server.
   * - `doubtful`: the payment seems to have failed. The money may still come, so the server is asked while the player goes on.
   * - `closed`: the order is paid, or the money is no longer expected.
   */
  state: 'open' | 'awaited' | 'doubtful' | 'closed';
  /** Whether the phone has called the payment failed. */
  hasFailed: boolean;
  /** When the order first became doubtful, by the game's clock. */
  doubtfulSince?: number;
}

/** All orders since the login. */
let orders: Order[] = [];
/** The order that the phone's reports are about. */
let current: Order | undefined;
/** The last order whose goods a screen has asked for. */
let requested = '';

/** Whether two purchases are of the same product. The packs for a first purchase count as one, since the player can have only one of them. */
const isSame = (one: Purchase, other: Purchase): boolean =>
  one.productId === other.productId || (one.mRefreshType === storeType.FIRST_PAY && other.mRefreshType === storeType.FIRST_PAY);

const yuan = (fen: string): string => `${Number(fen) / 100}`;

export const StoreUtil = {
  // the purchase that was started last, and the order that was made last
  mRefreshType: storeType.NULL as storeType,
  productType: '',
  productId: '',
  showInfo: '',
  payNum: '',
  tradeNo: '',
  /** How often the server was asked whether the awaited order is paid. */
  queryPayCount: 0,

  /** Starts a purchase. Without a phone nothing happens. */
  limitBuy(money: number, productType: number | string, productId: number | string, refreshType: storeType, showInfo: string): void {
    const phone = nativeClass('app');
    if (!phone) return;
    showWaiting();
    current = undefined;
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
    if (requested) showGoods(requested);
  },

  // Called by the phone

  /** Requests an order from the server, to be paid through `channel`, unless an earlier order for the same product may still be paid. */
  queryPayInfo(channel: string): void {
    showWaiting();
    const { productType, productId } = StoreUtil;
    const order = (): void => NetDao.pay_queryInfo({ productType, productId, channel }, { success: ordered, fail: hideWaiting });
    // An expired login closes the waiting sign, so the money for an earlier order may still be awaited.
    const earlier = orders.findLast(one => isSame(one, StoreUtil) && (one.state === 'doubtful' || one.state === 'awaited'));
    if (earlier) settle(earlier, order);
    else order();
  },

  limitPaySuccess: hideWaiting,

  paySucceed(): void {
    if (!current || current.state === 'closed') return; // the phone may report the end of a payment twice
    waitForMoney(current);
    record('paySucceedRecord');
  },

  /** Handles a failed payment. If the server is being asked about the money already, its answer decides. */
  payFailed(): void {
    const order = current;
    if (order?.state !== 'awaited') hideWaiting();
    if (order && order.state !== 'closed') {
      order.hasFailed = true;
      const look = (): void => {
        if (order.state !== 'open') return;
        enter(order, 'doubtful');
        ask(order);
      };
      NetDao.pay_payFailure({ tradeNo: order.tradeNo }, { success: look, fail: look });
    }
    record('payFaildRecord');
  },
};

/** Copies only the purchase, from `StoreUtil` or from an order. */
const purchaseIn = ({ mRefreshType, productType, productId, showInfo, payNum, tradeNo }: Purchase): Purchase => ({
  mRefreshType,
  productType,
  productId,
  showInfo,
  payNum,
  tradeNo,
});

function ordered(order: OrderDTO): void {
  const phone = nativeClass('app');
  if (!phone) return hideWaiting();
  const { tradeNo, money } = order;
  Object.assign(StoreUtil, { tradeNo, payNum: `${money}` });
  current = { ...purchaseIn(StoreUtil), state: 'open', hasFailed: false };
  orders.push(current);
  if (StoreUtil.productType !== `${STONE_BAG}`) return pay(phone, order);
  const { ChooseIndex: meterialId } = AskShowGoodInfo;
  if (meterialId < 0) return stopWaiting('first_to_choose_yqs');
  const fail = (why: Failure): void => stopWaiting(why === 'declined' ? 'buy_error' : undefined);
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

/**
 * Finds out what has become of an earlier order for the same product, so that the player never pays twice for one: she gets the goods, or
 * waits once more for money that is on its way. Only if the payment has failed, `buyAnew` runs.
 */
function settle(earlier: Order, buyAnew: () => void): void {
  enter(earlier, 'awaited');
  const success = (state: number): void => {
    if (state === 0) {
      current = Object.assign(earlier, { mRefreshType: StoreUtil.mRefreshType }); // another screen may sell the product, too
      return waitForMoney(earlier);
    }
    doubt(earlier);
    if (state !== PAID) return buyAnew();
    hideWaiting();
    paid(earlier);
  };
  const fail = (): void => {
    hideWaiting();
    doubt(earlier);
  };
  const { tradeNo, hasFailed } = earlier;
  const ask = (): void => NetDao.pay_checkInfo({ tradeNo }, { success, fail, alertWhenLost: true });
  if (hasFailed) NetDao.pay_payFailure({ tradeNo }, { success: ask, fail }); // the first report may have been lost
  else ask();
}

/** Changes the state of an order and stops the questions of its last state. */
function enter(order: Order, state: Order['state']): void {
  clock.clearAll(order);
  order.state = state;
}

/** Shows the waiting sign and asks the server about the money every second. */
function waitForMoney(order: Order): void {
  enter(order, 'awaited');
  if (StoreUtil.queryPayCount >= QUESTIONS) {
    stopWaiting('StoreMain_pay_time_out');
    return doubt(order);
  }
  showWaiting();
  StoreUtil.queryPayCount++;
  clock.frameOnce(PAUSE, order, ask, order);
}

/** Asks the server whether an awaited or doubtful order is paid. */
function ask(order: Order): void {
  const isAwaited = order.state === 'awaited';
  const success = (state: number): void => {
    if (state === PAID) return paid(order);
    if (isAwaited && state === 0) return waitForMoney(order);
    if (isAwaited) stopWaiting(state === -1 ? 'StoreMain_pay_faied' : undefined);
    doubt(order);
  };
  const fail = (why: Failure): void => {
    if (isAwaited) stopWaiting('StoreMain_pay_faied');
    if (isLoginTrouble(why)) {
      enter(order, 'doubtful');
      whenLoggedIn(() => order.state === 'doubtful' && ask(order));
    } else if (isRefusal(why)) enter(order, 'closed');
    else doubt(order, !hasGivenUp(why));
  };
  NetDao.pay_checkInfo({ tradeNo: order.tradeNo }, { about: () => order.state, success, fail });
}

/** Hides the waiting sign. The player's balance is loaded again, because the money may have come after all. */
function stopWaiting(tip?: string): void {
  StoreUtil.queryPayCount = 0;
  hideWaiting();
  if (tip) TipDialog.showTipDialogEx(tip);
  UserDataReload.reloadWealthNum();
}

/**
 * Lets the player go on, and asks the server again after 5 seconds, then less and less often. After ten minutes the money is no longer
 * expected, unless the server was out of reach.
 */
function doubt(order: Order, isOffline = false): void {
  const age = clock.now - (order.doubtfulSince ??= clock.now);
  if (age > TEN_MINUTES && !isOffline) return enter(order, 'closed');
  enter(order, 'doubtful');
  clock.once(Math.min(5000 + age / 10, 60_000), order, ask, order);
}

function paid(order: Order): void {
  const { tradeNo, payNum, productId } = order;
  const last = purchaseIn(StoreUtil);
  const wasDoubtful = order.state === 'doubtful';
  enter(order, 'closed');
  if (wasDoubtful) UserDataReload.reloadWealthNum();
  else stopWaiting();
  // the selling screen recognises its purchase by these values, also when another purchase was started meanwhile
  Object.assign(StoreUtil, purchaseIn(order));
  try {
    UserDataReload.reloadRecharge();
  } catch (error) {
    throwLater(error); // otherwise the next order would be for this product, and the phone would not hear of the payment
  }
  Object.assign(StoreUtil, last);
  nativeClass('app')?.call('paySuccess', tradeNo, payNum, productId, `${LoginUserUtil.queryLoginUserId()}`);
  if (!wasDoubtful || requested === tradeNo) return;
  if (isBill(order)) TipDialog.showTipDialogEx('buy_success');
  else showGoodsLater(tradeNo);
}

/** Whether the order is for a hero's phone bill. No goods are shown for those. */
const isBill = ({ mRefreshType, productType }: Purchase): boolean =>
  mRefreshType === storeType.MONTH_CARD_ACCOMPANY_PHONE ||
  (mRefreshType === storeType.LIMIT_BAG && productType === `${GoodsType.MONTH_CARD}`);

/** Forgets all purchases when the player logs out. */
session.onLogout(() => {
  for (const order of orders) enter(order, 'closed');
  orders = [];
  current = undefined;
  requested = '';
  Object.assign(StoreUtil, { mRefreshType: storeType.NULL, tradeNo: '', queryPayCount: 0 });
});
