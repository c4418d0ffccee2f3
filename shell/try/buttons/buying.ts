/*
 * Test buttons for the purchase dialogs of GiftBuy, some opened by the id of a good alone, others
 * with a made-up exchange or ticket record.
 */
import { GiftBuy } from '../../../src/common/spending/GiftBuy';
import { GoodsType } from '../../../src/core/ids/GoodsType';

/**
 * The price of the exchanges, 10 diamonds. The dice set their own payNum after the spread, so they
 * cost 30.
 */
const forDiamonds = { id: 1, payType: GoodsType.DIAMOND, payNum: 10 };

export default {
  'Buy a gift': () => GiftBuy.Instance.init(150006),
  'Buy cat food': () => GiftBuy.Instance.initCat(320001),
  'Buy cat coins': () => GiftBuy.Instance.exChangeInit({ ...forDiamonds, goodType: GoodsType.CATCOIN, goodId: 240001, goodNum: 1000 }),
  'Buy dice': () => GiftBuy.Instance.exChangeInit({ ...forDiamonds, goodType: GoodsType.CHESS, goodId: 400001, goodNum: 1, payNum: 30 }),
  'How many tickets': () => GiftBuy.Instance.choiceTicketNum({ ticketId: 280001, count: 9 }, 5),
  'How much cat food': () => GiftBuy.Instance.showGoodChooseNum({ id: 320002, num: 9 }, 'cat_feed'),
};
