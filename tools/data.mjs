#!/usr/bin/env node
// Builds the demo data pack into .data/. With --check it also names what the game asks for and the pack lacks.
import { runnerImport } from 'vite';

const started = performance.now();
const {
  module: { buildPack },
} = await runnerImport('./demo/build.ts');
const patience = setTimeout(() => console.log('Drawing the demo data; all of it takes a minute …'), 2000);
const failures = await buildPack();
clearTimeout(patience);
console.log(`The demo data is ready (${((performance.now() - started) / 1000).toFixed(1)} s).`);

if (process.argv.includes('--check')) {
  const {
    module: { findLacks },
  } = await runnerImport('./demo/pack/check.ts');
  failures.push(...(await findLacks()));
}
for (const failure of failures) console.error(failure);
process.exitCode = failures.length ? 1 : 0;
