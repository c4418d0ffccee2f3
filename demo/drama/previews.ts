/** The previews of a section on the maps: its main place, up to two people, and an object or a large picture from it. */
import type { Line, Section, Speech } from './screenplay';
import { clothes, gestures, heroes, hours, isRole, moods, roles, unseen, weathers } from './words';

export interface Preview {
  /** The name of the place's picture (../pictures/stories/README.md). */
  scene: string;
  who: readonly (readonly [person: string, mood: string, posture?: string])[];
  /** A full-screen picture of the section, or else an object that is held up in it. */
  shows?: { kind: 'moment' | 'thing'; name: string };
}

const others: Readonly<Record<string, string>> = { '[%NICK%]': 'nvzhu1', '[%CAT%]': 'cat' };

/** The previews by their files, without extension. A section without a place has none. */
export const previewsOf = (sections: readonly Section[]): Record<string, Preview> =>
  Object.fromEntries(
    sections.flatMap(section => {
      const path = section.id.startsWith('branch_') ? `branch/${section.id.slice(7)}` : /^[1-9]\d*$/.test(section.id) ? section.id : '';
      const preview = path && previewOf(section);
      if (!preview) return [];
      // Where nobody speaks, the hero of the story is shown.
      const his = Object.values(heroes)[Number(path.split('/')[1]?.[0]) - 1];
      const who = preview.who.length || !his ? preview.who : [[his.still, 'calm'] as const];
      return [[`res/image/detail_polt/${path}`, { ...preview, who }] as const];
    }),
  );

function previewOf({ branches }: Section): Preview | undefined {
  const lines = branches.flatMap(branch => branch.lines);
  const scenes: { scene: string; speeches: Speech[] }[] = [];
  for (const { does } of lines)
    if (does.kind === 'speech') scenes.at(-1)?.speeches.push(does);
    else if (does.name === '景') scenes.push({ scene: sceneOf(does.words), speeches: [] });
  const worn = new Map(lines.flatMap(({ does }) => (does.kind === 'direction' && does.name === '衣' ? does.words.map(clothesOf) : [])));
  const [longest] = scenes.filter(({ scene }) => scene).toSorted((a, b) => b.speeches.length - a.speeches.length);
  const shows = shownIn(lines);
  return longest && { scene: longest.scene, who: whoIn(longest.speeches, worn), ...(shows && { shows }) };
}

function shownIn(lines: readonly Line[]): Preview['shows'] {
  const first = (direction: string): string | undefined =>
    lines.flatMap(({ does }) => (does.kind === 'direction' && does.name === direction ? does.words : []))[0];
  const [moment, thing] = [first('CG'), first('物')];
  if (moment) return { kind: 'moment', name: moment };
  return thing ? { kind: 'thing', name: thing } : undefined;
}

function sceneOf([place = 'black', ...rest]: readonly string[]): string {
  if (place === 'black') return '';
  const word = (known: Readonly<Record<string, string>>, usual: string): string => known[rest.find(each => each in known) ?? usual]!;
  return `${place}_${word(hours, '夜')}_${word(weathers, '晴')}`;
}

/** The still figure of a hero in the clothes of a stage direction such as "秦朔 围裙". */
function clothesOf(words: string): [hero: string, still: string] {
  const [hero = '', what = ''] = words.split(' ');
  return [hero, clothes[what]?.still ?? roles[hero]!.still];
}

/** At most two people, the heroine last. */
function whoIn(speeches: readonly Speech[], worn: ReadonlyMap<string, string>): Preview['who'] {
  const seen = new Map<string, readonly [mood: string, posture?: string]>();
  for (const { who = '', manner } of speeches) {
    const person = isRole(who) ? (worn.get(who) ?? roles[who]!.still) : others[who];
    if (!person || seen.has(person) || manner.some(word => unseen.includes(word))) continue;
    const face = moods[manner.find(word => word in moods) ?? '平静']!.face;
    const gesture = manner.find(word => word in gestures);
    seen.set(person, gesture ? [face, gestures[gesture]!] : [face]);
  }
  return [...seen]
    .toSorted(([a], [b]) => Number(a === 'nvzhu1') - Number(b === 'nvzhu1'))
    .slice(0, 2)
    .map(([person, looks]) => [person, ...looks] as const);
}
