import { CommonParams } from '../core/CommonParams';
import { FormEffect } from '../core/screens/FormEffect';
import { progressOf } from '../core/dramas/PlotId';
import { SoundManager } from '../core/sound/SoundManager';
import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { MentalUpgrade } from '../net/answers/base';
import { UserDataReload } from '../net/UserDataReload';
import { ShowReward } from './ShowReward';
import { mental_up_gradeUI } from './ui/mental_up_gradeUI';
import { withPictures } from './withPictures';

const ATLAS = 'res/ani/commonUI/mind_up_grade.atlas';
/** In frames. */
const SHOWN = 150;

function turn(dial: Node, ms: number): void {
  dial.rotation = 0;
  Tween.to(dial, { rotation: 359 }, ms, { done: () => turn(dial, ms) });
}

/** The player has reached a new level: what it brings, for a moment or until she taps. */
export class MentalUpGrade extends mental_up_gradeUI {
  static get Instance(): MentalUpGrade {
    return (MentalUpGrade.mInstance ??= new MentalUpGrade());
  }
  private static mInstance?: MentalUpGrade;

  constructor() {
    super('MentalUpGrade');
    this.main.on('click', this, this.closeLayer);
  }

  init(upgrade: MentalUpgrade | undefined): void {
    if (!upgrade) return;
    UserDataReload.reloadPowerNum();
    ShowReward.Instance.afterwards(() => this.open(upgrade));
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.clearEffect();
  }

  private open(upgrade: MentalUpgrade): void {
    stage.addChild(this);
    this.clearEffect();
    this.showUpgrade(upgrade);
    this.img_effect_bg.scale = CommonParams.nMaxScale;
    FormEffect.enterForm(this.main);
    withPictures(ATLAS, this, this.playEffect);
  }

  private showUpgrade({ mentalLevel, getPower, powerLimitOri, powerLimitCurrent, openPlot }: MentalUpgrade): void {
    this.font_up_level.value = `${mentalLevel}`;
    this.lbl_add_power.text = `+${getPower}`;
    this.lbl_last_power.text = `${powerLimitOri}`;
    this.lbl_now_power.text = `${powerLimitCurrent}`;
    const { chapter, plots } = progressOf(openPlot ?? '');
    this.lbl_polt_id.text = `${chapter}-${plots}`;
    this.lbl_polt_id.visible = Boolean(openPlot);
  }

  private playEffect(): void {
    this.clearEffect();
    Tween.to(this.box_effect, { alpha: 1 }, 500);
    Tween.to(this.img_start, { scale: 1 }, 500, { ease: 'backOut' });
    turn(this.img_dizuo, 25_000);
    turn(this.img_biaopan, 15_000);
    SoundManager.playSound('yuanxing');
    clock.frameOnce(SHOWN, this, this.closeLayer);
  }

  /** Resets effect and timer, so that the next level-up is shown from its beginning and for its full time. */
  private clearEffect(): void {
    clock.clear(this, this.closeLayer);
    for (const part of [this.box_effect, this.img_start, this.img_dizuo, this.img_biaopan]) Tween.clearAll(part);
    this.box_effect.alpha = this.img_start.scale = 0;
  }

  private closeLayer(): void {
    clock.clear(this, this.closeLayer);
    this.main.mouseEnabled = false;
    Tween.to(this.main, { alpha: 0 }, 300, { replace: true, done: () => this.removeSelf() });
  }
}
