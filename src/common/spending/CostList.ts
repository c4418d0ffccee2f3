import { EventManager } from '../../core/EventManager';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import type { Node } from '../../engine/Node';
import type { Goods } from '../../net/answers/base';

/** What is asked of a good, and how many of it she has. */
export interface Cost {
  id: number;
  type: number;
  hasNum: number;
  needNum: number;
}

/** Of a currency her own record knows best. */
export const heldOf = ({ type, hasNum }: Cost): number => (GameUtil.isCapital(type) ? GameUtil.getCapitalNum(type) : hasNum);
export const isShort = (cost: Cost): boolean => heldOf(cost) < cost.needNum;

/**
 * The goods that a screen asks for. What she buys or is given while the screen shows counts at once, and the screen draws it:
 *
 *   private readonly costs = new CostList<Cost>(this, () => this.drawCosts());
 *   this.costs.rows = answer.costList;
 */
export class CostList<Row extends Pick<Cost, 'id' | 'hasNum'>> {
  rows: readonly Row[] = [];

  constructor(
    screen: Node,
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

  private bought(goodId: number, num: number): void {
    for (const row of this.rows) if (row.id === goodId) row.hasNum += num;
    this.changed();
  }

  private delivered(goods: readonly Goods[]): void {
    for (const { id, num } of goods) this.bought(id, num);
  }
}
