import { clock } from '../../engine/Clock';
import { FrameAnimation } from '../../engine/FrameAnimation';
import { loader } from '../../engine/Loader';
import { FrameAnimUtil } from './FrameAnimUtil';
import { LogUtil } from '../util/LogUtil';

/**
 * Plays a sequence of the table once, however long it is, and ends with `complete`; an unknown one does so at once, since a story
 * waits for it. The last frame stays until the sprite leaves the display, which is the end of it and of its pictures.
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
    clock.once(row.interval, this, this.play, 0, false); // the first frames come in the meantime
  }

  override destroy(): void {
    super.destroy();
    for (const path of FrameAnimUtil.getImgList(this.key)) loader.clearRes(path);
  }
}
