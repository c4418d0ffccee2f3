import { AskShowGoodInfo } from '../../common/spending/AskShowGoodInfo';
import { bagNumber, contentText, discountOf, isSoldOut, limitText, yuan } from '../../common/spending/BagRules';
import { GoodsType } from '../../core/ids/GoodsType';
import { storeType } from '../../core/ids/storeType';
import { FormEffect } from '../../core/screens/FormEffect';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { List } from '../../engine/List';
import type { Node } from '../../engine/Node';
import type { Goods } from '../../net/answers/base';
import type { DeliveredDTO, ShopBagDTO } from '../../net/answers/shop';
import { NetDao } from '../../net/NetDao';
import { unanswered } from '../../net/unanswered';
import { UserDataReload } from '../../net/UserDataReload';
import { showDelivered } from '../delivery';
import { StoreUtil } from '../StoreUtil';
import type { welfare_mainUI } from '../ui/welfare_mainUI';
import { Tab, type Page } from './Page';

type MonthCell = NonNullable<ReturnType<welfare_mainUI['list_moon_gift']['getCell']>>;
type SuperCell = NonNullable<ReturnType<welfare_mainUI['list_super_gift']['getCell']>>;

/** The `bagScene` of the server for each kind of packs. */
const MONTH = 2;
const SUPER = 3;

/** Numbers of the packs after whose purchase the server offers other packs. */
const restocking = ['1028', '1029'];
/** Numbers of the packs with a weekly limit, whatever the server says. */
const weekly = ['1021', '1022', '1023', '1024'];
/** Types of goods that show their own names. Others show the name of the currency. */
const materials: readonly number[] = [GoodsType.CARD_UPGRADE_METERIAL, GoodsType.CARDSTAR_UPGRADE_METERIAL];

const hot = ['#ce76ae', 5, 2] as const;
const recommended = ['#9273e0', 5, 2] as const;
const reduced = ['#df7d7d', 5, 2] as const;

/** The price in diamonds; undefined if the pack costs something else. */
const diamondsFor = ({ costInfoList: [cost] = [] }: ShopBagDTO): number | undefined =>
  cost?.type === GoodsType.DIAMOND ? cost.num : undefined;

/** Whether a free pack can still be claimed. */
const canClaim = (pack: ShopBagDTO): boolean => pack.discountRmb <= 0 && !diamondsFor(pack) && (pack.hasNum ?? 0) < (pack.limitNum ?? 0);

/** A page with packs. They are loaded once while the screen is open, and again after a purchase. */
abstract class Packs<Cell extends Node> implements Page {
  protected constructor(
    protected readonly view: welfare_mainUI,
    private readonly list: List<Cell>,
    private readonly bagScene: number,
    draw: (cell: Cell, pack: ShopBagDTO) => void,
  ) {
    list.renderHandler = (cell, index) => draw(cell, this.rows[index]!);
    list.clickHandler = index => this.tap(this.rows[index]!);
  }

  protected abstract tap(pack: ShopBagDTO): void;

  protected get rows(): readonly ShopBagDTO[] {
    return (this.list.array ?? []) as ShopBagDTO[];
  }

  show(): void {
    if (!this.rows.length) return this.fetch(true);
    this.list.scrollTo(0);
    FormEffect.showListItemEnter(this.list);
  }

  fetch(enters = false): void {
    const success = (packs: ShopBagDTO[]): void => {
      this.list.array = packs;
      if (enters) FormEffect.showListItemEnter(this.list);
      this.showLostGoods();
    };
    NetDao.queryShopGiftList({ bagScene: this.bagScene }, { owner: this.view, success });
  }

  clear(): void {
    this.list.array = [];
  }

  /** Shows the goods of a pack that is sold out, because the player has bought it, but the answer was lost. */
  private showLostGoods(): void {
    const pack = this.rows.find(one => isSoldOut(one) && unanswered('buyDiamondBag', { bagId: one.bagId }));
    if (pack) this.buyForDiamonds(pack);
  }

  protected buyForDiamonds(pack: ShopBagDTO, bought: () => void = () => {}): void {
    const done = (delivered: DeliveredDTO): void => {
      showDelivered(delivered);
      pack.hasNum = (pack.hasNum ?? 0) + 1;
      this.list.refresh();
      bought();
    };
    NetDao.buyDiamondBag({ bagId: pack.bagId }, { owner: this.view, done, reload: () => this.fetch() });
  }
}

/** Packs for owners of the month card. */
export class MonthPacks extends Packs<MonthCell> {
  constructor(view: welfare_mainUI) {
    super(view, view.list_moon_gift, MONTH, drawMonthPack);
  }

