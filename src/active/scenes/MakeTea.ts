import { SoundManager } from '../../core/sound/SoundManager';
import type { Node, Point } from '../../engine/Node';
import { clock } from '../../engine/Clock';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, Handover } from '../ActiveLauncher';
import { teaUI } from '../ui/teaUI';

/** A stroke of the towel is longer than `FAR`, and so many make the cup clean. */
const FAR = 120;
const STROKES = 5;

/** Tea for a guest: she wipes the cup, puts leaves into it and pours water over them. */
export class MakeTea extends teaUI {
  protected override hintsAbove = true;
  private m_nRollCount = 0;
  /** Where the last stroke was counted. */
  private m_nStarPoint: Point = { x: 0, y: 0 };

  init(callback: Handover['callback']): void {
    this.begin(callback);
    const { wipe, maojinLight } = this;
    this.alphaMethod(maojinLight);
    this.addevent('Tea0');
    const taken = (): void => {
      this.putOut(maojinLight);
      this.m_nStarPoint = { x: wipe.x, y: wipe.y };
    };
    this.letDrag(wipe, { area: [180, 100, 480, 480], taken, moved: () => this.wipeCup() });
  }

  private wipeCup(): void {
    const { wipe, m_nStarPoint: from } = this;
    if (Math.hypot(wipe.x - from.x, wipe.y - from.y) <= FAR) return;
    this.m_nStarPoint = { x: wipe.x, y: wipe.y };
    if (++this.m_nRollCount < STROKES) return;
    this.useUp(wipe);
    this.offer(this.teaLeaf, this.teaLight, 'Tea1');
    const moved = (): void => {
      if (this.teaLeaf.x > 330) this.putLeaves();
    };
    this.letDrag(this.teaLeaf, { area: [68, -75, 400, 373], taken: () => this.putOut(this.teaLight), moved });
  }

  private putLeaves(): void {
    this.useUp(this.teaLeaf);
    this.change(this.cup, this.cup1);
    this.hintsAbove = false; // there stands the kettle
    this.offer(this.water, this.waterLight, 'Tea2');
    const moved = (): void => {
      if (this.water.x < -130) this.pour();
    };
    this.letDrag(this.water, { area: [-140, -12, 370, 0], taken: () => this.putOut(this.waterLight), moved });
  }

  private pour(): void {
    this.takeAway(this.water);
    this.water.skin = 'activeUI/tea/daoshui.png';
    SoundManager.playSound('daojiu');
    const filled = (): void => {
      this.change(this.cup1, this.cup2);
      clock.once(1000, this, this.finish);
    };
    Tween.to<Node>(this.water, { alpha: 0 }, 500, { delay: 400, done: filled });
  }

  private offer(thing: Node, glow: Node, hint: string): void {
    this.alphaMethod(glow);
    this.addevent(hint);
    thing.mouseEnabled = true;
  }

  private useUp(thing: Node): void {
    this.takeAway(thing);
    Tween.to(thing, { alpha: 0 }, 1000);
  }
}

export const rows: ActiveRows = { TEA: { files: 'res/ani/activeUI/tea.atlas', start: ({ callback }) => new MakeTea().init(callback) } };
