/** Materials for drawing cards and for raising their level. */
import type { Goods } from '.';

/**
 * Each key is the id that index.ts uses for lookups and picture paths. The four moon stones share
 * one drawing and differ by colour, so a new one needs only its own `moonStone` colour; the other
 * rows here name a ready icon.
 */
export default {
  420001: { name: '初级誓言', says: '提升誓约卡经验的材料', icon: 'blue-book' },
  420002: { name: '中级誓言', says: '提升誓约卡经验的材料，写得更认真一些', icon: 'green-book' },
  420003: { name: '高级誓言', says: '提升誓约卡经验的材料，一字一句都不曾涂改', icon: 'orange-book' },
  430001: { name: '星辉', says: '提升誓约卡星级的材料', icon: 'sparkles' },
  430002: { name: '月辉', says: '提升高星誓约卡星级的材料', icon: 'full-moon' },
  490001: { name: '月丘石·林', says: '为林知远点亮的月丘石，许愿时和别的月丘石一样用', icon: { moonStone: '#5c6fc4' } },
  500001: { name: '月丘石·陆', says: '为陆小川点亮的月丘石，许愿时和别的月丘石一样用', icon: { moonStone: '#e0a050' } },
  510001: { name: '月丘石·顾', says: '为顾清晏点亮的月丘石，许愿时和别的月丘石一样用', icon: { moonStone: '#a9a2dc' } },
  520001: { name: '月丘石·秦', says: '为秦朔点亮的月丘石，许愿时和别的月丘石一样用', icon: { moonStone: '#c0506a' } },
  540001: { name: '流光梦羽', says: '在梦里接住的一道光', icon: 'feather' },
  540002: { name: '沉海梦羽', says: '从梦的深处浮上来的一片蓝', icon: { feather: '#7fa8ff' } },
  540003: { name: '绯焰梦羽', says: '醒来时还握在手里的余温', icon: { feather: '#f0446e' } },
} satisfies Goods;
