import { HelpID } from '../../src/core/ids/HelpID';
import type { Feature } from '../machinery/Feature';

declare module '../machinery/Player' {
  interface Player {
    /** The ids of the tutorials that she has begun. */
    helps: number[];
  }
}

export const feature: Feature = {
  startData: {
    helps: {
      new: [],
      mid: [HelpID.preface_ex, HelpID.plot_fight, HelpID.draw_card_ex, HelpID.new_weituo, HelpID.new_branch_polt],
      late: Object.values(HelpID).filter(id => id > 0),
    },
  },
  routes: {
    /** A log-out without a running tutorial reports 0, which stands for none. */
    'help/saveUserHelpRecord': ({ helpId }, { helps }) => {
      if (helpId > 0 && !helps.includes(helpId)) helps.push(helpId);
    },

    'help/queryUserHelpRecordAll': (_, { helps }) => helps.join(','),
  },
};
