import { TimeUtil } from '../../core/util/TimeUtil';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';

/** Keeps a clock up to date while it is displayed. `write` gets the time of day, such as "23:07". */
export function tellTime(face: Node, write: (time: string) => void): void {
  const tick = () => write(TimeUtil.getSimpleTime());
  face.on('display', tick, () => {
    tick();
    clock.loop(1000, tick, tick);
  });
  face.on('undisplay', tick, () => clock.clear(tick, tick));
}
