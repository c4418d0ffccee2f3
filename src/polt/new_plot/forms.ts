import type { POLTID } from '../../core/dramas/PlotId';
import { FormID } from '../../core/ids/FormID';
import { opens, opensUnkept } from '../../core/screens/Form';
import { PoltTreeMapMain } from '../tree/PoltTreeMapMain';
import { PlotBranch } from './PlotBranch';
import { PlotEntranceMain } from './PlotEntranceMain';
import { PlotMainChapter } from './PlotMainChapter';

export const plotForms = {
  [FormID.PLOTENTRANCEMAIN]: opens(
    () => PlotEntranceMain.Instance,
    entrance => entrance.init(),
  ),
  // The arguments: the kind of story and the chapter at the end of a drama, otherwise only the chapter.
  [FormID.PLOTMAINCHAPTER]: opens(
    () => PlotMainChapter.Instance,
    (path, ...args: [chapter?: number] | [polt: POLTID, chapter: number]) => path.init(args.at(-1)),
  ),
  [FormID.POLTBRANCH]: opens(
    () => PlotBranch.Instance,
    (path, _polt?: POLTID, _chapter?: number) => path.init(),
  ),
  [FormID.POLT_TREE_MAP_MAIN]: opensUnkept(
    () => PoltTreeMapMain.Instance,
    tree => tree.init(),
  ),
};
