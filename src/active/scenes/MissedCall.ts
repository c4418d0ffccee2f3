import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { callBackUI } from '../ui/phoneScenesUI';

/** A missed call on the phone. A tap calls back. */
export class MissedCall extends callBackUI {
  init(callback: SceneContext['callback']): void {
    this.begin(callback, { fade: 0 });
    this.addevent('call');
    this.missDetail.on('down', this, this.callHim);
    this.missDetail.mouseEnabled = false;
    Tween.to<Node>(this.phoneBox, { y: 10 }, 800, { ease: 'quadOut', done: () => (this.missDetail.mouseEnabled = true) });
  }

  private callHim(): void {
    this.disable(this.missDetail);
    this.finish();
  }
}

export const rows: ActiveRows = {
  CALLBACK: { files: 'res/ani/activeUI/missedCall.atlas', start: ({ callback }) => new MissedCall().init(callback) },
};
