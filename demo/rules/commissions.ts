import type { Rules } from '.';

export default {
  DelegateMainNew: {
    title: '委托说明',
    at: 'office',
    lines: [
      '每份委托分为初级与高级，各有数个步骤。',
      '派出能力合适的誓约卡，更容易得到三颗星。',
      '集齐线索后，可以推理真相，领取案件奖励。',
    ],
  },
} satisfies Record<string, Rules>;
