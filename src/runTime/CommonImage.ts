import { Image } from '../engine/Image';
import { loader } from '../engine/Loader';

/** A large picture that is forgotten when it leaves the display. Whoever shows it again gives it its skin again. */
export class CommonImage extends Image {
  constructor() {
    super();
    this.on('undisplay', this, this.clearData);
  }

  private clearData(): void {
    const path = this.skin;
    this.texture = undefined;
    if (path) loader.clearRes(path);
  }
}

declare module '../engine/view' {
  interface Runtimes {
    'runTime/CommonImage': CommonImage;
  }
}
