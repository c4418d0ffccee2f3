import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { http, type HttpRequest } from '../../src/engine/Http';

let server: Server;
let address = '';

beforeAll(async () => {
  server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request) body += String(part);
    if (request.url === '/never') return;
    response.writeHead(request.url === '/busy' ? 503 : 200);
    response.end(`${request.method} ${request.url} ${String(request.headers['sign'])} ${body}`);
  });
  await new Promise<void>(ready => void server.listen(0, '127.0.0.1', ready));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

const send = (request: HttpRequest) =>
  new Promise<string>(
    resolve => void http.send(request, { complete: text => resolve(text), error: value => resolve(`error: ${String(value)}`) }),
  );

test('the answer is returned as text, and the address is sent unchanged', async () => {
  const headers = { sign: 'x1' };
  expect(await send({ url: `${address}/do?a=50%25&b=%231%20%E6%9C%88`, method: 'GET', headers })).toBe(
    'GET /do?a=50%25&b=%231%20%E6%9C%88 x1 ',
  );
  expect(await send({ url: `${address}/do`, method: 'POST', body: 'a=1&b=2', headers })).toBe('POST /do x1 a=1&b=2');
});

test('a refusal and an unreachable server are errors', async () => {
  expect(await send({ url: `${address}/busy`, method: 'GET' })).toContain('error: Error: 503');
  expect(await send({ url: 'http://127.0.0.1:1/', method: 'GET' })).toContain('error: ');
});

test('after an abort no callback is called, even when the answer has arrived', async () => {
  const called = vi.fn<(value: unknown) => void>();
  const { transport } = http;
  http.transport = async () => 'an answer';
  http.send({ url: '/', method: 'GET' }, { complete: called, error: called }).abort();
  http.transport = transport;
  http.send({ url: `${address}/never`, method: 'GET' }, { complete: called, error: called }).abort();
  await send({ url: address, method: 'GET' });
  expect(called).not.toHaveBeenCalled();
});
