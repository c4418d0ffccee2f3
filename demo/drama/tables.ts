/** The tables of the stories: the file of each drama, its resources, and the options that lead to a bad end. */
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import large from '../files/res/json/image.json/prologue.json';
import skeletons from '../files/res/json/spine.json/heroes.json';
import type { Table } from '../pack/tables';
import { badEnds, dramas, monologues, previews, resources, texts } from '.';
import { pictures } from './pictures';
import { voicedLines } from './voices';
import { wantedFile, type Wanted } from './wanted';

const source = 'demo/story';
const inLanguage = (path: string): string => `res/json/ch_CN/${path}`;
const isPrologue = (id: string): boolean => id.startsWith('preface_');

const prologue = dramas.filter(({ id }) => id.startsWith('preface_drama_'));
const steps = prologue.flatMap(({ branches }) => Object.values(branches).flat());
const used = (values: (step: DramaItem) => readonly (string | undefined)[]): string[] => [
  ...new Set(steps.flatMap(step => values(step).filter(value => value !== undefined))),
];
const filesOf = (ids: readonly string[]): string[] => ids.flatMap(id => pictures.get(id)?.path ?? []);

/** The moving figures. Their `roleImg` has a motion behind the id, and that of people who stand still has none. */
const figures = used(({ roleImg }) => [roleImg?.includes(',') ? roleImg.split(',')[0] : undefined]);
const still = used(({ roleImg }) => [roleImg?.includes(',') ? undefined : roleImg]);

/** The broken mirror and its pieces. Without them the player would first see it whole. */
const mirror = ['debris_1.jpg', 'debris_ex_2.png', 'debris_ex_3.png', 'debris_ex_4.png', 'debris_ex_2_light.png'];

/** The resources of the prologue. */
const all = {
  json: prologue.map(({ path }) => `drama/${path}`),
  images: [
    ...filesOf(used(({ scenePic }) => [scenePic])),
    ...Object.values(large),
    ...mirror.map(name => `res/chapter/preface/${name}`),
    ...figures.map(id => skeletons[id as keyof typeof skeletons].replace('.sk', '.png')),
    ...filesOf(still),
  ],
  atlas: [
    'res/ani/storyUI.atlas',
    'res/anim/hand_move/hand1001.atlas',
    'res/anim/fire_on_flower/fire_on_flower.atlas',
    'res/ani/set_name.atlas', // the dialog for the heroine's name
  ],
  sound: used(({ music, sounds = [] }) => [music, ...sounds]),
  spine: figures,
  atmos: used(({ particleAnim }) => [particleAnim]),
};

/** The resources that have to be there when the prologue begins: the scripts, and the pictures until the player looks round the room. */
const first = {
  json: all.json,
  images: [large.sushetianhuaban, large.sushetianhuaban_mohu, large.lishijie, large.lishijie_mohu],
  atlas: ['res/ani/storyUI.atlas'],
  spine: figures,
};

const table = (path: string, rows: Table['rows']): Table => ({ path: inLanguage(path), rows, source });

const pictureFiles = Object.fromEntries([...pictures].map(([id, { path }]) => [id, path]));
const wanted: Wanted = {
  pictures: pictureFiles,
  voices: voicedLines,
  previews,
  monologues: Object.fromEntries(monologues.map(({ files, sound }) => [files.clip, sound])),
};

export const storyTables: readonly Table[] = [
  { path: wantedFile, rows: { ...wanted }, source },
  ...dramas.map(({ path, branches, file }) => ({ path: inLanguage(`drama/${path}`), rows: branches, source: file })),
  ...monologues.map(({ files, file, captions }) => ({ path: inLanguage(files.captions), rows: { info: captions }, source: file })),
  { path: 'res/json/sound.json', rows: Object.fromEntries(monologues.map(({ files }) => [files.sound, files.clip])), source },
  table(
    'drama/drama_config.json',
    Object.fromEntries(dramas.filter(({ id }) => !isPrologue(id)).map(({ id, path }) => [id, `drama/${path}`])),
  ),
  table('drama/drama_res.json', resources),
  table('drama/drama_branch_res.json', {}),
  table('drama/card_drama/card_drama_res.json', {}),
  table('drama/errorChoose.json', badEnds),
  table('drama/preface_drama/preface_drama_res.json', { '000': first, '000_ex': all }),
  /** The game loads this file at its start, though the prologue is not in it. */
  table('drama/preface_drama/preface_drama_0.json', { drama: [] }),
  table('text/translation.json', texts),
  { path: 'res/json/image.json', rows: pictureFiles, source },
];
