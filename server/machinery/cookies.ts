import type { IncomingMessage } from 'node:http';

const LOGINS = 'sessions';
/** Logins that a browser stays in: two players can play in one browser. */
const MAX_LOGINS = 9;

/** Reads the session ids from the cookie of a request. */
export function sessionsOf({ headers }: IncomingMessage): string[] {
  const cookies = (headers.cookie ?? '').split(/; */).map(cookie => cookie.split('='));
  return cookies.find(([name]) => name === LOGINS)?.[1]?.split('.') ?? [];
}

/** The `Set-Cookie` line that stores the session ids in the browser. */
export const sessionCookie = (sessions: readonly string[]): string =>
  `${LOGINS}=${sessions.slice(-MAX_LOGINS).join('.')}; Path=/; HttpOnly; SameSite=Strict`;
