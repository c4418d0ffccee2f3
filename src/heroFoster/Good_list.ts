import { Capital } from '../common/spending/Capital';
import { CostList, heldOf, isShort, type Cost } from '../common/spending/CostList';
import { GoodTips } from '../common/goods/GoodTips';
import { Help } from '../common/guide/Help';
import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { heroScreen, mainRoom } from '../core/screens/FormEntityMap';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { DecorateBoughtDTO, DecorateDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { GoodListShowDetail } from './GoodListShowDetail';
import { Transition } from './Transition';
import { GoodListUI } from './ui/GoodListUI';

type Cell = NonNullable<ReturnType<GoodListUI['list_goods']['getCell']>>;
type MaterialCell = NonNullable<ReturnType<GoodListUI['list_material']['getCell']>>;

const folder = 'chuyouNew/heroFoster/good_list';
const FADE = 300;
/** Number of items that show side by side. */
const IN_VIEW = 2;

/**
 * What the list offers: outfits of the hero, or looks of the main room. Trying an item on changes only the local copy of the player's
 * record. The server is told of the chosen item when the screen closes.
 */
interface Decoration {
  decorateType: number;
  worn: () => number;
  wear: (id: number) => void;
  /** Shows the chosen item on the hero or in the room. */
  show: () => void;
  /** Shows the previous item again, after an item that was only tried on. */
  restore: () => void;
  picture: (one: DecorateDTO) => string;
  /** Top edge of the picture in its frame. Outfits leave room above the head, pictures of a room fill the frame. */
  top: number;
  nameKey: (one: DecorateDTO) => string;
}

const outfits: Decoration = {
  decorateType: 1,
  worn: GameUtil.getPersonSkinId,
  wear: GameUtil.setPersonSkinId,
  show: () => {
    Transition.Instance.init();
    const there = mainRoom();
    // The timer belongs to the room, so that the outfit changes even if this screen has closed by then.
    if (there) clock.once(Transition.HIDDEN, there, there.changePeopleSkin);
  },
  restore: () => mainRoom()?.changePeopleSkin(2),
  picture: ({ personId, decorateId }) => `res/image/decorate/body/${personId}/${decorateId}_small.png`,
  top: 60,
  nameKey: ({ personId, decorateId }) => `decorate_skin_${personId}_${decorateId}`,
};

const scenes: Decoration = {
  decorateType: 2,
  worn: () => CommonParams.userInfo.sceneId,
  wear: id => (CommonParams.userInfo.sceneId = id),
  show: () => mainRoom()?.changeRoomSkin(),
  restore: () => mainRoom()?.changeRoomSkin(),
  picture: ({ decorateId }) => ImageQuery.QueryDecorateSceneImg(decorateId),
  top: 16,
  nameKey: ({ decorateId }) => `decorate_scene_${decorateId}`,
};

const colorOf = (cost: Cost): string => (isShort(cost) ? '#ff8fa3' : '#ffffff');

/** The wardrobe of a hero, or the looks of the main room. A chosen item shows at once, and stays if the player owns it. */
export class Good_list extends GoodListUI {
  static get Instance(): Good_list {
    return (this.mInstance ??= new Good_list());
  }
  private static mInstance?: Good_list;

  private decoration = outfits;
  /** The item that the server has stored as worn. */
  private wornBefore = 0;
  /** The item that the player has chosen. */
  private m_data: DecorateDTO | undefined = undefined;

  /** The costs of all items in the list. */
  private readonly costs = new CostList<Cost>(this, () => this.drawCosts(this.m_data?.costDecorateList));

  private readonly costBoxes = {
    [GoodsType.DIAMOND]: this.box_buy,
    [GoodsType.CLOTHESMETERIAL]: this.box_compound,
    [GoodsType.ACCOMPANYCLOTHES]: this.box_peiban,
    [GoodsType.CLOSE_DEBRIS]: this.box_exchage,
  };

  constructor() {
    super('Good_list');
    this.listen(EventName.CHANGE_USER_INFO, this.wearAgain);
    this.lbl_close.on('click', this, this.lblCloseHandler);
    this.arrow_left.on('click', this, this.scrollBy, -1);
    this.arrow_right.on('click', this, this.scrollBy, 1);
    this.btn_buy.on('click', this, this.buyOrUseDecorate);
    this.btn_compound.on('click', this, this.compoundClickHandle);
    this.btn_exchange.on('click', this, this.goToExchangeHandle);
    this.list_goods.scrollBar.on('change', this, this.changeArrowState);
    this.list_goods.renderHandler = (cell, index) => this.updateForSectionList(cell, this.list_goods.array![index] as DecorateDTO);
    this.list_goods.clickHandler = index => this.choose(this.list_goods.array![index] as DecorateDTO);
    this.list_material.renderHandler = (cell, index) => drawMaterial(cell, this.list_material.array![index] as Cost);
    this.list_material.clickHandler = index => this.showSource(this.list_material.array![index] as Cost);
  }

  init(decorateType = outfits.decorateType): void {
    this.decoration = decorateType === scenes.decorateType ? scenes : outfits;
    stage.addChild(this);
    this.wornBefore = this.decoration.worn();
    this.box_bottom.alpha = 0;
    Tween.to(this.box_bottom, { alpha: 1 }, 500, { ease: 'backOut', delay: FADE, replace: true });
    this.takeTaps(true);
    this.list_goods.scrollTo(0);
    this.requestGoodList();
    EventManager.SendEvent(EventName.MOVE_PEOPLE_LEFT, true);
    new Capital().showCapital([GoodsType.CLOTHESCOIN], this);
    Help.Instance.nextStep(HelpID.hero_cloth);
  }

  protected override clearData(): void {
    super.clearData();
    for (const moving of [this.box_bottom, this.img_bottom]) Tween.clearAll(moving);
    this.img_bottom.visible = false;
    this.list_goods.array = [];
    this.m_data = undefined;
  }

  private takeTaps(takes: boolean): void {
    this.lbl_close.disabled = !takes;
    this.box_bottom.mouseEnabled = takes && undefined;
  }

  /** Sets the chosen item again after the player's record was reloaded, since the server does not know what is being tried on. */
  private wearAgain(): void {
    // After a lost answer the server may have put on another item. At other times the record may still name the one that is tried on.
    if (unanswered('zb_buyAndUseDecorate')) this.wornBefore = this.decoration.worn();
    if (this.m_data) this.decoration.wear(this.m_data.decorateId);
  }

  // The list

  private requestGoodList(): void {
    const { decorateType } = this.decoration;
    NetDao.zb_queryConfigDecorateList(
      { personId: CommonParams.nMainPersonId, decorateType },
      { owner: this, about: currentHero, success: this.listCame, showLoading: true },
    );
  }

  private listCame(list: DecorateDTO[]): void {
    this.list_goods.array = list;
    this.costs.rows = list.flatMap(one => one.costDecorateList);
    this.changeArrowState();
  }

  private updateForSectionList({ kuang, goods_pic, goods_name, img_name, lbl_lock, img_show_good }: Cell, one: DecorateDTO): void {
    const isChosen = one.decorateId === this.chosen;
    const isOwned = one.hasOwned === 1;
    kuang.skin = `${folder}/good_item_${isChosen ? 'select' : 'unselect'}_bg.png`;
    img_name.skin = `${folder}/${isChosen ? 'name_select' : 'name'}.png`;
    goods_pic.skin = this.decoration.picture(one);
    goods_pic.y = this.decoration.top;
    goods_pic.height = 550 - this.decoration.top;
    goods_name.text = StringUtil.UtilText(this.decoration.nameKey(one));
    for (const part of [kuang, goods_pic, img_name, goods_name]) part.alpha = isOwned ? 1 : 0.3;
    lbl_lock.visible = !isOwned;
    img_show_good.visible = isOwned && this.decoration === outfits;
    img_show_good.skin = `${folder}/img_show_good${isChosen ? '' : '_grey'}.png`;
    img_show_good.offAll('click');
    img_show_good.on('click', this, (touch: Touch) => {
      touch.stopPropagation(); // shows the picture without choosing the outfit
      GoodListShowDetail.Instance.initGood(one.decorateId);
    });
  }

  private changeArrowState(): void {
    const { startIndex, scrollBar } = this.list_goods;
    this.arrow_left.visible = scrollBar.value > 1;
    this.arrow_right.visible = startIndex < this.lastStart;
  }

  /** The highest index to which the list can scroll. The last items then fill the view. */
  private get lastStart(): number {
    return Math.max(0, (this.list_goods.array ?? []).length - IN_VIEW);
  }

  private scrollBy(by: number): void {
    this.list_goods.tweenTo(Math.min(Math.max(0, this.list_goods.startIndex + by), this.lastStart));
  }

  private get chosen(): number {
    return this.m_data?.decorateId ?? this.decoration.worn();
  }

  private choose(one: DecorateDTO): void {
    if (one.decorateId === this.chosen) return;
    this.m_data = one;
    const [first] = one.costDecorateList;
    if (one.hasOwned || !first) this.closeBottomData();
    else this.bottomDataHandle(first, one.costDecorateList);
    if (one.hasOwned || first) {
      this.decoration.wear(one.decorateId);
      this.decoration.show();
    }
    this.list_goods.refresh();
    Help.Instance.nextStep(HelpID.hero_cloth);
  }

  // Costs

  private bottomDataHandle(first: Cost, costs: readonly Cost[]): void {
    for (const [type, box] of Object.entries(this.costBoxes)) box.visible = first.type === Number(type);
    this.img_capital.skin = ImageQuery.QueryCapitalImg(GoodsType.DIAMOND);
    this.drawCosts(costs);
    this.img_bottom.visible = true;
    Tween.to(this.img_bottom, { alpha: 1 }, FADE, { delay: 1000, replace: true });
  }

  private drawCosts(costs: readonly Cost[] = []): void {
    const [first] = costs;
    if (!first) return;
    this.goods_price.text = `${heldOf(first)}/${first.needNum}`;
    this.goods_price.color = colorOf(first);
    const yarn = costs.find(({ type }) => type === GoodsType.CLOTHESCOIN);
    this.lbl_xiantua_num.text = `${yarn?.needNum ?? 0}`;
    this.lbl_xiantua_num.color = yarn ? colorOf(yarn) : '#ffffff';
    this.list_material.array = costs.filter(cost => cost !== yarn);
  }

  private closeBottomData(): void {
    Tween.to(this.img_bottom, { alpha: 0 }, FADE, { replace: true, done: () => (this.img_bottom.visible = false) });
  }

  private showSource(cost: Cost): void {
    if (isShort(cost)) GoodTips.Instance.showGoodTips(cost, null, () => this.lblCloseHandler());
  }

  private compoundClickHandle(): void {
    const yarn = this.m_data?.costDecorateList.find(({ type }) => type === GoodsType.CLOTHESCOIN);
    const lacksYarn = yarn && yarn.needNum > GameUtil.getCapitalNum(GoodsType.CLOTHESCOIN);
    if (lacksYarn && !this.isRepeated) TipDialog.showTipDialogEx('lackYarn');
    else this.buyOrUseDecorate();
  }

  /** Whether the chosen item was bought already and only the answer was lost. Buying it again costs nothing. */
  private get isRepeated(): boolean {
    const { personId, decorateId, decorateType } = this.m_data!;
    return unanswered('zb_buyAndUseDecorate', { personId, decorateId, decorateType }) !== undefined;
  }

  /** Opens the exchange of clothing pieces, which leads back to the wardrobe. */
  private goToExchangeHandle(): void {
    openForm(FormID.EXCHANGECLOTHE, true);
    this.lblCloseHandler();
  }

  private buyOrUseDecorate(): void {
    const { m_data: one } = this;
    if (!one || one.hasOwned) return;
    if (!this.isRepeated && one.costDecorateList.some(isShort)) return TipDialog.showTipDialogEx('lackClothes');
    const done = HandlerRegistry.create(this, (answer: DecorateBoughtDTO) => this.bought(one, answer));
    AskBox.Instance.showBox(StringUtil.UtilText('buy_clthoe'), () => NetDao.zb_buyAndUseDecorate(one, { done }));
  }

  private bought(one: DecorateDTO, { materialNum, mentalUpgrade, personId, goodFeelUpgrade }: DecorateBoughtDTO): void {
    one.hasOwned = 1;
    this.wornBefore = one.decorateId;
    this.closeBottomData();
    this.list_goods.refresh();
    this.requestGoodList();
    heroScreen()?.showAddFeel(materialNum, false);
    LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, materialNum, materialNum);
  }

  // Closing

  protected override btnBackHandle(): void {
    this.lblCloseHandler();
  }

  private lblCloseHandler(): void {
    this.takeTaps(false);
    this.closeBottomData();
    this.keepOrRestore();
    heroScreen()?.setCanTouch(true);
    Tween.to(this.box_bottom, { alpha: 0 }, FADE, { replace: true, done: () => this.exitForm() });
    Help.Instance.nextStep(HelpID.hero_cloth);
  }

  override exitForm(): void {
    EventManager.SendEvent(EventName.MOVE_PEOPLE_LEFT, false);
    this.removeSelf();
  }

  /** Keeps the chosen item if the player owns it, and tells the server. Otherwise the previous item returns. */
  private keepOrRestore(): void {
    const { m_data: one, decoration, wornBefore } = this;
    this.m_data = undefined;
    if (one && !one.hasOwned) {
      decoration.wear(wornBefore);
      return decoration.restore();
    }
    if (one && one.decorateId !== wornBefore) NetDao.zb_buyAndUseDecorate(one);
    mainRoom()?.changePeoplePosition(false);
  }
}

function drawMaterial({ img_icon, lbl_have_num, lbl_need_num }: MaterialCell, cost: Cost): void {
  img_icon.skin = ImageQuery.QueryGoodImg(cost.id);
  lbl_have_num.text = `${heldOf(cost)}`;
  lbl_have_num.color = colorOf(cost);
  lbl_need_num.text = `/${cost.needNum}`;
}
