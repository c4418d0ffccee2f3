/** Prices in diamonds for ending the rest of the wind chime. A price holds up to a remaining time in minutes. */
const TOUCH_EXPEDITE_CUSTOM: readonly (readonly [minutes: number, diamonds: number])[] = [
  [30, 10],
  [60, 20],
  [120, 40],
  [240, 80],
  [360, 120],
  [Infinity, 160],
];

/** The price for ending the rest, as the server computes it too. */
export const touchPrice = (secondsLeft: number): number => TOUCH_EXPEDITE_CUSTOM.find(([minutes]) => secondsLeft <= minutes * 60)![1];
