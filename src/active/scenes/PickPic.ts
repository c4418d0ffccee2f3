import { middle } from '../../engine/Pins';
import { LogUtil } from '../../core/util/LogUtil';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';

const PICTURE = 'res/image/hudong/pic.png';

/** Shows a photograph in front of the story's background and moves it up. A later step of the story fades the photograph out. */
function pickPic({ sceneBg, item, callback }: SceneContext): void {
  const table = sceneBg.parent!;
  const before = table.child('pic');
  if (item.value === 0) {
    before?.destroy();
    const pic = Object.assign(new Image(PICTURE), { name: 'pic', width: 456, height: 645, ...middle, mouseEnabled: false });
    Object.assign(pic, { x: 780, y: 571, scale: 1.5, rotation: -5, alpha: 0 });
    table.addChildAt(pic, table.indexOf(sceneBg) + 1);
    const rise = (): void => void Tween.to<Node>(pic, { y: -39 }, 1000, { ease: 'sineInOut', done: callback });
    Tween.to<Node>(pic, { alpha: 1 }, 1000, { done: rise });
  } else if (item.value === 1 && before) {
    const done = (): void => {
      before.destroy();
      callback();
    };
    Tween.to(before, { alpha: 0 }, 1000, { replace: true, done });
  } else {
    LogUtil.error(`No photograph can be picked up with the value ${item.value}`);
    callback();
  }
}

export const rows: ActiveRows = { PICKPIC: { files: PICTURE, start: pickPic } };
