import type { Rules } from '.';

export default {
  GiftBoxNewEx: {
    title: '礼物合成',
    at: 'street',
    lines: [
      '两份普通礼物，可以合成一份珍贵礼物。',
      '放入心意券能提高成功率；没有成功时，礼物会退还一半。',
      '稀有礼物需要真心券，可以在委托中获得。',
    ],
  },
  GiftBoxNew: {
    title: '礼物说明',
    at: 'street',
    lines: ['每天可以给每个人送出的礼物有上限，零点重置。', '送出他喜欢的礼物，好感度提升更多。', '好感度达到一定等级，他会准备回礼。'],
  },
} satisfies Record<string, Rules>;
