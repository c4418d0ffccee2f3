/** Something that comes back by itself: power, touches. */
export interface Stock {
  num: number;
  /** Since when the next one is on its way; 0 while nothing is missing. */
  since: number;
}

interface Pace {
  limit: number;
  /** Milliseconds. */
  every: number;
  /** How many come at once. */
  by?: number;
}

/** What is there now. More than the limit, from a reward, stays. */
export function refill({ num, since }: Stock, { limit, every, by = 1 }: Pace, now: number): Stock {
  const begin = since || now;
  const times = Math.floor((now - begin) / every);
  const filled = Math.max(num, Math.min(limit, num + times * by));
  return { num: filled, since: filled >= limit ? 0 : begin + times * every };
}

/** Milliseconds until the next one comes; 0 when there are as many as can be. */
export const waitFor = ({ num, since }: Stock, { limit, every }: Pace, now: number): number =>
  num >= limit ? 0 : (since || now) + every - now;
