import { UIUtil } from '../core/screens/UIUtil';
import { Image } from '../engine/Image';

/** An image that releases its picture when it is no longer displayed. Set `skin` again to show it again. */
export class CommonImage extends Image {
  constructor() {
    super();
    this.on('undisplay', this, UIUtil.clearImage, this);
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/CommonImage': CommonImage;
  }
}
