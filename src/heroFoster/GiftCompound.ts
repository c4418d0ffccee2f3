import { GiftBuy } from '../common/spending/GiftBuy';
import { GoodTips } from '../common/goods/GoodTips';
import { Help } from '../common/guide/Help';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { framesOf } from '../core/figures/FrameAnimTable';
import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { openForm } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import type { CompoundTargetDTO, GiftTickets } from '../net/answers/hero';
import type { Goods } from '../net/answers/base';
import { NetDao } from '../net/NetDao';
import { GiftStock } from './GiftStock';
import { giftBoxNewUI } from './ui/giftBoxNewUI';

type Material = CompoundTargetDTO['syntheticCostList'][number];
type Ticket = Pick<GiftTickets, 'ticketId' | 'rate' | 'count'>;

/** Success rate of a golden gift without a ticket, in percent. */
const BASE_RATE = 10;
/** Price of the first material in cat coins, while the prices of the gift shop are unknown. */
const DEFAULT_PRICE = 30;
const SINGLE = 1;
const QUICK = 2;
/** Heights of the mask that uncovers the picture of the new gift from below. */
const MASK = { unseen: 30, seen: 200 };

const isShort = ({ hasOwned, num }: Material): boolean => hasOwned < num;

/** Whether the compound tutorial is running. The server lets every compound of the tutorial succeed. */
const isTutorial = (): boolean => CommonParams.helpId === HelpID.compound_gift;
export const tutorialId = (): number => (isTutorial() ? HelpID.compound_gift : -1);

/** Compounding two gifts into a better one. Blue gifts always succeed, golden ones by chance, and tickets raise the chance. */
export abstract class GiftCompound extends giftBoxNewUI {
  protected stock = new GiftStock();
  /** The gift that the player wants to make. */
  private target: CompoundTargetDTO | undefined = undefined;
  /** The kind of ticket in the slot, and how many are to be used. */
  private add_ticket: Ticket | undefined = undefined;
  /** False while a compound is running. */
  private bo_hc = true;

  private readonly slots = [
    { frame: this.hc_kuang1, icon: this.hc_1, plus: this.add_1, held: this.hc_num_1 },
    { frame: this.hc_kuang2, icon: this.hc_2, plus: this.add_2, held: this.hc_num_2 },
  ];

  constructor(name: string) {
    super(name);
    this.hc_kuang1.on('click', this, this.buyGoodHandle1);
    this.hc_kuang2.on('click', this, this.buyGoodHandle2);
    this.img_ticket_kuang.on('click', this, this.giftTicketHandler);
    this.hc_btn.on('click', this, this.starCompoundHandle, false);
    this.auto_hc_btn.on('click', this, this.starCompoundHandle, true);
    Help.Instance.on('undisplay', this, () => clock.frameOnce(1, this, this.showRate)); // the tutorial may have been skipped
  }

