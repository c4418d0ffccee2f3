/** Cat food. */
import type { Goods } from '.';
import { GoodsType } from '../../src/core/ids/GoodsType';

/**
 * By these texts the tin is the better value: 80 buys 400 mood, five for each unit, against 4.75.
 */
export default {
  320001: { name: '草饼', says: '喂食后可增加95心情值', icon: { drawn: 'grassCake' }, price: { type: GoodsType.GRASSNUM, num: 20 } },
  320002: { name: '猫罐', says: '喂食后可增加400心情值', icon: 'tuna', price: { type: GoodsType.GRASSNUM, num: 80 } },
} satisfies Goods;
