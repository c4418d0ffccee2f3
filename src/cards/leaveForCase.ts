import { EventManager } from '../core/EventManager';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';

/** A link in the tip of a material has opened a case: the cards are out of its way, and the main room lies beneath it. */
export function leaveForCase(): void {
  FormEntityMap.closeForm(FormID.CARDHANDLEMAIN);
  FormEntityMap.closeForm(FormID.CARDOPERATION);
  EventManager.InitForm(FormID.MAINR_ROOM); // at once: `openForm` would take the turn of the case, which waits for its pictures
}
