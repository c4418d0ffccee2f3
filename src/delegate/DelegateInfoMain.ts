import { Help } from '../common/guide/Help';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { ConfigDelegateTaskVer2DTO, DelegateNewDetailDTO, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { currentCase } from './currentCase';
import { delegateInfoMainUI } from './ui/delegateInfoMainUI';

type Cell = NonNullable<ReturnType<delegateInfoMainUI['list_clue']['getCell']>>;

const folder = 'chuyouNew/heroFoster/newDelegate';
const LOCKED = 0;
const PASSED = 1;
const OPEN = 2;
/** Width of a star with its gap. */
const STAR = 37;

/** The steps of a level, and the grade of the solution that the player has given. */
interface Level {
  steps: DelegateTaskDetailDTO[];
  grade: number;
}

const isPassed = ({ steps }: Level): boolean => steps.length > 0 && steps.every(({ isOpen }) => isOpen === PASSED);
const passedIn = (level: Level | undefined): number => level?.steps.filter(({ isOpen }) => isOpen === PASSED).length ?? 0;

/**
 * The file of a case: the client's request, six steps, and the solution when all steps are passed. The screens of the steps work with the
 * same records.
 */
export class DelegateInfoMain extends delegateInfoMainUI {
  static get Instance(): DelegateInfoMain {
    return (DelegateInfoMain.mInstance ??= new DelegateInfoMain());
  }
  private static mInstance?: DelegateInfoMain;

  private caseId = 0;
  /** The two levels; undefined until the answer is there. */
  private primary: Level | undefined = undefined;
  private senior: Level | undefined = undefined;

  constructor() {
    super('DelegateInfoMain');
    this.btn_level_1.on('click', this, this.primaryTapped);
    this.btn_level_2.on('click', this, this.seniorTapped);
    this.btn_show_truth.on('click', this, () => openForm(FormID.DELEGATESHOWTRUTH, this.steps));
    this.btn_show_case.on('click', this, () => openForm(FormID.DELEGATESHOWCASE, this.shownLevel?.grade ?? 0));
    this.list_clue.renderHandler = (cell, index) => drawStep(cell, this.steps[index]!);
    this.list_clue.clickHandler = index => this.stepTapped(this.steps[index]!);
  }

  /** Opens the level that the player has reached, or a given level and step. */
  init(one: ConfigDelegateTaskVer2DTO | undefined, level = -1, order = -1): void {
    if (!one) return;
    this.enter();
    this.caseId = currentCase.id;
    this.primary = this.senior = undefined;
    if (level !== -1) return this.refreshInfo(level, false, order);
    this.refreshInfo(one.primaryIsFinished ? 2 : 1);
    Help.Instance.nextStep(HelpID.new_weituo);
  }

  /**
   * Shows a level. `reload` requests the case again, after a solution may have opened something. If the player doesn't wait for that, the case
   * closes, as it would show the steps of the wrong level.
   */
  refreshInfo(level: number, reload = false, order = -1): void {
    currentCase.turnTo(level);
    this.showTabs(level);
    if (reload) {
      this.senior = undefined;
      this.hasContent = false;
    }
    const key = currentCase.key();
    this.lbl_title.text = StringUtil.UtilText(`delegate_case_info_title_${key}`);
    this.lbl_info.text = StringUtil.UtilText(`delegate_case_info_${key}`);
    if (this.primary && this.senior) return this.showLevel(order);
    const { caseId: delegateId } = this;
    const detailCame = (answer: DelegateNewDetailDTO) => {
      if (this.caseId === delegateId) this.detailCame(answer, order);
    };
    NetDao.queryDelegateNewDetail({ delegateType: currentCase.type, delegateId }, { owner: this, success: detailCame });
  }

  /** Called when the current step was won: opens the next one. */
  updateFinish(stars: number): void {
    if (!this.displayed) return;
    const { order } = currentCase;
    const { steps } = this;
    const step = steps.find(({ delegateOrder }) => delegateOrder === order);
    if (step) {
      if (step === steps.at(-1) && step.isOpen === OPEN) this.btn_show_truth.visible = true;
      step.isOpen = PASSED;
      step.starCount = Math.max(step.starCount ?? 0, stars);
      step.isFirstRewardReceive = 1; // received with the first star
    }
    const next = steps.find(({ delegateOrder }) => delegateOrder === order + 1);
    if (next && next.isOpen !== PASSED) next.isOpen = OPEN;
    this.list_clue.refresh();
    FormEntityMap.getFormEntity(FormID.DELEGATELIST)?.refreshListHandle(passedIn(this.primary), passedIn(this.senior));
  }

  /** Called when the player's level has risen, which may open a place in the team of each step. */
  levelGrown(mentalLevel: number): void {
    for (const level of [this.primary, this.senior]) currentCase.openPlaces(level?.steps ?? [], mentalLevel);
  }

  /** Opens the current step again. */
  showDelegateInfo(): void {
    const step = this.steps.find(({ delegateOrder }) => delegateOrder === currentCase.order);
    if (step) openForm(FormID.DELEGATEINFO, step);
  }

  protected override clearData(): void {
    super.clearData();
    this.primary = this.senior = undefined;
    this.list_clue.array = [];
    this.lbl_title.text = this.lbl_info.text = '';
    this.btn_show_truth.visible = this.btn_show_case.visible = this.img_finish.visible = false;
    this.showTabs(1);
  }

  private get shownLevel(): Level | undefined {
    return currentCase.level === 1 ? this.primary : this.senior;
  }
  /** The visible steps. After a level is solved they stay until those of the next level are loaded. */
  private get steps(): DelegateTaskDetailDTO[] {
    return (this.list_clue.array ?? []) as DelegateTaskDetailDTO[];
  }

  /** Highlights the tab of a level. */
  private showTabs(level: number): void {
    this.btn_level_1.selected = level !== 1;
    this.btn_level_2.selected = level === 1;
    this.lbl_lvl_1.color = level === 1 ? '#ffffff' : '#cbc5ee';
    this.lbl_lvl_2.color = level === 1 ? '#cbc5ee' : '#ffffff';
  }

  private detailCame({ delegateTaskDetailDTOs: steps, primarySelect = 0, seniorSelect = 0 }: DelegateNewDetailDTO, order: number): void {
    if (!steps) return;
    this.primary = { steps: steps.filter(({ delegateLevel }) => delegateLevel === 1), grade: primarySelect };
    this.senior = { steps: steps.filter(({ delegateLevel }) => delegateLevel !== 1), grade: seniorSelect };
    this.showLevel(order);
  }

  private showLevel(order: number): void {
    const level = this.shownLevel!;
    this.list_clue.array = level.steps;
    const isTold = isPassed(level) && level.grade > 0;
    this.btn_show_truth.visible = isPassed(level) && !isTold;
    this.btn_show_case.visible = this.img_finish.visible = isTold;
    if (isTold) this.img_finish.skin = `${folder}/img_result_${level.grade}.png`;
    FormEffect.showListItemAlpha(this.list_clue);
    const wanted = level.steps.find(({ delegateOrder }) => delegateOrder === order);
    if (wanted) this.stepTapped(wanted);
  }

  private stepTapped(step: DelegateTaskDetailDTO): void {
    if (this.steps.every(({ isOpen }) => isOpen === LOCKED)) return TipDialog.showTipDialog('请先通关上一章节高级调查!');
    if (step.isOpen === LOCKED) return TipDialog.showTipDialog('请先通关上一节！');
    currentCase.take(step);
    openForm(FormID.DELEGATEINFO, step);
  }

  private primaryTapped(): void {
    if (currentCase.level === 2) this.refreshInfo(1);
  }

  private seniorTapped(): void {
    if (!this.senior?.steps.length) TipDialog.showTipDialog('请先通关初级调查！');
    else if (currentCase.level === 1) this.refreshInfo(2);
  }
}

function drawStep(cell: Cell, { isOpen, delegateOrder, starCount = 0 }: DelegateTaskDetailDTO): void {
  const isDue = isOpen === OPEN;
  cell.img_state.skin = `${folder}/clue_state_${isOpen}.png`;
  cell.img_state.scale = isDue ? 1.1 : 1;
  cell.font_index.skin = `${folder}/font_${isDue ? 2 : 1}.png`;
  cell.font_index.value = `${delegateOrder}`;
  cell.font_index.visible = isOpen !== LOCKED;
  cell.lbl_unfinsh.visible = isDue;
  cell.box_star.visible = isOpen === PASSED;
  for (const [i, star] of [cell.img_star_1, cell.img_star_2, cell.img_star_3].entries()) star.visible = i < starCount;
  cell.box_star.width = STAR * starCount;
}
