import { Help } from '../common/guide/Help';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { UIUtil } from '../core/screens/UIUtil';
import { ownMusic } from '../core/sound/ownMusic';
import { SoundManager } from '../core/sound/SoundManager';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { ChuyouReturnGift } from './ChuyouReturnGift';
import { HeroEntries } from './HeroEntries';
import { SurpriseMoment } from './SurpriseMoment';
import { Transition } from './Transition';

/** Duration in milliseconds of the slides and fades of the left column, the heart and the wind chime. */
const SLIDE = 200;
const IN_SIGHT = { x: 5, alpha: 1 };
const OUT_OF_SIGHT = { x: -126, alpha: 0 };

/** The main room, whose hero shows behind this screen. */
const room = () => FormEntityMap.getFormEntity(FormID.MAINR_ROOM);

/** Lets a node take taps only after 300 ms, so that the second half of a double tap does not hit what the first half has opened. */
function enableLater(opened: Node): void {
  opened.mouseEnabled = false;
  clock.once(300, opened, () => (opened.mouseEnabled = true));
}

/**
 * Meeting a hero, who stands in the main room behind this screen. The player touches him through the wind chime, sees his mood and
 * affection, goes on to gifts, clothes and dates, and switches to another hero.
 */
export class ChuyouHeroFoster extends HeroEntries {
  static get Instance(): ChuyouHeroFoster {
    return (this.mInstance ??= new ChuyouHeroFoster());
  }
  private static mInstance?: ChuyouHeroFoster;

  private readonly heroes = [this.persion_1, this.persion_2, this.persion_3, this.persion_4];

  constructor() {
    super('ChuyouHeroFoster');
    ownMusic(this, SoundManager.playHaoganMusic);
    this.listen(EventName.REFRESH_PEOPLE, this.refreshPeopleInfo);
    this.listen(EventName.CHANGE_USER_INFO, this.initFeel);
    this.listen(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, this.showRightBox);
    this.listen(EventName.SHOW_HERO_FOSTER, this.hideHeroFoster);
    this.listen(EventName.MOVE_PEOPLE_LEFT, this.peopleMoveLeft);
    this.listen(EventName.RED_CHANE, this.refreshRedPoint);
    for (const [index, hero] of this.heroes.entries()) hero.on('click', this, this.choose, index + 1);
    this.btn_change_role.on('click', this, this.showPicker, true);
    this.lbl_persion_mask.on('click', this, this.showPicker, false);
    this.box_mood.on('click', this, this.showMoodTips, true);
    this.lbl_tips_mask.on('click', this, this.showMoodTips, false);
    this.lbl_reset_face.on('click', this, () => EventManager.SendEvent(EventName.RESET_PROPLE));
  }

  // Opening and closing

  init(): void {
    stage.addChild(this);
    this.visible = true;
    this.setStartLayout();
    room()?.stepAside();
    this.redDotHandler();
    clock.frameOnce(10, this, this.showParts);
    clock.frameOnce(20, this, this.showRightBox, true);
    FormEffect.enterForm(this.main);
    this.startWave();
    UserDataReload.reloadUserInfoByNet();
    this.checkGuides();
    this.checkChoiceOpen();
    this.swing();
  }

  private setStartLayout(): void {
    Object.assign(this.box_left, OUT_OF_SIGHT);
    this.hideRightBox();
    this.setResetFaceVisible(false);
    this.placeChime(false);
  }

  private showParts(): void {
    this.refreshPeopleInfo();
    this.showLeftBox(true);
    for (const part of [this.box_feel, this.img_feel]) Tween.to(part, { alpha: 1 }, SLIDE, { delay: SLIDE });
    this.load(Transition.frames, { packed: true, ahead: true });
  }

  private checkGuides(): void {
    Help.Instance.nextStep(HelpID.new_branch_polt, 'MainRoom.img_help_herofost');
    if (FunOpen.getCompoundGift()) Help.queryHelpFinish(HelpID.compound_gift);
    if (FunOpen.getCloth()) Help.queryHelpFinish(HelpID.hero_cloth);
  }

  /** Swings the paper strip of the wind chime. */
  private swing(): void {
    const { img_fenglinweiba: tail } = this;
    tail.rotation = 0;
    const to = (rotation: number) => void Tween.to(tail, { rotation }, 2000, { replace: true, done: () => to(-rotation) });
    to(10);
  }

  protected override btnBackHandle(): void {
    this.exitForm();
    room()?.showMenu(true);
    Help.Instance.nextStep(HelpID.new_branch_polt, 'GiftBoxNew.img_help_count');
    for (const guide of [HelpID.compound_gift, HelpID.hero_cloth]) Help.Instance.nextStep(guide);
  }

  override exitForm(): void {
    this.removeSelf();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.queryPersonMonthInfo();
  }

