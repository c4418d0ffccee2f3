/** An amount that refills with time, such as action power. */
export interface Stock {
  num: number;
  /** When the current refill began, in milliseconds; 0 while the amount is full. */
  since: number;
}

interface Pace {
  limit: number;
  /** Milliseconds between refills. */
  every: number;
  /** The amount of each refill; 1 by default. */
  by?: number;
}

/** The amount after the time that has passed. An amount above the limit, from a reward, is kept. */
export function refill({ num, since }: Stock, { limit, every, by = 1 }: Pace, now: number): Stock {
  const begin = since || now;
  const times = Math.floor((now - begin) / every);
  const filled = Math.max(num, Math.min(limit, num + times * by));
  return { num: filled, since: filled >= limit ? 0 : begin + times * every };
}
