import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { isLost, type Failure } from '../net/BaseNetDao';

/**
 * Creates the `fail` handler for a call that loads the content of a screen. When the connection was lost, the player is asked to try again;
 * a tap beside the question calls `leave`. Refusals of the server are not handled here.
 */
export const askRetryIfLost =
  (again: () => void, leave?: () => void) =>
  (why: Failure): void => {
    if (why === null) leave?.(); // the player has been asked already
    else if (isLost(why)) AskBox.Instance.showBox(StringUtil.UtilText('net_stable_no'), again, leave);
  };
