/** Tells whether a source has changed: its stamp is made from its own text and from every file that it uses. */
import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readdir, readFile } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

const project = join(dirname(fileURLToPath(import.meta.url)), '../..');

/** A pack that was copied with its project is not built again. */
export async function stampOf(files: Iterable<string>): Promise<string> {
  const hash = createHash('sha1');
  for (const file of [...files].toSorted()) hash.update(relative(project, file)).update(await readFile(file));
  return hash.digest('hex');
}

/** The module and all that it imports from this project, directly or not. */
export async function usedBy(module: string, found = new Set<string>()): Promise<Set<string>> {
  if (found.has(module)) return found;
  found.add(module);
  if (!module.endsWith('.ts')) return found;
  const text = await readFile(module, 'utf8');
  for (const [, path] of text.matchAll(/(?:from|import) '(\.{1,2}\/[^']+)'/g)) {
    const target = join(dirname(module), path!);
    const file = [`${target}.ts`, `${target}/index.ts`, target].find(name => existsSync(name));
    if (file) await usedBy(file, found);
  }
  return found;
}

export async function filesIn(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  return entries.filter(entry => entry.isFile()).map(entry => join(entry.parentPath, entry.name));
}
