import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { LoadResource } from '../common/LoadResource';
import { playVideo } from '../common/playVideo';
import { AdVideoType } from '../core/ids/AdVideoType';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { FunOpen } from '../core/FunOpen';
import { GoodsType } from '../core/ids/GoodsType';
import { GrowEffect } from '../core/screens/GrowEffect';
import { HelpID } from '../core/ids/HelpID';
import { ImageQuery } from '../core/tables/ImageQuery';
import { openForm } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { UIUtil } from '../core/screens/UIUtil';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { PhoneLoading } from '../phone/PhoneLoading';
import { entriesOf, type MainMenuType } from './entries';
import { NewsRoom } from './NewsRoom';
import { catFiles, drawCardFiles } from './preloads';

/** Milliseconds in which the menus slide. */
const SLIDE = 200;

const ringing = Array.from({ length: 40 }, (_, frame) => `res/anim/simple_anim/ani_phone/phone_${frame}.png`);

/** Shows or hides a part of the menus, moving it to `place` if given. Hidden parts take no taps. */
function fade(part: Node | undefined, show: boolean, place: { x?: number; y?: number; right?: number } = {}, done?: () => void): void {
  if (!part) return;
  part.mouseEnabled = show ? undefined : false;
  Tween.to<Node>(part, { ...place, alpha: show ? 1 : 0 }, SLIDE, { replace: true, done });
}

/**
 * The central screen of the game, with the hero and the doors to all features. Each door has a condition, and the server reports the red
 * dots. The room stays open below the screens that it opens.
 */
export class MainRoom extends NewsRoom {
  static get Instance(): MainRoom {
    return (MainRoom.mInstance ??= new MainRoom());
  }
  private static mInstance?: MainRoom;

  private readonly entries = entriesOf(this);
  private readonly gates = Object.values(this.entries).flatMap(({ control: door, gate }) => (gate ? [{ door, ...gate }] : []));

  constructor() {
    super('MainRoom');
    this.on('resize', this, this.cover);
    this.cover();
    for (const [type, { control }] of Object.entries(this.entries)) control.on('click', this, this.onMenuClickHandle, Number(type));
    this.img_phone.on('click', this, this._checkPermission);
    this.img_head.on('click', this, this.headBarClickHandle);
    this.icon_first_pay.on('click', this, this.openFirstPay);
    this.icon_contiuousLogin.on('click', this, this.openSevenDays);
    EventManager.on(EventName.CHANGE_USER_INFO, this, this.initNickInfo);
    EventManager.on(EventName.REFRESH_FUN_OPEN, this, this.refreshFunOpen);
    session.onLogout(() => this.clearFunState());
  }

  /** Scales the scene to cover the stage, and keeps the size of the menus. */
  private cover(): void {
    const scale = CommonParams.nMaxScale;
    for (const node of [this.main, this.box_scale, this.img_bg, this.img_blur_bg]) node.scale = scale;
    this.box_menus.scale = 1 / scale;
  }

  // Opening and closing

  /** Opens the room, unless it is open already. */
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

  /** Opens the welfare screen once after each login, but not during a tutorial. */
  private showSignIn(): void {
    if (CommonParams.helpId > 0 || !CommonParams.showSignIn) return;
    CommonParams.showSignIn = false;
    openForm(FormID.WELFAREMAIN, 0, true);
  }

  /** Moves the menus outside for the next opening. */
  protected override clearData(): void {
    super.clearData();
    for (const part of [this.box_left, this.box_right, this.img_head, this.img_phone]) {
      Tween.clearAll(part);
      part.alpha = 0;
    }
    this.box_left.x = -180;
    this.box_right.right = -300;
    this.img_head.y = -112;
    this.img_phone.y = -136;
    this.anim_phone.clear();
  }

  // The menus

  /** Screens that are drawn over the room hide its menus. `recheck` updates all locks. */
  showMenu(show: boolean, recheck = false): void {
    if (show) {
      this.initNickInfo();
      this.redDotHandler();
      if (recheck) this.checkFunOpen();
    }
    this.slideMenus(show);
    fade(this.img_blur_bg, show);
    if (show) {
      this.fadeCapital(true);
      this.checkHelp();
    }
    this.showHeadBar(show);
    this.showPayButton(show);
  }

  private slideMenus(show: boolean): void {
    fade(this.box_left, show, { x: show ? 0 : -180 });
    fade(this.box_right, show, { right: show ? 0 : -300 });
    fade(this.box_pay, show);
  }

