import { EventManager } from '../../core/EventManager';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import type { Node } from '../../engine/Node';
import type { Goods } from '../../net/answers/base';
import { NetDao } from '../../net/NetDao';

/** The needed amount of a good, and how much the player has. */
export interface Cost {
  id: number;
  type: number;
  hasNum: number;
  needNum: number;
}

/** The player's amount. For currencies the player's record is more up to date than the row. */
export const heldOf = ({ type, hasNum }: Cost): number => (GameUtil.isCapital(type) ? GameUtil.getCapitalNum(type) : hasNum);
export const isShort = (cost: Cost): boolean => heldOf(cost) < cost.needNum;

/**
 * The costs that a screen shows. Updates the amounts when the player buys or receives goods, and calls `changed` to draw them:
 *
 *   private readonly costs = new CostList<Cost>(this, () => this.drawCosts());
 *   this.costs.rows = answer.costList;
 */
export class CostList<Row extends Pick<Cost, 'id' | 'hasNum'>> {
  rows: readonly Row[] = [];

  constructor(
    private readonly screen: Node,
    private readonly changed: () => void,
  ) {
    screen.on('added', this, this.listen);
    screen.on('removed', this, this.leave);
  }

  private listen(): void {
    EventManager.on(EventName.GIFT_BUY_SUCCESS, this, this.bought);
    EventManager.on(EventName.GIFT_BUY_SUCCESS_EX, this, this.delivered);
    EventManager.on(EventName.CAPITAL_CHANGE, this, this.changed);
  }

  private leave(): void {
    EventManager.off(EventName.GIFT_BUY_SUCCESS, this, this.bought);
    EventManager.off(EventName.GIFT_BUY_SUCCESS_EX, this, this.delivered);
    EventManager.off(EventName.CAPITAL_CHANGE, this, this.changed);
    this.rows = [];
  }

  /**
   * Adds the goods at once, and then asks for the amount: after a late payment or a lost answer the screen may have opened after the delivery,
   * and counts the goods already.
   */
  private bought(goodId: number, num: number): void {
    const rows = this.rows.filter(({ id }) => id === goodId);
    for (const row of rows) row.hasNum += num;
    this.changed();
    const success = (owned: number): void => {
      for (const row of rows) row.hasNum = owned;
      this.changed();
    };
    if (rows.length) NetDao.queryUserMeterialNum({ goodId }, { owner: this.screen, success });
  }

  private delivered(goods: readonly Goods[]): void {
    for (const { id, num } of goods) this.bought(id, num);
  }
}
