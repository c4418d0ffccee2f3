import { TimeUtil } from '../../core/util/TimeUtil';
import { View } from '../../engine/view';

/** The time above the messages that follow, or the note at the end of a thread. */
export class PannelItemTime extends View('ui.phone.component.pannel_item_timeUI', {
  width: 720,
  height: 40,
  children: [
    { type: 'Label', name: 'txt_time', fontSize: 20, color: '#4f4886', centerX: 0, y: 8 },
    { type: 'Image', name: 'img_end', centerX: 0 },
  ],
}) {
  /** `isEnd` shows the note at the end of the thread. `isToday` tells whether the last message is from today. */
  constructor(time: number, isEnd = false, isToday = false) {
    super();
    if (isEnd) this.img_end.skin = `phone/${isToday ? 'no_message' : 'no_histroy_tip'}.png`;
    else this.txt_time.text = TimeUtil.timestampFormat(time);
  }
}
