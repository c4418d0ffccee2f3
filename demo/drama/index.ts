/**
 * The stories of the demo as the game plays them. They are written as screenplays in ../story, and everything else is made from these: the
 * drama files, their tables, the texts on the maps, and the lists of pictures and voices.
 */
import type { DramaFile } from '../../src/core/dramas/DramaItem';
import { textKeyOf } from '../../src/polt/tree/trees';
import { everything, interactiveScenes, interactiveStories } from './trialDramas';
import { previewsOf } from './previews';
import { interactiveSceneOf } from './interactiveScenes';
import { isMonologue, monologueOf } from './monologues';
import { prologueOf } from './prologue';
import { prologueTry } from './prologueTry';
import { readScreenplay, type Section } from './screenplay';
import { idOf, Script } from './Script';
import { voiceOf } from './voices';

const plays = import.meta.glob<string>(['../story/*.md', '!../story/README.md'], { query: '?raw', import: 'default', eager: true });

interface Drama {
  id: string;
  /** The path of the drama file below "drama/". */
  path: string;
  branches: DramaFile;
  /** The file in which the story is written. */
  file: string;
}

export const dramas: Drama[] = [];
export const texts: Record<string, string> = {};
/** The resources of a drama: its atlases, and the right answers of its interactive scenes. */
export const resources: Record<string, Record<string, readonly (string | number)[]>> = {};
/** Options that lead to a bad end. The value 1 makes the other answers of the question free. */
export const badEnds: Record<string, number> = {};
export const errors: string[] = [];
export const monologues: ReturnType<typeof monologueOf>[] = [];

const sections = Object.entries(plays).flatMap(([file, text]) => readScreenplay(file.replace('../', 'demo/'), text));
/** The pictures that preview each section on the maps. */
export const previews = previewsOf(sections);

/** The section in which the game of an achievement is played, by the achievement's number. */
export const sectionsOfGames: ReadonlyMap<number, string> = new Map(
  sections.flatMap(({ id, branches }) =>
    branches.flatMap(({ lines }) =>
      lines.flatMap(({ does }) => {
        const game = does.kind === 'direction' && does.name === '手' ? interactiveSceneOf(does.words[0] ?? '').achievement : undefined;
        return game ? [[game, id] as const] : [];
      }),
    ),
  ),
);

const askedAbout = new Set(
  sections.flatMap(({ id, branches }) =>
    branches.flatMap(({ lines }) => lines.flatMap(({ marks }) => marks.map(({ option }) => idOf(option, { id })))),
  ),
);

/** Options that a later line asks about, and the others of the same question: whoever reads a section again may choose another option. */
const remembered = new Set(
  sections.flatMap(section =>
    section.branches.flatMap(({ question }) => {
      const options = question.map(({ key }) => idOf(key, section));
      return options.some(option => askedAbout.has(option)) ? options : [];
    }),
  ),
);

/** The written messages of the phone chats. They load with their drama, so that a chat never opens empty. */
const CHATS = 'res/ani/activeUI/message/qin.atlas';

const folders: Readonly<Record<string, string>> = { branch: 'branch', card: 'card_drama', fuyue: 'fuyue' };

for (const section of sections) {
  const first = dramas.find(({ id }) => id === section.id);
  if (first) errors.push(`${first.file} and ${section.file} both have the section ${section.id}`);
  else if (section.id === '000') addPrologue(section);
  else if (isMonologue(section)) addMonologue(section);
  else addDrama(section);
}

for (const story of interactiveStories) readScreenplay('demo/drama/trialDramas.ts', story).forEach(addDrama);

for (const [id, branches] of Object.entries({ everything, interactiveScenes })) {
  dramas.push({ id, path: `main/${id}.json`, branches, file: 'demo/drama/trialDramas.ts' });
  resources[id] = { atlas: ['res/ani/storyUI.atlas'] };
}

dramas.push({ id: 'preface_try', path: 'preface_drama/preface_try.json', branches: prologueTry, file: 'demo/drama/prologueTry.ts' });

function addPrologue(section: Section): void {
  const { files, texts: offers } = prologueOf(section);
  Object.assign(texts, offers);
  for (const [name, branches] of Object.entries(files))
    dramas.push({ id: `preface_drama_${name}`, path: `preface_drama/preface_drama_${name}.json`, branches, file: section.file });
}

function addMonologue(section: Section): void {
  const monologue = monologueOf(section);
  monologues.push(monologue);
  Object.assign(texts, monologue.texts);
  errors.push(...monologue.faults);
}

function addDrama(section: Section): void {
  const { id, file, branches } = section;
  const kind = id.split('_')[0]!;
  const hero = /^(?:branch|fuyue)_(\d)/.exec(id)?.[1];
  const { drama, correct, faults } = new Script(section, { remembered, voiceOf: voiceOf(id), music: hero && `hero_${hero}` });
  errors.push(...faults);
  dramas.push({ id, path: `${folders[kind] ?? 'main'}/${id}.json`, branches: drama, file });
  Object.assign(texts, section.texts);
  const chats = Object.values(drama).some(steps => steps.some(({ messageId }) => messageId)) ? [CHATS] : [];
  resources[id] = {
    atlas: ['res/ani/storyUI.atlas', ...chats],
    ...Object.fromEntries(correct.map((right, i) => [`correct${i + 1}`, right])),
  };
  const options = branches.flatMap(({ question }) => question);
  if (kind === id) texts[`lbl_start_${id}`] = section.title;
  for (const { key, label } of options) texts[textKeyOf(`lbl_${key}`)] = label;
  for (const { key } of branches.filter(({ isDead }) => isDead)) {
    for (const other of options) if (other.key.slice(0, -1) === key.slice(0, -1)) badEnds[other.key] ??= 0; // a question with a dead end is free
    badEnds[key] = 1;
    texts[`death_tips_${key}`] = section.texts[`lbl_${key}_ex`] ?? options.find(option => option.key === key)?.label ?? '';
  }
}
