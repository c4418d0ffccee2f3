import { Image } from '../engine/Image';
import { pressable } from './pressable';

/** An image that grows a little while it is pressed. */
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
