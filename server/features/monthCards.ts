import type { Feature } from '../machinery/Feature';

export const feature: Feature = {
  routes: {
    /** Nobody sells the heroes' month cards yet, so none runs. */
    'accompany/queryPersonShopPhoneBillByPerson': ({ personId }) => ({
      personId,
      termId: 1,
      leftDay: 0,
      todayHasGet: false,
      rmb: 0,
      productType: '',
      productId: '',
      showInfo: '',
      showMonthCardRedDot: false,
      rewardList: [],
      dailyRewardList: [],
      goodFeelAdd: 0,
      giftCount: 0,
      firstTenDrawDiscount: 0,
    }),
  },
};
