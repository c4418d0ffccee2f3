/*
 * Test buttons for the bag, the shop and offers with a deadline. The first four work with fixed
 * ids and amounts; the offers come from the server and are shown when the query succeeds.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { NetDao } from '../../../src/net/NetDao';
import { ShowLimitBag } from '../../../src/store/ShowLimitBag';
import { Bag } from '../../../src/tasks/Bag';

/**
 * The `as const` keeps canCompound at the literal 1 instead of any number.
 */
const gift = (goodId: number, goodNum: number) => ({ goodId, goodNum, goodType: 20, canCompound: 1 as const });

export default {
  'Tickets for a gift': () => openForm(FormID.BAG, 260001, 5),
  'One of her blue gifts': () => Bag.Instance.showBlueGift([gift(200001, 3), gift(200002, 1), gift(200003, 2)], () => {}),
  'Gifts for coins': () => openForm(FormID.CHUYOUSHOPNEW, 0),
  'Cards for shards': () => openForm(FormID.CHUYOUSHOPNEW, 1),
  'Offers for a while': () => NetDao.queryDeadLineBag({ goodType: 0 }, { success: bags => ShowLimitBag.Instance.show(bags, 0) }),
};
