import { ErrorTips } from '../core/tips/ErrorTips';
import { LogUtil } from '../core/util/LogUtil';
import { loader } from '../engine/Loader';

/** A line of somebody who is only heard. */
export interface Caption {
  txt: string;
  /** Milliseconds for which it is the present one. */
  time: number;
}

export const lengthOf = (captions: readonly Caption[]): number => captions.reduce((sum, { time }) => sum + time, 0);

/** Which of them is the present one after so many milliseconds. The last one stays. */
export function captionAt(captions: readonly Caption[], ms: number): number {
  let end = 0;
  const present = captions.findIndex(({ time }) => ms < (end += time));
  return present < 0 ? captions.length - 1 : present;
}

/** The words of a recording, from a file that was loaded for this one time. */
export function takeCaptions(path: string): Caption[] | undefined {
  const file = loader.getRes<{ info?: Caption[] }>(path);
  loader.clearRes(path);
  if (!file?.info) complain(`${file ? '配置缺少 info' : '配置错误 '}${path}`);
  return file?.info;
}

/** For whoever makes the files. */
export function complain(line: string): void {
  LogUtil.error(line);
  ErrorTips.Instance.showErrorTips(line);
}
