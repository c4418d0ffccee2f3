import { EventManager } from '../core/EventManager';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';

/** Closes the card screens when the player has followed a link from a material to a case. The main room then lies below the case. */
export function leaveForCase(): void {
  FormEntityMap.closeForm(FormID.CARDHANDLEMAIN);
  FormEntityMap.closeForm(FormID.CARDOPERATION);
  EventManager.InitForm(FormID.MAINR_ROOM); // not by `openForm`, which would cancel the opening of the case while its pictures load
}
