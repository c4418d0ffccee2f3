import { Tween } from '../engine/Tween';
import type { PhoneMessageDTO } from '../net/answers/accompany';
import { INK } from './ui/parts/app';
import type { message_newUI } from './ui/message_newUI';

/** How deep the band stands below the phone's lower edge. */
const AT_FIRST = -195;
const CLOSED = -190;
/** Where the thread above it ends, and where while the band is open. */
const THREAD_ENDS = 120;
const ABOVE_BAND = 320;
const SLIDE = 100;

const HINT = '#8481ad';

/** What she may answer, in a band at the lower edge. A tap opens it, the next one sends what she has chosen. */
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

  /** As a thread opens. */
  reset(): void {
    this.clear();
    Tween.clearAll(this.view.bottom_reply);
    Tween.clearAll(this.view.panel_list);
    this.view.bottom_reply.bottom = AT_FIRST;
    this.view.panel_list.bottom = THREAD_ENDS;
    for (const { button } of this.rows) button.visible = false;
  }

  /** Nothing can be said until he has asked again. */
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

  /** Into the line that she taps. What she has chosen can be sent. */
  write(text: string, isChosen = false): void {
    Object.assign(this.view.text_show, { text, color: isChosen ? INK : HINT });
    this.view.img_send.visible = isChosen;
  }

  private replyClick(): void {
    if (this.picked) this.send(this.picked);
    else if (this.choices.length) this.slide(!this.isOpen);
  }

  private clickSelection(index: number): void {
    this.picked = this.choices[index];
    if (this.picked) this.write(this.picked.answerMsg, true);
  }

  private slide(isOpen: boolean): void {
    const { bottom_reply, panel_list } = this.view;
    this.isOpen = isOpen;
    Tween.to(bottom_reply, { bottom: isOpen ? 0 : CLOSED }, SLIDE, { replace: true });
    Tween.to(panel_list, { bottom: isOpen ? ABOVE_BAND : THREAD_ENDS }, SLIDE, { replace: true });
  }
}
