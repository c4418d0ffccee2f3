import type { ResponseEnvelope } from './ResponseEnvelope';

/**
 * Why a call failed, as its `fail` callback is told:
 * - an envelope: the server has refused the call;
 * - 'declined': the server has answered `result: false`, which is a failure only for calls with `done`;
 * - any other text: the error of the connection;
 * - null: the player has stopped waiting for the answer.
 *
 * After a refusal nothing has changed on the server. In the last two cases the server may have carried out the call or not, and `unanswered`
 * finds the call later.
 */
export type Failure = ResponseEnvelope | string | null;

/** Whether the server has answered that it does not carry out the call. */
export const isRefusal = (why: Failure): boolean => why === 'declined' || (typeof why === 'object' && why !== null);

/** Whether the player was asked to try again and has tapped beside the question. */
export const hasGivenUp = (why: Failure): boolean => why === null;

/** Whether the login has expired or belongs to another player. The game then returns to the login by itself. */
export function isLoginTrouble(why: Failure): boolean {
  const errorCode = (typeof why === 'object' && why?.errorCode) || '';
  return errorCode.includes('S10') || errorCode === '2500003';
}
