import { AutoDestroyLabel } from '../core/screens/AutoDestroyLabel';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { heroScreen } from '../core/screens/FormEntityMap';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import type { Figure } from '../core/figures/Skeletons';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import { StringUtil } from '../core/tables/StringUtil';
import { UIUtil } from '../core/screens/UIUtil';
import { clock } from '../engine/Clock';
import { files } from '../engine/files';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { everywhere } from '../engine/view';
import { Chat } from '../heroFoster/Chat';
import { NetDao } from '../net/NetDao';
import { faceOf, moodBand, scaleOf, touchLine, type MoodBand } from './HeroRules';
import type { MainRoomUI } from './ui/MainRoomUI';

/** X position of the hero while the player chooses his clothes. */
const mClothPosition = 100;

/** Milliseconds to read a line of the hero. */
const READING = 3000;

/** Longest time in milliseconds for which taps are blocked while the hero is loading. He may still appear later. */
const PATIENCE = 10_000;

/** Where a figure enters: in the middle, at the wardrobe (1), or at the wardrobe and moving back (2). */
export type Entrance = 1 | 2 | undefined;

/**
 * The hero in the main room: his figure, his mood, and what he says. Screens that are drawn over the room let him react, talk and step
 * aside, mostly through events. While no figure is loaded, these calls do nothing.
 */
export class RoomHero {
  /** Whether the hero is answering a touch. Changes of his expression are then only stored. */
  private m_isPlayTouchAction = false;
  /** The mask that blocks taps while a figure is loading. It belongs to the latest request. */
  private waiting: AutoDestroyLabel | undefined = undefined;

  constructor(private readonly view: MainRoomUI) {
    view.box_people.on('click', this, this.playSpineAnimation);
    EventManager.on(EventName.PLAY_SPINE, this, this.playSpineAnimation);
    EventManager.on(EventName.PLAY_PEOPLE_TALK, this, this.playPeopleTalk);
    EventManager.on(EventName.STOP_PEOPLE_TALK, this, this.stopPeopleTalk);
    EventManager.on(EventName.RESET_PROPLE, this, this.resetBoxPeople);
    EventManager.on(EventName.MOVE_PEOPLE_LEFT, this, this.peopleMoveLeft);
  }

  // The figure

  /** The hero's figure. Undefined until the player can meet him, while the figure is loading, and when the room is closed. */
  get figure(): Figure | undefined {
    return this.view.box_people.childAt(0) as Figure | undefined;
  }

  /** Shows the current hero in his mood, if the player can meet him already. */
  showPerson(): void {
    if (FunOpen.getYujianta()) clock.frameOnce(2, this, this.initPerson, () => this.showMood());
  }

  private showMood(): void {
    NetDao.chuyou_queryUserMood(
      { personId: CommonParams.nMainPersonId },
      { owner: this.view, about: currentHero, success: ({ moodNums }: { moodNums: number }) => this.playFaceAnimation(moodBand(moodNums)) },
    );
  }

  /** Loads the current hero, unless he is shown in the same outfit. */
  initPerson(done?: () => void): void {
    const path = GameUtil.getPersonSpineUrl();
    if (this.figure?.skId === path) return;
    this.fetch(path, '_mask_lbl', () => {
      EventManager.SendEvent(EventName.REFRESH_PEOPLE);
      done?.();
    });
  }

  /** Loads the hero in his new outfit with the same expression. */
  changePeopleSkin(entrance?: Entrance): void {
    const faceId = this.figure?.faceId ?? '';
    this.fetch(GameUtil.getPersonSpineUrl(), '_mask_lbl1', figure => {
      figure.faceId = faceId;
      if (entrance) figure.x = mClothPosition;
      if (entrance === 2) this.changePeoplePosition(false);
    });
  }

  changePeoplePosition(toClothes: boolean): void {
    const { figure } = this;
    if (figure) Tween.to<Figure>(figure, { x: toClothes ? mClothPosition : this.view.box_people.width / 2 }, 300, { replace: true });
  }

