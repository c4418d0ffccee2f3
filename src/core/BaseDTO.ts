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

/** A good in the player's bag, and how its cell shows it. What lies in the tray of an interactive scene has only a `goodId`. */
export class GoodItem {
  goodId = 0;
  /** One of `GoodsType`. */
  goodType = 0;
  goodNum = 0;
  personId = 0;
  level = 0;
  canUse = 0;
  canCompound = 0;
  have = false;
  isHave = false;
  isChoose = false;
  checked = false;
  /** Its cell says how many there are. */
  showBorder = false;
}
