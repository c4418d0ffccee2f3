import { keeps, opens, opensUnkept } from '../core/screens/Form';
import { FormID } from '../core/ids/FormID';
import { GameNotice } from './GameNotice';
import { LoginWin } from './LoginWin';
import { Set } from './Set';

export const windowForms = {
  [FormID.LOGINWIN]: opensUnkept(
    () => LoginWin.Instance,
    win => win.init(),
  ),
  [FormID.SET]: opens(
    () => Set.Instance,
    (set, serviceRedDot: boolean) => set.init(serviceRedDot),
  ),
  [FormID.GAME_NOTICE]: keeps(
    () => GameNotice.Instance,
    notices => notices.init(),
  ),
};
