#!/usr/bin/env node
// Sets up what is missing and serves the game. --port chooses the port, GAME_DATA=<folder> another data pack.
import { parseArgs } from 'node:util';
import { demoPack, installPackages } from './project.mjs';

const { port } = parseArgs({ options: { port: { type: 'string', default: process.env.PORT ?? '5173' } } }).values;
await installPackages();
const { createServer } = await import('vite');
const server = await createServer({ server: { port: Number(port) }, plugins: [demoPack({ toPlay: true })] });
await server.listen();
server.printUrls();
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void server.close().then(() => process.exit(0)));
