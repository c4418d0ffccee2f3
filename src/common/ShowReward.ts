import { FormEffect } from '../core/screens/FormEffect';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { LayerOrder } from '../core/ids/LayerOrder';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import type { Image } from '../engine/Image';
import { stage } from '../engine/Stage';
import { UserDataReload } from '../net/UserDataReload';
import { Help } from './Help';
import { drawReward, tipFor, type Reward } from './rewards';
import { clearDots, dotEffect, growRing, restRing } from './sparkles';
import { lights } from './ui/parts/rewardParts';
import { ShowRewardUI } from './ui/ShowRewardUI';
import { withPictures } from './withPictures';

export const RewardSkinColor = { PURPLE: 1, PINK: 2, GRAY: 3, YELLOW: 4 } as const;
export type RewardSkinColor = (typeof RewardSkinColor)[keyof typeof RewardSkinColor];

const skinNames = {
  [RewardSkinColor.PURPLE]: 'purple',
  [RewardSkinColor.PINK]: 'pink',
  [RewardSkinColor.GRAY]: 'gray',
  [RewardSkinColor.YELLOW]: 'yellow',
};

/** The pictures of a colour. Those without a colour are named differently. */
function skinOf(color: RewardSkinColor | null) {
  if (!color) return { panel: 'bg', title: 'congratulation_di', light: 'yellow_light', tips: 'yellow_tip', prefix: '' };
  const name = skinNames[color];
  const light = color === RewardSkinColor.GRAY ? 'gary_light' : `${name}_light`;
  return { panel: `${name}_dialog_bg`, title: `${name}_text_bg`, light, tips: `${name}_tip`, prefix: `${name}_` };
}

const ATLAS = 'res/ani/showReward.atlas';
const picture = (name: string): string => `showReward/${name}.png`;

/** As many rewards lie in the row side by side; the others scroll. */
const IN_VIEW = 5;

/** What the player has just got, in one bright row. A tap closes it. A new list takes the place of the one that is open. */
export class ShowReward extends ShowRewardUI {
  static get Instance(): ShowReward {
    return (ShowReward.mInstance ??= new ShowReward());
  }
  private static mInstance?: ShowReward;

  private mType: RewardSkinColor | null = null;
  private m_callBack: (() => void) | undefined = undefined;
  /** Taps wait until the pop-up has opened. */
  private m_touchLock = true;
  /** A clue has been shown since the pop-up opened: its hint stays when the next list follows. */
  private bo_clue = false;
  /** What is shown when the player has closed the rewards. */
  private waiting: (() => void)[] = [];

  constructor() {
    super('ShowReward');
    this.zOrder = LayerOrder.POP_UP_LAYER;
    this.lbl_mask.on('click', this, this.closeLayer);
    this.list_reward.on('click', this, this.closeLayer);
    this.list_reward.renderHandler = (cell, index) => {
      drawReward(cell, this.list_reward.array![index] as Reward, { dark: this.mType !== null });
    };
  }

  /** `onClose` runs when the player has closed it. */
  init(
    rewards: readonly Reward[] | undefined,
    onClose?: () => void,
    double = false,
    color: RewardSkinColor | null = RewardSkinColor.YELLOW,
  ): void {
    if (!rewards?.length) return this.closeLayer();
    this.mType = color;
    if (!this.parent) this.showSkin();
    stage.addChild(this);
    this.m_callBack = onClose;
    this.img_title.skin = picture(double ? 'double' : 'yellow_gxhd');
    this.showRewards(rewards);
    UserDataReload.reloadUserInfoByNet();
    FormEffect.halt(this.main); // it may still be fading out
    this.main.alpha = 0;
    withPictures(ATLAS, this, this.open);
  }

  /** For pop-ups that would play unseen beneath the rewards: runs when the player has closed these, or at once when none are open. */
  afterwards(show: () => void): void {
    if (this.displayed) this.waiting.push(show);
    else show();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (displayed) return;
    this.m_touchLock = true;
    this.m_callBack = undefined;
    this.waiting = [];
    this.bo_clue = false;
    FormEffect.halt(this.main);
    this.clearTween();
    this.list_reward.array = [];
    Help.Instance.nextStep(HelpID.cat_main);
  }

  private open(): void {
    FormEffect.showPopUpWindowEx(this.main, () => (this.m_touchLock = false));
    this.palyEffect();
    SoundManager.playSound('pop_ups');
  }

  private showSkin(): void {
    const { panel, title, light, tips, prefix } = skinOf(this.mType);
    this.img_bg2.skin = picture(panel);
    this.title_bg.skin = picture(title);
    this.light.skin = picture(light);
    this.lbl_tips.skin = picture(tips);
    this.border1.skin = this.border2.skin = picture(`${prefix}grow_2`);
    this.border3.skin = this.border4.skin = picture(`${prefix}grow`);
    for (const { children } of [this.box_left, this.box_right])
      for (const [i, dot] of children.entries()) (dot as Image).skin = picture(`${prefix}sp_${lights[i]}`);
  }

  private showRewards(rewards: readonly Reward[]): void {
    const { list_reward, lbl_gift_tip, lbl_gift_tip_ex, clue_content } = this;
    list_reward.width = 150 * Math.min(rewards.length, IN_VIEW);
    list_reward.mouseEnabled = rewards.length > IN_VIEW;
    list_reward.array = [...rewards];

    const tip = tipFor(rewards);
    lbl_gift_tip.text = tip?.text ?? '';
    lbl_gift_tip_ex.visible = tip?.star !== undefined;
    lbl_gift_tip_ex.x = lbl_gift_tip.x - (tip?.star ?? 0);
    this.bo_clue ||= rewards.some(({ type }) => type === GoodsType.CLUE);
    clue_content.text = this.bo_clue ? StringUtil.UtilText('clue_alert_tips') : '';
    clue_content.y = tip ? 506 : 476; // below the tip when there is one
  }

  private palyEffect(): void {
    this.clearTween();
    dotEffect(this.dots);
    growRing(this.grow);
    this.showLength();
  }

  /** A row that is wider than the view scrolls once from its end to its start, to show that there is more. */
  private showLength(): void {
    const { list_reward } = this;
    const { length } = list_reward.array!;
    list_reward.scrollTo(length > IN_VIEW ? length : 0);
    list_reward.tweenTo(0, 900);
  }

  private clearTween(): void {
    clearDots(this.dots);
    restRing(this.grow);
  }

  private get dots() {
    return { left: this.box_left, right: this.box_right };
  }

  private closeLayer(): void {
    if (this.m_touchLock) return;
    this.m_touchLock = true;
    FormEffect.closePopUpWindowEx(this.main, () => this.close());
  }

  /** The pop-up is out of the way before the callback runs, which may show the next rewards. */
  private close(): void {
    const { m_callBack, waiting } = this;
    this.removeSelf();
    if (Help.Instance.guideStep === 2) Help.Instance.nextStep(HelpID.draw_card_ex);
    Help.Instance.nextStep(HelpID.compound_gift);
    m_callBack?.();
    for (const show of waiting) this.afterwards(show);
  }
}
