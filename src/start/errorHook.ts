import { CommonParams } from '../core/CommonParams';

/** An error of the game's code, as the server expects it. */
export interface ErrorReport {
  userId: number;
  platform: string;
  msg: string;
  line: number;
  /** The column number, directly followed by the address of the script. */
  url: string;
}

type Failure = Pick<ErrorEvent, 'message' | 'filename' | 'lineno' | 'colno' | 'error'>;

/** Creates the listener for the window's error events. It reports each error once, and ignores errors that the report itself causes. */
export function errorHook(submit: (report: ErrorReport) => void): (failure: Partial<Failure>) => void {
  const known = new Set<string>();
  let reporting = false;
  return ({ message = '', filename = '', lineno = 0, colno = 0, error }) => {
    const text = error instanceof Error && error.stack ? error.stack : message;
    if (reporting || known.has(text)) return;
    known.add(text);
    reporting = true;
    try {
      submit({ userId: CommonParams.userID, platform: '', msg: text.replaceAll('&', ' '), line: lineno, url: `${colno}${filename}` });
    } finally {
      reporting = false;
    }
  };
}
