import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { MentalUpGrade } from '../common/levels/MentalUpGrade';
import { PopUpGoodTip } from '../common/goods/PopUpGoodTip';
import { iconOf } from '../common/rewards/rewards';
import { ShowReward } from '../common/rewards/ShowReward';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { stage } from '../engine/Stage';
import type { Done, Goods } from '../net/answers/base';
import type { DelegateExploreResult, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { currentCase } from './currentCase';
import { explore, isSurveyLost } from './explore';
import { fitRow } from './fitRow';
import { delegateInfoUI } from './ui/delegateInfoUI';

type Cell = NonNullable<ReturnType<delegateInfoUI['list_good']['getCell']>>;

const folder = 'chuyouNew/heroFoster/newDelegate';

/** When a reward is given: with the first success, with each success, or by chance. */
const FIRST = 1;
const SURE = 2;
const CHANCE = 3;

interface RewardPreviewItem extends Goods {
  state: number;
  /** Whether the player has received this reward already. */
  isGet: boolean;
}

function rewardsOf(step: DelegateTaskDetailDTO): RewardPreviewItem[] {
  const preview = (goods: readonly Goods[], state: number, isGet = false) => goods.filter(Boolean).map(good => ({ ...good, state, isGet }));
  return [
    ...preview(step.firstRewardList, FIRST, step.isFirstRewardReceive === 1),
    ...preview(step.commonRewardList, SURE),
    ...preview(step.rateRewardList, CHANCE),
  ];
}

/** Whether the player can pay for a number of surveys. If not, a message says what is missing. */
function canPay({ type, num }: Goods, times: number): boolean {
  if (GameUtil.getCapitalNum(type) >= num * times) return true;
  const isPower = type === GoodsType.DELEGATE_POWER;
  TipDialog.showTipDialog(isPower ? '当前没有足够的行动力！' : '当前没有足够的调查证！');
  if (isPower) EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.DELEGATE_POWER]);
  return false;
}

/** The details of a step of a case or a fight of the main story: what it needs, what it may bring, and the buttons to start. */
export class DelegateInfo extends delegateInfoUI {
  static get Instance(): DelegateInfo {
    return (DelegateInfo.mInstance ??= new DelegateInfo());
  }
  private static mInstance?: DelegateInfo;

  private step: DelegateTaskDetailDTO | undefined = undefined;
  private rewards: RewardPreviewItem[] = [];
  private attributes: string[] = [];

  constructor() {
    super('DelegateInfo');
    this.img_close.on('click', this, this.removeSelf);
    this.btn_survey_clue.on('click', this, this.surveyHandle);
    this.btn_survey_one.on('click', this, this.quickSurvey, 1);
    this.btn_survey_any.on('click', this, this.quickSurvey, 5);
    this.btn_look_clue.on('click', this, () => openForm(FormID.DELEGATESHOWCLUE, this.step?.starCount ?? 0));
    this.list_good.renderHandler = (cell, index) => drawReward(cell, this.rewards[index]!);
    this.list_good.clickHandler = index => PopUpGoodTip.Instance.showGoodTip(this.rewards[index]);
    for (const list of [this.list_attr, this.list_attr_plot])
      list.renderHandler = (cell, index) => (cell.img_prop.skin = `${folder}/img_attr_${this.attributes[index]}.png`);
    this.transation();
  }

  init(step: DelegateTaskDetailDTO | undefined): void {
    if (!step) return;
    this.showLayout(false);
    this.open(step, currentCase.currency);
  }

  /** Opens a fight of the main story. The server sends its details. */
  initPlotInfo(plotId: string): void {
    const success = (step: DelegateTaskDetailDTO | undefined) => {
      if (!step) return;
      this.showLayout(true);
      currentCase.meet(step);
      this.open(step, GoodsType.DELEGATE_POWER);
    };
    NetDao.queryDelegateFightDetail({ plotId }, { owner: this, success });
  }

