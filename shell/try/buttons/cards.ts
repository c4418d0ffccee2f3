/*
 * Test buttons for the page of a card and for the windows that celebrate a new level or a new
 * star. The page and the new level start from the player's own cards, so they ask the server
 * first; the new star has made-up data alone.
 */
import { CardSuccessLevel } from '../../../src/cards/CardSuccessLevel';
import { CardSuccessStar } from '../../../src/cards/CardSuccessStar';
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { openForm } from '../../../src/core/screens/openForm';
import type { UserCardDTO } from '../../../src/net/answers/card';
import { NetDao } from '../../../src/net/NetDao';

/**
 * Turns a use of the cards into a tap handler. The query goes out again on each tap, so the cards
 * are those of that moment.
 */
const withCards = (show: (cards: UserCardDTO[]) => void) => () => NetDao.queryUserCardNew({ personId: 1 }, { success: show });
const rose = { type: GoodsType.GOODFEELVALUE, id: 180001, num: 12 };

/**
 * The new level overwrites two fields of the real card, so the step is from level 40 to 52
 * whatever the player has reached.
 */
export default {
  'Cards: the first one': withCards(cards => openForm(FormID.CARDHANDLEMAIN, cards, 0, false)),
  'Cards: a new level': withCards(([card]) =>
    CardSuccessLevel.Instance.init(
      {
        level: 52,
        cardAttribute: '812,1240,655,0',
        needExp: 1,
        newDebris: '',
        showUpgradeRedDot: false,
        rewardList: [rose],
        personId: 1,
        goodFeelUpgrade: 8,
      },
      { ...card!, level: 40, cardAttribute: '640,980,516,0' },
    ),
  ),
  'Cards: a new star': () =>
    CardSuccessStar.Instance.init({
      starId: 4,
      rewardList: [{ type: GoodsType.DIAMOND, id: 90001, num: 40 }, { type: GoodsType.TATTER, id: 110001, num: 20 }, rose],
      showStoryRedDot: false,
      showUpgradeRedDot: false,
    }),
};
