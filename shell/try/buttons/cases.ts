/*
 * Test buttons for cases: clues and a case to read, a fight, and the reward at the end. The
 * reading screens get just a number as their argument, so the current case is put into
 * CommonParams before they open; the other rows hand over what they need directly.
 */
import { CommonParams } from '../../../src/core/CommonParams';
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { DelegateReward } from '../../../src/delegate/DelegateReward';
import { card, diamonds, good, rose } from '../samples';

const truth = '他等她家的钟敲十二下，电台好报时';

/** Sets the current case: the second one of the day, at its fourth step. */
function inACase(): void {
  // These parameters are shared with the rest of the game, and they keep these values after the
  // screen is closed.
  Object.assign(CommonParams, { delegate_main_type: 1, delegate_case_index: 2, delegate_case_level: 1, delegate_case_info_index: 4 });
}

export default {
  'A clue to read': () => {
    inACase();
    openForm(FormID.DELEGATESHOWCLUE, 2);
  },
  'A blurred clue': () => {
    inACase();
    openForm(FormID.DELEGATESHOWCLUE, 1);
  },
  'A case to read': () => {
    inACase();
    openForm(FormID.DELEGATESHOWCASE, 2);
  },
  'A fight of the story': () => openForm(FormID.DELEGATEINFO_PLOT, '1001002'),
  'A case solved': () => DelegateReward.Instance.init([diamonds, good(240001, 1200)], 1, truth),
  'A case half solved': () => DelegateReward.Instance.init([diamonds, rose, card, good(330002), good(430001, 20), diamonds], 3, truth),
};
