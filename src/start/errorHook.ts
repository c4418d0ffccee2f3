import { CommonParams } from '../core/CommonParams';

/** An error of the game's own code, in the form in which the server takes it. */
export interface ErrorReport {
  userId: number;
  platform: string;
  msg: string;
  line: number;
  /** The column, followed at once by the script's address. */
  url: string;
}

type Failure = Pick<ErrorEvent, 'message' | 'filename' | 'lineno' | 'colno' | 'error'>;

/** Makes the listener for the window's errors. Each text is reported once a run, and what goes wrong in the report itself is not. */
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
