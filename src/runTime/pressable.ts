import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

const scaleTime = 100;

/** A control that swells a little under the finger, or gives way. It does so about its pivot, and from the scale that its view has given it. */
export function pressable(control: Node, pressed = 1.05): void {
  let moving: Tween | undefined;
  let [scaleX, scaleY] = [control.scaleX, control.scaleY];
  control.once('added', pressable, () => ([scaleX, scaleY] = [control.scaleX, control.scaleY]));
  const scaleBig = () => {
    moving?.stop();
    moving = Tween.to(control, { scaleX: pressed * scaleX, scaleY: pressed * scaleY }, scaleTime, { ease: 'strongOut' });
  };
  const scaleSmal = () => {
    moving?.stop();
    moving = Tween.to(control, { scaleX, scaleY }, scaleTime);
  };
  control.on('down', control, scaleBig);
  control.on('up', control, scaleSmal);
  control.on('out', control, scaleSmal);
}
