import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import { isLoginTrouble, isRefusal, type Failure } from '../../net/BaseNetDao';

/** What got lost on the way has to arrive: only the button closes the question. */
export const askAgain = (again: () => void): void => AskBox.Instance.showBoxSure(StringUtil.UtilText('net_stable_no'), again);

/**
 * For a call that failed although the story relies on it: she is asked to try it again, or she would read all that once more. Only
 * where the server itself refuses, a tap beside the question goes on without it, if there is a `goOn`. A login that has expired takes
 * her out of the story by itself.
 */
export const tryAgain =
  (again: () => void, goOn?: () => void) =>
  (why: Failure): void => {
    if (isLoginTrouble(why)) return;
    if (goOn && isRefusal(why)) AskBox.Instance.showBox(StringUtil.UtilText('net_stable_no'), again, goOn);
    else askAgain(again);
  };
