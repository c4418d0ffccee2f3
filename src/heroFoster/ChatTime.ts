import { chat_timeUI } from '../common/ui/chat_timeUI';
import { FormID } from '../core/ids/FormID';
import { loadAhead, openForm } from '../core/screens/openForm';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { showAnnouncement } from './announcement';
import { Xianliao } from './Xianliao';

function pulse(dot: Node): void {
  Object.assign(dot, { scale: 0.5, alpha: 0 });
  const goOut = () => Tween.to(dot, { alpha: 0 }, 500, { delay: 500 });
  Tween.to(dot, { scale: 1.2, alpha: 1 }, 500, { replace: true, done: goOut });
}

/** The announcement that the hero wants to chat. */
export class ChatTime extends chat_timeUI {
  static get Instance(): ChatTime {
    return (this.mInstance ??= new ChatTime());
  }
  private static mInstance?: ChatTime;

  constructor() {
    super('ChatTime');
  }

  /** Shows the announcement, then opens the chat about a topic. Without a topic no chat opens. */
  init(gossipId: number | undefined, done?: () => void): void {
    loadAhead(Xianliao.Instance);
    const next = () => {
      if (gossipId) openForm(FormID.XIAN_LIAO, gossipId);
      done?.();
    };
    showAnnouncement(this, () => this.growBox.children.forEach(pulse), next);
  }

  protected override clearData(): void {
    super.clearData();
    for (const part of [this.box_effect, ...this.growBox.children]) Tween.clearAll(part);
  }
}
