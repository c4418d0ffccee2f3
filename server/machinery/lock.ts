import fs from 'node:fs';

/** Milliseconds after which a lock no longer counts. Its process id may belong to another program by then. */
const MINUTE = 60_000;
/** The same for an empty lock, whose process was killed before it could write its id. */
const SECOND = 1000;

/** Runs `work` while no other process runs any for the same file. Blocks this process until then: the work of others takes milliseconds. */
export function whileLocked<Result>(file: string, work: () => Result): Result {
  const lock = `${file}.lock`;
  while (!take(lock))
    // The removal has a lock of its own. Otherwise a process could remove the lock that another one has created since.
    if (isLeftBehind(lock)) whileLocked(lock, () => isLeftBehind(lock) && fs.rmSync(lock));
    else Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 5);
  try {
    return work();
  } finally {
    fs.rmSync(lock, { force: true });
  }
}

/** Creates the lock with this process's id, unless there is one. */
function take(lock: string): boolean {
  try {
    fs.writeFileSync(lock, `${process.pid}`, { flag: 'wx' });
    return true;
  } catch (error) {
    if (codeOf(error) === 'EEXIST') return false;
    throw error;
  }
}

/** Whether the process that took the lock was killed before it could remove it. */
function isLeftBehind(lock: string): boolean {
  try {
    const owner = Number(fs.readFileSync(lock, 'utf8'));
    if (Date.now() - fs.statSync(lock).mtimeMs > (owner ? MINUTE : SECOND)) return true;
    process.kill(owner, 0); // sends nothing, but throws if there is no such process
    return false;
  } catch (error) {
    return codeOf(error) === 'ESRCH';
  }
}

const codeOf = (error: unknown): string | undefined => (error as NodeJS.ErrnoException).code;
