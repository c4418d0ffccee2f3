import { mostToBuy } from '../common/spending/GiftBuy';
import { lostPurchase } from '../common/spending/lostPurchase';
import { PopUpGoodChooseUI } from '../common/ui/PopUpGoodChooseUI';
import { GameUtil } from '../core/GameUtil';
import { GoodsType } from '../core/ids/GoodsType';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { ExchangeShop } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { showDelivered } from './delivery';

/** Choosing how many units of an offer to buy or to use, for example of an oath card. */
export class PopUpGoodChoose extends PopUpGoodChooseUI {
  static get Instance(): PopUpGoodChoose {
    return (this.mInstance ??= new PopUpGoodChoose());
  }
  private static mInstance?: PopUpGoodChoose;

  private m_nPrice = 0;
  private m_shopItem: ExchangeShop | undefined = undefined;

  constructor() {
    super('PopUpGoodChoose');
    this.lbl_close.on('click', this, this.close);
    this.btn_sure.on('click', this, this.buy);
  }

  /** With a price, the player can choose as many units as she can pay for, without one as many as she holds. */
  init(offer: ExchangeShop, payType: number, price = -1, held = -1, sureKey = 'btn_use'): void {
    const { goodType, goodId } = offer;
    this.m_shopItem = offer;
    this.m_nPrice = price;
    this.img_ticket_num.text = held < 0 ? '' : StringUtil.UtilFormat('GiveGiftAlert_lbl_num', [held]);
    this.img_capital.skin = ImageQuery.QuerySmallCapitalImg(payType);
    this.btn_sure.label = StringUtil.UtilText(sureKey);
    this.showCosts(price > 0);
    const isCard = goodType === GoodsType.CARD;
    this.img_card.visible = isCard;
    this.img_icon.visible = !isCard;
    const lost = lostPurchase(offer) ?? 1;
    const most = price > 0 ? Math.max(lost, mostToBuy(GameUtil.getCapitalNum(payType), price)) : held;
    if (isCard) this.showCard(goodId, most);
    else this.showGood(goodId, most);
    if (price > 0) this.choose(lost);
  }

  protected override choose(num: number): void {
    super.choose(num);
    this.lbl_diamond_num.text = `${num * this.m_nPrice}`;
  }

  protected override clearData(): void {
    super.clearData();
    this.m_shopItem = undefined;
  }

  private showCosts(hasPrice: boolean): void {
    this.box_gift_btn.visible = hasPrice;
    this.img_kuang_border.height = hasPrice ? 471 : 410;
    this.btn_sure.y = hasPrice ? 396 : 337;
  }

  private showCard(id: number, most: number): void {
    this.img_card.skin = ImageQuery.QueryCardItemImg(id);
    this.img_kuang.skin = ImageQuery.giftBorderSkin(GoodsType.CARD);
    this.lbl_name.text = StringUtil.QuyeryCardName(id);
    this.lbl_content.text = '';
    this.ask(most);
  }

  private showGood(id: number, most: number): void {
    this.lbl_content.text = StringUtil.QuyeryGoodDesc(id);
    this.openFor(id, most);
    this.img_kuang.skin = ImageQuery.giftBorderSkin(GameUtil.giftTypeHandler(id) ?? GoodsType.NULL);
  }

  private buy(): void {
    const { m_shopItem: offer, curNum: num } = this;
    if (!offer) return;
    this.close();
    const { id, goodType, goodId, goodNum } = offer;
    const done = (): void => showDelivered({ goodList: [{ type: goodType, id: goodId, num: goodNum * num }] });
    if (id) NetDao.doMoneyExchangeById({ moneyExchangeId: id, num }, { done });
    else NetDao.doCardExchange({ cardId: goodId, cardNum: num }, { success: isExchanged => isExchanged && done() });
  }
}
