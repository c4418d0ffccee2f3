import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { isLost, type Failure } from '../net/BaseNetDao';

/**
 * The `fail` of a call without whose answer a screen stays empty: when the connection was lost, asks the player to try again. A tap beside
 * the question calls `leave`. Refusals of the server are not handled here.
 */
export const askRetryIfLost =
  (again: () => void, leave?: () => void) =>
  (why: Failure): void => {
    if (isLost(why)) AskBox.Instance.showBox(StringUtil.UtilText('net_stable_no'), again, leave);
  };
