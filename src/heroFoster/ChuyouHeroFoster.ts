import { Help } from '../common/Help';
import { LoadResource } from '../common/LoadResource';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { formOf } from '../core/screens/FormRouter';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { openForm } from '../core/screens/openForm';
import { UIUtil } from '../core/screens/UIUtil';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { PersonMonthCardDTO } from '../net/answers/accompany';
import type { Done } from '../net/answers/base';
import type { InteractRedDotDTO } from '../net/answers/redDot';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { ChuyouReturnGift } from './ChuyouReturnGift';
import { HeroTouch } from './HeroTouch';
import { SurpriseMoment } from './SurpriseMoment';
import { Transition } from './Transition';

/** Milliseconds in which the columns and the chime come and go. */
const SLIDE = 200;
const IN_SIGHT = { left: 5, right: 0 };
const OUT_OF_SIGHT = { left: -126, right: -250 };
const THREAD = { short: 10, long: 630 };

const scenes = 'res/spine/scene/yuehuijiemian';
const dateFiles: readonly (string | FileItem)[] = [
  { url: `${scenes}.sk`, type: 'buffer' },
  `${scenes}.png`,
  `${scenes}2.png`,
  'res/ani/selectCG.atlas',
];

/** The room and its hero, over which this screen is drawn. */
const room = () => FormEntityMap.getFormEntity(FormID.MAINR_ROOM);

/**
 * She meets a hero. He stands in the main room, and round him lie the wind chime that she rings, his mood, what he feels for her, and
 * the ways to gifts, clothes and dates. Each hero is only a ring of petals away.
 */
export class ChuyouHeroFoster extends HeroTouch {
  static get Instance(): ChuyouHeroFoster {
    return (this.mInstance ??= new ChuyouHeroFoster());
  }
  private static mInstance?: ChuyouHeroFoster;

  /** The way to the sweet encounters, also for missions that lead there. */
  static sweetClickHandle(): void {
    if (ChuyouHeroFoster.Instance.img_lock_sweet.visible) TipDialog.showTipDialogEx('unlock_tianmi_yuehui');
    else openForm(FormID.SWEET_ENCOUNTER);
  }

  private readonly doors = [
    {
      door: this.btn_yuehui,
      lock: this.btn_yuehui_lock,
      isOpen: FunOpen.getXindongTime,
      tip: 'unlock_xindong_shike',
      open: this.appointHandle,
    },
    { door: this.btn_give_gift, lock: this.btn_give_gift_lock, isOpen: FunOpen.getGift, tip: 'tongguan_2_2', open: this.giveGiftHandle },
    { door: this.btn_clothe, lock: this.img_lock_cloth, isOpen: FunOpen.getCloth, tip: 'unlock_cloth', open: this.clotheClickHandle },
    {
      door: this.img_sweet_encounter,
      lock: this.img_lock_sweet,
      isOpen: FunOpen.getOuyu,
      tip: 'unlock_tianmi_yuehui',
      open: () => ChuyouHeroFoster.sweetClickHandle(),
    },
    {
      door: this.img_card,
      lock: this.img_lock_card_accompany,
      isOpen: FunOpen.getCardAccompany,
      tip: 'unlock_peiban_card',
      open: this.showCard,
    },
  ];
  /** The right column in the order in which it appears, with the delays. */
  private readonly entrances: readonly (readonly [Node, number])[] = [
    [this.img_fell_lev, 0],
    [this.btn_yuehui, 100],
    [this.btn_clothe, 200],
    [this.img_sweet_encounter, 200],
    [this.btn_give_gift, 300],
    [this.img_card, 300],
  ];
  private readonly heroes = [this.persion_1, this.persion_2, this.persion_3, this.persion_4];
  private readonly heroDots = [this.showRoleRedDot_1, this.showRoleRedDot_2, this.showRoleRedDot_3, this.showRoleRedDot_4];
  private mPersonCardInfo: PersonMonthCardDTO | undefined = undefined;

