import type { Player } from './Player';

/** Milliseconds after which an answer is no longer kept: the same call is then a new one. */
const HOUR = 60 * 60 * 1000;
/** Milliseconds during which a page repeats a call by itself. */
const REPEATS = 20_000;

/**
 * Shortens the time for which answers are kept to `REPEATS`. Called at a login: a page that was closed repeats no calls, so the same call
 * is meant anew. Only another open page of the player may still be repeating one.
 */
export function expireSoon({ undelivered }: Player, now: number): void {
  for (const kept of Object.values(undelivered)) kept.at = Math.min(kept.at, now + REPEATS - HOUR);
}

/**
 * Answers to calls that have changed something, kept until the client has received them. They are stored together with the change, so that
 * they survive a restart of the server.
 *
 * Calls have no id in the protocol. A client without an answer after five seconds hangs up and sends the same fields again, and so does a
 * player who is told that the call failed. Such a repeated call gets the kept answer and is not carried out twice. Once the answer has
 * arrived, the same fields are a new call: two purchases are two.
 */
export class KeptAnswers {
  /** The connection that has carried each answer, by call. If the connection is cut, the answer counts as lost. */
  private readonly connections = new Map<string, AbortSignal | undefined>();

  keep({ undelivered }: Player, call: string, { answer, now }: { answer: string; now: number }): void {
    for (const [old, { at }] of Object.entries(undelivered)) {
      if (now - at < HOUR) continue;
      delete undelivered[old];
      this.connections.delete(old);
    }
    undelivered[call] = { answer, at: now };
    this.connections.set(call, undefined);
  }

  /** The kept answer for a repeated call; undefined for a new call. */
  find({ undelivered }: Player, call: string, now: number): string | undefined {
    const kept = undelivered[call];
    const connection = this.connections.get(call);
    const hasArrived = connection && !connection.aborted;
    if (!kept || hasArrived || now - kept.at >= HOUR) return undefined;
    this.connections.set(call, undefined);
    return kept.answer;
  }

  sent(call: string, connection: AbortSignal): void {
    if (this.connections.has(call) && !connection.aborted) this.connections.set(call, connection);
  }

  /** Forgets the connection, whose answers have all arrived. Returns their calls. */
  confirm(connection: AbortSignal): string[] {
    const calls = [...this.connections].filter(([, carrier]) => carrier === connection).map(([call]) => call);
    for (const call of calls) this.connections.delete(call);
    return calls;
  }
}
