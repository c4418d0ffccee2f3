import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';
import type { PhonePages } from '../core/screens/FormRouter';

export const phoneForms = {
  // opens LauncherUI.show(). Its files: phone.atlas, phone/{avatar,call_bg,voice}.atlas, phone/telephone_bg.jpg, phone/personal_top_bg.png
  [FormID.PHONE_PARTNER]: soon(),
  [FormID.PHONE_TEL]: soon<unknown[]>(), // opens TelephoneUI.show(a1, a2, a3)
  [FormID.PHONE_MSG]: soon<[hero: number]>(), // opens MessageUI.show(hero)
  [FormID.PHONE_MSG_NEW]: soon<[hero: number, nickname: string]>(), // opens MessageNewUI.show(hero, nickname)
  [FormID.PHONE_PERSON_AVATAR]: soon<[hero: number, avatar: number]>(), // opens PhoneAvatarUI.show(hero, avatar)
  [FormID.PHONE_PERSON_DETAIL]: soon<[hero: number]>(), // opens PhonePersonUI.show(hero)
  [FormID.PHONE_MSG_SUMMARY]: soon(), // opens MessageSummaryUI.show()
  [FormID.PHONE_TEL_SETTING]: soon(), // opens TelSettingUI.show()
  [FormID.PHONE_MEMORY]: soon(), // opens MemoryBookUI.show()
  [FormID.PHONE_SHOP]: soon(), // opens PhoneShopUI.show()
  [FormID.PHONE_WAITING]: soon<[origin: string | number, nickname: string]>(), // opens WaitingUI.show(`${origin}`, `${nickname}`)
  [FormID.PHONE_CALLING]: soon<[clip: string, hero: number, origin: string | number]>(), // opens CallingUI.show(clip, hero, origin)
  [FormID.MESSAGE_MORE]: soon<[hero: number]>(), // opens MessageMoreUI.show(hero)
  [FormID.PHONE_MORE]: soon<[hero: number]>(), // opens PhoneMoreUI.show(hero)
};

/** The pages of the phone by scene name: `LauncherUI: () => LauncherUI.Instance`. */
export const phonePages: PhonePages = {};
