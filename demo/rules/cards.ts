import type { Rules } from '.';

export default {
  DrawCardNew: {
    title: '祈愿说明',
    at: 'moonHill',
    lines: [
      '每次祈愿消耗 1 枚月丘石，首次十连祈愿只需 8 枚。',
      '每十次祈愿，必定遇见一张 SR 或以上的誓约卡。',
      '重复的誓约卡可以分解为碎灵，在商城兑换新的誓约。',
    ],
  },
  CardOperation: {
    title: '誓约说明',
    at: 'library',
    lines: ['升级提升卡牌能力，升星提升等级上限。', '升星后解锁卡牌故事与语音。', '锁定的誓约卡不会被分解。'],
  },
  CardHandleMain: {
    title: '誓约卡说明',
    at: 'library',
    lines: ['点按卡面可以查看大图。', '左右箭头可以翻看同一位男主的其他誓约。', '升级或升星后的卡会自动上锁。'],
  },
  CardOperationLevelNew: {
    title: '升级说明',
    at: 'library',
    lines: ['每片梦羽带来不同的经验，使用时消耗喵币。', '每多一颗星，等级上限提高十级。', '到达上限后，多余的经验不会保留。'],
  },
} satisfies Record<string, Rules>;
