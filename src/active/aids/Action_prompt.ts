import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { active_prompt_1UI } from '../ui/active_prompt_1UI';

/** Milliseconds before the finger appears. */
const DELAY = 1000;

type Place = readonly [x: number, y: number, ms: number];
const line = (width: number): readonly Place[] => [
  [width, 35, 0],
  [45, 35, 2000],
];
const slide: readonly Place[] = [
  [64, 0, 0],
  [196, 118, 1000],
  [67, 118, 1000],
  [211, 244, 1000],
  [64, 0, 1000],
];

const round = Array.from({ length: 12 }, (_, i): Place => {
  const angle = (i / 12) * Math.PI * 2;
  return [140 + 124 * Math.cos(angle), 122 + 90 * Math.sin(angle), 120];
});

interface Area {
  width?: number;
  height?: number;
  x?: number | undefined;
  y?: number | undefined;
}

/** A finger that shows a gesture: along a line, to and fro, or in a circle. All scenes share one instance. */
export class Action_prompt extends active_prompt_1UI {
  static get Instance(): Action_prompt {
    if (!Action_prompt.mInstance || Action_prompt.mInstance.destroyed) Action_prompt.mInstance = new Action_prompt();
    return Action_prompt.mInstance;
  }
  private static mInstance?: Action_prompt;

  constructor() {
    super('Action_prompt');
    this.on('undisplay', this, this.halt);
  }

  /** Shows a line from right to left. For other directions, callers rotate or mirror the result. */
  showLinePrompt(parent: Node, { width = 398, height = 70, x, y }: Area = {}): this {
    this.img_line.size(width, height);
    return this.show(parent, this.img_line, { x, y }, line(width));
  }

  showSlide(parent: Node, { x, y }: Area = {}): this {
    return this.show(parent, this.img_slide, { x, y }, slide);
  }

  showCircle(parent: Node): this {
    return this.show(parent, this.img_circle, {}, round);
  }

  closeLayer(): void {
    if (!this.displayed) return;
    clock.clearAll(this);
    const done = (): void => {
      this.alpha = 1;
      this.removeSelf();
    };
    Tween.to<Node>(this, { alpha: 0 }, 300, { replace: true, done });
  }

  private show(parent: Node, hint: Image, { x = 0, y = 0 }: Area, way: readonly Place[]): this {
    this.removeSelf();
    Object.assign(this, { rotation: 0, skewX: 0, skewY: 0, scale: 1, alpha: 0 });
    this.pos(x, y);
    for (const each of this.hints) each.visible = each === hint;
    parent.addChild(this);
    clock.once(DELAY, this, () => {
      this.standUpright(hint.childAt(0)!);
      Tween.to<Node>(this, { alpha: 1 }, 300);
    });
    follow(hint.childAt(0)!, way);
    return this;
  }

  /** Keeps the finger upright, however its parents are rotated. */
  private standUpright(finger: Node): void {
    finger.rotation = 0;
    for (let node = finger.parent; node; node = node.parent) finger.rotation -= node.rotation;
  }

  private get hints(): readonly Image[] {
    return [this.img_line, this.img_slide, this.img_circle];
  }

  private halt(): void {
    clock.clearAll(this);
    Tween.clearAll(this);
    for (const hint of this.hints) Tween.clearAll(hint.childAt(0)!);
  }
}

function follow(finger: Node, way: readonly Place[], at = 0): void {
  const [x, y, ms] = way[at]!;
  const next = (): void => follow(finger, way, (at + 1) % way.length);
  if (ms) return void Tween.to(finger, { x, y }, ms, { replace: true, done: next });
  finger.pos(x, y);
  if (way.length > 1) next();
}
