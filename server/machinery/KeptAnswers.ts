import type { Player } from './Player';

/** After this time she means it anew, whatever became of the first answer. */
const HOUR = 60 * 60 * 1000;
/** A page repeats a call for so long by itself. */
const REPEATS = 20_000;

/**
 * For a login. A page that was closed asks for its answers no more, so the player means the same call anew. Only another page of hers
 * may still be repeating one.
 */
export function expireSoon({ unheard }: Player, now: number): void {
  for (const kept of Object.values(unheard)) kept.at = Math.min(kept.at, now + REPEATS - HOUR);
}

/**
 * Answers to calls that have changed something, until they have reached the player. They are written together with the change, so
 * that a server that is killed before it could answer still owes the answer when it is back.
 *
 * The protocol has no id for a call. A client that hears nothing for five seconds hangs up and sends the same fields again, and so
 * does a player who is told that it failed. So who asks the same before she has had the answer gets that answer, and nothing is
 * carried out a second time. Once it has reached her, the same fields are a new call: two purchases are two.
 */
export class KeptAnswers {
  /** What has carried an answer to her, by its call. A line that breaks at the very end has lost it after all. */
  private readonly lines = new Map<string, AbortSignal | undefined>();

  keep({ unheard }: Player, call: string, { answer, now }: { answer: string; now: number }): void {
    for (const [old, { at }] of Object.entries(unheard)) {
      if (now - at < HOUR) continue;
      delete unheard[old];
      this.lines.delete(old);
    }
    unheard[call] = { answer, at: now };
    this.lines.set(call, undefined);
  }

  /** The answer that she still waits for. */
  find({ unheard }: Player, call: string, now: number): string | undefined {
    const kept = unheard[call];
    const line = this.lines.get(call);
    const hasReachedHer = line && !line.aborted;
    if (!kept || hasReachedHer || now - kept.at >= HOUR) return undefined;
    this.lines.set(call, undefined);
    return kept.answer;
  }

  arrived(call: string, line: AbortSignal): void {
    if (this.lines.has(call) && !line.aborted) this.lines.set(call, line);
  }

  /** The calls whose answers this line has carried. It can lose them no more. */
  settle(line: AbortSignal): string[] {
    const calls = [...this.lines].filter(([, carrier]) => carrier === line).map(([call]) => call);
    for (const call of calls) this.lines.delete(call);
    return calls;
  }
}
