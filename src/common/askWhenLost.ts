import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { isLost, type Failure } from '../net/BaseNetDao';

/**
 * For what is empty until its answer has come: she is asked to try it again. A tap beside the question leaves, if there is a way. What
 * the server refuses is no question.
 */
export const askWhenLost =
  (again: () => void, leave?: () => void) =>
  (why: Failure): void => {
    if (isLost(why)) AskBox.Instance.showBox(StringUtil.UtilText('net_stable_no'), again, leave);
  };
