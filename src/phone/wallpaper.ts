import { CommonParams } from '../core/CommonParams';
import { storage } from '../engine/Storage';

const KEY = 'wallpaperId';
const DEFAULT = 47;

const isCard = (id: unknown): id is number => Number.isInteger(id) && (id as number) > 0;

/** The card whose picture lies behind the home screen. The device remembers it from one start to the next. */
export const wallpaper = {
  get cardId(): number {
    const ids = [CommonParams.noticeInfo?.['wallPaperId'], Number(storage.get(KEY))];
    return ids.find(isCard) ?? DEFAULT;
  },

  /** What the server says of it; 0 and nothing at all change nothing. */
  remember(cardId: number | undefined): void {
    if (isCard(cardId)) storage.set(KEY, `${cardId}`);
  },
};
