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
import type { FormParam } from './FormParam';
import { fit } from './fit';
import { LoadingMask } from './LoadingMask';
import type { ResponseEnvelope } from './ResponseEnvelope';
import { ServerCodeQuery } from './ServerCodeQuery';

/** A request without an answer after this time is sent again. */
const PATIENCE = 5000;
/** After so many sends the player is asked whether to go on. */
const SENDS = 4;

/** Why a call did not work: what the server said, the error on the way there, or null when the player gave up waiting. */
export type Failure = ResponseEnvelope | string | null;

export interface Request {
  path: string;
  method: 'GET' | 'POST';
  param: FormParam;
  callbacks: { success?: ((data: unknown) => void) | undefined; fail?: ((why: Failure) => void) | undefined };
  /** The player waits for the answer. */
  showLoading: boolean;
  /** It may take any time, and is not sent again when it does. Not so while the player waits: she is asked whether to go on. */
  endless: boolean;
  /** The player reads it when the line was cut, also where no mask shows. */
  tellsCut: boolean;
  /** An example of what the answer must contain, for `fit`. */
  like: unknown;
}

/** A request on its way. */
interface RequestRecord extends Request {
  url: string;
  /** What a POST carries. */
  body: string;
  /** How often it was sent since the player asked for it. */
  times: number;
  hr?: Transfer;
}

/** Sends requests to the game server and repeats those without an answer. It uses the wall clock: the game's own time may be stopped. */
class RequestQueue {
  /** Every request without an answer. */
  private readonly connectRequstArr = new Set<RequestRecord>();
  /** Those of them that are sent again only if the player says so. */
  private readonly retryRequestArr = new Set<RequestRecord>();

  /**
   * Of identical requests only the callbacks of the latest run, and the others are dropped. What changes something is not sent again
   * while it is on its way: whoever taps twice would do it twice, or hear that she has it already.
   */
  connect(request: Request): void {
    const text = request.param.toEncodedParam();
    const isGet = request.method === 'GET';
    const url = `${AppConfig.host}${request.path}${isGet ? `?${text}` : ''}`;
    const body = isGet ? '' : text;
    const same = [...this.connectRequstArr].filter(record => record.url === url && record.body === body);
    const onItsWay = request.method === 'POST' && same.find(record => !this.retryRequestArr.has(record));
    if (onItsWay) {
      Object.assign(onItsWay, request);
      return LoadingMask.show(request.showLoading);
    }
    this.send({ ...request, url, body, times: 0 });
    for (const record of same) this.deleteRequest(record);
  }

  /** Whether a request to this path is still without an answer. An identical request would replace its callbacks. */
  isWaitingFor(path: string): boolean {
    return [...this.connectRequstArr].some(record => record.path === path);
  }

  /** Drops all requests that still wait. None of their callbacks run. */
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
    if (!answer) return this.failRetry(record);
    const worked = Number(answer.success) === 1;
    try {
      if (worked) answer.data = fit(answer.data, record.like);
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
    // In a guide every answer counts: its finger points at what the answer brings.
    if (record.showLoading && (CommonParams.guideStep || leavesGap(record))) return this.waitForHer(record);
    this.deleteRequest(record);
    record.callbacks.fail?.(error);
    // Where she is asked what to do, the toast would only lie over the question.
    if ((record.showLoading || record.tellsCut) && !AskBox.Instance.displayed) TipDialog.showTipDialog(StringUtil.UtilText('net_type_0'));
  }

  /** No answer, or one that nobody can read. */
  private failRetry(record: RequestRecord): void {
    if (record.times >= SENDS) return this.waitForHer(record);
    silence(record);
    this.send(record);
  }

  /** It is sent again when she says so. */
  private waitForHer(record: RequestRecord): void {
    silence(record);
    this.retryRequestArr.add(record);
    this.ask();
  }

  /** One question for all requests that wait, also for those that time out while it is open. */
  private ask(): void {
    if (!this.retryRequestArr.size) return;
    const box = AskBox.Instance;
    box.showBoxForNet(
      '您的网速太慢，请检查重试！',
      () => this.retry(),
      () => this.giveUp(),
    );
    box.once('removed', this, this.boxRemoved);
  }

  /** The question is asked again when it has left without an answer: another one took its place, or the stage was cleared. */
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
      record.callbacks.fail?.(null); // which may clear the rest of them
    }
  }

  private deleteRequest(record: RequestRecord): void {
    silence(record);
    this.connectRequstArr.delete(record);
    this.retryRequestArr.delete(record);
    if (![...this.connectRequstArr].some(({ showLoading }) => showLoading)) LoadingMask.hide();
  }
}

export const BaseNetDao = new RequestQueue();

/** Whether a screen would stay empty without the answer: it has asked for its content, and does not hear of failures. */
const leavesGap = ({ method, callbacks }: Request): boolean => method === 'GET' && !callbacks.fail;

/** Stops its timer, and ignores an answer that still arrives. */
function silence(record: RequestRecord): void {
  wallClock.clearAll(record);
  record.hr?.abort();
}

/** The phone signs the text as it was typed. Without a phone there is no signature. */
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

/** Codes may come as numbers. Any other value than a number or a text counts as missing. */
const textOf = (value: unknown): string | undefined =>
  value && (typeof value === 'string' || typeof value === 'number') ? `${value}` : undefined;

function succeed({ callbacks }: RequestRecord, data: unknown): void {
  callbacks.success?.(data);
  const { state, result, errorCode } = (data ?? {}) as { state?: unknown; result?: unknown; errorCode?: unknown };
  const reason = Number(state) || (result === false && textOf(errorCode)); // some calls name the reason of a refusal elsewhere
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

/** The server has answered, and said no. What got lost on its way is none. */
export const isRefusal = (why: Failure): why is ResponseEnvelope => typeof why === 'object' && why !== null;

/** The line was cut: nobody knows whether the server has carried out the call. */
export const isLost = (why: Failure): boolean => typeof why === 'string' && why !== 'declined';

/** The login has expired, or belongs to another player. The game begins anew by itself. */
export function isLoginTrouble(why: Failure): boolean {
  const { errorCode = '' } = isRefusal(why) ? why : {};
  return errorCode.includes('S10') || errorCode === '2500003';
}
