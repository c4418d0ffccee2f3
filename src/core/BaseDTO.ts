/** What most answers of the game server begin with. */
export class BaseDTO {
  /** The operation succeeded. */
  result = false;
  msg = '';
  /** A server code whose text the player is shown; 0 is none. */
  state = 0;
}

/** One good or currency with its amount. */
export class GoodsDTO extends BaseDTO {
  /** One of `GoodsType`. */
  type = 0;
  /** A currency shown as a good has its type times 10000 plus 1: diamonds are 90001. */
  id = 0;
  num = 0;
}

/** A thing in the tray of an interactive scene. */
export interface GoodItem {
  goodId: number;
}
