import { opens } from '../core/screens/Form';
import { FormID } from '../core/ids/FormID';
import { AlertRuleImage } from './AlertRuleImage';

export const commonForms = {
  [FormID.ALERTRULEIMAGE]: opens(
    () => AlertRuleImage.Instance,
    (rules, formName: string) => rules.init(formName),
  ),
};
