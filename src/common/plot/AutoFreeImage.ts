import { Image } from '../../engine/Image';
import { loader } from '../../engine/Loader';

/** A picture that is shown once: it is destroyed when it leaves the display. By default its file is removed from the memory too. */
export class AutoFreeImage extends Image {
  constructor(private readonly autoFree = true) {
    super();
    this.on('undisplay', this, this.free);
  }

  private free(): void {
    const { skin } = this;
    this.destroy();
    if (this.autoFree && skin) loader.clearRes(skin);
  }
}
