import type { AtStart } from './players';
import type { Routes } from './routes';

/** The ids of the tutorials that the player has begun. */
export const helpsAtStart: AtStart<number[]> = {
  new: [],
  mid: [1, 2, 7, 15, 33],
  late: [1, 2, 7, 8, 9, 14, 15, 27, 28, 29, 31, 33, 34, 35, 36, 37],
};

export const help = {
  /** A log-out without a running tutorial reports 0, which stands for none. */
  'help/saveUserHelpRecord': ({ helpId }, { helps }) => {
    if (helpId > 0 && !helps.includes(helpId)) helps.push(helpId);
  },

  'help/queryUserHelpRecordAll': (_, { helps }) => helps.join(','),
} satisfies Routes<`help/${string}`>;
