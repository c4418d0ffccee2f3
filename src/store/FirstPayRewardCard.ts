import { GoodsType } from '../core/ids/GoodsType';
import { storeType } from '../core/ids/storeType';
import { FormEffect } from '../core/screens/FormEffect';
import { openWhenLoaded } from '../core/screens/openForm';
import { Tween } from '../engine/Tween';
import type { ShopBagDTO } from '../net/answers/shop';
import { CardChoice } from './CardChoice';
import { StoreUtil } from './StoreUtil';
import { firstPayRewardCardUI } from './ui/firstPayRewardCardUI';

const FADE = 300;

interface FirstPayCardItem {
  cardID: number;
  data: ShopBagDTO;
}

const cardIn = (bag: ShopBagDTO): number => bag.bagInfoList.find(({ type }) => type === GoodsType.CARD)?.id ?? 0;

/** Choosing a card for the first purchase. Each bag of the offer has another card. */
export class FirstPayRewardCard extends firstPayRewardCardUI {
  static get Instance(): FirstPayRewardCard {
    return (this.mInstance ??= new FirstPayRewardCard());
  }
  private static mInstance?: FirstPayRewardCard;

  private readonly cards = new CardChoice<FirstPayCardItem>(this.list_card);

  constructor() {
    super('FirstPayRewardCard');
    this.btn_card_reward.on('click', this, this.buy);
  }

  init(bags: readonly ShopBagDTO[]): void {
    openWhenLoaded(this, () => {
      Tween.clearAll(this.img_bg);
      this.img_bg.alpha = 1;
      this.enter();
      this.cards.show(bags.map(data => ({ cardID: cardIn(data), data })));
    });
  }

  override exitForm(): void {
    FormEffect.fadeOut(this.main, FADE, () => this.removeSelf());
    Tween.to(this.img_bg, { alpha: 0 }, FADE, { replace: true });
  }

  protected override clearData(): void {
    super.clearData();
    this.cards.show([]);
  }

  private buy(): void {
    const card = this.cards.take();
    if (card) StoreUtil.buyBag(card.data, storeType.FIRST_PAY);
  }
}
