import { drawCardFace } from '../common/cards/drawCard';
import { CardQuality } from '../core/ids/CardQuality';
import { TipDialog } from '../core/tips/TipDialog';
import type { Cell } from '../engine/view';
import type { cardChoice } from './ui/parts/cardChoice';

interface Choosable {
  cardID: number;
}

/** Lets the player choose one of several cards. All have the frame of an SSR card. `Card` may have more fields than the id. */
export class CardChoice<Card extends Choosable> {
  private cards: readonly Card[] = [];
  private checked: Card | undefined = undefined;

  constructor(private readonly list: Cell<typeof cardChoice>) {
    list.renderHandler = (cell, index) => {
      const card = this.cards[index]!;
      drawCardFace(cell, { cardId: card.cardID, cardQuality: CardQuality.SSR });
      cell.img_kuang.visible = card === this.checked;
    };
    list.clickHandler = index => {
      this.checked = this.cards[index];
      list.refresh();
    };
  }

  show(cards: readonly Card[]): void {
    this.cards = cards;
    this.checked = undefined;
    this.list.width = 240 * cards.length;
    this.list.array = [...cards];
  }

  /** Returns the chosen card, or the only one. Without a choice, a message asks the player for one. */
  take(): Card | undefined {
    const card = this.cards.length === 1 ? this.cards[0] : this.checked;
    if (!card) TipDialog.showTipDialogEx('continuousLogin_tip');
    return card;
  }
}
