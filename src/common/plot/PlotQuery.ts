import { CommonParams } from '../../core/CommonParams';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import type { DelegatePowerDTO } from '../../net/answers/delegate';
import type { BranchSectionsDTO, ChapterTreeMapDTO, PlotChapterDTO } from '../../net/answers/plot';
import type { CgDTO } from '../../net/answers/dates';
import { listeners, NetDao, type Callbacks } from '../../net/NetDao';
import { UserPlotData } from './UserPlotData';

/** Requests the player's progress in the stories and stores the answers in `UserPlotData`. */
export const PlotQuery = {
  /** Requests a chapter; -1 is the player's current one. */
  plot_queryPlot(chapterId: number, callbacks: Callbacks<PlotChapterDTO> = {}, showLoading = true): void {
    const heard = listeners(callbacks);
    const done = (chapter: PlotChapterDTO) => {
      if (!chapter) return;
      UserPlotData.userDiscData_new[chapter.chapterId] = chapter.userPlotRecordDTOS;
      heard.success?.(chapter);
    };
    NetDao.plot_queryPlot_new({ chapterId }, { ...heard, success: done, showLoading });
  },

  queryTreePlot(chapterId: number, callbacks: Callbacks<ChapterTreeMapDTO[]> = {}, showLoading = false): void {
    const heard = listeners(callbacks);
    const done = (tree: ChapterTreeMapDTO[]) => {
      UserPlotData.userTreeMapData[chapterId] = tree;
      heard.success?.(tree);
    };
    NetDao.queryTreePlot({ chapterId }, { ...heard, success: done, showLoading });
  },

  queryBranchSection_new(personId: number, chapterId: number, callbacks: Callbacks<BranchSectionsDTO> = {}, showLoading = false): void {
    const heard = listeners(callbacks);
    const done = (sections: BranchSectionsDTO) => {
      UserPlotData.userBranchSectionNew[`${personId}_${sections.chapterId}`] = sections.userPlotBranchRecordDTOS;
      heard.success?.(sections);
    };
    NetDao.queryBranchSection({ personId, chapterId }, { ...heard, success: done, showLoading });
  },

  /** Requests the player's pictures. `success` runs before the pictures are stored, so that new pictures can still be told from known ones. */
  queryCg(callbacks: Callbacks<CgDTO[]> = {}, showLoading = false): void {
    const heard = listeners(callbacks);
    const done = (pictures: CgDTO[]) => {
      heard.success?.(pictures);
      UserPlotData.configCGDTOs = pictures;
    };
    NetDao.queryCg({ ...heard, success: done, showLoading });
  },

  queryDelegatePower({ success }: Pick<Callbacks<DelegatePowerDTO>, 'success'> = {}): void {
    const done = (power: DelegatePowerDTO) => {
      CommonParams.delegatePower = { ...power };
      EventManager.SendEvent(EventName.CAPITAL_CHANGE);
      success?.(power);
    };
    NetDao.queryDelegatePower({ success: done });
  },
};
