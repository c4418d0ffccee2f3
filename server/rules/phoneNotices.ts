import type { UserPhoneMessageInfoDTO } from '../../src/net/answers/accompany';
import type { Player } from '../machinery/Player';

type Notice = Omit<UserPhoneMessageInfoDTO, 'headId' | 'nickName'>;

declare module '../machinery/Player' {
  interface Player {
    /** What lies on the home screen of her phone, the newest first. */
    phoneNotices: Notice[];
  }
}

export const MISSED_CALL = 1;
export const MESSAGE = 2;

/** One more on the home screen. Of each hero there is one for his calls and one for his messages: the latest. */
export function notify(player: Player, notice: Notice): void {
  forget(player, notice);
  player.phoneNotices.unshift(notice);
}

/** She knows of it: she has called back, read the message or swept the notice away. */
export function forget(player: Player, { personId, messageKind }: Pick<Notice, 'personId' | 'messageKind'>): void {
  player.phoneNotices = player.phoneNotices.filter(one => one.personId !== personId || one.messageKind !== messageKind);
}
