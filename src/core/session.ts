import { throwLater } from '../engine/throwLater';

type Act = () => void;

const logins = new Set<Act>();
const logouts = new Set<Act>();

/** Runs all callbacks. An error in one of them must not leave the next player with the data of the last. */
function run(acts: Iterable<Act>): void {
  for (const act of acts)
    try {
      act();
    } catch (error) {
      throwLater(error);
    }
}

/**
 * Callbacks for the login and the log-out of a player. A feature registers them beside the state that has to be loaded or reset:
 *
 *   session.onLogout(() => (bookmarks = []));
 */
export const session = {
  /** Runs when the player's record is loaded and the login window is still open: the time to load what her first screens show. */
  onLogin: (act: Act) => void logins.add(act),

  /** Runs at log-out, while the player's record and her screens are still there. */
  onLogout: (act: Act) => void logouts.add(act),

  begin: () => run(logins),
  end: () => run(logouts),
};
