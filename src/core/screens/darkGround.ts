import type { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { everywhere } from '../../engine/view';

/**
 * The picture behind a whole screen has not come: until it does, a dark ground takes its place, or the screen below would look
 * through. Only photographs are opaque, so nothing is missing where another picture is late.
 */
export function darkGround(picture: Image): void {
  const ground = Object.assign(new Label(), { bgColor: '#1b1a38', ...everywhere });
  picture.on('display', ground, () => {
    if (picture.skin.endsWith('.jpg') && !picture.texture) picture.parent!.addChildAt(ground, picture.parent!.indexOf(picture));
  });
  picture.on('loaded', ground, () => ground.removeSelf());
}
