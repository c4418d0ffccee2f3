export const RandomUtil = {
  /** A random number between two bounds, in any order. */
  limit(a: number, b: number): number {
    const low = Math.min(a, b);
    return low + Math.random() * (Math.max(a, b) - low);
  },

  limitFloorInt(a: number, b: number): number {
    return Math.floor(RandomUtil.limit(a, b));
  },

  limitCeilInt(a: number, b: number): number {
    return Math.ceil(RandomUtil.limit(a, b));
  },

  randomArray<T>(list: readonly T[]): T | undefined {
    return list[Math.trunc(Math.random() * list.length)];
  },
};
