import type { UserInfo } from '../../core/UserInfo';
import type { Flag } from './base';

/** The player's record, always whole. */
export type UserInfoDTO = Pick<UserInfo, keyof UserInfo>;

export type ServerLoginDTO = UserInfoDTO & { isFirstLogin: Flag };
