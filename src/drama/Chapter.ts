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
import type { Department } from './Department';
import { Dialogue } from './Dialogue';
import { Holds } from './Holds';
import { HandsOn } from './HandsOn';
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

/** So many routing steps in a row lead in a circle. */
const MOST_ROUTES = 100;

/**
 * Plays one drama: a section of the main story or of a hero's branch, the story of a card or of a date.
 *
 * It walks from step to step and decides nothing else: each department below shows its part of a step, holds the story while that has
 * to be seen (`holds`), and tidies up after itself (`clear`). What is true of a step is settled before it is shown, so that she may
 * skip, replay or leave at any moment.
 */
export class Chapter extends chapterUI {
  static get Instance(): Chapter {
    return (Chapter.mInstance ??= new Chapter());
  }
  private static mInstance?: Chapter;

  // The drama
  /** The one that was started. */
  m_dramaID = '';
  /** The one whose branches play. */
  dramaIndex = '';
  /** The branch that plays, and where in it the next step is. */
  jsonScripts: readonly DramaItem[] | undefined = undefined;
  dialogIndex = 0;
  /** The step that plays: a copy, with the names filled in. */
  item: DramaItem | undefined = undefined;
  /** Every step on her way here, also those that she has skipped. */
  way: DramaItem[] = [];
  /** How the dialogue looks: 1 night, 2 paper. */
  m_nPoltTime = 1;
  /** Afterwards she wants to be in her room. */
  showMainRoom = false;
  ended: Ended = () => {};
  names: Names = { catName: '', nickName: '' };
  /** The answer that may turn out to be fatal. */
  m_choiceDramaIndex = '';

  /** Who does what. Another kind of story may bring some of its own. */
  protected get crew() {
    return { Dialogue, ScenePicture, StepSounds, StepWeather, StepActions, Choices, BranchRules, AutoPlay, SectionEnd };
  }
  readonly holds = new Holds();
  readonly dialogue = new this.crew.Dialogue(this);
  readonly roles = new Roles(this);
  readonly scene = new this.crew.ScenePicture(this);
  readonly atmosphere = new Atmosphere(this);
  readonly layers = new SceneLayers(this);
  readonly sounds = new this.crew.StepSounds(this);
  readonly weather = new this.crew.StepWeather(this);
  readonly actions = new this.crew.StepActions(this);
  readonly boards = new StoryBoards(this);
  readonly hands = new HandsOn(this);
  readonly choices = new this.crew.Choices(this);
  readonly rules = new this.crew.BranchRules(this);
  readonly others = new OtherDramas(this);
  readonly auto = new this.crew.AutoPlay(this);
  readonly skip = new Skip(this);
  readonly review = new Review(this);
  readonly ending = new this.crew.SectionEnd(this);
  readonly departments: readonly Department[] = [
    this.dialogue,
    this.roles,
    this.scene,
    this.atmosphere,
    this.layers,
    this.sounds,
    this.weather,
    this.actions,
    this.boards,
    this.hands,
    this.choices,
    this.rules,
    this.others,
    this.auto,
    this.skip,
    this.review,
    this.ending,
  ];
  private routes = 0;

  constructor(name = 'Chapter') {
    super(name);
    cover(this.box_scenebg, this.box_frame_particle, this.box_story_board, ...this.layers.boxes);
    undisturbed(this, { story: () => this.m_dramaID });
    ownMusic(this, SoundManager.stopMusic);
    this.content.on('click', this, this.tapped);
    this.btn_auto_0.on('click', this.auto, this.auto.autoHandle);
    this.jumpBtn.on('click', this.skip, this.skip.jumpHandle);
    this.recordBtn.on('click', this.review, this.review.showReviewWindow);
    this.returnBtn.on('click', this.ending, this.ending.returnHandler);
  }

  /** Something must be seen to its end, and she can't leave meanwhile. */
  get m_nPlayAction(): boolean {
    return this.holds.has('action');
  }
  get m_bPlayAnim(): boolean {
    return this.holds.has('anim');
  }

  // Coming and going

