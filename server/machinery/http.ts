import type { IncomingMessage, ServerResponse } from 'node:http';
import { setImmediate as nextEventLoopTurn } from 'node:timers/promises';
import { sessionCookie, sessionsOf } from './cookies';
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
  const connection = connectionOf(request, response);
  const text = method === 'POST' ? await body(request) : query;
  await nextEventLoopTurn(); // lets a busy server notice clients that have hung up
  const sessions = sessionsOf(request);
  const loginsBefore = sessions.length;
  const receipts = String(headers['receipts'] ?? '')
    .split(' ')
    .filter(Boolean);
  const client = { sessions, page: String(headers['page'] ?? ''), receipts };
  const answer = path.startsWith('platform/') // from `shell/`, which acts as the phone; a real phone asks its own platform
    ? JSON.stringify(fromPlatform(server, path.slice('platform/'.length), text) ?? null)
    : await server.send({ path, method, text, sign: String(headers['sign'] ?? ''), client }, connection);
  if (sessions.length > loginsBefore) response.setHeader('set-cookie', sessionCookie(sessions));
  response.setHeader('receipt', receipts.join(' '));
  response.writeHead(200, { 'content-type': 'application/json;charset=UTF-8', 'cache-control': 'no-store' }).end(answer);
}

/** A signal that aborts when the client hangs up before it is answered. */
function connectionOf({ socket }: IncomingMessage, response: ServerResponse): AbortSignal {
  const gone = new AbortController();
  const hangUp = (): void => gone.abort();
  socket.once('end', hangUp).once('close', hangUp);
  response.once('finish', () => socket.off('end', hangUp).off('close', hangUp));
  return gone.signal;
}

function fromPlatform(server: GameServer, name: string, text: string): unknown {
  const fields = Object.fromEntries(readFields(text));
  return name === 'signIn' ? server.signIn(fields['uuid'] || 'new') : server.tell(name, fields);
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
