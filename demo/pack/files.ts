/**
 * The plain files of the pack: texts, tables and dramas.
 *
 * A folder named like a file holds its parts: `translation.json/cat.json` and `translation.json/phone.json` become one
 * `translation.json`, and so does what `tables.ts` adds to it. Files below a folder `drama` are also written the way the game ships
 * them, encoded in `drama_ex`.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';
import { STRIDE } from '../../src/core/dramas/dramaCode';
import { reduceHandwriting } from './handwriting';
import { filesIn } from './stamps';
import type { Table } from './tables';
import { writeWhole } from './writeWhole';

const packages = createRequire(import.meta.url);
const demo = join(dirname(fileURLToPath(import.meta.url)), '..');

/** Fonts of the game, and where the packages have them. The game asks for `.ttf`, and browsers accept any format under that name. */
const fonts = {
  'fonts/sy.ttf': '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2',
  'fonts/sy_bold.ttf': '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2',
};
const handwriting = '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2';

/** The licences of the fonts and of the icons in the pictures ask to be distributed with them. */
const licenses = {
  'fonts/licenses.txt': ['noto-sans-sc', 'ma-shan-zheng'].map(font => packages.resolve(`@fontsource/${font}/LICENSE`)),
  'res/licenses.txt': [join(demo, 'icons.licenses.txt')],
};

/** Writes all plain files. Returns their paths in the pack, and the errors. */
export async function writeFiles(folder: string): Promise<{ files: string[]; errors: string[] }> {
  const errors: string[] = [];
  const content = await readFolder(join(demo, 'files'), errors);
  for (const [path, font] of Object.entries(fonts)) content.set(path, await readFile(packages.resolve(font)));
  for (const [path, parts] of Object.entries(licenses))
    content.set(path, Buffer.concat(await Promise.all(parts.map(file => readFile(file)))));
  const texts = JSON.parse(content.get('res/json/ch_CN/text/translation.json')!.toString()) as Record<string, string>;
  content.set('fonts/att.ttf', await reduceHandwriting(await readFile(packages.resolve(handwriting)), texts));
  for (const [path, text] of [...content]) {
    if (path.includes('/drama/'))
      content.set(path.replace('/drama/', '/drama_ex/').replace('.json', '.nevermore'), Buffer.from(encodeDrama(text.toString())));
  }
  await Promise.all([...content].map(([path, bytes]) => writeIfNew(join(folder, path), bytes)));
  return { files: [...content.keys()], errors };
}

async function writeIfNew(file: string, bytes: Buffer): Promise<void> {
  const before = await readFile(file).catch(() => undefined);
  if (!before?.equals(bytes)) await writeWhole(file, bytes);
}

async function readFolder(folder: string, errors: string[]): Promise<Map<string, Buffer>> {
  const content = new Map<string, Buffer>();
  const tables: Table[] = [];
  for (const file of (await filesIn(folder)).toSorted()) {
    const path = relative(folder, file);
    const source = `demo/files/${path}`;
    const bytes = await readFile(file);
    if (!path.endsWith('.json')) content.set(path, bytes);
    else
      try {
        const rows = JSON.parse(bytes.toString()) as Table['rows'];
        if (Array.isArray(rows)) content.set(path, bytes);
        else tables.push({ path: path.replace(/\.json\/.*/, '.json'), rows, source });
      } catch (error) {
        errors.push(`${source}: ${String(error)}`);
      }
  }
  // The tables are loaded by `runnerImport` and not by `import`, so that edited rows are read again.
  const { module: made } = await runnerImport<typeof import('./tables')>(join(demo, 'pack/tables.ts'));
  errors.push(...made.errors);
  for (const [path, rows] of joined([...tables, ...made.tables], errors)) content.set(path, Buffer.from(JSON.stringify(rows)));
  return content;
}

function joined(tables: readonly Table[], errors: string[]): Map<string, Table['rows']> {
  const whole = new Map<string, Record<string, unknown>>();
  const owners = new Map<string, string>();
  for (const { path, rows, source } of tables) {
    const table = whole.get(path) ?? {};
    whole.set(path, table);
    for (const [key, row] of Object.entries(rows)) {
      const owner = owners.get(`${path} ${key}`);
      owners.set(`${path} ${key}`, owner ?? source);
      if (owner) errors.push(`${owner} and ${source} both have "${key}"`);
      else table[key] = row;
    }
  }
  return whole;
}

/** Encodes a drama for the game's `DramaDecoder`. */
export function encodeDrama(json: string): string {
  const letters = Buffer.from(json, 'utf8').toString('base64');
  let encoded = '';
  for (let from = 0; from < letters.length; from += STRIDE - 1) {
    encoded += letters[(from * 7) % letters.length]! + letters.slice(from, from + STRIDE - 1);
  }
  return encoded;
}
