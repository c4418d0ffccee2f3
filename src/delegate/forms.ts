import { FormID } from '../core/ids/FormID';
import { opens, soon } from '../core/screens/Form';
import type { DelegateTaskDetailDTO } from '../net/answers/delegate';
import { DelegateFight, type FightResult } from './DelegateFight';
import { DelegateFightReady } from './DelegateFightReady';

/** What others already call on the screen of all commissions. */
interface Commissions {
  delegateTypeClickHandle(type: number, id?: number, level?: number, order?: number): void;
}

/** What the result of a survey calls on the screen of its case. */
interface Investigation {
  updateFinish(starCount: number): void;
  showDelegateInfo(): void;
}

export const delegateForms = {
  [FormID.DELEGATEMAINNEW]: soon<[], Commissions>(), // opens DelegateMainNew.init()
  [FormID.DELEGATELIST]: soon<unknown[]>(), // keeps DelegateList
  [FormID.DELEGATEINFOMAIN]: soon<unknown[], Investigation>(), // keeps DelegateInfoMain
  [FormID.DELEGATEINFO]: soon<[step: DelegateTaskDetailDTO]>(), // opens DelegateInfo.init(step)
  [FormID.DELEGATEINFO_PLOT]: soon<[fight: string]>(), // opens DelegateInfo.initPlotInfo(fight)
  [FormID.DELEGATEFIGHTREADY]: opens(
    () => DelegateFightReady.Instance,
    (team, step: DelegateTaskDetailDTO) => team.init(step),
  ),
  [FormID.DELEGATEFIGHT]: opens(
    () => DelegateFight.Instance,
    (fight, result: FightResult) => fight.init(result),
  ),
  [FormID.DELEGATESHOWCLUE]: soon<[stars: number]>(), // opens DelegateShowClue.init(stars)
  [FormID.DELEGATESHOWTRUTH]: soon<[steps: readonly DelegateTaskDetailDTO[]]>(), // opens DelegateShowTruth.init(steps)
  [FormID.DELEGATESHOWCASE]: soon<[grade: number]>(), // opens DelegateShowCase.init(grade)
};
