/** Memoizes a function: the same arguments return the same object. Most pictures show the same few people and places. */
export function memoized<Args extends readonly unknown[], Made extends object>(make: (...args: Args) => Made): (...args: Args) => Made {
  const all: Known<Made> = { more: new Map() };
  return (...args) => {
    let known = all;
    for (const arg of args) {
      const next = known.more.get(arg) ?? { more: new Map() };
      known.more.set(arg, next);
      known = next;
    }
    return (known.made ??= make(...args));
  };
}

interface Known<Made> {
  made?: Made;
  /** Cached results, by the next argument of the call. */
  more: Map<unknown, Known<Made>>;
}
