import { stage } from '../../engine/Stage';
import { CommonParams } from '../CommonParams';
import { LayerOrder } from '../ids/LayerOrder';
import { ErrorTipsUI } from './ui/ErrorTipsUI';

/** Shows errors in the data to developers. Players never see it. */
export class ErrorTips extends ErrorTipsUI {
  static get Instance(): ErrorTips {
    return (ErrorTips.mInstance ??= new ErrorTips());
  }
  private static mInstance?: ErrorTips;

  constructor() {
    super('ErrorTips');
    this.zOrder = LayerOrder.ERROR_TIPS;
    this.btn_close.on('click', this, this.removeSelf);
    this.on('removed', this, this.clear);
  }

  showErrorTips(text: string): void {
    if (!CommonParams.isDebug) return;
    stage.addChild(this);
    this.text_msg.text += text + ' '.repeat(9);
  }

  private clear(): void {
    this.text_msg.text = '';
  }
}
