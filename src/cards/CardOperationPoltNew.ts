import { CardType } from '../common/cards/CardType';
import { loadRecording } from '../common/loadRecording';
import { FormID } from '../core/ids/FormID';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { Node } from '../engine/Node';
import type { CardStoryRecordDTO, UserCardDTO } from '../net/answers/card';
import { NetDao } from '../net/NetDao';
import { CardOperationVoice } from './CardOperationVoice';
import { cardOperationPoltUI } from './ui/cardOperationPoltUI';

type Row = NonNullable<ReturnType<cardOperationPoltUI['list_polt']['getCell']>>;

/** Height of a story's row with the gap below. */
const ROW = 84;

/** The panel with a card's stories. Each star unlocks one. */
export class CardOperationPoltNew extends cardOperationPoltUI {
  static get Instance(): CardOperationPoltNew {
    return (this.mInstance ??= new CardOperationPoltNew());
  }
  private static mInstance?: CardOperationPoltNew;

  private card: UserCardDTO | undefined = undefined;
  private stories: CardStoryRecordDTO[] = [];

  constructor() {
    super('CardOperationPoltNew');
    this.list_polt.renderHandler = (row, index) => drawStory(row, index, this.stories[index]!);
    this.list_polt.clickHandler = index => this.mouseClickHandler(index);
  }

  /** Opens the panel for a card. Without one, as after the end of a story, the panel stays as it is. */
  init(card?: UserCardDTO, parent?: Node): void {
    if (!card || !parent) return;
    parent.addChild(this);
    this.card = card;
    this.show([]);
    const success = (stories: CardStoryRecordDTO[]) => {
      if (!stories.length) return;
      this.show(stories);
      updateRedDot(card, stories);
      FormEffect.showListItemEnter(this.list_polt);
    };
    NetDao.hd_queryCardStoryRecord({ cardOrder: card.cardOrder }, { owner: this, about: () => this.card, success });
    FormEffect.enterForm(this.main);
  }

  override exitForm(): void {
    FormEffect.exitForm(this.main, () => this.removeSelf());
    this.main.alpha = 0; // hides the panel at once, since the next one is already open in its place
  }

  protected override clearData(): void {
    super.clearData();
    this.card = undefined;
    this.show([]);
  }

  private show(stories: CardStoryRecordDTO[]): void {
    this.stories = stories;
    this.list_polt.array = stories;
    this.list_polt.visible = stories.length > 0;
    this.list_polt.y = 448 - (ROW * stories.length) / 2; // vertically centred on the sheet
  }

  private mouseClickHandler(index: number): void {
    const { card } = this;
    const story = this.stories[index]!;
    if (!story.isUnlocked) return TipDialog.showTipDialogEx('CardOperationPolt_no_lock');
    if (!card) return;
    const done = () => {
      story.isRead = 1;
      updateRedDot(card, this.stories);
      this.list_polt.refresh();
      play(card, index + 1);
    };
    NetDao.hd_readCardStory({ cardOrder: card.cardOrder, plotId: story.plotId }, { owner: this, about: () => this.card, done });
  }
}

/** Sets the red dot of the card in the list of cards: for stories that are unlocked and unread. */
function updateRedDot(card: UserCardDTO, stories: readonly CardStoryRecordDTO[]): void {
  card.showRedDot = stories.some(({ isUnlocked, isRead }) => isUnlocked && !isRead);
}

function drawStory(row: Row, index: number, { isUnlocked, isRead }: CardStoryRecordDTO): void {
  row.polt_text.text = StringUtil.UtilText(`card_polt_${index}`);
  row.polt_text.color = isUnlocked ? '#32314a' : '#bcbccc';
  for (const [i, star] of row.img_star.children.entries()) star.visible = i <= index;
  row.btn_polt.visible = isUnlocked;
  row.btn_lock.visible = !isUnlocked;
  row.img_red_dot.visible = isUnlocked && !isRead;
}

/** Plays a story of a card: voice cards in `CardOperationVoice`, others like the main story. */
function play(card: UserCardDTO, number: number): void {
  if (card.cardType === CardType.type_voice) {
    const player = CardOperationVoice.Instance;
    const files = player.filesFor(card, number);
    return loadRecording({ files, text: StringUtil.UtilText('kapaiyuyin'), group: player.group }, () => player.init(card, number));
  }
  openForm(FormID.LOAD_CARD_DRAMA, `card_${card.cardId}_${number}`, 1, () => openForm(FormID.CARDOPERATIONPOLT));
}
