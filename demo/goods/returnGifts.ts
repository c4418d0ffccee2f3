/** Gifts from the heroes in return, four from each. */
import type { Goods } from '.';

/**
 * The rows stand in four groups of four, parted by blank lines. No field names the giver, so the
 * grouping shows only in the order of the ids: 160007 is six after the first, and six divided by
 * four, rounded down, is one, which puts it in the second group. Keep the ids within a group
 * together when a row is changed.
 */
export default {
  160001: { name: '半支铅笔', says: '另外半支在他那儿，算得很清楚', icon: { drawn: 'halfPencil' } },
  160002: { name: '空白借条', says: '借什么，等他想好再说', icon: { drawn: 'emptyIou' } },
  160003: { name: '下午公证书', says: '一式三份，猫的那份有牙印', icon: 'scroll' },
  160004: { name: '退休的兵', says: '坐在窗台上看水，不用过去', icon: 'chess-pawn' },

  160005: { name: 'F 调的瓦', says: '漏雨，但是音准', icon: { drawn: 'roofTile' } },
  160006: { name: '早上五点四十', says: '一整条街，打开就跑了一半', icon: 'jar' },
  160007: { name: '第十条炸鱼', says: '吃九条送一条，送的这条归你', icon: { drawn: 'friedFish' } },
  160008: { name: '琴弦回形针', says: '夹账单的时候，会轻轻响一声', icon: 'linked-paperclips' },

  160009: { name: '饭后糖', says: '一天一块。他数过', icon: 'candy' },
  160010: { name: '防身绷带', says: '先摔，再用', icon: 'adhesive-bandage' },
  160011: { name: '偏高半度的体温计', says: '量谁都像有点喜欢', icon: 'thermometer' },
  160012: { name: '诊所的门铃', says: '病人现在敲门，你家会响', icon: 'bellhop-bell' },

  160013: { name: '带根的葱', says: '插水里，剪了还长', icon: { drawn: 'rootedOnion' } },
  160014: { name: '不响的哨子', says: '狗听得见，他就听得见', icon: { drawn: 'whistle' } },
  160015: { name: '没有洞的口袋', says: '捡的。线头还没剪', icon: { drawn: 'wholePocket' } },
  160016: { name: '撬过的门闩', says: '三下就开。所以换下来了', icon: { drawn: 'forcedBolt' } },
} satisfies Goods;
