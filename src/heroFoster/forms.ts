import { FormID } from '../core/ids/FormID';
import { keeps, opens, soon } from '../core/screens/Form';
import { ChuyouHeroFoster } from './ChuyouHeroFoster';
import { GiftBoxNew } from './GiftBoxNew';

export const heroFosterForms = {
  [FormID.CHUYOUHEROFOSTER]: opens(
    () => ChuyouHeroFoster.Instance,
    screen => screen.init(),
  ),
  [FormID.XIAN_LIAO]: soon<[chat: object]>(), // opensUnkept Xianliao.init(chat)
  [FormID.SHOWFEELREWARD]: soon(), // opens ShowFeelReward.init()
  [FormID.GIFTBOXNEW]: keeps(
    () => GiftBoxNew.Instance,
    (box, _mood?: number) => box.init(),
  ),
  [FormID.GOOD_LIST]: soon<unknown[]>(), // keeps Good_list
};
