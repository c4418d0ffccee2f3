/*
 * Fills a confirmation pop-up with a pack's contents, limit and price, then asks the player to go
 * on or cancel. For the moonstone pack the list offers stones to pick from, and confirming is held
 * back until one is picked. The choice lives in a static field that is reset on opening, not on
 * closing, so it can still be read afterwards.
 */
import { GameUtil } from '../../core/GameUtil';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Goods } from '../../net/answers/base';
import type { ShopBagDTO } from '../../net/answers/shop';
import { bagNumber, contentText, discountOf, isSurprise, limitText, yuan } from './BagRules';
import { moonStones, STONE_BAG } from './moonStones';
import { PopUpGoodTip } from '../goods/PopUpGoodTip';
import { iconOf } from '../rewards/rewards';
import { AskShowGoodInfoUI } from '../ui/AskShowGoodInfoUI';

type GoodCell = AskShowGoodInfoUI['list_good']['cells'][number];

/**
 * Stands both for no choice yet and for a good that has no material.
 */
const NONE = -1;
const materialOf = (id: number): number => GameUtil.giftTypeHandler(id) ?? NONE;

/** Shows the contents and the price of a pack before it is bought. In one pack the player first chooses a moonstone. */
export class AskShowGoodInfo extends AskShowGoodInfoUI {
  static get Instance(): AskShowGoodInfo {
    return (this.mInstance ??= new AskShowGoodInfo());
  }
  private static mInstance?: AskShowGoodInfo;

  /** The type of the chosen moonstone, 49 to 52, or -1 for none. It is kept after closing, for the payment. */
  static get ChooseIndex(): number {
    return this.chooseIndex;
  }
  private static chooseIndex = NONE;

  private needChoose = false;
  /**
   * The goods behind the visible cells. The list's handlers look goods up here by index, so it
   * must be set before the list's array.
   */
  private mBagList: readonly Goods[] = [];

  constructor() {
    super('AskShowGoodInfo');
    this.list_good.renderHandler = (cell, index) => this.drawGood(cell, this.mBagList[index]!);
    this.list_good.clickHandler = index => this.tapGood(this.mBagList[index]!);
  }

  showSpendBox(bag: ShopBagDTO, sure?: () => void, cancel?: () => void): void {
    AskShowGoodInfo.chooseIndex = NONE;
    // Must precede `showGoods`, which reads it to pick the list and the layout.
    this.needChoose = bag.bagType === STONE_BAG;
    this.lbl_title.text = bag.showInfo;
    this.box_bag.visible = Boolean(bag.bagInfoList);
    if (bag.bagInfoList) {
      this.showBag(bag);
      this.showPrice(bag);
      this.showGoods(bag.bagInfoList);
    }
    this.ask(sure, cancel);
  }

  protected override confirm(): void {
    // Without a stone the player gets a tip, and the base class's confirmation does not run.
    if (this.needChoose && AskShowGoodInfo.chooseIndex === NONE) TipDialog.showTipDialogEx('first_to_choose_yqs');
    else super.confirm();
  }

  protected override clearData(): void {
    super.clearData();
    // Leaves `chooseIndex` alone, as the payment still needs it.
    this.list_good.array = this.mBagList = [];
  }

  private showBag(bag: ShopBagDTO): void {
    const { bagId, buyLeftDay = 0 } = bag;
    this.img_icon.skin = `storeUI/gift/${bagNumber(bagId)}.png`;
    this.lbl_today_num.text = limitText(bag);
    this.img_time.visible = buyLeftDay > 0;
    this.lbl_day_num.text = `${buyLeftDay}`;
  }

  private showPrice({ rmb, discountRmb, costInfoList = [] }: ShopBagDTO): void {
    // A discounted money price wins over a price in goods, of which only the first is shown. If
    // there is neither, the price label is hidden.
    const [cost] = discountRmb > 0 ? [] : costInfoList;
    this.lbl_num.visible = discountRmb > 0 || cost !== undefined;
    this.lbl_num.text = cost ? `   ${cost.num}` : yuan(discountRmb); // the spaces make room for the icon
    this.img_capital.visible = cost !== undefined;
    this.img_capital.skin = cost ? ImageQuery.QueryCapitalImg_30(cost.type) : '';

    // For 600 of 1200 fen this gives 5; without a real reduction it is undefined and the badge is
    // hidden.
    const discount = discountOf({ rmb, discountRmb });
    this.img_discount.visible = discount !== undefined;
    this.lbl_discount.text = StringUtil.UtilFormat('welfare_lbl_discount', [discount]);
    this.lbl_discount_num.text = yuan(rmb);
  }

  private showGoods(goods: readonly Goods[]): void {
    const { needChoose, inner_border, left_img_container, lbl_content, list_good } = this;
    const [first] = goods;
    // Each stone becomes a copy of the pack's first good with another id, so type and amount stay
    // those of the pack. The text below is still made from the original goods.
    this.mBagList = needChoose && first ? moonStones.map(id => ({ ...first, id })) : goods;
    left_img_container.visible = !needChoose;
    inner_border.left = needChoose ? 368 : 503;
    lbl_content.text = contentText(goods);
    list_good.array = [...this.mBagList];
    list_good.startIndex = 0;
  }

  private drawGood(cell: GoodCell, good: Goods): void {
    // The check of `needChoose` matters: in other packs a good without a material would equal the
    // unset choice, -1, and be drawn as chosen.
    const isChosen = this.needChoose && materialOf(good.id) === AskShowGoodInfo.chooseIndex;
    cell.img_kuang.visible = !isChosen;
    cell.img_kuang_checked.visible = isChosen;
    cell.img_icon.skin = isSurprise(good) ? 'storeUI/welfare/img_good.png' : iconOf(good);
    cell.lbl_num.text = good.num > 0 ? `${good.num}` : '';
  }

  private tapGood(good: Goods): void {
    PopUpGoodTip.Instance.showGoodTip(good);
    // In ordinary packs a tap only explains the good. In the stone pack it also chooses, and the
    // refresh moves the checked frame to the new cell.
    if (!this.needChoose) return;
    AskShowGoodInfo.chooseIndex = materialOf(good.id);
    this.list_good.refresh();
  }
}
