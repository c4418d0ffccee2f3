import type { UserInfoDTO } from '../../src/net/answers/info';

/** The state of a new account: nothing played, in the middle of the story, or everything unlocked. */
export type Start = 'new' | 'mid' | 'late';
export type AtStart<Data> = Record<Start, Data>;
/** The accounts "mid" and "late" start with progress, all others as new players. */
export const startOf = (uuid: string): Start => (uuid === 'mid' || uuid === 'late' ? uuid : 'new');

/**
 * All data of a player. Each feature adds its own fields in its own file, and sets their first values in its `startData`:
 *
 *   declare module '../machinery/Player' {
 *     interface Player { notices: number[] }
 *   }
 */
export interface Player {
  account: {
    /** The player's id at the phone's platform; empty for the player without a phone. */
    uuid: string;
    logins: number;
    /** Hashes of the platform's login tokens. */
    tokens: string[];
    /** Hashes of the session ids of the player's browsers. */
    sessions: string[];
  };
  /** The user record as the client gets it. */
  user: UserInfoDTO;
  /** The amount of each owned good, by id. A used-up good stays, with 0. */
  goods: Record<number, number>;
  /** How often the player has done each counted action (rules/counts.ts). */
  counts: Record<string, Count>;
  /** When each reward was claimed last, as the number of a day or week, or 0 for rewards that are claimed only once (rules/claims.ts). */
  claims: Record<string, number>;
  /** The first day on which each pass is no longer valid, by the name of the pass (rules/passes.ts). */
  passes: Record<string, number>;
  /** Answers that the client may not have received yet, by call (KeptAnswers.ts). */
  undelivered: Record<string, { answer: string; at: number; receipt: string }>;
  /** The seed of the player's random numbers (rules/chance.ts). */
  luck: number;
}

export interface Count {
  ever: number;
  day: number;
  today: number;
  week: number;
  thisWeek: number;
}
