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
import type { MainRoomUI } from './ui/MainRoomUI';

/** Distance of the limited offer from the right edge: beside the offer for the first payment, or in its place. */
const BESIDE_FIRST_PAY = 260;
const IN_ITS_PLACE = 171;

/** Rotates the light behind an offer until the room closes. */
function loopTween(light: Image): void {
  if (!light.displayed) return;
  light.rotation = 0;
  Tween.to(light, { rotation: 359 }, 5000, { done: () => loopTween(light), replace: true });
}

/** The red dots and the offers of the main room. The server decides which of them show. */
export class RoomNews {
  /** Applies the server's flags, in this order: the later ones depend on the earlier ones. */
  private readonly news: Readonly<Record<keyof MainRedDotDTO, (shows: boolean) => void>>;

  constructor(private readonly view: MainRoomUI) {
    this.news = {
      showAchievementRedDot: shows => (view.showAchievementRedDot.visible = shows),
      showEmailRedDot: shows => (view.showEmailRedDot.visible = shows),
      showMissionRedDot: shows => (view.showMissionRedDot.visible = shows),
      showFirstBuy: shows => (view.icon_first_pay.visible = view.img_first_pay_light.visible = shows),
      showDelegateRedDot: shows => (view.img_dream_red.visible = shows),
      showNoticeRedDot: shows => UIUtil.showRedPoint(view.btn_notice, shows),
      showPlotRedDot: shows => (view.img_main_plot_red.visible = shows),
      hasDeadLineBag: shows => this._changeLimitBagState(shows),
      showPhoneMessage: shows => (view.img_phone_tip.visible = shows),
      showRewardRedDot: shows => (view.showSignInRedDot.visible = shows),
      showSevenDayLoginRedDot: shows => (view.showContiuousLoginRedDot.visible = shows),
      showInteractRedDot: shows => (view.img_hero_foster_red.visible = shows && !view.btn_hero_foster_lock.visible),
      showServiceRedDot: shows => UIUtil.showRedPoint(view.img_head, shows),
    };
    view.icon_limit_bag.on('click', this, this._showLimitBag);
    EventManager.on(EventName.RED_CHANE, this, this.redChangeHandle);
    EventManager.on(EventName.REFRESH_LIMIT_BAG, this, this._showLimitDialog);
  }

  /** Updates the red dots and the offers. */
  redDotHandler(): void {
    const { nMainPersonId: personId } = CommonParams;
    if (personId > 4 || personId < -1) return this.clearRedPoint();
    const success = (flags: Partial<MainRedDotDTO> | undefined) => {
      if (flags) for (const [flag, show] of Object.entries(this.news)) show(Boolean(flags[flag as keyof MainRedDotDTO]));
    };
    NetDao.queryMainRedDot({ personId }, { success });
    loopTween(this.view.img_first_pay_light);
  }

  private clearRedPoint(): void {
    for (const [flag, show] of Object.entries(this.news)) if (flag !== 'hasDeadLineBag') show(false);
  }

  private redChangeHandle(formId: FormID, shows: boolean): void {
    if (formId === FormID.GAME_NOTICE) this.news.showNoticeRedDot(shows);
    if (formId === FormID.SET) this.news.showServiceRedDot(shows);
  }

  private _changeLimitBagState(has: boolean): void {
    const { icon_limit_bag, icon_limit_light, icon_first_pay } = this.view;
    icon_limit_bag.visible = icon_limit_light.visible = has;
    if (!has) return Tween.clearAll(icon_limit_light);
    loopTween(icon_limit_light);
    icon_limit_bag.right = icon_first_pay.visible ? BESIDE_FIRST_PAY : IN_ITS_PLACE;
    icon_limit_light.right = icon_limit_bag.right - 23;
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

  /** Hides the limited offer, unless the server still has one for another good. */
  hideLimitBag(): void {
    this._changeLimitBagState(false);
    this.redDotHandler();
  }

  /** Shows or hides the offers. Their lights start again with the next update of the red dots. */
  showPayButton(show: boolean): void {
    const { box_pay, img_first_pay_light, icon_limit_light } = this.view;
    box_pay.visible = show;
    if (!show) for (const light of [img_first_pay_light, icon_limit_light]) Tween.clearAll(light);
  }
}