  constructor() {
    super('ChuyouHeroFoster');
    for (const { door, lock, tip, open } of this.doors)
      door.on('click', this, () => (lock.visible ? TipDialog.showTipDialogEx(tip) : Reflect.apply(open, this, [])));
    for (const [index, hero] of this.heroes.entries()) hero.on('click', this, this.choose, index + 1);
    this.img_fell_lev.on('click', this, () => openForm(FormID.SHOWFEELREWARD));
    this.btn_change_role.on('click', this, this.showPicker, true);
    this.lbl_persion_mask.on('click', this, this.showPicker, false);
    this.box_mood.on('click', this, this.showMoodTips, true);
    this.lbl_tips_mask.on('click', this, this.showMoodTips, false);
    this.lbl_reset_face.on('click', this, () => EventManager.SendEvent(EventName.RESET_PROPLE));
    EventManager.on(EventName.REFRESH_FUN_OPEN, this, this.checkChoiceOpen);
  }

  // Coming and going

  init(): void {
    stage.addChild(this);
    this.visible = true;
    this.setStartLayout();
    room()?.stepAside();
    this.redDotHandler();
    SoundManager.playHaoganMusic();
    clock.frameOnce(10, this, this.enter);
    clock.frameOnce(20, this, this.showRightBox, true);
    FormEffect.enterForm(this.main);
    this.startWave();
    UserDataReload.reloadUserInfoByNet();
    this.checkGuides();
    this.checkChoiceOpen();
    this.swing();
  }

  private setStartLayout(): void {
    Object.assign(this.box_left, { x: OUT_OF_SIGHT.left, alpha: 0 });
    Object.assign(this.box_right, { right: OUT_OF_SIGHT.right, alpha: 0 });
    this.foldRightBox();
    this.setResetFaceVisible(false);
    this.placeChime(false);
  }

  private enter(): void {
    this.refreshPeopleInfo();
    this.showLeftBox(true);
    this.showFengLin(true);
  }

  private checkGuides(): void {
    if (Help.Instance.guideStep === 3) Help.Instance.nextStep(HelpID.new_branch_polt);
    if (FunOpen.getCompoundGift()) Help.queryHelpFinish(HelpID.compound_gift);
    if (FunOpen.getCloth()) Help.queryHelpFinish(HelpID.hero_cloth);
  }

  /** The slip of paper below the chime, in the wind. */
  private swing(): void {
    const { img_fenglinweiba: tail } = this;
    tail.rotation = 0;
    const to = (rotation: number) => void Tween.to(tail, { rotation }, 2000, { replace: true, done: () => to(-rotation) });
    to(10);
  }

  protected override btnBackHandle(): void {
    this.exitForm();
    SoundManager.playMainSound();
    room()?.showMenu(true);
    if (Help.Instance.guideStep === 10) Help.Instance.nextStep(HelpID.new_branch_polt);
    for (const guide of [HelpID.compound_gift, HelpID.hero_cloth]) Help.Instance.nextStep(guide);
  }

  exitForm(): void {
    this.removeSelf();
  }

  protected override addEvent(): void {
    super.addEvent();
    EventManager.on(EventName.REFRESH_PEOPLE, this, this.refreshPeopleInfo);
    EventManager.on(EventName.CHANGE_USER_INFO, this, this.initFeel);
    EventManager.on(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, this, this.showRightBox);
    EventManager.on(EventName.SHOW_HERO_FOSTER, this, this.hideHeroFoster);
    EventManager.on(EventName.MOVE_PEOPLE_LEFT, this, this.peopleMoveLeft);
    EventManager.on(EventName.RED_CHANE, this, this.refreshRedPoint);
    this.changeMonthCardImg();
  }

  protected override removeEvent(): void {
    super.removeEvent();
    EventManager.off(EventName.REFRESH_PEOPLE, this, this.refreshPeopleInfo);
    EventManager.off(EventName.CHANGE_USER_INFO, this, this.initFeel);
    EventManager.off(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, this, this.showRightBox);
    EventManager.off(EventName.SHOW_HERO_FOSTER, this, this.hideHeroFoster);
    EventManager.off(EventName.MOVE_PEOPLE_LEFT, this, this.peopleMoveLeft);
    EventManager.off(EventName.RED_CHANE, this, this.refreshRedPoint);
  }

