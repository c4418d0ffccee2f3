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
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import type { Image } from '../engine/Image';
import type { Label } from '../engine/Label';
import { Tween } from '../engine/Tween';
import type { CompoundTargetDTO, GiftTickets, OwnedGoodsDTO } from '../net/answers/hero';
import type { Goods } from '../net/answers/base';
import type { Values } from '../net/catalogue';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import type { GiftPage } from './GiftList';
import type { GiftStock } from './GiftStock';
import type { giftBoxNewUI } from './ui/giftBoxNewUI';

/** The tabs: gifts that always succeed, and golden ones. */
const tabs = [
  { title: 'blue_gift', type: GoodsType.SYNTHETICGIFT },
  { title: 'orange_gift', type: GoodsType.GOODSFOUR },
] as const;

type Material = CompoundTargetDTO['syntheticCostList'][number];
type Ticket = Pick<GiftTickets, 'ticketId' | 'rate' | 'count'>;

/** The place of a material, with its picture, the mark of a missing material, and the number that the player has. */
type Slot = Record<'frame' | 'icon' | 'plus', Image> & { held: Label };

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
const tutorialId = (): number => (isTutorial() ? HelpID.compound_gift : -1);

/** Compounding two gifts into a better one. Blue gifts always succeed, golden ones by chance, and tickets raise the chance. */
export class GiftCompound implements GiftPage {
  readonly titles = tabs.map(({ title }) => title);
  private current_index = 0;
  /** The gift that the player wants to make. */
  private target: CompoundTargetDTO | undefined = undefined;
  /** The kind of ticket in the slot, and how many are to be used. */
  private add_ticket: Ticket | undefined = undefined;
  /** False while a compound is running. */
  private bo_hc = true;

  private readonly slots: readonly Slot[];

  /** `leave` closes the gift box when the player follows a link to another screen. */
  constructor(
    private readonly view: giftBoxNewUI,
    private readonly stock: GiftStock,
    private readonly leave: () => void,
  ) {
    this.slots = [
      { frame: view.hc_kuang1, icon: view.hc_1, plus: view.add_1, held: view.hc_num_1 },
      { frame: view.hc_kuang2, icon: view.hc_2, plus: view.add_2, held: view.hc_num_2 },
    ];
    view.hc_kuang1.on('click', this, this.buyGoodHandle1);
    view.hc_kuang2.on('click', this, this.buyGoodHandle2);
    view.img_ticket_kuang.on('click', this, this.giftTicketHandler);
    view.hc_btn.on('click', this, this.starCompoundHandle, false);
    view.auto_hc_btn.on('click', this, this.starCompoundHandle, true);
  }

  /** Called when the player begins to compound. Loads the gifts that can be made, unless they are known already. */
  open(): void {
    Help.Instance.on('undisplay', this, this.showRate); // a tutorial that ends or is skipped changes the success rate
    if (!this.stock.m_compoundData) this.getHcList();
  }

  private getHcList(): void {
    const came = (targets: CompoundTargetDTO[]): void => {
      this.stock.m_compoundData = targets;
      this.tabClickHandler(this.current_index);
    };
    NetDao.queryUserGoodsSyntheticList({ helpID: tutorialId() }, { owner: this.view, success: came });
    Help.Instance.nextStep(HelpID.compound_gift);
  }

  clear(): void {
    const { lbl_click_masl, anim_hc, hc_kuang1, hc_kuang2, img_gift_mask, img_light } = this.view;
    Help.Instance.off('undisplay', this, this.showRate);
    clock.clearAll(this);
    this.target = this.add_ticket = undefined;
    this.bo_hc = true;
    lbl_click_masl.visible = false;
    anim_hc.offAll('complete');
    anim_hc.clear();
    for (const moving of [hc_kuang1, hc_kuang2, img_gift_mask, img_light]) Tween.clearAll(moving);
    img_light.alpha = 0;
  }

  /** Lists the gifts that can be made in a tab, and selects the first. */
  tabClickHandler(index: number): void {
    this.current_index = index;
    const { type } = tabs[index]!;
    const { tip_text, list_gift } = this.view;
    const rows = (this.stock.m_compoundData ?? []).flatMap(({ goodId }): OwnedGoodsDTO[] =>
      GameUtil.giftTypeHandler(goodId) === type ? [{ goodId, goodNum: 0, goodType: type, canCompound: 0 }] : [],
    );
    tip_text.visible = false;
    list_gift.array = rows;
    list_gift.scrollTo(0);
    FormEffect.showListItemEnter(list_gift);
    this.hcGiftHandler(rows[0]?.goodId);
    if (type === GoodsType.GOODSFOUR) Help.Instance.nextStep(HelpID.compound_gift);
  }

  mouseClickHandler({ goodId }: OwnedGoodsDTO): void {
    this.hcGiftHandler(goodId);
  }

  goodsChanged(): void {
    this.refreshHcInfo();
  }

  /** Selects the gift to make. */
  private hcGiftHandler(goodId: number | undefined): void {
    this.target = this.stock.m_compoundData?.find(one => one.goodId === goodId);
    this.ticketKuangHandler(false);
  }

  /** Puts tickets into the slot, or empties the slot. */
  ticketKuangHandler(picked: boolean, ticket?: Omit<Ticket, 'count'>, count = 0): void {
    this.add_ticket = picked && ticket && count ? { ...ticket, count } : undefined;
    this.refreshHcInfo();
  }

