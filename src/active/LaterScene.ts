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
import type { ActiveRow, SceneContext } from './ActiveLauncher';
import { Active_bag } from './aids/Active_bag';
import { LittleScene, type Entry } from './LittleScene';

const FADE = 500;

interface TrayItemUse {
  /** Where the thing can be dragged, in its parent's coordinates. */
  area: DragArea;
  /** Target in the same coordinates as `area`. The thing is used at a distance of up to `near` from this point. */
  to: Point;
  near: number;
  /** `small` is the scale of the thing when the player takes it out of the tray. The thing then grows to the scale `size`. */
  size?: number;
  small?: number;
  used: () => void;
}

interface Timing {
  /** Milliseconds before the tween starts, and its duration. */
  delay?: number;
  ms?: number;
  done?: () => void;
}

/**
 * A scene of the later chapters: a place with things to find and to use.
 *
 * Many of these scenes lie in the story's own box, over its picture and below its dialogue. Some of them pause: the story continues while
 * the scene stays visible and takes no taps, until a later step of the same type resumes it. When a scene ends, its item tray and the
 * finger that shows where to tap close too.
 */
export class LaterScene extends LittleScene {
  protected override readonly alwaysReportsExit: boolean = false;
  private isPaused = false;
  private isPointing = false;

  /**
   * The table row of a scene: `COUNT_DOWN: LaterScene.row(CountDown, 'count_down')`. Its pictures are in the atlas of that name; large ones
   * are listed in `pictures`. Starting a paused scene resumes it. A scene that still fades out is replaced by a new one.
   */
  static row(Scene: new () => LaterScene, atlas?: string, ...pictures: readonly string[]): ActiveRow {
    const start = (context: SceneContext): void => {
      const before = context.box.children.find(child => child instanceof Scene);
      if (before?.isPaused) return before.resume(context);
      before?.removeSelf();
      new Scene().init(context);
    };
    return { files: [...(atlas ? [`res/ani/active_new/${atlas}.atlas`] : []), ...pictures], start };
  }

  /** The table row of a scene that pauses until a later step of the story. */
  static pausingRow(...scene: Parameters<typeof LaterScene.row>): ActiveRow {
    return { ...LaterScene.row(...scene), isResumable: true };
  }

  init({ callback }: SceneContext): void {
    this.begin(callback, { fade: FADE });
  }

  protected override begin(callback: SceneContext['callback'], entry: Entry = {}): void {
    super.begin(callback, { fade: FADE, ...entry });
  }

  /** Called when a later step of the story returns to the paused scene. */
  protected resume({ callback }: SceneContext): void {
    this.isPaused = false;
    this.waitForResult(callback);
  }

  /** Continues the story while the scene stays where it is. */
  protected pause(result?: string): void {
    this.isPaused = true;
    this.continueStory(result);
  }

  protected override finish(fade = FADE, result?: string | number): void {
    this.stopPointing();
    super.finish(fade, result);
  }

  protected override clearData(): void {
    this.stopPointing();
    super.clearData();
  }

  /** Fades in a hidden thing. Afterwards it can be tapped. */
  protected fadeIn(thing: Node, { ms = FADE, delay = 0, alpha = 1, done }: Timing & { alpha?: number } = {}): void {
    Object.assign(thing, { visible: true, alpha: 0, mouseEnabled: false });
    const there = (): void => {
      thing.mouseEnabled = true;
      done?.();
    };
    Tween.to(thing, { alpha }, ms, { delay, replace: true, done: there });
  }

  /** Fades out and hides a thing. It can't be tapped from now on. */
  protected fadeOut(thing: Node, { ms = FADE, delay = 0, done }: Timing = {}): void {
    thing.mouseEnabled = false;
    const gone = (): void => {
      thing.visible = false;
      done?.();
    };
    Tween.to(thing, { alpha: 0 }, ms, { delay, replace: true, done: gone });
  }

  /** Replaces the story's picture by another one from the picture table. */
  protected changeSceneBg(sceneBg: Image, imageId: string): void {
    const path = ImageQuery.QueryImage(imageId);
    Object.assign(sceneBg, { name: path, skin: path });
    loader.clearTextureRes(path); // released as soon as the picture is no longer displayed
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

  // The item tray at the right edge

  /** Opens the tray with the heroine's items. `taken` gets the item that the player takes out. Things to drag must lie above `holder`. */
  protected openTray(items: readonly ActiveItemId[], taken: (item: ActiveItemId) => void, holder: Node = this): void {
    const tray = Active_bag.Instance;
    const take = (id: string): void => {
      this.stopPointing();
      taken(Number(id) as ActiveItemId);
    };
    tray.offAll('chooseId'); // another scene may still be fading out
    tray.on('chooseId', this, take);
    const shown = (): void => {
      if (tray.getBox1().visible) this.pointAt(tray.getBox1()); // the player may have taken the item while the tray was sliding in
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

  /** Lets the player drag a thing out of the tray. The thing can be dropped and dragged again until it reaches its target. */
  protected dragFromTray(thing: Node, { area, to, near, size = 1, small = 0.4, used }: TrayItemUse): void {
    const moved = (): void => {
      if (Math.hypot(thing.x - to.x, thing.y - to.y) > near) return;
      this.disable(thing);
      this.fadeOut(thing);
      used();
    };
    const { x, y } = thing.parent!.globalToLocal(stage.pointers.last);
    Object.assign(thing, { x, y, visible: true, alpha: 0, scale: small });
    Tween.to(thing, { alpha: 1, scale: size }, FADE, { replace: true });
    this.enableDrag(thing, { area, moved });
    startDrag(thing, area);
  }

  /** Shows a sheet from the tray above everything else, to be read. A tap puts the sheet back. */
  protected read(layer: Node, sheet: Node, item: ActiveItemId): void {
    Object.assign(sheet, { x: 780, y: 360, scale: 1, alpha: 1, visible: true });
    layer.once('click', this, () => this.moveToTray(sheet, item, { done: () => (layer.visible = false) }));
    this.fadeIn(layer);
  }

  /** Moves a thing that the player has found into the tray. */
  protected moveToTray(thing: Node, item: ActiveItemId, { delay = 0, ms = FADE, done }: Timing = {}): void {
    const tray = Active_bag.Instance;
    if (!this.contains(tray)) tray.init([], undefined, this);
    thing.mouseEnabled = false;
    const there = (): void => {
      thing.visible = false;
      tray.addItem({ goodId: item }, false);
      done?.();
    };
    const { x, y } = thing.parent!.globalToLocal(tray.freeSlot);
    Tween.to(thing, { x, y, scale: 0.3, alpha: 0 }, ms, { delay, replace: true, done: there });
  }
}
