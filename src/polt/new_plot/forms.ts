import { FormID } from '../../core/ids/FormID';
import type { POLTID } from '../../core/dramas/PlotId';
import { soon } from '../../core/screens/Form';

/** What the story tells the paths when she has read a section. */
interface MainPath {
  updataPlotInfo(plotId: string, stars: number): void;
}
interface BranchPath {
  updataPlotInfo(chapter: number, section: number): void;
}

export const plotForms = {
  [FormID.PLOTENTRANCEMAIN]: soon(), // opens PlotEntranceMain.init()
  [FormID.PLOTMAINCHAPTER]: soon<[polt: POLTID, chapter: number], MainPath>(), // opens PlotMainChapter.init()
  [FormID.POLTBRANCH]: soon<[polt: POLTID, chapter: number], BranchPath>(), // opens PlotBranch.init()
  [FormID.POLT_TREE_MAP_MAIN]: soon<[chapter: unknown]>(), // opensUnkept PoltTreeMapMain.init(a1)
};
