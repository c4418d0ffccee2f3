/** What it costs to wake the wind chime, in diamonds, by the longest rest in minutes that this price ends. */
const TOUCH_EXPEDITE_CUSTOM: readonly (readonly [minutes: number, diamonds: number])[] = [
  [30, 10],
  [60, 20],
  [120, 40],
  [240, 80],
  [360, 120],
  [Infinity, 160],
];

/** The server takes the same. */
export const touchPrice = (secondsLeft: number): number => TOUCH_EXPEDITE_CUSTOM.find(([minutes]) => secondsLeft <= minutes * 60)![1];
