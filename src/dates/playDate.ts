import { retryOrGoOn } from '../common/askToRetry';
import { CommonParams } from '../core/CommonParams';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { NetDao } from '../net/NetDao';

/**
 * Plays a section of a date with the current hero. Afterwards the section counts as read, even if the player has left early, and the list
 * of sections opens again.
 */
export function playDate(storyId: number, poltId: number): void {
  const { nMainPersonId: personId } = CommonParams;
  Object.assign(CommonParams, { fy_storyID: storyId, fy_poltID: poltId });
  const back = (): void => openForm(FormID.ARMRESTMEET);
  const report = (goBack: () => void): void => {
    const fail = retryOrGoOn(() => report(goBack), goBack, { afterLogin: () => report(() => {}) });
    NetDao.fy_updateUserDatingReadState({ storyId, poltId, personId }, { success: goBack, fail });
  };
  openForm(FormID.LOAD_FUYUE_DRAMA, `fuyue_${personId}_${storyId}_${poltId}`, () => report(back));
}