  protected override clearData(): void {
    super.clearData();
    if (clock.has(this, this.heroEnters)) room()?.initPerson(CommonParams.nMainPersonId);
    this.saveHero();
    this.showMoodTips(false);
    this.showPicker(false);
    for (const part of [this.box_left, this.img_feel, this.box_feel, this.ani_catQuan, this.img_fenglinweiba]) Tween.clearAll(part);
    this.img_feel.alpha = this.box_feel.alpha = this.ani_catQuan.alpha = 0;
    FormEffect.halt(this.main);
  }

  private saveHero(): void {
    const { nMainPersonId: personId } = CommonParams;
    if (personId < 0 || personId > 4) return;
    NetDao.editSelectedPerson({ personId }, { done: () => (CommonParams.userInfo.selectPersonId = personId) });
  }

  private hideHeroFoster(visible: boolean): void {
    this.visible = visible;
  }

  setResetFaceVisible(visible: boolean): void {
    this.lbl_reset_face.visible = visible;
  }

  // The controls around the hero

  showLeftBox(shows: boolean): void {
    const goal = shows ? IN_SIGHT : OUT_OF_SIGHT;
    Tween.to(this.box_left, goal, SLIDE, { delay: SLIDE, replace: true });
    Tween.to(this.ani_catQuan, { alpha: goal.alpha }, SLIDE, { delay: SLIDE, replace: true });
  }

  /** Makes room for a panel at the right, or shows the columns again. */
  private peopleMoveLeft(left: boolean): void {
    this.placeChime(left, SLIDE);
    this.showLeftBox(!left);
    this.showRightBox(!left);
    if (!left) this.redDotHandler(); // the panel may have cleared a red dot
  }

  private placeChime(left: boolean, ms = 0): void {
    this.box_heart.centerX = left ? -245 : 5;
    Tween.to(this.img_feel, { x: left ? 210 : 350 }, ms);
  }

  /** Shows the state of the current hero. */
  private refreshPeopleInfo(): void {
    this.img_role.skin = `commonUI/feel_up_grade/persion_${CommonParams.nMainPersonId}.png`;
    this.initFeel();
    this.initMood();
    this.initTouchNum();
    this.setCanTouch(true);
    this.btn_change_role.mouseEnabled = true;
    const isFree = !Help.Instance.displayed; // a tutorial would cover the return gift, which the server hands over with its answer
    // a hero who is still loading sends REFRESH_PEOPLE later; asking now as well would take two gifts and show only one
    if (isFree && room()?.hero) this.queryReturnGift();
  }

  /** Asks for a return gift of the hero. The server hands the gift over with its answer. */
  private queryReturnGift(): void {
    NetDao.chuyou_rewardPresent(
      { personId: CommonParams.nMainPersonId },
      { owner: this, about: currentHero, success: this.returnGiftCame },
    );
  }

  private returnGiftCame(gift: { goodId: number } | null): void {
    if (gift) SurpriseMoment.Instance.init(() => ChuyouReturnGift.Instance.init(gift.goodId));
  }

  private showMoodTips(shows: boolean): void {
    this.lbl_tips_mask.visible = this.img_mood_tips.visible = shows;
    if (!shows) return;
    enableLater(this.lbl_tips_mask);
    this.lbl_mood_explain.text = StringUtil.UtilText('heroFoster_lbl_mood_explain');
    this.lbl_mood_tips.text = StringUtil.UtilText('lbl_mood_tips');
  }

  // Choosing another hero

  private showPicker(shows: boolean): void {
    this.box_persion.visible = shows;
    this.btn_change_role.visible = this.box_moon.visible = !shows; // the list of heroes would overlap these two
    if (shows) enableLater(this.box_persion);
    for (const [index, hero] of this.heroes.entries()) hero.selected = index + 1 === CommonParams.nMainPersonId;
  }

  private choose(heroId: number): void {
    this.changeRoleHandle(heroId);
    this.showPicker(false);
  }

  /** Changes the hero while the petals hide the stage. His figure begins to load at once. */
  private changeRoleHandle(heroId: number): void {
    CommonParams.nMainPersonId = heroId > 4 ? 1 : heroId;
    this.btn_change_role.mouseEnabled = false;
    Transition.Instance.init();
    UIUtil.createAsynSkeleton(GameUtil.getPersonSpineUrl(), figure => figure.destroy(), { ahead: true });
    this.queryPersonMonthInfo();
    this.redDotHandler();
    clock.once(Transition.HIDDEN, this, this.heroEnters);
  }

  private heroEnters(): void {
    VoicePlayer.stop(this); // stops the line of the previous hero
    const before = room()?.hero;
    room()?.initPerson(CommonParams.nMainPersonId);
    const now = room()?.hero;
    if (!now || now === before) this.refreshPeopleInfo(); // a figure that was in the memory has already sent REFRESH_PEOPLE
  }
}
