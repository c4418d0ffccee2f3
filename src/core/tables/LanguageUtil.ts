import { storage } from '../../engine/Storage';

const LAN_ID = 'LAN_ID';
/** The language that always has its files. */
const FIRST = 'ch_CN';

/** The language of the game: the folder in every path that depends on it. */
export const LanguageUtil = {
  LAN_ID: FIRST,

  getLan(): string {
    return LanguageUtil.LAN_ID;
  },

  setLan(id: string): void {
    LanguageUtil.LAN_ID = id;
    storage.set(LAN_ID, id);
  },

  /** Goes back to the first language when the current one has no texts. False when it is the first one already. */
  fallBack(): boolean {
    const isOther = LanguageUtil.LAN_ID !== FIRST;
    LanguageUtil.setLan(FIRST);
    return isOther;
  },

  /** Makes the language of an earlier run current. */
  getLocalLan(): string {
    LanguageUtil.setLan(storage.get(LAN_ID) || LanguageUtil.LAN_ID);
    return LanguageUtil.LAN_ID;
  },
};
