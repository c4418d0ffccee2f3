import { attributeAt, CardLevelConfig } from '../common/cards/CardLevelConfig';
import { propsOf, type CardPropItem } from '../common/cards/CardPropItem';
import { attributeIcon } from '../common/cards/drawCard';
import { CostList } from '../common/spending/CostList';
import { GoodTips } from '../common/goods/GoodTips';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { UIUtil } from '../core/screens/UIUtil';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { Node } from '../engine/Node';
import type { Touch } from '../engine/Pointers';
import type { Done } from '../net/answers/base';
import type { CardLevelUpDTO, CardMaterialDTO, UserCardDTO } from '../net/answers/card';
import type { Values } from '../net/catalogue';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { CardLevelMaterial, costOf, expOf, levelAfter, chooseMaterialToLevelUp } from './CardLevelMaterial';
import { CardSuccessLevel } from './CardSuccessLevel';
import { leaveForCase } from './leaveForCase';
import { cardOperationLevelNewUI } from './ui/cardOperationLevelNewUI';

type Cell = NonNullable<ReturnType<cardOperationLevelNewUI['list_material']['getCell']>>;

/** The colours of the materials' frames, by grade. */
const frames = ['lan', 'zi', 'cheng'];
const FULL = '已达最大等级!';
const NOT_ENOUGH_COINS = 1000012;
const coinsOwned = (): number => GameUtil.getCapitalNum(GoodsType.CATCOIN);

/** The panel for raising a card's level with materials. The result is previewed. */
export class CardOperationLevelNew extends cardOperationLevelNewUI {
  static get Instance(): CardOperationLevelNew {
    return (CardOperationLevelNew.mInstance ??= new CardOperationLevelNew());
  }
  private static mInstance?: CardOperationLevelNew;

  private card_DTO: UserCardDTO | undefined = undefined;
  private readonly stock = new CostList<CardLevelMaterial>(this, () => this.stockChanged());
  private props: CardPropItem[] = [];

  constructor() {
    super('CardOperationLevelNew');
    this.list_prop.renderHandler = ({ img_attr, lbl_name, lbl_num }, index) => {
      const { id, num, previewNum = num } = this.props[index]!;
      img_attr.skin = attributeIcon(id);
      lbl_name.text = StringUtil.QueryCardPropName(id);
      lbl_num.text = `${previewNum}`;
    };
    this.list_material.renderHandler = (cell, index) => this.drawMaterial(cell, index);
    this.list_material.mouseHandler = (touch, index) => this.materialTouched(touch, index);
    this.btn_auto_choose.on('click', this, this.cardAutoChooseHandler);
    this.btn_level.on('click', this, this.cardLevelHandler);
  }

  init(card: UserCardDTO | undefined, parent: Node | undefined): void {
    if (!card || !parent) return;
    parent.addChild(this);
    this.initMenuList(card);
  }

  override exitForm(): void {
    // Shows the card's real level again in place of the preview.
    if (this.card_DTO) EventManager.SendEvent(EventName.REFRESH_CARD_OPERATION_LIST, this.card_DTO);
    this.removeSelf();
  }

  protected override clearData(): void {
    super.clearData();
    this.card_DTO = undefined;
    this.showMaterials([]);
    this.showProps('');
  }

  private initMenuList(card: UserCardDTO): void {
    this.card_DTO = card;
    this.checkLevelMax(card);
    this.showProps(card.cardAttribute);
    this.forgetChoices();
    const came = ({ userCardUpgradeMeterialDTOS: rows }: { userCardUpgradeMeterialDTOS: CardMaterialDTO[] }) => {
      CardLevelConfig.initCardUpGradeMetail(rows);
      this.hd_queryUserCardConfigLevel(card);
    };
    NetDao.queryUserCardMeterialInfo({ owner: this, success: came });
  }

  private hd_queryUserCardConfigLevel({ cardOrder }: UserCardDTO): void {
    this.showMaterials(CardLevelConfig.getCardUpGradeMaterialConfig() ?? []);
    const came = ({ showUpgradeRedDot }: { showUpgradeRedDot: boolean }) => UIUtil.showRedPoint(this.btn_level, showUpgradeRedDot);
    NetDao.queryUserCardConfigLevel({ cardOrder }, { owner: this, success: came });
  }

  private get materials(): readonly CardLevelMaterial[] {
    return this.stock.rows;
  }

  private stockChanged(): void {
    this.list_material.refresh();
    this.showButtons();
  }

