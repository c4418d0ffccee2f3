import { Capital } from '../common/spending/Capital';
import { MentalUpGrade } from '../common/levels/MentalUpGrade';
import { ShowReward } from '../common/rewards/ShowReward';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { MissionState } from '../core/ids/RewardState';
import { DesignSize } from '../core/screens/DesignSize';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap, mainRoom } from '../core/screens/FormEntityMap';
import { GrowEffect } from '../core/screens/GrowEffect';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { sortByState } from '../core/util/sortByState';
import type { Image } from '../engine/Image';
import type { Node } from '../engine/Node';
import type { Goods } from '../net/answers/base';
import type { ActiveBoxDTO, ActiveDataDTO, AllMissionsDTO, MissionClaimDTO, MissionDTO, MissionListDTO } from '../net/answers/tasks';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { hideBubble, showContents } from './chestBubble';
import { goTo } from './goTo';
import { activityIn, countActivePro } from './MissionRules';
import { daily_taskUI } from './ui/daily_taskUI';

type Row = NonNullable<ReturnType<daily_taskUI['list_task']['getCell']>>;
type DailyBox = NonNullable<ReturnType<daily_taskUI['list_gift']['getCell']>>;
type WeeklyBox = NonNullable<ReturnType<daily_taskUI['list_bottom']['getCell']>>;
type BoxDTO = ActiveDataDTO['configActiveRewardDTOS'][number];

const WEEKLY = 1;
/** Width of the part of the background that lies beyond the left edge. It shows only on phones with a cut-out. */
const LEFT_MARGIN = 120;
/** The largest scale at which the list of missions ends above the daily boxes. */
const ABOVE_BOXES = 0.82;

const folder = 'dailytask/dailytask_new';

/**
 * The rewards to show for an opened box. The id of a card is known from the answer only. A card in a daily box is shown alone, and tickets
 * in a weekly box are left out.
 */
function prizesOf({ weekMission, activeRewardList }: BoxDTO, { hasCard, cardId: id }: ActiveBoxDTO): Goods[] {
  if (weekMission !== WEEKLY) return hasCard ? [{ type: GoodsType.CARD, id, num: 1 }] : activeRewardList;
  const prizes = activeRewardList.filter(({ type }) => type !== GoodsType.CARDTICKET);
  return prizes.map(prize => (prize.type === GoodsType.CARD ? { ...prize, id } : prize));
}

/** The daily missions. Each brings activity points for the day and for the week, which open boxes with rewards. */
export class DailyTask extends daily_taskUI {
  static get Instance(): DailyTask {
    return (this.mInstance ??= new DailyTask());
  }
  private static mInstance?: DailyTask;

  private missionDto: MissionDTO[] = [];
  private active_gift: BoxDTO[] = [];
  private active_xiang: BoxDTO[] = [];
  private ac_active = 0;
  private wk_active = 0;
  /** The progress bar in front of each daily box, and its full width. */
  private readonly lights = [
    [this.pro_show_30, 254],
    [this.pro_show_60, 118],
    [this.pro_show_120, 118],
    [this.pro_show_180, 118],
    [this.pro_show_270, 118],
    [this.pro_show_360, 118],
  ] as const;

  constructor() {
    super('DailyTask');
    const { list_task, list_gift, list_bottom } = this;
    this.on('resize', this, this.fit);
    list_task.renderHandler = (row, index) => this.listTaskRenderHandler(row, this.missionDto[index]!);
    list_gift.renderHandler = (cell, index) => this.listGiftRenderHandler(cell, this.active_gift[index]!);
    list_bottom.renderHandler = (cell, index) => this.listBottomRenderHandler(cell, index);
    list_gift.clickHandler = index => this.boxTapped(this.active_gift[index]!, list_gift.getCell(index)!.icon);
    list_bottom.clickHandler = index => this.boxTapped(this.active_xiang[index]!, list_bottom.getCell(index)!.icon);
    this.btn_all_reward.on('click', this, this.btnAllRewardHandler);
  }

  /**
   * Keeps the desk of the background picture below the boxes, however wide the stage is. On a narrow stage, the list of missions shrinks.
   */
  private fit(): void {
    this.img_bg.left = -LEFT_MARGIN * DesignSize.coverScale();
    const { width, box_tasks, list_gift } = this;
    const besideBoxes = (width - box_tasks.right - list_gift.x - list_gift.width) / box_tasks.width;
    const aboveBoxes = Math.min(ABOVE_BOXES, width / DesignSize.designWidth);
    box_tasks.scale = Math.min(1, Math.max(besideBoxes, aboveBoxes));
  }

