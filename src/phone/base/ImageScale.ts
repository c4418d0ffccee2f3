import { Image } from '../../engine/Image';
import { pressable } from '../../runTime/pressable';

/** A picture that gives way under the finger. */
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
