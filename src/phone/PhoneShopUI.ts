import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { storeType } from '../core/ids/storeType';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import type { PhoneBillDTO } from '../net/answers/accompany';
import { nativeClass } from '../net/AppConfig';
import { NetDao } from '../net/NetDao';
import { StoreUtil } from '../store/StoreUtil';
import { heroNames } from './heroNames';
import { shopUI } from './ui/shopUI';

/** The glow of the prices pulses: its smallest and largest radius, and the frames between two steps. */
const [MIN_GLOW, MAX_GLOW] = [2, 6];
const PULSE = 8;

/** The phone bills of the four heroes. */
export class PhoneShopUI extends shopUI {
  static get Instance(): PhoneShopUI {
    return (this.mInstance ??= new PhoneShopUI());
  }
  private static mInstance?: PhoneShopUI;

  protected override readonly wayBack = FormID.PHONE_PARTNER;
  private bills: readonly PhoneBillDTO[] = [];
  private glowRadius = MIN_GLOW;
  private rises = true;

  constructor() {
    super('PhoneShopUI');
    this.listen(EventName.RECHARGE_REFRESH, this.paid);
    for (const [i, word] of heroNames.entries()) this[`btn_${word}`].on('click', this, this.buy, i + 1);
  }

  show(): void {
    this.enter();
    this.panel_list.scrollBar.value = 0;
    this.ask();
    clock.frameLoop(PULSE, this, this.pulse);
  }

  private ask(): void {
    NetDao.queryPersonShopPhoneBill({ owner: this, success: this.billsCame });
  }

  private billsCame(bills: readonly PhoneBillDTO[]): void {
    if (!bills.length) return;
    this.bills = bills;
    for (const { personId, leftDay, discount, rmb } of bills) {
      const word = heroNames[personId - 1];
      if (!word) continue;
      const runs = leftDay > 0;
      this[`text_box_${word}`].visible = !runs;
      this[`text_box_${word}_charge`].visible = runs;
      this[`discount_${word}`].visible = !runs && rmb !== discount;
      this[`charge_${word}`].text = `${leftDay}`;
      const price = this[`price_${word}_2`];
      price.text = (discount / 100).toFixed(2);
      this[`text_box_${word}`].child('month')!.x = price.x + price.width + 8;
      this[`discount_${word}`].text = `¥ ${rmb / 100}`;
      this[`btn_${word}`].label = runs ? '续费' : '充值话费';
    }
  }

  private buy(personId: number): void {
    if (!nativeClass('app')) return;
    const bill = this.bills.length === heroNames.length && this.bills.find(one => one.personId === personId);
    if (!bill) {
      this.ask();
      return TipDialog.showVerticalTipDialog(StringUtil.UtilText('shop_info_error'));
    }
    StoreUtil.limitBuy(bill.discount, bill.productType, bill.productId, storeType.LIMIT_BAG, bill.showInfo);
  }

  private paid(): void {
    if (StoreUtil.mRefreshType !== storeType.LIMIT_BAG) return;
    this.bills = []; // if the new bills don't arrive, a tap on a button asks for them, and not for a second payment
    this.ask();
  }

  private pulse(): void {
    this.glowRadius += this.rises ? 1 : -1;
    if (this.glowRadius <= MIN_GLOW || this.glowRadius >= MAX_GLOW) this.rises = !this.rises;
    for (const word of heroNames) this[`price_${word}_2`].glow = ['#ffffff', this.glowRadius];
  }

  protected override clearData(): void {
    super.clearData();
    this.bills = [];
  }
}
