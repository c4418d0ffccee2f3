import { FormID } from '../core/ids/FormID';
import { gone, opens } from '../core/screens/Form';
import type { PhonePages } from '../core/screens/FormRouter';
import { CallingUI, type CallOptions } from './CallingUI';
import { LauncherUI } from './LauncherUI';
import { MemoryBookUI } from './MemoryBookUI';
import { MessageMoreUI } from './MessageMoreUI';
import { MessageNewUI } from './MessageNewUI';
import { MessageSummaryUI } from './MessageSummaryUI';
import { PhoneAvatarUI } from './PhoneAvatarUI';
import { PhoneMoreUI } from './PhoneMoreUI';
import { PhoneDialogUI } from './PhoneDialogUI';
import { PhonePersonUI } from './PhonePersonUI';
import { PhoneShopUI } from './PhoneShopUI';
import { TelephoneUI } from './TelephoneUI';
import { TelSettingUI } from './TelSettingUI';
import { WaitingUI } from './WaitingUI';

export const phoneForms = {
  [FormID.PHONE_PARTNER]: opens(
    () => LauncherUI.Instance,
    page => page.show(),
  ),
  /** Opens the list of heroes who have called, or with `isOfHero` the calls of one hero. */
  [FormID.PHONE_TEL]: opens(
    () => TelephoneUI.Instance,
    (page, isOfHero?: boolean, nickname?: string, hero?: number) => page.show(isOfHero, nickname, hero),
  ),
  [FormID.PHONE_MSG]: gone,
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
  [FormID.PHONE_MEMORY]: opens(
    () => MemoryBookUI.Instance,
    page => page.show(),
  ),
  [FormID.PHONE_SHOP]: opens(
    () => PhoneShopUI.Instance,
    page => page.show(),
  ),
  [FormID.PHONE_WAITING]: opens(
    () => WaitingUI.Instance,
    (page, origin: string, nickname: string) => page.show(origin, nickname),
  ),
  [FormID.PHONE_CALLING]: opens(
    () => CallingUI.Instance,
    (page, call: number, hero: number, origin: string, options?: CallOptions) => page.show(call, hero, origin, options),
  ),
  [FormID.MESSAGE_MORE]: opens(
    () => MessageMoreUI.Instance,
    (page, hero: number) => page.show(hero),
  ),
  [FormID.PHONE_MORE]: opens(
    () => PhoneMoreUI.Instance,
    (page, hero: number) => page.show(hero),
  ),
};

const pages = {
  CallingUI,
  LauncherUI,
  MemoryBookUI,
  MessageMoreUI,
  MessageNewUI,
  MessageSummaryUI,
  PhoneAvatarUI,
  PhoneDialogUI,
  PhoneMoreUI,
  PhonePersonUI,
  PhoneShopUI,
  TelephoneUI,
  TelSettingUI,
  WaitingUI,
};

/** The pages of the phone by the names under which CLOSE_PHONE_PAGE closes them. */
export const phonePages: PhonePages = Object.fromEntries(Object.entries(pages).map(([name, page]) => [name, () => page.Instance]));
