import { Capital } from '../common/Capital';
import { Help } from '../common/Help';
import { AdVideoType } from '../core/AdVideoType';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/EventName';
import { FormEffect } from '../core/FormEffect';
import { FormEntityMap } from '../core/FormEntityMap';
import { FormID } from '../core/FormID';
import { FrameAnimUtil } from '../core/FrameAnimUtil';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { GoodsType } from '../core/GoodsType';
import { GrowEffect } from '../core/GrowEffect';
import { HelpID } from '../core/HelpID';
import { ImageQuery } from '../core/ImageQuery';
import { SoundManager } from '../core/SoundManager';
import { StringUtil } from '../core/StringUtil';
import { TipDialog } from '../core/TipDialog';
import { UIUtil } from '../core/UIUtil';
import { clock } from '../engine/Clock';
import type { Image } from '../engine/Image';
import { loader, type FileItem } from '../engine/Loader';
import { nativeBridge } from '../engine/NativeBridge';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { MainRedDotDTO } from '../net/answers/redDot';
import type { ShopBagDTO } from '../net/answers/shop';
import { nativeClass } from '../net/AppConfig';
import { NetDao } from '../net/NetDao';
import { ShowLimitBag } from '../store/ShowLimitBag';
import { entriesOf, type MainMenuType } from './entries';
import { HeroRoom } from './HeroRoom';
import { catFiles, drawCardFiles, phoneFiles } from './preloads';

/** Milliseconds in which the menus come and go. */
const SLIDE = 200;
/** Longer than this she does not wait for the files of an entry: she may go elsewhere then. */
const PATIENCE = 10_000;

const ringing = Array.from({ length: 40 }, (_, frame) => `res/anim/simple_anim/ani_phone/phone_${frame}.png`);

function loopTween(light: Image): void {
  light.rotation = 0;
  Tween.to(light, { rotation: 359 }, 5000, { done: () => loopTween(light), replace: true });
}

/**
 * The heart of the game: she comes here after the login, and back from almost everywhere. Round the hero lie the doors of all
 * features, each behind its rule, and the red dots that the server reports. The room stays below the screens that it opens.
 */
export class MainRoom extends HeroRoom {
  static get Instance(): MainRoom {
    return (MainRoom.mInstance ??= new MainRoom());
  }
  private static mInstance?: MainRoom;

  /** Some screen has found her short of a good. If the server has an offer for that, she sees it once a login. */
  private static _showLimitDialog(goodType = 0): void {
    const room = MainRoom.Instance;
    const success = (bags: readonly ShopBagDTO[] | undefined) => {
      const first = bags?.[0]?.bagId;
      if (!first) return room._changeLimitBagState(false);
      if (CommonParams.getLmitState(first)) return;
      ShowLimitBag.Instance.show(bags, goodType);
      CommonParams.setLmitState(first);
      room._changeLimitBagState(true);
    };
    NetDao.queryDeadLineBag({ goodType }, { success });
  }

  private readonly entries = entriesOf(this);
  private readonly gates = Object.values(this.entries).flatMap(({ control: door, gate }) => (gate ? [{ door, ...gate }] : []));

  /** What the server's flags switch. The later ones look at what the earlier ones did. */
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

  constructor() {
    super('MainRoom');
    this.on('resize', this, this.cover);
    this.cover();
    for (const [type, { control }] of Object.entries(this.entries)) control.on('click', this, this.onMenuClickHandle, Number(type));
    this.img_phone.on('click', this, this._checkPermission);
    this.img_head.on('click', this, this.headBarClickHandle);
    this.icon_first_pay.on('click', this, this.openFirstPay);
    this.icon_contiuousLogin.on('click', this, this.openSevenDays);
    this.icon_limit_bag.on('click', this, this._showLimitBag);
    EventManager.on(EventName.CHANGE_USER_INFO, this, this.initNickInfo);
    EventManager.on(EventName.REFRESH_LIMIT_BAG, MainRoom, MainRoom._showLimitDialog);
    EventManager.on(EventName.REFRESH_FUN_OPEN, this, this.refreshFunOpen);
    EventManager.on(EventName.RED_CHANE, this, this.redChangeHandle);
  }

