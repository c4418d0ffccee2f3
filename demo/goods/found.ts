/** Objects that the heroine uses or finds in the interactive scenes of the stories. */
import type { Goods } from '.';

export default {
  300001: { name: '餐刀', says: '薄薄的，正好伸进地板缝里', icon: { drawn: 'tableKnife' } },
  300002: { name: '银行卡', says: '卡面上的名字是夏荔', icon: { drawn: 'bankCard' } },
  300003: { name: '纸条', says: '“我就爱。别生气。”', icon: 'page-with-curl' },
  300004: { name: '旧钥匙', says: '不知道开的是哪一扇门', icon: 'old-key' },
  300005: { name: '猫粮', says: '归月号，七号舱，五斤装', icon: { drawn: 'catFood' } },
  300010: { name: '纸条', says: '先收着，回头再看', icon: 'page-with-curl' },
  300011: { name: '小钥匙', says: '在衣柜里一件外套的口袋里', icon: 'old-key' },
  300012: { name: '手电筒', says: '枕头底下的，还亮', icon: 'flashlight' },
} satisfies Goods;
