import { CommonParams } from '../../core/CommonParams';
import { GameUtil } from '../../core/GameUtil';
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
import { NetDao } from '../../net/NetDao';
import { beat } from './beat';
import { GuideConfig, nameOf, type GuideStep, type StepName } from './GuideConfig';
import { around, frameOf, holeOf, MARGIN, overlap, touchable, turnOf, type Place } from './HelpRules';
import { helpUI } from '../ui/helpUI';

/** What the device knows of a guide. */
const RUNNING = '1';
const ENDED = '0';
const keyOf = (helpId: number): string => `${CommonParams.userInfo.userId}Help${helpId}`;

/** The frames until a screen that the same tap has opened is laid out. */
const LAYOUT_FRAMES = 5;
/** After each step no taps count for so long, or a double tap would use up the next step too. */
const NO_TAPS_TIME = 500;
const showSkipTime = 3000;
/** Where its button lies in the upper right corner. */
const SKIP_TOP = 50;

const UNPINNED = { left: NaN, right: NaN, top: NaN, centerX: NaN, centerY: NaN };

/** Guides on the phone, which is held upright: their skip button stands in its upper corner. */
const upright: readonly number[] = [HelpID.phone_waiting, HelpID.phone_launcher];

/**
 * Leads a new player through the screens, one control after the other: everything but the control is dimmed, and a finger taps on
 * it. She uses the control itself, and the screen that reacts calls `nextStep`. `GuideConfig` holds the steps.
 */
export class Help extends helpUI {
  static get Instance(): Help {
    return (Help.mInstance ??= new Help());
  }
  private static mInstance?: Help;

  /** Starts a guide unless the player has had it. The server notes it at once: after a new login it does not come back. */
  static queryHelpFinish(helpId: number): void {
    if (GameUtil.checkHelpFinish(helpId)) return;
    storage.set(keyOf(helpId), RUNNING);
    CommonParams.helpId = helpId;
    Help.Instance.showGuide();
    save(helpId);
  }

  static finishHelp(helpId: number): void {
    if (GameUtil.checkHelpFinish(helpId)) return;
    GameUtil.updateHelpFinish(helpId);
    save(helpId);
  }

  private readonly panels = [this.img_1, this.img_2, this.img_3, this.img_4];
  private readonly blockers = [this.lbl_1, this.lbl_2, this.lbl_3, this.lbl_4];
  /** The last layout as a text: when nothing has moved there is nothing to do. */
  private laidOut = '';

  constructor() {
    super('Help');
    this.zOrder = LayerOrder.HELP;
    undisturbed(this);
    this.lbl_click.on('click', this, () => this.nextStep(CommonParams.helpId));
    this.img_skip.on('click', this, this.endHelp);
    this.img_skip_rotation.on('click', this, this.endHelp);
  }

  /** How many steps of the running guide have been shown: that of the step on screen, counted from 1. */
  get guideStep(): number {
    return CommonParams.guideStep;
  }
  set guideStep(step: number) {
    CommonParams.guideStep = step;
  }

  private get step(): GuideStep | undefined {
    return GuideConfig.guideSteps[CommonParams.helpId]?.[this.guideStep - 1];
  }

  /** Whether the guide has come to one of these steps. */
  isAt(helpId: number, ...steps: readonly StepName[]): boolean {
    const { step } = this;
    return helpId === CommonParams.helpId && step !== undefined && (steps as readonly string[]).includes(nameOf(step));
  }

  /**
   * The player has done what the step asked for. Screens call it without asking which guide runs. Where she can do the same in other
   * steps of the guide too, they name the step that it belongs to.
   */
  nextStep(helpId: number, doing?: StepName): void {
    const isRunning = (storage.get(keyOf(helpId)) ?? RUNNING) === RUNNING;
    if (helpId !== CommonParams.helpId || !isRunning || !this.displayed || (doing && !this.isAt(helpId, doing))) return;
    this.clearStep();
    const step = GuideConfig.guideSteps[helpId]?.[this.guideStep];
    if (!step) return this.endHelp();
    stage.addChild(this); // above the screens that were opened since
    this.visible = this.sp_mouse_mask.visible = true; // a hidden one would let the taps through
    clock.once(NO_TAPS_TIME, this, this.takeTaps);
    clock.once(showSkipTime, this, this.showSkip);
    clock.frameOnce(LAYOUT_FRAMES, this, this.showStep, step, this.guideStep + 1);
  }

  /** She has been through the steps before this one already. */
  skipTo(helpId: number, step: StepName): void {
    this.guideStep = GuideConfig.guideSteps[helpId]!.findIndex(each => nameOf(each) === step);
    this.nextStep(helpId);
  }

