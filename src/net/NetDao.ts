import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { ZBaseView } from '../core/screens/ZBaseView';
import type { Node } from '../engine/Node';
import type { Declined } from './answers/base';
import { BaseNetDao } from './BaseNetDao';
import { calls, type Answer, type Call, type CallName, type HasOptionalMask, type Values } from './catalogue';
import { isLoginTrouble, isRefusal, type Failure } from './Failure';
import { FormParam } from './FormParam';
import { LoginUserUtil } from './LoginUserUtil';
import { reloadRecord } from './reloadRecord';
import { noteAnswer, unanswered } from './unanswered';

/*
 * All calls to the game server, named like their rows in the catalogue:
 *
 *   NetDao.queryUserInfo({ success: user => … });
 *   NetDao.markRead({ chapterId, plotId, chooseId }, { success: answer => …, fail: why => … });
 *   NetDao.queryAchievement({ success, showLoading: false });        for calls whose caller decides about the loading mask
 *
 * A new call only needs a new row. `owner` is the screen that receives the answer; `done` runs when the server has accepted a call that it
 * can decline:
 *
 *   NetDao.chuyou_buyGood({ goodId, num }, { owner: this, done: this.bought });
 *   NetDao.queryUserCardNew({ personId }, { owner: this, about: () => this.hero, success: this.cardsCame });
 */

/**
 * All callbacks are optional, and only one of them runs, apart from `reload`. If the same call is made again before its answer arrives, only
 * the callbacks of the later call run.
 */
export interface Callbacks<Data = unknown> {
  success?: ((data: Data) => void) | undefined;
  /** Like `success`, but runs only when the server has accepted the call. A refusal is shown to the player automatically. */
  done?: ((data: Accepted<Data>) => void) | undefined;
  /**
   * Runs when the call has failed: refused, without an answer, or with `done` also declined. A GET with a loading mask and without `fail` asks
   * the player to repeat it when the connection is lost.
   */
  fail?: ((why: Failure) => void) | undefined;
  /**
   * Loads the present state for the screen. Runs after the other callback when the answer to an earlier call of the same name was lost: the new
   * answer may be the kept one, and the screen may show a state from before the lost call.
   */
  reload?: (() => void) | undefined;
  /** The screen that receives the answer. The callbacks don't run once it has left the display. */
  owner?: Node | undefined;
  /** Returns what the answer is about, such as the displayed hero. If this has changed meanwhile, the callbacks don't run. */
  about?: (() => unknown) | undefined;
}

type Accepted<Data> = Data extends { result: boolean } ? Extract<Data, { result: true }> : Data;

const isDeclined = (data: unknown): boolean => data === false || (data as Partial<Declined> | null | undefined)?.result === false;

/**
 * The callbacks of a call without `done`, as a declined call runs `fail`. They do nothing when `owner` has closed or `about` has changed.
 * `screen` receives the answer.
 */
interface Listeners<Data> extends Pick<Callbacks<Data>, 'success' | 'fail' | 'reload'> {
  screen: Node | undefined;
}

/** Converts callbacks for functions that process an answer before they pass it on. */
export function listeners<Data>({ success, done, fail, reload, owner: screen, about }: Callbacks<Data>): Listeners<Data> {
  const subject = about?.();
  const guarded = <Args extends unknown[]>(method: ((...args: Args) => void) | undefined) => {
    if (!method) return undefined;
    const handler = screen ? HandlerRegistry.create(screen, method) : method;
    return (...args: Args): void => {
      if (about?.() === subject) handler(...args);
    };
  };
  const failed = guarded(fail);
  const others = { fail: failed, reload: guarded(reload), screen };
  if (!done) return { success: guarded(success), ...others };
  const accepted = guarded(done);
  return { success: data => (isDeclined(data) ? failed?.('declined') : accepted?.(data as Accepted<Data>)), ...others };
}

/** Values that are sent for fields that the caller leaves out. */
const defaultValues = { getLoginSevenDaysReward: { cardId: 0 }, deleteUserPhoneMessage: { videoId: '', messageId: '' } };
type DefaultValues = typeof defaultValues;

type Given<Name extends CallName> = Name extends keyof DefaultValues
  ? Omit<Values<Name>, keyof DefaultValues[Name]> & {
      [Field in keyof Values<Name> & keyof DefaultValues[Name]]?: Values<Name>[Field] | undefined;
    }
  : Values<Name>;
