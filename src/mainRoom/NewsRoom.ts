import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { UIUtil } from '../core/screens/UIUtil';
import type { Image } from '../engine/Image';
import { Tween } from '../engine/Tween';
import type { MainRedDotDTO } from '../net/answers/redDot';
import type { ShopBagDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { ShowLimitBag } from '../store/ShowLimitBag';
import { HeroRoom } from './HeroRoom';

/** Distance of the limited offer from the right edge: beside the offer for the first payment, or in its place. */
const BESIDE_FIRST_PAY = 260;
const IN_ITS_PLACE = 171;

/** Rotates the light behind an offer until the room closes. */
function loopTween(light: Image): void {
  if (!light.displayed) return;
  light.rotation = 0;
  Tween.to(light, { rotation: 359 }, 5000, { done: () => loopTween(light), replace: true });
}

/** The red dots and the offers of the main room. */
export class NewsRoom extends HeroRoom {
  /** Applies the server's flags, in this order: the later ones depend on the earlier ones. */
  private readonly news: Readonly<Record<keyof MainRedDotDTO, (shows: boolean) => void>> = {
    showAchievementRedDot: shows => (this.showAchievementRedDot.visible = shows),
    showEmailRedDot: shows => (this.showEmailRedDot.visible = shows),
    showMissionRedDot: shows => (this.showMissionRedDot.visible = shows),
    showFirstBuy: shows => (this.icon_first_pay.visible = this.img_first_pay_light.visible = shows),
    showDelegateRedDot: shows => (this.img_dream_red.visible = shows),
    showNoticeRedDot: shows => UIUtil.showRedPoint(this.btn_notice, shows),
    showPlotRedDot: shows => (this.img_main_plot_red.visible = shows),
    hasDeadLineBag: shows => this._changeLimitBagState(shows),
    showPhoneMessage: shows => (this.img_phone_tip.visible = shows),
    showRewardRedDot: shows => (this.showSignInRedDot.visible = shows),
    showSevenDayLoginRedDot: shows => (this.showContiuousLoginRedDot.visible = shows),
    showInteractRedDot: shows => (this.img_hero_foster_red.visible = shows && !this.btn_hero_foster_lock.visible),
    showServiceRedDot: shows => UIUtil.showRedPoint(this.img_head, shows),
  };

  constructor(name: string) {
    super(name);
    this.icon_limit_bag.on('click', this, this._showLimitBag);
    EventManager.on(EventName.RED_CHANE, this, this.redChangeHandle);
    EventManager.on(EventName.REFRESH_LIMIT_BAG, this, this._showLimitDialog);
  }

  /** Updates the red dots, also after other screens have closed. */
  redDotHandler(): void {
    const { nMainPersonId: personId } = CommonParams;
    if (personId > 4 || personId < -1) return this.clearRedPoint();
    const success = (flags: Partial<MainRedDotDTO> | undefined) => {
      if (flags) for (const [flag, show] of Object.entries(this.news)) show(Boolean(flags[flag as keyof MainRedDotDTO]));
    };
    NetDao.queryMainRedDot({ personId }, { success });
    this.showFirstPayEffect();
  }

  private showFirstPayEffect(): void {
    loopTween(this.img_first_pay_light);
  }

  private clearRedPoint(): void {
    for (const [flag, show] of Object.entries(this.news)) if (flag !== 'hasDeadLineBag') show(false);
  }

  private redChangeHandle(formId: FormID, shows: boolean): void {
    if (formId === FormID.GAME_NOTICE) this.news.showNoticeRedDot(shows);
    if (formId === FormID.SET) this.news.showServiceRedDot(shows);
  }

  private _changeLimitBagState(has: boolean): void {
    this.icon_limit_bag.visible = this.icon_limit_light.visible = has;
    if (!has) return Tween.clearAll(this.icon_limit_light);
    loopTween(this.icon_limit_light);
    this.icon_limit_bag.right = this.icon_first_pay.visible ? BESIDE_FIRST_PAY : IN_ITS_PLACE;
    this.icon_limit_light.right = this.icon_limit_bag.right - 23;
  }

  private _showLimitBag(): void {
    const success = (bags: readonly ShopBagDTO[] | undefined) => {
      if (bags?.length) ShowLimitBag.Instance.show(bags, 0);
      else this._changeLimitBagState(false);
    };
    NetDao.queryDeadLineBag({ goodType: 0 }, { success, alertWhenLost: true });
  }

  /** Called when the player was short of a good on any screen. Shows an offer for that good, if there is one, once per login. */
  private _showLimitDialog(goodType = 0): void {
    const success = (bags: readonly ShopBagDTO[] | undefined) => {
      const first = bags?.[0]?.bagId;
      if (!first) return this.hideLimitBag();
      if (CommonParams.getLmitState(first)) return;
      ShowLimitBag.Instance.show(bags, goodType);
      CommonParams.setLmitState(first);
      this._changeLimitBagState(true);
    };
    NetDao.queryDeadLineBag({ goodType }, { success });
  }

  /**
   * Hides the limited offer, as there is none for the missing good. The red dots, which are loaded again, tell whether there is an offer
   * for another good.
   */
  hideLimitBag(): void {
    this._changeLimitBagState(false);
    this.redDotHandler();
  }

  /** Shows or hides the offers. Their lights start again with the next update of the red dots. */
  protected showPayButton(show: boolean): void {
    this.box_pay.visible = show;
    if (!show) for (const light of [this.img_first_pay_light, this.icon_limit_light]) Tween.clearAll(light);
  }

  protected override clearData(): void {
    super.clearData();
    this.showPayButton(false);
  }
}
