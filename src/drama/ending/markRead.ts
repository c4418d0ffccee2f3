import { retryOrGoOn } from '../../common/askToRetry';
import { UserPlotData } from '../../common/plot/UserPlotData';
import { Help } from '../../common/guide/Help';
import { CommonParams } from '../../core/CommonParams';
import { isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { isFurther, OpenBranchChapter, OpenChapter, POLTID } from '../../core/dramas/PlotId';
import { FormID } from '../../core/ids/FormID';
import { HelpID } from '../../core/ids/HelpID';
import { FormEntityMap } from '../../core/screens/FormEntityMap';
import { openForm } from '../../core/screens/openForm';
import type { Done } from '../../net/answers/base';
import type { MarkReadDTO } from '../../net/answers/plot';
import { NetDao } from '../../net/NetDao';
import { renewRecordOnItsWay } from '../../net/reloadRecord';
import { UserDataReload } from '../../net/UserDataReload';
import { PhoneNotifyManager } from '../../phone/PhoneNotifyManager';

/** Tutorials that begin when the player reaches these places for the first time. */
const guides: Partial<Record<string, HelpID>> = {
  '1001002': HelpID.plot_fight,
  '1001001001001001002': HelpID.draw_card_ex,
  '2001001002': HelpID.new_weituo,
  '3001002': HelpID.new_branch_polt,
};

/** Opens the screen from which the drama was started. */
export function openPlotScreen(): void {
  const { poltRead, chapterRead, branchBigChapterRead } = CommonParams;
  if (poltRead === POLTID.BRANCH) openForm(FormID.POLTBRANCH, poltRead, branchBigChapterRead);
  else openForm(FormID.PLOTMAINCHAPTER, poltRead, chapterRead);
}

/** Called when a section has ended or was left. Reports a completed section to the server and returns to the screen before. */
export function markReadDrama(step: DramaItem | undefined, showMainRoom: boolean): void {
  const back = () => {
    if (!showMainRoom) openPlotScreen();
  };
  if (!isOn(step?.chapterEnd)) return openPlotScreen();
  if (CommonParams.poltRead === POLTID.BRANCH) markBranch(back);
  else markMain(back);
}

function markMain(back: () => void): void {
  const { chapterRead: chapterId, sectionDiscRead: plotId } = CommonParams;
  const record = UserPlotData.userDiscData_new[chapterId]?.find(row => row.plotId === plotId);
  if (record?.finished) return openPlotScreen();
  // The player's progress before the report. If the answer gets lost, the record is reloaded and already has the next section.
  const reached = CommonParams.userInfo.plotId;
  const success = (answer: Done<MarkReadDTO>, goBack: () => void) => {
    if (!answer.result) return goBack();
    if (chapterId + 1 <= OpenChapter) CommonParams.isOpenNewChapter = answer.isOpenNextChapter;
    if (!answer.isOpenNextChapter) goOnTo(answer.nextPlotId, { finished: plotId, reached });
    if (record) record.finished = 1; // an open chapter screen has updated its own record already
    goBack();
    if (answer.configUserPhoneDTO?.isPush === 0) PhoneNotifyManager.Instance.showDramaPhoneDialog(answer.configUserPhoneDTO);
  };
  const report: Report = goBack =>
    NetDao.markRead({ chapterId, plotId, chooseId: '' }, { success: answer => success(answer, goBack), fail: repeat(report, goBack) });
  report(back);
}

/** Reports a section to the server, and then calls `goBack` to return to the screen before. */
type Report = (goBack: () => void) => void;

/**
 * Creates the `fail` handler of a report: the player has to repeat it. After an expired login it is repeated by itself. Then no screen opens:
 * either the chapter map is still open below the story, or the game has returned to the main room.
 */
const repeat = (report: Report, goBack: () => void) =>
  retryOrGoOn(
    () => report(goBack),
    () => lookAnew(goBack),
    { afterLogin: () => report(() => {}) },
  );

/** Loads the player's record and the chapter screens again. Needed after a lost answer, as the server may know of the section or not. */
function lookAnew(back: () => void): void {
  for (const path of [FormID.PLOTMAINCHAPTER, FormID.POLTBRANCH] as const) FormEntityMap.getFormEntity(path)?.removeSelf();
  UserDataReload.reloadUserInfoByNet();
  back();
}

/** Moves the player's progress to the next section and may start a tutorial there. Reading a section again changes nothing. */
function goOnTo(nextPlotId: string, { finished, reached }: { finished: string; reached: string }): void {
  const isNew = isFurther(nextPlotId, reached);
  if (isNew) {
    CommonParams.userInfo.plotId = nextPlotId;
    renewRecordOnItsWay(); // a record from before this section would set the player back
  }
  const guide = isNew ? guides[nextPlotId] : undefined;
  if (guide !== undefined) {
    CommonParams.helpId = guide;
    Help.Instance.guideStep = 0;
  }
  FormEntityMap.getFormEntity(FormID.PLOTMAINCHAPTER)?.updataPlotInfo(finished, 1);
}

function markBranch(back: () => void): void {
  const {
    branchPersonID: personId,
    branchBigChapterRead: bigChapter,
    branchSmallChapterRead: chapterId,
    branchSectionRead: sectionId,
  } = CommonParams;
  const records = UserPlotData.userBranchSectionNew[`${personId}_${bigChapter}`];
  const record = records?.find(row => row.chapterId === chapterId && row.sectionId === sectionId);
  if (record?.finshed) return openPlotScreen();
  const success = ({ isOpenNextChapter }: { isOpenNextChapter: boolean }, goBack: () => void) => {
    if (bigChapter + 1 <= OpenBranchChapter) CommonParams.isOpenNewChapter = isOpenNextChapter;
    FormEntityMap.getFormEntity(FormID.POLTBRANCH)?.updataPlotInfo(chapterId, sectionId);
    if (record) record.finshed = 1;
    goBack();
  };
  const report: Report = goBack =>
    NetDao.branchMarkRead({ personId, chapterId, sectionId }, { success: answer => success(answer, goBack), fail: repeat(report, goBack) });
  report(back);
}
