import { drawCardFace } from '../common/cards/drawCard';
import { Capital } from '../common/spending/Capital';
import { GiftBuy } from '../common/spending/GiftBuy';
import { lostPurchase } from '../common/spending/lostPurchase';
import { CommonParams } from '../core/CommonParams';
import { GameUtil } from '../core/GameUtil';
import { GoodsType } from '../core/ids/GoodsType';
import { keepLeft } from '../core/screens/cover';
import { FormEffect } from '../core/screens/FormEffect';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { CardExchangeDTO } from '../net/answers/card';
import type { ShopGoodDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { PopUpGoodChoose } from './PopUpGoodChoose';
import { offerOf } from './StoreMain';
import { chuyouShopNewUI } from './ui/chuyouShopNewUI';

/** The shop for the heroes: gifts for cat coins, or oath cards for spirit shards. */
export class ChuyouShopNew extends chuyouShopNewUI {
  static get Instance(): ChuyouShopNew {
    return (this.mInstance ??= new ChuyouShopNew());
  }
  private static mInstance?: ChuyouShopNew;

  constructor() {
    super('ChuyouShopNew');
    const { list_item0: gifts, list_item1: cards } = this;
    this.on('resize', this, () => keepLeft(this.img_bg)); // keeps the cat behind the counter in view
    gifts.renderHandler = ({ img_icon, img_kuang, img_capital, img_sell, txt_name, lbl_price }, index) => {
      const { goodId, price, moneyType, canBuy } = gifts.array![index] as ShopGoodDTO;
      img_icon.skin = ImageQuery.QueryGoodImg(goodId);
      img_kuang.skin = ImageQuery.giftBorderSkin(GameUtil.giftTypeHandler(goodId) ?? GoodsType.NULL);
      img_capital.skin = ImageQuery.QueryCapitalImg_30(moneyType);
      img_sell.visible = !canBuy;
      txt_name.text = StringUtil.QuyeryGoodName(goodId);
      lbl_price.text = `${price}`;
    };
    gifts.clickHandler = index => giftMouseHandle(gifts.array![index] as ShopGoodDTO);
    cards.renderHandler = (cell, index) => {
      const card = cards.array![index] as CardExchangeDTO;
      drawCardFace(cell, card);
      cell.img_quality.skin = ImageQuery.QueryCardQualityImg(card.cardQuality);
      cell.lbl_price.text = `${card.cardCost[0]?.num ?? 0}`;
    };
    cards.clickHandler = index => cardMouseHandle(cards.array![index] as CardExchangeDTO);
  }

  /** `tab`: 0 sells gifts, 1 sells cards. */
  init(tab = 0): void {
    this.enter();
    new Capital().showCapital([tab ? GoodsType.TATTER : GoodsType.CATCOIN], this);
    this.list_item0.visible = tab === 0;
    this.list_item1.visible = tab === 1;
    this.initMnueList(tab);
  }

  protected override clearData(): void {
    super.clearData();
    this.list_item0.array = this.list_item1.array = [];
  }

  private initMnueList(tab: number): void {
    if (tab) NetDao.queryCardExchangeList({ owner: this, success: this.cardsCame, fail: this.exitForm });
    else NetDao.chuyou_presentShop({ personId: 0 }, { owner: this, success: this.giftsCame });
  }

  private giftsCame(gifts: ShopGoodDTO[]): void {
    CommonParams.chuyou_shop_items = gifts; // `GiftBuy` reads the prices from there
    this.list_item0.array = gifts;
    FormEffect.showListItemEnter(this.list_item0);
  }

  private cardsCame(cards: CardExchangeDTO[]): void {
    this.list_item1.array = cards;
    FormEffect.showListItemEnter(this.list_item1);
  }
}

/** Opens the purchase of a gift, also if it is sold out. */
function giftMouseHandle({ goodId, price, moneyType }: ShopGoodDTO): void {
  if (unanswered('chuyou_buyGood', { goodId }) || GameUtil.checkMoneyEnough(moneyType, price)) GiftBuy.Instance.init(goodId, moneyType);
}

function cardMouseHandle(card: CardExchangeDTO): void {
  const offer = offerOf(card);
  const { payType, payNum } = offer;
  if (!lostPurchase(offer) && GameUtil.getCapitalNum(payType) < payNum) return TipDialog.showTipDialog('当前碎灵不足！');
  PopUpGoodChoose.Instance.init(offer, payType, payNum, -1, '碎灵兑换');
}
