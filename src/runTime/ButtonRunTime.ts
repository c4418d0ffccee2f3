import { Button } from '../engine/Button';
import { pressable } from './pressable';

/** A button that grows a little while it is pressed. */
export class ButtonRunTime extends Button {
  constructor() {
    super();
    pressable(this);
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/ButtonRunTime': ButtonRunTime;
  }
}
