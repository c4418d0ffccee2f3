import type { Node } from '../../engine/Node';
import type { Panel } from '../../engine/Panel';

/**
 * Messages one below the other, of which only the first ones show: a forum, a chat, a mail. The panel is as high as they are until it
 * is `full`, and moves them up from then on.
 */
export class Thread {
  /** How many show. */
  shown = 0;

  constructor(
    private readonly panel: Panel,
    private readonly messages: readonly Node[],
    private readonly full: number,
  ) {
    for (const message of messages) message.visible = false;
    panel.mouseEnabled = false; // whoever taps it wants the next one
    this.next();
  }

  get isOver(): boolean {
    return this.shown === this.messages.length;
  }

  next(): void {
    const { panel, messages, full } = this;
    const message = messages[this.shown++];
    if (!message) return;
    message.visible = true;
    const end = message.y + message.height;
    panel.height = Math.min(end, full);
    panel.scrollBar.value = Math.max(0, end - full);
  }
}
