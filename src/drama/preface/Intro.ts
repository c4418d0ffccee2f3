import { CommonParams } from '../../core/CommonParams';
import { ActiveId } from '../../core/ids/ActiveId';
import { UIUtil } from '../../core/screens/UIUtil';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import { storage } from '../../engine/Storage';
import { ActiveRecord } from '../../net/ActiveRecord';
import type { PrefaceChapter } from './PrefaceChapter';

export const INTRO = 'res/spine/form/preface/preface.sk';
export const INTRO_MUSIC = 'shenmiguiyi';
/** Milliseconds of darkness after the intro. */
const DARK = 2000;

const seenKey = (): string => `playPreface_${CommonParams.userInfo.userId}`;

/** The animation before the prologue. It plays once per device. */
export class Intro {
  constructor(private readonly chapter: PrefaceChapter) {}

  playAnimation(done: () => void): void {
    if (storage.get(seenKey()) === '1') return done();
    const { box_intro, box_intro_figure, box_black_mask } = this.chapter;
    const figure = UIUtil.createSkeleton(INTRO, box_intro_figure);
    if (!figure) return done(); // the animation is missing, so the story starts without it
    box_intro.visible = true;
    SoundManager.setMusicVolume(0);
    SoundManager.playMusic(INTRO_MUSIC);
    SoundManager.musicVolumeFadeIn();
    figure.once('stopped', this, () => {
      this.clear();
      box_black_mask.visible = true;
      storage.set(seenKey(), '1');
      ActiveRecord.enterActive(ActiveId.PREFACE_ANIM);
      clock.once(DARK, this, done);
    });
    figure.play(0, false);
  }

  clear(): void {
    clock.clearAll(this);
    const { box_intro, box_intro_figure } = this.chapter;
    box_intro_figure.destroyChildren();
    UIUtil.clearTemplet(INTRO);
    box_intro.visible = false;
  }
}
