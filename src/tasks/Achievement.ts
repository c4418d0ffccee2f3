import { AskCardReviewBox } from '../common/goods/AskCardReviewBox';
import { Capital } from '../common/spending/Capital';
import { TabLists } from '../common/layer/TabLists';
import { iconOf, isGift } from '../common/rewards/rewards';
import { ShowReward } from '../common/rewards/ShowReward';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { RewardState } from '../core/ids/RewardState';
import { cover } from '../core/screens/cover';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { GrowEffect } from '../core/screens/GrowEffect';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { sortByState } from '../core/util/sortByState';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import type { AchievementClaimDTO, AchievementDetailDTO, AchievementsDTO, UserAchievementDTO } from '../net/answers/tasks';
import type { Goods } from '../net/answers/base';
import { NetDao } from '../net/NetDao';
import {
  checkShowGoto,
  inColumns,
  pairsOf,
  achievementStateOf,
  type achievementInfo,
  type AchievementTable,
  type Pair,
} from './AchievementRules';
import { goTo } from './goTo';
import { AchievementUI } from './ui/AchievementUI';

type PairCell = NonNullable<ReturnType<AchievementUI['list_hudong']['getCell']>>;
type Half = PairCell['box_win'];
type EndingCell = NonNullable<ReturnType<AchievementUI['panel_jieju']['getCell']>>;
type Row = NonNullable<ReturnType<AchievementUI['list_achievement']['getCell']>>;
type RewardCell = NonNullable<ReturnType<Row['list_reward']['getCell']>>;
/** An achievement. For the result of an interactive scene, `achievement_hd` is the number of that scene. */
type Found = UserAchievementDTO & Partial<Pick<Pair, 'achievement_hd'>>;

const TABLE = 'res/json/task/achievement.json';
const { UtilText } = StringUtil;

/** The tabs: interactive scenes, bad endings of the stories, and three lists of goals without end. `LISTS` is the first of the three. */
const INTERACTIONS = 0;
const ENDINGS = 1;
const LISTS = 2;
const tabs = [0, 1, 2, 3, 4];

/** The `achievementType` of a bad ending. */
const ENDING = 2;

/** Position of the strips with the endings. Every second one hangs higher and is shorter. */
const HANGING = [
  { y: 60, height: 553 },
  { y: 20, height: 513 },
] as const;

/** The player's achievements: interactive scenes, bad endings of the stories, and lists of long-term goals. */
export class Achievement extends AchievementUI {
  static get Instance(): Achievement {
    return (this.mInstance ??= new Achievement());
  }
  private static mInstance?: Achievement;

  private m_arrAchievementData: UserAchievementDTO[] = [];
  private pairs: Pair[] = [];
  private endings: UserAchievementDTO[] = [];
  /**
   * Arrows at the ends of the two horizontal lists. A tap scrolls the interactive scenes by one, and the endings to the first or the last.
   */
  private readonly arrows = [
    { list: this.list_hudong, left: this.img_hd_left_arrow, right: this.img_hd_right_arrow, step: 1 },
    { list: this.panel_jieju, left: this.img_end_left_arrow, right: this.img_end_right_arrow, step: Infinity },
  ];
  private readonly lists = new TabLists<AchievementDetailDTO>(this.sift_box, {
    fetch: (tab, success, fail) => NetDao.queryUserAchievementByType({ achievementType: tab - 1 }, { owner: this, success, fail }),
    show: rows => this.showRows(rows),
  });

  constructor() {
    super('Achievement');
    const { list_hudong, panel_jieju, list_achievement } = this;
    cover(this.img_bg_ex);
    this.listen(EventName.REFRESH_ACHIEVEMENT_ITEM, this.refreshAchievementBuyId);
    this.sift_box.selectHandler = tab => this.chooseSiftHandle(tab);
    list_hudong.renderHandler = (cell, index) => this.listHudongRenderHandle(cell, this.pairs[index]);
    panel_jieju.renderHandler = (cell, index) => this.drawEnding(cell, index);
    panel_jieju.clickHandler = index => this.tapped(this.endings[index]!);
    list_achievement.renderHandler = (row, index) =>
      this.listAchievementRenderHandle(row, list_achievement.array![index] as AchievementDetailDTO);
    for (const { list, left, right, step } of this.arrows) {
      const turn = (cells: number) => () => list.tweenTo(Math.max(0, list.startIndex + cells));
      list.scrollBar.on('change', this, this.showArrows);
      list.on('resize', this, this.showArrows);
      left.on('click', this, turn(-step));
      right.on('click', this, turn(step));
    }
  }

  override get files() {
    return [...super.files, TABLE];
  }

  init(): void {
    this.enter();
    new Capital().showCapital([GoodsType.DIAMOND, GoodsType.CATCOIN], this);
    this.sift_box.init(tabs.map(tab => ({ info: `achievement_interact_${tab}`, isChoose: tab === INTERACTIONS })));
    this.showTab(INTERACTIONS);
    NetDao.queryAchievement({ owner: this, success: this.achievementsCame });
  }

