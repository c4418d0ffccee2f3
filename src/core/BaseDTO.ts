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
  /** The type of the good, one of `GoodsType`. */
  type = 0;
  /** The id of the good. A currency has the id type × 10000 + 1: diamonds are 90001. */
  id = 0;
  num = 0;
}

/** A thing that the player has found in an interactive scene. */
export interface GoodItem {
  goodId: number;
}
