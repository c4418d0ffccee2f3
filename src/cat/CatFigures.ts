import type { Figure } from '../core/figures/Skeletons';
import { UIUtil } from '../core/screens/UIUtil';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { catFigures, eating, idleActs, petted, walking, type Act } from './CatRules';
import type { cat_mainUI } from './ui/cat_mainUI';

const FADE = 500;
/** Frames for which the cat eats. */
const MEAL = 180;

/** A pose of the cat: the box that shows it, the height of the head, and how far the head lies left of that of the sitting cat. */
interface Pose {
  readonly box: Node;
  readonly height: number;
  readonly head: number;
  /** The box's position and scale in the view, which are restored after a change of the pose. */
  readonly at: Readonly<Pick<Node, 'x' | 'scaleY'>>;
}
const poseOf = (box: Node, height: number, head = 0): Pose => ({ box, height, head, at: { x: box.x, scaleY: box.scaleY } });

/** Position and scale that put the head of a pose where another pose has its head. The cat changes its pose by fading between the two. */
const matchHead = ({ at, height, head }: Pose, other: Pose) => ({
  x: at.x + head - other.head,
  scaleY: (at.scaleY * other.height) / height,
});

function appear(node: Node): void {
  if (!node.visible || (node.alpha === 1 && !Tween.isRunning(node))) node.alpha = 0;
  node.visible = true;
  Tween.to(node, { alpha: 1 }, FADE, { ease: 'quadOut', replace: true });
}
/** Fades a node out. The fade begins more slowly than that of `appear`, otherwise the wall would show through both figures. */
function vanish(node: Node, gone: () => void): void {
  if (node.visible) Tween.to(node, { alpha: 0 }, FADE, { ease: 'quadIn', replace: true, done: gone });
}

/** The figures of the cat: it sits, eats, is petted, and walks on the small world while it is out. */
export class CatFigures {
  private idle: Act | undefined = undefined;
  private readonly sitting: Pose;
  private readonly eating: Pose;
  private readonly lying: Pose;
  private shown: Pose;
  /** A new object for each opening of the balcony, so that figures that load late are dropped. */
  private opening = {};

  constructor(private readonly view: cat_mainUI) {
    this.shown = this.sitting = poseOf(view.box_sk_cat, 400);
    this.eating = poseOf(view.box_sk_cat_eat, 254, 62);
    this.lying = poseOf(view.box_sk_cat_touch, 226, 80);
  }

  build(): void {
    this.enter(this.view.box_sk_cat_walk, walking);
    this.enter(this.eating.box, eating);
    this.enter(this.lying.box, petted);
  }

  /** Shows what the cat does by itself at this level of its mood. */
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

  /** Removes the figures and resets their boxes. */
  clear(): void {
    this.opening = {};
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

  /** Adds a figure to a box when its files are loaded. */
  private enter(box: Node, { sk, animation = '' }: Act, ready?: (figure: Figure) => void): void {
    const { opening } = this;
    UIUtil.createAsynSkeleton(sk, figure => {
      if (opening !== this.opening) return figure.destroy();
      box.addChild(figure).play(animation || 0);
      ready?.(figure);
    });
  }

  private show(next: Pose): void {
    clock.clear(this, this.rest);
    const { shown: last } = this;
    if (last === next) return;
    this.shown = next;
    vanish(last.box, () => Object.assign(last.box, { ...last.at, visible: false }));
    Tween.to(last.box, matchHead(last, next), FADE, { ease: 'sineInOut' });
    if (!next.box.visible) Object.assign(next.box, matchHead(next, last));
    appear(next.box);
    Tween.to(next.box, next.at, FADE, { ease: 'sineInOut' });
  }
}
