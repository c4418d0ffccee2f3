import { CommonParams } from '../../core/CommonParams';
import { EventManager } from '../../core/EventManager';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import { HelpID } from '../../core/ids/HelpID';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { LanguageUtil } from '../../core/tables/LanguageUtil';
import { LayerOrder } from '../../core/ids/LayerOrder';
import { LogUtil } from '../../core/util/LogUtil';
import { undisturbed } from '../../core/undisturbed';
import { session } from '../../core/session';
import { clock } from '../../engine/Clock';
import { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { storage } from '../../engine/Storage';
import { Tween } from '../../engine/Tween';
import { isOpening } from '../../core/screens/openForm';
import { NetDao } from '../../net/NetDao';
import { animateTap } from './animateTap';
import { GuideConfig, nameOf, type GuideStep, type StepName } from './GuideConfig';
import { around, frameOf, holeOf, MARGIN, overlap, touchable, turnOf, type Place } from './HelpRules';
import { helpUI } from '../ui/helpUI';

/** The state of a guide in the device's storage. */
const RUNNING = '1';
const ENDED = '0';
const keyOf = (helpId: number): string => `${CommonParams.userInfo.userId}Help${helpId}`;

/** Frames to wait until a screen opened by the same tap is laid out. */
const LAYOUT_FRAMES = 5;
/** Milliseconds without taps after each step. */
const NO_TAPS_TIME = 500;
const showSkipTime = 3000;
/** Distance of the skip button from the top of the stage. */
const SKIP_TOP = 50;

const UNPINNED = { left: NaN, right: NaN, top: NaN, centerX: NaN, centerY: NaN };

/** Guides on the pages of the in-game phone, which is held upright. The skip button is turned like these pages. */
const upright: readonly number[] = [HelpID.phone_waiting, HelpID.phone_launcher];

/**
 * The guide for new players. It dims everything except one control and points a finger at it. The player uses the control itself, and its
 * screen then calls `nextStep`. `GuideConfig` contains the steps.
 */
export class Help extends helpUI {
  static get Instance(): Help {
    return (Help.mInstance ??= new Help());
  }
  private static mInstance?: Help;

  /** Starts a guide that the player has not seen yet. The server notes the guide at once, so that it doesn't start again after a login. */
  static queryHelpFinish(helpId: number): void {
    if (GameUtil.checkHelpFinish(helpId)) return;
    storage.set(keyOf(helpId), RUNNING);
    CommonParams.helpId = helpId;
    Help.Instance.showGuide();
    save(helpId);
  }

  /**
   * Starts a guide that the player has not seen yet, but waits until `isFree` says that nothing lies over its first control. The wait ends when
   * the screen of that control closes.
   */
  static queryWhenFree(helpId: number, screen: Node, isFree: () => boolean): void {
    if (GameUtil.checkHelpFinish(helpId)) return;
    if (isFree()) Help.queryHelpFinish(helpId);
    else clock.frameOnce(LAYOUT_FRAMES, screen, Help.queryWhenFree, helpId, screen, isFree);
  }

  static finishHelp(helpId: number): void {
    if (GameUtil.checkHelpFinish(helpId)) return;
    GameUtil.updateHelpFinish(helpId);
    save(helpId);
  }

  private readonly panels = [this.img_1, this.img_2, this.img_3, this.img_4];
  private readonly blockers = [this.lbl_1, this.lbl_2, this.lbl_3, this.lbl_4];
  /** The last layout as a text, to skip frames in which nothing has moved. */
  private lastLayout = '';

  constructor() {
    super('Help');
    this.zOrder = LayerOrder.HELP;
    undisturbed(this);
    this.lbl_click.on('click', this, () => this.nextStep(CommonParams.helpId));
    this.img_skip.on('click', this, this.endHelp);
    this.img_skip_rotation.on('click', this, this.endHelp);
  }

  /** The number of the current step of the running guide, from 1; 0 before the first one. */
  get guideStep(): number {
    return CommonParams.guideStep;
  }
  set guideStep(step: number) {
    CommonParams.guideStep = step;
  }

  private get step(): GuideStep | undefined {
    return GuideConfig.guideSteps[CommonParams.helpId]?.[this.guideStep - 1];
  }

  /** Whether the guide is at one of these steps. */
  isAt(helpId: number, ...steps: readonly StepName[]): boolean {
    const { step } = this;
    return helpId === CommonParams.helpId && step !== undefined && (steps as readonly string[]).includes(nameOf(step));
  }

  /**
   * Continues a guide when the player has done what the step asks for. Screens call it without knowing which guide runs. `doing` names the
   * step, in case the player can do the same in another step of the guide.
   */
  nextStep(helpId: number, doing?: StepName): void {
    const isRunning = (storage.get(keyOf(helpId)) ?? RUNNING) === RUNNING;
    if (helpId !== CommonParams.helpId || !isRunning || !this.displayed || (doing && !this.isAt(helpId, doing))) return;
    this.clearStep();
    const step = GuideConfig.guideSteps[helpId]?.[this.guideStep];
    if (!step) return this.endHelp();
    stage.addChild(this); // above screens that were opened since
    this.visible = true; // a hidden guide would let taps through
    this.blockTaps();
    clock.once(showSkipTime, this, this.showSkip);
    clock.frameOnce(LAYOUT_FRAMES, this, this.showStep, step, this.guideStep + 1);
  }

  /** Jumps to a step when the player has already done those before it. */
  skipTo(helpId: number, step: StepName): void {
    this.guideStep = GuideConfig.guideSteps[helpId]!.findIndex(each => nameOf(each) === step);
    this.nextStep(helpId);
  }

  /** Ends a step that gives a reward. Called when the player closes the pop-up that shows the reward. */
  rewardClosed({ name }: Node): void {
    if (this.step?.rewardBox === name) this.nextStep(CommonParams.helpId);
  }

  /** Hides the guide, which would darken a pop-up or a loading screen. The next step shows the guide again. */
  hide(): void {
    if (this.displayed) this.visible = false;
  }

  endHelp(): void {
    const { helpId } = CommonParams;
    Help.finishHelp(helpId);
    storage.set(keyOf(helpId), ENDED);
    this.removeSelf();
    EventManager.SendEvent(EventName.SHOW_PHONE_NOTIFY);
  }

  /** Features and calls wait until no guide is running. So it also ends when the stage is cleared, as after an expired login. */
  protected override clearData(): void {
    super.clearData();
    this.clearStep();
    CommonParams.helpId = -1;
    this.guideStep = 0;
  }

  private showGuide(): void {
    this.guideStep = 0;
    stage.addChild(this);
    // The notice of a call that the player has not answered may lie over a control of the guide.
    if (CommonParams.helpId !== HelpID.phone_notify) EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
    this.nextStep(CommonParams.helpId);
  }

  private clearStep(): void {
    const { panels, img_choose_frame, img_mouse, img_tips, img_skip, img_skip_rotation, sp_mouse_mask } = this;
    for (const part of [...panels, img_choose_frame, img_mouse, img_tips, img_skip, img_skip_rotation, sp_mouse_mask]) part.visible = false;
    this.alpha = 1;
    clock.clearAll(this);
    clock.clearAll(img_mouse);
    Tween.clearAll(img_mouse);
    img_tips.skin = '';
  }

  /** Keeps all taps away for a moment, so that a double tap doesn't reach the next screen. */
  private blockTaps(): void {
    this.sp_mouse_mask.visible = true;
    clock.once(NO_TAPS_TIME, this, this.allowTaps);
  }

  private allowTaps(): void {
    this.sp_mouse_mask.visible = false;
  }

  private showSkip(): void {
    const button = upright.includes(CommonParams.helpId) ? this.img_skip_rotation : this.img_skip;
    button.visible = true;
    this.img_skip.rotation = CommonParams.inPhone ? -90 : 0; // the turned button lies where the phone's pages have their own buttons
  }

  private showStep(step: GuideStep, count: number): void {
    if (isOpening()) {
      this.blockTaps();
      return clock.frameOnce(LAYOUT_FRAMES, this, this.showStep, step, count);
    }
    const target = targetOf(step);
    if (!target) return this.endHelp();
    const { img_choose_frame, img_mouse, img_tips, lbl_click } = this;
    img_choose_frame.skin = `commonUI/help_type_${step.maskType ?? 0}.png`;
    img_choose_frame.sizeGrid = step.maskType ? '' : '49,49,49,49';
    img_tips.skin = hasTitle(step) ? titleOf(CommonParams.helpId, count) : '';
    placeTitle(img_tips, step);
    lbl_click.visible = step.showLabel ?? false;
    for (const part of [img_choose_frame, img_mouse, img_tips]) part.visible = true;
    this.visible = true;
    this.lastLayout = '';
    this.follow(target);
    clock.frameLoop(1, this, this.follow, target);
    this.pulse();
    this.guideStep = count;
  }

  /** Moves the frame with its control, which may still be animated or move when the window is resized. */
  private follow(target: Node): void {
    const isClosed = this.lastLayout !== '' && !target.displayed; // with its screen, and the next step follows
    this.alpha = isClosed && isOpening() ? 0 : 1; // while the next screen loads, the finger would point at an empty place
    if (isClosed) return;
    const { width, height, pivotX, pivotY } = target;
    const { x, y } = target.parent?.localToGlobal(target) ?? target;
    const frame = frameOf({ x, y, width, height, pivotX, pivotY, rotation: turnOf(target) });
    const places = [...Object.values(frame), stage.width].join();
    if (places === this.lastLayout) return;
    this.lastLayout = places;

    const hole = holeOf(Object.assign(this.img_choose_frame, frame));
    setAreas(this.panels, around(hole, stage));
    setAreas(this.blockers, around(touchable(hole), stage));
    this.img_mouse.pos(hole.x + hole.width / 2, hole.y + hole.height / 2);
    const { img_skip } = this;
    img_skip.top = SKIP_TOP;
    if (overlap(hole, { x: img_skip.x - img_skip.pivotX, y: SKIP_TOP, width: img_skip.width, height: img_skip.height }))
      img_skip.top = hole.y + hole.height + MARGIN; // so that a tap on the control can't hit the skip button
  }

  /** Animates the finger: two taps, then a pause. */
  private pulse(): void {
    const { img_mouse } = this;
    animateTap(img_mouse, () => animateTap(img_mouse, () => clock.once(3000, img_mouse, () => this.pulse())));
  }
}

function save(helpId: number): void {
  NetDao.help_saveUserHelpRecord({ helpId }, { success: answer => LogUtil.trace('help/saveUserHelpRecord', helpId, answer) });
}

function targetOf({ layerName, controlName }: GuideStep): Node | undefined {
  const screen = stage.child(layerName, true);
  const control = (screen as unknown as Record<string, unknown> | undefined)?.[controlName];
  if (control instanceof Node) return control;
  LogUtil.error(screen ? `step.controlName = ${controlName}  is not found` : `step.layerName = ${layerName}  is not found`);
  return undefined;
}

const hasTitle = (step: GuideStep): boolean => Object.keys(step).some(field => field.startsWith('tip'));

/** The picture of a step's title: from the table of pictures, or the default path. */
function titleOf(helpId: number, count: number): string {
  const id = `yindao_title_${helpId}_${count}`;
  const path = ImageQuery.QueryImage(id, false);
  return path === id ? `res/image/${LanguageUtil.getLan()}/help/${helpId}/title_${count}.png` : path;
}

/** Places the title with layout properties, so that it stays aligned when its picture is loaded and when the window is resized. */
function placeTitle(title: Node, step: GuideStep): void {
  const { tipX = 0, tipY = 0, tipLeft = NaN, tipRight = NaN, tipTop = NaN, tipCenterX = NaN, tipCenterY = NaN } = step;
  Object.assign(title, UNPINNED, { x: tipX, y: tipY });
  Object.assign(title, { left: tipLeft, right: tipRight, top: tipTop, centerX: tipCenterX, centerY: tipCenterY });
}

function setAreas(nodes: readonly Node[], places: readonly Place[]): void {
  for (const [i, node] of nodes.entries()) {
    const place = places[i]!;
    node.visible = place.width > 0 && place.height > 0; // there is no area beside a control that reaches the edge of the stage
    if (node.visible) Object.assign(node, place);
  }
}

session.onLogout(() => {
  if (Help.Instance.displayed) Help.Instance.endHelp();
});
