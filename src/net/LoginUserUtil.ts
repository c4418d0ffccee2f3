import { CommonParams } from '../core/CommonParams';

export const LoginUserUtil = {
  /** The storage's place for a login. A log-out empties it. */
  LOGIN_USER: 'LOGIN_USER',

  /** Who asks, in every call to the server; 0 before the login. */
  queryLoginUserId: (): number => CommonParams.userID || 0,
};
