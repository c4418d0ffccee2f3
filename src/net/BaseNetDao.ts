import { AskBox } from '../core/tips/AskBox';
import { CommonParams } from '../core/CommonParams';
import { ErrorTips } from '../core/tips/ErrorTips';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { LogUtil } from '../core/util/LogUtil';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { wallClock } from '../engine/Clock';
import { http, type Transfer } from '../engine/Http';
import { nativeBridge } from '../engine/NativeBridge';
import { AppConfig, nativeClass } from './AppConfig';
import { isLoginTrouble, type Failure } from './Failure';
import type { FormParam } from './FormParam';
import { normalize } from './normalize';
import { LoadingMask } from './LoadingMask';
import type { ResponseEnvelope } from './ResponseEnvelope';
import { ServerCodeQuery } from './ServerCodeQuery';

/** Milliseconds without an answer after which a request is sent again. */
const PATIENCE = 5000;
/** The number of attempts after which the player is asked whether to continue. */
const MAX_ATTEMPTS = 4;

export interface Request {
  path: string;
  method: 'GET' | 'POST';
  param: FormParam;
  callbacks: {
    success?: ((data: unknown) => void) | undefined;
    fail?: ((why: Failure) => void) | undefined;
    /** Leaves the screen whose content is requested. Runs when the player stops waiting and there is no `fail`. */
    leave?: () => unknown;
  };
  /** Whether the loading mask shows until the answer arrives. */
  showLoading: boolean;
  /** Whether the request has no time-out. With a loading mask it has one all the same, so that the player isn't locked out. */
  endless: boolean;
  /** Whether a message about a lost connection shows also without a loading mask. */
  alertWhenLost: boolean;
  /** Whether the request is sent again and again until the answer arrives. The player is never asked whether to go on. */
  keepsTrying: boolean;
  /** An example of the answer, for `normalize`. */
  example: unknown;
}

/** A request that was sent. */
interface RequestRecord extends Request {
  url: string;
  /** The body of a POST. */
  body: string;
  /** The number of attempts since the player last asked for a retry. */
  times: number;
  hr?: Transfer;
}

/**
 * Sends requests to the game server. On a bad connection:
 *
 * - Without an answer for five seconds, a request is sent again. After four attempts the player is asked whether to go on trying.
 * - When the connection breaks, the player is asked at once, if the request has a loading mask and either fills a screen that doesn't handle
 *   failures itself, or belongs to a tutorial. Any other request fails, and a toast says so if it had a loading mask.
 * - When the player gives up, the request fails, and a screen that would stay empty closes. During a tutorial, which points at what the
 *   answer brings, the request is sent again instead.
 *
 * The queue uses the wall clock, as the game's clock may stand still.
 */
class RequestQueue {
  /** All requests without an answer. */
  private readonly connectRequstArr = new Set<RequestRecord>();
  /** Those requests in `connectRequstArr` that are sent again only when the player wants it. */
  private readonly retryRequestArr = new Set<RequestRecord>();

  /**
   * Sends a request. If an identical one is still without an answer, only the callbacks of the new request will run. An identical POST that
   * still waits is not even sent again, since a double tap would otherwise buy twice.
   */
  connect(request: Request): void {
    const text = request.param.toEncodedParam();
    const isGet = request.method === 'GET';
    const url = `${AppConfig.host}${request.path}${isGet ? `?${text}` : ''}`;
    const body = isGet ? '' : text;
    const same = [...this.connectRequstArr].filter(record => record.url === url && record.body === body);
    const pending = request.method === 'POST' && same.find(record => !this.retryRequestArr.has(record));
    if (pending) {
      Object.assign(pending, request);
      return LoadingMask.show(request.showLoading);
    }
    this.send({ ...request, url, body, times: 0 });
    for (const record of same) this.deleteRequest(record);
  }

  /** Whether a request to this path still waits for its answer. */
  isWaitingFor(path: string): boolean {
    return [...this.connectRequstArr].some(record => record.path === path);
  }

  /** Cancels all requests. None of their callbacks run. */
  clear(): void {
    for (const record of this.connectRequstArr) this.deleteRequest(record);
  }

  private send(record: RequestRecord): void {
    const { path, method, param, url, body, showLoading, endless } = record;
    record.times++;
    this.connectRequstArr.add(record);
    LoadingMask.show(showLoading);
    LogUtil.trace(method, path, param.toLogParam());
    const headers = {
      'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8',
      sign: getSign(param.toFormParam()),
      appPlatform: nativeBridge.platform === 'android' ? '0' : '2',
    };
    record.hr = http.send(
      { url, method, body, headers },
      { complete: text => this.onHttpRequestComplete(record, text), error: error => this.onHttpRequestError(record, String(error)) },
    );
    if (!endless || showLoading) wallClock.once(PATIENCE, record, () => this.failRetry(record));
  }

  private onHttpRequestComplete(record: RequestRecord, text: string): void {
    const answer = readAnswer(text);
    // A request that keeps trying fails here, and its caller sends it again after a pause. Repeated by `failRetry`, it would be sent
    // without any pause.
    if (!answer) return record.keepsTrying ? this.onHttpRequestError(record, 'unreadable answer') : this.failRetry(record);
    const worked = Number(answer.success) === 1;
    try {
      if (worked) answer.data = normalize(answer.data, record.example);
    } catch (error) {
      return this.onHttpRequestError(record, String(error));
    }
    this.deleteRequest(record);
    if (worked) succeed(record, answer.data);
    else refuse(record, answer);
  }

