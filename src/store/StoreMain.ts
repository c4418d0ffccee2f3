import { Capital } from '../common/spending/Capital';
import { drawCardFace } from '../common/cards/drawCard';
import { bagNumber } from '../common/spending/BagRules';
import { GiftBuy, isShownAsGood } from '../common/spending/GiftBuy';
import { lostPurchase } from '../common/spending/lostPurchase';
import { GameUtil } from '../core/GameUtil';
import { CardQuality } from '../core/ids/CardQuality';
import { EventName } from '../core/ids/EventName';
import { GoodsType } from '../core/ids/GoodsType';
import { storeType } from '../core/ids/storeType';
import { FormEffect } from '../core/screens/FormEffect';
import { keepLeft } from '../core/screens/cover';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { List } from '../engine/List';
import type { Node } from '../engine/Node';
import type { CardExchangeDTO } from '../net/answers/card';
import type { DepositDTO, MoneyExchangeDTO } from '../net/answers/shop';
import { NetDao } from '../net/NetDao';
import { PopUpGoodChoose } from './PopUpGoodChoose';
import { StoreUtil } from './StoreUtil';
import { store_mainUI } from './ui/store_mainUI';

type Shelf = store_mainUI['list_exchange' | 'list_sl_exchange' | 'list_recharge'];
type ExchangeCell = NonNullable<ReturnType<store_mainUI['list_exchange']['getCell']>>;
type TatterCell = NonNullable<ReturnType<store_mainUI['list_sl_exchange']['getCell']>>;
type DepositCell = NonNullable<ReturnType<store_mainUI['list_recharge']['getCell']>>;

const tabs = ['btn_exchange', 'btn_sl_exchange', 'btn_recharge'];
const currencies = [GoodsType.DIAMOND, GoodsType.CATCOIN, GoodsType.DELEGATE_POWER, GoodsType.TATTER];

/** Types that show the picture of a currency, even where they are sold as goods. */
const coins: readonly number[] = [GoodsType.CATCOIN, GoodsType.DIAMOND];

/** A card of the shop as an offer. Its `id` is 0: the card is bought by its card id. */
export const offerOf = ({ cardId, cardCost: [cost], cardQuality }: CardExchangeDTO): MoneyExchangeDTO => ({
  id: 0,
  goodType: GoodsType.CARD,
  goodId: cardId,
  goodNum: 1,
  payType: cost?.type ?? GoodsType.TATTER,
  payNum: cost?.num ?? 0,
  cardQuality,
});

/** The shop: goods for diamonds, cards and goods for spirit shards, diamonds for money. */
export class StoreMain extends store_mainUI {
  static get Instance(): StoreMain {
    return (this.mInstance ??= new StoreMain());
  }
  private static mInstance?: StoreMain;

  private readonly shelves: readonly Shelf[] = [this.list_exchange, this.list_sl_exchange, this.list_recharge];

  constructor() {
    super('StoreMain');
    this.listen(EventName.RECHARGE_REFRESH, this.paid);
    this.on('resize', this, () => keepLeft(this.img_bg)); // keeps the cat in the shop in view
    this.sift_box.faint = '#e2dbfb';
    this.sift_box.selectHandler = tab => this.choose(tab);
    this.fill(this.list_exchange, drawExchange, exchange);
    this.fill(this.list_sl_exchange, drawTatterOffer, exchange);
    this.fill(this.list_recharge, drawDeposit, recharge);
  }

  override get files() {
    return [...super.files, 'storeUI/recharge/1.png', 'cards/frame_1.png', ImageQuery.QueryCardQualityImg(CardQuality.N)];
  }

  /** `tab`: 0 sells for diamonds, 1 for spirit shards, 2 for money. */
  init(tab = 0): void {
    if (this.displayed) {
      this.ground.addChild(this); // another screen may cover the shop
      this.sift_box.selectedIndex = tab;
      return;
    }
    this.enter();
    new Capital().showCapital(currencies, this);
    this.sift_box.init(tabs.map((info, index) => ({ info, isChoose: index === tab })));
    this.viewStack.selectedIndex = tab;
    this.fetch();
  }

  override exitForm(): void {
    this.removeSelf();
  }

  protected override clearData(): void {
    super.clearData();
    for (const list of this.shelves) list.array = [];
  }

  private fill<Cell extends Node, Row>(list: List<Cell>, draw: (cell: Cell, row: Row) => void, buy: (row: Row) => void): void {
    list.renderHandler = (cell, index) => draw(cell, list.array![index] as Row);
    list.clickHandler = index => buy(list.array![index] as Row);
  }

