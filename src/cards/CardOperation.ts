import { CardType, storyTypes } from '../common/cards/CardType';
import { attributeIcon, drawCardFace, drawProps, drawStars } from '../common/cards/drawCard';
import { TabLists } from '../common/layer/TabLists';
import { Help } from '../common/guide/Help';
import { CommonParams } from '../core/CommonParams';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { CardQuality } from '../core/ids/CardQuality';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { restoreMusic } from '../core/sound/ownMusic';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { FrameAnimation } from '../engine/FrameAnimation';
import { loader } from '../engine/Loader';
import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { UserCardDTO } from '../net/answers/card';
import { NetDao } from '../net/NetDao';
import { CardSort } from './sortCards';
import { fitColumns } from './fitColumns';
import { cardOperationUI } from './ui/cardOperationUI';

type Cell = NonNullable<ReturnType<cardOperationUI['list_card']['getCell']>>;

const folder = 'chuyouNew/heroFoster/cardOperation';
const heroes = [1, 2, 3, 4];
/** Guides that lead to a card. */
const guides: readonly number[] = [HelpID.new_weituo, HelpID.card_star];
/** Longest wait for the large picture of a card, in milliseconds. */
const PATIENCE = 5000;

/** The filters of the tabs: all cards, voice cards, story cards. */
const kinds: readonly ((cards: UserCardDTO[]) => UserCardDTO[])[] = [
  cards => cards,
  cards => cards.filter(({ cardType }) => cardType === CardType.type_voice),
  cards => storyTypes.flatMap(type => cards.filter(({ cardType }) => cardType === type)),
];

/** The player's oath cards, a list for each hero. A tap opens a card above the list. */
export class CardOperation extends cardOperationUI {
  static readonly type_polt = CardType.type_polt;
  static readonly type_voice = CardType.type_voice;
  static readonly type_dy_polt = CardType.type_dy_polt;
  static readonly type_sare = CardType.type_sare;

  static get Instance(): CardOperation {
    return (CardOperation.mInstance ??= new CardOperation());
  }
  private static mInstance?: CardOperation;

  /** An argument of `init` that is only passed on to `CardHandleMain`. */
  private no_show_mainRoom = false;
  /** The cards of each hero. */
  private readonly cards = new TabLists<UserCardDTO>(this.sift, {
    fetch: (tab, success, fail) => NetDao.queryUserCardNew({ personId: heroes[tab]! }, { owner: this, success, fail }),
    show: cards => this.showCards(cards),
  });
  private rows: UserCardDTO[] = [];
  /** Index of the card opened last; -1 for none. */
  private m_index = -1;
  /** Whether the player has bought cards since the lists were loaded. */
  private hasNewCards = false;
  /** The card whose large picture is loading. */
  private loadingCard: UserCardDTO | undefined = undefined;
  private readonly order = new CardSort({ cardQuality: this.btn_quality, level: this.btn_lev });

  constructor() {
    super('CardOperation');
    this.sift.faint = '#cbc5ee'; // bright enough to be read on the last tab, behind which the background shows clouds
    this.listen(EventName.REFRESH_CARD_OPERATION_LIST, this.cardChanged);
    this.listen(EventName.GIFT_BUY_SUCCESS_EX, goods => (this.hasNewCards ||= goods.some(({ type }) => type === GoodsType.CARD)));
    this.list_card.renderHandler = (cell, index) => this.drawCard(cell, this.rows[index]!);
    this.list_card.on('resize', this.list_card, () => fitColumns(this.list_card, 264));
    this.list_card.mouseHandler = (touch, index) => this.cardTouched(touch, index);
    this.btn_quality.on('click', this, this.sortBy, 'cardQuality');
    this.btn_lev.on('click', this, this.sortBy, 'level');
    this.btn_break.on('click', this, () => openForm(FormID.CARDOPERATIONBREAK, this.sift.selectedIndex));
    this.tab.selectHandler = () => this.parent && this.cards.choose(); // the tab is also reset after the screen has closed
    this.sift.selectHandler = () => this.cards.choose();
  }

  override get files() {
    return [...super.files, 'cards/frame_1.png', attributeIcon(1), ImageQuery.QueryCardQualityImg(CardQuality.N)];
  }

  init(no_show_mainRoom = false): void {
    this.no_show_mainRoom = no_show_mainRoom;
    this.showParts();
    if (this.displayed) return this.cards.choose();
    stage.addChild(this);
    this.prompt_text.text = StringUtil.UtilText('CardOperation_prompt_text');
    const hero = heroes.includes(CommonParams.nMainPersonId) ? CommonParams.nMainPersonId : 1;
    this.sift.init(heroes.map(id => ({ info: `person_name_${id}`, isChoose: id === hero, isRed: false })));
    this.order.updateSiftArrow();
    this.cards.choose();
    for (const guide of [...guides, HelpID.draw_card_ex]) Help.Instance.nextStep(guide);
  }

  override exitForm(): void {
    this.loadingCard = undefined;
    FormEffect.fadeOut(this.main, 200, () => this.removeSelf());
    restoreMusic(); // after a voice card the music of the meetings plays
  }

