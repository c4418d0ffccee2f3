import { cover } from '../../core/screens/cover';
import { DesignSize } from '../../core/screens/DesignSize';
import { Box, type Node } from '../../engine/Node';
import { inTheMiddle } from '../../engine/view';

/** Size of a scene. */
export const [WIDTH, HEIGHT] = [DesignSize.designWidth, DesignSize.designHeight];

/** An empty layer that covers a view. Taps go through it. */
export function layerOver(view: Node): Box {
  const layer = Object.assign(new Box(), { width: WIDTH, height: HEIGHT, ...inTheMiddle, mouseEnabled: false });
  cover(layer);
  return view.addChild(layer);
}
