import type { Rules } from '.';

export default {
  GiftBoxNewEx: {
    title: '礼物说明',
    at: 'street',
    lines: ['每天可以给每个人送出的礼物有上限，早晨5点重置。', '送出他喜欢的礼物，好感度提升更多。', '收下几份礼物以后，他也会准备回礼。'],
  },
  GiftBoxNew: {
    title: '礼物合成',
    at: 'street',
    lines: [
      '两份绿色礼物，可以合成一份蓝色礼物，一定成功。',
      '两份蓝色礼物，有机会合成一份橙色礼物。',
      '没有成功时，会得到一份随机的紫色礼物。',
      '放入礼物券能提高成功率，每合成一次用掉一张。',
    ],
  },
} satisfies Record<string, Rules>;
