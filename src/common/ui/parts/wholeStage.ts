/** Parts for screens whose layout covers the whole design area and keeps its proportions on every stage. */
import { DesignSize } from '../../../core/screens/DesignSize';
import type { Node } from '../../../engine/Node';
import { inTheMiddle } from '../../../engine/view';

/** The box that contains a layout of the whole design area. It blocks taps on what lies below. */
export const main = { type: 'Box', name: 'main', width: 1560, height: 720, ...inTheMiddle } as const;
/** The same box for a screen with controls of its own below the layout; see `fitStage`. */
export const onStage = { ...main, mouseThrough: true } as const;

/** Scales the layout down on a narrow stage. Call it in the constructor of the screen. */
export function fitStage(screen: Node, part: Node): void {
  screen.on('resize', part, () => (part.scale = Math.min(1, screen.width / DesignSize.designWidth)));
}
