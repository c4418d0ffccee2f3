/** Prices in diamonds for ending the wind chime's rest early. `minutes` is the longest remaining time for which a price is valid. */
const TOUCH_EXPEDITE_CUSTOM: readonly (readonly [minutes: number, diamonds: number])[] = [
  [30, 10],
  [60, 20],
  [120, 40],
  [240, 80],
  [360, 120],
  [Infinity, 160],
];

/** The price for ending the wind chime's rest. The server computes the same price. */
export const touchPrice = (secondsLeft: number): number => TOUCH_EXPEDITE_CUSTOM.find(([minutes]) => secondsLeft <= minutes * 60)![1];
