import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { NetDao } from '../net/NetDao';

/** She doesn't take it: for the server it is a missed call, and the next one may come. */
export function refuseCall(videoId: number | undefined): void {
  if (videoId) NetDao.doVideoAnswerPhone({ videoId, finishState: 0 });
  EventManager.SendEvent(EventName.LOOP_PHONE_NOTIFY);
}
