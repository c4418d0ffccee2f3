import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { animateTap } from './animateTap';
import { GuideClickUI } from '../ui/GuideClickUI';

/** Milliseconds before the finger shows. */
const PATIENCE = 2000;

/** An animated finger that shows the player where to tap in a scene. Taps go through it. */
export class GuideClick extends GuideClickUI {
  static get Instance(): GuideClick {
    return (GuideClick.mInstance ??= new GuideClick());
  }
  private static mInstance?: GuideClick;

  private target: Node | undefined = undefined;

  constructor() {
    super('GuideClick');
  }

  /** Moves the finger to a target. There is only one finger, so it leaves the previous target. */
  init(target: Node | undefined): void {
    if (!target) return;
    this.halt();
    this.alpha = 0;
    this.visible = true;
    this.target = target;
    stage.addChild(this);
    this.point();
    clock.once(PATIENCE, this, this.showFinger);
  }

  closeLayer(): void {
    clock.clearAll(this);
    Tween.to<Node>(this, { alpha: 0 }, 300, { replace: true, done: () => this.removeSelf() });
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (displayed) return void stage.on('resize', this, this.point);
    stage.off('resize', this, this.point);
    this.halt();
    this.visible = false;
    this.img_mouse.alpha = 0;
  }

  /** Places the finger on the target, also when the window was resized. */
  private point(): void {
    const target = this.target!;
    const { x, y } = target.middleOnStage;
    this.img_mouse.pos(x, y);
  }

  private showFinger(): void {
    Tween.to<Node>(this, { alpha: 1 }, 500);
    this.pulse();
  }

  private pulse(): void {
    animateTap(this.img_mouse, () => this.pulse());
  }

  private halt(): void {
    clock.clearAll(this);
    Tween.clearAll(this);
    Tween.clearAll(this.img_mouse);
  }
}
