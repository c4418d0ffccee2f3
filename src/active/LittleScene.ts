import type { ActiveId } from '../core/ids/ActiveId';
import { UIUtil } from '../core/screens/UIUtil';
import { cover } from '../core/screens/cover';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import { startDrag, stopDrag, type DragArea } from '../engine/Drag';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { ViewNode } from '../engine/view';
import { ActiveRecord } from '../net/ActiveRecord';
import type { Handover } from './ActiveLauncher';
import { swing } from './aids/swing';
import { tip } from './aids/tip';

interface Grip {
  /** Where it may go, in its parent's coordinates. */
  area?: DragArea;
  taken?: () => void;
  moved?: () => void;
  dropped?: () => void;
}

export interface Entry {
  activeId?: ActiveId;
  /** Milliseconds until it is there. */
  fade?: number;
  delay?: number;
  box?: Node;
  /** Who leaves while it still fades in has not visited it. */
  countsWhenThere?: boolean;
}

/**
 * What all little scenes share: they come and go, take all taps from the story below, say what to do when nothing happens, and tell
 * the story once that they are over. A scene is then its layout, and what her hand does in it.
 *
 * Each start makes a new one. Whatever has ended it, its timers, tweens and listeners end with it.
 */
export class LittleScene extends ViewNode {
  /** Milliseconds without a touch after which the hint comes. */
  protected readonly patience: number = 5000;
  /** Whether it comes again after a touch that has led to nothing. */
  protected readonly remindsAgain: boolean = true;
  /** The hint stands at the upper edge, where what she is to touch lies at the lower one. */
  protected readonly hintsAbove: boolean = false;
  /** Whether the server hears that she has left also when she breaks the visit off. */
  protected readonly endsEveryVisit: boolean = true;
  private m_nCallBack: Handover['callback'] | undefined = undefined;
  private activeId: ActiveId | undefined = undefined;
  private hint = '';
  private isDone = false;

  /** The story is over, and with it what is played in it. */
  static closeAll(): void {
    for (const scene of [...stage.children]) if (scene instanceof LittleScene) scene.removeSelf();
    tip.close();
  }

  /** Comes onto the stage, or into a box on it. With an id the server is told of the visit. */
  protected begin(callback: Handover['callback'], { activeId, fade = 1000, delay = 0, box, countsWhenThere = false }: Entry = {}): void {
    this.answerTo(callback);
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
    Tween.to<Node>(this, { alpha: 1 }, fade, { delay, ...(countsWhenThere && { done: tellVisit }) });
    if (!countsWhenThere) tellVisit();
  }

  /** From now on it takes taps, until it tells what has come of them. */
  protected answerTo(callback: Handover['callback']): void {
    this.m_nCallBack = callback;
    this.mouseEnabled = true;
  }

  protected clearData(): void {
    if (this.activeId && (this.isDone || this.endsEveryVisit)) ActiveRecord.exitActive(this.activeId);
    const unheard = this.m_nCallBack;
    if (unheard) clock.callLater(unheard, unheard); // somebody has cleared the stage: nobody may wait for this scene
    this.destroy();
  }

  // Its end

  /** The story goes on while the scene still fades. */
  protected tell(result?: string | number): void {
    const callback = this.m_nCallBack;
    this.m_nCallBack = undefined;
    this.mouseEnabled = false;
    callback?.(result);
  }

  /** The scene fades. Then the story goes on, if it has not been told before. */
  protected finish(fade = 1000, result?: string | number): void {
    tip.close();
    clock.clearAll(this);
    // Where the story goes on already, taps on what still covers it must not lead it on unseen.
    const isTold = !this.m_nCallBack;
    for (const child of this.children) child.mouseEnabled = false;
    this.offAll('down');
    this.mouseEnabled = isTold;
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

  /** Says what to do when she does nothing for a while. */
  protected addevent(key: string): void {
    this.hint = key;
    clock.once(this.patience, this, this.showHint);
  }

  /** She touches something. */
  protected mouseDownHandle(): void {
    clock.clear(this, this.showHint);
    if (this.hint && this.remindsAgain) clock.once(this.patience, this, this.showHint);
  }

  private showHint(): void {
    tip.Instance.init(StringUtil.UtilText(this.hint), { isAbove: this.hintsAbove });
  }

  /** Lights that come and go behind what wants to be touched. */
  protected alphaMethod(...glows: readonly Node[]): void {
    for (const glow of glows) swing(glow);
  }

  protected putOut(...glows: readonly Node[]): void {
    for (const glow of glows) {
      Tween.clearAll(glow);
      glow.visible = false;
    }
  }

  // Things in her hand

  /** She can take a thing and move it. */
  protected letDrag(thing: Node, { area, taken, moved, dropped }: Grip): void {
    thing.mouseEnabled = true;
    thing.on('down', this, () => {
      startDrag(thing, area);
      taken?.();
    });
    if (moved) thing.on('dragmove', this, moved);
    if (dropped) thing.on('dragend', this, dropped);
  }

  /** She is through with it, at least for now. */
  protected takeAway(thing: Node): void {
    thing.mouseEnabled = false;
    stopDrag(thing);
  }

  /** One picture gives way to another. */
  protected change(before: Node, after: Node, ms = 800): void {
    after.visible = true;
    Tween.to<Node>(after, { alpha: 1 }, ms, { replace: true });
    Tween.to<Node>(before, { alpha: 0 }, ms, { replace: true, done: () => (before.visible = false) });
  }
}