  /** `frame`: the screen that shows the missions as a tab. It has a back button and currencies of its own. */
  init(frame?: Node): void {
    (frame ?? this.ground).addChild(this);
    this.btn_back.visible = !frame;
    this.main.alpha = 0;
    this.btn_all_reward.disabled = true; // the button takes taps even while it is invisible
    if (!frame) new Capital().showCapital([GoodsType.DIAMOND, GoodsType.CATCOIN], this);
    this.query();
  }

  protected override btnBackHandle(): void {
    const room = mainRoom();
    room?.checkHelp();
    room?.redDotHandler();
    this.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    hideBubble(this.gift_left_tip);
    this.list_task.array = this.missionDto = [];
    this.list_gift.array = this.active_gift = [];
    this.list_bottom.array = this.active_xiang = [];
    this.ac_active = this.wk_active = 0;
    this.today_active.text = this.week_active.text = '';
    for (const [light] of this.lights) light.width = 0;
  }

  private query(): void {
    NetDao.queryUserActiveMissionList({ owner: this, success: this.missionsCame });
  }

  private missionsCame({ userMissionRecordDTO, configActiveDataDTO, showGridRedDot }: MissionListDTO): void {
    const { userActiveMissionRecordDTOS: missions } = userMissionRecordDTO;
    this.list_task.array = this.missionDto = sortByState(missions, ({ canReward }) => canReward, [
      MissionState.DUE,
      MissionState.OPEN,
      MissionState.DONE,
    ]);
    this.showClaimAll();
    if (configActiveDataDTO) this.ActiveDtoHandler(configActiveDataDTO);
    FormEntityMap.getFormEntity(FormID.DAILYMAIN)?.showGridRedDotHandler(showGridRedDot);
    FormEffect.enterForm(this.main);
    FormEffect.showListItemUp(this.list_task);
    FormEffect.showListItemAlpha(this.list_gift);
    this.showLostReward();
  }

  /** Shows rewards that the server has given, but whose answer was lost. */
  private showLostReward(): void {
    const isLost = ({ needActive, rewardState }: BoxDTO) =>
      rewardState === MissionState.DONE && unanswered('updateUserActiveBox', { needActive });
    const box = [...this.active_gift, ...this.active_xiang].find(isLost);
    if (box) this.openBox(box);
    else if (this.btn_all_reward.disabled && unanswered('getUserAllActiveMissionReward')) this.btnAllRewardHandler();
  }

  // Missions

  private showClaimAll(): void {
    this.btn_all_reward.disabled = !this.missionDto.some(({ canReward }) => canReward === MissionState.DUE);
  }

  private listTaskRenderHandler(row: Row, mission: MissionDTO): void {
    const { missionType, count, needCount, canReward, missionRewardList } = mission;
    row.task_detail.text = StringUtil.UtilText(`mission_task_detail_${missionType}`);
    row.task_pro.text = `${count}/${needCount}`;
    row.task_pro.color = canReward === MissionState.DUE ? '#ffe2a4' : '#cbc0fb';
    row.list_reward.renderHandler = ({ icon, lbl_num }, index) => {
      const { type, id, num } = missionRewardList[index]!;
      icon.skin = type === GoodsType.DEBRISNEW ? ImageQuery.QueryGoodImg(id) : ImageQuery.QueryCapitalImg_30(type);
      lbl_num.text = num > 0 ? `${num}` : '';
    };
    row.list_reward.array = missionRewardList;
    row.btn_reward.visible = canReward === MissionState.DUE;
    row.btn_go.visible = canReward === MissionState.OPEN;
    row.img_end_reward.visible = canReward === MissionState.DONE;
    row.btn_reward.label = StringUtil.UtilText('btn_receive');
    row.btn_reward.on('click', this, this.taskRewardHandler, mission);
    row.btn_go.on('click', this, this.taskGoHandler, mission);
  }

  private taskGoHandler({ missionType }: MissionDTO): void {
    goTo(missionType, { from: this.btn_back.visible ? FormID.DAILYTASK : FormID.DAILYMAIN, autoAlert: true });
  }

  private taskRewardHandler(mission: MissionDTO): void {
    const { missionId, missionRewardList } = mission;
    const done = (next: MissionClaimDTO): void => {
      ShowReward.Instance.init(missionRewardList);
      MentalUpGrade.Instance.init(next.mentalUpgrade);
      this.showNextMission(mission, next);
      this.refreshActiveData(activityIn(missionRewardList));
    };
    const fail = (why: Failure): void => {
      if (isRefusal(why) && unanswered('getUserAllActiveMissionReward')) this.btnAllRewardHandler(); // all were claimed before
    };
    NetDao.updateUserActiveMission({ missionId }, { owner: this, done, fail });
  }

  /** Replaces a claimed mission by the next one of its chain. The last one of a chain stays, marked as done. */
  private showNextMission(mission: MissionDTO, { canReward, needCount, nextAwardList }: MissionClaimDTO): void {
    mission.canReward = canReward;
    if (canReward !== MissionState.DONE)
      Object.assign(mission, { missionId: mission.missionId + 1, needCount, missionRewardList: nextAwardList });
    this.list_task.refresh();
    this.showClaimAll();
  }

