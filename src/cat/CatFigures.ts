import type { Figure } from '../core/figures/Skeletons';
import { UIUtil } from '../core/screens/UIUtil';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { catFigures, eating, idleActs, petted, walking, type Act } from './CatRules';
import type { cat_mainUI } from './ui/cat_mainUI';

const FADE = 500;
/** Frames that it takes for a meal. */
const MEAL = 180;

/** How the cat holds itself in one of the boxes: how high its head is, and how far it lies to the left. */
interface Body {
  readonly box: Node;
  readonly height: number;
  readonly head: number;
  /** As the view has it. */
  readonly at: Readonly<Pick<Node, 'x' | 'scaleY'>>;
}
const body = (box: Node, height: number, head = 0): Body => ({ box, height, head, at: { x: box.x, scaleY: box.scaleY } });

/** A body with its head where that of another one is: it sinks into the next, or rises out of the last. */
const likeness = ({ at, height, head }: Body, other: Body) => ({
  x: at.x + head - other.head,
  scaleY: (at.scaleY * other.height) / height,
});

function appear(node: Node): void {
  if (!node.visible || (node.alpha === 1 && !Tween.isRunning(node))) node.alpha = 0;
  node.visible = true;
  Tween.to(node, { alpha: 1 }, FADE, { ease: 'quadOut', replace: true });
}
/** It goes a little later than the next one comes, or the wall would be seen through both. */
function vanish(node: Node, gone: () => void): void {
  if (node.visible) Tween.to(node, { alpha: 0 }, FADE, { ease: 'quadIn', replace: true, done: gone });
}

/** The cat itself: it breathes, washes, eats and lets itself be petted, and walks on its small world while it is out. */
export class CatFigures {
  private idle: Act | undefined = undefined;
  private readonly sitting: Body;
  private readonly eating: Body;
  private readonly lying: Body;
  private shown: Body;
  /** A new one with each opening. */
  private visit = {};

  constructor(private readonly view: cat_mainUI) {
    this.shown = this.sitting = body(view.box_sk_cat, 400);
    this.eating = body(view.box_sk_cat_eat, 254, 62);
    this.lying = body(view.box_sk_cat_touch, 226, 80);
  }

  build(): void {
    this.enter(this.view.box_sk_cat_walk, walking);
    this.enter(this.eating.box, eating);
    this.enter(this.lying.box, petted);
  }

  /** What it does when it is left alone. */
  sit(level: number): void {
    const act = idleActs[level]!;
    if (act.sk === this.idle?.sk) return;
    this.idle = act;
    const { box } = this.sitting;
    for (const before of [...box.children]) vanish(before, () => before.destroy());
    this.enter(box, act, figure => {
      if (this.idle !== act) return figure.destroy();
      figure.scale = act.scale ?? 1;
      appear(figure);
    });
  }

  rest(): void {
    this.show(this.sitting);
  }

  pet(): void {
    this.show(this.lying);
  }

  eat(): void {
    this.show(this.eating);
    clock.frameOnce(MEAL, this, this.rest);
  }

  /** Nothing of it is left but the boxes, as at the beginning. */
  clear(): void {
    this.visit = {};
    clock.clearAll(this);
    for (const { box, at } of [this.sitting, this.eating, this.lying]) {
      Tween.clearAll(box);
      Object.assign(box, { ...at, alpha: 1, visible: box === this.sitting.box });
    }
    this.shown = this.sitting;
    for (const { box } of [this.sitting, this.eating, this.lying]) box.destroyChildren();
    this.view.box_sk_cat_walk.destroyChildren();
    this.idle = undefined;
    for (const file of catFigures) UIUtil.clearTemplet(file);
  }

  /** At once, or when its files have come: a slow connection leaves no hole where the cat should be. */
  private enter(box: Node, { sk, animation = '' }: Act, ready?: (figure: Figure) => void): void {
    const { visit } = this;
    UIUtil.createAsynSkeleton(sk, figure => {
      if (visit !== this.visit) return figure.destroy();
      box.addChild(figure).play(animation || 0);
      ready?.(figure);
    });
  }

  private show(next: Body): void {
    clock.clear(this, this.rest);
    const { shown: last } = this;
    if (last === next) return;
    this.shown = next;
    vanish(last.box, () => Object.assign(last.box, { ...last.at, visible: false }));
    Tween.to(last.box, likeness(last, next), FADE, { ease: 'sineInOut' });
    if (!next.box.visible) Object.assign(next.box, likeness(next, last));
    appear(next.box);
    Tween.to(next.box, next.at, FADE, { ease: 'sineInOut' });
  }
}
