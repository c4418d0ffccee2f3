import { StringUtil } from '../tables/StringUtil';
import { TipsView } from './TipsView';

/** What screens call to show a toast. */
export const TipDialog = {
  showTipDialog: TipsView.showTips,

  /** The same with a text by its key. */
  showTipDialogEx: (key: string) => TipsView.showTips(StringUtil.UtilText(key)),

  /** For screens that are read with the phone held upright. */
  showVerticalTipDialog: TipsView.showVerticalTips,
};
