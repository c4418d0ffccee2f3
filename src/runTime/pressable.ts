import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

const scaleTime = 100;

/** A control that swells a little under the finger, or gives way. It does so about its pivot, which its view sets. */
export function pressable(control: Node, pressed = 1.05): void {
  let moving: Tween | undefined;
  const scaleBig = () => {
    moving?.stop();
    moving = Tween.to(control, { scaleX: pressed, scaleY: pressed }, scaleTime, { ease: 'strongOut' });
  };
  const scaleSmal = () => {
    moving?.stop();
    moving = Tween.to(control, { scaleX: 1, scaleY: 1 }, scaleTime);
  };
  control.on('down', control, scaleBig);
  control.on('up', control, scaleSmal);
  control.on('out', control, scaleSmal);
}
