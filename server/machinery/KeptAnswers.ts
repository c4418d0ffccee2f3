import { randomUUID } from 'node:crypto';
import type { Player } from './Player';

/** Milliseconds after which an answer is no longer kept: the same call is then a new one. */
const HOUR = 60 * 60 * 1000;
/** Milliseconds during which a page repeats a call by itself. */
const REPEATS = 20_000;

/**
 * Answers to calls that have changed something, kept until the client has received them. They are stored together with the change, so that
 * they survive a restart of the server.
 *
 * Calls have no id in the protocol. A client without an answer after five seconds hangs up and sends the same fields again, and so does a
 * player who is told that the call failed. Such a repeated call gets the kept answer and is not carried out twice. Each kept answer carries
 * a receipt, which the browser stores as a cookie and shows with its next call. Then the same fields are a new call: two purchases are two.
 * These answers are so small that cookie and answer arrive together, or not at all.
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

  /**
   * Shortens the time for which answers are kept to `REPEATS`. Called at a login: a page that was closed repeats no calls, so the same
   * call is meant anew. Only another open page of the player may still be repeating one.
   */
  expireSoon({ undelivered }: Player, now: number): void {
    for (const kept of Object.values(undelivered)) kept.at = Math.min(kept.at, now + REPEATS - HOUR);
  },
};