  transation(): void {
    this.btn_survey_any.label = StringUtil.UtilText('new_delegate_btn_survey_any');
    this.btn_survey_clue.label = StringUtil.UtilText('new_delegate_btn_survey_clue');
    this.btn_survey_one.label = StringUtil.UtilText('new_delegate_btn_survey_one');
    this.lbl_may_fall.text = StringUtil.UtilText('new_delegate_lbl_may_fall');
    this.lbl_spend.text = StringUtil.UtilText('new_delegate_lbl_spend');
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.transation();
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.step = undefined;
  }

  private open(step: DelegateTaskDetailDTO, currency: GoodsType): void {
    this.main.alpha = 0;
    this.img_close.mouseEnabled = false;
    FormEffect.showPopUpWindowEx(this.main, () => {
      this.img_close.mouseEnabled = true;
      Help.Instance.nextStep(HelpID.new_weituo);
      Help.Instance.nextStep(HelpID.plot_fight);
    });
    this.fill(step);
    stage.addChild(this);
    new Capital().showCapital([currency], this);
    UserDataReload.reloadPowerNum(); // some power has been refilled meanwhile
  }

  private showLayout(isPlot: boolean): void {
    this.box_plot_info.visible = isPlot;
    this.box_delegate_info.visible = !isPlot;
  }

  private fill(step: DelegateTaskDetailDTO): void {
    const { starCount = 0, personId, plotId, leastCardLevel, recommendAble } = step;
    this.step = step;
    this.list_good.array = this.rewards = rewardsOf(step);
    this.attributes = recommendAble.split(',');
    for (const list of [this.list_attr, this.list_attr_plot]) {
      fitRow(list, { cells: this.attributes.length, cell: 40, room: 100 });
      list.array = this.attributes;
    }

    this.list_star.array = Array.from({ length: starCount });
    this.list_star.visible = this.btn_look_clue.visible = starCount > 0;
    this.lbl_empty.visible = !starCount;
    this.btn_survey_one.visible = this.btn_survey_any.visible = starCount >= 2;

    const [cost] = step.costList;
    if (cost) {
      this.lbl_spend_num.text = `${cost.num}`;
      this.img_spend_icon.skin = ImageQuery.QuerySmallCapitalImg(cost.type);
    }
    const isHero = personId >= 1 && personId <= 4;
    this.lbl_person_name.text = this.lbl_person_name_plot.text = isHero ? StringUtil.UtilText(`person_name_${personId}`) : '不限';
    this.img_person.visible = isHero;
    if (isHero) this.img_person.skin = `${folder}/img_p_${personId}.png`;
    this.lbl_fight_title.text = plotId ? StringUtil.UtilText(`delegate_info_plot_${plotId}`) : '';
    this.lbl_card_level.text = this.lbl_card_level_plot.text = `${leastCardLevel}`;
  }

  private surveyHandle(): void {
    Help.Instance.nextStep(HelpID.new_weituo);
    const { step } = this;
    const cost = step?.costList[0];
    if (!cost || (!isSurveyLost(step, 0) && !canPay(cost, 1))) return;
    openForm(FormID.DELEGATEFIGHTREADY, step);
    this.removeSelf();
  }

  private quickSurvey(times: number): void {
    const { step } = this;
    const cost = step?.costList[0];
    if (!cost || (!isSurveyLost(step, times) && !canPay(cost, times))) return;
    const found = (answer: Done<DelegateExploreResult>) => {
      if (!answer.result) return;
      const { rewards, mentalUpgrade } = answer;
      ShowReward.Instance.init(rewards);
      MentalUpGrade.Instance.init(mentalUpgrade);
      if (!mentalUpgrade) return;
      currentCase.openPlaces([step], mentalUpgrade.mentalLevel); // the details stay open
      FormEntityMap.getFormEntity(FormID.DELEGATEINFOMAIN)?.levelGrown(mentalUpgrade.mentalLevel);
    };
    explore(step, { quickTimes: times }, found);
  }
}

function drawReward(cell: Cell, reward: RewardPreviewItem): void {
  const { type, num, state, isGet } = reward;
  cell.txt_al_get.visible = isGet;
  cell.img_border.skin = ImageQuery.giftBorderSkin(type);
  cell.img_icon.skin = iconOf(reward);
  cell.lbl_num.text = num ? `${num}` : '';
  cell.lbl_tip.text = StringUtil.UtilText(`new_delegate_good_type_${state}`);
}
