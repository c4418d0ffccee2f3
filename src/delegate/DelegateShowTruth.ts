import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { Node } from '../engine/Node';
import type { Done } from '../net/answers/base';
import type { DelegateFinishDTO, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { UserDataReload } from '../net/UserDataReload';
import { blurOf, readOptions, type DelegateTruthOption } from './clues';
import { currentCase } from './currentCase';
import { DelegateReward } from './DelegateReward';
import { delegate_show_truthUI } from './ui/delegate_show_truthUI';

const PAGES = 6;

function allow(allowed: boolean, button: Node, name: Node): void {
  button.mouseEnabled = allowed;
  button.alpha = name.alpha = allowed ? 1 : 0.3;
}

/** Solving a level: the player reads all its clues again and chooses what has happened. */
export class DelegateShowTruth extends delegate_show_truthUI {
  static get Instance(): DelegateShowTruth {
    return (DelegateShowTruth.mInstance ??= new DelegateShowTruth());
  }
  private static mInstance?: DelegateShowTruth;

  private steps: readonly DelegateTaskDetailDTO[] = [];
  private options: DelegateTruthOption[] = [];
  private page = 1;

  constructor() {
    super('DelegateShowTruth');
    this.btn_last.on('click', this, this.turnPage, -1);
    this.btn_next.on('click', this, this.turnPage, 1);
    this.btn_finish.on('click', this, this.finishHandle);
    this.list_truth_option.renderHandler = (cell, index) => {
      const { info, choose } = this.options[index]!;
      cell.lbl_truth_desc.text = info;
      cell.img_choose.visible = choose;
    };
    this.list_truth_option.clickHandler = index => {
      for (const [i, option] of this.options.entries()) option.choose = i === index;
      this.list_truth_option.refresh();
    };
  }

  init(steps: readonly DelegateTaskDetailDTO[] | undefined): void {
    if (!steps?.length) return;
    this.enter();
    this.steps = steps;
    const key = currentCase.key();
    this.options = readOptions(StringUtil.UtilText(`new_delegate_find_truth_${key}`));
    this.list_truth_option.array = this.options;
    this.lbl_judge_title.text = StringUtil.UtilText(`new_delegate_truth_question_${key}`);
    this.turnPage(-1);
  }

  protected override clearData(): void {
    super.clearData();
    this.page = 1;
    this.steps = this.options = [];
    this.list_truth_option.array = [];
  }

  private turnPage(by: number): void {
    const page = (this.page = Math.min(PAGES, Math.max(1, this.page + by)));
    allow(page > 1, this.btn_last, this.lbl_last);
    allow(page < PAGES, this.btn_next, this.lbl_next);
    const key = `${currentCase.key()}_${page}`;
    this.lbl_clue_id.text = StringUtil.UtilText(`new_delegate_clue_index_${key}`);
    this.lbl_clue_info.text = StringUtil.UtilText(`new_delegate_clue_info_${key}`);
    const step = this.steps[page - 1];
    if (step) this.lbl_clue_info.blur = blurOf(step.starCount ?? 0);
    this.panel_info.scrollBar.value = 0;
    this.panel_info.refresh();
  }

  private finishHandle(): void {
    const chosen = this.options.find(({ choose }) => choose);
    if (chosen) this.finish(chosen);
  }

  /** Sends a solution. Without an answer the screen stays open, so that the player can send the solution again. */
  private finish(solution: DelegateTruthOption): void {
    const { type: delegateType, id: delegateId, level: delegateLevel } = currentCase;
    const place = { delegateType, delegateId, delegateLevel };
    const success = (answer: Done<DelegateFinishDTO>): void => {
      const lost = unanswered('doFinishDelegateNew', place);
      const earlier = this.options.find(({ result }) => result === lost?.finishAnswer);
      if (answer.result) this.solved(solution, answer);
      else if (earlier) return this.finish(earlier); // the level was solved before, by a solution whose answer was lost
      this.exitForm();
    };
    NetDao.doFinishDelegateNew({ ...place, finishAnswer: solution.result }, { owner: this, success });
  }

  private solved({ result: grade, info_ex: truth }: DelegateTruthOption, { rewards }: DelegateFinishDTO): void {
    const { level } = currentCase;
    openForm(FormID.DELEGATESHOWCASE, grade, level);
    DelegateReward.Instance.init(rewards, grade, truth);
    FormEntityMap.getFormEntity(FormID.DELEGATELIST)?.finishDelegate();
    if (level === 1) TipDialog.showTipDialog('高级调查已开启');
    FormEntityMap.getFormEntity(FormID.DELEGATEINFOMAIN)?.refreshInfo(2, true);
    UserDataReload.reloadPowerNum();
  }
}
