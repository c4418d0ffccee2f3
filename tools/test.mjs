#!/usr/bin/env node
// Installs and draws what is missing and runs every check. Prints a line for each check, and the output of failed ones.
//   npm test -- Bag          only the test files with this in their names
import { stripVTControlCharacters } from 'node:util';
import { buildData, findChromium, installPackages, run } from './project.mjs';

await installPackages();

const names = process.argv.slice(2);
if (names.length) {
  await buildData();
  const { ok } = await run('vitest', ['run', ...names], { show: true });
  process.exit(ok ? 0 : 1);
}

let failed = false;
async function check(name, command, args, { lastLines = 0, env = {} } = {}) {
  const began = performance.now();
  const { isTTY } = process.stdout;
  const { ok, output } = await run(command, args, { env: { ...(isTTY && { FORCE_COLOR: '1' }), ...env } });
  const said = (isTTY ? output : stripVTControlCharacters(output)).trimEnd();
  console.log(`${ok ? '✓' : '✗'} ${name} (${((performance.now() - began) / 1000).toFixed(1)} s)`);
  if (!ok) console.log(`\n${said}\n`);
  else if (lastLines) console.log(`\n${said.split('\n').slice(-lastLines).join('\n')}\n`);
  failed ||= !ok;
}

await Promise.all([
  check('types', 'tsc', ['--noEmit']),
  check('lint', 'oxlint', []),
  check('format', 'oxfmt', ['--check']),
  check('data', 'node', ['tools/data.mjs', '--check']).then(async () => {
    const CHROMIUM = await findChromium();
    await check('tests', 'vitest', ['run'], { lastLines: 5, env: { CHROMIUM } });
  }),
]);
process.exitCode = failed ? 1 : 0;
