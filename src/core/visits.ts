type Act = () => void;

const comings = new Set<Act>();
const leavings = new Set<Act>();

/**
 * A player comes, and at some time she leaves; the next one must find nothing of her. A feature says here what it does then, beside
 * the state that it is about:
 *
 *   visits.onLeave(() => (bookmarks = []));
 */
export const visits = {
  /** She is known and still stands at the door. What her first screens show can be loaded now. */
  onCome: (act: Act) => void comings.add(act),

  /** She has logged out. It is still known who she was, and her screens are still open. */
  onLeave: (act: Act) => void leavings.add(act),

  come: () => comings.forEach(act => act()),
  leave: () => leavings.forEach(act => act()),
};
