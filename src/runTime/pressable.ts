import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

const scaleTime = 100;

/** A control that swells a little under the finger. It does so about its pivot, which its view sets. */
export function pressable(control: Node): void {
  let moving: Tween | undefined;
  const scaleBig = () => {
    moving?.stop();
    moving = Tween.to(control, { scaleX: 1.05, scaleY: 1.05 }, scaleTime, { ease: 'strongOut' });
  };
  const scaleSmal = () => {
    moving?.stop();
    moving = Tween.to(control, { scaleX: 1, scaleY: 1 }, scaleTime);
  };
  control.on('down', control, scaleBig);
  control.on('up', control, scaleSmal);
  control.on('out', control, scaleSmal);
}
