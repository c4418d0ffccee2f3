import { randomUUID } from 'node:crypto';
import type { Player } from './Player';

/** Milliseconds after which an answer is no longer kept: the same call is then a new one. */
const HOUR = 60 * 60 * 1000;

/**
 * Answers to calls that have changed something, kept until the client has received them. They are stored together with the change, so that
 * they survive a restart of the server.
 *
 * Calls have no id in the protocol. A client without an answer after five seconds hangs up and sends the same fields again, and so does a
 * player who is told that the call failed. Such a repeated call gets the kept answer and is not carried out twice. Each kept answer has a
 * receipt, which the page shows with its next call when the whole answer has arrived. Then the same fields are a new call: two purchases are
 * two. A page that is opened or reloaded repeats no calls of another page.
 */
export const KeptAnswers = {
  /** Returns the receipt of the answer. */
  keep({ undelivered }: Player, call: string, { answer, now }: { answer: string; now: number }): string {
    for (const [old, { at }] of Object.entries(undelivered)) if (now - at >= HOUR) delete undelivered[old];
    const receipt = randomUUID().slice(0, 8);
    undelivered[call] = { answer, at: now, receipt };
    return receipt;
  },

  has: ({ undelivered }: Player, receipt: string): boolean => Object.values(undelivered).some(kept => kept.receipt === receipt),

  /** Forgets the answer with this receipt. */
  forget({ undelivered }: Player, receipt: string): void {
    for (const [call, kept] of Object.entries(undelivered)) if (kept.receipt === receipt) delete undelivered[call];
  },

  /** The kept answer for a repeated call; undefined for a new call. */
  find({ undelivered }: Player, call: string, now: number) {
    const kept = undelivered[call];
    return kept && now - kept.at < HOUR ? kept : undefined;
  },
};
