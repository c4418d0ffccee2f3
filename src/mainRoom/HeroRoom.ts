import { AutoDestroyLabel } from '../core/screens/AutoDestroyLabel';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import type { Figure } from '../core/figures/Skeletons';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import { StringUtil } from '../core/tables/StringUtil';
import { UIUtil } from '../core/screens/UIUtil';
import { clock } from '../engine/Clock';
import { Particles, type ParticleSetting } from '../engine/Particles';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { everywhere } from '../engine/view';
import { Chat } from '../heroFoster/Chat';
import { NetDao } from '../net/NetDao';
import { faceOf, moodBand, scaleOf, touchLine, type MoodBand } from './HeroRules';
import { MainRoomUI } from './ui/MainRoomUI';

const PARTICLES = 'particles/testLizi.part';

/** Milliseconds to read a line of the hero. */
const READING = 3000;

/** Longest time in milliseconds for which taps are blocked while the hero is loading. He may still appear later. */
const PATIENCE = 10_000;

/** The screen for meeting the hero, if it was ever opened. */
const heroScreen = () => FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER);

/** Where a figure enters: in the middle, at the wardrobe (1), or at the wardrobe and moving back (2). */
type Entrance = 1 | 2 | undefined;

/**
 * The main room with its hero. Screens that are drawn over the room make him react, talk and step aside, mostly through events. Calls about
 * the hero do nothing while no figure is loaded.
 */
export class HeroRoom extends MainRoomUI {
  /** X position of the hero while the player chooses his clothes. */
  static readonly mClothPosition = 100;

  private partIns: Particles | undefined = undefined;
  /** Whether the hero is answering a touch. Changes of his expression are then only stored. */
  private m_isPlayTouchAction = false;
  /** The mask that blocks taps while a figure is loading. It belongs to the latest request. */
  private waiting: AutoDestroyLabel | undefined = undefined;

  constructor(name: string) {
    super(name);
    this.box_people.on('click', this, this.playSpineAnimation);
    EventManager.on(EventName.PLAY_SPINE, this, this.playSpineAnimation);
    EventManager.on(EventName.PLAY_PEOPLE_TALK, this, this.playPeopleTalk);
    EventManager.on(EventName.STOP_PEOPLE_TALK, this, this.stopPeopleTalk);
    EventManager.on(EventName.RESET_PROPLE, this, this.resetBoxPeople);
    EventManager.on(EventName.MOVE_PEOPLE_LEFT, this, this.peopleMoveLeft);
    EventManager.on(EventName.SHOW_ROOM, this, this.hideLayer);
  }

  // The room

  changeRoomSkin(): void {
    const { sceneId } = CommonParams.userInfo;
    this.img_bg.skin = `res/image/main_room/${sceneId}.jpg`;
    this.img_blur_bg.skin = `res/image/main_room/${sceneId}_mohu.jpg`;
  }

  /** Shows dust particles in front of the room. */
  protected loadPart(): void {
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
    if (show && !this.visible) this.showPerson();
    Tween.clearAll(this);
    if (!show) return void Tween.to<HeroRoom>(this, { alpha: 0 }, CommonParams.exitFormTime, { done: () => (this.visible = false) });
    this.visible = true;
    this.alpha = 1;
  }

  // The hero's figure

  /** The figure of the hero. Undefined until the player can meet the hero, while his figure is loading, and when the room is closed. */
  get hero(): Figure | undefined {
    return this.box_people.childAt(0) as Figure | undefined;
  }

  protected showPerson(): void {
    if (!FunOpen.getYujianta()) return;
    clock.clearAll(this.box_people);
    clock.frameOnce(2, this.box_people, () => this.initPerson(CommonParams.nMainPersonId, () => this.showMood()));
  }

  private showMood(): void {
    NetDao.chuyou_queryUserMood(
      { personId: CommonParams.nMainPersonId },
      { owner: this, about: currentHero, success: ({ moodNums }: { moodNums: number }) => this.playFaceAnimation(moodBand(moodNums)) },
    );
  }

  /** Loads the current hero, unless he is shown in the same outfit. */
  initPerson(_heroId: number, done?: () => void): void {
    const path = GameUtil.getPersonSpineUrl();
    if (this.hero?.skId === path) return;
    this.fetch(path, '_mask_lbl', () => {
      EventManager.SendEvent(EventName.REFRESH_PEOPLE);
      done?.();
    });
  }

  /** Loads the hero in his new outfit with the same expression. */
  changePeopleSkin(entrance?: Entrance): void {
    const faceId = this.hero?.faceId ?? '';
    this.fetch(GameUtil.getPersonSpineUrl(), '_mask_lbl1', hero => {
      hero.faceId = faceId;
      if (entrance) hero.x = HeroRoom.mClothPosition;
      if (entrance === 2) this.changePeoplePosition(false);
    });
  }

