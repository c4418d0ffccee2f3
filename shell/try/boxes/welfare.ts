/*
 * Test buttons for tabs 0 to 4 of the welfare screen and for the reward cards of day 7, which are
 * made up here.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { openForm } from '../../../src/core/screens/openForm';

const cards = [26, 27, 28, 29].map(id => ({ type: GoodsType.CARD, id, num: 1 }));
/**
 * Returns the handler instead of opening the screen, since the rows below call it while the module
 * loads.
 */
const welfare = (tab: number) => (): void => openForm(FormID.WELFAREMAIN, tab);

export default {
  'Sign in': welfare(0),
  'Month card': welfare(1),
  'Packs of the month card': welfare(2),
  'Super packs': welfare(3),
  'Feed the cat at its hours': welfare(4),
  'Cards of the seventh evening': () => openForm(FormID.LOGINREWARDCARD, { day: 7, isReward: 2, rewardList: cards }),
};
