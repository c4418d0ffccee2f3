import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { cover } from '../core/screens/cover';
import { heroScreen } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { GiftLimitDTO, OwnedGoodsDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { GiftCompound } from './GiftCompound';
import { GiftList, type GiftPage } from './GiftList';
import { GiftStock } from './GiftStock';
import { giftBoxNewUI } from './ui/giftBoxNewUI';

type Cell = NonNullable<ReturnType<giftBoxNewUI['list_gift']['getCell']>>;

const IN_SIGHT = { alpha: 1, right: 0 };
const OUT_OF_SIGHT = { alpha: 0, right: -300 };

/** The last calls without an answer that may have brought gifts. */
const lostCalls = () => [unanswered('chuyou_buyGood'), unanswered('doSyntheticRareGifts')];

/** The player's gifts: giving them to the hero, or compounding them into better ones. */
export class GiftBoxNew extends giftBoxNewUI {
  static get Instance(): GiftBoxNew {
    return (this.mInstance ??= new GiftBoxNew());
  }
  private static mInstance?: GiftBoxNew;

  private readonly stock = new GiftStock();
  private readonly gifts = new GiftList(this, this.stock);
  private readonly compound = new GiftCompound(this, this.stock, () => this.exitForm());
  private page: GiftPage = this.gifts;
  private mHasMonthCard = false;
  /** Ends the flight of a gift to the hero and shows the gain. Undefined when no gift is flying. */
  private endFlight: (() => void) | undefined = undefined;
  /** The calls without an answer for which the list has been loaded again. */
  private lost = lostCalls();

  constructor() {
    super('GiftBoxNew');
    cover(this.img_curtain);
    this.listen(EventName.USE_GIFT_SUCCESS, this.giveGiftSuccess);
    this.listen(EventName.GIFT_BUY_SUCCESS, this.giftBuySuccess);
    this.listen(EventName.CHANGE_USER_INFO, this.recordCame);
    this.lbl_close.on('click', this, this.exitForm);
    this.count_tip.on('click', this, this._showCountTip);
    this.shop_btn.on('click', this, () => openForm(FormID.CHUYOUSHOPNEW, 0));
    this.img_rule.on('click', this, () => openForm(FormID.ALERTRULEIMAGE, 'GiftBoxNewEx'));
    this.btn_compound.on('click', this, this.btnCompoundClickHandle);
    this.sift_box.faint = '#e2dbfb';
    this.sift_box.selectHandler = index => this.page.tabClickHandler(index);
    this.list_gift.renderHandler = (cell, index) => this.giftRenderHandler(cell, this.list_gift.array![index] as OwnedGoodsDTO);
    this.list_gift.clickHandler = index => this.page.mouseClickHandler(this.list_gift.array![index] as OwnedGoodsDTO);
  }

  init(): void {
    stage.addChild(this);
    this.mHasMonthCard = false;
    this.lost = lostCalls();
    this._refreshCountText();
    this.takeTaps(true);
    this.showHc(false);
    Object.assign(this.main, OUT_OF_SIGHT);
    Tween.to(this.main, IN_SIGHT, CommonParams.exitFormTime, { replace: true });
    EventManager.SendEvent(EventName.MOVE_PEOPLE_LEFT, true);
    Help.Instance.nextStep(HelpID.new_branch_polt, 'ChuyouHeroFoster.img_help_gift');
    Help.Instance.nextStep(HelpID.compound_gift);
    this.show(this.gifts);
  }

  /** Whether the player is compounding gifts. */
  private get m_isShowHc(): boolean {
    return this.page === this.compound;
  }

  private show(page: GiftPage): void {
    this.page = page;
    this.sift_box.init(page.titles.map((info, index) => ({ info, isChoose: index === 0 })));
    page.tabClickHandler(0);
  }

  override exitForm(): void {
    this.endFlight?.(); // the hero has the gift already, so the gain must count
    Help.Instance.nextStep(HelpID.compound_gift);
    EventManager.SendEvent(EventName.MOVE_PEOPLE_LEFT, false);
    if (this.m_isShowHc) return void this.removeSelf(); // no fade: the player follows a link to a screen that already covers this one
    this.takeTaps(false);
    Tween.to(this.main, OUT_OF_SIGHT, CommonParams.exitFormTime, { replace: true, done: () => this.removeSelf() });
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.hc_btn.label = StringUtil.UtilText('btn_hc');
    this.auto_hc_btn.label = StringUtil.UtilText('btn_auto_hc');
  }

  private takeTaps(takes: boolean): void {
    this.lbl_close.disabled = !takes;
    this.main.mouseEnabled = takes && undefined;
  }

  protected override clearData(): void {
    super.clearData();
    this.compound.clear();
    this.stock.clear();
    this.list_gift.array = [];
    for (const moving of [this.main, this.img_send_gift]) Tween.clearAll(moving);
    this.img_send_gift.visible = false;
    this.endFlight = undefined;
  }

  private giftRenderHandler({ img_kuang, img_icon, lbl_num, lbl_name }: Cell, { goodId, goodNum, goodType }: OwnedGoodsDTO): void {
    const isKeepsake = goodType === GoodsType.USEGOODS;
    img_kuang.skin = isKeepsake ? 'chuyouNew/heroFoster/gift_box_new/img_xinwukuang.png' : ImageQuery.giftBorderSkin(goodType);
    img_icon.skin = ImageQuery.QueryGoodImg(goodId);
    lbl_name.text = StringUtil.QuyeryGoodName(goodId);
    lbl_num.text = goodNum ? `${goodNum}` : ''; // the gifts that can be made have no number
  }

  // Giving gifts

  private giveGiftSuccess(goodId: number, num: number, feel?: number, mood?: number): void {
    this.stock.change(goodId, -num);
    this.page.goodsChanged();
    if (this.tip_text.visible) EventManager.updateRedState(FormID.GIFTBOXNEW, false);
    if (feel !== undefined && mood !== undefined) this.playGiveEffect(goodId, feel, mood);
    else this.gifts.reload(); // an opened keepsake may have contained gifts
    this._refreshCountText();
  }

  /** Loads the amounts on the screen again. Needed after a lost answer, as they may be from before or after the lost call. */
  reloadGifts(): void {
    if (!this.displayed) return;
    this.stock.gift_xinwu_data = undefined;
    if (this.m_isShowHc) this.compound.countAgain();
    else this.gifts.reload();
  }

  /** Loads the gifts again after a lost answer. */
  private recordCame(): void {
    const lost = lostCalls();
    if (lost.some((call, kind) => call && call !== this.lost[kind])) this.gifts.reload();
    this.lost = lost;
  }

  private playGiveEffect(goodId: number, feel: number, mood: number): void {
    this.endFlight?.(); // ends the flight of the previous gift
    const { img_send_gift: gift, box_people } = this;
    const { x } = this.main.globalToLocal(box_people.localToGlobal({ x: box_people.width / 2, y: 0 }));
    Object.assign(gift, { skin: ImageQuery.QueryGoodImg(goodId), scale: 0, alpha: 0, x: 1100, visible: true });
    this.endFlight = () => {
      this.endFlight = undefined;
      gift.visible = false;
      heroScreen()?.showAddFeel(feel, false);
      heroScreen()?.showAddFeel(mood, true);
    };
    Tween.to(gift, { scale: 2, alpha: 1 }, 200, { replace: true });
    Tween.to(gift, { x, scale: 0 }, 500, { delay: 300, done: () => this.endFlight?.() });
  }

  private _refreshCountText(): void {
    NetDao.queryGiveGiftLimit(
      { personId: CommonParams.nMainPersonId },
      { owner: this, about: currentHero, success: this.limitCame, showLoading: false },
    ); // no loading mask, which would cover the gift that flies to the hero
  }

  private limitCame({ hasTimes, todayMaxTimes, leftDay }: GiftLimitDTO): void {
    this.mHasMonthCard = leftDay > 0;
    this.count_text.text = `今日送礼个数：${hasTimes}/${todayMaxTimes}`;
  }

  private _showCountTip(): void {
    if (!this.mHasMonthCard) TipDialog.showTipDialogEx('company_count_tip');
    if (Help.Instance.isAt(HelpID.new_branch_polt, 'GiftBoxNew.img_help_count')) Help.Instance.hide();
  }

  private giftBuySuccess(goodId: number, num: number): void {
    this.stock.change(goodId, num);
    this.page.goodsChanged();
    if (unanswered('doSyntheticRareGifts')) this.reloadGifts(); // the materials of that gift are gone, and the screen still counts them
  }

  // Compounding

  private btnCompoundClickHandle(): void {
    stage.pointers.taps.awaitPause(this); // a button that uses up gifts without a question appears under the finger
    this.showHc(true);
    new Capital().showCapital([GoodsType.CATCOIN], this);
    this.gifts.leave();
    this.show(this.compound);
    this.compound.open();
  }

  protected override btnBackHandle(): void {
    if (!this.m_isShowHc) return this.exitForm();
    // an opened keepsake may have contained materials, so the counts are loaded again
    if (!this.stock.gift_data) this.stock.m_compoundData = undefined;
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would close the box
    this.showHc(false);
    this.child('Capital')?.destroy();
    this.show(this.gifts);
  }

  /** Lays the box out for compounding, or for giving. */
  private showHc(shows: boolean): void {
    for (const part of [this.img_hc, this.img_curtain, this.img_bg_hc, this.box_btn, this.img_arrow]) part.visible = shows;
    for (const part of [this.img_bg_ex, this.count_tip, this.img_rule]) part.visible = !shows;
    this.box_compound_btn.visible = FunOpen.getCompoundGift();
    this.shop_btn.x = this.box_compound_btn.visible ? 1146 : 1264; // the shop button is centred when it is alone
    this.box_gift_list.pos(shows ? 160 : 800, shows ? 82 : 62);
    // The gift list stands at the right, beside the hero. The compound view fills the stage.
    Tween.clearAll(this.main);
    Object.assign(this.main, { alpha: 1, right: shows ? NaN : 0, centerX: shows ? 0 : NaN });
  }

  /** Puts tickets into the slot of the compound view. Called by the ticket picker. */
  ticketKuangHandler(...picked: Parameters<GiftCompound['ticketKuangHandler']>): void {
    this.compound.ticketKuangHandler(...picked);
  }
}