  /** Loads a figure. Only the latest request is shown; if loading fails, the room has no hero until the line is back. */
  private fetch(path: string, maskName: string, placed: (figure: Figure) => void): void {
    VoicePlayer.stop(this.view); // the voice of the old figure stops
    this.lineOver();
    if (this.figure) this.dismiss(this.figure);
    this.waiting?.removeSelf();
    const mask = Object.assign(new AutoDestroyLabel(), { ...everywhere, name: maskName, mouseEnabled: true });
    this.waiting = stage.addChild(mask);
    const unbind = () => void mask.removeSelf();
    const enter = (figure: Figure) => {
      if (this.waiting !== mask) return this.dismiss(figure);
      const { box_people } = this.view;
      box_people.addChild(figure);
      figure.pos(box_people.width / 2, 0);
      figure.scale = scaleOf(path);
      UIUtil.play_sk(figure, 'talk_2');
      placed(figure);
      unbind();
    };
    const failed = () => {
      unbind();
      if (this.waiting === mask && files.isLost) UIUtil.createAsynSkeleton(path, enter, { insist: true }); // the hero comes when the line is back
    };
    UIUtil.createAsynSkeleton(path, enter, { patience: PATIENCE, late: unbind, failed });
  }

  /** Destroys a figure that was replaced or has come too late. */
  private dismiss(figure: Figure): void {
    figure.destroy();
    if (figure.skId !== GameUtil.getPersonSpineUrl()) UIUtil.clearTemplet(figure.skId);
  }

  /** Plays another animation from the current position, so that the hero's breathing continues, and loops it. */
  private goOn(animation: string): void {
    const { figure } = this;
    figure?.offAll('stopped');
    UIUtil.play_sk(figure, animation, true, { start: figure?.playTime ?? 0 });
  }

  // What the hero does

  playFaceAnimation(band: MoodBand): void {
    const { figure } = this;
    if (!figure) return;
    figure.faceId = faceOf(CommonParams.nMainPersonId, band);
    if (!this.m_isPlayTouchAction) this.goOn(figure.faceId);
  }

  /** Answers a touch with an action and a line. */
  private playSpineAnimation(): void {
    const { figure } = this;
    if (!figure) return;
    const { action, line } = touchLine(CommonParams.nMainPersonId, figure.skId);
    this.speak(line);
    Chat.Instance.showTalkBg(StringUtil.UtilText(line));
    figure.offAll('stopped');
    figure.once('stopped', this, () => UIUtil.play_sk(figure, 'talk_1'));
    UIUtil.play_sk(figure, action, false);
  }

  private speak(line: string): void {
    clock.clear(this, this.stopPeopleTalk);
    this.m_isPlayTouchAction = true;
    VoicePlayer.play(line, { owner: this.view, reading: READING, done: () => this.lineOver() });
  }

  private lineOver(): void {
    if (!this.m_isPlayTouchAction) return; // the hero has started to say something else
    this.m_isPlayTouchAction = false;
    this.goOn(this.figure?.faceId ?? '');
    Chat.Instance.closeLayer();
    heroScreen()?.setCanTouch(true);
  }

  /** Lets the hero talk for a time, or until `stopPeopleTalk`. */
  playPeopleTalk(duration?: number, action = 'talk_1'): void {
    if (!this.figure) return;
    heroScreen()?.setCanTouch(false);
    this.m_isPlayTouchAction = false;
    clock.clear(this, this.stopPeopleTalk);
    if (duration) clock.once(duration, this, this.stopPeopleTalk);
    this.goOn(action);
  }

  private stopPeopleTalk(): void {
    const { figure } = this;
    if (!figure) return;
    clock.clear(this, this.stopPeopleTalk);
    this.m_isPlayTouchAction = false;
    heroScreen()?.setCanTouch(true);
    this.goOn(figure.faceId);
    Chat.Instance.closeLayer();
  }

  private resetBoxPeople(): void {
    if (!this.figure) return;
    const done = () => {
      heroScreen()?.setResetFaceVisible(false);
      if (!this.figure) return;
      heroScreen()?.setCanTouch(true);
      this.goOn('action_0');
    };
    Tween.to(this.view.box_people, { scaleX: 1, scaleY: 1 }, 1000, { done });
  }

  /** Moves the hero aside to make room for a panel. */
  private peopleMoveLeft(left: boolean): void {
    Tween.to(this.view.box_people, { centerX: left ? -300 : 0 }, 200, { replace: true });
  }

  /** Removes the hero. His files stay in the memory, since the player will return soon. */
  clear(): void {
    const { box_people } = this.view;
    this.lineOver();
    clock.clearAll(this);
    Tween.clearAll(box_people);
    Object.assign(box_people, { centerX: 0, scale: 1 });
    this.waiting?.removeSelf();
    this.waiting = undefined;
    this.figure?.destroy();
  }
}
