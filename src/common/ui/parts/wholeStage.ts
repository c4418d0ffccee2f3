/** A screen whose parts lie on the whole design area, and stay in their places to each other on every stage. */
import { DesignSize } from '../../../core/screens/DesignSize';
import type { Node } from '../../../engine/Node';
import { inTheMiddle } from '../../../engine/view';

/** What the parts lie on; see `fitStage`. */
export const onStage = { type: 'Box', name: 'main', width: 1560, height: 720, ...inTheMiddle, mouseThrough: true } as const;

/** For the constructor of a screen: on a narrow stage everything that lies on this part is smaller. */
export function fitStage(screen: Node, part: Node): void {
  screen.on('resize', part, () => (part.scale = Math.min(1, screen.width / DesignSize.designWidth)));
}
