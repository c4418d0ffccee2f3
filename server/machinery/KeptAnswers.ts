/** After this time she means it anew, whatever became of the first answer. */
const HOUR = 60 * 60 * 1000;

interface Kept {
  answer: string;
  at: number;
  /** The line on which it reached her; nothing while it is on its way or lost. A line that breaks at the very end is lost too. */
  line?: AbortSignal;
}

/**
 * Answers to calls that have changed something, until they have reached the player.
 *
 * The protocol has no id for a call. A client that hears nothing for five seconds hangs up and sends the same fields again, and so
 * does a player who is told that it failed. So who asks the same before she has had the answer gets that answer, and nothing is
 * carried out a second time. Once it has reached her, the same fields are a new call: two purchases are two.
 */
export class KeptAnswers {
  private readonly kept = new Map<string, Kept>();

  keep(call: string, answer: string, now: number): void {
    for (const [old, { at }] of this.kept) if (now - at >= HOUR) this.kept.delete(old);
    this.kept.set(call, { answer, at: now });
  }

  /** The answer that she still waits for. */
  find(call: string, now: number): string | undefined {
    const kept = this.kept.get(call);
    const hasReachedHer = kept?.line && !kept.line.aborted;
    return kept && !hasReachedHer && now - kept.at < HOUR ? kept.answer : undefined;
  }

  /** An answer has come to the end of this line. */
  arrived(call: string, answer: string, line: AbortSignal): void {
    const kept = this.kept.get(call);
    if (kept?.answer === answer && !line.aborted) kept.line = line;
  }
}
