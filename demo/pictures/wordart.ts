/** Pictures with words in them. Another language has a table of its own. */
import type { Recipes } from '../pack/recipe';
import { door } from './recipes/doors';
import { wordArt } from './recipes/letters';
import { cat, cats } from './scenes/things';

export default {
  'wordart/ch_CN/polt.png': door(161, 'open-book', '剧情'),
  'wordart/ch_CN/draw_card.png': door(120, 'glowing-star', '祈愿'),
  'wordart/ch_CN/photo.png': door(120, 'love-letter', '誓约'),
  'wordart/ch_CN/hudong.png': door(120, 'sparkling-heart', '见他'),
  'wordart/ch_CN/cat.png': door(120, (pen, x, y, radius) => cat(pen, x, y + radius * 0.5, radius / 112, cats.white), '猫咪'),
  'wordart/ch_CN/dream.png': door(120, 'magnifying-glass-tilted-left', '委托'),
  'wordart/ch_CN/review_title.png': wordArt(260, 80, '剧情回顾', 48),
} satisfies Recipes;
