#!/usr/bin/env node
// The stand-in game server by itself. A page reaches it through a proxy that sends /api/… here as /….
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
