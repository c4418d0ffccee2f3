/** Types of goods and currencies, as the game server numbers them. A good id begins with its type: 450001 is of type 45. */
export const GoodsType = {
  DIAMOND: 9, // diamonds, the paid currency
  DEBRIS: 10, // dream feathers
  TATTER: 11, // spirit shards, from surplus oath cards
  SANDOFTIME: 12, // sand of origin
  CARD: 13, // oath cards; the good id is the card id
  CG: 14, // a picture-book picture
  PRESENT: 15, // gifts of the first grade
  USEGOODS: 16, // usable goods
  CARDDEBRIS: 17, // card fragments
  GOODFEELVALUE: 18, // affection points
  MOODVALUE: 19, // mood points
  SYNTHETICGIFT: 20, // compounded gifts (second grade)
  JINGSHEN: 21, // mental experience
  HUOYUE: 22, // activity points of the daily tasks
  CARDTICKET: 23, // card tickets
  CATCOIN: 24, // cat coins
  GOODSTHREE: 25, // gifts of the third grade
  GOODSFOUR: 26, // gifts of the fourth grade
  BRANCHTOOL: 27, // memory crystals, spent on branch plots
  SYNTHETICTICKET: 28, // gift tickets for compounding
  TRUSTNUM: 29, // trust points
  INDEPENDENTNUM: 30, // independence points
  GRASSNUM: 31, // moon-hill grass of the cat room
  CAT_FOOD: 32, // cat food
  CLUE: 33, // clue goods
  CAT_MOOD: 34, // cat mood
  BAG: 35, // packs
  MONTH_CARD: 36, // month cards
  PHONEBILL: 37, // phone credit
  RMB: 38, // a price in real money
  CLOSE_DEBRIS: 39, // pieces of the sweet-encounter board
  CHESS: 40, // dice of the sweet-encounter board
  DELEGATE_POWER: 41, // commission action power
  CARD_UPGRADE_METERIAL: 42, // card level-up material
  CARDSTAR_UPGRADE_METERIAL: 43, // card star-up material
  CLOTHESCOIN: 44, // yarn balls
  CLOTHESMETERIAL: 45, // outfit material
  ACCOMPANYPHONE: 46, // companion calls
  ACCOMPANYMESSAGE: 47, // companion messages
  ACCOMPANYCLOTHES: 48, // companion outfits
  DRAW_MATERIAL: 53, // moon-hill stones, the material of the card draw
  DEBRISNEW: 54, // dream feathers of the new kind
  SENIORTATTER: 55, // senior spirit shards
  DELEGATETICKET: 56, // commission pass tickets
  NULL: 999, // no type
} as const;

export type GoodsType = (typeof GoodsType)[keyof typeof GoodsType];
