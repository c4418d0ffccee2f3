import type { GameServer, Request } from '../../server/GameServer';
import { callsByPath } from '../../server/routes';
import type { AnswerAt, FormAt, Path } from '../../src/net/catalogue';
import type { ResponseEnvelope } from '../../src/net/ResponseEnvelope';

export const formText = (form: object): string =>
  Object.entries(form)
    .map(pair => pair.map(encodeURIComponent).join('='))
    .join('&');

export const request = <P extends Path>(path: P, form: FormAt<P>): Request => ({
  path,
  method: callsByPath.get(path)!.method,
  form: formText(form),
});

export const read = (answer: string) => JSON.parse(answer) as ResponseEnvelope;

/** The data of a call that works; a refused one fails the test. */
export function ask<P extends Path>(server: GameServer, path: P, form: FormAt<P>): AnswerAt<P> {
  const { success, data, errorCode, errorMSG } = read(server.call(request(path, form)));
  if (success !== 1) throw new Error(`${path} was refused with ${errorCode}: ${errorMSG}`);
  return data as AnswerAt<P>;
}

export function logIn(server: GameServer, account: string) {
  const { uuid, token, appId } = server.signIn(account);
  return ask(server, 'info/doServerLogin', { app_id: appId, open_id: uuid, token });
}
