/*
 * Test buttons for the shop and for offers with a deadline. The offers are asked from the server
 * on the tap and shown when the query succeeds.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { NetDao } from '../../../src/net/NetDao';
import { ShowLimitBag } from '../../../src/store/ShowLimitBag';

export default {
  'Gifts for coins': () => openForm(FormID.CHUYOUSHOPNEW, 0),
  'Cards for shards': () => openForm(FormID.CHUYOUSHOPNEW, 1),
  'Offers for a while': () => NetDao.queryDeadLineBag({ goodType: 0 }, { success: bags => ShowLimitBag.Instance.show(bags, 0) }),
};
