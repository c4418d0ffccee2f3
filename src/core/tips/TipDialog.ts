import { CommonParams } from '../CommonParams';
import { StringUtil } from '../tables/StringUtil';
import { TipsView } from './TipsView';

/** Shows a toast; upright while the in-game phone is open. */
export const TipDialog = {
  showTipDialog(text: string): void {
    if (CommonParams.inPhone) TipsView.showVerticalTips(text);
    else TipsView.showTips(text);
  },

  /** Shows a text as a toast, by its key. */
  showTipDialogEx: (key: string) => TipDialog.showTipDialog(StringUtil.UtilText(key)),

  /** Shows an upright toast, for screens that are read with the phone held upright. */
  showVerticalTipDialog: TipsView.showVerticalTips,
};
