/** One of the processes that draw the pack. It says what there is to draw; then it is told some jobs at a time and does them. */
import { constants, setPriority } from 'node:os';

const [recipes, folder, calm] = process.argv.slice(2);
if (calm) setPriority(constants.priority.PRIORITY_LOW); // whoever plays meanwhile comes first
const { offer, draw } = recipes.endsWith('.ts') ? (await (await import('vite')).runnerImport(recipes)).module : await import(recipes);

process.once('disconnect', () => process.exit()); // nobody is left who wants a picture
process.on('message', async orders => {
  const failures = [];
  // While one picture is written into its file, the next is drawn. The others stay free for whoever wants them sooner.
  const hand = async () => {
    for (let order = orders.shift(); order; order = orders.shift()) failures.push(await draw(order, folder));
  };
  await Promise.all([hand(), hand(), hand()]);
  process.send({ failures: failures.filter(Boolean), bytes: process.memoryUsage.rss() }, () => {}); // who asked may be gone
});
process.send(offer, () => {});
