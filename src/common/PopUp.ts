import { FormEffect } from '../core/screens/FormEffect';
import { ZBaseView } from '../core/screens/ZBaseView';
import type { Node } from '../engine/Node';

/** A box above the screens. It swells up and fades away, and what it shows is replaced when it is opened again. */
export class PopUp extends ZBaseView {
  declare readonly main: Node;

  close(): void {
    this.leave();
  }

  override exitForm(): void {
    this.close();
  }

  protected open(): void {
    this.main.alpha = 0;
    this.ground.addChild(this);
    FormEffect.showPopUpWindowEx(this.main);
  }

  /**
   * The handlers run when the box has left the stage, since one of them may open it again. Taps are ignored while the box still
   * moves or waits for its pictures: they are the second half of a double tap.
   */
  protected leave(...handlers: readonly ((() => void) | undefined)[]): void {
    if (!this.displayed || this.main.mouseEnabled === false || !this.main.alpha) return;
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
