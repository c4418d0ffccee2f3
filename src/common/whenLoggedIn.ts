import { session } from '../core/session';
import { wallClock } from '../engine/Clock';
import { stage } from '../engine/Stage';

/** Milliseconds until a call is made again. By then the login has been renewed, or the login window is open. */
const PAUSE = 3000;
const calls = new Set<() => void>();

/** Makes a call again that the server has refused because of an expired login. While the login window is open, the call waits. */
export function whenLoggedIn(call: () => void): void {
  calls.add(call);
  wallClock.once(PAUSE, calls, repeat);
}

function repeat(): void {
  const isLoginOpen = stage.child('LoginWin') !== undefined;
  if (isLoginOpen) return wallClock.once(PAUSE, calls, repeat);
  const due = [...calls];
  calls.clear();
  for (const call of due) call();
}

session.onLogout(() => {
  calls.clear();
  wallClock.clearAll(calls);
});
