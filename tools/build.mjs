#!/usr/bin/env node
// Builds the page for players into dist/, or into the folder that is named. It looks for the data pack in the folder data/ beside it.
import { installPackages } from './project.mjs';

await installPackages();
const [outDir = 'dist'] = process.argv.slice(2);
const { build } = await import('vite');
await build({ build: { outDir, emptyOutDir: true } });
