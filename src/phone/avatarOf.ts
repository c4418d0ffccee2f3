import type { UserPhoneDTO } from '../net/answers/accompany';

/** Path of a hero's picture in the phone. `headId` is the one of nine pictures that the player has chosen. */
export const avatarOf = ({ personId, headId = 0 }: Partial<Pick<UserPhoneDTO, 'personId' | 'headId'>>): string =>
  `phone/avatar/avatar_${personId ?? 1}_${headId}.png`;
