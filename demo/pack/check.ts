/**
 * Finds what the game asks for and the pack lacks. It searches the source code for file paths and for the keys of texts, sounds and
 * pictures. Names that the game puts together, like "card_name_" and a number, are listed in `../namePatterns/`, with a file for each
 * feature.
 */
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { dramas } from '../drama';
import { pictures } from '../drama/pictures';
import { missingGlyphs } from './glyphs';
import { handwritten } from './handwriting';
import { filesIn, withoutComments } from './stamps';

const project = join(dirname(fileURLToPath(import.meta.url)), '../..');

/** Names that a feature puts together while the game runs. "card_{1..3}_{a,b}" stands for six names. */
interface NamePatterns {
  texts?: string[];
  files?: string[];
  /** Paths in the source code that are not loaded as files. */
  neverLoaded?: string[];
}

async function readNamePatterns(): Promise<[source: string, patterns: NamePatterns][]> {
  const files = await filesIn(join(project, 'demo/namePatterns'));
  return Promise.all(
    files.map(async (file): Promise<[string, NamePatterns]> => [
      relative(project, file),
      JSON.parse(await readFile(file, 'utf8')) as NamePatterns,
    ]),
  );
}

export async function findLacks(): Promise<string[]> {
  const pack = join(project, '.data');
  const read = async (path: string): Promise<Record<string, string>> =>
    JSON.parse(await readFile(join(pack, path), 'utf8')) as Record<string, string>;
  const [atlases, names] = [await read('fileconfig.json'), await read('version.json')];
  const [texts, messages, images, sounds, skeletons] = await Promise.all(
    ['ch_CN/text/translation', 'ch_CN/text/server_code', 'image', 'sound', 'spine'].map(name => read(`res/json/${name}.json`)),
  );
  const patterns = await readNamePatterns();
  const excused = patterns.flatMap(([, { neverLoaded = [] }]) => neverLoaded);
  const hasFile = (path: string): boolean =>
    excused.includes(path) || [path, `res/json/ch_CN/${path}`].some(file => path in atlases || existsSync(join(pack, names[file] ?? file)));

  const lacks = new Map<string, string>();
  const want = (kind: string, name: string, there: boolean, where: string): void => {
    if (!there) lacks.set(`${kind} ${name}`, lacks.get(`${kind} ${name}`) ?? where);
  };

  const code = await sourceCode('src');
  const titled = screensWith('backButton', code);
  const nameless = titled.filter(({ name }) => !name).map(({ file }) => `${file} passes no name to super(), so the screen has no title`);
  for (const { name, file } of titled) if (name) want('text', `form_title_${name}`, Boolean(texts![`form_title_${name}`]), file);
  for (const { name, file, text } of screensWith('ruleButton', code))
    if (name && !text.includes('btnRuleClickHandle'))
      want('rules of the screen', name, hasFile(`res/image/rule_resource/${name}.jpg`), file);
  for (const [file, text] of await sourceCode('server'))
    for (const [, errorCode] of text.matchAll(errorCodes))
      want('message for the error code', errorCode!, Boolean(messages![errorCode!]), file);
  for (const [file, text] of code) {
    for (const [, path] of text.matchAll(paths)) want('file', path!, hasFile(path!), file);
    for (const [, key] of text.matchAll(textKeys)) want('text', key!, Boolean(texts![key!]), file);
    for (const [, id] of text.matchAll(soundIds)) want('sound', id!, Boolean(sounds![id!]), file);
    for (const [, id] of text.matchAll(imageIds)) want('picture id', id!, Boolean(images![id!]), file);
    for (const [, id] of text.matchAll(skeletonIds)) want('figure', id!, Boolean(skeletons![id!]), file);
  }
  for (const [source, { texts: keys = [], files = [] }] of patterns) {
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
  for (const { path, text, asker } of await missingCharacters(pack, texts!, code)) want('character', `${text} in ${path}`, false, asker);
  return [...nameless, ...[...lacks].map(([what, where]) => `The pack lacks the ${what}, asked for by ${where}`).toSorted()];
}

/** The characters that the game shows, and its fonts can't write. */
async function missingCharacters(pack: string, texts: Record<string, string>, code: readonly SourceFile[]) {
  const tables = (await filesIn(join(pack, 'res/json'))).filter(file => file.endsWith('.json'));
  const shown = [
    ...dramas.map(({ file, branches }) => [file, JSON.stringify(branches)] as const),
    ...(await Promise.all(tables.map(async file => [relative(pack, file), await readFile(file, 'utf8')] as const))),
    ...code,
  ];
  const inFont = async (path: string, written: string) =>
    (await missingGlyphs(await readFile(join(pack, path)), written)).map(text => ({ path, text }));
  const missing = [
    ...(await inFont('fonts/sy.ttf', shown.map(([, text]) => text).join(''))),
    ...(await inFont('fonts/att.ttf', handwritten(texts))),
  ];
  return missing.map(({ path, text }) => ({ path, text, asker: shown.find(([, whole]) => whole.includes(text))?.[0] ?? '' }));
}

const paths = /['"`]([\w./-]+\/[\w.-]+\.(?:png|jpg|atlas|sk|mp3|wav|json|ani|ttf))['"`]/g;
const textKeys = /\b(?:UtilText|UtilFormat|showTipDialogEx)\(\s*'([^']+)'/g;
const soundIds = /\b(?:playSound|playMusic|querySoundUrl)\(\s*'([^']+)'/g;
const imageIds = /\bQuery(?:Image|Img)\(\s*'([^']+)'/g;
const errorCodes = /(?<=\brefuse\(\s*|\bcodes: \[[^\]]*)'(\w+)'/g;
const skeletonIds = /\bQuerySpine\(\s*'([^']+)'/g;

