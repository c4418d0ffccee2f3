import { Help } from '../../common/guide/Help';
import { lostStarReward } from '../../common/rewards/lostStarReward';
import { PopUpStarRewardPreview } from '../../common/rewards/PopUpStarRewardPreview';
import { rewardTween } from '../../common/rewards/rewardTween';
import { ShowReward } from '../../common/rewards/ShowReward';
import { ShowRewardCard } from '../../common/rewards/ShowRewardCard';
import { EventManager } from '../../core/EventManager';
import { FormID } from '../../core/ids/FormID';
import { GoodsType } from '../../core/ids/GoodsType';
import { HelpID } from '../../core/ids/HelpID';
import type { StarPeriodType } from '../../core/ids/StarPeriodType';
import { RewardState } from '../../core/ids/RewardState';
import { UIUtil } from '../../core/screens/UIUtil';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import type { Goods, Rewarded, StarTrack, UserStarPeriodRewardDTO } from '../../net/answers/base';
import { NetDao } from '../../net/NetDao';
import { polt_rewardUI } from './ui/polt_rewardUI';

type Cell = NonNullable<ReturnType<polt_rewardUI['list_star']['getCell']>>;

const CELL = 85;
const OVERLAP = 4;

/** Names a chapter in the request for one of its rewards. */
export interface Period {
  periodType: StarPeriodType;
  periodId: number;
  personId: number;
}

/** The stars that were won in a chapter, and their rewards. A tap on the chest opens the column of rewards. */
export class PlotReward extends polt_rewardUI {
  private period: Period | undefined = undefined;
  /** The rewards in the order of the column, which begins with the highest one. */
  private stages: readonly UserStarPeriodRewardDTO[] = [];

  constructor() {
    super('PlotReward');
    this.img_reward_box.on('click', this, this.reardClickHandle);
    this.list_star.renderHandler = (cell, index) => drawStage(cell, this.stages[index]!, this.list_star.visible);
    this.list_star.clickHandler = index => this.stageTapped(this.stages[index]!);
  }

  init({ userStarPeriodRewardDTOS: stages, hasStarCount, allStarCount }: StarTrack, period: Period): void {
    if (!stages) return;
    this.period = period;
    this.stages = [...stages].reverse();
    this.lbl_total_star.text = `/${allStarCount}`;
    this.showStars(hasStarCount);
    this.list_star.height = (CELL - OVERLAP) * stages.length;
    this.list_star.array = [...this.stages];
    this.hideReward();
    this.checkRedShow();
    const lost = lostStarReward(stages, period);
    if (lost && !Help.Instance.displayed) this.claim(lost, period); // a guide would lie over the reward
  }

  /** Shows a higher number of stars, and the rewards that can be claimed with them. */
  updateStarNum(stars: number): void {
    this.showStars(stars);
    for (const stage of this.stages) if (stage.isReward === RewardState.FAR && stage.starCount <= stars) stage.isReward = RewardState.DUE;
    this.list_star.refresh();
    this.checkRedShow();
  }

  /** Whether the player has claimed a reward. Number 0 is the lowest reward. */
  hasClaimed(stage: number): boolean {
    return this.stages.at(-1 - stage)?.isReward === RewardState.CLAIMED;
  }

  hideReward(): void {
    this.showStages(false);
  }

  /** Shows or hides the column. Only visible rewards are animated. */
  private showStages(shows: boolean): void {
    const { list_star } = this;
    list_star.visible = shows;
    for (const { img_reward_type_eff: effect } of list_star.cells) {
      if (shows && effect.visible) rewardTween(effect);
      else Tween.clearAll(effect);
    }
  }

  private showStars(stars: number): void {
    const { lbl_tar_star, lbl_total_star } = this;
    lbl_tar_star.text = `${stars}`;
    lbl_total_star.x = lbl_tar_star.x + lbl_tar_star.textWidth + 4;
  }

  private reardClickHandle(): void {
    this.showStages(!this.list_star.visible);
    stage.pointers.taps.ignoreSecond();
    leadOn();
  }

  private stageTapped(stage: UserStarPeriodRewardDTO): void {
    // The tutorial goes on when the player has already claimed the reward that it asks for.
    if (stage.isReward === RewardState.CLAIMED && Help.Instance.displayed) return leadOn();
    if (stage.isReward !== RewardState.DUE || !this.period) return PopUpStarRewardPreview.Instance.init(stage);
    this.claim(stage, this.period);
  }

  private claim(stage: UserStarPeriodRewardDTO, period: Period): void {
    const done = ({ reward }: Rewarded): void => this.claimed(stage, reward);
    NetDao.plot_getStarPeriodReward({ ...period, starCount: stage.starCount }, { owner: this, done });
  }

  private claimed(stage: UserStarPeriodRewardDTO, reward: Goods[]): void {
    const [first, ...more] = reward;
    if (first?.type === GoodsType.CARD && !more.length) ShowRewardCard.Instance.init(first.id);
    else ShowReward.Instance.init(reward);
    stage.isReward = RewardState.CLAIMED;
    this.list_star.refresh();
    this.checkRedShow();
    Help.Instance.hide();
  }

  private checkRedShow(): void {
    const waits = this.stages.some(({ isReward }) => isReward === RewardState.DUE);
    UIUtil.showRedPoint(this.img_reward_box, waits);
    EventManager.updateRedState(FormID.PLOTMAINCHAPTER, waits);
  }
}

function leadOn(): void {
  Help.Instance.nextStep(HelpID.plot_fight);
  Help.Instance.nextStep(HelpID.draw_card_ex);
}

function drawStage(cell: Cell, { isReward, starCount }: UserStarPeriodRewardDTO, isSeen: boolean): void {
  cell.img_line.skin = `plotUI/new_plot/${isReward === RewardState.FAR ? 'xuxian' : 'shixian'}.png`;
  cell.img_reward_type.skin = `plotUI/new_plot/reward_${isReward}.png`;
  cell.lbl_star_num.text = `${starCount}`;
  cell.img_reward_type_eff.visible = isReward === RewardState.DUE;
  if (isReward === RewardState.DUE && isSeen) rewardTween(cell.img_reward_type_eff);
  else Tween.clearAll(cell.img_reward_type_eff);
}

declare module '../../engine/view' {
  interface Runtimes {
    'polt/new_plot/PlotReward': PlotReward;
  }
}
