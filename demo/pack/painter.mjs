/** One of the processes that draw the pack. It says what there is to draw; then it is told some paths at a time and draws them. */
const [recipes, folder] = process.argv.slice(2);
const { jobs, broken, draw } = recipes.endsWith('.ts')
  ? (await (await import('vite')).runnerImport(recipes)).module
  : await import(recipes);

process.on('message', async paths => {
  // While one picture is written into its file, the next is drawn.
  process.send(await Promise.all(paths.map(path => draw(path, folder))));
});
process.send({ jobs, broken });
