/**
 * Finds what the game asks for and the pack lacks. It searches the source code for file paths and for the keys of texts, sounds and
 * pictures. Names that the game puts together, like "card_name_" and a number, are listed in `../families/`, with a file for each
 * feature.
 */
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { dramas } from '../drama';
import { pictures } from '../drama/pictures';
import { filesIn, withoutComments } from './stamps';

const project = join(dirname(fileURLToPath(import.meta.url)), '../..');

/** Names that a feature puts together while the game runs. "card_{1..3}_{a,b}" stands for six names. */
interface Families {
  texts?: string[];
  files?: string[];
  /** Paths in the source code that are not loaded as files. */
  neverLoaded?: string[];
}

async function readFamilies(): Promise<[source: string, families: Families][]> {
  const files = await filesIn(join(project, 'demo/families'));
  return Promise.all(
    files.map(async (file): Promise<[string, Families]> => [relative(project, file), JSON.parse(await readFile(file, 'utf8')) as Families]),
  );
}

export async function findLacks(): Promise<string[]> {
  const pack = join(project, '.data');
  const read = async (path: string): Promise<Record<string, string>> =>
    JSON.parse(await readFile(join(pack, path), 'utf8')) as Record<string, string>;
  const atlases = await read('fileconfig.json');
  const [texts, images, sounds, skeletons] = await Promise.all(
    ['ch_CN/text/translation', 'image', 'sound', 'spine'].map(name => read(`res/json/${name}.json`)),
  );
  const families = await readFamilies();
  const excused = families.flatMap(([, { neverLoaded = [] }]) => neverLoaded);
  const hasFile = (path: string): boolean =>
    excused.includes(path) || [path, `res/json/ch_CN/${path}`].some(file => path in atlases || existsSync(join(pack, file)));

  const lacks = new Map<string, string>();
  const want = (kind: string, name: string, there: boolean, where: string): void => {
    if (!there) lacks.set(`${kind} ${name}`, lacks.get(`${kind} ${name}`) ?? where);
  };

  const code = await sourceCode();
  for (const [name, file] of titledScreens(code)) want('text', `form_title_${name}`, Boolean(texts![`form_title_${name}`]), file);
  for (const [file, text] of code) {
    for (const [, path] of text.matchAll(paths)) want('file', path!, hasFile(path!), file);
    for (const [, key] of text.matchAll(textKeys)) want('text', key!, Boolean(texts![key!]), file);
    for (const [, id] of text.matchAll(soundIds)) want('sound', id!, Boolean(sounds![id!]), file);
    for (const [, id] of text.matchAll(imageIds)) want('picture id', id!, Boolean(images![id!]), file);
    for (const [, id] of text.matchAll(skeletonIds)) want('figure', id!, Boolean(skeletons![id!]), file);
  }
  for (const [source, { texts: keys = [], files = [] }] of families) {
    for (const key of keys.flatMap(members)) want('text', key, Boolean(texts![key]), source);
    for (const path of files.flatMap(members)) want('file', path, hasFile(path), source);
  }
  for (const { path, source } of pictures.values()) want('file', path, hasFile(path), source);
  for (const { branches, file } of dramas)
    for (const { music, sounds: played = [] } of Object.values(branches).flat())
      for (const id of [music, ...played]) want('sound', id!, !id || Boolean(sounds![id]), file);
  for (const [table, rows] of Object.entries({ image: images!, sound: sounds!, spine: skeletons! })) {
    for (const path of Object.values(rows)) want('file', path, !path || hasFile(path), `${table}.json`);
  }
  return [...lacks].map(([what, where]) => `The pack lacks the ${what}, asked for by ${where}`).toSorted();
}

const paths = /['"`]([\w./-]+\/[\w.-]+\.(?:png|jpg|atlas|sk|mp3|wav|json|ani|ttf))['"`]/g;
const textKeys = /\b(?:UtilText|UtilFormat|showTipDialogEx)\(\s*'([^']+)'/g;
const soundIds = /\b(?:playSound|playMusic|querySoundUrl)\(\s*'([^']+)'/g;
const imageIds = /\bQuery(?:Image|Img)\(\s*'([^']+)'/g;
const skeletonIds = /\bQuerySpine\(\s*'([^']+)'/g;

type SourceFile = readonly [file: string, text: string];

/** The names of screens whose views have the shared back button, which shows the screen's title. */
export function titledScreens(code: readonly SourceFile[]): [name: string, file: string][] {
  const usesButton = /^(?!import).*\bbackButton\b/m;
  const titled = code.filter(([, text]) => usesButton.test(text)).flatMap(([, text]) => text.match(/(?<=export class )\w+/g) ?? []);
  return code.flatMap(([file, text]) =>
    [...text.matchAll(/class \w+ extends (\w+)[^]*?super\('(\w+)'/g)].flatMap(([, view, name]): [string, string][] =>
      titled.includes(view!) ? [[name!, file]] : [],
    ),
  );
}

async function sourceCode(): Promise<SourceFile[]> {
  const files = (await filesIn(join(project, 'src'))).filter(file => file.endsWith('.ts'));
  return Promise.all(
    files.map(async (file): Promise<SourceFile> => [relative(project, file), withoutComments(await readFile(file, 'utf8'))]),
  );
}

/** Expands the braces of a family. */
export function members(family: string): string[] {
  const [whole, before, choices, after] = /^([^{]*)\{([^}]*)\}(.*)$/.exec(family) ?? [];
  if (whole === undefined) return [family];
  const [from, to] = choices!.split('..').map(Number);
  const each = to === undefined ? choices!.split(',') : Array.from({ length: to - from! + 1 }, (_, i) => `${from! + i}`);
  return each.flatMap(choice => members(`${before}${choice}${after}`));
}
