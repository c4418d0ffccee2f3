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
import { Art } from './pack/Art';
import { writeFiles } from './pack/files';
import { kept, recordOf } from './pack/kept';
import { filesIn, Stamps } from './pack/stamps';

const demo = dirname(fileURLToPath(import.meta.url));
const folder = join(demo, '../.data');

/** Answers what can't be made as it stands. Everything else is in the pack then. */
export async function buildPack(): Promise<string[]> {
  const failures = new Set<string>();
  const tell = (failure: string): void => void failures.add(failure);
  const art = await Art.open({ folder, plain: writePlain(tell), tell });
  await art.drawAll();
  return [...failures];
}

/** Writes the texts, tables and dramas, and answers the files that nobody has to draw. */
async function writePlain(tell: (failure: string) => void): Promise<string[]> {
  const written = [...(await filesIn(join(demo, 'files'))), ...(await filesIn(join(demo, 'story')))];
  const stamp = new Stamps().of(...written, join(demo, 'pack/files.ts'), join(demo, 'pack/tables.ts'));
  const { files, errors } = await kept<Awaited<ReturnType<typeof writeFiles>>>(recordOf(folder, 'plain'), stamp, async earlier => {
    const now = await writeFiles(folder);
    const gone = earlier?.files.filter(file => !now.files.includes(file)) ?? [];
    await Promise.all(gone.map(file => rm(join(folder, file), { force: true })));
    return now;
  });
  errors.forEach(error => tell(error));
  return files;
}

export interface OpenPack {
  /** Answers when a file of the pack is there as its source says now, or can't be made. */
  bring: (file: string) => Promise<void>;
  /** After an edit. Pictures that it changes are drawn when somebody asks for them. */
  refresh: () => Promise<void>;
  close: () => void;
}

interface Opening {
  /** Hears what can't be made. */
  tell: (failure: string) => void;
  /** Everything is made then, behind what is asked for. */
  toPlay: boolean;
}

/** The pack while the game runs: plain files are there at once, and a picture is drawn as soon as somebody asks for it. */
export function openPack({ tell, toPlay }: Opening): OpenPack {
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
  let art = openArt();

  async function openArt(before?: Art): Promise<Art | undefined> {
    try {
      const now = await Art.open({ folder, plain, tell: tellOnce }, before);
      if (toPlay) void now.drawAll({ calm: true });
      return now;
    } catch (error) {
      tellOnce(String(error));
      return before;
    }
  }

  return {
    async bring(file) {
      if (!(await plain).includes(file)) await (await art)?.bring(file);
    },
    async refresh() {
      told.clear();
      plain = plain.then(writeTexts);
      art = art.then(openArt);
      await plain;
    },
    close: () => void art.then(now => now?.close()),
  };
}
