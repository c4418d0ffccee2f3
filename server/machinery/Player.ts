import type { UserInfoDTO } from '../../src/net/answers/info';

/** Where a player begins: having played nothing, in the middle of the story, or with everything unlocked. */
export type Start = 'new' | 'mid' | 'late';
export type AtStart<Drawer> = Record<Start, Drawer>;
/** The accounts "mid" and "late" have played before, any other begins at the beginning. */
export const startOf = (uuid: string): Start => (uuid === 'mid' || uuid === 'late' ? uuid : 'new');

/**
 * All that the server knows of a player. Each feature adds a drawer of its own, in its own file:
 *
 *   declare module '../machinery/Player' {
 *     interface Player { notices: number[] }
 *   }
 */
export interface Player {
  account: {
    /** The player's id at the phone's platform; empty for the one who plays without a phone. */
    uuid: string;
    logins: number;
    /** Hashes: the tokens themselves are the phone's. */
    tokens: string[];
    /** Hashes of what the browsers show in which she has logged in. */
    sessions: string[];
  };
  /** The record as the client gets it. */
  user: UserInfoDTO;
  /** How many she has of each good, by its id. A good that is used up stays, with 0. */
  goods: Record<number, number>;
  /** For rules/counts.ts. */
  counts: Record<string, Count>;
  /** For rules/claims.ts: when each reward was claimed last, as a day, a week or 0 for once and for all. */
  claims: Record<string, number>;
  /** For rules/passes.ts: the day after the last one, by the pass's name. */
  passes: Record<string, number>;
  /** For KeptAnswers.ts: answers that may not have reached her yet, by their calls. */
  unheard: Record<string, { answer: string; at: number }>;
  /** For rules/chance.ts. */
  luck: number;
}

export interface Count {
  ever: number;
  day: number;
  today: number;
  week: number;
  thisWeek: number;
}
