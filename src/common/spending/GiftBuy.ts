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
import type { Declined } from '../../net/answers/base';
import type { GiftTickets } from '../../net/answers/hero';
import type { ExchangeShop } from '../../net/answers/shop';
import { NetDao } from '../../net/NetDao';
import { Help } from '../guide/Help';
import { ShowReward } from '../rewards/ShowReward';
import { giftBuyUI } from '../ui/giftBuyUI';

/** What is sold, and how. The server answers when the box has closed, and may be open for something else. */
interface Sale {
  pays: number;
  /** Nothing can be bought before it is known. */
  price?: number;
  buy: (num: number) => void;
}

/** The most that the field takes. */
const MOST = 999;
export const mostToBuy = (held: number, price: number): number => (price > 0 ? Math.min(MOST, Math.floor(held / price)) : MOST);

const whenDone = <Args extends unknown[]>(then: (...args: Args) => void, ...args: Args) => ({
  success: ({ result }: { result: boolean }) => {
    if (result) then(...args);
  },
});

/** Dice are there after every answer but an empty one and a no. */
const isDone = (answer: unknown): boolean => Boolean(answer) && (answer as Partial<Declined>).result !== false;

/** These are shown as themselves, and everything else that is exchanged as a currency. */
const shownAsGoods: readonly number[] = [
  GoodsType.SYNTHETICTICKET,
  GoodsType.CARD_UPGRADE_METERIAL,
  GoodsType.CARDSTAR_UPGRADE_METERIAL,
  GoodsType.DEBRISNEW,
];
export const isShownAsGood = (type: number): boolean => shownAsGoods.includes(type);

/**
 * How many she wants to buy, or to use of what she has. Half the game opens it, each in a way of its own, which says what is shown and
 * what happens at a tap on the button.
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

  /** From the gift shop. */
  init(goodId: number, moneyType: number = GoodsType.CATCOIN): void {
    const bought = (num: number): void => {
      TipDialog.showTipDialogEx('buy_success');
      EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [goodId, num]);
    };
    const sale: Sale = { pays: moneyType, buy: num => NetDao.chuyou_buyGood({ goodId, num }, whenDone(bought, num)) };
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

  /** From the cat's shop, where everything costs grass. */
  initCat(goodId: number, pays: number = GoodsType.GRASSNUM): void {
    const bought = (num: number): void => {
      ShowReward.Instance.init([{ type: GoodsType.GRASSNUM, id: goodId, num }]); // with the type of the price the good itself is shown
      EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [goodId, num]);
    };
    const sale: Sale = { pays, buy: num => NetDao.cat_doCatShopBuy({ goodsCategory: goodId, num }, whenDone(bought, num)) };
    this.sell(goodId, sale);
    this.showFrame(goodId);
    NetDao.cat_queryCatShopInfo({
      success: items => {
        const item = items.find(({ id }) => id === goodId);
        this.getItemPrice(sale, item && Math.max(0, item.num));
      },
    });
    Help.Instance.nextStep(HelpID.cat_main, 'CatBag.img_help_food'); // whose purchase was lost comes here again, a step further
  }

  /** One currency or material for another; dice for the board of sweet encounters too. */
  exChangeInit(offer: ExchangeShop): void {
    if (offer.goodType === GoodsType.CHESS) this.sellDice(offer);
    else this.exchange(offer);
  }

  /** How many tickets go into a compound. */
  choiceTicketNum(ticket: Pick<GiftTickets, 'ticketId' | 'count'> | undefined, limit: number): void {
    if (!ticket || !limit) return;
    this.askHowMany(ticket.ticketId, { held: ticket.count, most: limit });
  }

  /** How many of her own goods are used. The button may have a word of its own. */
  showGoodChooseNum({ id, num }: { id: number; num: number }, labelKey?: string): void {
    this.askHowMany(id, { held: num, most: num, labelKey });
    this.showFrame(id);
  }

  private exchange(offer: ExchangeShop): void {
    const { id, goodType, goodId, goodNum, payType, payNum } = offer;
    const bought = (num: number): void => {
      ShowReward.Instance.init([{ type: goodType, id: goodId, num }]);
      EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS, [goodId, num]);
    };
    const sale: Sale = {
      pays: payType,
      buy: num => NetDao.doMoneyExchangeById({ moneyExchangeId: id, num }, whenDone(bought, goodNum * num)),
    };
    this.sell(goodId, sale);
    if (!isShownAsGood(goodType)) {
      this.img_icon.skin = ImageQuery.QueryCapitalImg(goodType);
      this.lbl_content.text = StringUtil.QuyeryGoodDesc(goodType);
    }
    this.getItemPrice(sale, payNum);

    const held = GameUtil.getCapitalNum(goodType);
    if (held) return this.showHeld(held);
    NetDao.queryUserMeterialNum({ goodId }, { success: num => sale === this.sale && this.showHeld(num) });
  }

  private sellDice({ goodId, payType, payNum }: ExchangeShop): void {
    const bought = (num: number): void => {
      TipDialog.showTipDialogEx('buy_success');
      EventManager.InitForm(FormID.SWEET_ENCOUNTER);
      FormEntityMap.getFormEntity(FormID.SWEET_ENCOUNTER)?.refreshSifterHandle(num);
    };
    const sale: Sale = { pays: payType, buy: count => NetDao.buyChess({ count }, { success: answer => isDone(answer) && bought(count) }) };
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
    this.showHeld(held);
    this.show(goodId, most);
  }

  private show(goodId: number, most: number): void {
    this.m_nGoodId = goodId;
    this.lbl_content.text = StringUtil.QuyeryGoodDesc(goodId);
    this.ticketBooleanHandler(!this.sale);
    this.openFor(goodId, most);
  }

  /** Whoever buys sees the costs, and whoever only chooses a number has a smaller sheet. */
  private ticketBooleanHandler(onlyCounts: boolean): void {
    this.give_btn.visible = this.box_gift_btn.visible = !onlyCounts;
    this.btn_user_ticket.visible = onlyCounts;
    this.img_kuang_border.height = onlyCounts ? 370 : 474;
    this.main.height = this.img_kuang_border.height - 14;
  }

  private showFrame(goodId: number): void {
    this.img_kuang.skin = ImageQuery.giftBorderSkin(GameUtil.giftTypeHandler(goodId) ?? GoodsType.NULL);
  }

  private showHeld(num: number): void {
    this.img_ticket_num.text = StringUtil.UtilFormat('GiveGiftAlert_lbl_num', [num]);
  }

  /** The price is there. It may have come too late, when the box shows something else already. */
  private getItemPrice(sale: Sale, price: number | undefined, pays = sale.pays): void {
    if (sale !== this.sale) return;
    if (price === undefined) return TipDialog.showTipDialogEx('GiftBuy_not_sold');
    Object.assign(sale, { price, pays });
    this.img_capital.skin = ImageQuery.QuerySmallCapitalImg(pays);
    this.give_btn.disabled = false;
    this.allow(mostToBuy(GameUtil.getCapitalNum(pays), price));
    this.choose(Math.min(this.curNum, this.totalNum));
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
    if (cost > GameUtil.getCapitalNum(sale.pays)) {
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
