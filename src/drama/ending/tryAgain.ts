import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import { isLoginTrouble, type Failure } from '../../net/BaseNetDao';

/**
 * For a call that failed although the story relies on it: she is asked to try it again. Without `goOn` there is no way round it.
 * A login that has expired takes her out of the story by itself.
 */
export const tryAgain =
  (again: () => void, goOn?: () => void) =>
  (why: Failure): void => {
    if (isLoginTrouble(why)) return;
    const question = StringUtil.UtilText('net_stable_no');
    if (goOn) AskBox.Instance.showBox(question, again, goOn);
    else AskBox.Instance.showBoxSure(question, again);
  };
