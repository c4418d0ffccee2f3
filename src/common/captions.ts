import { ErrorTips } from '../core/tips/ErrorTips';
import { LogUtil } from '../core/util/LogUtil';
import { loader } from '../engine/Loader';

/** A caption of a recorded voice. */
export interface Caption {
  txt: string;
  /** Milliseconds until the next caption replaces this one. */
  time: number;
}

export const lengthOf = (captions: readonly Caption[]): number => captions.reduce((sum, { time }) => sum + time, 0);

/** The index of the current caption after `ms` milliseconds. The last caption stays. */
export function captionAt(captions: readonly Caption[], ms: number): number {
  let end = 0;
  const present = captions.findIndex(({ time }) => ms < (end += time));
  return present < 0 ? captions.length - 1 : present;
}

/** The captions from a loaded file, which is then removed from the memory. */
export function readCaptions(path: string): Caption[] | undefined {
  const file = loader.getRes<{ info?: Caption[] }>(path);
  loader.clearRes(path);
  if (!file?.info) reportDataError(`${file ? '配置缺少 info' : '配置错误 '}${path}`);
  return file?.info;
}

/** Logs a mistake in a data file and shows it to its author. */
export function reportDataError(line: string): void {
  LogUtil.error(line);
  ErrorTips.Instance.showErrorTips(line);
}
