import { ShowRewardCard } from '../common/rewards/ShowRewardCard';
import { fitStage } from '../common/ui/parts/wholeStage';
import { FormID } from '../core/ids/FormID';
import { RewardState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import type { SevenDaysLoginDTO } from '../net/answers/shop';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { CardChoice } from './CardChoice';
import { loginRewardCardUI } from './ui/loginRewardCardUI';

const FADE = 300;

interface LoginRewardCardItem {
  cardID: number;
  day: number;
}

const loginOf = () => FormEntityMap.getFormEntity(FormID.CONTINUOUSLOGIN);

/** The cards of the seventh login day. On that day the player takes one of them. */
export class LoginRewardCard extends loginRewardCardUI {
  static get Instance(): LoginRewardCard {
    return (this.mInstance ??= new LoginRewardCard());
  }
  private static mInstance?: LoginRewardCard;

  private readonly cards = new CardChoice<LoginRewardCardItem>(this.list_card);

  constructor() {
    super('LoginRewardCard');
    fitStage(this, this.main);
    this.btn_card_reward.on('click', this, this.btnRewardHandler);
  }

  init({ day, isReward, rewardList }: SevenDaysLoginDTO): void {
    const { list_card, lbl_reward_title, btn_card_reward, img_card_title } = this;
    const isReady = isReward === RewardState.DUE;
    loginOf()?.mainAlphaShow(false);
    this.enter();
    this.cards.show(rewardList.map(({ id }) => ({ cardID: id, day })));
    list_card.mouseEnabled = isReady;
    lbl_reward_title.visible = btn_card_reward.visible = isReady;
    img_card_title.visible = !isReady;
  }

  /** Returns to the seven login days. */
  override exitForm(): void {
    this.leave();
    loginOf()?.mainAlphaShow(true);
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.cards.show([]);
  }

  private leave(): void {
    FormEffect.fadeOut(this.main, FADE, () => this.removeSelf());
  }

  private btnRewardHandler(): void {
    const chosen = this.cards.take();
    if (chosen) this.claim(chosen);
  }

  private claim({ day, cardID: cardId }: LoginRewardCardItem): void {
    const done = (): void => {
      const login = loginOf();
      this.btn_card_reward.visible = false;
      login?.showBtnRewardHandler(day);
      this.leave();
      ShowRewardCard.Instance.init(cardId, () => login?.mainAlphaShow(true));
    };
    const fail = (why: Failure): void => {
      const lost = unanswered('getLoginSevenDaysReward', { day });
      if (isRefusal(why) && lost) this.claim({ day, cardID: lost.cardId }); // an earlier call has brought another card, and its answer was lost
    };
    NetDao.getLoginSevenDaysReward({ day, cardId }, { owner: this, done, fail });
  }
}
