import { middle } from '../../engine/Pins';
import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveItemId } from '../../core/ids/ActiveItemId';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { ButtonRunTime } from '../../runTime/ButtonRunTime';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { computer_inputUI } from './ui/computer_inputUI';

/** The password: the bird in the photograph, a plover, and the mist into which it has run. */
const PASSWORD = 'PLOVERMIST';
const MOST = 12;
const lines = ['QWERTYUIOP', 'ASDFGHJKL', 'ZXCVBNM'];
/** Distance from one key to the next. */
const STEP = 90;

/** A locked computer. The password follows from the hint and a photograph. */
export class ComputerInput extends computer_inputUI {
  override init({ callback, sceneBg, box }: SceneContext): void {
    this.begin(callback, { box, activeId: ActiveId.COMPUTERINPUT, reportsAfterFade: true });
    this.fadeIn(this.img_computer, { done: () => (this.lbl_click.visible = true) });
    this.lbl_click.once('click', this, this.open);
    this.pointAt(this.click_quan);
    this.lbl_password_hint.text = StringUtil.UtilText('lbl_password_hint');
    this.layKeys();
    this.btn_delete.on('click', this, () => (this.lbl_password.text = this.lbl_password.text.slice(0, -1)));
    this.btn_enter.on('click', this, () => {
      if (!this.lbl_password.text) return TipDialog.showTipDialogEx('ComputerInput_ex_1');
      if (this.lbl_password.text !== PASSWORD) return TipDialog.showTipDialogEx('ComputerInput_ex_2');
      sceneBg.skin = ''; // the story shows the unlocked screen next
      this.finish();
    });
  }

  private layKeys(): void {
    for (const [row, line] of lines.entries())
      for (const [i, letter] of Array.from(line).entries()) {
        const key = Object.assign(new ButtonRunTime(), {
          skin: 'active_new/chapter6_to_10/computer_input/btn_zm.png',
          stateNum: 2,
          label: letter,
          labelSize: 32,
          labelColors: '#523951,#ffffff,#ffffff',
          ...middle,
        });
        key.pos((i - (line.length - 1) / 2) * STEP + 450, 47 + row * 115);
        key.on('click', this, this.type, letter);
        this.btn_box.addChild(key);
      }
  }

  private open(): void {
    this.stopPointing();
    this.openTray([ActiveItemId.EVIDENCE], item => this.read(this.box_zhitiao, this.img_zhitiao, item));
    this.img_computer.visible = false;
    this.fadeIn(this.hd_box);
  }

  private type(letter: string): void {
    if (this.lbl_password.text.length < MOST) this.lbl_password.text += letter;
    else TipDialog.showTipDialogEx('ComputerInput_ex');
  }
}

export const rows: ActiveRows = { COMPUTERINPUT: LaterScene.row(ComputerInput, 'chapter6_to_10/computer_input') };
