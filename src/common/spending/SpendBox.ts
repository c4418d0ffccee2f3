import { StringUtil } from '../../core/tables/StringUtil';
import type { Button } from '../../engine/Button';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { PopUp } from '../PopUp';

/** The base of pop-ups that ask before something is spent or bought. The button confirms, a tap beside the pop-up declines. */
export class SpendBox extends PopUp {
  declare readonly btn_sure: Button;
  declare readonly back_btn: Node;
  private m_sureHandle: (() => void) | undefined = undefined;
  /** Called whenever the pop-up has closed, also after a confirmation. */
  private m_cancleHandle: (() => void) | undefined = undefined;

  override close(): void {
    this.leave(this.m_cancleHandle);
  }

  protected override created(): void {
    super.created();
    this.btn_sure.on('click', this, this.confirm);
    this.back_btn.on('click', this, this.close);
  }

  protected ask(sure: (() => void) | undefined, cancel: (() => void) | undefined, sureLabel?: string): void {
    this.open();
    stage.pointers.taps.awaitPause(this);
    this.m_sureHandle = sure;
    this.m_cancleHandle = cancel;
    this.btn_sure.label = sureLabel || StringUtil.UtilText('btn_sure');
  }

  protected confirm(): void {
    this.leave(this.m_sureHandle, this.m_cancleHandle);
  }

  protected override clearData(): void {
    super.clearData();
    this.m_sureHandle = this.m_cancleHandle = undefined;
  }
}