  /** The scene covers the stage, however wide that is. The menus are as large on every stage. */
  private cover(): void {
    const scale = (CommonParams.nMaxScale = Math.max(stage.width / 1560, stage.height / 720));
    for (const node of [this.main, this.box_scale, this.img_bg, this.img_blur_bg]) node.scale = scale;
    this.box_menus.scale = 1 / scale;
  }

  // Coming and going

  /** Nothing happens when she is here already. */
  init(): void {
    if (this.parent) return;
    stage.addChildAt(this, 0);
    Object.assign(this, { mouseEnabled: true, visible: true, alpha: 1 });
    FrameAnimUtil.cleanAll();
    this.nvzhuHeadChange();
    new Capital().showCapital([GoodsType.DIAMOND, GoodsType.CATCOIN], this);
    this.initNickInfo();
    this.changeRoomSkin();
    this.showMenu(true, true);
    clock.frameOnce(20, this.main, () => this.loadPart());
    SoundManager.playMainSound();
    this.showSignIn();
    FormEffect.enterForm(this.main);
    for (const door of [this.btn_dream, this.btn_hero_foster, this.btn_main_polt, this.btn_cat]) GrowEffect.dotGrowEffectEx(door);
    this.lbl_show_menu.visible = false;
  }

  exitForm(): void {
    FormEffect.exitForm(this.main, () => this.removeSelf());
  }

  /** Once a login, and not in the middle of a tutorial. */
  private showSignIn(): void {
    if (CommonParams.helpId > 0 || !CommonParams.showSignIn) return;
    CommonParams.showSignIn = false;
    EventManager.InitForm(FormID.WELFAREMAIN);
    FormEntityMap.getFormEntity(FormID.WELFAREMAIN)?.init(0, true);
  }

  protected override clearData(): void {
    super.clearData();
    for (const node of [this.box_left, this.box_right, this.img_head, this.img_phone, this.img_first_pay_light, this.icon_limit_light])
      Tween.clearAll(node);
    Object.assign(this.box_left, { x: -180, alpha: 0 });
    Object.assign(this.box_right, { right: -300, alpha: 0 });
    Object.assign(this.img_head, { y: -112, alpha: 0 });
    Object.assign(this.img_phone, { y: -136, alpha: 0 });
    this.anim_phone.clear();
    clock.clearAll(this.box_menus);
  }

  // The menus

  /** Screens that are drawn over the room and its hero send the menus away. `recheck` looks at all locks again. */
  showMenu(show: boolean, recheck = false): void {
    if (show) {
      this.initNickInfo();
      this.redDotHandler();
      if (recheck) this.checkFunOpen();
    }
    const alpha = show ? 1 : 0;
    Tween.to(this.box_left, { x: show ? 0 : -180, alpha }, SLIDE, { replace: true });
    Tween.to(this.box_right, { right: show ? 0 : -300, alpha }, SLIDE, { replace: true });
    for (const node of [this.img_blur_bg, this.box_pay]) Tween.to(node, { alpha }, SLIDE, { replace: true });
    if (show) {
      this.fadeCapital(1);
      this.checkHelp();
    }
    this.showHeadBar(show);
    this.showPayButton(show);
  }

  private showHeadBar(show: boolean): void {
    const alpha = show ? 1 : 0;
    Tween.to(this.img_head, { y: show ? 14 : -112, alpha }, SLIDE, { replace: true });
    Tween.to(this.img_phone, { y: show ? 36 : -136, alpha }, SLIDE, { replace: true });
    this.showPhoeEffect(show);
  }

  private showPayButton(show: boolean): void {
    this.box_pay.visible = show;
    if (!show) Tween.clearAll(this.img_first_pay_light);
  }

  private showPhoeEffect(on: boolean): void {
    this.anim_phone.clear();
    if (!on || !this.img_phone.visible) return;
    this.anim_phone.interval = 100;
    this.anim_phone.loadImages(ringing, 'phone_effect').play();
  }

  private fadeCapital(alpha: number): void {
    const capital = this.child('Capital');
    if (capital) Tween.to(capital, { alpha }, SLIDE, { replace: true });
  }

