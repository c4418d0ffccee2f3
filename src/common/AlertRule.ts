import { FormEffect } from '../core/FormEffect';
import { StringUtil } from '../core/StringUtil';
import { stage } from '../engine/Stage';
import { AlertRuleUI } from './ui/AlertRuleUI';

/** Rules to read. A tap beside the sheet closes them. */
export class AlertRule extends AlertRuleUI {
  static get Instance(): AlertRule {
    return (AlertRule.mInstance ??= new AlertRule());
  }
  private static mInstance?: AlertRule;

  static showBox(text: string): void {
    AlertRule.Instance.open(text);
  }

  constructor() {
    super('AlertRule');
    this.img_bg.on('click', this, this.close);
  }

  close(): void {
    FormEffect.closePopUpWindowEx(this.main, () => this.removeSelf());
  }

  private open(text: string): void {
    this.main.alpha = 0;
    stage.addChild(this);
    this.img_bg.mouseEnabled = false; // the second tap of an eager finger would close it again
    FormEffect.showPopUpWindowEx(this.main, () => (this.img_bg.mouseEnabled = true));
    this.lbl_rule.text = StringUtil.UtilText('common_rule');
    this.rule_label.text = text;
    this.panel.scrollBar.value = 0;
  }
}
