import { goodIdOf, iconOf, nameOf, type Reward } from '../common/rewards/rewards';
import { GoodsType } from '../core/ids/GoodsType';
import { Tween } from '../engine/Tween';
import type { CardStarUpDTO } from '../net/answers/card';
import { cardSuccessStarUI } from './ui/cardSuccessStarUI';

/** Number of rewards that fit side by side. More can be scrolled. */
const IN_VIEW = 5;

/** The pop-up for a card's new star, with the rewards. */
export class CardSuccessStar extends cardSuccessStarUI {
  static get Instance(): CardSuccessStar {
    return (CardSuccessStar.mInstance ??= new CardSuccessStar());
  }
  private static mInstance?: CardSuccessStar;

  private readonly stars = [this.img_star_1, this.img_star_2, this.img_star_3, this.img_star_4, this.img_star_5];

  constructor() {
    super('CardSuccessStar');
    this.list_reward.on('click', this, this.closeLayer);
    this.list_reward.renderHandler = (cell, index) => {
      const reward = this.list_reward.array![index] as Reward;
      cell.visible = goodIdOf(reward) > 0;
      if (!cell.visible) return;
      cell.img_icon.skin = iconOf(reward);
      cell.lbl_num.text = `${reward.type === GoodsType.GOODFEELVALUE ? '+' : ''}${reward.num}`;
      cell.desc.text = nameOf(reward);
    };
  }

  init({ starId, rewardList }: CardStarUpDTO, callback?: () => void): void {
    this.showSuccess(callback);
    this.initStar(starId);
    this.list_reward.width = 150 * Math.min(rewardList.length, IN_VIEW);
    this.list_reward.mouseEnabled = rewardList.length > IN_VIEW;
    this.list_reward.array = rewardList;
    this.list_reward.scrollBar.value = 0;
  }

  protected override clearData(): void {
    super.clearData();
    this.list_reward.array = [];
    for (const star of this.stars) Tween.clearAll(star);
  }

  /** Shows the stars. The newest one drops into its place. */
  private initStar(starId: number): void {
    for (const [i, star] of this.stars.entries()) {
      star.skin = `chuyouNew/heroFoster/cardOperation/${i < starId ? 'img_star' : 'img_star_gary'}.png`;
      star.scale = star.alpha = 1;
      if (i === starId - 1) Tween.from(star, { scale: 2.6, alpha: 0 }, 400, { delay: 350, ease: 'quadIn', replace: true });
    }
  }
}
