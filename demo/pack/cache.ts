import { existsSync } from 'node:fs';
import { mkdir, readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { withLock } from './lock';
import { writeWhole } from './writeWhole';

interface Entry<Value> {
  stamp: string;
  value: Value;
}

/** The cache file of a part of the pack. */
export const cacheFileOf = (folder: string, part: string): string => join(folder, '.made', encodeURIComponent(part));

/** Whether all these files of the pack exist. When somebody has deleted one, it has to be made again. */
export const exist = (folder: string, files: readonly string[]): boolean => files.every(file => existsSync(join(folder, file)));

/** Checks the cached result of a job: its error message, or '' if it has made these files. */
export const failedOrExist =
  (folder: string, files: readonly string[]) =>
  (failure: string): boolean =>
    failure !== '' || exist(folder, files);

/**
 * Returns the cached value when it has this stamp and `isWhole`. Otherwise `make` makes a new one, and gets the old value. When several
 * processes ask at once, one of them makes the value and the others wait for it.
 */
export async function cached<Value>(
  file: string,
  stamp: string,
  make: (earlier?: Value) => Promise<Value>,
  isWhole: (value: Value) => boolean = () => true,
): Promise<Value> {
  const value = await readCache<Value>(file, stamp, isWhole);
  if (value !== undefined) return value;
  await mkdir(dirname(file), { recursive: true });
  return withLock(`${file}.lock`, async () => {
    const earlier = await read<Value>(file);
    if (earlier?.stamp === stamp && isWhole(earlier.value)) return earlier.value; // another process has just made it
    // When `make` is interrupted, some of its files are new and some are old, so the old stamp must not count any more.
    if (earlier) await writeWhole(file, JSON.stringify({ ...earlier, stamp: 'being made' }));
    const value = await make(earlier?.value);
    await writeWhole(file, JSON.stringify({ stamp, value }));
    return value;
  });
}

/** Returns the cached value if it has this stamp and `isWhole`, otherwise undefined. */
export async function readCache<Value>(file: string, stamp: string, isWhole: (value: Value) => boolean): Promise<Value | undefined> {
  const entry = await read<Value>(file);
  return entry?.stamp === stamp && isWhole(entry.value) ? entry.value : undefined;
}

async function read<Value>(file: string): Promise<Entry<Value> | undefined> {
  try {
    return JSON.parse(await readFile(file, 'utf8')) as Entry<Value>;
  } catch {
    return undefined; // not made yet
  }
}
