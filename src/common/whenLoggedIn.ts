import { session } from '../core/session';
import { wallClock } from '../engine/Clock';
import { stage } from '../engine/Stage';

/** Milliseconds until a call is made again. By then the login has been renewed, or the login window is open. */
const PAUSE = 3000;
/** Doubles with each repetition, as the game starts anew whenever the server refuses a call as expired. Some calls it may always refuse. */
let pause = PAUSE;
const calls = new Set<() => void>();

/** Makes a call again that the server has refused because of an expired login. While the login window is open, the call waits. */
export function whenLoggedIn(call: () => void): void {
  calls.add(call);
  wallClock.once(pause, calls, repeat);
}

function repeat(): void {
  const isLoginOpen = stage.child('LoginWin') !== undefined;
  pause = isLoginOpen ? PAUSE : 2 * pause;
  if (isLoginOpen) return wallClock.once(pause, calls, repeat);
  const due = [...calls];
  calls.clear();
  for (const call of due) call();
}

session.onLogout(() => {
  calls.clear();
  wallClock.clearAll(calls);
  pause = PAUSE;
});
