const MINUTE = 60 * 1000;
export const DAY = 24 * 60 * MINUTE;

/** The number of a day. It begins at midnight where the server stands. */
export const dayOf = (now: number): number => Math.floor((now - new Date(now).getTimezoneOffset() * MINUTE) / DAY);

/** The number of a week. It begins on a Monday; day 0 was a Thursday. */
export const weekOf = (now: number): number => Math.floor((dayOf(now) + 3) / 7);

/** The moment at which a day begins. */
export const startOfDay = (day: number): number => {
  const date = new Date(day * DAY);
  return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()).getTime();
};

export const secondsLeftToday = (now: number): number => Math.ceil((startOfDay(dayOf(now) + 1) - now) / 1000);
export const secondsLeftThisWeek = (now: number): number => Math.ceil((startOfDay((weekOf(now) + 1) * 7 - 3) - now) / 1000);
