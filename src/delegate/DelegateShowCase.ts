import { CommonParams } from '../core/CommonParams';
import { StringUtil } from '../core/tables/StringUtil';
import { delegate_show_caseUI } from './ui/delegate_show_caseUI';

/** What really happened in the current case, with the grade of what she thought of it. */
export class DelegateShowCase extends delegate_show_caseUI {
  static get Instance(): DelegateShowCase {
    return (DelegateShowCase.mInstance ??= new DelegateShowCase());
  }
  private static mInstance?: DelegateShowCase;

  constructor() {
    super('DelegateShowCase');
  }

  /** Who has just told the truth of a level stands before the next one already, and names the one that is meant. */
  init(grade: number, level = CommonParams.delegate_case_level): void {
    this.enter();
    const { delegate_main_type, delegate_case_index } = CommonParams;
    this.lbl_clue_info.text = StringUtil.UtilText(`new_delegate_case_info_${delegate_main_type}_${delegate_case_index}_${level}`);
    this.panel_info.stopScroll();
    this.panel_info.scrollBar.value = 0;
    this.panel_info.refresh();
    this.img_result.skin = `chuyouNew/heroFoster/newDelegate/img_result_${grade}.png`;
  }
}
