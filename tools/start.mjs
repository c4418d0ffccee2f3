#!/usr/bin/env node
// Sets up what is missing and serves the game. --port chooses the port, GAME_DATA=<folder> another data pack.
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { buildData, installPackages, root } from './project.mjs';

const { port } = parseArgs({ options: { port: { type: 'string', default: process.env.PORT ?? '5173' } } }).values;
await installPackages();
await buildData();
const { createServer } = await import('vite');
const server = await createServer({ server: { port: Number(port) } });
await server.listen();
server.printUrls();

// Texts, tables and dramas that are edited meanwhile are in the game a moment later.
let building = Promise.resolve();
let isAsked = false;
server.watcher.on('all', (_, file) => {
  if (isAsked || !file.startsWith(join(root, 'demo/files'))) return;
  isAsked = true;
  building = building.then(async () => {
    isAsked = false;
    await buildData();
    server.ws.send({ type: 'full-reload' });
  });
});

for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void server.close().then(() => process.exit(0)));
