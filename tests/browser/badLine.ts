import { once } from 'node:events';
import { createServer, request, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

/**
 * What becomes of an answer that the server has sent: none of it arrives, only its head, or only its first half, and the connection stays open;
 * or the login page of a Wi-Fi arrives in its place.
 */
export type Fault = 'swallowed' | 'head only' | 'half' | 'login page';

/** A connection to a server that disturbs single answers, or delays all of them. */
export interface BadLine {
  address: string;
  /** The paths of all answers from the server, in order, and whether the server sent the file, or only said that it is unchanged. */
  answers: { path: string; hasContent: boolean }[];
  /** The speed of the connection, which all answers share. */
  bytesPerSecond: number;
  /** Disturbs the next answers to requests whose path contains `part`. */
  disturb(part: string, fault: Fault, times?: number): void;
  close(): void;
}

const PACKET = 1400;
const LOGIN_PAGE = '<!doctype html><title>Welcome to our Wi-Fi</title>';

export async function openBadLine(server: string): Promise<BadLine> {
  const faults: { part: string; fault: Fault; times: number }[] = [];
  /** The time at which the last byte on its way has arrived. */
  let busyUntil = 0;

  function faultOf(url: string): Fault | undefined {
    const next = faults.find(({ part, times }) => times > 0 && url.includes(part));
    if (next) next.times--;
    return next?.fault;
  }

  async function deliver(answer: IncomingMessage, fault: Fault | undefined, response: ServerResponse): Promise<void> {
    const parts: Buffer[] = [];
    for await (const part of answer) parts.push(part as Buffer);
    if (fault === 'swallowed') return;
    if (fault === 'login page') return void response.writeHead(200, { 'content-type': 'text/html' }).end(LOGIN_PAGE);
    response.writeHead(answer.statusCode!, answer.headers);
    response.flushHeaders();
    if (fault === 'head only') return;
    const whole = Buffer.concat(parts);
    const content = fault === 'half' ? whole.subarray(0, whole.length / 2) : whole;
    for (let at = 0; at < content.length && !response.destroyed; at += PACKET) {
      const packet = content.subarray(at, at + PACKET);
      busyUntil = Math.max(busyUntil, Date.now()) + (1000 * packet.length) / line.bytesPerSecond;
      if (busyUntil > Date.now()) await wait(busyUntil - Date.now());
      response.write(packet);
    }
    if (!fault) response.end();
  }

  const proxy = createServer((asked, response) => {
    const { url = '', method, headers } = asked;
    const fault = faultOf(url);
    const target = request(new URL(url, server), { method, headers }, answer => {
      line.answers.push({ path: url, hasContent: answer.statusCode === 200 });
      deliver(answer, fault, response).catch(() => response.destroy());
    });
    target.on('error', () => response.destroy());
    response.on('close', () => target.destroy());
    asked.pipe(target);
  });
  proxy.listen(0, '127.0.0.1');
  await once(proxy, 'listening');
  const line: BadLine = {
    address: `http://127.0.0.1:${(proxy.address() as AddressInfo).port}/`,
    answers: [],
    bytesPerSecond: Infinity,
    disturb: (part, fault, times = 1) => void faults.push({ part, fault, times }),
    close() {
      proxy.closeAllConnections();
      proxy.close();
    },
  };
  return line;
}
