/**
 * Builds the demo data pack: everything that the game loads while it runs, written into the folder `.data`.
 *
 * The pack has two kinds of sources:
 * - a file in `pictures/`, and the index of `figures/` and of `sounds/`: a table of paths with the recipe that makes each one;
 * - the plain files in `files/`: texts, tables and dramas, which people edit.
 *
 * A source is built again only when it, or a file that it uses, has changed.
 */
import { existsSync } from 'node:fs';
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { alone } from './pack/alone';
import type { Atlas } from './pack/atlas';
import { writeFiles } from './pack/files';
import { filesIn, stampOf, usedBy } from './pack/stamps';
import { drawFrom } from './pack/studio';

const demo = dirname(fileURLToPath(import.meta.url));

/** What a source was when it was built, and the files that came of it. */
interface Built {
  stamp: string;
  files: string[];
  errors: string[];
}

/** Answers what can't be made as it stands. Everything else is in the pack then. */
export async function buildPack(): Promise<string[]> {
  const folder = join(demo, '../.data');
  await mkdir(folder, { recursive: true });
  return alone(join(folder, '.building'), () => build(folder));
}

async function build(folder: string): Promise<string[]> {
  const built = await readRecord(folder);
  const stamps = await stampSources();
  const changed = [...stamps].filter(([source, stamp]) => built[source]?.stamp !== stamp).map(([source]) => source);
  const gone = Object.keys(built).filter(source => !stamps.has(source));
  if (changed.length || gone.length) {
    const before = filesOf(built);
    for (const source of gone) delete built[source];
    for (const [source, { files, errors }] of await make(changed, folder)) {
      const earlier = errors.length ? built[source]?.files : []; // they serve until it is mended
      built[source] = { stamp: stamps.get(source)!, files: [...new Set([...files, ...(earlier ?? [])])], errors };
    }

    const now = new Set(filesOf(built));
    await Promise.all(before.filter(file => !now.has(file)).map(file => rm(join(folder, file), { force: true })));
    await writeWhole(join(folder, 'fileconfig.json'), await indexOfPictures(folder, now));
    await writeWhole(join(folder, record), built);
  }
  return [...new Set(Object.values(built).flatMap(({ errors }) => errors))];
}

const record = '.built.json';

async function readRecord(folder: string): Promise<Record<string, Built>> {
  try {
    return JSON.parse(await readFile(join(folder, record), 'utf8')) as Record<string, Built>;
  } catch {
    return {}; // nothing built yet, or by hand removed: then everything is built
  }
}

const filesOf = (built: Record<string, Built>): string[] => Object.values(built).flatMap(({ files }) => files);

async function stampSources(): Promise<Map<string, string>> {
  const painter = [...(await usedBy(join(demo, 'pack/jobs.ts'))), join(demo, '../package-lock.json')];
  const tables = (await readdir(join(demo, 'pictures'))).filter(name => name.endsWith('.ts')).map(name => `pictures/${name}`);
  const stamps = new Map([
    ['files', await stampOf([...(await filesIn(join(demo, 'files'))), ...(await usedBy(join(demo, 'pack/files.ts')))])],
  ]);
  for (const source of [...tables, 'figures/index.ts', 'sounds/index.ts'].filter(name => existsSync(join(demo, name)))) {
    stamps.set(source, await stampOf(new Set([...(await usedBy(join(demo, source))), ...painter])));
  }
  return stamps;
}

async function make(sources: readonly string[], folder: string): Promise<Map<string, Omit<Built, 'stamp'>>> {
  const made = new Map(sources.map((source): [string, Omit<Built, 'stamp'>] => [source, { files: [], errors: [] }]));
  const plain = made.get('files');
  if (plain)
    await writeFiles(join(demo, 'files'), folder).then(
      files => plain.files.push(...files),
      error => plain.errors.push(String(error)),
    );
  if (sources.every(source => source === 'files')) return made;

  const { broken, drawn } = await drawFrom(new Set(made.keys()), folder);
  for (const [source, error] of broken) made.get(source)?.errors.push(`demo/${source}: ${error}`);
  for (const { sources, files, error } of drawn) {
    for (const source of sources) {
      made.get(source)?.files.push(...files);
      if (error) made.get(source)?.errors.push(`demo/${source}: ${error}`);
    }
  }
  return made;
}

/** Which atlas each picture lies in. */
async function indexOfPictures(folder: string, files: Iterable<string>): Promise<Record<string, string>> {
  const index: Record<string, string> = {};
  for (const path of [...files].filter(file => file.endsWith('.atlas')).toSorted()) {
    const { meta, frames } = JSON.parse(await readFile(join(folder, path), 'utf8')) as Atlas;
    for (const name of Object.keys(frames)) index[meta.prefix + name] = path;
  }
  return index;
}

/** Somebody may be playing while the pack is built. */
async function writeWhole(file: string, content: object): Promise<void> {
  await writeFile(`${file}.new`, JSON.stringify(content));
  await rename(`${file}.new`, file);
}
