import { CommonParams } from '../../core/CommonParams';
import { EventManager } from '../../core/EventManager';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import { FormID } from '../../core/ids/FormID';
import { GoodsType } from '../../core/ids/GoodsType';
import { HelpID } from '../../core/ids/HelpID';
import { FormEntityMap } from '../../core/screens/FormEntityMap';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { GiftTickets } from '../../net/answers/hero';
import type { ExchangeShop } from '../../net/answers/shop';
import { NetDao } from '../../net/NetDao';
import { unanswered } from '../../net/unanswered';
import { Help } from '../guide/Help';
import { ShowReward } from '../rewards/ShowReward';
import { giftBuyUI } from '../ui/giftBuyUI';
import { lostPurchase } from './lostPurchase';

/** The purchase that the pop-up offers. When the server answers, the pop-up may offer another one already. */
interface Sale {
  pays: number;
  /** The price of one piece. Undefined until the server has sent the price; nothing can be bought before. */
  price?: number;
  buy: (num: number) => void;
  /** The number of pieces in an earlier, equal purchase whose answer was lost. Buying this number again costs nothing. */
  lost: number | undefined;
}

/** The highest number that can be typed. */
const MAX_COUNT = 999;
export const mostToBuy = (held: number, price: number): number => (price > 0 ? Math.min(MAX_COUNT, Math.floor(held / price)) : MAX_COUNT);

/** Types of goods that show their own picture when exchanged. All others show that of a currency. */
const shownAsGoods: readonly number[] = [
  GoodsType.SYNTHETICTICKET,
  GoodsType.CARD_UPGRADE_METERIAL,
  GoodsType.CARDSTAR_UPGRADE_METERIAL,
  GoodsType.DEBRISNEW,
];
export const isShownAsGood = (type: number): boolean => shownAsGoods.includes(type);

/**
 * Asks for a number of goods to buy or to use. Many screens open it, each with its own method, which defines the content and the action of
 * the button.
 */
export class GiftBuy extends giftBuyUI {
  static get Instance(): GiftBuy {
    return (this.mInstance ??= new GiftBuy());
  }
  private static mInstance?: GiftBuy;

  private sale: Sale | undefined = undefined;
  private m_nGoodId = 0;

  constructor() {
    super('GiftBuy');
    this.btn_close.on('click', this, this.close);
    this.give_btn.on('click', this, this.sendGiftHandle);
    this.btn_user_ticket.on('click', this, this.confirmUseTicketNum);
  }