  private showHeadBar(show: boolean): void {
    fade(this.img_head, show, { y: show ? 14 : -112 });
    fade(this.img_phone, show, { y: show ? 36 : -136 });
    this.showPhoeEffect(show);
  }

  private showPhoeEffect(on: boolean): void {
    this.anim_phone.clear();
    if (!on || !this.img_phone.visible) return;
    this.anim_phone.interval = 100;
    this.anim_phone.loadImages(ringing, 'phone_effect').play();
  }

  /** Hides the menus, so that the player sees the room and the hero. A tap anywhere shows them again. */
  showBgMenu(show: boolean): void {
    this.btn_hide.mouseEnabled = false;
    clock.once(300, this.btn_hide, () => (this.btn_hide.mouseEnabled = true));
    this.showPhoeEffect(show);
    this.lbl_show_menu.visible = false;
    this.slideMenus(show);
    fade(this.img_phone, show);
    fade(this.img_head, show, {}, () => (this.lbl_show_menu.visible = !show));
    fade(this.img_blur_bg, false);
    this.fadeCapital(show);
  }

  private fadeCapital(show: boolean): void {
    fade(this.child('Capital'), show);
  }

  // The doors

  private onMenuClickHandle(type: MainMenuType): void {
    const { gate, open } = this.entries[type]!;
    if (gate?.lock.visible) TipDialog.showTipDialogEx(gate.tip);
    else open();
  }

  showDrawCard(): void {
    Help.Instance.hide();
    LoadResource.Instance.init(drawCardFiles, '', () => openForm(FormID.DRAWCARD));
  }

  openCatMain(): void {
    Help.Instance.hide();
    LoadResource.Instance.init(catFiles, '', () => openForm(FormID.CAT_MAIN));
  }

  /** Opens the in-game phone. */
  _checkPermission(): void {
    PhoneLoading.Instance.show(() => openForm(FormID.PHONE_PARTNER));
  }

  showChuyouHandler(): void {
    if (FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER)?.displayed) this.stepAside();
    else openForm(FormID.CHUYOUHEROFOSTER);
  }

  /** Hides only the menus, since meeting the hero takes place in this room. */
  stepAside(): void {
    this.showMenu(false);
    this.mouseEnabled = true;
    this.fadeCapital(false);
  }

  openWelfare(): void {
    openForm(FormID.WELFAREMAIN, 0);
  }

  private openFirstPay(): void {
    openForm(FormID.FIRST_PAY);
  }

  private openSevenDays(): void {
    openForm(FormID.CONTINUOUSLOGIN);
  }

  playAdvert(): void {
    playVideo(AdVideoType.FREE_DIAMOND, 'showADByRewardDiamond');
    UIUtil.addStageMouseMask();
    this.showAdvert(false);
  }

  showAdvert(visible: boolean): void {
    this.box_advert.visible = CommonParams.advertSwitch;
    this.btn_free_diamond.visible = visible;
  }

  // Locks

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

  /** Unlocks the doors that the player's progress has opened. A closed room updates its doors when it opens. */
  refreshFunOpen(): void {
    if (!this.displayed) return;
    this.showPerson();
    this.illustration.disabled = !FunOpen.getTujianmain();
    this.openDoors();
  }

  /** Unlocks the doors that another screen may have opened. Called when that screen has closed. */
  checkHelp(): void {
    if (FunOpen.getCardStarEx()) Help.queryHelpFinish(HelpID.card_star);
    this.openDoors();
  }

  private openDoors(): void {
    for (const { door, lock, isOpen } of this.gates) {
      if (isOpen()) {
        door.alpha = 1;
        lock.visible = false;
      } else if (door === this.btn_hero_foster || door === this.btn_dream) door.removeChildren(); // removes the sparkles
    }
    if (!FunOpen.getPhone()) return;
    this.img_phone.visible = true;
    this.showPhoeEffect(true);
  }

  private clearFunState(): void {
    this.shut(this.btn_hero_foster, this.btn_hero_foster_lock);
    this.shut(this.btn_dream, this.btn_dream_lock);
  }

  // The player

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
    openForm(FormID.SET, UIUtil.GetRedPoint(this.img_head));
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.btn_main_polt.skin = ImageQuery.QueryImage('mainRoom_polt');
    this.btn_dream.skin = ImageQuery.QueryImage('mainRoom_dream');
    this.btn_hero_foster.skin = ImageQuery.QueryImage('mainRoom_hudong');
    this.btn_cat.skin = ImageQuery.QueryImage('mainRoom_cat');
  }
}
