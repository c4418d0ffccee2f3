const pools = new Map<string, object[]>();

/** Objects that are used again instead of being made anew: rain drops, hearts, sparks. They are kept under a sign, one kind each. */
export const Pool = {
  /** One that was put back, or a new one. */
  take<Kind extends object>(sign: string, make: () => Kind): Kind {
    return (pools.get(sign)?.pop() as Kind | undefined) ?? make();
  },

  /** To be given as it is to be found: off the stage, without listeners, timers and tweens. */
  putBack(sign: string, item: object): void {
    const pool = pools.get(sign);
    if (!pool) pools.set(sign, [item]);
    else if (!pool.includes(item)) pool.push(item); // put back twice it would be handed out to two
  },

  /** Forgets what is kept, and hands it over to whoever wants to destroy it. */
  empty(sign: string): readonly object[] {
    const items = pools.get(sign) ?? [];
    pools.delete(sign);
    return items;
  },
};
