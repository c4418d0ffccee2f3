import type { Reward } from '../common/rewards/rewards';
import type { rewardCell } from '../common/ui/parts/rewardParts';
import { GoodsType } from '../core/ids/GoodsType';
import { StringUtil } from '../core/tables/StringUtil';
import type { Cell } from '../engine/view';
import { delegateRewardUI } from './ui/delegateRewardUI';

const folder = 'chuyouNew/heroFoster/newDelegate';
/** Width and height of the icons. Clues are shown larger. */
const [ICON, CLUE] = [80, 100];

/** The end of a case: the truth, the grade of the player's solution, and the reward. */
export class DelegateReward extends delegateRewardUI {
  static get Instance(): DelegateReward {
    return (DelegateReward.mInstance ??= new DelegateReward());
  }
  private static mInstance?: DelegateReward;

  private closed: (() => void) | undefined = undefined;

  constructor() {
    super('DelegateReward');
  }

  init(rewards: readonly Reward[] | undefined, grade: number, truth: string, closed?: () => void): void {
    if (!rewards?.length) return void this.removeSelf();
    this.closed = closed;
    this.present(rewards);
    this.clue_content.visible = rewards.some(({ type }) => type === GoodsType.CLUE);
    this.clue_content.text = StringUtil.UtilText('clue_alert_tips');
    this.img_level_ex.skin = `${folder}/img_level_${grade}_ex.png`;
    this.img_level.skin = `${folder}/img_level_${grade}.png`;
    this.lbl_content.text = StringUtil.UtilFormat('new_delegate_truth_result', [truth]);
  }

  protected override drawCell(cell: Cell<typeof rewardCell>, reward: Reward): void {
    super.drawCell(cell, reward);
    const size = reward.type === GoodsType.CLUE ? CLUE : ICON;
    cell.img_icon.size(size, size);
  }

  override close(): void {
    this.leave(this.closed);
  }

  protected override clearData(): void {
    super.clearData();
    this.closed = undefined;
  }
}
