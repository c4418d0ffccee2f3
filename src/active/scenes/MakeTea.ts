import { SoundManager } from '../../core/sound/SoundManager';
import type { Node } from '../../engine/Node';
import { clock } from '../../engine/Clock';
import type { DragArea } from '../../engine/Drag';
import type { Touch } from '../../engine/Pointers';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Strokes } from '../aids/Strokes';
import { teaUI } from '../ui/teaUI';

/** The cup is clean after `STROKES` strokes of the towel. Only movements longer than `FAR` count as strokes. */
const FAR = 120;
const STROKES = 5;

/** Making tea for a guest: wiping the cup, adding the leaves and pouring the water. */
export class MakeTea extends teaUI {
  protected override hintsAbove = true;
  private readonly strokes = new Strokes(this.wipe, FAR);

  /** A player who touches a thing needs no hint for it any more. */
  protected override repeatsHint({ target }: Touch): boolean {
    return ![this.wipe, this.teaLeaf, this.water].some(thing => thing === target);
  }

  init(callback: SceneContext['callback']): void {
    this.begin(callback);
    const { wipe, maojinLight } = this;
    wipe.on('down', this.strokes, this.strokes.begin);
    this.offer(wipe, maojinLight, { hint: 'Tea0', area: [180, 100, 480, 480], moved: () => this.wipeCup() });
  }

  private wipeCup(): void {
    this.strokes.move();
    if (this.strokes.m_nRollCount < STROKES) return;
    this.useUp(this.wipe);
    const moved = (): void => {
      if (this.teaLeaf.x > 330) this.putLeaves();
    };
    this.offer(this.teaLeaf, this.teaLight, { hint: 'Tea1', area: [68, -75, 400, 373], moved });
  }

  private putLeaves(): void {
    this.useUp(this.teaLeaf);
    this.crossFade(this.cup, this.cup1);
    this.hintsAbove = false; // the kettle is at the upper edge
    const moved = (): void => {
      if (this.water.x < -130) this.pour();
    };
    this.offer(this.water, this.waterLight, { hint: 'Tea2', area: [-140, -12, 370, 0], moved });
  }

  private pour(): void {
    this.disable(this.water);
    this.water.skin = 'activeUI/tea/daoshui.png';
    SoundManager.playSound('daojiu');
    const filled = (): void => {
      this.crossFade(this.cup1, this.cup2);
      clock.once(1000, this, this.finish);
    };
    Tween.to<Node>(this.water, { alpha: 0 }, 500, { delay: 400, done: filled });
  }

  /** Lets the player drag a thing. The light around the thing goes out meanwhile, and comes back if the player drops the thing too early. */
  private offer(thing: Node, glow: Node, { hint, area, moved }: { hint: string; area: DragArea; moved: () => void }): void {
    this.alphaMethod(glow);
    this.addevent(hint);
    const edge = { x: glow.x - thing.x, y: glow.y - thing.y };
    const dropped = (): void => {
      if (!thing.mouseEnabled) return;
      glow.pos(thing.x + edge.x, thing.y + edge.y);
      this.alphaMethod(glow);
    };
    this.enableDrag(thing, { area, taken: () => this.hideLights(glow), moved, dropped });
  }

  private useUp(thing: Node): void {
    this.disable(thing);
    Tween.to(thing, { alpha: 0 }, 1000);
  }
}

export const rows: ActiveRows = {
  TEA: { files: 'res/ani/activeUI/tea.atlas', sounds: ['daojiu'], start: ({ callback }) => new MakeTea().init(callback) },
};