  changePeoplePosition(toClothes: boolean): void {
    const { hero } = this;
    if (hero) Tween.to<Figure>(hero, { x: toClothes ? HeroRoom.mClothPosition : this.box_people.width / 2 }, 300, { replace: true });
  }

  /** Loads a figure. Only the latest request is shown; if loading fails, the room has no hero. */
  private fetch(path: string, maskName: string, placed: (hero: Figure) => void): void {
    VoicePlayer.stop(this); // the voice of the old figure stops
    this.lineOver();
    if (this.hero) this.dismiss(this.hero);
    this.waiting?.removeSelf();
    const mask = Object.assign(new AutoDestroyLabel(), { ...everywhere, name: maskName, mouseEnabled: true });
    this.waiting = stage.addChild(mask);
    const unbind = () => void mask.removeSelf();
    const enter = (hero: Figure) => {
      if (this.waiting !== mask) return this.dismiss(hero);
      this.box_people.addChild(hero);
      hero.pos(this.box_people.width / 2, 0);
      hero.scale = scaleOf(path);
      UIUtil.play_sk(hero, 'talk_2');
      placed(hero);
      unbind();
    };
    UIUtil.createAsynSkeleton(path, enter, { patience: PATIENCE, late: unbind, failed: unbind });
  }

  /** Destroys a figure that was replaced or has come too late. */
  private dismiss(figure: Figure): void {
    figure.destroy();
    if (figure.skId !== GameUtil.getPersonSpineUrl()) UIUtil.clearTemplet(figure.skId);
  }

  /** Plays another animation from the current position, so that the hero's breathing continues, and loops it. */
  private goOn(animation: string): void {
    const { hero } = this;
    hero?.offAll('stopped');
    UIUtil.play_sk(hero, animation, true, { start: hero?.playTime ?? 0 });
  }

  // What the hero does

  playFaceAnimation(band: MoodBand): void {
    const { hero } = this;
    if (!hero) return;
    hero.faceId = faceOf(CommonParams.nMainPersonId, band);
    if (!this.m_isPlayTouchAction) this.goOn(hero.faceId);
  }

  /** Answers a touch with an action and a line. */
  private playSpineAnimation(): void {
    const { hero } = this;
    if (!hero) return;
    const { action, line } = touchLine(CommonParams.nMainPersonId, hero.skId);
    this.speak(line);
    Chat.Instance.showTalkBg(StringUtil.UtilText(line));
    hero.offAll('stopped');
    hero.once('stopped', this, () => UIUtil.play_sk(hero, 'talk_1'));
    UIUtil.play_sk(hero, action, false);
  }

  private speak(line: string): void {
    clock.clear(this, this.stopPeopleTalk);
    this.m_isPlayTouchAction = true;
    VoicePlayer.play(line, { owner: this, reading: READING, done: () => this.lineOver() });
  }

  private lineOver(): void {
    if (!this.m_isPlayTouchAction) return; // the hero has started to say something else
    this.m_isPlayTouchAction = false;
    this.goOn(this.hero?.faceId ?? '');
    Chat.Instance.closeLayer();
    heroScreen()?.setCanTouch(true);
  }

  /** Lets the hero talk for a time, or until `stopPeopleTalk`. */
  playPeopleTalk(duration?: number, action = 'talk_1'): void {
    if (!this.hero) return;
    heroScreen()?.setCanTouch(false);
    this.m_isPlayTouchAction = false;
    clock.clearAll(this);
    if (duration) clock.once(duration, this, this.stopPeopleTalk);
    this.goOn(action);
  }

  private stopPeopleTalk(): void {
    const { hero } = this;
    if (!hero) return;
    clock.clear(this, this.stopPeopleTalk);
    this.m_isPlayTouchAction = false;
    heroScreen()?.setCanTouch(true);
    this.goOn(hero.faceId);
    Chat.Instance.closeLayer();
  }

  private resetBoxPeople(): void {
    if (!this.hero) return;
    const done = () => {
      heroScreen()?.setResetFaceVisible(false);
      if (!this.hero) return;
      heroScreen()?.setCanTouch(true);
      this.goOn('action_0');
    };
    Tween.to(this.box_people, { scaleX: 1, scaleY: 1 }, 1000, { done });
  }

  /** Moves the hero aside to make room for a panel. */
  private peopleMoveLeft(left: boolean): void {
    Tween.to(this.box_people, { centerX: left ? -300 : 0 }, 200, { replace: true });
  }

  /** Keeps the hero's files in the memory, since the player will return soon. */
  protected override clearData(): void {
    super.clearData();
    this.lineOver();
    for (const node of [this, this.box_people]) clock.clearAll(node);
    Tween.clearAll(this.box_people);
    Object.assign(this.box_people, { centerX: 0, scale: 1 });
    this.waiting?.removeSelf();
    this.waiting = undefined;
    this.hero?.destroy();
    this.partIns?.destroy();
    this.partIns = undefined;
  }
}
