import { FormID } from '../core/ids/FormID';
import { keeps, opens } from '../core/screens/Form';
import type { ConfigDelegateTaskVer2DTO, DelegateTaskDetailDTO } from '../net/answers/delegate';
import { DelegateFight, type FightResult } from './DelegateFight';
import { DelegateFightReady } from './DelegateFightReady';
import { DelegateInfo } from './DelegateInfo';
import { DelegateInfoMain } from './DelegateInfoMain';
import { DelegateList } from './DelegateList';
import { DelegateMainNew } from './DelegateMainNew';
import { DelegateShowCase } from './DelegateShowCase';
import { DelegateShowClue } from './DelegateShowClue';
import { DelegateShowTruth } from './DelegateShowTruth';

export const delegateForms = {
  [FormID.DELEGATEMAINNEW]: opens(
    () => DelegateMainNew.Instance,
    main => main.init(),
  ),
  [FormID.DELEGATELIST]: keeps(
    () => DelegateList.Instance,
    (list, id?: number, level?: number, order?: number) => list.init(id, level, order),
  ),
  [FormID.DELEGATEINFOMAIN]: keeps(
    () => DelegateInfoMain.Instance,
    (file, one: ConfigDelegateTaskVer2DTO, level?: number, order?: number) => file.init(one, level, order),
  ),
  [FormID.DELEGATEINFO]: opens(
    () => DelegateInfo.Instance,
    (task, step: DelegateTaskDetailDTO) => task.init(step),
  ),
  [FormID.DELEGATEINFO_PLOT]: opens(
    () => DelegateInfo.Instance,
    (task, plotId: string) => task.initPlotInfo(plotId),
  ),
  [FormID.DELEGATEFIGHTREADY]: opens(
    () => DelegateFightReady.Instance,
    (team, step: DelegateTaskDetailDTO) => team.init(step),
  ),
  [FormID.DELEGATEFIGHT]: opens(
    () => DelegateFight.Instance,
    (fight, result: FightResult) => fight.init(result),
  ),
  [FormID.DELEGATESHOWCLUE]: opens(
    () => DelegateShowClue.Instance,
    (clue, stars: number) => clue.init(stars),
  ),
  [FormID.DELEGATESHOWTRUTH]: opens(
    () => DelegateShowTruth.Instance,
    (table, steps: readonly DelegateTaskDetailDTO[]) => table.init(steps),
  ),
  [FormID.DELEGATESHOWCASE]: opens(
    () => DelegateShowCase.Instance,
    (summary, grade: number, level?: number) => summary.init(grade, level),
  ),
};