  /** The boxes that show rewards report that the player has closed them. */
  rewardClosed({ name }: Node): void {
    if (this.step?.rewardBox === name) this.nextStep(CommonParams.helpId);
  }

  /** Out of the way of a pop-up; the next step shows it again. */
  hide(): void {
    if (this.displayed) this.visible = false;
  }

  endHelp(): void {
    const { helpId } = CommonParams;
    this.removeSelf();
    Help.finishHelp(helpId);
    storage.set(keyOf(helpId), ENDED);
    CommonParams.helpId = -1;
    this.guideStep = 0;
  }

  protected override clearData(): void {
    super.clearData();
    this.clearStep();
  }

  private showGuide(): void {
    this.guideStep = 0;
    stage.addChild(this);
    this.nextStep(CommonParams.helpId);
  }

  private clearStep(): void {
    const { panels, img_choose_frame, img_mouse, img_tips, img_skip, img_skip_rotation, sp_mouse_mask } = this;
    for (const part of [...panels, img_choose_frame, img_mouse, img_tips, img_skip, img_skip_rotation, sp_mouse_mask]) part.visible = false;
    clock.clearAll(this);
    clock.clearAll(img_mouse);
    Tween.clearAll(img_mouse);
    img_tips.skin = '';
  }

  private takeTaps(): void {
    this.sp_mouse_mask.visible = false;
  }

  private showSkip(): void {
    const button = upright.includes(CommonParams.helpId) ? this.img_skip_rotation : this.img_skip;
    button.visible = true;
    this.img_skip.rotation = CommonParams.inPhone ? -90 : 0; // the other one lies where the phone's pages have their own buttons
  }

  private showStep(step: GuideStep, count: number): void {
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
    this.laidOut = '';
    this.follow(target);
    clock.frameLoop(1, this, this.follow, target);
    this.pulse();
    this.guideStep = count;
  }

  /** The control may still move: a pop-up swells, a menu slides in, a window changes its shape. */
  private follow(target: Node): void {
    if (this.laidOut && !target.displayed) return; // its screen has closed, and the next step is on its way
    const { width, height, pivotX, pivotY } = target;
    const { x, y } = target.parent?.localToGlobal(target) ?? target;
    const frame = frameOf({ x, y, width, height, pivotX, pivotY, rotation: turnOf(target) });
    const places = [...Object.values(frame), stage.width].join();
    if (places === this.laidOut) return;
    this.laidOut = places;

    const hole = holeOf(Object.assign(this.img_choose_frame, frame));
    lay(this.panels, around(hole, stage));
    lay(this.blockers, around(touchable(hole), stage));
    this.img_mouse.pos(hole.x + hole.width / 2, hole.y + hole.height / 2);
    const { img_skip } = this;
    img_skip.top = SKIP_TOP;
    if (overlap(hole, { x: img_skip.x - img_skip.pivotX, y: SKIP_TOP, width: img_skip.width, height: img_skip.height }))
      img_skip.top = hole.y + hole.height + MARGIN; // who is to tap here must not leave the guide
  }

  /** Two beats and a rest. */
  private pulse(): void {
    const { img_mouse } = this;
    beat(img_mouse, () => beat(img_mouse, () => clock.once(3000, img_mouse, () => this.pulse())));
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

/** The picture of a step's title. The table of pictures may name another one than the usual. */
function titleOf(helpId: number, count: number): string {
  const id = `yindao_title_${helpId}_${count}`;
  const path = ImageQuery.QueryImage(id, false);
  return path === id ? `res/image/${LanguageUtil.getLan()}/help/${helpId}/title_${count}.png` : path;
}

/** The title is pinned, so it keeps its place when its picture comes and when the window changes its shape. */
function placeTitle(title: Node, step: GuideStep): void {
  const { tipX = 0, tipY = 0, tipLeft = NaN, tipRight = NaN, tipTop = NaN, tipCenterX = NaN, tipCenterY = NaN } = step;
  Object.assign(title, UNPINNED, { x: tipX, y: tipY });
  Object.assign(title, { left: tipLeft, right: tipRight, top: tipTop, centerX: tipCenterX, centerY: tipCenterY });
}

function lay(nodes: readonly Node[], places: readonly Place[]): void {
  for (const [i, node] of nodes.entries()) {
    const place = places[i]!;
    node.visible = place.width > 0 && place.height > 0; // the control may reach past the edge of the stage
    if (node.visible) Object.assign(node, place);
  }
}

session.onLogout(() => {
  if (Help.Instance.displayed) Help.Instance.endHelp();
});
