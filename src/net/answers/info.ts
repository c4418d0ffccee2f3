import type { UserInfo } from '../../core/UserInfo';
import type { Flag } from './base';

/** The complete record of the player. */
export type UserInfoDTO = Pick<UserInfo, keyof UserInfo>;

export type ServerLoginDTO = UserInfoDTO & { isFirstLogin: Flag };
