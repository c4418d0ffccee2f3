/** Goods of the board of sweet encounters. */
import type { Goods } from '.';
import { GoodsType } from '../../src/core/ids/GoodsType';

/**
 * Only the die carries a `price`, 30 for one piece. The four scraps have none, and each has a
 * drawing of its own, so a new scrap also needs a name in `Drawn`.
 */
export default {
  390001: { name: '林知远的衣料', says: '边上缝着编号。他丢东西，也按顺序丢', icon: { drawn: 'suitScrap' } },
  390002: { name: '陆小川的衣料', says: '还是湿的。拧一拧，能拧出半句歌', icon: { drawn: 'cardiganScrap' } },
  390003: { name: '顾清晏的衣料', says: '叠得很整齐。掉在石头上的，也叠过', icon: { drawn: 'whiteCoatScrap' } },
  390004: { name: '秦朔的衣料', says: '有一点葱味。别让猫先找到', icon: { drawn: 'leatherScrap' } },
  400001: { name: '骰子', says: '掷出它，在甜蜜偶遇里往前走几步', icon: 'game-die', price: { type: GoodsType.DIAMOND, num: 30 } },
} satisfies Goods;
