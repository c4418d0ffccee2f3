import { Box } from '../engine/Node';
import { pressable } from './pressable';

/** A list cell or a panel that can be pressed. */
export class BoxRunTime extends Box {
  constructor() {
    super();
    pressable(this);
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/BoxRunTime': BoxRunTime;
  }
}
