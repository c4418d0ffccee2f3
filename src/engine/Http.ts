export interface HttpRequest {
  /** Ready to travel: its parameters are percent-encoded. */
  url: string;
  method: 'GET' | 'POST';
  /** Sent with a POST. */
  body?: string | undefined;
  headers?: Record<string, string> | undefined;
}

export interface HttpAnswer {
  complete: (text: string) => void;
  /** The server could not be reached, or refused with a status instead of an answer. */
  error: (value: unknown) => void;
}

export interface Transfer {
  /** Neither `complete` nor `error` is called after this. */
  abort(): void;
}

/** The way to the server. Tests put the server itself in its place. */
export type Transport = (request: HttpRequest, signal: AbortSignal) => Promise<string>;

const overNetwork: Transport = async ({ url, method, body = '', headers = {} }, signal) => {
  const answer = await fetch(url, { method, headers, signal, body: method === 'GET' ? null : body, cache: 'no-store' });
  if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`.trim());
  return answer.text();
};

class Http {
  transport: Transport = overNetwork;

  /** Calls exactly one of the two functions, once, after `send` has returned. */
  send(request: HttpRequest, { complete, error }: HttpAnswer): Transfer {
    const stop = new AbortController();
    // Called from outside of the promise, so that an error of the caller is an ordinary one and no failed request.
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
