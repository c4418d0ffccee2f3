import { Image } from '../engine/Image';
import { pressable } from './pressable';

/** A picture that can be pressed. */
export class ImageRunTime extends Image {
  constructor() {
    super();
    pressable(this);
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/ImageRunTime': ImageRunTime;
  }
}
