/** For the board of sweet encounters. */
import type { Goods } from '.';
import { GoodsType } from '../../src/core/ids/GoodsType';

export default {
  390001: { name: '拼图碎片', says: '集齐一整张，会看见那天的夕阳', icon: 'puzzle-piece' },
  400001: { name: '骰子', says: '掷出它，在甜蜜偶遇里往前走几步', icon: 'game-die', price: { type: GoodsType.DIAMOND, num: 30 } },
} satisfies Goods;
