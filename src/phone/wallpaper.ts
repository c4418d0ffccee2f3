import { CommonParams } from '../core/CommonParams';
import { storage } from '../engine/Storage';

const KEY = 'wallpaperId';
/** Who has chosen it: others play on this device too. */
const CHOSEN_BY = 'wallpaperChosenBy';
const DEFAULT = 47;

const isCard = (id: unknown): id is number => Number.isInteger(id) && (id as number) > 0;
const player = (): string => `${CommonParams.userInfo.userId}`;

/** The card whose picture lies behind the home screen. The device remembers it from one start to the next. */
export const wallpaper = {
  get cardId(): number {
    const isHers = (storage.get(CHOSEN_BY) ?? player()) === player();
    const ids = [CommonParams.noticeInfo?.['wallPaperId'], isHers && Number(storage.get(KEY))];
    return ids.find(isCard) ?? DEFAULT;
  },

  /** What the server says of it; 0 and nothing at all change nothing. */
  remember(cardId: number | undefined): void {
    if (!isCard(cardId)) return;
    storage.set(KEY, `${cardId}`);
    storage.set(CHOSEN_BY, player());
  },
};
