import { AlertRule } from '../common/AlertRule';
import { Capital } from '../common/spending/Capital';
import { drawStars } from '../common/cards/drawCard';
import { TabLists } from '../common/layer/TabLists';
import { ShowReward } from '../common/rewards/ShowReward';
import { CardQuality } from '../core/ids/CardQuality';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { PieceCardDTO } from '../net/answers/card';
import { hasGivenUp, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { CardSort } from './sortCards';
import { fitColumns } from './fitColumns';
import { cardOperationBreakNewUI } from './ui/cardOperationBreakNewUI';

type Cell = NonNullable<ReturnType<cardOperationBreakNewUI['list_break']['getCell']>>;

interface BreakCard extends PieceCardDTO {
  checked?: boolean;
  /** Whether the breaking animation plays when the card is drawn next. */
  breaks?: boolean;
}

const rain = Array.from({ length: 24 }, (_, n) => `res/anim/rainStar/star_${n}.png`);
const folder = 'chuyouNew/heroFoster/cardOperation';
/** Duration of the breaking animation, in milliseconds. */
const EFFECT = 1540;

const isRare = ({ cardQuality }: BreakCard): boolean => cardQuality >= CardQuality.SSR;
const tatterOf = (cards: readonly BreakCard[]): number => cards.reduce((sum, { pieceTatterCount }) => sum + pieceTatterCount, 0);
/** Moves locked cards to the end. The others keep their order. */
const lockedLast = (cards: BreakCard[]): BreakCard[] => cards.sort((a, b) => a.isLock - b.isLock);

/** Breaking down surplus oath cards into spirit shards, with which the player gets other cards. */
export class CardOperationBreakNew extends cardOperationBreakNewUI {
  static get Instance(): CardOperationBreakNew {
    return (CardOperationBreakNew.mInstance ??= new CardOperationBreakNew());
  }
  private static mInstance?: CardOperationBreakNew;

  /** The cards by tab, with the player's choice in each tab. */
  private readonly m_mapCard = new TabLists<BreakCard>(this.sift, {
    fetch: (personId, came, fail) => {
      this.list_break.array = []; // the cards of the previous hero must not be chosen while the new ones load
      const success = (cards: BreakCard[]) => came(cards.sort((a, b) => a.level - b.level));
      NetDao.queryUserPieceCard({ personId }, { owner: this, success, fail });
    },
    show: () => this.showCards(),
  });
  private readonly order = new CardSort({ cardQuality: this.btn_quality, level: this.btn_lev });

  constructor() {
    super('CardOperationBreakNew');
    this.sift.faint = '#cbc5ee'; // bright enough to be read on the last tab, behind which the background shows clouds
    this.list_break.renderHandler = (cell, index) => this.drawCard(cell, this.cards[index]!);
    this.list_break.on('resize', this.list_break, () => fitColumns(this.list_break, 190));
    this.list_break.clickHandler = index => this.mouseClickHandler(this.cards[index]!);
    this.sift.selectHandler = () => this.initMenuList();
    this.btn_quality.on('click', this, this.sortBy, 'cardQuality');
    this.btn_lev.on('click', this, this.sortBy, 'level');
    this.btn_auto_choose.on('click', this, this.btnAtuoChooseHandle);
    this.btn_break.on('click', this, this.breakClickHandler);
  }

  override get files() {
    return [...super.files, `${folder}/img_lock.png`, ImageQuery.QueryCardQualityImg(CardQuality.N)];
  }

  /** `hero`: index of the selected tab in `CardOperation`. */
  init(hero: number): void {
    stage.addChild(this);
    FormEffect.halt(this.main);
    this.main.alpha = 1;
    new Capital().showCapital([GoodsType.TATTER], this);
    this.btn_break.label = StringUtil.UtilText('btn_break');
    this.load(rain, { packed: true, ahead: true });
    this.sift.init([0, 1, 2, 3, 4].map(id => ({ info: `person_name_${id}`, isChoose: id === hero + 1, isRed: false })));
    this.initMenuList();
  }

  protected override btnRuleClickHandle(): void {
    AlertRule.showBox(StringUtil.UtilText('cardAscRule'));
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.main.mouseEnabled = undefined;
    this.m_mapCard.forget();
    this.list_break.array = [];
    this.breakMoneyHandler();
  }

  private get cards(): BreakCard[] {
    return this.m_mapCard.rows;
  }
  private get chosen(): BreakCard[] {
    return this.cards.filter(({ checked }) => checked);
  }

  private initMenuList(): void {
    this.order.updateSiftArrow();
    this.breakMoneyHandler();
    this.m_mapCard.choose();
  }

  private showCards(): void {
    this.list_break.array = lockedLast(this.cards);
    this.list_break.scrollBar.value = 0;
    FormEffect.showListItemEnter(this.list_break);
    this.breakMoneyHandler();
  }

  private sortBy(key: 'cardQuality' | 'level'): void {
    this.order.toggle(key);
    const { cards } = this;
    cards.sort((a, b) => a.cardId - b.cardId);
    this.order.sortCardArray(cards);
    lockedLast(cards);
    this.list_break.refresh();
  }

  private drawCard(cell: Cell, card: BreakCard): void {
    const { cardId, cardQuality, level, star, isLock, checked = false, breaks } = card;
    cell.img_card.skin = ImageQuery.QueryCardItemImg(cardId);
    cell.img_frame.skin = `${folder}/break_frame_${cardQuality}.png`;
    cell.img_card_quality.skin = ImageQuery.QueryCardQualityImg(cardQuality);
    cell.card_level.text = `Lv.${level}`;
    cell.img_lock.skin = isLock ? `${folder}/img_lock.png` : '';
    cell.grow.visible = cell.img_tick.visible = checked;
    drawStars(cell.img_star, star);
    cell.anim_break.clear();
    Tween.clearAll(cell.box_face);
    cell.box_face.alpha = 1;
    if (!breaks) return;
    card.breaks = false;
    Tween.to(cell.box_face, { alpha: 0 }, 500);
    cell.anim_break.loadImages(rain).play(0, false);
    cell.anim_break.once('complete', cell.anim_break, cell.anim_break.clear);
  }

  private mouseClickHandler(card: BreakCard): void {
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would take the card back
    if (card.isLock) return AskBox.Instance.showBox(StringUtil.UtilText('card_break_lock'));
    const choose = () => {
      card.checked = !card.checked;
      this.breakMoneyHandler();
      this.list_break.refresh();
    };
    if (isRare(card) && !card.checked) AskBox.Instance.showBox(StringUtil.UtilText('card_break_high_quailty'), choose);
    else choose();
  }

  private btnAtuoChooseHandle(): void {
    for (const card of this.cards) card.checked = !card.isLock;
    this.list_break.refresh();
    this.breakMoneyHandler();
  }

  private breakMoneyHandler(): void {
    const { chosen } = this;
    this.lbl_chocked_num.text = `${chosen.length}`;
    this.num_sl.text = `${tatterOf(chosen)}`;
  }

  private breakClickHandler(): void {
    const { chosen } = this;
    if (!chosen.length) return TipDialog.showTipDialogEx('chooseCardNeed');
    const question = StringUtil.UtilText(chosen.some(isRare) ? 'confirmBreak_star' : 'confirmBreak');
    AskBox.Instance.showBox(question, () => this.breakCards(chosen));
  }

  /** Breaks down the chosen cards. Taps have no effect until the animation ends or the server refuses. */
  private breakCards(chosen: readonly BreakCard[]): void {
    const answered = (isDone: boolean) => {
      if (isDone) return this.playBreakEffect(chosen);
      TipDialog.showTipDialogEx('breakFail');
      this.reloadCards();
    };
    // A player who has given up waiting for the answer is not made to wait for the list of cards.
    const failed = (why: Failure) => (hasGivenUp(why) ? this.release() : this.reloadCards());
    this.main.mouseEnabled = false;
    NetDao.hd_doPieceUserCard(
      { cardOrders: chosen.map(({ cardOrder }) => cardOrder).join(',') },
      { owner: this, success: answered, fail: failed },
    );
  }

  /**
   * Loads the cards again after a failure, because the server may have broken them down although its answer was lost. The animation plays
   * for the cards that are gone. The others stay in the list, and chosen.
   */
  private reloadCards(): void {
    const came = (owned: PieceCardDTO[]) => {
      const fresh = new Map(owned.map(card => [card.cardOrder, card]));
      const gone = this.cards.filter(({ cardOrder }) => !fresh.has(cardOrder));
      for (const card of this.cards) {
        Object.assign(card, fresh.get(card.cardOrder));
        card.checked &&= !card.isLock;
      }
      if (gone.length) return this.playBreakEffect(gone);
      this.list_break.refresh();
      this.breakMoneyHandler();
      this.release();
    };
    const personId = this.sift.selectedIndex;
    NetDao.queryUserPieceCard({ personId }, { owner: this, success: came, fail: this.release });
  }

  private release(): void {
    this.main.mouseEnabled = undefined;
  }

  private playBreakEffect(broken: readonly BreakCard[]): void {
    for (const card of broken) card.breaks = true;
    this.list_break.refresh();
    clock.once(EFFECT, this, this.breakSuccessHandle, broken);
  }

  private breakSuccessHandle(broken: readonly BreakCard[]): void {
    const num = tatterOf(broken);
    const orders = new Set(broken.map(({ cardOrder }) => cardOrder));
    const list = FormEntityMap.getFormEntity(FormID.CARDOPERATION);
    for (const cardOrder of orders) list?.updateCardData(cardOrder);
    // A card is listed on the tab of its hero and on the tab of all cards.
    for (const cards of this.m_mapCard.all)
      for (let i = cards.length - 1; i >= 0; i--) if (orders.has(cards[i]!.cardOrder)) cards.splice(i, 1);
    this.list_break.array = this.cards;
    ShowReward.Instance.init([{ type: GoodsType.TATTER, id: 110001, num }]);
    this.breakMoneyHandler();
    this.release();
  }
}