  private btnAllRewardHandler(): void {
    const done = ({ allAwardList, mentalUpgrade }: AllMissionsDTO): void => {
      if (allAwardList.length) {
        ShowReward.Instance.init(allAwardList);
        this.refreshActiveData(activityIn(allAwardList));
        this.query();
      } else this.claimLost();
      MentalUpGrade.Instance.init(mentalUpgrade);
    };
    NetDao.getUserAllActiveMissionReward({ owner: this, done });
  }

  /** Repeats the claim of a mission if its answer was lost. Called when nothing else was left to claim. */
  private claimLost(): void {
    const lost = unanswered('updateUserActiveMission');
    const mission = this.missionDto.find(({ missionId }) => missionId === lost?.missionId);
    if (mission) this.taskRewardHandler(mission);
  }

  // Activity

  private ActiveDtoHandler({ active, weeklyActive, configActiveRewardDTOS: boxes }: ActiveDataDTO): void {
    this.active_xiang = boxes.filter(({ weekMission }) => weekMission === WEEKLY);
    this.active_gift = boxes.filter(({ weekMission }) => weekMission !== WEEKLY);
    this.ac_active = active;
    this.wk_active = weeklyActive;
    this.showActivity();
  }

  /** Adds activity points to the shown values. The next answer of the server brings the exact ones. */
  private refreshActiveData(points: number): void {
    this.ac_active += points;
    this.wk_active += points;
    for (const box of this.active_gift)
      if (box.rewardState === MissionState.OPEN && this.ac_active >= box.needActive) box.rewardState = MissionState.DUE;
    for (const box of this.active_xiang)
      if (box.rewardState === MissionState.OPEN && this.wk_active >= box.needActive) box.rewardState = MissionState.DUE;
    this.showActivity();
  }

  private showActivity(): void {
    this.today_active.text = `${this.ac_active}`;
    this.week_active.text = `${this.wk_active}`;
    this.list_gift.array = this.active_gift;
    this.list_bottom.array = this.active_xiang;
    this.listActiveProHandler();
    const isDue =
      this.missionDto.some(({ canReward }) => canReward === MissionState.DUE) ||
      [...this.active_gift, ...this.active_xiang].some(({ rewardState }) => rewardState === MissionState.DUE);
    FormEntityMap.getFormEntity(FormID.DAILYMAIN)?.showAviteRedDotHandler(isDue);
  }

  /** Fills the progress bars in front of the daily boxes. */
  private listActiveProHandler(): void {
    if (this.active_gift.length < this.lights.length) return;
    const needs = this.active_gift.map(({ needActive }) => needActive);
    const lit = countActivePro(this.ac_active, needs);
    for (const [i, [light, way]] of this.lights.entries()) light.width = way * lit[i]!;
  }

  // Boxes

  private listGiftRenderHandler(cell: DailyBox, { needActive, rewardState }: BoxDTO): void {
    cell.needActive.text = `${needActive}`;
    cell.needActive.color = needActive <= this.ac_active ? '#ffe9b8' : '#b9b0e6';
    cell.kuang.skin = `${folder}/img_gift_kuang${rewardState === MissionState.DUE ? '_ex' : ''}.png`;
    cell.icon.alpha = rewardState === MissionState.DONE ? 0.6 : 1;
    cell.is_reward.visible = rewardState === MissionState.DONE;
    GrowEffect.spinWhile(rewardState === MissionState.DUE, cell.grow_kuang);
  }

  private listBottomRenderHandler(cell: WeeklyBox, index: number): void {
    const { needActive, rewardState } = this.active_xiang[index]!;
    cell.needActive.text = `${needActive}`;
    cell.icon.skin = `${folder}/${index}${rewardState === MissionState.DONE ? '_open' : ''}.png`;
    GrowEffect.spinWhile(rewardState === MissionState.DUE, cell.grow_kuang);
  }

  private boxTapped(box: BoxDTO, icon: Image): void {
    if (box.rewardState === MissionState.OPEN) this.showListLeftAlert(icon, box.activeRewardList);
    else if (box.rewardState === MissionState.DUE) this.openBox(box);
  }

  private openBox(box: BoxDTO): void {
    const done = (answer: ActiveBoxDTO): void => {
      ShowReward.Instance.init(prizesOf(box, answer));
      box.rewardState = MissionState.DONE;
      this.showActivity();
    };
    NetDao.updateUserActiveBox({ needActive: box.needActive }, { owner: this, done });
  }

  private showListLeftAlert(icon: Image, rewards: readonly Goods[]): void {
    const inside = rewards.filter(({ type }) => type !== GoodsType.CARDTICKET);
    showContents(this.gift_left_tip, icon, inside);
  }
}
