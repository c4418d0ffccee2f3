import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveItemId } from '../../core/ids/ActiveItemId';
import { SoundManager } from '../../core/sound/SoundManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { clock } from '../../engine/Clock';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { ATMUI } from './ui/ATMUI';

/** Read aloud in Chinese, the digits sound like "I just love it, don't be angry". */
const PIN = '592847';

/**
 * A cash machine: the player inserts the card, types the PIN and queries the balance. After a pause for the story, she takes the card back.
 */
export class ATM extends ATMUI {
  protected override readonly alwaysReportsExit = true;
  /** The digits typed so far. */
  private m_numStr = '';

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, activeId: ActiveId.ATM });
    for (let digit = 1; digit <= 9; digit++) this.child(`${digit}`, true)!.on('click', this, this.press, () => this.type(digit));
    this.btn_txt_10.text = StringUtil.UtilText('atm_btn_txt_10');
    this.btn_txt_10.on('click', this, this.press, () => this.check());
    this.btn_txt_11.text = StringUtil.UtilText('atm_btn_txt_11');
    this.btn_txt_11.on('click', this, this.press, () => this.show(''));
    this.btn_check_pwd.on('click', this, this.check);
    this.btn_query.once('click', this, this.query);
    this.openTray([ActiveItemId.BANK_CARD, ActiveItemId.PASS_WORD_SCRIP], item => this.take(item));
  }

  private take(item: ActiveItemId): void {
    if (item === ActiveItemId.PASS_WORD_SCRIP) return this.read(this.box_zhitiao, this.img_zhitiao, item);
    this.fadeIn(this.img_card);
    this.img_card.once('down', this, this.insert); // the player taps the card or pushes it into the slot
  }

  private insert(): void {
    this.fadeOut(this.img_card);
    this.fadeIn(this.img_card_mask, { done: () => (this.box_password.visible = true) });
  }

  /** Handles a key. Keys do nothing without a card, or once the balance has been queried. */
  private press(act: () => void): void {
    if (!this.img_card_mask.visible || this.box_exit.visible) return;
    SoundManager.playSound('didi');
    act();
  }

  private type(digit: number): void {
    if (this.m_numStr.length < PIN.length) this.show(`${this.m_numStr}${digit}`);
  }

  private show(typed: string): void {
    this.m_numStr = this.txt_password.text = typed;
  }

  private check(): void {
    if (this.m_numStr !== PIN) return TipDialog.showTipDialogEx('pwd_error');
    this.box_password.visible = false;
    this.box_query.visible = true;
  }

  private query(): void {
    this.box_query.visible = false;
    this.box_exit.visible = true;
    this.pause();
  }

  protected override resume(context: SceneContext): void {
    super.resume(context);
    this.pointAt(this.btn_exit);
    this.btn_exit.once('click', this, this.giveBack);
  }

  private giveBack(): void {
    const { img_card, img_card_mask } = this;
    this.stopPointing();
    this.btn_exit.mouseEnabled = false;
    this.fadeOut(img_card_mask);
    img_card.pos(836, 490);
    const inTray = (): void => {
      this.mouseEnabled = false; // nothing more can be taken out of the tray
      clock.once(1000, this, this.finish);
    };
    this.fadeIn(img_card, { done: () => this.moveToTray(img_card, ActiveItemId.BANK_CARD, { done: inTray }) });
  }
}

export const rows: ActiveRows = { ATM: { ...LaterScene.pausingRow(ATM, 'ATM'), sounds: ['didi'] } };
