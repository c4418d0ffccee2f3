import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams, currentHero } from '../core/CommonParams';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { EventName } from '../core/ids/EventName';
import { storeType } from '../core/ids/storeType';
import { openWhenLoaded } from '../core/screens/openForm';
import { TipDialog } from '../core/tips/TipDialog';
import { GoodListShowDetail } from '../heroFoster/GoodListShowDetail';
import type { AccompanyTermDTO, PersonMonthCardDTO } from '../net/answers/accompany';
import type { Done, Rewarded } from '../net/answers/base';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { CardRewardDetail } from './CardRewardDetail';
import { StoreUtil } from './StoreUtil';
import { company_month_cardUI } from './ui/company_month_cardUI';

const refreshFailed = (): void => TipDialog.showTipDialogEx('refresh_month_card_fail');

/** A hero's month card: its rewards, a button to buy it or to claim the daily reward, and the days that are left. */
export class CompanyMonthCard extends company_month_cardUI {
  static get Instance(): CompanyMonthCard {
    return (this.mInstance ??= new CompanyMonthCard());
  }
  private static mInstance?: CompanyMonthCard;

  private mPersonId = -1;
  private mMonthCardInfo: PersonMonthCardDTO | undefined = undefined;
  /** The rewards of the term; undefined until they are loaded. */
  private mData: AccompanyTermDTO | undefined = undefined;
  private mTipBgUrl = '';
  private mHandler: (() => void) | undefined = undefined;

  constructor() {
    super('CompanyMonthCard');
    this.listen(EventName.RECHARGE_REFRESH, this._refreshPayment);
    this.btn_pay.on('click', this, this.buy);
    this.btn_getReward.on('click', this, this.claim);
    this.ape_detail.on('click', this, () => this.mData && CardRewardDetail.Instance.show(this.mData, this.mPersonId));
    this.ape_preview.on('click', this, this.preview);
    this.img_close.on('click', this, this.close);
  }

  override get files() {
    return [...super.files, this.mTipBgUrl];
  }

  /** `onClose` runs when the player has closed the pop-up. */
  show(cardInfo: PersonMonthCardDTO, onClose?: () => void): void {
    const { personId, termId } = cardInfo;
    this.mTipBgUrl = `res/image/month_card/month_card_${personId}_${termId}.png`;
    openWhenLoaded(this, () => {
      this.mPersonId = CommonParams.nMainPersonId;
      this.mHandler = onClose;
      this.open();
      this.personal_bg.skin = this.mTipBgUrl;
      this.btn_pay.disabled = false;
      this._showMonthCardInfo(cardInfo);
      // Shows a reward that the server has given, but whose answer was lost.
      if (cardInfo.todayHasGet && unanswered('getAccompanyDailyReward', { personId: this.mPersonId })) this.claim();
      NetDao.queryShopTermInfo({ personId: this.mPersonId }, { owner: this, about: currentHero, success: term => (this.mData = term) });
    });
  }

  override close(): void {
    this.leave(this.mHandler);
  }

  protected override clearData(): void {
    super.clearData();
    this.mMonthCardInfo = this.mData = this.mHandler = undefined;
    this.personal_bg.skin = '';
    this.anim_button.clear();
  }

  private _showMonthCardInfo(card: PersonMonthCardDTO): void {
    const { btn_pay, btn_getReward, anim_button, left_day_img, day_font } = this;
    const isActive = card.leftDay > 0;
    this.mMonthCardInfo = card;
    btn_pay.visible = !isActive;
    btn_getReward.visible = left_day_img.visible = isActive;
    btn_getReward.disabled = card.todayHasGet;
    day_font.value = `${card.leftDay}`;
    anim_button.clear();
    if (!isActive) anim_button.loadImages(FrameAnimUtil.getButtonAni()).play();
  }

  private preview(): void {
    const { mData: term } = this;
    const { Instance: outfit } = GoodListShowDetail;
    if (term) openWhenLoaded(outfit, () => outfit.initGood(term.currentDecorateId));
  }

  /** Claims the daily reward. The player gets it even if she closes the pop-up meanwhile. */
  private claim(): void {
    const { mMonthCardInfo: card, btn_getReward } = this;
    if (!card) return this.reload(refreshFailed);
    btn_getReward.disabled = true;
    const show = (now: PersonMonthCardDTO): void => {
      if (this.mMonthCardInfo === card) this._showMonthCardInfo(now);
    };
    const success = (answer: Done<Rewarded>): void => {
      show({ ...card, todayHasGet: answer.result });
      if (!answer.result) return answer.msg ? TipDialog.showTipDialogEx(answer.msg) : undefined;
      ShowReward.Instance.init(answer.reward);
    };
    const fail = (): void => {
      show(card);
      TipDialog.showTipDialogEx('accompany_daily_reward');
    };
    NetDao.getAccompanyDailyReward({ personId: this.mPersonId }, { success, fail, reload: () => this.reload() });
  }

  /** Buys the card. After a failed payment, the button stays disabled until the pop-up is opened again. */
  private buy(): void {
    const { mMonthCardInfo: card } = this;
    if (!card) return this.reload(refreshFailed);
    this.btn_pay.disabled = true;
    StoreUtil.limitBuy(card.rmb, card.productType, card.productId, storeType.MONTH_CARD_ACCOMPANY, card.showInfo);
  }

  private _refreshPayment(): void {
    if (StoreUtil.mRefreshType !== storeType.MONTH_CARD_ACCOMPANY) return;
    this.btn_pay.disabled = false;
    this.mMonthCardInfo = undefined; // if the new state doesn't arrive, a tap on a button asks for it, and not for a second payment
    this.reload(refreshFailed);
    StoreUtil.requestReward();
  }

  private reload(fail?: () => void): void {
    const success = (card: PersonMonthCardDTO): void => this._showMonthCardInfo(card);
    NetDao.queryPersonShopPhoneBillByPerson({ personId: this.mPersonId }, { owner: this, success, fail });
  }
}
