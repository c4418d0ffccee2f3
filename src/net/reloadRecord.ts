import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { session } from '../core/session';
import { wallClock } from '../engine/Clock';
import type { UserInfoDTO } from './answers/info';
import { BaseNetDao } from './BaseNetDao';
import { calls } from './catalogue';
import { isLoginTrouble, type Failure } from './Failure';
import { FormParam } from './FormParam';
import { LoginUserUtil } from './LoginUserUtil';

const { path, method, autoFields, example } = calls.queryUserInfo;

/** Milliseconds until the record is requested again after a failure. They double with each failure, up to `LONGEST_RETRY`. */
const RETRY = 5000;
const LONGEST_RETRY = 20_000;
let retryDelay = RETRY;

/** Whether the record has changed since the last request for it. The answer to that request is then ignored. */
let isOutdated = false;
/** The owner of the timers. */
const reloading = {};

/** Reloads the player's record and updates the screens that show it; once for all changes of a frame. */
export function reloadRecord(): void {
  isOutdated = true;
  retryDelay = RETRY;
  wallClock.callLater(reloading, requestRecord);
}
session.onLogout(() => wallClock.clear(reloading, requestRecord));

/** Ignores a record that is on its way and loads it again. Needed when the client has just changed the record without reloading it. */
export function renewRecordOnItsWay(): void {
  if (BaseNetDao.isWaitingFor(path)) reloadRecord();
}

function requestRecord(): void {
  // A second request would take the place of the callbacks of the first one.
  if (BaseNetDao.isWaitingFor(path)) return wallClock.callLater(reloading, requestRecord);
  isOutdated = false;
  BaseNetDao.connect({
    path,
    method,
    param: new FormParam(autoFields({ userId: LoginUserUtil.queryLoginUserId(), now: Date.now() })),
    callbacks: { success: record => recordCame(record as UserInfoDTO), fail: tryAgain },
    showLoading: false,
    endless: false,
    alertWhenLost: false,
    keepsTrying: true,
    example,
  });
}

function recordCame(record: UserInfoDTO): void {
  if (isOutdated) return;
  // A story writes default names into the player's record. The server doesn't know them, so they are kept while the story is open.
  const { firstName, lastName, petName } = CommonParams.userInfo;
  CommonParams.setUserInfo(CommonParams.isDramaLayer ? { ...record, firstName, lastName, petName } : record);
  EventManager.SendEvent(EventName.CAPITAL_CHANGE);
  EventManager.SendEvent(EventName.CHANGE_USER_INFO);
}

function tryAgain(why: Failure): void {
  if (isLoginTrouble(why)) return;
  wallClock.once(retryDelay, reloading, requestRecord);
  retryDelay = Math.min(2 * retryDelay, LONGEST_RETRY);
}
