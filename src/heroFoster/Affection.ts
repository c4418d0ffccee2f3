import { CommonParams } from '../core/CommonParams';
import { FeelLevelConfig } from '../core/FeelLevelConfig';
import { GameUtil } from '../core/GameUtil';
import { TweenUtil } from '../core/screens/TweenUtil';
import { feelings } from '../core/UserInfo';
import { RandomUtil } from '../core/util/RandomUtil';
import { clock } from '../engine/Clock';
import { Image } from '../engine/Image';
import { middle } from '../engine/Pins';
import { Pool } from '../engine/Pool';
import { Tween } from '../engine/Tween';
import { UserDataReload } from '../net/UserDataReload';
import type { heroFosterUI } from './ui/heroFosterUI';

/** Y position of the liquid in an empty heart; in a full heart it is 0. */
const EMPTY = 54;
/** Length of a wave in pixels. */
const WAVE = 83;
/** Milliseconds before the glass heart fades in, and those of the fade. */
const FADE = 200;
/** Number of hearts in a burst. */
const HEARTS = 11;

/** The level of a hero's affection, and his progress to the next level. */
export function feelingOf(heroId: number): { level: number; has: number; need: number } {
  const field = feelings[heroId]?.[0];
  const amount = field ? CommonParams.userInfo[field] : 0;
  const level = FeelLevelConfig.getFeelLevel(amount);
  return { level, has: amount - FeelLevelConfig.getFeelNumBuyLevel(level)!, need: FeelLevelConfig.getNeedFeelNumBuyLev(level) };
}

/** The affection of the current hero: a glass heart that fills, and bursts of small hearts when the affection grows. */
export class Affection {
  constructor(private readonly view: heroFosterUI) {}

  initFeel(): void {
    const { lbl_feel_level, lbl_feel_num, img_feel_mask, img_far_wave } = this.view;
    const { level, has, need } = feelingOf(CommonParams.nMainPersonId);
    lbl_feel_level.text = `Lv.${level}`;
    lbl_feel_num.text = `${has}/${need}`;
    img_feel_mask.y = img_far_wave.y = EMPTY - Math.floor(EMPTY * Math.min(1, need ? has / need : 0));
  }

  /** Adds a gain of affection. Then reloads the player's record, since another answer may have counted the same gain already. */
  addFeelNum(value: number | undefined, heroId: number = CommonParams.nMainPersonId): void {
    if (value === undefined) return;
    const before = feelingOf(heroId).level;
    GameUtil.updataFeelNum(value, heroId);
    UserDataReload.reloadUserInfoByNet();
    if (heroId !== CommonParams.nMainPersonId) return;
    this.initFeel();
    const { lbl_feel_level, lbl_feel_num, lbl_add_feel_num: gain } = this.view;
    if (feelingOf(heroId).level > before) TweenUtil.capitalChange(lbl_feel_level);
    TweenUtil.capitalChange(lbl_feel_num);
    gain.text = value ? `+${value}` : '';
    gain.alpha = 0;
    Tween.to(gain, { alpha: 1 }, 300, { replace: true });
    Tween.to(gain, { alpha: 0 }, 500, { delay: 4000 });
  }

  /** Fades in the liquid of the glass heart. */
  show(): void {
    Tween.to(this.view.box_feel, { alpha: 1 }, FADE, { delay: FADE });
  }

  /** Sets where the small hearts rise: in front of the hero, also when he stands at the left beside a panel. */
  place(left: boolean): void {
    this.view.box_heart.centerX = left ? -245 : 5;
  }

  startWave(): void {
    const { img_feel_mask, img_far_wave } = this.view;
    clock.frameLoop(1, img_feel_mask, () => {
      img_feel_mask.x = (img_feel_mask.x + 0.5) % WAVE;
      img_far_wave.x = WAVE - img_feel_mask.x;
    });
  }

  /** Plays a burst of hearts, then calls `done`, also when the screen has closed meanwhile. Bursts can overlap. */
  playHeart(done?: () => void): void {
    const { box_heart } = this.view;
    let hearts = 0;
    const beat = () => {
      if (hearts++ < HEARTS) return box_heart.displayed ? this.showHeart() : undefined;
      clock.clear(box_heart, beat);
      done?.();
    };
    clock.frameLoop(6, box_heart, beat);
  }

  /** Ends the wave, hides the liquid and removes the small hearts. */
  clear(): void {
    const { img_feel_mask, box_feel, box_heart, lbl_add_feel_num } = this.view;
    clock.clearAll(img_feel_mask);
    for (const heart of [...box_heart.children]) this.forget(heart as Image);
    for (const part of [box_feel, lbl_add_feel_num]) {
      Tween.clearAll(part);
      part.alpha = 0;
    }
  }

  private showHeart(): void {
    const heart = this.view.box_heart.addChild(Pool.take('heart', () => new Image()));
    const [x, y, rotation] = [RandomUtil.limit(-20, 20), RandomUtil.limit(-20, 20), RandomUtil.limit(-45, 45)];
    Object.assign(heart, { skin: 'chuyouNew/heroFoster/heart.png', ...middle, x, y, rotation, scale: 0, alpha: 1 });
    const rise = () => Tween.to(heart, { scale: 0, y: -200, alpha: 0 }, RandomUtil.limit(800, 1000), { done: () => this.forget(heart) });
    Tween.to(heart, { scale: RandomUtil.limit(0.5, 1.5) }, 500, { ease: 'backOut', done: rise });
  }

  private forget(heart: Image): void {
    Tween.clearAll(heart);
    heart.removeSelf();
    Pool.putBack('heart', heart);
  }
}
