/*
 * Test buttons for the dialogs that ask before something is spent or bought, and for having too
 * little. The dialogs share the callbacks for yes and for closing; the checks of diamonds and
 * shards go through GameUtil instead. The bags are variants of one made-up record.
 */
import { AskShowGoodInfo } from '../../../src/common/spending/AskShowGoodInfo';
import { AskSpendGoodBox } from '../../../src/common/spending/AskSpendGoodBox';
import { GameUtil } from '../../../src/core/GameUtil';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import type { ShopBagDTO } from '../../../src/net/answers/shop';
import { card, closed, diamonds, good, rose, yes } from '../samples';

/**
 * The other bags are shallow copies of this one, so a change here reaches them too, except in the
 * fields they replace.
 */
const bag: ShopBagDTO = {
  bagId: 'com.quenra.350001',
  bagType: 350001,
  bagInfoType: 0,
  showInfo: '月光礼包',
  rmb: 1000,
  discountRmb: 350,
  leftTime: 0,
  bagInfoList: [diamonds, good(530001, 5), good(430001, 20)],
  limitNum: 3,
  hasNum: 1,
  isLimitDaily: 1,
  isLimitBuyTime: 1,
  buyLeftDay: 3,
};
/**
 * Both prices in money are set to 0, and the price moves to costInfoList: 680 diamonds.
 */
const forDiamonds: ShopBagDTO = { ...bag, rmb: 0, discountRmb: 0, costInfoList: [{ type: GoodsType.DIAMOND, num: 680 }] };
const choice: ShopBagDTO = { ...bag, bagType: 350022, showInfo: '自选月丘石礼包', bagInfoList: [{ type: 49, id: 0, num: 10 }] };

/**
 * The two checks ask for ten million, to be above what a player has; with more than that, nothing
 * would be too little.
 */
export default {
  'Spend a gift': () => AskSpendGoodBox.Instance.showSpendBox('', '', rose, yes, closed),
  'Spend a card': () => AskSpendGoodBox.Instance.showSpendBox('', '', card, yes, closed),
  'Too few stones': () => AskSpendGoodBox.Instance.showSpendBox('当前', '不足，请前往购买', good(530001, 10), yes, closed),
  'Too few diamonds': () => GameUtil.checkMoneyEnough(GoodsType.DIAMOND, 10_000_000),
  'Too few shards': () => GameUtil.checkMoneyEnough(GoodsType.TATTER, 10_000_000),
  'Buy a bag': () => AskShowGoodInfo.Instance.showSpendBox(bag, yes, closed),
  'Bag for diamonds': () => AskShowGoodInfo.Instance.showSpendBox(forDiamonds, yes, closed),
  'Bag with a choice': () => AskShowGoodInfo.Instance.showSpendBox(choice, yes, closed),
  'Bag of surprises': () => AskShowGoodInfo.Instance.showSpendBox({ ...bag, bagInfoList: [good(250001)] }, yes, closed),
};
