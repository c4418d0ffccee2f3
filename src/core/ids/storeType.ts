/** Kinds of purchases for real money. The kind tells which screen to refresh after the payment. */
export const storeType = {
  NULL: -1,
  PAY: 1, // diamonds
  GIFT: 2, // super packs
  MONTH_CARD: 3,
  FIRST_PAY: 4,
  MONTH_GIFT: 5, // packs for owners of a month card
  MONTH_CARD_ACCOMPANY: 6, // a hero's month card
  MONTH_CARD_RENEW: 7,
  MONTH_CARD_ACCOMPANY_PHONE: 8, // a hero's month card, bought from the phone's offer
  LIMIT_BAG: 9, // limited offers, and the phone's bills
} as const;
export type storeType = (typeof storeType)[keyof typeof storeType];
