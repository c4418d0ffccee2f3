/**
 * The plain files of the pack: texts, tables and dramas.
 *
 * A folder named like a file holds its parts: `translation.json/cat.json` and `translation.json/phone.json` become one
 * `translation.json`. Files below a folder `drama` are also written the way the game ships them, encoded in `drama_ex`.
 */
import { copyFile, mkdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join, relative } from 'node:path';
import { STRIDE } from '../../src/core/dramas/dramaCode';
import { filesIn } from './stamps';

const packages = createRequire(import.meta.url);

/** Browsers look at the content of a font, not at its name. */
const fonts = {
  'fonts/sy.ttf': '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2',
  'fonts/sy_bold.ttf': '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2',
  'fonts/att.ttf': '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2',
};

export async function writeFiles(from: string, folder: string): Promise<string[]> {
  const written: string[] = [];
  const write = async (path: string, content: string): Promise<void> => {
    await mkdir(dirname(join(folder, path)), { recursive: true });
    await writeFile(join(folder, path), content);
    written.push(path);
  };

  for (const [path, content] of await readParts(from)) {
    await write(path, content);
    if (path.includes('/drama/')) {
      await write(path.replace('/drama/', '/drama_ex/').replace('.json', '.nevermore'), encodeDrama(content));
    }
  }
  await mkdir(join(folder, 'fonts'), { recursive: true });
  for (const [path, font] of Object.entries(fonts)) {
    await copyFile(packages.resolve(font), join(folder, path));
    written.push(path);
  }
  return written;
}

async function readParts(from: string): Promise<Map<string, string>> {
  const whole = new Map<string, string>();
  const parts = new Map<string, Record<string, unknown>>();
  for (const file of (await filesIn(from)).toSorted()) {
    const path = relative(from, file);
    const text = await readFile(file, 'utf8');
    const joined = /^(.+?\.json)\//.exec(path)?.[1];
    if (joined) parts.set(joined, merge(parts.get(joined) ?? {}, parse(path, text), path));
    else whole.set(path, path.endsWith('.json') ? JSON.stringify(parse(path, text)) : text);
  }
  for (const [path, table] of parts) whole.set(path, JSON.stringify(table));
  return whole;
}

function parse(path: string, text: string): Record<string, unknown> {
  try {
    return JSON.parse(text) as Record<string, unknown>;
  } catch (error) {
    throw new Error(`demo/files/${path}: ${String(error)}`, { cause: error });
  }
}

function merge(table: Record<string, unknown>, part: Record<string, unknown>, path: string): Record<string, unknown> {
  const twice = Object.keys(part).filter(key => key in table);
  if (twice.length) throw new Error(`demo/files/${path} says again what another part says: ${twice.join(', ')}`);
  return { ...table, ...part };
}

/** What the game reads with its DramaDecoder. */
export function encodeDrama(json: string): string {
  const letters = Buffer.from(json, 'utf8').toString('base64');
  let encoded = '';
  for (let from = 0; from < letters.length; from += STRIDE - 1) {
    encoded += letters[(from * 7) % letters.length]! + letters.slice(from, from + STRIDE - 1);
  }
  return encoded;
}
