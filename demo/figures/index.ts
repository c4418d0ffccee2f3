/** The people of the demo story, as files of the pack. Whoever draws a screen finds more of them in portraits.ts. */
import type { Recipe, Recipes } from '../pack/recipe';
import type { MoodName } from './face';
import { figure } from './figure';
import { mirroredMotion } from './motion';
import { motions } from './motions';
import type { OutfitName } from './outfits';
import { heroes, heroines, type Person } from './people';
import { bust } from './portraits';
import { mapValues, mirrored, type Shown } from './puppet';
import { skeletonFiles } from './skeleton';

/** Rooms show a hero at this scale, so his skeleton is that much larger than the stage. */
const usualScale = 0.3;

/** Both files of a skeleton, "PATH.sk" and "PATH.png". */
const skeleton = (path: string, person: Person, outfit: OutfitName, shownAt = usualScale): Record<string, Recipe> => ({
  [`${path}.sk`]: () =>
    person.looks === 'left'
      ? skeletonFiles(path, figure(person, outfit), motions, { shownAt })
      : skeletonFiles(path, mirrored(figure(person, outfit)), mapValues(motions, mirroredMotion), { shownAt }),
});

/** Faces of the heroine beside her lines, by the words that dramas use for them. */
const expressions: Record<string, MoodName> = {
  zhengchang: 'calm',
  ganga: 'awkward',
  haixiu: 'shy',
  haipa: 'scared',
  jingxi: 'delighted',
  jingya: 'surprised',
  kaixin: 'happy',
  ku: 'crying',
  mianju: 'smile',
  nanguo: 'sad',
  pibei: 'tired',
  shengqi: 'angry',
  weiqu: 'wronged',
  wunai: 'helpless',
  wuyu: 'speechless',
  yihuo: 'puzzled',
  zuipao: 'tipsy',
  sikao: 'thinking',
  deyi: 'proud',
  jianding: 'determined',
  choupi: 'cheeky',
};
const masked: Shown = { mask: 'ball' };

const heroineFaces = Object.fromEntries(
  heroines.flatMap((heroine, i) =>
    Object.entries(expressions).map(([expression, mood]): [string, Recipe] => [
      `res/image/nvzhu_head/nvzhu_${expression}_${i + 1}.png`,
      () => bust(heroine, { width: 260, height: 262, mood, ...(expression === 'mianju' && { shown: masked }) }),
    ]),
  ),
);

export default {
  ...skeleton('res/spine/tesvaro_maoer/tesvaro_maoer', heroes[0], 'nightSuit'),
  ...skeleton('res/spine/ambrel_pifu/ambrel_pifu', heroes[1], 'sunnyCardigan'),
  ...skeleton('res/spine/coriath_pifu/coriath_pifu', heroes[2], 'whiteCoat'),
  ...skeleton('res/spine/delmune_pifu/delmune_pifu', heroes[3], 'blackLeather'),
  ...heroineFaces,
} satisfies Recipes;
