import { CommonParams } from '../core/CommonParams';
import { ChoiceKind, copyOf, isOn, type DramaItem, type Ended } from '../core/dramas/DramaItem';
import { DramaQuery } from '../core/dramas/DramaQuery';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { cover } from '../core/screens/cover';
import { TweentoManager } from '../core/screens/TweentoManager';
import { UIUtil } from '../core/screens/UIUtil';
import { ownMusic } from '../core/sound/ownMusic';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { undisturbed } from '../core/undisturbed';
import { LogUtil } from '../core/util/LogUtil';
import { clock } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import { Set_name } from '../windows/Set_name';
import { Atmosphere } from './Atmosphere';
import { AutoPlay } from './AutoPlay';
import { BranchRules } from './choices/BranchRules';
import { Choices } from './choices/Choices';
import type { DramaPart } from './DramaPart';
import { Dialogue } from './Dialogue';
import { StoryLocks } from './StoryLocks';
import { InteractiveScenes } from './InteractiveScenes';
import { isNameless, namesOfPlayer, type Names } from './names';
import { OtherDramas } from './OtherDramas';
import { Review } from './Review';
import { Roles } from './Roles';
import { SceneLayers } from './SceneLayers';
import { ScenePicture } from './ScenePicture';
import { markReadDrama } from './ending/markRead';
import { SectionEnd } from './ending/SectionEnd';
import { Skip } from './Skip';
import { StepActions } from './StepActions';
import { StepSounds } from './StepSounds';
import { StoryBoards } from './boards/StoryBoards';
import { StepWeather } from './weather/StepWeather';
import { chapterUI } from './ui/chapterUI';

/** The largest number of routing steps in a row. With more, the story runs in an endless loop. */
const MOST_ROUTES = 100;

/**
 * Plays one drama: a section of the main story or of a hero's story, the story of a card or of a date.
 *
 * The chapter only goes from step to step. Its parts, listed below, show a step, lock the story until their effect has ended (`locks`) and
 * clean up behind themselves (`clear`). Each of them first sets the resulting state and then plays the effect, so the player can skip,
 * replay or leave at any moment.
 */
export class Chapter extends chapterUI {
  static get Instance(): Chapter {
    return (Chapter.mInstance ??= new Chapter());
  }
  private static mInstance?: Chapter;

  // The running drama
  /** The drama that was started. */
  m_dramaID = '';
  /** The drama whose branches are played. Steps can lead into another drama. */
  dramaIndex = '';
  /** The current branch, and the index of its next step. */
  jsonScripts: readonly DramaItem[] | undefined = undefined;
  dialogIndex = 0;
  /** The current step: a copy, with the names filled in. */
  item: DramaItem | undefined = undefined;
  /** All steps up to the current one, skipped ones included. */
  way: DramaItem[] = [];
  /** Style of the dialogue: 1 night, 2 paper. */
  m_nPoltTime = 1;
  /** Whether the main room opens after the drama. */
  showMainRoom = false;
  ended: Ended = () => {};
  names: Names = { catName: '', nickName: '' };
  /** The answer that may lead to a dead end. */
  m_choiceDramaIndex = '';

