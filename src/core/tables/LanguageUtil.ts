import { storage } from '../../engine/Storage';

const LAN_ID = 'LAN_ID';
/** The default language, whose files always exist. */
const FIRST = 'ch_CN';

/** The current language. It is the name of a folder in every path that depends on the language. */
export const LanguageUtil = {
  LAN_ID: FIRST,

  getLan(): string {
    return LanguageUtil.LAN_ID;
  },

  setLan(id: string): void {
    LanguageUtil.LAN_ID = id;
    storage.set(LAN_ID, id);
  },

  /** Returns to the default language when the current one has no texts. False when the default language is the current one. */
  fallBack(): boolean {
    const isOther = LanguageUtil.LAN_ID !== FIRST;
    LanguageUtil.setLan(FIRST);
    return isOther;
  },

  /** Restores the language of the last run. */
  getLocalLan(): string {
    LanguageUtil.setLan(storage.get(LAN_ID) || LanguageUtil.LAN_ID);
    return LanguageUtil.LAN_ID;
  },
};
