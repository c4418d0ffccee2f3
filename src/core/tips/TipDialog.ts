import { CommonParams } from '../CommonParams';
import { StringUtil } from '../tables/StringUtil';
import { TipsView } from './TipsView';

/** What screens call to show a toast. While she holds the phone, all of them are upright. */
export const TipDialog = {
  showTipDialog(text: string): void {
    if (CommonParams.inPhone) TipsView.showVerticalTips(text);
    else TipsView.showTips(text);
  },

  /** The same with a text by its key. */
  showTipDialogEx: (key: string) => TipDialog.showTipDialog(StringUtil.UtilText(key)),

  /** For screens that are read with the phone held upright. */
  showVerticalTipDialog: TipsView.showVerticalTips,
};
