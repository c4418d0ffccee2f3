import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import { isLoginTrouble, isRefusal, type Failure } from '../../net/BaseNetDao';

/** Asks the player to repeat a call that must arrive. Only the button closes the question. */
export const askAgain = (again: () => void): void => AskBox.Instance.showBoxSure(StringUtil.UtilText('net_stable_no'), again);

/**
 * Handler for failed calls that the story needs: the player can repeat the call. If the server has refused it and there is a `goOn`, a tap
 * beside the box continues without it. An expired login is handled elsewhere.
 */
export const tryAgain =
  (again: () => void, goOn?: () => void) =>
  (why: Failure): void => {
    if (isLoginTrouble(why)) return;
    if (goOn && isRefusal(why)) AskBox.Instance.showBox(StringUtil.UtilText('net_stable_no'), again, goOn);
    else askAgain(again);
  };
