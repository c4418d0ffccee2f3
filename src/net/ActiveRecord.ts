import type { ActiveId } from '../core/ids/ActiveId';
import { LogUtil } from '../core/util/LogUtil';
import { NetDao } from './NetDao';

/** Tells the server which interactive scenes the player visits. Nobody waits for its answer. */
export const ActiveRecord = {
  enterActive(interactId: ActiveId): void {
    LogUtil.trace('enter active ------------', interactId);
    NetDao.plot_addInteractRecord({ interactId, interactType: 1 });
  },

  exitActive(interactId: ActiveId): void {
    LogUtil.trace('exit active ------------', interactId);
    NetDao.plot_addInteractRecord({ interactId, interactType: 2 });
  },
};