  /** Sorts the list again when the player comes back from a card, whose level may have changed, or loads it if she has bought others. */
  refreshSortHandler(): void {
    if (!this.rows.length) return;
    if (this.hasNewCards) {
      this.hasNewCards = false;
      this.cards.forget();
      return this.cards.choose();
    }
    this.order.sortCardArray(this.rows);
    this.list_card.refresh();
  }

  /** Removes a card that has been broken down. */
  updateCardData(cardOrder: number): void {
    for (const cards of new Set([...this.cards.all, this.rows])) {
      const index = cards.findIndex(card => card.cardOrder === cardOrder);
      if (index >= 0) cards.splice(index, 1);
    }
    this.show(this.rows);
  }

  protected override btnBackHandle(): void {
    this.exitForm();
    for (const guide of guides) Help.Instance.nextStep(guide);
  }

  protected override clearData(): void {
    super.clearData();
    for (const { ani_card } of this.list_card.cells) ani_card.clear();
    this.m_index = -1;
    this.loadingCard = undefined;
    this.hasNewCards = false;
    this.cards.forget();
    this.show([]);
    this.img_nothing.visible = this.prompt_text.visible = false;
    this.tab.selectedIndex = 0;
  }

  private showParts(): void {
    const { btn_break, sift, main } = this;
    btn_break.alpha = btn_break.scale = sift.alpha = 0;
    Tween.to(btn_break, { alpha: 1, scale: 1 }, 500, { ease: 'backOut', delay: 100, replace: true });
    Tween.to(sift, { alpha: 1 }, 200, { ease: 'backOut', delay: 200, replace: true });
    FormEffect.enterForm(main);
  }

  private showCards(cards: UserCardDTO[]): void {
    cards.sort((a, b) => a.cardId - b.cardId);
    this.order.sortCardArray(cards);
    this.list_card.scrollBar.value = 0;
    this.show(kinds[this.tab.selectedIndex]!(cards));
    FormEffect.showListItemEnter(this.list_card);
    if (!cards.length && Help.Instance.displayed && guides.includes(CommonParams.helpId)) this.leadToCards();
  }

  /** Shows the next hero, as a guide would point at an empty place. It ends when the player has no cards at all. */
  private leadToCards(): void {
    const { cards, sift } = this;
    if ([...cards.all].length === heroes.length) Help.Instance.endHelp();
    else sift.selectedIndex = (sift.selectedIndex + 1) % heroes.length;
  }

  private show(cards: UserCardDTO[]): void {
    this.rows = cards;
    this.list_card.array = cards;
    this.img_nothing.visible = this.prompt_text.visible = !cards.length;
  }

  private sortBy(key: 'cardQuality' | 'level'): void {
    this.order.toggle(key);
    this.cards.choose();
  }

  private drawCard(cell: Cell, card: UserCardDTO): void {
    const { cardId, cardQuality, level, star, isLock, showRedDot, showRedDot_end } = card;
    drawCardFace(cell, card);
    cell.img_card_quality.skin = ImageQuery.QueryCardQualityImg(cardQuality);
    cell.card_level.text = `${StringUtil.UtilText('level_text')}${level}`;
    cell.lbl_card_name.text = StringUtil.QuyeryCardName(cardId);
    cell.img_lock.skin = `${folder}/${isLock ? 'img_lock' : 'img_unlock'}.png`;
    cell.img_dot.visible = Boolean(showRedDot || showRedDot_end);
    drawProps(cell.list_prop, card);
    drawStars(cell.img_star, star);
    drawShimmer(cell.ani_card, cardQuality);
  }

  /** Opens the tapped card. Taps on its lock are ignored: the player locks and unlocks cards in `CardHandleMain`. */
  private cardTouched({ type, target }: Touch, index: number): void {
    if (type === 'click' && target.name !== 'img_lock') this.openCard(index);
  }

  /** Opens a card once its large picture is loaded. A tap on another card meanwhile opens that one instead. */
  private openCard(index: number): void {
    const card = this.rows[index];
    this.m_index = index;
    if (!card || this.loadingCard === card) return;
    this.loadingCard = card;
    const picture = ImageQuery.QuerySBigCardImg(card.cardId);
    const group = 'CardHandleMain'; // the screen that shows the picture also releases it
    const done = () => {
      if (this.loadingCard !== card) return loader.clearRes(picture, group);
      this.loadingCard = undefined;
      openForm(FormID.CARDHANDLEMAIN, this.rows, this.rows.indexOf(card), this.no_show_mainRoom);
    };
    loader.load(picture, { group, done, patience: PATIENCE });
  }

  private cardChanged(changed: object): void {
    if (!this.rows[this.m_index]) return;
    const card = changed as UserCardDTO;
    const rowOf = (cards: readonly UserCardDTO[]) => cards.findIndex(({ cardOrder }) => cardOrder === card.cardOrder);
    for (const cards of this.cards.all) {
      const row = rowOf(cards);
      if (row >= 0) cards[row] = card;
    }
    this.list_card.changeItem(rowOf(this.rows), card);
  }
}

/** Plays an animated light around SSR cards. */
function drawShimmer(light: FrameAnimation, quality: number): void {
  light.clear();
  light.visible = quality >= CardQuality.SSR;
  if (light.visible) light.loadImages(FrameAnimUtil.getDC_CardAni()).play();
}
