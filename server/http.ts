import type { IncomingMessage, ServerResponse } from 'node:http';
import { readForm } from './form';
import type { GameServer } from './GameServer';

const longestForm = 256 * 1024;

/** Gives the game server a socket: as handler of node:http, or as middleware of Vite. */
export const httpHandler =
  (server: GameServer) =>
  (request: IncomingMessage, response: ServerResponse): void => {
    respond(server, request, response).catch(error => {
      server.log(`${request.url?.replace(/\?.*/, '')} gets no answer: ${error}`); // without the form, which may hold a token
      response.destroy(); // to the client it looks like a cut line
    });
  };

async function respond(server: GameServer, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const { url = '', method = '', headers } = request;
  const [, path = '', query = ''] = /^\/([^?]*)\??(.*)/.exec(url) ?? [];
  const gone = new AbortController();
  response.once('close', () => gone.abort());
  const form = method === 'POST' ? await body(request) : query;
  const answer =
    path === 'platform/signIn' // for the stand-in phone: a real one asks its own platform
      ? JSON.stringify(server.signIn(readForm(form).get('uuid') ?? 'new'))
      : await server.send({ path, method, form, sign: String(headers['sign'] ?? '') }, gone.signal);
  response.writeHead(200, { 'content-type': 'application/json;charset=UTF-8', 'cache-control': 'no-store' }).end(answer);
}

async function body(request: AsyncIterable<Buffer>): Promise<string> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > longestForm) throw new Error(`a form has at most ${longestForm} bytes`);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}
