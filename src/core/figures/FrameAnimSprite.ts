import { clock } from '../../engine/Clock';
import { FrameAnimation } from '../../engine/FrameAnimation';
import { loader } from '../../engine/Loader';
import { FrameAnimUtil } from './FrameAnimUtil';
import { LogUtil } from '../util/LogUtil';

/**
 * Plays a frame animation of the table once and sends `complete`; at once for an unknown key, since a story waits for the event. The last
 * frame stays until the sprite leaves the stage, which destroys the sprite and releases its frames.
 */
export class FrameAnimSprite extends FrameAnimation {
  constructor(private readonly key: string) {
    super();
    this.on('undisplay', this, this.destroy);
    const row = FrameAnimUtil.getPoltAtmoAnim(key);
    if (!row) {
      LogUtil.error('amto is null', key);
      clock.callLater(this, this.event, 'complete');
      return;
    }
    this.size(1248, 576);
    this.scale = row.scale ?? 1;
    this.interval = row.interval;
    this.loadImages(FrameAnimUtil.getImgList(key));
    clock.once(row.interval, this, this.play, 0, false); // Leaves the first frames time to load.
  }

  override destroy(): void {
    super.destroy();
    for (const path of FrameAnimUtil.getImgList(this.key)) loader.clearRes(path);
  }
}
