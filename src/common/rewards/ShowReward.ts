import { CommonParams } from '../../core/CommonParams';
import { GoodsType } from '../../core/ids/GoodsType';
import { LayerOrder } from '../../core/ids/LayerOrder';
import { StringUtil } from '../../core/tables/StringUtil';
import type { Image } from '../../engine/Image';
import { Help } from '../guide/Help';
import type { Reward } from './rewards';
import { lights } from '../ui/parts/rewardParts';
import { ShowRewardUI } from '../ui/ShowRewardUI';

export const RewardSkinColor = { PURPLE: 1, PINK: 2, GRAY: 3, YELLOW: 4 } as const;
export type RewardSkinColor = (typeof RewardSkinColor)[keyof typeof RewardSkinColor];

const skinNames = {
  [RewardSkinColor.PURPLE]: 'purple',
  [RewardSkinColor.PINK]: 'pink',
  [RewardSkinColor.GRAY]: 'gray',
  [RewardSkinColor.YELLOW]: 'yellow',
};

/** The names of the pop-up's pictures in a colour. Pictures without a colour have names of another pattern. */
function skinOf(color: RewardSkinColor | null) {
  if (!color) return { panel: 'bg', title: 'congratulation_di', light: 'yellow_light', tips: 'yellow_tip', prefix: '' };
  const name = skinNames[color];
  const light = color === RewardSkinColor.GRAY ? 'gary_light' : `${name}_light`;
  return { panel: `${name}_dialog_bg`, title: `${name}_text_bg`, light, tips: `${name}_tip`, prefix: `${name}_` };
}

const picture = (name: string): string => `showReward/${name}.png`;

/** A pop-up with the rewards that the player has just received. A tap closes it. A new list replaces the visible one. */
export class ShowReward extends ShowRewardUI {
  static get Instance(): ShowReward {
    return (ShowReward.mInstance ??= new ShowReward());
  }
  private static mInstance?: ShowReward;

  private m_callBack: (() => void) | undefined = undefined;
  /** Whether a clue was shown since the pop-up opened. The hint for clues then stays below later lists, too. */
  private bo_clue = false;
  /** Pop-ups to open after this one. */
  private waiting: (() => void)[] = [];

  constructor() {
    super('ShowReward');
    this.list_reward.on('click', this, this.close);
  }

  /** `onClose` runs when the player has closed the pop-up. */
  init(
    rewards: readonly Reward[] | undefined,
    onClose?: () => void,
    double = false,
    color: RewardSkinColor | null = RewardSkinColor.YELLOW,
  ): void {
    if (!rewards?.length) return this.close();
    // Rewards that come during a call, such as the finds of the cat, wait below the phone.
    this.zOrder = CommonParams.inPhone ? LayerOrder.DELEGATE_SHOW_REWARD : LayerOrder.POP_UP_LAYER;
    this.dark = color !== null;
    if (!this.parent) this.showSkin(color);
    this.m_callBack = onClose;
    this.img_title.skin = picture(double ? 'double' : 'yellow_gxhd');
    this.present(rewards);
    this.bo_clue ||= rewards.some(({ type }) => type === GoodsType.CLUE);
    this.clue_content.text = this.bo_clue ? StringUtil.UtilText('clue_alert_tips') : '';
    this.clue_content.y = this.lbl_gift_tip.text ? 506 : 476; // below the tip when there is one
  }

  /** Opens another pop-up after this one, or at once if this one is closed. */
  afterwards(show: () => void): void {
    if (this.displayed) this.waiting.push(show);
    else show();
  }

  /** Removes the pop-up before the callback runs, since the callback may show the next rewards. */
  override close(): void {
    const { m_callBack, waiting } = this;
    const showOthers = () => {
      for (const show of waiting) this.afterwards(show);
    };
    this.leave(() => Help.Instance.rewardClosed(this), m_callBack, showOthers);
  }

  protected override clearData(): void {
    super.clearData();
    this.m_callBack = undefined;
    this.waiting = [];
    this.bo_clue = false;
  }

  private showSkin(color: RewardSkinColor | null): void {
    const { panel, title, light, tips, prefix } = skinOf(color);
    this.img_bg2.skin = picture(panel);
    this.title_bg.skin = picture(title);
    this.light.skin = picture(light);
    this.lbl_tips.skin = picture(tips);
    this.border1.skin = this.border2.skin = picture(`${prefix}grow_2`);
    this.border3.skin = this.border4.skin = picture(`${prefix}grow`);
    for (const { children } of [this.box_left, this.box_right])
      for (const [i, dot] of children.entries()) (dot as Image).skin = picture(`${prefix}sp_${lights[i]}`);
  }
}
