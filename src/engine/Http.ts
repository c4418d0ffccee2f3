export interface HttpRequest {
  /** The address with its parameters, percent-encoded. */
  url: string;
  method: 'GET' | 'POST';
  /** The content of a POST. */
  body?: string | undefined;
  headers?: Record<string, string> | undefined;
}

export interface HttpAnswer {
  complete: (text: string) => void;
  /** The server could not be reached, or answered with an error status. */
  error: (value: unknown) => void;
}

export interface Transfer {
  /** Cancels the request. Neither `complete` nor `error` is called afterwards. */
  abort(): void;
}

/** Sends a request. Tests replace it with the stand-in server. */
export type Transport = (request: HttpRequest, signal: AbortSignal) => Promise<string>;

const overNetwork: Transport = async ({ url, method, body = '', headers = {} }, signal) => {
  const answer = await fetch(url, { method, headers, signal, body: method === 'GET' ? null : body, cache: 'no-store' });
  if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`.trim());
  const text = await answer.text();
  // Only now has the whole answer arrived, and the server may forget it.
  const receipt = answer.headers.get('receipt');
  if (receipt) document.cookie = `${receipt}=; Max-Age=3600; Path=/; SameSite=Strict`;
  return text;
};

class Http {
  transport: Transport = overNetwork;

  /** Sends a request and calls either `complete` or `error`, once, after `send` has returned. */
  send(request: HttpRequest, { complete, error }: HttpAnswer): Transfer {
    const stop = new AbortController();
    // The callbacks run in a microtask of their own, so that an error in a callback is not taken for a failed request.
    const tell = (call: () => void) =>
      queueMicrotask(() => {
        if (!stop.signal.aborted) call();
      });
    this.transport(request, stop.signal).then(
      text => tell(() => complete(text)),
      (reason: unknown) => tell(() => error(reason)),
    );
    return { abort: () => stop.abort() };
  }
}

export const http = new Http();
