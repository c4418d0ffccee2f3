import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { storeType } from '../core/ids/storeType';
import { openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { Label } from '../engine/Label';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { PersonMonthCardDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { StoreUtil } from '../store/StoreUtil';
import { phone_vip_tip_newUI } from './ui/phone_vip_tip_newUI';

/** Days for which a payment lasts. */
const MONTH = 30;
/** Space between a text and its number. */
const GAP = 8;

/** The benefits of a hero's phone bill. A tap on them starts the payment. */
export class PhoneVipTipNew extends phone_vip_tip_newUI {
  static get Instance(): PhoneVipTipNew {
    return (this.mInstance ??= new PhoneVipTipNew());
  }
  private static mInstance?: PhoneVipTipNew;

  private card: PersonMonthCardDTO | undefined = undefined;

  constructor() {
    super('PhoneVipTipNew');
    this.listen(EventName.RECHARGE_REFRESH, this.paid);
    this.main.on('click', this, this.buy);
    this.btn_exit.on('click', this, this.close);
  }

  show(personId: number): void {
    openWhenLoaded(this, () => {
      const name = StringUtil.QueryPersonName(personId);
      this.open();
      this.vip_role.skin = `phone/month_card_vip_bg_${personId}.png`;
      this.vip_role.scale = 0.5;
      Tween.to<Node>(this.vip_role, { scale: 1 }, 300, { ease: 'backOut', replace: true });
      this.tip_name.text = name;
      this.tip_text_3_1.text = `获得${name}亲密值加成`;
      this.tip_text_5_1.text = `开通/续费首次${name}卡池十连抽`;
      this.fill(undefined);
      NetDao.queryPersonShopPhoneBillByPerson(
        { personId },
        { owner: this, about: () => this.tip_name.text, success: this.fill, alertWhenLost: true },
      );
    });
  }

  private fill(card: PersonMonthCardDTO | undefined): void {
    const { rewardList = [], dailyRewardList = [], goodFeelAdd, giftCount, firstTenDrawDiscount } = card ?? {};
    this.card = card;
    const goods = rewardList.map(({ type, num }) => `${StringUtil.QuyeryCapitalName(type)}x${num}`).join('、');
    this.tip_text_1.text = `购买即得专属${goods}`;
    for (const [i, [picture, label]] of [[this.ape_1, this.num_1] as const, [this.ape_2, this.num_2] as const].entries()) {
      const daily = dailyRewardList[i];
      picture.skin = daily ? ImageQuery.QueryGoodImg(daily.id) : '';
      label.text = daily ? `${daily.num * MONTH}` : '';
    }
    const tell = (text: Label, value: Label, said: string | undefined) => {
      value.text = said ?? '';
      value.x = text.x + text.textWidth + GAP;
    };
    tell(this.tip_text_3_1, this.tip_text_3_2, card && `${goodFeelAdd}%`);
    tell(this.tip_text_4_1, this.tip_text_4_2, card && `${giftCount}`);
    tell(this.tip_text_5_1, this.tip_text_5_2, card && `${Math.round(firstTenDrawDiscount! / 10)}折`);
  }

  private buy(): void {
    const { card } = this;
    if (card) StoreUtil.limitBuy(card.rmb, card.productType, card.productId, storeType.MONTH_CARD_ACCOMPANY_PHONE, card.showInfo);
  }

  /** Thanks the player for a payment and closes the pop-up. The lists below are refreshed, because the bill unlocks episodes. */
  private paid(): void {
    if (StoreUtil.mRefreshType !== storeType.MONTH_CARD_ACCOMPANY_PHONE) return;
    EventManager.SendEvent(EventName.REFRESH_PHONE_MORE);
    EventManager.SendEvent(EventName.REFRESH_MESSAGE_MORE);
    TipDialog.showTipDialogEx('buy_success');
    this.close();
  }

  protected override clearData(): void {
    super.clearData();
    this.card = undefined;
    this.vip_role.skin = '';
    Tween.clearAll(this.vip_role);
  }
}
