import { FormEffect } from '../core/screens/FormEffect';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { StringUtil } from '../core/tables/StringUtil';
import { Help } from '../common/guide/Help';
import type { OwnedGoodsDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import type { GiftStock } from './GiftStock';
import { GiveGiftAlert } from './GiveGiftAlert';
import type { giftBoxNewUI } from './ui/giftBoxNewUI';

/** What the gift box lists below its tabs. */
export interface GiftPage {
  /** Text keys of the tabs. */
  readonly titles: readonly string[];
  /** Shows a tab. */
  tabClickHandler: (index: number) => void;
  mouseClickHandler: (row: OwnedGoodsDTO) => void;
  /** Called when the player has got or used up goods. */
  goodsChanged: () => void;
}

const tabs = [
  { list: 'gift_data', type: GoodsType.PRESENT, title: 'giftBoxNew_sendGift', empty: 'gift_no_tip' },
  { list: 'gift_xinwu_data', type: GoodsType.USEGOODS, title: 'giftBoxNew_xinwu', empty: 'xinwu_no_tip' },
] as const;

/** The player's gifts for the hero, and on the second tab keepsakes from him. A tap on a gift asks how many to give. */
export class GiftList implements GiftPage {
  readonly titles = tabs.map(({ title }) => title);
  /** The chosen tab; -1 while the player is compounding gifts. */
  private current_index = -1;

  constructor(
    private readonly view: giftBoxNewUI,
    private readonly stock: GiftStock,
  ) {}

  private get tab() {
    return tabs[this.current_index];
  }

  tabClickHandler(index: number): void {
    const { view } = this;
    this.current_index = index;
    this.showButtons(index === 0);
    view.list_gift.array = [];
    view.tip_text.visible = false;
    if (this.stock[tabs[index]!.list]) this.showGoods();
    else this.queryUserGoodsByTypeFunc(tabs[index]!);
  }

  /** Makes room for the gifts that the player can make. */
  leave(): void {
    this.current_index = -1;
    this.showButtons(false);
  }

  /** Shows or hides the shop and compound buttons. Without them the list is longer. */
  private showButtons(shows: boolean): void {
    const { shop_btn, btn_compound, list_gift } = this.view;
    shop_btn.visible = btn_compound.visible = shows;
    list_gift.height = shows ? 456 : 532;
  }

  private queryUserGoodsByTypeFunc({ list, type }: (typeof tabs)[number]): void {
    const success = (rows: OwnedGoodsDTO[]): void => {
      this.stock[list] = list === 'gift_data' ? rows.sort((a, b) => a.goodId - b.goodId) : rows;
      if (this.tab?.list === list) this.showGoods();
    };
    NetDao.queryUserGoodsByType({ goodType: type }, { owner: this.view, success });
  }

  private showGoods(): void {
    this.goodsChanged();
    FormEffect.showListItemEnter(this.view.list_gift);
  }

  goodsChanged(): void {
    const { tab } = this;
    const rows = tab && this.stock[tab.list];
    if (!rows) return;
    const { list_gift, tip_text } = this.view;
    list_gift.array = rows;
    tip_text.text = StringUtil.UtilText(tab.empty);
    tip_text.visible = !rows.length;
  }

  /** Loads the gifts again when they are needed. */
  reload(): void {
    this.stock.gift_data = undefined;
    if (!this.tab) return; // the open compound view keeps its data
    this.stock.m_compoundData = undefined;
    if (!this.stock[this.tab.list]) this.tabClickHandler(this.current_index);
  }

  mouseClickHandler(row: OwnedGoodsDTO): void {
    GiveGiftAlert.Instance.init(row);
    Help.Instance.nextStep(HelpID.new_branch_polt, 'GiftBoxNew.img_help_gift');
  }
}
