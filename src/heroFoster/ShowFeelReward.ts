import { Help } from '../common/guide/Help';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { RewardState } from '../core/ids/RewardState';
import { stage } from '../engine/Stage';
import type { FeelLevelRewardDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { BoxFeelLvItem } from './BoxFeelLvItem';
import { feelingOf } from './Affection';
import { show_feel_rewardUI } from './ui/show_feel_rewardUI';

/** Pixels by which the glow of a heart reaches above its row. */
const GLOW = 12;

/** Whether the server has given the reward of a level, but the answer was lost. */
const isLost = ({ levelId, hasRewarded }: FeelLevelRewardDTO): boolean =>
  hasRewarded === RewardState.CLAIMED &&
  unanswered('getRewardState', { personId: CommonParams.nMainPersonId, goodFeelLevel: levelId }) !== undefined;

/** The rewards for the current hero's affection, by level. */
export class ShowFeelReward extends show_feel_rewardUI {
  static get Instance(): ShowFeelReward {
    return (this.mInstance ??= new ShowFeelReward());
  }
  private static mInstance?: ShowFeelReward;

  private levels: readonly FeelLevelRewardDTO[] = [];

  constructor() {
    super('ShowFeelReward');
    this.lbl_click_mask.on('click', this, this.lblClickHandle);
  }

  init(): void {
    stage.addChild(this);
    this.initFeel();
    NetDao.queryGoodFeelList({ personId: CommonParams.nMainPersonId }, { owner: this, about: currentHero, success: this.initRewardData });
    Help.Instance.nextStep(HelpID.new_branch_polt, 'ChuyouHeroFoster.img_help_feel_reward');
  }

  override exitForm(): void {
    this.removeSelf();
  }

  private initFeel(): void {
    const { level, has, need } = feelingOf(CommonParams.nMainPersonId);
    this.lbl_alert_level.text = `Lv.${level}`;
    this.lbl_alert_pro.text = `${has}/${need}`;
    this.pro_jinsheng.value = need ? has / need : 1;
  }

  private initRewardData(levels: readonly FeelLevelRewardDTO[]): void {
    this.clearRows();
    this.levels = levels;
    let y = GLOW;
    for (const level of levels) {
      const row = this.panel_reward.addChild(new BoxFeelLvItem());
      row.init(level);
      row.y = y;
      row.img_line.visible = level !== levels.at(-1);
      row.img_reward_type.on('click', this, this.rowTapped, level, row);
      if (isLost(level)) this.claim(level, row); // shows the reward
      y += row.height;
    }
    this.panel_reward.refresh();
    this.checkRedState();
  }

  private rowTapped(level: FeelLevelRewardDTO, row: BoxFeelLvItem): void {
    if (level.hasRewarded === RewardState.DUE) this.claim(level, row);
  }

  private claim(level: FeelLevelRewardDTO, row: BoxFeelLvItem): void {
    const personId = CommonParams.nMainPersonId;
    const done = () => {
      ShowReward.Instance.afterwards(() => ShowReward.Instance.init(level.rewardList)); // several lost rewards can come at once
      level.hasRewarded = RewardState.CLAIMED;
      if (row.destroyed) return;
      row.initMenuList(level);
      this.checkRedState();
    };
    NetDao.getRewardState({ personId, goodFeelLevel: level.levelId }, { done });
    Help.Instance.hide();
  }

  private checkRedState(): void {
    EventManager.updateRedState(
      FormID.SHOWFEELREWARD,
      this.levels.some(({ hasRewarded }) => hasRewarded === RewardState.DUE),
    );
  }

  private lblClickHandle(): void {
    Help.Instance.nextStep(HelpID.new_branch_polt, 'ShowFeelReward.img_help_get_reward');
    this.exitForm();
  }

  /** Removes the rows, since the next opening may be for another hero. */
  protected override clearData(): void {
    super.clearData();
    this.clearRows();
  }

  private clearRows(): void {
    this.panel_reward.destroyChildren();
    this.levels = [];
    this.panel_reward.barY.value = 0;
  }
}
