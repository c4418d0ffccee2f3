import { Box } from '../engine/Node';
import { pressable } from './pressable';

/** A box that grows a little while it is pressed. */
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
