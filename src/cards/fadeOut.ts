import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

/** The way out of the cards' large screens. `FormEffect.enterForm` of the same box calls it off. */
export function fadeOut(main: Node, ms: number, done: () => void): void {
  main.mouseEnabled = false;
  const gone = () => {
    main.mouseEnabled = undefined;
    done();
  };
  Tween.to(main, { alpha: 0 }, ms, { replace: true, done: gone });
}
