/** Materials for making clothes. */
import type { Goods } from '.';

/**
 * No row here has a `price`, which `Good` leaves optional for what is not sold.
 */
export default {
  450001: { name: '月白丝线', says: '制作服装的材料，在夜里会微微发亮', icon: 'thread' },
  450002: { name: '银纽扣', says: '制作服装的材料', icon: { button: '#c3c6dc' } },
  450003: { name: '天鹅绒', says: '制作服装的材料，像夜空一样柔软', icon: { drawn: 'velvet' } },
} satisfies Goods;
