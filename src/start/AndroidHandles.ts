import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';

/** Called by the phone when the app goes to the background and comes back. */
export const AndroidHandles = {
  onPause: () => EventManager.SendEvent(EventName.onPause),
  onResume: () => EventManager.SendEvent(EventName.onResume),
};
