import { Image } from '../../engine/Image';
import { pressable } from '../../runTime/pressable';

/** An image that shrinks while it is pressed. */
export class ImageScale extends Image {
  constructor() {
    super();
    pressable(this, 0.9);
  }
}

declare module '../../engine/view' {
  interface Runtimes {
    'phone/base/ImageScale': ImageScale;
  }
}
