import { iconOf, nameOf } from '../common/rewards/rewards';
import { fitStage } from '../common/ui/parts/wholeStage';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { RewardState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { Tween } from '../engine/Tween';
import type { Goods } from '../net/answers/base';
import type { PayRewardsDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { accumulationRewardUI } from './ui/accumulationRewardUI';

type Tier = PayRewardsDTO['payRewardRecordDTOS'][number];
type RewardCell = NonNullable<ReturnType<accumulationRewardUI['list_reward']['getCell']>>;

/** Ids of the cards that the player can look at before she owns one. */
const cards = [1, 2, 3, 15];

/** The background and the large card that show first. */
const opening = () => [ImageQuery.QueryImage('accumulation_bg_4'), ImageQuery.QueryImage('accumulation_card_4')] as const;

const REWARD = { width: 164, room: 26 };

/** Rewards for the sum of all payments so far, tier by tier. */
export class AccumulationReward extends accumulationRewardUI {
  static get Instance(): AccumulationReward {
    return (this.mInstance ??= new AccumulationReward());
  }
  private static mInstance?: AccumulationReward;

  private payRewardDTO: Tier[] = [];
  private m_index = 0;
  private card = cards[0]!;
  private readonly buttons = [
    [RewardState.FAR, this.btn_recharge],
    [RewardState.CLAIMED, this.btn_al_get],
    [RewardState.DUE, this.btn_getReward],
  ] as const;

  constructor() {
    super('AccumulationReward');
    const { list_reward, list_card } = this;
    fitStage(this, this.main);
    this.img_arrow_left.on('click', this, () => this.payRewardHandler(this.m_index - 1));
    this.img_arrow_right.on('click', this, () => this.payRewardHandler(this.m_index + 1));
    this.btn_recharge.on('click', this, this.recharge);
    this.btn_getReward.on('click', this, this.claim);
    list_reward.renderHandler = (cell, index) => listRewardRenderHandler(cell, list_reward.array![index] as Goods);
    list_card.renderHandler = ({ img_card, img_grow }, index) => {
      img_card.skin = ImageQuery.QueryCardItemImg(cards[index]!);
      img_grow.visible = cards[index] === this.card;
    };
    list_card.clickHandler = index => {
      this.card = cards[index]!;
      this.img_card_bg.skin = ImageQuery.QueryCardItemImg(this.card);
      list_card.refresh();
    };
  }

  override get files() {
    return [...super.files, ...opening()];
  }

  init(): void {
    this.enter();
    [this.img_bg.skin, this.img_card_bg.skin] = opening();
    for (const [, button] of this.buttons) button.scale = 0; // the first button that shows then grows from nothing
    NetDao.pay_queryPayRewardList({ owner: this, success: this.tiersCame });
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.box_tier);
    this.box_tier.alpha = 0;
    this.list_reward.array = this.list_card.array = this.payRewardDTO = [];
    this.m_index = 0;
    this.card = cards[0]!;
  }

  private tiersCame({ payRewardRecordDTOS: tiers }: PayRewardsDTO): void {
    this.payRewardDTO = tiers;
    if (!tiers.length) return;
    Tween.to(this.box_tier, { alpha: 1 }, 300, { replace: true });
    this.list_card.array = [...cards];
    FormEffect.showListItemAlpha(this.list_card);
    this.payRewardHandler(0);
  }

  private payRewardHandler(index: number): void {
    const tier = this.payRewardDTO[index];
    if (!tier) return;
    const { list_reward } = this;
    const { length } = tier.rewardList;
    this.m_index = index;
    list_reward.width = Math.min(length, 3) * (REWARD.width + REWARD.room) - REWARD.room;
    list_reward.array = [...tier.rewardList];
    list_reward.scrollTo(0);
    FormEffect.showListItemAlpha(list_reward);
    this.img_arrow_left.visible = index > 0;
    this.img_arrow_right.visible = index < this.payRewardDTO.length - 1;
    this.showState(tier);
  }

  private showState({ money, alreadyPayMoney, state }: Tier): void {
    const { lbl_content_1, lbl_need_num, lbl_content_2, progress } = this;
    lbl_need_num.text = StringUtil.UtilFormat('lbl_yuan', [money]);
    lbl_need_num.x = lbl_content_1.x + lbl_content_1.width;
    lbl_content_2.x = lbl_need_num.x + lbl_need_num.width;
    progress.value = money ? alreadyPayMoney / money : 1;
    for (const [shownAt, button] of this.buttons) {
      button.visible = state === shownAt;
      Tween.to(button, { scale: 1 }, 300, { ease: 'backOut', replace: true });
    }
  }

  /** Claims a reward. When several tiers are due the server decides which one is claimed, so all of them are loaded again. */
  private claim(): void {
    const tier = this.payRewardDTO[this.m_index];
    if (!tier) return;
    const success = (): void => {
      this.showState(Object.assign(tier, { state: RewardState.CLAIMED }));
      NetDao.pay_queryPayRewardList({ owner: this, success: this.tiersChanged });
    };
    NetDao.pay_getPayReward({ owner: this, success });
  }

  private tiersChanged({ payRewardRecordDTOS: tiers }: PayRewardsDTO): void {
    const before = this.payRewardDTO[this.m_index];
    this.payRewardDTO = tiers;
    const tier = tiers[this.m_index];
    if (tier && tier.state !== before?.state) this.showState(tier);
  }

  private recharge(): void {
    openForm(FormID.STORE_MAIN, 2);
    this.exitForm();
  }
}

/** Draws a reward. A card has a general picture, because its id is not known yet. */
function listRewardRenderHandler({ img_capital, lbl_reward }: RewardCell, reward: Goods): void {
  const isCard = reward.type === GoodsType.CARD;
  img_capital.skin = isCard ? 'mainRoom/accumulationReward/img_card_sj.png' : iconOf(reward);
  img_capital.width = img_capital.height = isCard ? NaN : 80;
  lbl_reward.text = isCard ? StringUtil.UtilFormat('capital_13_ex', [`x${reward.num}`]) : `${nameOf(reward)}x${reward.num}`;
}
