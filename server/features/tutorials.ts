import { HelpID } from '../../src/core/ids/HelpID';
import type { Feature } from '../machinery/Feature';

declare module '../machinery/Player' {
  interface Player {
    /** The ids of the tutorials that the player has begun. */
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
    /** Records a tutorial. The client reports 0 when the player logs out without a running tutorial. */
    'help/saveUserHelpRecord': ({ helpId }, { helps }) => {
      if (helpId > 0 && !helps.includes(helpId)) helps.push(helpId);
    },

    'help/queryUserHelpRecordAll': (_, { helps }) => helps.join(','),
  },
};
