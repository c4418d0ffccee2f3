/** Tells whether a source has changed: its stamp is made from its own text and from every file that it uses. */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { readdir } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

const project = join(dirname(fileURLToPath(import.meta.url)), '../..');

interface Source {
  hash: string;
  uses: string[];
}

/** Reads every file once, however many sources use it. Edited files want a new one. */
export class Stamps {
  private readonly read = new Map<string, Source>();

  /** For some files and all that they import, directly or not. */
  of(...files: string[]): string {
    const hash = createHash('sha1');
    // A pack that was copied with its project is not built again.
    for (const file of [...this.usedBy(files)].toSorted()) hash.update(relative(project, file)).update(this.sourceOf(file).hash);
    return hash.digest('hex');
  }

  private usedBy(files: readonly string[], found = new Set<string>()): Set<string> {
    for (const file of files) {
      if (found.has(file)) continue;
      found.add(file);
      this.usedBy(this.sourceOf(file).uses, found);
    }
    return found;
  }

  private sourceOf(file: string): Source {
    const known = this.read.get(file);
    if (known) return known;
    const text = readFileSync(file, 'utf8');
    const source = { hash: createHash('sha1').update(text).digest('hex'), uses: file.endsWith('.ts') ? importsOf(file, text) : [] };
    this.read.set(file, source);
    return source;
  }
}

/** A package counts by what it says of itself, its version above all, and a folder of parts by all of them. */
function importsOf(module: string, text: string): string[] {
  const parts = /import\.meta\.glob[^(]*\(\[?'\.\/\*\.ts'/.test(text)
    ? readdirSync(dirname(module))
        .filter(name => name.endsWith('.ts'))
        .map(name => join(dirname(module), name))
    : [];
  const named = [...text.matchAll(/(?:from|import) '([^']+)'/g)].flatMap(([, name]) => {
    const target = join(dirname(module), name!);
    const candidates = name!.startsWith('.')
      ? [`${target}.ts`, `${target}/index.ts`, target]
      : [join(project, 'node_modules', name!, 'package.json')];
    return candidates.find(file => existsSync(file)) ?? [];
  });
  return [...named, ...parts];
}

/** Hidden ones belong to somebody's editor. */
export async function filesIn(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  return entries.filter(entry => entry.isFile() && !entry.name.startsWith('.')).map(entry => join(entry.parentPath, entry.name));
}
