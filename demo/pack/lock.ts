import { link, readFile, rm, stat, utimes, writeFile } from 'node:fs/promises';
import { setTimeout as pause } from 'node:timers/promises';

/** The owner touches its lock this often, in milliseconds. */
const TOUCH = 1000;
/** A lock that nobody has touched for so long is free. Its process number may belong to another program by now. */
const STALE = 20_000;

let calls = 0;

/** Runs `work` while no other process holds the lock, which is a file. */
export async function withLock<Result>(lock: string, work: () => Promise<Result>): Promise<Result> {
  const mine = `${lock}.${process.pid}.${++calls}`;
  await writeFile(mine, `${process.pid}`);
  while (!(await take(lock, mine))) await pause(50);
  const touching = setInterval(() => void touch(mine), TOUCH);
  try {
    return await work();
  } finally {
    clearInterval(touching);
    await Promise.all([lock, mine].map(file => rm(file, { force: true })));
  }
}

/**
 * Tries to take the lock. The lock file is created as a link to the process's own file, `mine`, since a link is created complete or not at
 * all.
 */
async function take(lock: string, mine: string): Promise<boolean> {
  try {
    await touch(mine);
    await link(mine, lock);
    return true;
  } catch {
    if (await isFree(lock)) await rm(lock, { force: true });
    return false;
  }
}

const touch = (file: string): Promise<void> => utimes(file, new Date(), new Date()).catch(() => {});

async function isFree(lock: string): Promise<boolean> {
  try {
    const owner = Number(await readFile(lock, 'utf8'));
    return !isRunning(owner) || Date.now() - (await stat(lock)).mtimeMs > STALE;
  } catch {
    return false; // released meanwhile
  }
}

function isRunning(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
