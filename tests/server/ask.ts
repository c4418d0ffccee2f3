import { callsByPath, type Client, type GameServer, type Request } from '../../server/machinery/GameServer';
import type { AnswerAt, FieldsAt, Path } from '../../src/net/catalogue';
import type { ResponseEnvelope } from '../../src/net/ResponseEnvelope';

const write = (fields: object): string =>
  Object.entries(fields)
    .map(pair => pair.map(encodeURIComponent).join('='))
    .join('&');

/** All requests come from one page. */
const client: Client = { sessions: [], page: '', receipts: [] };

export const request = <P extends Path>(path: P, fields: FieldsAt<P>): Request => ({
  path,
  method: callsByPath.get(path)!.method,
  text: write(fields),
  client,
});

export const read = (answer: string) => JSON.parse(answer) as ResponseEnvelope;

/** Sends a call and returns its data. Throws when the server refuses the call. */
export function ask<P extends Path>(server: GameServer, path: P, fields: FieldsAt<P>): AnswerAt<P> {
  const { success, data, errorCode, errorMSG } = read(server.call(request(path, fields)));
  if (success !== 1) throw new Error(`${path} was refused with ${errorCode}: ${errorMSG}`);
  return data as AnswerAt<P>;
}

export function logIn(server: GameServer, account: string) {
  const { uuid, token, appId } = server.signIn(account);
  return ask(server, 'info/doServerLogin', { app_id: appId, open_id: uuid, token });
}

/** Sends requests like a page in a browser: it stores sessions and receipts of the answers that arrive, and shows them with the next request. */
export function openPage(address: string) {
  const cookies = new Map<string, string>();
  let receipt = '';
  return async (path: string, body?: string): Promise<Response> => {
    const cookie = [...cookies].map(pair => pair.join('=')).join('; ');
    const headers = { cookie, receipts: receipt };
    const answer = await fetch(address + path, { headers, ...(body !== undefined && { method: 'POST', body }) });
    for (const line of answer.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
      cookies.set(name, value);
    }
    receipt = answer.headers.get('receipt') ?? '';
    return answer;
  };
}
