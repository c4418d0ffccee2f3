import type { Rules } from '.';

export default {
  SweetEncounter: {
    title: '甜蜜偶遇',
    at: 'moonHill',
    lines: [
      '掷出骰子，走几步，就会遇见落在石头上的东西。',
      '池塘边的路分成四段，停在谁的那一段，就算遇见了谁。',
      '有他的石头，会留下他衣服的一块碎片。集齐一整套，到他的衣橱里兑换。',
      '偶遇的次数也有奖励，走得越久，奖励越多。',
      '首次通关主线与支线，会得到新的骰子。',
    ],
  },
} satisfies Record<string, Rules>;
