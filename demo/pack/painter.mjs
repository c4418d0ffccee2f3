/** One of the processes that draw the pack. It is told a path at a time and answers with the files that it wrote. */
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';

const [folder] = process.argv.slice(2);
const { module } = await runnerImport(fileURLToPath(new URL('jobs.ts', import.meta.url)));

process.on('message', async path => {
  process.send(
    await module.paint(
      module.jobs.find(job => job.path === path),
      folder,
    ),
  );
});
process.send('ready');
