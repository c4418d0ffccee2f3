import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveRecord } from '../../net/ActiveRecord';
import type { ActiveRows, Handover } from '../ActiveLauncher';
import { Thread } from '../aids/Thread';
import { LaterScene } from '../LaterScene';
import { chat_contentUI } from './ui/chat_contentUI';

/** The window, and how far the messages may reach before they have to move. */
const [FULL, MOST] = [425, 500];
/** After these the story has something to say. */
const pauses: readonly number[] = [5, 8, 15];

/** She writes with somebody who won't say a name. */
export class ChatContent extends chat_contentUI {
  private thread!: Thread;

  override init({ callback, box }: Handover): void {
    this.begin(callback, { activeId: ActiveId.CHATCONTENT, box, countsWhenThere: true });
    const messages = Array.from({ length: 15 }, (_, i) => this[`img_${i + 1}` as 'img_1']);
    this.thread = new Thread(this.panel_chat, messages, FULL, MOST);
    this.box_chat.on('click', this, this.showNext);
  }

  private showNext(): void {
    const { thread } = this;
    if (thread.isOver) return this.leave();
    thread.next();
    if (thread.isOver) ActiveRecord.exitActive(ActiveId.CHATCONTENT); // and once more when the window has gone
    if (pauses.includes(thread.shown)) this.pause();
  }

  private leave(): void {
    this.tell();
    this.finish();
  }
}

export const rows: ActiveRows = { CHATCONTENT: LaterScene.row(ChatContent, 'chapter6_to_10/chat_content', 'bg/bg_chat_content.jpg') };
