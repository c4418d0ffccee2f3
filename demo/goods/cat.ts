/** What the cat eats. */
import type { Goods } from '.';
import { GoodsType } from '../../src/core/ids/GoodsType';

export default {
  320001: { name: '金枪鱼罐头', says: '打开盖子的声音，隔着三个房间也听得见', icon: 'tuna', price: { type: GoodsType.GRASSNUM, num: 20 } },
  320002: { name: '小鱼干', says: '嘎吱嘎吱，一条接一条', icon: 'fish', price: { type: GoodsType.GRASSNUM, num: 10 } },
  320003: { name: '鲜虾拌饭', says: '虾仁总是最先被挑走', icon: 'shrimp', price: { type: GoodsType.GRASSNUM, num: 35 } },
  320004: { name: '温羊奶', says: '喝完胡子上会留下一圈白色', icon: 'glass-of-milk', price: { type: GoodsType.GRASSNUM, num: 15 } },
} satisfies Goods;
