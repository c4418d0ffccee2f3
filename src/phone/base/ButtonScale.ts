import { Button } from '../../engine/Button';
import { pressable } from '../../runTime/pressable';

/** A button that shrinks while it is pressed. */
export class ButtonScale extends Button {
  constructor() {
    super();
    pressable(this, 0.9);
  }
}

declare module '../../engine/view' {
  interface Runtimes {
    'phone/base/ButtonScale': ButtonScale;
  }
}
