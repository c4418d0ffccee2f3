/** A process of the `WorkerPool`. It sends the list of all jobs, then makes the files of each batch that it gets. */
import { constants, setPriority } from 'node:os';

const [recipes, folder, priority] = process.argv.slice(2);
if (priority) setPriority(constants.priority.PRIORITY_LOW);
const { jobList, makeFiles } = recipes.endsWith('.ts')
  ? (await (await import('vite')).runnerImport(recipes)).module
  : await import(recipes);

process.once('disconnect', () => process.exit());
process.on('message', async tasks => {
  const failures = [];
  // Encoding runs in other threads, so the next picture is drawn meanwhile.
  const makeNext = async () => {
    for (let task = tasks.shift(); task; task = tasks.shift()) failures.push(await makeFiles(task, folder));
  };
  await Promise.all([makeNext(), makeNext(), makeNext()]);
  process.send({ failures: failures.filter(Boolean), bytes: process.memoryUsage.rss() }, () => {}); // an error means that the parent has ended
});
process.send(jobList, () => {});
