import type { IncomingMessage } from 'node:http';
import type { Cookies } from './GameServer';

const LOGINS = 'sessions';
/** Logins that a browser stays in: two players can play in one browser. */
const MAX_LOGINS = 9;
/** Seconds for which the browser stores a receipt: as long as the server keeps the answer. */
const HOUR = 3600;

/**
 * Reads the cookies of a request. `changes` are the `Set-Cookie` lines that bring the browser to the current content of `cookies`.
 *
 * Each receipt is a cookie of its own, so that answers that arrive at the same time don't overwrite each other's receipts. The cookie has no
 * path: the browser then sends it only with calls of the same group ("presentShop/…"), and the next answer in this group deletes it. Its name
 * contains the port, because browsers show cookies to all servers of a machine, and another server must not delete it.
 */
export function cookiesOf({ headers, socket }: IncomingMessage): { cookies: Cookies; changes: () => string[] } {
  const shown = (headers.cookie ?? '').split(/; */).map(cookie => cookie.split('='));
  const ours = `got-${socket.localPort}-`;
  const receipts = shown.flatMap(([name = '']) => /^got-\d+-(\w+)$/.exec(name)?.slice(1) ?? []);
  const sessions = shown.find(([name]) => name === LOGINS)?.[1]?.split('.') ?? [];
  const loginsBefore = sessions.length;
  const cookies = { sessions, receipts };
  const receiptCookie = (name: string, age: number): string => `${name}=; Max-Age=${age}; HttpOnly; SameSite=Strict`;
  const changes = (): string[] => [
    ...shown.filter(([name]) => name?.startsWith(ours)).map(([name = '']) => receiptCookie(name, 0)),
    ...cookies.receipts.map(receipt => receiptCookie(ours + receipt, HOUR)),
    ...(sessions.length > loginsBefore ? [`${LOGINS}=${sessions.slice(-MAX_LOGINS).join('.')}; Path=/; HttpOnly; SameSite=Strict`] : []),
  ];
  return { cookies, changes };
}
