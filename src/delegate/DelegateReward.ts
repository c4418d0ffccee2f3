import { drawReward, tipFor, type Reward } from '../common/rewards';
import { clearDots, dotEffect, growRing, restRing } from '../common/sparkles';
import { withPictures } from '../common/withPictures';
import { GoodsType } from '../core/ids/GoodsType';
import { LayerOrder } from '../core/ids/LayerOrder';
import { FormEffect } from '../core/screens/FormEffect';
import { TweentoManager } from '../core/screens/TweentoManager';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { stage } from '../engine/Stage';
import { UserDataReload } from '../net/UserDataReload';
import { delegateRewardUI } from './ui/delegateRewardUI';

const folder = 'chuyouNew/heroFoster/newDelegate';
const CELL = 150;
const WIDEST = 750;

/** A case is solved: what has really happened, how well she saw it, and what the client pays. */
export class DelegateReward extends delegateRewardUI {
  static get Instance(): DelegateReward {
    return (DelegateReward.mInstance ??= new DelegateReward());
  }
  private static mInstance?: DelegateReward;

  private rewards: readonly Reward[] = [];
  private closed: (() => void) | undefined = undefined;
  /** Taps wait until the pop-up has opened. */
  private m_touchLock = true;

  constructor() {
    super('DelegateReward');
    this.zOrder = LayerOrder.POP_UP_LAYER;
    this.lbl_mask.on('click', this, this.closeLayer);
    this.list_reward.renderHandler = (cell, index) => drawReward(cell, this.rewards[index]!);
  }

  init(rewards: readonly Reward[] | undefined, grade: number, truth: string, closed?: () => void): void {
    if (!rewards?.length) return void this.removeSelf();
    stage.addChild(this);
    this.closed = closed;
    this.showRewards(rewards);
    UserDataReload.reloadUserInfoByNet();
    this.img_level_ex.skin = `${folder}/img_level_${grade}_ex.png`;
    this.img_level.skin = `${folder}/img_level_${grade}.png`;
    this.lbl_content.text = StringUtil.UtilFormat('new_delegate_truth_result', [truth]);
    this.main.alpha = 0;
    withPictures('res/ani/showReward.atlas', this, this.open);
  }

  protected override clearData(): void {
    super.clearData();
    this.m_touchLock = true;
    this.closed = undefined;
    FormEffect.halt(this.main);
    TweentoManager.clearAll(this.lbl_tips);
    clearDots(this.dots);
    restRing(this.grow);
    this.list_reward.array = this.rewards = [];
  }

  private get dots() {
    return { left: this.box_left, right: this.box_right };
  }

  private open(): void {
    FormEffect.showPopUpWindowEx(this.main, () => (this.m_touchLock = false));
    dotEffect(this.dots);
    growRing(this.grow);
    SoundManager.playSound('pop_ups');
  }

  private showRewards(rewards: readonly Reward[]): void {
    const { list_reward, lbl_gift_tip, lbl_gift_tip_ex, clue_content } = this;
    this.rewards = rewards;
    list_reward.width = Math.min(CELL * rewards.length, WIDEST);
    list_reward.array = [...rewards];
    const tip = tipFor(rewards);
    lbl_gift_tip.text = tip?.text ?? '';
    lbl_gift_tip_ex.visible = tip?.star !== undefined;
    lbl_gift_tip_ex.x = lbl_gift_tip.x - (tip?.star ?? 0);
    clue_content.visible = rewards.some(({ type }) => type === GoodsType.CLUE);
    clue_content.text = StringUtil.UtilText('clue_alert_tips');
  }

  private closeLayer(): void {
    if (this.m_touchLock) return;
    this.m_touchLock = true;
    const { closed } = this;
    FormEffect.closePopUpWindowEx(this.main, () => {
      this.removeSelf();
      closed?.();
    });
  }
}
