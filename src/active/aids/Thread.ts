import type { Node } from '../../engine/Node';
import type { Panel } from '../../engine/Panel';

/**
 * Messages one below the other, of which only the first ones show: a forum, a chat, a mail. The panel is as high as they are until they
 * reach `most`. From then on it is as high as `full`, and they move up.
 */
export class Thread {
  /** How many show. */
  shown = 0;

  constructor(
    private readonly panel: Panel,
    private readonly messages: readonly Node[],
    private readonly full: number,
    private readonly most = full,
  ) {
    for (const message of messages) message.visible = false;
    panel.mouseEnabled = false; // whoever taps it wants the next one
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
