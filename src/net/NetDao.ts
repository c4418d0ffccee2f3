import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { session } from '../core/session';
import { wallClock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import type { Declined } from './answers/base';
import { BaseNetDao, isLost, type Failure } from './BaseNetDao';
import { calls, type Answer, type AsksForMask, type Call, type CallName, type Values } from './catalogue';
import { FormParam } from './FormParam';
import { LoginUserUtil } from './LoginUserUtil';

/*
 * Every call to the game server, by the name of its row in the catalogue:
 *
 *   NetDao.queryUserInfo({ success: user => … });
 *   NetDao.markRead({ chapterId, plotId, chooseId }, { success: answer => …, fail: why => … });
 *   NetDao.queryAchievement({ success, showLoading: false });        where the caller decides about the loading mask
 *
 * The row says everything else, so a new call needs nothing but its row. A screen gives itself as the owner of its methods, and what
 * the server can decline is heard by `done`:
 *
 *   NetDao.chuyou_buyGood({ goodId, num }, { owner: this, done: this.bought });
 *   NetDao.queryUserCardNew({ personId }, { owner: this, about: () => this.hero, success: this.cardsCame });
 */

/**
 * All may be left out. One of them runs, and none when the same request follows before the answer has come: then only those of the
 * later one do.
 */
export interface Callbacks<Data = unknown> {
  success?: ((data: Data) => void) | undefined;
  /** In the place of `success`: runs only when the server has done it. Why it has not, the player reads by herself. */
  done?: ((data: Accepted<Data>) => void) | undefined;
  /** There is no answer; with `done` also when the server has declined. */
  fail?: ((why: Failure) => void) | undefined;
  /** Whose methods these are: a late answer meets nobody when it has left the display. */
  owner?: Node | undefined;
  /** What the answer is about, such as the hero on show. When that has changed meanwhile, nobody hears the answer. */
  about?: (() => unknown) | undefined;
}

type Accepted<Data> = Data extends { result: boolean } ? Extract<Data, { result: true }> : Data;

const isDeclined = (data: unknown): boolean => data === false || (data as Partial<Declined> | null | undefined)?.result === false;

/** What is to run when the answer comes. For whoever does something of its own with the answer before it hands it on. */
export function listeners<Data>({ success, done, fail, owner, about }: Callbacks<Data>): Pick<Callbacks<Data>, 'success' | 'fail'> {
  const subject = about?.();
  const heard = <Args extends unknown[]>(method: ((...args: Args) => void) | undefined) => {
    if (!method) return undefined;
    const still = owner ? HandlerRegistry.create(owner, method) : method;
    return (...args: Args): void => {
      if (about?.() === subject) still(...args);
    };
  };
  const failed = heard(fail);
  if (!done) return { success: heard(success), fail: failed };
  const wasDone = heard(done);
  return { success: data => (isDeclined(data) ? failed?.('declined') : wasDone?.(data as Accepted<Data>)), fail: failed };
}

/** What travels in the place of a value that the caller doesn't have. */
const absent = { getLoginSevenDaysReward: { cardId: 0 }, deleteUserPhoneMessage: { videoId: '', messageId: '' } };
type Absent = typeof absent;

type Given<Name extends CallName> = Name extends keyof Absent
  ? Omit<Values<Name>, keyof Absent[Name]> & { [Field in keyof Values<Name> & keyof Absent[Name]]?: Values<Name>[Field] | undefined }
  : Values<Name>;
type Options<Name extends CallName> = Callbacks<Answer<Name>> & (Name extends AsksForMask ? { showLoading?: boolean } : unknown);
type Wrapper<Name extends CallName> = keyof Values<Name> extends never
  ? (options?: Options<Name>) => void
  : (values: Given<Name>, options?: Options<Name>) => void;
/** Made over the rows themselves, so that an editor leads from a call to its row. */
type Wrappers = { readonly [Name in keyof typeof calls]: Name extends CallName ? Wrapper<Name> : never };

type AnyValues = Readonly<Record<string, number | string | undefined>>;
type AnyOptions = Callbacks & { showLoading?: boolean };

/**
 * After every other POST that the server has accepted, the player's record is reloaded. These calls have screens that show the gains step by
 * step (a gift flies to the hero, a token moves, the story goes on) and reload the record at their end.
 */
const reloadedByTheirScreens: readonly string[] = [
  'chuyou_giveGift',
  'help_newerGiveGift',
  'playChess',
  'hd_doPieceUserCard',
  'markRead',
  'help_saveUserHelpRecord',
] satisfies CallName[];

/** Whether something has changed the record since it was requested: the answer on its way is outdated. */
let isOutdated = false;

/** Reloads the player's record and tells the screens that show it; once for all changes of a frame. */
export function reloadRecord(): void {
  isOutdated = true;
  wallClock.callLater(NetDao, requestRecord);
}
session.onLogout(() => wallClock.clear(NetDao, requestRecord));

function requestRecord(): void {
  if (BaseNetDao.isWaitingFor(calls.queryUserInfo.path)) return wallClock.callLater(NetDao, requestRecord);
  isOutdated = false;
  NetDao.queryUserInfo({
    success: record => {
      if (isOutdated) return;
      CommonParams.setUserInfo(record);
      EventManager.SendEvent(EventName.CAPITAL_CHANGE);
      EventManager.SendEvent(EventName.CHANGE_USER_INFO);
    },
  });
}

function send(name: string, call: Call, values: AnyValues, { showLoading, ...callbacks }: AnyOptions): void {
  const own = call.own({ userId: LoginUserUtil.queryLoginUserId(), now: Date.now() });
  const inPlace: AnyValues = { ...absent[name as keyof Absent] };
  const fields = Object.keys(call.kinds).map(field => [field, values[field] ?? inPlace[field] ?? '']);
  const { success, fail } = listeners(callbacks);
  // During a story the record holds default names, which a reload would wipe.
  const changesRecord = call.method === 'POST' && !call.endless && !reloadedByTheirScreens.includes(name) && !CommonParams.isDramaLayer;
  const failed = (why: Failure): void => {
    if (isLost(why)) reloadRecord(); // the server may have carried out the call
    fail?.(why);
  };
  BaseNetDao.connect({
    path: call.path,
    method: call.method,
    param: new FormParam({ ...own, ...Object.fromEntries(fields) }),
    callbacks: {
      success: data => {
        if (changesRecord && !isDeclined(data)) reloadRecord();
        success?.(data);
      },
      fail: changesRecord ? failed : fail, // a GET without a `fail` is asked for again
    },
    showLoading: showLoading ?? call.mask.startsWith('on'),
    endless: call.endless ?? false,
    tellsCut: call.tellsCut ?? false,
    like: call.like,
  });
}

const wrapper = (name: string, call: Call) =>
  Object.keys(call.kinds).length
    ? (values: AnyValues, options: AnyOptions = {}) => send(name, call, values, options)
    : (options: AnyOptions = {}) => send(name, call, {}, options);

const wrappers = Object.fromEntries(
  Object.entries(calls).map(([name, call]) => [name, wrapper(name, call as Call)]),
) as unknown as Wrappers;

/** An ending that the server notes by itself. */
const NOTED = 1212;

export const NetDao: Wrappers = {
  ...wrappers,
  active: (values, options) => {
    if (values.achievementId !== NOTED) wrappers.active(values, options);
  },
};
