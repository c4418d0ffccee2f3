import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';

/** What others already call on the screen of meeting him. */
interface MeetHim {
  setCanTouch(allowed: boolean): void;
  setResetFaceVisible(visible: boolean): void;
}

export const heroFosterForms = {
  [FormID.CHUYOUHEROFOSTER]: soon<[], MeetHim>(), // opens ChuyouHeroFoster.init()
  [FormID.XIAN_LIAO]: soon<[chat: object]>(), // opensUnkept Xianliao.init(chat)
  [FormID.SHOWFEELREWARD]: soon(), // opens ShowFeelReward.init()
  [FormID.GIFTBOXNEW]: soon<unknown[]>(), // keeps GiftBoxNew
  [FormID.GOOD_LIST]: soon<unknown[]>(), // keeps Good_list
};
