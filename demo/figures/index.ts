/** The people of the demo story, as files of the pack. */
import type { Recipe, Recipes } from '../pack/recipe';
import { figure } from './figure';
import { mirroredMotion } from './motion';
import { motions } from './motions';
import type { OutfitName } from './outfits';
import { guQingyan, linZhiyuan, luXiaochuan, qinShuo, type Person } from './people';
import { mapValues, mirrored } from './puppet';
import { writeSkeleton } from './skeleton';

/** Rooms show a hero at this scale, so his skeleton is that much larger than the stage. */
const usualScale = 0.3;

/** Both files of a skeleton: "NAME.sk" and "NAME.png". */
function skeleton(path: string, person: Person, outfit: OutfitName, shownAt = usualScale): Record<string, Recipe> {
  const name = path.slice(path.lastIndexOf('/') + 1);
  return {
    [`${path}.sk`]: async () => {
      const drawn = figure(person, outfit);
      const { sk, png } = await (person.looks === 'left'
        ? writeSkeleton(drawn, motions, { name, shownAt })
        : writeSkeleton(mirrored(drawn), mapValues(motions, mirroredMotion), { name, shownAt }));
      return new Map<string, string | Uint8Array>([
        [`${path}.sk`, sk],
        [`${path}.png`, png],
      ]);
    },
  };
}

export default {
  ...skeleton('res/spine/tesvaro_maoer/tesvaro_maoer', linZhiyuan, 'nightSuit'),
  ...skeleton('res/spine/ambrel_pifu/ambrel_pifu', luXiaochuan, 'sunnyCardigan'),
  ...skeleton('res/spine/coriath_pifu/coriath_pifu', guQingyan, 'whiteCoat'),
  ...skeleton('res/spine/delmune_pifu/delmune_pifu', qinShuo, 'blackLeather'),
} satisfies Recipes;
