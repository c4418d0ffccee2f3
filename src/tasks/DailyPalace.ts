import { AskCardReviewBox } from '../common/goods/AskCardReviewBox';
import { ShowReward } from '../common/rewards/ShowReward';
import { FormID } from '../core/ids/FormID';
import { MissionState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { GrowEffect } from '../core/screens/GrowEffect';
import { StringUtil } from '../core/tables/StringUtil';
import type { Image } from '../engine/Image';
import type { Node } from '../engine/Node';
import type { Goods } from '../net/answers/base';
import type { GridDTO } from '../net/answers/tasks';
import { NetDao, type Callbacks } from '../net/NetDao';
import { hideBubble, showContents } from './chestBubble';
import { gridTasks, heroRows, isDone, type GridTaskItem } from './GridRules';
import { daily_palaceUI } from './ui/daily_palaceUI';

type Gift = NonNullable<ReturnType<daily_palaceUI['list_gift_left']['getCell']>>;
type Category = GridDTO['categoryList'][number];
type Hero = GridDTO['personList'][number];

/** Pictures of the chests for a complete column and for a complete row. */
const COLUMN = 'dailytask/0_gg';
const ROW = 'dailytask/1_gg';

function drawGift({ img_gift, img_tip, box_quan }: Gift, chest: string, isReward: number): void {
  img_gift.skin = `${chest}${isReward === MissionState.DONE ? '_open' : ''}.png`;
  img_tip.visible = isReward === MissionState.DUE;
  GrowEffect.spinWhile(isReward === MissionState.DUE, box_quan);
}

/** A grid with a row for each of the four heroes and nine tasks in each. Complete rows and columns bring rewards. */
export class DailyPalace extends daily_palaceUI {
  static get Instance(): DailyPalace {
    return (this.mInstance ??= new DailyPalace());
  }
  private static mInstance?: DailyPalace;

  private taskDTO: GridTaskItem[] = [];
  private categoryList: Category[] = [];
  private presion_gift: Hero[] = [];
  /** Whether rewards of rows, and of columns, can be claimed. False while a claim is under way. */
  private gift_reward = true;
  private bottom_reward = true;

  constructor() {
    super('DailyPalace');
    const { list_title, list_task, list_gift_left, list_gift_bottom } = this;
    list_title.renderHandler = ({ title_name }, index) => {
      const { categoryId, conditionNum } = this.taskDTO[index]!;
      title_name.text = StringUtil.UtilFormat(`gird_game_title_name_${categoryId}`, [conditionNum]);
    };
    list_task.renderHandler = ({ img_icon, img_wc, lbl_num }, index) => {
      const task = this.taskDTO[index]!;
      img_icon.skin = `dailytask/img_icon_${task.categoryId}.png`;
      img_icon.alpha = isDone(task) ? 0.3 : 1;
      img_wc.visible = isDone(task);
      lbl_num.text = `${task.userNum}/${task.conditionNum}`;
    };
    list_task.clickHandler = index => this.taskTapped(this.taskDTO[index]!);
    list_gift_left.renderHandler = (cell, index) => drawGift(cell, ROW, this.presion_gift[index]!.isReward);
    list_gift_left.clickHandler = index => this.rowTapped(this.presion_gift[index]!, list_gift_left.getCell(index)!.img_gift);
    list_gift_bottom.renderHandler = (cell, index) => drawGift(cell, COLUMN, this.categoryList[index]!.isReward);
    list_gift_bottom.clickHandler = index => this.columnTapped(this.categoryList[index]!, list_gift_bottom.getCell(index)!.img_gift);
  }

  /** Opens the grid as a tab of `DailyMain`. The tasks are loaded once and kept until that screen closes. */
  init(container: Node): void {
    container.addChild(this);
    this.main.alpha = 0;
    if (this.taskDTO.length) this.showGrid();
    else NetDao.queryUserGridGameCategoryRewardList({ owner: this, success: this.gridCame });
  }

  clearPalaceTask(): void {
    this.list_title.array = this.list_task.array = this.taskDTO = [];
    this.list_gift_bottom.array = this.categoryList = [];
    this.list_gift_left.array = this.presion_gift = [];
    this.gift_reward = this.bottom_reward = true;
  }

  protected override clearData(): void {
    super.clearData();
    hideBubble(this.gift_left_tip);
  }

  private gridCame(grid: GridDTO): void {
    this.taskDTO = gridTasks(grid);
    this.categoryList = grid.categoryList;
    this.presion_gift = heroRows(grid.personList);
    this.showGrid();
  }

  private showGrid(): void {
    FormEffect.enterForm(this.main);
    this.list_title.array = this.taskDTO.slice(0, this.categoryList.length);
    this.list_task.array = this.taskDTO;
    this.list_gift_left.array = this.presion_gift;
    this.list_gift_bottom.array = this.categoryList;
    FormEffect.showListItemAlpha(this.list_task);
  }

  private taskTapped(task: GridTaskItem): void {
    if (!isDone(task)) AskCardReviewBox.Instance.showTaskBox(task, undefined, () => FormEntityMap.closeForm(FormID.DAILYMAIN));
  }

  private rowTapped(hero: Hero, chest: Image): void {
    const { personId, isReward, personRewardList: goods } = hero;
    if (isReward === MissionState.OPEN) this.showFirst(chest, goods);
    if (isReward === MissionState.DUE)
      this.claim('gift_reward', hero, goods, answer => NetDao.receivePersonGridReward({ personId }, answer));
  }

  private columnTapped(category: Category, chest: Image): void {
    const { categoryId, isReward, categoryRewardList: goods } = category;
    if (isReward === MissionState.OPEN) this.showFirst(chest, goods);
    if (isReward === MissionState.DUE)
      this.claim('bottom_reward', category, goods, answer => NetDao.receiveCategoryGridReward({ categoryId }, answer));
  }

  /** Shows the first reward in a chest. The bubble has no room for more. */
  private showFirst(chest: Image, goods: readonly Goods[]): void {
    showContents(this.gift_left_tip, chest, goods.slice(0, 1));
  }

  /** Claims a reward. The answer counts even if the player has changed to the other tab meanwhile. */
  private claim(
    isFree: 'gift_reward' | 'bottom_reward',
    reward: Hero | Category,
    goods: readonly Goods[],
    send: (answer: Callbacks) => void,
  ): void {
    if (!this[isFree]) return;
    this[isFree] = false;
    const done = (): void => {
      this[isFree] = true;
      reward.isReward = MissionState.DONE;
      this.list_gift_left.refresh();
      this.list_gift_bottom.refresh();
      ShowReward.Instance.init(goods);
      const isDue = [...this.presion_gift, ...this.categoryList].some(one => one.isReward === MissionState.DUE);
      FormEntityMap.getFormEntity(FormID.DAILYMAIN)?.showGridRedDotHandler(isDue);
    };
    send({ done, fail: () => (this[isFree] = true) });
  }
}
