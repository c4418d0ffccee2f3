import { CommonParams } from '../core/CommonParams';
import type { UserPhoneDTO } from '../net/answers/accompany';

/** Who calls, or was called last. */
export const caller = (): Partial<UserPhoneDTO> => CommonParams.noticeInfo ?? {};
