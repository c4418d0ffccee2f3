import { CommonParams } from '../core/CommonParams';

export const LoginUserUtil = {
  /** Storage key of the login. A log-out clears it. */
  LOGIN_USER: 'LOGIN_USER',

  /** The player's id, for calls to the server; 0 before the login. */
  queryLoginUserId: (): number => CommonParams.userID || 0,
};
