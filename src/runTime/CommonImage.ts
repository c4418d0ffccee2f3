import { UIUtil } from '../core/screens/UIUtil';
import { Image } from '../engine/Image';

/** A large picture that is forgotten when it leaves the display. Whoever shows it again gives it its skin again. */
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
