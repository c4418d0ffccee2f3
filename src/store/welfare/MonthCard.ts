import { PopUpGoodTip } from '../../common/goods/PopUpGoodTip';
import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { storeType } from '../../core/ids/storeType';
import { RewardState } from '../../core/ids/RewardState';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Image } from '../../engine/Image';
import type { Label } from '../../engine/Label';
import type { Goods } from '../../net/answers/base';
import type { MonthCardDTO } from '../../net/answers/shop';
import { isRefusal, type Failure } from '../../net/Failure';
import { NetDao } from '../../net/NetDao';
import { UserDataReload } from '../../net/UserDataReload';
import { StoreUtil } from '../StoreUtil';
import type { welfare_mainUI } from '../ui/welfare_mainUI';
import type { MonthPacks } from './Packs';
import { Tab, type Page } from './Page';

/** Shows a reward in its place, which stays empty without one. */
function put([icon, label]: readonly [Image, Label], reward: Goods | undefined): void {
  icon.skin = reward ? ImageQuery.QueryCapitalImg_100(reward.type) : '';
  label.text = reward ? `${reward.num}` : '';
}

/** The month card: the player buys it once and gets rewards every day for a month. */
export class MonthCard implements Page {
  private monthCardDate: MonthCardDTO | undefined = undefined;
  private readonly frames;
  private readonly daily;
  private readonly totals;

  constructor(
    private readonly view: welfare_mainUI,
    private readonly packs: MonthPacks,
  ) {
    this.frames = [view.img_moon_reward_1, view.img_moon_reward_2, view.img_moon_reward_3];
    this.daily = [
      [view.daily_capital_1, view.lbl_daily_num_1],
      [view.daily_capital_2, view.lbl_daily_num_2],
      [view.daily_capital_3, view.lbl_daily_num_3],
    ] as const;
    this.totals = [
      [view.all_capital_1, view.lbl_all_num_1],
      [view.all_capital_2, view.lbl_all_num_2],
      [view.all_capital_3, view.lbl_all_num_3],
    ] as const;
    const tell = (index: number) => PopUpGoodTip.Instance.showGoodTip(this.monthCardDate?.monthCardDailyReward[index]);
    for (const [index, frame] of this.frames.entries()) frame.on('click', this, tell, index);
    view.btn_getReward.on('click', this, this.claim);
    view.btn_pay.on('click', this, this.buy);
  }

  /** Opens the page. The packs are loaded too, because only owners of the card can buy them. */
  show(): void {
    this.showButtons(undefined);
    this.fetch();
    this.packs.fetch();
  }

  clear(): void {
    this.showButtons((this.monthCardDate = undefined));
  }

  private fetch(): void {
    NetDao.queryMonthCard({ owner: this.view, success: card => this.fill(card) });
  }

  private fill(card: MonthCardDTO): void {
    const { fist_capital, lbl_fist_num, lbl_action, sift_box } = this.view;
    const { monthCardFirstReward, monthCardDailyReward, monthCardAllReward } = card;
    this.monthCardDate = card;
    this.showButtons(card);
    sift_box.updataOneRedState(Tab.MONTH_CARD, card.cardState === RewardState.DUE);
    put([fist_capital, lbl_fist_num], monthCardFirstReward[0]);
    lbl_action.text = `+${monthCardFirstReward[1]?.num ?? 0}`;
    for (const [i, place] of this.daily.entries()) put(place, monthCardDailyReward[i]);
    for (const [i, place] of this.totals.entries()) put(place, monthCardAllReward[i]);
    for (const [i, frame] of this.frames.entries()) frame.visible = i < monthCardDailyReward.length;
  }

  /** Shows the button and the days left for the player's card, and neither while its state is unknown. */
  private showButtons(card: Pick<MonthCardDTO, 'cardState' | 'leftDay'> | undefined): void {
    const { btn_getReward, btn_pay, anim_button, month_left_day, day_font } = this.view;
    btn_pay.visible = card?.cardState === RewardState.FAR;
    btn_getReward.visible = month_left_day.visible = Boolean(card?.cardState);
    btn_getReward.disabled = card?.cardState !== RewardState.DUE;
    day_font.value = `${card?.leftDay ?? ''}`;
    anim_button.clear();
    if (btn_pay.visible) anim_button.loadImages(FrameAnimUtil.getButtonAni()).play();
  }

  /** Claims the daily reward. The player gets it even if she leaves the page meanwhile. */
  private claim(): void {
    const { monthCardDate: card } = this;
    const { btn_getReward, sift_box } = this.view;
    btn_getReward.disabled = true;
    const done = (): void => {
      TipDialog.showTipDialogEx('StoreMain_recive');
      UserDataReload.reloadPowerNum();
      if (this.monthCardDate === card) sift_box.updataOneRedState(Tab.MONTH_CARD, false);
    };
    /** The reward may have been given already: the server also declines when the answer to an earlier tap was lost. */
    const fail = (why: Failure): void => {
      if (this.monthCardDate !== card) return;
      btn_getReward.disabled = false;
      if (isRefusal(why)) this.fetch();
    };
    NetDao.receiveDailyDiamond({ done, fail });
  }

  private buy(): void {
    const { monthCardDate: card } = this;
    if (card) StoreUtil.limitBuy(card.rmb, card.payType, card.payId, storeType.MONTH_CARD, card.showInfo);
  }
}
