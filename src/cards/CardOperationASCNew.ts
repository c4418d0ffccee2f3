import { CardLevelConfig } from '../common/cards/CardLevelConfig';
import { CostList, isShort, type Cost } from '../common/spending/CostList';
import { GoodTips } from '../common/goods/GoodTips';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { GoodsType } from '../core/ids/GoodsType';
import { UIUtil } from '../core/screens/UIUtil';
import { SoundManager } from '../core/sound/SoundManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { Node } from '../engine/Node';
import type { CardStarConfigDTO, CardStarUpDTO, UserCardDTO } from '../net/answers/card';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { CardSuccessStar } from './CardSuccessStar';
import { leaveForCase } from './leaveForCase';
import { cardOperationASCNewUI } from './ui/cardOperationASCNewUI';

const RED = '#e02c4f';
/** A limited offer is requested when fewer units than this are left of a material. */
const FEW = 10;

/** The panel for a card's next star, with its costs. */
export class CardOperationASCNew extends cardOperationASCNewUI {
  static get Instance(): CardOperationASCNew {
    return (CardOperationASCNew.mInstance ??= new CardOperationASCNew());
  }
  private static mInstance?: CardOperationASCNew;

  private card_DTO: UserCardDTO | undefined = undefined;
  private readonly costs = new CostList<Cost>(this, () => this.drawCosts());

  constructor() {
    super('CardOperationASCNew');
    this.list_material.renderHandler = (cell, index) => {
      const cost = this.materials[index]!;
      cell.img_icon_bg.skin = `commonUI/${index ? 'cheng' : 'zi'}.png`;
      cell.img_icon.skin = ImageQuery.QueryGoodImg(cost.id);
      cell.lbl_has_num.text = `${cost.hasNum}`;
      cell.lbl_has_num.color = isShort(cost) ? RED : '#000000';
      cell.lbl_need_num.text = `/${cost.needNum}`;
    };
    this.list_material.clickHandler = index => {
      const { id, type } = this.materials[index]!;
      GoodTips.Instance.showGoodTips({ id, type }, null, leaveForCase);
    };
    this.btn_asc.on('click', this, this.upgrade);
    this.changeLanHandle();
  }

  init(card: UserCardDTO | undefined, parent: Node | undefined): void {
    if (!card || !parent) return;
    parent.addChild(this);
    this.showCard(card);
  }

  /** Leaves at once, since the next panel is already open in its place. */
  override exitForm(): void {
    this.removeSelf();
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.btn_asc.label = StringUtil.UtilText('CardOperationLevel_rising_star');
    this.lbl_level_num.text = StringUtil.UtilText('CardOperationAsc_lbl_level_num');
  }

  protected override clearData(): void {
    super.clearData();
    this.card_DTO = undefined;
    this.showCosts([]);
  }

  /** The costs in the list. The cat coins show beside the button instead. */
  private get materials(): Cost[] {
    return this.costs.rows.filter(({ type }) => type !== GoodsType.CATCOIN);
  }
  private get coins(): Cost | undefined {
    return this.costs.rows.find(({ type }) => type === GoodsType.CATCOIN);
  }

  private showCard(card: UserCardDTO, hasGrown = false): void {
    const { cardOrder, cardQuality, star } = card;
    this.card_DTO = card;
    this.showCosts([]);
    const isFull = star === CardLevelConfig.getCardMaxStar(cardQuality);
    this.img_star_success.visible = isFull;
    this.max_box.visible = !isFull;
    if (isFull) {
      this.showLevel(CardLevelConfig.getCardMaxLevel(cardQuality));
      if (hasGrown) EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.CARDSTAR_UPGRADE_METERIAL]);
      return;
    }
    this.btn_asc.disabled = true;
    this.level_text.text = '';
    const came = (answer: CardStarConfigDTO | undefined) => {
      if (answer && card === this.card_DTO) this.showNext(card, answer, hasGrown);
    };
    NetDao.queryUserCardConfigStar({ cardOrder }, { owner: this, success: came });
  }

  private showNext({ level }: UserCardDTO, { upgradeLevel, costList, showUpgradeRedDot }: CardStarConfigDTO, hasGrown: boolean): void {
    this.btn_asc.disabled = level < upgradeLevel;
    this.showLevel(upgradeLevel, level < upgradeLevel);
    this.showCosts(costList);
    if (hasGrown && this.materials.some(({ hasNum }) => hasNum < FEW))
      EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.CARDSTAR_UPGRADE_METERIAL]);
    UIUtil.showRedPoint(this.btn_asc, showUpgradeRedDot);
  }

  private showLevel(level: number, isMissing = false): void {
    this.level_text.text = `Lv.${level}`;
    this.level_text.color = isMissing ? RED : '#32314a';
  }

  private showCosts(costs: readonly Cost[]): void {
    this.costs.rows = costs;
    this.drawCosts();
  }

  private drawCosts(): void {
    const { materials, coins } = this;
    this.list_material.width = 190 * Math.max(1, materials.length);
    this.list_material.array = materials;
    this.lbl_custom_num.text = `${coins?.needNum ?? 0}`;
    this.lbl_custom_num.color = coins && isShort(coins) ? RED : '#000000';
  }

  private upgrade(): void {
    const { card_DTO: card, coins } = this;
    const { rows } = this.costs;
    if (!card || !rows.length) return;
    const { cardOrder } = card;
    if (!unanswered('doUserCardUpGradeStar', { cardOrder }) && rows.some(isShort)) {
      if (coins && isShort(coins)) EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.CATCOIN]);
      return TipDialog.showTipDialog('材料数量不足！');
    }
    NetDao.doUserCardUpGradeStar({ cardOrder }, { owner: this, done: answer => this.upgraded(card, answer) });
  }

  private upgraded(card: UserCardDTO, answer: CardStarUpDTO): void {
    card.star = answer.starId;
    card.isLock = 1;
    CardSuccessStar.Instance.init(answer);
    SoundManager.playSound('card_level_star');
    if (answer.showStoryRedDot) card.showRedDot = true;
    this.showCard(card, true);
    EventManager.SendEvent(EventName.REFRESH_CARD_OPERATION_LIST, card);
    UIUtil.showRedPoint(this.btn_asc, answer.showUpgradeRedDot);
  }
}
