#!/usr/bin/env node
// Installs and draws what is missing and serves the game. --port chooses the port (the next free one is taken), GAME_DATA=<folder>
// another data pack, and --built serves the page as players get it.
import { parseArgs } from 'node:util';
import { buildData, demoPack, installPackages, serveBuilt } from './project.mjs';

const { port, built } = parseArgs({
  options: { port: { type: 'string', default: process.env.PORT ?? '5173' }, built: { type: 'boolean', default: false } },
}).values;
await installPackages();
const close = await (built ? serveForPlayers() : serve());
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void close().then(() => process.exit(0)));

async function serve() {
  const { createServer } = await import('vite');
  const server = await createServer({ server: { port: Number(port) }, plugins: [demoPack({ toPlay: true })] });
  await server.listen();
  server.printUrls();
  return () => server.close();
}

async function serveForPlayers() {
  await buildData();
  const { address, close } = await serveBuilt({ port: Number(port), players: '.state/players.json' });
  console.log(`The built page: ${address}`);
  return close;
}