  /** The classes of the parts. The prologue replaces some of them. */
  protected get partClasses() {
    return { Dialogue, ScenePicture, StepSounds, StepWeather, StepActions, Choices, BranchRules, AutoPlay, SectionEnd };
  }
  readonly locks = new StoryLocks();
  readonly dialogue = new this.partClasses.Dialogue(this);
  readonly roles = new Roles(this);
  readonly scene = new this.partClasses.ScenePicture(this);
  readonly atmosphere = new Atmosphere(this);
  readonly layers = new SceneLayers(this);
  readonly sounds = new this.partClasses.StepSounds(this);
  readonly weather = new this.partClasses.StepWeather(this);
  readonly actions = new this.partClasses.StepActions(this);
  readonly boards = new StoryBoards(this);
  readonly interactive = new InteractiveScenes(this);
  readonly choices = new this.partClasses.Choices(this);
  readonly rules = new this.partClasses.BranchRules(this);
  readonly others = new OtherDramas(this);
  readonly auto = new this.partClasses.AutoPlay(this);
  readonly skip = new Skip(this);
  readonly review = new Review(this);
  readonly ending = new this.partClasses.SectionEnd(this);
  readonly parts: readonly DramaPart[] = [
    this.dialogue,
    this.roles,
    this.scene,
    this.atmosphere,
    this.layers,
    this.sounds,
    this.weather,
    this.actions,
    this.boards,
    this.interactive,
    this.choices,
    this.rules,
    this.others,
    this.auto,
    this.skip,
    this.review,
    this.ending,
  ];
  private routes = 0;
  /** Whether the line was still being typed when the player pressed the scene. */
  private wasTyping = false;

  constructor(name = 'Chapter') {
    super(name);
    cover(this.box_scenebg, this.box_frame_particle, this.box_story_board, ...this.layers.boxes);
    undisturbed(this, { story: () => this.m_dramaID });
    ownMusic(this, SoundManager.stopMusic, { isStory: true });
    this.content.on('down', this, () => (this.wasTyping = this.dialogue.isTyping));
    this.content.on('click', this, this.tapped);
    this.btn_auto_0.on('click', this.auto, this.auto.autoHandle);
    this.jumpBtn.on('click', this.skip, this.skip.jumpHandle);
    this.recordBtn.on('click', this.review, this.review.showReviewWindow);
    this.returnBtn.on('click', this.ending, this.ending.returnHandler);
  }

  /** Whether an effect runs during which the player can't leave. */
  get m_nPlayAction(): boolean {
    return this.locks.has('action');
  }
  get m_bPlayAnim(): boolean {
    return this.locks.has('anim');
  }

  // Opening and closing

  /** Starts a drama. By default a section of the main story or of a hero's story, whose end is reported to the server. */
  init(dramaId: string, style: number, showMainRoom: boolean, ended: Ended = last => markReadDrama(last, showMainRoom)): void {
    this.removeSelf(); // a drama that is still open
    UIUtil.StageAddChild(this);
    this.m_dramaID = this.dramaIndex = dramaId;
    CommonParams.smallChapterRead = GameUtil.getOldOpenChapterID(dramaId);
    this.m_nPoltTime = style;
    this.showMainRoom = showMainRoom;
    this.ended = ended;
    this.jsonScripts = DramaQuery.Instance.GetDramaData(dramaId);
    this.initChapter();
    this.enterForm();
    EventManager.InitForm(FormID.CHAPTER);
    this.playStory();
  }

  protected initChapter(): void {
    this.dialogIndex = this.routes = 0;
    this.names = namesOfPlayer();
    this.visible = true;
    for (const part of this.parts) part.begin();
    this.main.alpha = 0;
    Tween.to(this.main, { alpha: 1 }, 800, { replace: true });
  }

  protected enterForm(): void {
    EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
  }

  override exitForm(): void {
    this.removeSelf();
    EventManager.SendEvent(EventName.SHOW_PHONE_NOTIFY);
  }

  /** Resets the screen for the next drama. */
  protected override clearData(): void {
    super.clearData();
    clock.clearAll(this);
    this.locks.clear();
    for (const part of this.parts) part.clear();
    this.item = this.jsonScripts = undefined;
    this.way = [];
    this.m_choiceDramaIndex = '';
    CommonParams.chooseArray = [];
  }

  /** Releases the figures of the drama, and then its files. */
  protected override clearRes(): void {
    if (this.m_dramaID) DramaQuery.Instance.GetSpineResList(this.m_dramaID).forEach(UIUtil.clearTemplet);
    super.clearRes();
  }

  // Playing steps

