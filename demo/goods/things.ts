/** What the bag holds and a tap uses up. */
import type { Goods } from '.';

export default {
  160001: { name: '夜宵便当', says: '吃饱了才有力气查案，恢复 60 点行动力', icon: 'bento-box' },
  160002: { name: '神秘礼盒', says: '打开后随机获得一份礼物', icon: 'wrapped-gift' },
  160003: { name: '好运星星', says: '使用后获得 50 星钻', icon: 'star' },
} satisfies Goods;