  /** Shows the chosen gift, its materials, the tickets and the success rate. */
  private refreshHcInfo(): void {
    const { target, add_ticket: ticket } = this;
    const { img_gift, img_gift_ex, img_ticket_kuang, img_ticket, img_ticket_add, ticket_num } = this.view;
    img_gift.skin = img_gift_ex.skin = target ? ImageQuery.QueryBigGoodImg(target.goodId) : '';
    img_gift_ex.visible = false;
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
    img_ticket_kuang.visible = this.isGolden;
    img_ticket.skin = ticket ? ImageQuery.QueryGoodImg(ticket.ticketId) : '';
    img_ticket_add.visible = !ticket;
    ticket_num.text = ticket ? `${ticket.count}` : '';
    this.showRate();
  }

  private showRate(): void {
    const rate = this.isGolden && !isTutorial() ? BASE_RATE + (this.add_ticket?.rate ?? 0) : 100;
    this.view.level_gailv.text = `${rate}%`;
  }

  private get isGolden(): boolean {
    return this.target !== undefined && GameUtil.giftTypeHandler(this.target.goodId) === GoodsType.GOODSFOUR;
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

  /** Offers to buy the first material. A blue gift is not for sale: a message says that the player has to compound it. */
  private buyGoodHandle1(): void {
    const [material] = this.materials;
    if (!material || !isShort(material)) return;
    if (material.type === GoodsType.SYNTHETICGIFT) return TipDialog.showTipDialogEx('goto_compound_gift');
    const price = CommonParams.chuyou_shop_items.findLast(({ goodId }) => goodId === material.id)?.price || DEFAULT_PRICE;
    if (unanswered('chuyou_buyGood', { goodId: material.id }) || GameUtil.checkMoneyEnough(GoodsType.CATCOIN, price))
      GiftBuy.Instance.init(material.id, GoodsType.CATCOIN);
  }

  /** Shows where to get the second material. For a blue gift a message adds that the player has to compound it. */
  private buyGoodHandle2(): void {
    const [, material] = this.materials;
    if (!material || !isShort(material)) return;
    GoodTips.Instance.showGoodTips(material, null, this.leave);
    if (material.type === GoodsType.SYNTHETICGIFT) TipDialog.showTipDialogEx('goto_compound_gift');
  }

  private starCompoundHandle(quick: boolean): void {
    if (!this.bo_hc) return;
    if (!this.isReady) return TipDialog.showTipDialogEx('lackMaterial');
    this.bo_hc = false;
    const { lbl_click_masl, anim_hc } = this.view;
    lbl_click_masl.visible = true;
    anim_hc.loadImages(framesOf('giftcombine')).play(0, false);
    anim_hc.once('complete', this, this.hcSuccessHandler, quick);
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
    const { img_gift_ex, img_gift_mask } = this.view;
    img_gift_ex.visible = true;
    img_gift_mask.height = MASK.unseen;
    Tween.to(img_gift_mask, { height: MASK.seen }, 500);
  }

  private flash(): void {
    const { img_light } = this.view;
    Object.assign(img_light, { scale: 0, alpha: 1 });
    Tween.to(img_light, { scale: 1, alpha: 0 }, 600);
  }

  /** Asks the server for the gift, at the end of the animation. */
  private hcSuccessHandler(quick: boolean): void {
    this.view.anim_hc.clear();
    this.view.lbl_click_masl.visible = false;
    const { add_ticket: ticket } = this;
    const presentTickets = ticket ? Array.from({ length: quick ? ticket.count : 1 }, () => ticket.ticketId).join(',') : '';
    this.compound({ goodId: this.target!.goodId, presentTickets, num: quick ? QUICK : SINGLE, helpID: tutorialId() });
  }

  private compound(values: Values<'doSyntheticRareGifts'>): void {
    const success = ({ reward }: { reward?: Goods[] }) => this.made(reward ?? [], values);
    const fail = (why: Failure): void => {
      const lost = unanswered('doSyntheticRareGifts');
      if (isRefusal(why) && lost) return this.compound(lost); // the materials went into an earlier gift, whose answer was lost
      if (isTutorial()) Help.Instance.endHelp(); // its next steps need the reward, and would point at nothing
      this.endCompound();
    };
    NetDao.doSyntheticRareGifts(values, { owner: this.view, success, fail, reload: () => this.countAgain() });
  }

  private made(reward: readonly Goods[], values: Values<'doSyntheticRareGifts'>): void {
    const { add_ticket: ticket } = this;
    const materials = this.stock.m_compoundData?.find(({ goodId }) => goodId === values.goodId)?.syntheticCostList ?? [];
    const times = reward.reduce((sum, { num }) => sum + num, 0);
    for (const { id, num } of materials) this.stock.change(id, -num * times);
    for (const { id, num } of reward) this.stock.change(id, num);
    if (ticket && times) this.add_ticket = values.num !== QUICK && ticket.count > 1 ? { ...ticket, count: ticket.count - 1 } : undefined;
    this.endCompound();
    if (reward.length) ShowReward.Instance.init(reward);
  }

  /** Loads the amounts again. Needed after a lost answer, as the amounts on the screen may be from before or after the gift was made. */
  countAgain(): void {
    const came = (targets: CompoundTargetDTO[]): void => {
      this.stock.m_compoundData = targets;
      this.target = targets.find(({ goodId }) => goodId === this.target?.goodId);
      this.refreshHcInfo();
    };
    this.stock.gift_data = undefined;
    NetDao.queryUserGoodsSyntheticList({ helpID: tutorialId() }, { owner: this.view, success: came });
  }

  private endCompound(): void {
    this.bo_hc = true;
    this.refreshHcInfo();
  }
}
