import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

export const TweenUtil = {
  /** Lets a number that has changed swell and shrink. */
  capitalChange(label: Node | undefined, done?: () => void): void {
    if (!label) return;
    const back = () => Tween.to(label, { scaleX: 1, scaleY: 1 }, 200, { ease: 'strongIn', done });
    Tween.to(label, { scaleX: 1.4, scaleY: 1.4 }, 200, { ease: 'strongOut', replace: true, done: back });
  },
};
