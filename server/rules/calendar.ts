const MINUTE = 60 * 1000;
export const DAY = 24 * 60 * MINUTE;
/** A day of the game begins at this hour, as the missions tell her: who plays on after midnight still plays today. */
const DAWN = 5;

/** The number of a day, where the server stands. */
export const dayOf = (now: number): number => Math.floor((now - (new Date(now).getTimezoneOffset() + DAWN * 60) * MINUTE) / DAY);

/** The number of a week. It begins on a Sunday, as the cat's outings tell her; day 0 was a Thursday. */
export const weekOf = (now: number): number => Math.floor((dayOf(now) + 4) / 7);

/** The moment at which a day begins. */
export const startOfDay = (day: number): number => {
  const date = new Date(day * DAY);
  return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate(), DAWN).getTime();
};

/** Full seconds until a moment; 0 once it is over. */
export const secondsUntil = (moment: number, now: number): number => Math.max(0, Math.ceil((moment - now) / 1000));
export const secondsLeftToday = (now: number): number => secondsUntil(startOfDay(dayOf(now) + 1), now);

/** Whether the clock on the wall stands between two full hours. */
export const isBetween = (begin: number, end: number, now: number): boolean => {
  const hour = new Date(now).getHours();
  return begin <= hour && hour < end;
};
