/** Something that comes back by itself: power, touches. */
export interface Stock {
  num: number;
  /** Since when the next one is on its way. */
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
  if (num >= limit) return { num, since: now };
  const times = Math.max(0, Math.floor((now - since) / every));
  const filled = Math.min(limit, num + times * by);
  return { num: filled, since: filled === limit ? now : since + times * every };
}

/** Milliseconds until the next one comes; 0 when there are as many as can be. */
export const waitFor = ({ num, since }: Stock, { limit, every }: Pace, now: number): number =>
  num >= limit ? 0 : Math.max(0, since + every - now);
