import type { IncomingMessage } from 'node:http';
import type { Cookies } from './GameServer';

const LOGINS = 'sessions';
/** Logins that a browser stays in: two players can play in one browser. */
const MAX_LOGINS = 9;

/**
 * Reads the cookies of a request. `changes` are the `Set-Cookie` lines that bring the browser to the current content of `cookies`.
 *
 * Each receipt is a cookie of its own, so that answers that arrive at the same time don't overwrite each other's receipts. The cookie has no
 * path: the browser then sends it only with calls of the same group ("presentShop/…"), and the next answer in this group deletes it. Its name
 * contains the port, because browsers show cookies to all servers of a machine, and another server must not delete it.
 */
export function cookiesOf({ headers, socket }: IncomingMessage): { cookies: Cookies; changes: () => string[]; receipts: () => string } {
  const shown = (headers.cookie ?? '').split(/; */).map(cookie => cookie.split('='));
  const ours = `got-${socket.localPort}-`;
  const receipts = shown.flatMap(([name = '']) => /^got-\d+-(\w+)$/.exec(name)?.slice(1) ?? []);
  const sessions = shown.find(([name]) => name === LOGINS)?.[1]?.split('.') ?? [];
  const loginsBefore = sessions.length;
  const cookies = { sessions, receipts };
  const changes = (): string[] => [
    ...shown.filter(([name]) => name?.startsWith(ours)).map(([name = '']) => `${name}=; Max-Age=0; Path=/; SameSite=Strict`),
    ...(sessions.length > loginsBefore ? [`${LOGINS}=${sessions.slice(-MAX_LOGINS).join('.')}; Path=/; HttpOnly; SameSite=Strict`] : []),
  ];
  return { cookies, changes, receipts: () => cookies.receipts.map(receipt => ours + receipt).join() };
}
