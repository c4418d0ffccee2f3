/** Effects that were drawn frame by frame. */
import { pathsOf } from '../../core/figures/FrameAnimTable';
import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { FrameAnimation } from '../../engine/FrameAnimation';
import { loader } from '../../engine/Loader';
import { coverStage } from './props';

const meteors = { key: 'meteor', begin: 349, end: 904, step: 6, interval: 50 };

export const sequences = {
  /** Her lids open over the whole stage. */
  wakely(done: () => void): void {
    const row = FrameAnimUtil.getPoltAtmoAnim('wakeup');
    if (!row) return done();
    const sheet = coverStage();
    const lids = sheet.addChild(new FrameAnimation());
    lids.on('complete', sheet, () => {
      sheet.removeSelf();
      FrameAnimUtil.cleanResource(row.key);
      done();
    });
    FrameAnimUtil.initAndPlayAnimation(row, lids);
  },

  /** Shooting stars. */
  star(): void {
    const frames = pathsOf(meteors);
    const sheet = coverStage();
    const sky = sheet.addChild(new FrameAnimation());
    Object.assign(sky, { width: 512, height: 288, pivotX: 256, pivotY: 144, x: 640, y: 360, scaleX: -2.5, scaleY: 2.5, interval: 50 });
    sky.on('complete', sheet, () => {
      sheet.removeSelf();
      for (const path of frames) loader.clearRes(path);
    });
    sky.loadImages(frames).play(0, false);
  },
};
