/**
 * Builds the demo data pack: everything that the game loads while it runs, written into the folder `.data`.
 *
 * The pack has two kinds of sources:
 * - a file in `pictures/`, and the index of `figures/` and of `sounds/`: a table of paths with the recipe that makes each one;
 * - the plain files in `files/`: texts, tables and dramas, which people edit. What stands in `goods/` and `story/` becomes part of them.
 *
 * A source is built again only when it, or a file that it uses, has changed.
 */
import { rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Assets } from './pack/Assets';
import { cached, cacheFileOf, exist } from './pack/cache';
import { writeFiles } from './pack/files';
import { filesIn, Stamps } from './pack/stamps';

export { minutesForAll } from './pack/Assets';

const demo = dirname(fileURLToPath(import.meta.url));
const folder = join(demo, '../.data');

/** Brings the whole pack up to date. Returns the errors of what can't be made. */
export async function buildPack(): Promise<string[]> {
  const failures = new Set<string>();
  const tell = (failure: string): void => void failures.add(failure);
  const assets = await Assets.open({ folder, plain: writePlain(tell), tell });
  await assets.makeAll();
  return [...failures];
}

/** Writes the texts, tables and dramas. Returns their paths in the pack. */
async function writePlain(tell: (failure: string) => void): Promise<string[]> {
  const written = [...(await filesIn(join(demo, 'files'))), ...(await filesIn(join(demo, 'story'))), join(demo, 'icons.licenses.txt')];
  const stamp = new Stamps().of(...written, join(demo, 'pack/files.ts'), join(demo, 'pack/tables.ts'));
  const write = async (earlier?: Awaited<ReturnType<typeof writeFiles>>) => {
    const now = await writeFiles(folder);
    const gone = earlier?.files.filter(file => !now.files.includes(file)) ?? [];
    await Promise.all(gone.map(file => rm(join(folder, file), { force: true })));
    return now;
  };
  const { files, errors } = await cached(cacheFileOf(folder, 'plain'), stamp, write, now => exist(folder, now.files));
  errors.forEach(error => tell(error));
  return files;
}

export interface OpenPack {
  /** Resolves when a file of the pack is up to date, or can't be made. */
  bring: (file: string) => Promise<void>;
  /** Reads all sources again after an edit. Changed pictures are made when the page asks for them. */
  refresh: () => Promise<void>;
  close: () => void;
}

interface Options {
  /** Gets the errors of what can't be made. */
  tell: (failure: string) => void;
  /** Makes the rest of the pack in the background. */
  toPlay: boolean;
}

/** The pack while the game runs: texts and tables are written at once, and a picture is made when the page asks for it. */
export function openPack({ tell, toPlay }: Options): OpenPack {
  const told = new Set<string>();
  const tellOnce = (failure: string): void => {
    if (!told.has(failure)) tell(failure);
    told.add(failure);
  };
  const writeTexts = (before: string[] = []): Promise<string[]> =>
    writePlain(tellOnce).catch((error: unknown) => {
      tellOnce(String(error));
      return before;
    });
  let plain = writeTexts();
  let assets = openAssets();

  async function openAssets(before?: Assets): Promise<Assets | undefined> {
    try {
      const now = await Assets.open({ folder, plain, tell: tellOnce }, before);
      if (toPlay) void now.makeAll({ inBackground: true });
      return now;
    } catch (error) {
      tellOnce(String(error));
      return before;
    }
  }

  return {
    async bring(file) {
      if (!(await plain).includes(file)) await (await assets)?.bring(file);
    },
    async refresh() {
      told.clear();
      plain = plain.then(writeTexts);
      assets = assets.then(openAssets);
      await plain;
    },
    close: () => void assets.then(now => now?.close()),
  };
}
