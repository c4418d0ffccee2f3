import { FormID } from '../../core/ids/FormID';
import { soon } from '../../core/screens/Form';

export const plotForms = {
  [FormID.PLOTENTRANCEMAIN]: soon(), // opens PlotEntranceMain.init()
  [FormID.PLOTMAINCHAPTER]: soon<[chapter: number]>(), // opens PlotMainChapter.init(chapter)
  [FormID.POLTBRANCH]: soon(), // opens PlotBranch.init()
  [FormID.POLT_TREE_MAP_MAIN]: soon<[chapter: unknown]>(), // opensUnkept PoltTreeMapMain.init(a1)
};
