import type { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { everywhere } from '../../engine/view';

/**
 * Shows a dark ground in place of a background that is still loading, so that the screen below does not show through. Only for photographs
 * (".jpg"): other pictures may be transparent.
 */
export function darkGround(picture: Image): void {
  const ground = Object.assign(new Label(), { bgColor: '#1b1a38', ...everywhere });
  picture.on('display', ground, () => {
    if (picture.skin.endsWith('.jpg') && !picture.texture) picture.parent!.addChildAt(ground, picture.parent!.indexOf(picture));
  });
  picture.on('loaded', ground, () => ground.removeSelf());
}
