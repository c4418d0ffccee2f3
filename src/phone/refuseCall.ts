import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { NetDao } from '../net/NetDao';

/** Refuses a call. The server keeps it as a missed call, and the next call can come. */
export function refuseCall(videoId: number | undefined): void {
  if (videoId) NetDao.doVideoAnswerPhone({ videoId, finishState: 0 });
  EventManager.SendEvent(EventName.LOOP_PHONE_NOTIFY);
}
