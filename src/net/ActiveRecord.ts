import type { ActiveId } from '../core/ids/ActiveId';
import { LogUtil } from '../core/util/LogUtil';
import { NetDao } from './NetDao';

/** Reports to the server which interactive scenes the player enters and leaves. The answers are ignored. */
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
