/** Draws in several processes, since one picture after the other would take a while. */
import { fork, type ChildProcess } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Job } from './jobs';

interface Answer {
  files: string[];
  error?: string;
}

export type Paint = (job: Job) => Promise<Answer>;

/** Another process is worth its start only for several pictures. */
const jobsForAPainter = 3;

export async function drawAll(jobs: readonly Job[], folder: string, paintHere: Paint): Promise<(Answer & { job: Job })[]> {
  const waiting = [...jobs];
  const done: (Answer & { job: Job })[] = [];
  const work = async (paint: Paint): Promise<void> => {
    for (let job = waiting.shift(); job; job = waiting.shift()) done.push({ job, ...(await paint(job)) });
  };
  const painters = Math.min(availableParallelism(), Math.floor(jobs.length / jobsForAPainter));
  if (!painters) await work(paintHere);
  else await Promise.all(Array.from({ length: painters }, () => withPainter(folder, work)));
  return done;
}

async function withPainter(folder: string, work: (paint: Paint) => Promise<void>): Promise<void> {
  const painter = fork(fileURLToPath(new URL('painter.mjs', import.meta.url)), [folder]);
  await answerOf(painter); // it is ready
  await work(job => {
    painter.send(job.path);
    return answerOf(painter);
  });
  painter.disconnect();
}

function answerOf(painter: ChildProcess): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const died = (code: number | null): void => reject(new Error(`a drawing process ended with code ${code}`));
    painter.once('exit', died);
    painter.once('message', answer => {
      painter.off('exit', died);
      resolve(answer as Answer);
    });
  });
}
