import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { LoadResource } from '../common/LoadResource';
import { playVideo } from '../common/playVideo';
import { AdVideoType } from '../core/ids/AdVideoType';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEffect } from '../core/screens/FormEffect';
import { heroScreen } from '../core/screens/FormEntityMap';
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
import { UIUtil } from '../core/screens/UIUtil';
import { session } from '../core/session';
import type { Figure } from '../core/figures/Skeletons';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import { Particles, type ParticleSetting } from '../engine/Particles';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { PhoneLoading } from '../phone/PhoneLoading';
import { entriesOf } from './entries';
import type { MoodBand } from './HeroRules';
import { catFiles, drawCardFiles } from './screenFiles';
import { roomPicture } from './prepareRoom';
import { RoomHero, type Entrance } from './RoomHero';
import { RoomMenus } from './RoomMenus';
import { RoomNews } from './RoomNews';
import { MainRoomUI } from './ui/MainRoomUI';

const PARTICLES = 'particles/testLizi.part';

/** The central screen of the game: the room with the hero, and the doors to all features. It stays open below the screens that it opens. */
export class MainRoom extends MainRoomUI {
  static get Instance(): MainRoom {
    return (MainRoom.mInstance ??= new MainRoom());
  }
  private static mInstance?: MainRoom;

  readonly menus = new RoomMenus(this, entriesOf(this));
  private readonly news = new RoomNews(this);
  private readonly person = new RoomHero(this);
  private partIns: Particles | undefined = undefined;

  constructor() {
    super('MainRoom');
    this.on('resize', this, this.cover);
    this.cover();
    this.img_phone.on('click', this, this._checkPermission);
    this.img_head.on('click', this, this.headBarClickHandle);
    this.icon_first_pay.on('click', this, this.openFirstPay);
    this.icon_contiuousLogin.on('click', this, this.openSevenDays);
    EventManager.on(EventName.CHANGE_USER_INFO, this, this.initNickInfo);
    EventManager.on(EventName.REFRESH_FUN_OPEN, this, this.refreshFunOpen);
    EventManager.on(EventName.SHOW_ROOM, this, this.hideLayer);
    session.onLogout(() => this.menus.clearFunState());
  }

  /** Scales the scene to cover the stage, and keeps the size of the menus. */
  private cover(): void {
    const scale = CommonParams.nMaxScale;
    for (const node of [this.main, this.box_scale, this.img_bg, this.img_blur_bg]) node.scale = scale;
    this.box_menus.scale = 1 / scale;
  }

  // Opening and closing

  override get files(): readonly (string | FileItem)[] {
    return [...super.files, roomPicture()];
  }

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

  protected override clearData(): void {
    super.clearData();
    this.person.clear();
    this.menus.clear();
    this.news.showPayButton(false);
    this.partIns?.destroy();
    this.partIns = undefined;
  }

  // The room

  changeRoomSkin(): void {
    const { sceneId } = CommonParams.userInfo;
    this.img_bg.skin = `res/image/main_room/${sceneId}.jpg`;
    this.img_blur_bg.skin = `res/image/main_room/${sceneId}_mohu.jpg`;
  }

  /** Shows dust particles in front of the room. */
  private loadPart(): void {
    this.load([{ url: PARTICLES, type: 'json' }], { done: () => this.showPart(this.getRes<ParticleSetting>(PARTICLES)) });
  }

  private showPart(setting: ParticleSetting | undefined): void {
    if (!setting || !this.parent) return;
    this.partIns?.destroy();
    this.partIns = this.addChild(new Particles(setting));
    this.partIns.start();
    this.partIns.play();
  }

  private hideLayer(show: boolean): void {
    if (show && !this.visible) this.person.showPerson();
    Tween.clearAll(this);
    if (!show) return void Tween.to<MainRoom>(this, { alpha: 0 }, CommonParams.exitFormTime, { done: () => (this.visible = false) });
    this.visible = true;
    this.alpha = 1;
  }

  // The hero, for the screens that are drawn over the room

  get hero(): Figure | undefined {
    return this.person.figure;
  }

  initPerson(_heroId: number, done?: () => void): void {
    this.person.initPerson(done);
  }

  changePeopleSkin(entrance?: Entrance): void {
    this.person.changePeopleSkin(entrance);
  }

  changePeoplePosition(toClothes: boolean): void {
    this.person.changePeoplePosition(toClothes);
  }

  playFaceAnimation(band: MoodBand): void {
    this.person.playFaceAnimation(band);
  }

  playPeopleTalk(duration?: number, action?: string): void {
    this.person.playPeopleTalk(duration, action);
  }

  // The menus

  /** Screens that are drawn over the room hide its menus. `recheck` updates all locks. */
  showMenu(show: boolean, recheck = false): void {
    if (show) {
      this.initNickInfo();
      this.redDotHandler();
      if (recheck) this.checkFunOpen();
      this.menus.fadeCapital(true);
      this.checkHelp();
    }
    this.menus.slide(show);
    this.news.showPayButton(show);
  }

  /** Hides only the menus, since meeting the hero takes place in this room. */
  stepAside(): void {
    this.showMenu(false);
    this.mouseEnabled = true;
    this.menus.fadeCapital(false);
  }

  checkFunOpen(): void {
    if (!this.displayed) return;
    this.menus.lock();
    this.refreshFunOpen();
  }

  /** Unlocks the doors that the player's progress has opened. A closed room updates its doors when it opens. */
  refreshFunOpen(): void {
    if (!this.displayed) return;
    this.person.showPerson();
    this.illustration.disabled = !FunOpen.getTujianmain();
    this.menus.unlock();
  }

  /** Unlocks the doors that another screen may have opened. Called when that screen has closed. */
  checkHelp(): void {
    if (FunOpen.getCardStarEx()) Help.queryHelpFinish(HelpID.card_star);
    this.menus.unlock();
  }

  /** Updates the red dots and the offers, also after other screens have closed. */
  redDotHandler(): void {
    this.news.redDotHandler();
  }

  hideLimitBag(): void {
    this.news.hideLimitBag();
  }

  // Ways to other screens

  showDrawCard(): void {
    const { Instance: guide } = Help;
    guide.hide();
    const givenUp = () => (guide.visible = true); // the guide still points at this door
    LoadResource.Instance.init(drawCardFiles, '', () => openForm(FormID.DRAWCARD), '', givenUp);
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
    if (heroScreen()?.displayed) this.stepAside();
    else openForm(FormID.CHUYOUHEROFOSTER);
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