  protected override btnBackHandle(): void {
    this.exitForm();
    mainRoom()?.redDotHandler();
  }

  protected override clearData(): void {
    super.clearData();
    this.list_hudong.array = this.pairs = [];
    this.panel_jieju.array = this.endings = [];
    this.list_achievement.array = [];
    this.lists.forget();
  }

  // Tabs

  private showTab(tab: number): void {
    this.img_bg_ex.skin = `res/image/achievement/bg_${tab}.jpg`;
    this.box_hudong.visible = tab === INTERACTIONS;
    this.box_jieju.visible = tab === ENDINGS;
    this.box_achievement.visible = tab >= LISTS;
    for (const { list } of this.arrows) list.refresh();
  }

  private chooseSiftHandle(tab: number): void {
    this.showTab(tab);
    if (tab === INTERACTIONS) return FormEffect.showListItemAlpha(this.list_hudong);
    if (tab === ENDINGS) {
      this.panel_jieju.scrollTo(0);
      return FormEffect.showListItemAlpha(this.panel_jieju);
    }
    this.list_achievement.array = [];
    this.lbl_achievement_tips.visible = false;
    this.lists.choose();
  }

  // The stories

  private achievementsCame({ userAchievementDTOS, achievementTypeRedDot }: AchievementsDTO): void {
    if (!achievementTypeRedDot) return;
    this.m_arrAchievementData = userAchievementDTOS;
    this.showAchievement();
    FormEffect.showListItemAlpha(this.list_hudong);
    for (const [i, flag] of achievementTypeRedDot.split(',').entries()) this.sift_box.updataOneRedState(LISTS + i, flag === '1');
  }

  /** Shows the interactive scenes and endings: unclaimed rewards first, claimed ones last. */
  private showAchievement(): void {
    const records = sortByState(this.m_arrAchievementData, achievementStateOf, ['due', 'open', 'taken']);
    this.pairs = pairsOf(records, id => this.GetAchievementValue(id));
    this.endings = records.filter(record => record.achievementType === ENDING && this.rewardsOf(record).length);
    this.list_hudong.array = [...this.pairs, undefined]; // the empty cell says that more scenes are coming
    this.panel_jieju.array = this.endings;
    this.showArrows();
    const isDue = (record: UserAchievementDTO): boolean => achievementStateOf(record) === 'due';
    this.sift_box.updataOneRedState(
      INTERACTIONS,
      this.pairs.some(({ won, lost }) => isDue(won) || isDue(lost)),
    );
    this.sift_box.updataOneRedState(ENDINGS, this.endings.some(isDue));
  }

  private showArrows(): void {
    for (const { list, left, right } of this.arrows) {
      const { value, max } = list.scrollBar;
      // An arrow may disappear between the two taps of a double tap, and the second one would hit the achievement behind it.
      if ((left.visible && value <= 0) || (right.visible && value >= max)) stage.pointers.taps.ignoreSecond();
      left.visible = value > 0;
      right.visible = value < max;
    }
  }

  private GetAchievementValue(id: number): achievementInfo | undefined {
    return this.getRes<AchievementTable>(TABLE)?.[`achievement_${id}`];
  }

  private rewardsOf({ achievementId, needTimes }: UserAchievementDTO): readonly Goods[] {
    return this.GetAchievementValue(achievementId)?.rewards.find(tier => tier.needTimes === needTimes)?.reward ?? [];
  }

  private listHudongRenderHandle(cell: PairCell, pair: Pair | undefined): void {
    cell.lbl_empty.text = pair ? '' : UtilText('jingqingqidai');
    cell.box_win.visible = cell.box_lose.visible = pair !== undefined;
    cell.img_lock_succeed.visible = pair !== undefined && achievementStateOf(pair.won) === 'open';
    cell.img_lock_faild.visible = pair !== undefined && achievementStateOf(pair.lost) === 'open';
    cell.lbl_title.text = pair ? UtilText(`hd_title_${pair.achievement_hd}`) : '';
    if (!pair) return;
    this.refreshHudongItem(cell.box_win, pair, 'win');
    this.refreshHudongItem(cell.box_lose, pair, 'lose');
  }

  private refreshHudongItem(half: Half, { achievement_hd, won, lost }: Pair, end: 'win' | 'lose'): void {
    const record = end === 'win' ? won : lost;
    half.visible = this.rewardsOf(record).length > 0; // the server may count up to a step that the table lacks
    half.img_title.text = UtilText(`hd_${end}_title_${achievement_hd}`);
    half.img_icon.skin = `achievement/icon_${end}_${achievement_hd}.png`;
    half.lbl_succeed.text = UtilText(end === 'win' ? 'succeed' : 'faild');
    half.lbl_get.text = UtilText('lbl_yiwancheng');
    half.img_get.visible = achievementStateOf(record) === 'taken';
    half.gray = achievementStateOf(record) === 'open';
    sparkle(half.btn_can_get, this.box_hudong.visible && achievementStateOf(record) === 'due', 48);
    half.on('click', this, this.tapped, { ...record, achievement_hd });
  }