  private checkLevelMax({ level, cardQuality }: UserCardDTO): void {
    const isFull = level === CardLevelConfig.getCardMaxLevel(cardQuality);
    this.level_box.visible = !isFull;
    this.img_level_success.visible = isFull;
  }

  private showMaterials(rows: readonly CardMaterialDTO[]): void {
    this.stock.rows = rows.map(row => new CardLevelMaterial(row));
    this.list_material.array = [...this.materials];
    this.lbl_custom_num.text = '0';
    this.showButtons();
  }

  private showButtons(): void {
    const hasSome = this.materials.some(({ totalNum }) => totalNum > 0);
    this.btn_auto_choose.alpha = hasSome ? 1 : 0.3;
    this.btn_level.disabled = !hasSome;
  }

  private showProps(cardAttribute: string): void {
    this.props = cardAttribute ? propsOf(cardAttribute) : [];
    this.list_prop.spaceX = this.props.length > 3 ? 0 : 59;
    this.list_prop.array = this.props;
  }

  private drawMaterial(cell: Cell, index: number): void {
    const { id, num, chooseNum, showChoose } = this.materials[index]!;
    cell.img_icon_bg.skin = `commonUI/${frames[index] ?? frames[0]}.png`;
    cell.img_icon.skin = ImageQuery.QueryGoodImg(id);
    cell.lbl_num.text = `${num}`;
    cell.img_choose_bg.visible = showChoose;
    cell.lbl_choose_num.text = `${chooseNum}`;
  }

  private materialTouched({ type, target }: Touch, index: number): void {
    if (type !== 'click') return;
    const cell = this.list_material.getCell(index)!;
    if (cell.img_min.contains(target)) this.minMaterialHandle(index);
    else if (cell.img_icon_bg.contains(target)) this.listMaterialMouseHandle(index);
  }

  private listMaterialMouseHandle(index: number): void {
    const { card_DTO: card } = this;
    const material = this.materials[index];
    if (!card || !material || card.star > CardLevelConfig.getCardMaxStar(card.cardQuality)) return;
    if (material.totalNum <= 0) return GoodTips.Instance.showGoodTips({ type: GoodsType.DEBRISNEW, id: material.id }, null, leaveForCase);
    if (this.isAtLimit(card)) return;
    const end = chooseMaterialToLevelUp(card, this.materials, { material, coins: coinsOwned() });
    this.checkLevMax(card);
    if (end) TipDialog.showTipDialog(end === 'full' ? FULL : '货币不足');
  }

  /** Whether the card takes no more experience. A message tells the reason: a star is missing, or the highest level is reached. */
  private isAtLimit({ level, star, cardQuality }: UserCardDTO): boolean {
    if (level < CardLevelConfig.getCardStarMaxLevel(star)) return false;
    if (level < CardLevelConfig.getCardMaxLevel(cardQuality)) TipDialog.showTipDialogEx('up_grade_star_to_lev_max');
    else TipDialog.showTipDialog(FULL);
    return true;
  }

  private minMaterialHandle(index: number): void {
    const { card_DTO: card } = this;
    const material = this.materials[index]!;
    if (!card) return;
    material.choose(material.chooseNum - 1);
    if (!this.checkLevMax(card)) TipDialog.showTipDialog('货币不足');
    else if (levelAfter(card, expOf(this.materials)).level === CardLevelConfig.getCardStarMaxLevel(card.star))
      TipDialog.showTipDialog(FULL);
  }

  /** Chooses materials in the order of the list until the card is full or the coins are spent. */
  private cardAutoChooseHandler(): void {
    const { card_DTO: card, materials } = this;
    if (!card || this.isAtLimit(card)) return;
    const units = materials.flatMap(material => Array.from({ length: material.totalNum }, () => material));
    units.some(material => chooseMaterialToLevelUp(card, materials, { material, coins: coinsOwned() }));
    this.checkLevMax(card);
  }

  /** Shows what the chosen materials cost and bring. Returns false if the player has too few coins: then the last values stay. */
  private checkLevMax(card: UserCardDTO): boolean {
    this.list_material.refresh();
    const cost = costOf(this.materials);
    if (cost > coinsOwned()) return false;
    const { level, needExp } = levelAfter(card, expOf(this.materials));
    this.lbl_custom_num.text = `${cost}`;
    FormEntityMap.getFormEntity(FormID.CARDHANDLEMAIN)?.previewLevel(level, card.cardQuality, needExp);
    this.previewProp(card.level, level);
    return true;
  }

