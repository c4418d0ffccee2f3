const MINUTE = 60 * 1000;
export const DAY = 24 * 60 * MINUTE;
/** The hour at which a day of the game begins, as the texts of the missions say. */
const DAWN = 5;

/** The number of the game's day in the server's time zone. */
export const dayOf = (now: number): number => Math.floor((now - (new Date(now).getTimezoneOffset() + DAWN * 60) * MINUTE) / DAY);

/** The number of the game's week, which begins on a Sunday, as the texts of the cat's outings say. Day 0 was a Thursday. */
export const weekOf = (now: number): number => Math.floor((dayOf(now) + 4) / 7);

/** The time at which a day begins, in milliseconds. */
export const startOfDay = (day: number): number => {
  const date = new Date(day * DAY);
  return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate(), DAWN).getTime();
};

/** Full seconds until a time; 0 once it has passed. */
export const secondsUntil = (moment: number, now: number): number => Math.max(0, Math.ceil((moment - now) / 1000));

/** Whether the local time is between two full hours. */
export const isBetween = (begin: number, end: number, now: number): boolean => {
  const hour = new Date(now).getHours();
  return begin <= hour && hour < end;
};
