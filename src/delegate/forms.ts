import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';

/** What others already call on the screen of all commissions. */
interface Commissions {
  delegateTypeClickHandle(type: number, id?: number, level?: number, order?: number): void;
}

export const delegateForms = {
  [FormID.DELEGATEMAINNEW]: soon<[], Commissions>(), // opens DelegateMainNew.init()
  [FormID.DELEGATELIST]: soon<unknown[]>(), // keeps DelegateList
  [FormID.DELEGATEINFOMAIN]: soon<unknown[]>(), // keeps DelegateInfoMain
  [FormID.DELEGATEINFO]: soon<[commission: object]>(), // opens DelegateInfo.init(commission)
  [FormID.DELEGATEINFO_PLOT]: soon<[fight: string]>(), // opens DelegateInfo.initPlotInfo(fight)
  [FormID.DELEGATEFIGHTREADY]: soon<[commission: object]>(), // opens DelegateFightReady.init(commission)
  [FormID.DELEGATEFIGHT]: soon<[fight: object, second?: unknown]>(), // opens DelegateFight.init(fight, a2)
  [FormID.DELEGATESHOWCLUE]: soon<[stars: number]>(), // opens DelegateShowClue.init(stars)
  [FormID.DELEGATESHOWTRUTH]: soon<[info: object]>(), // opens DelegateShowTruth.init(info)
  [FormID.DELEGATESHOWCASE]: soon<[result: number]>(), // opens DelegateShowCase.init(result)
};
