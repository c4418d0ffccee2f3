import { FormID } from '../core/ids/FormID';
import { opens, soon } from '../core/screens/Form';
import type { PhonePages } from '../core/screens/FormRouter';
import { LauncherUI } from './LauncherUI';
import { MessageMoreUI } from './MessageMoreUI';
import { MessageNewUI } from './MessageNewUI';
import { MessageSummaryUI } from './MessageSummaryUI';
import { PhoneAvatarUI } from './PhoneAvatarUI';
import { PhonePersonUI } from './PhonePersonUI';
import { TelSettingUI } from './TelSettingUI';

export const phoneForms = {
  [FormID.PHONE_PARTNER]: opens(
    () => LauncherUI.Instance,
    page => page.show(),
  ),
  /** With a hero: the calls of that one. */
  [FormID.PHONE_TEL]: soon<[isOfHero?: boolean, nickname?: string | undefined, hero?: number]>(), // opens TelephoneUI.show(…)
  [FormID.PHONE_MSG]: soon<[hero: number]>(), // opens MessageUI.show(hero)
  [FormID.PHONE_MSG_NEW]: opens(
    () => MessageNewUI.Instance,
    (page, hero: number, nickname: string) => page.show(hero, nickname),
  ),
  [FormID.PHONE_PERSON_AVATAR]: opens(
    () => PhoneAvatarUI.Instance,
    (page, hero: number, avatar: number) => page.show(hero, avatar),
  ),
  [FormID.PHONE_PERSON_DETAIL]: opens(
    () => PhonePersonUI.Instance,
    (page, hero?: number) => page.show(hero),
  ),
  [FormID.PHONE_MSG_SUMMARY]: opens(
    () => MessageSummaryUI.Instance,
    page => page.show(),
  ),
  [FormID.PHONE_TEL_SETTING]: opens(
    () => TelSettingUI.Instance,
    page => page.show(),
  ),
  [FormID.PHONE_MEMORY]: soon(), // opens MemoryBookUI.show()
  [FormID.PHONE_SHOP]: soon(), // opens PhoneShopUI.show()
  [FormID.PHONE_WAITING]: soon<[origin: string | number, nickname: string]>(), // opens WaitingUI.show(`${origin}`, `${nickname}`)
  [FormID.PHONE_CALLING]: soon<[call: number, hero: number, origin: string]>(), // opens CallingUI.show(call, hero, origin)
  [FormID.MESSAGE_MORE]: opens(
    () => MessageMoreUI.Instance,
    (page, hero: number) => page.show(hero),
  ),
  [FormID.PHONE_MORE]: soon<[hero: number]>(), // opens PhoneMoreUI.show(hero)
};

/** The pages of the phone by the scene names under which CLOSE_PHONE_PAGE closes them. */
export const phonePages: PhonePages = { LauncherUI: () => LauncherUI.Instance };
