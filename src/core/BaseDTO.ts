/** Fields that most answers of the game server have. */
export class BaseDTO {
  /** Whether the server has done what the call asked for. */
  result = false;
  msg = '';
  /** The server code whose text the player reads; 0 for none. */
  state = 0;
}

/** One good or currency with its amount. */
export class GoodsDTO extends BaseDTO {
  /** One of `GoodsType`. */
  type = 0;
  /** For a currency its type times 10000 plus 1: diamonds are 90001. */
  id = 0;
  num = 0;
}

/** A thing that the player has found in an interactive scene. */
export interface GoodItem {
  goodId: number;
}