  protected override clearData(): void {
    super.clearData();
    if (clock.has(this, this.heroEnters)) room()?.initPerson(CommonParams.nMainPersonId);
    this.saveHero();
    this.showMoodTips(false);
    this.showPicker(false);
    const moving = [
      this.box_left,
      this.box_right,
      this.img_feel,
      this.box_feel,
      this.ani_catQuan,
      this.img_line_mask,
      this.img_fenglinweiba,
    ];
    for (const part of [...moving, ...this.entrances.map(([door]) => door)]) Tween.clearAll(part);
    this.img_feel.alpha = this.box_feel.alpha = this.ani_catQuan.alpha = 0;
    FormEffect.halt(this.main);
  }

  private saveHero(): void {
    const { nMainPersonId: personId } = CommonParams;
    if (personId < 0 || personId > 4) return;
    const success = ({ result }: Done) => {
      if (result) CommonParams.userInfo.selectPersonId = personId;
    };
    NetDao.editSelectedPerson({ personId }, { success });
  }

  private hideHeroFoster(visible: boolean): void {
    this.visible = visible;
  }

  setResetFaceVisible(visible: boolean): void {
    this.lbl_reset_face.visible = visible;
  }

  // What lies round him

  showLeftBox(shows: boolean): void {
    const x = shows ? IN_SIGHT.left : OUT_OF_SIGHT.left;
    const alpha = shows ? 1 : 0;
    Tween.to(this.box_left, { x, alpha }, SLIDE, { delay: SLIDE, replace: true });
    Tween.to(this.ani_catQuan, { alpha }, SLIDE, { delay: SLIDE, replace: true });
  }

  private showFengLin(shows: boolean): void {
    for (const part of [this.box_feel, this.img_feel]) Tween.to(part, { alpha: shows ? 1 : 0 }, SLIDE, { delay: SLIDE });
  }

  showRightBox(shows: boolean): void {
    const { box_right, img_line_mask } = this;
    for (const part of [box_right, img_line_mask]) Tween.clearAll(part);
    this.img_card.visible = shows;
    box_right.mouseEnabled = false;
    if (!shows) {
      const gone = { right: OUT_OF_SIGHT.right, alpha: 0 };
      return void Tween.to(box_right, gone, 400, { ease: 'backInOut', done: () => this.foldRightBox() });
    }
    this.foldRightBox();
    Object.assign(box_right, { right: IN_SIGHT.right, alpha: 1 });
    for (const [door, delay] of this.entrances) Tween.to(door, { scale: 1 }, 300, { ease: 'backOut', delay });
    clock.once(600, this, this.takeTaps);
    Tween.to(img_line_mask, { height: THREAD.long }, 400);
  }

  private takeTaps(): void {
    this.box_right.mouseEnabled = undefined;
  }

  private foldRightBox(): void {
    clock.clear(this, this.takeTaps);
    for (const [door] of this.entrances) {
      Tween.clearAll(door);
      door.scale = 0;
    }
    this.img_line_mask.height = THREAD.short;
  }

  /** Somebody needs the room at the right. */
  private peopleMoveLeft(left: boolean): void {
    this.placeChime(left, SLIDE);
    this.showLeftBox(!left);
    this.showRightBox(!left);
  }

  private placeChime(left: boolean, ms = 0): void {
    this.box_heart.centerX = left ? -245 : 5;
    Tween.to(this.img_feel, { x: left ? 210 : 350 }, ms);
  }

  /** All that belongs to the current hero. */
  private refreshPeopleInfo(): void {
    this.img_role.skin = `commonUI/feel_up_grade/persion_${CommonParams.nMainPersonId}.png`;
    this.initFeel();
    this.initMood();
    this.initTouchNum();
    this.setCanTouch(true);
    this.btn_change_role.mouseEnabled = true;
    this.queryReturnGift();
  }

  /** He may have something for her; it is hers with the answer. */
  private queryReturnGift(): void {
    const success = HandlerRegistry.createForHero(this, (gift: { goodId: number } | null) => {
      if (gift) SurpriseMoment.Instance.init(() => ChuyouReturnGift.Instance.init(gift.goodId));
    });
    NetDao.chuyou_rewardPresent({ personId: CommonParams.nMainPersonId }, { success });
  }

  private showMoodTips(shows: boolean): void {
    this.lbl_tips_mask.visible = this.img_mood_tips.visible = shows;
    if (!shows) return;
    this.lbl_mood_explain.text = StringUtil.UtilText('heroFoster_lbl_mood_explain');
    this.lbl_mood_tips.text = StringUtil.UtilText('lbl_mood_tips');
  }

  // The ways onwards

