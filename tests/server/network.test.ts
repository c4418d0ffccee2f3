import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GameServer } from '../../server/machinery/GameServer';
import { httpHandler } from '../../server/machinery/http';
import { refuse } from '../../server/machinery/refuse';
import type { FieldsAt, Path } from '../../src/net/catalogue';
import { openPage, read, request } from './ask';

const rename = request('info/editPetName', { userId: 0, name: '米 & 茶' });
const petName = (server: GameServer) => server.guest.user.petName;

test('a delayed call waits, and is dropped when the caller aborts', async () => {
  const server = new GameServer();
  let open = (): void => {};
  const gate = new Promise<void>(resolve => (open = resolve));
  server.network = async next => {
    await gate;
    return next();
  };
  const patient = server.send(rename);
  const gone = server.send(request('info/editPetName', { userId: 0, name: '黑猫' }), AbortSignal.abort());
  expect(petName(server)).toBe('');
  open();
  const [answer, dropped] = await Promise.allSettled([patient, gone]);
  expect(answer).toMatchObject({ status: 'fulfilled', value: '{"success":1,"data":true}' });
  expect(dropped.status).toBe('rejected');
  expect(petName(server)).toBe('米 & 茶');
});

test('the test network can refuse with any error code', async () => {
  const server = new GameServer();
  server.network = () => refuse('1000010', 'a test');
  expect(read(await server.send(rename))).toEqual({ success: 0, errorCode: '1000010', errorMSG: 'a test' });
});

/** A server behind a real HTTP socket. */
let server: GameServer;
const log = vi.fn<(line: string) => void>();
let http: Server;
let base: string;
beforeEach(async () => {
  server = new GameServer({ log });
  log.mockClear();
  http = createServer(httpHandler(server));
  await new Promise<void>(listening => http.listen(0, '127.0.0.1', listening));
  base = `http://127.0.0.1:${(http.address() as AddressInfo).port}/`;
});
afterEach(() => {
  http.closeAllConnections();
  http.close();
});
const post = ({ path, text }: typeof rename) => fetch(base + path, { method: 'POST', body: text });

test('a text arrives as it was typed', async () => {
  expect(await (await post(rename)).json()).toEqual({ success: 1, data: true });
  expect(petName(server)).toBe('米 & 茶');
});

test('a lost answer closes the connection, though the server has carried out the call', async () => {
  server.network = next => {
    next();
    throw new Error('cut');
  };
  await expect(post(rename)).rejects.toThrow('fetch failed');
  expect(petName(server)).toBe('米 & 茶');
  expect(log.mock.calls).toEqual([['/info/editPetName gets no answer: Error: cut']]);
});

test('an endless request is aborted', async () => {
  await expect(post({ ...rename, text: `userId=0&name=${'猫'.repeat(100_000)}` })).rejects.toThrow('fetch failed');
});

test("a player's record can be read only from the browser with the login, and one browser can have two players", async () => {
  const player = () => {
    const send = openPage(base);
    const get = async <P extends Path>(path: P, fields: FieldsAt<P>) => {
      const answer = await send(`${path}?${request(path, fields).text}`);
      const cookies = answer.headers.getSetCookie().join();
      return { cookies, ...((await answer.json()) as { errorCode?: string; data: { userId: number } }) };
    };
    const logIn = (account: string) => {
      const { uuid, token, appId } = server.signIn(account);
      return get('info/doServerLogin', { app_id: appId, open_id: uuid, token });
    };
    return { get, logIn };
  };
  const { get, logIn } = player();
  const { cookies, data: late } = await logIn('late');
  expect(cookies).toMatch(/sessions=.*HttpOnly; SameSite=Strict/);
  const { data: mid } = await logIn('mid');
  for (const { userId } of [late, mid]) expect((await get('info/queryUserInfo', { userId, appId: 1 })).data.userId).toBe(userId);
  const stranger = player();
  await stranger.logIn('mei');
  expect((await stranger.get('info/queryUserInfo', { userId: late.userId, appId: 1 })).errorCode).toBe('S1003');
});
