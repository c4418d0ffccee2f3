/** What a hero's affection opens, as the list of its levels shows it. */
import type { Recipes } from '../pack/recipe';
import { icon } from './recipes/icons';

const folder = 'res/image/herofoster/feel_reward';

export default {
  [`${folder}/3.png`]: icon('love-letter', 72),
  [`${folder}/4.png`]: icon('admission-tickets', 72),
  [`${folder}/5.png`]: icon('headphone', 72),
} satisfies Recipes;
