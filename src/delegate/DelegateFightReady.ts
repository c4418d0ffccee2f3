import type { CardPropItem } from '../common/cards/CardPropItem';
import { attributeIcon, drawCardFace, drawProps, drawStars } from '../common/cards/drawCard';
import { DelegateJumpHelper } from '../common/DelegateJumpHelper';
import { TabLists } from '../common/layer/TabLists';
import { Help } from '../common/guide/Help';
import { LoadResource } from '../common/LoadResource';
import { CommonParams } from '../core/CommonParams';
import { GameUtil } from '../core/GameUtil';
import { CardQuality } from '../core/ids/CardQuality';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { DesignSize } from '../core/screens/DesignSize';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import type { Done } from '../net/answers/base';
import type { UserCardDTO } from '../net/answers/card';
import type { DelegateExploreResult, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';
import { currentCase } from './currentCase';
import { DelegateFight } from './DelegateFight';
import { explore, lostTeam } from './explore';
import { fitRow } from './fitRow';
import { sortProp, sumsOf } from './TeamRules';
import { delegate_fight_readyUI } from './ui/delegate_fight_readyUI';

type Cell = NonNullable<ReturnType<delegate_fight_readyUI['list_card']['getCell']>>;
type Slot = NonNullable<ReturnType<delegate_fight_readyUI['list_add']['getCell']>>;
type Needed = NonNullable<ReturnType<delegate_fight_readyUI['list_prop_recommend']['getCell']>>;

/** A place in the team. */
interface CardSlotDTO {
  isLock: boolean;
  card?: UserCardDTO | undefined;
}

const SLOTS = 5;
const folder = 'chuyouNew/heroFoster/newDelegate';
const ATLASES = { commissions: 'res/ani/chuyouNew/heroFoster/newDelegate.atlas', stars: 'res/ani/chuyouNew/heroFoster/delegate.atlas' };

const levelOf = ({ level }: UserCardDTO): string => `${StringUtil.UtilText('level_text').trim()}${level}`;

/** What the player owns of the currency that a step costs. */
function fundsFor({ costList: [price] }: DelegateTaskDetailDTO): number {
  return price ? GameUtil.getCapitalNum(price.type) : 0;
}

/** Choosing the team for a step of a case or a fight of the main story. The server scores the team. */
export class DelegateFightReady extends delegate_fight_readyUI {
  static get Instance(): DelegateFightReady {
    return (DelegateFightReady.mInstance ??= new DelegateFightReady());
  }
  private static mInstance?: DelegateFightReady;

  private delegate_dto: DelegateTaskDetailDTO | undefined = undefined;
  /** The player's cards by tab: all, and those of each hero. */
  private readonly m_cardData = new TabLists<UserCardDTO>(this.tab_sift, {
    fetch: (personId, came, fail) => {
      const success = (cards: UserCardDTO[]) => {
        if (!personId) this.gatherLostTeam(cards);
        came(sortProp(cards, this.delegate_dto!.recommendAble));
      };
      NetDao.queryUserDelegateCard({ personId }, { owner: this, success, fail });
    },
    show: cards => this.showCards(cards),
  });
  private slots: CardSlotDTO[] = [];
  /** The team's values of the attributes that count. */
  private sums: CardPropItem[] = [];
  /** What the player could pay with when she sent a team. The amount changes when that team fights. */
  private fundsBefore = 0;

  constructor() {
    super('DelegateFightReady');
    this.on('resize', this, this.fitTray);
    this.btn_start.on('click', this, this.startDelegate);
    this.tab_sift.selectHandler = index => this.cardTypeSelectHandler(index);
    this.list_card.renderHandler = (cell, index) => this.listCardRenderHandler(cell, this.cards[index]!);
    this.list_card.clickHandler = index => this.listCardClickHandler(this.cards[index]!);
    this.list_add.renderHandler = (cell, index) => listAddRenderHandler(cell, this.slots[index]!);
    this.list_prop_recommend.renderHandler = (cell, index) => listPropRecommendHandle(cell, this.sums[index]!);
    this.list_add.clickHandler = index => this.listAddClickHandler(index);
  }

  override get files() {
    return [...super.files, 'cards/frame_1.png', attributeIcon(1), ImageQuery.QueryCardQualityImg(CardQuality.N)];
  }

  /** Fits the tray to the stage, also behind a cut-out of the screen. */
  private fitTray(): void {
    this.box_team.scale = this.width / DesignSize.designWidth;
    this.img_tray.scaleX = stage.reach / this.width;
  }

  init(step: DelegateTaskDetailDTO | undefined): void {
    if (!step) return;
    this.delegate_dto = step;
    this.enter();
    this.initMenuList(step);
    Help.Instance.nextStep(HelpID.plot_fight); // the tutorial has led here
  }

  protected override btnBackHandle(): void {
    this.closeLayer();
  }

  protected override clearData(): void {
    super.clearData();
    this.delegate_dto = undefined;
    this.m_cardData.forget();
    this.slots = [];
    this.list_card.array = this.list_add.array = this.list_prop_recommend.array = [];
    this.no_data.text = '';
    this.tab_sift.selectedIndex = -1;
    loader.clearTextureRes(ATLASES.stars);
  }

  private initMenuList({ personId, personAddRate, cardMaxCount }: DelegateTaskDetailDTO): void {
    this.persion.text = personId ? StringUtil.UtilText(`name_${personId}`) : '不限';
    this.probility.text = `${personAddRate}%`;
    this.slots = Array.from({ length: SLOTS }, (_, i) => ({ isLock: i >= cardMaxCount }));
    this.list_add.array = this.slots;
    this.refreshChooseCardProp();
    this.tab_sift.selectedIndex = 0;
  }

  private closeLayer(): void {
    if (this.delegate_dto?.plotId) loader.clearTextureRes(ATLASES.commissions);
    this.removeSelf();
  }

  /** The visible cards. Those of the previous tab stay until the new ones are loaded. */
  private get cards(): readonly UserCardDTO[] {
    return (this.list_card.array ?? []) as UserCardDTO[];
  }

  private get team(): UserCardDTO[] {
    return this.slots.flatMap(({ card }) => card ?? []);
  }

  private cardTypeSelectHandler(index: number): void {
    if (index >= 0) this.m_cardData.choose();
  }

  private showCards(cards: readonly UserCardDTO[]): void {
    this.list_card.array = [...cards];
    this.list_card.scrollTo(0);
    this.img_nothing.visible = !cards.length;
    this.no_data.text = cards.length ? '' : StringUtil.UtilText('delegate_noData_tip');
  }

  private listCardRenderHandler(cell: Cell, card: UserCardDTO): void {
    drawCardFace(cell, card);
    cell.img_quality.skin = ImageQuery.QueryCardQualityImg(card.cardQuality);
    drawProps(cell.list_prop, card);
    drawStars(cell.img_star, card.star);
    cell.card_level.text = levelOf(card);
    cell.grow.visible = this.slotOf(card) >= 0;
  }

  private slotOf({ cardOrder }: UserCardDTO): number {
    return this.slots.findIndex(({ card }) => card?.cardOrder === cardOrder);
  }

  private listCardClickHandler(card: UserCardDTO): void {
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would take the card out of the team again
    Help.Instance.nextStep(HelpID.plot_fight);
    const at = this.slotOf(card);
    if (at >= 0) return this.fill(at, undefined);
    const free = this.slots.findIndex(slot => !slot.isLock && !slot.card);
    if (free < 0) return TipDialog.showTipDialog('卡槽放满了！');
    this.fill(free, card);
  }

  private listAddClickHandler(index: number): void {
    if (!this.slots[index]!.isLock) return this.fill(index, undefined);
    const levels = currentCase.slotLevels;
    if (levels.length === SLOTS) TipDialog.showTipDialog(StringUtil.UtilFormat('new_delegate_caowei_unlock', [levels[index]!]));
  }

  /** Puts the team whose result was lost into its places again. */
  private gatherLostTeam(cards: readonly UserCardDTO[]): void {
    const byOrder = new Map(cards.map(card => [card.cardOrder, card]));
    for (const [place, order] of lostTeam(this.delegate_dto!).entries()) this.fill(place, byOrder.get(order));
  }

  private fill(index: number, card: UserCardDTO | undefined): void {
    this.slots[index]!.card = card;
    this.list_add.refresh();
    this.list_card.refresh();
    this.refreshChooseCardProp();
  }

  private refreshChooseCardProp(): void {
    this.sums = sumsOf(this.team, this.delegate_dto!);
    fitRow(this.list_prop_recommend, { cells: this.sums.length, cell: 184, room: 560 });
    this.list_prop_recommend.array = this.sums;
  }

  private startDelegate(): void {
    const { delegate_dto: step, team } = this;
    if (!step) return;
    if (!team.length) return TipDialog.showTipDialog(StringUtil.UtilFormat('addCard', ['1']));
    if (CommonParams.helpId === HelpID.plot_fight) Help.Instance.hide();
    const cardOrders = team.map(({ cardOrder }) => cardOrder).join(',');
    const lost = lostTeam(step).join(',');
    if (lost && lost !== cardOrders) return this.replaceLostTeam(step, { lost, cardOrders });
    if (!lost) this.fundsBefore = fundsFor(step);
    this.send(step, cardOrders);
  }

  /** Sends another team than the one whose result was lost, unless that team has fought: the new one would be paid for once more. */
  private replaceLostTeam(step: DelegateTaskDetailDTO, { lost, cardOrders }: { lost: string; cardOrders: string }): void {
    const success = () => this.send(step, fundsFor(step) === this.fundsBefore ? cardOrders : lost);
    UserDataReload.reloadPowerNum({ owner: this, success });
  }

  private send(step: DelegateTaskDetailDTO, cardOrders: string): void {
    explore(step, { cardOrders }, answer => this.scored(step, answer));
  }

  /** Opens the fight when its pictures are loaded, or without them. */
  private scored(step: DelegateTaskDetailDTO, answer: Done<DelegateExploreResult>): void {
    if (!answer.result) return;
    const open = () => this.openFight(step, answer);
    const faces = answer.cardStateList.map(({ cardId }) => ImageQuery.QueryCardItemImg(cardId));
    const files = [...DelegateFight.Instance.files, ...DelegateJumpHelper.getFightRes(), ...faces];
    LoadResource.Instance.init(files, '', open, DelegateFight.Instance.name, open);
  }

  private openFight({ plotId = '' }: DelegateTaskDetailDTO, result: DelegateExploreResult): void {
    this.removeSelf();
    openForm(FormID.DELEGATEFIGHT, { ...result, plotId });
  }
}

function listPropRecommendHandle({ img_prop, lbl_prop_num, lbl_prop_add_num }: Needed, { id, num, addPropNum }: CardPropItem): void {
  img_prop.skin = attributeIcon(id);
  lbl_prop_num.text = `${num}`;
  lbl_prop_add_num.text = addPropNum ? `+${addPropNum}` : '';
  lbl_prop_add_num.x = lbl_prop_num.x + lbl_prop_num.textWidth + 6;
}

function listAddRenderHandler(cell: Slot, { isLock, card }: CardSlotDTO): void {
  cell.add_card.skin = `${folder}/add_${isLock ? 'unlock' : 'card'}.png`;
  cell.face.visible = Boolean(card);
  cell.star.children.forEach((star, i) => (star.visible = i < (card?.star ?? 0)));
  cell.card_level.text = card ? levelOf(card) : '';
  if (!card) return;
  drawCardFace(cell, card);
  cell.star.x = 60 - 10 * card.star;
}
