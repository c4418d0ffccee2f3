import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { PhoneMessageDTO } from '../net/answers/accompany';
import { INK } from './ui/parts/app';
import type { message_newUI } from './ui/message_newUI';

/** Distance of the reply panel from the lower edge: when a thread opens, and when the player has closed the panel. */
const AT_FIRST = -195;
const CLOSED = -190;
/** Distance of the thread from the lower edge while the reply panel is closed, and while it is open. */
const THREAD_BOTTOM = 120;
const THREAD_ABOVE_PANEL = 320;
const SLIDE = 100;

const HINT = '#8481ad';

/**
 * The replies that the player can choose from, in a panel at the lower edge. A tap on its first line opens the panel, and later sends the
 * chosen reply.
 */
export class Replies {
  private choices: readonly PhoneMessageDTO[] = [];
  private picked: PhoneMessageDTO | undefined = undefined;
  private isOpen = false;

  constructor(
    private readonly view: message_newUI,
    private readonly send: (choice: PhoneMessageDTO) => void,
  ) {
    view.btn_reply.on('click', this, this.replyClick);
    for (const [i, { button }] of this.rows.entries()) button.on('click', this, () => this.clickSelection(i));
  }

  /** Resets the panel when a thread opens. */
  reset(): void {
    this.clear();
    Tween.clearAll(this.view.bottom_reply);
    Tween.clearAll(this.view.panel_list);
    this.view.bottom_reply.bottom = AT_FIRST;
    this.view.panel_list.bottom = THREAD_BOTTOM;
    for (const { button } of this.rows) button.visible = false;
  }

  /** Removes the replies until the hero has written again. */
  clear(): void {
    this.choices = [];
    this.picked = undefined;
    this.write('');
    if (this.isOpen) this.slide(false);
  }

  offer(choices: readonly PhoneMessageDTO[]): void {
    this.choices = choices;
    this.write('点击回复');
    for (const [i, { button, text }] of this.rows.entries()) {
      button.visible = i < choices.length;
      text.text = choices[i]?.answerMsg ?? '';
    }
  }

  private get rows() {
    const { img_reply_1, txt_answer_1, img_reply_2, txt_answer_2 } = this.view;
    return [
      { button: img_reply_1, text: txt_answer_1 },
      { button: img_reply_2, text: txt_answer_2 },
    ];
  }

  /** Sets the text of the input line. For a reply that the player has chosen, the send button appears. */
  write(text: string, isChosen = false): void {
    Object.assign(this.view.text_show, { text, color: isChosen ? INK : HINT });
    this.view.img_send.visible = isChosen;
  }

  private replyClick(): void {
    if (this.picked) {
      stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would open a picture or a gift that moves into this place
      this.send(this.picked);
    } else if (this.choices.length) this.slide(!this.isOpen);
  }

  private clickSelection(index: number): void {
    this.picked = this.choices[index];
    if (this.picked) this.write(this.picked.answerMsg, true);
  }

  private slide(isOpen: boolean): void {
    const { bottom_reply, panel_list } = this.view;
    this.isOpen = isOpen;
    Tween.to(bottom_reply, { bottom: isOpen ? 0 : CLOSED }, SLIDE, { replace: true });
    Tween.to(panel_list, { bottom: isOpen ? THREAD_ABOVE_PANEL : THREAD_BOTTOM }, SLIDE, { replace: true });
  }
}
