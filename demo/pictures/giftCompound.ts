/** Two gifts become one: the circle in which it happens, and its lights. */
import type { Recipes } from '../pack/recipe';
import { frame } from './recipes/panels';

const box = 'chuyouNew/heroFoster/gift_box_new';

export default { [`${box}/img_xinwukuang.png`]: frame(124, { tones: ['#fff3f7', '#f2a9c0', '#b0628a'] }) } satisfies Recipes;
