/** Gifts for the heroes, and the tickets for combining two gifts. */
import type { Goods } from '.';
import { GoodsType } from '../../src/core/ids/GoodsType';

/**
 * Builds the price of one piece in cat coins, so that a row states only the number. Each call
 * returns a new object, and no two rows share one.
 */
const catCoins = (num: number) => ({ type: GoodsType.CATCOIN, num });

/**
 * The rows with ids from 150001 and from 200001 have prices; those from 250001, 260001 and 280001
 * have none. `Good` has no field for a rate, so in this table the bonus of a ticket stands only in
 * its `says` text, as does the gift it is meant for. Six tickets share three signs, each used
 * twice, so the colour must tell the pair apart: 280001 and 280006 both show a heart, one pink and
 * one violet.
 */
export default {
  150001: { name: '晨露玫瑰', says: '花瓣上的水珠还没有干', icon: 'rose', price: catCoins(300) },
  150002: { name: '手作曲奇', says: '形状不太整齐，但是很香', icon: 'cookie', price: catCoins(240) },
  150003: { name: '热可可', says: '加了两颗棉花糖', icon: { drawn: 'cocoa' }, price: catCoins(200) },
  150004: { name: '旧唱片', says: '唱针落下时，会先响起一小段雨声', icon: { drawn: 'record' }, price: catCoins(420) },
  150005: { name: '钢笔', says: '笔帽内侧刻着一个很小的月亮', icon: 'fountain-pen', price: catCoins(460) },
  150006: { name: '草莓蛋糕', says: '最后一块，特意留给他的', icon: 'shortcake', price: catCoins(500) },
  150007: { name: '羊毛围巾', says: '第一次织，长度刚好够两个人围', icon: 'scarf', price: catCoins(380) },
  150008: { name: '电影票', says: '最后一排，中间两个座位', icon: 'admission-tickets', price: catCoins(260) },
  200001: { name: '春夜花束', says: '晨露玫瑰与晚风扎成的一束花', icon: 'bouquet', price: catCoins(1500) },
  200002: { name: '星空水晶球', says: '轻轻一摇，月亮会慢慢升起来', icon: 'crystal-ball', price: catCoins(1800) },
  200003: { name: '双人马克杯', says: '两只杯子放在一起，才是一颗心', icon: { drawn: 'twoMugs' }, price: catCoins(1600) },
  200004: { name: '手写食谱', says: '每一页都沾着一点面粉', icon: 'notebook-with-decorative-cover', price: catCoins(1500) },
  250001: { name: '银色怀表', says: '表针停在你们第一次见面的时刻', icon: { drawn: 'pocketWatch' } },
  250002: { name: '签名吉他', says: '背面写着一句还没有唱出来的歌词', icon: 'guitar' },
  250003: { name: '绝版诗集', says: '书页间夹着一片银杏叶', icon: 'open-book' },
  250004: { name: '机车手套', says: '掌心的位置磨得很软', icon: { drawn: 'ridingGloves' } },
  260001: { name: '月光戒指', says: '内圈刻着两个人名字的第一个字母', icon: 'ring' },
  260002: { name: '天文望远镜', says: '看得见月亮上的山丘', icon: 'telescope' },
  280001: { name: '心意券', says: '合成橙色礼物时放入，成功率+20%', icon: { ticket: '#e9739a', sign: 'heart' } },
  280002: { name: '真心券', says: '合成橙色礼物时放入，成功率+40%', icon: { ticket: '#7d6bd6', sign: 'moon' } },
  280003: { name: '惊喜券', says: '合成月光戒指时放入，成功率+30%。他会提前三天开始猜', icon: { ticket: '#e2a24c', sign: 'star' } },
  280004: { name: '晚安券', says: '合成天文望远镜时放入，成功率+30%。附赠一句晚安', icon: { ticket: '#5f8fe0', sign: 'moon' } },
  280005: { name: '散步券', says: '合成橙色礼物时放入，成功率+15%。雨天也有效', icon: { ticket: '#4fa88a', sign: 'star' } },
  280006: { name: '拥抱券', says: '合成月光戒指时放入，成功率+60%。没有有效期，也不找零', icon: { ticket: '#b06ad0', sign: 'heart' } },
} satisfies Goods;