  private drawEnding(cell: EndingCell, index: number): void {
    const record = this.endings[index]!;
    const state = achievementStateOf(record);
    Object.assign(cell.card, HANGING[index % 2], { alpha: state === 'open' ? 0.5 : 1 });
    cell.lbl_title.text = inColumns(UtilText(`achievement_jj_${record.achievementId}`));
    cell.lbl_title.color = state === 'open' ? '#eee7ff' : '#ffffff';
    cell.lbl_finish.text = UtilText('lbl_yiwancheng');
    cell.img_icon.gray = cell.img_lock.visible = state === 'open';
    cell.img_get.visible = state === 'taken';
    cell.img_light.visible = state === 'due';
    sparkle(cell.btn_can_get, this.box_jieju.visible && state === 'due', 40);
  }

  /** Claims the reward of an achievement. If it is not reached yet, a pop-up tells where to reach it. */
  private tapped(record: Found): void {
    const state = achievementStateOf(record);
    if (state === 'open') AskCardReviewBox.Instance.showAchievementBox(record);
    if (state !== 'due') return;
    const { achievementId, needTimes } = record;
    const done = (): void => {
      ShowReward.Instance.init(this.rewardsOf(record));
      EventManager.SendEvent(EventName.REFRESH_ACHIEVEMENT_ITEM, achievementId);
    };
    NetDao.getAchievementReward({ achievementId, needTimes }, { owner: this, done });
  }

  private refreshAchievementBuyId(id: number): void {
    const record = this.m_arrAchievementData.find(({ achievementId }) => achievementId === id);
    if (record) record.isReceived = true;
    this.showAchievement();
  }

  // The lists

  /** Shows a list of achievements by their state. A row that the player claims keeps its place until the tab is chosen again. */
  private showRows(rows: AchievementDetailDTO[]): void {
    const { list_achievement } = this;
    list_achievement.array = sortByState(rows, ({ isReward }) => isReward, [RewardState.DUE, RewardState.FAR, RewardState.CLAIMED]);
    list_achievement.scrollTo(0);
    this.lbl_achievement_tips.visible = !list_achievement.array.length;
    FormEffect.showListItemUp(list_achievement);
  }

  private listAchievementRenderHandle(cell: Row, row: AchievementDetailDTO): void {
    const { title, desc, hasNum, needNum, isReward, achiCategory, rewardList } = row;
    cell.lbl_title.text = title;
    cell.lbl_info.text = desc;
    cell.task_pro.text = `${hasNum}/${needNum}`;
    cell.list_reward.renderHandler = (reward, index) => rewardUpdataHandle(reward, rewardList[index]!);
    cell.list_reward.array = rewardList;
    cell.btn_reward.visible = isReward === RewardState.DUE;
    cell.btn_reward.label = UtilText('btn_receive');
    cell.btn_go.visible = isReward === RewardState.FAR && checkShowGoto(achiCategory);
    cell.img_end_reward.visible = isReward === RewardState.CLAIMED;
    cell.btn_reward.on('click', this, this.taskRewardHandler, row);
    cell.btn_go.on('click', this, this.taskGoHandler, row);
  }

  private taskGoHandler({ achiCategory }: AchievementDetailDTO): void {
    goTo(achiCategory, { from: FormID.ACHIEVEMENT });
  }

  private taskRewardHandler(row: AchievementDetailDTO): void {
    const { achiCategory: achievementCategory, achiOrder: achievementOrder, personId } = row;
    const tab = this.sift_box.selectedIndex;
    const done = ({ reward, achievementDetailDTO }: AchievementClaimDTO): void => {
      ShowReward.Instance.init(reward);
      Object.assign(row, achievementDetailDTO);
      this.list_achievement.refresh();
      this.sift_box.updataOneRedState(
        tab,
        this.lists.rows.some(({ isReward }) => isReward === RewardState.DUE),
      );
    };
    const asked = { achievementType: tab - 1, achievementCategory, achievementOrder, personId };
    NetDao.getAchievementDetailReward(asked, { owner: this, done });
  }
}

/** Shows a ring and sparkles around a reward that can be claimed. */
function sparkle(place: Node, isDue: boolean, radius: number): void {
  GrowEffect.spinWhile(isDue, place);
  if (isDue) GrowEffect.dotGrowEffect(place, { x: place.width / 2, y: place.height / 2 }, radius);
}

function rewardUpdataHandle(cell: RewardCell, reward: Goods): void {
  const isFramed = isGift(reward.type) || reward.type === GoodsType.USEGOODS;
  cell.img_kuang.skin = isFramed ? ImageQuery.giftBorderSkin(reward.type) : 'commonUI/item_bg_ex.png';
  cell.img_icon.skin = iconOf(reward);
  cell.text_num.text = `${reward.num}`;
  cell.text_num.color = isFramed ? '#32314a' : '#ffffff';
}
