#!/usr/bin/env node
// Runs the stand-in game server without the page. A proxy must pass the page's requests for /api/… on to this server as /….
import { createServer } from 'node:http';
import { parseArgs } from 'node:util';
import { runnerImport } from 'vite';

const { port, file } = parseArgs({
  options: { port: { type: 'string', default: '7100' }, file: { type: 'string', default: '.state/players.json' } },
}).values;
const {
  module: { GameServer, httpHandler },
} = await runnerImport('./server/index.ts');
const server = createServer(httpHandler(new GameServer({ file }))).listen(Number(port), '127.0.0.1', () => {
  console.log(`The game server listens at http://127.0.0.1:${server.address().port}/ and keeps the players in ${file}.`);
});
