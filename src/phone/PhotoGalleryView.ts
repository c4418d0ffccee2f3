import { loader } from '../engine/Loader';
import { Tween } from '../engine/Tween';
import { photo_gallery_viewUI } from './ui/photo_gallery_viewUI';

/** A picture that fills the phone. */
export class PhotoGalleryView extends photo_gallery_viewUI {
  static get Instance(): PhotoGalleryView {
    return (this.mInstance ??= new PhotoGalleryView());
  }
  private static mInstance?: PhotoGalleryView;

  private url = '';
  private release = false;

  constructor() {
    super('PhotoGalleryView');
    this.exit_btn.on('click', this, this.close);
    this.box_preview.preview.on('loaded', this, this.reveal);
  }

  /** With `release` the picture leaves the memory when this page closes. */
  show(url: string, release = false): void {
    Object.assign(this, { url, release });
    this.enter();
    this.box_preview.preview.alpha = 0;
    this.box_preview.preview.skin = url;
  }

  private reveal(): void {
    const { box_preview } = this;
    box_preview.fit();
    Tween.to(box_preview.preview, { alpha: 1 }, 300, { replace: true });
  }

  protected override clearData(): void {
    super.clearData();
    const { preview } = this.box_preview;
    Tween.clearAll(preview);
    preview.skin = '';
    if (this.release) loader.clearRes(this.url);
  }
}
