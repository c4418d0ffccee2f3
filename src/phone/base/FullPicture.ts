import { Image } from '../../engine/Image';
import { Tween } from '../../engine/Tween';
import { inTheMiddle } from '../../engine/view';

/** A picture that always covers its parent. It keeps its proportions, so two of its edges can lie outside. */
export class FullPicture extends Image {
  constructor() {
    super();
    Object.assign(this, inTheMiddle);
    this.on('loaded', this, this.cover);
    this.on('display', this, this.follow);
    this.on('undisplay', this, () => Tween.clearAll(this));
  }

  /** Fades the picture in. */
  appear(): void {
    this.alpha = 0.4;
    Tween.to<FullPicture>(this, { alpha: 1 }, 300, { replace: true });
  }

  private follow(): void {
    this.parent?.on('resize', this, this.cover);
    this.cover();
  }

  private cover(): void {
    const { parent, width, height } = this;
    if (parent && width && height) this.scale = Math.max(parent.width / width, parent.height / height);
  }
}

declare module '../../engine/view' {
  interface Runtimes {
    'phone/base/FullPicture': FullPicture;
  }
}
