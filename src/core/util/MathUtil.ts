export const MathUtil = {
  getRadian(degrees: number): number {
    return (degrees / 180) * Math.PI;
  },

  /** Cuts a value to a number of decimals, without rounding. */
  exactCount(value: number, decimals = 0): number {
    const factor = 10 ** decimals;
    return ((value * factor) | 0) / factor;
  },
};