  /** Plays the next step, or ends the drama. */
  playStory(): void {
    const { jsonScripts } = this;
    if (!jsonScripts || !this.displayed) return;
    if (this.scene.isComing) return this.scene.whenThere(() => this.playStory());
    const step = jsonScripts[this.dialogIndex];
    if (!step) return this.ending.closeLayer();
    this.item = copyOf(step);
    this.skip.jumpItemHandle();
    this.way.push(step);
    this.scene.clearEffect(this.item);
    this.sounds.stopVoice();
    this.sounds.clearSoundEx();
    if (this.item.isChoiceDialog !== undefined) this.playSpecial(this.item);
    else if (this.item.nextDramaIndex !== undefined) this.playDrama(this.item.nextDramaIndex);
    else if (this.rules.follow(this.item)) this.route();
    else this.present();
  }

  /** Continues with another drama. The first step is shown like a line, even if it is a question. */
  private playDrama(id: string): void {
    this.others.bring(id, () => {
      this.dramaIndex = id;
      this.dialogIndex = 0;
      this.jsonScripts = DramaQuery.Instance.GetDramaData(id);
      const [first] = this.jsonScripts;
      if (!first) return this.playStory();
      this.item = copyOf(first);
      this.skip.jumpItemHandle();
      this.way.push(first);
      this.sounds.clearSoundEx();
      this.present();
    });
  }

  /** Continues after a step that only leads to another branch. */
  route(): void {
    if (++this.routes < MOST_ROUTES) return this.playStory();
    this.jsonScripts = undefined;
    LogUtil.error(`${this.dramaIndex}: the steps lead in a circle, so the story ends here`);
  }

  protected present(): void {
    this.showScreen();
    if (this.jumpBtn.alpha === 0) TweentoManager.play(this.jumpBtn, 'alpha_1');
  }

  /** Plays a step with a question, a memory or the choice of a name. */
  private playSpecial(item: DramaItem): void {
    switch (item.isChoiceDialog) {
      case ChoiceKind.MEMORY:
        return this.remember();
      case ChoiceKind.NAME_CAT:
        if (this.names.catName !== StringUtil.UtilText('lanka')) return this.passStep();
        return Set_name.Instance.showCatName(() => this.named());
      case ChoiceKind.NAME_PLAYER:
        if (!isNameless()) return this.passStep();
        return Set_name.Instance.showName(() => this.named());
      default:
        return this.choices.ask(item);
    }
  }

  private remember(): void {
    const next = this.dialogIndex + 1; // the line of this step counts as read, even while it is still typing
    this.showScreen();
    this.actions.showMemory(() => {
      this.leaveLine();
      this.dialogIndex = next;
      this.playStory();
    });
  }

  private named(): void {
    this.names = namesOfPlayer();
    this.passStep();
  }

  passStep(): void {
    this.dialogIndex++;
    this.playStory();
  }

  /** Plays another branch of this drama from its first step. If the branch is missing, the story stops and the player can leave. */
  playBranch(name: string): void {
    this.takeBranch(name);
    this.auto.resume();
    this.leaveLine();
    this.playStory();
  }

  /** Stops typing the current line and clears its text, so that nothing of the line reaches into the next step. */
  leaveLine(): void {
    clock.clear(this, this.goOn);
    this.dialogue.stopTyping();
    this.dialogue.destoryDialogInfo();
  }

  /** Switches to a branch without playing it yet. */
  takeBranch(name: string): void {
    this.jsonScripts = DramaQuery.Instance.GetDramaDatas(this.dramaIndex)?.[name];
    this.dialogIndex = 0;
    if (!this.jsonScripts) LogUtil.error(`${this.dramaIndex} has no branch "${name}"`);
  }

  /** Shows the current step. */
  showScreen(): void {
    const { item, scene } = this;
    if (!item) return;
    this.routes = 0;
    if (item.roleID === undefined) delete item.dialogText; // without a speaker there is no line, not even the narrator's
    CommonParams.m_bShowDialog = false;
    this.ending.uncover(item);
    if (scene.isNew(item.scenePic)) scene.change();
    else {
      this.playLine(); // first, as it adds the people on whom the actions work
      this.playScene();
    }
    this.roles.clearRoleImg();
    this.sounds.playMusic();
    this.weather.playWeather();
  }

