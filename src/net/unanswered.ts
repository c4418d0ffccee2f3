import { session } from '../core/session';
import { http } from '../engine/Http';
import type { CallName, Values } from './catalogue';

type Fields = Readonly<Record<string, unknown>>;

interface LostCall {
  name: string;
  fields: Fields;
  at: number;
}

/** Milliseconds for which the server keeps an answer that has not arrived. */
const KEPT = 60 * 60 * 1000;

let lostCalls: readonly LostCall[] = [];
session.onLogout(() => {
  lostCalls = [];
  http.forgetCalls();
});

const includes = (fields: Fields, some: Fields): boolean => Object.entries(some).every(([key, value]) => fields[key] === value);

/**
 * Finds a call whose answer was lost, by its name and the fields that are known. The server may have carried out the call. The same call with
 * the same fields brings the kept answer and costs nothing. Screens look for such a call:
 *
 * - Before they check a price, as the player may have spent her last coins on the lost call:
 *   `if (!unanswered('plot_buyPlot', { plotId }) && !GameUtil.checkMoneyEnough(type, price)) return;`
 * - When the server refuses a call, or has nothing left to give. The lost call may have used up what was needed, so they repeat the lost call,
 *   and the player sees what she got.
 * - When they open with rewards that the player can claim. A reward that the server has given, but whose answer was lost, was never shown. So
 *   they claim it once more.
 *
 * The kept answer may describe an earlier state. The `reload` callback of a call loads the present state after it.
 *
 * In the `fail` of a call, look only after a refusal (`isRefusal`). Otherwise this function finds the call that has just failed.
 */
export function unanswered<Name extends CallName>(name: Name, known: Partial<Values<Name>> = {}): Values<Name> | undefined {
  const found = lostCalls.findLast(call => call.name === name && Date.now() - call.at < KEPT && includes(call.fields, known));
  return found?.fields;
}

/** Notes whether the answer to a call has arrived. */
export function noteAnswer(name: string, fields: Fields, hasArrived: boolean): void {
  lostCalls = lostCalls.filter(call => call.name !== name || !includes(call.fields, fields));
  if (!hasArrived) lostCalls = [...lostCalls, { name, fields, at: Date.now() }];
}
