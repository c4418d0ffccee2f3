import { CommonParams } from '../CommonParams';

const separator = (): string => ' '.repeat(59) + '-'.repeat(7) + new Date().toLocaleTimeString() + '-'.repeat(32);

/** The game's log. Trace lines are written on a developer's machine only, errors everywhere. */
export const LogUtil = {
  trace(...values: unknown[]): void {
    if (!CommonParams.isDebug) return;
    console.log(separator());
    console.log(...values);
  },

  error(...values: unknown[]): void {
    console.log(separator());
    console.error(...values);
  },
};
