import { link, readFile, rm, writeFile } from 'node:fs/promises';
import { setTimeout as pause } from 'node:timers/promises';

let calls = 0;

/** Two builds at once would draw everything twice, so the later one waits and then finds it done. */
export async function alone<Result>(lock: string, work: () => Promise<Result>): Promise<Result> {
  const mine = `${lock}.${process.pid}.${++calls}`;
  await writeFile(mine, `${process.pid}`);
  while (!(await take(lock, mine))) await pause(50);
  try {
    return await work();
  } finally {
    await Promise.all([lock, mine].map(file => rm(file, { force: true })));
  }
}

/** A link is there with its content at once, or not at all. */
async function take(lock: string, mine: string): Promise<boolean> {
  try {
    await link(mine, lock);
    return true;
  } catch {
    const owner = Number(await readFile(lock, 'utf8').catch(() => ''));
    if (owner && !isAlive(owner)) await rm(lock, { force: true }); // it was stopped while it built
    return false;
  }
}

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}
