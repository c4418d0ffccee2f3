import { FormEffect } from '../core/screens/FormEffect';
import { ZBaseView } from '../core/screens/ZBaseView';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';

/** A box above the screens. It swells up and fades away, and what it shows is replaced when it is opened again. */
export class PopUp extends ZBaseView {
  declare readonly main: Node;

  close(): void {
    this.leave();
  }

  protected open(): void {
    this.main.alpha = 0;
    stage.addChild(this);
    FormEffect.showPopUpWindowEx(this.main);
  }

  /**
   * The handlers run when the box is out of the way: one of them may open it again. A tap that comes while the box still moves is
   * the second one of an eager finger, and was not meant for it.
   */
  protected leave(...handlers: readonly ((() => void) | undefined)[]): void {
    if (this.main.mouseEnabled === false) return;
    FormEffect.closePopUpWindowEx(this.main, () => {
      this.removeSelf();
      for (const handler of handlers) handler?.();
    });
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
  }
}
