/** Lets a browser test send calls as the game does. */
import { http } from '../../src/engine/Http';

declare global {
  /** Sends a call. Returns its answer, or undefined when none has arrived within a second. */
  var call: (path: string, body?: string) => Promise<string | undefined>;
}

globalThis.call = (path, body) =>
  new Promise(done => {
    const request = { url: `api/${path}`, method: body ? 'POST' : 'GET', body } as const;
    const sent = http.send(request, { complete: done, error: () => done(undefined) });
    setTimeout(() => {
      sent.abort();
      done(undefined);
    }, 1000);
  });
