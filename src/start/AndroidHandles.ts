import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';

/** The phone calls these when the app goes to the background and when it comes back. */
export const AndroidHandles = {
  onPause: () => EventManager.SendEvent(EventName.onPause),
  onResume: () => EventManager.SendEvent(EventName.onResume),
};
