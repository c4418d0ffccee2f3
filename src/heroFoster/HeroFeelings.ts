import { middle } from '../engine/Pins';
import { CommonParams, currentHero } from '../core/CommonParams';
import { TimeLeft } from '../core/TimeLeft';
import { FeelLevelConfig } from '../core/FeelLevelConfig';
import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { TweenUtil } from '../core/screens/TweenUtil';
import { StringUtil } from '../core/tables/StringUtil';
import { feelings } from '../core/UserInfo';
import { RandomUtil } from '../core/util/RandomUtil';
import { TimeUtil } from '../core/util/TimeUtil';
import { clock } from '../engine/Clock';
import { Image } from '../engine/Image';
import { Pool } from '../engine/Pool';
import { Tween } from '../engine/Tween';
import type { MoodDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { heroFosterUI } from './ui/heroFosterUI';

/** Y position of the liquid in an empty heart; in a full heart it is 0. */
const EMPTY = 54;
/** Length of a wave in pixels. */
const WAVE = 83;
/** Number of hearts in a burst. */
const HEARTS = 11;

/** The bands of a hero's mood, and the face that the moon and the hero show. A mood of exactly 10 belongs to the first band here. */
const moods = [
  { from: 0, to: 10, face: 1 },
  { from: 10, to: 90, face: 2 },
  { from: 90, to: 100, face: 3 },
] as const;
const moodOf = (mood: number) => (mood <= 10 ? moods[0] : mood < 90 ? moods[1] : moods[2]);

/** The level of a hero's affection, and his progress to the next level. */
export function feelingOf(heroId: number): { level: number; has: number; need: number } {
  const field = feelings[heroId]?.[0];
  const amount = field ? CommonParams.userInfo[field] : 0;
  const level = FeelLevelConfig.getFeelLevel(amount);
  return { level, has: amount - FeelLevelConfig.getFeelNumBuyLevel(level)!, need: FeelLevelConfig.getNeedFeelNumBuyLev(level) };
}

/** The affection of the current hero as a heart that fills, and his mood as a moon with a ring. */
export class HeroFeelings extends heroFosterUI {
  protected m_nMoodNum = 0;
  private readonly calmDown = new TimeLeft(this.img_mood_arrow, left => (this.lbl_mood_time.text = TimeUtil.formatTime(left)));

  // The heart

  initFeel(): void {
    const { level, has, need } = feelingOf(CommonParams.nMainPersonId);
    this.lbl_feel_level.text = `Lv.${level}`;
    this.lbl_feel_num.text = `${has}/${need}`;
    this.img_feel_mask.y = this.img_far_wave.y = EMPTY - Math.floor(EMPTY * Math.min(1, need ? has / need : 0));
  }

  /** Adds a gain of affection. Then reloads the player's record, since another answer may have counted the same gain already. */
  addFeelNum(value: number | undefined, heroId: number = CommonParams.nMainPersonId): void {
    if (value === undefined) return;
    const before = feelingOf(heroId).level;
    GameUtil.updataFeelNum(value, heroId);
    UserDataReload.reloadUserInfoByNet();
    if (heroId !== CommonParams.nMainPersonId) return;
    this.initFeel();
    if (feelingOf(heroId).level > before) TweenUtil.capitalChange(this.lbl_feel_level);
    TweenUtil.capitalChange(this.lbl_feel_num);
    const { lbl_add_feel_num: gain } = this;
    gain.text = value ? `+${value}` : '';
    gain.alpha = 0;
    Tween.to(gain, { alpha: 1 }, 300, { replace: true });
    Tween.to(gain, { alpha: 0 }, 500, { delay: 4000 });
  }

  /** Shows the gain from a gift or new clothes. */
  showAddFeel(value: number, isMood: boolean): void {
    if (isMood) return this.addMoodNum(value);
    this.addFeelNum(value);
    this.playHeart();
  }

  protected startWave(): void {
    clock.frameLoop(1, this.img_feel_mask, () => {
      this.img_feel_mask.x = (this.img_feel_mask.x + 0.5) % WAVE;
      this.img_far_wave.x = WAVE - this.img_feel_mask.x;
    });
  }

  /** Plays a burst of hearts, then calls `done`, also when the screen has closed meanwhile. Bursts can overlap. */
  protected playHeart(done?: () => void): void {
    let hearts = 0;
    const beat = () => {
      if (hearts++ < HEARTS) return this.displayed ? this.showHeart() : undefined;
      clock.clear(this.box_heart, beat);
      done?.();
    };
    clock.frameLoop(6, this.box_heart, beat);
  }

  private showHeart(): void {
    const heart = this.box_heart.addChild(Pool.take('heart', () => new Image()));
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

  // The moon

  protected initMood(): void {
    this.m_nMoodNum = 0;
    this.calmDown.stop();
    this.queryMood();
  }

  /** Adds a gain of mood. Then asks the server for the mood, since another answer may have counted the same gain already. */
  addMoodNum(value: number | undefined): void {
    if (value === undefined) return;
    this.showMood(this.m_nMoodNum + value);
    this.queryMood();
  }

  private queryMood(): void {
    NetDao.chuyou_queryUserMood({ personId: CommonParams.nMainPersonId }, { owner: this, about: currentHero, success: this.moodCame });
  }

  private moodCame({ moodNums, coolTime }: MoodDTO): void {
    this.showMood(moodNums);
    this.img_mood_arrow.visible = coolTime > 0;
    this.lbl_time_to_calm_down.text = StringUtil.UtilText('Time_to_calm_down');
    this.calmDown.start(coolTime);
  }

  private showMood(mood: number): void {
    const { from, to, face } = moodOf(mood);
    this.m_nMoodNum = mood;
    this.img_face.skin = `chuyouNew/heroFoster/face_${face}.png`;
    this.img_mood_good.visible = face === 3;
    this.showMoodBar(Math.min(1, (mood - from) / (to - from)));
    FormEntityMap.getFormEntity(FormID.MAINR_ROOM)?.playFaceAnimation(face);
  }

  private showMoodBar(share: number): void {
    this.img_mood_part.clear();
    if (share > 0) this.img_mood_part.drawPie([0, 0, 44], [0, Math.floor(360 * share)], '#CABFF8');
  }

  protected override clearData(): void {
    super.clearData();
    this.calmDown.stop();
    clock.clearAll(this.img_feel_mask);
    for (const heart of [...this.box_heart.children]) this.forget(heart as Image);
    Tween.clearAll(this.lbl_add_feel_num);
    this.lbl_add_feel_num.alpha = 0;
  }
}
