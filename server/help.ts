import { HelpID } from '../src/core/ids/HelpID';
import type { AtStart } from './players';
import type { Routes } from './routes';

/** The ids of the tutorials that the player has begun. */
export const helpsAtStart: AtStart<number[]> = {
  new: [],
  mid: [HelpID.preface_ex, HelpID.plot_fight, HelpID.draw_card_ex, HelpID.new_weituo, HelpID.new_branch_polt],
  late: Object.values(HelpID).filter(id => id > 0),
};

export const help = {
  /** A log-out without a running tutorial reports 0, which stands for none. */
  'help/saveUserHelpRecord': ({ helpId }, { helps }) => {
    if (helpId > 0 && !helps.includes(helpId)) helps.push(helpId);
  },

  'help/queryUserHelpRecordAll': (_, { helps }) => helps.join(','),
} satisfies Routes<`help/${string}`>;