  /** She wants to see the room and him without the menus, and brings them back with a tap anywhere. */
  showBgMenu(show: boolean): void {
    this.btn_hide.mouseEnabled = false;
    clock.once(300, this.btn_hide, () => (this.btn_hide.mouseEnabled = true));
    this.showPhoeEffect(show);
    this.lbl_show_menu.visible = false;
    const alpha = show ? 1 : 0;
    const done = show ? undefined : () => (this.lbl_show_menu.visible = true);
    Tween.to(this.box_left, { x: show ? 0 : -180, alpha }, SLIDE, { replace: true });
    Tween.to(this.box_right, { right: show ? 0 : -300, alpha }, SLIDE, { replace: true });
    for (const node of [this.box_pay, this.img_phone]) Tween.to(node, { alpha }, SLIDE, { replace: true });
    Tween.to(this.img_head, { alpha }, SLIDE, { replace: true, done });
    Tween.to(this.img_blur_bg, { alpha: 0 }, SLIDE, { replace: true });
    this.fadeCapital(alpha);
  }

  // The doors

  private onMenuClickHandle(type: MainMenuType): void {
    const { gate, atlas, open } = this.entries[type]!;
    if (gate?.lock.visible) TipDialog.showTipDialogEx(gate.tip);
    else if (atlas) this.openWith([atlas], open);
    else open();
  }

  /** The room takes no taps until the files have come, or until it would be too long. */
  private openWith(files: readonly (string | FileItem)[], open: () => void): void {
    const wait = { over: false };
    const done = () => {
      if (wait.over) return;
      this.takeTaps(wait);
      open();
    };
    this.mouseEnabled = false;
    clock.once(PATIENCE, this.box_menus, () => this.takeTaps(wait));
    loader.load(files, { done });
  }

  private takeTaps(wait: { over: boolean }): void {
    wait.over = true;
    this.mouseEnabled = true;
  }

  showDrawCard(): void {
    Help.Instance.hide();
    this.openWith(drawCardFiles, () => EventManager.InitForm(FormID.DRAWCARD));
  }

  openCatMain(): void {
    Help.Instance.hide();
    this.openWith(catFiles, () => {
      EventManager.InitForm(FormID.CAT_MAIN);
      FormEntityMap.getFormEntity(FormID.CAT_MAIN)?.init();
    });
  }

  /** The in-game phone. */
  _checkPermission(): void {
    this.openWith(phoneFiles, () => EventManager.InitForm(FormID.PHONE_PARTNER));
  }

