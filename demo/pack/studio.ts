/** Draws in several processes, since one picture after the other would take a while. */
import { fork, type ChildProcess } from 'node:child_process';
import { rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { build } from 'vite';
import type { broken, Drawn, jobs } from './jobs';

interface Offer {
  jobs: typeof jobs;
  broken: typeof broken;
}

/** Another process is worth its start only for several pictures. */
const jobsForAPainter = 3;

/** Draws everything that comes from these sources. */
export async function drawFrom(sources: ReadonlySet<string>, folder: string): Promise<{ drawn: Drawn[]; broken: Offer['broken'] }> {
  const recipes = await bundleRecipes(folder);
  const newPainter = (): ChildProcess => fork(beside('painter.mjs'), [recipes, folder], { serialization: 'advanced' });
  const first = newPainter();
  const { jobs, broken } = await answerOf<Offer>(first);
  const waiting = jobs.filter(job => [...job.sources].some(source => sources.has(source))).map(({ path }) => path);
  // Each writes its files beside its drawing, so a few of them keep the whole processor busy.
  const painters = Math.ceil(Math.min(availableParallelism() / 3, Math.max(1, waiting.length) / jobsForAPainter));
  const drawn: Drawn[] = [];

  const work = async (painter: ChildProcess): Promise<void> => {
    while (waiting.length) {
      // Neighbours often show the same person or place, so each painter takes several at a time, and fewer towards the end.
      painter.send(waiting.splice(0, Math.ceil(waiting.length / painters / 8)));
      drawn.push(...(await answerOf<Drawn[]>(painter)));
    }
    painter.disconnect();
  };
  const others = Array.from({ length: painters - 1 }, async () => {
    const painter = newPainter();
    await answerOf<Offer>(painter);
    await work(painter);
  });
  await Promise.all([work(first), ...others]);
  await rm(join(folder, bundle), { force: true });
  return { drawn, broken };
}

/** Beside the pack, where the recipes find their packages. */
const bundle = '.recipes.mjs';

/** In one file the recipes are ready much sooner. When a source is broken they stay apart, and it costs its own pictures and no others. */
async function bundleRecipes(folder: string): Promise<string> {
  const source = beside('jobs.ts');
  try {
    const output = { entryFileNames: bundle, codeSplitting: false };
    await build({
      configFile: false,
      logLevel: 'silent',
      build: { ssr: source, outDir: folder, emptyOutDir: false, rolldownOptions: { output } },
    });
    return pathToFileURL(join(folder, bundle)).href;
  } catch {
    return source;
  }
}

const beside = (file: string): string => fileURLToPath(new URL(file, import.meta.url));

function answerOf<Answer>(painter: ChildProcess): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const died = (code: number | null): void => reject(new Error(`a drawing process ended with code ${code}`));
    painter.once('exit', died);
    painter.once('message', answer => {
      painter.off('exit', died);
      resolve(answer as Answer);
    });
  });
}
