/** Tables that are generated from goods, rules and stories. */
import { errors as errorsInStories, sectionsOfGames } from '../drama';
import { storyTables } from '../drama/tables';
import { errors as errorsInGoods, goods, isClue, isLookedUp, pictureOf } from '../goods';
import { errors as errorsInRules } from '../rules';
import { sectionsOfEndings } from '../../server/rules/achievements';
import { PROLOGUE } from '../../src/core/dramas/PlotId';
import { path } from '../../server/rules/story';

/** Rows of a table of the pack. Several features may add rows to the same table. */
export interface Table {
  path: string;
  rows: Readonly<Record<string, unknown>>;
  /** The file or folder to edit, for error messages. */
  source: string;
}

const texts = Object.entries(goods).flatMap(([id, { name, says }]) => [
  [`items_${id}`, name],
  [isClue(id) ? `clue_good_info_${id}` : `items_desc_${id}`, says],
]);
const pictures = Object.keys(goods)
  .filter(isLookedUp)
  .map(id => [`items_${id}`, pictureOf(id)]);

/** Names of the stops on the chapter maps: "1-3" is the third stop of the first chapter. */
const stops = path.map(({ chapterId, plotId }, index): [string, string] => {
  const first = path.findIndex(node => node.chapterId === chapterId && node.plotId !== PROLOGUE);
  return [`polt_box_name_${plotId}`, plotId === PROLOGUE ? '序章' : `${chapterId}-${index - first + 1}`];
});
const branchStops = [1, 2, 3, 4, 5].flatMap(chapter =>
  Array.from({ length: 14 }, (_, before) => [`polt_box_name_${chapter}_${before + 1}`, `${chapter}-${before + 1}`]),
);

const stopNames = new Map(stops);
const placeOf = (section: string): string => `主线 ${stopNames.get(`polt_box_name_${section}`)}`;
const coloured = (colour: string, text: string): string => `<span style='color:${colour}'>${text}</span>`;
/** Where the endings and the little games of the achievements lie, by the names of the chapter maps. */
const places = [
  ...[...sectionsOfEndings].map(([id, section]) => [`achievement_jj_jump_${id}`, `${placeOf(section)}#`]),
  ...[...sectionsOfGames].map(([id, section]) => [
    `lbl_hd_jump_${id}`,
    coloured('#ffffff', '在') + coloured('#e4c99c', placeOf(section)) + coloured('#ffffff', '里试一试'),
  ]),
];

export const tables: readonly Table[] = [
  {
    path: 'res/json/ch_CN/text/translation.json',
    rows: Object.fromEntries([...stops, ...branchStops, ...places]) as Record<string, string>,
    source: 'demo/pack/tables.ts',
  },
  { path: 'res/json/ch_CN/text/translation.json', rows: Object.fromEntries(texts) as Record<string, string>, source: 'demo/goods' },
  { path: 'res/json/image.json', rows: Object.fromEntries(pictures) as Record<string, string>, source: 'demo/goods' },
  ...storyTables,
];

export const errors: readonly string[] = [...errorsInGoods, ...errorsInRules, ...errorsInStories];
