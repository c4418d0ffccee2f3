import { FormID } from '../core/ids/FormID';
import { opens, soon } from '../core/screens/Form';
import { ChuyouHeroFoster } from './ChuyouHeroFoster';

export const heroFosterForms = {
  [FormID.CHUYOUHEROFOSTER]: opens(
    () => ChuyouHeroFoster.Instance,
    screen => screen.init(),
  ),
  [FormID.XIAN_LIAO]: soon<[chat: object]>(), // opensUnkept Xianliao.init(chat)
  [FormID.SHOWFEELREWARD]: soon(), // opens ShowFeelReward.init()
  [FormID.GIFTBOXNEW]: soon<unknown[]>(), // keeps GiftBoxNew
  [FormID.GOOD_LIST]: soon<unknown[]>(), // keeps Good_list
};
