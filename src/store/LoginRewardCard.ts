import { ShowRewardCard } from '../common/ShowRewardCard';
import { FormID } from '../core/ids/FormID';
import { DesignSize } from '../core/screens/DesignSize';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { TipDialog } from '../core/tips/TipDialog';
import type { SevenDaysLoginDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { loginRewardCardUI } from './ui/loginRewardCardUI';

const READY = 2;
const CARD_WIDTH = 240;
const FADE = 300;

interface LoginRewardCardItem {
  cardID: number;
  checked: boolean;
  day: number;
}

const loginOf = () => FormEntityMap.getFormEntity(FormID.CONTINUOUSLOGIN);

/** The cards of the seventh evening. When that has come she takes one of them. */
export class LoginRewardCard extends loginRewardCardUI {
  static get Instance(): LoginRewardCard {
    return (this.mInstance ??= new LoginRewardCard());
  }
  private static mInstance?: LoginRewardCard;

  private cards: LoginRewardCardItem[] = [];

  constructor() {
    super('LoginRewardCard');
    this.on('resize', this, () => (this.main.scale = Math.min(1, this.width / DesignSize.designWidth)));
    this.list_card.renderHandler = ({ img_card, img_kuang }, index) => {
      const { cardID, checked } = this.cards[index]!;
      img_card.skin = ImageQuery.QueryCardItemImg(cardID);
      img_kuang.visible = checked;
    };
    this.list_card.clickHandler = index => this.check(this.cards[index]!);
    this.btn_card_reward.on('click', this, this.btnRewardHandler);
  }

  init({ day, isReward, rewardList }: SevenDaysLoginDTO): void {
    const { list_card, lbl_reward_title, btn_card_reward, img_card_title } = this;
    const isReady = isReward === READY;
    loginOf()?.mainAlphaShow(false);
    this.enter();
    this.cards = rewardList.map(({ id }) => ({ cardID: id, checked: false, day }));
    list_card.width = CARD_WIDTH * rewardList.length;
    list_card.array = this.cards;
    list_card.mouseEnabled = isReady;
    lbl_reward_title.visible = btn_card_reward.visible = isReady;
    img_card_title.visible = !isReady;
  }

  /** She goes back to the seven evenings. */
  override exitForm(): void {
    this.leave();
    loginOf()?.mainAlphaShow(true);
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.list_card.array = this.cards = [];
  }

  private leave(): void {
    FormEffect.fadeOut(this.main, FADE, () => this.removeSelf());
  }

  private check(card: LoginRewardCardItem): void {
    for (const each of this.cards) each.checked = each === card;
    this.list_card.refresh();
  }

  private btnRewardHandler(): void {
    const { cards } = this;
    const chosen = cards.length === 1 ? cards[0] : cards.find(({ checked }) => checked);
    if (!chosen) return TipDialog.showTipDialogEx('continuousLogin_tip');
    const { day, cardID: cardId } = chosen;
    const done = (): void => {
      const login = loginOf();
      this.btn_card_reward.visible = false;
      login?.showBtnRewardHandler(day);
      this.leave();
      ShowRewardCard.Instance.init(cardId, () => login?.mainAlphaShow(true));
    };
    NetDao.getLoginSevenDaysReward({ day, cardId }, { owner: this, done });
  }
}