type SourceFile = readonly [file: string, text: string];

interface ScreenCode {
  /** The name of the screen, from the `super(…)` in its constructor; empty without one. */
  name: string;
  file: string;
  text: string;
}

/** The screens whose views have a shared button, such as `backButton`. */
export function screensWith(button: string, code: readonly SourceFile[]): ScreenCode[] {
  const usesButton = new RegExp(`^(?!import).*\\b${button}\\b`, 'm');
  const views = code.filter(([, text]) => usesButton.test(text)).flatMap(([, text]) => text.match(/(?<=export class )\w+/g) ?? []);
  const bases = new Set(code.flatMap(([, text]) => text.match(/(?<=\bextends )\w+/g) ?? []));
  return code.flatMap(([file, whole]) =>
    whole.split(/^(?=(?:export )?(?:abstract )?class )/m).flatMap(text => {
      const [, screen = '', view = ''] = /^.*class (\w+) extends (\w+)/.exec(text) ?? [];
      const [, name = ''] = /super\('(\w+)'/.exec(text) ?? [];
      return views.includes(view) && !bases.has(screen) ? [{ name, file, text }] : [];
    }),
  );
}

async function sourceCode(folder: string): Promise<SourceFile[]> {
  const files = (await filesIn(join(project, folder))).filter(file => file.endsWith('.ts'));
  return Promise.all(
    files.map(async (file): Promise<SourceFile> => [relative(project, file), withoutComments(await readFile(file, 'utf8'))]),
  );
}

/** All names that a pattern stands for. */
export function members(pattern: string): string[] {
  const [whole, before, choices, after] = /^([^{]*)\{([^}]*)\}(.*)$/.exec(pattern) ?? [];
  if (whole === undefined) return [pattern];
  const [from, to] = choices!.split('..').map(Number);
  const each = to === undefined ? choices!.split(',') : Array.from({ length: to - from! + 1 }, (_, i) => `${from! + i}`);
  return each.flatMap(choice => members(`${before}${choice}${after}`));
}
