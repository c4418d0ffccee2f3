import type { UserPhoneMessageInfoDTO } from '../../src/net/answers/accompany';
import type { Player } from '../machinery/Player';

type Notice = Omit<UserPhoneMessageInfoDTO, 'headId' | 'nickName'>;

declare module '../machinery/Player' {
  interface Player {
    /** Notices on the phone's home screen, the newest first. */
    phoneNotices: Notice[];
  }
}

export const MISSED_CALL = 1;
export const MESSAGE = 2;

/** Adds a notice to the home screen. It replaces the hero's older notice of the same kind, call or message. */
export function notify(player: Player, notice: Notice): void {
  forget(player, notice);
  player.phoneNotices.unshift(notice);
}

/** Removes a notice, once the player has called back, read the message or swept the notice away. */
export function forget(player: Player, { personId, messageKind }: Pick<Notice, 'personId' | 'messageKind'>): void {
  player.phoneNotices = player.phoneNotices.filter(one => one.personId !== personId || one.messageKind !== messageKind);
}
