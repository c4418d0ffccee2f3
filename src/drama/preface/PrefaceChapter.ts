import { CommonParams } from '../../core/CommonParams';
import { copyOf, isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { PROLOGUE } from '../../core/dramas/PlotId';
import { EventManager } from '../../core/EventManager';
import { FormID } from '../../core/ids/FormID';
import { cover } from '../../core/screens/cover';
import { UIUtil } from '../../core/screens/UIUtil';
import { SoundManager } from '../../core/sound/SoundManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { LogUtil } from '../../core/util/LogUtil';
import { storage } from '../../engine/Storage';
import { NewNameUI } from '../../windows/NewNameUI';
import { Set_name } from '../../windows/Set_name';
import { namesOfPlayer } from '../names';
import { Hub } from './Hub';
import { Intro } from './Intro';
import { Letterbox } from './Letterbox';
import { PrefaceActions } from './PrefaceActions';
import { PrefaceDialogue } from './PrefaceDialogue';
import { PrefaceEnd } from './PrefaceEnd';
import { PrefaceFiles } from './PrefaceFiles';
import type { PrefaceItem } from './PrefaceItem';
import { PrefaceAutoPlay } from './PrefaceAutoPlay';
import { PrefaceQuestions } from './PrefaceQuestions';
import { PrefaceRoutes } from './PrefaceRoutes';
import { PrefaceScene } from './PrefaceScene';
import { PrefaceSounds } from './PrefaceSounds';
import { PrefaceWeather } from './PrefaceWeather';
import { prefaceChapterUI } from './ui/prefaceChapterUI';

const FIRST = 'preface_drama_0_1';

/** Key under which earlier versions have stored the visits on the device. */
const visitsKey = (): string => `saveNode${CommonParams.userInfo.userId}`;

/**
 * Plays the prologue: many small scripts, and between them a room in which the player chooses what to remember next. New players must play
 * it to the end, others can leave. Each run creates a new instance.
 */
export class PrefaceChapter extends prefaceChapterUI {
  static get Instance(): PrefaceChapter {
    return (PrefaceChapter.mInstance ??= new PrefaceChapter());
  }
  private static mInstance: PrefaceChapter | undefined = undefined;

  /** The id under which the server knows the prologue. */
  m_sPrefaceName = '';
  declare item: PrefaceItem | undefined;

  declare readonly scene: PrefaceScene;
  declare readonly actions: PrefaceActions;

  readonly hub = new Hub(this);
  readonly letterbox = new Letterbox(this);
  private readonly intro = new Intro(this);

  protected override get partClasses() {
    return {
      ...super.partClasses,
      Dialogue: PrefaceDialogue,
      ScenePicture: PrefaceScene,
      StepSounds: PrefaceSounds,
      StepWeather: PrefaceWeather,
      StepActions: PrefaceActions,
      Choices: PrefaceQuestions,
      BranchRules: PrefaceRoutes,
      AutoPlay: PrefaceAutoPlay,
      SectionEnd: PrefaceEnd,
    };
  }

  constructor() {
    super('PrefaceChapter');
    const { main, dialogBg, box_scenebg, returnBtn } = this;
    cover(this.box_moving, this.box_intro_scene, this.img_help_tips);
    box_scenebg.mouseEnabled = undefined; // the room inside takes taps
    box_scenebg.addChild(this.panel_lsj);
    main.addChildAt(this.box_moving, main.indexOf(dialogBg));
    for (const part of [this.box_caption, this.box_black_mask]) main.addChildAt(part, main.indexOf(dialogBg) + 1);
    for (const part of [this.btn_auto_0, this.jumpBtn, this.recordBtn, this.lbl_menu_click, this.box_menu.childAt(0)!])
      part.visible = false;
    Object.assign(returnBtn, { x: 88, y: 30, hitArea: [-56, 0, 306, 101] });
    this.atmosphere.startsLate = false;
  }

  /** Whether the player has finished the prologue before. */
  get isReplay(): boolean {
    return !['', PROLOGUE].includes(CommonParams.userInfo.plotId);
  }

  override init(name: string): void {
    UIUtil.StageAddChild(this);
    this.m_sPrefaceName = name;
    this.dramaIndex = FIRST;
    CommonParams.saveNodeStr = storage.get(visitsKey()) || CommonParams.saveNodeStr;
    SoundManager.stopAll();
    this.initChapter();
    this.readNames();
    this.hub.initLsj();
    this.load(PrefaceFiles.getSoundsBuyDrama(FIRST)); // before all others, as she hears them right after the intro
    this.load(PrefaceFiles.getAllFiles(), { ahead: true, packed: true });
    this.returnBtn.visible = this.isReplay;
    this.enterForm();
    EventManager.InitForm(FormID.PREFACE_CHAPTER);
    const begin = (): void => this.playFile(FIRST);
    if (this.isReplay) begin();
    else this.intro.playAnimation(begin);
  }

  protected override clearData(): void {
    this.hub.clear();
    this.intro.clear();
    this.letterbox.clear();
    for (const box of [NewNameUI.Instance, Set_name.Instance]) box.removeSelf();
    super.clearData();
    SoundManager.stopAll();
    SoundManager.setMusicVolume(CommonParams.setMaxMusicVolume);
    CommonParams.saveNodeStr = '';
    storage.set(visitsKey(), '');
    PrefaceChapter.mInstance = undefined;
  }

  protected override clearRes(): void {
    PrefaceFiles.unloadRes(this.m_sPrefaceName);
    super.clearRes();
  }

  // Playing scripts

  /** The steps of a script. A missing one ends the prologue, so that the player is not stuck. */
  getDramaData(name: string, branch = 'drama'): readonly DramaItem[] {
    const steps = PrefaceFiles.getDrama(name)?.[branch];
    if (!steps) LogUtil.error(`${name} has no branch "${branch}", so the prologue ends there`);
    return steps ?? [];
  }

  playFile(name: string, branch?: string): void {
    this.dramaIndex = name;
    this.playSteps(this.getDramaData(name, branch));
  }

  /** Plays steps from the first one. */
  playSteps(steps: readonly DramaItem[] | undefined): void {
    this.leaveLine();
    this.dialogBg.alpha = 0;
    this.jsonScripts = steps;
    this.dialogIndex = 0;
    this.route();
  }

  override playStory(): void {
    const { jsonScripts } = this;
    if (!jsonScripts || !this.displayed) return;
    const step: PrefaceItem | undefined = jsonScripts[this.dialogIndex];
    if (!step) return this.ending.closeLayer();
    const item = (this.item = copyOf(step) as PrefaceItem);
    if (item.saveNode) this.hub.note(item.saveNode);
    this.sounds.stopVoice();
    this.dialogue.isDialogCanTouch = false; // until the line of this step shows
    if (item.isChoiceDialog !== undefined) this.choices.ask(item);
    else if (this.rules.follow(item)) return;
    else this.present();
    this.hub.checkGoodsShow();
    if (item.dragLsj) this.hub.open(item.dragLsj === 2);
  }

  /** While the player looks around in the room, only tapping a thing continues the story. */
  override checkeCanHandle(): boolean {
    return !this.hub.m_bCanDragLsj && super.checkeCanHandle();
  }

  /** Taps don't speed up steps with `autoPlay`. */
  protected override tapped(): void {
    if (!isOn(this.item?.autoPlay)) super.tapped();
  }

  override clearDialog(): void {
    this.sounds.clearSoundEx();
    super.clearDialog();
  }

  // Names

  /** Reads the names. The heroine's lines show "me" as the speaker. */
  readNames(): void {
    const { catName, nickName } = namesOfPlayer('me');
    this.names = { catName, nickName: StringUtil.UtilText('me'), fullName: nickName };
  }

  /** Continues with the next step. Late calls are ignored after the player has left. */
  goPast(): void {
    if (!this.displayed) return;
    this.readNames();
    this.passStep();
  }
}
