import type { Flag, Goods } from './base';

/** Answers about shops, payment, offers and welfare. Money is in fen. */

export interface OrderDTO {
  tradeNo: string;
  money: number;
  showInfo?: string;
  productTypeAndId: string;
}

export interface DeliveredDTO {
  goodList: Goods[];
}

export interface PayRewardsDTO {
  payRewardRecordDTOS: { money: number; alreadyPayMoney: number; state: 0 | 1 | 2; rewardList: Goods[] }[];
  cardIds: number[];
}

/** An exchange of an amount of a currency for an amount of a good. */
export interface ExchangeShop {
  id: number;
  goodType: number;
  goodId: number;
  goodNum: number;
  payType: number;
  payNum: number;
}

export interface MoneyExchangeDTO extends ExchangeShop {
  cardQuality?: number;
}

export interface DepositDTO {
  payId: string;
  payType: number;
  payNum: number;
  rmb: number;
  isFirst: Flag;
}

/** A pack for sale. Limited-time offers use the fields up to `bagInfoList`; the others belong to the welfare packs. */
export interface ShopBagDTO {
  bagId: string;
  bagType: number;
  bagInfoType: number;
  showInfo: string;
  rmb: number;
  discountRmb: number;
  /** Remaining time in seconds. */
  leftTime: number;
  bagInfoList: Goods[];
  limitNum?: number;
  hasNum?: number;
  isLimitDaily?: Flag;
  isLimitWeekly?: Flag;
  isHot?: Flag;
  isRecommend?: Flag;
  isMember?: Flag;
  isLimitBuyTime?: Flag;
  buyLeftDay?: number;
  costInfoList?: { type: number; num: number }[];
}

export interface ShopGoodDTO {
  goodId: number;
  price: number;
  moneyType: number;
  canBuy: boolean;
}

/** The player's month card. `cardState`: 0 not owned, 2 today's reward can be claimed, 1 claimed. */
export interface MonthCardDTO {
  cardState: 0 | 1 | 2;
  leftDay: number;
  monthCardFirstReward: Goods[];
  monthCardDailyReward: Goods[];
  monthCardAllReward: Goods[];
  rmb: number;
  payType: number;
  payId: string;
  showInfo: string;
}

export interface CheckInDTO {
  userCheckInDTO: { checkInDay: number; userCheckInDTOS: { day: number; hasGet: boolean; isTwice: Flag; rewardList: Goods[] }[] };
}

/** The reward of a login day. `isReward`: 1 claimed, 2 can be claimed, other numbers not reached. */
export interface SevenDaysLoginDTO {
  day: number;
  isReward: 0 | 1 | 2;
  rewardList: Goods[];
}

/** The action power of a meal. `state`: 1 claimed, 2 can be claimed now. The times are full hours. */
export interface PowerRewardDTO {
  recoverId: number;
  state: 0 | 1 | 2;
  beginTime: number;
  endTime: number;
}
