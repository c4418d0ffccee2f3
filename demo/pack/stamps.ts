/** Stamps that change when a source file, or a file that it imports, has changed. Comments don't count. */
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

/** Reads each file only once. Make a new instance after an edit. */
export class Stamps {
  private readonly read = new Map<string, Source>();

  /** The stamp of files and all that they import, directly or not. */
  of(...files: string[]): string {
    const hash = createHash('sha1');
    // Relative paths, so that the stamps stay the same in a copy of the project.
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
    const isCode = file.endsWith('.ts');
    const content = isCode ? withoutComments(text) : text;
    const source = { hash: createHash('sha1').update(content).digest('hex'), uses: isCode ? importsOf(file, text) : [] };
    this.read.set(file, source);
    return source;
  }
}

/** Removes comments that have lines of their own. */
export const withoutComments = (code: string): string => code.replaceAll(/^[ \t]*(?:\/\/.*|\/\*(?:[^*]|\*(?!\/))*\*\/[ \t]*)\n/gm, '');

/** The files that a module imports. A package is represented by its `package.json`, which has its version. */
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

/** All files in a folder and the folders in it, without hidden ones. */
export async function filesIn(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  return entries.filter(entry => entry.isFile() && !entry.name.startsWith('.')).map(entry => join(entry.parentPath, entry.name));
}
