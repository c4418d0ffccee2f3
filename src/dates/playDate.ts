import { retryOrGoOn } from '../common/askToRetry';
import { CommonParams } from '../core/CommonParams';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { stage } from '../engine/Stage';
import { NetDao } from '../net/NetDao';

/**
 * Plays a section of a date with the current hero. Afterwards the section counts as read, even if the player has left early, and the list
 * of sections opens again.
 */
export function playDate(storyId: number, poltId: number): void {
  const { nMainPersonId: personId } = CommonParams;
  Object.assign(CommonParams, { fy_storyID: storyId, fy_poltID: poltId });
  const back = (): void => {
    const isListOpen = stage.child('ArmrestMeet') !== undefined; // the list closes when the game returns to the login
    if (isListOpen) openForm(FormID.ARMRESTMEET);
  };
  const report = (): void =>
    NetDao.fy_updateUserDatingReadState(
      { storyId, poltId, personId },
      { success: back, fail: retryOrGoOn(report, back, { afterLogin: report }) },
    );
  openForm(FormID.LOAD_FUYUE_DRAMA, `fuyue_${personId}_${storyId}_${poltId}`, report);
}
