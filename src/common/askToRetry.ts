import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { hasGivenUp, isLoginTrouble, isRefusal, type Failure } from '../net/Failure';
import { whenLoggedIn } from './whenLoggedIn';

/** Asks the player to repeat a call or a download. A tap beside the question calls `leave`; without it, only the button closes the question. */
export function askToRetry(again: () => void, leave?: () => void): void {
  const text = StringUtil.UtilText('net_stable_no');
  if (leave) AskBox.Instance.showBox(text, again, leave);
  else AskBox.Instance.showBoxSure(text, again);
}

/**
 * Creates the `fail` handler of a call that loads the content of a screen. After a lost connection the player can try again or leave the
 * empty screen. After an expired login `again` runs when the login was renewed; the screen may have closed by then. Another refusal of the
 * server is not handled here.
 */
export const retryOrLeave =
  (again: () => void, leave: () => void = () => {}) =>
  (why: Failure): void => {
    if (hasGivenUp(why)) leave();
    else if (isLoginTrouble(why)) whenLoggedIn(again);
    else if (!isRefusal(why)) askToRetry(again, leave);
  };

/**
 * Creates the `fail` handler of a call without which the story can't continue: the player has to repeat it. Only if the server has refused
 * the call, a tap beside the question calls `goOn`. After an expired login nothing is asked; `afterLogin` runs when the login is renewed.
 */
export const retryOrGoOn =
  (again: () => void, goOn?: () => void, { afterLogin }: { afterLogin?: () => void } = {}) =>
  (why: Failure): void => {
    if (!isLoginTrouble(why)) askToRetry(again, isRefusal(why) ? goOn : undefined);
    else if (afterLogin) whenLoggedIn(afterLogin);
  };
