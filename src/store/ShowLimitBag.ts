import { discountOf } from '../common/spending/BagRules';
import { afterPopUps, registerPopUp } from '../common/popUpQueue';
import { iconOf, nameOf } from '../common/rewards/rewards';
import { EventName } from '../core/ids/EventName';
import { storeType } from '../core/ids/storeType';
import { mainRoom } from '../core/screens/FormEntityMap';
import { openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeLeft } from '../core/TimeLeft';
import { TimeUtil } from '../core/util/TimeUtil';
import { Tween } from '../engine/Tween';
import type { Goods } from '../net/answers/base';
import type { ShopBagDTO } from '../net/answers/shop';
import { StoreUtil } from './StoreUtil';
import { limitedTimeOfferUI } from './ui/limitedTimeOfferUI';

/** A bag, and the time at which its offer ends. */
interface Offer {
  bag: ShopBagDTO;
  end: number;
}

type Tab = limitedTimeOfferUI['item_0' | 'item_1' | 'item_2'];

const folder = 'mainRoom/limitedTimeOffer';

const { UtilFormat } = StringUtil;
const yuan = (fen: number): string => UtilFormat('lbl_yuan', [fen / 100]);

/**
 * The new price in tenths of the old one, rounded down. Below one tenth it is exact, since 0 would mean a free bag. Empty without a
 * discount.
 */
function discountText(bag: ShopBagDTO): string {
  const tenths = discountOf(bag);
  return tenths === undefined ? '' : UtilFormat('welfare_lbl_discount', [Math.floor(tenths) || tenths]);
}

/** Packs of goods, called bags, at a discount for a limited time, with a countdown. */
export class ShowLimitBag extends limitedTimeOfferUI {
  static get Instance(): ShowLimitBag {
    return (this.mInstance ??= new ShowLimitBag());
  }
  private static mInstance?: ShowLimitBag;

  private mBagInfo: Offer[] = [];
  private chosen: Offer | undefined = undefined;
  /** The tabs. At most three bags are shown. */
  private readonly items = [this.item_0, this.item_1, this.item_2];
  private readonly timeLeft = new TimeLeft(this, left => this._loopTime(left));

  constructor() {
    super('ShowLimitBag');
    registerPopUp(this);
    this.listen(EventName.RECHARGE_REFRESH, this._refreshState);
    this.img_bg.on('click', this, this.removeSelf);
    this.btn_buy.on('click', this, this._buyBag);
    for (const [i, item] of this.items.entries()) item.on('click', this, () => this.listTypeMouseHandle(this.mBagInfo[i]));
    this.list_gifts.renderHandler = ({ img_frame, img_icon, txt_num, txt_desc }, index) => {
      const good = this.list_gifts.array![index] as Goods;
      img_frame.skin = ImageQuery.giftBorderSkin(good.type);
      img_icon.skin = iconOf(good);
      txt_num.text = `${good.num}`;
      txt_desc.text = nameOf(good);
    };
  }

  /** Opens the offers. The game may show them by itself when the player lacks a good, so they wait until pop-ups with news are closed. */
  show(bags: readonly ShopBagDTO[], _goodsType: number): void {
    if (!bags.length) return;
    const offers = bags.map(bag => ({ bag, end: Date.now() + bag.leftTime * 1000 }));
    afterPopUps(() => openWhenLoaded(this, () => this.open(offers)));
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.main);
    this.list_gifts.array = this.mBagInfo = [];
    this.chosen = undefined;
  }

  private open(offers: Offer[]): void {
    this.enter();
    this.mBagInfo = offers;
    this.listTypeMouseHandle(offers[0]);
    this.main.top = -700;
    Tween.to(this.main, { top: 0 }, 1200, { ease: 'elasticOut' });
  }

  private listTypeMouseHandle(offer: Offer | undefined): void {
    if (!offer) return;
    const { bag, end } = offer;
    this.chosen = offer;
    this.refreshLeftItem();
    this.showGoods(bag.bagInfoList);
    this.txt_bag_name.text = bag.showInfo;
    this.txt_discount.text = yuan(bag.rmb);
    this.txt_price.text = yuan(bag.discountRmb);
    this.discount_percent.text = discountText(bag);
    this.discount_bg.visible = this.txt_discount.visible = Boolean(this.discount_percent.text);
    this.timeLeft.start((end - Date.now()) / 1000);
  }

  private showGoods(goods: readonly Goods[]): void {
    const { list_gifts } = this;
    list_gifts.width = Math.min(136 * goods.length - 16, 480);
    list_gifts.array = [...goods];
    list_gifts.scrollTo(0);
  }

  private _loopTime(left: number): void {
    this.txt_time.text = TimeUtil.GetTimeStr(left);
    this.btn_buy.disabled = left <= 0;
  }

  /** Draws a tab for each bag. A single bag needs none. */
  private refreshLeftItem(): void {
    const { mBagInfo: offers } = this;
    this.bg_line.visible = offers.length > 1;
    for (const [i, item] of this.items.entries()) {
      const offer = offers[i];
      item.visible = offers.length > 1 && offer !== undefined;
      if (offer) this.listTypeRenderHandle(item, offer);
    }
  }

  private listTypeRenderHandle(item: Tab, offer: Offer): void {
    const { bag } = offer;
    const isChosen = offer === this.chosen;
    item.img_bg.skin = `${folder}/img_${isChosen ? '' : 'un_'}choose.png`;
    item.img_arrow.visible = isChosen;
    item.img_icon.skin = `${folder}/icon_${bag.bagInfoType}.png`;
    item.lbl_discount.text = discountText(bag);
    item.txt_price.text = yuan(bag.rmb);
    item.txt_tar_price.text = yuan(bag.discountRmb);
  }

  private _buyBag(): void {
    if (this.chosen) StoreUtil.buyBag(this.chosen.bag, storeType.LIMIT_BAG);
  }

  /** Removes a bag that has been paid. Phone bills are sold with the same type, so the id of the product must match too. */
  private _refreshState(): void {
    const { mRefreshType, productId } = StoreUtil;
    const left = this.mBagInfo.filter(({ bag }) => bag.bagId !== productId);
    if (mRefreshType !== storeType.LIMIT_BAG || left.length === this.mBagInfo.length) return;
    StoreUtil.requestReward();
    this.mBagInfo = left;
    if (left.length) return this.listTypeMouseHandle(left[0]);
    this.removeSelf();
    mainRoom()?.hideLimitBag();
  }
}
