import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept } from '../core/screens/Form';
import type { Node } from '../engine/Node';
import { Achievement } from './Achievement';
import { Bag } from './Bag';
import { DailyMain } from './DailyMain';
import { DailyPalace } from './DailyPalace';
import { DailyTask } from './DailyTask';
import { Mail } from './Mail';

export const taskForms = {
  [FormID.DAILYMAIN]: opens(
    () => DailyMain.Instance,
    frame => frame.init(),
  ),
  [FormID.DAILYTASK]: opens(
    () => DailyTask.Instance,
    missions => missions.init(),
  ),
  [FormID.DAILYPALACE]: opensUnkept(
    () => DailyPalace.Instance,
    (grid, container: Node) => grid.init(container),
  ),
  [FormID.ACHIEVEMENT]: opens(
    () => Achievement.Instance,
    achievements => achievements.init(),
  ),
  [FormID.MAIL]: opens(
    () => Mail.Instance,
    mail => mail.init(),
  ),
  [FormID.BAG]: keeps(
    () => Bag.Instance,
    (bag, goodId: number, most: number) => bag.init(goodId, most),
  ),
};
