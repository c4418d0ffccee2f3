import { SoundManager } from '../../core/sound/SoundManager';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { password_caleUI } from './ui/password_caleUI';

/** The door code: the time of its last change, as printed on the receipt under the door. */
const CODE = '0726';

/** A door with a keypad. The right code opens it. */
export class PassWorldCalc extends password_caleUI {
  /** The digits typed so far. */
  private m_sCalcNum = '';

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, fade: 0 });
    this.box_cale.scaleY = 0;
    this.txt_cale_click.once('click', this, this.open);
    const { btn_0, btn_1, btn_2, btn_3, btn_4, btn_5, btn_6, btn_7, btn_8, btn_9 } = this;
    [btn_0, btn_1, btn_2, btn_3, btn_4, btn_5, btn_6, btn_7, btn_8, btn_9].forEach((key, digit) => key.on('click', this, this.type, digit));
    this.btn_del.on('click', this, () => this.show(this.m_sCalcNum.slice(0, -1)));
    this.btn_tips.on('click', this, this.showClue);
    this.btn_sure.on('click', this, this.check);
    this.pointAt(this.txt_cale_click);
  }

  /** Draws a line from the door to the keypad, then unfolds the keypad. */
  private open(): void {
    const { box_main, box_line, img_mask, box_cale, sp_tips_1 } = this;
    this.stopPointing();
    box_main.visible = true;
    box_main.alpha = 0;
    Tween.to<Node>(box_main, { alpha: 1 }, 500);
    const help = (): void => void Tween.to<Node>(sp_tips_1, { alpha: 1 }, 500);
    const unfold = (): void => {
      box_line.visible = false;
      Tween.to<Node>(box_cale, { scaleY: 1 }, 500, { done: help });
    };
    Tween.to<Node>(img_mask, { width: 700 }, 1000, { done: unfold });
  }

  private type(digit: number): void {
    if (this.m_sCalcNum.length === CODE.length) return;
    SoundManager.playSound('didi');
    this.show(this.m_sCalcNum + digit);
  }

  private show(typed: string): void {
    this.m_sCalcNum = this.font_num.value = typed;
  }

  private showClue(): void {
    SoundManager.playSound('didi');
    this.sp_tips_2.scaleX = 0;
    Tween.to<Node>(this.sp_tips_2, { scaleX: 1, alpha: 1 }, 1000, { replace: true });
  }

  private check(): void {
    SoundManager.playSound('didi');
    if (this.m_sCalcNum !== CODE) return TipDialog.showTipDialogEx('pwd_error');
    this.continueStory();
    this.finish();
  }
}

export const rows: ActiveRows = { PASS_WORD_CALC: { ...LaterScene.row(PassWorldCalc, 'pass_word_calc'), sounds: ['didi'] } };
