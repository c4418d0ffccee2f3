import { FormID } from '../core/ids/FormID';
import { opens } from '../core/screens/Form';
import { MainRoom } from './MainRoom';

export const mainRoomForms = {
  [FormID.MAINR_ROOM]: opens(
    () => MainRoom.Instance,
    room => room.init(),
  ),
};
