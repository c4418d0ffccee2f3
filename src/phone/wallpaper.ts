import { CommonParams } from '../core/CommonParams';
import { storage } from '../engine/Storage';

const KEY = 'wallpaperId';
/** Storage key for the player who has chosen the wallpaper, since several players can use the device. */
const CHOSEN_BY = 'wallpaperChosenBy';
const DEFAULT = 47;

const isCard = (id: unknown): id is number => Number.isInteger(id) && (id as number) > 0;
const player = (): string => `${CommonParams.userInfo.userId}`;

/** The card behind the home screen. The device stores the card's id. */
export const wallpaper = {
  get cardId(): number {
    const isHers = (storage.get(CHOSEN_BY) ?? player()) === player();
    const ids = [CommonParams.noticeInfo?.['wallPaperId'], isHers && Number(storage.get(KEY))];
    return ids.find(isCard) ?? DEFAULT;
  },

  /** Stores the id that the server has sent. 0 and undefined change nothing. */
  remember(cardId: number | undefined): void {
    if (!isCard(cardId)) return;
    storage.set(KEY, `${cardId}`);
    storage.set(CHOSEN_BY, player());
  },
};
