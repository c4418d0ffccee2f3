import { FormEffect } from '../../core/screens/FormEffect';
import { EventName } from '../../core/ids/EventName';
import { cover } from '../../core/screens/cover';
import { SoundManager } from '../../core/sound/SoundManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { clock } from '../../engine/Clock';
import { Tween } from '../../engine/Tween';
import { Help } from '../guide/Help';
import { registerPopUp } from '../popUpQueue';
import { feel_up_gradeUI } from '../ui/feel_up_gradeUI';
import { hideRing, showRing } from './upgradeRing';

/** Milliseconds of the animation of the gained affection. */
const GAIN_TIME = 1300;
/** Frames for which the new level is shown. */
const LEVEL_FRAMES = 120;
const STRIP = { from: 370, to: 228 };

/** Shows how much a hero's affection has grown, and his new level if he has reached one. Closes by itself. */
export class FeelUpGrade extends feel_up_gradeUI {
  static get Instance(): FeelUpGrade {
    return (FeelUpGrade.mInstance ??= new FeelUpGrade());
  }
  private static mInstance?: FeelUpGrade;

  /** Whether the display shows a new level or is about to. Another gain of affection must not end this early. */
  private showsLevel = false;

  constructor() {
    super('FeelUpGrade');
    registerPopUp(this);
    cover(this.img_effect_bg);
    this.listen(EventName.CLOSE_FEEL_UP, this.hideFeelUp);
  }

  init(heroId: number, gain: number, level: number): void {
    this.open();
    this.showAddNum(heroId, gain);
    this.showLevels(heroId, level);
    clock.once(GAIN_TIME, this, this.playEffect);
  }

  initAddNum(heroId: number, gain: number): void {
    if (!heroId || gain < 1) return;
    if (!this.showsLevel) {
      this.open();
      clock.once(GAIN_TIME, this, this.exitForm);
    }
    this.showAddNum(heroId, gain);
  }

  showFeelLevUp(heroId: number, level: number): void {
    this.open();
    FormEffect.halt(this.main);
    this.img_add_mental.visible = false;
    this.showLevels(heroId, level);
    this.playEffect();
  }

  /** Closes the display early, because a guide continues. */
  hideFeelUp(): void {
    Tween.to(this.img_add_mental, { alpha: 0, y: STRIP.to }, 300, { replace: true, done: () => this.exitForm() });
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    Tween.clearAll(this.img_add_mental);
    hideRing(this);
    this.showsLevel = false;
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_haogandu.text = StringUtil.UtilText('haogandu_ex');
  }

  /** Opens the display. An animation that is still running ends first, with all its timers. */
  private open(): void {
    clock.clearAll(this);
    FormEffect.halt(this.main);
    hideRing(this);
    this.showsLevel = false;
    this.enter();
    this.mouseEnabled = !Help.Instance.displayed; // the guide already points to the next control
  }

  private showAddNum(heroId: number, gain: number): void {
    const { img_add_mental: strip } = this;
    Tween.clearAll(strip);
    strip.visible = gain >= 1;
    if (!strip.visible) return;
    SoundManager.playSound('add_num');
    Object.assign(strip, { alpha: 0, y: STRIP.from });
    this.img_persion.skin = `commonUI/feel_up_grade/persion_${heroId}.png`;
    this.add_num.text = `+${gain}`;
    Tween.to(strip, { alpha: 1 }, 200);
    Tween.to(strip, { alpha: 0, y: STRIP.to }, 500, { delay: 800 });
  }

  private showLevels(heroId: number, level: number): void {
    const name = StringUtil.UtilText('level_text');
    this.showsLevel = true;
    this.lbl_name.text = StringUtil.QueryPersonName(heroId);
    this.lbl_level.text = `${name}${level - 1}`;
    this.lbl_up_level.text = `${name}${level}`;
  }

  private playEffect(): void {
    showRing(this);
    clock.frameOnce(LEVEL_FRAMES, this, this.exitForm);
  }

  override exitForm(): void {
    clock.clearAll(this);
    this.showsLevel = false;
    FormEffect.fadeOut(this.main, 300, () => this.removeSelf());
  }
}
