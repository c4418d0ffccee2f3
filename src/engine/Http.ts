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

const newId = (): string => Math.random().toString(36).slice(2);

/** Sends a request. Tests replace it with the stand-in server. */
export type Transport = (request: HttpRequest, signal: AbortSignal) => Promise<string>;

const overNetwork: Transport = async ({ url, method, body = '', headers = {} }, signal) => {
  const { page, receipts } = http;
  const isBeside = !/^\w+:/.test(url); // browsers let other servers get only the headers that they allow
  const allHeaders = { ...headers, ...(isBeside && { page, receipts: receipts.join(' ') }) };
  const answer = await fetch(url, { method, headers: allHeaders, signal, body: method === 'GET' ? null : body, cache: 'no-store' });
  if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`.trim());
  const text = await answer.text();
  const receipt = answer.headers.get('receipt');
  // Only now has the whole answer arrived, so that the server may forget it. A login page in its place has no receipt.
  if (receipt !== null) http.receipts = http.receipts.filter(one => !receipts.includes(one)).concat(receipt || []);
  return text;
};

class Http {
  transport: Transport = overNetwork;
  /** Identifies the calls of this page since the last log-out. The server recognises a repeated call by it, and carries it out once. */
  page = newId();
  /** Receipts of answers that have arrived. The server hears of them with the next request. */
  receipts: readonly string[] = [];

  /** Gives up all calls without an answer: the same call is then a new one. */
  forgetCalls(): void {
    this.page = newId();
  }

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
