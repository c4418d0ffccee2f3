import { Help } from '../common/Help';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { GiftLimitDTO, OwnedGoodsDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { GiftStock } from './GiftStock';
import { GiveGiftAlert } from './GiveGiftAlert';
import { giftBoxNewUI } from './ui/giftBoxNewUI';

type Cell = NonNullable<ReturnType<giftBoxNewUI['list_gift']['getCell']>>;

const IN_SIGHT = { alpha: 1, right: 0 };
const OUT_OF_SIGHT = { alpha: 0, right: -300 };

/** The two tabs: what she can give him, and what he has given her. */
const shelves = [
  { list: 'gift_data', type: GoodsType.PRESENT, title: 'giftBoxNew_sendGift', empty: 'gift_no_tip' },
  { list: 'gift_xinwu_data', type: GoodsType.USEGOODS, title: 'giftBoxNew_xinwu', empty: 'xinwu_no_tip' },
] as const;

/** She picks a present, and it flies to him. */
export class GiftBoxNew extends giftBoxNewUI {
  static get Instance(): GiftBoxNew {
    return (this.mInstance ??= new GiftBoxNew());
  }
  private static mInstance?: GiftBoxNew;

  private stock = new GiftStock();
  private current_index = 0;
  private mHasMonthCard = false;

  constructor() {
    super('GiftBoxNew');
    this.lbl_close.on('click', this, this.exitForm);
    this.count_tip.on('click', this, this._showCountTip);
    this.shop_btn.on('click', this, () => openForm(FormID.CHUYOUSHOPNEW, 0));
    this.sift_box.faint = '#e2dbfb';
    this.sift_box.selectHandler = index => this.tabClickHandler(index);
    this.list_gift.renderHandler = (cell, index) => this.giftRenderHandler(cell, this.list_gift.array![index] as OwnedGoodsDTO);
    this.list_gift.clickHandler = index => this.mouseClickHandler(this.list_gift.array![index] as OwnedGoodsDTO);
  }

  init(): void {
    stage.addChild(this);
    this.stock = new GiftStock();
    this.mHasMonthCard = false;
    this._refreshCountText();
    this.takeTaps(true);
    Object.assign(this.main, OUT_OF_SIGHT);
    Tween.to(this.main, IN_SIGHT, CommonParams.exitFormTime, { replace: true });
    EventManager.SendEvent(EventName.MOVE_PEOPLE_LEFT, true);
    if (Help.Instance.guideStep === 7) Help.Instance.nextStep(HelpID.new_branch_polt);
    Help.Instance.nextStep(HelpID.compound_gift);
    this.showShelves();
  }

  exitForm(): void {
    this.takeTaps(false);
    Tween.to(this.main, OUT_OF_SIGHT, CommonParams.exitFormTime, { replace: true, done: () => this.removeSelf() });
    Help.Instance.nextStep(HelpID.compound_gift);
    EventManager.SendEvent(EventName.MOVE_PEOPLE_LEFT, false);
  }

  private takeTaps(takes: boolean): void {
    this.lbl_close.disabled = !takes;
    this.main.mouseEnabled = takes && undefined;
  }

  protected override addEvent(): void {
    super.addEvent();
    EventManager.on(EventName.USE_GIFT_SUCCESS, this, this.giveGiftSuccess);
    EventManager.on(EventName.GIFT_BUY_SUCCESS, this, this.giftBuySuccess);
  }

  protected override removeEvent(): void {
    super.removeEvent();
    EventManager.off(EventName.USE_GIFT_SUCCESS, this, this.giveGiftSuccess);
    EventManager.off(EventName.GIFT_BUY_SUCCESS, this, this.giftBuySuccess);
  }

  protected override clearData(): void {
    super.clearData();
    this.list_gift.array = [];
    this.stock = new GiftStock();
    for (const moving of [this.main, this.img_send_gift]) Tween.clearAll(moving);
    this.img_send_gift.visible = false;
  }

  // What she has

  private showShelves(): void {
    this.sift_box.init(shelves.map(({ title }, index) => ({ info: title, isChoose: index === 0 })));
    this.tabClickHandler(0);
  }

  private tabClickHandler(index: number): void {
    this.current_index = index;
    this.shop_btn.visible = this.btn_compound.visible = index === 0;
    this.list_gift.array = [];
    this.tip_text.visible = false;
    if (this.stock[this.shelf.list]) this.showGoods();
    else this.queryUserGoodsByTypeFunc(shelves[index]!);
  }

  private get shelf() {
    return shelves[this.current_index]!;
  }

  private queryUserGoodsByTypeFunc({ list, type }: (typeof shelves)[number]): void {
    const came = (rows: OwnedGoodsDTO[]): void => {
      this.stock[list] = list === 'gift_data' ? rows.sort((a, b) => a.goodId - b.goodId) : rows;
      if (this.shelf.list === list) this.showGoods();
    };
    NetDao.queryUserGoodsByType({ goodType: type }, { success: HandlerRegistry.create(this, came) });
  }

  private showGoods(): void {
    this.drawGoods();
    FormEffect.showListItemEnter(this.list_gift);
  }

  private drawGoods(): void {
    const rows = this.stock[this.shelf.list];
    if (!rows) return;
    this.list_gift.array = rows;
    this.tip_text.text = StringUtil.UtilText(this.shelf.empty);
    this.tip_text.visible = !rows.length;
  }

  private giftRenderHandler({ img_kuang, img_icon, lbl_num, lbl_name }: Cell, { goodId, goodNum, goodType }: OwnedGoodsDTO): void {
    const isKeepsake = goodType === GoodsType.USEGOODS;
    img_kuang.skin = isKeepsake ? 'chuyouNew/heroFoster/gift_box_new/img_xinwukuang.png' : ImageQuery.giftBorderSkin(goodType);
    img_icon.skin = ImageQuery.QueryGoodImg(goodId);
    lbl_name.text = StringUtil.QuyeryGoodName(goodId);
    lbl_num.text = `${goodNum}`;
  }

  private mouseClickHandler(row: OwnedGoodsDTO): void {
    GiveGiftAlert.Instance.init(row);
    if (Help.Instance.guideStep === 8) Help.Instance.nextStep(HelpID.new_branch_polt);
  }

  // What he gets

  private giveGiftSuccess(goodId: number, num: number, feel?: number, mood?: number): void {
    this.stock.change(goodId, -num);
    this.drawGoods();
    if (this.tip_text.visible) EventManager.updateRedState(FormID.GIFTBOXNEW, false);
    if (feel === undefined || mood === undefined) this.stock.gift_data = undefined; // there may have been gifts in the keepsake
    else this.playGiveEffect(goodId, feel, mood);
    this._refreshCountText();
  }

  private playGiveEffect(goodId: number, feel: number, mood: number): void {
    const { img_send_gift: gift, box_people } = this;
    const { x } = this.main.globalToLocal(box_people.localToGlobal({ x: box_people.width / 2, y: 0 }));
    Object.assign(gift, { skin: ImageQuery.QueryGoodImg(goodId), scale: 0, alpha: 0, x: 1100, visible: true });
    const arrive = (): void => {
      gift.visible = false;
      const meetHim = FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER);
      meetHim?.showAddFeel(feel, false);
      meetHim?.showAddFeel(mood, true);
    };
    Tween.to(gift, { scale: 2, alpha: 1 }, 200, { replace: true });
    Tween.to(gift, { x, scale: 0 }, 500, { delay: 300, done: arrive });
  }

  private _refreshCountText(): void {
    const success = HandlerRegistry.createForHero(this, this.limitCame);
    NetDao.queryGiveGiftLimit({ personId: CommonParams.nMainPersonId }, { success, showLoading: false }); // a gift may be on its way to him
  }

  private limitCame({ hasTimes, todayMaxTimes, leftDay }: GiftLimitDTO): void {
    this.mHasMonthCard = leftDay > 0;
    this.count_text.text = `今日送礼个数：${hasTimes}/${todayMaxTimes}`;
  }

  private _showCountTip(): void {
    if (!this.mHasMonthCard) TipDialog.showTipDialogEx('company_count_tip');
    if (CommonParams.helpId === HelpID.new_branch_polt && Help.Instance.guideStep === 10) Help.Instance.hide();
  }

  private giftBuySuccess(goodId: number, num: number): void {
    this.stock.change(goodId, num);
    this.drawGoods();
  }
}
