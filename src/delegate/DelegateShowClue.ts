import { LayerOrder } from '../core/ids/LayerOrder';
import { StringUtil } from '../core/tables/StringUtil';
import { blurOf, isClear } from './clues';
import { currentCase } from './currentCase';
import { delegate_show_clueUI } from './ui/delegate_show_clueUI';

/** The clue of the current step. With too few stars its text is blurred. */
export class DelegateShowClue extends delegate_show_clueUI {
  static get Instance(): DelegateShowClue {
    return (DelegateShowClue.mInstance ??= new DelegateShowClue());
  }
  private static mInstance?: DelegateShowClue;

  constructor() {
    super('DelegateShowClue');
    this.zOrder = LayerOrder.DELEGATE_SHOW_CLUE;
  }

  init(stars: number): void {
    this.enter();
    const key = `${currentCase.key()}_${currentCase.order}`;
    this.lbl_clue_state_desc.text = StringUtil.UtilText(isClear(stars) ? 'new_delegate_full_clue' : 'new_delegate_mohu_clue');
    this.lbl_clue_id.text = StringUtil.UtilText(`new_delegate_clue_index_${key}`);
    this.lbl_clue_info.text = StringUtil.UtilText(`new_delegate_clue_info_${key}`);
    this.lbl_clue_info.blur = blurOf(stars);
    this.panel_info.scrollBar.value = 0;
    this.panel_info.refresh();
  }
}
