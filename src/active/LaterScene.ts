import { GuideClick } from '../common/guide/GuideClick';
import type { ActiveItemId } from '../core/ids/ActiveItemId';
import { ImageQuery } from '../core/tables/ImageQuery';
import type { DragArea } from '../engine/Drag';
import { startDrag } from '../engine/Drag';
import type { Image } from '../engine/Image';
import { loader } from '../engine/Loader';
import type { Node, Point } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { ActiveRow, Handover } from './ActiveLauncher';
import { Active_bag } from './aids/Active_bag';
import { LittleScene, type Entry } from './LittleScene';

const FADE = 500;

interface Use {
  /** Where the thing may go, in its parent's coordinates. */
  area: DragArea;
  /** So near to this place, in the same coordinates, it does what it is for. */
  to: Point;
  near: number;
  /** Its size in her hand, and when it comes out of the tray. */
  size?: number;
  small?: number;
  used: () => void;
}

interface Way {
  /** Milliseconds before it flies, and until it is there. */
  delay?: number;
  ms?: number;
  done?: () => void;
}

/**
 * A scene of the later chapters: a place to look round in, with things to find and to use.
 *
 * Many lie in the story's own box, over its picture and below its lines. Some of them pause: the story goes on while they stay there
 * and take no taps, until a later step of the same type goes on with them. Whatever ends a scene, the tray that it has opened and the
 * finger that shows where to tap leave with it.
 */
export class LaterScene extends LittleScene {
  protected override readonly endsEveryVisit: boolean = false;
  private isPaused = false;
  private isPointing = false;

  /**
   * The row of a scene: `COUNT_DOWN: LaterScene.row(CountDown, 'count_down')`. Its pictures lie in the atlas of that name, but for
   * large ones. One that pauses goes on; one that is just leaving makes room for a new one.
   */
  static row(Scene: new () => LaterScene, atlas?: string, ...pictures: readonly string[]): ActiveRow {
    const start = (hand: Handover): void => {
      const before = hand.box.children.find(child => child instanceof Scene);
      if (before?.isPaused) return before.resume(hand);
      before?.removeSelf();
      new Scene().init(hand);
    };
    return { goesOn: true, files: [...(atlas ? [`res/ani/active_new/${atlas}.atlas`] : []), ...pictures], start };
  }

  init({ callback }: Handover): void {
    this.begin(callback, { fade: FADE });
  }

  protected override begin(callback: Handover['callback'], entry: Entry = {}): void {
    super.begin(callback, { fade: FADE, ...entry });
  }

  /** A later step of the story comes back to it. */
  protected resume({ callback }: Handover): void {
    this.isPaused = false;
    this.answerTo(callback);
  }

  /** The story goes on, and the scene waits where it is. */
  protected pause(result?: string): void {
    this.isPaused = true;
    this.tell(result);
  }

  protected override finish(fade = FADE, result?: string | number): void {
    this.stopPointing();
    super.finish(fade, result);
  }

  protected override clearData(): void {
    this.stopPointing();
    super.clearData();
  }

  /** Something that was not there comes to light, and can be touched then. */
  protected reveal(thing: Node, { ms = FADE, delay = 0, alpha = 1, done }: Way & { alpha?: number } = {}): void {
    Object.assign(thing, { visible: true, alpha: 0, mouseEnabled: false });
    const there = (): void => {
      thing.mouseEnabled = true;
      done?.();
    };
    Tween.to(thing, { alpha }, ms, { delay, replace: true, done: there });
  }

  /** It can't be touched from now on, and is gone when it has faded. */
  protected vanish(thing: Node, { ms = FADE, delay = 0, done }: Way = {}): void {
    thing.mouseEnabled = false;
    const gone = (): void => {
      thing.visible = false;
      done?.();
    };
    Tween.to(thing, { alpha: 0 }, ms, { delay, replace: true, done: gone });
  }

  /** The picture behind the story's lines gives way to another one of the table. */
  protected showBehind(sceneBg: Image, imageId: string): void {
    const path = ImageQuery.QueryImage(imageId);
    Object.assign(sceneBg, { name: path, skin: path });
    loader.clearRes(path); // it leaves the memory as soon as it shows no more
  }

  // The finger that shows where to tap

  protected pointAt(target: Node): void {
    this.isPointing = true;
    GuideClick.Instance.init(target);
  }

  protected stopPointing(): void {
    if (this.isPointing) GuideClick.Instance.closeLayer();
    this.isPointing = false;
  }

  // The tray at the right edge

  /** Offers her what she has with her; `taken` hears what she takes out. What she drags must lie above the holder. */
  protected openTray(items: readonly ActiveItemId[], taken: (item: ActiveItemId) => void, holder: Node = this): void {
    const tray = Active_bag.Instance;
    const take = (id: string): void => {
      this.stopPointing();
      taken(Number(id) as ActiveItemId);
    };
    tray.offAll('chooseId'); // another scene may still be leaving
    tray.on('chooseId', this, take);
    const shown = (): void => {
      if (tray.getBox1().visible) this.pointAt(tray.getBox1()); // she may have caught it while the tray came
    };
    tray.init(
      items.map(goodId => ({ goodId })),
      shown,
      holder,
    );
  }

  protected closeTray(): void {
    if (this.contains(Active_bag.Instance)) Active_bag.Instance.closeLayer();
  }

  /** Something comes out of the tray under her finger. She drags it, lets it lie, takes it again, until it is where it belongs. */
  protected takeOut(thing: Node, { area, to, near, size = 1, small = 0.4, used }: Use): void {
    const moved = (): void => {
      if (Math.hypot(thing.x - to.x, thing.y - to.y) > near) return;
      this.takeAway(thing);
      this.vanish(thing);
      used();
    };
    const { x, y } = thing.parent!.globalToLocal(stage.pointers.last);
    Object.assign(thing, { x, y, visible: true, alpha: 0, scale: small });
    Tween.to(thing, { alpha: 1, scale: size }, FADE, { replace: true });
    this.letDrag(thing, { area, moved });
    startDrag(thing, area);
  }

  /** A sheet comes out of the tray to be read, before everything else. A tap puts it back. */
  protected read(layer: Node, sheet: Node, item: ActiveItemId): void {
    Object.assign(sheet, { x: 780, y: 360, scale: 1, alpha: 1, visible: true });
    layer.once('click', this, () => this.putAway(sheet, item, { done: () => (layer.visible = false) }));
    this.reveal(layer);
  }

  /** Something that she has found flies into the tray. */
  protected putAway(thing: Node, item: ActiveItemId, { delay = 0, ms = FADE, done }: Way = {}): void {
    const tray = Active_bag.Instance;
    if (!this.contains(tray)) tray.init([], undefined, this);
    thing.mouseEnabled = false;
    const there = (): void => {
      thing.visible = false;
      tray.addItem({ goodId: item }, false);
      done?.();
    };
    const { x, y } = thing.parent!.globalToLocal(tray.room);
    Tween.to(thing, { x, y, scale: 0.3, alpha: 0 }, ms, { delay, replace: true, done: there });
  }
}
