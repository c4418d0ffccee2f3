#!/usr/bin/env node
// Installs and draws what is missing and serves the game. --port chooses the port (the next free one is taken), GAME_DATA=<folder>
// another data pack, --built serves the page as players get it, and --host also serves it to phones in the same network.
import { buildData, demoPack, installPackages, parseOptions, serveBuilt, stop } from './project.mjs';

const { port, built, host } = parseOptions({
  options: {
    port: { type: 'string', default: process.env.PORT ?? '5173' },
    built: { type: 'boolean', default: false },
    host: { type: 'boolean', default: false },
  },
}).values;
if (!(Number(port) < 65_536)) stop(`--port wants a number below 65536, and not ${port}.`);
await installPackages();
const close = await (built ? serveForPlayers() : serve());
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void close().then(() => process.exit(0)));

async function serve() {
  const { createServer } = await import('vite');
  const server = await createServer({ server: { port: Number(port), host }, plugins: [demoPack({ toPlay: true })] });
  await server.listen();
  server.printUrls();
  return () => server.close();
}

async function serveForPlayers() {
  await buildData();
  const { address, close } = await serveBuilt({ port: Number(port), host, players: '.state/players.json' });
  console.log(`The built page: ${address}`);
  return close;
}
