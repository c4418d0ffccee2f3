import { storage } from '../../engine/Storage';

const LAN_ID = 'LAN_ID';

/** The language of the game: the folder in every path that depends on it. */
export const LanguageUtil = {
  LAN_ID: 'ch_CN',

  getLan(): string {
    return LanguageUtil.LAN_ID;
  },

  setLan(id: string): void {
    LanguageUtil.LAN_ID = id;
    storage.set(LAN_ID, id);
  },

  /** Makes the language of an earlier run current. */
  getLocalLan(): string {
    LanguageUtil.setLan(storage.get(LAN_ID) || LanguageUtil.LAN_ID);
    return LanguageUtil.LAN_ID;
  },
};
