import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import type { GoodsType } from '../../core/ids/GoodsType';
import { LayerOrder } from '../../core/ids/LayerOrder';
import type { Node } from '../../engine/Node';
import { CapitalItem } from './CapitalItem';
import { capitalUI } from '../ui/capitalUI';

/**
 * The bar in the top right corner of a screen with the player's amounts of some currencies, always up to date. A screen creates a new bar
 * each time it opens, and the bar is destroyed when the screen closes.
 */
export class Capital extends capitalUI {
  constructor() {
    super('Capital');
    this.zOrder = LayerOrder.CAPITAL;
    this.on('undisplay', this, this.destroy);
  }

  /** Adds the bar to a screen that has none yet. The first currency is the rightmost. */
  showCapital(types: readonly GoodsType[], screen: Node): void {
    if (screen.child(this.name)) return;
    screen.addChild(this);
    for (const [i, type] of types.entries()) {
      const item = this.content.addChild(new CapitalItem());
      item.setCapitalType(type);
      item.pos(1230 + types.length - 230 * (i + 1), 15);
    }
    EventManager.on(EventName.CAPITAL_CHANGE, this, this.upData);
  }

  override destroy(): void {
    EventManager.off(EventName.CAPITAL_CHANGE, this, this.upData);
    super.destroy();
  }

  private upData(): void {
    for (const item of this.content.children) (item as CapitalItem).upData();
  }
}
