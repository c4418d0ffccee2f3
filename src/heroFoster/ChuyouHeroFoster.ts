import { Help } from '../common/guide/Help';
import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { LoadResource } from '../common/LoadResource';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap, mainRoom } from '../core/screens/FormEntityMap';
import { isOpening, openForm } from '../core/screens/openForm';
import { UIUtil } from '../core/screens/UIUtil';
import { ownMusic } from '../core/sound/ownMusic';
import { SoundManager } from '../core/sound/SoundManager';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { TouchDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { Affection } from './Affection';
import { ChuyouReturnGift } from './ChuyouReturnGift';
import { HeroEntries } from './HeroEntries';
import { HeroMood } from './HeroMood';
import { HeroRedDots } from './HeroRedDots';
import { SurpriseMoment } from './SurpriseMoment';
import { Transition } from './Transition';
import { heroFosterUI } from './ui/heroFosterUI';
import { WindChime } from './WindChime';

/** Milliseconds in which the left column slides and the wind chime moves. */
const SLIDE = 200;
const IN_SIGHT = { x: 5, alpha: 1 };
const OUT_OF_SIGHT = { x: -126, alpha: 0 };

const scenes = 'res/spine/scene/yuehuijiemian';
const dateFiles: readonly (string | FileItem)[] = [
  { url: `${scenes}.sk`, type: 'buffer' },
  `${scenes}.png`,
  `${scenes}2.png`,
  'res/ani/selectCG.atlas',
];

/**
 * Meeting a hero, who stands in the main room behind this screen. The player touches him through the wind chime, sees his mood and
 * affection, goes on to gifts, clothes and dates, and switches to another hero.
 */
export class ChuyouHeroFoster extends heroFosterUI {
  static get Instance(): ChuyouHeroFoster {
    return (this.mInstance ??= new ChuyouHeroFoster());
  }
  private static mInstance?: ChuyouHeroFoster;

  private readonly affection = new Affection(this);
  private readonly mood = new HeroMood(this);
  private readonly chime = new WindChime(this, { answered: touch => this.addAffection(touch), touched: touch => this.react(touch) });
  private readonly entries = new HeroEntries(this, {
    openDates: () => this.appointHandle(),
    openGifts: () => openForm(FormID.GIFTBOXNEW, this.mood.num),
  });
  private readonly redDots = new HeroRedDots(this);
  private readonly heroes = [this.persion_1, this.persion_2, this.persion_3, this.persion_4];

  constructor() {
    super('ChuyouHeroFoster');
    ownMusic(this, SoundManager.playHaoganMusic);
    this.listen(EventName.REFRESH_PEOPLE, this.refreshPeopleInfo);
    this.listen(EventName.CHANGE_USER_INFO, () => this.affection.initFeel());
    this.listen(EventName.REFRESH_FUN_OPEN, () => this.entries.checkChoiceOpen());
    this.listen(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, this.showRightBox);
    this.listen(EventName.SHOW_HERO_FOSTER, this.hideHeroFoster);
    this.listen(EventName.MOVE_PEOPLE_LEFT, this.peopleMoveLeft);
    this.listen(EventName.RED_CHANE, (id, shows) => this.redDots.refreshRedPoint(id, shows));
    for (const [index, hero] of this.heroes.entries()) hero.on('click', this, this.choose, index + 1);
    this.btn_change_role.on('click', this, this.showPicker, true);
    this.lbl_persion_mask.on('click', this, this.showPicker, false);
    this.lbl_reset_face.on('click', this, () => EventManager.SendEvent(EventName.RESET_PROPLE));
  }

  // Opening and closing

  init(): void {
    stage.addChild(this);
    this.visible = true;
    this.setStartLayout();
    mainRoom()?.stepAside();
    this.redDots.redDotHandler();
    clock.frameOnce(10, this, this.showParts);
    clock.frameOnce(20, this, this.showRightBox, true);
    FormEffect.enterForm(this.main);
    this.affection.startWave();
    UserDataReload.reloadUserInfoByNet();
    Help.Instance.nextStep(HelpID.new_branch_polt, 'MainRoom.img_help_herofost');
    this.entries.checkChoiceOpen();
    this.chime.swing();
  }

  private setStartLayout(): void {
    Object.assign(this.box_left, OUT_OF_SIGHT);
    this.entries.hideRightBox();
    this.setResetFaceVisible(false);
    this.affection.place(false);
    this.chime.place(false);
  }

  private showParts(): void {
    if (!this.isCovered) this.checkGuides();
    this.refreshPeopleInfo();
    this.showLeftBox(true);
    this.affection.show();
    this.chime.show();
    this.load(Transition.frames, { packed: true, ahead: true });
  }

  /** Whether the player can't see the hero: a mission leads to the dates, which open over this screen, or she has accepted a call. */
  private get isCovered(): boolean {
    const dates = FormEntityMap.getFormEntity(FormID.APPOINTMENT);
    const isBelowDates = dates !== undefined && stage.indexOf(dates) > stage.indexOf(this);
    return isBelowDates || CommonParams.inPhone || isOpening();
  }

  private checkGuides(): void {
    if (FunOpen.getCompoundGift()) Help.queryHelpFinish(HelpID.compound_gift);
    if (FunOpen.getCloth()) Help.queryHelpFinish(HelpID.hero_cloth);
  }

  protected override btnBackHandle(): void {
    this.exitForm();
    Help.Instance.nextStep(HelpID.new_branch_polt, 'GiftBoxNew.img_help_count');
    for (const guide of [HelpID.compound_gift, HelpID.hero_cloth]) Help.Instance.nextStep(guide);
  }

  /** Leads back to the main room. Also called by other screens that close this one. */
  override exitForm(): void {
    this.removeSelf();
    mainRoom()?.showMenu(true);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.entries.queryPersonMonthInfo();
  }

  protected override clearData(): void {
    super.clearData();
    this.affection.clear();
    this.mood.clear();
    this.chime.clear();
    this.entries.hideRightBox();
    if (clock.has(this, this.heroEnters)) mainRoom()?.initPerson(CommonParams.nMainPersonId);
    this.saveHero();
    this.showPicker(false);
    Tween.clearAll(this.box_left);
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

  /** Opens the dates. This screen closes only when their files are loaded, so that the player stays with the hero if loading fails. */
  private appointHandle(): void {
    this.openAppointMent(() => this.removeSelf());
  }

  /** Opens the dates, and calls `opened` when their files are loaded. */
  openAppointMent(opened?: () => void): void {
    Help.Instance.hide();
    const begin = (): void => {
      openForm(FormID.APPOINTMENT);
      opened?.();
    };
    LoadResource.Instance.init(dateFiles, '', begin);
  }

  // Touching the hero, and what he feels

  setCanTouch(allowed: boolean): void {
    this.chime.setCanTouch(allowed);
  }

  buyTouchNumSuccess(): void {
    this.chime.buyTouchNumSuccess();
  }

  addFeelNum(value: number | undefined, heroId?: number): void {
    this.affection.addFeelNum(value, heroId);
  }

  addMoodNum(value: number | undefined): void {
    this.mood.addMoodNum(value);
  }

  /** Shows the gain from a gift or new clothes. */
  showAddFeel(value: number, isMood: boolean): void {
    if (isMood) return this.addMoodNum(value);
    this.addFeelNum(value);
    this.affection.playHeart();
  }

  /** Counts the affection that a touch has brought, also when the screen has closed or shows another hero by now. */
  private addAffection({ rewards, personId }: TouchDTO): void {
    for (const { type, num } of rewards) if (type === GoodsType.GOODFEELVALUE) this.addFeelNum(num, personId);
  }

  /** Shows what a touch has changed in the current hero: his mood, a burst of hearts, and perhaps a new level. */
  private react({ rewards, personId, goodFeelUpgrade, mentalUpgrade }: TouchDTO): void {
    for (const { type, num } of rewards) if (type === GoodsType.MOODVALUE) this.addMoodNum(num);
    const gain = rewards.findLast(({ type }) => type === GoodsType.GOODFEELVALUE)?.num ?? 0;
    this.affection.playHeart(() => LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, gain, gain));
  }

  // The controls around the hero

  showRightBox(shows: boolean): void {
    this.entries.showRightBox(shows);
  }

  showLeftBox(shows: boolean): void {
    Tween.to(this.box_left, shows ? IN_SIGHT : OUT_OF_SIGHT, SLIDE, { delay: SLIDE, replace: true });
    this.chime.showLight(shows);
  }

  /**
   * With `left`, makes room for a panel at the right: hides the columns of buttons, and moves heart and wind chime to the left. Otherwise
   * moves everything back.
   */
  private peopleMoveLeft(left: boolean): void {
    this.affection.place(left);
    this.chime.place(left, SLIDE);
    this.showLeftBox(!left);
    this.showRightBox(!left);
    if (!left) this.redDots.redDotHandler(); // the panel may have cleared a red dot
  }

  /** Shows the state of the current hero. */
  private refreshPeopleInfo(): void {
    this.img_role.skin = `commonUI/feel_up_grade/persion_${CommonParams.nMainPersonId}.png`;
    this.affection.initFeel();
    this.mood.initMood();
    this.chime.initTouchNum();
    this.chime.setCanTouch(true);
    this.btn_change_role.mouseEnabled = true;
    // A tutorial would cover the return gift. While the hero's figure loads, REFRESH_PEOPLE is still to come and asks for the gift.
    if (!Help.Instance.displayed && !this.isCovered && mainRoom()?.hero) this.queryReturnGift();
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

  // Choosing another hero

  private showPicker(shows: boolean): void {
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would select a hero
    this.box_persion.visible = shows;
    this.btn_change_role.visible = this.box_moon.visible = !shows; // the list of heroes would overlap these two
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
    this.entries.queryPersonMonthInfo();
    this.redDots.redDotHandler();
    clock.once(Transition.HIDDEN, this, this.heroEnters);
  }

  private heroEnters(): void {
    this.chime.hush();
    const before = mainRoom()?.hero;
    mainRoom()?.initPerson(CommonParams.nMainPersonId);
    const now = mainRoom()?.hero;
    if (!now || now === before) this.refreshPeopleInfo(); // a new figure that shows at once has already sent REFRESH_PEOPLE
  }
}
