import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Socket } from 'node:net';
import { setImmediate as nextEventLoopTurn } from 'node:timers/promises';
import { readFields } from './fields';
import type { GameServer } from './GameServer';

const MAX_BYTES = 256 * 1024;

/** Connects the game server to a socket, as a handler for node:http or as middleware of Vite. */
export const httpHandler =
  (server: GameServer) =>
  (request: IncomingMessage, response: ServerResponse): void => {
    respond(server, request, response).catch(error => {
      server.log(`${request.url?.replace(/\?.*/, '')} gets no answer: ${error}`); // without the fields, which may hold a token
      response.destroy(); // the client sees a cut connection
    });
  };

async function respond(server: GameServer, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const { url = '', method = '', headers } = request;
  const [, path = '', query = ''] = /^\/([^?]*)\??(.*)/.exec(url) ?? [];
  const connection = connectionOf(request, response, () => server.confirmDelivery(connection));
  const text = method === 'POST' ? await body(request) : query;
  await nextEventLoopTurn(); // lets a busy server notice clients that have hung up
  const sessions = sessionsIn(headers.cookie);
  const shown = sessions.length;
  const answer = path.startsWith('platform/') // from the stand-in phone; a real phone has its own platform
    ? JSON.stringify(fromPlatform(server, path.slice('platform/'.length), text) ?? null)
    : await server.send({ path, method, text, sign: String(headers['sign'] ?? ''), sessions }, connection);
  if (sessions.length > shown)
    response.setHeader('set-cookie', `sessions=${sessions.slice(-9).join('.')}; Path=/; HttpOnly; SameSite=Strict`);
  response.writeHead(200, { 'content-type': 'application/json;charset=UTF-8', 'cache-control': 'no-store' }).end(answer);
}

/** The session ids in a cookie, one for each login, so that two players can play in one browser. */
const sessionsIn = (cookies = ''): string[] => /(?:^|; *)sessions=([^;]+)/.exec(cookies)?.[1]?.split('.') ?? [];

/** Milliseconds after an answer within which a closed connection means that the answer was lost. */
const HANG_UP_TIME = 1000;
const settling = new WeakMap<Socket, () => void>();

/**
 * A signal that aborts when the client hangs up before the answer has arrived. That an answer was sent doesn't prove that the client has
 * received it.
 */
function connectionOf({ socket }: IncomingMessage, response: ServerResponse, hasArrived: () => void): AbortSignal {
  settling.get(socket)?.(); // a new request on the same connection proves that the last answer has arrived
  const gone = new AbortController();
  const hangUp = (): void => gone.abort();
  const settle = (): void => {
    socket.off('end', hangUp).off('close', hangUp);
    if (!gone.signal.aborted) hasArrived();
  };
  socket.once('end', hangUp).once('close', hangUp);
  response.once('finish', () => {
    if (response.shouldKeepAlive) setTimeout(settle, HANG_UP_TIME).unref();
    else settle(); // a proxy opens a connection for each request, so its end says nothing about the client
  });
  settling.set(socket, settle);
  return gone.signal;
}

function fromPlatform(server: GameServer, name: string, text: string): unknown {
  const fields = Object.fromEntries(readFields(text));
  return name === 'signIn' ? server.signIn(fields['uuid'] ?? 'new') : server.tell(name, fields);
}

async function body(request: AsyncIterable<Buffer>): Promise<string> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > MAX_BYTES) throw new Error(`a request has at most ${MAX_BYTES} bytes`);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}