  /** Meeting him takes place in this room: only the menus go. */
  showChuyouHandler(): void {
    const meetHim = () => FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER);
    if (!meetHim()?.displayed) EventManager.InitForm(FormID.CHUYOUHEROFOSTER);
    if (!meetHim()) return;
    this.showMenu(false);
    this.mouseEnabled = true;
    this.fadeCapital(0);
  }

  openWelfare(): void {
    EventManager.InitForm(FormID.WELFAREMAIN);
    loader.load('res/ani/storeUI/welfare.atlas', { done: () => FormEntityMap.getFormEntity(FormID.WELFAREMAIN)?.init(0) });
  }

  private openFirstPay(): void {
    loader.load('res/ani/mainRoom/first_pay_new.atlas', { done: () => EventManager.InitForm(FormID.FIRST_PAY) });
  }

  private openSevenDays(): void {
    const open = () => {
      EventManager.InitForm(FormID.CONTINUOUSLOGIN);
      FormEntityMap.getFormEntity(FormID.CONTINUOUSLOGIN)?.init();
    };
    loader.load('res/ani/continuousLogin.atlas', { done: open });
  }

  /** The phone plays the video and tells the shop when it was watched. */
  playAdvert(): void {
    if (nativeBridge.platform === 'android') {
      CommonParams.Ad_video_type = AdVideoType.FREE_DIAMOND;
      nativeClass('app')?.call('showADByRewardDiamond', `${CommonParams.userInfo.userId}`, GameUtil.getOrderNum());
    }
    UIUtil.addStageMouseMask();
    this.showAdvert(false);
  }

  showAdvert(visible: boolean): void {
    this.box_advert.visible = CommonParams.advertSwitch;
    this.btn_free_diamond.visible = visible;
  }

  // What is open

  checkFunOpen(): void {
    if (!this.displayed) return;
    for (const { door, lock } of this.gates) this.shut(door, lock);
    this.img_phone.visible = false;
    this.showPhoeEffect(false);
    this.refreshFunOpen();
  }

  private shut(door: Node, lock: Node): void {
    door.alpha = 0.6;
    lock.visible = true;
  }

  /** She has come further. */
  refreshFunOpen(): void {
    this.showPerson();
    this.illustration.disabled = !FunOpen.getTujianmain();
    this.openDoors();
  }

  /** Screens that close may have opened a door. */
  checkHelp(): void {
    if (FunOpen.getCardStarEx()) Help.queryHelpFinish(HelpID.card_star);
    this.openDoors();
  }

  private openDoors(): void {
    for (const { door, lock, isOpen } of this.gates) {
      if (isOpen()) {
        door.alpha = 1;
        lock.visible = false;
      } else if (door === this.btn_hero_foster || door === this.btn_dream) door.removeChildren(); // they stop twinkling
    }
    if (!FunOpen.getPhone()) return;
    this.img_phone.visible = true;
    this.showPhoeEffect(true);
  }

  /** She has logged out. */
  clearFunState(): void {
    this.shut(this.btn_hero_foster, this.btn_hero_foster_lock);
    this.shut(this.btn_dream, this.btn_dream_lock);
  }

  // What is new

  redDotHandler(): void {
    const { nMainPersonId: personId } = CommonParams;
    if (personId > 4 || personId < -1) return this.clearRedPoint();
    const success = (flags: Partial<MainRedDotDTO> | undefined) => {
      if (flags) for (const [flag, show] of Object.entries(this.news)) show(Boolean(flags[flag as keyof MainRedDotDTO]));
    };
    NetDao.queryMainRedDot({ personId }, { success });
    loopTween(this.img_first_pay_light);
  }

  private clearRedPoint(): void {
    for (const [flag, show] of Object.entries(this.news)) if (flag !== 'hasDeadLineBag') show(false);
  }

  private redChangeHandle(formId: FormID, shows: boolean): void {
    if (formId === FormID.GAME_NOTICE) this.news.showNoticeRedDot(shows);
    if (formId === FormID.SET) this.news.showServiceRedDot(shows);
  }

  /** The offer for a limited time stands beside the one for a first purchase, or in its place. */
  private _changeLimitBagState(has: boolean): void {
    this.icon_limit_bag.visible = this.icon_limit_light.visible = has;
    if (!has) return Tween.clearAll(this.icon_limit_light);
    loopTween(this.icon_limit_light);
    this.icon_limit_bag.right = this.icon_first_pay.visible ? 260 : 171;
    this.icon_limit_light.right = this.icon_limit_bag.right - 23;
  }

  private _showLimitBag(): void {
    const success = (bags: readonly ShopBagDTO[] | undefined) => {
      if (bags?.length) ShowLimitBag.Instance.show(bags, 0);
      else this._changeLimitBagState(false);
    };
    NetDao.queryDeadLineBag({ goodType: 0 }, { success });
  }

  hideLimitBag(): void {
    this._changeLimitBagState(false);
  }

  // Who she is

  initNickInfo(): void {
    const { firstName, lastName, mentalLevel, mentalLevelHasNum: has, mentalLevelNeedNum: need } = CommonParams.userInfo;
    this.text_name.text = firstName && lastName ? firstName + lastName : StringUtil.UtilText('set_name_no');
    this.user_level.text = `${mentalLevel}`;
    this.font_text_jinsheng_num.visible = need > 0;
    this.font_text_jinsheng_num.value = `${has}/${need}`;
    this.pro_jinsheng.value = need ? has / need : 0;
  }

  nvzhuHeadChange(): void {
    const { headId } = CommonParams.userInfo;
    if (headId) this.img_role_head.skin = `mainRoom/${headId}.png`;
  }

  private headBarClickHandle(): void {
    EventManager.InitForm(FormID.SET, UIUtil.GetRedPoint(this.img_head));
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.btn_main_polt.skin = ImageQuery.QueryImage('mainRoom_polt');
    this.btn_dream.skin = ImageQuery.QueryImage('mainRoom_dream');
    this.btn_hero_foster.skin = ImageQuery.QueryImage('mainRoom_hudong');
    this.btn_cat.skin = ImageQuery.QueryImage('mainRoom_cat');
  }
}
