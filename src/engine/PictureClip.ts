import type { Texture } from 'pixi.js';
import { Image } from './Image';
import { withProperties } from './properties';
import { slice } from './slice';

/** Shows one frame of a picture that contains several, in columns and rows. */
export class PictureClip extends withProperties(Image, { clipX: 1, clipY: 1, index: 0 }) {
  protected override changed(): void {
    this.draw();
    this.contentResized();
  }

  protected override partOf(texture: Texture): Texture {
    const { clipX, clipY, index } = this;
    const width = texture.orig.width / clipX;
    const height = texture.orig.height / clipY;
    return slice(texture, [(index % clipX) * width, Math.floor(index / clipX) * height, width, height]);
  }
}
