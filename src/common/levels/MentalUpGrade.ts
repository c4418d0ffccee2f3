import { GameUtil } from '../../core/GameUtil';
import { FormEffect } from '../../core/screens/FormEffect';
import { progressOf } from '../../core/dramas/PlotId';
import { LayerOrder } from '../../core/ids/LayerOrder';
import { cover } from '../../core/screens/cover';
import { clock } from '../../engine/Clock';
import type { MentalUpgrade } from '../../net/answers/base';
import { UserDataReload } from '../../net/UserDataReload';
import { Help } from '../guide/Help';
import { registerPopUp } from '../popUpQueue';
import { ShowReward } from '../rewards/ShowReward';
import { mental_up_gradeUI } from '../ui/mental_up_gradeUI';
import { hideRing, showRing } from './upgradeRing';
import { playWhenLoaded } from '../playWhenLoaded';

const ATLAS = 'res/ani/commonUI/mind_up_grade.atlas';
/** Frames for which the pop-up stays. */
const FRAMES_SHOWN = 150;

/** A pop-up for a new mental level and what it brings. It closes after a moment or with a tap. */
export class MentalUpGrade extends mental_up_gradeUI {
  static get Instance(): MentalUpGrade {
    return (MentalUpGrade.mInstance ??= new MentalUpGrade());
  }
  private static mInstance?: MentalUpGrade;

  constructor() {
    super('MentalUpGrade');
    registerPopUp(this);
    cover(this.img_effect_bg);
    this.main.on('click', this, this.closeLayer);
  }

  init(upgrade: MentalUpgrade | undefined): void {
    if (!upgrade) return;
    GameUtil.raiseMentalLevel(upgrade.mentalLevel);
    UserDataReload.reloadPowerNum();
    ShowReward.Instance.afterwards(() => this.open(upgrade));
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.clearEffect();
  }

  private open(upgrade: MentalUpgrade): void {
    this.zOrder = Help.Instance.displayed ? LayerOrder.HELP + 1 : 0; // otherwise a running guide would darken the pop-up
    this.enter();
    this.clearEffect();
    this.showUpgrade(upgrade);
    playWhenLoaded(ATLAS, this, this.playEffect);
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
    showRing(this);
    clock.frameOnce(FRAMES_SHOWN, this, this.closeLayer);
  }

  /** Resets effect and timer, so that the next level-up is shown from its beginning and for its full time. */
  private clearEffect(): void {
    clock.clear(this, this.closeLayer);
    hideRing(this);
  }

  private closeLayer(): void {
    clock.clear(this, this.closeLayer);
    FormEffect.fadeOut(this.main, 300, () => this.removeSelf());
  }
}
