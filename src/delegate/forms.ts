import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';
import type { DelegateExploreResult, DelegateTaskDetailDTO } from '../net/answers/delegate';

/** What others already call on the screen of all commissions. */
interface Commissions {
  delegateTypeClickHandle(type: number, id?: number, level?: number, order?: number): void;
}

export const delegateForms = {
  [FormID.DELEGATEMAINNEW]: soon<[], Commissions>(), // opens DelegateMainNew.init()
  [FormID.DELEGATELIST]: soon<unknown[]>(), // keeps DelegateList
  [FormID.DELEGATEINFOMAIN]: soon<unknown[]>(), // keeps DelegateInfoMain
  [FormID.DELEGATEINFO]: soon<[step: DelegateTaskDetailDTO]>(), // opens DelegateInfo.init(step)
  [FormID.DELEGATEINFO_PLOT]: soon<[fight: string]>(), // opens DelegateInfo.initPlotInfo(fight)
  [FormID.DELEGATEFIGHTREADY]: soon<[step: DelegateTaskDetailDTO]>(), // opens DelegateFightReady.init(step)
  [FormID.DELEGATEFIGHT]: soon<[result: DelegateExploreResult]>(), // opens DelegateFight.init(result)
  [FormID.DELEGATESHOWCLUE]: soon<[stars: number]>(), // opens DelegateShowClue.init(stars)
  [FormID.DELEGATESHOWTRUTH]: soon<[steps: readonly DelegateTaskDetailDTO[]]>(), // opens DelegateShowTruth.init(steps)
  [FormID.DELEGATESHOWCASE]: soon<[grade: number]>(), // opens DelegateShowCase.init(grade)
};
