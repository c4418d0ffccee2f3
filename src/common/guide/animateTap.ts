import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** Animates one tap of the guide's finger, then calls `next`. */
export function animateTap(finger: Node, next: () => void): void {
  finger.scale = 0.5;
  finger.alpha = 0;
  const fade = () => Tween.to(finger, { alpha: 0 }, 300, { done: next });
  Tween.to(finger, { scale: 1, alpha: 1 }, 1500, { ease: 'strongOut', replace: true, done: fade });
}