interface WhenLost {
  /** Shows a message when the connection is lost, as calls with `alertWhenLost` in their row always do. */
  alertWhenLost?: boolean;
  /** The screen whose content is loaded; by default `owner`. A player who doesn't want to wait for the first content leaves the screen. */
  screen?: Node | undefined;
}
type Options<Name extends CallName> = Callbacks<Answer<Name>> &
  WhenLost &
  (Name extends HasOptionalMask ? { showLoading?: boolean } : unknown);
type Wrapper<Name extends CallName> = keyof Values<Name> extends never
  ? (options?: Options<Name>) => void
  : (values: Given<Name>, options?: Options<Name>) => void;
/** The functions for all calls. Their type is made from the rows, so that an editor finds the row of a call by "go to definition". */
type Wrappers = { readonly [Name in keyof typeof calls]: Name extends CallName ? Wrapper<Name> : never };

type AnyValues = Readonly<Record<string, number | string | undefined>>;
type AnyOptions = Callbacks & WhenLost & { showLoading?: boolean };

/**
 * Calls whose screens show the gains step by step (a gift flies to the hero, a token moves, the story goes on) and reload the player's record
 * at the end. After every other accepted POST the record is reloaded automatically.
 */
const reloadedByTheirScreens: readonly string[] = [
  'chuyou_giveGift',
  'help_newerGiveGift',
  'playChess',
  'hd_doPieceUserCard',
  'markRead',
  'help_saveUserHelpRecord',
] satisfies CallName[];

/** A GET that uses something up. As with a POST, the server may have carried it out although its answer was lost. */
const USES_UP = 'useGoods' satisfies CallName;

function send(name: string, call: Call, values: AnyValues, options: AnyOptions): void {
  const { showLoading, alertWhenLost, screen = options.owner, ...callbacks } = options;
  const autoFields = call.autoFields({ userId: LoginUserUtil.queryLoginUserId(), now: Date.now() });
  const defaults: AnyValues = { ...defaultValues[name as keyof DefaultValues] };
  const fields = Object.fromEntries(Object.keys(call.fieldTypes).map(field => [field, values[field] ?? defaults[field] ?? '']));
  const { success, fail, reload } = listeners(callbacks);
  const changesRecord = (call.method === 'POST' && !call.endless) || name === USES_UP;
  const reloadsRecord = changesRecord && !reloadedByTheirScreens.includes(name);
  const wasLost = unanswered(name as CallName) !== undefined;
  const failed = (why: Failure): void => {
    if (!isLoginTrouble(why)) {
      noteAnswer(name, fields, isRefusal(why));
      reloadRecord(); // the server may have carried out the call, or an earlier attempt
    }
    fail?.(why);
  };
  BaseNetDao.connect({
    path: call.path,
    method: call.method,
    param: new FormParam({ ...autoFields, ...fields }),
    callbacks: {
      success: data => {
        noteAnswer(name, fields, true);
        if (call.method === 'GET' && screen instanceof ZBaseView) screen.hasContent = true;
        if (reloadsRecord && !isDeclined(data)) reloadRecord();
        success?.(data);
        if (wasLost) reload?.();
      },
      fail: changesRecord ? failed : fail, // a GET without `fail` must stay without one, so that the player is asked to repeat it
      leave: () => screen instanceof ZBaseView && screen.leaveIfEmpty(),
    },
    showLoading: showLoading ?? call.mask.startsWith('on'),
    endless: call.endless ?? false,
    alertWhenLost: alertWhenLost ?? call.alertWhenLost ?? false,
    keepsTrying: false,
    example: call.example,
  });
}

const wrapper = (name: string, call: Call) =>
  Object.keys(call.fieldTypes).length
    ? (values: AnyValues, options: AnyOptions = {}) => send(name, call, values, options)
    : (options: AnyOptions = {}) => send(name, call, {}, options);

const wrappers = Object.fromEntries(
  Object.entries(calls).map(([name, call]) => [name, wrapper(name, call as Call)]),
) as unknown as Wrappers;

/** The id of an ending that the server records by itself. */
export const NOTED = 1212;

export const NetDao: Wrappers = {
  ...wrappers,
  active: (values, options) => {
    if (values.achievementId !== NOTED) wrappers.active(values, options);
  },
};
