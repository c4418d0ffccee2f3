import { FormEffect } from '../core/screens/FormEffect';
import { ZBaseView } from '../core/screens/ZBaseView';
import type { Node } from '../engine/Node';

/** The base of pop-ups: opens and closes with an animation. Opening it again replaces its content. */
export class PopUp extends ZBaseView {
  /** The node with the content. The view of each pop-up has it. */
  declare readonly main: Node;

  protected override created(): void {
    super.created();
    if (!this.main) throw new Error(`The pop-up ${this.name} has no node named "main" around its content.`);
  }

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
   * Closes the pop-up and then calls the handlers, which may open it again. Does nothing while the pop-up is still opening or loading: the
   * player's tap is then the second one of a double tap.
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
