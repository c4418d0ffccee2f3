/**
 * Memoizes a function: the same arguments return the same object. Most pictures show the same few people and places. For large pictures,
 * `latest` limits how many are kept, beginning with the one that was asked for last.
 */
export function memoized<Args extends readonly unknown[], Made extends object>(
  make: (...args: Args) => Made,
  latest = Infinity,
): (...args: Args) => Made {
  const all: Known<Made> = { more: new Map() };
  const kept = new Set<Known<Made>>();
  return (...args) => {
    let known = all;
    for (const arg of args) {
      const next = known.more.get(arg) ?? { more: new Map() };
      known.more.set(arg, next);
      known = next;
    }
    const made = (known.made ??= make(...args));
    kept.delete(known);
    kept.add(known);
    const [oldest] = kept;
    if (kept.size > latest) {
      kept.delete(oldest!);
      delete oldest!.made;
    }
    return made;
  };
}

interface Known<Made> {
  made?: Made;
  /** Cached results, by the next argument of the call. */
  more: Map<unknown, Known<Made>>;
}