  private previewProp(now: number, then: number): void {
    const rates = { from: CardLevelConfig.getCardPropRateBuyLevEx(now), to: CardLevelConfig.getCardPropRateBuyLevEx(then) };
    for (const prop of this.props) prop.previewNum = attributeAt(prop.num, rates);
    this.list_prop.refresh();
  }

  private cardLevelHandler(): void {
    const { card_DTO: card } = this;
    if (!card) return;
    if (card.level >= CardLevelConfig.getCardMaxLevel(card.cardQuality))
      return TipDialog.showTipDialog(StringUtil.UtilFormat('enoughLevel', [card.level]));
    const chosen = (goodId: number) => this.materials.find(({ id }) => id === goodId)?.chooseNum ?? 0;
    const debris = { debrisOneNum: chosen(540001), debrisTwoNum: chosen(540002), debrisThreeNum: chosen(540003) };
    const fields = { cardOrder: card.cardOrder, ...debris };
    if (!unanswered('doUserCardUpGradeLevel', fields) && (costOf(this.materials) > coinsOwned() || !coinsOwned())) {
      TipDialog.showTipDialog('升级货币不足！');
      return EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.CATCOIN]);
    }
    this.raise(card, fields);
  }

  /** `isRepeated` marks an earlier call that is only sent for its kept answer. The player has not ordered it again. */
  private raise(card: UserCardDTO, fields: Values<'doUserCardUpGradeLevel'>, isRepeated = false): void {
    const success = (answer: Done<CardLevelUpDTO>): void => {
      const lost = unanswered('doUserCardUpGradeLevel', { cardOrder: card.cardOrder });
      const hasChosen = expOf(this.materials) > 0; // a call without materials is always declined
      if (!answer.result && lost && hasChosen) this.raise(card, lost, true); // an earlier call has used the materials, and its answer was lost
      else if (answer.result && isOlder(answer, card)) {
        if (!isRepeated) this.raise(card, fields); // the kept answer of an earlier call; sent again, the call is a new one
      } else this.hd_doUserCardUpGradeLevel(card, answer);
    };
    NetDao.doUserCardUpGradeLevel(fields, { owner: this, success });
  }

  private hd_doUserCardUpGradeLevel(card: UserCardDTO, answer: Done<CardLevelUpDTO>): void {
    if (!answer.result) {
      if (answer.state === NOT_ENOUGH_COINS) EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.CATCOIN]);
      return;
    }
    const { level, cardAttribute, needExp, newDebris, showUpgradeRedDot } = answer;
    if (level > card.level) {
      CardSuccessLevel.Instance.init(answer, { ...card });
      card.isLock = 1;
    }
    Object.assign(card, { level, cardAttribute, needExp });
    EventManager.SendEvent(EventName.REFRESH_CARD_OPERATION_LIST, card);
    this.showProps(cardAttribute);
    this.updateMaterial(newDebris);
    this.checkLevelMax(card);
    if (this.img_level_success.visible) return;
    this.checkCanUpgrade(card);
    UIUtil.showRedPoint(this.btn_level, showUpgradeRedDot);
  }

  /** Sets how many units of each material are left, as sent by the server. If a number is missing, the chosen units are subtracted. */
  private updateMaterial(newDebris = ''): void {
    const left = newDebris.split(',').map(Number.parseFloat);
    for (const [i, material] of this.materials.entries()) {
      const { totalNum, chooseNum } = material;
      material.setOwned(Number.isNaN(left[i] ?? NaN) ? totalNum - chooseNum : left[i]!);
    }
    this.forgetChoices();
  }

  private forgetChoices(): void {
    for (const material of this.materials) {
      material.choose(0);
      material.showChoose = false;
    }
    this.list_material.refresh();
    this.lbl_custom_num.text = '0';
    this.showButtons();
  }

  /** Requests a limited offer when all of the player's materials together are too few for the next level. */
  private checkCanUpgrade({ needExp }: UserCardDTO): void {
    const exp = this.materials.reduce((sum, { id, totalNum }) => sum + CardLevelConfig.getAddExpBuyMaterialNum(id) * totalNum, 0);
    if (exp < needExp) EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, [GoodsType.DEBRISNEW]);
  }
}

/** Whether the answer is from before the card got its present experience. `needExp` is what the next level still needs. */
const isOlder = (answer: CardLevelUpDTO, { level, needExp }: UserCardDTO): boolean =>
  answer.level < level || (answer.level === level && answer.needExp > needExp);
