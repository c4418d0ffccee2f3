import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';
import type { Node } from '../engine/Node';

export const taskForms = {
  [FormID.DAILYMAIN]: soon(), // opens DailyMain.init()
  [FormID.DAILYTASK]: soon<[tab?: number]>(), // opens DailyTask.init(a1)
  [FormID.DAILYPALACE]: soon<[container: Node]>(), // opensUnkept DailyPalace.init(container)
  [FormID.ACHIEVEMENT]: soon(), // opens Achievement.init()
  [FormID.MAIL]: soon(), // opens Mail.init()
  [FormID.BAG]: soon<unknown[]>(), // keeps Bag
};