  /** Buys gifts in the gift shop. */
  init(goodId: number, moneyType: number = GoodsType.CATCOIN): void {
    const bought = (num: number): void => {
      TipDialog.showTipDialogEx('buy_success');
      EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [goodId, num]);
    };
    const reload = (): void => FormEntityMap.getFormEntity(FormID.GIFTBOXNEW)?.reloadGifts();
    const sale: Sale = {
      pays: moneyType,
      buy: num => NetDao.chuyou_buyGood({ goodId, num }, { done: () => bought(num), reload }),
      lost: unanswered('chuyou_buyGood', { goodId })?.num,
    };
    this.sell(goodId, sale);
    this.showFrame(goodId);
    const showPrice = (): void => {
      const item = CommonParams.chuyou_shop_items.find(one => one.goodId === goodId);
      this.getItemPrice(sale, item?.price, item?.moneyType);
    };
    if (CommonParams.chuyou_shop_items.length) return showPrice();
    NetDao.chuyou_presentShop(
      { personId: 0 },
      {
        success: items => {
          CommonParams.chuyou_shop_items = items;
          showPrice();
        },
      },
    );
  }

  /** Buys goods in the cat's shop, where prices are in grass. */
  initCat(goodId: number, pays: number = GoodsType.GRASSNUM): void {
    const bought = (num: number): void => {
      ShowReward.Instance.init([{ type: GoodsType.GRASSNUM, id: goodId, num }]); // `ShowReward` shows a good bought with grass if the type is that of grass
      EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [goodId, num]);
    };
    const reload = (): void => FormEntityMap.getFormEntity(FormID.CAT_MAIN)?.reload();
    const sale: Sale = {
      pays,
      buy: num => NetDao.cat_doCatShopBuy({ goodsCategory: goodId, num }, { done: () => bought(num), reload }),
      lost: unanswered('cat_doCatShopBuy', { goodsCategory: goodId })?.num,
    };
    this.sell(goodId, sale);
    this.showFrame(goodId);
    NetDao.cat_queryCatShopInfo({
      success: items => {
        const item = items.find(({ id }) => id === goodId);
        this.getItemPrice(sale, item && Math.max(0, item.num));
      },
    });
    // Names the step, as the guide is one step further already when the player repeats a purchase whose answer was lost.
    Help.Instance.nextStep(HelpID.cat_main, 'CatBag.img_help_food');
  }

  /** Exchanges currencies and materials. Also sells dice for the board of sweet encounters. */
  exChangeInit(offer: ExchangeShop): void {
    if (offer.goodType === GoodsType.CHESS) this.sellDice(offer);
    else this.exchange(offer);
  }

  /** Asks how many tickets are used for compounding gifts. */
  choiceTicketNum(ticket: Pick<GiftTickets, 'ticketId' | 'count'> | undefined, limit: number): void {
    if (!ticket || !limit) return;
    this.askHowMany(ticket.ticketId, { held: ticket.count, most: limit });
  }

  /** Asks how many of the player's own goods are used. `labelKey` is the text of the button; for `lost` see `suggest`. */
  showGoodChooseNum({ id, num }: { id: number; num: number }, labelKey?: string, lost?: number): void {
    this.askHowMany(id, { held: num, most: num, labelKey });
    this.showFrame(id);
    this.suggest(lost);
  }

  private exchange(offer: ExchangeShop): void {
    const { id, goodType, goodId, goodNum, payType, payNum } = offer;
    const bought = (num: number): void => {
      ShowReward.Instance.init([{ type: goodType, id: goodId, num }]);
      EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [goodId, num]);
    };
    const sale: Sale = {
      pays: payType,
      buy: num => NetDao.doMoneyExchangeById({ moneyExchangeId: id, num }, { done: () => bought(goodNum * num) }),
      lost: lostPurchase(offer),
    };
    this.sell(goodId, sale);
    if (!isShownAsGood(goodType)) {
      this.img_icon.skin = ImageQuery.QueryCapitalImg(goodType);
      this.lbl_content.text = StringUtil.QuyeryGoodDesc(goodType);
    }
    this.getItemPrice(sale, payNum);

    const held = GameUtil.getCapitalNum(goodType);
    if (held) return this.showOwned(held);
    NetDao.queryUserMeterialNum({ goodId }, { success: num => sale === this.sale && this.showOwned(num) });
  }

  private sellDice(offer: ExchangeShop): void {
    const { goodId, payType, payNum } = offer;
    const bought = (num: number): void => {
      TipDialog.showTipDialogEx('buy_success');
      EventManager.InitForm(FormID.SWEET_ENCOUNTER);
      FormEntityMap.getFormEntity(FormID.SWEET_ENCOUNTER)?.refreshSifterHandle(num);
    };
    const reload = (): void => FormEntityMap.getFormEntity(FormID.SWEET_ENCOUNTER)?.reloadDice();
    const buy = (count: number): void => NetDao.buyChess({ count }, { done: isBought => isBought && bought(count), reload });
    const sale: Sale = { pays: payType, buy, lost: lostPurchase(offer) };
    this.sell(goodId, sale);
    this.img_icon.skin = 'sweet_encounter/sifter.png';
    this.lbl_content.text = StringUtil.QuyeryGoodDesc(GoodsType.CHESS);
    this.getItemPrice(sale, payNum);
  }

  private sell(goodId: number, sale: Sale): void {
    this.sale = sale;
    this.give_btn.label = StringUtil.UtilText('GiftBuy_give_btn');
    this.give_btn.disabled = true;
    this.img_capital.skin = ImageQuery.QuerySmallCapitalImg(sale.pays);
    this.img_ticket_num.text = '';
    this.show(goodId, 1);
  }

  private askHowMany(goodId: number, { held, most, labelKey = 'btn_use' }: { held: number; most: number; labelKey?: string | undefined }) {
    this.sale = undefined;
    this.btn_user_ticket.label = StringUtil.UtilText(labelKey);
    this.showOwned(held);
    this.show(goodId, most);
  }

  private show(goodId: number, most: number): void {
    this.m_nGoodId = goodId;
    this.lbl_content.text = StringUtil.QuyeryGoodDesc(goodId);
    this.ticketBooleanHandler(!this.sale);
    this.openFor(goodId, most);
  }

  /** Shows the price when buying, or a smaller pop-up when only a number is asked for. */
  private ticketBooleanHandler(onlyCounts: boolean): void {
    this.give_btn.visible = this.box_gift_btn.visible = !onlyCounts;
    this.btn_user_ticket.visible = onlyCounts;
    this.img_kuang_border.height = onlyCounts ? 370 : 474;
    this.main.height = this.img_kuang_border.height - 14;
  }

  private showFrame(goodId: number): void {
    this.img_kuang.skin = ImageQuery.giftBorderSkin(GameUtil.giftTypeHandler(goodId) ?? GoodsType.NULL);
  }

  private showOwned(num: number): void {
    this.img_ticket_num.text = StringUtil.UtilFormat('GiveGiftAlert_lbl_num', [num]);
  }

  /** Shows the price that the server has sent, if the pop-up still shows the same purchase. */
  private getItemPrice(sale: Sale, price: number | undefined, pays = sale.pays): void {
    if (sale !== this.sale) return;
    if (price === undefined) return TipDialog.showTipDialogEx('GiftBuy_not_sold');
    Object.assign(sale, { price, pays });
    this.img_capital.skin = ImageQuery.QuerySmallCapitalImg(pays);
    this.give_btn.disabled = false;
    const { lost = 1 } = sale;
    this.allow(Math.max(lost, mostToBuy(GameUtil.getCapitalNum(pays), price)));
    this.choose(lost);
  }

  protected override choose(num: number): void {
    super.choose(num);
    const { price } = this.sale ?? {};
    this.lbl_diamond_num.text = price === undefined ? '' : `${price * num}`;
  }

  private sendGiftHandle(): void {
    const { sale, curNum } = this;
    if (sale?.price === undefined) return;
    const cost = sale.price * curNum;
    if (curNum !== sale.lost && cost > GameUtil.getCapitalNum(sale.pays)) {
      const currency = StringUtil.QuyeryCapitalName(sale.pays);
      return TipDialog.showTipDialog(StringUtil.UtilFormat('hasNoEnoughCapital', [currency]));
    }
    sale.buy(curNum);
    this.close();
    if (CommonParams.helpId === HelpID.cat_main) Help.Instance.hide();
  }

  private confirmUseTicketNum(): void {
    const { m_nGoodId, curNum } = this;
    this.close();
    EventManager.SendEvent(EventName.GIFT_CHOOSE_NUM, [m_nGoodId, curNum]);
  }

  protected override clearData(): void {
    super.clearData();
    this.sale = undefined;
  }
}
