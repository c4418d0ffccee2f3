/*
 * Test buttons for tabs 0 to 4 of the welfare screen, for the reward cards of day 7 and for a
 * hero's month card. The month card depends on the player: the server is asked for it, and the
 * answer is shown.
 */
import { CommonParams } from '../../../src/core/CommonParams';
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { openForm } from '../../../src/core/screens/openForm';
import { NetDao } from '../../../src/net/NetDao';
import { CompanyMonthCard } from '../../../src/store/CompanyMonthCard';

const cards = [26, 27, 28, 29].map(id => ({ type: GoodsType.CARD, id, num: 1 }));
/**
 * Returns the handler, so that nothing opens while the rows below are built.
 */
const welfare = (tab: number) => (): void => openForm(FormID.WELFAREMAIN, tab);

const companionCard = (): void => {
  // Hero 1 stands in when no main hero is set, that is, when the id is 0 or less; an id of 3 stays
  // 3.
  const personId = CommonParams.nMainPersonId > 0 ? CommonParams.nMainPersonId : 1;
  NetDao.queryPersonShopPhoneBillByPerson({ personId }, { success: card => CompanyMonthCard.Instance.show(card) });
};

export default {
  'Sign in': welfare(0),
  'Month card': welfare(1),
  'Packs of the month card': welfare(2),
  'Super packs': welfare(3),
  'Feed the cat at its hours': welfare(4),
  "A hero's month card": companionCard,
  'Cards of the seventh evening': () => openForm(FormID.LOGINREWARDCARD, { day: 7, isReward: 2, rewardList: cards }),
};
