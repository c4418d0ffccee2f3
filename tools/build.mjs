#!/usr/bin/env node
// Builds the page for players into dist/, or into the folder that is given. The page expects the data pack in data/ beside it.
import { installPackages } from './project.mjs';

await installPackages();
const [outDir = 'dist'] = process.argv.slice(2);
const { build } = await import('vite');
await build({ build: { outDir, emptyOutDir: true } });