  /**
   * Starts the interactive scene, the action and the effects of a step, once its background shows. Without `withLayers`, the layers over
   * the scene stay as they are.
   */
  playScene({ withLayers = true } = {}): void {
    const release = this.locks.take('anim'); // an effect that ends at once must not continue the story before the other effects have started
    this.interactive.playInterAcitve();
    this.actions.playAction();
    this.atmosphere.showParticleInScreen();
    if (withLayers) {
      this.layers.showLayers();
      this.boards.playStoryBoardEx();
    }
    release();
  }

  /** Shows the line and plays its sounds. */
  playLine(): void {
    this.showDialog();
    this.sounds.showSounds();
  }

  /** Shows the dialogue of a step, once the background shows. A step that needs no input continues when all its effects have ended. */
  showDialog(): void {
    const { item } = this;
    if (!item) return;
    CommonParams.m_bShowDialog = true;
    this.dialogue.showDialog();
    if (item.roleID !== undefined) this.review.recordReview(item);
    // The story continues only at the end of the frame, as the rest of the step has not started yet.
    if (item.dialogText === undefined && item.isChoiceDialog === undefined && item.hd_active === undefined)
      clock.callLater(this, this.goOn);
  }

  // Going to the next step

  /** Whether a tap, auto-play or the skip button may continue now. */
  checkeCanHandle(): boolean {
    return this.dialogue.isDialogCanTouch && this.item?.dialogText !== undefined && this.isFree;
  }

  private get isFree(): boolean {
    return CommonParams.m_bShowDialog && !this.m_nPlayAction && !this.m_bPlayAnim;
  }

  /** Completes the line if it is still typing, otherwise goes to the next step. */
  showNext(): void {
    if (!this.item || !this.checkeCanHandle()) return;
    if (this.dialogue.isTyping && !this.skip.isPending) this.dialogue.hurry();
    else this.leaveStep();
  }

  /** Continues as soon as nothing locks the story any more; for finished effects and for auto-play. A tap cancels this. */
  goOn(): void {
    clock.clear(this, this.goOn);
    if (!this.item || (this.isWordless && this.item.isChoiceDialog !== undefined)) return;
    if (!(this.isWordless ? this.isFree : this.checkeCanHandle())) return clock.frameLoop(1, this, this.goOn);
    if (!this.isWordless) return this.showNext();
    this.dialogIndex++;
    this.leaveStep();
  }

  /** Cancels the automatic continuation. A step without text keeps it, since a tap can't continue such a step. */
  stayHere(): void {
    if (!this.isWordless) clock.clear(this, this.goOn);
  }

  private get isWordless(): boolean {
    return this.item !== undefined && this.item.dialogText === undefined;
  }

  /** A tap that begins while a line is typed only completes the line, even if the typing ends before the finger is lifted. */
  protected tapped(): void {
    this.stayHere();
    this.auto.tapped();
    if (!this.wasTyping || this.dialogue.isTyping) this.showNext();
  }

  leaveStep(): void {
    clock.clear(this, this.goOn);
    this.skip.isPending = false;
    this.auto.resume();
    this.dialogue.destoryDialogInfo();
    if (isOn(this.item?.dialogFrameEndAnim) || this.isAtEnd) this.clearDialog();
    else this.playStory();
  }

  /** Whether the branch has no further step. False for a missing branch. */
  get isAtEnd(): boolean {
    return this.jsonScripts !== undefined && this.dialogIndex >= this.jsonScripts.length;
  }

  /** Closes the dialogue. Then the story continues, or the scene ends. */
  clearDialog(): void {
    const { item } = this;
    if (isOn(item?.stopMusic)) this.sounds.endMusic();
    this.dialogue.close(() => {
      if (isOn(item?.sceneEndAnim) || this.isAtEnd) this.ending.endScene();
      else this.playStory();
    });
  }
}