  private checkChoiceOpen(): void {
    for (const { door, lock, isOpen } of this.doors) {
      const open = isOpen();
      door.alpha = open ? 1 : 0.6;
      lock.visible = !open;
    }
  }

  private giveGiftHandle(): void {
    openForm(FormID.GIFTBOXNEW, this.m_nMoodNum);
  }

  private clotheClickHandle(): void {
    CommonParams.GetCompanyCard = false;
    openForm(FormID.GOOD_LIST);
  }

  private appointHandle(): void {
    if (formOf(FormID.APPOINTMENT).way !== 'soon') this.exitForm();
    this.openAppointMent();
  }

  openAppointMent(): void {
    Help.Instance.hide();
    LoadResource.Instance.init(dateFiles, '', () => openForm(FormID.APPOINTMENT));
  }

  // His month card

  private changeMonthCardImg(): void {
    this.mPersonCardInfo = undefined;
    this.queryPersonMonthInfo();
  }

  private queryPersonMonthInfo(): void {
    const success = HandlerRegistry.createForHero(this, this.monthCardCame);
    NetDao.queryPersonShopPhoneBillByPerson({ personId: CommonParams.nMainPersonId }, { success });
  }

  private monthCardCame(card: PersonMonthCardDTO): void {
    this.mPersonCardInfo = card;
    this.tip_text.visible = card.leftDay > 0;
    UIUtil.showRedPoint(this.img_card, card.showMonthCardRedDot);
  }

  private showCard(): void {
    TipDialog.showTipDialogEx('jingqingqidai');
  }

  // Red dots

  private redDotHandler(): void {
    if (CommonParams.GetCompanyCard) UIUtil.showRedPoint(this.btn_clothe, true);
    NetDao.queryInteractRedDot({ success: HandlerRegistry.create(this, this.redDotsCame) });
  }

  private redDotsCame({ redDotInteractDTOList, hasMsg }: InteractRedDotDTO): void {
    for (const { personId, ...row } of redDotInteractDTOList) {
      if (personId === CommonParams.nMainPersonId) {
        row.showDecorateRedDot &&= !this.img_lock_cloth.visible;
        row.showAccompanyRewardRedDot &&= !this.img_lock_card_accompany.visible;
        UIUtil.showRedPoint(this.btn_give_gift, row.showGiveGiftRedDot);
        UIUtil.showRedPoint(this.btn_clothe, CommonParams.GetCompanyCard || row.showDecorateRedDot);
        UIUtil.showRedPoint(this.img_fell_lev, row.showLevelRewardRedDot);
        UIUtil.showRedPoint(this.img_card, row.showAccompanyRewardRedDot);
      }
      const dot = this.heroDots[personId - 1];
      if (dot) dot.visible = Object.values(row).includes(true);
    }
    this.showChangeRedDot.visible = hasMsg;
  }

  private refreshRedPoint(id: FormID, shows: boolean): void {
    if (id === FormID.SHOWFEELREWARD) UIUtil.showRedPoint(this.img_fell_lev, shows);
    if (id !== FormID.GIFTBOXNEW) return;
    UIUtil.showRedPoint(this.btn_give_gift, shows);
    if (!shows) this.redDotHandler();
  }

  // Another hero

  private showPicker(shows: boolean): void {
    this.box_persion.visible = shows;
    this.btn_change_role.visible = !shows;
    for (const [index, hero] of this.heroes.entries()) hero.selected = index + 1 === CommonParams.nMainPersonId;
  }

  private choose(heroId: number): void {
    this.changeRoleHandle(heroId);
    this.showPicker(false);
  }

  /** He comes in while nothing is seen for petals. His figure is fetched before that. */
  private changeRoleHandle(heroId: number): void {
    CommonParams.nMainPersonId = heroId > 4 ? 1 : heroId;
    this.btn_change_role.mouseEnabled = false;
    Transition.Instance.init();
    UIUtil.createAsynSkeleton(GameUtil.getPersonSpineUrl(), figure => figure.destroy(), { ahead: true });
    this.changeMonthCardImg();
    this.redDotHandler();
    clock.once(Transition.HIDDEN, this, this.heroEnters);
  }

  private heroEnters(): void {
    room()?.initPerson(CommonParams.nMainPersonId);
    this.refreshPeopleInfo();
  }
}
