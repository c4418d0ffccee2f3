import { CommonParams } from '../core/CommonParams';
import type { UserPhoneDTO } from '../net/answers/accompany';

/** The contact whose data came last: a hero who calls, or whose contact page was opened. */
export const caller = (): Partial<UserPhoneDTO> => CommonParams.noticeInfo ?? {};
