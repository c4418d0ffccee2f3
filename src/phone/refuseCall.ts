import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { NetDao } from '../net/NetDao';

/** Refuses a call. The server keeps it as a missed call, which the player can return, and the next call can come. */
export function refuseCall(videoId: number | undefined): void {
  const success = () => EventManager.SendEvent(EventName.REFRESH_PHONE_MORE); // a list below may still announce this call
  if (videoId) NetDao.doVideoAnswerPhone({ videoId, finishState: 0 }, { success });
  EventManager.SendEvent(EventName.LOOP_PHONE_NOTIFY);
}