  /** Unless somebody says what follows, it is a section of the main story or of a branch, and the server hears how far she is. */
  init(dramaId: string, style: number, showMainRoom: boolean, ended: Ended = last => markReadDrama(last, showMainRoom)): void {
    this.removeSelf(); // whatever drama may still be open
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
    for (const department of this.departments) department.begin();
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

  /** The stage is swept for the next drama. */
  protected override clearData(): void {
    super.clearData();
    clock.clearAll(this);
    this.holds.clear();
    for (const department of this.departments) department.clear();
    this.item = this.jsonScripts = undefined;
    this.way = [];
    this.m_choiceDramaIndex = '';
    CommonParams.chooseArray = [];
  }

  /** The figures of this drama leave the memory, and after them all files that came with it. */
  protected override clearRes(): void {
    if (this.m_dramaID) DramaQuery.Instance.GetSpineResList(this.m_dramaID).forEach(UIUtil.clearTemplet);
    super.clearRes();
  }

  // From step to step

  /** Plays the step that comes next, or ends the drama. */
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

  /** Another drama takes over: its first step is shown, whatever else it says. */
  private playDrama(id: string): void {
    this.others.bring(id, () => {
      this.dramaIndex = id;
      this.dialogIndex = 0;
      this.jsonScripts = DramaQuery.Instance.GetDramaData(id);
      const [first] = this.jsonScripts;
      if (!first) return this.playStory();
      this.item = copyOf(first);
      this.way.push(first);
      this.present();
    });
  }

  /** The step has only led on to another branch. */
  route(): void {
    if (++this.routes < MOST_ROUTES) return this.playStory();
    this.jsonScripts = undefined;
    LogUtil.error(`${this.dramaIndex}: the steps lead in a circle, so the story ends here`);
  }

  protected present(): void {
    this.showScreen();
    if (this.jumpBtn.alpha === 0) TweentoManager.play(this.jumpBtn, 'alpha_1');
  }

  /** Questions, memories, names. */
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
    const next = this.dialogIndex + 1; // a line that types below the memory counts too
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

  /** From the first step of another branch of this drama. One that does not exist leaves her where she is, and she can leave. */
  playBranch(name: string): void {
    this.takeBranch(name);
    this.auto.resume();
    this.leaveLine();
    this.playStory();
  }

  /** Whatever of the present line still types, waits or shows must not reach into the next step. */
  leaveLine(): void {
    clock.clear(this, this.goOn);
    this.dialogue.stopTyping();
    this.dialogue.destoryDialogInfo();
  }

  /** The same without playing it yet. */
  takeBranch(name: string): void {
    this.jsonScripts = DramaQuery.Instance.GetDramaDatas(this.dramaIndex)?.[name];
    this.dialogIndex = 0;
    if (!this.jsonScripts) LogUtil.error(`${this.dramaIndex} has no branch "${name}"`);
  }

  /** Shows everything that the step has. */
  showScreen(): void {
    const { item, scene } = this;
    if (!item) return;
    this.routes = 0;
    if (item.roleID === undefined) delete item.dialogText; // nobody says it, not even the narrator
    CommonParams.m_bShowDialog = false;
    this.ending.uncover(item);
    if (scene.isNew(item.scenePic)) scene.change();
    else {
      this.playLine(); // it places the people, with whom something may happen
      this.playScene();
    }
    this.roles.clearRoleImg();
    this.sounds.playMusic();
    this.weather.playWeather();
  }

  /** What begins as soon as the picture of the step is there. Some transitions leave the layers over it as they are. */
  playScene({ withLayers = true } = {}): void {
    const letGo = this.holds.take('anim'); // what is over at once leads on when the rest has begun, too
    this.hands.playInterAcitve();
    this.actions.playAction();
    this.atmosphere.showParticleInScreen();
    if (withLayers) {
      this.layers.showLayers();
      this.boards.playStoryBoardEx();
    }
    letGo();
  }

  /** What is said in it. */
  playLine(): void {
    this.showDialog();
    this.sounds.showSounds();
  }

  /** The scene is there, and somebody speaks in it. A step that asks for nothing goes on when all that it has begun is over. */
  showDialog(): void {
    const { item } = this;
    if (!item) return;
    CommonParams.m_bShowDialog = true;
    this.dialogue.showDialog();
    if (item.roleID !== undefined) this.review.recordReview(item);
    // Later: the rest of the step is still to begin.
    if (item.dialogText === undefined && item.isChoiceDialog === undefined && item.hd_active === undefined)
      clock.callLater(this, this.goOn);
  }

  // Leading on

  /** Whether a tap, a timer or the skip may lead on now. */
  checkeCanHandle(): boolean {
    return this.dialogue.isDialogCanTouch && this.item?.dialogText !== undefined && this.isFree;
  }

  private get isFree(): boolean {
    return CommonParams.m_bShowDialog && !this.m_nPlayAction && !this.m_bPlayAnim;
  }

  /** Brings the whole line when it still types, and leaves the step otherwise. */
  showNext(): void {
    if (!this.item || !this.checkeCanHandle()) return;
    if (this.dialogue.isTyping && !this.skip.isPending) this.dialogue.hurry();
    else this.leaveStep();
  }

  /** The same as soon as nothing holds the story any more: for effects that are over, and for auto-play. A tap takes its place. */
  goOn(): void {
    clock.clear(this, this.goOn);
    if (!this.item || (this.isWordless && this.item.isChoiceDialog !== undefined)) return;
    if (!(this.isWordless ? this.isFree : this.checkeCanHandle())) return clock.frameLoop(1, this, this.goOn);
    if (!this.isWordless) return this.showNext();
    this.dialogIndex++;
    this.leaveStep();
  }

  /** Nothing leads on by itself any more. From a step without words nothing else can. */
  stayHere(): void {
    if (!this.isWordless) clock.clear(this, this.goOn);
  }

  private get isWordless(): boolean {
    return this.item !== undefined && this.item.dialogText === undefined;
  }

  protected tapped(): void {
    this.stayHere();
    this.auto.tapped();
    this.showNext();
  }

  leaveStep(): void {
    clock.clear(this, this.goOn);
    this.skip.isPending = false;
    this.auto.resume();
    this.dialogue.destoryDialogInfo();
    if (isOn(this.item?.dialogFrameEndAnim) || this.isAtEnd) this.clearDialog();
    else this.playStory();
  }

  /** The branch has no further step. One that does not exist has no end either. */
  get isAtEnd(): boolean {
    return this.jsonScripts !== undefined && this.dialogIndex >= this.jsonScripts.length;
  }

  /** Closes the dialogue. Then the story goes on, or the scene ends. */
  clearDialog(): void {
    const { item } = this;
    if (isOn(item?.stopMusic)) SoundManager.musicVolumeFadeOut(SoundManager.stopMusic);
    this.dialogue.close(() => {
      if (isOn(item?.sceneEndAnim) || this.isAtEnd) this.ending.endScene();
      else this.playStory();
    });
  }
}