  protected tap(pack: ShopBagDTO): void {
    if (pack.isMember !== 1) return TipDialog.showTipDialogEx('welfare_need_buy_month');
    if (isSoldOut(pack)) return TipDialog.showTipDialogEx('welfare_limit_buy');
    AskShowGoodInfo.Instance.showSpendBox(pack, () => {
      if (diamondsFor(pack) === undefined) return StoreUtil.buyBag(pack, storeType.MONTH_GIFT);
      this.buyForDiamonds(pack, () => restocking.includes(bagNumber(pack.bagId)) && this.fetch(true));
    });
  }
}

export class SuperPacks extends Packs<SuperCell> {
  constructor(view: welfare_mainUI) {
    super(view, view.list_super_gift, SUPER, drawSuperPack);
  }

  protected tap(pack: ShopBagDTO): void {
    if (isSoldOut(pack)) return TipDialog.showTipDialogEx('welfare_limit_buy');
    AskShowGoodInfo.Instance.showSpendBox(pack, () => {
      if (pack.discountRmb > 0) StoreUtil.buyBag(pack, storeType.GIFT);
      else this.buyForDiamonds(pack, () => this.bought());
    });
  }

  private bought(): void {
    this.view.sift_box.updataOneRedState(Tab.SUPER_PACKS, this.rows.some(canClaim));
    this.fetch();
    UserDataReload.reloadPowerNum();
  }
}

/** Draws what both kinds of packs have in common. `inDiamonds` shows a diamond beside the price. */
function drawPack(cell: MonthCell | SuperCell, pack: ShopBagDTO, inDiamonds: boolean): void {
  const { rmb, discountRmb, bagId } = pack;
  const discount = discountOf(pack);
  cell.img_icon.skin = `storeUI/gift/${bagNumber(bagId)}.png`;
  cell.lbl_limit.text = limitText(pack);
  cell.lbl_discount_num.text = rmb === discountRmb ? '' : yuan(rmb);
  cell.img_discount.visible = discount !== undefined;
  cell.lbl_discount.text = StringUtil.UtilFormat('welfare_lbl_discount', [discount]);
  cell.lbl_discount.glow = reduced;
  cell.img_capital.visible = inDiamonds;
  cell.img_capital.skin = ImageQuery.QueryCapitalImg_30(GoodsType.DIAMOND);
}

function drawMonthPack(cell: MonthCell, pack: ShopBagDTO): void {
  const diamonds = diamondsFor(pack);
  const isForMoney = diamonds === undefined;
  drawPack(cell, pack, !isForMoney);
  cell.txt_name.text = pack.showInfo;
  cell.lbl_content.text = StringUtil.UtilText(`welfare_lbl_superGift_content_${bagNumber(pack.bagId)}`);
  cell.lbl_rmb_sign.visible = isForMoney;
  cell.lbl_num.text = `${isForMoney ? pack.discountRmb / 100 : diamonds}`;
}

const packedName = ({ type, id }: Goods): string =>
  materials.includes(type) ? StringUtil.QuyeryGoodName(id) : StringUtil.QuyeryCapitalName(type);

function drawSuperPack(cell: SuperCell, pack: ShopBagDTO): void {
  const { bagInfoList, showInfo, isHot, isRecommend, isLimitBuyTime, buyLeftDay = 0, discountRmb } = pack;
  const isForMoney = discountRmb > 0;
  const diamonds = isForMoney ? 0 : diamondsFor(pack);
  drawPack(cell, weekly.includes(bagNumber(pack.bagId)) ? { ...pack, isLimitDaily: 0, isLimitWeekly: 1 } : pack, Boolean(diamonds));
  cell.lbl_name.text = showInfo;
  cell.lbl_content.text = contentText(bagInfoList, packedName);
  cell.img_hot.visible = isHot === 1;
  cell.lbl_hot.text = StringUtil.UtilText('welfare_lbl_hot');
  cell.lbl_hot.glow = hot;
  cell.img_recommend.visible = isRecommend === 1;
  cell.lbl_recommend.text = StringUtil.UtilText('welfare_lbl_recommend');
  cell.lbl_recommend.glow = recommended;
  cell.lbl_num.text = isForMoney ? yuan(discountRmb) : diamonds ? `${diamonds}` : StringUtil.UtilText('lbl_mianfei');
  cell.lbl_num.color = isForMoney || diamonds ? '#ffffff' : '#f4e6c6';
  cell.img_free_red_dot.visible = canClaim(pack);
  cell.lbl_time_num.visible = isLimitBuyTime === 1;
  cell.lbl_time_num.text = StringUtil.UtilFormat('welfare_limit_time', [buyLeftDay]);
}
