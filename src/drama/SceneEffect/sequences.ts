/** Effects that are frame animations. */
import { pathsOf } from '../../core/figures/FrameAnimTable';
import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { FrameAnimation } from '../../engine/FrameAnimation';
import { Label } from '../../engine/Label';
import { loader } from '../../engine/Loader';
import { everywhere } from '../../engine/view';
import { coverStage } from './props';

const meteors = { key: 'meteor', begin: 349, end: 904, step: 6, interval: 50 };

/** Longest wait for the first frames, in milliseconds. */
const PATIENCE = 3000;

export const sequences = {
  /** Eyelids open over the whole stage; `slowly` plays more of their frames. */
  wakely(done: () => void, { slowly = false } = {}): void {
    const known = FrameAnimUtil.getPoltAtmoAnim('wakeup');
    if (!known) return done();
    const row = slowly ? { ...known, end: 285, step: 2 } : known;
    const sheet = coverStage();
    const dark = sheet.addChild(Object.assign(new Label(), { bgColor: '#000000', ...everywhere }));
    const lids = sheet.addChild(new FrameAnimation());
    lids.on('complete', sheet, () => {
      sheet.removeSelf();
      FrameAnimUtil.cleanResource(row.key);
      done();
    });
    // Until the first frames are loaded, the stage is dark, as the eyes are still closed.
    const open = (): void => {
      if (sheet.destroyed) return;
      FrameAnimUtil.initAndPlayAnimation(row, lids);
      dark.removeSelf();
    };
    loader.load(FrameAnimUtil.getImgList(row.key).slice(0, 10), { patience: PATIENCE, done: open });
  },

  /** Plays shooting stars once. */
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
