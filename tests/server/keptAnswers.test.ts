import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { connect, type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GameServer, type Client } from '../../server/machinery/GameServer';
import { httpHandler } from '../../server/machinery/http';
import { AskBox } from '../../src/core/tips/AskBox';
import { CommonParams } from '../../src/core/CommonParams';
import { wallClock } from '../../src/engine/Clock';
import type { FieldsAt, Path } from '../../src/net/catalogue';
import { NetDao } from '../../src/net/NetDao';
import { play } from '../play';
import { logIn, openPage, request } from './ask';

const roses = { goodId: 150001, num: 1 };

let server: GameServer;
let bought: () => number;
beforeEach(() => {
  server = new GameServer({ log: () => {} });
  bought = () => server.guest.goods[roses.goodId] ?? 0;
});

test('while answers take six seconds a purchase counts once, and its result shows later; then the next purchase is possible', async () => {
  const game = await play();
  game.server.send = server.send.bind(server);
  CommonParams.userID = 0;
  server.network = async next => {
    const answer = next();
    await new Promise<void>(done => wallClock.once(6000, {}, done));
    return answer;
  };
  const heard: unknown[] = [];
  const buy = () => NetDao.chuyou_buyGood(roses, { success: answer => heard.push(answer) });
  buy();
  await game.run(20_500);
  await game.press(AskBox.Instance.btn_sure, 2000);
  expect([bought(), heard]).toEqual([1, []]);
  server.network = next => next();
  await game.run(5000);
  expect([bought(), heard]).toEqual([1, [{ result: true }]]);
  buy();
  await game.run(100);
  buy();
  await game.run(100);
  expect({ bought: bought(), heard: heard.length }).toEqual({ bought: 3, heard: 3 });
  game.end();
});

test('a purchase repeated after an error is paid once; after a lost refusal the server decides anew', async () => {
  const buy = () => server.send(request('presentShop/buyGood', { userId: 0, ...roses }));
  server.network = next => {
    next();
    throw new Error('cut');
  };
  await expect(buy()).rejects.toThrow('cut');
  server.network = next => next();
  await buy();
  expect(bought()).toBe(1);
  await buy();
  expect(bought()).toBe(2);
});

test('an answer is kept for an hour', async () => {
  let now = 0;
  server = new GameServer({ clock: () => now });
  const buy = (line?: AbortSignal) => server.send(request('presentShop/buyGood', { userId: 0, ...roses }), line);
  const cut = new AbortController();
  server.network = next => {
    const answer = next();
    cut.abort();
    return answer;
  };
  await buy(cut.signal);
  now += 61 * 60 * 1000;
  await buy();
  expect(bought()).toBe(2);
});

test('a purchase is kept for the page that asked, until its answer has arrived there; a reloaded page buys anew', async () => {
  /** A page in which both players are logged in. */
  const open = (page: string, sessions: string[] = []) => {
    const client: Client = { sessions, page, receipts: [] };
    const send = async <P extends Path>(path: P, fields: FieldsAt<P>) => server.send({ ...request(path, fields), client });
    const enter = async (account: string) => {
      const { uuid, token, appId } = server.signIn(account);
      await send('info/doServerLogin', { app_id: appId, open_id: uuid, token });
    };
    return { send, enter, reload: () => open(`${page} reloaded`, sessions) };
  };
  const [phone, tablet] = [open('phone'), open('tablet')];
  for (const device of [phone, tablet]) for (const account of ['late', 'mid']) await device.enter(account);
  const [late, mid] = [server.player('late'), server.player('mid')];
  const before = late.goods[roses.goodId]!;
  const buy = async ({ send }: typeof phone) => {
    await send('presentShop/buyGood', { userId: late.user.userId, ...roses }).catch(() => {});
    return late.goods[roses.goodId]! - before;
  };
  server.network = next => {
    next();
    throw new Error('cut');
  };
  expect(await buy(phone)).toBe(1);
  server.network = next => next();
  expect(await buy(tablet)).toBe(2);
  expect(await buy(phone.reload())).toBe(3);
  expect(await buy(phone)).toBe(3); // the answer that was cut
  await phone.send('info/editPetName', { userId: mid.user.userId, name: '米' });
  expect(await buy(phone)).toBe(4);
});

test('a card that is locked, unlocked and locked again is locked, whichever answers were lost', async () => {
  const card = () => server.player('late').cards[0]!;
  logIn(server, 'late');
  const { userId } = server.player('late').user;
  const lock = (isLock: 0 | 1) => server.send(request('card/changeCardLockState', { userId, cardOrder: card().cardOrder, isLock }));
  server.network = next => {
    next();
    throw new Error('cut');
  };
  await expect(lock(1)).rejects.toThrow('cut');
  server.network = next => next();
  await lock(0);
  await lock(1);
  expect(card().isLock).toBe(1);
});

test('a server killed before its answer still gives that answer after the restart, once', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'players-'));
  const file = join(folder, 'players.json');
  const start = () => new GameServer({ file, log: () => {} });
  const buy = async () => (await server.send(request('presentShop/buyGood', { userId: 0, ...roses })), bought());
  server = start();
  server.network = next => {
    next();
    throw new Error('killed');
  };
  await expect(buy()).rejects.toThrow('killed');
  server = start();
  expect(await buy()).toBe(1);
  server = start();
  expect(await buy()).toBe(2);
  rmSync(folder, { recursive: true });
});

/** Connects a server to a port of this machine. */
async function listen(gameServer = server) {
  const http = createServer(httpHandler(gameServer));
  cleanUps.push(() => {
    http.closeAllConnections();
    http.close();
  });
  await new Promise<void>(listening => http.listen(0, '127.0.0.1', listening));
  const { port } = http.address() as AddressInfo;
  return { http, port, address: `http://127.0.0.1:${port}/` };
}
const cleanUps: (() => void)[] = [];
afterEach(() => {
  for (const cleanUp of cleanUps.splice(0)) cleanUp();
});

const { path, text } = request('presentShop/buyGood', { userId: 0, ...roses });
const call = `POST /${path} HTTP/1.1\r\nHost: game\r\nContent-Length: ${text.length}\r\n\r\n${text}`;

test('over a real connection: a repeated call gets the first answer until it has arrived, whatever becomes of the connections', async () => {
  const { http, port, address } = await listen();
  const send = openPage(address);
  const silent = connect(port, '127.0.0.1'); // the answer on this connection never arrives, and nobody closes it
  silent.write(call);
  await once(silent, 'data');
  expect(await (await send(path, text)).json()).toEqual({ success: 1, data: { result: true } });
  expect(bought()).toBe(1);
  http.closeIdleConnections();
  await send(path, text);
  await send(path, text);
  expect(bought()).toBe(3);
});

test('a call aborted before a busy server read it is not paid in addition to the next one', async () => {
  const { port } = await listen();
  const lines = [connect(port, '127.0.0.1'), connect(port, '127.0.0.1')] as const;
  await Promise.all(lines.map(line => once(line, 'connect')));
  lines[0].end(call); // both calls wait in the queue of the busy server
  lines[1].write(call);
  const [answer] = (await once(lines[1], 'data')) as [Buffer];
  expect(answer.toString()).toContain('"result":true');
  expect(bought()).toBe(1);
});