  abstract override exitForm(): void;
  /** Called when the player's gifts have changed. */
  protected abstract goodsChanged(): void;

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.hc_btn.label = StringUtil.UtilText('btn_hc');
    this.auto_hc_btn.label = StringUtil.UtilText('btn_auto_hc');
  }

  protected hcGiftHandler(goodId: number | undefined): void {
    this.target = this.stock.m_compoundData?.find(one => one.goodId === goodId);
    this.ticketKuangHandler(false);
  }

  /** Puts tickets into the slot, or empties the slot. Called by the ticket picker. */
  ticketKuangHandler(picked: boolean, ticket?: Omit<Ticket, 'count'>, count = 0): void {
    this.add_ticket = picked && ticket && count ? { ...ticket, count } : undefined;
    this.refreshHcInfo();
  }

  /** Shows the chosen gift, its materials, the tickets and the success rate. */
  protected refreshHcInfo(): void {
    const { target, add_ticket: ticket } = this;
    const isGolden = target !== undefined && GameUtil.giftTypeHandler(target.goodId) === GoodsType.GOODSFOUR;
    this.img_gift.skin = this.img_gift_ex.skin = target ? ImageQuery.QueryBigGoodImg(target.goodId) : '';
    this.img_gift_ex.visible = false;
    for (const [index, { frame, icon, plus, held }] of this.slots.entries()) {
      const material = target?.syntheticCostList[index];
      const lacks = !material || isShort(material);
      frame.alpha = 1;
      frame.skin = ImageQuery.giftBorderSkin(material?.type ?? GoodsType.NULL);
      icon.skin = material ? ImageQuery.QueryGoodImg(material.id) : '';
      icon.alpha = lacks ? 0.5 : 1;
      icon.gray = lacks;
      plus.visible = lacks;
      held.text = material && material.hasOwned > 0 ? `${material.hasOwned}` : '';
    }
    this.img_ticket_kuang.visible = isGolden;
    this.img_ticket.skin = ticket ? ImageQuery.QueryGoodImg(ticket.ticketId) : '';
    this.img_ticket_add.visible = !ticket;
    this.ticket_num.text = ticket ? `${ticket.count}` : '';
    this.showRate();
  }

  private showRate(): void {
    const { target, add_ticket: ticket } = this;
    const isGolden = target !== undefined && GameUtil.giftTypeHandler(target.goodId) === GoodsType.GOODSFOUR;
    this.level_gailv.text = isGolden && !isTutorial() ? `${BASE_RATE + (ticket?.rate ?? 0)}%` : '100%';
  }

  private get materials(): readonly Material[] {
    return this.target?.syntheticCostList ?? [];
  }

  private get isReady(): boolean {
    return this.materials.length === this.slots.length && !this.materials.some(isShort);
  }

  private giftTicketHandler(): void {
    if (!this.isReady) return TipDialog.showTipDialogEx('giftBoxNew_add_two_gift');
    const most = Math.min(...this.materials.map(({ hasOwned, num }) => Math.floor(hasOwned / num)));
    openForm(FormID.BAG, this.target!.goodId, most);
  }

  /** Offers to buy the first material, unless the player has to compound it. */
  private buyGoodHandle1(): void {
    const [material] = this.materials;
    if (!material || !isShort(material)) return;
    if (material.type === GoodsType.SYNTHETICGIFT) return TipDialog.showTipDialogEx('goto_compound_gift');
    const price = CommonParams.chuyou_shop_items.findLast(({ goodId }) => goodId === material.id)?.price || DEFAULT_PRICE;
    if (GameUtil.checkMoneyEnough(GoodsType.CATCOIN, price)) GiftBuy.Instance.init(material.id, GoodsType.CATCOIN);
  }

  /** Shows where to get the second material, and says so when the player has to compound it. */
  private buyGoodHandle2(): void {
    const [, material] = this.materials;
    if (!material || !isShort(material)) return;
    GoodTips.Instance.showGoodTips(material, null, () => this.exitForm());
    if (material.type === GoodsType.SYNTHETICGIFT) TipDialog.showTipDialogEx('goto_compound_gift');
  }

  private starCompoundHandle(quick: boolean): void {
    if (!this.bo_hc) return;
    if (!this.isReady) return TipDialog.showTipDialogEx('lackMaterial');
    this.bo_hc = false;
    this.lbl_click_masl.visible = true;
    this.anim_hc.loadImages(framesOf('giftcombine')).play(0, false);
    this.anim_hc.once('complete', this, this.hcSuccessHandler, quick);
    clock.once(850, this, this.fadeSlots);
    clock.once(1800, this, this.showMade);
    clock.once(2100, this, this.flash);
    SoundManager.playSound('star_compound');
    Help.Instance.hide();
  }

  private fadeSlots(): void {
    for (const { frame } of this.slots) Tween.to(frame, { alpha: 0 }, 500);
  }

  private showMade(): void {
    this.img_gift_ex.visible = true;
    this.img_gift_mask.height = MASK.unseen;
    Tween.to(this.img_gift_mask, { height: MASK.seen }, 500);
  }

  private flash(): void {
    Object.assign(this.img_light, { scale: 0, alpha: 1 });
    Tween.to(this.img_light, { scale: 1, alpha: 0 }, 600);
  }

  /** Asks the server for the gift, at the end of the animation. */
  private hcSuccessHandler(quick: boolean): void {
    this.anim_hc.clear();
    this.lbl_click_masl.visible = false;
    const { add_ticket: ticket } = this;
    const presentTickets = ticket ? Array.from({ length: quick ? ticket.count : 1 }, () => ticket.ticketId).join(',') : '';
    const values = { goodId: this.target!.goodId, presentTickets, num: quick ? QUICK : SINGLE, helpID: tutorialId() };
    NetDao.doSyntheticRareGifts(values, { owner: this, success: ({ reward }) => this.made(reward ?? [], quick), fail: this.endCompound });
  }

  private made(reward: Goods[], quick: boolean): void {
    const { materials, add_ticket: ticket } = this;
    const times = reward.reduce((sum, { num }) => sum + num, 0);
    for (const { id, num } of materials) this.stock.change(id, -num * times);
    for (const { id, num } of reward) this.stock.change(id, num);
    if (ticket && times) this.add_ticket = !quick && ticket.count > 1 ? { ...ticket, count: ticket.count - 1 } : undefined;
    this.endCompound();
    if (reward.length) ShowReward.Instance.init(reward);
    this.goodsChanged();
  }

  private endCompound(): void {
    this.bo_hc = true;
    this.refreshHcInfo();
  }

  protected override clearData(): void {
    super.clearData();
    this.stock = new GiftStock();
    this.target = this.add_ticket = undefined;
    this.bo_hc = true;
    this.lbl_click_masl.visible = false;
    this.anim_hc.offAll('complete');
    this.anim_hc.clear();
    for (const moving of [this.hc_kuang1, this.hc_kuang2, this.img_gift_mask, this.img_light]) Tween.clearAll(moving);
    this.img_light.alpha = 0;
  }
}
