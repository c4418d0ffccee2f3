type Act = () => void;

const comings = new Set<Act>();
const leavings = new Set<Act>();

/**
 * Callbacks for the login and the log-out of a player. A feature registers them beside the state that has to be loaded or reset:
 *
 * visits.onLeave(() => (bookmarks = []));
 */
export const visits = {
  /** Runs when the player's record is loaded and the login window is still open: the time to load what her first screens show. */
  onCome: (act: Act) => void comings.add(act),

  /** Runs at log-out, while the player's record and her screens are still there. */
  onLeave: (act: Act) => void leavings.add(act),

  come: () => comings.forEach(act => act()),
  leave: () => leavings.forEach(act => act()),
};
