import { StringUtil } from '../core/tables/StringUtil';
import { currentCase } from './currentCase';
import { delegate_show_caseUI } from './ui/delegate_show_caseUI';

/** What really happened in the current case, with the grade of the player's solution. */
export class DelegateShowCase extends delegate_show_caseUI {
  static get Instance(): DelegateShowCase {
    return (DelegateShowCase.mInstance ??= new DelegateShowCase());
  }
  private static mInstance?: DelegateShowCase;

  constructor() {
    super('DelegateShowCase');
  }

  /** `level` is given right after solving a level, when the current level is already the next one. */
  init(grade: number, level = currentCase.level): void {
    this.enter();
    this.lbl_clue_info.text = StringUtil.UtilText(`new_delegate_case_info_${currentCase.key(level)}`);
    this.panel_info.stopScroll();
    this.panel_info.scrollBar.value = 0;
    this.panel_info.refresh();
    this.img_result.skin = `chuyouNew/heroFoster/newDelegate/img_result_${grade}.png`;
  }
}
