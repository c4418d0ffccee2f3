/** Every picture that the stories name, with its file. The recipes for drawing them are in ../pictures/stories. */
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { dramas } from '.';

/** The files of pictures, by the first word of their names. */
const folders: Readonly<Record<string, (name: string) => string>> = {
  scene: name => `res/scene/${name}.jpg`,
  /** A scene as the heroine sees it when she opens her eyes. */
  wakeupscene: name => `res/scene/wakeup_${name}.jpg`,
  /** "date_16" is the picture of a date, which the player also collects (../pictures/recipes/storyPictures.ts). */
  cg: name => (name.startsWith('date_') ? `res/chapter/cg_${name.slice(5)}.jpg` : `res/chapter/cg/${name}.jpg`),
  role: name => `res/image/role/${name}.png`,
  thing: name => `res/image/thing/${name}.png`,
  board: name => `res/image/story_board/${name}.png`,
};

/** The file of a picture, or undefined if another table names it. */
function fileOf(id: string): string | undefined {
  const [kind, ...name] = id.split('_');
  return id === 'black' ? 'res/scene/black.jpg' : folders[kind!]?.(name.join('_'));
}

/** The suffixes of the files of a story board, by its kind. */
const panels: Readonly<Record<string, readonly string[]>> = {
  1: ['_1', '_2'],
  2: ['', '_mask_1', '_mask_2'],
  4: ['_1', '_2', '_3'],
  5: ['_1', '_2', ''],
  6: ['_1', '_2'],
  7: ['_1', '_2'],
  8: ['_1', '_2', '_3'],
  9: ['_1', '_2'],
  10: ['_1', '_2'],
};

function boards({ storyBoardEx = '' }: DramaItem): string[] {
  const [kind, id] = storyBoardEx.split(',');
  return id ? (panels[kind!] ?? ['']).map(panel => id + panel) : [];
}

const idsIn = (step: DramaItem): string[] => {
  const { scenePic = '', setBgPic, tempPic, roleImg, actionPic, actionImg, actionPics = [], picEntracnce } = step;
  return [
    ...[scenePic, scenePic.replace('wakeup', ''), setBgPic, tempPic, roleImg?.includes(',') ? undefined : roleImg, actionPic],
    ...(actionImg ? [actionImg, `${actionImg}_mohu`] : []),
    ...(step.isChoiceDialog ? [] : actionPics), // the pictures of a memory are named by files, not by ids
    ...(picEntracnce ? [`${scenePic}_1`, `${scenePic}_2`] : []),
    ...boards(step),
  ].flatMap(id => id || []);
};

/**
 * All pictures by name: the file, and the first story that uses it. Sorted by name, so that the hours of a place and the moods of a person
 * stand together.
 */
export const pictures: ReadonlyMap<string, { path: string; source: string }> = new Map(
  dramas
    .toReversed()
    .flatMap(({ branches, file: source }) =>
      Object.values(branches)
        .flat()
        .flatMap(idsIn)
        .flatMap(id => {
          const path = fileOf(id);
          return path ? [[id, { path, source }] as const] : [];
        }),
    )
    .toSorted(([a], [b]) => (a < b ? -1 : Number(a > b))),
);
