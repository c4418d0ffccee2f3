import { EventManager } from '../core/EventManager';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';

/** Closes the card screens for a case that was opened by a link in a material's tip. The main room lies below the case. */
export function leaveForCase(): void {
  FormEntityMap.closeForm(FormID.CARDHANDLEMAIN);
  FormEntityMap.closeForm(FormID.CARDOPERATION);
  EventManager.InitForm(FormID.MAINR_ROOM); // not by `openForm`, which would cancel the opening of the case while its pictures load
}
