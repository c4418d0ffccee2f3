import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveRecord } from '../../net/ActiveRecord';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Thread } from '../aids/Thread';
import { LaterScene } from '../LaterScene';
import { chat_contentUI } from './ui/chat_contentUI';

/** Height of the panel once it scrolls, and the height up to which it grows with the messages. */
const [FULL, MOST] = [425, 500];
/** Numbers of visible messages at which the story continues for a while. */
const pauses: readonly number[] = [5, 8, 15];

/** A chat with somebody who won't tell a name. */
export class ChatContent extends chat_contentUI {
  private thread!: Thread;

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.CHATCONTENT, box, reportsAfterFade: true });
    const messages = Array.from({ length: 15 }, (_, i) => this[`img_${i + 1}` as 'img_1']);
    this.thread = new Thread(this.panel_chat, messages, FULL, MOST);
    this.box_chat.on('click', this, this.showNext);
  }

  private showNext(): void {
    const { thread } = this;
    if (thread.isOver) return this.leave();
    thread.next();
    if (thread.isOver) ActiveRecord.exitActive(ActiveId.CHATCONTENT); // the exit is reported again when the scene has faded out
    if (pauses.includes(thread.shown)) this.pause();
  }

  private leave(): void {
    this.continueStory();
    this.finish();
  }
}

export const rows: ActiveRows = {
  CHATCONTENT: LaterScene.pausingRow(ChatContent, 'chapter6_to_10/chat_content', 'bg/bg_chat_content.jpg'),
};
