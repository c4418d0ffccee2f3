import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

const scaleTime = 100;

/** Makes a control grow a little while it is pressed, about its pivot. With `pressed` below 1 it shrinks. */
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
