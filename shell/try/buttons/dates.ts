/*
 * Test buttons for the dates, the diary and the voice in the dark. The dates and the diary get
 * made-up records at once; the voice hands its files to LoadResource first and passes the opening
 * of its screen along as a callback.
 */
import { CommonParams } from '../../../src/core/CommonParams';
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { LoadResource } from '../../../src/common/LoadResource';
import { AlertReward } from '../../../src/dates/AlertReward';
import { Dreamland_Polt } from '../../../src/dates/Dreamland_Polt';
import { captionsOf, filesFor } from '../../../src/dates/dreamFiles';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import type { ConfigDatingDreamDTO } from '../../../src/net/answers/dates';
import { diamonds } from '../samples';

/**
 * The reward grows with the id, so that the sections can be told apart: 20 diamonds for section 0,
 * 30 for 1 and 40 for 2.
 */
const section = (poltId: number) => ({ poltId, rewardPlotType: GoodsType.DIAMOND, rewardPlotNum: 20 + 10 * poltId });
const dream: ConfigDatingDreamDTO = { personId: 2, dreamId: 4, needFeel: 3, isReward: 2, rewardPlotList: [diamonds] };

export default {
  'A date: its sections': () => {
    // The story is named twice, here in the shared parameters and again in the argument below;
    // both say 1.
    CommonParams.fy_storyID = 1;
    openForm(FormID.ARMRESTMEET, { storyId: 1, personId: 1, needCgId: 1, needFeel: 2, isLock: 0, showRedDot: true });
  },
  'A date: what it brings': () => AlertReward.Instance.showBox([0, 1, 2].map(section)),
  'The diary: a page': () =>
    openForm(FormID.MALEDIARYCONTENT, { secretId: 5, personId: 1, needFeel: 2, rewardState: 1, rewardPlotList: [] }),
  'His voice in the dark': () => {
    const begin = () => openForm(FormID.DREAMLAND_POLT, captionsOf(dream), dream);
    // Files and captions come from the same dream, and the files are loaded under the group of the
    // screen that uses them.
    LoadResource.Instance.init(filesFor(dream), '', begin, Dreamland_Polt.Instance.group);
  },
};
