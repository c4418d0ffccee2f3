/** Draws in as many processes as the machine has cores: one picture after the other would take half a minute. */
import { fork, type ChildProcess } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Job } from './jobs';

export interface Done {
  source: string;
  files: string[];
  error?: string;
}

export async function drawAll(jobs: readonly Job[], folder: string): Promise<Done[]> {
  const waiting = [...jobs];
  const done: Done[] = [];
  const paint = async (): Promise<void> => {
    const painter = fork(fileURLToPath(new URL('painter.mjs', import.meta.url)), [folder]);
    await answerOf(painter);
    for (let job = waiting.shift(); job; job = waiting.shift()) {
      painter.send(job.path);
      done.push({ source: job.source, ...(await answerOf(painter)) });
    }
    painter.disconnect();
  };
  await Promise.all(Array.from({ length: Math.min(availableParallelism(), jobs.length) }, paint));
  return done;
}

function answerOf(painter: ChildProcess): Promise<Omit<Done, 'source'>> {
  return new Promise((resolve, reject) => {
    const died = (code: number | null): void => reject(new Error(`a drawing process ended with code ${code}`));
    painter.once('exit', died);
    painter.once('message', answer => {
      painter.off('exit', died);
      resolve(answer as Omit<Done, 'source'>);
    });
  });
}
