import type { Node } from '../../engine/Node';
import type { Panel } from '../../engine/Panel';

/**
 * Messages of a forum, a chat or a mail, of which only the first ones show. The panel grows with them up to the height `most`. From then on
 * its height is `full`, and it scrolls.
 */
export class Thread {
  /** Number of visible messages. */
  shown = 0;

  constructor(
    private readonly panel: Panel,
    private readonly messages: readonly Node[],
    private readonly full: number,
    private readonly most = full,
  ) {
    for (const message of messages) message.visible = false;
    panel.mouseEnabled = false; // so that taps reach the box around the panel, which shows the next message
    this.next();
  }

  get isOver(): boolean {
    return this.shown === this.messages.length;
  }

  next(): void {
    const { panel, messages, full, most } = this;
    const message = messages[this.shown++];
    if (!message) return;
    message.visible = true;
    const end = message.y + message.height;
    panel.height = end < most ? end : full;
    panel.scrollBar.value = end < most ? 0 : end - full;
  }
}
