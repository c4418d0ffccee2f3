import { stage } from '../../engine/Stage';
import type { UserStarPeriodRewardDTO } from '../../net/answers/base';
import { goodIdOf, nameOf, showPicture, type Reward } from './rewards';
import { pop_up_star_reward_previewUI } from '../ui/pop_up_star_reward_previewUI';

type Cell = NonNullable<ReturnType<pop_up_star_reward_previewUI['list_reward']['getCell']>>;

const CELL = 131;

/** The contents of a chest for stars, and the number of stars it needs. */
export class PopUpStarRewardPreview extends pop_up_star_reward_previewUI {
  static get Instance(): PopUpStarRewardPreview {
    return (PopUpStarRewardPreview.mInstance ??= new PopUpStarRewardPreview());
  }
  private static mInstance?: PopUpStarRewardPreview;

  constructor() {
    super('PopUpStarRewardPreview');
    this.lbl_click_mask.on('click', this, this.removeSelf);
    this.list_reward.renderHandler = (cell, index) => drawCell(cell, this.list_reward.array![index] as Reward);
  }

  init(tier: Pick<UserStarPeriodRewardDTO, 'starCount' | 'rewardList'> | undefined): void {
    if (!tier) return;
    const { starCount, rewardList } = tier;
    stage.addChild(this);
    this.lbl_star_num.text = `${starCount}`;
    this.list_reward.width = CELL * rewardList.length;
    this.list_reward.array = [...rewardList];
    this.main.width = Math.max(412, this.list_reward.width + 19);
  }

  protected override clearData(): void {
    super.clearData();
    this.list_reward.array = [];
  }
}

function drawCell(cell: Cell, reward: Reward): void {
  showPicture(cell, reward);
  cell.text_name.text = goodIdOf(reward) ? `${nameOf(reward)}X${reward.num}` : '';
}
