import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { alone } from './alone';

interface Kept<Value> {
  stamp: string;
  value: Value;
}

/** Where the pack notes that a part of it was made. */
export const recordOf = (folder: string, part: string): string => join(folder, '.made', encodeURIComponent(part));

/**
 * Makes something only when its stamp has changed, and keeps the answer in a file for all who ask later. Several processes may
 * ask at once: one makes it, the others wait for it.
 */
export async function kept<Value>(file: string, stamp: string, make: (earlier?: Value) => Promise<Value>): Promise<Value> {
  const value = await keptSo<Value>(file, stamp);
  if (value !== undefined) return value;
  await mkdir(dirname(file), { recursive: true });
  return alone(`${file}.lock`, async () => {
    const earlier = await read<Value>(file);
    if (earlier?.stamp === stamp) return earlier.value; // somebody else has just made it
    if (earlier) await writeWhole(file, JSON.stringify({ ...earlier, stamp: 'being made' })); // whoever is stopped has half of it
    const value = await make(earlier?.value);
    await writeWhole(file, JSON.stringify({ stamp, value }));
    return value;
  });
}

/** What was kept, if it was made under this stamp. */
export async function keptSo<Value>(file: string, stamp: string): Promise<Value | undefined> {
  const known = await read<Value>(file);
  return known?.stamp === stamp ? known.value : undefined;
}

async function read<Value>(file: string): Promise<Kept<Value> | undefined> {
  try {
    return JSON.parse(await readFile(file, 'utf8')) as Kept<Value>;
  } catch {
    return undefined; // never made yet
  }
}

/** Somebody may be playing meanwhile, and reads the file as it was or as it is now. */
export async function writeWhole(file: string, content: string | Uint8Array): Promise<void> {
  const draft = `${file}.${process.pid}.new`;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(draft, content);
  await rename(draft, file);
}
