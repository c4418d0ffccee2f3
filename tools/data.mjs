#!/usr/bin/env node
// Brings the demo data pack in .data/ up to date. With --check it also names what the game asks for and the pack lacks.
import { runnerImport } from 'vite';

const started = performance.now();
const {
  module: { buildPack, minutesForAll },
} = await runnerImport('./demo/build.ts');
const minutes = minutesForAll();
const notice = setTimeout(
  () => console.log(`Drawing the demo data; all of it takes about ${minutes} minute${minutes > 1 ? 's' : ''} on this machine …`),
  2000,
);
const failures = await buildPack();
clearTimeout(notice);
console.log(`The demo data is ready (${((performance.now() - started) / 1000).toFixed(1)} s).`);

if (process.argv.includes('--check')) {
  const {
    module: { findLacks },
  } = await runnerImport('./demo/pack/check.ts');
  failures.push(...(await findLacks()));
}
for (const failure of failures) console.error(failure);
process.exitCode = failures.length ? 1 : 0;
