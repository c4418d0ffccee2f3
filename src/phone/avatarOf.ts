import type { UserPhoneDTO } from '../net/answers/accompany';

/** A hero as she sees him in the phone: she chooses among nine pictures. */
export const avatarOf = ({ personId, headId = 0 }: Partial<Pick<UserPhoneDTO, 'personId' | 'headId'>>): string =>
  `phone/avatar/avatar_${personId ?? 1}_${headId}.png`;
