import type { Rules } from '.';

export default {
  DrawCardNew: {
    title: '祈愿说明',
    at: 'moonHill',
    lines: [
      '每次祈愿消耗 1 枚月丘石，首次十连祈愿只需 8 枚。',
      '每十次祈愿，必定遇见一张 SR 以上的誓约卡。',
      '重复的誓约卡可以分解为灵片，在商城兑换新的誓约。',
    ],
  },
  CardOperation: {
    title: '誓约说明',
    at: 'library',
    lines: ['升级提升卡牌能力，升星提升等级上限。', '升星后解锁卡牌故事与语音。', '锁定的誓约卡不会被分解。'],
  },
} satisfies Record<string, Rules>;