  private fetch(): void {
    StoreUtil.mRefreshType = storeType.NULL;
    const show = (list: Shelf) => (rows: unknown[]) => this.show(list, rows);
    NetDao.queryMoneyExchangeList({ goodType: GoodsType.DIAMOND }, { owner: this, success: show(this.list_exchange) });
    NetDao.queryShopDepositList({ owner: this, success: show(this.list_recharge) });
    NetDao.queryMoneyExchangeList({ goodType: GoodsType.TATTER }, { owner: this, success: show(this.list_sl_exchange) });
  }

  private show(list: Shelf, rows: unknown[]): void {
    list.array = rows;
    FormEffect.showListItemEnter(list);
  }

  private choose(tab: number): void {
    this.viewStack.selectedIndex = tab;
    const list = this.shelves[tab]!;
    if (list === this.list_sl_exchange && !list.array?.length) return this.fetchCards();
    list.scrollTo(0);
    FormEffect.showListItemEnter(list);
  }

  /** Lists the cards for spirit shards when the server has no other offers for shards. */
  private fetchCards(): void {
    const { list_sl_exchange: list } = this;
    const success = (cards: CardExchangeDTO[]): void => {
      if (!list.array?.length) this.show(list, cards.map(offerOf)); // otherwise the offers have arrived meanwhile
    };
    NetDao.queryCardExchangeList({ owner: this, success });
  }

  /** Loads the prices in money again after a payment, because the bonus for a first purchase is gone then. */
  private paid(): void {
    if (StoreUtil.mRefreshType !== storeType.PAY) return;
    NetDao.queryShopDepositList({ owner: this, success: deposits => (this.list_recharge.array = deposits) });
    StoreUtil.requestReward();
  }
}

function drawExchange(cell: ExchangeCell, { goodType, goodId, goodNum, payType, payNum }: MoneyExchangeDTO): void {
  const isGood = isShownAsGood(goodType);
  cell.img_icon.skin = isGood ? ImageQuery.QueryGoodImg(goodId) : ImageQuery.QueryCapitalImg_100(goodType);
  cell.img_icon.width = cell.img_icon.height = isGood ? 120 : 80;
  cell.txt_name.text = `${isGood ? StringUtil.QuyeryGoodName(goodId) : StringUtil.QuyeryCapitalName(goodType)}x${goodNum}`;
  cell.cost_icon.skin = ImageQuery.QueryCapitalImg_30(payType);
  cell.cost_num.text = `${payNum}`;
}

function drawTatterOffer(cell: TatterCell, { goodType, goodId, goodNum, payNum, cardQuality = 0 }: MoneyExchangeDTO): void {
  const isCard = goodType === GoodsType.CARD;
  cell.box_card.visible = cell.img_quality.visible = isCard;
  cell.img_icon.visible = !isCard;
  if (isCard) {
    drawCardFace(cell, { cardId: goodId, cardQuality });
    cell.img_quality.skin = ImageQuery.QueryCardQualityImg(cardQuality);
  } else cell.img_icon.skin = coins.includes(goodType) ? ImageQuery.QueryCapitalImg_100(goodType) : ImageQuery.QueryGoodImg(goodId);
  cell.txt_name.text = `${isCard ? StringUtil.QuyeryCardName(goodId) : StringUtil.QuyeryGoodName(goodId)}X${goodNum}`;
  cell.lbl_price.text = `${payNum}`;
}

function drawDeposit(cell: DepositCell, { payId, payType, payNum, rmb, isFirst }: DepositDTO): void {
  cell.img_icon.skin = `storeUI/recharge/${bagNumber(payId)}.png`;
  cell.txt_name.text = `${StringUtil.QuyeryCapitalName(payType)}x${payNum}`;
  cell.txt_num.text = cell.txt_num_ex.text = `￥${rmb / 100}`;
  cell.box_first_charge.visible = isFirst === 1;
  cell.cost_icon.skin = ImageQuery.QueryCapitalImg_30(payType);
  cell.giving_number.text = `${payNum}`;
}

function exchange(offer: MoneyExchangeDTO): void {
  const { goodType, payType, payNum } = offer;
  if (!lostPurchase(offer) && !GameUtil.checkMoneyEnough(payType, payNum)) return;
  if (goodType === GoodsType.CARD) PopUpGoodChoose.Instance.init(offer, payType, payNum, -1, '碎灵兑换');
  else GiftBuy.Instance.exChangeInit(offer);
}

function recharge({ rmb, payType, payId }: DepositDTO): void {
  StoreUtil.limitBuy(rmb, payType, payId, storeType.PAY, StringUtil.QuyeryCapitalName(payType));
}
