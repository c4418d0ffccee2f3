/** What the cat eats. */
import type { Goods } from '.';
import { GoodsType } from '../../src/core/ids/GoodsType';

export default {
  320001: { name: '草饼', says: '喂食后可增加95心情值', icon: { drawn: 'grassCake' }, price: { type: GoodsType.GRASSNUM, num: 20 } },
  320002: { name: '猫罐', says: '喂食后可增加400心情值', icon: 'tuna', price: { type: GoodsType.GRASSNUM, num: 80 } },
  320003: { name: '鲜虾拌饭', says: '虾仁总是最先被挑走', icon: 'shrimp', price: { type: GoodsType.GRASSNUM, num: 35 } },
  320004: { name: '温羊奶', says: '喝完胡子上会留下一圈白色', icon: 'glass-of-milk', price: { type: GoodsType.GRASSNUM, num: 15 } },
} satisfies Goods;