  private onHttpRequestError(record: RequestRecord, error: string): void {
    const line = `onHttpRequestError：=${record.path} params=${record.param.toLogParam()}`;
    LogUtil.error(line, error);
    ErrorTips.Instance.showErrorTips(line);
    // During a guide a lost answer can't be skipped, since the next step may need its content.
    if (record.showLoading && (CommonParams.helpId > 0 || leavesScreenEmpty(record))) return this.askBeforeRetry(record);
    this.deleteRequest(record);
    record.callbacks.fail?.(error);
    // An open question of `AskBox` already says what happened; a toast would cover it.
    if ((record.showLoading || record.alertWhenLost) && !AskBox.Instance.displayed)
      TipDialog.showTipDialog(StringUtil.UtilText('net_type_0'));
  }

  /** Repeats a request without a readable answer. */
  private failRetry(record: RequestRecord): void {
    if (record.times >= MAX_ATTEMPTS && !record.keepsTrying) return this.askBeforeRetry(record);
    cancel(record);
    this.send(record);
  }

  /** Keeps a request until the player decides whether to send it again. */
  private askBeforeRetry(record: RequestRecord): void {
    cancel(record);
    this.retryRequestArr.add(record);
    this.ask();
  }

  /** Asks once for all waiting requests, including those that time out while the question is open. */
  private ask(): void {
    if (!this.retryRequestArr.size) return;
    const box = AskBox.Instance;
    box.showBoxForNet(
      '您的网速太慢，请检查重试！',
      () => this.retry(),
      () => (CommonParams.helpId > 0 ? this.retry() : this.giveUp()),
    );
    box.once('removed', this, this.boxRemoved);
  }

  /** Asks again when another question or a cleared stage has closed the question before the player could answer. */
  private boxRemoved(): void {
    wallClock.callLater(this, this.ask);
  }

  private retry(): void {
    const waiting = [...this.retryRequestArr].reverse();
    this.retryRequestArr.clear();
    for (const record of waiting) {
      record.times = 0;
      this.send(record);
    }
  }

  private giveUp(): void {
    for (const record of this.retryRequestArr) {
      this.deleteRequest(record);
      const { showLoading, callbacks } = record;
      callbacks.fail?.(null); // the callback may cancel other requests
      if (showLoading && leavesScreenEmpty(record)) callbacks.leave?.();
    }
  }

  private deleteRequest(record: RequestRecord): void {
    cancel(record);
    this.connectRequstArr.delete(record);
    this.retryRequestArr.delete(record);
    if (![...this.connectRequstArr].some(({ showLoading }) => showLoading)) LoadingMask.hide();
  }
}

export const BaseNetDao = new RequestQueue();

/** Whether the request loads the content of a screen that doesn't handle a failure itself. */
const leavesScreenEmpty = ({ method, callbacks }: Request): boolean => method === 'GET' && !callbacks.fail;

/** Stops the timer of a request and ignores an answer that still arrives. */
function cancel(record: RequestRecord): void {
  wallClock.clearAll(record);
  record.hr?.abort();
}

/** Lets the phone sign the fields of a request. Without a phone the signature is empty. */
function getSign(text: string): string {
  return (CommonParams.encryptHttp && nativeClass('sign')?.call('getEncryptSign', text)) || '';
}

function readAnswer(text: string): ResponseEnvelope | undefined {
  try {
    const answer = JSON.parse(text) as ResponseEnvelope | null;
    if (typeof answer !== 'object' || !answer) return undefined;
    return { ...answer, errorCode: textOf(answer.errorCode), alertMsg: textOf(answer.alertMsg) };
  } catch {
    return undefined;
  }
}

/** Converts an error code, which may be a number, to a text. Other values count as missing. */
const textOf = (value: unknown): string | undefined =>
  value && (typeof value === 'string' || typeof value === 'number') ? `${value}` : undefined;

function succeed({ callbacks }: RequestRecord, data: unknown): void {
  callbacks.success?.(data);
  const { state, result, errorCode } = (data ?? {}) as { state?: unknown; result?: unknown; errorCode?: unknown };
  const reason = Number(state) || (result === false && textOf(errorCode)); // some calls send the reason as `errorCode`
  if (reason) TipDialog.showTipDialog(ServerCodeQuery.QueryServerCode(reason));
}

function refuse({ path, callbacks }: RequestRecord, answer: ResponseEnvelope): void {
  const { success, errorMSG, errorDetail, alertMsg, errorCode } = answer;
  LogUtil.trace(path, success, errorMSG, errorDetail);
  if (alertMsg) TipDialog.showTipDialog(alertMsg);
  callbacks.fail?.(answer);
  if (!errorCode) return;
  if (isLoginTrouble(answer)) EventManager.SendEvent(EventName.BEGIN_GAME);
  TipDialog.showTipDialog(ServerCodeQuery.QueryServerCode(errorCode));
}
