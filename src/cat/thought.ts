import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** Shows a thought of the cat in a bubble, which pops up, rises and disappears. */
export function playTweento(bubble: Node, y: number): void {
  Object.assign(bubble, { visible: true, scale: 0, y });
  const rise = () => Tween.to(bubble, { y: y - 100 }, 1000, { done: () => (bubble.visible = false) });
  Tween.to(bubble, { scale: 1 }, 500, { ease: 'backOut', replace: true, done: rise });
}
