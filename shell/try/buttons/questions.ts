/*
 * Test buttons for the small windows that ask or tell something: questions, a notice, toasts and
 * rules.
 */
import { AlertRule } from '../../../src/common/AlertRule';
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { StringUtil } from '../../../src/core/tables/StringUtil';
import { AskBox } from '../../../src/core/tips/AskBox';
import { TipDialog } from '../../../src/core/tips/TipDialog';
import { no, yes } from '../samples';

export default {
  Question: () => AskBox.Instance.showBox('要把这封信交给他吗？', yes, no),
  'Long question': () =>
    AskBox.Instance.showBox(
      '信封没有署名，封蜡上印着一弯月亮。打开以后，今晚的故事就会走向另一边，不能再回头了。要打开吗？',
      yes,
      no,
      '打开',
    ),
  // One callback is enough here, while a question takes one for yes and one for no.
  Notice: () => AskBox.Instance.showBoxSure(StringUtil.UtilText('capital_sl_get_tips'), yes),
  // This method is given the key of a text; the upright toast below gets the text itself, looked
  // up with UtilText from the same key.
  Toast: () => TipDialog.showTipDialogEx('jingqingqidai'),
  'Upright toast': () => TipDialog.showVerticalTipDialog(StringUtil.UtilText('jingqingqidai')),
  Rules: () => AlertRule.showBox(StringUtil.UtilText('cardAscRule')),
  'Rules of a screen': () => openForm(FormID.ALERTRULEIMAGE, 'CatMain'),
};
