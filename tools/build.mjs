#!/usr/bin/env node
// Builds the page for players into dist/. It looks for the data pack in the folder data/ beside it.
import { installPackages } from './project.mjs';

await installPackages();
const { build } = await import('vite');
await build();
