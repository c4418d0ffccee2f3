const pools = new Map<string, object[]>();

/** Object pools for often used objects such as rain drops and sparks, each under a name of its own. */
export const Pool = {
  /** Takes an object from the pool, or creates one. */
  take<Kind extends object>(sign: string, make: () => Kind): Kind {
    return (pools.get(sign)?.pop() as Kind | undefined) ?? make();
  },

  /** Returns an object. It has to be off the stage, without listeners, timers and tweens. */
  putBack(sign: string, item: object): void {
    const pool = pools.get(sign);
    if (!pool) pools.set(sign, [item]);
    else if (!pool.includes(item)) pool.push(item); // added twice, it would be used in two places at once
  },

  /** Removes the pool and returns its objects, so that the caller can destroy them. */
  empty(sign: string): readonly object[] {
    const items = pools.get(sign) ?? [];
    pools.delete(sign);
    return items;
  },
};
