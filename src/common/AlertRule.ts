import { StringUtil } from '../core/tables/StringUtil';
import { AlertRuleUI } from './ui/AlertRuleUI';

/** A pop-up with the rules of a screen as text. A tap beside it closes it. */
export class AlertRule extends AlertRuleUI {
  static get Instance(): AlertRule {
    return (AlertRule.mInstance ??= new AlertRule());
  }
  private static mInstance?: AlertRule;

  static showBox(text: string): void {
    const { Instance: box } = AlertRule;
    box.open();
    box.lbl_rule.text = StringUtil.UtilText('common_rule');
    box.rule_label.text = text;
    box.panel.scrollBar.value = 0;
  }

  constructor() {
    super('AlertRule');
    this.img_bg.on('click', this, this.close);
  }
}
