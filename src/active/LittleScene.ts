import type { ActiveId } from '../core/ids/ActiveId';
import { UIUtil } from '../core/screens/UIUtil';
import { cover } from '../core/screens/cover';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import { startDrag, stopDrag, type DragArea } from '../engine/Drag';
import type { Node } from '../engine/Node';
import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { ViewNode } from '../engine/view';
import { ActiveRecord } from '../net/ActiveRecord';
import type { SceneContext } from './ActiveLauncher';
import { pulse } from './aids/pulse';
import { tip } from './aids/tip';

interface DragOptions {
  /** Where the thing can be dragged, in its parent's coordinates. */
  area?: DragArea;
  taken?: () => void;
  moved?: () => void;
  dropped?: () => void;
}

export interface Entry {
  activeId?: ActiveId;
  /** Duration of the fade-in, in milliseconds. */
  fade?: number;
  delay?: number;
  box?: Node;
  /** Reports the visit to the server only after the fade-in, not at its start. */
  reportsAfterFade?: boolean;
}

/**
 * Base of all interactive scenes. A scene fades in and out, keeps taps from the story below, shows a hint when the player does nothing, and
 * continues the story once when it ends. Subclasses add the layout and what the player does in it.
 *
 * Each start makes a new scene. Its timers, tweens and listeners end with it.
 */
export class LittleScene extends ViewNode {
  /** Milliseconds without a touch until the hint shows. */
  protected readonly hintDelay: number = 5000;
  /** Whether the hint shows at the upper edge of the stage, because it would cover important things at the lower edge. */
  protected readonly hintsAbove: boolean = false;
  /** Whether the server is also told of the exit when the player leaves before the scene has ended. */
  protected readonly alwaysReportsExit: boolean = true;
  private m_nCallBack: SceneContext['callback'] | undefined = undefined;
  private activeId: ActiveId | undefined = undefined;
  private hint = '';
  private isDone = false;

  /** Closes all scenes of a story that has ended. */
  static closeAll(): void {
    for (const scene of [...stage.children]) if (scene instanceof LittleScene) scene.removeSelf();
    tip.close();
  }

  /** Shows the scene on the stage, or in `box`. With an id, the visit is reported to the server. */
  protected begin(
    callback: SceneContext['callback'],
    { activeId, fade = 1000, delay = 0, box, reportsAfterFade = false }: Entry = {},
  ): void {
    this.waitForResult(callback);
    this.activeId = activeId;
    const main = this.child('main');
    if (main) cover(main);
    this.on('down', this, this.mouseDownHandle);
    this.once('undisplay', this, this.clearData);
    this.alpha = 0;
    if (box) box.addChild(this);
    else UIUtil.StageAddChild(this);
    const tellVisit = (): void => {
      if (activeId) ActiveRecord.enterActive(activeId);
    };
    Tween.to<Node>(this, { alpha: 1 }, fade, { delay, ...(reportsAfterFade && { done: tellVisit }) });
    if (!reportsAfterFade) tellVisit();
  }

  /** Lets the scene take taps until it calls `callback`, which continues the story. */
  protected waitForResult(callback: SceneContext['callback']): void {
    this.m_nCallBack = callback;
    this.mouseEnabled = true;
  }

  protected clearData(): void {
    if (this.activeId && (this.isDone || this.alwaysReportsExit)) ActiveRecord.exitActive(this.activeId);
    const pending = this.m_nCallBack;
    if (pending) clock.callLater(pending, pending); // the stage has been cleared: the story must not wait for this scene
    this.destroy();
  }

  // Ending the scene

  /** Continues the story at once. The scene takes no more taps. */
  protected continueStory(result?: string | number): void {
    const callback = this.m_nCallBack;
    this.m_nCallBack = undefined;
    this.mouseEnabled = false;
    callback?.(result);
  }

  /** Fades the scene out, then continues the story if that has not happened yet. */
  protected finish(fade = 1000, result?: string | number): void {
    tip.close();
    clock.clearAll(this);
    // The story may continue already, but takes no taps until the scene has faded out.
    const isContinued = !this.m_nCallBack;
    for (const child of this.children) child.mouseEnabled = false;
    this.offAll('down');
    this.mouseEnabled = isContinued;
    const done = (): void => {
      const callback = this.m_nCallBack;
      this.m_nCallBack = undefined;
      this.isDone = true;
      this.removeSelf();
      callback?.(result);
    };
    Tween.to<Node>(this, { alpha: 0 }, fade, { replace: true, done });
  }

  // Hints

  /** Sets the hint that shows when the player does nothing for a while. */
  protected addevent(key: string): void {
    this.hint = key;
    clock.once(this.hintDelay, this, this.showHint);
  }

  /** Whether the hint can still show after a touch. The waiting time then starts again. */
  protected repeatsHint(_touch: Touch): boolean {
    return true;
  }

  private mouseDownHandle(touch: Touch): void {
    clock.clear(this, this.showHint);
    if (this.hint && this.repeatsHint(touch)) clock.once(this.hintDelay, this, this.showHint);
  }

  private showHint(): void {
    tip.Instance.init(StringUtil.UtilText(this.hint), { isAbove: this.hintsAbove });
  }

  /** Lets the lights behind touchable things pulse. */
  protected alphaMethod(...glows: readonly Node[]): void {
    for (const glow of glows) pulse(glow);
  }

  protected hideLights(...glows: readonly Node[]): void {
    for (const glow of glows) {
      Tween.clearAll(glow);
      glow.visible = false;
    }
  }

  // Dragging

  protected enableDrag(thing: Node, { area, taken, moved, dropped }: DragOptions): void {
    thing.mouseEnabled = true;
    thing.on('down', this, () => {
      startDrag(thing, area);
      taken?.();
    });
    const dragged = (): void => {
      if (clock.has(this, this.showHint)) clock.once(this.hintDelay, this, this.showHint); // postpones the hint
      moved?.();
    };
    thing.on('dragmove', this, dragged);
    if (dropped) thing.on('dragend', this, dropped);
  }

  /** Ends the dragging of a thing, and the hint that asks for it. The thing takes no touches until it is enabled again. */
  protected disable(thing: Node): void {
    thing.mouseEnabled = false;
    stopDrag(thing);
    this.hint = '';
    clock.clear(this, this.showHint);
  }

  protected crossFade(before: Node, after: Node, ms = 800): void {
    after.visible = true;
    Tween.to<Node>(after, { alpha: 1 }, ms, { replace: true });
    Tween.to<Node>(before, { alpha: 0 }, ms, { replace: true, done: () => (before.visible = false) });
  }
}
