import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';

/** A link in the tip of a material has opened a case: the cards are out of its way, and the main room lies beneath it. */
export function leaveForCase(): void {
  FormEntityMap.closeForm(FormID.CARDHANDLEMAIN);
  FormEntityMap.closeForm(FormID.CARDOPERATION);
  openForm(FormID.MAINR_ROOM);
}
