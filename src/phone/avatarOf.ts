import type { UserPhoneDTO } from '../net/answers/accompany';

/** Path of a hero's picture in the phone. `headId` is the number of the picture that the player has chosen, from 0 to 8. */
export const avatarOf = ({ personId, headId = 0 }: Partial<Pick<UserPhoneDTO, 'personId' | 'headId'>>): string =>
  `phone/avatar/avatar_${personId ?? 1}_${headId}.png`;
