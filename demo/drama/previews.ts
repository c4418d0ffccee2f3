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

/**
 * Pictures and people that would tell on the map what a section turns on, though they come in its first half. A section that shows them
 * gets its next picture, or only its place and the others who speak.
 */
const surprises: ReadonlySet<string> = new Set(
  `
  ruanyue ruanyueWithoutScarf zhixing linOld
  badge_night bed_two_sides best_chair bill_stub brother_near card_me carved_notes carved_notes_finished cat_captain cat_food cat_mic
  cat_slip cup_two curtain_closed curtain_closing dark_steps dark_steps_asleep dark_steps_girl door_gap envelope_sent_back file_closed
  file_witness fish_bones five_tags form_waiting half_ticket_2 half_ticket_6 hand_on_bulb hatted_phone her_window his_hand_hers iou_me
  lace_helm laced_accordion last_report left_hand lighthouse_bulb lighthouse_turns lighthouse_turns_ship log_lighthouse meal_ticket
  mirror_shard mirror_shard_coat mirror_shard_silent noodles_long nurse_cap_four on_screen_brother open_window page_last pinned_map
  pinned_map_paw plaster_at_collar plate_6 porthole_girl portrait price_tag queue_in_dark queue_looks_back red_string_wrist register
  report report_folded script_bill_settled sheet_street sheet_two_lines songbook_debt songbook_meow stage_knife tag_thirty_days
  tags_of_a_day wedding_flask
  `.match(/\w+/g),
);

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

/** Looks only at the first half of what is said, as the maps show the preview before the section is played. */
function previewOf({ branches }: Section): Preview | undefined {
  const all = branches.flatMap(branch => branch.lines);
  const spoken = all.filter(({ does }) => does.kind === 'speech');
  const lines = all.slice(0, all.indexOf(spoken[Math.ceil(spoken.length / 2) - 1]!) + 1);
  const scenes: { scene: string; speeches: Speech[] }[] = [];
  for (const [i, { does }] of all.entries())
    if (does.kind === 'direction' && does.name === '景') scenes.push({ scene: sceneOf(does.words), speeches: [] });
    else if (does.kind === 'speech' && i < lines.length) scenes.at(-1)?.speeches.push(does);
  const worn = new Map(lines.flatMap(({ does }) => (does.kind === 'direction' && does.name === '衣' ? does.words.map(clothesOf) : [])));
  const [longest] = scenes.filter(({ scene }) => scene).toSorted((a, b) => b.speeches.length - a.speeches.length);
  const shows = shownIn(lines);
  return longest && { scene: longest.scene, who: whoIn(longest.speeches, worn), ...(shows && { shows }) };
}

function shownIn(lines: readonly Line[]): Preview['shows'] {
  const first = (direction: string): string | undefined =>
    lines
      .flatMap(({ does }) => (does.kind === 'direction' && does.name === direction ? does.words : []))
      .find(name => !surprises.has(name));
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
    if (!person || seen.has(person) || surprises.has(person) || manner.some(word => unseen.includes(word))) continue;
    const face = moods[manner.find(word => word in moods) ?? '平静']!.face;
    const gesture = manner.find(word => word in gestures);
    seen.set(person, gesture ? [face, gestures[gesture]!] : [face]);
  }
  return [...seen]
    .toSorted(([a], [b]) => Number(a === 'nvzhu1') - Number(b === 'nvzhu1'))
    .slice(0, 2)
    .map(([person, looks]) => [person, ...looks] as const);
}
