import { LayerOrder } from '../../core/ids/LayerOrder';
import { FormEffect } from '../../core/screens/FormEffect';
import { SoundManager } from '../../core/sound/SoundManager';
import type { Label } from '../../engine/Label';
import type { List } from '../../engine/List';
import type { Node } from '../../engine/Node';
import type { Cell } from '../../engine/view';
import { UserDataReload } from '../../net/UserDataReload';
import { registerPopUp } from '../popUpQueue';
import { PopUp } from '../PopUp';
import { drawReward, tipFor, type Reward } from './rewards';
import { clearDots, dotEffect, growRing, resetRing } from '../sparkles';
import type { rewardCell } from '../ui/parts/rewardParts';
import { playWhenLoaded } from '../playWhenLoaded';

const ATLAS = 'res/ani/showReward.atlas';
const CELL = 150;
/** How many rewards are visible side by side. A longer row scrolls. */
const IN_VIEW = 5;

/** The base of pop-ups with received rewards in a row. A tap beside the row closes the pop-up. */
export class RewardBox extends PopUp {
  declare readonly lbl_mask: Node;
  declare readonly list_reward: List<Cell<typeof rewardCell> & Node>;
  declare readonly lbl_gift_tip: Label;
  declare readonly lbl_gift_tip_ex: Label;
  declare readonly grow: Node;
  declare readonly box_left: Node;
  declare readonly box_right: Node;
  /** Whether the cells are dark, for coloured pop-ups. */
  protected dark = true;

  protected override created(): void {
    super.created();
    registerPopUp(this);
    this.zOrder = LayerOrder.POP_UP_LAYER;
    this.lbl_mask.on('click', this, this.close);
    this.list_reward.renderHandler = (cell, index) => this.drawCell(cell, this.list_reward.array![index] as Reward);
  }

  protected drawCell(cell: Cell<typeof rewardCell>, reward: Reward): void {
    drawReward(cell, reward, { dark: this.dark });
  }

  /** Shows rewards and reloads the player's record, so that all amounts on the screens are up to date. */
  protected present(rewards: readonly Reward[]): void {
    this.ground.addChild(this);
    this.showRewards(rewards);
    UserDataReload.reloadUserInfoByNet();
    FormEffect.halt(this.main); // the pop-up may still be fading out
    this.main.alpha = 0;
    playWhenLoaded(ATLAS, this, this.unfold);
  }

  private showRewards(rewards: readonly Reward[]): void {
    const { list_reward, lbl_gift_tip, lbl_gift_tip_ex } = this;
    list_reward.width = CELL * Math.min(rewards.length, IN_VIEW);
    list_reward.mouseEnabled = rewards.length > IN_VIEW;
    list_reward.array = [...rewards];
    const tip = tipFor(rewards);
    lbl_gift_tip.text = tip?.text ?? '';
    lbl_gift_tip_ex.visible = tip?.star !== undefined;
    lbl_gift_tip_ex.x = lbl_gift_tip.x - (tip?.star ?? 0);
  }

  protected unfold(): void {
    FormEffect.showPopUpWindowEx(this.main);
    this.sparkle();
    growRing(this.grow);
    this.showLength();
    SoundManager.playSound('pop_ups');
  }

  /** Scrolls a long row once from its end to its start, to show that there is more. */
  private showLength(): void {
    const { list_reward } = this;
    const { length } = list_reward.array!;
    list_reward.scrollTo(length > IN_VIEW ? length : 0);
    list_reward.tweenTo(0, 900);
  }

  protected sparkle(): void {
    dotEffect(this.dots);
  }

  private get dots() {
    return { left: this.box_left, right: this.box_right };
  }

  protected override clearData(): void {
    super.clearData();
    clearDots(this.dots);
    resetRing(this.grow);
    this.list_reward.array = [];
  }
}
