import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { lostStarReward, type StarPeriod } from '../common/rewards/lostStarReward';
import { PopUpStarRewardPreview } from '../common/rewards/PopUpStarRewardPreview';
import { showDue } from '../common/rewards/rewardTween';
import { ShowReward } from '../common/rewards/ShowReward';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { StarPeriodType } from '../core/ids/StarPeriodType';
import { RewardState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { Tween } from '../engine/Tween';
import type { Rewarded, StarTrack, UserStarPeriodRewardDTO } from '../net/answers/base';
import type { ConfigDelegateTaskVer2DTO, DelegateTasksDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { currentCase } from './currentCase';
import { delegateListUI } from './ui/delegateListUI';

type CaseCell = NonNullable<ReturnType<delegateListUI['list_info']['getCell']>>;
type StarCell = NonNullable<ReturnType<delegateListUI['list_star']['getCell']>>;

const folder = 'chuyouNew/heroFoster/newDelegate';
/** Width of a case with its gap, and the gap. */
const CASE = 268;
const GAP = 14;
/** How many earlier cases stay in view before the last open one, and how many claimed chests before the next one. */
const BEFORE = 2;

/** Whether all clues of a level are found but the case is not solved yet. */
const isRipe = (one: ConfigDelegateTaskVer2DTO): boolean =>
  (one.primaryPassedCount === one.primaryCount && !one.primaryIsFinished) ||
  (one.seniorPassedCount === one.seniorCount && !one.seniorIsFinished);

/** The cases of one kind, and the rewards for their stars. */
export class DelegateList extends delegateListUI {
  static get Instance(): DelegateList {
    return (DelegateList.mInstance ??= new DelegateList());
  }
  private static mInstance?: DelegateList;

  private type = 0;
  private cases: ConfigDelegateTaskVer2DTO[] = [];
  private chests: UserStarPeriodRewardDTO[] = [];

  constructor() {
    super('DelegateList');
    this.list_info.renderHandler = (cell, index) => this.drawCase(cell, this.cases[index]!);
    this.list_info.clickHandler = index => this.caseTapped(this.cases[index]!);
    this.list_star.renderHandler = (cell, index) => drawChest(cell, this.chests[index]!, index === this.chests.length - 1);
    this.list_star.clickHandler = index => this.chestTapped(index);
    this.on('resize', this, this.fit);
  }

  /** Opens the list, and a case, level and step in it when they are given. */
  init(id = -1, level = -1, order = -1): void {
    this.enter();
    const type = (this.type = currentCase.type);
    this.lbl_form_title_ex.text = StringUtil.UtilText(`form_title_DelegateMainNew_${type}`);
    const success = (answer: DelegateTasksDTO) => this.listCame(answer, { id, level, order });
    NetDao.queryDelegateTaskNewAll({ delegateType: type }, { owner: this, about: () => this.type, success });
    this.child('Capital')?.removeSelf(); // another kind of case may cost another currency
    new Capital().showCapital([currentCase.currency], this);
    Help.Instance.nextStep(HelpID.new_weituo);
  }

  /** Marks the current case as solved, and opens the next case. */
  finishDelegate(): void {
    const { current } = this;
    if (!current) return;
    current.primaryIsFinished = 1;
    if (currentCase.level === 1) {
      const next = this.cases.find(({ delegateId }) => delegateId === current.delegateId + 1);
      if (next) next.isOpen = 1;
    } else current.seniorIsFinished = 1;
    this.list_info.refresh();
  }

  /** Updates the number of passed steps of the current case, and the rewards for stars. */
  refreshListHandle(primaryPassed: number, seniorPassed: number): void {
    const { current } = this;
    if (!current) return;
    if (currentCase.level === 1) current.primaryPassedCount = primaryPassed;
    else current.seniorPassedCount = seniorPassed;
    this.list_info.refresh();
    if (!this.displayed) return;
    NetDao.queryDelegateStarPeriodReward({ delegateType: this.type }, { owner: this, success: this.showStars });
  }

  protected override btnBackHandle(): void {
    this.exitForm();
    FormEntityMap.getFormEntity(FormID.DELEGATEMAINNEW)?.refreshRed();
  }

  protected override clearData(): void {
    super.clearData();
    for (const { img_reward_type_eff } of this.list_star.cells) Tween.clearAll(img_reward_type_eff);
    this.list_info.array = this.cases = [];
    this.list_star.array = this.chests = [];
    this.lbl_tar_star.text = this.lbl_total_star.text = '';
  }

  private get current(): ConfigDelegateTaskVer2DTO | undefined {
    return this.cases.find(({ delegateId }) => delegateId === currentCase.id);
  }

  private listCame(answer: DelegateTasksDTO, { id, level, order }: { id: number; level: number; order: number }): void {
    const { list_info, list_star } = this;
    this.cases = answer.configDelegateTaskVer2DTOS;
    this.fit();
    list_info.array = this.cases;
    list_info.scrollTo(this.cases.findLastIndex(({ isOpen }) => isOpen) - BEFORE);
    FormEffect.showListItemAlpha(list_info);
    this.showStars(answer);
    list_star.scrollTo(this.chests.findIndex(({ isReward }) => isReward !== RewardState.CLAIMED) - BEFORE);
    const wanted = this.cases.find(({ delegateId }) => delegateId === id);
    if (wanted) this.enterCase(wanted, level, order);
    const lost = lostStarReward(this.chests, this.period);
    if (lost) this.claim(lost);
  }

  /** Shows as many cases as fit on the stage. */
  private fit(): void {
    const { cases, list_info, img_help_mask } = this;
    if (!cases.length) return;
    list_info.width = Math.min(CASE * cases.length - GAP, this.width);
    img_help_mask.centerX = (img_help_mask.width - list_info.width) / 2; // marks the first case, for the tutorial
  }

  private showStars({ userStarPeriodRewardDTOS, allStarCount, hasStarCount }: StarTrack): void {
    this.list_star.array = this.chests = userStarPeriodRewardDTOS;
    this.lbl_tar_star.text = `${hasStarCount}`;
    this.lbl_total_star.text = `/${allStarCount}`;
    this.lbl_total_star.x = this.lbl_tar_star.x + this.lbl_tar_star.width + 2;
  }

  private drawCase(cell: CaseCell, one: ConfigDelegateTaskVer2DTO): void {
    const { delegateId, isOpen, primaryIsFinished, seniorIsFinished } = one;
    const isSolved = Boolean(primaryIsFinished && seniorIsFinished);
    cell.img_bg.skin = `res/image/delegateNew/${this.type}_${delegateId}.png`;
    cell.lbl_name.text = StringUtil.UtilText(`deleagte_list_name_${this.type}_${delegateId}`);
    cell.img_1_bg.lbl_sch.text = `${one.primaryPassedCount}/${one.primaryCount}`;
    cell.img_2_bg.lbl_sch.text = `${one.seniorPassedCount}/${one.seniorCount}`;
    cell.img_1_bg.visible = cell.img_2_bg.visible = !isSolved;
    cell.img_finish.visible = isSolved;
    cell.img_red.visible = isRipe(one);
    cell.img_mask.visible = !isOpen;
    cell.brightness = isOpen ? 0 : -50;
  }

  private caseTapped(one: ConfigDelegateTaskVer2DTO): void {
    if (one.isOpen) this.enterCase(one);
    else TipDialog.showTipDialog('请先通关上一章节!');
  }

  private enterCase(one: ConfigDelegateTaskVer2DTO, level = -1, order = -1): void {
    currentCase.open(one);
    openForm(FormID.DELEGATEINFOMAIN, one, level, order);
  }

  private chestTapped(index: number): void {
    const chest = this.chests[index]!;
    if (chest.isReward === RewardState.DUE) this.claim(chest);
    else PopUpStarRewardPreview.Instance.init(chest);
  }

  private get period(): StarPeriod {
    return { periodType: StarPeriodType.WEITUO, periodId: this.type, personId: 0 };
  }

  private claim(chest: UserStarPeriodRewardDTO): void {
    const done = ({ reward }: Rewarded) => {
      ShowReward.Instance.init(reward);
      chest.isReward = RewardState.CLAIMED;
      this.list_star.refresh();
    };
    NetDao.plot_getStarPeriodReward({ ...this.period, starCount: chest.starCount }, { done });
  }
}

function drawChest(cell: StarCell, { isReward, starCount }: UserStarPeriodRewardDTO, isLast: boolean): void {
  const { img_line, img_reward_type, img_reward_type_eff, lbl_star_num } = cell;
  img_line.visible = !isLast;
  img_line.skin = `${folder}/${isReward ? 'shixian' : 'xuxian'}.png`;
  img_reward_type.skin = `${folder}/reward_${isReward}.png`;
  lbl_star_num.text = `${starCount}`;
  showDue(img_reward_type_eff, isReward === RewardState.DUE);
}
